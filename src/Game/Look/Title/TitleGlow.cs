/*
 * Draws the animated ring around the title's character: a pulsing halo, a band of turning colours
 * with a comet, and small stars. Each call of Draw clears the three shapes and draws them afresh
 * from the clock alone, so no animation state is kept between calls and a skipped one does no
 * harm. The first call builds the layer, inside the painted logo clip if that stands on the main
 * timeline, else on the game itself. Remove drops it all, and the next Draw builds it again.
 */
using static System.Math;

namespace Plumiver.Game;

/// <summary>The ring around the title's character, with the lights that run along it.</summary>
sealed class TitleGlow(CustomiseScreen screen, TitlePainting title) : Feature(screen)
{
    /// <summary>
    /// TitlePainting.PaintClip hides the logo clip's children except the one with this name, so the
    /// layer must carry it to stay visible there.
    /// </summary>
    internal const string LayerName = "gtsCircleGlow";

    // the ring
    const double CentreX = 115;
    const double CentreY = 299;
    const double Radius = 108;

    /// <summary>
    /// The three arrays go together entry by entry. The first colour is also the last, so both ends
    /// of the gradient match.
    /// </summary>
    static readonly AsArray
        ringColours = [0xFF86CF, 0xFFF6FC, 0xB98CFF, 0xFFDD85, 0xFF86CF], opaque = [1, 1, 1, 1, 1], ringStops = [0, 64, 128, 190, 255];

    /// <summary>Stars that circle: radians a second, where they begin, size, colour.</summary>
    static readonly (double Speed, double Phase, double Size, uint Colour)[] orbits =
    [
        (0.55, 0, 12, 0xFFFFFF), (0.55, PI, 10, 0xFFF1B8), (-0.38, PI / 2, 8, 0xFFD2F2),
        (-0.38, 3 * PI / 2, 7, 0xFFFFFF), (0.9, PI / 4, 5.5, 0xEBDDFF),
    ];

    /// <summary>
    /// Decides whether Draw builds: the three shapes are set and cleared together with it.
    /// </summary>
    [Names("gtsGlow")] public Sprite? Layer;
    [Names("gtsHalo")] public Shape? Halo;
    [Names("gtsRing")] public Shape? Ring;
    [Names("gtsSparks")] public Shape? Sparks;

    /// <summary>Draws the ring as it is at this moment.</summary>
    [Names("gtsDrawGlow")]
    public void Draw()
    {
        if (Layer == null) Build();
        double t = Platform.Current.Milliseconds / 1000;
        DrawHalo(Halo!.graphics, t);
        DrawRing(Ring!.graphics, t);
        DrawSparks(Sparks!.graphics, t);
    }

    void Build()
    {
        Layer = new() { name = LayerName, mouseEnabled = false, mouseChildren = false };
        Halo = new() { filters = AsArray.Of(new BlurFilter(14, 14, 2)) };
        Ring = new() { filters = AsArray.Of(new GlowFilter(0xFFFFFF, 0.7, 4, 4, 1.6, 2), new DropShadowFilter(0, 0, 0x7A1E5C, 0.35, 6, 6, 1, 2)) };
        Sparks = new() { filters = AsArray.Of(new GlowFilter(0xFFC4EE, 0.95, 9, 9, 2.2, 2)) };
        // The order is the stacking: halo lowest, sparks on top.
        foreach (var shape in (Shape[])[Halo, Ring, Sparks]) Layer.addChild(shape);

        if (title.Logo?.old is MovieClip logo && logo.Parent == game)
        {
            // above the game's name, but in the main timeline's coordinates
            logo.addChild(Layer);
            // The inverse cancels the logo's own placement, so the centre and radius hold in main
            // timeline units. It is taken once, when the layer is built.
            var back = title.RootMatrix(logo);
            back.invert();
            Layer.SetMatrixFromScript(back);
        }
        else game.addChild(Layer);
    }

    internal void Remove()
    {
        Layer?.Parent?.removeChild(Layer);
        Layer = null;
        Halo = Ring = Sparks = null;
    }

    static void DrawHalo(Graphics g, double t)
    {
        // Runs between 0 and 1. The inner circle's alpha rises from 0.45 to 0.75 while the outer
        // one's falls from 0.52 to 0.3.
        double pulse = 0.5 * Sin(1.6 * t) + 0.5;
        g.clear();
        Circle(g, 18, 0xFF8AD6, 0.3 * pulse + 0.45, Radius + 5, hinted: false);
        Circle(g, 8, 0xB98CFF, 0.22 * (1 - pulse) + 0.3, Radius + 13, hinted: false);
    }

    static void DrawRing(Graphics g, double t)
    {
        const double Half = Radius + 6;
        g.clear();
        var box = new Matrix();
        // Only the gradient's box turns, at 0.45 radians a second, so the colours go round in
        // about 14 seconds.
        box.createGradientBox(2 * Half, 2 * Half, 0.45 * t, CentreX - Half, CentreY - Half);
        // Sets the thickness that the gradient line then takes over.
        g.lineStyle(6, 0xFFFFFF, 1, true, "normal");
        g.lineGradientStyle("linear", ringColours, opaque, ringStops, box);
        g.drawCircle(CentreX, CentreY, Radius);
        Circle(g, 1.6, 0xFFFFFF, 1, Radius - 4.2);
        Circle(g, 1.6, 0xC83F8E, 0.85, Radius + 4.4);
        Circle(g, 1, 0xFFE3F6, 0.9, Radius + 8.5);

        // a comet: ten short strokes, each thinner and fainter than the one before
        for (int k = 0; k < 10; k++)
        {
            // Each stroke begins where the one before ended, so the tail spans 0.5 radians behind
            // the head.
            double a = 1.1 * t - 0.05 * k;
            g.lineStyle(4.6 - 0.3 * k, 0xFFFFFF, 0.95 * (1 - k / 10.0), true, "normal");
            g.moveTo(CentreX + Radius * Cos(a), CentreY + Radius * Sin(a));
            g.lineTo(CentreX + Radius * Cos(a - 0.05), CentreY + Radius * Sin(a - 0.05));
        }
    }

    static void Circle(Graphics g, double thickness, uint colour, double alpha, double radius, bool hinted = true)
    {
        g.lineStyle(thickness, colour, alpha, hinted, "normal");
        g.drawCircle(CentreX, CentreY, radius);
    }

    void DrawSparks(Graphics g, double t)
    {
        const int Dots = 24, Twinkles = 6;
        g.clear();
        for (int i = 0; i < Dots; i++)
        {
            double light = 0.5 * Sin(2.4 * t + 1.7 * i) + 0.5, a = 0.08 * t + Tau * i / Dots;
            uint colour = i % 3 == 0 ? 0xFFF0B0u : 0xFFFFFF;
            Ornaments.Dot(g, CentreX + (Radius + 8.5) * Cos(a), CentreY + (Radius + 8.5) * Sin(a), 1.5 * light + 1.1, colour, 0.6 * light + 0.35);
        }

        for (int i = 0; i < orbits.Length; i++)
        {
            var (speed, phase, size, colour) = orbits[i];
            bool even = i % 2 == 0;
            // Even stars swing around a radius of 109, odd ones around 115, by 2 either way.
            double a = speed * t + phase, distance = Radius + (even ? 1 : 7) + 2 * Sin(1.3 * t + i);
            double breath = 0.25 * Sin(3.1 * t + 2.1 * i) + 0.75;
            DrawStar(g, CentreX + distance * Cos(a), CentreY + distance * Sin(a), breath * size, even ? 0.8 * t : -0.8 * t, colour, 0.95);
        }

        // each fades in and out, and then appears elsewhere
        for (int i = 0; i < Twinkles; i++)
        {
            // A cycle lasts about 2.4 seconds. The place depends on the whole cycles only, so it
            // jumps just when alpha is 0 and the jump isn't seen.
            double cycle = 0.42 * t + 0.37 * i, at = cycle - Floor(cycle), place = 2.17 * i + 7.31 * Floor(cycle), alpha = Sin(PI * at);
            double a = Tau * (0.5 * Sin(place) + 0.5), distance = Radius + 6 + 10 * (0.5 * Sin(3.7 * place) + 0.5);
            DrawStar(g, CentreX + distance * Cos(a), CentreY + distance * Sin(a), 7 * alpha + 3, at * PI / 4, i % 2 == 0 ? 0xFFFFFFu : 0xFFEFC0, alpha);
        }
    }

    /// <summary>A star with four points and a white core.</summary>
    [Names("gtsStar")]
    public void DrawStar(Graphics g, double x, double y, double r, double turn, uint colour, double alpha)
    {
        // Twinkles get here with an alpha near 0 at both ends of their cycle.
        if (r <= 0.2 || alpha <= 0.01) return;

        g.lineStyle();
        Ornaments.Star(g, x, y, r, colour, alpha, waist: 0.22, turn);
        Ornaments.Dot(g, x, y, 0.16 * r, 0xFFFFFF, Min(1, 1.1 * alpha));
    }
}

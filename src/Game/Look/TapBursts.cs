/*
 * Keeps a short queue of bursts and redraws them as vector graphics on one sprite above the game.
 * Begin queues a burst with its place, start time and a random angle; Tick drops those that have
 * ended, clears the sprite and draws the rest. Each shape is worked out afresh from the burst's
 * age, so nothing moves between ticks. The queue must stay in order of time, because only its
 * front is tested for age.
 */
namespace Plumiver.Game;

/// <summary>Rings, hearts and sparks that fly from a tap, for the screens that ask for them.</summary>
sealed class TapBursts(CustomiseScreen screen) : Feature(screen)
{
    const double BurstMs = 560;
    const int MostBursts = 7;

    /// <summary>The bursts under way, the oldest first.</summary>
    [Names("g3pBursts")] public AsArray Bursts = [];
    [Names("g3pFx")] public Sprite? Layer;

    /// <summary>Begins one where the pointer is.</summary>
    [Names("g3pSpawnBurst")]
    public void Begin()
    {
        if (game.gocir is not { visible: true } || game.mapx == Map.Skit) return;
        // With seven under way the oldest is cut short to make room.
        if (Bursts.Count >= MostBursts) Bursts.shift();
        Bursts.push(new TapBurst(game.mouseX, game.mouseY, Platform.Current.Milliseconds, AsMath.random() * 6.28));
    }

    [Names("g3pFxTick")]
    public void Tick()
    {
        // the movie's own circle under the pointer gives way to the glow
        if (game.gocir is { alpha: not 0 } circle) circle.alpha = 0;

        while (Bursts[0].Is(out TapBurst? oldest) && Age(oldest) >= 1) Bursts.shift();
        if (Bursts.Count == 0)
        {
            // The sprite leaves the display list but stays in the field, so the next burst uses it
            // again.
            Layer?.Parent?.removeChild(Layer);
            return;
        }

        Layer ??= new()
        {
            name = "g3pTapFx", mouseEnabled = false, mouseChildren = false,
            filters = AsArray.Of(new GlowFilter(0xFF8EC0, 0.75, 7, 7, 1.6, 2)),
        };
        // Adding a child that is already there moves it to the top, above whatever the game has
        // added since.
        game.addChild(Layer);
        Layer.graphics.clear();
        foreach (Value burst in Bursts) Draw(Layer.graphics, burst.As<TapBurst>()!);
    }

    /// <summary>From 0, the tap, to 1, the end.</summary>
    static double Age(TapBurst burst) => (Platform.Current.Milliseconds - burst.t0) / BurstMs;

    internal void Detach()
    {
        Bursts.length = 0;
        Layer?.Parent?.removeChild(Layer);
        // Undoes the zero that Tick keeps writing to the circle's alpha.
        if (game.gocir is { } circle) circle.alpha = 1;
    }

    void Draw(Graphics g, TapBurst burst)
    {
        double x = burst.x, y = burst.y, seed = burst.seed, t = Age(burst);
        // Flight starts fast and slows: at half the time, 1 - 0.5³ = 0.875 of the way is done.
        // Opacity holds until 0.55, then falls evenly to 0 at the end.
        double flown = 1 - Math.Pow(1 - t, 3), fade = t < 0.55 ? 1 : 1 - (t - 0.55) / 0.45;
        g.lineStyle((1 - t) * 3 + 0.6, 0xFFFFFF, fade * 0.9, true);
        g.drawCircle(x, y, flown * 19 + 5);
        g.lineStyle(1.6, 0xFF9CC8, fade * 0.8);
        g.drawCircle(x, y, flown * 13 + 3);
        if (t < 0.4) DrawSpark(g, x, y, (1 - t / 0.4) * 7 + 2, t * 3, 0xFFF6D6, 1 - t / 0.4);

        // Grows to 1.15 in the first quarter, then shrinks to 0.7 at the end.
        double size = t < 0.25 ? 4 * 1.15 * t : 1.15 - (t - 0.25) * 0.45 / 0.75;
        for (int i = 0; i < 6; i++)
        {
            bool heart = i % 2 == 0;
            // Six directions 60 degrees apart, each bent by up to 0.25 radians; even ones are
            // hearts and fly farther than the sparks between them.
            double angle = seed + i * Math.PI / 3 + Math.Sin(seed * 3 + i) * 0.25, far = flown * 24 * (heart ? 1 : 0.8) + 8;
            double px = x + far * Math.Cos(angle), py = y + far * Math.Sin(angle) - flown * 6;
            if (heart) DrawHeart(g, px, py, size * 4.6, t * 0.6 + Math.Sin(angle) * 0.35, i % 4 == 0 ? 0xFF7FB2u : 0xFFA7CC, fade);
            else DrawSpark(g, px, py, size * 5, t * 2.5, i % 3 == 0 ? 0xFFF1B8u : 0xFFFFFF, fade);
        }
    }

    [Names("g3pHeart")]
    public void DrawHeart(Graphics g, double x, double y, double r, double turn, uint colour, double alpha)
    {
        // Turns, scales and shifts a point of the heart's own grid, where the lower tip is (0,
        // 0.85) and the notch (0, -0.38).
        var (sin, cos) = Math.SinCos(turn);
        (double X, double Y) At(double u, double v) => (x + (u * cos - v * sin) * r, y + (u * sin + v * cos) * r);

        g.lineStyle(1.2, 0xFFFFFF, alpha * 0.9, true);
        g.beginFill(colour, alpha);
        var start = At(0, 0.85);
        g.moveTo(start.X, start.Y);
        Curve(-1.15, 0.05, -0.9, -0.5);
        Curve(-0.6, -0.98, 0, -0.38);
        Curve(0.6, -0.98, 0.9, -0.5);
        Curve(1.15, 0.05, 0, 0.85);
        g.endFill();

        // Without arguments this ends the outline, so the shine gets none.
        g.lineStyle();
        var shine = At(-0.45, -0.45);
        Ornaments.Dot(g, shine.X, shine.Y, Math.Max(0.6, r * 0.17), 0xFFFFFF, alpha * 0.8);

        void Curve(double cu, double cv, double au, double av)
        {
            var (control, end) = (At(cu, cv), At(au, av));
            g.curveTo(control.X, control.Y, end.X, end.Y);
        }
    }

    [Names("g3pSpark")]
    public void DrawSpark(Graphics g, double x, double y, double r, double turn, uint colour, double alpha)
    {
        g.lineStyle();
        Ornaments.Star(g, x, y, r, colour, alpha, waist: 0.2, turn);
        Ornaments.Dot(g, x, y, r * 0.18, 0xFFFFFF, alpha);
    }
}

/// <param name="t0">When the player tapped, in milliseconds.</param>
/// <param name="seed">The angle at which the first heart flies.</param>
[Script]
sealed partial class TapBurst(double x, double y, double t0, double seed) : AsObject
{
    public readonly double x = x, y = y, t0 = t0, seed = seed;
}

using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The title screen. The game paints the pictures of its data folder over foreground, logo and start, which it finds by their names.</summary>
static class Title
{
    const float X = 207, Y = 265, Radius = 108;

    static readonly string[] halo = ["#FFF3FA", "#FFC6E2", "#D98BD8"];

    /// <summary>The ground behind the figure.</summary>
    static Drawing Halo => new(new SKRect(-112, -112, 112, 112), canvas =>
    {
        using var glow = SKShader.CreateRadialGradient(new(0, 0), 112, [.. halo.Select(SKColor.Parse)], [0, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = glow, IsAntialias = true };
        canvas.DrawCircle(0, 0, 112, paint);
    });

    static Drawing Rays => Drawing.Stack(Enumerable.Range(0, 12).Select(i =>
        Fill("M0 0L-14 -104L14 -104Z", SKColors.White.WithAlpha(46)).Turned(i * 30)));

    /// <summary>The night sky, with a round hole through which the figure shows.</summary>
    static Drawing Foreground
    {
        get
        {
            using var window = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            window.AddRect(SKRect.Create(-70, 75, 705, 462));
            window.AddCircle(X, Y, Radius);

            // the painting where it lies on the stage; beyond the stage its colours go on
            var beyond = Round(-70, 75, 70, 462, 0, SKColor.Parse("#F3B7D6")) + Round(-70, 499, 705, 38, 0, SKColor.Parse("#F3B7D6"));
            return (beyond + Window(0, 75, 635, 425, Scene("title"), 0)).Cut(window.Detach());
        }
    }

    public static Drawing StartPicture =>
        Drawing.Stack(Seen(El("button-start", 0, 0)), Text("Tap to begin", 190, 26, 21, White), Star.At(62, 26), Star.At(318, 26));

    static Drawing Star => Sparkle(10.5f, SKColor.Parse("#FFE9A8"));

    /// <summary>The sky where the foreground leaves it open, and no further: every layer over the whole stage costs time.</summary>
    static Drawing[] Edges => [Window(0, 0, 850, 76, Scene("title"), 0), Window(634, 75, 216, 425, Scene("title"), 0)];

    public static Frame Content =>
    [
        .. Edges,
        Named("titlebg", new Clip(Halo), X, Y),
        Named("circleb", new Clip(Rays), X, Y),
        Named("char", new Clip(Named("char", Class("character_11"))), X, 448, 1.06f),
        Named(OwnNames.TitleSky, Foreground),
        Named(OwnNames.TitleLogo, new Clip(Logo.Draw().At(0, 0, 0.9f)), 18, 42),
        Named(OwnNames.TitleStart, new Clip(StartPicture), 235, 438),
        Area("touchx", 0, 0, 850, 500),
        Named("termsopen", Terms.Clip),
        Named("fadeout", Fades.Out),
    ];
}

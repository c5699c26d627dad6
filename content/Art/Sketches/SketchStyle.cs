using SkiaSharp;
using static Plumiver.Content.SketchColours;
namespace Plumiver.Content;

/// <summary>What the sketches of one book share: where they are drawn, and how their bodies are finished.</summary>
/// <param name="Middle">What is turned turns round it, what is mirrored across it.</param>
/// <param name="Standing">Y is the height above the ground, and the ground takes a shadow.</param>
/// <param name="DeepestShade">How far the shade reaches into a large body.</param>
/// <param name="Glossy">Bodies grow lighter towards their top, and have a rim of light.</param>
/// <param name="Edge">The outline's colour for that of a body.</param>
sealed record SketchStyle(SKPoint Middle, bool Standing, float Outline, float DeepestShade, bool Glossy, Func<SKColor, SKColor> Edge)
{
    /// <summary>Width and height of an icon's grid.</summary>
    public const float Grid = 64;

    public static readonly SketchStyle
        Icons = new(new(Grid / 2, Grid / 2), Standing: false, Outline: 1.5f, DeepestShade: 3.4f, Glossy: false,
            colour => Mix(colour, Darkest, 0.7f)),
        Scenery = new(SKPoint.Empty, Standing: true, Outline: 1.2f, DeepestShade: 9, Glossy: true,
            colour => Mix(Deepened(colour, 1.8f, 0.62f), Darkest, 0.36f).WithAlpha(255));

    /// <summary>From a screen's directions to the sketch's, and back.</summary>
    public SKMatrix Upright => SKMatrix.CreateScale(1, Standing ? -1 : 1);

    public SKMatrix Turn(float degrees, SKPoint round) => SKMatrix.CreateRotationDegrees(Standing ? -degrees : degrees, round.X, round.Y);
}

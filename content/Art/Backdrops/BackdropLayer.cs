using System.Numerics;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>A picture that backgrounds are stacked from, for the stage and as a thumbnail. Tinted copies share both.</summary>
/// <param name="Drawing">In stage units.</param>
sealed record BackdropLayer(Drawing Drawing, Placed Whole, Placed Thumbnail)
{
    /// <summary>How much of the usual resolution a layer is stored with. Light and air have few edges, and their gradients pack badly.</summary>
    public const float Sharp = 1, Soft = 0.5f, Blurry = 0.2f;

    public const float ThumbnailWidth = 143, ThumbnailHeight = 84;

    // leafing through the picker brings all thumbnails into memory
    static float ThumbnailDetail(float detail) => detail == Sharp ? 2 / 3f : 1 / 3f;

    public BackdropLayer(Drawing drawing, float detail) : this(
        drawing,
        Stored(Window(0, 0, 850, 500, drawing, 0), detail),
        Stored(Window(0, 0, ThumbnailWidth, ThumbnailHeight, drawing.At(0, 0, ThumbnailWidth / 850), 8), ThumbnailDetail(detail)))
    {
    }

    // unscaled, it is one picture with the same painting on other screens
    static Placed Stored(Drawing drawing, float detail) => detail == Sharp
        ? new(new Picture(drawing))
        : new(new Picture(drawing.At(0, 0, detail))) { Matrix = Matrix3x2.CreateScale(1 / detail) };

    public Tint Tint => Whole.Tint;

    public BackdropLayer Tinted(Tint tint) => this with { Whole = Whole with { Tint = tint }, Thumbnail = Thumbnail with { Tint = tint } };

    /// <summary>Layers as one drawing.</summary>
    public static Drawing Flatten(IEnumerable<BackdropLayer> layers) =>
        Drawing.Stack(layers.Select(layer => layer.Tint == Tint.None ? layer.Drawing : layer.Drawing.Coloured(layer.Tint)));
}

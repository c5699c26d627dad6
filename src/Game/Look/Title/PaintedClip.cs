namespace Plumiver.Game;

/// <summary>A clip of the movie that the title paints a picture over.</summary>
[Script]
sealed partial class PaintedClip(DisplayObject old, Rectangle box) : AsObject
{
    public readonly DisplayObject old = old;

    /// <summary>Where it stood on the main timeline before it was painted.</summary>
    public readonly Rectangle box = box;
    public bool painted;
}

/// <summary>The shape of the movie that becomes the title's sky.</summary>
[Script]
sealed partial class PaintedShape(Shape node) : AsObject
{
    public readonly Shape node = node;
    public bool painted;
}

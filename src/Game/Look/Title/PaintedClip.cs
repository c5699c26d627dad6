namespace Plumiver.Game;

/// <summary>Something of the movie that the title paints a picture over.</summary>
[Script]
sealed partial class PaintedClip(DisplayObject old, Rectangle box) : AsObject
{
    public readonly DisplayObject old = old;

    /// <summary>Where it stood on the main timeline before it was painted.</summary>
    public readonly Rectangle box = box;
    public bool painted;
}

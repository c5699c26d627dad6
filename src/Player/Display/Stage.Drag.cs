/*
 * Holds a dragged sprite at its starting offset from the pointer, reapplied on pointer moves and
 * in each step until release or cancel.
 */
namespace Plumiver.Player;

/// <summary>The one sprite that follows the pointer.</summary>
partial class Stage
{
    Sprite? dragged;
    Rectangle? dragBounds;
    /// <summary>
    /// In the parent's coordinates: sprite at 100, pointer at 90 gives 10, so a pointer at 120 puts
    /// it at 130.
    /// </summary>
    double dragX, dragY;

    internal void BeginDrag(Sprite sprite, bool lockCenter, Rectangle? bounds)
    {
        dragged = sprite;
        dragBounds = bounds;
        var (x, y) = PointerIn(sprite.Parent);
        (dragX, dragY) = lockCenter ? (0, 0) : (sprite.x - x, sprite.y - y);
    }

    internal void EndDrag() => dragged = null;

    void FollowPointer()
    {
        if (dragged == null) return;
        var (x, y) = PointerIn(dragged.Parent);
        x += dragX;
        y += dragY;
        // Limits the sprite's own x and y, not its edges.
        if (dragBounds is { } bounds)
        {
            // where the bounds are inside out, left and top win
            x = Math.Max(bounds.x, Math.Min(bounds.right, x));
            y = Math.Max(bounds.y, Math.Min(bounds.bottom, y));
        }
        dragged.x = x;
        dragged.y = y;
    }

    (double X, double Y) PointerIn(DisplayObject? space) => space?.ToLocal(pointerX, pointerY) ?? (pointerX, pointerY);
}

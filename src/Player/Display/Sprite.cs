namespace Plumiver.Player;

/// <summary>A container with a drawing of its own.</summary>
[Script]
public partial class Sprite : DisplayObjectContainer
{
    Graphics? drawing;

    /// <summary>The drawing, made when someone first asks for it.</summary>
    public Graphics graphics => drawing ??= new();

    /// <summary>The drawing if there is one.</summary>
    public Graphics? OwnGraphics { get => drawing; internal init => drawing = value; }

    /// <summary>Another sprite whose shape also takes the pointer for this one, wherever it stands.</summary>
    public Sprite? hitArea;

    // scripts set these, and nothing here reads them
    public bool buttonMode, useHandCursor = true;
    public Value soundTransform = Value.Null;

    /// <summary>Lets the sprite follow the pointer until it is released.</summary>
    /// <param name="lockCenter">Bring the sprite's origin under the pointer.</param>
    /// <param name="bounds">Where the sprite may go, in its parent's coordinates.</param>
    public void startDrag(bool lockCenter = false, Rectangle? bounds = null) => Stage.Current?.BeginDrag(this, lockCenter, bounds);

    /// <summary>Ends the drag, whichever sprite it moves.</summary>
    public void stopDrag() => Stage.Current?.EndDrag();

    private protected override void AddOwnBounds(Matrix m, ref Box box, bool strokes) => drawing?.AddBounds(m, ref box, strokes);

    private protected override bool HitsOwn(double x, double y) => drawing != null && drawing.Hits(x, y);

    internal override InteractiveObject? Pick(double x, double y)
    {
        if (hitArea != null)
        {
            if (!visible) return null;
            var stagePoint = localToGlobal(new(x, y));
            var (areaX, areaY) = hitArea.ToLocal(stagePoint.x, stagePoint.y);
            if (hitArea.HitsShape(areaX, areaY)) return TakesPointer;
        }
        return base.Pick(x, y);
    }
}

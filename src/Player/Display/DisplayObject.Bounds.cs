namespace Plumiver.Player;

/// <summary>How large an object is, and whether a point meets it.</summary>
partial class DisplayObject
{
    /// <summary>Grows to hold every point that it is given.</summary>
    public struct Box
    {
        public bool Any;
        public double X0, Y0, X1, Y1;

        public void Add(double x, double y)
        {
            if (!Any) (Any, X0, Y0, X1, Y1) = (true, x, y, x, y);
            if (x < X0) X0 = x;
            if (x > X1) X1 = x;
            if (y < Y0) Y0 = y;
            if (y > Y1) Y1 = y;
        }

        /// <summary>Adds a point as the matrix maps it.</summary>
        public void Add(Matrix m, double x, double y) => Add(m.a * x + m.c * y + m.tx, m.b * x + m.d * y + m.ty);

        /// <summary>Adds the corners of a rectangle as the matrix maps them.</summary>
        public void Add(Matrix m, double x0, double y0, double x1, double y1)
        {
            Add(m, x0, y0);
            Add(m, x1, y0);
            Add(m, x1, y1);
            Add(m, x0, y1);
        }

        /// <summary>Boxes that only touch don't overlap, nor does an empty one.</summary>
        public readonly bool Overlaps(in Box other) =>
            Math.Max(X0, other.X0) < Math.Min(X1, other.X1) && Math.Max(Y0, other.Y0) < Math.Min(Y1, other.Y1);

        public readonly Rectangle ToRectangle() => Any ? new(X0, Y0, X1 - X0, Y1 - Y0) : new();
    }

    /// <summary>Adds the object's drawing, and all below it, to the box.</summary>
    /// <param name="strokes">Whether lines count with their thickness.</param>
    public virtual void AddBounds(Matrix m, ref Box box, bool strokes) { }

    /// <summary>Whether a point of the object's own coordinates meets its drawing.</summary>
    public virtual bool HitsShape(double x, double y) => false;

    public virtual double width
    {
        get => BoundsIn(null).width;
        set
        {
            double own = LocalBounds().width;
            if (own > 0) scaleX = scaleX < 0 ? -value / own : value / own;
        }
    }

    public virtual double height
    {
        get => BoundsIn(null).height;
        set
        {
            double own = LocalBounds().height;
            if (own > 0) scaleY = scaleY < 0 ? -value / own : value / own;
        }
    }

    /// <summary>The bounds with lines, in another object's coordinates; without one, in this object's own.</summary>
    public Rectangle getBounds(DisplayObject? targetSpace = null) => BoundsIn(targetSpace ?? this);

    /// <summary>The bounds without the thickness of lines.</summary>
    public Rectangle getRect(DisplayObject? targetSpace = null) => BoundsUnder(MatrixTo(targetSpace ?? this), strokes: false);

    public Rectangle LocalBounds() => BoundsIn(this);

    /// <summary>The bounds with lines, in another object's coordinates; null stands for the parent's.</summary>
    public Rectangle BoundsIn(DisplayObject? space) => BoundsUnder(MatrixTo(space));

    Rectangle BoundsUnder(Matrix m, bool strokes = true)
    {
        var box = new Box();
        AddBounds(m, ref box, strokes);
        return box.ToRectangle();
    }

    Matrix MatrixTo(DisplayObject? space)
    {
        if (space == this) return new();
        if (space == null || space == Parent) return LocalMatrix();

        Matrix world = WorldMatrix(), back = space.WorldMatrix();
        back.invert();
        world.concat(back);
        return world;
    }

    Rectangle StageBounds() => BoundsIn(Stage.Current);

    /// <param name="shapeFlag">Test the drawing itself instead of its bounds.</param>
    public bool hitTestPoint(double x = 0, double y = 0, bool shapeFlag = false)
    {
        if (!shapeFlag) return StageBounds().contains(x, y);
        var (localX, localY) = ToLocal(x, y);
        return HitsShape(localX, localY);
    }

    /// <summary>Whether the bounds of both overlap on the stage. Games ask dozens of times in a step, so it allocates nothing.</summary>
    public bool hitTestObject(DisplayObject? other)
    {
        if (other == null) return false;

        var scratch = World.Current.HitTestMatrix;
        Box own = new(), theirs = new();
        AddWorldBounds(scratch, ref own);
        other.AddWorldBounds(scratch, ref theirs);
        return own.Overlaps(theirs);
    }

    /// <summary>Adds the object's drawing, and all below it, in the coordinates of the stage.</summary>
    internal virtual void AddWorldBounds(Matrix scratch, ref Box box) => AddBounds(WorldMatrix(scratch), ref box, strokes: true);
}

partial class World
{
    internal readonly Matrix HitTestMatrix = new();
}

namespace Plumiver.Player;

/// <summary>Where an object stands in its parent, and who decides that.</summary>
partial class DisplayObject
{
    // The matrix taken apart. Scales read from a matrix are never negative, so a mirrored one only lasts while these are kept.
    double cacheScaleX = 1, cacheScaleY = 1, cacheRotation, cacheSkew;
    bool cacheValid = true;

    /// <summary>Positions are whole twentieths of a pixel, cut towards zero.</summary>
    public static double Twip(double v) => double.IsNaN(v) ? 0 : Math.Truncate(v * TwipsPerPixel) / TwipsPerPixel;

    public double x { get => mx; set => PlaceByScript(ma, mb, mc, md, Twip(value), my); }
    public double y { get => my; set => PlaceByScript(ma, mb, mc, md, mx, Twip(value)); }

    public double scaleX
    {
        get { TakeApart(); return cacheScaleX; }
        set { TakeApart(); cacheScaleX = value; PutTogether(); }
    }

    public double scaleY
    {
        get { TakeApart(); return cacheScaleY; }
        set { TakeApart(); cacheScaleY = value; PutTogether(); }
    }

    /// <summary>Degrees from -180 to 180.</summary>
    public double rotation
    {
        get { TakeApart(); return cacheRotation * (180 / Math.PI); }
        set
        {
            TakeApart();
            value %= 360;
            if (value > 180) value -= 360;
            else if (value < -180) value += 360;
            cacheRotation = value * (Math.PI / 180);
            PutTogether();
        }
    }

    void TakeApart()
    {
        if (cacheValid) return;
        cacheScaleX = Math.Sqrt(ma * ma + mb * mb);
        cacheScaleY = Math.Sqrt(mc * mc + md * md);

        // adding 0 takes the sign from a zero, or half a turn would read -180
        cacheRotation = Math.Atan2(mb + 0.0, ma);
        cacheSkew = Math.Atan2(-mc, md) - cacheRotation;
        cacheValid = true;
    }

    void PutTogether()
    {
        var (sin, cos) = Math.SinCos(cacheRotation);
        var (skewSin, skewCos) = cacheSkew == 0 ? (sin, cos) : Math.SinCos(cacheRotation + cacheSkew);
        PlaceByScript(cos * cacheScaleX, sin * cacheScaleX, -skewSin * cacheScaleY, skewCos * cacheScaleY, mx, my);
    }

    // Features write the same place in every step: that still takes the object from its timeline, but a resting screen stays at rest.
    void PlaceByScript(double a, double b, double c, double d, double x, double y)
    {
        Scripted = true;
        Place(a, b, c, d, x, y);
    }

    bool Place(double a, double b, double c, double d, double x, double y)
    {
        if (IsAt(a, b, c, d, x, y)) return false;
        (ma, mb, mc, md, mx, my) = (a, b, c, d, x, y);
        MarkDirty();
        return true;
    }

    internal bool IsAt(double a, double b, double c, double d, double x, double y) =>
        ma == a && mb == b && mc == c && md == d && mx == x && my == y;

    public void SetMatrixFromScript(Matrix m)
    {
        PlaceByScript(m.a, m.b, m.c, m.d, Twip(m.tx), Twip(m.ty));
        cacheValid = false;
    }

    public void SetColorFromScript(ColorTransform color)
    {
        if (Tint.Take(color)) MarkDirty();
        ScriptedColor = true;
    }

    public double alpha
    {
        get => Tint.alphaMultiplier;
        set
        {
            ScriptedColor = true;
            if (Tint.alphaMultiplier == value) return;
            Tint.alphaMultiplier = value;
            MarkDirty();
        }
    }

    /// <summary>The timeline's wish for this frame; what a script has taken over stays.</summary>
    internal void SetFromTimeline(in Mat m, ColorTransform? color)
    {
        if (!Scripted && Place(m.a, m.b, m.c, m.d, m.x, m.y)) cacheValid = false;
        if (!ScriptedColor && Tint.Take(color ?? NoTint)) MarkDirty();
    }

    static readonly ColorTransform NoTint = new();

    /// <summary>Where the parent's current frame places this object, or null.</summary>
    public Mat? TimelineMat => (Parent as MovieClip)?.PlacedMatrix(this);
    public Matrix? timelineMatrix => TimelineMat is { } m ? new(m.a, m.b, m.c, m.d, m.x, m.y) : null;

    /// <summary>Hands the place back to the timeline.</summary>
    public void followTimeline()
    {
        Scripted = false;
        if (TimelineMat is not { } m) return;
        if (Place(m.a, m.b, m.c, m.d, m.x, m.y)) cacheValid = false;
    }

    /// <summary>Whether the object is turned or skewed.</summary>
    public bool HasRotation => mb != 0 || mc != 0;

    public Matrix LocalMatrix() => new(ma, mb, mc, md, mx, my);
    public Mat LocalMat => new((float)ma, (float)mb, (float)mc, (float)md, (float)mx, (float)my);

    /// <summary>From this object's coordinates to those of the stage, or of the top of its tree.</summary>
    public Matrix WorldMatrix() => WorldMatrix(new());

    /// <summary>The same, written into a matrix that is there already.</summary>
    private protected Matrix WorldMatrix(Matrix world)
    {
        world.setTo(ma, mb, mc, md, mx, my);
        for (var o = Parent; o != null; o = o.Parent) world.Concat(o.ma, o.mb, o.mc, o.md, o.mx, o.my);
        return world;
    }

    /// <summary>Takes a point of the parent's coordinates into this object's own.</summary>
    internal (double X, double Y) FromParent(double x, double y) => Matrix.Unmap(ma, mb, mc, md, mx, my, x, y);

    /// <summary>Takes a point of the stage into this object's own coordinates.</summary>
    public (double X, double Y) ToLocal(double stageX, double stageY)
    {
        var (x, y) = Parent?.ToLocal(stageX, stageY) ?? (stageX, stageY);
        return FromParent(x, y);
    }

    public Point localToGlobal(Point point) => WorldMatrix().transformPoint(point);

    public Point globalToLocal(Point point)
    {
        var world = WorldMatrix();
        world.invert();
        return world.transformPoint(point);
    }
}

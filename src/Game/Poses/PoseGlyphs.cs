namespace Plumiver.Game;

/// <summary>The drawings on the pose editor's buttons.</summary>
sealed class PoseGlyphs
{
    /// <summary>A little figure that looks to the left, as characters do: each bone as a line from joint to joint.</summary>
    static readonly (string Bone, double X0, double Y0, double X1, double Y1, double Thickness)[] figure =
    [
        ("backhand",     -7.5,  0,   -12.5,  4,   3.2),
        ("backshoulder", -2.5, -3.5,  -7.5,  0,   3.2),
        ("backfoot",     -4,    9,    -5,   13.5, 3.4),
        ("backthigh",    -1.7,  4,    -4,    9,   3.4),
        ("foot",          4,    9,     5,   13.5, 3.4),
        ("thigh",         1.7,  4,     4,    9,   3.4),
        ("body",          0,   -2.2,   0,    2.5, 6.6),
        ("head",          0,  -10.2,   0,  -10,   9.5),
        ("handx",         7.5,  0,    12.5,  4,   3.2),
        ("shoulder",      2.5, -3.5,   7.5,  0,   3.2),
    ];

    /// <summary>Shows on a button of 51 by 39 where in the figure a bone is.</summary>
    [Names("gpeIcon")] public void DrawIcon(Sprite button, string key) => button.addChild(Icon(key, chosen: false));

    /// <summary>Draws the icon again, to suit the button's face.</summary>
    public static void ShowChosen(Sprite button, Bone bone, bool chosen)
    {
        button.removeChildAt(button.numChildren - 1);
        button.addChild(Icon(bone.Key, chosen));
    }

    static Shape Icon(string key, bool chosen)
    {
        var icon = new Shape { x = 25.5, y = 19 };
        var g = icon.graphics;
        foreach (var (bone, x0, y0, x1, y1, thickness) in figure.OrderBy(line => line.Bone == key))
        {
            if (bone == key) g.lineStyle(thickness + 1.2, chosen ? PoseWidgets.White : 0x72305A);
            else g.lineStyle(thickness, chosen ? 0xC688B0 : PoseWidgets.Rim);
            g.moveTo(x0, y0);
            g.lineTo(x1, y1);
        }
        return icon;
    }

    /// <summary>An arrow on a button of 67 by 39.</summary>
    [Names("gpeArrow")]
    public void DrawArrow(Sprite button, double dx, double dy)
    {
        var arrow = new Shape { x = 33.5, y = 18.5, rotation = double.RadiansToDegrees(Math.Atan2(dy, dx)) + 90, scaleX = 0.8, scaleY = 0.8 };
        var g = arrow.graphics;
        g.lineStyle(2, 0x72305A);
        g.beginFill(0xA34F7A);
        g.moveTo(0, -13);
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(12, 0), (5, 0), (5, 12), (-5, 12), (-5, 0), (-12, 0), (0, -13)]) g.lineTo(x, y);
        g.endFill();
        button.addChild(arrow);
    }

    /// <summary>The dial, around its centre. Its hand points up at 0 degrees, and turns clockwise.</summary>
    public static void Dial(Graphics g, double degrees)
    {
        g.clear();
        g.lineStyle(2, PoseWidgets.Line);
        g.beginFill(PoseWidgets.WellColour);
        g.drawCircle(0, 0, 34);
        g.endFill();

        g.lineStyle(1.2, 0xA49CCF);
        for (int tick = 0; tick < 360; tick += 45) Spoke(tick, 20, 28);

        g.lineStyle(2.5, 0x72305A);
        var (x, y) = Spoke(degrees, 0, 26);
        g.beginFill(PoseWidgets.White);
        g.drawCircle(x, y, 4);
        g.endFill();

        (double X, double Y) Spoke(double angle, double from, double to)
        {
            var (sin, cos) = Math.SinCos(double.DegreesToRadians(angle));
            g.moveTo(from * sin, -from * cos);
            g.lineTo(to * sin, -to * cos);
            return (to * sin, -to * cos);
        }
    }
}

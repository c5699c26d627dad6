/*
 * Samples curves and shapes into points and feeds them to the recording methods of the class. The
 * curve methods pass theirs to Line and call Touch once at the end, while the shapes go through
 * moveTo and lineTo, which call it themselves. A curve starts wherever the pen was left; a shape
 * first moves the pen to its own start.
 */
using static System.Math;

namespace Plumiver.Player;

/// <summary>Curves and ready-made shapes, flattened to straight segments as they are drawn.</summary>
partial class Graphics
{
    // how finely curves are flattened, whatever the zoom they are later drawn at
    const int UnitsPerSegment = 3, FewestCurveSteps = 4, MostCurveSteps = 32, MostCubicSteps = 48;
    const int FewestEllipseSteps = 16, MostEllipseSteps = 64, CornerSteps = 8;
    const double EllipseStepsPerRadius = 1.6;

    public void curveTo(double cx = 0, double cy = 0, double ax = 0, double ay = 0)
    {
        // Line moves the pen at every step, so the start is kept before the loop.
        Pt start = new(penX, penY), control = new((float)cx, (float)cy), end = new((float)ax, (float)ay);
        int steps = CurveSteps(start, control, end);
        for (int i = 1; i <= steps; i++)
        {
            // On the last step t is 1 and u is 0, so the curve lands on its end point without
            // drift.
            float t = (float)i / steps, u = 1 - t;
            float s = u * u, c = 2 * t * u, e = t * t;
            Line(s * start.X + c * control.X + e * end.X, s * start.Y + c * control.Y + e * end.Y);
        }
        Touch();
    }

    public void cubicCurveTo(double c1x = 0, double c1y = 0, double c2x = 0, double c2y = 0, double ax = 0, double ay = 0)
    {
        Pt start = new(penX, penY), end = new((float)ax, (float)ay);
        Pt first = new((float)c1x, (float)c1y), second = new((float)c2x, (float)c2y);
        // Each estimate lies between 4 and 32, so a cubic gets 8 to 48 steps.
        int steps = Min(MostCubicSteps, CurveSteps(start, first, end) + CurveSteps(start, second, end));
        for (int i = 1; i <= steps; i++)
        {
            float t = (float)i / steps, u = 1 - t;
            float s = u * u * u, f = 3 * t * u * u, g = 3 * t * t * u, e = t * t * t;
            Line(s * start.X + f * first.X + g * second.X + e * end.X, s * start.Y + f * first.Y + g * second.Y + e * end.Y);
        }
        Touch();
    }

    /// <summary>
    /// One step for every 3 units along the two legs through the control point: legs of 30 and 30
    /// give 20 steps, while 6 units in all would give 2, raised to 4.
    /// </summary>
    static int CurveSteps(Pt start, Pt control, Pt end) =>
        Clamp((int)((Distance(start, control) + Distance(control, end)) / UnitsPerSegment), FewestCurveSteps, MostCurveSteps);

    static float Distance(Pt a, Pt b) => MathF.Sqrt((b.X - a.X) * (b.X - a.X) + (b.Y - a.Y) * (b.Y - a.Y));

    public void drawRect(double x = 0, double y = 0, double w = 0, double h = 0)
    {
        moveTo(x, y);
        lineTo(x + w, y);
        lineTo(x + w, y + h);
        lineTo(x, y + h);
        // Brings a stroke back to its start; CloseFillPath does that only for fills.
        lineTo(x, y);
    }

    public void drawCircle(double x = 0, double y = 0, double r = 0) => drawEllipse(x - r, y - r, 2 * r, 2 * r);

    public void drawEllipse(double x = 0, double y = 0, double w = 0, double h = 0)
    {
        double rx = w / 2, ry = h / 2, cx = x + rx, cy = y + ry;
        // The larger radius decides: 10 gives 16 steps, 20 gives 32, and from 40 on it stays at
        // 64.
        int steps = Clamp((int)(EllipseStepsPerRadius * Max(rx, ry)), FewestEllipseSteps, MostEllipseSteps);
        moveTo(cx + rx, cy);
        for (int i = 1; i <= steps; i++)
        {
            var (sin, cos) = SinCos(i * Tau / steps);
            lineTo(cx + rx * cos, cy + ry * sin);
        }
    }

    /// <summary>A rectangle with equal corners; without a height, they are as high as wide.</summary>
    public void drawRoundRect(double x = 0, double y = 0, double w = 0, double h = 0,
        double ellipseWidth = 0, double ellipseHeight = double.NaN)
    {
        double rx = Min(ellipseWidth / 2, w / 2);
        double ry = Min((double.IsNaN(ellipseHeight) ? ellipseWidth : ellipseHeight) / 2, h / 2);
        // The negated test also sends a NaN radius to the plain rectangle, along with zero and
        // negative ones.
        if (!(rx > 0 && ry > 0))
        {
            drawRect(x, y, w, h);
            return;
        }

        moveTo(x + rx, y);
        lineTo(x + w - rx, y);
        // Corner leaves out the first point of its arc, so the lineTo before it must already have
        // reached that point.
        Corner(x + w - rx, y + ry, rx, ry, -90);
        lineTo(x + w, y + h - ry);
        Corner(x + w - rx, y + h - ry, rx, ry, 0);
        lineTo(x + rx, y + h);
        Corner(x + rx, y + h - ry, rx, ry, 90);
        lineTo(x, y + ry);
        Corner(x + rx, y + ry, rx, ry, 180);
    }

    public void drawRoundRectComplex(double x = 0, double y = 0, double w = 0, double h = 0,
        double topLeftRadius = 0, double topRightRadius = 0, double bottomLeftRadius = 0, double bottomRightRadius = 0)
    {
        double tl = topLeftRadius, tr = topRightRadius, bl = bottomLeftRadius, br = bottomRightRadius;
        moveTo(x + tl, y);
        lineTo(x + w - tr, y);
        // With a radius of 0 the edge has already ended on the corner itself.
        if (tr > 0) Corner(x + w - tr, y + tr, tr, tr, -90);
        lineTo(x + w, y + h - br);
        if (br > 0) Corner(x + w - br, y + h - br, br, br, 0);
        lineTo(x + bl, y + h);
        if (bl > 0) Corner(x + bl, y + h - bl, bl, bl, 90);
        lineTo(x, y + tl);
        if (tl > 0) Corner(x + tl, y + tl, tl, tl, 180);
    }

    /// <summary>A quarter of an ellipse, clockwise from an angle in degrees.</summary>
    void Corner(double cx, double cy, double rx, double ry, double start)
    {
        for (int i = 1; i <= CornerSteps; i++)
        {
            // Steps of 11.25 degrees, with y growing downwards: a start of -90 is the top, and its
            // points run from -78.75 to 0, the right-hand side.
            var (sin, cos) = SinCos((start + i * 90.0 / CornerSteps) * PI / 180);
            lineTo(cx + rx * cos, cy + ry * sin);
        }
    }
}

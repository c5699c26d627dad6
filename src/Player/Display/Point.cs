/*
 * Holds a mutable pair of doubles used as a position or a vector. Arithmetic, clone and the static
 * helpers return new points, while setTo, offset and normalize change the instance in place, so
 * everyone who holds it sees the change.
 */
namespace Plumiver.Player;

/// <summary>A position or a vector.</summary>
[Script]
public partial class Point(double x = 0, double y = 0) : AsObject
{
    public double x = x, y = y;

    public double length => Math.Sqrt(x * x + y * y);

    public Point add(Point other) => new(x + other.x, y + other.y);
    public Point subtract(Point other) => new(x - other.x, y - other.y);
    public Point clone() => new(x, y);
    public void setTo(double x = 0, double y = 0) => (this.x, this.y) = (x, y);
    public void offset(double dx = 0, double dy = 0) => setTo(x + dx, y + dy);
    public bool equals(Point? other) => other != null && x == other.x && y == other.y;

    public void normalize(double thickness = 0)
    {
        double length = this.length;
        // A zero vector has no direction and stays unchanged, because dividing by 0 would give
        // NaN. Otherwise (3, 4) with thickness 10 becomes (6, 8).
        if (length > 0) setTo(x / length * thickness, y / length * thickness);
    }

    public static double distance(Point a, Point b) => a.subtract(b).length;

    /// <summary>A point between the two: 1 gives the first, 0 the second.</summary>
    public static Point interpolate(Point a, Point b, double f) => new(b.x + (a.x - b.x) * f, b.y + (a.y - b.y) * f);
    public static Point polar(double length, double angle) => new(Math.Cos(angle) * length, Math.Sin(angle) * length);

    public override string toString() => $"(x={Numbers.Text(x)}, y={Numbers.Text(y)})";
}

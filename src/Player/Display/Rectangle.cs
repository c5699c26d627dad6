/*
 * Stores a rectangle as x, y, width and height, and derives edges and corners from these four on
 * each read. Setters of edges and corners write back into the same fields. clone, intersection and
 * union return new rectangles, while setTo, offset and inflate change this one.
 */
namespace Plumiver.Player;

/// <summary>An upright rectangle. Nothing forces its size to be positive.</summary>
[Script]
public partial class Rectangle(double x = 0, double y = 0, double width = 0, double height = 0) : AsObject
{
    public double x = x, y = y, width = width, height = height;

    // moving the left or top edge keeps the opposite one in place
    public double left { get => x; set { width += x - value; x = value; } }
    /// <summary>
    /// The height must change first, as it needs the old y: with y 10 and height 20, setting 15
    /// gives height 15.
    /// </summary>
    public double top { get => y; set { height += y - value; y = value; } }
    /// <summary>
    /// Moves only this edge; a value left of x makes the width negative.
    /// </summary>
    public double right { get => x + width; set => width = value - x; }
    public double bottom { get => y + height; set => height = value - y; }

    /// <summary>
    /// Reading gives a new point, so changing that point leaves the rectangle alone until it is
    /// assigned back.
    /// </summary>
    public Point topLeft
    {
        get => new(x, y);
        set { double toX = value.x, toY = value.y; left = toX; top = toY; }
    }

    public Point bottomRight
    {
        get => new(right, bottom);
        set { double toX = value.x, toY = value.y; right = toX; bottom = toY; }
    }

    public Point size
    {
        get => new(width, height);
        set => (width, height) = (value.x, value.y);
    }

    public Rectangle clone() => new(x, y, width, height);

    public void setTo(double x = 0, double y = 0, double width = 0, double height = 0) =>
        (this.x, this.y, this.width, this.height) = (x, y, width, height);

    public void setEmpty() => setTo();
    public bool isEmpty() => width <= 0 || height <= 0;

    /// <summary>Whether the point lies inside; the right and bottom edges are outside.</summary>
    public bool contains(double x = 0, double y = 0) => x >= this.x && y >= this.y && x < right && y < bottom;
    public bool containsPoint(Point point) => contains(point.x, point.y);
    /// <summary>
    /// Shared right and bottom edges count as inside here, unlike in contains.
    /// </summary>
    public bool containsRect(Rectangle other) => other.x >= x && other.y >= y && other.right <= right && other.bottom <= bottom;

    public void offset(double dx = 0, double dy = 0) => (x, y) = (x + dx, y + dy);
    public void offsetPoint(Point by) => offset(by.x, by.y);
    /// <summary>
    /// Each side moves by dx or dy, hence the doubling: width 10 with dx 2 becomes 14. Negative
    /// amounts shrink, even below zero.
    /// </summary>
    public void inflate(double dx = 0, double dy = 0) => setTo(x - dx, y - dy, width + 2 * dx, height + 2 * dy);
    public void inflatePoint(Point by) => inflate(by.x, by.y);

    public bool equals(Rectangle? other) =>
        other != null && x == other.x && y == other.y && width == other.width && height == other.height;

    public Rectangle intersection(Rectangle other)
    {
        double left = Math.Max(x, other.x), top = Math.Max(y, other.y);
        double right = Math.Min(this.right, other.right), bottom = Math.Min(this.bottom, other.bottom);
        // Rectangles that only touch, such as 0 to 10 and 10 to 20, give an empty one at the
        // origin.
        return left >= right || top >= bottom ? new() : new(left, top, right - left, bottom - top);
    }

    public bool intersects(Rectangle other) => !intersection(other).isEmpty();

    public Rectangle union(Rectangle other)
    {
        // An empty operand is skipped, or its position would stretch the result. If both are
        // empty, the copy is of other.
        if (isEmpty()) return other.clone();
        if (other.isEmpty()) return clone();

        double left = Math.Min(x, other.x), top = Math.Min(y, other.y);
        return new(left, top, Math.Max(right, other.right) - left, Math.Max(bottom, other.bottom) - top);
    }

    public override string toString() =>
        $"(x={Numbers.Text(x)}, y={Numbers.Text(y)}, w={Numbers.Text(width)}, h={Numbers.Text(height)})";
}

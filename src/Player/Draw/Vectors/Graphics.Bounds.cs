namespace Plumiver.Player;

/// <summary>How far a drawing reaches, and whether a point hits it.</summary>
partial class Graphics
{
    /// <summary>Widens a box by the drawing under a matrix; strokes count only when asked for.</summary>
    public void AddBounds(Matrix matrix, ref DisplayObject.Box box, bool strokes)
    {
        foreach (var item in Items)
        {
            if (item.IsStroke && !strokes) continue;

            float pad = item.IsStroke ? item.Reach : 0;
            foreach (var path in item.Paths)
                foreach (var (x, y) in path)
                    if (pad == 0) box.Add(matrix.a * x + matrix.c * y + matrix.tx, matrix.b * x + matrix.d * y + matrix.ty);
                    else box.Add(matrix, x - pad, y - pad, x + pad, y + pad);
        }
    }

    /// <summary>Whether the point, in the drawing's own coordinates, lies on a fill or a line.</summary>
    public bool Hits(double x, double y)
    {
        foreach (var item in Items)
            if (item.IsStroke ? Near(item, x, y) : Inside(item, x, y)) return true;
        return false;
    }

    static bool Near(Item stroke, double x, double y)
    {
        double reach = stroke.Reach * (double)stroke.Reach;
        foreach (var path in stroke.Paths)
            for (int i = 1; i < path.Count; i++)
            {
                Pt a = path[i - 1], b = path[i];
                double dx = b.X - a.X, dy = b.Y - a.Y, length = dx * dx + dy * dy;
                double t = length == 0 ? 0 : Math.Clamp(((x - a.X) * dx + (y - a.Y) * dy) / length, 0, 1);
                double fromX = x - a.X - t * dx, fromY = y - a.Y - t * dy;
                if (fromX * fromX + fromY * fromY <= reach) return true;
            }
        return false;
    }

    /// <summary>Inside when a ray from the point crosses an odd number of edges.</summary>
    static bool Inside(Item fill, double x, double y)
    {
        bool inside = false;
        foreach (var path in fill.Paths)
            for (int i = 0, j = path.Count - 1; i < path.Count; j = i++)
            {
                Pt a = path[i], b = path[j];
                if (a.Y > y != b.Y > y && x < a.X + (y - a.Y) * (b.X - (double)a.X) / (b.Y - (double)a.Y)) inside = !inside;
            }
        return inside;
    }
}

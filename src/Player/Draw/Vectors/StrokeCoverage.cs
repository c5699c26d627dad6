using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using static Plumiver.Player.Graphics;

namespace Plumiver.Player;

/// <summary>
/// How much of each pixel a thick line covers within a band of rows: whole up to half its thickness from the line,
/// fading over one pixel. Where segments meet or cross the larger coverage counts, so a line is even all along.
/// </summary>
sealed class StrokeCoverage(int width, int top, int bottom) : IDisposable
{
    // rows are computed eight pixels at a time, and may run past their end
    const int Lanes = 8;
    static readonly Vector256<float> Centres = Vector256.Create(0.5f, 1.5f, 2.5f, 3.5f, 4.5f, 5.5f, 6.5f, 7.5f);

    readonly int stride = width + Lanes;
    float[] cover = [];

    // the columns touched in each row
    readonly (int From, int To)[] touched = new (int, int)[bottom - top];
    int firstRow = int.MaxValue, lastRow = -1;

    public void Dispose()
    {
        if (cover.Length > 0) ArrayPool<float>.Shared.Return(cover);
    }

    public void Add(Item stroke, Rasteriser.View view)
    {
        if (cover.Length == 0)
        {
            cover = ArrayPool<float>.Shared.Rent(stride * (bottom - top));
            cover.AsSpan(0, stride * (bottom - top)).Clear();
        }

        float half = stroke.Thickness > 0 ? Math.Max(stroke.Thickness * view.Zoom / 2, 0.5f) : 0.5f;
        bool square = stroke.Caps == "square", round = !square && stroke.Caps != "none";
        foreach (var path in stroke.Paths)
        {
            var points = CollectionsMarshal.AsSpan(path);
            if (points.Length == 0) continue;

            bool closed = points.Length >= 3 && points[0] == points[^1];
            int last = Math.Max(1, points.Length - 1);
            for (int i = 0; i < last; i++)
            {
                bool startCap = !closed && i == 0, endCap = !closed && i == last - 1;
                Pt a = view.Map(points[i]), b = view.Map(points[Math.Min(i + 1, points.Length - 1)]);
                if (square) Lengthen(ref a, ref b, startCap ? half : 0, endCap ? half : 0);
                AddSegment(a, b, half + 0.5f, startCap && !round, endCap && !round);
            }
        }
    }

    static void Lengthen(ref Pt a, ref Pt b, float atStart, float atEnd)
    {
        float dx = b.X - a.X, dy = b.Y - a.Y, length = MathF.Sqrt(dx * dx + dy * dy);
        if (length == 0) return;

        a = new(a.X - atStart * dx / length, a.Y - atStart * dy / length);
        b = new(b.X + atEnd * dx / length, b.Y + atEnd * dy / length);
    }

    /// <param name="reach">Where coverage ends, in pixels from the line.</param>
    // optimised at once, since the first screens draw before the runtime has warmed up
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void AddSegment(Pt a, Pt b, float reach, bool flatStart, bool flatEnd)
    {
        int left = Math.Max(0, (int)MathF.Floor(Math.Min(a.X, b.X) - reach));
        int right = Math.Min(width - 1, (int)MathF.Ceiling(Math.Max(a.X, b.X) + reach));
        int y = Math.Max(top, (int)MathF.Floor(Math.Min(a.Y, b.Y) - reach));
        int lastY = Math.Min(bottom - 1, (int)MathF.Ceiling(Math.Max(a.Y, b.Y) + reach));
        if (left > right || y > lastY) return;

        firstRow = Math.Min(firstRow, y - top);
        lastRow = Math.Max(lastRow, lastY - top);

        float dx = b.X - a.X, dy = b.Y - a.Y, squared = dx * dx + dy * dy, length = MathF.Sqrt(squared);
        float perSquare = squared > 0 ? 1 / squared : 0;

        // a slanted line needs only some columns of each row
        bool slanted = Math.Abs(dy) > 0.001f;
        float span = slanted ? reach * length / Math.Abs(dy) + 1 : 0, perRow = slanted ? dx / dy : 0;

        var one = Vector256<float>.One;
        for (; y <= lastY; y++)
        {
            float py = y + 0.5f - a.Y, centre = a.X + py * perRow - 0.5f;
            int from = slanted ? Math.Max(left, (int)MathF.Floor(centre - span)) : left;
            int to = slanted ? Math.Min(right, (int)MathF.Ceiling(centre + span)) : right;
            if (from > to) continue;

            Touch(y - top, from, to + 1);
            var row = cover.AsSpan((y - top) * stride, stride);
            for (int x = from; x <= to; x += Lanes)
            {
                var px = Centres + Vector256.Create(x - a.X);
                var along = (px * dx + Vector256.Create(py * dy)) * perSquare;
                var nearest = Vector256.ClampNative(along, Vector256<float>.Zero, one);
                Vector256<float> offX = px - nearest * dx, offY = Vector256.Create(py) - nearest * dy;
                var covered = Vector256.MinNative(one, Vector256.Create(reach) - Vector256.Sqrt(offX * offX + offY * offY));

                if (flatStart) covered = Vector256.MinNative(covered, Fade(-along * length));
                if (flatEnd) covered = Vector256.MinNative(covered, Fade((along - one) * length));

                var place = row.Slice(x, Lanes);
                Vector256.MaxNative(covered, Vector256.Create<float>(place)).CopyTo(place);
            }
        }
    }

    /// <summary>What is left of a line so many pixels beyond its flat end.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Fade(Vector256<float> beyond) => Vector256.ConditionalSelect(
        Vector256.GreaterThan(beyond, Vector256<float>.Zero), Vector256.Create(0.5f) - beyond, Vector256<float>.One);

    void Touch(int row, int from, int to)
    {
        ref var columns = ref touched[row];
        columns = columns.To == 0 ? (from, to) : (Math.Min(columns.From, from), Math.Max(columns.To, to));
    }

    /// <summary>Paints what is covered, and is then ready for another line.</summary>
    public void Paint(Span<uint> pixels, Brush brush)
    {
        for (int row = firstRow; row <= lastRow; row++)
        {
            var (from, to) = touched[row];
            touched[row] = default;
            if (to == 0) continue;

            PaintRow(pixels.Slice((top + row) * width, width), top + row, cover.AsSpan(row * stride, width), from, to, brush);
            cover.AsSpan(row * stride + from, to - from + Lanes).Clear();
        }
        (firstRow, lastRow) = (int.MaxValue, -1);
    }

    static void PaintRow(Span<uint> pixels, int y, ReadOnlySpan<float> cover, int x, int end, Brush brush)
    {
        while (x < end)
        {
            // an outline leaves most of its rows clear
            int clear = MemoryMarshal.Cast<float, int>(cover[x..end]).IndexOfAnyExcept(0);
            if (clear < 0) return;

            x += clear;
            int length = cover[x..end].IndexOf(0f);
            if (length < 0) length = end - x;
            brush.Paint(pixels.Slice(x, length), x, y, cover.Slice(x, length));
            x += length;
        }
    }
}

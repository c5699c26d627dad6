using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using static Plumiver.Player.Graphics;

namespace Plumiver.Player;

/// <summary>
/// How much of each pixel polygons cover within a band of rows: inside is what an odd number of edges lies before,
/// unless <see cref="NonZero"/> is set. Four lines run through each row of pixels; along a line, coverage is exact.
/// </summary>
sealed class FillCoverage(int width, int top, int bottom) : IDisposable
{
    const int Lines = 4;

    // crossings count in 65536ths of a pixel; edges, which are stepped along, more finely still
    const int One = 1 << 16, Full = One * Lines;
    const double Fine = 4294967296.0;

    // crossings of a line above which sorting them by comparison is the slower way
    const int Crowd = 256;

    // less than a thousandth of a pixel isn't painted
    const int Faint = Full / 1000;

    /// <summary>The lines from First up to End that an edge crosses, where it meets the first, and its step to the next.</summary>
    record struct Edge(int First, int End, long X, long Step, bool Down);

    /// <summary>Inside is where the edges before it that lead down and those that lead up don't cancel out.</summary>
    public bool NonZero;

    readonly List<Edge> edges = [];
    int firstLine = int.MaxValue, endLine;

    // for each line, where its crossings end; for each column, by how much coverage changes there, and whether it does
    int[] ends = ArrayPool<int>.Shared.Rent((bottom - top) * Lines + 1);
    int[] crossings = [], spare = [];
    readonly int[] steps = Cleared<int>(width + 2);
    readonly ulong[] marks = Cleared<ulong>((width + 2 + 63) / 64);

    static T[] Cleared<T>(int length)
    {
        var array = ArrayPool<T>.Shared.Rent(length);
        array.AsSpan(0, length).Clear();
        return array;
    }

    public void Dispose()
    {
        ArrayPool<int>.Shared.Return(ends);
        ArrayPool<int>.Shared.Return(steps);
        ArrayPool<ulong>.Shared.Return(marks);
        if (crossings.Length > 0) ArrayPool<int>.Shared.Return(crossings);
        if (spare.Length > 0) ArrayPool<int>.Shared.Return(spare);
    }

    static void EnsureRoom(ref int[] array, int length)
    {
        if (array.Length >= length) return;
        if (array.Length > 0) ArrayPool<int>.Shared.Return(array);
        array = ArrayPool<int>.Shared.Rent(length);
    }

    /// <summary>Adds a polygon; its last point joins its first.</summary>
    public void Add(ReadOnlySpan<Pt> polygon, Rasteriser.View view)
    {
        if (polygon.Length == 0) return;

        var from = view.Map(polygon[^1]);
        foreach (var point in polygon)
        {
            var to = view.Map(point);
            if (from.Y < to.Y) AddEdge(from, to, down: true);
            else if (from.Y > to.Y) AddEdge(to, from, down: false);
            from = to;
        }
    }

    void AddEdge(Pt upper, Pt lower, bool down)
    {
        int first = Math.Max(top * Lines, (int)MathF.Ceiling(upper.Y * Lines - 0.5f));
        int end = Math.Min(bottom * Lines, (int)MathF.Ceiling(lower.Y * Lines - 0.5f));
        if (first >= end) return;

        double slope = ((double)lower.X - upper.X) / ((double)lower.Y - upper.Y);
        double x = upper.X + slope * ((first + 0.5) / Lines - upper.Y);
        edges.Add(new(first - top * Lines, end - top * Lines, (long)(x * Fine), (long)(slope / Lines * Fine), down));
        firstLine = Math.Min(firstLine, first - top * Lines);
        endLine = Math.Max(endLine, end - top * Lines);
    }

    /// <summary>Finds and orders the crossings of all edges added.</summary>
    public void Close()
    {
        if (edges.Count == 0) return;

        EnsureRoom(ref crossings, CountCrossings());

        long right = (long)width * One;
        foreach (ref var edge in CollectionsMarshal.AsSpan(edges))
        {
            // where the direction counts, a crossing carries it in its lowest bit
            int kept = NonZero ? ~1 : ~0, direction = NonZero && edge.Down ? 1 : 0;
            long x = edge.X;
            for (int line = edge.First; line < edge.End; line++, x += edge.Step)
                crossings[ends[line]++] = (int)Math.Clamp(x >> 16, 0, right) & kept | direction;
        }
        edges.Clear();

        for (int line = firstLine, start = 0; line < endLine; start = ends[line++])
            Sort(crossings.AsSpan(start, ends[line] - start));
    }

    /// <summary>Gives each line a place for as many crossings as it has, and answers how many there are.</summary>
    int CountCrossings()
    {
        ends.AsSpan(firstLine, endLine - firstLine + 1).Clear();
        foreach (ref var edge in CollectionsMarshal.AsSpan(edges))
        {
            ends[edge.First]++;
            ends[edge.End]--;
        }

        int open = 0, total = 0;
        for (int line = firstLine; line < endLine; line++)
        {
            open += ends[line];
            ends[line] = total;
            total += open;
        }
        return total;
    }

    // most lines have two crossings, and hardly any more than eight
    void Sort(Span<int> values)
    {
        if (values.Length > 32)
        {
            if (values.Length > Crowd) SortByBytes(values);
            else values.Sort();
            return;
        }
        for (int i = 1; i < values.Length; i++)
        {
            int value = values[i], place = i;
            for (; place > 0 && values[place - 1] > value; place--) values[place] = values[place - 1];
            values[place] = value;
        }
    }

    /// <summary>Orders by one byte after the other, the lowest first. A scribble's thousands take a fifth of the time so.</summary>
    void SortByBytes(Span<int> values)
    {
        EnsureRoom(ref spare, values.Length);
        Span<int> from = values, to = spare.AsSpan(0, values.Length), places = stackalloc int[256];
        for (int shift = 0; shift < 32; shift += 8)
        {
            places.Clear();
            foreach (int value in from) places[value >> shift & 255]++;

            int next = 0;
            foreach (ref int place in places) (place, next) = (next, next + place);
            foreach (int value in from) to[places[value >> shift & 255]++] = value;

            var ordered = to;
            to = from;
            from = ordered;
        }
    }

    /// <summary>Paints what is covered, and is then ready for other polygons.</summary>
    public void Paint(Span<uint> pixels, Brush brush)
    {
        int start = 0;
        for (int line = firstLine; line < endLine;)
        {
            int row = line / Lines, leftmost = int.MaxValue, rightmost = -1;
            for (int end = Math.Min(endLine, (row + 1) * Lines); line < end; start = ends[line++])
            {
                var crossed = crossings.AsSpan(start, ends[line] - start);
                if (NonZero) crossed = Outermost(crossed);
                if (crossed.Length < 2) continue;

                leftmost = Math.Min(leftmost, crossed[0]);
                rightmost = Math.Max(rightmost, crossed[^1]);
                for (int i = 1; i < crossed.Length; i += 2)
                    if (crossed[i - 1] < crossed[i])
                    {
                        Step(crossed[i - 1], 1);
                        Step(crossed[i], -1);
                    }
            }
            if (rightmost >= 0) PaintRow(pixels.Slice((top + row) * width, width), top + row, leftmost / One, rightmost / One + 1, brush);
        }
        (firstLine, endLine) = (int.MaxValue, 0);
    }

    /// <summary>Keeps the crossings at which the winding leaves zero or comes back to it.</summary>
    static Span<int> Outermost(Span<int> crossed)
    {
        int count = 0, winding = 0;
        foreach (int crossing in crossed)
        {
            int before = winding;
            winding += (crossing & 1) == 0 ? -1 : 1;
            if (before == 0 || winding == 0) crossed[count++] = crossing & ~1;
        }
        return crossed[..count];
    }

    /// <summary>Coverage begins, or ends, at a crossing: partly in its own pixel, wholly from the next on.</summary>
    void Step(int x, int sign)
    {
        int column = x / One, part = x % One;
        steps[column] += sign * (One - part);
        marks[column >> 6] |= 1UL << column;
        if (part == 0) return;

        column++;
        steps[column] += sign * part;
        marks[column >> 6] |= 1UL << column;
    }

    void PaintRow(Span<uint> row, int y, int first, int last, Brush brush)
    {
        int covered = 0, from = 0;
        for (int word = first >> 6; word <= last >> 6; word++)
        {
            ulong bits = marks[word];
            marks[word] = 0;
            for (; bits != 0; bits &= bits - 1)
            {
                int column = (word << 6) + BitOperations.TrailingZeroCount(bits);
                if (covered > Faint) brush.Paint(row[from..column], from, y, covered >= Full ? 1 : covered / (float)Full);
                covered += steps[column];
                steps[column] = 0;
                from = column;
            }
        }
    }
}

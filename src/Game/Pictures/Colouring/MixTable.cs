using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>How much outline and accent lie in the colours of pictures with the same anchors; the rest is the main colour.</summary>
sealed class MixTable(Anchors anchors)
{
    /// <summary>A mix is two weights in one number: the outline's in the low bits, the accent's above them.</summary>
    public const int WeightBits = 9, Whole = 256;

    const int Cells = 64 * 64 * 64, Unknown = -1;

    /// <summary>Anchors nearer than this, squared, can't be told apart in a mix.</summary>
    const double Alike = 8 * 8;

    readonly int[] mixes = NewCells();
    readonly Lock learning = new();

    /// <summary>By <see cref="CellOf"/>, for the colours that were learnt.</summary>
    public ReadOnlySpan<int> Mixes => mixes;

    public static bool HasLine(Anchors anchors) => ColourPoint.SquaredDistance(anchors.Line, anchors.Main) > Alike;

    public static bool HasSecond(Anchors anchors) => ColourPoint.SquaredDistance(anchors.Second, anchors.Main) > Alike &&
        (!HasLine(anchors) || ColourPoint.SquaredDistance(anchors.Second, anchors.Line) > Alike);

    static int[] NewCells()
    {
        var cells = GC.AllocateUninitializedArray<int>(Cells);
        Array.Fill(cells, Unknown);
        return cells;
    }

    /// <summary>Colours that agree in six bits of each channel share one mix.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int CellOf(uint pixel) => (int)(pixel >> 6 & 0x3F000 | pixel >> 4 & 0xFC0 | pixel >> 2 & 0x3F);

    /// <summary>Solves the cells that are new. The first colour met speaks for its cell, so this is one pass on one thread.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Learn(ReadOnlySpan<uint> pixels)
    {
        lock (learning)
        {
            var cells = mixes;
            foreach (uint pixel in pixels)
                if (cells[CellOf(pixel)] == Unknown && pixel >> 24 != 0) cells[CellOf(pixel)] = Solve(pixel);
        }
    }

    int Solve(uint pixel) => Solve(ColourPoint.Of(pixel), ColourPoint.Of(anchors.Main),
        HasLine(anchors) ? ColourPoint.Of(anchors.Line) : null, HasSecond(anchors) ? ColourPoint.Of(anchors.Second) : null);

    /// <summary>The mix that comes nearest to a colour: within the triangle of the anchors, or else on one of its sides.</summary>
    public static int Solve(ColourPoint colour, ColourPoint main, ColourPoint? line, ColourPoint? second)
    {
        if (line != null && second != null)
        {
            ColourPoint u = line.Value - main, v = second.Value - main, p = colour - main;
            double uu = u.Dot(u), vv = v.Dot(v), uv = u.Dot(v), area = uu * vv - uv * uv;
            double ofLine = (vv * u.Dot(p) - uv * v.Dot(p)) / area, ofSecond = (uu * v.Dot(p) - uv * u.Dot(p)) / area;
            if (area > 1 && ofLine >= 0 && ofSecond >= 0 && ofLine + ofSecond <= 1) return Pack(ofLine, ofSecond);
        }

        var (mix, nearest) = (0, double.MaxValue);
        if (IsNearest(main, second, out double t)) mix = Pack(0, t);
        if (IsNearest(second, line, out t)) mix = Pack(t, 1 - t);
        if (IsNearest(main, line, out t)) mix = Pack(t, 0);
        return mix;

        bool IsNearest(ColourPoint? from, ColourPoint? to, out double along)
        {
            (along, double gap) = from != null && to != null ? colour.NearestBlend(from.Value, to.Value) : (0, double.MaxValue);
            if (!(gap < nearest)) return false;

            nearest = gap;
            return true;
        }
    }

    static int Pack(double line, double second) => (int)(line * Whole + 0.5) | (int)(second * Whole + 0.5) << WeightBits;
}

/// <summary>The tables of the pictures that were recoloured of late, a megabyte each. Any thread may ask.</summary>
sealed class MixTables : AsObject
{
    const int Most = 24;

    readonly Dictionary<Anchors, MixTable> tables = [];

    public MixTable For(Anchors anchors)
    {
        lock (tables)
        {
            if (tables.TryGetValue(anchors, out var known)) return known;

            if (tables.Count >= Most) tables.Clear();
            return tables[anchors] = new(anchors);
        }
    }
}

using System.Runtime.CompilerServices;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>Collects textured, tinted polygons into a mesh, cut to the masks in force.</summary>
sealed class Painter(Mesh mesh)
{
    /// <summary>The side of an edge that is shown: where <c>D + Nx·x + Ny·y</c> is not negative.</summary>
    readonly record struct Edge(float Nx, float Ny, float D)
    {
        public float Side(in Corner p) => D + Nx * p.X + Ny * p.Y;
    }

    /// <summary>A corner of a polygon, with its texture point.</summary>
    public readonly record struct Corner(float X, float Y, float U, float V)
    {
        public static Corner At((float X, float Y) place, float u, float v) => new(place.X, place.Y, u, v);
    }

    readonly List<Edge> edges = [];
    Corner[] polygon = new Corner[32], cut = new Corner[32];

    /// <summary>Polygons since the last <see cref="Begin"/>.</summary>
    public int Polygons { get; private set; }

    /// <summary>The texture whose alpha cuts out all that follows, or null.</summary>
    public TextureMask? Mask;

    /// <summary>How many mask edges are in force. A caller remembers the number and sets it back.</summary>
    public int Masks
    {
        get => edges.Count;
        set => edges.RemoveRange(value, edges.Count - value);
    }

    public void Begin()
    {
        mesh.Clear();
        edges.Clear();
        Mask = null;
        Polygons = 0;
    }

    /// <summary>From now on, shows only what lies in a rectangle.</summary>
    public void PushMask(float x, float y, float width, float height, in Mat m)
    {
        var (x0, y0) = m.Apply(x, y);
        var (x1, y1) = m.Apply(x + width, y);
        var (x2, y2) = m.Apply(x + width, y + height);
        var (x3, y3) = m.Apply(x, y + height);

        // a mirrored matrix turns the corners round
        float turn = (x1 - x0) * (y3 - y0) - (y1 - y0) * (x3 - x0) >= 0 ? 1 : -1;
        AddEdge(x0, y0, x1, y1, turn);
        AddEdge(x1, y1, x2, y2, turn);
        AddEdge(x2, y2, x3, y3, turn);
        AddEdge(x3, y3, x0, y0, turn);
    }

    void AddEdge(float xa, float ya, float xb, float yb, float turn)
    {
        float nx = (ya - yb) * turn, ny = (xb - xa) * turn;
        edges.Add(new(nx, ny, -(nx * xa + ny * ya)));
    }

    /// <summary>Draws a whole texture, each of its pixels a unit of the matrix's space.</summary>
    public void Quad(Texture texture, in Mat m, in Tint tint) => Quad(new(texture), 0, 0, texture.Width, texture.Height, m, tint);

    /// <summary>Stretches a whole texture over a rectangle.</summary>
    public void Quad(in Surface surface, float x, float y, float width, float height, in Mat m, in Tint tint) =>
        Quad(surface, new(x, y, 0, 0), new(x + width, y + height, 1, 1), m, tint);

    /// <summary>Draws an image of an atlas page with its top left corner at a point.</summary>
    public void Quad(in AtlasRegion region, float x, float y, in Mat m, in Tint tint, float scale = 1) =>
        Quad(region.Page.Surface,
            new(x, y, region.U0, region.V0), new(x + region.Width * scale, y + region.Height * scale, region.U1, region.V1), m, tint);

    void Quad(in Surface surface, in Corner topLeft, in Corner bottomRight, in Mat m, in Tint tint)
    {
        var (x0, y0, u0, v0) = topLeft;
        var (x1, y1, u1, v1) = bottomRight;
        polygon[0] = Corner.At(m.Apply(x0, y0), u0, v0);
        polygon[1] = Corner.At(m.Apply(x1, y0), u1, v0);
        polygon[2] = Corner.At(m.Apply(x1, y1), u1, v1);
        polygon[3] = Corner.At(m.Apply(x0, y1), u0, v1);
        Emit(surface, 4, tint);
    }

    /// <summary>Draws a convex polygon.</summary>
    public void Polygon(in Surface surface, ReadOnlySpan<Corner> corners, in Tint tint)
    {
        corners.CopyTo(polygon);
        Emit(surface, corners.Length, tint);
    }

    void Emit(in Surface surface, int count, in Tint tint)
    {
        if (edges.Count > 0)
        {
            count = CutToMasks(count);
            if (count < 3) return;
        }

        // the texel is changed once, so all corners carry the same colours
        Vertex vertex = new()
        {
            AddR = tint.ra, AddG = tint.ga, AddB = tint.ba, AddA = tint.aa,
            MulR = tint.rm, MulG = tint.gm, MulB = tint.bm, MulA = tint.am,
        };
        var vertices = mesh.Polygon(Mask == null ? surface : surface with { Mask = Mask }, count);
        for (int i = 0; i < vertices.Length; i++)
        {
            ref readonly var corner = ref polygon[i];
            (vertex.X, vertex.Y, vertex.U, vertex.V) = (corner.X, corner.Y, corner.U, corner.V);
            vertices[i] = vertex;
        }
        Polygons++;
    }

    int CutToMasks(int count)
    {
        // each edge can add one corner
        if (polygon.Length < count + edges.Count)
        {
            Array.Resize(ref polygon, 2 * (count + edges.Count));
            Array.Resize(ref cut, polygon.Length);
        }

        foreach (var edge in edges)
        {
            int left = 0;
            var previous = polygon[count - 1];
            float previousSide = edge.Side(previous);
            for (int i = 0; i < count; i++)
            {
                var corner = polygon[i];
                float side = edge.Side(corner);
                if (previousSide >= 0 != side >= 0) cut[left++] = Between(previous, corner, previousSide / (previousSide - side));
                if (side >= 0) cut[left++] = corner;
                (previous, previousSide) = (corner, side);
            }
            (polygon, cut, count) = (cut, polygon, left);
            if (count < 3) return 0;
        }
        return count;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Corner Between(in Corner a, in Corner b, float at) =>
        new(a.X + (b.X - a.X) * at, a.Y + (b.Y - a.Y) * at, a.U + (b.U - a.U) * at, a.V + (b.V - a.V) * at);
}

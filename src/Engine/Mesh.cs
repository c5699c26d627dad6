using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Plumiver.Engine;

/// <summary>What a run of polygons is drawn with. Equal surfaces in a row share a run.</summary>
/// <param name="Sharpness">Added to the choice of mipmap; below 0 picks larger ones.</param>
public readonly record struct Surface(
    Texture Texture, Filter Filter = Filter.Linear, Wrap Wrap = Wrap.Clamp, float Sharpness = 0, TextureMask? Mask = null);

/// <summary>A texture whose alpha cuts out what is drawn.</summary>
/// <param name="U">The mask's texture point for a position: the dot products of (x, y, 1) with U and V.</param>
public sealed record TextureMask(Texture Texture, Vector3 U, Vector3 V);

/// <summary>Polygons in drawing order, kept on the GPU and drawn as often as wanted. Refilling it allocates nothing.</summary>
public sealed unsafe class Mesh(Gpu gpu) : IDisposable
{
    struct Run
    {
        public Surface Surface;
        public int First, Count;
    }

    Run[] runs = new Run[64];
    Vertex[] vertices = new Vertex[4096];
    uint[] indices = new uint[6144];
    (int Run, int First, int Corners)[] polygons = new (int, int, int)[1024];
    int indexCount;
    bool changed = true;
    uint array, vertexBuffer, indexBuffer;

    public Gpu Gpu { get; } = gpu;
    public int Runs { get; private set; }
    public int Vertices { get; private set; }
    internal int Polygons { get; private set; }

    public void Clear()
    {
        Runs = Polygons = Vertices = indexCount = 0;
        changed = true;
    }

    /// <summary>Adds a convex polygon, to be filled in at once: its corners in order.</summary>
    public Span<Vertex> Polygon(in Surface surface, int corners)
    {
        if (corners < 3) throw new ArgumentException($"A polygon with {corners} corners");

        if (Runs == 0 || runs[Runs - 1].Surface != surface)
        {
            if (Runs == runs.Length) Array.Resize(ref runs, Runs * 2);
            runs[Runs++] = new Run { Surface = surface, First = indexCount };
        }

        var first = Vertices;
        if (Polygons == polygons.Length) Array.Resize(ref polygons, Polygons * 2);
        polygons[Polygons++] = (Runs - 1, first, corners);
        Vertices += corners;
        if (Vertices > vertices.Length) Array.Resize(ref vertices, Math.Max(Vertices, vertices.Length * 2));

        var needed = (corners - 2) * 3;
        if (indexCount + needed > indices.Length) Array.Resize(ref indices, Math.Max(indexCount + needed, indices.Length * 2));
        for (var i = 2; i < corners; i++)
        {
            indices[indexCount++] = (uint)first;
            indices[indexCount++] = (uint)(first + i - 1);
            indices[indexCount++] = (uint)(first + i);
        }
        runs[Runs - 1].Count += needed;
        changed = true;
        return vertices.AsSpan(first, corners);
    }

    internal ReadOnlySpan<Vertex> CornersOf(int polygon, out Surface surface)
    {
        var (run, first, corners) = polygons[polygon];
        surface = runs[run].Surface;
        return vertices.AsSpan(first, corners);
    }

    /// <summary>A number that differs when the frame drawn from this mesh would, textures included.</summary>
    internal int Fingerprint()
    {
        var hash = new HashCode();
        hash.AddBytes(MemoryMarshal.AsBytes(vertices.AsSpan(0, Vertices)));
        foreach (ref var run in runs.AsSpan(0, Runs))
        {
            hash.Add(run.Count);
            hash.Add(run.Surface);
            hash.Add(run.Surface.Texture.Version);
        }
        return hash.ToHashCode();
    }

    internal void Upload(GL gl)
    {
        if (!changed || Runs == 0) return;

        if (array == 0) Describe(gl);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        fixed (Vertex* first = vertices)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(Vertices * sizeof(Vertex)), first, BufferUsageARB.DynamicDraw);
        fixed (uint* first = indices)
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indexCount * sizeof(uint)), first, BufferUsageARB.DynamicDraw);
        changed = false;
    }

    void Describe(GL gl)
    {
        array = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);

        ReadOnlySpan<int> sizes = [2, 2, 4, 4];
        var offset = 0;
        for (var i = 0; i < sizes.Length; i++)
        {
            gl.EnableVertexAttribArray((uint)i);
            gl.VertexAttribPointer((uint)i, sizes[i], VertexAttribPointerType.Float, false,
                (uint)sizeof(Vertex), (void*)(offset * sizeof(float)));
            offset += sizes[i];
        }
    }

    /// <summary>Draws every run into the target that is set; one whose texture has been disposed is left out.</summary>
    internal void Draw(GL gl)
    {
        gl.BindVertexArray(array);
        for (var i = 0; i < Runs; i++)
        {
            ref var run = ref runs[i];
            if (Gpu.Use(gl, run.Surface))
                gl.DrawElements(PrimitiveType.Triangles, (uint)run.Count, DrawElementsType.UnsignedInt, (void*)(run.First * sizeof(uint)));
        }
    }

    public void Dispose()
    {
        if (array == 0 || Gpu.Closed) return;

        using var turn = Gpu.Begin(out var gl);
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        array = 0;
    }
}

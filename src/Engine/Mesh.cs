using System.Numerics;

namespace Plumiver.Engine;

/// <summary>What a run of polygons is drawn with. Equal surfaces in a row share a run.</summary>
/// <param name="Sharpness">Added to the choice of mipmap; below 0 picks larger ones.</param>
public readonly record struct Surface(
    Texture Texture, Filter Filter = Filter.Linear, Wrap Wrap = Wrap.Clamp, float Sharpness = 0, ClipPicture? Clip = null);

/// <summary>A picture whose alpha cuts out what is drawn.</summary>
/// <param name="U">The clip's texture point for a position: the dot products of (x, y, 1) with U and V.</param>
public sealed record ClipPicture(Texture Texture, Vector3 U, Vector3 V);

/// <summary>Polygons in drawing order, kept on the graphics card and drawn as often as wanted. Refilling it allocates nothing.</summary>
public sealed class Mesh(Gpu gpu) : IDisposable
{
    public Gpu Gpu { get; } = gpu;
    public int Runs { get; }
    public int Vertices { get; }

    public void Clear() => throw new NotImplementedException();

    /// <summary>Adds a convex polygon, to be filled in at once: its corners in order.</summary>
    public Span<Vertex> Polygon(in Surface surface, int corners) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

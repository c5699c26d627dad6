namespace Plumiver.Engine;

public enum Filter { Point, Linear, Mipmap }

public enum Wrap { Clamp, Repeat }

/// <summary>A picture on the graphics card, to draw with and to draw into. Whoever creates it disposes it.</summary>
public sealed class Texture : IDisposable
{
    /// <param name="name">For error messages.</param>
    /// <param name="pixels">Four bytes a pixel, red first, premultiplied, the top row first. None gives a clear texture.</param>
    /// <param name="mipmaps">Keeps smaller copies for <see cref="Filter.Mipmap"/>; <see cref="UpdateMipmaps"/> makes them.</param>
    public Texture(Gpu gpu, string name, int width, int height, ReadOnlySpan<byte> pixels = default, bool mipmaps = false) =>
        throw new NotImplementedException();

    public string Name { get; } = "";
    public int Width { get; }
    public int Height { get; }

    /// <summary>Replaces a part, given as in the constructor.</summary>
    public void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) => throw new NotImplementedException();

    public void UpdateMipmaps() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

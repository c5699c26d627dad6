namespace Plumiver.Engine;

public enum Filter { Point, Linear, Mipmap }

public enum Wrap { Clamp, Repeat }

/// <summary>A picture on the graphics card, to draw with and to draw into. Whoever creates it disposes it.</summary>
public sealed class Texture : IDisposable
{
    /// <param name="name">For error messages.</param>
    /// <param name="pixels">Four bytes a pixel, red first, premultiplied, the top row first. None gives a clear texture.</param>
    /// <param name="mipmaps">
    /// How many smaller copies to keep for <see cref="Filter.Mipmap"/>, each half the size of the last, at most as many
    /// as there can be. <see cref="UpdateMipmaps"/> makes them, or <see cref="Upload"/> brings them.
    /// </param>
    public Texture(Gpu gpu, string name, int width, int height, ReadOnlySpan<byte> pixels = default, int mipmaps = 0) =>
        throw new NotImplementedException();

    public string Name { get; } = "";
    public int Width { get; }
    public int Height { get; }

    /// <summary>Replaces a part, given as in the constructor.</summary>
    /// <param name="mipmap">Which of the smaller copies to write into, in its own pixels; 0 is the picture itself.</param>
    public void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> pixels, int mipmap = 0) => throw new NotImplementedException();

    public void UpdateMipmaps() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

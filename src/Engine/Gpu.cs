using System.Numerics;

namespace Plumiver.Engine;

/// <summary>
/// Draws. Rows run from top to bottom in every texture, and colours in textures are premultiplied with alpha.
/// Each main loop has its own; all work on one happens on the thread that made it.
/// </summary>
public sealed class Gpu : IDisposable
{
    internal Gpu(Window window) => throw new NotImplementedException();

    /// <summary>Longest side that a texture may have.</summary>
    public int LargestTexture { get; }

    /// <summary>Most samples a pixel for smooth edges; 4 is asked for, old hardware may have 1.</summary>
    public int Samples { get; }

    /// <summary>A texture from the pool, with any content. Disposing it puts it back.</summary>
    public Texture Rent(int width, int height) => throw new NotImplementedException();

    public void Clear(Texture target, Colour colour, Area? area = null) => throw new NotImplementedException();

    /// <summary>Draws all runs of a mesh over what the target holds.</summary>
    /// <param name="view">From the mesh's coordinates to pixels of the target, y pointing down.</param>
    /// <param name="area">Nothing outside is touched.</param>
    /// <param name="smooth">Several samples a pixel, so that edges of polygons are not jagged.</param>
    public void Draw(Texture target, Mesh mesh, Matrix3x2 view, Area? area = null, bool smooth = true) => throw new NotImplementedException();

    /// <summary>Fills the whole target with the source, scaled between texels.</summary>
    public void Copy(Texture source, Texture target) => throw new NotImplementedException();

    /// <summary>One pass of a box blur: the mean of <paramref name="taps"/> texels that lie <paramref name="step"/> apart.</summary>
    /// <param name="step">In parts of the texture, along one axis.</param>
    /// <param name="first">Which texel the row starts with, counted from the pixel itself.</param>
    public void Blur(Texture source, Texture target, Vector2 step, int first, int taps) => throw new NotImplementedException();

    /// <summary>A glow or shadow: the blurred copy of a picture in one colour, put under, into or in place of the picture.</summary>
    /// <param name="blurred">May be smaller than the picture.</param>
    /// <param name="shift">How far the shadow lies right of and below the picture, in parts of the texture.</param>
    public void Shine(Texture source, Texture blurred, Texture target, Colour colour, Vector2 shift, float strength, Shine mode) =>
        throw new NotImplementedException();

    /// <summary>Waits for the card and reads the pixels: premultiplied, the top row first.</summary>
    public void Read(Texture source, Span<byte> pixels) => throw new NotImplementedException();

    /// <summary>Reads without waiting. The source may change or go at once.</summary>
    public PendingPixels ReadLater(Texture source) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

/// <summary>How a glow or shadow meets its picture.</summary>
public enum Shine
{
    /// <summary>Behind the picture.</summary>
    Under,

    /// <summary>Behind the picture, which is not drawn itself.</summary>
    Alone,

    /// <summary>Only where the picture is not.</summary>
    Knockout,

    /// <summary>On the picture, from its edges inwards.</summary>
    Inner,

    /// <summary>As <see cref="Inner"/>, without the picture.</summary>
    InnerKnockout,
}

/// <summary>Pixels on their way from the graphics card.</summary>
public sealed class PendingPixels : IDisposable
{
    internal PendingPixels() { }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Taking them does not wait any more.</summary>
    public bool Ready => throw new NotImplementedException();

    public void Take(Span<byte> pixels) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

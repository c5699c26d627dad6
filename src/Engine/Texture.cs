using Silk.NET.OpenGL;

namespace Plumiver.Engine;

public enum Filter { Point, Linear, Mipmap }

public enum Wrap { Clamp, Repeat }

/// <summary>An image on the GPU, to draw with and to draw into. Whoever creates it disposes it.</summary>
public sealed unsafe class Texture : IDisposable
{
    readonly Gpu gpu;
    readonly TexturePool? pool;
    readonly int mipmaps;
    uint frameBuffer;

    /// <param name="name">For error messages.</param>
    /// <param name="pixels">Four bytes a pixel, red first, premultiplied, the top row first. None gives a clear texture.</param>
    /// <param name="mipmaps">
    /// How many smaller copies to keep for <see cref="Filter.Mipmap"/>, each half the size of the last, at most as many
    /// as there can be. <see cref="Upload"/> brings them.
    /// </param>
    public Texture(Gpu gpu, string name, int width, int height, ReadOnlySpan<byte> pixels = default, int mipmaps = 0)
        : this(gpu, name, width, height, mipmaps)
    {
        if (pixels.IsEmpty) gpu.Clear(this, Colour.Clear);
        else Upload(0, 0, width, height, pixels);
    }

    /// <summary>With any content.</summary>
    Texture(Gpu gpu, string name, int width, int height, int mipmaps)
    {
        if (width < 1 || height < 1 || Math.Max(width, height) > gpu.LargestTexture)
            throw new ArgumentException($"Texture {name}: {width} x {height} pixels, from 1 to {gpu.LargestTexture} can be had");

        this.gpu = gpu;
        this.mipmaps = Math.Clamp(mipmaps, 0, (int)Math.Log2(Math.Max(width, height)));
        Name = name;
        Width = width;
        Height = height;
        Renew();

        GL gl;
        using (gpu.Begin(out gl))
        {
            Id = gl.GenTexture();
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, Id);

            // told beforehand how many copies come, a driver need not allocate the texture a second time
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, this.mipmaps);
        }

        // given no pixels, software OpenGL only clears memory here: that takes long, and other games need not wait for it
        for (var i = 0; i <= this.mipmaps; i++)
            gl.TexImage2D(TextureTarget.Texture2D, i, InternalFormat.Rgba8, (uint)WidthOf(i), (uint)HeightOf(i),
                0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
    }

    internal Texture(Gpu gpu, TexturePool pool, int width, int height, int mipmaps)
        : this(gpu, "rented", width, height, mipmaps) => this.pool = pool;

    /// <summary>The same pixels under a new owner; the old one can do nothing with them any more.</summary>
    internal Texture(Texture idle)
    {
        gpu = idle.gpu;
        pool = idle.pool;
        mipmaps = idle.mipmaps;
        Name = idle.Name;
        Width = idle.Width;
        Height = idle.Height;
        Id = idle.Id;
        frameBuffer = idle.frameBuffer;
        Renew();
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }

    public int Mipmaps => mipmaps;
    internal uint Id { get; }
    internal bool Gone { get; private set; }
    internal bool HasMipmaps { get; private set; }

    /// <summary>Stands for what the texture shows: no other texture has it, and it moves on with every change.</summary>
    internal ulong Version { get; private set; }

    /// <summary>Uploads go only to parts that nothing was drawn from, so they change no frame; <see cref="Renew"/> begins anew.</summary>
    public bool AppendOnly { get; set; }

    /// <summary>Memory that it takes, with its mipmaps.</summary>
    public long Bytes => 4L * Width * Height * (mipmaps > 0 ? 4 : 3) / 3;

    /// <summary>Whatever was drawn from the texture so far is out of date.</summary>
    public void Renew() => Version = ++gpu.TextureVersions;

    /// <summary>The one colour that fills the texture, when that is known.</summary>
    internal Colour? PlainColour { get; set; }

    internal uint FrameBuffer
    {
        get
        {
            ObjectDisposedException.ThrowIf(Gone, this);
            if (frameBuffer != 0) return frameBuffer;

            using var turn = gpu.Begin(out var gl);
            frameBuffer = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, frameBuffer);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Id, 0);
            return frameBuffer;
        }
    }

    int WidthOf(int mipmap) => Math.Max(1, Width >> mipmap);
    int HeightOf(int mipmap) => Math.Max(1, Height >> mipmap);

    internal void Changed()
    {
        if (!AppendOnly) Renew();
        PlainColour = null;
    }

    /// <summary>Replaces a part, given as in the constructor.</summary>
    /// <param name="mipmap">Which of the smaller copies to write into, in its own pixels; 0 is the image itself.</param>
    public void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> pixels, int mipmap = 0)
    {
        ObjectDisposedException.ThrowIf(Gone, this);
        if (mipmap < 0 || mipmap > mipmaps || x < 0 || y < 0 || width < 1 || height < 1 ||
            x + width > WidthOf(mipmap) || y + height > HeightOf(mipmap) || pixels.Length != width * height * 4)
            throw new ArgumentException($"Texture {Name}, {Width} x {Height}: {pixels.Length} bytes for {width} x {height} pixels at {x}, {y} of copy {mipmap}");

        using var turn = gpu.Begin(out var gl);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, Id);
        fixed (byte* first = pixels)
            gl.TexSubImage2D(TextureTarget.Texture2D, mipmap, x, y, (uint)width, (uint)height,
                PixelFormat.Rgba, PixelType.UnsignedByte, first);

        if (mipmap == 0) Changed();
        else HasMipmaps = true;
    }

    public void Dispose()
    {
        if (Gone) return;

        Gone = true;
        Renew();
        if (gpu.Closed) return;
        if (pool == null) Free();
        else pool.Return(this);
    }

    internal void Free()
    {
        using var turn = gpu.Begin(out var gl);
        gl.DeleteTexture(Id);
        if (frameBuffer != 0) gl.DeleteFramebuffer(frameBuffer);
    }
}

/// <summary>Textures that come and go within a frame, such as the steps of a filter, found again by their size.</summary>
sealed class TexturePool(Gpu gpu)
{
    /// <summary>Frames after which an idle texture is freed.</summary>
    const int Patience = 120;

    /// <summary>Above this size the oldest go sooner, but for those that an animation has used within so many frames.</summary>
    const long MostIdleBytes = 24 << 20;
    const int InUse = 4;

    readonly List<(Texture Texture, int Since)> idle = [];
    int frame;

    public Texture Rent(int width, int height, int mipmaps)
    {
        for (var i = idle.Count - 1; i >= 0; i--)
            if (idle[i].Texture is var texture && texture.Width == width && texture.Height == height && texture.Mipmaps == mipmaps)
            {
                idle.RemoveAt(i);
                return new Texture(texture);
            }
        return new Texture(gpu, this, width, height, mipmaps);
    }

    public void Return(Texture texture) => idle.Add((texture, frame));

    public void Trim()
    {
        frame++;
        long bytes = 0;
        for (var i = idle.Count - 1; i >= 0; i--)
        {
            var (texture, since) = idle[i];

            bool fits = bytes + texture.Bytes <= MostIdleBytes || frame - since <= InUse;
            if (fits && frame - since <= Patience) bytes += texture.Bytes;
            else
            {
                texture.Free();
                idle.RemoveAt(i);
            }
        }
    }
}

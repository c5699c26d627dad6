using System.Numerics;
using Silk.NET.OpenGL;
using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>
/// Draws. Rows run from top to bottom in every texture, and colours in textures are premultiplied with alpha.
/// Each main loop has its own; all work on one happens on the thread that made it.
/// </summary>
public sealed unsafe partial class Gpu : IDisposable
{
    /// <summary>Samples a pixel wherever smooth edges are asked for.</summary>
    const int WantedSamples = 4;

    readonly Window window;
    readonly TexturePool pool;
    readonly Rehearsal rehearsal;
    SDL_GLContextState* context;
    GL? api;
    Shaders shaders = null!;
    readonly uint[] samplers = new uint[6];
    uint emptyVertices;

    internal Gpu(Window window)
    {
        this.window = window;
        pool = new TexturePool(this);
        rehearsal = new Rehearsal(this);
    }

    /// <summary>
    /// OpenGL, with this object's context active. Whoever uses it has <see cref="Sdl.Turn"/> until the answer is disposed. The context
    /// opens with the first use: most tests never draw, and one thread may hold several games.
    /// </summary>
    internal Lock.Scope Begin(out GL gl)
    {
        // a failure gives the turn back
        lock (Sdl.Turn)
        {
            if (api == null) Open();
            else if (SDL_GL_GetCurrentContext() != context) window.Activate(context);
        }
        gl = api!;
        return Sdl.Turn.EnterScope();
    }

    /// <summary>Longest side that a texture may have.</summary>
    public int LargestTexture
    {
        get
        {
            // asked for with every bitmap that is drawn, and a driver with a thread of its own would wait for that each time
            if (field != 0) return field;

            using var turn = Begin(out var gl);
            return field = gl.GetInteger(GetPName.MaxTextureSize);
        }
    }

    /// <summary>Samples a pixel for smooth edges: 4, or fewer on old hardware.</summary>
    public int Samples { get; private set; } = WantedSamples;

    /// <summary>The processor does the drawing, which makes every pixel dear.</summary>
    public bool Software { get; private set; }

    /// <summary>The last <see cref="Texture.Version"/> that was given out.</summary>
    internal ulong TextureVersions;

    void Open()
    {
        context = window.CreateContext();
        var gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        api = gl;

        Samples = Math.Min(WantedSamples, gl.GetInteger((GetPName)GLEnum.MaxSamples));
        var renderer = gl.GetStringS(StringName.Renderer) ?? "";
        Software = renderer.Contains("llvmpipe") || renderer.Contains("softpipe") || renderer.Contains("SwiftShader");

        if (Software) Memory.KeepLargeBlocksApart();

        shaders = new Shaders(gl);
        emptyVertices = gl.GenVertexArray();
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Dither);
        CreateSamplers(gl);
    }

    void CreateSamplers(GL gl)
    {
        gl.GenSamplers(samplers);
        foreach (var filter in Enum.GetValues<Filter>())
            foreach (var wrap in Enum.GetValues<Wrap>())
            {
                var sampler = samplers[SamplerIndex(filter, wrap)];
                var shrink = filter switch
                {
                    Filter.Point => TextureMinFilter.Nearest,
                    Filter.Linear => TextureMinFilter.Linear,
                    _ => Software ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.LinearMipmapLinear,
                };
                var grow = filter == Filter.Point ? TextureMagFilter.Nearest : TextureMagFilter.Linear;
                var edge = wrap == Wrap.Clamp ? TextureWrapMode.ClampToEdge : TextureWrapMode.Repeat;
                gl.SamplerParameter(sampler, SamplerParameterI.MinFilter, (int)shrink);
                gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)grow);
                gl.SamplerParameter(sampler, SamplerParameterI.WrapS, (int)edge);
                gl.SamplerParameter(sampler, SamplerParameterI.WrapT, (int)edge);
            }
    }

    static int SamplerIndex(Filter filter, Wrap wrap) => (int)filter * 2 + (int)wrap;

    /// <summary>A texture from the pool, with any content. Disposing it puts it back.</summary>
    /// <param name="mipmaps">As for a texture of one's own.</param>
    public Texture Rent(int width, int height, int mipmaps = 0) => pool.Rent(width, height, mipmaps);

    public void Clear(Texture target, Colour colour)
    {
        using var turn = Begin(out var gl);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);
        Clear(gl, new(0, 0, target.Width, target.Height), colour);
        target.Changed();
        target.PlainColour = colour;
    }

    static void Clear(GL gl, Box box, Colour colour)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(box.X, box.Y, (uint)box.Width, (uint)box.Height);
        gl.ClearColor(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Fills the whole target with the source, scaled between texels.</summary>
    public void Copy(Texture source, Texture target)
    {
        using var turn = Begin(out var gl);

        // both first: a frame buffer that is made here takes the place of the one in use
        uint from = source.FrameBuffer, to = target.FrameBuffer;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.BlitFramebuffer(0, 0, source.Width, source.Height, 0, 0, target.Width, target.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        target.Changed();
    }

    /// <summary>One pass of a box blur: the mean of <paramref name="taps"/> texels that lie <paramref name="step"/> apart.</summary>
    /// <param name="step">In parts of the texture, along one axis.</param>
    /// <param name="first">Which texel the row starts with, counted from the pixel itself.</param>
    public void Blur(Texture source, Texture target, Vector2 step, int first, int taps)
    {
        using var turn = Begin(out var gl);
        var blur = shaders.Blur;
        gl.UseProgram(blur.Program);
        gl.Uniform2(blur["stride"], step.X, step.Y);
        gl.Uniform1(blur["first"], first);
        gl.Uniform1(blur["taps"], taps);
        Fill(gl, target, source);
    }

    /// <summary>A glow or shadow: the blurred copy of an image in one colour, put under, into or in place of the image.</summary>
    /// <param name="blurred">May be smaller than the image.</param>
    /// <param name="shift">How far the shadow lies right of and below the image, in parts of the texture.</param>
    public void Shine(Texture source, Texture blurred, Texture target, Colour colour, Vector2 shift, float strength, ShineMode mode)
    {
        using var turn = Begin(out var gl);
        var shine = shaders.Shine;
        gl.UseProgram(shine.Program);
        gl.Uniform4(shine["colour"], colour.R, colour.G, colour.B, colour.A);
        gl.Uniform2(shine["shift"], shift.X, shift.Y);
        gl.Uniform1(shine["strength"], strength);
        gl.Uniform1(shine["mode"], (int)mode);
        Bind(gl, 1, blurred, Filter.Linear, Wrap.Clamp);
        Fill(gl, target, source);
    }

    /// <summary>Runs the active filter program for every pixel of the target.</summary>
    void Fill(GL gl, Texture target, Texture source)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);
        gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        gl.Disable(EnableCap.Blend);

        // filters read whole texels, and software OpenGL would pay for mixing four
        Bind(gl, 0, source, Filter.Point, Wrap.Clamp);
        DrawEverywhere(gl);
        target.Changed();
    }

    /// <summary>One triangle that covers the target; its corners come from their numbers.</summary>
    void DrawEverywhere(GL gl)
    {
        gl.BindVertexArray(emptyVertices);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    void Bind(GL gl, int unit, Texture texture, Filter filter, Wrap wrap)
    {
        // without its smaller copies a texture would read as black
        if (filter == Filter.Mipmap && !texture.HasMipmaps) filter = Filter.Linear;

        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
        gl.BindSampler((uint)unit, samplers[SamplerIndex(filter, wrap)]);
    }

    /// <summary>Waits for the GPU and reads the pixels: premultiplied, the top row first.</summary>
    /// <param name="area">Only these.</param>
    public void Read(Texture source, Span<byte> pixels, Area? area = null)
    {
        var box = Box.Of(area, source.Width, source.Height);
        if (pixels.Length != box.Width * box.Height * 4)
            throw new ArgumentException($"Texture {source.Name}: {pixels.Length} bytes for {box.Width} x {box.Height} pixels");

        using var turn = Begin(out var gl);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source.FrameBuffer);
        fixed (byte* first = pixels)
            gl.ReadPixels(box.X, box.Y, (uint)box.Width, (uint)box.Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    /// <summary>Reads without waiting. The source may change or go at once.</summary>
    public PendingPixels ReadLater(Texture source) => new(this, source);

    /// <summary>Does a part of what a first drawing would take long for, ahead of need; false when nothing is left to do.</summary>
    public bool Rehearse() => rehearsal.Next();

    /// <summary>Once a frame: lets go of what has long been idle.</summary>
    internal void EndFrame()
    {
        // software OpenGL draws on other threads, from several lists if one isn't done in time, and each of these keeps its textures
        // until it is filled again: those of a busy moment would stay long after they were deleted
        if (Software)
        {
            using var turn = Begin(out var gl);
            gl.Finish();
        }
        pool.Trim();
        TrimSmoothBuffer();
    }

    public void Dispose()
    {
        if (api == null) return;

        // the context takes everything made in it along
        window.DestroyContext(context);
        api.Dispose();
        api = null;
        Closed = true;
    }

    internal bool Closed { get; private set; }
}

/// <summary>Whole pixels of a texture.</summary>
readonly record struct Box(int X, int Y, int Width, int Height)
{
    public bool Empty => Width <= 0 || Height <= 0;

    /// <summary>The pixels that an area touches, as far as they exist; no area means all of them.</summary>
    public static Box Of(Area? area, int width, int height)
    {
        if (area is not { } some) return new Box(0, 0, width, height);

        var left = Math.Clamp((int)MathF.Round(some.X), 0, width);
        var top = Math.Clamp((int)MathF.Round(some.Y), 0, height);
        var right = Math.Clamp((int)MathF.Round(some.X + some.Width), left, width);
        var bottom = Math.Clamp((int)MathF.Round(some.Y + some.Height), top, height);
        return new Box(left, top, right - left, bottom - top);
    }

    public Box Within(Box other)
    {
        int left = Math.Max(X, other.X), top = Math.Max(Y, other.Y);
        return new(left, top, Math.Min(X + Width, other.X + other.Width) - left, Math.Min(Y + Height, other.Y + other.Height) - top);
    }

    public Box With(Box other)
    {
        if (Empty) return other;

        var left = Math.Min(X, other.X);
        var top = Math.Min(Y, other.Y);
        return new Box(left, top, Math.Max(X + Width, other.X + other.Width) - left, Math.Max(Y + Height, other.Y + other.Height) - top);
    }
}

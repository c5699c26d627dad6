using System.Numerics;
using Silk.NET.OpenGL;

namespace Plumiver.Engine;

// Meshes onto textures and onto the window.
public sealed unsafe partial class Gpu
{
    /// <summary>
    /// Software OpenGL reads one mipmap instead of blending two. This picks the one that is never enlarged, so that nothing blurs.
    /// </summary>
    const float SoftwareSharpness = -0.49f;

    /// <summary>Frames for which the smooth buffer stays larger than anyone needs it: an export makes it 64 MB.</summary>
    const int SmoothPatience = 120;

    // where smooth edges are drawn, before they are averaged into the target
    uint smoothBuffer, smoothPixels;
    int smoothWidth, smoothHeight, smoothIdleFrames;

    // what the mesh that is being drawn needs of each tint program
    ShaderProgram? tint;
    Vector3 toX, toY;

    /// <summary>Draws all runs of a mesh over what the target holds.</summary>
    /// <param name="view">From the mesh's coordinates to pixels of the target, y pointing down.</param>
    /// <param name="area">Nothing outside is touched.</param>
    /// <param name="smooth">Several samples a pixel, so that edges of polygons are not jagged.</param>
    public void Draw(Texture target, Mesh mesh, Matrix3x2 view, Area? area = null, bool smooth = true)
    {
        var box = Box.Of(area, target.Width, target.Height);
        if (box.Empty || mesh.Runs == 0) return;

        using var turn = Begin(out var gl);
        mesh.Upload(gl);
        smooth &= Samples > 1;
        if (smooth)
        {
            UseSmoothBuffer(gl, target.Width, target.Height);
            CopyIn(gl, target, box);
        }
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);

        Draw(gl, mesh, view, new Canvas(target.Width, target.Height, box, Flipped: false));
        if (smooth) Average(gl, target.FrameBuffer, box);
        target.Changed();
    }

    /// <summary>Draws the window's frame: the scene on black, the overlay on top. Without a target it goes to the window.</summary>
    internal void DrawFrame(Texture? target, Scene? scene, Mesh overlay)
    {
        using var turn = Begin(out var gl);
        int width = target?.Width ?? window.Width, height = target?.Height ?? window.Height;
        var all = new Box(0, 0, width, height);
        if (all.Empty) return;

        // software drawing pays for every sample, and the images' own edges are soft already
        var smooth = Samples > 1 && !Software;
        if (smooth && target == null)
        {
            ShowSmooth(gl, scene, overlay);
            return;
        }

        var frameBuffer = target?.FrameBuffer ?? 0;
        if (smooth) UseSmoothBuffer(gl, width, height);
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, frameBuffer);

        // OpenGL counts the window's rows from the bottom
        var flipped = target == null;
        DrawScene(gl, scene, new(width, height, all, flipped));
        overlay.Upload(gl);
        Draw(gl, overlay, Matrix3x2.Identity, new Canvas(width, height, all, flipped));

        if (smooth) Average(gl, frameBuffer, all);
        target?.Changed();
    }

    /// <summary>The same frame from a texture that holds the scene already.</summary>
    internal void DrawFrame(Texture? target, Texture scene, Mesh overlay)
    {
        using var turn = Begin(out var gl);
        var all = new Box(0, 0, scene.Width, scene.Height);
        Blit(gl, scene, target);
        overlay.Upload(gl);
        Draw(gl, overlay, Matrix3x2.Identity, new Canvas(scene.Width, scene.Height, all, Flipped: target == null));
        target?.Changed();
    }

    /// <summary>Draws a part of the scene anew.</summary>
    internal void DrawScene(Texture target, Scene? scene, Box part)
    {
        using var turn = Begin(out var gl);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);
        DrawScene(gl, scene, new(target.Width, target.Height, part, Flipped: false));
        target.Changed();
    }

    void DrawScene(GL gl, Scene? scene, Canvas canvas)
    {
        var inner = canvas with { Box = scene == null ? default : Box.Of(scene.Area, canvas.Width, canvas.Height).Within(canvas.Box) };
        if (inner != canvas) Clear(gl, canvas.Scissor, Colour.Black);
        if (inner.Box.Empty) return;

        Clear(gl, inner.Scissor, scene!.Background);
        scene.Mesh.Upload(gl);
        Draw(gl, scene.Mesh, scene.View, inner);
    }

    /// <summary>By way of a texture: samples are averaged only between equal formats, and a window has its own.</summary>
    void ShowSmooth(GL gl, Scene? scene, Mesh overlay)
    {
        using var texture = Rent(window.Width, window.Height);
        DrawFrame(texture, scene, overlay);
        Blit(gl, texture, null);
    }

    /// <summary>Copies a texture to a target of its size, or to the window, which then is what is drawn on.</summary>
    static void Blit(GL gl, Texture source, Texture? target)
    {
        uint from = source.FrameBuffer, to = target?.FrameBuffer ?? 0;
        var (top, bottom) = target == null ? (source.Height, 0) : (0, source.Height);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.BlitFramebuffer(0, 0, source.Width, source.Height, 0, top, source.Width, bottom,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Where a mesh lands: a part of a target.</summary>
    readonly record struct Canvas(int Width, int Height, Box Box, bool Flipped)
    {
        public Box Scissor => Flipped ? Box with { Y = Height - Box.Y - Box.Height } : Box;
    }

    void Draw(GL gl, Mesh mesh, Matrix3x2 view, Canvas canvas)
    {
        if (mesh.Runs == 0) return;

        var scissor = canvas.Scissor;
        gl.Viewport(0, 0, (uint)canvas.Width, (uint)canvas.Height);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(scissor.X, scissor.Y, (uint)scissor.Width, (uint)scissor.Height);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);

        // OpenGL wants -1 to 1 instead of pixels
        float sx = 2f / canvas.Width, sy = 2f / canvas.Height, up = canvas.Flipped ? -1 : 1;
        toX = new(view.M11 * sx, view.M21 * sx, view.M31 * sx - 1);
        toY = new Vector3(view.M12 * sy, view.M22 * sy, view.M32 * sy - 1) * up;
        tint = null;

        mesh.Draw(gl);
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Prepares program, texture and mask for one run. False when a texture is gone.</summary>
    internal bool Use(GL gl, in Surface surface)
    {
        var mask = surface.Mask;
        if (surface.Texture.Gone || mask is { Texture.Gone: true }) return false;

        var program = mask == null ? shaders.Tint : shaders.MaskedTint;
        if (tint != program)
        {
            tint = program;
            gl.UseProgram(tint.Program);
            gl.Uniform3(tint["toX"], toX);
            gl.Uniform3(tint["toY"], toY);
        }
        Bind(gl, 0, surface.Texture, surface.Filter, surface.Wrap);
        gl.Uniform1(tint["sharpness"], Software ? SoftwareSharpness : surface.Sharpness);
        if (mask == null) return true;

        Bind(gl, 1, mask.Texture, Filter.Linear, Wrap.Clamp);
        gl.Uniform3(tint["maskU"], mask.U);
        gl.Uniform3(tint["maskV"], mask.V);
        return true;
    }

    void UseSmoothBuffer(GL gl, int width, int height)
    {
        if (smoothBuffer == 0)
        {
            smoothBuffer = gl.GenFramebuffer();
            smoothPixels = gl.GenRenderbuffer();
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, smoothBuffer);
        if (2L * width * height >= smoothWidth * smoothHeight) smoothIdleFrames = 0;
        if (width <= smoothWidth && height <= smoothHeight) return;

        smoothIdleFrames = 0;
        smoothWidth = RoundUp(Math.Max(width, smoothWidth));
        smoothHeight = RoundUp(Math.Max(height, smoothHeight));
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, smoothPixels);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples,
            InternalFormat.Rgba8, (uint)smoothWidth, (uint)smoothHeight);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            RenderbufferTarget.Renderbuffer, smoothPixels);

        int RoundUp(int size) => Math.Min((size + 127) & ~127, gl.GetInteger(GetPName.MaxRenderbufferSize));
    }

    void TrimSmoothBuffer()
    {
        if (smoothBuffer == 0 || ++smoothIdleFrames < SmoothPatience) return;

        using var turn = Begin(out var gl);
        gl.DeleteFramebuffer(smoothBuffer);
        gl.DeleteRenderbuffer(smoothPixels);
        smoothBuffer = smoothPixels = 0;
        smoothWidth = smoothHeight = 0;
    }

    /// <summary>Puts what the target holds into the smooth buffer, so that the mesh can be blended over it.</summary>
    void CopyIn(GL gl, Texture target, Box box)
    {
        if (target.PlainColour is { } colour)
        {
            Clear(gl, box, colour);
            return;
        }

        gl.UseProgram(shaders.Copy.Program);
        gl.Viewport(box.X, box.Y, (uint)box.Width, (uint)box.Height);
        gl.Disable(EnableCap.Blend);
        Bind(gl, 0, target, Filter.Point, Wrap.Clamp);
        DrawEverywhere(gl);
    }

    void Average(GL gl, uint frameBuffer, Box box)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, smoothBuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frameBuffer);
        int right = box.X + box.Width, bottom = box.Y + box.Height;
        gl.BlitFramebuffer(box.X, box.Y, right, bottom, box.X, box.Y, right, bottom,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }
}

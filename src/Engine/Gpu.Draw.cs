using System.Numerics;
using Silk.NET.OpenGL;

namespace Plumiver.Engine;

// Meshes onto textures and onto the window.
public sealed unsafe partial class Gpu
{
    // where smooth edges are drawn, before they are averaged into the target; it only grows
    uint smoothBuffer, smoothPixels;
    int smoothWidth, smoothHeight;

    /// <summary>Draws all runs of a mesh over what the target holds.</summary>
    /// <param name="view">From the mesh's coordinates to pixels of the target, y pointing down.</param>
    /// <param name="area">Nothing outside is touched.</param>
    /// <param name="smooth">Several samples a pixel, so that edges of polygons are not jagged.</param>
    public void Draw(Texture target, Mesh mesh, Matrix3x2 view, Area? area = null, bool smooth = true)
    {
        var box = Box.Of(area, target.Width, target.Height);
        if (box.Empty || mesh.Runs == 0) return;

        var gl = Gl;
        mesh.Upload(gl);
        smooth &= Samples > 1;
        if (smooth)
        {
            UseSmoothBuffer(gl, box);
            CopyIn(gl, target, box);
        }
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);

        Draw(gl, mesh, view, new Canvas(target.Width, target.Height, box, smooth, Flipped: false));
        if (smooth) Average(gl, target.FrameBuffer, box, box.Y);
        target.Changed(box);
    }

    /// <summary>Draws the window's picture: the scene on black, the overlay on top. Without a target it goes to the window.</summary>
    internal void DrawFrame(Texture? target, Scene? scene, Mesh overlay)
    {
        var gl = Gl;
        int width = target?.Width ?? window.Width, height = target?.Height ?? window.Height;
        var all = new Box(0, 0, width, height);
        if (all.Empty) return;

        // software drawing pays for every sample, and the picture's own edges are soft already
        var smooth = Samples > 1 && !Software;
        if (smooth && target == null)
        {
            ShowSmooth(gl, scene, overlay);
            return;
        }

        var frameBuffer = target?.FrameBuffer ?? 0;
        if (smooth) UseSmoothBuffer(gl, all);
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, frameBuffer);

        // OpenGL counts the window's rows from the bottom
        var flipped = target == null;
        Clear(gl, all, Colour.Black);
        if (scene != null)
        {
            var box = Box.Of(scene.Area, width, height);
            var canvas = new Canvas(width, height, box, Apart: false, flipped);
            if (!box.Empty)
            {
                Clear(gl, canvas.Scissor, scene.Background);
                scene.Mesh.Upload(gl);
                Draw(gl, scene.Mesh, scene.View, canvas);
            }
        }
        overlay.Upload(gl);
        Draw(gl, overlay, Matrix3x2.Identity, new Canvas(width, height, all, Apart: false, flipped));

        if (smooth) Average(gl, frameBuffer, all, 0);
        target?.Changed(all);
    }

    /// <summary>By way of a texture: samples are averaged only between equal formats, and a window has its own.</summary>
    void ShowSmooth(GL gl, Scene? scene, Mesh overlay)
    {
        using var texture = Rent(window.Width, window.Height);
        DrawFrame(texture, scene, overlay);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, texture.FrameBuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, texture.Width, texture.Height, 0, texture.Height, texture.Width, 0,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Where a mesh lands: a part of a target, which may be kept in a smaller buffer of its own.</summary>
    readonly record struct Canvas(int Width, int Height, Box Box, bool Apart, bool Flipped)
    {
        public Box Scissor => Apart ? Box with { X = 0, Y = 0 } : Flipped ? Box with { Y = Height - Box.Y - Box.Height } : Box;
    }

    void Draw(GL gl, Mesh mesh, Matrix3x2 view, Canvas canvas)
    {
        if (mesh.Runs == 0) return;

        var scissor = canvas.Scissor;
        gl.Viewport(canvas.Apart ? -canvas.Box.X : 0, canvas.Apart ? -canvas.Box.Y : 0, (uint)canvas.Width, (uint)canvas.Height);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(scissor.X, scissor.Y, (uint)scissor.Width, (uint)scissor.Height);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);

        // OpenGL wants -1 to 1 instead of pixels
        float sx = 2f / canvas.Width, sy = 2f / canvas.Height, up = canvas.Flipped ? -1 : 1;
        var tint = shaders.Tint;
        gl.UseProgram(tint.Program);
        gl.Uniform3(tint["toX"], view.M11 * sx, view.M21 * sx, view.M31 * sx - 1);
        gl.Uniform3(tint["toY"], view.M12 * sy * up, view.M22 * sy * up, (view.M32 * sy - 1) * up);

        mesh.Draw(gl);
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Prepares textures and clip for one run. False when its texture is gone.</summary>
    internal bool Use(GL gl, in Surface surface)
    {
        if (surface.Texture.Gone) return false;

        var tint = shaders.Tint;
        Bind(gl, 0, surface.Texture, surface.Filter, surface.Wrap);
        gl.Uniform1(tint["sharpness"], surface.Sharpness);

        var mask = surface.Mask;
        gl.Uniform1(tint["clipped"], mask == null ? 0 : 1);
        if (mask == null) return true;
        if (mask.Texture.Gone) return false;

        Bind(gl, 1, mask.Texture, Filter.Linear, Wrap.Clamp);
        gl.Uniform3(tint["clipU"], mask.U.X, mask.U.Y, mask.U.Z);
        gl.Uniform3(tint["clipV"], mask.V.X, mask.V.Y, mask.V.Z);
        return true;
    }

    void UseSmoothBuffer(GL gl, Box box)
    {
        if (smoothBuffer == 0)
        {
            smoothBuffer = gl.GenFramebuffer();
            smoothPixels = gl.GenRenderbuffer();
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, smoothBuffer);
        if (box.Width <= smoothWidth && box.Height <= smoothHeight) return;

        smoothWidth = RoundUp(Math.Max(box.Width, smoothWidth));
        smoothHeight = RoundUp(Math.Max(box.Height, smoothHeight));
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, smoothPixels);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples,
            InternalFormat.Rgba8, (uint)smoothWidth, (uint)smoothHeight);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            RenderbufferTarget.Renderbuffer, smoothPixels);

        int RoundUp(int size) => Math.Min((size + 127) & ~127, gl.GetInteger(GetPName.MaxRenderbufferSize));
    }

    /// <summary>Puts what the target holds into the smooth buffer, so that the mesh can be blended over it.</summary>
    void CopyIn(GL gl, Texture target, Box box)
    {
        if (target.PlainColour is { } colour)
        {
            Clear(gl, box with { X = 0, Y = 0 }, colour);
            return;
        }

        var copy = shaders.Copy;
        gl.UseProgram(copy.Program);
        gl.Uniform2(copy["corner"], (float)box.X, box.Y);
        gl.Viewport(0, 0, (uint)box.Width, (uint)box.Height);
        gl.Disable(EnableCap.Blend);
        Bind(gl, 0, target, Filter.Point, Wrap.Clamp);
        DrawEverywhere(gl);
    }

    void Average(GL gl, uint frameBuffer, Box box, int top)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, smoothBuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frameBuffer);
        gl.BlitFramebuffer(0, 0, box.Width, box.Height, box.X, top, box.X + box.Width, top + box.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }
}

/*
 * Copies a texture into a GPU buffer, so that the caller need not wait for the pixels. The
 * constructor starts the copy and puts a fence behind it, Ready polls that fence, and Take maps
 * the buffer and copies the bytes out. Each of them takes its own turn through gpu.Begin.
 */
using Silk.NET.OpenGL;

namespace Plumiver.Engine;

/// <summary>Pixels on their way from the GPU: premultiplied, the top row first.</summary>
public sealed unsafe class PendingPixels : IDisposable
{
    readonly Gpu gpu;
    uint buffer;
    nint fence;

    internal PendingPixels(Gpu gpu, Texture source)
    {
        this.gpu = gpu;
        Width = source.Width;
        Height = source.Height;

        using var turn = gpu.Begin(out var gl);
        buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        gl.BufferData(BufferTargetARB.PixelPackBuffer, (nuint)Bytes, null, BufferUsageARB.StreamRead);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source.FrameBuffer);
        // With a pack buffer bound, null means offset 0 in that buffer rather than an address in
        // memory.
        gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        fence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        // Ready polls without the flag that would flush, so an unflushed fence might never be
        // signalled.
        gl.Flush();
    }

    public int Width { get; }
    public int Height { get; }
    int Bytes => Width * Height * 4;

    /// <summary>Taking them does not wait any more.</summary>
    public bool Ready
    {
        get
        {
            using var turn = gpu.Begin(out var gl);
            return gl.ClientWaitSync(fence, 0u, 0) is GLEnum.AlreadySignaled or GLEnum.ConditionSatisfied;
        }
    }

    public void Take(Span<byte> pixels)
    {
        if (pixels.Length != Bytes) throw new ArgumentException($"{pixels.Length} bytes for {Width} x {Height} pixels");

        using var turn = gpu.Begin(out var gl);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        // Before Ready is true, this blocks until the copy is done.
        var data = gl.MapBufferRange(BufferTargetARB.PixelPackBuffer, 0, (nuint)Bytes, MapBufferAccessMask.ReadBit);
        new ReadOnlySpan<byte>(data, Bytes).CopyTo(pixels);
        gl.UnmapBuffer(BufferTargetARB.PixelPackBuffer);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
    }

    public void Dispose()
    {
        // Dispose sets buffer to zero, so a second call does nothing.
        if (buffer == 0 || gpu.Closed) return;

        using var turn = gpu.Begin(out var gl);
        gl.DeleteBuffer(buffer);
        gl.DeleteSync(fence);
        buffer = 0;
    }
}

/*
 * Measures how fast the GPU draws many small textured rectangles offscreen: with the mesh filled
 * anew, with the mesh as it was, and with smooth edges. A few rectangles as large as the screen
 * serve as a reference for the bare cost of the pixels. Every measured draw ends in Wait, so the
 * time includes the GPU's work and not just the handing over of commands.
 */
using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Bench;

/// <summary>Ten thousand tinted rectangles in a hundred runs, as a full stage would have them.</summary>
static class EngineBench
{
    /// <summary>
    /// Screens is how many full screens the small rectangles would cover, in whole numbers: 100 *
    /// 100 * 20 * 20 = 4,000,000 pixels, / 1020 = 3921, / 600 = 6.
    /// </summary>
    const int Runs = 100, Each = 100, Width = 1020, Height = 600, Size = 20, Screens = Runs * Each * Size * Size / Width / Height;

    static void Run()
    {
        using var loop = new MainLoop(new Settings("bench", Width, Height, Offscreen: true), new NoApplication());
        var textures = new Texture[2];
        for (int i = 0; i < textures.Length; i++)
        {
            var pixels = new byte[64 * 64 * 4];
            new Random(i).NextBytes(pixels);
            for (int p = 3; p < pixels.Length; p += 4) pixels[p] = 255;
            textures[i] = new Texture(loop.Gpu, "noise", 64, 64, pixels);
        }
        using var mesh = new Mesh(loop.Gpu);
        using var screen = new Texture(loop.Gpu, "screen", Width, Height);
        using var corner = new Texture(loop.Gpu, "corner", 1, 1);
        byte[] pixel = new byte[4];

        Measure.Time($"{Runs * Each} rectangles in {Runs} runs, filled in anew", () =>
        {
            Fill(mesh, textures);
            Draw(smooth: false);
        });
        // This and the next measurement draw the mesh as the last Fill left it, so both have to
        // come before the one that clears it.
        Measure.Time("the same, drawn again", () => Draw(smooth: false));
        Measure.Time("the same with smooth edges", () => Draw(smooth: true));
        Measure.Time($"for comparison: {Screens} rectangles as large as the screen, as many pixels", () =>
        {
            mesh.Clear();
            for (int i = 0; i < Screens; i++) Rectangle(mesh.Polygon(new Surface(textures[0]), 4), 0, 0, Width, Height);
            Draw(smooth: false);
        });

        void Draw(bool smooth)
        {
            loop.Gpu.Clear(screen, Colour.White);
            loop.Gpu.Draw(screen, mesh, Matrix3x2.Identity, smooth: smooth);
            Wait();
        }

        // the GPU works on its own until somebody asks for a pixel
        void Wait()
        {
            // The copy into a texture of one pixel keeps the read at 4 bytes, so waiting costs
            // little beside the drawing.
            loop.Gpu.Copy(screen, corner);
            loop.Gpu.Read(corner, pixel);
        }
    }

    static void Fill(Mesh mesh, Texture[] textures)
    {
        mesh.Clear();
        for (int run = 0; run < Runs; run++)
            for (int i = 0; i < Each; i++)
            {
                // The remainder keeps each rectangle wholly on the screen, x below 1000 and y
                // below 580. Run 2 with i = 10 gives x = 1084 % 1000 = 84 and y = 696 % 580 = 116.
                int x = (run * 37 + i * 101) % (Width - Size), y = (run * 53 + i * 59) % (Height - Size);
                Rectangle(mesh.Polygon(new Surface(textures[run % 2]), 4), x, y, Size, Size);
            }
    }

    static void Rectangle(Span<Vertex> corners, float x, float y, float width, float height)
    {
        for (int i = 0; i < 4; i++)
        {
            // Goes round the rectangle: (0,0), (1,0), (1,1), (0,1).
            float u = i is 0 or 3 ? 0 : 1, v = i < 2 ? 0 : 1;
            corners[i] = new Vertex
            {
                X = x + u * width, Y = y + v * height, U = u, V = v,
                MulR = 0.5f, MulG = 0.8f, MulB = 1, MulA = 0.9f, AddR = 0.2f,
            };
        }
    }

    sealed class NoApplication : IApplication;
}

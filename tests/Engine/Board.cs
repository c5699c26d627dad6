/*
 * Gives the engine tests a MainLoop that runs offscreen, with the board itself as its application.
 * What the loop asks for each frame goes to OnUpdate and OnOverlay, which a test may replace, and
 * what it reports about the window is collected in Told. Drawing goes through Rectangle and Draw
 * onto Texture, and At reads single pixels back.
 */
using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Tests;

/// <summary>An engine without a window, and a small picture to draw on.</summary>
sealed class Board : IApplication, IDisposable
{
    public readonly MainLoop Loop;
    public readonly Texture Texture;
    public Action OnUpdate = () => { };
    public Action<Overlay> OnOverlay = _ => { };

    /// <summary>What the loop told of the window.</summary>
    public readonly List<string> Told = [];

    public Board(int width = 16, int height = 16)
    {
        // The loop gets this object before the constructor is done. That works because field
        // initialisers run first, so the callbacks and Told are already set. Gpu comes from the
        // loop, so the texture has to follow.
        Loop = new MainLoop(new Settings("Board", width, height, Offscreen: true), this);
        Texture = new Texture(Gpu, "picture", width, height);
    }

    public Gpu Gpu => Loop.Gpu;

    /// <summary>A texture of one premultiplied colour.</summary>
    public Texture Plain(byte r, byte g, byte b, byte a, int size = 2)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < pixels.Length; i += 4) (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (r, g, b, a);
        return new Texture(Gpu, "plain", size, size, pixels);
    }

    public static void Rectangle(Mesh mesh, Surface surface, Area area, Vector4? mul = null, Vector4 add = default)
    {
        // A missing factor has to become one, since a zero vector would wipe out the colour and
        // alpha.
        var factor = mul ?? Vector4.One;
        var corners = mesh.Polygon(surface, 4);
        for (var i = 0; i < 4; i++)
        {
            // The corners run round from the top left: (0,0), (1,0), (1,1), (0,1).
            float u = i is 0 or 3 ? 0 : 1, v = i < 2 ? 0 : 1;
            corners[i] = new Vertex
            {
                X = area.X + u * area.Width, Y = area.Y + v * area.Height, U = u, V = v,
                MulR = factor.X, MulG = factor.Y, MulB = factor.Z, MulA = factor.W,
                AddR = add.X, AddG = add.Y, AddB = add.Z, AddA = add.W,
            };
        }
    }

    /// <summary>Draws one rectangle onto the picture.</summary>
    public void Draw(Surface surface, Area area, Vector4? mul = null, Vector4 add = default, Area? within = null, bool smooth = true)
    {
        using var mesh = new Mesh(Gpu);
        Rectangle(mesh, surface, area, mul, add);
        Gpu.Draw(Texture, mesh, Matrix3x2.Identity, within, smooth);
    }

    public (int R, int G, int B, int A) At(int x, int y) => At(Texture, x, y);

    public (int R, int G, int B, int A) At(Texture texture, int x, int y)
    {
        // Fetches the whole texture for one pixel. Rows are stored from the top with four bytes a
        // pixel: in a width of 16, (3, 5) starts at byte (5 * 16 + 3) * 4 = 332.
        var pixels = new byte[texture.Width * texture.Height * 4];
        Gpu.Read(texture, pixels);
        var i = (y * texture.Width + x) * 4;
        return (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]);
    }

    public void Dispose() => Loop.Dispose();

    void IApplication.Update() => OnUpdate();
    void IApplication.DrawOverlay(Overlay overlay) => OnOverlay(overlay);
    void IApplication.LoseFocus() => Told.Add("focus lost");
    void IApplication.Pause() => Told.Add("paused");

    bool IApplication.MayClose()
    {
        Told.Add("closing");
        // The refusal is the answer that LoopTests counts on when it sends two closing events in a
        // row.
        return false;
    }
}

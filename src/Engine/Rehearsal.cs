using System.Numerics;

namespace Plumiver.Engine;

/// <summary>
/// Draws a speck with every kind of texture on every kind of target. Software OpenGL compiles a program for each kind that it meets,
/// and a screen that brings several at once would stand still for that.
/// </summary>
sealed class Rehearsal(Gpu gpu)
{
    enum Onto { Window, Texture, SmoothTexture }

    readonly record struct Kind(Onto Target, int Width, int Height, bool Masked = false);

    // a side that is a power of two makes another kind of texture
    const int Power = 4, Other = 6;

    readonly Queue<Kind> left = new(Enum.GetValues<Onto>().SelectMany(target => (Kind[])
    [
        new(target, Other, Other), new(target, Power, Power), new(target, Power, Other), new(target, Other, Power),
        new(target, Other, Other, Masked: true),
    ]));

    /// <summary>Draws with the next kind, which takes some hundredths of a second; false when there is none left.</summary>
    public bool Next()
    {
        if (!gpu.Software || !left.TryDequeue(out var kind)) return false;

        using var texture = new Texture(gpu, "rehearsal", kind.Width, kind.Height, mipmaps: 1);
        texture.Upload(0, 0, kind.Width / 2, kind.Height / 2, new byte[kind.Width * kind.Height], mipmap: 1);
        using var mask = new Texture(gpu, "rehearsal", Other, Other);
        using var mesh = new Mesh(gpu);
        using var overlay = new Mesh(gpu);
        Surface surface = new(texture, Filter.Mipmap, Mask: kind.Masked ? new(mask, Vector3.UnitX, Vector3.UnitY) : null);
        var corners = mesh.Polygon(surface, 3);
        (corners[1].X, corners[2].Y) = (1, 1);

        // as the window's frames are drawn, whole and in parts, and what scripts draw; the next frame covers it
        var scene = new Scene(mesh, Matrix3x2.Identity, new(0, 0, 1, 1), Colour.Black);
        using var target = gpu.Rent(Other, Other);
        switch (kind.Target)
        {
            case Onto.Window:
                gpu.DrawFrame(null, scene, overlay);
                break;
            case Onto.Texture:
                gpu.DrawScene(target, scene, new(0, 0, Other, Other));
                gpu.DrawFrame(null, target, overlay);
                break;
            case Onto.SmoothTexture:
                gpu.Draw(target, mesh, Matrix3x2.Identity);
                break;
        }
        return true;
    }
}

using System.Runtime.InteropServices;

namespace Plumiver.Engine;

/// <summary>A colour with straight alpha; each part runs from 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);
}

/// <summary>A rectangle in pixels, measured from the top left corner.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public bool Contains(float x, float y) => x >= X && y >= Y && x < X + Width && y < Y + Height;
}

/// <summary>A decoded image: four bytes a pixel (red, green, blue, straight alpha), the top row first.</summary>
public sealed record RgbaImage(int Width, int Height, byte[] Pixels);

/// <summary>
/// A corner of a polygon. Its colour is the texel times <c>Mul</c> plus <c>Add</c>, worked out on straight colours;
/// those two are the same at all corners.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public float X, Y;

    /// <summary>Texture point; 0, 0 is the top left corner of the texture.</summary>
    public float U, V;

    public float AddR, AddG, AddB, AddA;
    public float MulR, MulG, MulB, MulA;
}

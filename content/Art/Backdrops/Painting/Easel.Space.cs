using SkiaSharp;
namespace Plumiver.Content;

// One perspective for all places. The back wall has stage units; depth counts from it towards the viewer, and the floor
// leaves the stage at 358. Figures stand from 220 on, so furniture stays behind 120 or at the sides.
abstract partial class Easel
{
    /// <summary>Where the back wall meets the floor.</summary>
    public const float Foot = 330;

    const float EyeX = 425, EyeY = 215, EyeDepth = 600, Nearest = 500;

    /// <summary>How far the back wall's corners are from the sides of the stage.</summary>
    float corner;

    bool FacesViewer => state.Matrix.Persp0 == 0;

    /// <summary>A plane that faces the viewer.</summary>
    protected Scope Near(float depth)
    {
        float size = EyeDepth / (EyeDepth - depth);
        return Through(SKMatrix.CreateScale(size, size, EyeX, EyeY));
    }

    /// <summary>An upright plane that runs towards the viewer: its x is depth.</summary>
    protected Scope Side(float x) => Through(new(-EyeX / EyeDepth, 0, x, -EyeY / EyeDepth, 1, 0, -1 / EyeDepth, 0, 1));

    /// <summary>A level plane: its y is depth.</summary>
    protected Scope Level(float y = Foot) => Through(new(1, -EyeX / EyeDepth, 0, 0, -EyeY / EyeDepth, y, 0, -1 / EyeDepth, 1));

    protected Scope LeftWall() => Side(corner);
    protected Scope RightWall() => Side(850 - corner);

    /// <summary>Paints a cuboid. Within the scope its front is the plane to paint on.</summary>
    protected Scope Front(float x, float y, float width, float height, Wash wash, float depth, float from = 0, Wash? top = null)
    {
        if (y + height >= Foot)
            using (Level()) Box(x - 5, from, width + 10, depth - from + 10, Shadow, 6);
        if (x > EyeX || x + width < EyeX)
            using (Side(x > EyeX ? x : x + width)) Box(from, y, depth - from, height, wash.Dark);
        if (y > EyeY)
            using (Level(y)) Box(x, from, width, depth - from, top ?? wash.Pale);
        else if (y + height < EyeY)
            using (Level(y + height)) Box(x, from, width, depth - from, wash.Dark);

        var front = Near(depth);
        Box(x, y, width, height, wash.Soft);
        return front;
    }

    protected void Block(float x, float y, float width, float height, Wash wash, float depth, float from = 0, Wash? top = null) =>
        Front(x, y, width, height, wash, depth, from, top).Dispose();

    // ---- floors: painted first -----------------------------------------------------------------------------

    protected void Floor(Wash wash) => Box(0, Foot - 1, 850, 501 - Foot, wash.Light.To(wash.Shade));

    protected void Planks(Wash wood)
    {
        Floor(wood);
        using var floor = Level();
        foreach (float x in Steps(-9, 850, 31))
        {
            for (float depth = Any(-110, 0); depth < 370; depth += 120)
            {
                Box(x, Math.Max(depth, 0), 31, 120 + Math.Min(depth, 0), AnyOf(White, wood, wood.Dark).Alpha(0.13f));
                Box(x, depth + 119, 31, 1.3f, wood.Dark.Alpha(0.5f));
            }
            Box(x, 0, 0.8f, 370, wood.Dark.Alpha(0.55f));
        }
    }

    protected void Checks(Wash light, Wash dark, float size = 50)
    {
        Floor(light);
        using var floor = Level();
        foreach (var (row, depth) in Steps(0, 370, size).Index())
            foreach (float x in Steps(EyeX - size * (20 + row % 2), 850, size * 2)) Box(x, depth, size, size, dark);
    }

    protected void Paving(Wash stone, float size = 50)
    {
        Floor(stone);
        using var floor = Level();
        foreach (var (row, depth) in Steps(0, 370, size * 0.8f).Index())
            foreach (float x in Steps(-size * (1 + row % 2 / 2f), 850, size))
                Box(x + 1, depth + 1.5f, size - 2, size * 0.8f - 3, AnyOf(stone.Pale, stone.Light, stone.Light).Alpha(0.6f), size / 9);
    }

    protected void Rug(float x, float y, float rx, Wash wash)
    {
        if (IsWinter) wash = Red;
        float ry = rx / 5;
        Oval(x, y + 3, rx + 2, ry + 1, Shadow);
        Oval(x, y, rx, ry, wash);
        Ring(x, y, rx * 0.88f, ry * 0.86f, wash.Pale, 4);
        Oval(x, y, rx * 0.6f, ry * 0.56f, wash.Light);
        foreach (float turn in Steps(0, 1.95f, 1 / 12f))
            Oval(x + rx * 0.74f * float.CosPi(turn), y + ry * 0.71f * float.SinPi(turn), 4, 1.8f, White);
    }

    /// <summary>A rectangular carpet with a border.</summary>
    protected void Carpet(float x, float from, float width, float length, Wash wash, Wash border)
    {
        using var floor = Level();
        Box(x, from, width, length, wash.Shade, 3);
        Box(x + 5, from + 7, width - 10, length - 14, border, 2);
        Box(x + 8, from + 12, width - 16, length - 24, wash, 2);
    }

    // ---- walls ---------------------------------------------------------------------------------------------

    /// <summary>Three walls, and a ceiling where it shows.</summary>
    /// <param name="cover">Paints what covers a wall, given where it begins and how long it is.</param>
    protected void Walls(Wash wash, float inset = 100, float ceiling = 14, Action<float, float>? cover = null, Wash? skirting = null)
    {
        corner = inset;

        // or the sky would show through the seams between the walls
        Box(0, 0, 850, Foot, wash);
        Box(0, 0, 850, ceiling + 1, wash.Shade.To(wash.Light));
        using (LeftWall()) Wall(0, Nearest, Plum.Alpha(0.13f));
        using (RightWall()) Wall(0, Nearest, Plum.Alpha(0.06f));
        Wall(inset, 850 - 2 * inset, White.Alpha(0));

        void Wall(float x, float width, Wash shade)
        {
            Box(x, Foot, width, 7, Shadow.Fading);
            using var wall = Within(x - 0.5f, ceiling, width + 1, Foot - ceiling);
            Box(x - 1, ceiling, width + 2, Foot - ceiling, wash.Light.To(wash));
            cover?.Invoke(x, width);
            Box(x - 1, ceiling, width + 2, 7, skirting ?? White);
            Box(x - 1, ceiling + 7, width + 2, 12, Shadow.Alpha(0.6f).Fading);
            Box(x - 1, Foot - 10, width + 2, 10, skirting ?? White);
            Box(x - 1, ceiling, width + 2, Foot - ceiling, shade);
        }
    }

    protected void Stripes(float x, float width, Wash wash, float pitch = 36)
    {
        foreach (float left in Steps(x + 8, x + width, pitch)) Box(left, -100, pitch / 2, Foot + 100, wash);
    }

    /// <summary>Panelling on the lower part of a wall.</summary>
    protected void Dado(float x, float width, Wash wash, float top = 256)
    {
        Box(x, top, width, Foot - top, wash);
        foreach (float left in Steps(x + 8, x + width, 54)) Box(left, top + 13, 44, Foot - top - 31, wash.Shade, 2);
        Box(x, top - 3, width, 6, wash.Pale);
    }

    protected void Tiles(float x, float y, float width, float height, Wash wash, float size = 22)
    {
        using var area = Within(x, y, width, height);
        Box(x, y, width, height, wash.Pale);
        foreach (float top in Steps(y, y + height, size))
            foreach (float left in Steps(x, x + width, size))
                Box(left + 0.8f, top + 0.8f, size - 1.6f, size - 1.6f, AnyOf(wash, wash, wash.Light), 2);
    }

    protected void Bricks(float x, float y, float width, float height, Wash wash, float size = 38)
    {
        using var area = Within(x, y, width, height);
        Box(x, y, width, height, wash);
        foreach (var (row, top) in Steps(y, y + height, size * 0.45f).Index())
            foreach (float left in Steps(x - row % 2 * size / 2, x + width, size))
                Box(left + 1, top + 1, size - 2, size * 0.45f - 2, AnyOf(wash.Light, wash.Light, wash.Shade, wash.Pale).Alpha(0.55f), 2);
    }

    protected void Boards(float x, float y, float width, float height, Wash wood, float pitch = 26)
    {
        Box(x, y, width, height, wood.Soft);
        foreach (float left in Steps(x + pitch, x + width - 2, pitch)) Box(left, y, 1.4f, height, wood.Dark.Alpha(0.5f));
    }
}

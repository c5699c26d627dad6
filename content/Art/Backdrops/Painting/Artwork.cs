using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Which layers of a place a mark belongs to.</summary>
enum MarkRole
{
    /// <summary>Land, walls and furniture, which take the colour of the hour.</summary>
    Solid,

    /// <summary>Cuts through all beneath, so that the sky shows: a window's pane.</summary>
    Hole,

    /// <summary>Shows only when the lights are on: a lit window.</summary>
    Lit,

    /// <summary>Always there, and keeps its colour in the dark: a screen, a flame.</summary>
    Shining,

    /// <summary>The reach of a lamp: the land within keeps its colours in the dark.</summary>
    Pool,

    /// <summary>What sun or moon throw on a room's floor.</summary>
    Sunlit,

    /// <summary>The air that a window's light falls through, before all furniture.</summary>
    Shaft,

    /// <summary>Is in a room only when it rains: an umbrella, washing.</summary>
    Rainy,
}

/// <summary>One shape of a place, and how to draw it with a blend mode.</summary>
readonly record struct PaintedMark(MarkRole Role, SKRect Box, Action<SKCanvas, SKBlendMode> Draw);

/// <summary>
/// A place, painted once and taken apart into layers. The hours of the day tint the land and fade the lights in, so that they
/// need no pictures of their own. The sky is left open.
/// </summary>
sealed class Artwork(Func<IReadOnlyList<PaintedMark>> paint)
{
    public static readonly SKRect Stage = SKRect.Create(850, 500);

    // enough for falling drops to be one group with their bucket
    const float GroupMargin = 20;

    static readonly SKColor darkness = new(0x3A, 0x12, 0x78);
    static readonly Tint lamplight = new(1, 0.93f, 0.78f, 1, 14, 8, 4);

    readonly Lazy<IReadOnlyList<PaintedMark>> marks = new(paint);

    public Drawing Land => new(Stage, DrawLand);

    public Drawing Lights => new(Stage, canvas => DrawUncovered(canvas, MarkRole.Lit, MarkRole.Shining));

    /// <summary>For the dark out of doors: the land that lamps reach, in warm colours. A yellow veil would look like fog.</summary>
    public Drawing Pools => new(Stage, canvas =>
    {
        using var warm = lamplight.Filter();
        using var inside = new SKPaint { BlendMode = SKBlendMode.SrcIn, ColorFilter = warm };

        canvas.SaveLayer(Stage, null);
        DrawAll(canvas, MarkRole.Pool, SKBlendMode.SrcOver);
        canvas.SaveLayer(Stage, inside);
        DrawLand(canvas);
        canvas.Restore();
        canvas.Restore();
    });

    /// <summary>For rooms, where lamps reach most of the picture: darkness wherever they don't.</summary>
    public Drawing Gloom => new(Stage, canvas =>
    {
        canvas.SaveLayer(Stage, null);
        canvas.DrawColor(darkness, SKBlendMode.SrcOver);
        DrawAll(canvas, MarkRole.Pool, SKBlendMode.DstOut);

        // walls throw light back, and figures stand in the middle
        using var erase = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.SaveLayer(Stage, erase);
        Kit.Glow(1500, 900, SKColors.White.WithAlpha(235)).At(425, 320).Paint(canvas);
        canvas.Restore();
        canvas.Restore();
    });

    public Drawing Sunlight => new(Stage with { Top = Easel.Foot }, canvas => DrawUncovered(canvas, MarkRole.Sunlit));

    /// <summary>Only before the room itself: they would cloud the view through its windows.</summary>
    public Drawing Shafts => new(Stage, canvas =>
    {
        using var onLand = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(Stage, null);
        DrawAll(canvas, MarkRole.Shaft, SKBlendMode.SrcOver);
        canvas.SaveLayer(Stage, onLand);
        DrawLand(canvas);
        canvas.Restore();
        canvas.Restore();
    });

    /// <summary>A small drawing for each group of things that touch, which takes a tenth of the room of a second painting.</summary>
    public IEnumerable<Drawing> RainyThings()
    {
        List<SKRect> groups = [];
        foreach (var mark in marks.Value.Where(mark => mark.Role == MarkRole.Rainy))
        {
            var box = SKRect.Inflate(mark.Box, GroupMargin, GroupMargin);
            for (int other; (other = groups.FindIndex(box.IntersectsWith)) >= 0; groups.RemoveAt(other)) box.Union(groups[other]);
            groups.Add(box);
        }
        return groups.Select(box =>
            Kit.Window(box.Left, box.Top, box.Width, box.Height, new(Stage, canvas => DrawUncovered(canvas, MarkRole.Rainy)), 0));
    }

    void DrawLand(SKCanvas canvas)
    {
        canvas.SaveLayer(Stage, null);
        foreach (var (role, _, draw) in marks.Value)
        {
            if (role is MarkRole.Solid or MarkRole.Shining) draw(canvas, SKBlendMode.SrcOver);
            else if (role is MarkRole.Hole) draw(canvas, SKBlendMode.DstOut);
        }
        canvas.Restore();
    }

    void DrawAll(SKCanvas canvas, MarkRole role, SKBlendMode blend)
    {
        foreach (var mark in marks.Value.Where(mark => mark.Role == role)) mark.Draw(canvas, blend);
    }

    /// <summary>The marks of these roles, less what was painted over them later.</summary>
    void DrawUncovered(SKCanvas canvas, params MarkRole[] roles)
    {
        canvas.SaveLayer(Stage, null);
        foreach (var (role, _, draw) in marks.Value.SkipWhile(mark => !roles.Contains(mark.Role)))
        {
            if (roles.Contains(role)) draw(canvas, SKBlendMode.SrcOver);
            else if (role is MarkRole.Solid or MarkRole.Shining or MarkRole.Hole) draw(canvas, SKBlendMode.DstOut);
        }
        canvas.Restore();
    }
}

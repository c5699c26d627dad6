using System.Collections.Concurrent;
using System.Numerics;

namespace Plumiver.Content;

/// <summary>
/// What a stance asks of the things that are worn and held. It lasts through an animation, or the clips would lose their colours.
/// </summary>
/// <param name="Tilt">how far the held thing leans, in degrees</param>
/// <param name="Ground">where the ground lies on the grid of the head; null where it is too far down for hair to reach</param>
/// <param name="Floor">the same on the grid of the held thing</param>
sealed record Fitting(Drape Drape, int Tilt, int? Ground = null, int? Floor = null)
{
    /// <summary>Each tilt is a clip more, and so is each height of the ground.</summary>
    const int TiltStep = 10, GroundStep = 15, FloorStep = 4;

    /// <summary>Whoever stands has the ground further down than this.</summary>
    const int FarGround = 195, FarFloor = 62;

    public static Fitting For(params IReadOnlyList<Pose> poses)
    {
        var places = poses.Select(Skeleton.Stand).ToArray();
        var lean = places.Select(p => p["weapon"]).Aggregate(Vector2.Zero, (sum, m) => sum + new Vector2(m.M11, m.M12));
        double tilt = double.RadiansToDegrees(Math.Atan2(lean.Y, lean.X));
        double ground = Figure.Neck.Y - places.Average(p => p["backhair"].M32) / Skeleton.HeadSize;
        double floor = -places.Max(p => p["weapon"].M32) / Skeleton.BodySize;
        return new(Drape.Over(poses), Stepped(tilt, TiltStep),
            ground < FarGround ? Stepped(ground, GroundStep) : null, floor < FarFloor ? Stepped(floor, FloorStep) : null);
    }

    static int Stepped(double value, int step) => (int)Math.Round(value / step) * step;
}

/// <summary>
/// The clips that differ from stance to stance: skirts in each drape, held things at each tilt, long hair near the ground.
/// A class has one symbol only, so the others are plain clips, which share all frames that they leave as they are.
/// </summary>
sealed partial class Figure
{
    /// <summary>A belt is narrower and shorter than this, unless it carries a skirt, an apron or a sash.</summary>
    const int WidestBelt = 50, LongestBelt = 25;

    Dictionary<Drape, Clip> Draped(string @class, string category, string? limb = null)
    {
        var hanging = Styles(@class, category, limb);
        bool Bends(Part part) =>
            Drape.IsSkirt(part) && (category != "belt" || part.Bounds.Width > WidestBelt || part.Bounds.Bottom > LongestBelt);
        Part? Skirt(int frame) =>
            wardrobe.Find(limb == null ? $"{category}/{frame}" : $"{category}/{frame}-{limb}") is { } part && Bends(part) ? part : null;

        // one by one, since a long skirt takes longer than all else
        var skirts = from number in hanging.Frames.Keys let skirt = Skirt(number) where skirt != null
                     from drape in Drape.All where drape != Drape.Hanging select (drape, number, skirt);
        var bent = new ConcurrentDictionary<(Drape, int), Frame>();
        Parallel.ForEach(Partitioner.Create(skirts, EnumerablePartitionerOptions.NoBuffering),
            one => bent[(one.drape, one.number)] = Thrifty(Show(one.drape.Bend(one.skirt), category)));

        return Drape.All.ToDictionary(drape => drape, drape =>
        {
            if (drape == Drape.Hanging) return hanging;
            var clip = new Clip();
            foreach (var (number, frame) in hanging.Frames) clip[number] = bent.GetValueOrDefault((drape, number), frame);
            return clip;
        });
    }

    /// <summary>A skirt is stored once for every drape. Its lines keep it crisp, so all below them can do with fewer pixels.</summary>
    static Frame Thrifty(Frame frame) => [.. frame.Select(layer => layer.Name == "gchContour" ? layer : Resampled(layer, 2 / 3f))];

    /// <summary>The same layer from pictures with so many times the pixels each way.</summary>
    public static Placed Resampled(Placed layer, float times) => layer.Thing switch
    {
        Picture picture => layer with
        {
            Thing = new Picture(picture.Drawing.At(0, 0, times)),
            Matrix = Matrix3x2.CreateScale(1 / times) * layer.Matrix,
        },
        Clip { Class: "", Frames.Count: 1 } clip when clip[1].Count > 0 =>
            layer with { Thing = new Clip([.. clip[1].Select(inner => Resampled(inner, times))]) },
        _ => layer,
    };

    Clip TrouserLegs() => Measured(Styles("pantsleg_1392", "pants", "foot"), frame => $"pants/{frame}-foot", top: 23);
    Clip Shoes() => Measured(Styles("shoe_1460", "shoe"), frame => $"shoe/{frame}", top: 0);

    /// <summary>
    /// Gives each style that reaches the calf an empty clip of that name, as far to the right as the style is wide there.
    /// The game lays the wider of trouser leg and shoe on top: socks go under jeans, boots over them.
    /// </summary>
    Clip Measured(Clip styles, Func<int, string> part, int top)
    {
        const int Calf = 25;
        foreach (var (number, frame) in styles.Frames.ToArray())
        {
            var cloth = wardrobe.Find(part(number))?.Layers.Where(layer => layer.Id is "c1" or "c3" or "white" or "dark") ?? [];
            var span = Layer.Span(cloth.Select(layer => Pencil.Meet(layer.Outline, Pencil.Box(-40, top, 80, Calf - top)).TightBounds));
            if (!span.IsEmpty) styles[number] = [Named(FigureDetails.Calf, nothing).At(span.Width, 0), .. frame];
        }
        return styles;
    }

    /// <summary>Hair for somebody who sits or kneels: the styles that would hang through the ground are shortened to end on it.</summary>
    Clip Gathered(Clip styles, string category, int ground)
    {
        // at the height of the ties, which so stay where they are
        var root = new Vector2(0, -56);

        var clip = new Clip();
        foreach (var (number, frame) in styles.Frames)
        {
            var part = wardrobe.Find($"{category}/{number}")!;
            float end = Vector2.Transform(new(0, part.Bounds.Bottom), part.Matrix).Y;
            var shorter = Matrix3x2.CreateScale(1, (ground - root.Y) / (end - root.Y), root);
            clip[number] = end > ground ? [.. frame.Select(layer => layer with { Matrix = layer.Matrix * shorter })] : frame;
        }
        return clip;
    }

    /// <summary>
    /// The held things for a hand that leans them: cups and lanterns lean back by as much. What would hang through the ground stands on it.
    /// </summary>
    Clip Held(Clip things, int tilt, int? floor)
    {
        if (tilt == 0 && floor == null) return things;
        var back = Matrix3x2.CreateRotation(float.DegreesToRadians(-tilt));

        // a figure that nobody has dressed stands at rest, and only a class keeps its clips from playing
        var clip = new Clip((tilt, floor) == (Fitting.For(Still(1)).Tilt, null) ? "restingweapon" : "");
        foreach (var (number, frame) in things.Frames)
        {
            if (!wardrobe.StaysUpright(number))
            {
                clip[number] = frame;
                continue;
            }
            var part = wardrobe.Find($"weapon/{number}")!;
            float end = Vector2.Transform(new(0, part.Bounds.Bottom), part.Matrix).Y;
            var upright = Matrix3x2.CreateTranslation(0, Math.Min(0, (floor ?? end) - end)) * back;
            clip[number] = [.. frame.Select(layer => layer with { Matrix = layer.Matrix * upright })];
        }
        return clip;
    }
}

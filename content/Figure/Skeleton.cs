using System.Numerics;

namespace Plumiver.Content;

/// <summary>How the figure stands: angles of its joints in degrees, clockwise as seen, added to what the carrying joint turns.</summary>
sealed class Pose
{
    public Dictionary<string, double> Angles { get; } = [];

    /// <summary>Shapes of the hands, 1 to 6; relaxed if not given.</summary>
    public Dictionary<string, int> Hands { get; } = [];

    /// <summary>Limbs that are turned over.</summary>
    public HashSet<string> Flipped { get; } = [];

    /// <summary>Children that this pose lays over another one, in turn.</summary>
    public List<(string Child, string Below)> Above { get; } = [];

    /// <summary>How skirts fall, where the legs don't tell.</summary>
    public Drape? Drape { get; set; }

    public double this[string joint] => Angles.GetValueOrDefault(joint);

    public void Take(Pose other)
    {
        // new legs take the place of the old ones altogether
        if (other.Angles.ContainsKey("thigh"))
        {
            foreach (string joint in (string[])["foot", "backfoot", "lift", "seat"]) Angles.Remove(joint);
            Drape = null;
        }
        foreach (var (joint, angle) in other.Angles) Angles[joint] = angle;
        foreach (var (hand, shape) in other.Hands) Hands[hand] = shape;
        Drape = other.Drape ?? Drape;
        Flipped.UnionWith(other.Flipped);
        Above.AddRange(other.Above);
    }
}

/// <summary>The figure's joints: where each child of the rig hangs, and where it stands in a pose.</summary>
static class Skeleton
{
    /// <param name="Of">the child that carries this one; "" for the ground</param>
    /// <param name="X">its joint, in the coordinates of its carrier</param>
    /// <param name="Turn">share of the carrier's rotation that it follows</param>
    /// <param name="Angle">its angle when the pose says nothing</param>
    sealed record Joint(string Of, double X, double Y, double Turn = 1, double Size = BodySize, double Angle = 0);

    /// <summary>From the shoulder to the elbow, and from there to the middle of the hand.</summary>
    const double UpperArm = 24, Forearm = 27.5;

    public const double HeadSize = 0.96, BodySize = 1.1;

    static readonly Dictionary<string, Joint> joints = new()
    {
        ["body"] = new("", 0, -92),
        ["belt"] = new("body", 0, 0),
        ["head"] = new("body", -1, -66, Size: HeadSize),
        ["backhair"] = new("head", 0, 0, 0.5, HeadSize),
        ["shoulder"] = new("body", 13.6, -50.5),
        ["handx"] = new("shoulder", 0, UpperArm),
        ["backshoulder"] = new("body", -13, -50.5),
        ["backhand"] = new("backshoulder", 0, UpperArm),
        ["thigh"] = new("body", 6.4, 2, Turn: 0),
        ["foot"] = new("thigh", 0, 38),
        ["backthigh"] = new("body", -6.4, 2, Turn: 0),
        ["backfoot"] = new("backthigh", 0, 38),
        ["scarf"] = new("body", 0, 0),
        ["cape"] = new("body", 0, -56, 0.4),
        ["wings"] = new("body", 0, -44),
        ["tail"] = new("body", 3, -4, 0.6),
        ["weapon"] = new("handx", 0, Forearm, Turn: 0, Angle: 55),
        ["backweapon"] = new("body", 0, -34, Angle: 42),    // upright, head and body would hide it
        ["shield"] = new("backhand", 0, 22, Turn: 0),
    };

    /// <summary>The rig's children, lowest first.</summary>
    public static readonly string[] Order =
    [
        "shadow", "wings", "cape", "tail", "backweapon", "backhair", "backhand", "backshoulder", "backfoot", "backthigh", "foot", "thigh",
        "body", "belt", "scarf", "shield", "head", "weapon", "handx", "shoulder", "emote", "chatx",
    ];

    /// <summary>The middle of the skull, seen from the neck.</summary>
    static readonly Vector2 skull = new(0, -56);

    /// <summary>Toe and heel on the grid of a foot.</summary>
    static readonly Vector2[] sole = [new(-10, 52), new(5, 52)];

    /// <summary>The order of the children in a pose, lowest first.</summary>
    public static List<string> Layered(Pose pose)
    {
        List<string> order = [.. Order];
        foreach (var (child, below) in pose.Above)
        {
            order.Remove(child);
            order.Insert(order.IndexOf(below) + 1, child);
        }
        return order;
    }

    /// <summary>
    /// Where each child of the rig stands in a pose. The lower sole is on the ground, unless the pose lifts it ("lift") or names the height
    /// of the hips ("seat"). A foot without an angle stands flat.
    /// </summary>
    public static Dictionary<string, Matrix3x2> Stand(Pose pose)
    {
        Dictionary<string, double> turns = [];
        Dictionary<string, Matrix3x2> places = [];
        foreach (var (child, joint) in joints)
        {
            var flat = child.EndsWith("foot") && !pose.Angles.ContainsKey(child);
            turns[child] = flat ? 0 : turns.GetValueOrDefault(joint.Of) * joint.Turn + pose.Angles.GetValueOrDefault(child, joint.Angle);
            var at = Vector2.Transform(new((float)joint.X, (float)joint.Y), places.GetValueOrDefault(joint.Of, Matrix3x2.Identity));
            places[child] = Place(at, turns[child], pose.Flipped.Contains(child) ? -joint.Size : joint.Size, joint.Size);
        }

        // hair swings about the skull; about the neck, its ties would leave the head
        places["backhair"] *=
            Matrix3x2.CreateTranslation(Vector2.Transform(skull, places["head"]) - Vector2.Transform(skull, places["backhair"]));

        var lowest = sole.SelectMany(s => new[] { Vector2.Transform(s, places["foot"]).Y, Vector2.Transform(s, places["backfoot"]).Y }).Max();
        var down = pose.Angles.TryGetValue("seat", out var seat) ? -seat - places["body"].M32 : -lowest - pose["lift"];
        foreach (var child in joints.Keys) places[child] *= Matrix3x2.CreateTranslation((float)pose["aside"], (float)down);
        // who sits low gathers the cape, so that it ends on the ground
        if (seat > 0) places["cape"] = Matrix3x2.CreateScale(1, (float)Math.Min(1, (seat + 62) / 125)) * places["cape"];
        return places;
    }

    /// <summary>Bends an arm so that its hand comes to a point on the grid of the body, the elbow down and outwards.</summary>
    public static void Reach(Pose pose, bool near, double x, double y)
    {
        var (upper, lower) = near ? ("shoulder", "handx") : ("backshoulder", "backhand");
        double across = x - joints[upper].X, down = y - joints[upper].Y, far = double.Hypot(across, down);
        static double Opposite(double side, double a, double b) => Math.Acos(Math.Clamp((a * a + b * b - side * side) / (2 * a * b), -1, 1));

        double towards = Math.Atan2(-across, down), spread = Opposite(Forearm, UpperArm, far), bend = Math.PI - Opposite(far, UpperArm, Forearm);
        int way = ((int[])[-1, 1]).MaxBy(w => Math.Cos(towards + w * spread) + (near ? -0.6 : 0.6) * Math.Sin(towards + w * spread));
        pose.Angles[upper] = double.RadiansToDegrees(towards + way * spread);
        pose.Angles[lower] = double.RadiansToDegrees(-way * bend);
    }

    /// <summary>Points along both sides of the legs, as far down as a long skirt should cover them, on the grid of the body.</summary>
    public static IEnumerable<Vector2> LegPoints(Pose pose)
    {
        var places = Stand(pose);
        Matrix3x2.Invert(places["body"], out var toBody);
        return from limb in (string[])["thigh", "backthigh", "foot", "backfoot"]
               from y in limb.EndsWith("thigh") ? (int[])[16, 27, 38] : [10, 20]
               from x in (int[])[-6, 6]
               select Vector2.Transform(new(x, y), places[limb] * toBody);
    }

    public static Matrix3x2 Place(Vector2 at, double degrees, double width, double height)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return new((float)(cos * width), (float)(sin * width), (float)(-sin * height), (float)(cos * height), at.X, at.Y);
    }
}

using System.Globalization;

namespace Plumiver.Content;

/// <summary>
/// The poses of poses.txt. A line names a pose and says what makes it up: other poses, and joints with their angles.
/// <code>
/// hip: shoulder -54 handx 104 handx=fist
/// proud: calm wide hip rear-hip
/// </code>
/// "flip:handx" turns a limb over, "backhand&gt;belt" lays it above another. An animation has keys below it, which run smoothly and round.
/// </summary>
sealed class Poses
{
    static readonly string[] hands = ["", "relaxed", "open", "fist", "holding", "pointing", "peace"];

    readonly Dictionary<string, Pose> poses = [];
    readonly Dictionary<string, List<(string Name, Pose Pose)>> sections = [];
    readonly Dictionary<string, List<Animation>> movements = [];

    public Poses(string text)
    {
        var section = "";
        foreach (var line in text.Split('\n').Select(l => l.Split('#')[0].TrimEnd()).Where(l => l.Length > 0))
        {
            if (line[0] == '[')
            {
                section = line.Trim('[', ']');
                continue;
            }

            var colon = line.IndexOf(':');
            var head = line[..colon].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var pose = Read(line[(colon + 1)..], line);
            if (char.IsWhiteSpace(line[0])) movements[section][^1].Keys.Add((double.Parse(head[0], CultureInfo.InvariantCulture), pose));
            else if (head.Length > 1) In(movements, section).Add(new(head[0], int.Parse(head[1]), pose, head.Contains("echo"), head.Contains("sway")));
            else
            {
                poses[head[0]] = pose;
                In(sections, section).Add((head[0], pose));
            }
        }
    }

    public static Poses Load() => new(Source.Text("Figure/poses.txt"));

    static List<T> In<T>(Dictionary<string, List<T>> all, string section) => all.TryGetValue(section, out var list) ? list : all[section] = [];

    /// <summary>The stills that are described, in the order of their frames.</summary>
    public List<(string Name, Pose Pose)> Stills => sections["stills"];

    /// <summary>The still of that number. After those that are described come others, put together from bearing, legs and arms.</summary>
    public Pose Still(int number)
    {
        if (Armed(number)) return Turn(sections["armed"], ArmedBefore(number)).Pose;
        if (number <= Stills.Count) return Stills[number - 1].Pose;

        // the steps share no factor with the lengths, so neighbours differ in everything
        var n = number - Stills.Count;
        var pose = new Pose();
        foreach (var (section, step) in new[] { ("bearing", 3), ("legs", 5), ("near", 7), ("rear", 4) }) pose.Take(Turn(sections[section], n * step).Pose);
        return pose;
    }

    /// <summary>The animation of that number. After those that are described come stills that breathe, and gestures on other legs.</summary>
    public Animation Animation(int number)
    {
        if (Armed(Figure.BeforeAnimations + number)) return Turn(movements["armed animations"], ArmedBefore(Figure.BeforeAnimations + number));
        var described = movements["animations"];
        if (number <= described.Count) return described[number - 1];

        var n = number - described.Count;
        return n % 3 == 0 ? new("breathe", 40, Turn([.. Stills.Where(still => still.Pose["lift"] == 0)], n / 3 + 1).Pose, false, true)
            : Turn([.. described.Where(animation => animation.IsGesture)], n - n / 3).On(Turn(sections["resting"], n).Pose);
    }

    /// <summary>In these stances the figure holds a weapon, even when it has none.</summary>
    public static bool Armed(int stance) => Game.Stances.HoldsSomething(stance);

    static int ArmedBefore(int stance) => Enumerable.Range(1, stance - 1).Count(Armed);

    static T Turn<T>(List<T> list, int number) => list[number % list.Count];

    Pose Read(string text, string line)
    {
        var pose = new Pose();
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            if (word.Split('=') is ["skirt", var drape])
                pose.Drape = Array.Find(Drape.All, d => d.Name == drape) ?? throw new FormatException($"No skirt falls as {drape}: {line}");
            else if (word.Split('=') is [var hand, var shape]) pose.Hands[hand] = Array.IndexOf(hands, shape) is > 0 and var n ? n : throw new FormatException($"No hand is {shape}: {line}");
            else if (word.Split('>') is [var child, var below]) pose.Above.Add((child, below));
            else if (word.StartsWith("flip:")) pose.Flipped.Add(word[5..]);
            else if (i + 1 < words.Length && double.TryParse(words[i + 1], CultureInfo.InvariantCulture, out var angle)) (pose.Angles[word], i) = (angle, i + 1);
            else if (poses.TryGetValue(word, out var other)) pose.Take(other);
            else throw new FormatException($"No pose is called {word}: {line}");
        }
        return pose;
    }
}

/// <summary>A movement that repeats.</summary>
/// <param name="steps">its length, at 24 steps a second</param>
/// <param name="echo">whether the rear limbs follow the near ones half a round later</param>
/// <param name="sway">whether everything moves gently, as in breathing</param>
sealed class Animation(string name, int steps, Pose still, bool echo, bool sway)
{
    static readonly Dictionary<string, string> rear = new() { ["shoulder"] = "backshoulder", ["handx"] = "backhand", ["thigh"] = "backthigh", ["foot"] = "backfoot" };

    /// <summary>How far a joint sways, and at what part of the round it is at rest. The legs stay where they are while the body turns.</summary>
    static readonly (string Joint, double Angle, double Late)[] breath =
    [
        ("body", 1.2, 0), ("thigh", -1.2, 0), ("backthigh", -1.2, 0), ("head", -3, 0.06), ("shoulder", -4, 0.04), ("handx", 5, 0.1), ("backshoulder", 4, 0.04), ("backhand", -5, 0.1),
        ("backhair", 3.5, 0.2), ("cape", 4, 0.2), ("tail", 10, 0.25),
    ];

    public string Name => name;
    public int Steps => steps;
    public List<(double Step, Pose Pose)> Keys { get; private init; } = [];

    /// <summary>Whether it leaves the legs alone, and stands on them.</summary>
    public bool IsGesture => Keys.All(key => !key.Pose.Angles.Keys.Intersect(["thigh", "foot", "backthigh", "lift"]).Any())
        && !still.Angles.Keys.Intersect(["seat", "lift"]).Any();

    /// <summary>The same gesture on other legs.</summary>
    public Animation On(Pose legs)
    {
        var pose = new Pose();
        pose.Take(still);
        pose.Take(legs);
        return new(name, steps, pose, echo, sway) { Keys = Keys };
    }

    /// <summary>The pose at a part of the round, from 0 to 1.</summary>
    public Pose At(double part)
    {
        var pose = new Pose();
        pose.Take(still);
        foreach (var joint in Keys.SelectMany(k => k.Pose.Angles.Keys).Distinct())
        {
            pose.Angles[joint] = Value(joint, part * steps);
            if (echo && rear.TryGetValue(joint, out var far)) pose.Angles[far] = Value(joint, (part + 0.5) % 1 * steps);
        }
        if (sway)
            foreach (var (joint, angle, late) in breath) pose.Angles[joint] = pose[joint] + angle * Math.Sin(2 * Math.PI * (part - late));
        return pose;
    }

    /// <summary>Every value runs smoothly through its keys, and round to the first again.</summary>
    double Value(string joint, double step)
    {
        var own = Keys.Where(k => k.Pose.Angles.ContainsKey(joint)).Select(k => (k.Step, Value: k.Pose[joint])).ToArray();
        var n = own.Length;
        (double T, double V) Key(int i)
        {
            var round = (int)Math.Floor((double)i / n);
            return (own[i - round * n].Step + round * steps, own[i - round * n].Value);
        }

        var i = Array.FindLastIndex(own, k => k.Step <= step);
        var (a, b, c, d) = (Key(i - 1), Key(i), Key(i + 1), Key(i + 2));
        var span = c.T - b.T;
        double Slope((double T, double V) p, (double T, double V) q) => q.T == p.T ? 0 : (q.V - p.V) / (q.T - p.T) * span;
        double from = Slope(a, c), to = Slope(b, d), u = (step - b.T) / span, rise = c.V - b.V;
        return b.V + u * (from + u * (3 * rise - 2 * from - to + u * (from + to - 2 * rise)));
    }
}

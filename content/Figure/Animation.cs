namespace Plumiver.Content;

/// <summary>A movement that repeats.</summary>
/// <param name="still">what stays as it is</param>
/// <param name="manner">the words after its number in animations.txt</param>
sealed class Animation(string name, Pose still, string[] manner)
{
    static readonly Dictionary<string, string> rear = new()
    {
        ["shoulder"] = "backshoulder", ["handx"] = "backhand", ["thigh"] = "backthigh", ["foot"] = "backfoot",
    };

    /// <summary>How far a joint sways, and at what part of the round it is at rest.</summary>
    static readonly (string Joint, double Angle, double Late)[] breath =
    [
        ("body", 1.2, 0), ("head", -3, 0.06), ("shoulder", -4, 0.04), ("handx", 5, 0.1), ("backshoulder", 4, 0.04), ("backhand", -5, 0.1),
        ("backhair", 3.5, 0.2), ("cape", 4, 0.2), ("tail", 10, 0.25),
    ];

    public string Name => name;
    public int Rounds => manner.Contains("thrice") ? 3 : manner.Contains("twice") ? 2 : 1;

    /// <summary>Poses at parts of the round, from 0 to 1.</summary>
    public List<(double Part, Pose Pose)> Keys { get; } = [];

    /// <summary>The moment that tells best what it is.</summary>
    public Pose Typical => At(Keys[1].Part);

    public Pose At(double part)
    {
        var pose = new Pose();
        pose.Take(still);
        foreach (var joint in Keys.SelectMany(k => k.Pose.Angles.Keys).Distinct())
        {
            pose.Angles[joint] = Value(joint, part);
            if (manner.Contains("echo") && rear.TryGetValue(joint, out var far)) pose.Angles[far] = Value(joint, (part + 0.5) % 1);
        }
        if (manner.Contains("sway"))
            foreach (var (joint, angle, late) in breath) pose.Angles[joint] = pose[joint] + angle * Math.Sin(2 * Math.PI * (part - late));
        return pose;
    }

    /// <summary>Every value runs smoothly through its keys, and round to the first again.</summary>
    double Value(string joint, double part)
    {
        var own = Keys.Where(k => k.Pose.Angles.ContainsKey(joint)).Select(k => (k.Part, Value: k.Pose[joint])).Order().ToArray();
        (double T, double V) Key(int i)
        {
            var round = (int)Math.Floor((double)i / own.Length);
            return (own[i - round * own.Length].Part + round, own[i - round * own.Length].Value);
        }

        // a value rests where it turns back, so it never shoots past a key: no foot sinks into the ground, and a hold holds
        double Slope(int i) => (Key(i).V - Key(i - 1).V) * (Key(i + 1).V - Key(i).V) <= 0 ? 0
            : (Key(i + 1).V - Key(i - 1).V) / (Key(i + 1).T - Key(i - 1).T);

        var last = Array.FindLastIndex(own, k => k.Part <= part);
        var (a, b) = (Key(last), Key(last + 1));
        double span = b.T - a.T, from = Slope(last) * span, to = Slope(last + 1) * span, u = (part - a.T) / span, rise = b.V - a.V;
        return a.V + u * (from + u * (3 * rise - 2 * from - to + u * (from + to - 2 * rise)));
    }
}

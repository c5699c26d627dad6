using System.Globalization;

namespace Plumiver.Content;

/// <summary>
/// The stills of poses.txt and the animations of animations.txt; the heads of those files tell how they are written.
/// <code>
/// hip: near@17,-14 handx=fist
/// proud: body 2 head -6 firm hip r-hip
/// </code>
/// </summary>
sealed class Poses
{
    static readonly string[] hands = ["", "relaxed", "open", "fist", "holding", "pointing", "peace"];

    readonly Dictionary<string, Pose> poses = [];
    readonly List<(string Name, Pose Pose)> unarmed = [], armed = [];
    readonly Dictionary<int, (string, Pose)> numbered = [];
    readonly Dictionary<int, Animation> animations = [];

    /// <summary>All stills, in the order of their frames.</summary>
    public List<(string Name, Pose Pose)> Stills { get; } = [];

    public Poses(string text)
    {
        string section = "", legs = "";
        Animation? animation = null;
        foreach (var line in text.Split('\n').Select(l => l.Split('#')[0].TrimEnd()).Where(l => l.Length > 0))
        {
            int colon = line.IndexOf(':');
            string[] head = Words(line[..Math.Max(0, colon)]), words = Words(line[(colon + 1)..]);
            if (line[0] == '[') section = line.Trim('[', ']');
            else if (section == "carried") Carry(words, legs = head.FirstOrDefault(legs), line);
            else if (section != "animations") Describe(head, Read(words, line), section);
            else if (char.IsWhiteSpace(line[0])) animation!.Keys.Add((Number(head[0]) / 100, Read(words, line)));
            else animations.Add(int.Parse(head[1]), animation = new(head[0], Read(words, line), head[2..]));
        }

        Queue<(string, Pose)> withWeapon = new(armed), without = new(unarmed);
        while (Stills.Count < Figure.Stills
            && (Armed(Stills.Count + 1) ? withWeapon : without).TryDequeue(out var still)) Stills.Add(still);
        foreach (var (number, still) in numbered) Stills[number - 1] = still;
    }

    public static Poses Load() => new(Source.Text("Figure/poses.txt") + Source.Text("Figure/animations.txt"));

    /// <summary>The last frames, which no player can choose, begin again with the first stills.</summary>
    public Pose Still(int number) => Stills[(number - 1) % Stills.Count].Pose;

    public Animation Animation(int number) => animations[number];

    /// <summary>In these stances the figure holds a weapon, even when it has none.</summary>
    public static bool Armed(int stance) => Stances.HoldsSomething(stance);

    /// <summary>Whether the near hand can close around something. Fingers that point or make a V stay before it.</summary>
    public bool Grips(int still) => hands[Still(still).Hands.GetValueOrDefault("handx", 1)] is not ("pointing" or "peace");

    void Describe(string[] head, Pose pose, string section)
    {
        string name = head[0];
        if (!poses.TryAdd(name, pose)) throw new FormatException($"Two poses are called {name}");
        if (head is [_, var number]) numbered.Add(int.Parse(number), (name, pose));
        else if (section == "stills") unarmed.Add((name, pose));
        else if (section == "armed") armed.Add((name, pose));
    }

    /// <summary>Adds a still for each gesture, on other legs than its own unless it ends in "!".</summary>
    void Carry(string[] gestures, string legs, string line)
    {
        foreach (string gesture in gestures)
        {
            string[] words = gesture.EndsWith('!') ? [gesture[..^1]] : [gesture, legs];
            unarmed.Add((string.Join(' ', words), Read(words, line)));
        }
    }

    Pose Read(string[] words, string line)
    {
        var pose = new Pose();
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            if (word.Split('=') is ["skirt", var drape])
                pose.Drape = Array.Find(Drape.All, d => d.Name == drape) ?? throw Slip($"No skirt falls as {drape}");
            else if (word.Split('=') is [var hand, var shape])
                pose.Hands[hand] = Array.IndexOf(hands, shape) is > 0 and var n ? n : throw Slip($"No hand is {shape}");
            else if (word.Split('@', ',') is [var arm and ("near" or "rear"), var x, var y])
                Skeleton.Reach(pose, arm == "near", Number(x), Number(y));
            else if (word.Split('>') is [var child, var below]) pose.Above.Add((child, below));
            else if (word.StartsWith("flip:")) pose.Flipped.Add(word[5..]);
            else if (i + 1 < words.Length && double.TryParse(words[i + 1], CultureInfo.InvariantCulture, out _))
                pose.Angles[word] = Number(words[++i]);
            else pose.Take(poses.GetValueOrDefault(word) ?? throw Slip($"No pose is called {word}"));
        }
        return pose;

        FormatException Slip(string fault) => new($"{fault}: {line}");
    }

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}

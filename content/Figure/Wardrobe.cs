using System.Collections.Concurrent;

namespace Plumiver.Content;

/// <summary>
/// All drawn parts of the figure, by name. A part is named after its clip and frame, and after its limb where a piece of clothing
/// lies on several: "hat/3", "pants/2-thigh".
/// </summary>
sealed partial class Wardrobe
{
    readonly Weapons weapons = new();
    readonly Dictionary<string, Part> parts;

    public Wardrobe()
    {
        Category[] categories =
        [
            new Body(), new Heads(), new Eyes(), new Expressions(), new Accessories(), new Glasses(),
            new FrontHair(), new RearHair(), new BackHair(), new Ponytails(), new Ahoges(), new HeadOrnaments(), new Hats(),
            new Shirts(), new Sleeves(), new Trousers(), new Belts(), new Shoes(), new Gloves(), new Scarves(), new Capes(),
            new Wings(), new Tails(), weapons, new Shields(), new Emotes(),
        ];
        Parallel.Invoke([.. categories.Select(category => (Action)category.Describe)]);
        parts = Drawn([.. categories.SelectMany(category => category.Parts)]);
        PileStore.Save();
        Variants();
    }

    static Dictionary<string, Part> Drawn(KeyValuePair<string, Func<Part>>[] parts)
    {
        var progress = new Progress("Clothes and hair", parts.Length);
        var drawn = new ConcurrentDictionary<string, Part>();
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Partitioner.Create(parts, EnumerablePartitionerOptions.NoBuffering), part =>
        {
            try { drawn[part.Key] = part.Value(); }
            catch (Exception e) when (e is InvalidOperationException or FormatException) { faults.Add($"{part.Key}: {e.Message}"); }
            progress.Add(1);
        });
        return faults.IsEmpty ? new(drawn) : throw new InvalidDataException(string.Join("\n", faults));
    }

    /// <summary>The last frame of each category.</summary>
    public static readonly Dictionary<string, int> Kinds = new()
    {
        ["headskin"] = 5, ["fronthair"] = 309, ["rearhair"] = 264, ["backhair"] = 83, ["ponytail"] = 69, ["ahoge"] = 47,
        ["eyes"] = 92, ["wink"] = 5, ["pupil"] = 60, ["eyebrows"] = 61, ["mouth"] = 202, ["blush"] = 10,
        ["glasses"] = 52, ["accessory"] = 104, ["hat"] = 117, ["other"] = 38,
        ["shirt"] = 100, ["sleeves"] = 67, ["pants"] = 54, ["belt"] = 66, ["glove"] = 36, ["shoe"] = 55,
        ["cape"] = 40, ["scarf"] = 76, ["wings"] = 31, ["tail"] = 65, ["weapon"] = 188, ["shield"] = 25,
    };

    /// <summary>From this frame on, hair is the boys'.</summary>
    public const int FirstBoy = 201;

    /// <summary>The frames that a player can choose: the girls' hair ends well before the boys' begins.</summary>
    public static IEnumerable<int> Frames(string kind)
    {
        var lastGirl = kind switch { "fronthair" => 155, "rearhair" => 127, _ => FirstBoy };
        return Enumerable.Range(1, Kinds[kind]).Where(frame => frame <= lastGirl || frame >= FirstBoy);
    }

    public bool StaysUpright(int weapon) => weapons.StaysUpright(Style("weapon", weapon));

    /// <summary>The frame on which a part lies: "pants/2" for "pants/2-thigh".</summary>
    public static string Frame(string part) => part.Split('-')[0];

    public Part? Find(string name) => parts.GetValueOrDefault(name);
}

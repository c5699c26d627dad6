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

    /// <summary>What a thing is called here that a character wears: gloves are drawn one by one, and any weapon also hangs on a back.</summary>
    public static string CategoryOf(string attribute) =>
        attribute switch { "gloves" => "glove", "shoes" => "shoe", "backweapon" => "weapon", _ => attribute };

    static readonly Dictionary<string, PartCategory> chosen =
        PartCategory.All.DistinctBy(part => CategoryOf(part.Name)).ToDictionary(part => CategoryOf(part.Name));

    /// <summary>The last frame of each category: of those that the table has, and of three more.</summary>
    public static readonly Dictionary<string, int> LastFrames =
        new(chosen.Select(category => KeyValuePair.Create(category.Key, category.Value.Highest)))
        {
            ["headskin"] = 5, ["wink"] = 5, ["blush"] = PartCategory.HighestBlush,
        };

    /// <summary>The frames that a player can choose: the girls' hair ends well before the boys' begins.</summary>
    public static IEnumerable<int> Frames(string category)
    {
        int girls = chosen.GetValueOrDefault(category)?.HighestForGirls ?? 0;
        return Enumerable.Range(1, LastFrames[category]).Where(frame => girls == 0 || frame <= girls || frame >= PartCategory.FirstBoysHair);
    }

    public bool StaysUpright(int weapon) => weapons.StaysUpright(Style("weapon", weapon));

    /// <summary>The frame on which a part lies: "pants/2" for "pants/2-thigh".</summary>
    public static string Frame(string part) => part.Split('-')[0];

    public Part? Find(string name) => parts.GetValueOrDefault(name);
}

namespace Plumiver.Game;

/// <summary>The shape in which a setting is saved.</summary>
enum SettingKind
{
    /// <summary>A colour code or the "1" of a switch; empty while there is none.</summary>
    Text,

    /// <summary>One adjustment, for both sides.</summary>
    Whole,

    /// <summary>An adjustment for "left" and one for "right".</summary>
    Sides,

    /// <summary>Adjustments for "both", "left" and "right".</summary>
    WholeAndSides,
}

/// <summary>One of the 62 things that a character has beside its record: an outline, an adjustment, a fit, a switch.</summary>
sealed class SettingKey
{
    const string AccessoriesOffPrefix = "morloHairAccOffV1_";
    const string OutlinePrefix = "morloLineV3_";
    const int MostInSet = 128;

    /// <summary>The parts that are adjusted as a whole. The others are the picture categories 18 to 23, in this order.</summary>
    public static readonly string[]
        HairItems = ["rearhair", "backhair", "fronthair", "ponytail", "ahoge"],
        OtherItems = ["hat", "other", "scarf", "cape", "wings", "tail"];

    /// <summary>Share codes hold a setting by its place here, so the order must never change.</summary>
    public static readonly SettingKey[] All = [.. Table().Select((row, index) => new SettingKey(index, row.Prefix, row.Kind))];

    static IEnumerable<(string Prefix, SettingKind Kind)> Table() =>
    [
        ("morloBrowFill", SettingKind.Text),
        ("morloBrowTransformV1_", SettingKind.Whole),
        ("morloBrowSidesV1_", SettingKind.Sides),
        .. ColourRow.All.Select(row => ($"{OutlinePrefix}{row.id}_", SettingKind.Text)),
        .. AdjustedItems().Select(item => (AdjustPrefix(item), SettingKind.WholeAndSides)),
        (AccessoriesOffPrefix, SettingKind.Text),
    ];

    static IEnumerable<string> AdjustedItems() =>
    [
        "mouth", "eyes", "rearhair", "fronthair", "backhair", "ponytail", "ahoge", .. OtherItems,
        .. PictureCategory.All.Where(IsFitted).SelectMany(category => category.Points).Select(point => FitItem(point.Category, point.Index)),
        "iris",
    ];

    static readonly Dictionary<string, SettingKey> byPrefix = All.ToDictionary(key => key.Prefix);

    public static readonly SettingKey
        BrowFill = All[0], BrowGroup = All[1], BrowSides = All[2],
        Mouth = Adjust("mouth")!, Eyes = Adjust("eyes")!, Iris = Adjust("iris")!,
        HairAccessoriesOff = byPrefix[AccessoriesOffPrefix];

    // slot 0 is unused, so that the number of a slot is its index
    readonly string[] keys;

    SettingKey(int index, string prefix, SettingKind kind)
    {
        Index = index;
        Prefix = prefix;
        Kind = kind;
        Bit = index < MostInSet ? UInt128.One << index : throw new ArgumentException($"{prefix}: a set of settings has room for {MostInSet}");
        keys = [.. Enumerable.Range(0, CharacterRecord.Scratch + 1).Select(slot => $"{prefix}{slot}")];
    }

    public int Index { get; }
    public string Prefix { get; }
    public SettingKind Kind { get; }

    /// <summary>Stands for this setting in a set of them.</summary>
    public UInt128 Bit { get; }

    /// <summary>The name of the main timeline's member, which is its key in the save store too.</summary>
    public string Key(int slot) => keys[slot];

    // ---- finding a key ----

    public static SettingKey? Find(string prefix) => byPrefix.GetValueOrDefault(prefix);
    public static SettingKey Outline(string row) => byPrefix[$"{OutlinePrefix}{row}_"];

    /// <summary>The adjustments of "eyes", "hat", "asset12_1" and so on; null for what can't be adjusted.</summary>
    public static SettingKey? Adjust(string item) => Find(AdjustPrefix(item));

    /// <summary>The fit of the built-in item at an attach point of the picture categories 10 to 26.</summary>
    public static SettingKey? Fit(int category, int attach) => Adjust(FitItem(category, attach));

    public static string FitItem(int category, int attach) =>
        category is >= 18 and <= 23 ? OtherItems[category - 18] : $"asset{category}_{attach}";

    /// <summary>Whether each attach point has a fit of its own: glasses, face accessory, clothes and what is held.</summary>
    public static bool IsFitted(PictureCategory category) => category.FitsBuiltIn && category.Part!.Tab != Tab.Other;

    public static string AdjustPrefix(string item) =>
        $"morlo{(OtherItems.Contains(item) ? "Other" : HairItems.Contains(item) ? "Hair" : "Face")}AdjustV1_{item}_";

    // ---- its values ----

    /// <summary>The adjustments in any value: what is missing or malformed is neutral.</summary>
    public Adjustments Read(Value saved)
    {
        if (Kind == SettingKind.Whole) return Adjustments.Neutral with { Both = Adjustment.Read(saved) };

        var read = Adjustments.Neutral;
        if (saved.Object is not { } records) return read;
        foreach (var side in SavedSides) read = read.With(side, Adjustment.Read(records[Adjustments.SideNames[(int)side]]));
        return read;
    }

    /// <summary>The adjustments as they are saved under this key.</summary>
    public AsPlain Write(Adjustments adjustments)
    {
        if (Kind == SettingKind.Whole) return adjustments.Both.ToScript();

        var records = new AsPlain();
        foreach (var side in SavedSides) records[Adjustments.SideNames[(int)side]] = adjustments[side].ToScript();
        return records;
    }

    Side[] SavedSides => Kind == SettingKind.Sides ? [Side.Left, Side.Right] : [Side.Both, Side.Left, Side.Right];

    /// <summary>Whether a value changes nothing about the character, so that a share code leaves it out.</summary>
    public bool IsDefault(Value saved) => Kind == SettingKind.Text ? saved.IsNothing || saved.Same("") : Read(saved).IsNeutral;

    /// <summary>Whether a value from outside is of this setting's kind. Members may be missing.</summary>
    public bool Accepts(Value value) => Kind switch
    {
        SettingKind.Text => value.IsText,
        SettingKind.Whole => value.Is(out AsPlain? _) && Adjustment.IsWellFormed(value),
        _ => value.Is(out AsPlain? records) && Adjustments.SideNames.All(side => Adjustment.IsWellFormed(records[side])),
    };

    /// <summary>A copy with all members in place, that shares nothing with the value.</summary>
    public Value Normal(Value saved)
    {
        if (Kind == SettingKind.Text) return saved.Text ?? "";

        // the base character's eyes are hidden for as long as they are those that the record names
        var normal = Write(Read(saved));
        foreach (string name in (ReadOnlySpan<string>)["baseEyes", "basePupil"])
            if (saved.Object?[name] is { IsNumeric: true } item) normal[name] = item;
        return normal;
    }
}

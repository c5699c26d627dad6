namespace Plumiver.Game;

/// <summary>A part that the adjust window edits, and what the window says about it.</summary>
/// <param name="Accusative">What follows "Настроить: ".</param>
/// <param name="Sides">From left to right: each side with its button's label and its name in the status line.</param>
/// <param name="Reset">The label that resets the whole, and <paramref name="ResetSide"/> that for one side.</param>
sealed record AdjustItem(string Name, string Title, string Accusative, (Side Side, string Label, string Status)[] Sides,
    string Reset, string ResetSide = "")
{
    public const string Eyebrows = "eyebrows", Eyes = "eyes", Iris = "iris", Mouth = "mouth";

    /// <summary>Before the number of a picture category: the fit panel adjusts that item, not this window.</summary>
    const string FitPrefix = "cat:";

    public static readonly AdjustItem[] All =
    [
        new(Eyebrows, "Eyebrows — Брови", "брови", Pair("Левая бровь", "Обе брови", "Правая бровь"), "Сбросить обе", "Сбросить выбранную"),
        new(Eyes, "Eyes — Глаза", "глаза", Pair("Левый глаз", "Оба глаза", "Правый глаз"), "Сбросить оба", "Сбросить выбранный"),
        new(Iris, "Iris — Радужка", "радужку",
            [(Side.Left, "Левая", "Левая радужка"), (Side.Both, "Обе", "Обе радужки"), (Side.Right, "Правая", "Правая радужка")],
            "Сбросить обе", "Сбросить выбранную"),
        new(Mouth, "Mouth — Рот", "рот", [(Side.Both, "Рот", "")], "Сбросить рот"),

        Whole("rearhair", "Rear Hair — Основа", "основу волос"),
        Whole("backhair", "Back Hair — Сзади", "задние волосы"),
        Whole("fronthair", "Front Hair — Чёлка", "чёлку"),
        Whole("ponytail", "Ponytail — Хвосты", "хвосты"),
        Whole("ahoge", "Hair Tip — Прядь", "прядь"),

        // these open the fit panel; only their names are used
        Whole("hat", "Hat — Головной убор", "Головной убор"),
        Whole("other", "Other — Украшение", "Украшение"),
        Whole("scarf", "Scarf — Шарф", "Шарф"),
        Whole("cape", "Cape — Плащ", "Плащ"),
        Whole("wings", "Wings — Крылья", "Крылья"),
        Whole("tail", "Tail — Хвост", "Хвост"),
    ];

    static (Side, string, string)[] Pair(string left, string both, string right) =>
        [(Side.Left, left, left), (Side.Both, both, both), (Side.Right, right, right)];

    static AdjustItem Whole(string name, string title, string accusative) =>
        new(name, title, accusative, [(Side.Both, "Вся деталь", "")], "Сбросить деталь");

    public bool IsHair => SettingKey.HairItems.Contains(Name);

    /// <summary>From the figure down to the clip that holds it.</summary>
    public string[] Path => PartPainter.PathOf(Name == Iris ? Eyes : Name);

    /// <summary>Where the adjustment of a side is kept. The eyebrows keep that of both apart from those of each.</summary>
    public SettingKey KeyOf(Side side) =>
        Name != Eyebrows ? SettingKey.Adjust(Name)! : side == Side.Both ? SettingKey.BrowGroup : SettingKey.BrowSides;

    public static AdjustItem? Find(string? name) => Array.Find(All, item => item.Name == name);

    /// <summary>What the adjust button of a colour row stands for.</summary>
    public static string NameFor(ColourRow row) =>
        row.id == "pupil" ? Iris : SettingKey.IsFitted(row.Category!) ? FitPrefix + row.Category!.Number : row.id;

    /// <summary>The category whose fit panel a button opens; null for those that open the window.</summary>
    public static PictureCategory? FittedBy(string name) =>
        name.StartsWith(FitPrefix, StringComparison.Ordinal) && int.TryParse(name.AsSpan(FitPrefix.Length), out int number)
            ? PictureCategory.Of(number)
            : SettingKey.OtherItems.Contains(name) ? PictureCategory.Named(name) : null;

    public static string AccusativeOf(string name) => Find(name)?.Accusative ?? FittedBy(name)?.FitLabel ?? All[0].Accusative;
}

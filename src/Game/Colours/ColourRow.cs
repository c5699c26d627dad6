namespace Plumiver.Game;

/// <summary>The colours that one item can have. Scripts and chips know them by these texts.</summary>
static class ChipKind
{
    /// <summary>The second colour of the hair is its fade; tips and accessory belong to the hair alone.</summary>
    public const string Base = "base", Alt = "alt", Tips = "tips", Accessory = "acc", Line = "line";
}

/// <summary>One item that the colour tools colour: its fields, its controls on the tab, and the clips that take its outline.</summary>
[Script]
sealed partial class ColourRow : AsObject
{
    /// <summary>The frames of the customisation screen that have rows.</summary>
    public const int BodyFrame = 7, HairFrame = 11, FaceFrame = 16, ClothesFrame = 21, OtherFrame = 26, WeaponFrame = 31;

    public static readonly ColourRow
        Skin = new(BodyFrame, "skin", "Тело", "{body,head.head,shoulder,backshoulder,handx,backhand,thigh,backthigh,foot,backfoot}.skinc")
        {
            prop = "skincolor", alt = "skincolor", DerivedOutline = "skinoutline",
        },
        Hair = new(HairFrame, "hair", "Волосы", "head.head.{fronthair,rearhair,ahoge} backhair.backhair.{backhair,ponytail}")
        {
            prop = "haircolor", alt = "haircolorfade", DerivedOutline = "hairoutline",
        },
        Eyebrows = new(FaceFrame, "eyebrows", "Брови") { prop = "morloBrowFill", alt = "morloBrowFill" };

    /// <summary>Share codes number their settings by this order, so it must never change.</summary>
    public static readonly ColourRow[] All =
    [
        Skin,
        Hair,

        new(FaceFrame, "eyes", "Глаза", "head.head.eyes.{eye1,eye2,wink1,wink2}") { DerivedOutline = "eye1outline" },
        new(FaceFrame, "pupil", "Зрачки") { DerivedOutline = "pupil1outline" },
        new(FaceFrame, "glasses", "Очки"),
        new(FaceFrame, "accessory", "Аксессуар лица"),
        Eyebrows,
        new(FaceFrame, "mouth", "Рот"),

        new(ClothesFrame, "shirt", "Shirt"),
        new(ClothesFrame, "sleeves", "Sleeves"),
        new(ClothesFrame, "pants", "Pants"),
        new(ClothesFrame, "belt", "Belt"),
        new(ClothesFrame, "gloves", "Gloves"),
        new(ClothesFrame, "shoes", "Shoes"),

        new(OtherFrame, "hat", "Hat"),
        new(OtherFrame, "other", "Other"),
        new(OtherFrame, "scarf", "Scarf"),
        new(OtherFrame, "cape", "Cape"),
        new(OtherFrame, "wings", "Wings"),
        new(OtherFrame, "tail", "Tail"),

        new(WeaponFrame, "weapon", "Weapon"),
        new(WeaponFrame, "backweapon", "Back Weapon"),
        new(WeaponFrame, "shield", "Shield"),
    ];

    /// <param name="paths">For a row whose clips are not the attach points of its part.</param>
    ColourRow(int frame, string id, string label, string? paths = null)
    {
        Frame = frame;
        this.id = id;
        this.label = label;
        Category = PictureCategory.Named(id);
        Paths = paths == null ? [.. Category!.Points.Select(point => point.Path)] : [.. Names.Expand(paths).Select(path => path.Split('.'))];

        if (Part?.Swatches is not [var first, var second]) return;
        prop = first.Name;
        alt = second.Name;
        bt1 = ButtonOf(first);
        bt2 = ButtonOf(second);

        static string ButtonOf(CharacterAttribute colour) => ColourChoice.All.First(choice => choice.Attribute == colour).Button;
    }

    public string id { get; }

    /// <summary>What the palette calls the item.</summary>
    public string label { get; }

    /// <summary>The first and the second colour, as the names of their fields begin. The mouth has neither.</summary>
    public string? prop { get; private init; }
    public string? alt { get; private init; }
    public bool lineOnly => prop == null;

    /// <summary>The clip of the row on its tab, its two colour buttons and their own handlers; null where it has none.</summary>
    public string? row => Part?.RowClip;
    public string? bt1 { get; }
    public string? bt2 { get; }
    public string? fn1 => bt1 == null ? null : bt1 + "x";
    public string? fn2 => bt2 == null ? null : bt2 + "x";

    public AsArray paths => [.. Paths.Select(path => AsArray.Of([.. path]))];

    public int Frame { get; }

    /// <summary>From the figure down to each clip of the item, name by name.</summary>
    public string[][] Paths { get; }

    /// <summary>What is chosen in this row; null for skin and hair.</summary>
    public PictureCategory? Category { get; }
    public PartCategory? Part => Category?.Part;

    /// <summary>For an item whose outline follows its colour unless the player chooses one: the field that holds that outline.</summary>
    public string? DerivedOutline { get; private init; }

    /// <summary>Where a slot keeps the outline that the player chose.</summary>
    public SettingKey Outline => field ??= SettingKey.Outline(id);

    public static ColourRow? Find(string? id) => Array.Find(All, row => row.id == id);
    public static ColourRow[] On(int frame) => Array.FindAll(All, row => row.Frame == frame);

    /// <summary>How the name of the field begins that a chip edits. Mind the hair: its "alt" field holds the tips.</summary>
    public string? Field(string kind) => kind switch
    {
        ChipKind.Base => prop,
        ChipKind.Tips when this == Hair => "haircoloralt",
        ChipKind.Accessory when this == Hair => "haircoloracc",
        _ => alt,
    };
}

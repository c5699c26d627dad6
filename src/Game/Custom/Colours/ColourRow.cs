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
        Eyebrows = new(FaceFrame, "eyebrows", "Брови", "head.head.eyebrows") { prop = "morloBrowFill", alt = "morloBrowFill" };

    /// <summary>Share codes number their settings by this order, and fits by the order of the paths: neither may change.</summary>
    public static readonly ColourRow[] All =
    [
        Skin,
        Hair,

        new(FaceFrame, "eyes", "Глаза", "head.head.eyes.{eye1,eye2,wink1,wink2}") { DerivedOutline = "eye1outline" },
        new(FaceFrame, "pupil", "Зрачки", "head.head.eyes.{eye1,eye2}.pupil") { DerivedOutline = "pupil1outline" },
        new(FaceFrame, "glasses", "Очки", "head.head.glasses"),
        new(FaceFrame, "accessory", "Аксессуар лица", "head.head.accessory"),
        Eyebrows,
        new(FaceFrame, "mouth", "Рот", "head.head.mouth"),

        new(ClothesFrame, "shirt", "Shirt", "{body,belt}.shirt"),
        new(ClothesFrame, "sleeves", "Sleeves", "{shoulder,backshoulder,handx,backhand}.sleeves"),
        new(ClothesFrame, "pants", "Pants", "thigh backthigh {foot,backfoot,body}.pants"),
        new(ClothesFrame, "belt", "Belt", "belt.belt"),
        new(ClothesFrame, "gloves", "Gloves", "{handx,backhand}.glove"),
        new(ClothesFrame, "shoes", "Shoes", "{foot,backfoot}.shoe"),

        new(OtherFrame, "hat", "Hat", "head.head.hat"),
        new(OtherFrame, "other", "Other", "head.head.other"),
        new(OtherFrame, "scarf", "Scarf", "scarf"),
        new(OtherFrame, "cape", "Cape", "cape"),
        new(OtherFrame, "wings", "Wings", "wings"),
        new(OtherFrame, "tail", "Tail", "tail"),

        new(WeaponFrame, "weapon", "Weapon", "weapon"),
        new(WeaponFrame, "backweapon", "Back Weapon", "backweapon"),
        new(WeaponFrame, "shield", "Shield", "shield"),
    ];

    ColourRow(int frame, string id, string label, string paths)
    {
        Frame = frame;
        this.id = id;
        this.label = label;
        Paths = [.. Names.Expand(paths).Select(path => path.Split('.'))];

        Part = Array.Find(PartCategory.All, part => part.Name == id);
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
    public PartCategory? Part { get; }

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

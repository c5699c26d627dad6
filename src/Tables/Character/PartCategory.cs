namespace Plumiver.Tables;

/// <summary>The tabs of the customisation box, by the numbers that <c>custompage</c> holds.</summary>
enum Tab { Closed = 1, Presets, Body, Hair, Face, Clothes, Other, Weapon, Profile }

/// <summary>
/// One thing of which a character wears a choice, from rear hair to shield: how far the choice goes, what the
/// customisation box calls it, and how a preview of it is painted.
/// </summary>
/// <param name="Number">Its number in the item picker, and the frame on which a preview box shows it.</param>
/// <param name="Name">The attribute of the character; 0 is "none" where there is one.</param>
/// <param name="Label">What its row is called.</param>
/// <param name="Step">What <c>holddown</c> is while its left arrow is held; one more for the right arrow.</param>
/// <param name="Highest">The last item. Hair goes on at 201 after the last girl's style.</param>
sealed record PartCategory(int Number, string Name, string Label, Tab Tab, int Step, int Highest)
{
    public const int FirstBoysHair = 201;

    /// <summary>Blush is chosen with the face, and has no row of its own.</summary>
    public const int HighestBlush = 10;

    const string HairColours = "c1=cx1 c2=cx2 ";

    /// <summary>All of them, by their numbers: <c>All[0]</c> is number 1.</summary>
    public static readonly PartCategory[] All =
    [
        new(1, "rearhair", "Rear Hair", Tab.Hair, 4, 264) { HighestForGirls = 127, Colours = HairColours + "c4=cx4 c5=cx5" },
        new(2, "fronthair", "Front Hair", Tab.Hair, 2, 309) { HighestForGirls = 155, Colours = HairColours + "c3=cx3 c5=cx5" },
        new(3, "backhair", "Back Hair", Tab.Hair, 6, 83) { Colours = HairColours + "c4=cx4 c5=cx5" },
        new(4, "ponytail", "Ponytail", Tab.Hair, 8, 69) { Colours = HairColours + "c4=cx4 c5=cx5" },
        new(5, "ahoge", "Hair Tip", Tab.Hair, 10, 47) { Colours = HairColours + "c5=cx5" },

        // the layers of the eyes lie deeper: whoever shows them paints them
        new(6, "eyes", "Eyes", Tab.Face, 12, 92) { CanBeNone = false, Swatches = Pair("eye1color", "eye2color"), FirstSwatch = 1 },
        new(7, "pupil", "Pupils", Tab.Face, 46, 60)
        {
            Colours = "c1=pupil1c1 c2=pupil1c2", Swatches = Pair("pupil1color", "pupil2color"), FirstSwatch = 3,
        },
        new(8, "mouth", "Mouth", Tab.Face, 16, 202),
        new(9, "eyebrows", "Eyebrows", Tab.Face, 14, 61),
        Cloth(10, "glasses", "Glasses", Tab.Face, 18, 52, 5),
        Cloth(11, "accessory", "Accessory", Tab.Face, 20, 104, 7) with { RowClip = "accx" },

        Cloth(12, "shirt", "Shirt", Tab.Clothes, 22, 100, 1) with { CanBeNone = false, Pieces = 2 },
        Cloth(13, "sleeves", "Sleeves", Tab.Clothes, 32, 67, 3) with { Pieces = 2 },
        Cloth(14, "pants", "Pants", Tab.Clothes, 24, 54, 11) with { CanBeNone = false, Pieces = 5 },
        Cloth(15, "belt", "Belt", Tab.Clothes, 26, 66, 5),
        Cloth(16, "gloves", "Gloves", Tab.Clothes, 28, 36, 7) with { Pieces = 2 },
        Cloth(17, "shoes", "Shoes", Tab.Clothes, 30, 55, 9),

        Cloth(18, "hat", "Hat", Tab.Other, 34, 117, 1),
        Cloth(19, "other", "Other", Tab.Other, 36, 38, 3) with { Title = "Other - Head Accessory" },
        Cloth(20, "scarf", "Scarf", Tab.Other, 38, 76, 5),
        Cloth(21, "cape", "Cape", Tab.Other, 40, 40, 7),
        Cloth(22, "wings", "Wings", Tab.Other, 42, 31, 9),
        Cloth(23, "tail", "Tail", Tab.Other, 44, 65, 11),

        Cloth(24, "weapon", "Front Prop", Tab.Weapon, 48, 188, 1) with { Title = "Weapon - Front Weapon", NameInBox = "frontweapon" },
        Cloth(25, "backweapon", "Back Prop", Tab.Weapon, 50, 188, 3) with { Title = "Weapon - Back Weapon" },
        Cloth(26, "shield", "Shield", Tab.Weapon, 52, 25, 5),
    ];

    /// <summary>The last style before those that begin at 201; 0 for everything but front and rear hair.</summary>
    public int HighestForGirls { get; init; }

    /// <summary>Whether a character can go without: item 0.</summary>
    public bool CanBeNone { get; init; } = true;
    public int Lowest => CanBeNone ? 0 : 1;

    /// <summary>How many clips a preview is made of.</summary>
    public int Pieces { get => PieceClips.Length; init => PieceClips = [.. Enumerable.Range(1, value).Select(Piece)]; }

    /// <summary>Their names: "itemx", "itemx2" and so on.</summary>
    public string[] PieceClips { get; private init; } = [Piece(1)];

    /// <summary>The two colours that a player gives it, as the boxes of its row show them; none for hair, mouth and eyebrows.</summary>
    public CharacterAttribute[] Swatches { get; private init; } = [];

    /// <summary>Which of the tab's scratch colours, <c>colordisplay1</c> to 12, paints the first box.</summary>
    public int FirstSwatch { get; init; }

    /// <summary>The colours of a preview's layers, as "layer=colour".</summary>
    string Colours
    {
        init => Layers = [.. value.Split(' ').Select(pair => pair.Split('=')).Select(pair => (pair[0], pair[1]))];
    }

    /// <summary>The layers of each piece, each with the field of its colour.</summary>
    public (string Layer, string Colour)[] Layers { get; private init; } = [];

    public CharacterAttribute Attribute { get; } = CharacterRecord.Named(Name);

    /// <summary>What the item picker is headed with.</summary>
    public string Title { get; init; } = $"{(Tab == Tab.Hair ? "Hairstyle" : Tab)} - {Label}";

    // ---- members of the main timeline and of the customisation box ---------------------------------------

    /// <summary>Where the main timeline keeps the last item.</summary>
    public string HighestField => HighestForGirls > 0 ? $"max{Name}male" : $"max{Name}";
    public string HighestForGirlsField => $"max{Name}female";

    /// <summary>What the names of its buttons and texts are made of.</summary>
    public string NameInBox { get; init => (field, RowClip, TextField) = (value, value + "x", value + "txt"); } = Name;

    /// <summary>Its row, which shows a pressed arrow on frames 2 and 3.</summary>
    public string RowClip { get; init; } = Name + "x";

    public string TextField { get; private init; } = Name + "txt";
    public string PreviewClip { get; } = Name + "show";

    /// <summary>The frame of the preview. Rows with colours use a smaller box, which leaves out mouth and eyebrows.</summary>
    public int PreviewFrame => Swatches.Length == 0 ? Number : Number - (Number > 9 ? 7 : 5);

    /// <summary>The category of that number, or null.</summary>
    public static PartCategory? Of(Value number) => Place.Among(All.Length, number) is { } n ? All[n - 1] : null;

    public static string Piece(int n) => n == 1 ? "itemx" : $"itemx{n}";

    static PartCategory Cloth(int number, string name, string label, Tab tab, int step, int highest, int firstSwatch) =>
        new(number, name, label, tab, step, highest)
        {
            Colours = $"c1={name}c1 c3={name}c3", Swatches = Pair($"{name}color", $"{name}coloralt"), FirstSwatch = firstSwatch,
        };

    static CharacterAttribute[] Pair(string first, string second) => [CharacterRecord.Named(first), CharacterRecord.Named(second)];
}

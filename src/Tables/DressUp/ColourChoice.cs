namespace Plumiver.Tables;

/// <summary>A colour of the character that the player may choose in the colour box.</summary>
/// <param name="Code">What <c>choosecolor</c> is meanwhile.</param>
/// <param name="Name">The attribute of the character.</param>
/// <param name="IndexField">Where the main timeline keeps the number of the swatch that was chosen last.</param>
/// <param name="Button">The button of the customisation box that opens the choice.</param>
sealed record ColourChoice(int Code, string Name, string IndexField, string Button)
{
    public const int Closed = 1;

    const int Skin = 2, Streaks = 4, FirstPair = 9, Tips = 43, Ornament = 44;

    // the parts with two colours each, in the order of their codes
    static readonly string[] pairs =
    [
        "glasses", "accessory", "shirt", "pants", "belt", "gloves", "shoes", "sleeves", "hat", "other", "scarf", "cape", "wings", "tail",
        "weapon", "backweapon", "shield",
    ];

    /// <summary>All choices, from code 2 on.</summary>
    public static readonly ColourChoice[] All =
    [
        new(Skin, "skincolor", "skincoloron", "skincolorbt"),
        new(3, "haircolor", "haircoloron", "haircolorbt"),
        new(Streaks, "haircoloralt", "haircoloralton", "haircoloraltbt"),

        // the left one of a pair takes the right one along
        new(5, "eye1color", "eyecoloron", "lefteyecolorbt") { Twin = "eye2color" },
        new(6, "eye2color", "eyecoloralton", "righteyecolorbt"),
        new(7, "pupil1color", "pupilcoloron", "leftpupilcolorbt") { Twin = "pupil2color", NeededPart = "pupil" },
        new(8, "pupil2color", "pupilcoloralton", "rightpupilcolorbt") { NeededPart = "pupil" },

        .. pairs.SelectMany((part, i) => new[] { Cloth(part, FirstPair + 2 * i, "", 1), Cloth(part, FirstPair + 2 * i + 1, "alt", 2) }),
        new(Tips, "haircolorfade", "haircolorfadeon", "fadehaircolorbt"),
        new(Ornament, "haircoloracc", "haircoloraccon", "acchaircolorbt"),
    ];

    /// <summary>The choice of that code, or null.</summary>
    public static ColourChoice? Of(Value code) => Place.Among(All.Length, code.Number - Closed) is { } n ? All[n - 1] : null;

    public CharacterAttribute Attribute { get; } = CharacterRecord.Named(Name);

    /// <summary>A second attribute that takes the same colour, or null.</summary>
    public string? Twin { get; init; }

    /// <summary>The part that the character must wear for the button to do something, or null.</summary>
    public string? NeededPart { get; init; }

    public bool IsSkin => Code == Skin;

    /// <summary>Streaks and tips of the hair: a character can go without.</summary>
    public bool CanBeRemoved => Code is Streaks or Tips;

    public Palette Palette => IsSkin ? Palette.Skin : Palette.Main;

    /// <summary>How many swatches there are to choose from.</summary>
    public int Swatches => IsSkin ? 50 : 120;

    /// <summary>The index while no swatch is chosen.</summary>
    public int NoSwatch => Swatches + 1;

    /// <summary>The frame of the colour box with those swatches.</summary>
    public int BoxFrame => IsSkin ? 3 : 2;

    static ColourChoice Cloth(string part, int code, string alt, int button) =>
        new(code, $"{part}color{alt}", $"{part}color{alt}on", $"{(part == "weapon" ? "frontweapon" : part)}colorbt{button}")
        {
            // sleeves hang on the shirt
            Twin = part == "shirt" ? $"sleevescolor{alt}" : null,
            NeededPart = part == "sleeves" ? "shirt" : part,
        };
}

namespace Plumiver.Game;

/// <summary>One clip of a figure: where it hangs, which attribute is its frame, and which colours its layers take.</summary>
/// <param name="Path">From the figure down, name by name.</param>
/// <param name="Frame">The attribute whose value is the clip's frame, or null.</param>
/// <param name="Hides">The attribute that hides the clip when it is 0, or null.</param>
/// <param name="Layers">The clip's children to colour, each with the name of its colour.</param>
/// <param name="Aside">For an eye, the frame on which it looks aside.</param>
sealed record FigurePart(string[] Path, CharacterAttribute? Frame, CharacterAttribute? Hides, (string Layer, string Colour)[] Layers, int Aside = 0)
{
    /// <summary>All parts, from the head down: a clip's frame is set before its children are reached.</summary>
    public static readonly FigurePart[] All =
    [
        new("head.head", "head"),
        new("head.head.skinc", "chin", layers: Skin),
        new("backhair.backhair", "head"),    // follows the shape of the head
        Hair("head.head.fronthair", "fronthair", "c3=cx3 c5=cx5"),
        Hair("head.head.rearhair", "rearhair", "c4=cx4 c5=cx5"),
        Hair("head.head.ahoge", "ahoge", "c5=cx5"),
        Hair("backhair.backhair.backhair", "backhair", "c4=cx4 c5=cx5"),
        Hair("backhair.backhair.ponytail", "ponytail", "c4=cx4 c5=cx5"),

        new("head.head.eyes", "eyes"),
        Eye(1),
        Eye(2),
        new("head.head.eyes.eye1.pupil", "pupil", "pupil", "c1=pupil1c1 c2=pupil1c2"),
        new("head.head.eyes.eye2.pupil", "pupil", "pupil", "c1=pupil2c1 c2=pupil2c2"),
        new("head.head.eyebrows", "eyebrows", "eyebrows", "c1=cx1"),
        new("head.head.mouth", "mouth", "mouth"),
        new("head.head.blush", "blush", "blush"),
        Worn("head.head.glasses", "glasses"),
        Worn("head.head.accessory", "accessory"),
        Worn("head.head.hat", "hat"),
        Worn("head.head.other", "other"),

        Worn("shoulder.sleeves", "sleeves"),
        Worn("backshoulder.sleeves", "sleeves"),
        Worn("handx.sleeves", "sleeves"),
        Worn("backhand.sleeves", "sleeves"),
        Worn("handx.glove", "gloves"),
        Worn("backhand.glove", "gloves"),
        Dressed("body.shirt", "shirt"),
        Dressed("belt.shirt", "shirt"),
        Worn("belt.belt", "belt"),
        Dressed("body.pants", "pants"),
        Dressed("thigh", "pants"),
        Dressed("backthigh", "pants"),
        Dressed("foot.pants", "pants"),
        Dressed("backfoot.pants", "pants"),
        Worn("foot.shoe", "shoes"),
        Worn("backfoot.shoe", "shoes"),

        Worn("cape", "cape"),
        Worn("scarf", "scarf"),
        new("wings", hides: "wings"),
        Dressed("wings.wing1", "wings"),
        Dressed("wings.wing2", "wings"),
        Worn("tail", "tail"),
        Dressed("weapon", "weapon"),    // a pose that holds something shows it without a weapon, too
        Worn("backweapon", "backweapon"),
        Worn("shield", "shield"),

        .. "body shoulder backshoulder handx backhand thigh foot backthigh backfoot".Split(' ').Select(limb => new FigurePart(limb + ".skinc", layers: Skin)),
    ];

    const string Skin = "c1=skinc1 c2=skinc2";

    FigurePart(string path, string? frame = null, string? hides = null, string layers = "")
        : this(path.Split('.'), CharacterRecord.Find(frame), CharacterRecord.Find(hides), Pairs(layers))
    {
    }

    static FigurePart Hair(string path, string attribute, string more) => new(path, attribute, attribute, "c1=cx1 c2=cx2 " + more);
    static FigurePart Eye(int n) => new($"head.head.eyes.eye{n}", "eyecam", layers: $"c1=eye{n}c1 c2=eye{n}c2") { Aside = n + 1 };

    /// <summary>A piece that can be taken off.</summary>
    static FigurePart Worn(string path, string attribute) => new(path, attribute, attribute, Cloth(attribute));

    /// <summary>A piece that is always there.</summary>
    static FigurePart Dressed(string path, string attribute) => new(path, attribute, layers: Cloth(attribute));

    static string Cloth(string attribute) => $"c1={attribute}c1 c3={attribute}c3";

    static (string, string)[] Pairs(string layers) =>
        [.. layers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(l => l.Split('=')).Select(l => (l[0], l[1]))];
}

/// <summary>A colour of a figure: the field that holds it while it is laid on, and where it comes from.</summary>
/// <param name="Source">An attribute of the record.</param>
/// <param name="Outline">The field for the outline of that colour, when this is the line and not the area.</param>
sealed record FigureColour(string Field, CharacterAttribute Source, string? Outline = null)
{
    static readonly string[] clothes =
    [
        "glasses", "accessory", "shirt", "sleeves", "pants", "belt", "gloves", "shoes", "hat", "other", "cape", "scarf", "wings", "tail",
        "weapon", "backweapon", "shield",
    ];

    public static readonly FigureColour[] All =
    [
        new("skinc1", "skincolor"), new("skinc2", "skincolor", "skinoutline"),
        new("cx1", "haircolor"), new("cx2", "haircolor", "hairoutline"),
        new("cx3", "haircoloralt"), new("cx4", "haircoloracc"), new("cx5", "haircolorfade"),
        .. "eye1 eye2 pupil1 pupil2".Split(' ').SelectMany(eye => new FigureColour[]
            { new($"{eye}c1", $"{eye}color"), new($"{eye}c2", $"{eye}color", $"{eye}outline") }),
        .. clothes.SelectMany(part => new FigureColour[] { new($"{part}c1", $"{part}color"), new($"{part}c3", $"{part}coloralt") }),
    ];

    FigureColour(string field, string source, string? outline = null) : this(field, CharacterRecord.Named(source), outline)
    {
    }
}

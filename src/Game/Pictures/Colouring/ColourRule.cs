namespace Plumiver.Game;

/// <summary>A colour of a picture, and the one that the player wants in its place.</summary>
readonly record struct ColourRule(uint From, uint To)
{
    /// <summary>The outline is looked for among so many of the most frequent colours.</summary>
    const int LineCandidates = 24;

    public bool Changes => From != To;

    /// <summary>Rules for body, outline and accent that change nothing yet; all black while the picture is not decoded.</summary>
    /// <param name="ranked">The picture's colours, the most frequent first.</param>
    public static ColourRule[] Defaults(CommonColour[]? ranked)
    {
        if (ranked == null) return new ColourRule[3];
        if (ranked.Length == 0) ranked = [new(Rgb.Black, 0), new(Rgb.White, 0), new(0xAAAAAA, 0)];

        uint dark = ranked.Take(LineCandidates).MinBy(common => common.Luminance).Colour;
        uint main = CommonColour.First(ranked, common => common.DiffersFrom(dark)) ?? ranked[0].Colour;
        uint second = CommonColour.First(ranked, common => common.DiffersFrom(dark) && common.DiffersFrom(main)) ?? ranked[0].Colour;
        return [new(main, main), new(dark, dark), new(second, second)];
    }

    /// <summary>What is no record is a rule that changes nothing, and so is one that names only its source.</summary>
    public static ColourRule Read(Value stored)
    {
        if (stored.Object is not { } rule) return default;

        uint from = rule["src"].UInt & Rgb.White;
        return new(from, rule["dst"].IsNothing ? from : rule["dst"].UInt & Rgb.White);
    }

    public static AsArray ToArray(IEnumerable<ColourRule> rules) =>
        new([.. rules.Select(rule => (Value)new AsPlain().With("src", rule.From).With("dst", rule.To))]);
}

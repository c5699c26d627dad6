/*
 * Invents hair, skin and eyes for a name, or takes them from a finished row. Meet seeds its own
 * random numbers with the name, fills in the looks step by step and colours them from NaturalHair
 * or from the Tones of a scheme it draws. Dress keeps the result in people, so that namesakes
 * share it, and copies the looks into the character's row.
 */
namespace Plumiver.Content;

/// <summary>Hair and face, which belong to a name.</summary>
sealed partial class PresetWriter
{
    /// <summary>Hair and face, which stay the same when somebody comes back in other clothes.</summary>
    sealed record Person(Dictionary<string, int> Looks, int Scheme);

    static readonly string[] personal =
    [
        "fronthair", "rearhair", "backhair", "ponytail", "ahoge", "eyes", "pupil", "heightx", "skincolor",
        "haircolor", "haircoloralt", "haircolorfade", "haircoloracc", "eye1color", "eye2color", "pupil1color", "pupil2color",
    ];

    static readonly int[] usualSkin = [2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 6, 6, 9];
    static readonly int[] darkSkin = [14, 15, 16], fantasticSkin = [21, 23, 25, 30, 33, 45];

    /// <summary>
    /// Scheme 0 stands for none: Dress then draws one that suits the theme.
    /// </summary>
    static Person Known(Dictionary<string, int> row) => new(personal.ToDictionary(p => p, p => row[p]), 0);

    Person Meet(string name, bool boy)
    {
        // The sum is cut to 24 bits at each letter, so it can't overflow: "A" gives 17 * 31 + 65 =
        // 592. string.GetHashCode differs from run to run and would change the faces.
        var random = new Random(name.Aggregate(17, (sum, ch) => sum * 31 + ch & 0xFFFFFF));
        // Vary reads parts that the chosen hair may not mention, so each key needs a value
        // beforehand. A haircoloracc left at 0 takes the shirt's colour in Dress.
        Dictionary<string, int> looks = personal.ToDictionary(p => p, _ => 0);
        Choose(Pick([.. hair.Where(h => h.Fits(boy))], random), looks, random);
        foreach (var part in new[] { "fronthair", "backhair", "ponytail" }) Vary(part, looks, 0.5, random);
        looks["ahoge"] = random.Next(4) == 0 ? Pick([1, 1, 2, 3, 4, 5, 8, 12, 13, 21, 23, 25], random) : 0;
        looks["pupil"] = Pick([1, 1, 1, 2, 2, 3, 4, 5, 8, 11], random);
        looks["heightx"] = boy ? random.Next(1, 4) : random.Next(2, 6);
        looks["skincolor"] = random.Next(30) == 0 ? Pick(fantasticSkin, random) : Pick([.. usualSkin, 9, 9, 9, .. darkSkin], random);

        var scheme = NextScheme(null);
        var natural = random.Next(5) < 2 || darkSkin.Contains(looks["skincolor"]);
        var colours = natural
            ? Pick([.. NaturalHair.Where(c => !darkSkin.Contains(looks["skincolor"]) || Lightness(c[0]) < 30)], random)
            : Pick(Tones(scheme), random);
        looks["haircolor"] = colours[0];
        looks["haircolorfade"] = random.Next(3) == 0 ? colours[0] : colours[1];
        // a streak from elsewhere in the scheme looks like somebody else's hair
        looks["haircoloralt"] = random.Next(4) == 0 ? Streak(looks, Enumerable.Range(1, NoColour)) : NoColour;
        looks["eye1color"] = looks["eye2color"] = colours[3];
        looks["pupil1color"] = looks["pupil2color"] = colours[4];
        return new(looks, scheme);
    }

    IEnumerable<int[]> NaturalHair =>
        sections["hair colours"].Select(line => Array.ConvertAll(line.Split(' '), c => Palette.Main.Number("0x" + c)));

    /// <summary>Hair, tips, streaks, iris and pupil from a scheme, or hair that sets itself off against it.</summary>
    static int[][] Tones(int scheme)
    {
        var c = ColourScheme.Of(scheme);
        var iris = Lightness(c[1]) is > 25 and < 85 ? c[1] : Blue;
        var darker = Lightness(c[2]) < Lightness(iris) ? c[2] : Black;
        // Two of the three sets begin with c[0], which makes it likelier than c[11] as the hair's
        // main colour.
        return [[c[0], c[18], c[10], iris, darker], [c[0], c[18], c[10], iris, darker], [c[11], c[3], c[10], iris, darker]];
    }
}

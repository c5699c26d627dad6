/*
 * Compares colours by their palette numbers and replaces those that clash. SetColoursApart
 * rewrites a row whose neighbouring pieces look too much alike, Streak and Nearest choose among
 * the numbers they are given, and Hue finds the word for a colour. The measures are Distance and
 * HSL values, taken from what Colour and Skin look up in the main and the skin palette.
 */
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Which colours go together.</summary>
sealed partial class PresetWriter
{
    /// <summary>Many schemes have one colour from head to toe, in which the pieces of an outfit melt into each other.</summary>
    static void SetColoursApart(Dictionary<string, int> row, Random random)
    {
        // Distance gives a square, so the limit is squared too: shades 30 apart in red and in
        // green make 1800, below 4900, and count as alike.
        const double Near = 70 * 70;
        bool Alike(string one, string other) => Distance(Colour(row[one]), Colour(row[other])) < Near;

        // nobody shall look undressed
        var skin = Skin(row["skincolor"]);
        foreach (var cloth in new[] { "shirtcolor", "pantscolor" })
            if (row[cloth] != White && Distance(Colour(row[cloth]), skin) < Near / 2) row[cloth] = Pick([28, 33, 35, 54, 95], random);

        // Each test reads the row as the steps before left it. The shirt's second colour is put
        // right first because the scarf and haircoloracc may take it below.
        if (Alike("shirtcoloralt", "shirtcolor"))
            row["shirtcoloralt"] = row["hatcoloralt"] = Lightness(row["shirtcolor"]) > 80 ? Blue : White;
        if (Alike("pantscolor", "shirtcolor"))
            row["pantscolor"] = Lightness(row["shirtcolor"]) > 45 ? Pick([Slate, Slate, 54, 74], random) : Pick([White, 87, 54], random);
        // one scheme has glaring yellow trousers below lilac; the dark blue of its cape goes with that
        if (row["pantscolor"] == Yellow) row["pantscolor"] = row["capecolor"];
        if (Alike("hatcolor", "haircolor")) (row["hatcolor"], row["hatcoloralt"]) = (row["hatcoloralt"], row["hatcolor"]);
        if (Alike("scarfcolor", "shirtcolor")) (row["scarfcolor"], row["scarfcoloralt"]) = (row["shirtcoloralt"], row["shirtcolor"]);
        if (Alike("haircoloracc", "haircolor")) row["haircoloracc"] = row["shirtcoloralt"];
    }

    /// <summary>Streaks repeat the tips of the hair, or else are another tone of it.</summary>
    static int Streak(Dictionary<string, int> row, IEnumerable<int> allowed)
    {
        const double Visible = 60 * 60;
        var (hair, tips) = (row["haircolor"], row["haircolorfade"]);
        int[] visible = [.. allowed.Where(n => n < NoColour && Distance(Colour(n), Colour(hair)) > Visible)];
        if (visible.Length == 0) return allowed.First();

        Colour(hair).ToHsl(out var hue, out var strength, out var light);
        // Light hair gets a darker tone and other hair a lighter one: 70 becomes 50, 40 becomes
        // 65, and the result stays between 25 and 85.
        var tone = SKColor.FromHsl(hue, strength, light > 60 ? light - 20 : light + 25);
        return visible.Contains(tips) ? tips : visible.MinBy(n => Distance(Colour(n), tone));
    }

    /// <summary>
    /// Throws if no number is left between 0 and NoColour, as MinBy then has no int to return; on a
    /// tie the first wins.
    /// </summary>
    static int Nearest(int colour, IEnumerable<int> among) =>
        among.Where(n => n is > 0 and < NoColour).MinBy(n => Distance(Colour(n), Colour(colour)));

    static SKColor Skin(int number) => SKColor.Parse(Palette.Skin.Colour(number).ToString()[2..]);

    static SKColor Colour(int number) => SKColor.Parse(Palette.Main.Colour(number).ToString()[2..]);

    static float Lightness(int number)
    {
        Colour(number).ToHsl(out _, out _, out var lightness);
        return lightness;
    }

    /// <summary>The word for a colour.</summary>
    static string Hue(int number)
    {
        Colour(number).ToHsl(out var hue, out var strength, out var light);
        // Lightness and strength are tested first because hue says little near white, black or
        // grey. Red lies on both sides of 0, so 350 is red or pink, while 300 falls to the last
        // arm.
        return light > 96 ? "white" : light < 27 ? "dark" : strength < 12 ? "grey" : light > 88 ? "pale" : hue switch
        {
            < 15 or >= 345 => light > 70 ? "pink" : "red",
            < 45 => light > 60 && strength > 60 ? "yellow" : "brown",
            < 70 => "yellow",
            < 150 => "green",
            < 195 => "teal",
            < 245 => "blue",
            < 290 => "purple",
            _ => "pink",
        };
    }

    static double Distance(SKColor a, SKColor b) =>
        Math.Pow(a.Red - b.Red, 2) + Math.Pow(a.Green - b.Green, 2) + Math.Pow(a.Blue - b.Blue, 2);
}

using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What the profile tab and the profile card both show.</summary>
static class ProfileParts
{
    /// <summary>Begins at its origin.</summary>
    public static readonly Clip Name = PlayerText("fnanfem_4927", "namex", 0, 0, 209, 21, Align.Left);

    /// <summary>A title in one line or, on the second frame, in two.</summary>
    public static Clip Title(string name) => titles[name];

    static readonly Dictionary<string, Clip> titles = new()
    {
        ["personalityx"] = MakeTitle("hahpfywe_4929", "personalityx"),
        ["occupationx"] = MakeTitle("docosei_4930", "occupationx"),
        ["relationshipx"] = MakeTitle("rellaeitnose_4928", "relationshipx"),
    };

    static Clip MakeTitle(string @class, string name) => new(@class)
    {
        [1] = [Lines(name, 0, -8, 220, 36, 14)],
        [2] = [Lines(name, 0, -14, 220, 36, 11.5f)],
    };

    const string Drop = "M0 -20Q15 1 12 10Q8 19 0 19Q-8 19 -12 10Q-15 1 0 -20Z";

    /// <summary>Water, wind, fire, light, dark, neutral, unknown; the sign round the origin, its name beside it.</summary>
    public static readonly Clip Element = new("elementcircleicons_4933")
    {
        [1] = [Sign("Water", Drop, "#0095F3", "#0A2F94", "M-7 7Q-6 13 0 14")],
        [2] = [Sign("Wind", "M-18 -6H4A6 6 0 1 0 -1 -13M-14 2H12A6.500 6.500 0 1 1 6 10M-18 10H-4", "none", "#3FA796")],
        [3] = [Sign("Fire", "M0 -20Q3 -10 9 -5Q14 1 12 8Q9 19 0 19Q-9 19 -12 8Q-13 1 -7 -5Q-6 0 -3 1Q-5 -10 0 -20Z",
            "#FF7A4D", "#8E1B2E", "M-4 12Q0 4 4 12")],
        [4] = [Sign("Light", "M0 -19L4.500 -6.500L17.500 -9L9 1L17.500 11L4.500 8.500L0 20L-4.500 8.500L-17.500 11L-9 1L-17.500 -9L-4.500 -6.500Z",
            "#FFD45E", "#9A5B0A", "M-3 -1Q0 -5 3 -1")],
        [5] = [Sign("Dark", "M5 -18A19 19 0 1 0 16 11A16 16 0 0 1 5 -18Z", "#8D62D6", "#33175E", "M-9 4Q-7 10 -2 12")],
        [6] = [Sign("Neutral", "M0 -17A17 17 0 1 1 -0.010 -17Z", "#C9C2DA", "#5A5278", "M-8 5Q-5 10 0 11")],
        [7] = [Sign("Unknown", "M-8 -8Q-7 -17 1 -17Q10 -17 10 -9Q10 -3 4 0Q1 2 1 6M1 14V14.500", "none", "#A34F7A")],
    };

    // a sign keeps its colours: it is drawn so that the theme arrives at them
    static Drawing Sign(string name, string outline, string fill, string line, string shine = "")
    {
        var sign = (fill == "none" ? Drawing.Nothing : Fill(outline, Below(fill))) + Line(outline, Below(line), fill == "none" ? 4 : 1.6f);
        if (shine != "") sign += Line(shine, White.WithAlpha(200), 3);
        return sign + Label(name, 27, 1, 14);
    }

    /// <summary>Stars for rarity 1 to 7; 8 stands for none.</summary>
    public static readonly Clip Stars = OneOf("starrnumbs_4932", 8, n => Drawing.Stack(
        Enumerable.Range(0, 7).Select(i => Icon("presets", 27 * i, 0, 27 * (i < n % 8 ? 0.92f : 0.5f)))));
}

using Plumiver.Game;
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The card of each preset: frame N shows preset N, dressed as the game would dress it, in final colours.
/// A preset that is added to the game's list appears by itself.
/// </summary>
static class PresetCards
{
    const int Frames = 624, FirstEmpty = 120, LastEmpty = 150;

    static readonly SKColor[] grounds = [.. new[] { "#FFE3EA", "#DFF2EA", "#E7DEFA", "#FFF1CF", "#DCEBFB", "#FBDDEB" }.Select(SKColor.Parse)];

    static Clip Make()
    {
        var clip = new Clip("presettpreview_4869", Frames);
        for (int n = 1; n <= Frames; n++) clip[n] = n is >= FirstEmpty and <= LastEmpty ? [] : Card(n);
        return clip;
    }

    /// <summary>Figures are stored smaller than they are shown: six hundred of them are most of what the cards weigh.</summary>
    const float Stored = 0.6f;

    static Frame Card(int preset)
    {
        var (name, figure) = Presets.Find(preset) is { } row ? Draw(row) : ($"No. {preset}", Drawing.Nothing);
        float size = Math.Min(12, 12 * 80 / Lettering.Interface.Width(name, 12));

        return
        [
            Drawing.Stack(
                Round(0, 0, 92, 140, 11, SKColor.Parse("#B67A9E")),
                Round(1.5f, 1.5f, 89, 137, 9.5f, White),
                Round(4, 4, 84, 114, 7, grounds[preset % grounds.Length])),
            ((Placed)Window(4, 4, 84, 114, figure.At(46, 114, 0.3f)).At(0, 0, Stored)).At(0, 0, 1 / Stored),
            Text(name, 46, 128.5f, size, SKColor.Parse("#8D2465")),
        ];
    }

    // ---- a preset's numbers as an outfit --------------------------------------------------------------------

    /// <summary>Parts with their colours, under the names of the game and of the wardrobe.</summary>
    static readonly (string Attribute, string Part)[] parts =
    [
        ("fronthair", "fronthair"), ("rearhair", "rearhair"), ("backhair", "backhair"), ("ponytail", "ponytail"), ("ahoge", "ahoge"),
        ("eyes", "eyes"), ("pupil", "pupil"), ("eyebrows", "eyebrows"), ("mouth", "mouth"), ("blush", "blush"),
        ("glasses", "glasses"), ("accessory", "accessory"), ("hat", "hat"), ("other", "other"), ("shirt", "shirt"), ("pants", "pants"),
        ("belt", "belt"), ("gloves", "glove"), ("shoes", "shoe"), ("sleeves", "sleeves"), ("cape", "cape"), ("scarf", "scarf"),
        ("wings", "wings"), ("tail", "tail"), ("weapon", "weapon"), ("shield", "shield"),
    ];

    const string NoColour = "000000";

    public static (string Name, Drawing Figure) Draw(Player.Value[] row)
    {
        var values = Presets.Record.Zip(row).ToDictionary(pair => pair.First.Attribute.Name, pair => pair.Second);

        string Colour(string attribute)
        {
            var colour = (attribute == "skincolor" ? Game.Palette.Skin : Game.Palette.Main).Colour(values.GetValueOrDefault(attribute));
            return colour.IsUndefined ? NoColour : colour.ToString()[2..];
        }
        string? Choice(string attribute) => Colour(attribute) is var colour && colour == NoColour ? null : colour;

        string worn = string.Join(", ", parts.Select(p => values.ContainsKey(p.Attribute + "color")
            ? $"{p.Part} {values[p.Attribute].Int} {Colour(p.Attribute + "color")} {Colour(p.Attribute + "coloralt")}"
            : $"{p.Part} {values[p.Attribute].Int}"));

        string name = values["namex"].ToString();
        var outfit = new Outfit(name, Colour("haircolor"), Colour("skincolor"), Colour("eye1color"), Colour("pupil1color"), worn)
        {
            Tips = Choice("haircolorfade"), Streak = Choice("haircoloralt"), Ornament = Colour("haircoloracc"),
        };
        return (name, new Dressed(outfit, values["stance"].Int).Draw(Figure.Shared.Rig));
    }

    // last: it needs all of the above
    public static readonly Clip Clip = Make();
}

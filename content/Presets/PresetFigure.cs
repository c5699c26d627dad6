namespace Plumiver.Content;

/// <summary>A preset's numbers as an outfit: somebody as the game would dress them, in final colours.</summary>
static class PresetFigure
{
    /// <summary>Parts with their colours, under the names of the game and of the wardrobe.</summary>
    static readonly (string Attribute, string Part)[] parts =
    [
        ("fronthair", "fronthair"), ("rearhair", "rearhair"), ("backhair", "backhair"), ("ponytail", "ponytail"), ("ahoge", "ahoge"),
        ("eyes", "eyes"), ("pupil", "pupil"), ("eyebrows", "eyebrows"), ("mouth", "mouth"), ("blush", "blush"),
        ("glasses", "glasses"), ("accessory", "accessory"), ("hat", "hat"), ("other", "other"), ("shirt", "shirt"), ("pants", "pants"),
        ("belt", "belt"), ("gloves", "glove"), ("shoes", "shoe"), ("sleeves", "sleeves"), ("cape", "cape"), ("scarf", "scarf"),
        ("wings", "wings"), ("tail", "tail"), ("weapon", "weapon"), ("backweapon", "backweapon"), ("shield", "shield"),
    ];

    const string NoColour = "000000";

    /// <summary>For a preset that leaves somebody's own colour: the card can't know it.</summary>
    const int UsualColour = 3;

    /// <summary>Somebody's name and picture.</summary>
    /// <param name="unpainted">White all over, without eyes.</param>
    public static (string Name, Drawing Figure) Draw(Player.Value[] row, bool unpainted = false)
    {
        var values = Presets.Record.Zip(row).ToDictionary(pair => pair.First.Attribute.Name, pair => pair.Second);

        string Colour(string attribute)
        {
            var palette = attribute == "skincolor" ? Palette.Skin : Palette.Main;
            var colour = palette.Colour(values.GetValueOrDefault(attribute));
            return (colour.IsUndefined ? palette.Colour(UsualColour) : colour).ToString()[2..];
        }
        string? Choice(string attribute) => Colour(attribute) is var colour && colour == NoColour ? null : colour;

        string worn = string.Join(", ", parts.Select(p => values.ContainsKey(p.Attribute + "color")
            ? $"{p.Part} {values[p.Attribute].Int} {Colour(p.Attribute + "color")} {Colour(p.Attribute + "coloralt")}"
            : $"{p.Part} {values[p.Attribute].Int}"));

        string name = values["namex"].ToString();
        var outfit = new Outfit(name, Colour("haircolor"), unpainted ? "FFFFFF" : Colour("skincolor"), Colour("eye1color"), Colour("pupil1color"), worn)
        {
            Tips = Choice("haircolorfade"), Streak = Choice("haircoloralt"), Ornament = Colour("haircoloracc"),
            SecondEye = Colour("eye2color"), SecondPupil = Colour("pupil2color"),
            HasEyes = !unpainted,
        };
        int stance = values["stance"].Int;
        return (name, new Dressed(outfit, stance > Presets.LastStance ? 1 : stance).Draw(Figure.Shared.Rig));
    }
}

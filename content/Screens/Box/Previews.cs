using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>One part by itself, in a cell: the frame chooses the kind of part, the clips on it show the style.</summary>
static class Previews
{
    /// <summary>A kind of part: the clips that it is made of, with their places round the cell's middle.</summary>
    sealed record Kind(string Name, params (string Class, float X, float Y, float Size)[] Clips);

    static readonly Kind[] kinds =
    [
        new("rearhair", ("rearhair_2678", 0, 4, 0.36f)),
        new("fronthair", ("fronthair_3273", 0, 4, 0.36f)),
        new("backhair", ("backlowerhair_263", 0, -14, 0.24f)),
        new("ponytail", ("ponytail_15", -14, -10, 0.26f)),
        new("ahoge", ("ahoge_4409", 0, 44, 0.6f)),
        new("eyes", ("eyesall_2343", 0, 0, 0.72f)),
        new("pupil", ("pupils_2348", 0, 0, 1.6f)),
        new("mouth", ("expressionmouths_2228", 0, 0, 1.4f)),
        new("eyebrows", ("eyebrows_4916", 0, 0, 0.7f)),
        new("glasses", ("glasses_2594", 8, 6, 0.68f)),
        new("accessory", ("accessory_2237", -20, 2, 0.9f)),
        new("shirt", ("bodyshirt_1572", 0, -4, 0.85f), ("shirtbelt_1845", 0, -4, 0.85f)),
        new("sleeves", ("sleevehand_2149", 0, 8, 0.9f), ("shoudlersleeves_780", 0, -14, 0.9f)),
        new("pants", ("thigh_1335", -5, -12, 0.7f), ("pantsleg_1392", -5, 8, 0.7f), ("pantsleg_1392", 5, 8, 0.7f), ("thigh_1335", 5, -12, 0.7f), ("pantspelvis_1569", 0, -20, 0.7f)),
        new("belt", ("beltbelt_1719", 0, 0, 1.1f)),
        new("gloves", ("glovehand_2098", 16, -10, 1.1f), ("glovebackhand_854", -16, -10, 1.1f)),
        new("shoes", ("shoe_1460", -14, -8, 1), ("shoe_1460", 14, -8, 1)),
        new("hat", ("hat_4515", 3, 14, 0.52f)),
        new("other", ("otherhat_4343", 0, 0, 0.6f)),
        new("scarf", ("scarf_1975", 0, 0, 0.8f)),
        new("cape", ("cape_527", 0, -20, 0.45f)),
        new("wings", ("wing_727", 3, 8, 0.45f), ("wing_727", -3, 8, -0.45f)),
        new("tail", ("tail_599", -14, 0, 0.5f)),
        new("weapon", ("weapon_981", 0, 0, 0.45f)),
        new("backweapon", ("weapon_981", 0, 0, 0.45f)),
        new("shield", ("shield_1924", 0, 0, 0.6f)),
    ];

    static readonly string[] onlyInCells = ["rearhair", "fronthair", "backhair", "ponytail", "ahoge", "mouth", "eyebrows"];

    /// <summary>The picker's cell, which can be pressed; and the rows of hair, mouth and eyebrows.</summary>
    public static readonly Clip Cell = Make("previewbox1_4915", kinds, true);

    /// <summary>All other rows.</summary>
    public static readonly Clip Row = Make("smmalboxall_4922", [.. kinds.Where(k => !onlyInCells.Contains(k.Name))], false);

    static Clip Make(string @class, Kind[] kinds, bool pressed)
    {
        var clip = new Clip(@class);
        for (int frame = 1; frame <= kinds.Length; frame++)
            clip[frame] =
            [
                El("card", -49, -42, 98, 84),
                .. kinds[frame - 1].Clips.Select((c, n) =>
                    new Placed(Class(c.Class), n == 0 ? "itemx" : $"itemx{n + 1}").At(c.X, c.Y, c.Size, Math.Abs(c.Size))),
                .. pressed ? [Area("itembt", -49, -42, 98, 84).Keep()] : (Placed[])[],
            ];
        return clip;
    }
}

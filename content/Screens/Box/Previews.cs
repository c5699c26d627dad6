using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>One part by itself, in a cell: the frame chooses the kind of part, the clips on it show the style.</summary>
static class Previews
{
    /// <summary>A kind of part: the clips that it is made of, with their places round the cell's middle.</summary>
    sealed record Kind(string Name, params (string Class, float X, float Y, float Size)[] Clips);

    // sized so that most styles fill the cell; the largest hats and weapons reach a little beyond
    static readonly Kind[] kinds =
    [
        new("rearhair", ("rearhair_2678", -5, 1, 0.38f)),
        new("fronthair", ("fronthair_3273", -5, 13, 0.41f)),
        new("backhair", ("backlowerhair_263", -4, -16, 0.28f)),
        new("ponytail", ("ponytail_15", -5, -1, 0.31f)),
        new("ahoge", ("ahoge_4409", -11, 71, 0.7f)),
        new("eyes", ("eyesall_2343", -1, 1, 0.8f)),
        new("pupil", ("pupils_2348", 0, -5, 1.8f)),
        new("mouth", ("expressionmouths_2228", 4, 0, 2)),
        new("eyebrows", ("eyebrows_4916", -1, 4, 0.9f)),
        new("glasses", ("glasses_2594", 8, 5, 0.7f)),
        new("accessory", ("accessory_2237", -7, -14, 0.8f)),
        new("shirt", ("bodyshirt_1572", 0, 9, 0.54f), ("shirtbelt_1845", 0, 9, 0.54f)),
        new("sleeves", ("sleevehand_2149", 0, 6, 1), ("shoudlersleeves_780", 0, -18, 1)),
        new("pants", ("thigh_1335", 4, -18, 0.6f), ("pantsleg_1392", 4, 5, 0.6f), ("pantsleg_1392", -4, 5, 0.6f), ("thigh_1335", -4, -18, 0.6f), ("pantspelvis_1569", 0, -19, 0.6f)),
        new("belt", ("beltbelt_1719", 0, 6, 1)),
        new("gloves", ("glovehand_2098", 16, -31, 1.4f), ("glovebackhand_854", -16, -31, -1.4f)),
        new("shoes", ("shoe_1460", 3, -43, 1.05f)),
        new("hat", ("hat_4515", 3, 13, 0.42f)),
        new("other", ("otherhat_4343", -5, 10, 0.5f)),
        new("scarf", ("scarf_1975", 1, 50, 1)),
        new("cape", ("cape_527", 0, -24, 0.62f)),
        new("wings", ("wing_727", -25, 7, 0.52f)),
        new("tail", ("tail_599", -20, 4, 0.52f)),
        new("weapon", ("weapon_981", 0, 9, 0.42f)),
        new("backweapon", ("weapon_981", 0, 9, 0.42f)),
        new("shield", ("shield_1924", 0, 0, 1)),
    ];

    // a row shows the first eye alone
    static readonly Kind oneEye = new("eyes", ("eyesall_2343", 36, 0, 1.2f));

    static readonly string[] onlyInCells = ["rearhair", "fronthair", "backhair", "ponytail", "ahoge", "mouth", "eyebrows"];

    /// <summary>The picker's cell, which can be pressed; and the rows of hair, mouth and eyebrows.</summary>
    public static readonly Clip Cell = Make("previewbox1_4915", kinds, true);

    /// <summary>All other rows.</summary>
    public static readonly Clip Row = Make("smmalboxall_4922", [oneEye, .. kinds.Where(k => k.Name != "eyes" && !onlyInCells.Contains(k.Name))], false);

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

using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Ready-made characters, twelve on a page.</summary>
static class PresetsTab
{
    const int Cards = 12;

    /// <summary>Hides cards that a page doesn't have, and takes their presses.</summary>
    static readonly Clip cover = new("noprevsetes_4874")
    {
        [1] = [],
        [2] = [Covered(751, 66, 92, 140)],
        [3] = [Covered(259, 62, 591, 294)],
        [4] = [Covered(259, 62, 591, 146)],
    };

    static Drawing Covered(float x, float y, float width, float height) => El("well", x, y, width, height);

    public static Frame Content =>
    [
        .. Grid(Cards, 6, 266, 66, 97, 146, (x, y, n) => Named($"presetx{n + 1}", PresetCards.Clip, x, y)),
        Words("pagex", 554, 387, 120, 16),
        .. Grid(Cards, 6, 266, 66, 97, 146, (x, y, n) => Area($"presetbt{n + 1}", x, y, 92, 140)),
        Named("coverup", cover),
        Button("presetleftbt", Back("arrow", 266, 360, 92, 54)),
        Button("presetrightbt", El("arrow", 751, 360, 92, 54)),
    ];
}

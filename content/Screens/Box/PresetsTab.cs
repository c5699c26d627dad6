/*
 * Lays a page of presets out as two rows of six, placing cards, press areas and the cover through
 * one grid, so that they stay aligned and the cover lies over the areas it has to block.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Ready-made characters, twelve on a page.</summary>
static class PresetsTab
{
    const int Cards = 12;

    static readonly Drawing empty = Drawing.Stack(
        El("well", 0, 0, 92, 140),
        Icon("presets", 46, 60, 34).Coloured(new(Alpha: 0.3f)),
        Text("Empty", 46, 96, 11, Faint));

    /// <summary>Lies on the places for which a page has no preset, and takes their presses.</summary>
    static readonly Clip cover = new("noprevsetes_4874")
    {
        [1] = [],
        [2] = [.. Empty(^1..)],
        [3] = [.. Empty(..)],
        [4] = [.. Empty(..6)],
    };

    /// <summary>
    /// With pages of twelve counted from preset 1, the gap from 120 to 150 in PresetCards empties
    /// the last place of page 10, all of pages 11 and 12, and the first six places of page 13 (145
    /// to 150).
    /// </summary>
    static IEnumerable<Drawing> Empty(Range places) => Places((x, y, _) => empty.At(x, y)).Take(places);

    static IEnumerable<T> Places<T>(Func<float, float, int, T> place) => Grid(Cards, 6, 266, 66, 97, 146, place);

    public static Frame Content =>
    [
        .. Places((x, y, n) => Named($"presetx{n + 1}", PresetCards.Clip, x, y)),
        El("card", 504, 369, 100, 36),
        Words("pagex", 554, 387, 90, 16),
        .. Places((x, y, n) => Area($"presetbt{n + 1}", x, y, 92, 140)),
        Named("coverup", cover),
        Button("presetleftbt", Back("arrow", 266, 360, 92, 54)),
        Button("presetrightbt", El("arrow", 751, 360, 92, 54)),
    ];
}

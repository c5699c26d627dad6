/*
 * Shows the colour schemes as cards in a sheet that is empty in its first frame. The fourteen
 * places of a page share one clip, set, in which frame n is scheme n.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Ready-made colour schemes, fourteen on a page.</summary>
static class ColourSets
{
    /// <summary>
    /// 126 schemes fill nine pages of 14 exactly.
    /// </summary>
    const int OnPage = 14, Schemes = 126;

    static readonly Clip set = new("colorsslots_4906", Schemes);

    /// <summary>
    /// Runs after the field initialisers, so Clip already refers to set when its frames are filled.
    /// </summary>
    static ColourSets()
    {
        for (int n = 1; n <= Schemes; n++) set[n] = [Scheme(n), Area("bt", 0, 0, 177, 46)];
    }

    /// <summary>
    /// Ten swatches in each of two rows: i = 13 lies at 55.9, 21.5. They overlap by 0.1 to leave no
    /// seams, and the window cuts the overhang.
    /// </summary>
    static Drawing Scheme(int number) => Drawing.Stack(
        Seen(El("button", 0, 0, 177, 46)),
        Window(7, 6, 163, 31, Drawing.Stack(Enumerable.Range(0, 20).Select(i =>
            Round(7 + 16.3f * (i % 10), 6 + 15.5f * (i / 10), 16.4f, 15.6f, 0, Colour(ColourScheme.Of(number)[i])))), 6));

    // the number after the last swatch is no colour
    static SKColor Colour(int number) => number > Palettes.Parts.Length ? SKColors.Transparent : Palettes.Parts[number - 1];

    public static readonly Clip Clip = new("seetocoolor_4905")
    {
        [1] = [],
        [2] =
        [
            Seen(El("sheet", 407, 0, 452, 424)),
            Seen(Awning(407, 0, 452)),
            Seen(Label("Colour sets", 423, 34, 19)),
            Words("pagex", 766, 35, 60, 14, SKColor.Parse("#8D2465")),
            .. Grid(OnPage, 2, 446, 62, 183, 50, (x, y, n) => Named($"colorbt{n + 1}", set, x, y)),
            Button("leftbt", Seen(Back("arrow", 414, 164, 26, 150))),
            Button("rightbt", Seen(El("arrow", 817, 164, 26, 150))),
            Button("closebt", Seen(El("close", 801, 14, 42, 42))),
        ],
    };
}

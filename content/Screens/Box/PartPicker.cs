/*
 * Lays out a page of twenty style previews, with a mark for the chosen one, in a sheet that is
 * empty in its first frame.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>All styles of a part, twenty on a page.</summary>
static class PartPicker
{
    const int Cells = 20;

    /// <summary>
    /// Cell 7 is in column 1, row 1, so its mark starts at 402, 152 and is centred on the preview
    /// at 451, 194.
    /// </summary>
    static readonly Clip mark = OneOf("selelcitim_4919", Cells, n => El("selected", 298 + 104 * ((n - 1) % 5), 62 + 90 * ((n - 1) / 5), 98, 84));

    public static readonly Clip Clip = new("opendisplay_4917")
    {
        [1] = [],
        [2] =
        [
            El("sheet", 259, 0, 600, 424),
            Awning(259, 0, 600),
            .. Grid(Cells, 5, 347, 104, 104, 90, (x, y, n) => Named($"itemx{n + 1}", Previews.Cell, x, y)),
            Named("itemon", mark),
            Words("namex", 275, 34, 300, 19, align: Align.Left),
            Words("pagex", 774, 35, 52, 14),
            Button("leftbt", Back("arrow", 266, 164, 26, 150)),
            Button("rightbt", El("arrow", 818, 164, 26, 150)),
            Button("closebt", El("close", 801, 14, 42, 42)),
        ],
    };

    /// <summary>
    /// Frame 21 marks no cell.
    /// </summary>
    static PartPicker() => mark[Cells + 1] = [];
}

using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The prize items and the page that shows twenty of them. The theme reaches none of it: all is in its final colours.</summary>
static class Gifts
{
    /// <summary>Width and height of an item's picture.</summary>
    public const float Size = 100;

    static readonly Sketchbook sketches =
        new(SketchStyle.Icons, "Screens/Art/gifts/things.txt", "Screens/Art/gifts/friends.txt", "Screens/Art/gifts/signs.txt");

    static readonly Picture[] pictures = [.. GiftList.Names.Select(name => new Picture(Draw(name)))];

    /// <summary>The item of that name, round the origin.</summary>
    public static Drawing Draw(string name) => Sign(name, 0, 0, Size);

    /// <summary>Frame N shows item N.</summary>
    public static readonly Clip Items = OneOf("morloitems_5021", pictures.Length, n => pictures[n - 1]);

    /// <summary>The colour of each rank, from one star to six.</summary>
    public static readonly SKColor[] RankColours =
        [.. new[] { "#EFE6E2", "#D9F2E1", "#D8EAFC", "#E7DCFB", "#FFEFC2", "#FFD6E6" }.Select(SKColor.Parse)];

    /// <summary>A golden star round the origin.</summary>
    public static Drawing Star(float size) => Sign("star", 0, 0, size);

    /// <summary>Frame N shows N stars in a row round the origin, 22 apart.</summary>
    public static readonly Clip Stars = OneOf("starsmorlo_5025", RankColours.Length, count =>
        Drawing.Stack(Enumerable.Range(0, count).Select(n => Star(24).At(22 * n - 11 * (count - 1), 0))));

    /// <summary>A sign among the sketches, such as "lock" or "gem", round a point.</summary>
    public static Drawing Sign(string name, float x, float y, float size) => sketches.Icon(name, x, y, size);

    /// <summary>The cells of a page with their locks, five in a row.</summary>
    public static IEnumerable<Placed> Page(float left, float top, float width, float height, float gap)
    {
        const int Count = 20, Columns = 5;
        var cell = new Clip(
            Seen(El("card", 0, 0, width, height)),
            Named("prizex", Items, width / 2 - 4, height / 2 - 2, (height - 12) / Size),
            Words("amountx", width - 7, height - 12, 50, 11, Seen(Ink), Align.Right),
            Area("giftbt", 0, 0, width, height));
        var veil = new Clip(Round(1, 1, width - 2, height - 2, 10, SKColor.Parse("#B8F6E3EE")) + Sign("lock", 15, 16, 20));

        return Grid(Count, Columns, left, top, width + gap, height + gap, (x, y, n) => Named($"giftx{n + 1}", cell, x, y))
            .Concat(Grid(Count, Columns, left, top, width + gap, height + gap, (x, y, n) => Named($"lockx{n + 1}", veil, x, y)));
    }

    // ---- the collection ------------------------------------------------------------------------------------

    const int Pages = 7;
    const float TabLeft = 14, TabTop = 66, TabWidth = 128, TabHeight = 54, TabPitch = 60;

    static readonly Clip backdrop = OneOf("fja8e8s2_5035", Pages, page =>
    {
        int rank = Math.Min(page, RankColours.Length);
        return new Clip(
            Round(150, 62, 690, 428, 14, RankColours[rank - 1]),
            Round(TabLeft - 3, TabTop + TabPitch * (rank - 1) - 3, TabWidth + 6, TabHeight + 6, 13, Seen(Accent)),
            Text($"{page}/{Pages}", 760, 35, 14, Seen(Ink)));
    });

    static Drawing Tab(float x, float y, int rank) => Drawing.Stack(
    [
        Seen(El("button", 0, 0, TabWidth, TabHeight)),
        .. Enumerable.Range(0, rank).Select(n => Star(20).At(TabWidth / 2 + 18 * n - 9 * (rank - 1), TabHeight / 2 - 2)),
    ]).At(x, y);

    static readonly Clip preview = MakePreview();

    static Clip MakePreview()
    {
        // the name is written before the frame changes, and the button is bound only once
        var name = Named("namex", new Clip(Words("namex", 0, 0, 300, 19, Seen(Ink))), 425, 388).Keep();
        var close = Button("closebt", Seen(El("close", 545, 78, 42, 42))).Keep();
        Placed veil = Seen(Veil()), panel = Seen(El("panel", 253, 68, 344, 356));
        Placed[] grounds = [.. RankColours.Select(colour => (Placed)Disc(425, 212, 116, colour))];

        var clip = new Clip("preiviiewshow_5039") { [1] = [Park(name), Park(close)] };
        for (int item = 1; item <= pictures.Length; item++)
        {
            int rank = GiftList.StarsOf(item);
            clip[item + 1] =
            [
                veil, panel, grounds[rank - 1],
                new Placed(pictures[item - 1]).At(425, 212, 1.8f),
                Stars[rank].Single().At(425, 352),
                name, close,
            ];
        }
        return clip;
    }

    /// <summary>Covers the stage when it is open.</summary>
    public static readonly Clip Collection = new("collelcitonpage_5034")
    {
        [1] = [],
        [2] =
        [
            Seen(El("sheet", -8, -8, 866, 516)),
            Text("Gift collection", 16, 35, 19, Seen(Ink), Align.Left),
            Named("backshow", backdrop),
            .. Grid(RankColours.Length, 1, TabLeft, TabTop, 0, TabPitch, (x, y, n) => Button($"starbt{n + 1}", Tab(x, y, n + 1))),
            Button("rightbt", Seen(Push(TabLeft, 436, TabWidth, TabHeight, "Next page", size: 13, look: "button-main"))),
            .. Page(160, 72, 128.4f, 96.75f, 7),
            Button("closebt", Seen(El("close", 798, 12, 42, 42))),
            Named("previewgo", preview),
        ],
    };
}

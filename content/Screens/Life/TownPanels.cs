/*
 * Builds two full-stage clips, Friends and Travel, each empty on frame 1 and complete on frame 2,
 * so moving between those frames opens or closes them. Both start from Sheet, which gives the
 * ground, title and close button. The friend cards and the visit dialog share the portraits clip,
 * while the map takes its buttons and roads from the table of stops. Static fields are initialised
 * in textual order, so portraits, card and visit must stay above Friends, and stops above ways.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The list of friends and the travel map. Both cover the stage, and the theme reaches neither.</summary>
static class TownPanels
{
    /// <summary>
    /// The nameless area spans the whole 850 × 500 stage and comes first, beneath the close button
    /// and whatever the caller adds.
    /// </summary>
    static Frame Sheet(string title) =>
    [
        Area("", 0, 0, 850, 500),
        Seen(El("sheet", -8, -8, 866, 516)),
        Text(title, 16, 35, 19, Seen(Ink), Align.Left),
        Button("closebt", Seen(El("close", 798, 12, 42, 42))),
    ];

    // ---- friends -----------------------------------------------------------------------------------------

    const float CardWidth = 146, CardHeight = 208;

    // the last page has two places that nobody fills
    static readonly Clip portraits = MakePortraits();

    static Clip MakePortraits()
    {
        // A resident's number is its frame, so numbers must not exceed the count, or one would
        // overwrite the empty frame set here after the last resident.
        var clip = new Clip("ciirlconschar_5352", Counts.FriendsOnPage * Counts.FriendPages) { [Resident.All.Count + 1] = [] };
        foreach (var who in Resident.All) clip[who.Number] = [PresetCards.FigureOf(who.Preset)];
        return clip;
    }

    /// <summary>
    /// The portrait's own x of 46 lands on the card's middle: 73 - 46 × 1.12 = 21.48. The area at
    /// the end reaches 4 beyond the visit button at the sides and 6 above and below.
    /// </summary>
    static readonly Clip card = new("npcthingy_5366")
    {
        [1] =
        [
            Seen(El("card", 0, 0, CardWidth, CardHeight)),
            Round(6, 6, CardWidth - 12, 134, 8, SKColor.Parse("#E7DEFA")),
            Named("char", portraits, CardWidth / 2 - 46 * 1.12f, 5, 1.12f),
            Words("namex", CardWidth / 2, 154, CardWidth - 8, 13, Seen(Ink)),
            Named("friendicon", new Clip(Gifts.Sign("heart", 0, 0, 16)), 22, 174),
            Words("friendlvlx", 34, 174, 104, 11, Seen(Ink), Align.Left),
            .. ChatScreen.FriendBar(14, 188, CardWidth - 28, Seen),
            Button("travelbt", Seen(Push(CardWidth - 66, 108, 58, 30, "Visit", size: 11, look: "button-main"))),
            Area("gotravelbt", CardWidth - 70, 102, 66, 42),
        ],
    };

    /// <summary>
    /// Has exactly a card's size, so a visible card can cover it.
    /// </summary>
    static readonly Drawing stranger = Seen(Drawing.Stack(
        El("well", 0, 0, CardWidth, CardHeight),
        Text("?", CardWidth / 2, 84, 44, Faint),
        Text("Friends from\nLv.2 show here", CardWidth / 2, 150, 10, Faint)));

    /// <summary>
    /// Five columns at a pitch of 152 end at 802, just short of the right arrow at 808. The
    /// callback gets the corner and an index from zero.
    /// </summary>
    static IEnumerable<Placed> Cards(Func<float, float, int, Placed> place) =>
        Grid(Counts.FriendsOnPage, 5, 48, 66, CardWidth + 6, CardHeight + 6, place);

    /// <summary>
    /// The portrait and its ground come after the themed part to lie on top of its card; both
    /// centre on x = 194.
    /// </summary>
    static readonly Clip visit = new("travellgo_5371")
    {
        [1] = [],
        [2] =
        [
            .. Dialogs.Themed(
            [
                .. Dialogs.Ask(Dialogs.Small, "Pay a visit?"),
                El("card", 110, 130, 168, 218),
                El("well", 362, 200, 350, 56),
                Words("namex", 537, 228, 340, 19, Accent),
                Button("nobt", Push(362, 274, 170, 60, "Not now", size: 15)),
                Button("yesbt", Push(542, 274, 170, 60, "Let's go", size: 15, look: "button-main")),
                Dialogs.Close("closebt"),
            ]),
            Round(118, 138, 152, 202, 8, SKColor.Parse("#E7DEFA")),
            Named("char", portraits, 194 - 46 * 1.7f, 134, 1.7f),
        ],
    };

    /// <summary>
    /// Strangers fill the whole grid first and the cards go over them, so a hidden card uncovers
    /// its stranger. The collection and the visit dialog come last to cover the page.
    /// </summary>
    public static readonly Clip Friends = new("statjusus_5363")
    {
        [1] = [],
        [2] =
        [
            .. Sheet("Friends"),
            Button("giftsbt", Seen(Push(560, 15, 150, 38, "My gifts", "gift"))),
            Words("pagex", 756, 35, 70, 14, Seen(Ink)),
            .. Cards((x, y, _) => stranger.At(x, y)),
            .. Cards((x, y, n) => Named($"npcx{n + 1}", card, x, y)),
            Button("leftbt", Seen(Back("arrow", 8, 202, 34, 150))),
            Button("rightbt", Seen(El("arrow", 808, 202, 34, 150))),
            Named("collectiongo", Gifts.Collection),
            Named("travelgo", visit),
        ],
    };

    // ---- travel --------------------------------------------------------------------------------------------

    /// <summary>Where each destination lies in a grid of five by three, and to which other a way leads from it.</summary>
    static readonly Dictionary<string, (float Column, int Row, string? Towards)> stops = new()
    {
        ["Snowlands"] = (0.5f, 0, "Train Station"),
        ["Desert"] = (1.5f, 0, "Train Station"),
        ["Bamboo Village"] = (2.5f, 0, "Train Station"),
        ["Dezororidor"] = (3.5f, 0, "Train Station"),
        ["School Roof"] = (0.5f, 1, "School Gate"),
        ["Train Station"] = (2.5f, 1, "Morlo City"),
        ["Park"] = (0, 2, "School Gate"),
        ["School Gate"] = (1, 2, "Hometown"),
        ["Hometown"] = (2, 2, "Morlo City"),
        ["Morlo City"] = (3, 2, "Beach"),
        ["Beach"] = (4, 2, null),
    };

    const float StopWidth = 138, StopHeight = 106;

    /// <summary>
    /// Hometown, column 2 and row 2, gives (425, 424). A title without an entry in the stops
    /// throws.
    /// </summary>
    static SKPoint Centre(string title) => new(101 + 162 * stops[title].Column, 128 + 148 * stops[title].Row);

    /// <summary>Along a row, or down to the gap between two rows, along that, and down again.</summary>
    static string Way(SKPoint from, SKPoint to) => FormattableString.Invariant($"M{from.X} {from.Y}V{(from.Y + to.Y) / 2}H{to.X}V{to.Y}");

    /// <summary>
    /// Snowlands to Train Station gives "M182 128V202H506V276", where 202 is midway between the
    /// rows. Each piece starts with its own M, so they join into one path; Beach leads nowhere and
    /// is skipped.
    /// </summary>
    static readonly string ways =
        string.Concat(stops.Where(stop => stop.Value.Towards != null).Select(stop => Way(Centre(stop.Key), Centre(stop.Value.Towards!))));

    /// <summary>
    /// The picture, 143 wide, shrinks to 128 and ends near y = 80, above the title. Positions are
    /// corners, hence half the size off the centre.
    /// </summary>
    static Placed Stop(int number, TownPlace place) => Named($"mapbt{number}", new Clip(
        Seen(El("button", 0, 0, StopWidth, StopHeight)),
        new Placed(Scenery.Thumbnail(place)).At(5, 5, (StopWidth - 10) / 143),
        Text(place.Title, StopWidth / 2, 91, 12, Seen(Ink), room: StopWidth - 12)),
        Centre(place.Title).X - StopWidth / 2, Centre(place.Title).Y - StopHeight / 2);

    /// <summary>
    /// The wide white line under the narrow one leaves a rim of 3 on either side. Stops come after
    /// the ways and hide their ends; their button numbers follow the order of OnTravelMap.
    /// </summary>
    public static readonly Clip Travel = new("travells_5372")
    {
        [1] = [],
        [2] =
        [
            .. Sheet("Where to?"),
            Round(12, 62, 826, 428, 16, SKColor.Parse("#D5F0DE")),
            Line(ways, White, 12) + Line(ways, SKColor.Parse("#F5C88F"), 6),
            Gifts.Draw("Toy Boat").At(770, 290, 0.7f), Gifts.Draw("Compass Watch").At(668, 280, 0.7f),
            Gifts.Draw("Garden Snail").At(52, 290, 0.5f), Gifts.Draw("Wishing Well").At(344, 280, 0.7f),
            .. TownPlace.OnTravelMap.Select((place, n) => Stop(n + 1, TownPlace.Find(place)!)),
        ],
    };
}

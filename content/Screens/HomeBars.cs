/*
 * Builds the bars round the home screen: characters, customisation tabs, tools and the bottom row.
 * Each class works out places with small helpers and ends in a public Clip. The first three have
 * two frames, which are two layouts of largely the same named children; what a layout doesn't show
 * is mostly parked far to the left rather than left out, so that code still finds it. Static
 * fields are set in the order in which they stand, so tables and marks must stay above the Clip
 * that reads them.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The column of characters: eight of them, or all twenty.</summary>
static class LeftBar
{
    /// <summary>A character's tile: portrait and name.</summary>
    static readonly Clip tile = new(
        El("card", 0, 0, 82, 87),
        El("well", 5, 5, 72, 60),
        Named("char", Class("personthing_4823"), 41, 35, 0.88f),
        Named("namex", PlayerText("nnames_4832", "namex", 41, 75.5f, 72, 11)));

    /// <summary>
    /// Frame n outlines slot n. A slot's place doesn't depend on how many show, so the same 20
    /// frames fit the short bar and the long one.
    /// </summary>
    static readonly Clip mark = OneOf("sellectslot_4833", 20, n => El("selected", 0, 0, 82, 87).At(X(n), Y(n)));

    /// <summary>
    /// Slots 1 to 8 fill two columns and 9 to 20 three more to their right, so the first eight stay
    /// put when the bar widens. Slot 20 has (20 - 9) % 3 = 2 and stands at 192 + 178 = 370.
    /// </summary>
    static float X(int slot) => slot <= 8 ? 7 + 89 * ((slot - 1) % 2) : 192 + 89 * ((slot - 9) % 3);
    /// <summary>
    /// The second block starts again at the top: slot 8 is in row 3 at 48 + 279 = 327, slot 9 back
    /// at 48, slot 20 at 327 again.
    /// </summary>
    static float Y(int slot) => slot <= 8 ? 48 + 93 * ((slot - 1) / 2) : 48 + 93 * ((slot - 9) / 3);

    /// <summary>
    /// Makes 20 slots whatever number is shown and parks the rest, so slot 15 exists, out of sight,
    /// while the short bar is up.
    /// </summary>
    static IEnumerable<Placed> Slots(int shown, Func<int, Placed> make) =>
        Enumerable.Range(1, 20).Select(n => n <= shown ? make(n).Keep() : Park(make(n)).Keep());

    /// <summary>
    /// Later entries lie on top: tiles, then the two marks, then the areas that take the presses.
    /// The width must hold the last column: 8 slots end at 96 + 82 = 178 of 185, 20 slots at 370 +
    /// 82 = 452 of 467.
    /// </summary>
    static Frame Bar(int slots, float width) =>
    [
        El("bar", -8, -8, width + 8, 437),
        Awning(0, 0, width),
        Label("Cast", 12, 30, 16),
        .. Slots(slots, n => Named($"charslot{n}", tile, X(n), Y(n))),
        Named("slotson", mark).Keep(),
        (Named("switchx", mark) with { Hidden = true }).Keep(),
        .. Slots(slots, n => Area($"slotbt{n}", X(n), Y(n), 82, 87)),
        Named("selectbt", select, 96, 18).Keep(),
    ];

    /// <summary>Says what a tap on it does: begin to exchange characters, or stop.</summary>
    static readonly Clip select = new("slselcsiwthc_4821")
    {
        [1] = [Push(0, 0, 82, 24, "Swap", "swap", 11)],
        [2] = [Push(0, 0, 82, 24, "Done", size: 11, look: "button-main")],
    };

    public static readonly Clip Clip = new("sidebarleft_4820")
    {
        [1] = Bar(8, 185),
        [2] = [.. Bar(20, 467), Button("closebt", El("close", 466, 8, 42, 42))],
    };
}

/// <summary>The tabs of the customisation box: a column of tiles, or a row below the open box.</summary>
static class RightBar
{
    /// <summary>
    /// The order sets the place in both layouts and the frame of the mark. In the row a label has
    /// 64 units at size 11; a longer one makes Text throw while the clip is built.
    /// </summary>
    static readonly (string Button, string Icon, string Label)[] tabs =
    [
        ("presetbtt", "presets", "Presets"), ("bodybt", "body", "Body"), ("hairbt", "hair", "Hair"),
        ("facebt", "face", "Face"), ("clothesbt", "clothes", "Clothes"), ("otherbt", "hat", "Extras"),
        ("weaponbt", "weapon", "Props"), ("profilebt", "profile", "Profile"),
    ];

    /// <summary>
    /// Counts from 0. Tabs 70 wide stand 2.25 apart, and the eighth ends at 267 + 505.75 + 70 =
    /// 842.75, just inside the stage.
    /// </summary>
    static float RowX(int n) => 267 + 72.25f * n;

    static readonly Clip open = MakeMark();

    /// <summary>A frame for each open tab, and one for none.</summary>
    static Clip MakeMark()
    {
        // OneOf counts from 1 and RowX from 0, hence n - 1.
        var mark = OneOf("siideoall_4845", tabs.Length, n => El("tab", RowX(n - 1), 431, 70, 62));
        mark[tabs.Length + 1] = [];
        return mark;
    }

    /// <summary>
    /// The mark's places are those of the row, so the tile layout parks it. The press areas are 100
    /// by 100 and scaled: 0.84 by 0.87 on a tile, 0.7 by 0.62 in the row.
    /// </summary>
    public static readonly Clip Clip = new("sidebarright_4836")
    {
        [1] =
        [
            El("bar", 662, -8, 196, 437),
            Awning(662, 0, 188),
            Text("Dress up", 756, 30, 16, Ink),
            Park(Named("customx", open)).Keep(),
            .. tabs.Select((tab, n) => Tool(669 + 91 * (n % 2), 48 + 93 * (n / 2), 84, 87, tab.Icon, tab.Label, 12, large: 40)),
            .. tabs.Select((tab, n) => StretchedArea(tab.Button, 669 + 91 * (n % 2), 48 + 93 * (n / 2), 84, 87)),
        ],
        [2] =
        [
            El("bar", 259, 424, 658, 84),
            Named("customx", open).Keep(),
            .. tabs.Select((tab, n) => Icon(tab.Icon, RowX(n) + 35, 455, 27)),
            .. tabs.Select((tab, n) => Text(tab.Label, RowX(n) + 35, 480, 11, Ink, room: 64)),
            .. tabs.Select((tab, n) => StretchedArea(tab.Button, RowX(n), 431, 70, 62)),
        ],
    };
}

/// <summary>The tools beside the figure: round ones above an open tab, labelled ones on the home screen.</summary>
static class Tools
{
    /// <summary>
    /// Order matters: Round splits the list by position. X and Y serve the labelled layout only.
    /// </summary>
    static readonly (string Button, string Icon, string Label, float X, float Y)[] tools =
    [
        ("zoombt", "zoom", "Zoom", 590, 88), ("visiblebt", "eye", "Hide", 590, 150), ("savebt", "picture", "Photo", 590, 212),
        ("bgbt", "background", "Scene", 191, 212), ("numbt", "codes", "Numbers", 191, 274),
        ("skitmakerbtt", "skit", "Skit", 191, 88), ("slotsbt", "slots", "All cast", 191, 150),
    ];

    /// <summary>Only the first five show beside an open tab.</summary>
    const int Round = 5;

    static readonly Clip gifts = new("giiifts_4856", 3) { [1] = [] };
    static readonly Clip banner = new("newwse_4860") { [1] = [.. Unused("banner", "bannerbt", "hidebt", "newson")] };

    /// <summary>
    /// Both layouts get the same names; the flag only decides whether the gift area and its clip
    /// stand in place or are parked.
    /// </summary>
    static IEnumerable<Placed> Gifts(bool shown) =>
    [
        shown ? StretchedArea("giftsbt", 191, 336, 66, 56) : Park(StretchedArea("giftsbt", 191, 336, 66, 56)),
        (shown ? Named("giftshow", gifts, 191, 336) : Park(Named("giftshow", gifts))).Keep(),
        Park(Named("bannerx", banner)),
    ];

    /// <summary>
    /// Round tools are spaced by their number, 49 apart, so the fifth begins at 8 + 196 = 204. The
    /// remaining two are parked on frame 1.
    /// </summary>
    public static readonly Clip Clip = new("zoomfunntions_4855")
    {
        [1] =
        [
            .. tools.Take(Round).Select((tool, n) => El("button-round", 8 + 49 * n, 8, 40, 40) + Icon(tool.Icon, 28 + 49 * n, 26.6f, 21)),
            .. tools.Take(Round).Select((tool, n) => StretchedArea(tool.Button, 8 + 49 * n, 8, 40, 40)),
            .. tools.Skip(Round).Select(tool => Park(StretchedArea(tool.Button, 0, 0, 40, 40))),
            .. Gifts(false),
        ],
        [2] =
        [
            .. tools.Select(tool => Tool(tool.X, tool.Y, 66, 56, tool.Icon, tool.Label, size: 9.5f)),
            .. tools.Select(tool => StretchedArea(tool.Button, tool.X, tool.Y, 66, 56)),
            .. Gifts(true),
        ],
    };
}

/// <summary>Home, studio and options. The game takes out three of the six buttons and moves the others together.</summary>
static class BottomBar
{
    /// <summary>
    /// Middles of the entries, measured from the middle of the bar, which is therefore the origin
    /// of this clip.
    /// </summary>
    static readonly float[] middles = [-353, -212, -71, 71, 212, 353];

    /// <summary>
    /// Icon, label and press area are drawn round the entry's own origin, so moving the named child
    /// moves them together.
    /// </summary>
    static Placed Entry(string name, string icon, string label, int n) =>
        Named(name, new Clip(Icon(icon, 0, 23, 30), Text(label, 0, 48, 12, Ink, room: 80), Area("", -62, 0, 124, 60)), middles[n], 434);

    /// <summary>
    /// Uses the outer two places: the tab spans -415 to -291 on frame 1 and 291 to 415 on frame 5.
    /// </summary>
    static readonly Clip mark = new("selelcted_4944", 5)
    {
        [1] = [El("tab", middles[0] - 62, 434, 124, 60)],
        [2] = [],
        [5] = [El("tab", middles[5] - 62, 434, 124, 60)],
    };

    public static readonly Clip Clip = new("bottombar_4943")
    {
        [1] =
        [
            El("bar", -433, 421, 866, 87),
            Awning(-433, 421, 868),
            El("flourish", -385, 444),
            El("flourish", 255, 444).Mirrored(),
            Named("btshow", mark),
            Entry("homebt", "home", "Home", 0),
            Entry("studiobt", "studio", "Studio", 1),
            Entry("morlobt", "gift", "Prizes", 2),
            Entry("lifebt", "heart", "Life", 3),
            Entry("gamesbt", "presets", "Games", 4),
            Entry("chatbt", "options", "Options", 5),
        ],
    };
}

using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The picker of props: a shelf above the scene, or on its third frame below it. The game moves it 58 towards the middle,
/// to make room for the header of own pictures; its ground reaches behind that header.
/// </summary>
static class PropsSheet
{
    const int Cells = 16;
    const float Height = 202, Lowered = 500 - Height, Header = 66;
    const float CellWidth = 66, CellHeight = 72, TabWidth = 98;

    static readonly (string Button, string Icon, string Label)[] tabs =
        [("petsbt", "heart", "Pets"), ("propsbt", "home", "Props"), ("specialbt", "presets", "Special"), ("extrabt", "plus", "Extra")];

    static float X(int cell) => 41 + 70 * ((cell - 1) % 8);
    static float Y(int cell) => 47 + 76 * ((cell - 1) / 8);
    static float TabX(int n) => 8 + 103 * n;

    static IEnumerable<Placed> Each(Func<int, Placed> place) => Enumerable.Range(1, Cells).Select(place);

    /// <summary>The game puts an area of its own size there, round the origin; the look belongs to the sheet.</summary>
    static Placed Replaced(string name, float x, float y, float width, float height) =>
        Named(name, area).At(x + width / 2, y + height / 2, width / Measures.PropButtonWidth, height / Measures.PropButtonHeight);

    static readonly Clip
        area = new(Area("", -Measures.PropButtonWidth / 2, -Measures.PropButtonHeight / 2, Measures.PropButtonWidth, Measures.PropButtonHeight)),
        item = new(Named("propx", Props.Clip)),
        badge = new(Disc(0, 0, 10.5f, White) + Disc(0, 0, 9, Accent), Words("numx", 0, 0.5f, 22, 11, White)),

        // the game empties it, and draws the bounds of "lockx" into it
        cellButton = new() { [1] = [] };

    static readonly Clip group = OneOf("ppetpagpes_5108", tabs.Length, chosen => Drawing.Stack(tabs.Select((tab, n) =>
        Push(TabX(n), 7, TabWidth, 33, tab.Label, tab.Icon, 11, n + 1 == chosen ? "button-main" : "button"))));

    static readonly Clip size = new(
        El("card", 0, 0, 204, 50) + Icon("height", 72, 24, 22) + Back("page-arrow", 7, 6, 36, 36) + El("page-arrow", 161, 6, 36, 36),
        Words("scalex", 116, 24, 60, 15),
        Replaced("minusbt", 7, 6, 36, 36),
        Replaced("plusbt", 161, 6, 36, 36));

    static readonly Clip limit = new("_2many_5113", 60)
    {
        [1] = [],
        [2] = [El("notice", 120, 97, 400, 48) + Text("Ten things fit on a scene. Take one away first.", 335, 119.5f, 13, Ink, room: 350)],
    };

    static Clip Mark()
    {
        var mark = OneOf("sellecteon_5104", Cells, n => El("selected", X(n), Y(n), CellWidth, CellHeight));
        mark[Cells + 1, "none"] = [];
        return mark;
    }

    /// <summary>The same objects in both places, since their listeners are bound once.</summary>
    static readonly Placed[] controls =
    [
        Named("petpage", group),
        Words("pagex", 470, 24, 60, 14),
        Words("desc", 580, 24, 56, 14),
        .. Each(n => Named($"prop{n}", item, X(n) + CellWidth / 2, Y(n) + CellHeight / 2)),
        Named("fadee", Fades.Over("fadeoutfacee_5111", 8, X(1), Y(1), 556, 148)),
        Named("poseselect", Mark()),
        .. Each(n => Named($"poseon{n}", badge, X(n) + CellWidth - 10, Y(n) + CellHeight - 11)),
        .. Each(n => Area($"lockx{n}", X(n), Y(n), CellWidth, CellHeight)),
        .. Each(n => Named($"propbt{n}", cellButton, X(n), Y(n))),
        .. tabs.Select((tab, n) => Replaced(tab.Button, TabX(n), 7, TabWidth, 33)),
        Replaced("leftbt", 8, 47, 26, 148),
        Replaced("rightbt", 604, 47, 26, 148),
        Replaced("godownbt", 638, 7, 156, 33),
        Named("scalea", size, 638, 47),
        Button("flipbt", Push(638, 103, 99, 43, "Flip", "swap")),
        Button("removebt", Push(743, 103, 99, 43, "Away", "bin")),
        Button("removeallbt", Push(638, 152, 204, 43, "Take all away", "reset")),
        Button("closebt", El("close", 801, 2, 42, 42)),
        Named("toomany", limit),
    ];

    static Frame Shelf(string otherPlace) =>
    [
        .. Each(n => El("card", X(n), Y(n), CellWidth, CellHeight)),
        Back("arrow", 8, 47, 26, 148),
        El("arrow", 604, 47, 26, 148),
        Icon("gift", 544, 23, 20),
        Push(638, 7, 156, 33, otherPlace, "height", 11),
        Text("Tap a thing to put it\non the scene.", 740, 72, 11, Ink, room: 190),    // until one is chosen, whose size covers this
        .. controls.Select(control => control.Keep()),
    ];

    public static readonly Clip Clip = new("propsgoos_5095")
    {
        [1] = [],
        [2] = [El("bar", -8, -Header, 866, Header + Height), Awning(-8, Height, 868), .. Shelf("Shelf down")],
        [3] =
        [
            El("bar", -8, Lowered - 14, 866, 14 + Height + Header),
            Awning(-8, Lowered - 14, 868),
            .. Shelf("Shelf up").Select(thing => thing.At(0, Lowered)),
        ],
    };
}

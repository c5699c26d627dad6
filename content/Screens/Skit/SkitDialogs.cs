/*
 * Builds the skit editor's dialogs with SkitChoosers.Panel, so each is empty on frame 1 and open
 * on frame 2. Some pass their whole frame through Dialogs.Themed, the others mark their own
 * drawings with Seen. Choices, tracks and lessons come from lists that stand above the panels
 * reading them, since static fields are set in order. The index in a list gives the place, and for
 * buttons the index plus 1 is the number in the name.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
using static Plumiver.Content.SkitChoosers;
using static Plumiver.Content.SpeechPanels;
namespace Plumiver.Content;

/// <summary>The questions that the skit editor asks about the whole skit, and its tutorial.</summary>
static class SkitDialogs
{
    public static readonly Clip NewSkit = Panel("newnneskit_5172", Dialogs.Themed(
    [
        .. Dialogs.Ask("lumi", "Begin a new skit?"),
        Label("All lines of this one will be emptied,\nand its title goes too.", 362, 222, 13.5f, 350, 20),
        Button("confirmbt", Push(362, 274, 170, 60, "New skit", "plus", 15)),
        Button("cancelbt", Push(542, 274, 170, 60, "Keep this", size: 15, look: "button-main")),
    ]));

    /// <summary>
    /// The order decides which button a text stands on: entry 0 becomes confirmbt1. Swapping two
    /// entries moves the texts, but not the names that tell the choices apart.
    /// </summary>
    static readonly (string Icon, string What, string Detail)[] copies =
    [
        ("profile", "The speakers", "with their colours and emotes"),
        ("background", "Speakers and scene", "also the shot, the background and the way they face"),
        ("poses", "Speakers, scene and acting", "also poses, faces and the shapes of the bubbles"),
    ];

    /// <summary>
    /// Each button is composed at the origin and then moved, 67 further down per entry, so the
    /// third runs from 278 to 338, above the warning. The choices have numbered names; confirmbt
    /// and cancelbt without a number have no button here and go to Unused.
    /// </summary>
    public static readonly Clip CopyFirst = Panel("copyyfriist_5178", Dialogs.Themed(
    [
        .. Dialogs.Ask("noel", 150, 470, 1.15f, SKRect.Create(262, 48, 520, 360), "Copy the first line"),
        Label("What shall all other lines take from it?", 324, 122, 13.5f, 430),
        .. copies.Select((copy, n) => Button($"confirmbt{n + 1}", Drawing.Stack(
            El("button", 0, 0, 436, 60), Icon(copy.Icon, 30, 29, 28), Label(copy.What, 58, 20, 14, 360),
            Label(copy.Detail, 58, 40, 11, 370)).At(324, 144 + 67 * n))),
        Text("Each choice erases the words of all other lines,\nup to the last one.", 324, 370, 13, Accent, Align.Left, 436, 19),
        Button("closebt", El("close", 728, 60, 42, 42)),
        .. Unused("confirmbt", "cancelbt"),
    ]));

    /// <summary>Its veil has a hole for the page arrows: it offers the lines of the page shown.</summary>
    public static readonly Clip LastLine = Panel("mamxline_5173", Dialogs.Themed(
    [
        Veil("M0 0H850V500H0ZM570 51V85H722V51Z"),
        El("panel", 6, 12, 556, 72),
        Label("Where does the skit end?", 24, 36, 17),
        Label("Choose its last line; the arrows lead to the others.", 24, 62, 12.5f, 520),
        .. Enumerable.Range(0, Counts.SkitRows).SelectMany(row => EndHere($"maxbt{row + 1}", SkitRows.Corner(row))),
        Button("closebt", El("close", 800, 14, 42, 42)),
    ]));

    /// <summary>
    /// The area covers the row and not just the button drawn at its end, so a press elsewhere on
    /// the row chooses it too. It gives up 1 at the top and 1 at the bottom, which keeps the areas
    /// of touching rows apart.
    /// </summary>
    static Frame EndHere(string name, SKPoint row) =>
    [
        Push(row.X + 686, row.Y + 14, 144, 52, "End here", "done", 14),
        Area(name, row.X, row.Y + 1, SkitRows.Width, SkitRows.Height - 2),
    ];

    /// <summary>As many as the editor's field and the title card can show.</summary>
    const int LongestTitle = 30;

    public static readonly Clip Title = Panel("skiittiel_5176",
    [
        .. Dialog(165, 130, 520, 220, "What is the skit called?"),
        Seen(El("field", 187, 192, 476, 56)),
        Seen(Named("typex", PlayerText("ytypese_5177", "typex", 203, 220, 446, 21, Align.Left, input: true, letters: LongestTitle))),
        Button("typebt", Seen(Push(187, 270, 140, 56, "Clear", "bin", 15))),
        Button("savebt", Seen(Push(443, 270, 220, 56, "Done", "done", 15, "button-main"))),
    ]);

    static IEnumerable<T> Tracks<T>(Func<float, float, int, T> place) => Grid(Counts.SkitTracks, 4, 163, 156, 132.6f, 58, place);

    /// <summary>
    /// The position is the track's number: Title is musicbt1. The text is split at single spaces,
    /// so a name can't contain one. Fewer names than Counts.SkitTracks would fail with an index out
    /// of range while the static fields are set.
    /// </summary>
    static readonly string[] trackNames =
        "Title Pop Morlo Town School Funky Calm Tropic Snow Desert Bamboo Spooky Sports Arcade Rock Phantom".Split(' ');

    public static readonly Clip Music = Panel("musiicpaggeo_5179",
    [
        .. Dialog(141, 90, 568, 312, "Which music?"),
        .. Tracks((x, y, n) => Button($"musicbt{n + 1}", Seen(Push(x, y, 126, 50, trackNames[n], "music")))),
        Named("selectx", Marks("selelctmuci_5181", Tracks((x, y, _) => El("selected", x, y, 126, 50)))),
        Close(709, 90),
    ]);

    /// <summary>
    /// Five wells, 56 apart, end at 362, above the button at 376; a sixth would run from 368 to
    /// 418, into the button. Each well is 50 high and the lines are 18 apart, which leaves room for
    /// two lines of text.
    /// </summary>
    static readonly (string Icon, string Text)[] lessons =
    [
        ("plus", "Each row is one line of your story.\nChoose who speaks, on the left and on the right."),
        ("skit", "Give them words, a pose and a face."),
        ("swap", "The two small pictures are shot and background.\nIn the shot you can turn each of them around."),
        ("copy", "The buttons at a row's end copy it without its words\nto the next, add a new one below it, or remove it."),
        ("studio", "Set the last line, then play it all!"),
    ];

    public static readonly Clip Tutorial = Panel("skiitt_5183", Dialogs.Themed(
    [
        .. Dialogs.Ask("mira", 150, 470, 1.15f, SKRect.Create(262, 24, 520, 424), "Let's tell a story"),
        .. lessons.Select((lesson, n) => El("well", 324, 88 + 56 * n, 436, 50) + Icon(lesson.Icon, 350, 113 + 56 * n, 26)
            + Label(lesson.Text, 376, 113 + 56 * n, 12.5f, 376, 18)),
        Button("closebt", Push(590, 376, 170, 54, "Begin", size: 15, look: "button-main")),
    ]));
}

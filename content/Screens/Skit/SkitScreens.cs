using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The skit maker's two frames of the main timeline: its editor, and the playback. The theme reaches neither.</summary>
static class SkitScreens
{
    static Placed Command(
        string name, float x, float y, float width, float height, string label, string icon, float size = 12, string look = "button") =>
        Button(name, Seen(Push(x, y, width, height, label, icon, size, look)));

    /// <summary>A button whose label ends in a text that code fills.</summary>
    static Frame Setting(string button, string text, float x, float width, string label)
    {
        float split = x + 14 + Lettering.Interface.Width(label, 12);
        return
        [
            Seen(El("button", x, 54, width, 28) + Label(label, x + 14, 67, 12)),
            Words(text, split + 5, 67, x + width - split, 12, Seen(Accent), Align.Left),
            Area(button, x, 54, width, 28),
        ];
    }

    /// <summary>A notice that comes and goes between two frames.</summary>
    static Clip Passing(Clip clip, int first, int last, Frame shown, int fading = 4)
    {
        for (int frame = first; frame <= last; frame++)
        {
            float opacity = Math.Min(1, (Math.Min(frame - first, last - frame) + 1f) / fading);
            clip[frame] = [.. shown.Select(thing => thing with { Tint = thing.Tint with { Alpha = opacity } })];
        }
        return clip;
    }

    static Placed Notice(string text) => Seen(El("notice", 310, 446, 230, 46) + Text(text, 436, 468, 15, Ink));

    static readonly Clip editor = new("mmakker_5145")
    {
        [1] =
        [
            .. SkitChoosers.Page(),

            // the title looks like a field, so a press on it opens the entry too
            Seen(El("field", 8, 16, 296, 32) + Push(310, 16, 74, 32, "Title", "edit", 12)),
            Seen(Named("skittitle", PlayerText("skisit_5146", "skittitle", 18, 32, 280, 14, Align.Left))),
            Area("titlebt", 8, 16, 376, 32),

            // this edition hides these three; it knows the first by its depth, the sixth
            Seen(El("button", 474, 16, 96, 32) + Label("Music", 488, 31, 12)),
            Words("musicx", 548, 31, 40, 12, Seen(Accent)),
            Area("musicbt", 474, 16, 96, 32),

            Command("savebt", 390, 16, 74, 32, "Save", "save"),
            Command("testbt", 576, 16, 100, 32, "Test here", "eye", 11),
            Command("startbt", 682, 16, 104, 32, "Play all", "studio", look: "button-main"),
            Button("exitbt", Seen(El("close", 800, 14, 42, 42))),
            Command("newskitbt", 8, 54, 78, 28, "New", "plus"),
            Command("copyfirstbt", 92, 54, 138, 28, "Copy first line", "copy", 11),
            .. Setting("namesbt", "namesx", 236, 108, "Names:"),
            .. Setting("maxbt", "linesx", 350, 114, "Last line:"),

            // the glow of a press expects the arrows at these places within their buttons
            Seen(Back("page-arrow", 576, 54, 40, 28) + El("page-arrow", 676, 54, 40, 28)),
            Words("pagex", 646, 68, 60, 14, Seen(Ink)),
            Area("leftbt", 576 - 7, 50, 64, 36),
            Area("rightbt", 676 - 17, 50, 60, 36),

            .. Enumerable.Range(0, Counts.SkitRows).Select(SkitRows.Corner).Select((at, n) => Named($"skit{n + 1}", SkitRows.Clip, at.X, at.Y)),
            Named("saveskit", Passing(new("skiitsaves_5174") { [1] = [] }, 2, 30, [Notice("The skit is saved")])),

            Named("choosechar", SkitChoosers.Character),
            Named("choosescene", SkitChoosers.Shot),
            Named("choosebg", SkitChoosers.Background),
            Named("posego", SkitChoosers.Pose),
            Named("facego", SkitChoosers.Face),
            Named("typego", SkitChoosers.Words),
            Named("copy1st", SkitDialogs.CopyFirst),
            Named("maxlinesgo", SkitDialogs.LastLine),
            Named("newskitgo", SkitDialogs.NewSkit),
            Named("titlego", SkitDialogs.Title),
            Named("musicgo", SkitDialogs.Music),
        ],
    };

    public static Frame Editor => [editor, Named("skittutorialgo", SkitDialogs.Tutorial)];

    // ---- playback ---------------------------------------------------------------------------------------------

    static readonly Clip controls = new(
        Named("explain", Passing(new("aninaitmion_5190") { [28, "end"] = [] }, 1, 27, [Notice("Tap to go on")], fading: 3)),
        Area("snextbt", 0, 0, 850, 500),
        Button("exitbt", Seen(El("close", 800, 14, 42, 42))));

    // its veil takes the presses, so that nobody skips the first line unseen, and leaves out only the cross;
    // the hint ends under it, so the card gives its own
    static readonly Clip titleCard = Passing(new("ttiitlego_5185", 70) { [1] = [] }, 2, 69,
    [
        Seen(Veil("M0 0H850V500H0ZM821 14A21 21 0 0 0 821 56A21 21 0 0 0 821 14Z")),
        Seen(El("panel", 105, 170, 640, 150) + Icon("studio", 425, 202, 34) + Text("Each tap brings the next line.", 425, 296, 13, Accent)),
        Seen(Named("skittitle", PlayerText("titileskit_5188", "skittitle", 425, 252, 620, 32))).Keep(),
    ], fading: 6);

    public static Frame Playback =>
    [
        Named("skitback", Backdrops.Clip),
        Named("chars", Shots.Clip),
        SpeechPanels.Measure,
        Named("makergo", controls),
        Named("titlescreengo", titleCard),
    ];
}

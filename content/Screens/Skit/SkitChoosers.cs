/*
 * Builds the skit editor's panels as clips, mostly through Panel, which SkitDialogs uses too.
 * Child names are numbered from 1, while the grids count from 0. ShotCells and FaceCells each lay
 * out both the pictures and the marks round the chosen one, so that the two can't drift apart.
 * Static fields are set from top to bottom, so a box or list that a panel reads has to stand above
 * it.
 */
using static Plumiver.Content.Kit;
using static Plumiver.Content.SpeechPanels;
namespace Plumiver.Content;

/// <summary>The panels that a row of the skit editor opens. Each covers the whole stage, or a press would reach another row.</summary>
static class SkitChoosers
{
    /// <summary>A sheet over the whole stage.</summary>
    public static Frame Page(string title = "") =>
        [Seen(El("sheet", -8, -8, 866, 516)), Seen(Awning(0, 0, 850)), .. title == "" ? [] : (Placed[])[Seen(Label(title, 22, 37, 19))]];

    /// <summary>
    /// Frame 1 is the closed panel, frame 2 the open one. Without a closed frame it starts empty;
    /// Face passes one, because some of its children must exist before it opens.
    /// </summary>
    public static Clip Panel(string @class, Frame open, Frame? closed = null) => new(@class) { [1] = closed ?? [], [2] = open };

    /// <summary>What other screens leave to the theme, in its final colours; pictures and mannequins keep their own.</summary>
    static Frame Themed(Frame frame) =>
        [.. frame.Select(thing => thing.Name == "allbgs" || thing.Name.StartsWith("posex") ? thing : Seen(thing))];

    public static readonly Clip Background = Panel("bggoo_5165", Themed([.. SceneSheet.Open, Awning(0, 0, 850)]));

    public static readonly Clip Words = SpeechPanels.LineEditor(
        "typegoz_5162", "ahhhf8ae_5163", SkitRows.Bubble, SpeechPanels.EmotePicker("emomtese_5164", ("", 14)));

    /// <summary>
    /// The sheet covers just 198 to 651, so a veil goes in first, beneath it, to keep presses
    /// beside the sheet from reaching the rows.
    /// </summary>
    public static readonly Clip Pose = Panel("chohosepose_5171", Themed(
    [
        Veil(),
        El("sheet", 198, -8, 453, 516),
        Awning(198, 0, 453),
        Label("Which pose?", 216, 35, 19),
        Kit.Words("pagex", 558, 35, 60, 14),
        .. PoseCards.At(241, 62, 87, 139),
        PoseCards.KindSwitch(400, 18),
        Button("leftbt", Back("arrow", 208, 202, 26, 150)),
        Button("rightbt", El("arrow", 614, 202, 26, 150)),
        Button("closebt", El("close", 596, 14, 42, 42)),
    ]));

    // ---- who speaks -----------------------------------------------------------------------------------------

    static readonly Clip characterBox = InBothFonts("charoobxo_5156", font =>
    [
        Seen(El("button", 0, 0, 126, 126)),
        Named("char", Class("personthing_4823"), 63, 50, 1.35f).Keep(),
        Kit.Words("namex", 63, 107, 122, 12.5f, Seen(Ink), font: font),
        Area("bt", 0, 0, 126, 126).Keep(),
    ]);

    /// <summary>
    /// Two rows of four boxes: the second runs from 242 to 368 and leaves 12 above the button at
    /// 380. The cells place one and the same box clip, told apart by the names char1 to char8.
    /// </summary>
    public static readonly Clip Character = Panel("chohster_5155",
    [
        .. Dialog(141, 46, 568, 404, "Who speaks?"),
        .. Grid(8, 4, 163, 110, 132.6f, 132, (x, y, n) => Named($"char{n + 1}", characterBox, x, y)),
        Button("removebt", Seen(Push(295, 380, 260, 50, "Nobody", "bin", 15))),
        Close(709, 46),
    ]);

    // ---- shots ----------------------------------------------------------------------------------------------

    static readonly (string Button, string Label)[] tabs =
        [("farbt", "Far"), ("normalbt", "Normal"), ("closeupbt", "Close-up"), ("perspectivebt", "Perspective"), ("otherbt", "Other")];

    /// <summary>
    /// The step of 129 by 78.5 leaves 7 and 6.5 between thumbnails of 122 by 72. The tabs use the
    /// same 129, so each stands over a column.
    /// </summary>
    static IEnumerable<T> ShotCells<T>(Func<float, float, int, T> place) => Grid(Counts.ShotsOnTab, 5, 14, 104, 129, 78.5f, place);

    static Drawing Tab(int n, bool chosen) =>
        Seen(Push(14 + 129 * n, 60, Shots.ThumbWidth, 36, tabs[n].Label, size: 12.5f, look: chosen ? "button-main" : "button"));

    /// <summary>
    /// The dolls are already drawn at 0.32, so dividing by that size cancels it: 0.43 / 0.32 = 1.34
    /// shows them at 0.43. A negative width mirrors the first, since figures are drawn looking
    /// left. Frame 2 of a doll is its mirror image, so it can turn without a change to this
    /// placing. The area comes last, to lie over the doll.
    /// </summary>
    static Frame Facing(string button, int side, float y) =>
    [
        Seen(El("button", 664, y, 176, 182) + Icon("swap", 816, y + 24)),
        Seen(Text(side == 1 ? "Turn the first" : "Turn the second", 752, y + 162, 12.5f, Ink)),

        // the first usually stands on the left, and looks at the second
        Named($"char{side}", Shots.Dolls[side - 1]).At(752, y + 144, (side == 1 ? -0.43f : 0.43f) / Shots.DollSize, 0.43f / Shots.DollSize),
        Area(button, 664, y, 176, 182),
    ];

    /// <summary>
    /// The tab bar has a frame for each tab, with the whole row drawn in it; frames count from 1,
    /// hence n + 1 == chosen. Drawing.Nothing after the cells gives the mark a state in which no
    /// shot is framed.
    /// </summary>
    public static readonly Clip Shot = Panel("scennepick_5157",
    [
        .. Page("Which shot?"),
        Named("topbar", OneOf("dkeiise_5159", tabs.Length, chosen => Drawing.Stack(tabs.Select((_, n) => Tab(n, n + 1 == chosen))))),
        .. tabs.Select((tab, n) => Area(tab.Button, 14 + 129 * n, 60, Shots.ThumbWidth, 36)),
        .. ShotCells((x, y, n) => Named($"charx{n + 1}", Shots.Thumbnail, x, y)),
        Named("selectedx", Marks("selelctosfe_5160",
            [.. ShotCells((x, y, _) => El("selected", x, y, Shots.ThumbWidth, Shots.ThumbHeight)), Drawing.Nothing])),
        .. Facing("leftcharbt", 1, 60),
        .. Facing("rightcharbt", 2, 248),
        Button("savebt", Seen(Push(664, 438, 176, 52, "Done", "done", 15, "button-main"))),
    ]);

    // ---- faces ----------------------------------------------------------------------------------------------

    static readonly string[] steppers = ["eyes", "eyebrows", "mouth", "blush", "wink"];

    static IEnumerable<T> FaceCells<T>(Func<float, float, int, T> place) => Grid(Feelings.All.Length, 5, 14, 62, 104, 87, place);

    /// <summary>The frame round the chosen face springs open when it is played.</summary>
    static Clip MakeFaceMark()
    {
        const int Springing = 7;
        // Drawn round its own middle, since scaling keeps the origin in place: drawn from a
        // corner, it would slide off the face as it grows.
        var mark = (Placed)Seen(El("selected", -49, -40.5f, 98, 81));
        var spring = new Clip("seliesict_5169", 32);
        // The sine is 0 on frame 1, 1 on frame 4 and 0 again on frame 7, so the size goes from 1
        // to 1.07 and back.
        for (int frame = 1; frame <= Springing; frame++)
            spring[frame] = [mark.At(0, 0, 1 + 0.07f * MathF.Sin(MathF.PI * (frame - 1) / (Springing - 1)))];

        // Frame n + 1 marks the face of index n; the frame after the last face is empty and marks
        // none.
        var marks = new Clip("selescijt_5168") { [Feelings.All.Length + 1] = [] };
        foreach (var (index, cell) in FaceCells((x, y, _) => Named("gogo", spring, x + 49, y + 40.5f)).Index()) marks[index + 1] = [cell];
        return marks;
    }

    /// <summary>
    /// The part's name makes the children's names: eyes gives eyesx, eyesleftbt and eyesrightbt.
    /// With 41 from card to card, the fifth runs from 382 to 420, just above the switches at 424.
    /// </summary>
    static Frame Stepper(string part, float y) =>
    [
        Seen(El("card", 540, y, 302, 38)),
        Kit.Words(part + "x", 691, y + 18, 190, 13.5f, Seen(Ink)),
        Button(part + "leftbt", Seen(Back("page-arrow", 544, y + 3, 44, 31))),
        Button(part + "rightbt", Seen(El("page-arrow", 794, y + 3, 44, 31))),
    ];

    /// <summary>The switch says the same as its text, which therefore stands off the stage.</summary>
    static Frame Switch(string button, string text, string label, float x) =>
    [
        Park(Kit.Words(text, 0, 0, 40, 12)),
        Named(button, OneOf("", 2, frame => Seen(Drawing.Stack(
            El("button", 0, 0, 150, 34),
            El(frame == SwitchFrame.On ? "check-on" : "check-off", 0, 0).At(8, 7, 0.62f),
            Label(label, 48, 16, 12, 98)))), x, 424),
    ];

    // on both frames: a clip with a "c1" counts as a part of the figure, which has its layers everywhere
    static readonly Placed[] unused = [.. Unused("c1", "eye1", "eye2", "highlight", "highlight2", "wink2")];

    public static readonly Clip Face = Panel("choooseface_5166",
    [
        .. Page("Which face?"),
        Seen(Text("Faint parts stay the character's own.", 528, 39, 11.5f, Faint, Align.Right)),
        .. FaceCells((x, y, n) =>
            Button($"facebt{n + 1}", Seen(El("button", x, y, 98, 81)) + Figure.Shared.Feeling(Feelings.All[n]).At(x + 49, y + 39, 0.48f))),
        Named("selectedx", MakeFaceMark()),
        Seen(El("card", 540, 62, 302, 150) + El("well", 548, 70, 286, 134)),
        Named("facex", new Clip { [1] = Figure.Shared.FacePreview() }, 691, 137, 0.84f),
        .. steppers.SelectMany((part, n) => Stepper(part, 218 + 41 * n)),
        .. Switch("lookbt", "camx", "Looks aside", 540),
        .. Switch("shinebt", "highx", "Shine", 692),
        Button("savebt", Seen(Push(541, 462, 300, 34, "Done", "done", 15, "button-main"))),
        .. unused,
    ], closed: [.. unused]);
}

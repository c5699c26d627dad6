/*
 * Builds a clip of four frames: nothing, the nine saved scenes, the six layouts, and a fade. On
 * the second, Each lays the slots down in passes, first the cards, then thumbnails, counts and
 * press areas, with names numbered from 1. The question about saving or loading comes last there
 * and so lies above the slots and the header. On the third, Layout makes a button for each entry
 * of layouts, with a Preview that reads SceneLayouts.All at the same index, so both tables must
 * keep the same order.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The nine saved scenes, and behind them the six layouts. The theme doesn't reach this panel.</summary>
static class SavedScenes
{
    const int Slots = 9;
    const float Width = 270, Height = 137;

    /// <summary>
    /// Three rows of three with 6 between them: the last column ends at 14 + 2 * 276 + 270 = 836,
    /// the last row at 64 + 2 * 143 + 137 = 487, both within the stage of 850 by 500.
    /// </summary>
    static IEnumerable<Placed> Each(Func<float, float, int, Placed> place) => Grid(Slots, 3, 14, 64, 276, 143, (x, y, n) => place(x, y, n + 1));

    static readonly Clip
        thumbnail = new(Named("bg", Backdrops.Thumbnails, 0, 0, 196 / 143f)),
        summary = new(
            Seen(Icon("body", 226, 62, 22) + Icon("gift", 226, 98, 22)),
            Words("numx", 237, 26, 56, 20, Seen(Accent)),
            Words("unitsx", 250, 62, 30, 15, Seen(Ink)),
            Words("propsx", 250, 98, 30, 15, Seen(Ink)));

    /// <summary>
    /// Frame 1 lights "save" and frame 2 "load"; both finish the page's title, "Touch a scene to".
    /// They are only pictures: the one area "saveloadbt" spans the pair, from 190 to 286 + 92 =
    /// 378, and has to grow with them.
    /// </summary>
    static readonly Clip mode = OneOf("saveloadscenes_5136", 2, chosen => Seen(
        Push(190, 18, 92, 36, "save", "save", 14, chosen == 1 ? "button-main" : "button")
        + Push(286, 18, 92, 36, "load", "back", 14, chosen == 2 ? "button-main" : "button")));

    // ---- the question ------------------------------------------------------------------------------------

    static Drawing Asking(string question, string explanation) => Label(question, 362, 168, 19) + Label(explanation, 362, 222, 13.5f, 350, 20);

    /// <summary>
    /// The frames follow the order of the mode above: 1 asks about saving, 2 about loading.
    /// </summary>
    static readonly Clip question = new("fssloot_5140")
    {
        [1] = [Asking("Save the scene here?", "It takes the place of the scene\nthat is kept here now.")],
        [2] = [Asking("Load this scene?", "It takes the place of the scene in the studio,\nand the characters take its poses.")],
    };

    static readonly Clip confirmation = new("confirmgo_5139")
    {
        [1] = [],
        [2] = Dialogs.Themed(
        [
            // the game may move it down, and it still has to cover the stage
            Veil($"M0 {-Measures.SceneQuestionDodge}H850V0H0Z"),
            StretchedArea("", 0, -Measures.SceneQuestionDodge, 850, 500 + Measures.SceneQuestionDodge),
            .. Dialogs.Ask("juno", ""),
            Named("confirmx", question),
            Button("yesbt", Push(362, 274, 170, 60, "Yes", "done", 15)),
            Button("nobt", Push(542, 274, 170, 60, "Not now", size: 15, look: "button-main")),
        ]),
    };

    // ---- the layouts -------------------------------------------------------------------------------------

    static readonly (string Label, string Background)[] layouts =
    [
        ("Two of a kind", "beach"), ("Best friends", "park"), ("Double date", "festival"),
        ("In pairs", "street"), ("Centre of it all", "classroom"), ("One left over", "home"),
    ];

    /// <summary>The cast, standing where the game's table puts it.</summary>
    static Drawing Preview(int layout) => Drawing.Stack(
    [
        Scene(layouts[layout].Background),
        .. SceneLayouts.All[layout].Index().OrderBy(place => place.Item.Y).Select(place =>
        {
            // The sort by y puts those further down the stage in front. The index was taken before
            // it, so it still means the place in the table, and sorting doesn't change who stands
            // where.
            var (x, y, step, mirrored, _) = place.Item;
            float size = (float)ScaleStep.Find(step)!.Scale;
            // Each layout begins with another member of the cast: layout 2 gives its place 0 to
            // number 2. The remainder wraps round to the first when the cast runs out.
            var figure = Speakers.Of(Cast.All[(layout + place.Index) % Cast.All.Length].Name);
            // Mirroring is a negative width about the figure's own origin, so it has to come
            // before the move to the place; afterwards it would throw the figure across the stage.
            return figure.Through(SKMatrix.CreateScale(mirrored ? -size : size, size)).At(x, y);
        }),
    ]);

    /// <summary>
    /// Here n counts from 0, as layouts does, while the button names start at 1. The preview
    /// shrinks the stage's 850 to 252, which makes its 500 about 148, the height of the window.
    /// </summary>
    static Placed Layout(float x, float y, int n) => Button($"shipbt{n + 1}", Drawing.Stack(
        Seen(El("button", 0, 0, Width, 208)),
        Window(9, 9, 252, 148, Preview(n).At(9, 9, 252 / 850f)),
        Text(layouts[n].Label, Width / 2, 180, 14, Seen(Ink), room: 190)).At(x, y));

    public static readonly Clip Clip = new("savescnenes_5134")
    {
        [1] = [],
        [2] =
        [
            .. StudioStage.Page("Touch a scene to"),
            .. Each((x, y, _) => Seen(El("button", x, y, Width, Height))),
            .. Each((x, y, n) => Named($"scenex{n}", thumbnail, x + 9, y + 8)),
            .. Each((x, y, n) => Named($"infox{n}", summary, x, y)),
            .. Each((x, y, n) => Area($"scenebt{n}", x, y, Width, Height)),
            Named("saveload", mode),
            Area("saveloadbt", 190, 18, 188, 36),
            Button("shipbt", Seen(Push(618, 18, 170, 36, "Random places", "random"))),
            Button("closebt", Seen(El("close", 800, 14, 42, 42))),
            Named("confirmgo", confirmation),
        ],
        [3] =
        [
            .. StudioStage.Page("Choose the places: chance decides who takes which"),
            .. Grid(layouts.Length, 3, 14, 64, 276, 214, Layout),
            Button("closebt2", Seen(El("close", 800, 14, 42, 42))),
        ],
        [4] = [Named("", Fades.Over("fadeeout_5141", 29, -10, -10, 870, 520))],
    };
}

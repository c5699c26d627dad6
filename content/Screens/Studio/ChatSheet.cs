/*
 * Lays out the studio's speech panel as one clip of two frames: empty on the first, the whole
 * panel on the second. The card is built once and placed eight times through Each, so a change to
 * it shows on all eight, and only the names chatx1 to chatx8 tell them apart. Positions within a
 * card count from its own corner, and its three buttons take theirs from ButtonX.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What the characters of the scene say: a card for each. The theme doesn't reach this panel.</summary>
static class ChatSheet
{
    const float Width = 202, Height = 210, ButtonsY = 156, ButtonWidth = 61, ButtonHeight = 47;

    /// <summary>
    /// Two rows of four: the steps of 208 and 216 leave 6 between cards, and the last column ends
    /// at 12 + 3 * 208 + 202 = 838 of 850. Grid counts from 0, the names from 1.
    /// </summary>
    static IEnumerable<Placed> Each(Func<float, float, int, Placed> place) => Grid(8, 4, 12, 64, 208, 216, (x, y, n) => place(x, y, n + 1));

    /// <summary>
    /// Button 2 starts at 135 and ends at 196, which leaves the same 6 at the right edge as at the
    /// left.
    /// </summary>
    static float ButtonX(int n) => 6 + 64.5f * n;

    /// <summary>A button that shows its present choice above its label.</summary>
    static Drawing Choice(int n, string label) =>
        Seen(El("button", 0, 0, ButtonWidth, ButtonHeight) + Text(label, ButtonWidth / 2, 36, 10, Ink, room: 44)).At(ButtonX(n), ButtonsY);

    static Placed Chosen(string name, int n) => Words(name, ButtonX(n) + ButtonWidth / 2, ButtonsY + 18, 56, 13, Seen(Accent));

    static readonly Clip speech = new(Named("chatx", Class("chatbubbles_4739")), Named("namex", Class("chatname_4767")));

    /// <summary>
    /// Later entries lie above earlier ones, so each press area follows the words and pictures that
    /// it covers.
    /// </summary>
    static readonly Clip card = new(
        Seen(El("card", 0, 0, Width, Height) + El("well", 6, 6, Width - 12, 145)),
        Named("char", Class("personthing_4823"), 34, 124, 0.68f),
        Named("chatx", speech, 122, 125, 0.86f),
        Button("chatbt", Seen(Tool(ButtonX(0), ButtonsY, ButtonWidth, ButtonHeight, "edit", "Say"))),
        Choice(1, "Feel"),
        Chosen("emotenone", 1),
        Named("emote", Class("emoitocons_4768"), ButtonX(1) + ButtonWidth / 2, ButtonsY + 17, 0.62f),
        Area("emotebt", ButtonX(1), ButtonsY, ButtonWidth, ButtonHeight),
        Choice(2, "Hide"),
        Chosen("hidex", 2),
        Area("hidebt", ButtonX(2), ButtonsY, ButtonWidth, ButtonHeight));

    /// <summary>Shows where a card is hidden.</summary>
    static readonly Drawing absent = Seen(
        Round(1, 1, Width - 2, Height - 2, 11, White.WithAlpha(90)) + Text("Not on\nthe scene", Width / 2, Height / 2, 13, Faint));

    public static readonly Clip Clip = new("chathpooen_5115")
    {
        [1] = [],
        [2] =
        [
            .. StudioStage.Page("What do they say?"),
            .. Each((x, y, _) => absent.At(x, y)),
            .. Each((x, y, n) => Named($"chatx{n}", card, x, y)),
            Button("hideallbt", Seen(Push(522, 18, 130, 36, "Hide all", "eye"))),
            Button("resetallbt", Seen(Push(658, 18, 130, 36, "Clear all", "reset"))),
            Button("closebt", Seen(El("close", 800, 14, 42, 42))),
            Named("emotego", SpeechPanels.SceneEmotePicker),
            Named("starttype", SpeechPanels.SceneLineEditor),
        ],
    };
}

using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// Questions that a figure asks in a speech bubble. To add one, copy <see cref="Ban"/>: a frame that is empty, and one with
/// <see cref="Ask"/>, texts and buttons.
/// </summary>
static class Dialogs
{
    /// <summary>Veil, bubble, question and the figure that speaks. The veil takes the presses of all below.</summary>
    public static Frame Ask(string figure, float x, float y, float size, SKRect bubble, string question) =>
    [
        Veil(),
        El("say", bubble.Left, bubble.Top, bubble.Width, bubble.Height),
        Named("charicon", new Clip(Speakers.Of(figure)), x, y, size),
        Label(question, bubble.Left + 62, bubble.Top + 38, 19),
    ];

    public static readonly SKRect Small = SKRect.Create(300, 130, 434, 236);

    public static readonly Clip Ban = new("studioban_4992")
    {
        [1] = [],
        [2] =
        [
            .. Ask("lumi", 170, 474, 1.15f, Small, "The studio is closed"),
            Label("Some of your texts were unkind, so the studio\nstays closed for a while. Dressing up still works.", 362, 222, 13.5f, 350, 20),
            Button("yesbt", Push(542, 274, 170, 60, "I see", size: 15, look: "button-main")),
        ],
    };

    /// <summary>Asks before all data goes, and before the game ends.</summary>
    public static readonly Clip Reset = new("resetdata_4998")
    {
        [1] = [],
        [2] =
        [
            .. Ask("lumi", 170, 474, 1.15f, Small, "Reset everything?"),
            Label("All characters, scenes and skits will be\ngone for good. Nobody can bring them back.", 362, 222, 13.5f, 350, 20),
            Button("yesbt", Push(362, 274, 170, 60, "Reset", "reset", 15)),
            Button("nobt", Push(542, 274, 170, 60, "Keep all", size: 15, look: "button-main")),
            Button("closebt", El("close", 680, 142, 42, 42)),
        ],
        [3] =
        [
            .. Ask("teo", 170, 474, 1.15f, Small, "Leave the game?"),
            Label("Everything is saved.\nSee you soon!", 362, 222, 13.5f, 350, 20),
            Button("yesbt2", Push(362, 274, 170, 60, "Quit", "quit", 15)),
            Button("nobt2", Push(542, 274, 170, 60, "Stay", size: 15, look: "button-main")),
            Button("closebt2", El("close", 680, 142, 42, 42)),
        ],
    };
}

/// <summary>What players agree to before they begin.</summary>
static class Terms
{
    const string Text = """
        Plumiver is free to play and keeps everything on this
        device: your characters, scenes and skits.

        Pictures that you import stay yours. Share codes hold
        what you put into them, so look before you send one.

        Please be kind in names and stories.
        """;

    static readonly Clip choice = new("ajfje83_4815")
    {
        [1] = [],
        [2] = [El("selected", 324, 300, 128, 56)],
        [3] = [El("selected", 458, 300, 128, 56)],
    };

    public static readonly Clip Clip = new("yrerens_4814")
    {
        [1] = [],
        [2] =
        [
            .. Dialogs.Ask("noel", 150, 470, 1.15f, SKRect.Create(262, 48, 500, 338), "Before you begin"),
            El("well", 324, 106, 414, 178),
            Label(Text, 340, 195, 12.5f, 386, 21),
            Button("declinebt", Push(324, 300, 128, 56, "Decline", size: 15)),
            Button("agreebt", Push(458, 300, 128, 56, "Agree", size: 15)),
            Named("agreex", choice),
            Button("continuebt", Push(600, 300, 138, 56, "Continue", size: 15, look: "button-main")),
        ],
    };
}

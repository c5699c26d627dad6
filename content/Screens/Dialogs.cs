using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// Questions that a figure asks in a speech bubble. To add one, copy <see cref="Ban"/>: a frame that is empty, and one with
/// <see cref="Ask"/>, texts and buttons.
/// </summary>
static class Dialogs
{
    /// <summary>Veil, bubble and question. The veil takes the presses of all below.</summary>
    public static Frame Ask(SKRect bubble, string question) =>
    [
        Veil(),
        El("say", bubble.Left, bubble.Top, bubble.Width, bubble.Height),
        Label(question, bubble.Left + 62, bubble.Top + 38, 19),
    ];

    /// <summary>The same, with the figure that speaks.</summary>
    public static Frame Ask(string figure, float x, float y, float size, SKRect bubble, string question) =>
        [.. Ask(bubble, question), Named("charicon", new Clip(Speakers.Of(figure)), x, y, size)];

    public static readonly SKRect Small = SKRect.Create(300, 130, 434, 236);

    /// <summary>The usual question, in the small bubble.</summary>
    public static Frame Ask(string figure, string question) => Ask(figure, 170, 474, 1.15f, Small, question);

    /// <summary>A dialog for a place that the theme doesn't reach: all but the figure in its final colours.</summary>
    public static Frame Themed(Frame dialog) => [.. dialog.Select(thing => thing.Name == "charicon" ? thing : Seen(thing))];

    public static Placed Close(string name) => Button(name, El("close", 680, 142, 42, 42));

    static Drawing Explain(string text) => Label(text, 362, 222, 13.5f, 350, 20);

    /// <summary>Asks before a link opens in the browser.</summary>
    public static Clip Link(string @class) => new(@class)
    {
        [1] = [],
        [2] = Themed(
        [
            .. Ask("juno", "Open this page?"),
            El("well", 362, 194, 350, 46),
            Words("linkx", 537, 217, 344, 9.5f, Accent),
            Label("It opens in\nyour browser.", 362, 303, 12.5f),
            Button("yesbt", Push(542, 274, 170, 60, "Open", size: 15, look: "button-main")),
            Close("closebt"),
        ]),
    };

    public static readonly Clip Ban = new("studioban_4992")
    {
        [1] = [],
        [2] =
        [
            .. Ask("lumi", "The studio is closed"),
            Explain("Some of your texts were unkind, so the studio\nstays closed for a while. Dressing up still works."),
            Button("yesbt", Push(542, 274, 170, 60, "I see", size: 15, look: "button-main")),
        ],
    };

    /// <summary>Asks before all data goes, and before the game ends.</summary>
    public static readonly Clip Reset = new("resetdata_4998")
    {
        [1] = [],
        [2] =
        [
            .. Ask("lumi", "Reset everything?"),
            Explain("All characters, scenes and skits will be\ngone for good. Nobody can bring them back."),

            // it ends left of the tile that opens the question: under that lies only "Keep all"
            Button("yesbt", Push(362, 274, 94, 60, "Reset", size: 15)),
            Button("nobt", Push(466, 274, 246, 60, "Keep all", size: 15, look: "button-main")),
            Close("closebt"),
        ],
        [3] =
        [
            .. Ask("teo", "Leave the game?"),
            Explain("Your characters are saved and will wait for you.\nSee you soon!"),
            Button("yesbt2", Push(362, 274, 170, 60, "Quit", "quit", 15)),
            Button("nobt2", Push(542, 274, 170, 60, "Stay", size: 15, look: "button-main")),
            Close("closebt2"),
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

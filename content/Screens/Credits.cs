/*
 * Shows nothing on its first frame, the credits with links and music on the second, and the page
 * of names on the third. Tile and Row turn the entries of Links into buttons; a button without an
 * entry or address is parked under its name instead of being left out. Static fields are set in
 * textual order, so confirm has to stand above list, and all that the frames place above Clip.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What the game is made with: buttons with links, the music, and a page of names. The theme doesn't reach it.</summary>
static class Credits
{
    static readonly string[] bystanders = ["dario", "juno", "teo", "wren", "noel"];

    static IEnumerable<Placed> Ground => [Seen(El("sheet", -8, -8, 866, 516)), Seen(Awning(0, 0, 850))];

    static readonly Clip music = new("musiuciopen_5001")
    {
        [1] = [],
        [2] = Dialogs.Themed(
        [
            .. Dialogs.Ask("dario", "Music"),
            Note("music", "The song was written for this game,\nnote by note.", 194),
            Note("sound", "Every sound is made by the game's\nown program.", 269),
            Dialogs.Close("closebt"),
        ]),
    };

    /// <summary>
    /// The given y is the top edge; icon and text are centred 34 lower, in the middle of the well,
    /// which is 68 high.
    /// </summary>
    static Drawing Note(string icon, string text, float y) =>
        El("well", 362, y, 350, 68) + Icon(icon, 394, y + 34, 34) + Label(text, 424, y + 34, 13.5f, 280, 20);

    /// <summary>
    /// Placed twice, on the second frame of Clip and inside the list, so that each page has the
    /// question at hand.
    /// </summary>
    static readonly Clip confirm = Dialogs.Link("socioalconfirm_5002");

    /// <summary>
    /// The question comes after the cards, so that its veil takes the presses of the whole list.
    /// </summary>
    static readonly Clip list = new("Teskolsiicuteee_5003")
    {
        [1] =
        [
            .. Grid(Links.People, 5, 13, 66, 165, 82, (x, y, n) => Named($"socialbts{n + 1}", Row(n + 1), x, y)),
            Named("confirmgo", confirm),
        ],
    };

    /// <summary>
    /// Rows count from 1, so the last entry is at row Links.All.Length; a row beyond it gets no
    /// card, only its two buttons.
    /// </summary>
    static Clip Row(int row) => row > Links.All.Length
        ? new(Side(row, 1, "link"), Side(row, 2, "letters"))
        : new(Seen(El("card", 0, 0, 160, 74) + Caption(Links.All[row - 1], 12, 16, 136)), Side(row, 1, "link"), Side(row, 2, "letters"));

    static Drawing Caption(Credit credit, float x, float y, float room) =>
        Label(credit.Name, x, y, 12.5f, room) + Text(credit.Role, x, y + 17, 9.5f, Accent, Align.Left, room);

    /// <summary>Buttons that the list has nothing for stay out of sight.</summary>
    static Placed Tile(int n, float x, float y) => Links.Tiles.ElementAtOrDefault(n) is { } credit
        ? Button($"socialbt{n + 1}", Seen((El("button", 0, 0, 160, 74) + Icon(credit.Icon, 26, 35, 28) + Caption(credit, 47, 28, 108)).At(x, y)))
        : Park(Button($"socialbt{n + 1}", El("button", 0, 0, 160, 74)));

    /// <summary>A button without an address would do nothing: it stays out of sight.</summary>
    static Placed Side(int row, int side, string icon)
    {
        // Side 1 starts at x 10 and side 2 at x 59, which leaves 5 between two buttons that are 44
        // wide.
        var button = Button($"bt{side}", Seen(El("button", 0, 0, 44, 28) + Icon(icon, 22, 12.5f, 17)).At(49 * side - 39, 41));
        return Links.OfPerson(row, side) == Links.None ? Park(button) : button;
    }

    /// <summary>
    /// On the second frame the two dialogs come last, so that their veils cover the tiles and the
    /// close button.
    /// </summary>
    public static readonly Clip Clip = new("creditsgo_4999")
    {
        [1] = [],
        [2] =
        [
            .. Ground,
            Named("logox", new Clip(Logo.Draw()), 18, 14, 0.62f),
            Seen(Label("is made with", 268, 60, 16)),
            .. Grid(Links.Credits, 5, 12, 96, 166.5f, 80, (x, y, n) => Tile(n, x, y)),
            .. bystanders.Select((who, n) => new Placed(new Clip(Speakers.Of(who))).At(297 + 64 * n, 493, 0.235f)),
            Button("musicbt", Seen(Push(548, 24, 118, 42, "Music", "music", 13))),
            Button("npclistbt", Seen(Push(672, 24, 118, 42, "All names", "slots", 13))),
            Button("closebt", Seen(El("close", 800, 24, 42, 42))),
            Named("musicgo", music),
            Named("confirmgo", confirm),
        ],

        // the list lies on top, so that its question covers the close button too
        [3] = [.. Ground, Seen(Label("All names", 20, 34, 19)), Button("closebt2", Seen(El("close", 800, 14, 42, 42))), new Placed(list)],
    };
}

using Plumiver.Game;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Who made the game: buttons with links, the music, and a page of names. The theme doesn't reach it.</summary>
static class Credits
{
    static readonly (string Icon, string Label)[] makers =
    [
        ("edit", "Story"), ("face", "Characters"), ("clothes", "Clothes"), ("background", "Scenes"), ("music", "Music"),
        ("sound", "Sounds"), ("letters", "Lettering"), ("codes", "Program"), ("quality", "Testing"), ("help", "Help pages"),
        ("picture", "Pictures"), ("studio", "Skits"), ("heart", "Friends"), ("gift", "Supporters"), ("link", "Website"),
        ("skit", "Forum"), ("profile", "News"), ("random", "Names"), ("colours", "Colours"), ("poses", "Poses"),
        ("weapon", "Props"), ("hat", "Extras"), ("home", "Thank you!"),
    ];

    /// <summary>Rows of the list page; each has a page of its own and one for its pictures.</summary>
    static readonly string[] names =
    [
        "Mira", "Teo", "Vesper", "Juno", "Kit", "Suri", "Noel", "Pip", "Lumi", "Dario",
        "Wren", "Ash", "Opal", "Finn", "Iris", "Basil", "Coco", "Milo", "Nora", "Hugo",
        "Hair", "Eyes", "Hats", "Shoes", "Wings", "Props", "Rooms", "Streets", "Melodies", "Poses",
        "Dances", "Skits", "Colours", "Codes", "Testers",
    ];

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

    static Drawing Note(string icon, string text, float y) =>
        El("well", 362, y, 350, 68) + Icon(icon, 394, y + 34, 34) + Label(text, 424, y + 34, 13.5f, 280, 20);

    static readonly Clip confirm = Dialogs.Link("socioalconfirm_5002");

    static readonly Clip list = new("Teskolsiicuteee_5003")
    {
        [1] =
        [
            .. Grid(names.Length, 5, 13, 62, 165, 62, (x, y, n) => Named($"socialbts{n + 1}", Row(n + 1), x, y)),
            Named("confirmgo", confirm),
        ],
    };

    static Clip Row(int row) =>
        new(Seen(El("card", 0, 0, 160, 58)), Seen(Label(names[row - 1], 12, 28.5f, 12.5f, 70)), Side(row, 1, "link"), Side(row, 2, "picture"));

    /// <summary>A button without an address would do nothing: it stays out of sight.</summary>
    static Placed Side(int row, int side, string icon)
    {
        var button = Button($"bt{side}", Seen(El("button", 0, 0, 34, 38) + Icon(icon, 17, 17.5f, 20)).At(47 + 37 * side, 10));
        return Links.OfPerson(row, side) == Links.None ? Park(button) : button;
    }

    public static readonly Clip Clip = new("creditsgo_4999")
    {
        [1] = [],
        [2] =
        [
            .. Ground,
            Named("logox", new Clip(Logo.Draw()), 18, 14, 0.62f),
            Seen(Label("is made by", 268, 60, 16)),
            .. Grid(makers.Length, 5, 12, 96, 166.5f, 80, (x, y, n) => Button($"socialbt{n + 1}", Seen(
                (El("button", 0, 0, 160, 74) + Icon(makers[n].Icon, 28, 35, 28) + Label(makers[n].Label, 50, 35, 12.5f, 104)).At(x, y)))),
            .. bystanders.Select((who, n) => new Placed(new Clip(Speakers.Of(who))).At(544 + 64 * n, 493, 0.255f)),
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

using SkiaSharp;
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
        "Mira", "Teo", "Vesper", "Juno", "Kit", "Suri", "Noel", "Pip", "Lumi", "Dario", "Wren", "Ash", "Opal", "Finn", "Iris", "Basil", "Coco", "Milo",
        "Nora", "Hugo", "Hair", "Eyes", "Hats", "Shoes", "Wings", "Props", "Rooms", "Streets", "Melodies", "Poses", "Dances", "Skits", "Colours", "Codes", "Testers",
    ];

    static IEnumerable<Placed> Ground => [Seen(El("sheet", -8, -8, 866, 516)), Seen(Awning(0, 0, 850))];

    static readonly Clip music = new("musiuciopen_5001")
    {
        [1] = [],
        [2] =
        [
            .. Seen(
            [
                .. Dialogs.Ask("dario", 170, 474, 1.15f, Dialogs.Small, "Music").Where(t => t.Name == ""),
                Label("The title song and all sounds were made for this\ngame, note by note, by its own program.", 362, 222, 13.5f, 350, 20),
            ]),
            Named("charicon", new Clip(Speakers.Of("dario")), 170, 474, 1.15f),
            Button("closebt", Seen(El("close", 680, 142, 42, 42))),
        ],
    };

    /// <summary>Asks before a link opens in the browser.</summary>
    static readonly Clip confirm = new("socioalconfirm_5002")
    {
        [1] = [],
        [2] =
        [
            .. Seen(
            [
                .. Dialogs.Ask("juno", 170, 474, 1.15f, Dialogs.Small, "Open this page?").Where(t => t.Name == ""),
                El("well", 362, 194, 350, 46),
                Label("It opens in your browser.", 362, 258, 12.5f),
            ]),
            Named("charicon", new Clip(Speakers.Of("juno")), 170, 474, 1.15f),
            Words("linkx", 537, 217, 340, 13, Seen(Accent)),
            Button("yesbt", Seen(Push(542, 274, 170, 60, "Open", "link", 15, "button-main"))),
            Button("closebt", Seen(El("close", 680, 142, 42, 42))),
        ],
    };

    static readonly Clip list = new("Teskolsiicuteee_5003")
    {
        [1] =
        [
            .. Ground,
            Seen(Label("All names", 20, 34, 19)),
            .. Grid(names.Length, 5, 13, 62, 165, 62, (x, y, n) => Named($"socialbts{n + 1}", Row(names[n]), x, y)),
            Named("confirmgo", confirm),
        ],
    };

    static Clip Row(string name) => new(
        Seen(El("card", 0, 0, 160, 58)),
        Seen(Label(name, 12, 28.5f, 12.5f, 70)),
        Button("bt1", Seen(El("button", 84, 10, 34, 38) + Icon("link", 101, 27.5f, 20))),
        Button("bt2", Seen(El("button", 121, 10, 34, 38) + Icon("picture", 138, 27.5f, 20))));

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
            .. new[] { "dario", "juno", "teo", "wren", "noel" }.Select((who, n) => new Placed(new Clip(Speakers.Of(who))).At(544 + 64 * n, 493, 0.255f)),
            Button("musicbt", Seen(Push(548, 24, 118, 42, "Music", "music", 13))),
            Button("npclistbt", Seen(Push(672, 24, 118, 42, "All names", "slots", 13))),
            Button("closebt", Seen(El("close", 800, 24, 42, 42))),
            Named("musicgo", music),
            Named("confirmgo", confirm),
        ],
        [3] = [new Placed(list), Button("closebt2", Seen(El("close", 800, 10, 42, 42)))],
    };
}

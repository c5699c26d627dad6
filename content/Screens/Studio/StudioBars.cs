using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The studio's buttons above the scene, and the strip below it: the eight characters, then what the chosen one can do.</summary>
static class StudioBars
{
    const int Characters = 8;
    const float Y = 437, Height = 57, TileWidth = 44;

    static readonly (string Button, string Icon, string Label)[]
        panels =
        [
            ("homebt", "home", "Home"), ("bgbt", "background", "Scene"), ("propsbt", "gift", "Things"),
            ("chatbt", "skit", "Talk"), ("savesbt", "slots", "Saved"),
        ],
        actions =
        [
            ("posebt", "poses", "Pose"), ("flipbt", "swap", "Flip"), ("movebt", "move", "Move"),
            ("editbt", "clothes", "Dress"), ("removebt", "bin", "Away"), ("cancelbt", "done", "Done"),
        ];

    public static readonly Clip Top = new(
    [
        .. panels.Select((panel, n) => Button(panel.Button, Tool(8 + 72 * n, 4, 66, 56, panel.Icon, panel.Label))),
        Button("hidebt", Tool(776, 4, 66, 56, "eye", "Hide")),
    ]);

    static Frame Strip => [El("bar", -8, 421, 866, 87), Awning(-8, 421, 868)];

    // ---- the characters ----------------------------------------------------------------------------------

    static float TileX(int n) => 8 + 47 * (n - 1);

    /// <summary>Ticks off those who are on the scene.</summary>
    static readonly Clip tick = new("locokiok_5086") { [1] = [], [2] = [El("mark", 0, 0)], [3] = [] };

    static readonly Clip tile = new(
        El("card", 0, 0, TileWidth, Height),
        (Placed)Round(2, 2, TileWidth - 4, Height - 5, 9, White) with { Masks = 1 },
        Named("char", Class("personthing_4823"), TileWidth / 2, 29, 0.74f),
        Named("lockx", tick, 30, 44));

    static Clip Mark()
    {
        var mark = OneOf("selleclt_5090", Characters, n => El("selected", TileX(n), Y, TileWidth, Height));
        mark[Characters + 1] = [];
        return mark;
    }

    // ---- the chosen one ----------------------------------------------------------------------------------

    /// <summary>A value above two arrows.</summary>
    static Frame Stepper(float x, string icon, string value, string down, string up) =>
    [
        El("card", x, Y, 58, Height),
        Icon(icon, x + 12, 451, 15),
        Words(value, x + 37, 451, 42, 11),
        Button(down, Back("page-arrow", x + 4, 466, 24, 24)),
        Button(up, El("page-arrow", x + 30, 466, 24, 24)),
    ];

    // the same on both frames: the picker of poses never covers it
    static readonly Clip poser = new("posersx_5089", 2)
    {
        [1] =
        [
            .. Stepper(388, "height", "scalex", "downbt", "upbt"),
            .. Stepper(450, "reset", "rotatex", "rotdownbt", "rotupbt"),
            .. actions.Select((action, n) => Button(action.Button, Tool(514 + 55.5f * n, Y, 52, Height, action.Icon, action.Label))),
            Park(Named("char", Class("personthing_4823"))),
        ],
    };

    public static readonly Clip Bottom = new(
    [
        .. Strip,
        .. Enumerable.Range(1, Characters).Select(n => Named($"charbt{n}", tile, TileX(n), Y)),
        Named("selectedx", Mark()),
        .. Enumerable.Range(1, Characters).Select(n => Area($"bt{n}", TileX(n), Y, TileWidth, Height)),
        Button("removeallbt", Push(388, Y, 156, Height, "Send all away", "bin", 12)),
        Button("resetallbt", Push(550, Y, 182, Height, "Line up, no words", "reset", 12)),

        // "Away" and "Done" cover this, and bring the two above back: a second press there must not wipe the scene
        Text("Tap\na face", 762, Y + Height / 2, 11, Ink, room: 46),
        Icon("body", 817, Y + Height / 2, 26),
        Named("poser", poser),
    ]);

    /// <summary>Stands in for both bars while characters are moved about. It hangs from the upper edge: feet stand at the lower one.</summary>
    public static readonly Clip Moving = new("ediitmoode_5144")
    {
        [1] = [],
        [2] =
        [
            El("card", 140, 4, 570, 46),
            Icon("move", 164, 27, 24),
            Label("Drag a character, or tap the place\nwhere the chosen one is to stand.", 182, 27, 11, 200),
            Icon("height", 396, 26, 18),
            Words("scalez", 451, 26, 40, 13),
            Button("downbt", Back("page-arrow", 408, 11, 24, 30)),
            Button("upbt", El("page-arrow", 470, 11, 24, 30)),
            Button("flipbt", Push(502, 10, 90, 34, "Flip", "swap", 13)),
            Button("closebt", Push(598, 10, 104, 34, "Done", "done", 13, "button-main")),
        ],
    };
}

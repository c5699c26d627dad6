/*
 * Builds the options page as a single frame: four setting rows in the left panel, six buttons in
 * the right. Drawings and captions come first, then the named texts and switches, and last the
 * press areas, which repeat the position sums of the pictures under them. A row or tile that moves
 * has to move in both places, or presses land beside its picture.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The options page. The theme doesn't reach it, so all is drawn in its final colours.</summary>
static class Options
{
    /// <summary>
    /// The index sets the height, 104 + 73 * n, so Quality (n = 2) has its card at 250. The state
    /// texts and switches are placed by hand in this order, opt3 at 268 for that card, so a
    /// reordering must reach them too.
    /// </summary>
    static readonly (string Button, string Icon, string Label)[] rows =
        [("bgmbt", "music", "Music"), ("sfxbt", "sound", "Sounds"), ("lagbt", "quality", "Quality"), ("fontbt", "letters", "Lettering")];

    /// <summary>
    /// Two columns with a step of 97.5 put the third pair at 299 to 388, within a panel that ends
    /// at 410; a fourth pair would reach 485.5.
    /// </summary>
    static readonly (string Button, string Icon, string Label)[] tiles =
    [
        ("fullscreenbt", "fullscreen", "Full screen"), ("tutorialbt", "help", "Tutorial"), ("creditsbt", "heart", "Credits"),
        ("titlebt", "presets", "Title screen"), ("resetbt", "reset", "Reset data"), ("exitbt", "quit", "Quit"),
    ];

    static readonly Clip toggle = new("optionsbt_4995") { [1] = [Seen(El("check-off", 0, 0))], [2] = [Seen(El("check-on", 0, 0))] };

    static Placed Sample(string font) => Words("", 42, 21, 80, 20, Seen(Ink), text: "Aa", font: font);

    /// <summary>Shows the chosen font for texts.</summary>
    static readonly Clip font = new("fosnintt_4997")
    {
        [1] = [Seen(El("well", 0, 0, 84, 44)), Sample(Fonts.First)],
        [2] = [Seen(El("well", 0, 0, 84, 44)), Sample(Fonts.Second)],
    };

    static Placed State(string name, int row) => Words(name, 312, 135.5f + 73 * row, 90, 13, Seen(Accent), Align.Right);

    public static Frame Content =>
    [
        .. Seen(
        [
            Awning(0, 0, 850),
            Text("Options", 425, 34, 22, Ink),
            El("panel", 68, 56, 340, 354),
            El("panel", 442, 56, 340, 354),
            Text("Sound and picture", 238, 82, 15, Ink),
            Text("Game", 612, 82, 15, Ink),
            .. rows.Select((r, n) => El("card", 88, 104 + 73 * n, 300, 65)),
            .. rows.Select((r, n) => Icon(r.Icon, 116, 135.5f + 73 * n, 32)),
            .. rows.Select((r, n) => Label(r.Label, 142, 135.5f + 73 * n, 15)),
            .. Grid(tiles.Length, 2, 462, 104, 154, 97.5f, (x, y, n) => Tool(x, y, 146, 89, tiles[n].Icon, tiles[n].Label, 13, large: 36)),
        ]),
        State("bgmtxt", 0), State("sfxtxt", 1), State("lagtxt", 2),
        Named("opt1", toggle, 322, 122), Named("opt2", toggle, 322, 195), Named("opt3", toggle, 322, 268),
        Park(Named("opt4", toggle)),
        Named("fontoption", font, 290, 333),
        .. rows.Select((r, n) => Area(r.Button, 88, 104 + 73 * n, 300, 65)),
        .. Grid(tiles.Length, 2, 462, 104, 154, 97.5f, (x, y, n) => Area(tiles[n].Button, x, y, 146, 89)),
    ];
}

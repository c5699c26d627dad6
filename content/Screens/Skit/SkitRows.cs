using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>One line of the skit editor: shot and background, two speakers with pose, face and words, and three commands.</summary>
static class SkitRows
{
    public const float Width = 838, Height = 80;

    /// <summary>Where a row stands, counted from 0.</summary>
    public static SKPoint Corner(int row) => new(6, 88 + 81.5f * row);

    /// <summary>A speaker's cells from its left edge on: name of the button, sign while nobody speaks, left, width.</summary>
    static readonly (string Button, string Icon, float X, float Width)[] cells =
        [("posebt", "poses", 59, 46), ("facebt", "face", 108, 62), ("chatbt", "letters", 173, 169)];

    public static readonly Clip Bubble = Figure.SampleBubble("bubbleskist_5151", ["chahrububel_5152", "chhacuokf3_5153", "cjhae7cm3_5154"]);

    // the face is hidden together with pose and words, so it brings the grounds of all three
    static readonly Clip face = new()
    {
        [1] =
        [
            Seen(Drawing.Stack(cells.Select(cell => El("button", cell.X, 2, cell.Width, 76)))),
            .. Figure.Shared.FacePreview().Select(layer => layer.At(139, 39, 0.37f)),
        ],
    };

    static readonly Drawing vacant = Seen(Drawing.Stack(
    [
        El("button", 0, 2, 56, 76), Icon("plus", 28, 38, 22),
        .. cells.Select(cell => (Round(cell.X + 1, 3, cell.Width - 2, 74, 9, Faint, 1.2f) + Icon(cell.Icon, cell.X + cell.Width / 2, 39, 20))
            .Coloured(new(Alpha: 0.3f))),
    ]));

    static Frame Speaker(int side, string font)
    {
        float x = side == 1 ? 101 : 446;
        return
        [
            vacant.At(x, 0),
            Named($"char{side}", Class("personthing_4823"), x + 28.5f, 36, 0.82f).Keep(),
            Named($"facex{side}", face, x).Keep(),
            Named($"posex{side}", Class("characterpoz_4882"), x + 83, 70, 0.205f).Keep(),
            Named($"bubble{side}", Bubble, x + 257.5f, 33.5f, 0.96f).Keep(),
            Lines($"chat{side}", x + 197.5f, 0, 124, 49, 10.8f, align: Align.Centre, font: font),
            Area(side == 1 ? "leftbt" : "rightbt", x, 2, 56, 76).Keep(),
            .. cells.Select(cell => Area($"{cell.Button}{side}", x + cell.X, 2, cell.Width, 76).Keep()),
        ];
    }

    /// <summary>The names tell where the lines below go: up when this one is removed, down for a new one.</summary>
    static readonly Placed[] commands =
    [
        .. new (string Name, string Icon)[] { ("copybt", "copy"), ("downbt", "plus"), ("upbt", "bin") }.Select((command, n) =>
            Button(command.Name, Seen(El("button", 791, 2 + 26 * n, 44, 24) + Icon(command.Icon, 813, 13 + 26 * n, 16))).Keep()),
    ];

    // the game listens to the buttons before it chooses the font, so they are the same on both frames
    public static readonly Clip Clip = SpeechPanels.InBothFonts("skithcatboxes_5148", font =>
    [
        Seen(El("card", 0, 0, Width, Height) + El("button", 36, 2, 62, 37) + El("button", 36, 41, 62, 37)),
        Words("skitnum", 18.5f, 39, 40, 13, Seen(Accent)),
        Named("scenepick", Shots.Thumbnail, 41, 4.6f, 52 / Shots.ThumbWidth).Keep(),
        Named("bgx", Backdrops.Thumbnails, 41, 43.6f, 52 / 143f).Keep(),
        Area("scenebt", 36, 2, 62, 37).Keep(),
        Area("bgbt", 36, 41, 62, 37).Keep(),
        .. Speaker(1, font),
        .. Speaker(2, font),
        .. commands,
    ]);
}

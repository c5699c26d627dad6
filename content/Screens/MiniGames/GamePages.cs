/*
 * Builds the two pages from the list of games and the prize rules, so a new game gets its card and
 * its description from its own entry. Names that code looks up are numbered from 1, while the
 * grids count from 0. Things listed later lie higher, which is why a card ends with its press area
 * and the intro page begins with the descriptions, whose background and panel lie below the rest.
 */
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The list of the mini-games, and the page that explains one. Both lie between the bars, from y 52 to 421.</summary>
static class GamePages
{
    /// <summary>Marks the game that pays double.</summary>
    public static readonly Clip Badge = new(Drawing.Stack(
        Round(-33, -15, 66, 30, 15, White), Round(-30.5f, -12.5f, 61, 25, 12.5f, Rose),
        Gifts.Sign("gem", -13, 0, 19), Text($"x{GameRules.BonusFactor}", 11, 0, 14, White)));

    /// <summary>The theme knows the cards by their size, and colours nothing else here.</summary>
    public static Clip Cards() => new(
    [
        .. Grid<Frame>(RoundScreens.Games.Length, 4, 8.5f, 58, 210, 181, (x, y, n) =>
        [
            Named(OwnNames.GameCard, El("card", x, y, 203, 176)),
            RoundScreens.Games[n].Poster.At(x + 6, y + 6),
            Text(RoundScreens.Games[n].Name, x + 12, y + 135, 15, Plum, Align.Left, room: 180),
            Gifts.Star(16).At(x + 19, y + 157) + Text("Best", x + 31, y + 158, 11, Rose, Align.Left),
            Words($"scorex{n + 1}", x + 64, y + 158, 120, 12, Plum, Align.Left),
            Named($"bonus{n + 1}", Badge, x + 162, y + 24),
            Area($"minigamebt{n + 1}", x, y, 203, 176),
        ]).SelectMany(card => card),
    ]);

    /// <summary>
    /// The panel runs from x 384 to 840; with a margin of 18 on both sides, 420 remain for the
    /// content.
    /// </summary>
    const float Left = 384, Width = 456, Inner = Left + 18;

    /// <summary>
    /// The prizes come in two frames, ordinary and bonus, with the same names in both. Back and
    /// start fill the inner width: 132, a gap of 7, and 281.
    /// </summary>
    public static Clip Intro() => new(
        Named("minidesc", OneOf("", RoundScreens.Games.Length, n => Description(RoundScreens.Games[n - 1]))),
        Gifts.Star(20).At(Left + Width - 128, 89) + Text("Best", Left + Width - 114, 90, 11, Rose, Align.Left),
        Words("highscorex", Left + Width - 82, 90, 74, 15, Plum, Align.Left),
        Named("prizex", new Clip("priizies_5009")
        {
            [PrizeTableFrame.Ordinary] = Prizes(bonus: false), [PrizeTableFrame.Bonus] = Prizes(bonus: true),
        }),
        Button("backbt", Seen(Push(Inner, 344, 132, 52, "Back", "back", 15))),
        Button("startbt", Seen(Push(Inner + 139, 344, 281, 52, "Start", size: 19, look: "button-main"))));

    static Clip Description(GameArt game) => new(
    [
        .. game.Background,
        game.Motif.At(192, 245),
        Seen(El("panel", Left, 60, Width, 354)),
        Text(game.Name, Inner, 90, 22, Plum, Align.Left),
        Text(game.Rules, Inner, 143, 13, Plum, Align.Left, room: Width - 36, lines: 21),
    ]);

    /// <summary>
    /// Four cells of 100.5 at steps of 106.5 make up the 420. Two rows end at y 332, above the
    /// buttons at 344, so more than eight prizes would run into them. Bonus amounts use the same
    /// factor as the badge.
    /// </summary>
    static Frame Prizes(bool bonus) =>
    [
        Text(bonus ? "Bonus game: these scores win double gems" : "These scores win gems", Inner, 203, 12, Rose, Align.Left),
        .. Grid<Frame>(GameRules.Prizes.Length, 4, Inner, 218, 106.5f, 60, (x, y, n) =>
        [
            bonus ? Round(x, y, 100.5f, 54, 10, Gifts.RankColours[4]) : Seen(El("well", x, y, 100.5f, 54)),
            Words($"scorex{n + 1}", x + 50, y + 17, 90, 16, Plum),
            Gifts.Sign("gem", x + 36, y + 39, 17),
            Text($"{GameRules.Prizes[n] * (bonus ? GameRules.BonusFactor : 1)}", x + 48, y + 39, 13, Rose, Align.Left),
        ]).SelectMany(cell => cell),
    ];
}

/*
 * Lays out the quiz as one GameArt: the pupil, the bubble for the sum, the time bar, four answer
 * keys, a shade over them and the verdict signs. One grid helper gives the keys, their tap areas
 * and the shade the same places. Texts, time and verdicts are only named slots here, to be filled
 * while the game runs.
 */
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The quiz: a pupil asks in a bubble, above a bar of time and four answers.</summary>
static class QuizField
{
    /// <summary>
    /// Width is two keys and the gap, 240 + 10 + 240, so that bubble and clock line up with the
    /// keys; change them together.
    /// </summary>
    const float Left = 322, Width = 490, PadTop = 268, KeyWidth = 240, KeyHeight = 100, Gap = 10;

    static readonly Outfit pupil = Puppet.Of("Noel").With("weapon 0");

    static readonly Clip key = new("bututonanim_5208")
    {
        [1] = [Seen(El("button", 0, 0, KeyWidth, KeyHeight)), Words("txt", KeyWidth / 2, KeyHeight / 2 - 2, 200, 40, Plum)],
    };

    /// <summary>
    /// The index counts from 0, row by row: 0 lies at 322, 268 and 3 at 572, 378. Names add 1 to
    /// it.
    /// </summary>
    static IEnumerable<T> Keys<T>(Func<float, float, int, T> place) => Grid(4, 2, Left, PadTop, KeyWidth + Gap, KeyHeight + Gap, place);

    static readonly Clip pad = new(
    [
        .. Keys((x, y, n) => Named($"answer{n + 1}", key, x, y)),
        .. Keys((x, y, n) => Area($"answerbt{n + 1}", x, y, KeyWidth, KeyHeight)),
    ]);

    /// <summary>
    /// Frame 2 only darkens the keys; it holds no tap area, so it does not itself take presses.
    /// </summary>
    static readonly Clip cover = new("dsisiable_5210")
    {
        [1] = [],
        [2] = [.. Keys((x, y, _) => Round(x, y, KeyWidth, KeyHeight, 12, Night.WithAlpha(110)))],
    };

    /// <summary>
    /// The order matters: the last white triangle covers the rose border where the tail meets the
    /// bubble, so the two look like one shape.
    /// </summary>
    static readonly Clip bubble = new(
        Fill("M324 128L268 196L324 176Z", White) + Round(Left, 66, Width, 134, 22, Rose) + Line("M322 128L268 196L322 176", Rose, 4)
            + Round(Left + 4, 70, Width - 8, 126, 18, White) + Fill("M330 122L275 191L330 171Z", White),
        Words("txt", Left + Width / 2, 134, Width - 20, 42, Plum));

    /// <summary>
    /// The bar is drawn from its own left edge, so narrowing timebar empties it towards the left.
    /// </summary>
    static readonly Clip clock = new(
        Round(0, 0, Width, 32, 16, White) + Round(5, 5, Width - 10, 22, 11, Gifts.RankColours[0]),
        Named("timebar", new Clip(Round(0, 0, Width - 10, 22, 11, Leaf)), 5, 5));

    public static readonly GameArt Game = new(
        "Quick Sums",
        "Tap the right answer before the time runs out.\nThe sums get harder as you go.\nA wrong or a late answer costs a life.",
        Backdrop("classroom"),
        Drawing.Stack(
            Puppet.Still(pupil, "there", 0.85f).At(-85, 150),
            Round(5, -95, 165, 74, 18, Rose), Round(9, -91, 157, 66, 14, White), Text("7+5=?", 88, -57, 38, Plum),
            Gifts.Sign("right", 125, 15, 56)),
        [
            Named("queltmascot", new Puppet(pupil, 1.1f, "rest", "queltihead_5199").Loop("idle", 40), 165, 478),
            Named("mathchat", bubble),
            Named("timerbar", clock, Left, 218),
            Named("calc", pad),
            Named("disablecalc", cover),
            Named("correctwrong", Verdicts("correccet_5211", 41, rise: 8,
                ("correct", 2, Gifts.Sign("right", 0, 0, 64)), ("wrong", 19, Gifts.Sign("wrong", 0, 0, 64))), Left + 6, 88),
        ]);
}

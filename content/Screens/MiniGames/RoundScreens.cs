/*
 * Puts together the full frame of any mini-game: Of takes the game's number, lays its background
 * and field down first, and covers them with the countdown, the bar, the question and the results.
 * Those upper layers are static clips shared by all the games, apart from three versions of the
 * bar and two of the question. Question and results rest on an empty first frame until they are
 * sent on. Fields are filled from top to bottom, and the results' cards read Games, so that list
 * has to come first.
 */
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>What lies above every mini-game: the countdown, the bar with its question, and the results.</summary>
static class RoundScreens
{
    /// <summary>In the order of their numbers.</summary>
    public static readonly GameArt[] Games =
    [
        QuizField.Game, RunnerFields.Catching, RunnerFields.Ducks, NoteFields.Rhythm,
        HoldFields.Moons, HoldFields.Balls, NoteFields.Lanes, BunnyField.Game,
    ];

    // ---- before and during a round ---------------------------------------------------------------------------

    static readonly Clip getReady = MakeGetReady();

    /// <summary>
    /// Band and title stay throughout and fade over the last five frames, while the four counts
    /// take turns in the middle.
    /// </summary>
    static Clip MakeGetReady()
    {
        // Each count has 13 frames: 3 from frame 4, 2 from 17, 1 from 30 and Go! from 43. A change
        // of First or Beat needs a matching Frames, or the last count is cut short or lingers.
        const int Frames = 55, First = 4, Beat = 13;
        Placed band = Round(0, 176, 850, 148, 0, Night.WithAlpha(140)), title = Text("Get ready", 425, 204, 22, White);
        Placed[] counts = [Shout("3", 72, Rose), Shout("2", 72, Rose), Shout("1", 72, Rose), Shout("Go!", 72, Leaf)];
        // The test against First is needed because whole division rounds towards zero: on frame 1,
        // -3 / 13 gives 0 and would show the 3 too early. The test against Frames clears Go! from
        // the last frame, where the band has also faded out.
        return Animate("reggetready_5223", Frames, frame =>
        [
            band.Faded(1 - Progress(frame, Frames - 5, Frames)),
            title.Faded(1 - Progress(frame, Frames - 5, Frames)),
            .. counts.Select((count, n) => count.At(425, 270, Pop(Progress(frame, First + Beat * n - 1, First + Beat * n + 5)))
                .ShownIf(frame >= First && (frame - First) / Beat == n && frame < Frames)),
        ]);
    }

    /// <param name="left">Where its counters begin.</param>
    static Clip Bar(string @class, float left = 6) => new(@class)
    {
        [1] =
        [
            .. Counter("scorex", left, 132, Text("Score", left + 11, 23, 11, Rose, Align.Left)),
            .. Counter("highscorex", left + 138, 132, Text("Best", left + 149, 23, 11, Rose, Align.Left)),
            .. Counter("gemsx", left + 276, 82, Gifts.Sign("gem", left + 295, 23, 22)),
            .. Counter("livesx", left + 364, 82, Gifts.Sign("heart", left + 383, 23, 22)),
            Button("retrybt", Seen(Push(682, 5, 78, 37, "Retry", size: 13))),
            Button("endbt", Seen(Push(766, 5, 78, 37, "End", size: 13))),
        ],
    };

    /// <summary>
    /// The number ends 11 short of the card's right edge and is 44 narrower than the card, which
    /// leaves room for the sign. The last counter of a bar ends at left + 446: with a left of 230
    /// that is 676, just short of the Retry button at 682.
    /// </summary>
    static Frame Counter(string name, float x, float width, Drawing sign) =>
        [Seen(El("card", x, 5, width, 37)) + sign, Words(name, x + width - 11, 23, width - 44, 16, Plum, Align.Right)];

    static readonly Clip bar = Bar("topgammesbar_5209"), ballBar = Bar("gamebarorlie_5296");

    // the flyer rises to the top of the stage
    static readonly Clip moonBar = Bar("snen9d93_5285", left: 230);

    /// <summary>No veil: the game goes on behind it, and the bar stays in use.</summary>
    static Frame Question =>
    [
        Seen(El("panel", 560, 48, 284, 124)),
        Text("Are you sure?", 580, 78, 17, Plum, Align.Left),
        Button("yesbt", Seen(Push(576, 106, 122, 48, "Yes", size: 15, look: "button-main"))),
        Button("nobt", Seen(Push(706, 106, 122, 48, "No", size: 15))),
    ];

    /// <summary>
    /// Both are closed on frame 1 and open on frame 2, and differ only in the extra close button.
    /// </summary>
    static readonly Clip
        question = new("confirmend_5214") { [1] = [], [2] = Question },
        closableQuestion = new("UISamples_4962") { [1] = [], [2] = [.. Question, Button("closebt", Seen(El("close", 792, 57, 42, 42)))] };

    // ---- the results -------------------------------------------------------------------------------------------

    static readonly Clip nextBonus = OneOf("newboouns_5222", Games.Length, n => new Clip(
        Seen(El("card", 0, 0, 203, 244)),
        Text("Next bonus game", 101.5f, 19, 12, Rose),
        Games[n - 1].Poster.At(6, 35),
        Text(Games[n - 1].Name, 101.5f, 164, 14, Plum)));

    /// <summary>
    /// Has to stay below nextBonus, which MakeSummary both changes and places.
    /// </summary>
    static readonly Clip summary = MakeSummary();

    static Clip MakeSummary()
    {
        // Adds the badge to frame n itself, next to the card and not inside it, so it is found as
        // bonus1 directly under nextbonus. The summary has a bonus1 of its own for the round just
        // played.
        for (int n = 1; n <= Games.Length; n++) nextBonus[n].Add(Named("bonus1", GamePages.Badge, 166, 52));
        return new(
        [
            Puppet.Still(Puppet.Of("Mira"), "cheering", 1).At(125, 452),
            Seen(El("panel", 230, 62, 390, 384)),
            Text("Your score", 425, 96, 15, Rose),
            Words("scorex", 425, 142, 340, 48, Plum),
            .. Row(190, "Best score", "highscorex", Gifts.Star(26)),
            .. Row(242, "Gems won", "gemsx", Gifts.Sign("gem", 0, 0, 26)),
            .. Row(294, "All your gems", "totalgemsx", Gifts.Sign("gem", -5, -2, 20) + Gifts.Sign("gem", 5, 3, 20)),
            Named("bonus1", GamePages.Badge, 460, 265),
            Named("nextbonus", nextBonus, 632, 132),
        ]);

        // A row is 46 high and everything in it is centred on y + 23, so a sign must be drawn
        // about its own origin. Rows start 52 apart, and the third ends at 340, above the buttons
        // at 360.
        static Frame Row(float y, string label, string name, Drawing sign) =>
        [
            Seen(El("well", 250, y, 350, 46)) + sign.At(277, y + 23) + Text(label, 302, y + 23, 14, Plum, Align.Left),
            Words(name, 584, y + 23, 150, 19, Plum, Align.Right),
        ];
    }

    static readonly Clip results = MakeResults();

    static Clip MakeResults()
    {
        // Until Settled the panel is not there at all, so its buttons cannot be pressed during the
        // banner. From then on it slides up by what is left of 40 and comes to rest on the last
        // frame.
        const int Settled = 37, Frames = 44;

        // without it, the bar's "Retry" could throw the gems away before they are paid
        var cover = WholeStage();
        // The veil is drawn small and enlarged ten times, which makes it reach from -10 to 860 and
        // from -10 to 510, past every edge of the stage.
        Placed veil = Round(-1, -1, 87, 52, 0, Night.WithAlpha(150)), banner = Shout("Round over!", 60, Rose);
        Placed[] panel =
        [
            Named("resultsx", summary),
            Button("homebt", Seen(Push(250, 360, 112, 62, "Home", "home", 14))),
            Button("gamesbt", Seen(Push(369, 360, 112, 62, "Games", "presets", 14))),
            Button("retrybt", Seen(Push(488, 360, 112, 62, "Retry", size: 15, look: "button-main"))),
            Button("nextbonusbt", Seen(Push(644, 316, 179, 48, "Play it", size: 15, look: "button-main"))),
        ];

        // The cover comes first, beneath the panel: it takes the presses meant for the game and
        // the bar, yet leaves the panel's own buttons free.
        var clip = Animate("gammeover_5216", Frames, frame =>
        [
            cover,
            veil.At(0, 0, 10).Faded(Progress(frame, 1, 10)),
            banner.At(425, 240, Pop(Progress(frame, 2, 10))).Faded(1 - Progress(frame, Settled - 6, Settled)),
            .. frame < Settled ? [] : panel.Select(thing => thing.At(0, 40 * (1 - Ease(Progress(frame, Settled - 1, Frames))))),
        ]);
        // Animate has put the cover on frame 1 too, where the clip waits during play. Left there,
        // it would take every press of the game though nothing is seen.
        clip[1] = [];
        return clip;
    }

    /// <summary>The frame of a game, by its number. Nothing in it is kept, so that a retry finds all as new.</summary>
    public static Frame Of(int number)
    {
        // Numbers count from 1; zero or one beyond the list throws. For the quiz the question
        // moves 554 to the left, so its panel spans 6 to 290 and stays clear of the bubble, which
        // begins at 322 apart from its tail.
        var game = Games[number - 1];
        return
        [
            .. game.Background,
            .. game.Field,
            getReady,
            Named("gamebar", game == HoldFields.Moons ? moonBar : game == HoldFields.Balls ? ballBar : bar),

            // the quiz has it on the left, clear of its sum
            game == QuizField.Game ? Named("gameconfirmx", closableQuestion, -554) : Named("gameconfirmx", question),
            Named("minigameover", results),
        ];
    }
}

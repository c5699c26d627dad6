/*
 * Checks the rules of the eight mini-games: what a tap does, what costs a life, and how the score
 * sets the pace. GettingReady enters a game through the list and stops in its countdown, while
 * Playing also waits for the start, so a test picks the one whose phase it needs. Many tests then
 * write straight into the game's fields, such as score, lives, timers or places, and let one step
 * work with them. Where a right move is needed, Bots reads it off the stage.
 */
using Plumiver.Game;
using Plumiver.Player;
using static Plumiver.Tests.MiniGames.Arcade;

namespace Plumiver.Tests.MiniGames;

public class GameRuleTests
{
    [Theory]
    [InlineData(Quiz, "calc.answerbt{1..3}")]
    [InlineData(Bunnies, "bunnybt{1..3}")]
    public void Taps_before_the_start_cost_nothing(int number, string buttons)
    {
        using var game = GettingReady(number);
        // These taps fall into the countdown; a guess taken as an answer here would show up as a
        // lost life or a point.
        foreach (string button in Names.Expand(buttons)) game.Tap(button);
        game.AwaitStart();
        game.Step(3);
        Assert.Equal((3, 0), (game["livesx"].Int, game["scorex"].Int));
    }

    [Theory]
    [InlineData(Catch, "quib")]
    [InlineData(Ducks, "tobren")]
    [InlineData(Balls, "orlie")]
    public void After_a_retry_in_full_run_the_runner_and_the_game_wait(int number, string runner)
    {
        using var game = GettingReady(number);
        // Tapped during the countdown, so the runner must still stand in the middle, at 425, three
        // steps after the start.
        game.Tap(100, 300);
        game.AwaitStart();
        game.Step(3);
        Assert.Equal(425, game[runner + ".x"].Number);

        // Sends the runner to the far left, so that it is in full run and turned round when the
        // retry comes.
        game.Tap(10, 300);
        game.Step();
        Assert.True(game[runner + ".x"] < 425 && game[runner + ".scaleX"] == -1);
        game.Confirm("retrybt");
        Assert.Equal((RoundState.Waiting, EndChoice.End), (game["startgame"].Int, game["endchoice"].Int));

        game.AwaitStart();
        // If the old target outlived the retry, the runner would leave 425 within these steps.
        game.Step(3);
        Assert.Equal(425, game[runner + ".x"].Number);
    }

    [Theory]
    [InlineData(Moons, "viitouching")]
    [InlineData(Balls, "orlietouching")]
    public void A_release_anywhere_ends_the_hold(int number, string held)
    {
        using var game = Playing(number);
        game.Press(425, 300);
        Assert.Equal(Flag.Yes, game[held].Int);
        // Let go far from where it was pressed: the hold must end wherever the pointer is.
        game.Release(800, 20);
        Assert.Equal(Flag.No, game[held].Int);
    }

    /// <summary>
    /// Fields and values are paired by their order: in Catch, a score of 31 gives a duckspeed of
    /// 10, a duckrotspeed of 24 and so on.
    /// </summary>
    [Theory]
    [InlineData(Catch, 31, "duckspeed duckrotspeed nuggetdroptimercd speed", "10 24 13 34")]
    [InlineData(Ducks, 200, "duckspeed duckrotspeed", "17 50")]
    [InlineData(Rhythm, 501, "speed", "46")]
    [InlineData(Moons, 101, "difficulty speed", "10 16")]
    [InlineData(Balls, 150, "speed orliespeed", "15 29")]
    [InlineData(Lanes, 201, "difficulty speed", "21 17")]
    [InlineData(Bunnies, 11, "difficulty", "2")]
    public void The_score_sets_the_pace(int number, int score, string fields, string values)
    {
        using var game = Playing(number);
        game["scorex"] = score;
        // The pace is worked out from the score during a step, so writing the score alone changes
        // nothing yet.
        game.Step();
        Assert.Equal(values, string.Join(' ', fields.Split(' ').Select(field => game[field])));
    }

    [Fact]
    public void The_quiz_gets_harder_with_each_fifth_question_and_offers_four_rising_answers()
    {
        using var game = Playing(Quiz);
        string signs = "";
        for (int question = 1; question <= 55; question++)
        {
            game.Step();
            int[] offered = [.. Enumerable.Range(1, 4).Select(n => int.Parse(game.Shown($"calc.answer{n}.txt")))];
            // Gaps of 1 to 3 also prove that the answers rise and that no two are alike, as in 5,
            // 6, 8, 11.
            Assert.All(offered.Zip(offered[1..]), pair => Assert.InRange(pair.Second - pair.First, 1, 3));
            signs += game.Shown("mathchat.txt").First(letter => !char.IsDigit(letter));
            // The position counts from 0 and the buttons from 1. Were the right answer not
            // offered, this would ask for button 0, which is none of the four.
            game.Tap($"calc.answerbt{Array.IndexOf(offered, Bots.Solve(game)!.Value) + 1}");
        }
        // Ten questions of each kind come first; the last 25 mix all three.
        Assert.Equal("++++++++++----------xxxxxxxxxx", signs[..30]);
        Assert.Equal("+-x", string.Concat(signs[30..].Distinct().Order()));
        Assert.Equal((55, 3, 75), (game["scorex"].Int, game["livesx"].Int, game["maxtimer"].Int));
    }

    [Fact]
    public void A_wrong_or_late_answer_costs_a_life_and_covers_the_pad_for_a_while()
    {
        using var game = Playing(Quiz);
        game.Step();
        int answer = Bots.Solve(game)!.Value;
        // vari is the number of the right button, so this is the one after it, with 4 going round
        // to 1.
        game.Tap($"calc.answerbt{game["vari"].Int % 4 + 1}");
        game.Step(5);
        game.KeepPicture("game-1-wrong");
        game.Step(52);
        Assert.Equal(($"Wrong! It was {answer}", 2, SwitchFrame.On),
            (game.Shown("mathchat.txt"), game["livesx"].Int, game["disablecalc.currentFrame"].Int));

        // After these 120 steps the next question is still open, and the step that follows is the
        // one that makes it too late.
        game.Step(1 + 119);
        Assert.NotNull(Bots.Solve(game));
        game.Step();
        Assert.Equal(("Too slow!", 1, 0), (game.Shown("mathchat.txt"), game["livesx"].Int, game["timerbar.timebar.scaleX"].Number));
    }

    [Fact]
    public void A_right_answer_in_the_last_step_is_not_too_slow()
    {
        using var game = Playing(Quiz);
        // The last step in which an answer counts. The tap and the end of the time fall together,
        // and the tap must win.
        game.StepUntil(() => game["timer"] == 1, 200);
        game.Tap($"calc.answerbt{game["vari"]}");
        Assert.Equal((1, 3), (game["scorex"].Int, game["livesx"].Int));
    }

    [Fact]
    public void Ducks_hurt_once_in_fifty_steps_and_never_in_a_dash()
    {
        using var game = Playing(Ducks);
        game.Step(5);
        // Puts two ducks on the runner before each step, so it is hit again and again, and two
        // hits in one step may still cost only one life.
        void Hit()
        {
            foreach (var duck in game.Clips("duckx{1,11}")) (duck.x, duck.y) = (game["tobren.x"].Number, 400);
            game.Step();
        }

        // Two quick taps on the same side start a dash.
        game.Tap(800, 300);
        game.Tap(800, 300);
        Hit();
        Assert.Equal((3, 28, "dash"), (game["livesx"].Int, game["v"].Int, game["tobren.tobren.currentLabel"].Text));

        game.StepUntil(() => game["still"] == 1);
        List<double> reds = [];
        // The lengths below add up to these 51 steps. The first hit takes a life, the runner then
        // flashes red, and the last step shows no red but still costs nothing; only the 52nd hit
        // takes the next life.
        for (int step = 0; step <= 50; step++)
        {
            Hit();
            // Red is shown by taking green away, so what green lacks is the strength of the red.
            reds.Add(Math.Round(1 - game.Clip("tobren").transform.colorTransform.greenMultiplier, 1));
        }
        Assert.Equal([(0.5, 1), (0.6, 9), (0.2, 10), (0.6, 10), (0.2, 10), (0.6, 10), (0, 1)], Runs(reds));
        Assert.Equal(2, game["livesx"].Int);
        Hit();
        Assert.Equal(1, game["livesx"].Int);
    }

    /// <summary>
    /// Joins equal neighbours: 0.6, 0.6, 0.2 becomes (0.6, 2), (0.2, 1). Values must match exactly,
    /// so the colours are rounded before they come here.
    /// </summary>
    static List<(double Value, int Length)> Runs(List<double> values)
    {
        List<(double Value, int Length)> runs = [];
        foreach (double value in values)
            if (runs.Count > 0 && runs[^1].Value == value) runs[^1] = (value, runs[^1].Length + 1);
            else runs.Add((value, 1));
        return runs;
    }

    [Fact]
    public void A_tap_is_judged_by_how_near_the_note_is_to_its_spot()
    {
        using var game = Playing(Rhythm);
        game.StepUntil(() => game["hitnote1.x"] > 0);
        int n = 1;
        foreach (var (off, verdict, score, lives) in
            new[] { (0, "perfect", 3, 5), (35, "great", 5, 5), (-55, "good", 6, 5), (-70, "miss", 6, 4) })
        {
            // The note moves on by speed in the step of the tap, before it is judged, so it is
            // placed that much short and arrives exactly off from its spot.
            game[$"hitnote{n}.x"] = game[$"hitspot{n}.x"] + off - game["speed"];
            game.Tap("tapbt.tapbt");
            // Scores add up: 3 for perfect, 2 for great, 1 for good, while a miss gives none and
            // takes a life. Only here does n go on to the next note.
            Assert.Equal((verdict, score, lives), (game[$"perfect{n++}.currentLabel"].Text, game["scorex"].Int, game["livesx"].Int));
        }
        game.StepUntil(() => game.Shown("wavex") == "2");
        // One life fewer than after the miss: a note nobody taps costs one too.
        Assert.Equal(3, game["livesx"].Int);
    }

    [Fact]
    public void The_flyer_bounces_off_floor_and_ceiling_and_never_sticks_there()
    {
        using var game = Playing(Moons);
        // Enough lives that the moons hit on the way cannot end the game early.
        game["livesx"] = 1000;
        // A fixed seed, so each run holds and lets go for the same lengths of time.
        var random = new Random(3);
        List<double> heights = [];
        for (int hold = 0; hold < 60; hold++)
        {
            if (hold % 2 == 0) game.Press(600, 300);
            else game.Release(600, 300);
            for (int step = random.Next(60); step > 0; step--, game.Step()) heights.Add(game["vav.y"].Number);
        }
        // Both ends must really be passed, or the bounce was never tested, but by no more than 17.
        Assert.InRange(heights.Min(), 105 - 17, 104);
        Assert.InRange(heights.Max(), 507, 506 + 17);
        // Staying at one height for more than three steps would mean that the flyer sticks.
        Assert.InRange(Runs(heights).Max(run => run.Length), 1, 3);
    }

    [Fact]
    public void A_ball_scores_once_for_a_bounce_and_stays_between_the_walls()
    {
        using var game = Playing(Balls);
        game["livesx"] = 1000;
        game.StepUntil(() => game["scorex"] == 1);
        // The ball is still close to the bounce here; counting it again would give a second point.
        game.Step(10);
        Assert.Equal(1, game["scorex"].Int);

        for (int step = 0; step < 600; step++)
        {
            game.Step();
            Assert.All(game.Clips("ballx{1..6}"), ball => Assert.True(ball is { x: >= 40 and <= 811, y: >= 46 and <= 560 }));
        }
    }

    [Fact]
    public void A_player_who_never_errs_loses_none_of_300_notes()
    {
        using var game = Playing(Lanes);
        for (int notes = 0, steps = 0; notes < 300; steps++)
        {
            foreach (int key in Bots.DueKeys(game))
            {
                // Calls the handler directly because a tap takes a step: with two notes due at
                // once, the second would be missed.
                game.Call($"TapHandler{key}");
                notes++;
            }
            game.Step();
            // The limit on steps also ends the loop should notes stop coming.
            Assert.True(game["livesx"] == 10 && steps < 5000, $"{game["livesx"]} lives after {notes} notes");
        }
        Assert.InRange(game["scorex"].Int, 800, 903);
    }

    [Fact]
    public void A_tap_in_the_step_of_a_pop_up_is_one_miss_and_no_bunny_comes()
    {
        using var game = Playing(Bunnies);
        // Only hole 1 is about to open; the others are put off so far that they cannot cost a life
        // in this test.
        for (int hole = 1; hole <= 10; hole++) game[$"bunnytimer{hole}"] = hole == 1 ? 1 : 1000;
        // The timer of 1 runs out in the very step this tap takes. The hole counts as missed, and
        // the bunny comes only on the next round, which costs nothing by itself.
        game.Tap("bunnybt1");
        Assert.Equal((2, 1, "miss"), (game["livesx"].Int, game["bunnygo1"].Int, game["bunny1.currentLabel"].Text));

        game.StepUntil(() => game["bunnygo1"] == 2);
        Assert.Equal((2, "popup"), (game["livesx"].Int, game["bunny1.currentLabel"].Text));
        // Left alone, the bunny goes unfed by now, and that takes the second life.
        game.Step(49);
        Assert.Equal((1, "late"), (game["livesx"].Int, game["bunny1.currentLabel"].Text));
    }
}

/*
 * Plays the eight minigames through their whole course: list, intro, round, results, and back to
 * the list or home. Arcade supplies the game numbers and the ways in, AtList for the list and
 * Playing for a running round. Some tests set scorex or end a round with a chosen score to check
 * the pay, while one lets a bot play for real. Gems and best scores are also read after a kill,
 * when they can come only from what was saved.
 */
using Plumiver.Game;
using static Plumiver.Tests.MiniGames.Arcade;

namespace Plumiver.Tests.MiniGames;

public class RoundTests
{
    [Fact]
    public void The_list_shows_best_scores_and_one_bonus_and_leads_to_each_intro_and_back()
    {
        using var game = AtList(bonus: Moons);
        game["highscore2"] = 1234567;
        game.Tap("allgames.minigamebt2");
        Assert.Equal(("1,234,567", 2, 1),
            (game.Shown("miniopen.highscorex"), game["miniopen.minidesc.currentFrame"].Int, game["miniopen.prizex.currentFrame"].Int));
        game.KeepSettled("games-intro");

        game.Tap("miniopen.backbt");
        Assert.Equal(("0", "1,234,567", 1), (game.Shown("allgames.scorex1"), game.Shown("allgames.scorex2"), game["minigame"].Int));
        Assert.Equal(["bonus5"], game.Clips("allgames.bonus{1..8}").Where(badge => badge.visible).Select(badge => badge.name));
        game.KeepSettled("games-list");

        game.Tap("allgames.minigamebt5");
        Assert.Equal(["10", "30", "50", "75", "100", "150", "200", "500"],
            Enumerable.Range(1, 8).Select(n => game.Shown($"miniopen.prizex.scorex{n}")));
        game.KeepSettled("games-intro-bonus");

        game.Tap("miniopen.startbt");
        // The scores lie around the steps listed above: 9 just misses the first, 199 is still paid
        // for 150, and 1250 gets no more than the last step, 500. Moons is the bonus game here, so
        // the gems are already doubled.
        foreach (var (score, gems) in new[] { (9, "0"), (10, "4"), (199, "80"), (1250, "200") })
        {
            game["scorex"] = score;
            game.Call("updateggamebar");
            Assert.Equal(gems, game.Shown("gamebar.gemsx"));
        }
        Assert.Equal(("1,250", "x3"), (game.Shown("gamebar.scorex"), game.Shown("gamebar.livesx")));
        game.KeepSettled("games-get-ready");
    }

    [Theory]
    [InlineData(Quiz, 40)]
    [InlineData(Catch, 40)]
    [InlineData(Ducks, 20)]
    [InlineData(Rhythm, 20)]
    [InlineData(Moons, 30)]
    [InlineData(Balls, 40)]
    [InlineData(Lanes, 20)]
    [InlineData(Bunnies, 20)]
    public void An_ended_round_pays_once_and_its_best_score_is_kept(int number, int gems)
    {
        using var game = Playing(number);
        game.Step(10);
        game.EndWith(100);
        // The results stay up for many steps, so a payment repeated in each step would show in the
        // gems.
        game.Step(100);
        Assert.Equal((gems, "100", false),
            (game["o1"].Int, game.Shown("minigameover.resultsx.highscorex"), game["minigameover.nextbonusbt.visible"].Truth));

        // a loop that was left behind would fail at home in every step
        game.Tap("minigameover.homebt");
        game.Step(5);
        Assert.Equal(Map.Home, game["mapx"].Int);

        game.Kill();
        game.GoHome();
        Assert.Equal((gems, 100), (game["o1"].Int, game[$"highscore{number}"].Int));
    }

    [Theory]
    [InlineData(Quiz, 15)]
    [InlineData(Catch, 15)]
    [InlineData(Ducks, 80)]
    [InlineData(Rhythm, 18)]
    [InlineData(Moons, 25)]
    [InlineData(Balls, 25)]
    [InlineData(Lanes, 15)]
    [InlineData(Bunnies, 15)]
    public void A_game_left_alone_ends_short_of_the_score_that_a_player_reaches(int number, int goal)
    {
        // ducks that fall past, and moons and balls that come by, score without any help
        using var game = Playing(number);
        // Without a player the lives must run out before the goal is reached. That makes the goal
        // a fair test for the bot below, which has to reach it with a life left.
        game.AwaitResults(longest: 5000);
        Assert.True(game["livesx"] < 1 && game["scorex"] < goal, $"{game["scorex"]} points, {game["livesx"]} lives");
        Assert.Equal(game["scorex"].Int, game[$"highscore{number}"].Int);

        game.Tap("minigameover.retrybt");
        // Game numbers start at 1 and the list of rules at 0, hence the -1.
        Assert.Equal(("0", $"x{GameRules.All[number - 1].Lives}", 1),
            (game.Shown("gamebar.scorex"), game.Shown("gamebar.livesx"), game["minigameover.currentFrame"].Int));

        game.AwaitStart();
        var move = Bots.For(number, game);
        // The limit on moves lets a bot that gets nowhere fail in the assertion below instead of
        // playing for ever.
        for (int moves = 0; game["scorex"] < goal && game["livesx"] > 0 && moves < 2000; moves++) move();
        Assert.True(game["scorex"] >= goal && game["livesx"] > 0, $"{game["scorex"]} points, {game["livesx"]} lives");
        game.Release(425, 47);
        game.Step(6);
        game.KeepPicture($"game-{number}");
    }

    [Fact]
    public void A_bonus_round_pays_double_and_leads_on_to_the_next_and_to_the_list()
    {
        using var game = Playing(Catch, bonus: true);
        game["highscore2"] = 1500;
        game.EndWith(100);
        // Read from the game, as the test can't know beforehand which bonus game comes next.
        int next = game["bonusgame"].Int;
        Assert.Equal(("80", "1500", next), (game.Shown("minigameover.resultsx.gemsx"), game.Shown("minigameover.resultsx.highscorex"),
            game["minigameover.resultsx.nextbonus.currentFrame"].Int));
        game.KeepPicture("games-results");

        game.Tap("minigameover.nextbonusbt");
        Assert.Equal(($"minigame{next}", Request.None), (game["currentLabel"].Text, game["backx"].Int));
        game.AwaitStart();
        // 1000 is beyond the last step, which pays 100, doubled to 200; with the 80 from the first
        // round that makes 280.
        game.EndWith(1000);
        Assert.Equal("280", game.Shown("minigameover.resultsx.totalgemsx"));

        game.Tap("minigameover.gamesbt");
        Assert.Equal("1,000", game.Shown($"allgames.scorex{next}"));
        game.Tap("bottombar.homebt");
        Assert.Equal(Map.Home, game["mapx"].Int);
    }

    [Fact]
    public void The_question_carries_out_the_last_choice_and_the_results_shield_the_bar()
    {
        using var game = Playing(Quiz);
        foreach (string refusal in (string[])["nobt", "closebt"])
        {
            game.Tap("gamebar.endbt");
            game.Tap("gameconfirmx." + refusal);
            Assert.Equal((Panel.Closed, 3), (game["gameconfirmx.currentFrame"].Int, game["livesx"].Int));
        }

        game.Tap("gamebar.endbt");
        game.KeepPicture("games-question");
        // The question is still open for ending the round when retry is chosen. "Get Ready!" with
        // three lives shows that the later choice replaced the earlier one.
        game.Confirm("retrybt");
        Assert.Equal(("Get Ready!", 3), (game.Shown("mathchat.txt"), game["livesx"].Int));

        game.AwaitStart();
        game.Confirm("endbt");
        // Tap throws when something else covers its target, so the exception proves that the
        // results lie over the bar.
        Assert.Throws<InvalidOperationException>(() => game.Tap("gamebar.retrybt"));
    }
}

/*
 * Checks the prize draw: its price, how two random throws choose the gift, when stars are heard
 * and which panels its page opens; the last test covers the developer panel. AtDraw opens the page
 * with a given number of gems. From there a test taps buttons like a player, or goes through Draw,
 * which puts known values in World.Current.Dice while a handler runs. Results are read from the
 * game's variables, such as o1 for gems and c1 to c140 for gifts.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests.MiniGames;

public class PrizeDrawTests
{
    /// <summary>Gives these values in turn.</summary>
    sealed class LoadedDice(params double[] values) : Random
    {
        /// <summary>
        /// Runs round the values, so two of them also serve a draw of ten: the throws alternate
        /// between roll and item, and all ten gifts come out alike.
        /// </summary>
        int thrown;
        public override double NextDouble() => values[thrown++ % values.Length];
    }

    static TestGame AtDraw(int gems)
    {
        var game = TestGame.AtHome(wholeMovie: true);
        game["o1"] = gems;
        game.Call("morlobtx");
        game.Step();
        return game;
    }

    /// <summary>
    /// A gift that was never won holds -1; it must count as 0, or the many missing ones would pull
    /// the sum below zero.
    /// </summary>
    static int Owned(TestGame game) => Enumerable.Range(1, 140).Sum(item => Math.Max(0, game[$"c{item}"].Int));

    /// <summary>Calls a button's handler with loaded dice; a real press would use some of them for its sparks.</summary>
    static void Draw(TestGame game, string handler, params double[] dice)
    {
        // The usual dice return right after the call, so the steps that play the reveal use up no
        // loaded values.
        var usual = World.Current.Dice;
        World.Current.Dice = new LoadedDice(dice);
        game.Call(handler);
        World.Current.Dice = usual;
    }

    /// <summary>
    /// Aims at the middle of a hundredth, so that rounding can't move a roll to its neighbour: 28
    /// gives 0.275 and 29 gives 0.285, on either side of the edge between one star and two.
    /// </summary>
    static double Roll(int number) => (number - 0.5) / 100;

    [Fact]
    public void Fifty_five_gems_buy_eleven_gifts_for_good_and_no_twelfth()
    {
        // Ten gifts cost 50 and one costs 5, so 55 gems pay for exactly eleven.
        using var game = AtDraw(55);
        game.KeepSettled("draw");

        game.Tap("morloscreen.tenmorlobt");
        game.Step(36);
        game.KeepPicture("draw-ten-opening");

        // a player who drums on the place of a button skips and closes the reveal, and buys nothing
        while (game["morlogo.currentFrame"] != RevealFrame.Idle)
        {
            if (game["morlogo.btz.currentFrame"] == 72) game.KeepPicture("draw-ten");
            game.Tap(470, 370);
        }
        Assert.Equal("5", game.Shown("topbar.gemsx"));

        game.Tap("morloscreen.morlobt");
        game.Step(60);
        Assert.Equal(game[$"giftname{game["rnditem"]}"].Text, game.Shown("morlogo.prizex.namex.txt"));
        game.KeepPicture("draw-one");
        game.Tap("morlogo.btz.tapthisa");

        game.Tap("morloscreen.morlobt");
        game.Step(5);
        Assert.True(game["notenough.currentFrame"] > 1 && game["morlogo.currentFrame"] == RevealFrame.Idle);
        game.KeepPicture("draw-not-enough");
        Assert.Equal((0, 11, 11), (game["o1"].Int, game["totalpulls"].Int, Owned(game)));

        game.Kill();
        game.GoHome();
        Assert.Equal((0, 11, 11), (game["o1"].Int, game["totalpulls"].Int, Owned(game)));
    }

    [Fact]
    public void The_roll_decides_the_stars_and_a_second_throw_the_item()
    {
        using var game = AtDraw(1000);
        (int Roll, int Stars, int First, int Last)[] bands =
        [
            (1, 1, 1, 20), (28, 1, 1, 20), (29, 2, 21, 40), (53, 2, 21, 40), (54, 3, 41, 60), (75, 3, 41, 60),
            (76, 4, 61, 80), (90, 4, 61, 80), (91, 5, 81, 100), (98, 5, 81, 100), (99, 6, 101, 140), (100, 6, 101, 140),
        ];
        // The rolls are the two ends of each star's range; the ranges are 28, 25, 22, 15, 8 and 2
        // hundredths wide. The second throw picks within the range's items: 0 gives the first, and
        // 0.999 the last, since 0.999 × 20 = 19.98 still lies in the twentieth part.
        foreach (var (roll, stars, first, last) in bands)
            foreach (var (second, item) in new[] { (0, first), (0.999, last) })
            {
                game["staminax"] = 10;
                Draw(game, "morlobtaa", Roll(roll), second);
                game.Step(2);
                Assert.Equal((item, stars, 10 + stars),
                    (game["morlogo.prizex.prizex.currentFrame"].Int, game["morlogo.prizex.starx.currentFrame"].Int, game["staminax"].Int));
            }
        Assert.Equal((2, 2, -1), (game["c1"].Int, game["c140"].Int, game["c2"].Int));

        // Ten gifts of one star would bring 195 to 205, but stamina stops at 200.
        game["staminax"] = 195;
        Draw(game, "tenmorlobtx", Roll(1), 0);
        Assert.Equal((12, 200), (game["c1"].Int, game["staminax"].Int));
    }

    [Theory]
    [InlineData("morlobtaa", 1, true, 1)]
    [InlineData("morlobtaa", 100, false, 0)]
    [InlineData("tenmorlobtx", 90, true, 0)]
    [InlineData("tenmorlobtx", 91, true, 10)]
    [InlineData("tenmorlobtx", 100, false, 0)]
    public void Stars_are_heard_if_sound_is_on_and_among_ten_only_the_rare_ones(string handler, int roll, bool soundOn, int sounds)
    {
        using var game = AtDraw(50);
        MainTimeline.Current.SoundOn = soundOn;
        Draw(game, handler, Roll(roll), 0);

        // A sound that starts leaves a new channel in myChannel4, so the different values seen,
        // less the one from before, count the sounds. sfxturn advances even with the sound off.
        HashSet<Value> channels = [game["myChannel4"]];
        for (int step = 0; step < 80; step++, game.Step()) channels.Add(game["myChannel4"]);
        Assert.Equal((sounds, handler == "morlobtaa" ? 1 : 11), (channels.Count - 1, game["sfxturn"].Int));
    }

    [Fact]
    public void The_page_opens_its_rates_and_the_collection_and_is_reached_by_the_top_bar()
    {
        using var game = Arcade.AtList(bonus: 1);
        game.Tap("topbar.gembt");
        Assert.Equal(Map.Prizes, game["mapx"].Int);

        foreach (var (button, panel) in new[] { ("ratesbt", "showrates"), ("collectionbt", "collectiongo") })
        {
            game.Tap("morloscreen." + button);
            game.KeepSettled("draw-" + panel);
            game.Tap(panel + ".closebt");
            Assert.Equal(Panel.Closed, game[panel + ".currentFrame"].Int);
        }
    }

    [Fact]
    public void The_developer_panel_changes_gems_stamina_gifts_and_friendships()
    {
        using var game = TestGame.AtHome();
        game["cheatsx.visible"] = true;
        void Press(string buttons) => Names.Expand(buttons).ForEach(button => game.Tap("cheatsx." + button));

        Press("cheatsbt closebt cheatsbt upbt1 upbt1 downbt1 downbt2 downbt3");
        Assert.Equal((1000, 150, -2, -1), (game["o1"].Int, game["staminax"].Int, game["c130"].Int, game["c131"].Int));
        game.KeepSettled("developer-panel");

        // Each press adds 50 stamina, from 150 to 250; that is above the starting limit of 200
        // because the level has raised maxstam to 3980.
        Press("levelbt8 upbt2 upbt2 upbt3");
        Assert.Equal((757, 3980, 0, 250, -1),
            (game["levelnum"].Int, game["maxstam"].Int, game["xp109"].Int, game["staminax"].Int, game["c1"].Int));

        game["o30"] = 500;
        Press("levelbt1 resetbt");
        Assert.Equal((1, 200, -1), (game["levelnum"].Int, game["staminax"].Int, game["o30"].Int));
    }
}

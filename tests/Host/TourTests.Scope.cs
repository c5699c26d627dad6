/*
 * Tries to reach closed-off parts of the game by frame jumps and by calling their buttons, and
 * expects to stay at home each time. It then checks which buttons can be seen.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

partial class TourTests
{
    public sealed class Scope : TourTests
    {
        [Fact]
        public void Players_have_no_way_into_life_mode_games_prizes_or_the_developer_panel()
        {
            game.GoHome();
            // The braces expand to minigame1 to minigame8, so there are 15 jumps, and 18 commands
            // with the three calls.
            var jumps = Names.Expand("games gamespage morlosetup retrymini minigame{1..8} life 52 56").Select(frame => "rootgo|" + frame);
            foreach (string command in jumps.Concat(["call|gamesbtx", "call|morlobtx", "call|lifebtx"]))
            {
                game.Send(command);
                Assert.Equal(("5", "10"), (game.Probe("mapx"), game.Probe("currentFrame")));
            }

            // The expected order is that of the braces. Leaving out cheatsx proves it hidden too,
            // as it is among the paths probed.
            Assert.Equal(["bottombar.homebt", "bottombar.studiobt", "bottombar.chatbt"],
                Names.Expand("bottombar.{home,studio,morlo,life,games,chat}bt cheatsx").Where(path => game.Probe(path + ".visible") == "true"));
        }
    }
}

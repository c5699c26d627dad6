/*
 * Plays the whole way by mouse in a DrivenGame: the terms, the tutorial, four tabs and the closing
 * of the box. A second game on the same folder must then show the same look, so everything has to
 * pass through the files saved there.
 */
namespace Plumiver.Tests;

/// <summary>From the first start to a character of the player's own, in a real window.</summary>
public class JourneyTests
{
    [Fact]
    public void A_character_made_by_mouse_is_there_after_a_restart()
    {
        string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;
        // The name and hair colour are drawn at random, so they are read from the first run
        // instead of being written down here; shirt and trait have known numbers.
        string[] made = ["namex1", "shirt1", "haircolor1", "trait1"];
        string[] look;
        using (var game = new DrivenGame(folder))
        {
            foreach (string button in "touchx termsopen.agreebt termsopen.continuebt".Split(' ')) game.Tap(button);
            game.WaitFor("mapx", "5");
            game.WaitFor("tutorialgo.currentFrame", "31");
            game.Tap("tutorialgo.skipbt");
            game.WaitFor("tutorialgo.currentFrame", "1");

            Tab("presetbtt", 2, "presetrightbt", "presetbt4");
            Tab("hairbt", 11, "randomhaircolbt");
            Tab("clothesbt", 21, "shirtbt", "opencustom.itemx8.itembt", "opencustom.closebt");
            Tab("profilebt", 37, "personbt", "relationgo.relationbt6", "randomnamebt");
            game.Tap("custombox.closebt");
            game.WaitFor("custombox.currentFrame", "1");

            look = [.. made.Select(game.Probe)];
            Assert.Equal(("8", "6"), (look[1], look[3]));
            Assert.Empty(game.Faults);
            Assert.Equal(0, game.End());

            // Waits for the tab's frame before tapping, since the buttons in the box exist only
            // once it is shown.
            void Tab(string tab, int frame, params string[] buttons)
            {
                game.Tap("rightbar." + tab);
                game.WaitFor("custombox.currentFrame", $"{frame}");
                foreach (string button in buttons) game.Tap("custombox." + button);
            }
        }

        using (var next = new DrivenGame(folder, name: "next"))
        {
            next.WaitForTitle();
            Assert.Equal(look, made.Select(next.Probe));
        }
        Directory.Delete(folder, recursive: true);
    }
}

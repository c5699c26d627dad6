/*
 * Holds what the tours share: a game with its own temporary folder, and See, Tap and Settle to
 * walk through it. See taps the buttons, waits for the signs, lets the movement die down and only
 * then takes the picture. Each nested class is one tour, a single path in which a step starts from
 * the screen the last one left. Start, Home and Parts are here.
 */
using System.Globalization;
using Plumiver.Game;

namespace Plumiver.Tests;

/// <summary>
/// Taps its way to every screen in a real window and takes a screenshot of each; a fault in the log or a blank screenshot fails.
/// PLUMIVER_PICTURES names a folder that keeps the screenshots. The tours are classes, so that they run side by side.
/// </summary>
public abstract partial class TourTests : IDisposable
{
    // fades and slides are over after so many steps; the title takes longer to come in
    const int SettlingSteps = 12, TitleSteps = 60;
    /// <summary>
    /// Turns steps into degrees for the title: 60 steps are 60 * 0.3 = 18 degrees of the ring.
    /// </summary>
    const double RingDegreesPerStep = 0.3;

    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;
    readonly string pictures;
    readonly DrivenGame game;
    /// <summary>
    /// Numbers the screenshots in the order taken, so that their names sort like the tour.
    /// </summary>
    int seen;

    /// <summary>
    /// Private, so only classes nested in this one can derive from it. The runner makes a new
    /// instance for each test, and so a new folder and game.
    /// </summary>
    TourTests()
    {
        // Without the variable the pictures go into the temporary folder and vanish with it in
        // Dispose.
        pictures = Directory.CreateDirectory(Environment.GetEnvironmentVariable("PLUMIVER_PICTURES") ?? folder).FullName;

        // one of them sits through the film
        game = new(folder, this is Start ? null : SampleData.Without(Path.Combine(folder, "data"), "splash.bin"));
    }

    public void Dispose()
    {
        // The game goes first, as it works in the folder that is deleted next.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    public sealed class Start : TourTests
    {
        [Fact]
        public void Title_tutorial_and_options()
        {
            See("title", "", "mapx = 3", "touchx.visible = true");
            See("terms", "touchx termsopen.agreebt", "termsopen.agreex.currentFrame = 3");

            See("tutorial 1", "termsopen.continuebt", "mapx = 5", "tutorialgo.currentFrame = 31");
            // Page 1 is already open, so seven taps lead from page 2 to page 8.
            for (int page = 2; page <= 8; page++) See($"tutorial {page}", "tutorialgo.rightbt", $"tutorialgo.pagenum = {page}");
            Tap("tutorialgo.gemsbt");

            See("options", "bottombar.chatbt", "mapx = 10");
            See("credits", "creditsbt", "creditsx.currentFrame = 2");
            See("link", "creditsx.socialbt1", "creditsx.confirmgo.currentFrame = 2");
            See("music", "creditsx.confirmgo.closebt creditsx.musicbt", "creditsx.musicgo.currentFrame = 2");
            See("names", "creditsx.musicgo.closebt creditsx.npclistbt", "creditsx.currentFrame = 3");
            See("reset", "creditsx.closebt2 creditsx.closebt resetbt", "resetdata.currentFrame = 2");
            See("quit", "resetdata.nobt exitbt", "resetdata.currentFrame = 3");

            // Has to come last, since the tour has no window after it. The program must take the
            // loss as a normal end, with exit code 0.
            game.Program.DestroyWindow();
            Assert.Equal(0, game.End());
        }
    }

    public sealed class Home : TourTests
    {
        [Fact]
        public void Tools_presets_body_and_profile()
        {
            game.GoHome();
            See("home", "", "mapx = 5");
            See("zoom", "otherbts.zoombt", "zoomin = 2");
            See("figure alone", "otherbts.visiblebt", "hideall = 2");
            See("backgrounds", "letgo2 otherbts.bgbt", "bgscenego.currentFrame = 2");
            See("codes", "bgscenego.closebt otherbts.numbt", "numshow.currentFrame = 2");
            See("face", "numshow.sheetbt1", "faceopen.currentFrame = 2");
            See("loose parts", "letgo2 otherbts.numbt numshow.sheetbt2", "numshow.currentFrame = 1");
            See("all characters", "letgo2 otherbts.slotsbt", "leftbar.currentFrame = 2");
            // With this value the studio button brings up the ban; in the Studio tour, which does
            // not set it, the same button leads to the studio.
            game.Send("set|o15|2000");
            See("ban", "leftbar.closebt bottombar.studiobt", "studioban.currentFrame = 2");

            See("presets", "studioban.yesbt rightbar.presetbtt", "custombox.currentLabel = presets");
            See("body", "rightbar.bodybt", "custombox.currentLabel = body");
            // It takes four taps on the same button to get there.
            See("head shapes", string.Join(' ', Enumerable.Repeat("custombox.secretx.secretbt", 4)), "custombox.secretx.currentFrame = 2");
            See("poses", "custombox.stancebt", "custombox.posesgo.currentFrame = 2");
            See("animations", "custombox.posesgo.anipickbt");

            See("profile", "custombox.posesgo.closebt rightbar.profilebt", "custombox.currentLabel = profile");
            See("name", "custombox.namebt", "custombox.typename.currentFrame = 2");
            Tap("custombox.typename.cancelbt");
            foreach (string titles in (string[])["relationship", "person", "occu"])
            {
                See($"titles {titles}", $"custombox.{titles}bt", "custombox.relationgo.closebt.visible = true");
                // All three titles share one panel. Left open, it would satisfy the next round's
                // sign before its button had done anything.
                Tap("custombox.relationgo.closebt");
            }
            See("questions", "custombox.editbt", "custombox.infoopen.currentFrame = 2");
            See("answer", "custombox.infoopen.answerbt1", "custombox.infoopen.typea.currentFrame = 2");
            See("card", "custombox.infoopen.typea.cancelbt custombox.infoopen.closebt custombox.viewprofilebt", "myprogo.currentFrame = 2");
        }
    }

    public sealed class Parts : TourTests
    {
        [Fact]
        public void Tabs_of_parts_and_their_pickers()
        {
            game.GoHome();
            // The tours of the tabs come from the game's own table, so a part added there is
            // visited without a change here.
            foreach (var parts in PartCategory.All.GroupBy(part => part.Tab))
            {
                // The lower-case tab name is part of the button's path: a tab called Hair is
                // tapped as rightbar.hairbt.
                string tab = parts.Key.ToString().ToLowerInvariant();
                See(tab, $"rightbar.{tab}bt", $"custompage = {(int)parts.Key}");
                foreach (var part in parts)
                {
                    See($"{tab} {part.Name}", $"custombox.{part.NameInBox}bt",
                        "custombox.opencustom.currentFrame = 2", $"opencustompage = {part.Number}");
                    // Closed in each round, so that the frame 2 awaited next belongs to the new
                    // picker and not to this one.
                    Tap("custombox.opencustom.closebt");
                }
            }
        }
    }

    /// <param name="buttons">What leads there from the screen before.</param>
    /// <param name="signs">What tells that it is there: "path = value".</param>
    void See(string screen, string buttons, params string[] signs)
    {
        Tap(buttons);
        // A sign needs " = " with a space on both sides: without it there is no second piece to
        // read, and anything after a second one is dropped.
        foreach (string[] sign in signs.Select(sign => sign.Split(" = "))) game.WaitFor(sign[0], sign[1]);
        Settle();

        // The first picture of Start, "title", becomes start-01-title.png. Screen names end up in
        // a file name, so they must not hold a slash.
        string file = $"{GetType().Name} {++seen:00} {screen}.png".ToLowerInvariant().Replace(' ', '-');
        Assert.False(RealProgram.IsBlank(game.Screenshot(Path.Combine(pictures, file)).Pixels), $"{screen} is blank");
    }

    void Tap(string buttons)
    {
        // Empty pieces are dropped, so an empty text taps nothing and See then just waits and
        // takes its picture. Spaces separate the buttons, so a path cannot contain one.
        foreach (string button in buttons.Split(' ', StringSplitOptions.RemoveEmptyEntries)) game.Tap(button);
    }

    // the game counts its steps from the first visit home on; until then the title's ring tells them
    void Settle()
    {
        string steps = $"o{Game.Counter.StepsPlayed}";
        // Picks a clock and how far it must run: 18 degrees of the ring on the title, 12 counted
        // steps elsewhere.
        var (clock, wait) = Read("mapx") == Map.Title ? ("circleb.rotation", TitleSteps * RingDegreesPerStep) : (steps, SettlingSteps);
        double start = Read(clock);
        // Waits by the game's own steps and not by seconds, so a slow machine gets as much
        // movement done as a fast one. Abs accepts a turn in either direction.
        game.Program.WaitUntil("some steps", () => Math.Abs(Read(clock) - start) >= wait);

        // Probe answers with text; the invariant culture reads its decimal point the same under
        // any system language.
        double Read(string path) => double.Parse(game.Probe(path), CultureInfo.InvariantCulture);
    }
}

/*
 * Checks the painted title page: the cover that hides the movie's own title until the pictures are
 * ready, the logo, and the moving sky. The tests walk between title, options and home by waiting
 * for mapx, and look up the title's parts by name among the children of the main timeline.
 * Pictures arrive in the background, so tests that need them first wait without letting game time
 * pass. The failure cases make sure that a player is never left before a covered page.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class TitleTests
{
    const int Title = 3, Home = 5;

    /// <summary>
    /// False as well while there is no logo object at all.
    /// </summary>
    static bool IsPainted(TestGame game) => game["gpzRuntime.gtsLogo"].Object is { } logo && logo["painted"].Truth;
    static bool IsCovered => Child("gtsTitleCover") != null;
    static DisplayObject? Child(string name) => MainTimeline.Current.getChildByName(name);

    /// <summary>Pictures are read in the background: until they are there, steps pass but no time.</summary>
    internal static void AwaitPictures(TestGame game, Func<bool> reached) => Patience.Until(reached, game.Stage.Tick);

    [Fact]
    public void The_cover_stays_until_the_title_is_painted_and_then_fades()
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == Title);
        Assert.True(IsCovered);

        AwaitPictures(game, () => IsPainted(game));

        // the title may have been painted before the cover's first frame
        int frames = 0;
        // Counts the frames at full alpha. The loop ends on the first step of the fade, 1 - 1/8 =
        // 0.875, so seven more steps bring it to 0 and the cover is gone.
        for (; Child("gtsTitleCover")!.alpha == 1; game.Step()) frames++;
        Assert.InRange(frames, 7, 9);
        Assert.Equal(0.875, Child("gtsTitleCover")!.alpha);
        game.Step(7);
        Assert.False(IsCovered);
    }

    [Fact]
    public void A_tap_at_once_never_leaves_home_covered()
    {
        using var game = TestGame.AtHome();

        // the banner is one more child as soon as its picture has been read
        game.Await(() => MainTimeline.Current.Features!.LinkBanner.State != null);
        // The title works with slot 1 for its own figure; the player's slot 7 has to be back at
        // home.
        game["slot"] = 7;
        game.Call("updatechar");
        int children = 0;
        for (int visit = 1; visit <= 10; visit++)
        {
            game.Call("gotoAndStop", "optionspage");
            game.Step(2);
            game.Tap("titlebt");
            game.StepUntil(() => game["mapx"] == Title);
            // Taps at the first moment the title accepts one, while the cover is still up.
            game.StepUntil(() => game["touchx.visible"].Truth);
            Assert.True(IsCovered);
            Assert.Equal(1, game["slot"].Int);
            game.Tap("touchx");
            game.StepUntil(() => game["mapx"] == Home);
            game.Step(3);

            Assert.False(IsCovered);
            Assert.Equal(7, game["slot"].Int);
            // The first visits may add children that then stay. From the third on the number must
            // not grow, or each visit would leave something behind.
            if (visit == 2) children = game["numChildren"].Int;
            if (visit > 2) Assert.Equal(children, game["numChildren"].Int);
        }
    }

    [Fact]
    public void Without_one_of_its_pictures_the_movies_own_title_shows()
    {
        var data = Directory.CreateTempSubdirectory("plumiver-data-");
        try
        {
            // Links to all sample data except the logo, so just that one picture is missing and
            // the real folder stays untouched.
            foreach (string entry in Directory.EnumerateFileSystemEntries(SampleData.Folder))
                if (Path.GetFileName(entry) != "plumiver_logo.png") File.CreateSymbolicLink(Path.Combine(data.FullName, Path.GetFileName(entry)), entry);

            using var game = TestGame.Start(data.FullName);
            game.StepUntil(() => game["mapx"] == Title);
            AwaitPictures(game, () => game["gpzRuntime.gtsFailed"].Truth);
            game.Step(20);
            Assert.False(IsCovered);
            Assert.True(game["titlebg.visible"].Truth && game["char.visible"].Truth);
        }
        finally
        {
            // Removes the links, not what they point to. The game was disposed when the try block
            // ended.
            data.Delete(recursive: true);
        }
    }

    [Fact]
    public void A_title_that_is_never_painted_is_uncovered_after_six_seconds()
    {
        using var game = TestGame.AtHome();
        // Puts the loader in a state where the logo is still on its way: no pictures kept, the
        // request noted, and one more counted as pending. That is neither painted nor failed, so
        // only the time limit can lift the cover.
        game["gpzRuntime.gtsBmp"] = new AsPlain();
        game["gpzRuntime.gtsLoading"] = new AsPlain().With("plumiver_logo.png", 1);    // asked for, and never answered
        game["gpzRuntime.gtsPending"] = game["gpzRuntime.gtsPending"] + 1;
        game.Call("gotoAndStop", "main");
        // Six seconds at 24 steps each; the 20 steps after it leave room for the fade.
        game.Step(6 * 24);
        Assert.Equal(1, Child("gtsTitleCover")?.alpha);

        game.Step(20);
        Assert.False(IsCovered || IsPainted(game) || game["gpzRuntime.gtsFailed"].Truth);
        Assert.True(game["titlebg.visible"].Truth);
    }

    [Fact]
    public void The_sky_moves_and_begins_anew_with_each_title()
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == Title);
        AwaitPictures(game, () => Child("gglGalaxy") != null);

        // the last seven shoot across the sky, each in its time
        var sky = (Sprite)Child("gglGalaxy")!;
        // Children 194 to 200 of the sky.
        int Shooting() => Enumerable.Range(194, 7).Count(i => sky.getChildAt(i).visible);
        Assert.Equal(0, Shooting());
        game.StepUntil(() => Shooting() == 1);

        var cloud = sky.getChildAt(0);
        double from = cloud.x;
        game.Step(48);
        Assert.NotEqual(from, cloud.x);

        game.GoHome();
        Assert.Null(Child("gglGalaxy"));
        game.Call("gotoAndStop", "main");
        game.StepUntil(() => Child("gglGalaxy") != null);
        // The same cloud object is asked again, so the sky must have been set back. Its place was
        // first read when a star appeared, a little after the beginning, hence the tolerance of 1.
        Assert.Equal(from, cloud.x, 1.0);
        Assert.Equal(0, Shooting());
    }
}

/*
 * Plays whole games by taps and checks where imported pictures end up: on props, backgrounds and
 * worn parts, in saved scenes, and after a restart or a reset. A test taps its way to the place
 * that a picture is for, calls Import, and reads the outcome through state paths such as
 * "propon1", through the library, or through Shown, which finds what is displayed under a key. The
 * tap before Import matters, because the picker it opens decides the key. Tap works on the game's
 * own buttons, Act on the named actions of the picture tools.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ScenePictureTests
{
    /// <summary>
    /// The same key finds a picture in the library, in a saved scene and on display.
    /// </summary>
    const string Prop = "scene:prop:1:0", Backdrop = "scene:bg:0";

    [Fact]
    public void A_picture_prop_is_counted_moved_and_found_again_after_a_restart()
    {
        using var game = StudioGame.With(1);
        game.Tap("topscene.propsbt");
        game.Import();
        Assert.Equal("1/10", game["propsgo.desc.text"].Text);
        Assert.False(game["prop1.propx.visible"].Truth);

        // its carrier is item 1, which is still there to be had
        game.Tap("propsgo.rightbt");
        // Adds a second prop with the very item that carries the picture, so the selected place,
        // proppick, becomes 2.
        game.Tap("propsgo.propbt1");
        Assert.Equal(2, game["proppick"].Int);
        game.Tap("propsgo.leftbt");
        // The picture already stands in place 1, so choosing it selects that place again. A new
        // prop would have made the count 3/10.
        game.Act("png1");
        Assert.Equal((1, "2/10"), (game["proppick"].Int, game["propsgo.desc.text"].Text));

        game.Tap(700, 440);
        Assert.Equal(700, game["propxpos1"].Int);
        game.Restart();
        game.ReturnAfterRestart();
        // The picture may come on display some time after the scene itself, so the test waits for
        // it before it reads the position.
        game.Await(() => game.Shown(Prop) != null);
        Assert.Equal(700, game["prop1.x"].Int);

        game.Tap("topscene.propsbt");
        game.Tap("propsgo.removeallbt");
        Assert.Null(game.Library.At(Prop));
    }

    [Fact]
    public void A_new_picture_pushes_no_thing_off_the_scene()
    {
        using var game = StudioGame.With();
        game.TapAll("topscene.propsbt propsgo.propbt5");
        // Stages an import that is still under way for place 1, which holds item 5. By the time
        // the file arrives, item 5 is gone and item 2 stands in place 1, so the picture must go to
        // place 2 on its carrier, item 1: hence "2 1".
        game.Library.Import.Pending = new(28, "scene:prop:1", 0) { Replaces = new(5, null) };
        game.TapAll("propsgo.removebt propsgo.propbt2");    // while the picture is still being read
        game.Library.Import.Accept(new(SamplePictures.Png()), "late.png");
        game.Await(() => !game.Library.Import.IsRunning);
        Assert.Equal("2 1", game.Values("proppick1 proppick2"));

        // Eight more items bring the two props to the limit of ten. The next import finds no room,
        // so place 1 keeps item 2 and the notice plays.
        for (int n = 3; n <= 10; n++) game.Tap($"propsgo.propbt{n}");
        game.TapAll("propsgo.closebt topscene.propsbt");
        game.Import();
        Assert.Equal("2 true", game.Values("proppick1 propsgo.toomany.isPlaying"));

        game.TapAll("propsgo.propbt3 propsgo.leftbt");
        game.Act("png2");
        // Choosing a stored picture on a full scene must not overwrite the item in place 3 either.
        Assert.Equal(3, game["proppick3"].Int);
        Assert.Equal("toomany", game["propsgo"].As<MovieClip>()!.Kids[^1].name);    // it can be read
    }

    [Fact]
    public void Whoever_comes_on_the_scene_wears_own_pictures_from_the_first_step()
    {
        using var game = TestGame.AtHome();
        game.Wear("hat", slot: 2);
        // After the restart the hat has to come from what was stored, not from what the first
        // session held in memory.
        game.Restart();
        game.GoHome();
        game.Step(4);

        game.Tap("bottombar.studiobt");
        var (x, y) = PictureGame.Middle(game["botx.bt2"].As<DisplayObject>()!);
        game.Press(x, y);
        // Checked right after the press, with no Step or Await between, since a figure without its
        // hat would otherwise go unnoticed.
        Assert.NotNull(game.Shown("char:2:18:0"));
    }

    /// <summary>
    /// With "native" the picture leaves only the scene on show, so the saved scene still brings its
    /// prop back (1). With "delete" the saved scene loses it too, and place 1 must come back free
    /// (0).
    /// </summary>
    [Theory]
    [InlineData("native", 1)]
    [InlineData("delete", 0)]
    public void Without_its_picture_a_prop_leaves_its_place_free_in_saved_scenes_too(string action, int inSavedScene)
    {
        using var game = StudioGame.With(1);
        game.Tap("topscene.propsbt");
        game.Import();
        game.Act("pickerclose");
        game.SaveScene(3);

        game.TapAll("topscene.propsbt propsgo.leftbt");
        game.Act("png1");
        game.Act("adjust");
        game.Act(action);
        Assert.Equal((0, false), (game["propon1"].Int, game["prop1.visible"].Truth));
        Assert.False(game["propsgo.flipbt.visible"].Truth);

        game.Act("pickerclose");
        game.LoadScene(3);
        Assert.Equal(inSavedScene, game["propon1"].Int);
    }

    [Fact]
    public void A_stored_scene_brings_its_pictures_back_and_leaves_the_poses_of_others()
    {
        using var game = StudioGame.With(1);
        game.Tap("topscene.bgbt");
        game.Import();
        game.Act("done");
        game.SaveScene(3);

        var poses = MainTimeline.Current.Features!.Poses.Catalog;
        poses.PutAssignment(9, new AsPlain { ["id"] = "p1" });
        // Loads the pictures of scene 4, in which this test saved nothing. The assignment put on
        // slot 9 has to survive that, and the game's own backdrop has to return.
        game.Call("gchPNGLoadScene", 4);
        Assert.Equal("p1", poses.TakeAssignment(9)["id"].Text);
        game.Step();
        Assert.True(game["skitback.visible"].Truth);

        // what is changed in it afterwards stays out of the stored one
        for (int time = 1; time <= 2; time++)
        {
            // Choosing background 9 drops the picture from the scene on show. The first round
            // fails if saving kept the live entry instead of a copy, the second if loading handed
            // out the stored entry itself.
            game.TapAll("topscene.bgbt bgscenego.bgbt9");
            game.LoadScene(3);
            Assert.NotNull(game.Shown(Backdrop));
            Assert.False(game["skitback.visible"].Truth);
        }
    }

    [Fact]
    public void A_reset_of_the_game_takes_pictures_and_poses_out_of_all_scenes()
    {
        using var game = StudioGame.With(1);
        game.Give(1, "{}");
        game.Tap("topscene.bgbt");
        game.Import();
        game.Act("done");
        game.SaveScene(3);

        MainTimeline.Current.gotoAndStop("optionspage");
        game.TapAll("resetbt resetdata.yesbt");
        Assert.Null(game.Library.At(Backdrop));
        Assert.Null(game.Library.InSavedScene(3, Backdrop));

        game.GoHome();
        // Loading brings the pose back if the reset cleared only the current assignments and not
        // those kept with scene 3.
        game.Poses.Catalog.LoadScene(3);
        Assert.Null(game.Poses.Catalog.Assigned(1));
    }

    [Theory]
    [InlineData("otherbts.bgbt", "char:1:bg:0")]
    [InlineData("bottombar.studiobt topscene.bgbt", Backdrop)]
    public void An_own_background_gives_way_to_the_one_beneath_it(string way, string key)
    {
        using var game = TestGame.AtHome();
        game.TapAll(way);
        game.Import();
        game.Act("done");
        // The last word of the way is the button that opens the backgrounds, so this reopens the
        // picker that "done" has closed.
        game.Tap(way.Split(' ')[^1]);
        game.Tap("bgscenego.bgbt1");
        Assert.Null(game.Library.At(key));
    }

    [Fact]
    public void The_studios_tools_leave_the_library_free()
    {
        using var game = StudioGame.With();
        Assert.True(game["gpzRuntime.gstBar.visible"].Truth);
        game.Tap("topscene.bgbt");
        game.Import();
        game.Act("pick");
        Assert.False(game["gpzRuntime.gstBar.visible"].Truth);
    }

    [Fact]
    public void Tools_for_own_pictures_go_with_the_bars()
    {
        using var game = TestGame.AtHome();
        game.TapAll("rightbar.hairbt custombox.fronthairbt");
        game.Import();
        game.Tap("otherbts.visiblebt");
        game.Step();
        // Both must be gone: an open window or a visible header alone fails the test.
        Assert.False(game.Pictures.Window.IsOpen || game.Pictures.Header.Bar!.visible);

        game.Tap(425, 150);
        Assert.True(game["custombox.visible"].Truth);
    }

    /// <summary>
    /// The bars listed are those on show before the backgrounds were opened. With the hair tab
    /// open, for instance, custombox is expected back and leftbar is not in the list. They stay
    /// hidden in the library and during fitting, and return only after "done".
    /// </summary>
    [Theory]
    [InlineData("otherbts.bgbt", "leftbar rightbar bottombar otherbts")]
    [InlineData("rightbar.hairbt otherbts.bgbt", "custombox rightbar otherbts")]
    [InlineData("bottombar.studiobt topscene.bgbt", "topscene botx")]
    public void Bars_that_the_backgrounds_covered_stay_away_while_one_is_fitted(string way, string bars)
    {
        using var game = TestGame.AtHome();
        game.TapAll(way);
        game.Act("library");
        AssertShown(false);

        game.Import();
        AssertShown(false);

        game.Act("done");
        game.Step();
        AssertShown(true);

        void AssertShown(bool shown) => Assert.All(bars.Split(' '), bar => Assert.Equal(shown, game[bar + ".visible"].Truth));
    }

    [Fact]
    public void The_options_keep_their_ground_and_home_its_picture()
    {
        const string Background = "char:1:bg:0";
        using var game = TestGame.AtHome();
        game.Tap("otherbts.bgbt");
        game.Import();
        game.Act("done");
        Assert.NotNull(game.Shown(Background));

        game.Tap("bottombar.chatbt");
        game.StepUntil(() => game["mapx"] == Map.Options);
        game.Step(4);
        // The key belongs to character 1 at home, so the options page must not show it although
        // the picture is still stored.
        Assert.Null(game.Shown(Background));

        game.Tap("bottombar.homebt");
        game.StepUntil(() => game["mapx"] == Map.Home);
        game.Await(() => game.Shown(Background) != null);
    }

    [Fact]
    public void A_skit_shows_its_own_background_and_what_its_speakers_wear()
    {
        using var game = TestGame.AtHome();
        game.Wear("hat");
        var mouth = game.Wear("mouth");
        game.Tap("otherbts.bgbt");
        game.Import();
        game.Act("done");

        game.EnterSkitMaker();
        game.SetLine(1, "scene=3 char1=1");
        game.SetLine(2, "scene=3 char1=1 mouth1=3");
        game.PlayFrom(1);
        Assert.True(game["skitback.visible"].Truth);
        Assert.Null(game.Shown("char:1:bg:0"));
        // The hat has to hang inside the skit's own figure; being displayed somewhere on the stage
        // is not enough.
        Assert.True(game["chars.char1"].As<MovieClip>()!.contains(game.Shown("char:1:18:0")));
        Assert.NotNull(game.Pictures.Painter.SpriteOf(mouth));

        // where a line has a face of its own, that one shows
        game.NextLine();
        // The second line sets mouth1=3, which takes the place of the worn mouth, so that picture
        // no longer has a sprite.
        Assert.Null(game.Pictures.Painter.SpriteOf(mouth));
    }
}

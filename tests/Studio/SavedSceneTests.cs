/*
 * Covers the slots in which the studio keeps scenes, the question asked before one is used, the
 * separate store of texts and the ready-made layouts. Scenes are built by taps, saved and loaded
 * through the helpers of StudioGame, then disturbed or restarted and compared. Saving and loading
 * share the same slot buttons, so savemode decides what a yes does.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class StudioSavedSceneTests
{
    [Fact]
    public void A_loaded_scene_looks_as_it_did_and_outlasts_a_crash()
    {
        using var game = StudioGame.With(2, 6);
        game["scenechat6"] = "Hello";
        game.TapAll("botx.poser.posebt posesgo.posebt9 posesgo.closebt topscene.bgbt bgscenego.bgbt3 topscene.propsbt propsgo.propbt2 propsgo.closebt");
        var first = game.Look();
        game.SaveScene(3);

        game.TapAll("botx.bt6 botx.poser.posebt posesgo.posebt2 botx.poser.upbt botx.poser.cancelbt botx.resetallbt botx.bt1");
        game.TapAll("topscene.bgbt bgscenego.bgbt5 topscene.propsbt propsgo.removeallbt propsgo.closebt topscene.savesbt");
        Assert.Equal("#3 2 1 3", game.Values("savesgo.infox3.numx.text savesgo.infox3.unitsx.text savesgo.infox3.propsx.text savesgo.scenex3.bg.currentFrame"));
        // savemode is still on saving here. If the no were ignored, slot 3 would take the
        // disturbed scene and the comparison after loading would fail.
        game.TapAll("savesgo.scenebt3 savesgo.confirmgo.nobt savesgo.closebt");
        game.LoadScene(3);
        game.AssertLooksLike(first);

        game.Kill();
        game.ReturnAfterRestart();
        Assert.Equal("9 3 Hello", game.Values("stance6 scenebg scenechat6"));
    }

    [Fact]
    public void A_press_on_save_or_load_chooses_that_one_also_when_it_is_on()
    {
        const int Save = 236, Load = 332;
        using var game = StudioGame.With();
        game.Tap("topscene.savesbt");
        // The second press on Load in a row is the telling one: a switch that merely toggled would
        // go back to 1.
        foreach (var (half, mode) in new[] { (Save, 1), (Load, 2), (Load, 2), (Save, 1) })
        {
            game.Tap(half, 36);
            Assert.Equal($"{mode} {mode}", game.Values("savemode savesgo.saveload.currentFrame"));
        }
    }

    [Fact]
    public void No_slot_has_the_answer_yes_over_it_and_the_question_covers_all_else()
    {
        using var game = StudioGame.With();
        game.Tap("topscene.savesbt");
        for (int slot = 1; slot <= SceneRecord.Slots; slot++)
        {
            game.Tap($"savesgo.scenebt{slot}");
            // The question must not put its yes under a pointer that has just pressed the slot, or
            // a double press would confirm it.
            Assert.False(game.Call("savesgo.confirmgo.yesbt.hitTestObject", game[$"savesgo.scenebt{slot}"]).Truth, $"slot {slot}");
            game.Tap(330, 36);    // the switch between saving and loading
            Assert.Equal(SceneSlots.Saving, game["savemode"].Int);
            game.Tap("savesgo.confirmgo.nobt");
        }
    }

    [Fact]
    public void A_saved_scene_has_texts_of_its_own()
    {
        using var game = StudioGame.With();
        string[] texts = ["One", "Two", "Three"];
        foreach (string text in texts) game.AddText(text);
        game.SaveScene(3);

        // after it was loaded, too
        for (int time = 1; time <= 2; time++)
        {
            game.Drag(275, 155, 500, 300);
            game.AddText("Four");
            game.LoadScene(4);
            Assert.Empty(game.Texts());
            game.LoadScene(3);
        }

        game.Restart();
        game.ReturnAfterRestart();
        Assert.Equal(texts, game.Texts());
        Assert.Equal(270, MainTimeline.Current.Features!.StudioTexts[0].X);
    }

    [Fact]
    public void A_damaged_store_of_texts_keeps_no_scene_from_being_saved_or_loaded()
    {
        using var game = TestGame.AtHome();
        string folder = Directory.CreateDirectory(Path.Combine(Platform.Current.StorageDir, "#SharedObjects", "VimbrelPC.swf")).FullName;
        // Written before the studio is opened, so that the studio meets the damaged store on its
        // way in.
        File.WriteAllText(Path.Combine(folder, "PlumiverStudioText_v1.sol"), "no save at all");
        game.Tap("bottombar.studiobt");
        RuntimeNotice.Dismiss();

        game.Tap("botx.bt4");
        game.SaveScene(1);
        Assert.Contains("сохранить не удалось", TestGame.Notice);

        RuntimeNotice.Dismiss();
        // SaveScene leaves the panel open when a notice is up, so it is closed here. Character 4
        // is then removed, and only a scene that was saved despite the notice can bring it back.
        game.TapAll("savesgo.closebt botx.poser.removebt");
        game.LoadScene(1);
        Assert.True(game["char4.visible"].Truth);
    }

    [Theory]
    [InlineData(1, 2, "300 510 4"), InlineData(6, 8, "65 500 2")]
    public void A_layout_deals_the_cast_and_shows_the_scene_alone(int layout, int characters, string firstSpot)
    {
        using var game = StudioGame.With(1, 2, 3);
        game.TapAll("botx.poser.rotupbt topscene.savesbt savesgo.shipbt");
        int[] cast = [.. Enumerable.Range(1, 8).Select(n => game[$"savesgo.randomchar{n}"].Int)];
        Assert.Equal(Enumerable.Range(1, 8), cast.Order());
        // Place 0 is a filler, so that ids can be read with the numbers 1 to 8.
        Assert.Equal([0, .. cast], game["savesgo.ids"].As<Vector<uint>>()!.Select(id => (int)id));

        game.Tap($"savesgo.shipbt{layout}");
        // The order of the cast varies, so the expected characters are read from it: a layout for
        // two shows the first two dealt.
        Assert.Equal(cast[..characters].Order(), Enumerable.Range(1, 8).Where(n => game[$"char{n}.visible"].Truth));
        Assert.Equal(firstSpot, game.Values($"xpos{cast[0]} ypos{cast[0]} sceneheight{cast[0]}"));
        Assert.Equal("1 false", game.Values("scenerotation3 botx.visible"));

        game.StepUntil(() => game["savesgo.currentFrame"] == 1, longest: 30);
        game.Tap(10, 200);
        Assert.True(game["gpzRuntime.gstBar.visible"].Truth);
    }
}

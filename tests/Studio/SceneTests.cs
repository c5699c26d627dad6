/*
 * Plays whole scenes in the studio: characters are put on the ground, moved, posed, made to speak
 * and sent to be dressed. Most tests begin with StudioGame.With, where the last character named is
 * the selected one, and act by taps and drags at paths or at stage coordinates. Those coordinates
 * rely on where characters first stand, such as x 380 and y 436 for the fourth. Values set
 * directly are drawn by updatescene or by a later tap that redraws.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class StudioSceneTests
{
    [Fact]
    public void A_scene_made_with_the_pointer_looks_the_same_after_a_restart()
    {
        using var game = StudioGame.With(1, 4, 7);
        game.TapAll("botx.poser.upbt botx.poser.rotdownbt botx.poser.flipbt");
        // The size sits on the outer clip and the turn and mirroring on the inner one. The label
        // counts from 0 to 360, so -15 reads 345°.
        Assert.Equal("x1.25 345° 1.25", game.Values("botx.poser.scalex.text botx.poser.rotatex.text char7.scaleX"));
        Assert.Equal(-15, game["char7.char.rotation"].Number, tolerance: 0.001);
        Assert.True(game["char7.char.scaleX"] < 0);
        game.Drag(380, 200, 450, 170);
        // Character 4 stood at y 436; the pointer went up by 30, from 200 to 170, which gives 406.
        Assert.Equal("4 450 406", game.Values("sceneselectchar xpos4 ypos4"));
        game.TapAll("topscene.bgbt bgscenego.bgbt3 topscene.propsbt propsgo.propbt1 propsgo.closebt");
        var before = game.Look();

        game.Restart();
        game.ReturnAfterRestart();
        Assert.Equal("3 1 true", game.Values("skitback.currentFrame prop1.propx.currentFrame prop1.visible"));
        game.AssertLooksLike(before);
    }

    [Theory]
    [InlineData(1, 420), InlineData(9, 770), InlineData(12, 420), InlineData(0, 436)]
    public void A_press_on_free_ground_brings_the_selected_character_there(int step, int y)
    {
        using var game = StudioGame.With(2);
        game["sceneheight2"] = step;
        // Off the stage, so that the press meets free ground and not the character.
        game["xpos2"] = 1400;
        game.Call("updatescene");
        game.Tap(300, 420);
        // After the release a moving pointer must no longer carry the character along.
        game.Move(500, 300);
        Assert.Equal($"300 {y} 300 {y}", game.Values("xpos2 ypos2 char2.x char2.y"));
    }

    [Fact]
    public void The_others_keep_moving_while_one_is_dragged_over_the_ground()
    {
        using var game = StudioGame.With(1, 2);
        game["stance1"] = 301;
        game.Press(600, 400);
        int first = game["char1.char.currentFrame"].Int;
        for (int i = 1; i <= 5; i++) game.Move(600 + 10 * i, 400);
        // Each move lets one frame pass, so five moves must advance the first character by five; a
        // redraw that restarted its animation would leave it behind.
        Assert.Equal($"{first + 5} 650", game.Values("char1.char.currentFrame char2.x"));
    }

    [Fact]
    public void What_stands_lower_comes_in_front_and_the_interface_stays_above()
    {
        using var game = StudioGame.With(1, 2);
        // Character 2 starts at y 436 and character 1 at 414, so the order comes from their feet
        // once some frames have passed.
        game.Step(4);
        Assert.True(game.DepthOf("char2") > game.DepthOf("char1"));

        // as texts, "96" would sort after "414"
        game.Drag(180, 400, 150, 60);
        Assert.Equal(96, game["ypos2"].Int);
        game.Call("updatescene");
        int[] depths = [.. "skitback char2 char1 gpzRuntime.gstLayer groundtouch botx gpzRuntime.gstBar".Split(' ').Select(game.DepthOf)];
        // The names are listed from back to front, so their depths must already be sorted.
        Assert.Equal(depths.Order(), depths);
        Assert.Equal("g3pSkin", MainTimeline.Current.getChildAt(game.DepthOf("botx") - 1).name);
    }

    [Fact]
    public void A_stance_that_no_figure_has_stops_nobody_from_being_drawn()
    {
        using var game = StudioGame.With();
        // Character 1 falls back to frame 1, and character 2, drawn after it, must still get its
        // own stance.
        game["stance1"] = 777;
        game["stance2"] = 29;
        game.TapAll("botx.bt1 botx.bt2");
        Assert.Equal("1 29", game.Values("char1.char.currentFrame char2.char.currentFrame"));
    }

    [Fact]
    public void The_picker_of_poses_follows_the_selection_and_closes_without_one()
    {
        using var game = StudioGame.With(8, 1);
        // Set without the picker, so that the 7 it shows later can only come from character 8
        // itself.
        game["stance8"] = 7;
        game.TapAll("botx.poser.posebt posesgo.anipickbt posesgo.rightbt posesgo.posebt5 posesgo.shadowbt posesgo.anipickbt");
        Assert.Equal("317 true false 1091", game.Values("stance1 char1.char.isPlaying char1.char.shadow.visible posesgo.x"));

        game.Tap("botx.bt8");
        Assert.Equal("624 7 1", game.Values("posesgo.x posesgo.selectedpose.currentFrame posesgo.shadowx.currentFrame"));

        // Without a selection there is nobody to pose, so the picker must go back to its closed
        // frame 1.
        game.TapAll("botx.poser.cancelbt botx.removeallbt");
        Assert.Equal("1 true false false", game.Values("posesgo.currentFrame topscene.visible char1.visible char8.visible"));
    }

    [Fact]
    public void A_press_on_somebody_beside_the_picker_of_poses_turns_it_to_them_and_moves_nobody()
    {
        using var game = StudioGame.With(3, 1);
        game.Tap("botx.poser.posebt");
        // Character 3 stands at x 280. With the picker open, the press selects it, but both
        // positions stay as they were.
        game.Tap(280, 220);
        Assert.Equal("3 80 414 280 414", game.Values("sceneselectchar xpos1 ypos1 xpos3 ypos3"));
        game.Tap("posesgo.posebt9");
        Assert.Equal("9", game.Values("stance3"));
    }

    [Fact]
    public void What_a_large_character_says_stays_on_the_stage_and_covers_no_emote()
    {
        using var game = StudioGame.With(1);
        game["scenechat1"] = "Hello there, my friend!";
        game["sceneemote1"] = 3;
        game.Tap("botx.poser.upbt");
        // Pushed down from the edge, the text keeps 2 pixels of room above it, and the emote has
        // to stay clear of it.
        Assert.Equal(2, Top(), 0.1);
        Assert.False(Part("emote").hitTestObject(Part("chatx.chatx")));

        // and goes back above the head as soon as there is room
        double above = game["char1.char.head.y"].Number - game["char1.char.chatx.y"].Number;
        game.Drag(80, 250, 80, 400);
        Assert.True(Top() > 2 && game["char1.char.head.y"].Number - game["char1.char.chatx.y"].Number > above);

        double Top() => Part("chatx.chatx").getBounds(game.Stage).y;
        DisplayObject Part(string path) => game["char1.char." + path].As<DisplayObject>()!;
    }

    [Fact]
    public void The_emote_of_a_large_character_that_leans_over_stays_beside_its_face()
    {
        using var game = StudioGame.With(1);
        game["scenechat1"] = "Hello there, my friend!";
        game["sceneemote1"] = 3;
        game.TapAll("botx.poser.upbt botx.poser.upbt botx.poser.rotupbt botx.poser.rotupbt");

        var emote = game["char1.char.emote"].As<MovieClip>()!.localToGlobal(new(0, 0));
        // The shape itself is tested, since the bounding box of a head that leans has empty
        // corners in which an emote may well stand.
        Assert.False(game["char1.char.head.head.skinc"].As<MovieClip>()!.hitTestPoint(emote.x, emote.y, shapeFlag: true));
    }

    [Fact]
    public void Moving_lets_any_character_be_taken_and_shows_its_size()
    {
        using var game = StudioGame.With(6, 2);
        game.TapAll("botx.poser.posebt botx.poser.movebt editmodego.downbt editmodego.flipbt");
        Assert.Equal("x0.90 2 false 1", game.Values("editmodego.scalez.text sceneflip2 botx.visible posesgo.currentFrame"));

        // Character 2 was just made smaller, so x1.00 proves that the label has turned to
        // character 6. Its y follows by 10, from 436 to 446.
        game.Drag(580, 220, 600, 230);
        Assert.Equal("6 600 446 x1.00", game.Values("sceneselectchar xpos6 ypos6 editmodego.scalez.text"));
        // This drag starts on free ground, so character 6 comes exactly to the pointer instead of
        // keeping its distance.
        game.Drag(400, 100, 420, 390);
        Assert.Equal("420 390", game.Values("xpos6 ypos6"));

        game.TapAll("editmodego.closebt topscene.hidebt");
        // The press is at the x of character 6, but with the interface hidden it only brings that
        // back and selects nobody.
        game.Tap(420, 200);
        Assert.Equal("0 true 420", game.Values("sceneselectchar botx.visible xpos6"));
    }

    [Theory]
    [InlineData(1, 1), InlineData(2, 10)]
    public void A_typed_line_shows_in_the_smallest_bubble_and_is_not_mirrored(int font, int size)
    {
        using var game = TestGame.AtHome();
        game["o13"] = font;
        game.TapAll("bottombar.studiobt botx.bt3 botx.poser.flipbt topscene.chatbt chatscenego.chatx3.chatbt");
        game.Tap("chatscenego.starttype.typex.typex");
        game.Type("Hello");
        game.Press(Key.Return);
        game.TapAll("chatscenego.chatx3.emotebt chatscenego.emotego.emotebt2 chatscenego.chatx3.hidebt chatscenego.closebt");

        const string Bubble = "char3.char.chatx";
        Assert.Equal($"Hello {size} false", game.Values($"{Bubble}.chatx.chatx.chatx.text {Bubble}.chatx.chatx.currentFrame {Bubble}.namex.visible"));
        Assert.Equal("true 3", game.Values("char3.char.emote.visible char3.char.emote.currentFrame"));
        // The horizontal scale on the stage: near 1 although the character is flipped, where
        // mirrored text would give about -1.
        Assert.Equal(1, game[Bubble].As<MovieClip>()!.WorldMatrix().a, tolerance: 0.1);

        game["scenechat3"] = "Is that big cake with the candles really for me?";
        game.Call("updatescene");
        var text = game[$"{Bubble}.chatx.chatx.chatx"].As<TextField>()!;
        // A maxScrollV of 1 means that all three lines are visible at once.
        Assert.Equal((3, 1), (text.numLines, text.maxScrollV));

        game.TapAll("topscene.chatbt chatscenego.resetallbt chatscenego.closebt");
        Assert.Equal("false true false", game.Values($"{Bubble}.chatx.visible {Bubble}.namex.visible char3.char.emote.visible"));
    }

    [Theory]
    [InlineData("cancelbt"), InlineData("removebt")]
    public void A_second_press_on_what_ends_the_selection_wipes_nothing(string button)
    {
        using var game = StudioGame.With(1, 2);
        game["scenechat1"] = "Hello";
        // Measured before the first press, because the button may be gone afterwards. The second
        // press goes to the same spot and meets whatever lies there by then.
        var box = game[$"botx.poser.{button}"].As<DisplayObject>()!.getBounds(game.Stage);
        for (int i = 0; i < 2; i++) game.Tap(box.x + 4, box.y + box.height / 2);
        Assert.Equal("0 Hello true", game.Values("sceneselectchar scenechat1 char1.visible"));
    }

    [Theory]
    [InlineData(3, 1), InlineData(3, 10), InlineData(11, 1), InlineData(11, 10)]
    public void An_emote_floats_beside_the_head(int emote, int height)
    {
        using var game = StudioGame.With();
        game["sceneemote4"] = emote;
        game["heightx4"] = height;
        // Without hat and hair the skull alone decides where the head ends, at the smallest and
        // the largest height tried.
        game["hat4"] = game["fronthair4"] = game["rearhair4"] = 0;
        game.Tap("botx.bt4");

        var (sign, skull) = (game["char4.char.emote"].As<MovieClip>()!, game["char4.char.head.head.skinc"].As<MovieClip>()!);
        var middle = sign.localToGlobal(new(0, 0));
        var box = skull.getBounds(game.Stage);
        Assert.False(box.containsPoint(middle), $"{middle} lies in {box}");
    }

    [Fact]
    public void A_character_goes_to_be_dressed_and_comes_back_selected()
    {
        using var game = StudioGame.With(5);
        game["slot"] = 12;    // whom the list at home has no mark for
        game.TapAll("botx.poser.posebt botx.poser.editbt");
        Assert.Equal("5 5 5 true", game.Values("mapx slot leftbar.slotson.currentFrame leftbar.slotson.visible"));

        game.TapAll("custombox.rightmouthbt custombox.studiobt");
        // Compares the mouth that is drawn with the stored one, so the change made while dressing
        // must have reached the scene.
        Assert.Equal($"22 5 {game["mouth5"]}", game.Values("mapx sceneselectchar char5.char.head.head.mouth.currentFrame"));
        game.Tap("topscene.homebt");
        // The way back to the studio is offered only after coming from there, and the layer of
        // texts goes when the studio is left.
        Assert.Equal("5 false null", game.Values("mapx custombox.studiobt.visible gpzRuntime.gstLayer"));
    }

    [Fact]
    public void The_tenth_rude_line_sends_the_player_home()
    {
        using var game = StudioGame.With(1);
        // Nine are already counted, so one more reaches the limit without ten rounds of typing.
        game[$"o{Game.Counter.RudeTexts}"] = 9;
        game.TapAll("topscene.chatbt chatscenego.chatx1.chatbt");
        game["chatscenego.starttype.typex.typex.text"] = "***";
        game.Tap("chatscenego.starttype.savebt");
        Assert.Equal("5 2", game.Values("mapx studioban.currentFrame"));
    }

    [Fact]
    public void A_thousand_presses_and_drags_anywhere_raise_no_error()
    {
        using var game = StudioGame.With(1, 4, 7);
        // The fixed seed gives the same presses in every run, so a failure can be repeated.
        var random = new Random(1);
        for (int i = 0; i < 1000; i++)
        {
            // the bars are narrow, and most happens there
            int x = random.Next(850), y = random.Next(3) switch { 0 => random.Next(60), 1 => random.Next(430, 500), _ => random.Next(500) };
            if (i % 5 == 0) game.Drag(x, y, random.Next(850), random.Next(500));
            else game.Tap(x, y);

            // A notice or another screen would swallow the presses that follow, so the studio is
            // restored after each one. Nothing is asserted: the test fails when a call throws.
            RuntimeNotice.Dismiss();
            if (game["mapx"] != Map.Studio) game.Call("gotoAndStop", "studio");
        }
    }

    [Fact]
    public void A_still_scene_rests()
    {
        using var game = StudioGame.With(1, 2, 3);
        // Character 3 moves until it is removed; an animation that ran on out of sight would still
        // count as a change.
        game["stance3"] = 301;
        game.TapAll("botx.poser.flipbt botx.poser.removebt botx.bt1");
        game.AddText("Hello");
        // Gives fades and the effects of the last press time to end before the count is taken.
        game.Step(60);

        long changes = Stage.Changes;
        game.Step(10);
        Assert.Equal(changes, Stage.Changes);
    }
}

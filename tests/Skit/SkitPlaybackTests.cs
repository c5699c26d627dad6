/*
 * Checks how a skit is played: the order of lines, what each shot shows and what is left over from
 * one line to the next. Tests write lines with SetLine, start with PlayFrom and go on with
 * NextLine, or change the current line and call updatemakerskit to draw it again. The figures are
 * then read under chars, either as properties, as bounds on the 850 by 500 stage, or as a whole
 * picture. Settle has to come before a picture is taken or compared, so that fade and hint are
 * gone.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SkitPlaybackTests
{
    /// <summary>
    /// SetLine splits its values at spaces, so words are joined by underscores here and it turns
    /// them back into spaces.
    /// </summary>
    const string ThreeLines = "Look,_the_big_wheel_is_turning_again,_and_nobody_is_on_it!";

    [Fact]
    public void A_test_plays_from_the_page_to_the_last_line_and_returns_to_that_page()
    {
        using var game = SkitGame.Open();
        game.SetLine(6, "char1=1 chat1=Hi pose1=305 emote1=3");
        game.SetLine(7, "char1=1 chat1=Bye pose1=305 bg=9");
        game.Edit("rightbt maxbt maxlinesgo.maxbt2 testbt");
        Assert.Equal("Hi", game["chars.char1.char.chatx.chatx.chatx.chatx.text"].Text);
        Assert.True(game["chars.char1.char.emote.visible"].Truth && !game["chars.char2.visible"].Truth);

        // the animation goes on
        int frame = game["chars.char1.char.currentFrame"].Int;
        game.NextLine();
        // Both lines have the same character and pose, so the figure runs on by two frames instead
        // of starting over, while the background changes.
        Assert.Equal((frame + 2, 9), (game["chars.char1.char.currentFrame"].Int, game["skitback.currentFrame"].Int));
        Assert.False(game["chars.char1.char.emote.visible"].Truth);

        game.NextLine();
        Assert.Equal((Map.SkitMaker, 2, "Bye"), (game["mapx"].Int, game["skitpagem"].Int, game["skitchat1m7"].Text));
    }

    [Fact]
    public void Playing_all_begins_with_the_title_which_no_press_skips()
    {
        using var game = SkitGame.Open();
        game.Edit("rightbt startbt");
        game.NextLine();
        Assert.Equal((1, "Skit Title"), (game["part"].Int, game["titlescreengo.skittitle.skittitle.text"].Text));

        // the way out is free meanwhile
        game.Tap("makergo.exitbt");
        Assert.Equal(Map.SkitMaker, game["mapx"].Int);
    }

    /// <summary>The first character gets a pose of its own, the second every adjustment and outline, the third pictures.</summary>
    static void Customise(TestGame game)
    {
        game.Give(1, "{'head':{'x':40,'y':20,'r':15},'shoulder':{'r':-80}}", stance: 24);
        foreach (string part in (string[])["hat", "eyes", "blush", "shirt"]) game.Wear(part, slot: 3);

        var turned = Adjustment.Neutral with { X = 7, Y = -4, Angle = 15, Size = 120 };
        var settings = MainTimeline.Current.Settings[2];
        // Adjustable parts get a shift, a turn and a size other than neutral. Text settings take a
        // string instead, which is "1" for the switch HairAccessoriesOff and a hexadecimal number
        // for the others.
        foreach (var key in SettingKey.All)
            if (key.Kind != SettingKind.Text) settings.Set(key, new Adjustments(turned, turned, Adjustment.Neutral));
            else settings.Set(key, key == SettingKey.HairAccessoriesOff ? "1" : "0x12AB9F");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_line_looks_the_same_however_it_is_reached(bool customised)
    {
        using var game = SkitGame.Open();
        if (customised) Customise(game);
        // A fixed seed gives the same skits in each run, so a failure can be repeated.
        var random = new Random(22);
        // Repeating a choice makes it likelier: of 1, 1, 1, 1 and 78, the 78 comes up about once
        // in five.
        int Of(params int[] choices) => choices[random.Next(choices.Length)];

        // few choices, so that neighbours often agree in one thing and differ in another
        for (int skit = 0; skit < 10; skit++)
        {
            for (int line = 1; line <= 6; line++)
            {
                game.SetLine(line, $"scene={Of(1, 1, 1, 1, 78)} bg={Of(1, 2)}");
                for (int s = 1; s <= 2; s++)
                    game.SetLine(line, $"char{s}={Of(0, 1, 2, 3)} flip{s}={Of(1, 2)} pose{s}={Of(1, 24, 24, 183)} eyes{s}={Of(0, 34, 38)} "
                        + $"blush{s}={Of(0, 7)} mouth{s}={Of(0, 53)} wink{s}={Of(0, 3, 8)} cam{s}={Of(1, 2)} emote{s}={Of(2, 5, 11, 25)} "
                        + $"talk{s}={Of(1, 2, 3)} textcolor{s}={Of(13, 29)} chat{s}={(Of(0, 1, 2) switch { 0 => "", 1 => "Hi", _ => ThreeLines })}");
            }
            AssertSameHoweverReached(game, 6);
        }
    }

    /// <summary>
    /// Reaches the line in two ways, first through all lines before it and then directly. The
    /// direct way carries nothing over from earlier lines, so a difference in the picture means
    /// that something was left behind or not set again.
    /// </summary>
    static void AssertSameHoweverReached(TestGame game, int line)
    {
        game.PlayFrom(1);
        for (int n = 1; n < line; n++) game.NextLine();
        game.Settle();
        byte[] played = game.Look();
        game.Tap("makergo.exitbt");

        game.PlayFrom(line);
        game.Settle();
        game.AssertLooksLike(played);
        game.Tap("makergo.exitbt");
    }

    [Fact]
    public void Editor_and_playback_rest_and_home_finds_its_pose_again()
    {
        using var game = TestGame.AtHome();
        game["stance1"] = 24;
        game.Call("updatechar");
        game.EnterSkitMaker();
        game.SetLine(1, "char1=1 pose1=24 chat1=Hi");

        // The groups follow on from each other: the first leaves the face panel open, the second
        // closes it and opens the shots, the third closes those and plays.
        foreach (string buttons in (string[])["skit1.facebt1 facego.facebt7", "facego.savebt skit1.scenebt", "choosescene.savebt testbt"])
        {
            game.Edit(buttons);
            game.Step(80);
            // After 80 steps for opening effects to run out, 24 more must leave the stage's count
            // of changes as it is.
            long changes = Stage.Changes;
            game.Step(24);
            Assert.True(changes == Stage.Changes, $"Something moves after {buttons}");
        }

        game.Tap("makergo.exitbt");
        game.Edit("exitbt");
        // The skit used pose 24 as well, so leaving must bring back the pose set at the start and
        // not a default.
        Assert.Equal(24, game["char.char.currentFrame"].Int);
    }

    [Fact]
    public void A_speaker_comes_back_in_the_pose_and_with_the_blush_of_the_line()
    {
        using var game = SkitGame.Open();
        game["blush1"] = 0;
        game.SetLine(1, "scene=1 char1=1 pose1=24");
        game.SetLine(2, "scene=1");
        game.SetLine(3, "scene=1 char1=1 pose1=24 blush1=7 flip1=2");

        game.PlayFrom(1);
        Assert.False(game["chars.char1.char.head.head.blush.visible"].Truth);
        game.NextLine();
        game.NextLine();

        Assert.Equal(24, game["chars.char1.char.currentFrame"].Int);
        Assert.True(game["chars.char1.char.head.head.blush.visible"].Truth);
        // The blush belongs to the line only and must not be written to the variable blush1.
        Assert.Equal(0, game["blush1"].Int);
    }

    [Fact]
    public void A_face_that_a_line_chooses_takes_the_place_of_own_pictures_until_the_next_line()
    {
        using var game = SkitGame.Open();
        foreach (string part in (string[])["mouth", "eyes", "pupil", "eyebrows", "blush"]) game.Wear(part);

        (string Face, string Left)[] lines =
        [
            // even the mouth for which the picture stands in
            ($"mouth1={game["mouth1"]}", "eyes pupil eyebrows blush"),
            ("eyebrows1=5", "eyes pupil mouth blush"), ("blush1=7", "eyes pupil mouth eyebrows"),
            ("eyes1=34", "mouth eyebrows blush"), ("eyes1=37", "pupil mouth eyebrows blush"),    // closed, and open
            ("wink1=3", "pupil mouth eyebrows blush"),
        ];
        for (int n = 0; n < lines.Length; n++)
        {
            game.SetLine(2 * n + 1, "char1=1 " + lines[n].Face);
            game.SetLine(2 * n + 2, "char1=1");
        }

        game.PlayFrom(1);
        game.Settle();
        foreach (var (_, left) in lines)
        {
            // A part chosen by the line drops its own picture. Eyes 34 are closed and drop the
            // pupil too, while the open eyes 37 keep it.
            Assert.Equal(left, OwnPictures());
            game.NextLine();
            Assert.Equal("eyes pupil mouth eyebrows blush", OwnPictures());
            game.NextLine();
        }

        // Sorted by the number of the category, so the result does not depend on the order in
        // which the sprites were added.
        string OwnPictures() => string.Join(' ',
            PicturePainter.StateOf(game.Pictures.Painter.FigureStates, game["chars.char1.char"].As<DisplayObject>()!).Sprites
                .Select(sprite => PictureCategory.Of(sprite.Point.Category)!).OrderBy(category => category.Number)
                .Select(category => category.Attribute!.Name));
    }

    [Theory]
    [InlineData(1, "right left")]
    [InlineData(101, "left right")]    // they have changed sides
    public void Speakers_look_at_each_other_until_one_is_turned_and_their_words_stay_readable(int shot, string facing)
    {
        using var game = SkitGame.Open();
        game.SetLine(1, $"scene={shot} char1=1 char2=2 chat1=Hi chat2=Hello");
        game.PlayFrom(1);
        Assert.Equal(facing, $"{Facing(1)} {Facing(2)}");

        string before = Facing(1);
        game.SetLine(1, "flip1=2");
        // Draws the current line again with its new values, without moving on.
        game.Call("updatemakerskit");
        Assert.NotEqual(before, Facing(1));

        // figures are drawn looking left
        string Facing(int side)
        {
            var text = Matrix($"chars.char{side}.char.chatx.chatx");
            // Mirrored letters would have a negative scale, so the text must undo the flip of its
            // figure.
            Assert.True(text.a > 0 && text.d > 0);
            // A negative determinant means mirrored. With a = -1, d = 1 and b = c = 0 the test is
            // -1 < 0, so the figure looks right. Unlike the sign of a alone, this still holds when
            // the figure is turned.
            return Matrix($"chars.char{side}.char") is var m && m.a * m.d < m.b * m.c ? "right" : "left";
        }

        Matrix Matrix(string path) => game[path].As<DisplayObject>()!.transform.concatenatedMatrix;
    }

    [Fact]
    public void A_close_up_shows_the_mouth_of_whoever_sits_or_lies()
    {
        using var game = SkitGame.Open();
        game.SetLine(1, "scene=71 char1=1 char2=2");
        game.PlayFrom(1);
        // Runs through the 264 poses that the chooser's 22 pages offer, all in the same shot and
        // on the same line.
        for (int pose = 1; pose <= 264; pose++)
        {
            game.SetLine(1, $"pose1={pose}");
            game.Call("updatemakerskit");
            var mouth = game["chars.char1.char.head.head.mouth"].As<DisplayObject>()!.getBounds(game.Stage);
            // The whole mouth has to lie within the stage, not just touch it.
            Assert.True(new Rectangle(0, 0, 850, 500).containsRect(mouth), $"Still {pose}: {mouth}");
        }
    }

    [Fact]
    public void Who_lies_in_a_close_up_stays_in_place_when_only_the_words_change()
    {
        using var game = SkitGame.Open();
        MainTimeline.Current.Settings[1].Set(SettingKey.Mouth, Adjustments.Neutral with { Both = Adjustment.Neutral with { Size = 140 } });
        game.SetLine(1, "scene=71 char1=1 pose1=262 chat1=Hi");
        game.SetLine(2, "scene=71 char1=1 pose1=262 chat1=Bye");
        game.PlayFrom(1);
        double height = game["chars.char1.char.y"].Number;
        game.NextLine();
        // The tolerance of 0.1 lets rounding pass but not a visible jump.
        Assert.Equal(height, game["chars.char1.char.y"].Number, 0.1);
    }

    [Fact]
    public void A_long_text_in_a_close_up_covers_no_emote()
    {
        using var game = SkitGame.Open();
        // Two copies joined by an underscore make one text of twice the length.
        game.SetLine(1, $"scene=75 char1=1 emote1=3 chat1={ThreeLines}_{ThreeLines}");
        game.PlayFrom(1);
        Assert.False(game.Call("chars.char1.char.emote.hitTestObject", game["chars.char1.char.chatx.chatx"]).Truth);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void In_every_shot_both_faces_and_both_texts_are_on_the_stage(int names)
    {
        using var game = SkitGame.Open();
        game["skitnameshowm"] = names;
        game["heightx1"] = game["heightx2"] = 1;
        game.SetLine(1, $"char1=1 char2=2 flip1=2 chat1={ThreeLines} chat2={ThreeLines}");
        game.PlayFrom(1);

        // Each shot is drawn over the one before, so a position that a shot fails to set again
        // would show up here as well.
        for (int shot = 1; shot <= 125; shot++)
        {
            game.SetLine(1, $"scene={shot}");
            game.Call("updatemakerskit");
            // Kept apart from the mouths because the two texts are also compared with each other
            // below.
            Rectangle[] texts = [Bounds("char1.char.chatx.chatx.chatx.chatx"), Bounds("char2.char.chatx.chatx.chatx.chatx")];
            foreach (var box in (Rectangle[])[.. texts, Bounds("char1.char.head.head.mouth"), Bounds("char2.char.head.head.mouth")])
                Assert.True(new Rectangle(0, 0, 850, 500).containsRect(box), $"Shot {shot}: {box}");
            Assert.False(texts[0].intersects(texts[1]), $"Shot {shot}: the texts overlap");
        }

        Rectangle Bounds(string path) => game["chars." + path].As<DisplayObject>()!.getBounds(game.Stage);
    }
}

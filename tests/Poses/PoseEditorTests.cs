/*
 * Works the pose editor as a player would: by markers, buttons, keys and text fields, and checks
 * the draft, the catalog and the figure. Editing opens it at home on a given stance; Do then runs
 * named actions in order, and Value and History read the draft. A draft reaches the catalog by
 * "saveNew" or "saveUpdate", or when the game closes with changes unsaved. Several tests therefore
 * restart or kill the game with the editor open, to see that neither the pose nor the character's
 * stance is lost.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PoseEditorTests
{
    /// <summary>
    /// A stance that plays by itself. The editor swaps it for still stance 1 while open, so the
    /// tests can tell whether it was put back.
    /// </summary>
    const int Animated = 305;

    static TestGame Editing(int stance = 1)
    {
        var game = TestGame.AtHome();
        // Has to be set before the editor opens, since the draft is built on the stance found
        // then.
        game["stance1"] = stance;
        game.OpenEditor();
        return game;
    }

    static double Value(TestGame game, string path) => game["custombox.gpeDraft.parts." + path].Number;
    static int History(TestGame game) => game.Poses.Draft.UndoList.length;

    [Fact]
    public void A_dragged_pose_is_saved_given_to_another_and_found_after_a_restart()
    {
        using var game = Editing(stance: 3);
        Assert.Equal("На персонаже тяните маркер вокруг сустава", game["custombox.gpeStatus.text"].Text);
        // The offsets count from the joint. The pointer goes from straight below it to its right,
        // a quarter turn against the clock, hence -90; rounding to 5 allows for small deviations.
        // The whole drag is one step of the history.
        game.Drag(game.Joint("shoulder"), (0, 30), (20, 20), (30, 0));
        Assert.Equal((-90, 1), (Math.Round(Value(game, "shoulder.r") / 5) * 5, History(game)));
        // Kept to compare the figure itself after the restart, as the elbow shows the turn of the
        // shoulder above it.
        var posed = game.Figure.Clip("handx").LocalMat;
        game.Do("saveNew");
        Assert.Equal(("23/23", false), (game["custombox.posesgo.pagex.text"].Text, game.Poses.Editor.IsOpen));
        game.Tap("custombox.posesgo.closebt");
        Assert.True(game["custombox.gpeBodyCaption.visible"].Truth && !game["custombox.stancetxt.visible"].Truth);

        game.Tap("custombox.closebt");
        game.Tap("leftbar.slotbt2");
        game.Tap("rightbar.bodybt");
        game.Tap("custombox.gpeEntry.gpe_catalog");
        game.Tap("custombox.posesgo.posebt1");
        // Gives the pending changes time to be written before the game is killed.
        game.Step(24);
        game.Kill();
        game.GoHome();
        game.Tap("leftbar.slotbt2");
        Assert.Equal(posed, game.Figure.Clip("handx").LocalMat);

        // even the stance that it was built on
        game.Tap("rightbar.bodybt");
        game["pagepose"] = 1;
        game.Tap("custombox.stancebt");
        // The pose was built on stance 3, which is on this page, but that still must not be marked
        // as the one worn.
        Assert.Equal(PosePicker.NoneMarked, game["custombox.posesgo.selectedpose.currentFrame"]);
        // Picking that still takes the own pose off character 2 and puts the figure back on its
        // timeline. Character 1 keeps p1.
        game.Tap("custombox.posesgo.posebt3");
        Assert.True(game.Figure.Clip("handx").IsAsItsTimelineSays());
        Assert.Equal(("p1", null), (game.Poses.Catalog.Assigned(1)?.Id, game.Poses.Catalog.Assigned(2)?.Id));
    }

    [Fact]
    public void The_first_letter_replaces_a_name_that_the_player_has_not_written()
    {
        using var game = Editing();
        var name = game.Poses.Panel.NameField!;
        // The panel stands 260 from the left, so this is added to positions within it. Tapping the
        // untouched name selects it whole, and typing replaces it.
        game.Tap(260 + name.x + 10, name.y + 10);
        game.Type("Wave");
        // A tap behind the text sets the caret at its end. Now that the name is the player's own,
        // the "s" is added and nothing is replaced.
        game.Tap(260 + name.x + name.width - 10, name.y + 10);
        game.Type("s");
        Assert.Equal("Waves", name.text);
    }

    [Fact]
    public void An_animation_outlives_the_editor_however_that_ends()
    {
        using var game = Editing(Animated);
        Assert.Equal((1, false), (game["stance1"].Int, game.Figure.isPlaying));
        // Closing with a changed draft only asks; "discard" is what closes the editor and brings
        // the animation back.
        game.Do("flip:x", "close");
        Assert.True(game.Poses.Editor.IsOpen);
        game.Do("discard");
        Assert.Equal((Animated, true, 215), (game["stance1"].Int, game.Figure.isPlaying, game["char.x"].Int));

        game.OpenEditor();
        game.Restart();
        game.GoHome();
        Assert.Equal((Animated, true), (game["stance1"].Int, game.Figure.isPlaying));

        // what is saved meanwhile is all that a crash leaves
        game.OpenEditor();
        // Saves while stance1 is temporarily 1. If that value were written as it stands, the
        // animation would be lost after the kill.
        game.Call("savechar");
        game.Step(24);
        game.Kill();
        game.GoHome();
        Assert.Equal((Animated, true), (game["stance1"].Int, game.Figure.isPlaying));

        game["stance2"] = 8;
        game.OpenEditor();
        (game["firstpick"], game["secondpick"]) = (1, 2);
        // Swaps characters 1 and 2 with the editor open. The animation has to move to slot 2 with
        // its owner, and not be put back into slot 1.
        game.Call("switcharoo");
        game.Step();
        Assert.Equal((8, Animated, false), (game["stance1"].Int, game["stance2"].Int, game.Poses.Editor.IsOpen));

        (game["slot"], game["stance9"]) = (9, Animated);
        game.OpenEditor();
        // Turning the slot page and back must also close the editor and leave slot 9 its
        // animation.
        game.Call("custombox.gzsGo", 2);
        game.Call("custombox.gzsGo", 1);
        Assert.Equal((Animated, false), (game["stance9"].Int, game.Poses.Editor.IsOpen));

        game.Step();
        game.OpenEditor();
        game.Call("hairbtx");
        game.Step();
        Assert.Equal((false, 144), (game.Poses.Editor.IsOpen, game["char.x"].Int));
    }

    [Fact]
    public void A_saved_pose_changes_only_with_an_update_and_leaves_everybody_when_deleted()
    {
        using var game = TestGame.AtHome();
        var catalog = game.Poses.Catalog;
        // The pose is worn by characters 1 and 2 alike, so that an update or deletion through the
        // first can be seen on the second.
        catalog.Assign(2, game.Give(1, "{'head':{'x':5}}", stance: 9));
        while (!catalog.IsFull) catalog.Add(Pose.New(1, "Filler"));

        game.OpenEditor();
        // The catalog is full, so saving as new is refused and the stored head stays at 5 although
        // the draft has 6.
        game.Do("move:1:0", "saveNew");
        Assert.StartsWith("Каталог заполнен", game["custombox.gpeStatus.text"].Text);
        Assert.Equal(5, HeadX());
        game.Do("saveUpdate", "updateConfirmed");
        Assert.Equal((6, PoseCatalog.Capacity), (HeadX(), catalog.Count()));

        game.Tap("custombox.posesgo.closebt");
        game.OpenEditor();
        game.Do("delete", "deleteConfirmed");
        // Deleting unassigns both characters, and the first falls back to stance 9, on which the
        // pose was built.
        Assert.Equal((-1, 9, null, null), (catalog.IndexOf("p1"), game["stance1"].Int, catalog.Assigned(1), catalog.Assigned(2)));
        // Ids are not used again: 240 were given out, so the next is p241 although p1 is free.
        Assert.Equal("p241", catalog.Add(Pose.New(1, "Next")).Id);

        double HeadX() => catalog.Assigned(2)!.Value[Bone.Head]!.Value[BoneAxis.X];
    }

    [Fact]
    public void A_pose_that_cannot_be_written_stays_in_the_editor()
    {
        using var game = Editing();
        // Without a store the save must fail, and the editor then stays open with the changes
        // still in it.
        game.Poses.Catalog.Store = null;
        game.Do("saveNew");
        Assert.Equal((true, true), (game.Poses.Editor.IsOpen, game.Poses.Draft.IsChanged));
        Assert.StartsWith("Нет доступа к хранилищу", game["custombox.gpeStatus.text"].Text);
    }

    [Fact]
    public void A_closed_window_keeps_each_changed_draft_once_as_a_new_pose_on_its_character()
    {
        using var game = Editing(Animated);
        // After the undo the draft equals its start, so closing must add no pose.
        game.Do("flip:x", "undo");
        Reopen();
        Assert.Equal((0, Animated), (game.Poses.Catalog.Count(), game["stance1"].Int));

        // in the middle of a drag, after saves in passing, and after a first closing that was refused
        game.OpenEditor();
        game.Do("part:handx");
        var elbow = game.Joint("handx");
        // Takes hold of the grip, 26 to the right of the elbow and 20 above, and moves it without
        // a release, so the drag is unfinished when the game closes.
        game.Press(elbow.x + 26, elbow.y - 20);
        game.Move(elbow.x + 30, elbow.y + 10);
        var posed = game.Figure.Clip("handx").LocalMat;
        // Writing out pending data is not a closing: it must neither add a pose nor shut the
        // editor.
        SharedObject.Drain(10_000);
        Assert.Equal((0, true), (game.Poses.Catalog.Count(), game.Poses.Editor.IsOpen));
        // The restart in Reopen follows on this call, so the same draft is offered twice and must
        // still be stored once.
        game.Poses.Editor.KeepDraft();
        Reopen();
        Assert.Equal((1, "Моя поза 1", posed), (game.Poses.Catalog.Count(), Worn().Name, game.Figure.Clip("handx").LocalMat));

        // the copy of a saved pose, while the editor asks what to do with it, and with a catalog that takes no more by hand
        while (!game.Poses.Catalog.IsFull) game.Poses.Catalog.Add(Pose.New(1, "Filler"));
        game.OpenEditor();
        game.Do("part:head", "move:1:0", "close");
        Reopen();
        // The draft becomes the 241st pose, beyond the limit that "saveNew" obeys. The next
        // assertion shows that the pose it was copied from is unchanged.
        Assert.Equal(("p241", "Моя поза 241", 1), (Worn().Id, Worn().Name, Worn()[Bone.Head]!.Value[BoneAxis.X]));
        Assert.Equal(0, game.Poses.Catalog.At(0)!.Value[Bone.Head]!.Value[BoneAxis.X]);

        // a name that is still being typed
        game.OpenEditor();
        game.Tap("custombox.gpeName");
        game.Press(Key.A, Modifiers.Control);
        game.Type("Wave");
        // The name was never confirmed with Return, so closing has to take it from the field.
        Reopen();
        Assert.Equal("Wave", Worn().Name);

        Pose Worn() => game.Poses.Catalog.Assigned(1)!.Value;

        void Reopen()
        {
            game.Restart();
            game.GoHome();
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(181)]
    public void The_grip_turns_the_selected_bone_and_each_marker_takes_its_own_however_close_they_lie(int stance)
    {
        using var game = Editing(stance);
        foreach (var bone in Bone.All)
        {
            game.Do("part:" + bone.Key);
            // Seen from the joint, the grip moves from (26, -20) to (31, 5), about 47 degrees,
            // which lies well within the range below.
            game.Drag(game.Joint(bone.Key).add(new(26, -20)), (5, 25));
            Assert.InRange(Value(game, bone.Key + ".r"), 30, 60);
            game.Do("undo");

            foreach (var other in Bone.All)
            {
                // Selected anew before each tap, so that the grip of this bone is in place while
                // another marker is tried. A grip that caught the tap would leave the selection as
                // it was.
                game.Poses.Draft.Selected = bone;
                var marker = game.Joint(other.Key);
                game.Tap(marker.x, marker.y);
                Assert.Equal(other, game.Poses.Draft.Selected);
            }
        }
    }

    [Fact]
    public void A_joint_follows_the_pointer_under_a_turned_and_mirrored_parent()
    {
        using var game = Editing();
        game.Do("part:body", "flip:x", "step", "delta:r:1", "delta:r:1", "delta:r:1", "dragMode");
        var from = game.Joint("thigh");
        game.Drag(from, (5, 5), (-20, 30));
        // In this mode the joint itself moves. Its shift must be converted into the turned and
        // mirrored space of the body, or it would run away from the pointer.
        Assert.InRange(Point.distance(game.Joint("thigh"), from.add(new(-20, 30))), 0, 0.5);

        // the knee hangs below the hip, and goes round it with the pointer
        game.Do("dragMode");
        // The second "dragMode" switches back to turning, so the hip stays and the foot swings to
        // its right.
        var hip = game.Joint("thigh");
        game.Drag(hip, (0, 30), (30, 0));
        Assert.True(game.Joint("foot").x > hip.x + 20);

        int steps = History(game);
        // A move of one unit counts as a tap: it selects the head but adds nothing to the history.
        game.Drag(game.Joint("head"), (1, 0));
        Assert.Equal(("head", steps), (game.Poses.Draft.SelectedKey, History(game)));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(11, 11)]
    [InlineData(-11, 11)]
    [InlineData(15, 0)]
    public void A_bone_turns_the_same_wherever_its_marker_was_pressed(double x, double y)
    {
        using var game = Editing();
        var elbow = game.Joint("handx");
        game.Press(elbow.x + x, elbow.y + y);
        // Leads the pointer along a circle of radius 40 from below the elbow to its right, a
        // quarter turn. A press off the centre may shift the result by six degrees at most.
        for (int degrees = 90; degrees >= 0; degrees -= 10)
        {
            var (sin, cos) = Math.SinCos(double.DegreesToRadians(degrees));
            game.Move(elbow.x + 40 * cos, elbow.y + 40 * sin);
        }
        game.Release(elbow.x + 40, elbow.y);
        Assert.InRange(Math.Abs(Value(game, "handx.r")), 84, 96);
    }

    [Fact]
    public void A_hold_repeats_is_one_step_of_the_history_and_ends_with_the_focus()
    {
        using var game = Editing();
        game.Press(260 + 326, 197);
        game.Step(8);
        // After 8 steps the button has acted once only; the repeats begin later and bring the
        // value to between 6 and 11.
        Assert.Equal(1, Value(game, "head.x"));
        game.Step(24);
        double reached = Value(game, "head.x");
        Assert.InRange(reached, 6, 11);

        // Losing the pointer must stop the repeats as a release does. The whole hold can then be
        // undone at once.
        game.Stage.CancelPointer();
        game.Step(24);
        Assert.Equal((reached, 1), (Value(game, "head.x"), History(game)));
        game.Press(Key.Z, Modifiers.Control);
        Assert.Equal(0, Value(game, "head.x"));
        game.Press(Key.Y, Modifiers.Control);
        game.Press(Key.Left, Modifiers.Shift);
        Assert.Equal(reached - 5, Value(game, "head.x"));

        for (int i = 0; i < 70; i++) game.Do("move:0:1");
        for (int i = 0; i < 70; i++) game.Do("undo");
        // Of 70 moves only the last 60 can be undone, so 10 remain.
        Assert.Equal(10, Value(game, "head.y"));
    }

    [Fact]
    public void Typed_values_are_limited_or_refused_and_count_before_the_next_button()
    {
        using var game = Editing();
        // A comma works as a decimal point, scales are kept between 0.2 and 3, positions stop at
        // -500, and angles are rounded to one decimal. Text that is no number leaves the old
        // value.
        foreach (var (key, typed, shown) in new[] { ("sx", "1,5", "1.5"), ("sx", "4", "3"), ("sy", "0", "0.2"), ("x", "-1000", "-500"),
            ("r", "12.34", "12.3"), ("r", "many", "12.3"), ("r", " ", "12.3") })
        {
            var field = Type(key, typed);
            game.Press(Key.Return);
            Assert.Equal((shown, shown), (field.text, Numbers.Text(Value(game, "head." + key))));
        }

        Type("y", "7");
        // The field still has the focus, so the arrow moves its caret and not the head. Choosing
        // another part then applies the typed 7 to the head, not to the body.
        game.Press(Key.Left);
        game.Do("part:body");
        Assert.Equal((-500, 7, 0), (Value(game, "head.x"), Value(game, "head.y"), Value(game, "body.y")));

        Type("poseName", "  ");
        game.Do("saveNew");
        Assert.Equal(0, game.Poses.Catalog.Count());
        Type("poseName", "  Walk ");
        game.Do("saveNew");
        Assert.Equal("Walk", game.Poses.Catalog.Assigned(1)?.Name);

        TextField Type(string key, string text)
        {
            var field = (TextField)game.Poses.Panel.Window!.getChildByName(key)!;
            game.Tap(260 + field.x + 10, field.y + 10);
            game.Press(Key.A, Modifiers.Control);
            game.Type(text);
            return field;
        }
    }

    [Fact]
    public void A_layer_passes_one_part_at_a_time()
    {
        using var game = Editing();
        game.Do("part:backshoulder");
        int start = Index("backshoulder");
        game.Do("layer:1", "layer:1");
        // A higher child index is drawn further in front. Two steps bring the part past backthigh
        // but not yet past foot.
        Assert.True(Index("backshoulder") > Index("backthigh") && Index("backshoulder") < Index("foot"));

        // Once the part is in front, further steps change nothing and must not fill the history,
        // hence fewer than 20 entries.
        for (int i = 0; i < 30; i++) game.Do("layer:1");
        Assert.True(Index("backshoulder") > Index("shoulder") && History(game) < 20);
        game.Do("reset");
        Assert.Equal(start, Index("backshoulder"));

        int Index(string bone) => game.Figure.getChildIndex(game.Figure.Clip(bone));
    }

    [Fact]
    public void Editor_body_tab_and_picker_ask_for_no_frames_at_rest()
    {
        using var game = Editing();
        foreach (var next in new Action[] { () => game.Do("flip:x"), () => game.Do("saveNew"), () => game.Tap("custombox.posesgo.closebt") })
        {
            next();
            // Lets transitions run out first; after that, 24 steps must not raise the count of
            // changes to the stage.
            game.Step(60);
            long changes = Stage.Changes;
            game.Step(24);
            Assert.Equal(changes, Stage.Changes);
        }
    }

    [Fact]
    public void The_editor_steps_aside_for_backgrounds_and_refuses_the_codes()
    {
        using var game = Editing();
        game.Tap("otherbts.numbt");
        Assert.StartsWith("Сначала сохраните или закройте позу", game["custombox.gpeStatus.text"].Text);

        // for their picker, and for the panel that fits an own one
        game.Tap("otherbts.bgbt");
        game.Import();
        Assert.False(game["gpzRuntime.gpePanel.visible"].Truth);
        game.Act("done");
        game.Tap("otherbts.visiblebt");
        Assert.Equal(431, game["char.x"].Int);
        game.Tap("letgo2");
        game.Do("close");
        // Closing the editor must return the character to its usual place, even after the bars
        // were hidden and it had been moved to 431.
        Assert.Equal((215, 408), (game["char.x"].Int, game["char.y"].Int));
    }
}

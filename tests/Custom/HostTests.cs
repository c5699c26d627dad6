/*
 * Checks the CustomiseScreen that gpzRuntime names as host and that runs the features: who holds
 * that role, how it changes hands, and what happens when a feature fails. A first host exists at
 * the title, the custombox takes over at home, and after leaving home it stays on without a stage.
 * The tests move between pages with gotoAndStop, since each return home brings a new screen and a
 * new host. Several also read World.Current or set a static switch on Stage.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class HostTests
{
    [Fact]
    public void The_title_makes_the_first_host_and_home_takes_over()
    {
        using var game = TestGame.AtTitle();
        var first = game["gpzRuntime"];
        Assert.True(first["stage"].IsExactlyNull);

        game.GoHome();
        Assert.True(game["gpzRuntime"] == game["custombox"]);
        // Both screens must answer with the same cache, so what the first host gathered is still
        // there after the change.
        Assert.True(first["gpaCache"] == game["custombox.gpaCache"]);

        game.Call("gotoAndStop", "optionspage");
        // Away from home the last screen is no longer on the stage, so its host part must find the
        // root by another way than its own stage.
        Assert.True(game["gpzRuntime"].Is(out CustomiseScreen? host) && host.stage == null && host.Host.Root == Stage.Root);
    }

    [Fact]
    public void Fifty_visits_home_leave_one_host()
    {
        using var game = TestGame.AtHome();
        var visits = new List<WeakReference>();
        // Counted before the visits, so that a listener left behind by any of them shows as
        // growth.
        int listeners = World.Current.EnterFrame.Length;
        for (int i = 0; i < 50; i++)
        {
            // A weak reference does not keep its screen alive, so whatever survives the collection
            // is held by something else.
            visits.Add(new(game["custombox"].Object));
            game.Call("gotoAndStop", "optionspage");
            game.Call("gotoAndStop", "home");
        }
        Assert.Equal(listeners, World.Current.EnterFrame.Length);
        Assert.Single(World.Current.Stage.FrameHooks);

        // the last few may still lie on the stack
        GC.Collect();
        Assert.True(visits.Count(v => v.IsAlive) <= 3, $"{visits.Count(v => v.IsAlive)} old screens are still in memory");
    }

    [Fact]
    public void A_failing_feature_stops_no_other()
    {
        using var game = TestGame.AtHome();
        game.Expect("HomeControls.Tick");
        int frame = game["custombox.g3pFrame"].Int;

        // the frame rate has nowhere to be written
        (game["custombox.gfpNum"], game["custombox.gfpShown"]) = (Value.Null, -1);
        game.Step(15);
        Assert.Contains(game.Log, line => line.StartsWith("[script error] HomeControls.Tick"));
        // This counter must advance in all 15 steps although HomeControls.Tick throws meanwhile.
        Assert.Equal(frame + 15, game["custombox.g3pFrame"].Int);
    }

    [Fact]
    public void A_feature_that_fails_to_leave_keeps_no_other_in_the_game()
    {
        using var game = TestGame.AtHome();
        game.Expect("Skins.Detach");
        game.Step(5);
        // The object itself is kept, because the same path leads to the counter of the new screen
        // after the return.
        var counter = game["custombox.gfpNum"].As<DisplayObject>()!;
        Assert.NotNull(counter.stage);

        // the skins, which leave first, have lost their list
        game.Call("gotoAndStop", "optionspage");
        game["gpzRuntime.g3pRecs"] = Value.Null;
        game.Call("gotoAndStop", "home");

        Assert.Contains(game.Log, line => line.StartsWith("[script error] Skins.Detach"));
        Assert.True(game["gpzRuntime"] == game["custombox"]);
        Assert.Null(counter.stage);
    }

    /// <summary>
    /// Slot 7 is taken as it is, while 0 and 21 lie outside the range and fall back to 1.
    /// </summary>
    [Theory]
    [InlineData(7, 7), InlineData(0, 1), InlineData(21, 1)]
    public void Features_work_on_the_chosen_character_but_on_the_title_on_the_first(int slot, int worked)
    {
        using var game = TestGame.AtHome();
        game["slot"] = slot;
        Assert.Equal(worked, game.Call("gpzRuntime.gchSlot"));

        game["slot"] = 7;
        game.Call("gotoAndStop", "main");
        game.StepUntil(() => !game["gpzRuntime.gtsSlotState"].IsNothing);
        // Set once more after the wait, so that the 1 below cannot simply be the value of the slot
        // variable.
        game["slot"] = 7;
        Assert.Equal(1, game.Call("gpzRuntime.gchSlot"));
    }

    [Fact]
    public void The_features_run_once_in_each_step_by_either_way()
    {
        using var game = TestGame.AtHome();
        foreach (bool hook in new[] { true, false })
        {
            Stage.ModAfterFrame = hook;
            // One step passes after the switch before counting starts, so the changeover itself is
            // not measured.
            game.Step();
            int frame = game["custombox.g3pFrame"].Int;
            game.Step(3);
            Assert.Equal(frame + 3, game["custombox.g3pFrame"].Int);
        }
    }

    [Fact]
    public void Long_work_waits_until_its_cover_was_seen()
    {
        using var game = TestGame.AtHome();
        var host = (CustomiseScreen)game["custombox"].Object!;
        var work = host.Features.CodeDialog.Work;
        int runs = 0;

        // without a dialog there is nothing to cover
        work.Queue(() => runs++, "");
        Assert.Equal((1, false), (runs, work.Busy));

        var dialog = new Sprite();
        var status = new TextField();
        (host["gshDialog"], host["gshStatus"], host["gshSlot"]) = (dialog, status, 1);
        game.Stage.addChild(dialog);
        // Raises runs from 1 to 2 before it throws, so the test can tell a job that ran and failed
        // from one that never ran.
        work.Queue(() => { runs++; throw Throw.Error("no code"); }, "wait");
        // Queued while the first job is waiting, so it must be dropped; had it run, runs would end
        // at 12.
        work.Queue(() => runs += 10, "too much");
        game.Step(2);
        // After two steps the cover lies on the dialog as its only child, and the job has still
        // not run.
        Assert.Equal((1, 1), (runs, dialog.numChildren));

        game.StepUntil(() => !work.Busy);
        Assert.Equal((2, 0, "Не удалось обработать код: no code"), (runs, dialog.numChildren, status.text));

        // a closed dialog takes its work along
        work.Queue(() => runs++, "wait");
        host["gshDialog"] = Value.Null;
        game.Step(9);
        Assert.Equal((2, false), (runs, work.Busy));
    }

    [Fact]
    public void On_a_phone_the_game_pauses_in_the_background()
    {
        using var game = TestGame.AtHome();
        var application = NativeApplication.Instance;
        application.dispatchEvent(new Event("deactivate"));
        // Without an Android version string the event must leave the frame rate alone.
        Assert.Equal(24, game.Stage.frameRate);

        World.Current.PlayerVersion = "AND 32,0,0,0";
        // Each return home builds a new screen that meets the changed version. Going twice also
        // shows that the key handler belongs to the newest screen and not to an earlier one.
        for (int i = 0; i < 2; i++)
        {
            game.Call("gotoAndStop", "optionspage");
            game.Call("gotoAndStop", "home");
        }
        Assert.True(game["gmbKeyHandler"] == AsFunc.Of(game["custombox"].As<CustomiseScreen>()!.Features.Android.KeepKey));

        application.dispatchEvent(new Event("deactivate"));
        Assert.Equal((0, false), (game.Stage.frameRate, game["char.visible"].Truth));
        application.dispatchEvent(new Event("activate"));
        Assert.Equal((24, true), (game.Stage.frameRate, game["char.visible"].Truth));

        // dispatchEvent gives false when a listener prevented the default action, so the first two
        // keys must be held back and the third let through.
        foreach (var (key, passes) in new[] { (16777234u, false), (16777238u, false), (16777235u, true) })
            Assert.Equal(passes, application.dispatchEvent(new KeyboardEvent("keyDown", true, true, 0, key)));
    }

    [Fact]
    public void Of_the_unpacked_copies_only_the_newest_stays()
    {
        var copies = Directory.CreateTempSubdirectory("plumiver-test-");
        // A folder without a movie has no date to compare and must go as well.
        copies.CreateSubdirectory("broken");
        // The newest copy is neither the first nor the last, by order of creation or by name, so
        // only the date of its movie can single it out.
        foreach (var (name, year) in new[] { ("first", 2001), ("newest", 2003), ("second", 2002) })
        {
            string movie = Path.Combine(copies.CreateSubdirectory(name + "/assets").FullName, "Vimbrel.swf");
            System.IO.File.WriteAllText(movie, "");
            System.IO.File.SetLastWriteTimeUtc(movie, new(year, 1, 1));
        }

        AndroidGlue.KeepNewestCopy(copies.FullName);
        Assert.Equal(["newest"], copies.GetDirectories().Select(copy => copy.Name));
        copies.Delete(recursive: true);
    }
}

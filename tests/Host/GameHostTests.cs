/*
 * Runs a whole GameHost offscreen and checks what surrounds the game: start-up failures, notices,
 * saves on pause and closing, the opening film, input and options. Most tests call Open, which
 * resets World, builds a host on a store in the test's own folder and steps three frames. They
 * then post input or change the game through Stage.Root, and step the loop by hand with the
 * seconds that are to pass. Stage, RunningGame and RuntimeNotice are reached statically, so a test
 * must open its host before it uses them. Where work goes on beside the loop, such as saving or
 * decoding, Patience.Until repeats a step until a condition holds.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Host;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class GameHostTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case of a test, so no two cases share a store. A host
    /// held in a using local is closed at the end of its test, before Dispose deletes the folder
    /// under it.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("home", true)]
    [InlineData("optionspage", true)]
    [InlineData("studio", true)]
    [InlineData("loaddata", false)]
    [InlineData("main", false)]
    public void Closing_keeps_the_characters_on_screens_that_change_them(string screen, bool kept)
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == 3);
        game["firsttime"] = 2;
        game.Call("savex");
        if (kept) game.GoHome();
        game.Call("gotoAndStop", screen);
        // The change comes after savex, so 77 can be there after the restart only if closing
        // itself wrote it. For "loaddata" and "main" it must be gone.
        game["hat4"] = 77;

        game.Restart();
        game.StepUntil(() => game["mapx"] == 3);
        Assert.Equal(kept, game["hat4"] == 77);
    }

    string In(string name) => Path.Combine(folder, name);

    GameHost Open(int width = 850, Options? options = null, IPackagedFiles? package = null)
    {
        // The world is static and outlives a host, so it is reset before the next one is built.
        World.Reset();
        var host = new GameHost(options ?? new(SampleData.Folder, In("store")), new("test", width, 500, Offscreen: true), package: package);
        // Callers use Stage.Current and Stage.Root right after Open, so these three frames have to
        // bring the game that far.
        for (int i = 0; i < 3; i++) host.Loop.Step(1 / 24.0);
        return host;
    }

    /// <summary>
    /// A mapx of 3 is Map.Title. Opening can take any number of frames, hence no fixed count.
    /// </summary>
    static void StepToTitle(GameHost host) => Patience.Until(() => RunningGame.RootMember("mapx") == 3, () => host.Loop.Step(1 / 24.0));

    // a dialog's button spans the lower edge of its panel, 200 units high, in the middle of the window
    static void PressDialogButton(GameHost host)
    {
        // the longer the text, the lower is the button
        string? text = RuntimeNotice.Message;
        // Tries y = 320, 340 and so on to 460 and stops as soon as the message changes or the loop
        // quits. Without that stop, one call could also dismiss the notice that follows, and tests
        // that expect two notices in turn would miss the second.
        for (int y = 320; y < 480 && RuntimeNotice.Message == text && !host.Loop.Quitting; y += 20) Click(host, 425, y);
    }

    sealed class LostPackage : IPackagedFiles
    {
        /// <summary>
        /// The message carries the path asked for, so the expected reason "no manifest.json" also
        /// proves which file the host was looking for.
        /// </summary>
        public Stream Open(string path) => throw new IOException("no " + path);
    }

    [Theory]
    [InlineData("game.rig", "Unknown game data file")]
    [InlineData("shapes.pak", "Unknown pack file")]
    [InlineData("lock", "Этот профиль уже открыт в другой копии Plumiver.")]
    [InlineData("package", "Не удалось подготовить ресурсы: no manifest.json")]
    public void Each_failure_to_start_shows_a_dialog_whose_button_quits(string broken, string reason)
    {
        string data = SampleData.Without(In("data"), broken);
        // Replaces the file that was left out with a useless one. In the cases "lock" and
        // "package" this is just an extra file, and the failure comes from the lease or the
        // package below.
        File.WriteAllText(Path.Combine(data, broken), "something else entirely");
        // The lease has to be held before the host opens the same store, or the host would get it
        // first.
        using var other = broken == "lock" ? new ProfileLease(In("store")) : null;

        using var host = Open(options: new(data, In("store")), package: broken == "package" ? new LostPackage() : null);
        Patience.Until(() => host.Failure != null, () => host.Loop.Step(1 / 24.0));
        Assert.Contains(reason, host.Failure);
        Assert.Null(Stage.Current);

        // The failure alone must not end the program: the player has to be able to read the dialog
        // first.
        Assert.False(host.Loop.Quitting);
        PressDialogButton(host);
        Assert.True(host.Loop.Quitting);
    }

    [Fact]
    public void Content_whose_main_timeline_has_a_damaged_name_is_refused()
    {
        string data = SampleData.Without(In("data"), "game.rig");
        var rig = new RigWriter();
        // The prefix is right and only the last letters differ, so the rig has a symbol 0 with a
        // linkage name and still no main timeline.
        rig.Symbol(0, MovieClip.LinkagePrefix + "MainTimelime");
        rig.Save(Path.Combine(data, "game.rig"));

        using var host = Open(options: new(data, In("store")));
        Assert.Contains("no main timeline", host.Failure);
    }

    [Fact]
    public void Minimising_puts_the_characters_on_the_disk()
    {
        using var host = Open();
        StepToTitle(host);
        // The options page is one of the screens on which characters are kept, so the unsaved hat
        // counts as a change worth writing.
        MainTimeline.Current.gotoAndStop("optionspage");
        MainTimeline.Current.Slot(4)["hat"] = 77;

        ((IApplication)host).Pause();
        // No step and no waiting come between Pause and this line, so the save has to be complete
        // on the disk when Pause returns. The hat of slot 4 is stored under "hat4".
        Assert.Equal(77, Amf3.ReadSol(In("store/#SharedObjects/VimbrelPC.swf/redararevuz10.sol"))["hat4"]);
    }

    sealed class FailingFeatures : MovieClip, IFeatureHost
    {
        /// <summary>
        /// Throws in each frame just before drawing, after the scripts have run.
        /// </summary>
        public void PrepareRender() => throw new InvalidOperationException("late");
    }

    [Fact]
    public void A_failure_before_drawing_does_not_keep_saves_from_the_disk()
    {
        using var host = Open();
        List<string> log = [];
        host.Loop.Shell.Log.Written += (_, text, _) => log.Add(text);
        // The host finds its features through this member of the root, so replacing it is enough
        // to make the next frame fail.
        Stage.Root!["gpzRuntime"] = new FailingFeatures();

        var save = SharedObject.getLocal("test");
        save.flush();
        host.Loop.Step(0.5);
        host.Loop.Step(0);
        // No step is passed here: the two steps above must already have handed the save on, in
        // spite of the failure, and it finishes without the loop.
        Patience.Until(() => save.size > 0);
        // The loop was stepped twice, yet the error may be reported just once.
        Assert.Single(log, line => line.StartsWith("[script error] prepare render"));
    }

    sealed class BrokenMask : Shape
    {
        /// <summary>
        /// Measuring the mask is part of drawing the sprite, so the exception comes when the
        /// picture is already half made.
        /// </summary>
        public override void AddBounds(Matrix m, ref Box box, bool strokes) => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void A_failure_in_the_middle_of_drawing_stops_neither_saves_nor_the_next_picture()
    {
        using var host = Open(options: new(SampleData.Without(In("data"), "splash.bin"), In("store"), In("log"), In("commands")));
        List<string> log = [];
        // Lines may be logged from another thread than the test's, so the list is locked here and
        // where it is read.
        host.Loop.Shell.Log.Written += (_, text, _) => { lock (log) log.Add(text); };
        var sheet = new Sprite { mask = new BrokenMask() };
        sheet.graphics.beginFill(0x00FF00);
        sheet.graphics.drawRect(0, 0, 850, 500);
        Stage.Current!.addChild(sheet);

        var save = SharedObject.getLocal("test");
        save.flush();
        Patience.Until(() => save.size > 0, () =>
        {
            // Asks for a new picture in each step. Otherwise the loop might not draw again, and
            // the failure would not be met while the save is waiting.
            Stage.Dirty = true;
            host.Loop.Step(0.1);
        });
        lock (log) Assert.Single(log, line => line.StartsWith("[script error] redraw"));

        sheet.mask = null;
        host.Game.Build(1);
        // The last four bytes are the last pixel. The sheet covers all 850 by 500 units, so once
        // the mask is gone that pixel is 0x00FF00: red 0, green 255, blue 0, fully opaque.
        Assert.Equal([0, 255, 0, 255], host.Game.Photograph(1).Pixels[^4..]);
    }

    [Fact]
    public void The_film_chimes_and_keeps_music_and_commands_waiting_until_it_fades()
    {
        using var host = Open(options: new(SampleData.Folder, In("store"), In("log"), In("commands"), Sound: "on"));
        // An empty command file does nothing when it is read, but it disappears. Its presence
        // therefore tells whether commands are still kept waiting.
        File.WriteAllText(In("commands"), "");

        // a busy machine takes many frames for the movie's own opening; the film begins 1.2 s after it, if the title is not up before
        Patience.Until(() => RunningGame.RootMember("mapx") == Map.Title, () => host.Loop.Step(0));

        // in short frames, since the film takes a long one for a stall; the clock stands while its first frame and its chime are decoded
        bool Chimed() => File.ReadAllText(In("log")).Contains("[splash-audio] play");
        while (host.Loop.Now < 1.5 && !Chimed()) host.Loop.Step(0.03);
        Patience.Until(Chimed, () => host.Loop.Step(0));
        // The limits below count from the chime and not from the start of the host, since the
        // opening takes a different time on each machine.
        double start = host.Loop.Now;
        // The log only says that the chime was started; the level proves that it sounds. Steps of
        // a millisecond keep the clock well short of the check at two seconds.
        Patience.Until(() => host.Loop.Mixer.Level > 0.01, () => host.Loop.Step(0.001));

        while (host.Loop.Now < start + 2) host.Loop.Step(0.1);
        // Two seconds into the film the title is already up behind it, but the music stands at 0
        // and the command file is untouched.
        Assert.Equal((3, 0.0, true), (RunningGame.RootMember("mapx").Int, Music(), File.Exists(In("commands"))));

        while (host.Loop.Now < start + 4.1) host.Loop.Step(0.1);
        Assert.False(File.Exists(In("commands")));
        // Wants a digit other than zero after the point, so a peak of 0.00 does not pass for
        // sound.
        Assert.Matches(@"output peak=0\.\d*[1-9]", File.ReadAllText(In("log")));
        Patience.Until(() => Music() > 0, () => host.Loop.Step(0.1));

        static double Music() => RunningGame.RootMember("myChannel").As<SoundChannel>()!.position;
    }

    [Theory]
    [InlineData("content://documents/1")]
    [InlineData("\u0016V.png")]
    public void What_is_no_path_is_never_written_as_a_file(string answer)
    {
        using var host = Open();
        // Assert.Throws accepts exactly IOException and no type derived from it, so a missing
        // folder reported as DirectoryNotFoundException would fail the test.
        Assert.Throws<IOException>(() => Platform.Current.WriteFileBytes(answer, [1]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_failed_last_save_is_shown_until_it_is_acknowledged_or_the_window_closed_again(bool acknowledged)
    {
        using var host = Open();
        StepToTitle(host);
        // Lets saves from the opening finish, so that none of them creates the folder while a file
        // is put in its place.
        SharedObject.Drain(1000);

        string saves = Path.Combine(folder, "store", "#SharedObjects");
        // With a plain file under the folder's name no store can be written below it, so the next
        // save must fail.
        File.WriteAllText(saves, "no folder any more");
        Stage.Root!.CallMember("savex", []);

        IApplication application = host;
        // The first request to close is refused so that the notice can be read. A second one
        // counts as an answer to it, just as the button does.
        Assert.False(application.MayClose());
        Assert.True(RuntimeNotice.IsError);
        Assert.StartsWith("Не удалось сохранить", RuntimeNotice.Message);

        // a button takes presses once it has been shown
        host.Loop.Step(0);
        if (acknowledged) PressDialogButton(host);
        Assert.True(acknowledged ? host.Loop.Quitting : application.MayClose());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_closes_the_game_without_its_drive_reads_that_there_can_be_no_new_folder(bool byButton)
    {
        using var host = Open();
        StepToTitle(host);
        Stage.Root!.CallMember("savex", []);
        // The first save has to be on the disk before the folder is moved. Only then is the folder
        // one that existed and got lost.
        SharedObject.Drain(10_000);
        Directory.Move(In("store"), In("away"));
        // A file in place of the store also prevents a new folder, as a missing drive would.
        File.WriteAllText(In("store"), "no drive");
        Stage.Root!["o1"] = 77;
        Stage.Root!.CallMember("savex", []);

        Assert.False(((IApplication)host).MayClose());
        Assert.StartsWith("Папка с сохранениями пропала", RuntimeNotice.Message);
        // Closing takes three attempts: the first tells that the folder is gone, the second that
        // no new one can be made, and the third gives up and closes.
        Assert.False(HasClosedAgain());
        Assert.StartsWith("Новую папку", RuntimeNotice.Message);
        Assert.True(HasClosedAgain());

        bool HasClosedAgain()
        {
            if (!byButton) return ((IApplication)host).MayClose();
            // A button takes presses only once it has been shown, so the notice needs a frame
            // before it is clicked. The window's own close request needs none.
            host.Loop.Step(0);
            PressDialogButton(host);
            return host.Loop.Quitting;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_the_session_ends_a_new_folder_takes_the_place_of_a_lost_one_though_nobody_reads_of_it(bool isTold)
    {
        using var host = Open();
        StepToTitle(host);
        Stage.Root!.CallMember("savex", []);
        SharedObject.Drain(10_000);
        Directory.Move(In("store"), In("away"));
        Stage.Root!["o1"] = 77;
        Stage.Root!.CallMember("savex", []);
        // With the drain the loss is found before the session ends; without it EndSession is the
        // first to meet it. Nothing blocks the path this time, and both ways must end with a store
        // in a new folder.
        if (isTold) SharedObject.Drain(10_000);

        ((IApplication)host).EndSession();
        Assert.NotEmpty(Directory.GetFiles(In("store"), "*.sol", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_game_that_is_closed_stays_until_a_slow_disk_has_its_last_save()
    {
        using var host = Open();
        StepToTitle(host);
        // Leaves no older save in work, so that the gate below holds up the one with o1.
        SharedObject.Drain(10_000);
        using var disk = new ManualResetEventSlim();
        // The writer calls this before it writes and waits there until the event is set, which
        // stands for a slow disk.
        World.Current.Saves.Writer.Prepared = disk.Wait;
        Stage.Root!["o1"] = 77;
        Stage.Root!.CallMember("savex", []);

        Assert.False(((IApplication)host).MayClose());
        host.Loop.Step(0.1);
        Assert.StartsWith("Диск ещё записывает", RuntimeNotice.Message);
        Assert.False(host.Loop.Quitting);

        disk.Set();
        // Nobody presses a button or asks to close again: the refused request is remembered and
        // carried out when the save is done.
        Patience.Until(() => host.Loop.Quitting, () => host.Loop.Step(0.1));
        Assert.Equal(77, Amf3.ReadSol(In("store/#SharedObjects/VimbrelPC.swf/redararevuz10.sol"))["o1"]);
    }

    [Fact]
    public void A_store_that_is_refused_at_the_very_end_costs_the_others_nothing()
    {
        string saves = Path.Combine(folder, "store", "#SharedObjects");
        using (var host = Open())
        {
            StepToTitle(host);
            // A folder named like the file makes this one store impossible to write, while its
            // neighbours in the same place stay writable.
            Directory.CreateDirectory(Path.Combine(saves, "blocked.sol"));
            // The blocked store is flushed first, so the sound store has to get past its failure.
            SharedObject.getLocal("blocked", "/").flush();
            SharedObject.getLocal("sound", "/").flush();
            Assert.False(((IApplication)host).MayClose());
        }
        // Checked after the block, because the host's Dispose is the last chance for the store to
        // be written.
        Assert.True(File.Exists(Path.Combine(saves, "sound.sol")));
    }

    /// <summary>
    /// Returns the list at once, and the listeners go on filling it during later steps. It needs a
    /// current stage, so call it after Open.
    /// </summary>
    static List<string> Hear(params string[] types)
    {
        var heard = new List<string>();
        foreach (string type in types)
            Stage.Current!.addEventListener(type, new AsFunc(_ =>
            {
                heard.Add(type);
                return default;
            }));
        return heard;
    }

    static void Click(GameHost host, float x, float y)
    {
        // Press and release arrive in the same frame, so one step has to deliver both in this
        // order.
        host.Loop.Input.Post(new(InputKind.Press, x, y));
        host.Loop.Input.Post(new(InputKind.Release, x, y));
        host.Loop.Step(1 / 24.0);
    }

    [Fact]
    public void Bars_beside_the_stage_take_no_press_but_every_release()
    {
        using var host = Open(width: 1050);
        var heard = Hear("mouseDown", "mouseUp");
        // A window 1050 wide leaves 200 beside a stage of 850, which makes a bar of 100 on each
        // side. So x = 99 lies on the bar and x = 101 on the stage, and the first click gives only
        // its mouseUp.
        Click(host, 99, 250);
        Click(host, 101, 250);
        Assert.Equal(["mouseUp", "mouseDown", "mouseUp"], heard);
    }

    [Fact]
    public void The_click_that_dismisses_a_notice_does_not_reach_the_game()
    {
        using var host = Open();
        int tick = Stage.TickCount;
        RuntimeNotice.Show("Saved", isError: false);
        host.Loop.Step(1 / 24.0);
        Assert.Equal(tick, Stage.TickCount);

        var heard = Hear("mouseDown", "mouseUp", "click");
        PressDialogButton(host);
        Assert.Null(RuntimeNotice.Message);

        // it may have been a double click
        host.Loop.Input.Post(new(InputKind.Press, 425, 320, Repeated: true));
        host.Loop.Step(1 / 24.0);
        Assert.Empty(heard);
        // The frames under the notice did not count, including the one that took the dismissing
        // click. Only the step after it adds a tick.
        Assert.Equal(tick + 1, Stage.TickCount);

        // but of a quick series after it each click counts
        Click(host, 425, 320);
        // The same kind of press was swallowed above because it directly followed the dismissal.
        // Here the game has had a full click of its own in between.
        host.Loop.Input.Post(new(InputKind.Press, 425, 320, Repeated: true));
        host.Loop.Step(1 / 24.0);
        Assert.Equal(["mouseDown", "mouseUp", "click", "mouseDown"], heard);
    }

    /// <summary>
    /// One frame held up gives 2 steps, the late one and the present one. An hour would be 86400
    /// frames at 24 a second, but catching up ends at 4 steps in all.
    /// </summary>
    [Theory]
    [InlineData(1 / 24.0, 2)]
    [InlineData(3600, 4)]
    public void What_a_build_held_up_is_made_up_for_but_not_a_long_pause(double heldSeconds, int steps)
    {
        using var host = Open();
        int tick = Stage.TickCount;
        host.Loop.SceneInWork = true;
        host.Loop.Step(heldSeconds);
        Assert.Equal(tick, Stage.TickCount);

        host.Loop.SceneInWork = false;
        host.Loop.Step(1 / 24.0);
        Assert.Equal(tick + steps, Stage.TickCount);
    }

    /// <summary>
    /// Control alone marks a command and types nothing. Control with Alt does type, because Windows
    /// reports AltGr that way.
    /// </summary>
    [Theory]
    [InlineData(Modifiers.None, "ж")]
    [InlineData(Modifiers.Shift, "ж")]
    [InlineData(Modifiers.Control | Modifiers.Alt, "ж")]
    [InlineData(Modifiers.Control, "")]
    public void Text_is_typed_unless_it_belongs_to_a_command(Modifiers held, string typed)
    {
        using var host = Open();
        var field = new TextField { type = "input" };
        ((MovieClip)Stage.Root!).addChild(field);
        Stage.Current!.focus = field;
        host.Loop.Input.Post(new(InputKind.Text, Text: "ж", Modifiers: held));
        host.Loop.Step(1 / 24.0);
        Assert.Equal(typed, field.text);
    }

    [Fact]
    public void What_an_input_method_composes_is_typed_once_even_when_the_player_turns_away()
    {
        using var host = Open();
        var field = new TextField { type = "input" };
        var next = new TextField { type = "input" };
        ((MovieClip)Stage.Root!).addChild(field);
        ((MovieClip)Stage.Root!).addChild(next);
        Assert.Null(host.Loop.Window.TextArea);

        Focus(field);
        Assert.NotNull(host.Loop.Window.TextArea);
        Compose("ㅎ", "한", "");
        Assert.Equal("", field.text);
        Commit("한");
        // The composition is left open here, and the field's text already includes its unfinished
        // part.
        Compose("그", "글");
        Assert.Equal("한글", field.text);

        // some hand it over once more when they are interrupted
        Focus(next);
        Compose("");
        Commit("글");
        // Moving the focus has completed the first field, so the late repetition must reach
        // neither field.
        Assert.Equal(("한글", "", false), (field.text, next.text, field.Composes));

        // but the same may also be typed anew
        Compose("글", "");
        Commit("글");
        Assert.Equal("글", next.text);

        // another window took the keyboard, and now a plain key types the same
        Compose("한");
        ((IApplication)host).LoseFocus();
        // A real key press shows that the text after it is new typing and not the late answer of
        // the input method.
        host.Loop.Input.Post(new(InputKind.KeyDown, Key: Key.LeftShift));
        Commit("한");
        Assert.Equal("글한한", next.text);

        // Control and Alt end it too, but nothing is handed over
        Compose("한");
        host.Loop.Input.Post(new(InputKind.Unfinished, Text: ""));
        host.Loop.Input.Post(new(InputKind.KeyDown, Key: Key.LeftControl, Modifiers: Modifiers.Control));
        Compose();
        Assert.Equal("글한한한", next.text);

        // or it is handed over while they are held, as on Windows and macOS
        Compose("글");
        host.Loop.Input.Post(new(InputKind.Unfinished, Text: ""));
        host.Loop.Input.Post(new(InputKind.Unfinished, Text: ""));
        // Text with Control held is otherwise dropped. This one is taken because it completes the
        // open composition, and the "v" after it is not.
        host.Loop.Input.Post(new(InputKind.Text, Text: "글", Modifiers: Modifiers.Control));
        host.Loop.Input.Post(new(InputKind.Text, Text: "v", Modifiers: Modifiers.Control));
        Compose();
        Assert.Equal("글한한한글", next.text);

        // a notice lies over the game: typing goes off, but not before the input method has answered
        Compose("글");
        RuntimeNotice.Show("Saved", isError: false);
        Compose();
        Assert.NotNull(host.Loop.Window.TextArea);
        for (int frame = 0; frame < 10; frame++) Compose();
        Assert.Null(host.Loop.Window.TextArea);

        void Focus(TextField? on)
        {
            Stage.Current!.focus = on;
            Compose();
        }

        void Commit(string text)
        {
            host.Loop.Input.Post(new(InputKind.Text, Text: text));
            Compose();
        }

        // Posts all states in one frame, as a fast input method may do. Without arguments it
        // merely lets a frame pass.
        void Compose(params string[] states)
        {
            foreach (string text in states) host.Loop.Input.Post(new(InputKind.Unfinished, Text: text));
            host.Loop.Step(1 / 24.0);
        }
    }

    [Theory]
    [InlineData("--stroe", "saves")]
    [InlineData("--mobile-ui", "1", "saves")]
    [InlineData("--store")]
    public void A_mistaken_option_does_not_play_the_ordinary_saves(params string[] options) =>
        Assert.Throws<ArgumentException>(() => Options.Parse(options));

    [Theory]
    [InlineData("/dev/full")]
    [InlineData("/dev/null/log")]
    public void A_log_that_cannot_be_written_is_dropped(string path)
    {
        var log = new Log(quiet: true);
        // On Linux /dev/full can be opened but refuses each write, and /dev/null/log cannot even
        // be opened, as its parent is no folder. There is no assertion: an exception from either
        // call fails the test.
        new ReportFile(path).Follow(log);
        log.Error("no room");
    }

    [Fact]
    public void A_log_gets_its_folder()
    {
        var log = new Log(quiet: true);
        new ReportFile(In("new/log")).Follow(log);
        log.Error("here");
        // The file is read while its writer is still in use, so a line has to be there as soon as
        // it is logged.
        Assert.Equal("here\n", File.ReadAllText(In("new/log")));
    }

    [Fact]
    public void A_phone_has_no_full_screen_button_nor_what_lies_on_it()
    {
        World.Reset();
        var options = Options.Parse(["--data", SampleData.Folder, "--store", Path.Combine(folder, "store"), "--mobile-ui", "1"]);
        using var host = new GameHost(options, new Settings("test", 850, 500, Offscreen: true));
        while (Stage.Root == null) host.Loop.Step(1 / 24.0);

        MovieClip button = Add(60, 60), small = Add(200, 100), large = Add(300, 100);
        Stage.Root.SetMember("fullscreenbt", button);
        for (int i = 0; i < 3; i++) host.Loop.Step(1 / 24.0);
        // Clips leave the view by 10000 units: 100 becomes -9900. The small clip goes along with
        // the button it lies on, while the one 300 wide overlaps it too but stays.
        Assert.Equal((-9900, -9900, 100), (button.x, small.x, large.x));

        static MovieClip Add(double width, double height)
        {
            var clip = new MovieClip { x = 100 };
            clip.graphics.beginFill(0);
            clip.graphics.drawRect(0, 0, width, height);
            ((MovieClip)Stage.Root!).addChild(clip);
            return clip;
        }
    }
}

/*
 * Drives a host through its command file, as an outside tool would, and judges it by its log, its
 * pictures and the state of the game. Send hands over a batch of commands and steps one frame, in
 * which the host must take the file. Log returns only what was reported since the last call, so a
 * test has to read it in step with what it sends. The constructor runs five frames and empties the
 * log once, which keeps start-up lines out of the tests.
 */
using System.Text.RegularExpressions;
using Plumiver.Engine;
using Plumiver.Host;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed partial class HarnessTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;
    readonly GameHost host;
    readonly List<string> pointer = [];
    /// <summary>
    /// The length of the log, in characters, that earlier calls of Log have returned.
    /// </summary>
    int read;

    public HarnessTests()
    {
        World.Reset();
        // Commands wait while the opening film runs, so the data goes without its file.
        string data = SampleData.Without(In("data"), "splash.bin");
        host = new(new Options(data, In("store"), In("log"), In("commands")), new Settings("test", 850, 500, Offscreen: true));
        Frame(5);
        Log();
    }

    string In(string name) => Path.Combine(folder, name);

    void Frame(int count = 1)
    {
        for (int i = 0; i < count; i++) host.Loop.Step(1 / 24.0);
    }

    void Send(params string[] lines)
    {
        File.WriteAllLines(In("new"), lines);
        // The file is written under another name and then moved, so the host cannot read half of
        // it. Move fails if the target exists, hence the check below that the last batch was
        // taken.
        File.Move(In("new"), In("commands"));
        Frame();
        Assert.False(File.Exists(In("commands")));
    }

    /// <summary>What was reported since the last call, without the notes on slow frames.</summary>
    string Log()
    {
        string all = File.ReadAllText(In("log")), news = all[read..];
        read = all.Length;
        return Stall().Replace(news, "").Trim();
    }

    /// <summary>
    /// These lines depend on the speed of the machine and would make comparisons fail at random.
    /// </summary>
    [GeneratedRegex(@"^\[(stall|clickms|title)\].*\n", RegexOptions.Multiline)]
    private static partial Regex Stall();

    void WatchPointer()
    {
        foreach (string type in (string[])["mouseMove", "mouseDown", "mouseUp"])
            Stage.Current!.addEventListener(type, new AsFunc(args =>
            {
                // Cuts off "mouse", so a press at x = 100 is noted as "Down 100".
                pointer.Add($"{type[5..]} {args[0].Object!.GetMember("stageX")}");
                return default;
            }));
    }

    public void Dispose()
    {
        // The host goes first, as it still uses the folder.
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A plus joins events of one frame and a comma ends the frame, so "Down 100,,,Up 100" is a
    /// press held for three frames. A second tap in the same batch releases the first at once.
    /// </summary>
    [Theory]
    [InlineData("tap|100|200", "Move 100+Down 100,,,Up 100")]
    [InlineData("tap|1|1\ntap|9|9", "Move 1+Down 1+Up 1+Move 9+Down 9,,,Up 9")]
    [InlineData("sweep|0|5|100|5|4", ",Move 0,Move 25,Move 50,Move 75,Move 100")]
    [InlineData("clicks|10|10|3|1|20|20", ",Move 10+Down 10,Up 10,Move 20+Down 20,Up 20,Move 10+Down 10,Up 10")]
    public void The_pointer_moves_frame_by_frame(string commands, string expected)
    {
        WatchPointer();
        Send(commands);
        var frames = new List<string>();
        for (int i = 0; i < 8; i++)
        {
            // The first entry holds what happened in the frame that Send stepped.
            frames.Add(string.Join('+', pointer));
            pointer.Clear();
            Frame();
        }
        Assert.Equal(expected, string.Join(',', frames).TrimEnd(','));
    }

    [Fact]
    public void A_failing_line_costs_only_itself()
    {
        Send("tap|5", "draw|mapx|x.png", "nonsense", "", "assign|test|@nobody.there", "set|slot|3", "set|cname|1,2");
        // Split gives one piece more than there are marks. The two set lines come last, so they
        // prove that the failures before them did not stop the batch.
        Assert.Equal(3, Log().Split("[command failed]").Length - 1);
        Assert.True(RunningGame.RootMember("slot").Same(3));
        Assert.True(RunningGame.RootMember("cname").Same("1,2"));
    }

    [Fact]
    public void Objects_are_read_changed_called_and_written()
    {
        File.WriteAllBytes(In("bytes"), [1, 2, 3]);
        // The pushed bytes become the third element. Taking them off again makes them the result
        // that is written, and leaves [1,2] for the JSON file.
        Send("assign|test|json:{\"a\":[1,2]}", "invoke|test.a|push|bytes:" + In("bytes"), "probe|test.a.length", "invoke|test.a|pop", "write|result|" + In("copy"),
            $"assign|test.text|{new string('x', 300)}", "invoke|test.text|toString", "write|test.a|" + In("json"));
        string log = Log();
        Assert.Contains("[invoke] test.a.push = 3", log);
        Assert.Contains("[probe] test.a.length = 3", log);
        Assert.Contains($"[invoke] test.text.toString = {new string('x', 240)}…", log);
        Assert.Equal([1, 2, 3], File.ReadAllBytes(In("copy")));
        Assert.Equal("[1,2]", File.ReadAllText(In("json")));
    }

    [Fact]
    public void The_game_stands_still_while_frozen()
    {
        Send("freeze|1");
        int tick = Stage.TickCount;
        Frame(3);
        Assert.Equal(tick, Stage.TickCount);
        Send("freeze|0");
        // The frame inside Send already runs unfrozen, which is the one tick.
        Assert.Equal(tick + 1, Stage.TickCount);
    }

    [Fact]
    public void A_recording_keeps_the_frame_that_flashed_up()
    {
        var flash = new Shape { visible = false };
        flash.graphics.beginFill(0xFF0000);
        flash.graphics.drawRect(0, 0, 40, 25);
        ((MovieClip)Stage.Root!).addChild(flash);
        Stage.Root["flash"] = flash;

        Send("freeze|1", "rebuild|1", $"rec|{In("film")}|4");
        Frame();
        Send("assign|flash.visible|true");
        Send("assign|flash.visible|false");
        Frame(2);

        // The rectangle has 40 * 25 = 1000 pixels. d1 counts those changed since the last frame
        // and d2 since the one before it, with -1 where there is none. A change of 1000 with d2
        // back at 0 marks a flash, and frame 2 is kept with both its neighbours.
        Assert.Equal(["d1=-1 d2=-1", "d1=0 d2=-1", "d1=1000 d2=1000", "d1=1000 d2=0"], Log().Split('\n').Select(line => line[line.IndexOf("d1")..]));
        Assert.Equal(["flash-002-a.png", "flash-002-b.png", "flash-002-c.png"], Directory.GetFiles(In("film")).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void Every_report_answers_on_the_title()
    {
        (string Command, string Answer)[] reports =
        [
            ("log", @"root frame 6 label main kids \d+ quads [1-9]\d* draws [1-9].* fps 24.0 .* prepared still going"),
            ("bench|a", @"\[bench\] a frames=[1-9]\d* fps=24.0 p50=41.7 .* over33=[1-9]\d* over50=0 .* warmms=\d+"),
            ("under|425|250", @"\[under 425,250\]\n.*MainTimeline"), ("probe|touchx", @"\[probe\] touchx = .* visible=False .* frame=1/"),
            ("parts|mapx", @"\[parts\] mapx not a clip"), ("tfdump|texts", "=== texts"), ("music", @"\[music\] at .* map 3 position \d+ length [1-9]"),
            ("films", @"\[films\] bytes=.*\n char1 scenechar=1 stance=\d+ no film"), ("thumbs", @"\[thumbs\] hits 0 "),
            ("viewport", @"\[viewport\] screen=850x500 "), ("rigfixes", @"\[rigfixes\] applied=\d"),
            ("atlas-check|85", @"\[atlas-check\] id=85 loaded=False .* size=0x0 "), ("catalog-state", @"\[catalog\] pending=False "),
        ];

        Send("set|godo|2");
        foreach (var (command, answer) in reports)
        {
            Send(command);
            // Each command is sent and read alone, so the pattern can be anchored at the start of
            // its answer.
            Assert.Matches("^" + answer, Log());
        }
    }

    [Fact]
    public void Pictures_have_the_size_asked_for()
    {
        Send("shot|" + In("two.png"), $"shot|{In("one.png")}|1", "presented|" + In("shown.png"), "screen|" + In("window.png"),
            $"draw|stage|{In("stage.png")}|0.001", $"tree|stage|{In("tree")}|0", $"tree|mapx|{In("none")}");
        Assert.Equal("", Log());
        // Without a scale a shot is taken at twice the stage size; with 1 it is 850 by 500.
        Assert.Equal((1700, 1000), Size("two.png"));
        Assert.All((string[])["one.png", "shown.png", "window.png"], name => Assert.Equal((850, 500), Size(name)));
        // Byte 25 of a PNG is its colour type, after the signature (8), the chunk's length and
        // name (8), width and height (8) and the bit depth (1).
        Assert.Equal(PngReader.Rgb, File.ReadAllBytes(In("one.png"))[25]);
        // 850 * 0.001 is less than a pixel, but a picture never gets smaller than 1 by 1.
        Assert.Equal((1, 1), Size("stage.png"));
        Assert.Single(File.ReadAllLines(In("tree")));
        Assert.Equal("", File.ReadAllText(In("none")));

        (int, int) Size(string name) => Shell.Decode(File.ReadAllBytes(In(name))) is { } image ? (image.Width, image.Height) : default;
    }
}

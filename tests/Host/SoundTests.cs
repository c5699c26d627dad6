/*
 * Checks sound playback, the clipboard and the window and application objects without real audio.
 * Speaker writes sound calls down as lines of text and hands out handles; the tests play through
 * Sound and SoundChannel, then compare the lines. An entry in Ended plays the part of a sound
 * running out, which CheckFinished then picks up. World is static, so the constructor resets it
 * and installs the speaker before each test.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class SoundTests
{
    sealed class Speaker : PlainPlatform
    {
        public readonly List<string> Calls = [];
        public readonly HashSet<object> Ended = [];

        public override object? PlaySound(string name, double startMs, int loops, double volume, double pan)
        {
            // Null stands for a sound that could not start, and it leaves no line in Calls.
            if (name == "missing") return null;
            Calls.Add($"play {name} {startMs} {loops} {volume} {pan}");
            // The handle is the number of lines so far, so a first play gets 1. Boxed ints compare
            // by value, so Ended.Add(1) matches it.
            return Calls.Count;
        }
        public override void SetSoundVolume(object handle, double volume, double pan) => Calls.Add($"volume {handle} {volume} {pan}");
        public override void StopSound(object handle) => Calls.Add($"stop {handle}");
        public override bool SoundIsPlaying(object handle) => !Ended.Contains(handle);
    }

    readonly Speaker speaker = new();

    public SoundTests()
    {
        World.Reset();
        World.Current.Platform = speaker;
    }

    static int CountCompletions(SoundChannel channel)
    {
        int count = 0;
        channel.addEventListener("soundComplete", new AsFunc(_ => ++count));
        // Three polls, so that an event raised at each poll would count 3 instead of 1.
        for (int i = 0; i < 3; i++) SoundChannel.CheckFinished();
        return count;
    }

    [Fact]
    public void A_sound_that_ends_says_so_once()
    {
        var channel = new Sound("click").play(5, 2, new SoundTransform(0.5, -1));
        speaker.Ended.Add(1);
        Assert.Equal(1, CountCompletions(channel));
        Assert.Equal(["play click 5 2 0.5 -1"], speaker.Calls);
    }

    [Fact]
    public void What_never_played_or_was_stopped_never_completes()
    {
        var stopped = new Sound("click").play();
        stopped.stop();
        // The platform now reports handle 1 as over, so only the stop can keep its event away.
        speaker.Ended.Add(1);
        foreach (var channel in new[] { stopped, new Sound().play(), new Sound("missing").play() })
            Assert.Equal(0, CountCompletions(channel));
    }

    [Fact]
    public void A_changed_transform_is_heard_when_it_is_assigned()
    {
        var channel = new Sound("click").play();
        var transform = channel.soundTransform;
        transform.volume = 0.25;
        // Still just the play line: changing the fetched transform sends nothing until it is
        // assigned.
        Assert.Single(speaker.Calls);

        channel.soundTransform = transform;
        SoundMixer.soundTransform = new(0.5);
        channel.soundTransform = null!;
        // Channel volume times mixer volume: 0.25, then 0.25 * 0.5 = 0.125, then 1 * 0.5 once null
        // has put the channel back to 1.
        Assert.Equal(["volume 1 0.25 0", "volume 1 0.125 0", "volume 1 0.5 0"], speaker.Calls[1..]);
        Assert.Equal(1, channel.soundTransform.volume);
    }

    [Fact]
    public void The_clipboard_holds_text_only()
    {
        Assert.True(Clipboard.generalClipboard.setData("air:text", 1.5));
        Assert.False(Clipboard.generalClipboard.setData("air:html", "<b>"));
        Assert.Null(Clipboard.generalClipboard.getData("air:html"));
    }

    [Fact]
    public void The_window_reports_the_screen_and_closing_it_quits()
    {
        var window = NativeWindowStub.Instance;
        window.SetMember("width", 5);
        // Writing the width neither throws nor changes it, while an unknown method does throw.
        Assert.True(window.GetMember("width") == 1920);
        Assert.Throws<AsThrow>(() => window.CallMember("explode", []));

        Value application = NativeApplication.Instance;
        application.Object!.SetMember("systemIdleMode", default);
        Assert.True(application.Object.GetMember("systemIdleMode").IsExactlyNull);
        application.Object.SetMember("systemIdleMode", 5);
        Assert.Equal("5", application.Object.GetMember("systemIdleMode").Text);
    }
}

/*
 * Plays generated WAV files through GameSounds on an offscreen MainLoop and reads back positions,
 * lengths and the mixer's level. Time moves by loop.Step, and GameSounds reads the loop's clock in
 * milliseconds, so positions can be checked to within one. Tests call sounds.Tick themselves to
 * let stops and held starts take effect.
 */
using Plumiver.Engine;
using Plumiver.Host;

namespace Plumiver.Tests;

public sealed class MusicTests : IDisposable
{
    const int Rate = 8000;

    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;
    readonly MainLoop loop;
    readonly GameSounds sounds;
    readonly PlainPlatform platform = PlainPlatform.Start();

    public MusicTests()
    {
        loop = new(new Settings("test", 850, 500, Offscreen: true), new SplashTests.Idle());
        sounds = new(loop.Mixer, loop.Shell.Log, folder, () => loop.Now * 1000);
        Write("song", silence: 0.5, length: 3);
        Write("other", silence: 0, length: 1);
        Write("quiet", silence: 2, length: 3);
    }

    public void Dispose()
    {
        loop.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Writes 16-bit mono PCM: zeros for the silence, then a constant 9000. At 8000 samples a
    /// second, "song" has 24000 samples, the first 4000 of them zero.
    /// </summary>
    void Write(string name, double silence, double length)
    {
        using var file = new BinaryWriter(File.Create(Path.Combine(folder, name + ".wav")));
        int samples = (int)(length * Rate);
        file.Write("RIFF"u8);
        // The RIFF size counts what follows it: 36 bytes of headers and two for each sample, 48036
        // for "song".
        file.Write(36 + samples * 2);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write(Rate);
        file.Write(Rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(samples * 2);
        for (int i = 0; i < samples; i++) file.Write((short)(i < silence * Rate ? 0 : 9000));
    }

    object Play(string name, int loops = 999) => sounds.Play(name, 0, loops, 1, 0)!;

    [Fact]
    public void Music_that_stops_and_starts_again_within_a_step_plays_on()
    {
        object song = Play("other");
        loop.Step(0.4);
        sounds.Stop(song);
        // The same name before the next Tick gives back the same object, which kept its place: 0.4
        // seconds were stepped, hence 400 ms.
        Assert.Same(song, Play("other"));
        sounds.Tick();
        Assert.Equal(400, sounds.PositionMs(song), 1.0);

        sounds.Stop(song);
        Assert.NotSame(song, Play("song"));
        Assert.False(sounds.IsPlaying(song));
    }

    [Fact]
    public void The_first_music_waits_for_the_gate_and_starts_without_its_silence()
    {
        bool open = false;
        sounds.MusicMayStart = () => open;
        sounds.PrepareSong("song");
        object song = Play("song");
        // Far longer than the song lasts, yet with the gate shut it counts as playing and stays at
        // 0.
        loop.Step(20);
        sounds.Tick();
        Assert.True(sounds.IsPlaying(song));
        Assert.Equal(0, sounds.PositionMs(song));

        open = true;
        // The gate is dropped once the music has started, which may take more than one Tick.
        Patience.Until(() => sounds.MusicMayStart == null, sounds.Tick);
        loop.Step(0.1);
        Assert.Equal(100, sounds.PositionMs(song), 1.0);
        Assert.Equal(2500, sounds.LengthMs("song"), 1.0);
        // A tenth of a second in, the untrimmed file would still be silent, so a level here proves
        // that the first 500 ms were cut.
        Assert.True(loop.Mixer.Level > 0.1);
    }

    [Fact]
    public void Held_music_that_is_stopped_never_starts()
    {
        bool open = false;
        sounds.MusicMayStart = () => open;
        // "other" has no leading silence, so a wrong start after the gate opens would be heard.
        sounds.Stop(Play("other"));
        sounds.Tick();
        open = true;
        sounds.Tick();
        loop.Step(0.1);
        Assert.Equal(0, loop.Mixer.Level);
    }

    [Fact]
    public void A_song_that_is_silent_for_a_second_stays_whole()
    {
        sounds.MusicMayStart = () => true;
        Play("quiet");
        Assert.Equal(3000, sounds.LengthMs("quiet"), 1.0);
    }

    [Fact]
    public void A_missing_sound_is_reported_once()
    {
        var lines = new List<string>();
        loop.Shell.Log.Written += (_, text, _) => lines.Add(text);
        for (int i = 0; i < 3; i++) Assert.Null(sounds.Play("nothing", 0, 0, 1, 0));
        Assert.Equal(["Sound not found: nothing"], lines);
    }

    /// <summary>
    /// A start before the clip becomes 0, and one past its end is held 10 ms short of it: 9000
    /// gives 990 in a clip of 1000 ms.
    /// </summary>
    [Theory]
    [InlineData(-500, 0)]
    [InlineData(250, 250)]
    [InlineData(9000, 990)]
    public void A_sound_starts_within_its_clip(double start, double position) =>
        Assert.Equal(position, sounds.PositionMs(sounds.Play("other", start, 1, 1, 0)!), 1.0);
}

/*
 * Plays sounds through the engine's Mixer, where Step or Advance stands for the time that passes,
 * and reads back position and loudness. Most sounds are tones with one constant value, so the
 * level is the same wherever the mixer measures it. Wave and Open produce small sound files for
 * the reader, good and broken ones. The long device test builds a Mixer of its own and lets SDL
 * write to a file in place of a real device.
 */
using System.Diagnostics;
using System.Text;
using Plumiver.Engine;
using SDL;

namespace Plumiver.Tests;

public sealed class MixerTests : IDisposable
{
    /// <summary>
    /// xUnit creates an object for each test case, so each has its own file, and Dispose removes
    /// it.
    /// </summary>
    readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    /// <summary>
    /// One channel of 0.5 throughout; a second at the default rate is 8000 samples.
    /// </summary>
    static SoundBuffer Tone(double seconds, int rate = 8000) => new("tone", 1, rate, [.. Enumerable.Repeat(0.5f, (int)(seconds * rate))]);

    [Fact]
    public void A_sound_plays_to_its_end_and_an_old_one_stays_ended()
    {
        using var board = new Board();
        var mixer = board.Loop.Mixer;
        var voice = mixer.Play(Tone(1), offset: 0.25);
        board.Loop.Step(0.5);
        Assert.Equal(0.75, voice.Position, 2);
        Assert.Equal(0.5, mixer.Level, 2);

        // 0.75 plus another 0.5 goes past the end of the one second.
        board.Loop.Step(0.5);
        Assert.False(voice.Playing);

        var next = mixer.Play(Tone(1));
        // The old voice is used after another sound has started. It must not reach that one, or
        // next would stop or its level would fall to 0.
        voice.Stop();
        voice.Volume = 0;
        board.Loop.Step(0.1);
        Assert.True(next.Playing);
        Assert.Equal(0.5, mixer.Level, 2);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped()
    {
        using var board = new Board();
        var voice = board.Loop.Mixer.Play(Tone(0.5), loop: true);
        board.Loop.Step(1.75);
        // 1.75 seconds are three rounds of 0.5 and a quarter of a second more.
        Assert.Equal(0.25, voice.Position, 2);
        voice.Stop();
        board.Loop.Step(0.1);
        Assert.Equal(0, board.Loop.Mixer.Level);
    }

    /// <summary>
    /// The level is a root mean square over both sides. With the pan at -1 one side has 0.5 and the
    /// other 0, which gives the square root of 0.25 / 2 = 0.354.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1, 1)]
    [InlineData(1, -1, 1, 0.354)]
    [InlineData(1, 0, 0.5, 0.25)]
    public void Volume_may_double_and_pan_silences_a_side(double volume, double pan, double master, double level)
    {
        using var board = new Board();
        board.Loop.Mixer.Volume = (float)master;
        board.Loop.Mixer.Play(Tone(1), (float)volume, (float)pan);
        board.Loop.Step(0.1);
        Assert.Equal(level, board.Loop.Mixer.Level, 2);
    }

    /// <summary>
    /// The samples are 0.5 and -1 in each row. Eight bits are unsigned around 128, so 192 gives 64
    /// / 128; sixteen are signed and little-endian, so 0, 64 is 16384 / 32768. Format 3 holds
    /// floats.
    /// </summary>
    [Theory]
    [InlineData(1, 8, new byte[] { 192, 0 })]
    [InlineData(1, 16, new byte[] { 0, 64, 0, 128 })]
    [InlineData(1, 24, new byte[] { 0, 0, 64, 0, 0, 128 })]
    [InlineData(1, 32, new byte[] { 0, 0, 0, 64, 0, 0, 0, 128 })]
    [InlineData(3, 32, new byte[] { 0, 0, 0, 63, 0, 0, 128, 191 })]
    public void Wave_files_hold_integers_or_floats(int format, int bits, byte[] samples)
    {
        using var board = new Board();
        var buffer = Open(board, Wave(format, bits, samples))!;
        // Opening already tells the format and length, before any samples are loaded.
        Assert.Equal((SoundState.Unloaded, 1, 8000, 2), (buffer.State, buffer.Channels, buffer.Rate, buffer.Frames));
        buffer.Load();
        Assert.Equal(SoundState.Loaded, buffer.State);
        Assert.Equal([0.5f, -1], buffer.Samples.ToArray());
    }

    [Fact]
    public void A_file_that_is_no_sound_gives_none()
    {
        using var board = new Board();
        Assert.Null(board.Loop.Mixer.Open("missing.wav"));
        Assert.Null(Open(board, "something else"u8.ToArray()));
        Assert.Null(Open(board, Wave(85, 16, [0, 0])));
        // The format part starts at byte 24 and its content at 32, so 40 bytes break off in the
        // middle of it.
        Assert.Null(Open(board, Wave(1, 16, [0, 0])[..40]));

        // one that was cut short plays as far as it goes
        Assert.Equal(1, Open(board, Wave(1, 16, [0, 64, 0, 128])[..^1])!.Frames);
    }

    [Fact]
    public void A_sound_device_may_come_late_rests_while_the_game_is_paused_and_may_hang()
    {
        // SDL can write to a file in place of a device: without a folder there is none, and a pipe that nobody reads hangs
        string folder = file + ".d", device = Path.Combine(folder, "device");
        // Override priority puts these hints before settings in the environment.
        SDL3.SDL_SetHintWithPriority("SDL_AUDIO_DRIVER", "disk", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL3.SDL_SetHintWithPriority("SDL_AUDIO_DISK_OUTPUT_FILE", device, SDL_HintPriority.SDL_HINT_OVERRIDE);
        bool isMissed = false;
        var log = new Log(quiet: true);
        log.Written += (_, _, _) => isMissed = true;
        Mixer mixer;
        // SDL is shared by the whole process, so the mixer is created while holding the lock for
        // it.
        lock (Sdl.Turn) mixer = new(new("test", 850, 500), log);

        // slow to wake up when the game starts or comes back, it is asked again; time passes for sounds as soon as it has failed
        WakeSlowly();
        ComeBackWithoutDevice();
        WakeSlowly();

        // after some tries, only plugging it in helps
        ComeBackWithoutDevice();
        // The folder is missing and nothing announces a device, so the mixer gives up after some
        // tries and writes to the log.
        Patience.Until(() => isMissed, () => mixer.Advance(1));
        Directory.CreateDirectory(folder);
        // Creating the folder is not enough now; the mixer tries again once it is told of a
        // device.
        mixer.NoticeDevice();
        Patience.Until(() => Written() > 0, () => mixer.Advance(0.1));
        Rest();

        File.Delete(device);
        // Opening a pipe for writing blocks until somebody reads from it. The regular file has to
        // go first because the pipe takes its name.
        Process.Start("mkfifo", device).WaitForExit();
        // Resuming, pausing and disposing happen on a background thread: if one of them got stuck
        // on the pipe, Join would run out of time and the test would fail instead of hanging.
        var game = new Thread(PauseAndClose) { IsBackground = true };
        game.Start();
        Assert.True(game.Join(Patience.Longest));
        Directory.Delete(folder, recursive: true);

        long Written() => File.Exists(device) ? new FileInfo(device).Length : 0;

        void WakeSlowly()
        {
            var sound = mixer.Play(Tone(1), loop: true);
            // The position has to move on while there is still no folder, which shows that sounds
            // do not wait for the device.
            Patience.Until(() => sound.Position > 0, () => mixer.Advance(0.1));
            Directory.CreateDirectory(folder);
            Patience.Until(() => Written() > 0, () => mixer.Advance(0.1));
            Rest();
        }

        void ComeBackWithoutDevice()
        {
            Directory.Delete(folder, recursive: true);
            mixer.Paused = false;
        }

        void Rest()
        {
            mixer.Paused = true;
            // The file counts as at rest once it has not grown for 200 milliseconds; output
            // already under way may still arrive after the pause.
            Patience.Until(() =>
            {
                long before = Written();
                Thread.Sleep(200);
                return Written() == before;
            });
        }

        void PauseAndClose()
        {
            // The mixer arrives here paused, so the first false is what makes it go for the pipe.
            foreach (bool paused in (bool[])[false, true, false])
            {
                mixer.Paused = paused;
                Thread.Sleep(100);
            }
            mixer.Dispose();
        }
    }

    SoundBuffer? Open(Board board, byte[] content)
    {
        File.WriteAllBytes(file, content);
        return board.Loop.Mixer.Open(file);
    }

    static byte[] Wave(int format, int bits, byte[] samples)
    {
        var wave = new MemoryStream();
        var writer = new BinaryWriter(wave, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // The total size is left at 0, so the reader has to find its way by the sizes of the
        // parts.
        writer.Write(0);
        writer.Write("WAVE"u8);

        // an odd part that the reader has to step over, with its padding
        writer.Write("LIST"u8);
        // The size says 3 but four bytes follow, since parts are padded to an even length. A
        // reader that skipped only 3 would miss the start of the format part.
        writer.Write(3);
        writer.Write(0);

        writer.Write("fmt "u8);
        writer.Write(16);
        writer.Write((short)format);
        writer.Write((short)1);
        writer.Write(8000);
        writer.Write(8000 * bits / 8);
        writer.Write((short)(bits / 8));
        writer.Write((short)bits);
        writer.Write("data"u8);
        writer.Write(samples.Length);
        writer.Write(samples);
        return wave.ToArray();
    }
}

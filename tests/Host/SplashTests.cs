/*
 * Checks the splash film at two levels: SplashPlayer, which reads a film file and shows the frame
 * for a given time, and Splash, which decides when the film starts, fades and ends. Write makes a
 * tiny film at path, a test opens it and waits with Patience, since Ready and Failed are not set
 * at once. Splash takes its clock as an argument, so its tests step through seconds without
 * waiting for them. The offscreen loop is there for its Gpu.
 */
using System.IO.Compression;
using System.Text;
using Plumiver.Engine;
using Plumiver.Host;

namespace Plumiver.Tests;

public sealed class SplashTests : IDisposable
{
    const int Width = 3, Height = 2;

    readonly string path = Path.GetTempFileName();
    readonly MainLoop loop = new(new Settings("test", 850, 500, Offscreen: true), new Idle());

    internal sealed class Idle : IApplication;

    public void Dispose()
    {
        // Each test has disposed its player by now, so nothing of its own still holds the film
        // when it is deleted.
        loop.Dispose();
        File.Delete(path);
    }

    /// <summary>Writes a film of ten frames a second; frame i is filled with the value i + 1.</summary>
    void Write(int frames, int missing = 0, string magic = "PVSP")
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write(Encoding.ASCII.GetBytes(magic));
        foreach (int number in (int[])[2, frames, Width, Height, 10]) file.Write(number);
        foreach (float side in (float[])[0, 0, Width, Height]) file.Write(side);
        for (int i = 0; i < frames; i++)
        {
            // A frame is stored as its XOR with the one before, the first against zeros: frame 0
            // stores 1 ^ 0 = 1, frame 1 stores 2 ^ 1 = 3, and 1 ^ 3 gives back 2. A whole frame is
            // 3 * 2 * 4 = 24 bytes, less the missing ones.
            byte[] change = [.. Enumerable.Repeat((byte)(i + 1 ^ i), Width * Height * 4 - missing)];
            var packed = new MemoryStream();
            // Closing the deflater writes out its last bytes, so this must end before the length
            // is taken; leaveOpen keeps Length readable.
            using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true)) deflate.Write(change);
            file.Write((int)packed.Length);
            file.Write(packed.ToArray());
        }
    }

    [Fact]
    public void The_film_shows_the_frame_of_its_time()
    {
        Write(40);
        using var player = SplashPlayer.Open(path)!;
        Patience.Until(() => player.Ready);
        // At ten frames a second 0.25 s is frame 2 and 3 s frame 30; times outside the film stop
        // at frames 0 and 39. Show is repeated because the wanted frame may take more than one
        // call to appear.
        foreach (var (seconds, frame) in ((double, int)[])[(-1, 0), (0.25, 2), (3, 30), (99, 39)])
            Patience.Until(() =>
            {
                player.Show(seconds, loop.Gpu);
                return player.Shown == frame;
            });
        Assert.False(player.Failed);
    }

    /// <summary>
    /// In turn: a frame one byte short, a film without frames, and magic in the wrong case. Open
    /// still returns a player for each; the damage shows only in Failed.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "PVSP")]
    [InlineData(0, 0, "PVSP")]
    [InlineData(1, 0, "pvsp")]
    public void A_damaged_film_fails(int frames, int missing, string magic)
    {
        Write(frames, missing, magic);
        using var player = SplashPlayer.Open(path)!;
        Patience.Until(() => player.Failed);
    }

    [Fact]
    public void The_splash_plays_holds_the_title_back_and_is_gone_in_time()
    {
        Write(40);
        using var player = SplashPlayer.Open(path)!;
        Patience.Until(() => player.Ready);

        int voices = 0;
        var splash = new Splash(player, () => voices++);
        splash.Update(10, 0.02, titleIsUp: false, loop.Gpu);
        Assert.False(splash.Update(10.5, 0.02, titleIsUp: false, loop.Gpu));
        Assert.Equal(0, voices);
        // The film starts here, at 10.6, because the title is up. Repeating the update shows that
        // the voice is started once only.
        for (int i = 0; i < 3; i++) Assert.True(splash.Update(10.6, 0.02, titleIsUp: true, loop.Gpu));
        Assert.Equal(1, voices);
        Assert.False(splash.Fading);

        // The 40 frames last 4 s from 10.6: 14.3 is 3.7 s in and fading, 14.7 is 4.1 s in and past
        // the end.
        splash.Update(14.3, 0.02, titleIsUp: true, loop.Gpu);
        Assert.True(splash.Fading);
        Assert.False(splash.Done);
        splash.Update(14.7, 0.02, titleIsUp: true, loop.Gpu);
        Assert.True(splash.Done);
        Assert.Equal(1, voices);
    }

    [Fact]
    public void The_film_waits_for_the_title_only_so_long_and_leaves_it_time_when_nothing_moves()
    {
        Write(40);
        using var player = SplashPlayer.Open(path)!;
        Patience.Until(() => player.Ready);

        int voices = 0;
        var splash = new Splash(player, () => voices++);
        // The title never comes up, yet the film starts between 1.1 and 1.3 s after the first
        // update. Counted from 11.3, it is at rest 1.8 s in, but not at 1.6 or 3.5 s.
        foreach (var (now, begun, atRest) in ((double, int, bool)[])
            [(10, 0, false), (11.1, 0, false), (11.3, 1, false), (12.9, 1, false), (13.1, 1, true), (14.8, 1, false)])
        {
            splash.Update(now, 0.02, titleIsUp: false, loop.Gpu);
            Assert.Equal((begun, atRest), (voices, splash.AtRest));
        }
    }

    [Fact]
    public void A_film_that_never_gets_ready_is_given_up()
    {
        File.WriteAllText(path, "nothing");
        using var player = SplashPlayer.Open(path)!;
        Patience.Until(() => player.Failed);

        int voices = 0;
        var splash = new Splash(player, () => voices++);
        splash.Update(0.1, 0.02, titleIsUp: false, loop.Gpu);
        // Given up 0.4 s after the first update, and the voice is still started once.
        splash.Update(0.5, 0.02, titleIsUp: false, loop.Gpu);
        Assert.True(splash.Done);
        Assert.Equal(1, voices);
    }
}

using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>
/// The short film at the start ("splash.bin"). A thread decodes it a few frames ahead: each frame is stored
/// as its difference from the one before, so all must be decoded, but only those that can still be shown are kept.
/// </summary>
sealed class SplashPlayer : IDisposable
{
    const int HeaderSize = 40, Version = 2;
    const int Empty = -1, Filling = -2;

    // how much of the window the logo may take
    const float LogoHeight = 0.62f, LogoWidth = 0.9f;

    sealed class Slot
    {
        public int Frame = Empty;
        public byte[] Pixels = [];
    }

    readonly record struct Header(int Count, int Width, int Height, int Fps, Area Logo);

    readonly object turn = new();
    readonly Slot[] slots = [new(), new(), new(), new()];
    volatile bool ready, failed;
    bool closing;
    int wanted, shown = -1;
    Header film;
    Texture? texture;

    SplashPlayer(string path) => new Thread(() => Run(path)) { Name = "Splash", IsBackground = true }.Start();

    /// <summary>Starts decoding; null when there is no such file.</summary>
    public static SplashPlayer? Open(string path) => File.Exists(path) ? new(path) : null;

    /// <summary>The first frame can be shown.</summary>
    public bool Ready => ready;

    /// <summary>The file is damaged; frames from before the damage can still be shown.</summary>
    public bool Failed => failed;

    /// <summary>The frame on the screen, or -1.</summary>
    public int Shown => shown;

    void Run(string path)
    {
        try
        {
            Decode(File.ReadAllBytes(path));
        }
        catch (Exception)
        {
            // nobody above could take it: the game starts without the film
            failed = true;
        }
    }

    void Decode(byte[] file)
    {
        film = ReadHeader(file);
        var frame = new byte[checked(film.Width * film.Height * 4)];
        var change = new byte[frame.Length];
        foreach (var slot in slots) slot.Pixels = new byte[frame.Length];

        int at = HeaderSize;
        for (int i = 0; i < film.Count; i++)
        {
            int length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));
            using (var packed = new DeflateStream(new MemoryStream(file, at + 4, length), CompressionMode.Decompress))
                packed.ReadExactly(change);
            Combine(frame, change);
            at += 4 + length;

            if (!Store(i, frame)) return;
        }
    }

    static Header ReadHeader(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith("PVSP"u8) || Int(file, 4) != Version) throw new InvalidDataException("Unknown splash file");

        var logo = new Area(Float(file, 24), Float(file, 28), Float(file, 32), Float(file, 36));
        var header = new Header(Count: Int(file, 8), Width: Int(file, 12), Height: Int(file, 16), Fps: Int(file, 20), logo);
        return header is { Count: > 0, Width: > 0, Height: > 0, Fps: > 0 } ? header : throw new InvalidDataException("The splash file is empty");

        static int Int(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadInt32LittleEndian(file[at..]);
        static float Float(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadSingleLittleEndian(file[at..]);
    }

    static void Combine(byte[] frame, byte[] change)
    {
        var words = MemoryMarshal.Cast<byte, ulong>(frame.AsSpan());
        var changes = MemoryMarshal.Cast<byte, ulong>(change);
        for (int i = 0; i < words.Length; i++) words[i] ^= changes[i];
        for (int i = words.Length * 8; i < frame.Length; i++) frame[i] ^= change[i];
    }

    /// <summary>Waits for a slot and keeps the frame there, unless its time has passed. False when nobody watches any more.</summary>
    bool Store(int number, byte[] frame)
    {
        Slot? slot;
        lock (turn)
        {
            while ((slot = FreeSlot()) == null && number >= wanted && !closing) Monitor.Wait(turn);
            if (closing) return false;
            if (number < wanted) return true;
            slot!.Frame = Filling;
        }

        // the file has blue first and straight alpha
        PixelRows.FromArgb(MemoryMarshal.Cast<byte, uint>(frame), slot.Pixels);
        lock (turn) slot.Frame = number;
        ready = true;
        return true;
    }

    /// <summary>The slot with the oldest frame that is not needed any more.</summary>
    Slot? FreeSlot() => slots.Where(s => s.Frame != Filling && (s.Frame < wanted || s.Frame <= shown)).MinBy(s => s.Frame);

    /// <summary>Puts the frame for that time into the texture, or the newest before it that has been decoded.</summary>
    public void Show(double seconds, Gpu gpu)
    {
        if (!ready) return;
        lock (turn)
        {
            wanted = (int)Math.Clamp(film.Fps * seconds, 0, film.Count - 1);
            if (slots.Where(s => s.Frame > shown && s.Frame <= wanted).MaxBy(s => s.Frame) is { } slot)
            {
                texture ??= new(gpu, "splash", film.Width, film.Height);
                texture.Upload(0, 0, film.Width, film.Height, slot.Pixels);
                shown = slot.Frame;
            }
            Monitor.PulseAll(turn);
        }
    }

    /// <summary>The film over a white window, its logo in the middle.</summary>
    public void Draw(Overlay overlay, float alpha)
    {
        overlay.Fill(new(0, 0, overlay.Width, overlay.Height), Colour.White with { A = alpha });
        var logo = film.Logo;
        if (texture == null || logo.Height <= 0) return;

        float scale = Math.Min(overlay.Height * LogoHeight / logo.Height, overlay.Width * LogoWidth / logo.Width);
        overlay.Draw(texture, new(
            overlay.Width / 2f - (logo.X + logo.Width / 2) * scale, overlay.Height / 2f - (logo.Y + logo.Height / 2) * scale,
            film.Width * scale, film.Height * scale), alpha);
    }

    public void Dispose()
    {
        lock (turn)
        {
            closing = true;
            Monitor.PulseAll(turn);
        }
        texture?.Dispose();
    }
}

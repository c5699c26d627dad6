using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>What the desktop offers around the window.</summary>
public sealed unsafe class Shell
{
    /// <summary>No image may have more: a small file can ask for any size.</summary>
    public const long MostPixels = 200_000_000;

    readonly bool offscreen;
    readonly ConcurrentQueue<Action> answers = new();
    string ownClipboard = "";

    internal Shell(Window window, Settings settings)
    {
        offscreen = settings.Offscreen;
        Log = new Log(quiet: offscreen);
        Dialogs = new(window, offscreen, answers.Enqueue);

        // only named here: whoever keeps the player's files elsewhere needs no home that can be written
        var allPrograms = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        UserFolder = Path.Combine(allPrograms, settings.Title);
    }

    public Log Log { get; }
    public FileDialogs Dialogs { get; }

    /// <summary>Name and version of the operating system.</summary>
    public string SystemName => RuntimeInformation.OSDescription;

    /// <summary>Phones and tablets.</summary>
    public bool Mobile => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    /// <summary>The program's own folder for what the player makes. It may not exist yet.</summary>
    public string UserFolder { get; }

    /// <summary>The folder of the program itself, with the files that came with it.</summary>
    public string ProgramFolder => AppContext.BaseDirectory;

    // SDL hands the text to another program in one request. An X server takes 16 MB at once, and what comes around the text counts, too.
    const int MostForX11 = (16 << 20) - 32;

    /// <summary>Text on the clipboard; empty when there is none. Throws <see cref="IOException"/> when other programs can't paste it.</summary>
    public string Clipboard
    {
        get => offscreen ? ownClipboard : SDL_GetClipboardText() ?? "";
        set
        {
            if (offscreen) ownClipboard = value;
            else if (!SDL_SetClipboardText(value)) throw new IOException(SDL_GetError());
            else if (Window.OnX11 && Encoding.UTF8.GetByteCount(value) > MostForX11) throw new IOException("too long for other programs");
        }
    }

    /// <summary>Opens a web address in the browser; false when the system has nothing for it. The address is never read by a command line.</summary>
    public bool OpenLink(string address)
    {
        LastLink = address;
        return !offscreen && SDL_OpenURL(address);
    }

    /// <summary>The address that was to be opened last, or null.</summary>
    public string? LastLink { get; private set; }

    /// <summary>Says in a box of the system's own why there will be no window, and waits until it is closed.</summary>
    public static void Excuse(string title, string reason) =>
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, reason, null);

    internal bool TakeAnswer(out Action? answer) => answers.TryDequeue(out answer);

    /// <summary>Decodes a PNG or JPEG; null when the bytes are neither, or the image is larger than 200 million pixels.</summary>
    public static RgbaImage? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec?.EncodedFormat is not (SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg)) return null;

        int width = codec.Info.Width, height = codec.Info.Height;
        if (width < 1 || height < 1 || (long)width * height > MostPixels) return null;

        // without a colour space the values stay as they are in the file
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize64];
        fixed (byte* first = pixels)
            if (codec.GetPixels(info, (nint)first) != SKCodecResult.Success) return null;

        var image = new RgbaImage(width, height, pixels);
        return codec.EncodedFormat == SKEncodedImageFormat.Jpeg ? Upright(image, codec.EncodedOrigin) : image;
    }

    /// <summary>A camera stores its rows as the sensor lay, and notes where the first of them belongs.</summary>
    static RgbaImage Upright(RgbaImage stored, SKEncodedOrigin origin)
    {
        if (origin == SKEncodedOrigin.TopLeft) return stored;

        bool onItsSide = origin >= SKEncodedOrigin.LeftTop;
        bool fromRight = origin is SKEncodedOrigin.TopRight or SKEncodedOrigin.BottomRight
            or SKEncodedOrigin.RightTop or SKEncodedOrigin.RightBottom;
        bool fromBottom = origin is SKEncodedOrigin.BottomRight or SKEncodedOrigin.BottomLeft
            or SKEncodedOrigin.RightBottom or SKEncodedOrigin.LeftBottom;
        var (width, height) = onItsSide ? (stored.Height, stored.Width) : (stored.Width, stored.Height);

        var pixels = new byte[stored.Pixels.Length];
        var from = MemoryMarshal.Cast<byte, uint>(stored.Pixels.AsSpan());
        var to = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int across = fromRight ? width - 1 - x : x, down = fromBottom ? height - 1 - y : y;
                to[y * width + x] = onItsSide ? from[across * height + down] : from[down * width + across];
            }
        return new RgbaImage(width, height, pixels);
    }
}

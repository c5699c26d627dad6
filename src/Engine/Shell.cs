using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>The answer of a file dialog.</summary>
/// <param name="Path">Null when the player chose nothing.</param>
/// <param name="Failure">Why no dialog could be shown; null when all went well.</param>
public readonly record struct FileChoice(string? Path, string? Failure = null);

/// <summary>What the desktop offers around the window.</summary>
public sealed unsafe class Shell
{
    /// <summary>A small file may declare a picture of many gigabytes.</summary>
    /// <summary>No picture may have more: a small file can ask for any size.</summary>
    public const long MostPixels = 200_000_000;

    readonly Window window;
    readonly bool offscreen;
    readonly ConcurrentQueue<Action> answers = new();
    string ownClipboard = "";

    internal Shell(Window window, Settings settings)
    {
        this.window = window;
        offscreen = settings.Offscreen;
        Log = new Log(quiet: offscreen);
        var allPrograms = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        UserFolder = Path.Combine(allPrograms, settings.Title);
    }

    public Log Log { get; }

    /// <summary>Name and version of the operating system.</summary>
    public string SystemName => RuntimeInformation.OSDescription;

    /// <summary>Phones and tablets.</summary>
    public bool Mobile => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    /// <summary>The program's own folder for what the player makes. It may not exist yet.</summary>
    public string UserFolder { get; }

    /// <summary>The folder of the program itself, with the files that came with it.</summary>
    public string ProgramFolder => AppContext.BaseDirectory;

    /// <summary>Text on the clipboard; empty when there is none. Throws <see cref="IOException"/> when the system refuses to take it.</summary>
    public string Clipboard
    {
        get => offscreen ? ownClipboard : SDL_GetClipboardText() ?? "";
        set
        {
            if (offscreen) ownClipboard = value;
            else if (!SDL_SetClipboardText(value)) throw new IOException(SDL_GetError());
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

    /// <summary>Asks for a file to read.</summary>
    /// <param name="extensions">As in "png", without a point; none allows every file.</param>
    /// <param name="done">Runs in a later frame, on the thread of the main loop.</param>
    public void ChooseFile(string title, IReadOnlyList<string> extensions, Action<FileChoice> done) =>
        Ask(SDL_FileDialogType.SDL_FILEDIALOG_OPENFILE, title, null, extensions, done);

    /// <summary>Asks where to write a file.</summary>
    public void ChooseTarget(string title, string defaultName, IReadOnlyList<string> extensions, Action<FileChoice> done) =>
        Ask(SDL_FileDialogType.SDL_FILEDIALOG_SAVEFILE, title, defaultName, extensions, done);

    void Ask(SDL_FileDialogType type, string title, string? name, IReadOnlyList<string> extensions, Action<FileChoice> done)
    {
        if (offscreen)
        {
            answers.Enqueue(() => done(new FileChoice(null, "There is no desktop to show a dialog on.")));
            return;
        }

        var question = new Question(this, extensions, done);
        var options = SDL_CreateProperties();
        SDL_SetPointerProperty(options, SDL_PROP_FILE_DIALOG_WINDOW_POINTER, (nint)window.Handle);
        SDL_SetStringProperty(options, SDL_PROP_FILE_DIALOG_TITLE_STRING, title);
        if (name != null) SDL_SetStringProperty(options, SDL_PROP_FILE_DIALOG_LOCATION_STRING, name);
        SDL_SetPointerProperty(options, SDL_PROP_FILE_DIALOG_FILTERS_POINTER, (nint)question.Filters);
        SDL_SetNumberProperty(options, SDL_PROP_FILE_DIALOG_NFILTERS_NUMBER, question.FilterCount);
        SDL_ShowFileDialogWithProperties(type, &Question.Answer, GCHandle.ToIntPtr(GCHandle.Alloc(question)), options);
        SDL_DestroyProperties(options);
    }

    /// <summary>A dialog that is open. The system reads the filter texts until it answers, and may answer on any thread.</summary>
    sealed class Question
    {
        readonly Shell shell;
        readonly Action<FileChoice> done;

        public Question(Shell shell, IReadOnlyList<string> extensions, Action<FileChoice> done)
        {
            this.shell = shell;
            this.done = done;
            if (extensions.Count == 0) return;

            FilterCount = 1;
            Filters = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
            Filters->name = (byte*)Marshal.StringToCoTaskMemUTF8(string.Join(", ", extensions.Select(e => "*." + e)));
            Filters->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(string.Join(";", extensions));
        }

        public SDL_DialogFileFilter* Filters { get; }
        public int FilterCount { get; }

        [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
        public static void Answer(nint data, byte** files, int filter)
        {
            var handle = GCHandle.FromIntPtr(data);
            var question = (Question)handle.Target!;
            handle.Free();

            var choice = files == null ? new FileChoice(null, WhyNot()) : new FileChoice(PathOf(files[0]));
            question.shell.answers.Enqueue(() => question.done(choice));
            question.FreeFilters();
        }

        // some dialogs answer a player who chose nothing with an empty name
        static string? PathOf(byte* file) => Marshal.PtrToStringUTF8((nint)file) is { Length: > 0 } path ? path : null;

        static string WhyNot() =>
            OperatingSystem.IsLinux() ? $"{SDL_GetError()}. A file dialog needs a desktop portal, or the program zenity." : SDL_GetError() ?? "";

        void FreeFilters()
        {
            if (Filters == null) return;

            Marshal.FreeCoTaskMem((nint)Filters->name);
            Marshal.FreeCoTaskMem((nint)Filters->pattern);
            NativeMemory.Free(Filters);
        }
    }

    internal bool TakeAnswer(out Action? answer) => answers.TryDequeue(out answer);

    /// <summary>Decodes a PNG or JPEG; null when the bytes are neither, or the picture is larger than 200 million pixels.</summary>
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

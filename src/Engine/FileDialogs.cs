using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>The answer of a file dialog.</summary>
/// <param name="Path">Null when the player chose nothing.</param>
/// <param name="Failure">Why no dialog could be shown, in the system's words; null when all went well.</param>
public readonly record struct FileChoice(string? Path, string? Failure = null);

/// <summary>The desktop's dialogs for choosing files. They stand beside the window, and the program goes on meanwhile.</summary>
public sealed unsafe class FileDialogs : IDisposable
{
    readonly Window window;
    readonly bool offscreen;
    readonly Action<Action> later;
    int unanswered;

    // where the player saved last
    string? folder;

    /// <param name="later">Runs an action in a later frame, on the thread of the main loop.</param>
    internal FileDialogs(Window window, bool offscreen, Action<Action> later)
    {
        this.window = window;
        this.offscreen = offscreen;
        this.later = later;

        // Where the system's language has no Unicode, zenity refuses a Russian title. This tells it the encoding and leaves it the language;
        // SDL starts it with this program's environment.
        if (!offscreen && OperatingSystem.IsLinux()) SDL_setenv_unsafe("CHARSET", "UTF-8", 1);
    }

    public bool IsOpen => unanswered > 0;

    /// <summary>Asks for a file to read.</summary>
    /// <param name="extensions">As in "png", without a point; none allows every file.</param>
    /// <param name="done">Runs in a later frame, on the thread of the main loop.</param>
    public void ChooseFile(string title, IReadOnlyList<string> extensions, Action<FileChoice> done) =>
        Ask(SDL_FileDialogType.SDL_FILEDIALOG_OPENFILE, title, null, extensions, done);

    /// <summary>Asks where to write a file of the kind that its suggested name tells.</summary>
    public void ChooseTarget(string title, string suggestedName, Action<FileChoice> done)
    {
        string extension = Path.GetExtension(suggestedName);
        string suggested = Path.Combine(Directory.Exists(folder) ? folder : FirstFolder(), Path.GetFileName(suggestedName));
        Ask(SDL_FileDialogType.SDL_FILEDIALOG_SAVEFILE, title, suggested, extension == "" ? [] : [extension[1..]], choice =>
        {
            if (choice.Path != null) folder = Path.GetDirectoryName(choice.Path);
            done(choice.Path == null ? choice : new(WithExtension(choice.Path, extension)));
        });
    }

    static string FirstFolder() =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } pictures
            ? pictures
            : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    /// <summary>Not every dialog adds the extension. It has not asked about the longer name, so that replaces no file.</summary>
    internal static string WithExtension(string path, string extension)
    {
        if (path.EndsWith(extension, StringComparison.OrdinalIgnoreCase)) return path;

        string free = path + extension;
        for (int n = 2; Path.Exists(free); n++) free = $"{path} ({n}){extension}";
        return free;
    }

    void Ask(SDL_FileDialogType type, string title, string? location, IReadOnlyList<string> extensions, Action<FileChoice> done)
    {
        unanswered++;
        if (offscreen)
        {
            Answer(new(null, "There is no desktop to show a dialog on."));
            return;
        }

        var question = new Question(extensions, Answer);
        var options = SDL_CreateProperties();
        SDL_SetPointerProperty(options, SDL_PROP_FILE_DIALOG_WINDOW_POINTER, (nint)window.Handle);
        SDL_SetStringProperty(options, SDL_PROP_FILE_DIALOG_TITLE_STRING, title);
        if (location != null) SDL_SetStringProperty(options, SDL_PROP_FILE_DIALOG_LOCATION_STRING, location);
        SDL_SetPointerProperty(options, SDL_PROP_FILE_DIALOG_FILTERS_POINTER, (nint)question.Filters);
        SDL_SetNumberProperty(options, SDL_PROP_FILE_DIALOG_NFILTERS_NUMBER, question.FilterCount);
        SDL_ShowFileDialogWithProperties(type, &Question.Answer, GCHandle.ToIntPtr(GCHandle.Alloc(question)), options);
        SDL_DestroyProperties(options);

        void Answer(FileChoice choice) => later(() =>
        {
            unanswered--;
            done(choice);
        });
    }

    /// <summary>A dialog that is open. The system reads the filter texts until it answers, and may answer on any thread.</summary>
    sealed class Question
    {
        readonly Action<FileChoice> done;

        public Question(IReadOnlyList<string> extensions, Action<FileChoice> done)
        {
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

            question.done(files == null ? new(null, SDL_GetError() ?? "") : new(PathOf(files[0])));
            question.FreeFilters();
        }

        // some dialogs answer a player who chose nothing with an empty name
        static string? PathOf(byte* file) => Marshal.PtrToStringUTF8((nint)file) is { Length: > 0 } path ? path : null;

        void FreeFilters()
        {
            if (Filters == null) return;

            Marshal.FreeCoTaskMem((nint)Filters->name);
            Marshal.FreeCoTaskMem((nint)Filters->pattern);
            NativeMemory.Free(Filters);
        }
    }

    /// <summary>Where the dialog is the program zenity it would outlive the game, and SDL has no way to close it.</summary>
    public void Dispose()
    {
        if (!IsOpen || offscreen || !OperatingSystem.IsLinux()) return;

        foreach (var process in Process.GetProcessesByName("zenity"))
            using (process)
                if (IsChild(process)) process.Kill();
    }

    static bool IsChild(Process process)
    {
        try
        {
            return File.ReadLines($"/proc/{process.Id}/status").Contains($"PPid:\t{Environment.ProcessId}");
        }
        catch (IOException)
        {
            return false;   // it has ended meanwhile
        }
    }
}

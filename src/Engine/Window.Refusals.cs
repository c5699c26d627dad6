using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>
/// X11's library would end the program wherever the server refuses something, such as an answer to a program that closed while it pasted,
/// or a character's code with a photo in it, which is too long to be pasted.
/// </summary>
unsafe partial class Window
{
    const byte NoSuchWindow = 3;

    // a program may ask for the same again and again
    static readonly ConcurrentDictionary<(byte Error, byte Request), bool> toldRefusals = [];
    static Log? refusalLog;
    static nint ownNumber;

    /// <summary>From here on the program outlives refusals. One that comes earlier still ends it: there would be no window to see.</summary>
    internal void OutliveRefusals(Log log)
    {
        if (offscreen || !OnX11) return;

        refusalLog = log;
        ownNumber = (nint)SDL_GetNumberProperty(SDL_GetWindowProperties(handle), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        SetErrorHandler(&NoteRefusal);
    }

    [LibraryImport(X11, EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, Refusal*, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int NoteRefusal(nint display, Refusal* refusal)
    {
        // where a request was too long, the server takes its number from the text
        var (error, request) = (refusal->Error, refusal->Request);
        if (toldRefusals.TryAdd((error, request), true)) refusalLog!.Warning($"X11 refused request {request} with error {error}");

        // another program has destroyed the window: the game must not go on unseen
        if (error == NoSuchWindow && refusal->Resource == ownNumber) AskToClose();
        return 0;
    }

    /// <summary>X11's XErrorEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    readonly struct Refusal
    {
        readonly int type;
        readonly nint display;
        public readonly nint Resource;
        readonly nint serial;
        public readonly byte Error, Request;
    }
}

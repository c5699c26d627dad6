using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>
/// The player's session ends, and takes the program along without an event: X11's library ends it when the display goes away, Windows as
/// soon as the window has been told.
/// </summary>
unsafe partial class Window
{
    const int MessageHandler = -4;
    const uint SessionEnds = 0x16;

    static Action? lastCall;
    static nint sdlHandler;
    static int mainThread;

    /// <summary>Calls this while there is still time to save. It runs in the middle of whatever the program was asking of the system.</summary>
    internal void BeforeSessionEnds(Action call)
    {
        (lastCall, mainThread) = (call, Environment.CurrentManagedThreadId);
        if (OperatingSystem.IsWindows())
        {
            nint window = SDL_GetPointerProperty(SDL_GetWindowProperties(handle), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
            sdlHandler = SetWindowHandler(window, MessageHandler, &TakeMessage);
        }
        else if (OnX11) SetLossHandler(&LoseDisplay);
    }

    [LibraryImport(X11, EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetLossHandler(delegate* unmanaged<nint, int> handler);

    /// <summary>Whatever is asked of the display from here on fails at once, and the program ends when this returns.</summary>
    [UnmanagedCallersOnly]
    static int LoseDisplay(nint display)
    {
        // a thread that only wakes the main one may find out first; the program must not end there while the main one saves
        if (Environment.CurrentManagedThreadId != mainThread) Thread.Sleep(Timeout.Infinite);
        lastCall!();
        return 0;
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowHandler(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> handler);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint PassOn(nint handler, nint window, uint message, nint first, nint second);

    /// <summary>SDL's own hook hears only of messages that wait in the queue; this one is sent past it.</summary>
    [UnmanagedCallersOnly]
    static nint TakeMessage(nint window, uint message, nint first, nint second)
    {
        // 0: another program has kept the session from ending
        if (message == SessionEnds && first != 0) lastCall!();
        return PassOn(sdlHandler, window, message, first, second);
    }
}

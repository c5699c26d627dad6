using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>
/// On X11, every letter comes through an input method. Where the one that the player's session names isn't running, SDL would do without:
/// é would come as two letters, ж as none, and dead keys would add nothing. So X11's own takes its place.
/// </summary>
unsafe partial class Window
{
    static void ReplaceMissingInputMethod()
    {
        const string Choice = "XMODIFIERS";
        if (!OnX11 || Environment.GetEnvironmentVariable(Choice) is not { } chosen || InputMethodRuns()) return;

        // SDL opens it only while it starts; programs that the game opens get the player's choice again
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_setenv_unsafe(Choice, "@im=none", 1);
        Sdl.Start(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_setenv_unsafe(Choice, chosen, 1);
    }

    static bool InputMethodRuns()
    {
        nint display = OpenDisplay(0);
        if (display == 0) return true;

        nint method = OpenInputMethod(display, 0, 0, 0);
        if (method != 0) CloseInputMethod(method);
        CloseDisplay(display);
        return method != 0;
    }

    [LibraryImport(X11, EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport(X11, EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport(X11, EntryPoint = "XOpenIM")]
    private static partial nint OpenInputMethod(nint display, nint resources, nint name, nint kind);

    [LibraryImport(X11, EntryPoint = "XCloseIM")]
    private static partial int CloseInputMethod(nint method);
}

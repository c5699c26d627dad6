using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>The program's window. Sizes are in pixels unless they say points.</summary>
public sealed unsafe partial class Window : IDisposable
{
    readonly bool offscreen;
    SDL_Window* handle;
    string title;
    bool vsync, fullScreen;
    (int Width, int Height)? firstSize;
    Area? textArea;

    internal Window(Settings settings)
    {
        offscreen = settings.Offscreen;
        title = settings.Title;
        Width = settings.Width;
        Height = settings.Height;
        SafeArea = new Area(0, 0, Width, Height);
        if (!offscreen) Open();
    }

    public string Title
    {
        get => title;
        set
        {
            title = value;
            if (handle != null) SDL_SetWindowTitle(handle, value);
        }
    }

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Pixels in a point; 2 on many laptops.</summary>
    public float PixelsPerPoint { get; private set; } = 1;

    /// <summary>The part that no notch or rounded corner covers.</summary>
    public Area SafeArea { get; private set; }

    /// <summary>Pixels of the display that the window is on.</summary>
    public (int Width, int Height) DisplaySize
    {
        get
        {
            var mode = offscreen ? null : SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(handle));
            return mode == null
                ? (Width, Height)
                : ((int)MathF.Round(mode->w * mode->pixel_density), (int)MathF.Round(mode->h * mode->pixel_density));
        }
    }

    /// <summary>Borderless full screen; switching back restores the size from before.</summary>
    public bool FullScreen
    {
        get => fullScreen;
        set
        {
            if (value == fullScreen) return;

            fullScreen = value;
            if (!offscreen) SDL_SetWindowFullscreen(handle, value);
        }
    }

    /// <summary>Leaves full screen if need be.</summary>
    public void Resize(int width, int height)
    {
        FullScreen = false;
        if (offscreen) (Width, Height, SafeArea) = (width, height, new Area(0, 0, width, height));
        else SDL_SetWindowSize(handle, (int)MathF.Round(width / PixelsPerPoint), (int)MathF.Round(height / PixelsPerPoint));
    }

    /// <summary>The pixels that it opened with, which suit the desktop; null where it has none.</summary>
    public (int Width, int Height)? FirstSize =>
        firstSize is var (width, height) ? ((int)MathF.Round(width * PixelsPerPoint), (int)MathF.Round(height * PixelsPerPoint)) : null;

    /// <summary>
    /// Where the player types; null while nothing takes text. Typed characters arrive only while there is one, input methods show beside
    /// it what they offer, and a tablet opens its keyboard.
    /// </summary>
    public Area? TextArea
    {
        get => textArea;
        set
        {
            if (value == textArea) return;

            bool starts = textArea == null;
            textArea = value;
            if (offscreen) return;
            if (value is not { } area)
            {
                SDL_StopTextInput(handle);
                return;
            }

            SDL_Rect place = new()
            {
                x = (int)(area.X / PixelsPerPoint), y = (int)(area.Y / PixelsPerPoint),
                w = (int)(area.Width / PixelsPerPoint), h = (int)(area.Height / PixelsPerPoint),
            };
            SDL_SetTextInputArea(handle, &place, 0);
            if (starts) SDL_StartTextInput(handle);
        }
    }

    /// <summary>What title bars and task bars show for the window.</summary>
    public void SetIcon(RgbaImage icon)
    {
        if (offscreen) return;

        fixed (byte* pixels = icon.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, icon.Width * 4);
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Waits for the display before showing a frame.</summary>
    public bool VSync
    {
        get => vsync;
        set
        {
            vsync = value;
            if (!offscreen) SDL_GL_SetSwapInterval(value ? 1 : 0);
        }
    }

    /// <summary>Most frames a second; 0 for no limit.</summary>
    public int FrameLimit { get; set; } = 60;

    public bool Minimised { get; private set; }

    internal SDL_Window* Handle => handle;
    internal static bool OnX11 => SDL_GetCurrentVideoDriver() == "x11";
    const string X11 = "libX11.so.6";

    void Open()
    {
        TakePresses();
        TakeUnfinishedText();

        // left open beside other things, the game must not keep the screen bright and a laptop awake, as SDL would
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        Sdl.Start(SDL_InitFlags.SDL_INIT_VIDEO);
        ReplaceMissingInputMethod();
        var smallest = (Width: Width / 2, Height: Height / 2);
        SDL_Rect desktop;
        if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop)) (Width, Height) = Suited(Width, Height, desktop.w, desktop.h);
        firstSize = (Width, Height);
        Create(SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        SDL_SetWindowMinimumSize(handle, smallest.Width, smallest.Height);
        Measure();
    }

    static void TakePresses()
    {
        // the press that brings the window back means something there as well; on macOS, by custom, it only brings it back
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);

        // Under a window manager, SDL reports a quick press both by XInput2 and by X11's older events, as two.
        // The older ones alone bring touch and pen as the mouse, and the wheel in whole notches, which is all that we take.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
    }

    /// <summary>What an input method composes is reported as input, instead of shown in a small window of its own.</summary>
    static void TakeUnfinishedText()
    {
        // X11's library steps through it by the C library's locale, which .NET leaves unset: at a letter unknown there, it would never end
        bool measurable = !OperatingSystem.IsLinux()
            || Marshal.PtrToStringUTF8(SetLocale(ForCharacters, ""))?.Replace("-", "").Contains("utf8", StringComparison.OrdinalIgnoreCase) == true;
        if (measurable) SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
    }

    const int ForCharacters = 0;

    /// <summary>Takes over the user's locale, and answers its name; null where the system lacks it.</summary>
    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLocale(int category, string name);

    /// <summary>A size grown to two thirds of a large desktop, or shrunk to fit a small one. All in points, so density takes care of itself.</summary>
    internal static (int Width, int Height) Suited(int width, int height, int desktopWidth, int desktopHeight)
    {
        double room = Math.Min((double)desktopWidth / width, (double)desktopHeight / height);
        double scale = room < 1 ? room : Math.Max(1, room * 2 / 3);
        return ((int)Math.Round(width * scale), (int)Math.Round(height * scale));
    }

    void Create(SDL_WindowFlags flags)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        handle = SDL_CreateWindow(title, Width, Height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (handle == null) throw Sdl.Failure("open a window");
    }

    /// <summary>An OpenGL context, active on this thread. Offscreen it comes with a hidden window of its own.</summary>
    internal SDL_GLContextState* CreateContext()
    {
        lock (Sdl.Turn)
        {
            if (offscreen)
            {
                // a hidden window does where SDL has no driver without a display
                if (OperatingSystem.IsLinux()) SDL_SetHint("SDL_VIDEO_DRIVER", "offscreen");
                if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) == 0)
                {
                    Sdl.Start(SDL_InitFlags.SDL_INIT_VIDEO);

                    // OpenGL stays loaded when the last window has gone: threads that drew still call it when they end
                    SDL_GL_LoadLibrary((byte*)null);
                }
                Create(SDL_WindowFlags.SDL_WINDOW_HIDDEN);
            }
            var context = SDL_GL_CreateContext(handle);

            // where Windows has no driver for the graphics card, SDL is content with OpenGL 1.1; samplers came with 3.3
            if (context == null || SDL_GL_GetProcAddress("glGenSamplers") == 0) throw Sdl.Failure("start OpenGL 3.3");

            if (!offscreen) SDL_GL_SetSwapInterval(vsync ? 1 : 0);
            return context;
        }
    }

    internal void Activate(SDL_GLContextState* context)
    {
        if (!SDL_GL_MakeCurrent(handle, context)) throw Sdl.Failure("switch to another OpenGL context");
    }

    internal void DestroyContext(SDL_GLContextState* context)
    {
        lock (Sdl.Turn)
        {
            if (SDL_GL_GetCurrentContext() == context) SDL_GL_MakeCurrent(handle, null);
            SDL_GL_DestroyContext(context);
        }
    }

    /// <summary>Brings a minimised window back, since it has something to say.</summary>
    internal void Restore()
    {
        if (Minimised && !offscreen) SDL_RestoreWindow(handle);
    }

    internal void Show() => SDL_GL_SwapWindow(handle);

    /// <summary>The same as a click on the window's close button. Any thread may ask.</summary>
    internal static void AskToClose()
    {
        SDL_Event close = default;
        close.type = (uint)SDL_EventType.SDL_EVENT_QUIT;
        SDL_PushEvent(&close);
    }

    internal void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(handle, &width, &height);
        (Width, Height) = (width, height);
        PixelsPerPoint = SDL_GetWindowPixelDensity(handle) is > 0 and var density ? density : 1;

        SDL_Rect safe;
        SafeArea = SDL_GetWindowSafeArea(handle, &safe)
            ? new Area(safe.x * PixelsPerPoint, safe.y * PixelsPerPoint, safe.w * PixelsPerPoint, safe.h * PixelsPerPoint)
            : new Area(0, 0, width, height);
    }

    /// <summary>Keeps up with what the player or the system does to the window.</summary>
    internal void Notice(SDL_EventType type)
    {
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN: fullScreen = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN: fullScreen = false; break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Minimised = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED: Minimised = false; break;
        }
    }

    public void Dispose()
    {
        if (handle == null) return;

        lock (Sdl.Turn) SDL_DestroyWindow(handle);
        handle = null;
        if (!offscreen) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

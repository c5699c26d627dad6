namespace Plumiver.Engine;

/// <summary>The program's window. Sizes are in pixels unless they say points.</summary>
public sealed class Window : IDisposable
{
    internal Window(Settings settings) => throw new NotImplementedException();

    public string Title { get; set; } = "";
    public int Width { get; }
    public int Height { get; }

    /// <summary>Pixels in a point; 2 on many laptops.</summary>
    public float PixelsPerPoint { get; }

    /// <summary>The part that no notch or rounded corner covers.</summary>
    public Area SafeArea { get; }

    /// <summary>Pixels of the display that the window is on.</summary>
    public (int Width, int Height) DisplaySize { get; }

    /// <summary>Borderless full screen; switching back restores the size from before.</summary>
    public bool FullScreen { get; set; }

    /// <summary>Leaves full screen if need be.</summary>
    public void Resize(int width, int height) => throw new NotImplementedException();

    /// <summary>Waits for the display before showing a frame.</summary>
    public bool VSync { get; set; }

    /// <summary>Most frames a second; 0 for no limit.</summary>
    public int FrameLimit { get; set; } = 60;

    public bool Focused { get; }
    public bool Minimised { get; }

    public void Dispose() => throw new NotImplementedException();
}

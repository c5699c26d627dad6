namespace Plumiver.Player;

/// <summary>The program as scripts know it.</summary>
[Script]
public partial class NativeApplication : EventDispatcher
{
    /// <summary>The one application of this game.</summary>
    public static NativeApplication Instance => World.Current.Application ??= new();
    public static NativeApplication nativeApplication => Instance;

    public string? systemIdleMode = "normal";
    public NativeWindowStub activeWindow => NativeWindowStub.Instance;

    public void exit(int errorCode = 0) => Platform.Current.Quit();
}

/// <summary>The window as scripts know it: it has the size of the screen, and closing it quits.</summary>
[Script]
public partial class NativeWindowStub : AsObject
{
    public static NativeWindowStub Instance => World.Current.NativeWindow ??= new();

    public double width => Platform.Current.ScreenWidth;
    public double height => Platform.Current.ScreenHeight;

    public void close() => Platform.Current.Quit();

    // the window's state is the player's business
    public void minimize() { }
    public void maximize() { }
    public void restore() { }
    public void activate() { }
}

partial class World
{
    internal NativeApplication? Application;
    internal NativeWindowStub? NativeWindow;
}

namespace Plumiver.Player;

/// <summary>What the game is told about its player. The same everywhere, so it runs the same everywhere.</summary>
public static class Capabilities
{
    /// <summary>Scripts look for "AND" at the front to switch on code that only a phone needs; this player does that itself.</summary>
    public static string version => World.Current.PlayerVersion;

    public const string playerType = "Desktop";
    public const string manufacturer = "Plumiver Windows";
    public const string language = "en";
    public const double screenDPI = 96;
    public const bool isDebugger = false;

    public static string os => Platform.Current.OsName;
    public static double screenResolutionX => Platform.Current.ScreenWidth;
    public static double screenResolutionY => Platform.Current.ScreenHeight;
}

/// <summary>The scripts' System class: memory and clipboard.</summary>
public static class System2
{
    public static double totalMemory => GC.GetTotalMemory(false);
    public static double privateMemory => totalMemory;
    public static double freeMemory => 0;

    public static void gc() => GC.Collect();
    public static void pauseForGCIfCollectionImminent(double imminence = 0.75) { }
    public static void setClipboard(string text) => Platform.Current.SetClipboard(text);
}

partial class World
{
    internal string PlayerVersion = "WIN 32,0,0,0";
}

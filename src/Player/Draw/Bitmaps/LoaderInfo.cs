namespace Plumiver.Player;

/// <summary>What is known of a loaded image, or, for every display object, of the movie itself.</summary>
[Script]
public sealed partial class LoaderInfo : EventDispatcher
{
    /// <summary>The one that all display objects answer with.</summary>
    public static LoaderInfo ForRoot => World.Current.MovieInfo ??= new();

    public DisplayObject? content;

    /// <summary>The folder part tells scripts where loose pictures lie.</summary>
    public string? url = "app:/VimbrelPC.swf";
    public EventDispatcher? uncaughtErrorEvents = new();
    public double width, height;
    public string? contentType = "application/x-movie";
    public Value parameters = new AsPlain();

    public double frameRate => Rig.Current?.Fps ?? 24;
    public int bytesLoaded => 1;
    public int bytesTotal => 1;
}

partial class World
{
    internal LoaderInfo? MovieInfo;
}

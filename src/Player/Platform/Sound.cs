namespace Plumiver.Player;

/// <summary>A sound of the movie. Made without a name, it is silent.</summary>
[Script]
public partial class Sound(string? name = null) : EventDispatcher
{
    /// <summary>Replaces the names of sounds as they are made; null leaves them.</summary>
    public static Func<string, string>? AssetRedirect
    {
        get => World.Current.SoundRedirect;
        set => World.Current.SoundRedirect = value;
    }

    /// <summary>The name under which the platform plays it.</summary>
    public string? Asset { get; } = name != null && AssetRedirect is { } redirect ? redirect(name) : name;

    public Value url => Value.Null;
    public double length => Asset == null ? 0 : Platform.Current.SoundLength(Asset);
    public double bytesLoaded => 1;
    public double bytesTotal => 1;
    public bool isBuffering => false;

    public SoundChannel play(double startTime = 0, int loops = 0, SoundTransform? sndTransform = null)
    {
        var channel = new SoundChannel();
        if (sndTransform != null) channel.soundTransform = sndTransform;
        if (Asset != null) channel.Start(Asset, startTime, loops);
        return channel;
    }

    public void load() => Rt.Missing("Sound.load");
    public void close() { }
}

partial class World
{
    internal Func<string, string>? SoundRedirect;
}

namespace Plumiver.Player;

/// <summary>One playing of a sound: its volume, its place and its end.</summary>
[Script]
public partial class SoundChannel : EventDispatcher
{
    static List<SoundChannel> Playing => World.Current.PlayingSounds;

    SoundTransform transform = new();
    object? handle;

    public double position => handle == null ? 0 : Platform.Current.SoundPosition(handle);
    public double leftPeak => 0;
    public double rightPeak => 0;

    /// <summary>Later changes to the transform are heard once it is assigned again.</summary>
    public SoundTransform soundTransform
    {
        get => transform;
        set
        {
            transform = value ?? new();
            ApplyVolume();
        }
    }

    internal void Start(string asset, double startMs, int loops)
    {
        handle = Platform.Current.PlaySound(asset, startMs, loops, transform.volume * SoundMixer.Master, transform.pan);
        if (handle != null) Playing.Add(this);
    }

    internal void ApplyVolume()
    {
        if (handle != null) Platform.Current.SetSoundVolume(handle, transform.volume * SoundMixer.Master, transform.pan);
    }

    public void stop()
    {
        if (handle != null) Platform.Current.StopSound(handle);
        handle = null;
        Playing.Remove(this);
    }

    /// <summary>Tells each channel whose sound has ended, once. The stage calls it in every step.</summary>
    public static void CheckFinished()
    {
        Platform.Current.SoundTick();
        for (int i = Playing.Count - 1; i >= 0; i--)
        {
            // a listener may have stopped several
            if (i >= Playing.Count || Playing[i] is not { handle: { } handle } channel || Platform.Current.SoundIsPlaying(handle)) continue;
            Playing.RemoveAt(i);
            Stage.Send(channel, new Event(Event.SOUND_COMPLETE), "sound complete");
        }
    }
}

/// <summary>The volume over all sounds.</summary>
public static class SoundMixer
{
    internal static double Master => World.Current.MasterSound.volume;

    public static SoundTransform soundTransform
    {
        get => World.Current.MasterSound;
        set
        {
            World.Current.MasterSound = value ?? new();
            foreach (var channel in World.Current.PlayingSounds) channel.ApplyVolume();
        }
    }

    public static void stopAll()
    {
        foreach (var channel in World.Current.PlayingSounds.ToArray()) channel.stop();
    }
}

partial class World
{
    internal readonly List<SoundChannel> PlayingSounds = [];
    internal SoundTransform MasterSound = new();
}

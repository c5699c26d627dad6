namespace Plumiver.Engine;

public enum ClipState { Unloaded, Loading, Loaded, Failed }

/// <summary>A sound, decoded in the background when it is first wanted.</summary>
public sealed class Clip
{
    /// <summary>A clip made of samples that are there already, one for each channel in turn.</summary>
    public Clip(string name, int channels, int rate, float[] samples) => throw new NotImplementedException();

    public string Name { get; }
    public ClipState State { get; }
    public int Channels { get; }

    /// <summary>Frames a second; a frame is one sample for each channel.</summary>
    public int Rate { get; }

    public int Frames { get; }

    /// <summary>Seconds. Length, rate and channels are known before the clip is loaded.</summary>
    public double Length { get; }

    /// <summary>Starts decoding; does nothing the second time.</summary>
    public void Load() => throw new NotImplementedException();

    /// <summary>All samples, once the clip is loaded.</summary>
    public ReadOnlySpan<float> Samples => throw new NotImplementedException();
}

/// <summary>One playing of a clip. Once it has ended it stays ended, so an old one is harmless to keep.</summary>
public sealed class Voice
{
    internal Voice() => Clip = null!;

    public Clip Clip { get; }

    /// <summary>1 as recorded; more is louder.</summary>
    public float Volume { get; set; }

    /// <summary>-1 is left, 1 is right.</summary>
    public float Pan { get; set; }

    public bool Playing { get; }

    /// <summary>Seconds into the clip.</summary>
    public double Position { get; }

    public void Stop() => throw new NotImplementedException();
}

/// <summary>Plays sounds. Time passes for them even when there is no sound device.</summary>
public sealed class Mixer : IDisposable
{
    internal Mixer(Settings settings, Log log) => throw new NotImplementedException();

    /// <summary>Volume of everything.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>How loud the last moment was that went out: the root mean square of its samples.</summary>
    public float Level { get; }

    /// <summary>Reads the head of a sound file (".wav"); null when there is none.</summary>
    public Clip? Open(string path) => throw new NotImplementedException();

    /// <summary>Plays a clip, as soon as it is loaded.</summary>
    /// <param name="offset">Seconds into the clip.</param>
    public Voice Play(Clip clip, float volume = 1, float pan = 0, bool loop = false, double offset = 0) =>
        throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

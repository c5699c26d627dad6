using System.Globalization;
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>
/// Plays the game's sounds. All music is one song, so music that stops and starts again within a step plays on.
/// The first music waits until the title screen is up, and starts without its leading silence.
/// </summary>
sealed class GameSounds(Mixer mixer, Log log, string folder, Func<double> clock)
{
    /// <summary>The chime that goes with the film at the start.</summary>
    public const string SplashVoice = "logo_sound";

    const double LongestSongWait = 15000;    // milliseconds
    const float SilenceLevel = 0.003f;

    readonly Dictionary<string, Clip?> clips = new(StringComparer.Ordinal);

    // music that was stopped in this step, and music that waits for the gate
    SoundHandle? endingMusic, heldMusic;
    double heldSince;

    // until its silence is cut
    string? songName;
    Task<Clip>? song;

    /// <summary>Holds back the first music until it answers true; then it is forgotten.</summary>
    public Func<bool>? MusicMayStart;

    /// <summary>What the player gets for a sound. Its voice comes when it really starts.</summary>
    sealed class SoundHandle(string name, Clip clip, bool loops)
    {
        public readonly string Name = name;
        public readonly Clip Clip = clip;
        public readonly bool Loops = loops;
        public float Volume, Pan;
        public double Offset;
        public Voice? Voice;
    }

    /// <summary>Loads a sound before it is needed.</summary>
    public void Preload(string name) => ClipOf(name)?.Load();

    /// <summary>Names the song whose leading silence is cut as soon as it is loaded.</summary>
    public void PrepareSong(string name) => songName = name;

    Clip? ClipOf(string name)
    {
        if (clips.TryGetValue(name, out var clip)) return clip;
        clip = mixer.Open(Path.Combine(folder, name + ".wav"));
        if (clip == null) log.Warning("Sound not found: " + name);
        return clips[name] = clip;
    }

    public object? Play(string name, double startMs, int loops, double volume, double pan)
    {
        if (ClipOf(name) is not { } clip) return null;

        bool music = loops > 1;
        if (music && endingMusic?.Name == name)
        {
            var same = endingMusic;
            endingMusic = null;
            SetVolume(same, volume, pan);
            return same;
        }
        if (music && endingMusic != null) Tick();

        var handle = new SoundHandle(name, clip, music) { Offset = Math.Clamp(startMs / 1000, 0, Math.Max(0, clip.Length - 0.01)) };
        SetVolume(handle, volume, pan);
        if (music && MusicMayStart != null)
        {
            heldMusic = handle;
            heldSince = clock();
            Tick();
        }
        else Start(handle, clip);
        return handle;
    }

    void Start(SoundHandle handle, Clip clip)
    {
        handle.Voice = mixer.Play(clip, handle.Volume, handle.Pan, handle.Loops, handle.Offset);
        if (handle.Name == SplashVoice)
            Platform.Log(string.Create(CultureInfo.InvariantCulture,
                $"[splash-audio] play clip={clip.Name} state={clip.State} length={clip.Length} " +
                $"source={handle.Voice.Playing} volume={handle.Volume} listener={mixer.Volume}"));
    }

    public void Stop(object handle)
    {
        if (handle is not SoundHandle sound) return;
        if (!sound.Loops)
        {
            sound.Voice?.Stop();
            return;
        }

        // the same music may be asked for again within this step
        if (endingMusic != sound) endingMusic?.Voice?.Stop();
        endingMusic = sound;
    }

    public void SetVolume(object handle, double volume, double pan)
    {
        if (handle is not SoundHandle sound) return;
        sound.Volume = (float)volume;
        sound.Pan = (float)pan;
        if (sound.Voice is not { } voice) return;
        voice.Volume = sound.Volume;
        voice.Pan = sound.Pan;
    }

    public double PositionMs(object handle) => handle is SoundHandle { Voice: { } voice } ? voice.Position * 1000 : 0;

    /// <summary>Music counts as playing while it is held.</summary>
    public bool IsPlaying(object handle) => handle is SoundHandle sound && (sound.Voice?.Playing ?? true);

    public double LengthMs(string name) => ClipOf(name) is { } clip ? clip.Length * 1000 : 0;

    /// <summary>Once in every step of the stage: ends music that nobody took up again, and starts music whose time has come.</summary>
    public void Tick()
    {
        if (endingMusic != null)
        {
            endingMusic.Voice?.Stop();
            if (endingMusic == heldMusic) heldMusic = null;
            endingMusic = null;
        }
        if (heldMusic == null || MusicMayStart?.Invoke() == false) return;

        heldMusic.Clip.Load();
        switch (heldMusic.Clip.State)
        {
            case ClipState.Loaded when Trimmed(heldMusic.Name) is { } clip:
                Start(heldMusic, clip);
                OpenGate();
                break;
            case ClipState.Failed:
                Platform.Log("[audio] Music could not be loaded.");
                OpenGate();
                break;
            case not ClipState.Loaded when clock() - heldSince > LongestSongWait:
                Platform.Log("[audio] Music loading timed out; continuing without music.");
                OpenGate();
                break;
        }
    }

    void OpenGate()
    {
        heldMusic = null;
        MusicMayStart = null;
    }

    /// <summary>Once a frame: cuts the song on another thread, since copying it would hold up a frame.</summary>
    public void PrepareSongStep()
    {
        if (songName == null || ClipOf(songName) is not { State: ClipState.Loaded } clip) return;

        song ??= Task.Run(() => WithoutLeadingSilence(clip));
        if (!song.IsCompleted) return;
        clips[songName] = song.Result;
        songName = null;
    }

    /// <summary>The clip to start music with, or null while it is being made.</summary>
    Clip? Trimmed(string name)
    {
        if (name != songName) return clips[name] = WithoutLeadingSilence(ClipOf(name)!);

        PrepareSongStep();
        return songName == null ? clips[name] : null;
    }

    /// <summary>The clip from its first audible frame on; as it is when its first second is silent.</summary>
    static Clip WithoutLeadingSilence(Clip clip)
    {
        var samples = clip.Samples;
        var head = samples[..Math.Min(samples.Length, clip.Rate * clip.Channels)];
        int first = 0;
        while (first < head.Length && Math.Abs(head[first]) < SilenceLevel) first++;

        int frame = first / clip.Channels;
        return frame == 0 || first == head.Length ? clip
            : new Clip(clip.Name, clip.Channels, clip.Rate, samples[(frame * clip.Channels)..].ToArray());
    }
}

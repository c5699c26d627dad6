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

    readonly Dictionary<string, SoundBuffer?> buffers = new(StringComparer.Ordinal);

    // music that was stopped in this step, and music that waits for the gate
    SoundHandle? endingMusic, heldMusic;
    double heldSince;

    // until its silence is cut
    string? songName;
    Task<SoundBuffer>? song;

    /// <summary>Holds back the first music until it answers true; then it is forgotten.</summary>
    public Func<bool>? MusicMayStart;

    /// <summary>What the player gets for a sound. Its voice comes when it really starts.</summary>
    sealed class SoundHandle(string name, SoundBuffer buffer, bool loops)
    {
        public readonly string Name = name;
        public readonly SoundBuffer Buffer = buffer;
        public readonly bool Loops = loops;
        public float Volume, Pan;
        public double Offset;
        public Voice? Voice;
    }

    /// <summary>Loads a sound before it is needed.</summary>
    public void Preload(string name) => BufferOf(name)?.Load();

    /// <summary>Names the song whose leading silence is cut as soon as it is loaded.</summary>
    public void PrepareSong(string name) => songName = name;

    SoundBuffer? BufferOf(string name)
    {
        if (buffers.TryGetValue(name, out var buffer)) return buffer;
        buffer = mixer.Open(Path.Combine(folder, name + ".wav"));
        if (buffer == null) log.Warning("Sound not found: " + name);
        return buffers[name] = buffer;
    }

    public object? Play(string name, double startMs, int loops, double volume, double pan)
    {
        if (BufferOf(name) is not { } buffer) return null;

        bool music = loops > 1;
        if (music && endingMusic?.Name == name)
        {
            var same = endingMusic;
            endingMusic = null;
            SetVolume(same, volume, pan);
            return same;
        }
        if (music && endingMusic != null) Tick();

        var handle = new SoundHandle(name, buffer, music) { Offset = Math.Clamp(startMs / 1000, 0, Math.Max(0, buffer.Length - 0.01)) };
        SetVolume(handle, volume, pan);
        if (music && MusicMayStart != null)
        {
            heldMusic = handle;
            heldSince = clock();
            Tick();
        }
        else Start(handle, buffer);
        return handle;
    }

    void Start(SoundHandle handle, SoundBuffer buffer)
    {
        handle.Voice = mixer.Play(buffer, handle.Volume, handle.Pan, handle.Loops, handle.Offset);
        if (handle.Name == SplashVoice)
            Platform.Log(string.Create(CultureInfo.InvariantCulture,
                $"[splash-audio] play clip={buffer.Name} state={buffer.State} length={buffer.Length} " +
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

    public double LengthMs(string name) => BufferOf(name) is { } buffer ? buffer.Length * 1000 : 0;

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

        heldMusic.Buffer.Load();
        switch (heldMusic.Buffer.State)
        {
            case SoundState.Loaded when Trimmed(heldMusic.Name) is { } buffer:
                Start(heldMusic, buffer);
                OpenGate();
                break;
            case SoundState.Failed:
                Platform.Log("[audio] Music could not be loaded.");
                OpenGate();
                break;
            case not SoundState.Loaded when clock() - heldSince > LongestSongWait:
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
        if (songName == null || BufferOf(songName) is not { State: SoundState.Loaded } buffer) return;

        song ??= Task.Run(() => WithoutLeadingSilence(buffer));
        if (!song.IsCompleted) return;
        buffers[songName] = song.Result;
        songName = null;
    }

    /// <summary>The sound to start music with, or null while it is being made.</summary>
    SoundBuffer? Trimmed(string name)
    {
        if (name != songName) return buffers[name] = WithoutLeadingSilence(BufferOf(name)!);

        PrepareSongStep();
        return songName == null ? buffers[name] : null;
    }

    /// <summary>The sound from its first audible frame on; as it is when its first second is silent.</summary>
    static SoundBuffer WithoutLeadingSilence(SoundBuffer buffer)
    {
        var samples = buffer.Samples;
        var head = samples[..Math.Min(samples.Length, buffer.Rate * buffer.Channels)];
        int first = 0;
        while (first < head.Length && Math.Abs(head[first]) < SilenceLevel) first++;

        int frame = first / buffer.Channels;
        return frame == 0 || first == head.Length ? buffer
            : new SoundBuffer(buffer.Name, buffer.Channels, buffer.Rate, samples[(frame * buffer.Channels)..].ToArray());
    }
}

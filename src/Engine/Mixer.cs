using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>One playing of a sound. Once it has ended it stays ended, so an old one is harmless to keep.</summary>
/// <remarks>The sound thread mixes it while the game changes it: each value is read on its own, and any order of changes will do.</remarks>
public sealed class Voice
{
    readonly bool loop;
    double frame;

    internal Voice(SoundBuffer buffer, float volume, float pan, bool loop, double offset)
    {
        Buffer = buffer;
        Volume = volume;
        Pan = pan;
        this.loop = loop;
        frame = Math.Clamp(offset * buffer.Rate, 0, buffer.Frames);
    }

    public SoundBuffer Buffer { get; }

    /// <summary>1 as recorded; more is louder.</summary>
    public float Volume { get; set; }

    /// <summary>-1 is left, 1 is right.</summary>
    public float Pan { get; set; }

    public bool Playing { get; private set; } = true;

    /// <summary>Seconds into the sound.</summary>
    public double Position => frame / Buffer.Rate;

    public void Stop() => Playing = false;

    /// <summary>Adds the next moment to the output: left and right in turn.</summary>
    internal void Mix(Span<float> output, int rate, float master)
    {
        if (Buffer.State is SoundState.Unloaded or SoundState.Loading) return;

        var samples = Buffer.Samples;
        int channels = Buffer.Channels, frames = samples.Length / channels, other = channels > 1 ? 1 : 0;
        if (frames == 0) Playing = false;

        var step = (double)Buffer.Rate / rate;
        float left = Volume * master * Math.Clamp(1 - Pan, 0, 1), right = Volume * master * Math.Clamp(1 + Pan, 0, 1);
        for (var i = 0; i < output.Length && Playing; i += 2)
        {
            if (frame >= frames)
            {
                if (!loop)
                {
                    Playing = false;
                    break;
                }
                frame %= frames;
            }

            var at = (int)frame;
            var next = at + 1 < frames ? at + 1 : loop ? 0 : at;
            var share = (float)(frame - at);
            at *= channels;
            next *= channels;
            output[i] += (samples[at] + (samples[next] - samples[at]) * share) * left;
            output[i + 1] += (samples[at + other] + (samples[next + other] - samples[at + other]) * share) * right;
            frame += step;
        }
    }
}

/// <summary>Plays sounds. Time passes for them even when there is no sound device.</summary>
public sealed unsafe partial class Mixer : IDisposable
{
    const int Rate = 48000;

    /// <summary>So long a closed game waits for its device.</summary>
    const int ClosingPatienceMs = 1000;

    readonly Log log;
    readonly bool offscreen;
    readonly List<Voice> voices = [];

    // a moment of sound, left and right in turn
    readonly float[] moment = new float[2048];
    readonly GCHandle self;
    SDL_AudioStream* device;

    // SDL waits for a device, for ever when that is suspended or its server hangs: another thread opens and closes it
    Task deviceWork = Task.CompletedTask;
    double owed, untilRetry;
    int retries = 5;
    bool paused;

    internal Mixer(Settings settings, Log log)
    {
        this.log = log;
        offscreen = settings.Offscreen;
        if (offscreen) return;

        // mixing waits while garbage is collected, often for longer than the 1024 frames that SDL would keep ahead
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "4096"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            log.Warning($"No sound: {SDL_GetError()}");
            return;
        }

        // where there is no sound card, ALSA's library would fill the terminal at each try; the log says it once
        if (SDL_GetCurrentAudioDriver() == "alsa") SetAlsaErrorHandler(&Ignore);
        self = GCHandle.Alloc(this);
        UpdateDevice();
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial void SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    /// <summary>Volume of everything.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>How loud the last moment was that went out: the root mean square of its samples.</summary>
    public float Level { get; private set; }

    internal bool Paused
    {
        get => paused;
        set
        {
            if (paused == value) return;

            paused = value;
            UpdateDevice();
        }
    }

    /// <summary>Has the device opened, or closed while paused: SDL would feed it with silence, and so keep the sound card awake.</summary>
    void UpdateDevice()
    {
        if (self.IsAllocated) deviceWork = deviceWork.ContinueWith(_ => OpenOrCloseDevice(), TaskScheduler.Default);
    }

    void OpenOrCloseDevice()
    {
        // the game may change it meanwhile, and then asks again
        bool rests = paused;
        if (rests == (device == null)) return;

        if (rests)
        {
            SDL_DestroyAudioStream(device);
            device = null;
            return;
        }

        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Rate };
        device = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Feed, GCHandle.ToIntPtr(self));
        if (device != null)
        {
            SDL_ResumeAudioStreamDevice(device);
            retries = 5;
        }
        else if (retries > 0)
        {
            // it may only be slow to wake up
            retries--;
            untilRetry = 2;
        }
        else log.Warning($"No sound device: {SDL_GetError()}");
    }

    /// <summary>A device was plugged in. Where there was none, it is opened in a second: the system first has to make it its default.</summary>
    internal void NoticeDevice() => untilRetry = 1;

    /// <summary>Reads the head of a sound file (".wav"); null when there is none, or none that can be played.</summary>
    public SoundBuffer? Open(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        try
        {
            return File.Exists(path) ? new SoundBuffer(name, WaveFile.Open(path), offscreen) : null;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            log.Warning($"Sound {path}: {e.Message}");
            return null;
        }
    }

    /// <summary>Plays a sound, as soon as it is loaded.</summary>
    /// <param name="offset">Seconds into the sound.</param>
    public Voice Play(SoundBuffer buffer, float volume = 1, float pan = 0, bool loop = false, double offset = 0)
    {
        buffer.Load();
        var voice = new Voice(buffer, volume, pan, loop, offset);
        lock (voices) voices.Add(voice);
        return voice;
    }

    /// <summary>The sound thread asks for so many bytes more.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint data, SDL_AudioStream* stream, int bytes, int total)
    {
        var mixer = (Mixer)GCHandle.FromIntPtr(data).Target!;
        for (var left = bytes / sizeof(float); left > 0; left -= mixer.moment.Length)
        {
            var part = mixer.moment.AsSpan(0, Math.Min(left, mixer.moment.Length));
            mixer.Mix(part);
            fixed (float* first = part) SDL_PutAudioStreamData(stream, (nint)first, part.Length * sizeof(float));
        }
    }

    /// <summary>Lets time pass where no device asks for sound.</summary>
    internal void Advance(double seconds)
    {
        if (paused || !deviceWork.IsCompleted || device != null) return;

        // after a long wait only the clock matters, not every sample
        owed += Math.Min(seconds, 10) * Rate;
        while (owed >= 1)
        {
            var frames = Math.Min((int)owed, moment.Length / 2);
            Mix(moment.AsSpan(0, frames * 2));
            owed -= frames;
        }

        // last, since from then on the device has the sounds mixed
        if (untilRetry > 0 && (untilRetry -= seconds) <= 0) UpdateDevice();
    }

    void Mix(Span<float> output)
    {
        output.Clear();
        lock (voices)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                voices[i].Mix(output, Rate, Volume);
                if (!voices[i].Playing) voices.RemoveAt(i);
            }
        }

        var sum = 0f;
        foreach (ref var sample in output)
        {
            sample = Math.Clamp(sample, -1, 1);
            sum += sample * sample;
        }
        Level = MathF.Sqrt(sum / output.Length);
    }

    public void Dispose()
    {
        paused = true;
        UpdateDevice();

        // a device that hangs may still ask this object for sound
        if (deviceWork.Wait(ClosingPatienceMs) && self.IsAllocated) self.Free();
    }
}

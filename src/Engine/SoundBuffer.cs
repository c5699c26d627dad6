using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Plumiver.Engine;

public enum SoundState { Unloaded, Loading, Loaded, Failed }

/// <summary>A sound, decoded in the background when it is first wanted.</summary>
public sealed class SoundBuffer
{
    readonly WaveFile? file;
    readonly bool atOnce;
    volatile float[] samples = [];
    volatile SoundState state;

    /// <summary>A sound made of samples that are there already, one for each channel in turn.</summary>
    public SoundBuffer(string name, int channels, int rate, float[] samples)
    {
        if (channels < 1 || rate < 1 || samples.Length % channels != 0)
            throw new ArgumentException($"Sound {name}: {samples.Length} samples for {channels} channels at {rate} a second");

        (Name, Channels, Rate, Frames) = (name, channels, rate, samples.Length / channels);
        this.samples = samples;
        state = SoundState.Loaded;
    }

    /// <param name="atOnce">Decodes while the caller waits, so that a test knows what is loaded.</param>
    internal SoundBuffer(string name, WaveFile file, bool atOnce)
    {
        (Name, Channels, Rate, Frames) = (name, file.Channels, file.Rate, file.Frames);
        this.file = file;
        this.atOnce = atOnce;
    }

    public string Name { get; }
    public SoundState State => state;
    public int Channels { get; }

    /// <summary>Frames a second; a frame is one sample for each channel.</summary>
    public int Rate { get; }

    public int Frames { get; }

    /// <summary>Seconds. Length, rate and channels are known before the sound is loaded.</summary>
    public double Length => (double)Frames / Rate;

    /// <summary>All samples, once the sound is loaded.</summary>
    public ReadOnlySpan<float> Samples => samples;

    /// <summary>Starts decoding; does nothing the second time.</summary>
    public void Load()
    {
        if (state != SoundState.Unloaded) return;

        state = SoundState.Loading;
        if (atOnce) Decode();
        else Task.Run(Decode);
    }

    void Decode()
    {
        try
        {
            samples = file!.Decode();
            state = SoundState.Loaded;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            state = SoundState.Failed;
        }
    }
}

/// <summary>A ".wav" file with plain samples: integers of 8 to 32 bits, or floats.</summary>
sealed record WaveFile(string Path, int Channels, int Rate, int Bits, bool Floats, long Start, int Frames)
{
    const int Integers = 1, FloatingPoint = 3, Extended = 0xFFFE;

    /// <summary>Reads the head; throws <see cref="InvalidDataException"/> when the samples are kept in another way.</summary>
    public static WaveFile Open(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> head = stackalloc byte[40];
        if (file.ReadAtLeast(head[..12], 12, false) < 12 || !head[..4].SequenceEqual("RIFF"u8) || !head[8..12].SequenceEqual("WAVE"u8))
            throw new InvalidDataException("no wave file");

        int format = 0, channels = 0, rate = 0, bits = 0;
        while (file.ReadAtLeast(head[..8], 8, false) == 8)
        {
            var isFormat = head[..4].SequenceEqual("fmt "u8);
            var isData = head[..4].SequenceEqual("data"u8);
            long size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]), start = file.Position;
            if (isFormat && size >= 16)
            {
                var part = head[..(int)Math.Min(size, head.Length)];
                file.ReadExactly(part);
                format = BinaryPrimitives.ReadUInt16LittleEndian(part);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(part[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(part[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(part[14..]);
                if (format == Extended && part.Length >= 26) format = BinaryPrimitives.ReadUInt16LittleEndian(part[24..]);
            }
            if (isData)
            {
                var known = format == Integers && bits is 8 or 16 or 24 or 32 || format == FloatingPoint && bits == 32;
                if (!known || channels is < 1 or > 8 || rate is < 1000 or > 384000)
                    throw new InvalidDataException($"format {format}, {bits} bits, {channels} channels at {rate} a second");

                // a file that was cut short plays as far as it goes
                var bytes = Math.Min(size, file.Length - start);
                return new WaveFile(path, channels, rate, bits, format == FloatingPoint, start, (int)(bytes / (channels * bits / 8)));
            }

            // parts begin at even places
            file.Position = start + size + (size & 1);
        }
        throw new InvalidDataException("no samples");
    }

    public float[] Decode()
    {
        using var file = File.OpenRead(Path);
        file.Position = Start;
        var bytes = new byte[Frames * Channels * (Bits / 8)];
        file.ReadExactly(bytes);

        var samples = new float[Frames * Channels];
        if (Floats) bytes.CopyTo(MemoryMarshal.AsBytes(samples.AsSpan()));
        else
            for (var i = 0; i < samples.Length; i++)
                samples[i] = Bits switch
                {
                    8 => (bytes[i] - 128) / 128f,
                    16 => BinaryPrimitives.ReadInt16LittleEndian(bytes.AsSpan(i * 2)) / 32768f,
                    24 => (bytes[i * 3] << 8 | bytes[i * 3 + 1] << 16 | bytes[i * 3 + 2] << 24) / 2147483648f,
                    _ => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(i * 4)) / 2147483648f,
                };
        return samples;
    }
}

using System.Text;
namespace Plumiver.Content;

/// <summary>Sound made by adding notes. What rings on past the end of a loop is heard at its beginning.</summary>
/// <param name="rate">Samples a second; what is higher than half of that can't be heard.</param>
/// <param name="channels">2 for left and right, or 1.</param>
sealed class Tune(double seconds, bool loop = false, int rate = 44100, int channels = 2)
{
    readonly float[][] samples = [.. Enumerable.Range(0, channels).Select(_ => new float[(int)(seconds * rate)])];

    int Length => samples[0].Length;

    /// <summary>Adds a sound: its samples by the seconds since it began.</summary>
    /// <param name="pan">-1 is left, 1 is right.</param>
    public void Add(double start, double length, double volume, double pan, Func<double, double> wave)
    {
        int first = (int)(start * rate), count = (int)(length * rate);
        double[] shares = channels == 1 ? [volume] : [volume * Math.Sqrt((1 - pan) / 2), volume * Math.Sqrt((1 + pan) / 2)];
        for (int i = 0; i < count; i++)
        {
            int at = first + i;
            if (at >= Length)
            {
                if (!loop) return;
                at %= Length;
            }
            // the last moment fades, so that nothing clicks
            double sample = wave((double)i / rate) * Math.Min(1, (count - i) / (0.009 * rate));
            for (int channel = 0; channel < channels; channel++) samples[channel][at] += (float)(shares[channel] * sample);
        }
    }

    /// <summary>A room round the sound: each echo returns from the other side, softer and duller.</summary>
    public void Echo(double delay, double strength)
    {
        int step = (int)(delay * rate);
        double follow = 1 - Math.Pow(0.65, 44100.0 / rate);
        double[] dull = new double[channels];

        // a loop hears its own end, so it runs twice
        for (int i = step; i < Length * (loop ? 2 : 1); i++)
        {
            int at = i % Length, before = (i - step) % Length;
            for (int channel = 0; channel < channels; channel++) dull[channel] += follow * (samples[^(channel + 1)][before] - dull[channel]);
            if (loop && i < Length) continue;
            for (int channel = 0; channel < channels; channel++) samples[channel][at] += (float)(strength * dull[channel]);
        }
    }

    /// <summary>A sound file, as loud as it may be without distortion.</summary>
    public byte[] ToWav(double peak = 0.8)
    {
        double size = peak * short.MaxValue / samples.Max(channel => channel.Max(Math.Abs));

        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes, Encoding.ASCII);
        int frame = channels * sizeof(short), length = Length * frame;
        file.Write("RIFF"u8);
        file.Write(36 + length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);    // plain samples
        file.Write((short)channels);
        file.Write(rate);
        file.Write(rate * frame);
        file.Write((short)frame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(length);
        for (int i = 0; i < Length; i++)
            foreach (float[] channel in samples) file.Write((short)(channel[i] * size));
        return bytes.ToArray();
    }

    // ---- notes and instruments ---------------------------------------------------------------------------

    /// <summary>The pitch of a name such as "C5" or "F#4", in vibrations a second.</summary>
    public static double Pitch(string note)
    {
        int step = "C D EF G A B".IndexOf(note[0]) + (note[1] == '#' ? 1 : 0);
        return 440 * Math.Pow(2, (step - 9) / 12.0 + (note[^1] - '4'));
    }

    static double Sine(double pitch, double t) => Math.Sin(2 * Math.PI * pitch * t);
    static double Fade(double t, double speed) => Math.Exp(-t * speed);

    /// <summary>A music box.</summary>
    public static Func<double, double> Bell(double pitch) => t =>
        Math.Min(1, t * 400) * (Sine(pitch, t) * Fade(t, 3.2) + 0.35 * Sine(pitch * 2, t) * Fade(t, 5) + 0.12 * Sine(pitch * 4.01, t) * Fade(t, 11));

    /// <summary>A soft harp string.</summary>
    public static Func<double, double> Harp(double pitch) => Harp(pitch, 3.5);

    /// <param name="fade">How soon it falls silent: a large harp rings on.</param>
    public static Func<double, double> Harp(double pitch, double fade) => t => Math.Min(1, t * 250)
        * (Sine(pitch, t) * Fade(t, fade) + 0.3 * Sine(pitch * 2, t) * Fade(t, fade + 2.5) + 0.14 * Sine(pitch * 3, t) * Fade(t, fade + 5.5));

    public static Func<double, double> Bass(double pitch) => t =>
        Math.Min(1, t * 120) * (Sine(pitch, t) + 0.25 * Sine(pitch * 2, t)) * Fade(t, 2);

    /// <summary>Distant strings, two of them slightly apart.</summary>
    public static Func<double, double> Strings(double pitch, double length) => t =>
        Math.Min(1, Math.Min(t * 2.5, (length - t) * 2.5))
        * (Sine(pitch * 1.002, t) + Sine(pitch * 0.998, t) + 0.3 * Sine(pitch * 2.003, t) + 0.15 * Sine(pitch * 3, t)) / 2;

    /// <summary>A soft flute, whose tone begins to tremble once it has stood for a moment.</summary>
    public static Func<double, double> Flute(double pitch, double length) => t =>
    {
        double tremble = 0.0007 * pitch * Math.Clamp(t * 2 - 0.5, 0, 1) * Math.Sin(2 * Math.PI * 5.2 * t), angle = 2 * Math.PI * pitch * t + tremble;
        return Math.Min(1, Math.Min(t * 14, (length - t) * 9)) * (0.7 + 0.3 * Fade(t, 1.5))
            * (Math.Sin(angle) + 0.16 * Math.Sin(2 * angle) + 0.07 * Math.Sin(3 * angle));
    };

    /// <summary>A breath of noise, the same each time.</summary>
    public static Func<double, double> Shaker()
    {
        var random = new Random(7);
        double last = 0;
        return t =>
        {
            double noise = random.NextDouble() * 2 - 1, bright = noise - last;
            last = noise;
            return bright * Math.Min(1, t * 80) * Fade(t, 42);
        };
    }
}

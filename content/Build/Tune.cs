using System.Text;
namespace Plumiver.Content;

/// <summary>Sound made by adding notes. What rings on past the end of a loop is heard at its beginning.</summary>
sealed class Tune(double seconds, bool loop = false)
{
    const int Rate = 44100;

    readonly float[] left = new float[(int)(seconds * Rate)], right = new float[(int)(seconds * Rate)];

    /// <summary>Adds a sound: its samples by the seconds since it began.</summary>
    /// <param name="pan">-1 is left, 1 is right.</param>
    public void Add(double start, double length, double volume, double pan, Func<double, double> wave)
    {
        int first = (int)(start * Rate), count = (int)(length * Rate);
        float toLeft = (float)(volume * Math.Sqrt((1 - pan) / 2)), toRight = (float)(volume * Math.Sqrt((1 + pan) / 2));
        for (int i = 0; i < count; i++)
        {
            int at = first + i;
            if (at >= left.Length)
            {
                if (!loop) return;
                at %= left.Length;
            }
            // the last moment fades, so that nothing clicks
            float sample = (float)wave((double)i / Rate) * Math.Min(1, (count - i) / 400f);
            left[at] += toLeft * sample;
            right[at] += toRight * sample;
        }
    }

    /// <summary>A room round the sound: each echo returns from the other side, softer and duller.</summary>
    public void Echo(double delay, double strength)
    {
        int step = (int)(delay * Rate);
        float dullLeft = 0, dullRight = 0, k = (float)strength;

        // a loop hears its own end, so it runs twice
        for (int i = 0; i < left.Length * (loop ? 2 : 1); i++)
        {
            int at = i % left.Length, before = i - step;
            if (before < 0) continue;
            before %= left.Length;
            dullLeft += 0.35f * (right[before] - dullLeft);
            dullRight += 0.35f * (left[before] - dullRight);
            if (loop && i < left.Length) continue;
            left[at] += k * dullLeft;
            right[at] += k * dullRight;
        }
    }

    /// <summary>A sound file, as loud as it may be without distortion.</summary>
    public byte[] ToWav(double peak = 0.8)
    {
        float loudest = Math.Max(left.Max(Math.Abs), right.Max(Math.Abs)), size = (float)(peak * short.MaxValue) / loudest;

        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes, Encoding.ASCII);
        int length = left.Length * 4;
        file.Write("RIFF"u8);
        file.Write(36 + length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);    // plain samples
        file.Write((short)2);    // channels
        file.Write(Rate);
        file.Write(Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(length);
        for (int i = 0; i < left.Length; i++)
        {
            file.Write((short)(left[i] * size));
            file.Write((short)(right[i] * size));
        }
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
    public static Func<double, double> Harp(double pitch) => t =>
        Math.Min(1, t * 250) * (Sine(pitch, t) * Fade(t, 3.5) + 0.3 * Sine(pitch * 2, t) * Fade(t, 6) + 0.14 * Sine(pitch * 3, t) * Fade(t, 9));

    public static Func<double, double> Bass(double pitch) => t =>
        Math.Min(1, t * 120) * (Sine(pitch, t) + 0.25 * Sine(pitch * 2, t)) * Fade(t, 2);

    /// <summary>Distant strings, two of them slightly apart.</summary>
    public static Func<double, double> Strings(double pitch, double length) => t =>
        Math.Min(1, Math.Min(t * 2.5, (length - t) * 2.5))
        * (Sine(pitch * 1.002, t) + Sine(pitch * 0.998, t) + 0.3 * Sine(pitch * 2.003, t) + 0.15 * Sine(pitch * 3, t)) / 2;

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

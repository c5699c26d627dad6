using System.Text.RegularExpressions;
using static Plumiver.Content.Tune;
namespace Plumiver.Content;

/// <summary>
/// What one hears on every screen: a theme, a stretch without melody, one in the minor and one for the harp alone, which leads back
/// into the theme. It may run for an hour, so nothing is loud, and no phrase is accompanied like the one before.
/// </summary>
static partial class Song
{
    const double Eighth = 60.0 / 100 / 2;
    const int InBar = 8;

    /// <summary>Seconds after which a plucked note can't be heard any more.</summary>
    const double Ring = 2.2;
    const double HarpFade = 2.6;

    static readonly Phrase[] phrases =
    [
        // the theme, in C major
        new("""
            C3 C4E4G4             | E5 . G5 . C6 . G5 .
            B2 B3D4G4             | D5 . G5 . B5 . A5 G5
            A2 A3C4E4             | C5 . E5 . A5 . G5 E5
            F2 A3C4F4             | F5 . E5 D5 C5 . . .
            E2 G3C4E4, F2 A3C4F4  | G5 . E5 F5 A5 . . C6
            G2 B3D4G4             | B5 . . A5 G5 . D5 .
            F2 A3C4F4, G2 B3D4F4  | A5 . G5 F5 G5 . F5 D5
            C3 G3C4E4             | E5 . . . C5 . E5 G5
            """)
        { Lead = Instrument.Bell, Bass = "b...b...", Harp = "12321232", Shaker = " - - - -" },
        new("""
            A2 A3C4E4             | A5 . . C6 B5 . A5 .
            E2 G3B3E4             | G5 . . B5 A5 . G5 .
            F2 A3C4F4             | F5 . G5 A5 C6 . A5 .
            G2 B3D4G4             | G5 . . A5 B5 . D6 .
            E2 C4E4G4             | E6 . . . D6 C6 . .
            F2 A3C4F4             | C6 . . A5 . . F5 G5
            D3 A3D4F4, G2 B3D4F4  | A5 . . . F5 E5 D5 .
            C3 C4E4G4             | E5 . . . . . . .
            """)
        { Lead = Instrument.Bell, Bass = "b..bo...", Harp = "13243423", Shaker = "--x---x-", StringsVolume = 0.08 },

        // no melody: chords drift through F major towards A minor
        new("""
            F3 C4E4A4
            E3 C4E4G4
            D3 C4F4A4
            C3 C4E4A4
            """)
        { Bass = "b.......", Harp = "0.1.2.4.", HarpVolume = 0.34, StringsVolume = 0.13 },
        new("""
            A#2 D4F4A4
            A2 C4F4A4
            G2 D4F4A#4
            C3 C4F4A#4, C3 C4E4A#4
            """)
        { Bass = "b.....o.", Harp = "01234543", HarpVolume = 0.32, StringsVolume = 0.13, Shaker = "    -   " },
        new("""
            F2 C4E4A4
            D3 C4F4A4
            B2 D4F4A4
            E2 B3E4A4, E2 B3D4G#4
            """)
        { Bass = "b...b...", Harp = "02143546", HarpVolume = 0.3, StringsVolume = 0.12, Shaker = "  - - - " },

        // A minor
        new("""
            A2 C4E4A4             | E5 . . . C5 . D5 .
            G2 B3E4G4             | B4 . . . . . A4 B4
            F2 C4E4A4             | C5 . . . E5 . . .
            E2 B3E4A4, E2 B3D4G#4 | D5 . . C5 B4 . . .
            A2 C4E4A4             | E5 . . . A5 . G5 .
            C3 C4E4G4             | E5 . C5 . . . D5 E5
            D3 A3D4F4             | F5 . . E5 D5 . C5 .
            E2 B3D4G#4            | B4 . . . . . - -
            """)
        { Lead = Instrument.Flute, Bass = "b.....b.", Harp = "..2.3.2." },
        new("""
            F2 A3C4F4             | A5 . . . . G5 F5 .
            G2 B3D4G4             | G5 . . . . F5 D5 .
            E2 C4E4G4             | E5 . . . G5 . E5 .
            C#3 A3E4G4            | E5 . . . C#5 . . .
            D3 A3D4F4             | D5 . E5 . F5 . G5 .
            E2 A3C4E4             | A5 . . . E5 . C5 .
            B2 A3D4F4, E2 B3D4G#4 | D5 . C5 . B4 . G#4 .
            A2 A3C4E4             | A4 . . . . . - -
            """)
        { Lead = Instrument.Flute, Bass = "b..bo...", Harp = ".1232321", StringsVolume = 0.08, Shaker = "  -   - " },
        new("""
            F2 A3C4F4             | C5 . . . A4 . . .
            G2 B3D4G4             | D5 . . . B4 . . .
            A2 C4E4A4             | E5 . . . C5 . . .
            G2 A3C4F4, G2 B3D4F4  | F5 . . . D5 . . .
            """)
        { Lead = Instrument.Flute, Bass = "b.......", Harp = "..1.2.3.", StringsVolume = 0.08 },

        // the harp alone, and home to C major
        new("""
            C3 G3C4E4             | . . E5 . G5 . C6 .
            A2 G3C4E4             | B5 . A5 . . . E5 .
            F2 A3C4F4             | . . C5 . F5 . A5 .
            G2 G3C4F4, G2 G3B3F4  | G5 . F5 . . . D5 .
            E2 G3B3E4             | . . G5 . B5 . D6 .
            A2 G3C4E4             | C6 . . . A5 . E5 .
            D3 A3C4F4             | . F5 A5 . C6 . A5 .
            G2 B3D4F4             | B5 . G5 . D5 . . .
            """)
        { Lead = Instrument.Harp, Harp = "012.3.21", HarpVolume = 0.3, StringsVolume = 0 },
        new("""
            C3 G3C4E4             | E5 . C5 . G4 . C5 .
            G#2 B3E4G#4           | B4 . D5 . E5 . . .
            A2 A3C4E4             | C5 . . . E5 . A5 .
            G2 A#3D4F4, C3 G3A#3E4 | G5 . F5 . E5 . C5 .
            F2 A3C4F4             | A5 . . . C6 . A5 .
            F2 G#3D4F4            | G#5 . . . C6 . G#5 .
            G2 G3C4E4             | G5 . . . E5 . . .
            G2 G3C4F4, G2 G3B3F4  | G5 . F5 . D5 B4 D5 F5
            """)
        { Lead = Instrument.Harp, Harp = "01232132", HarpVolume = 0.26, StringsVolume = 0 },
    ];

    enum Instrument { None, Bell, Flute, Harp }

    /// <summary>A bass note and the notes above it, from the lowest to the highest.</summary>
    readonly record struct Chord(string Bass, string[] Notes)
    {
        public static Chord Parse(string text) =>
            text.Trim().Split(' ') is [var bass, var notes] ? new(bass, [.. NoteName().Matches(notes).Select(note => note.Value)])
                : throw new FormatException($"No chord: \"{text}\"");
    }

    [GeneratedRegex("[A-G]#?[0-9]")]
    private static partial Regex NoteName();

    /// <summary>Some bars with one accompaniment, whose patterns have a sign for each eighth of a bar.</summary>
    /// <param name="Text">
    /// A row for each bar: one chord or two, then eight eighths of melody. A dot lets the last note ring, a dash ends it.
    /// </param>
    sealed record Phrase(string Text)
    {
        public Instrument Lead { get; init; }

        /// <summary>"b" is the chord's bass, "o" the same an octave higher.</summary>
        public string Bass { get; init; } = "";

        /// <summary>0 is the chord's bass, 1 to 3 are its notes, and from 4 on they come again an octave higher.</summary>
        public string Harp { get; init; } = "";

        /// <summary>"x" is louder than "-".</summary>
        public string Shaker { get; init; } = "";

        /// <summary>How loud the harp is, and the strings that hold the chords.</summary>
        public double HarpVolume { get; init; } = 0.2;
        public double StringsVolume { get; init; } = 0.07;

        public readonly string[] Bars = Text.Split('\n');
    }

    public static byte[] Play()
    {
        // nothing in it is high enough to need more samples
        var tune = new Tune(phrases.Sum(phrase => phrase.Bars.Length) * InBar * Eighth, loop: true, rate: 22050, channels: 1);
        var hand = new Random(5);
        double start = 0;
        foreach (var phrase in phrases)
        {
            for (int bar = 0; bar < phrase.Bars.Length; bar++) Accompany(tune, phrase, bar, start + bar * InBar * Eighth, hand);
            Sing(tune, phrase, start, hand);
            start += phrase.Bars.Length * InBar * Eighth;
        }
        tune.Echo(0.31, 0.24);
        tune.Echo(0.087, 0.16);
        return tune.ToWav(0.68);
    }

    /// <summary>How hard a note is struck: bars begin a little louder, phrases swell towards their middle, and no hand is quite even.</summary>
    static double Touch(int eighth, int bar, int bars, Random hand) =>
        (eighth % 4 == 0 ? 1 : eighth % 2 == 0 ? 0.92 : 0.85)
        * (0.9 + 0.14 * Math.Sin(Math.PI * (bar + eighth / (double)InBar) / bars))
        * (0.95 + 0.1 * hand.NextDouble());

    static void Accompany(Tune tune, Phrase phrase, int bar, double start, Random hand)
    {
        Chord[] chords = [.. phrase.Bars[bar].Split('|')[0].Split(',').Select(Chord.Parse)];
        double length = InBar * Eighth / chords.Length + 0.4;
        foreach (var (index, chord) in chords.Index())
            foreach (string note in chord.Notes)
                tune.Add(start + index * InBar * Eighth / 2, length, phrase.StringsVolume, 0, Strings(Pitch(note), length));

        for (int i = 0; i < InBar; i++)
        {
            var (bass, notes) = chords[i * chords.Length / InBar];
            double at = start + i * Eighth, touch = Touch(i, bar, phrase.Bars.Length, hand);
            char Sign(string pattern) => i < pattern.Length ? pattern[i] : ' ';

            if (Sign(phrase.Bass) is var b and ('b' or 'o')) tune.Add(at, 1.6, 0.5 * touch, 0, Bass(Pitch(bass) * (b == 'o' ? 2 : 1)));
            if (Sign(phrase.Harp) is var h and >= '0' and <= '9')
            {
                int step = h - '1';
                double pitch = step < 0 ? Pitch(bass) : Pitch(notes[step % notes.Length]) * (1 << step / notes.Length);
                tune.Add(at + 0.008 * hand.NextDouble(), Ring, phrase.HarpVolume * touch, 0, Harp(pitch, HarpFade));
            }
            if (Sign(phrase.Shaker) is var s and ('x' or '-')) tune.Add(at, 0.12, s == 'x' ? 0.05 : 0.028, 0, Shaker());
        }
    }

    static void Sing(Tune tune, Phrase phrase, double start, Random hand)
    {
        if (phrase.Lead == Instrument.None) return;

        string[] melody = [.. phrase.Bars.SelectMany(Melody)];
        for (int i = 0; i < melody.Length; i++)
        {
            if (melody[i] is "." or "-") continue;

            int eighths = 1 + melody.Skip(i + 1).TakeWhile(sign => sign == ".").Count();
            double at = start + i * Eighth, pitch = Pitch(melody[i]), touch = Touch(i % InBar, i / InBar, phrase.Bars.Length, hand);
            if (phrase.Lead == Instrument.Flute) tune.Add(at, eighths * Eighth + 0.1, 0.2 * touch, 0, Flute(pitch, eighths * Eighth + 0.1));
            else tune.Add(at, Ring, 0.42 * touch, 0, phrase.Lead == Instrument.Harp ? Harp(pitch, HarpFade) : Bell(pitch));
        }
    }

    static string[] Melody(string bar) =>
        bar.Split('|')[1].Split(' ', StringSplitOptions.RemoveEmptyEntries) is { Length: InBar } signs ? signs
            : throw new FormatException($"No {InBar} eighths: \"{bar}\"");
}

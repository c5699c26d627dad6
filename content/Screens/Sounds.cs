using static Plumiver.Content.Tune;
namespace Plumiver.Content;

/// <summary>The sounds that players hear. Every music of the game plays the title song.</summary>
static class Sounds
{
    public static void AddTo(Movie movie)
    {
        movie.Files["Sounds/titlemusic.wav"] = Song;
        movie.Files["Sounds/logo_sound.wav"] = Logo;
        movie.Files["Sounds/clickxx.wav"] = () => Click(880, 1500);
        movie.Files["Sounds/clickclose.wav"] = () => Click(1050, 560);
    }

    // ---- the title song ----------------------------------------------------------------------------------

    const double Beat = 60.0 / 100, Eighth = Beat / 2;

    /// <summary>Sixteen bars: the bass note and the chord of each half, then eight eighths of melody; a dot lets the last note ring.</summary>
    static readonly string[] bars =
    [
        "C3 C4E4G4 C3 C4E4G4 | E5 . G5 . C6 . G5 .",
        "B2 B3D4G4 B2 B3D4G4 | D5 . G5 . B5 . A5 G5",
        "A2 A3C4E4 A2 A3C4E4 | C5 . E5 . A5 . G5 E5",
        "F2 A3C4F4 F2 A3C4F4 | F5 . E5 D5 C5 . . .",
        "C3 C4E4G4 C3 C4E4G4 | E5 . G5 . C6 . D6 C6",
        "G2 B3D4G4 G2 B3D4G4 | B5 . . A5 G5 . D5 .",
        "F2 A3C4F4 G2 B3D4G4 | A5 . G5 F5 G5 . F5 D5",
        "C3 C4E4G4 C3 C4E4G4 | E5 . . . C5 . . .",
        "A2 A3C4E4 A2 A3C4E4 | A5 . . C6 B5 . A5 .",
        "E2 B3E4G4 E2 B3E4G4 | G5 . . B5 A5 . G5 .",
        "F2 A3C4F4 F2 A3C4F4 | F5 . G5 A5 C6 . A5 .",
        "G2 B3D4G4 G2 B3D4G4 | G5 . . A5 B5 . D6 .",
        "C3 C4E4G4 C3 C4E4G4 | E6 . D6 . C6 . G5 .",
        "B2 B3D4G4 B2 B3D4G4 | D6 . B5 . G5 . A5 B5",
        "A2 A3C4E4 F2 A3C4F4 | C6 . A5 . F5 . A5 C6",
        "D3 A3D4F4 G2 B3D4G4 | B5 . A5 . G5 . D5 F5",
    ];

    static byte[] Song()
    {
        var tune = new Tune(bars.Length * 8 * Eighth, loop: true);
        for (int bar = 0; bar < bars.Length; bar++)
        {
            double start = bar * 8 * Eighth;
            string[] halves = bars[bar].Split(" | "), ground = halves[0].Split(' '), melody = halves[1].Split(' ');

            for (int half = 0; half < 2; half++)
            {
                double at = start + half * 4 * Eighth;
                string chord = ground[half * 2 + 1];
                string[] notes = [chord[..2], chord[2..4], chord[4..6]];

                tune.Add(at, 1.6, 0.5, 0, Bass(Pitch(ground[half * 2])));
                foreach (string note in notes) tune.Add(at, 4 * Eighth + 0.4, 0.07, 0.3, Strings(Pitch(note), 4 * Eighth + 0.4));
                for (int i = 0; i < 4; i++) tune.Add(at + i * Eighth, 1.4, 0.2, -0.45, Harp(Pitch(notes[i == 3 ? 1 : i])));
            }

            for (int i = 0; i < 8; i++)
            {
                if (melody[i] != ".") tune.Add(start + i * Eighth, 2.2, 0.42, 0.15, Bell(Pitch(melody[i])));
                // the second half of the song walks a little faster
                if (i % 2 == 1 || bar >= 8) tune.Add(start + i * Eighth, 0.12, i % 4 == 2 ? 0.05 : 0.028, 0.5, Shaker());
            }
        }
        tune.Echo(0.31, 0.24);
        tune.Echo(0.087, 0.16);
        return tune.ToWav(0.62);
    }

    // ---- short ones ------------------------------------------------------------------------------------------

    /// <summary>A rising chime; music waits until it has ended.</summary>
    static byte[] Logo()
    {
        var tune = new Tune(3.2);
        string[] run = ["G4", "C5", "E5", "G5", "C6", "E6"];
        for (int i = 0; i < run.Length; i++) tune.Add(0.09 * i, 2.4 - 0.09 * i, 0.4, -0.4 + 0.15 * i, Bell(Pitch(run[i])));
        foreach (string note in (string[])["C4", "E4", "G4", "C5"]) tune.Add(0.62, 2.2, 0.22, 0, Harp(Pitch(note)));
        tune.Add(0.62, 2.2, 0.3, 0, Bell(Pitch("G6")));
        tune.Echo(0.21, 0.3);
        return tune.ToWav(0.7);
    }

    /// <summary>A drop of sound that slides from one pitch to another.</summary>
    static byte[] Click(double from, double to)
    {
        var tune = new Tune(0.14);
        double phase = 0, last = 0;
        tune.Add(0, 0.13, 1, 0, t =>
        {
            phase += 2 * Math.PI * (from + (to - from) * Math.Min(1, t / 0.05)) * (t - last);
            last = t;
            return Math.Min(1, t * 700) * Math.Sin(phase) * Math.Exp(-t * 38);
        });
        return tune.ToWav(0.5);
    }
}

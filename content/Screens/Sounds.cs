using static Plumiver.Content.Tune;
namespace Plumiver.Content;

/// <summary>The sounds that players hear. Every music of the game plays the title song.</summary>
static class Sounds
{
    public static void AddTo(Movie movie)
    {
        movie.Files["Sounds/titlemusic.wav"] = Song.Play;
        movie.Files["Sounds/logo_sound.wav"] = Logo;
        movie.Files["Sounds/clickxx.wav"] = () => Click(880, 1500);
        movie.Files["Sounds/clickclose.wav"] = () => Click(1050, 560);
    }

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

namespace Plumiver.Content;

/// <summary>The ducks and bunnies of the mini-games: a few syllables each, which slide from one pitch to another.</summary>
static class Voices
{
    const double Syllable = 0.13, Pause = 0.025;

    /// <summary>The strength of each overtone: a duck speaks through its nose, a bunny almost whistles.</summary>
    static readonly double[] duck = [0.3, 0.5, 0.9, 1, 0.7, 0.5, 0.6, 0.3], bunny = [1, 0.35, 0.15];

    /// <summary>The name of each kind of bunny in its sounds, and the pitch of its voice.</summary>
    static readonly (string Name, double Pitch)[] bunnies = [("wemmet", 700), ("isa", 940), ("kune", 520), ("tuyu", 820), ("zuwa", 610)];

    public static void AddTo(Movie movie)
    {
        movie.Files["Sounds/quacksfxx1.wav"] = () => Say(duck, 300, (1, 0.78));
        movie.Files["Sounds/quacksfxx2.wav"] = () => Say(duck, 350, (1, 0.85), (0.95, 0.75));
        foreach (var (name, pitch) in bunnies)
        {
            movie.Files[$"Sounds/wem{name}1x.wav"] = () => Say(bunny, pitch, (0.9, 1.1), (1.1, 1.6));
            movie.Files[$"Sounds/wem{name}2x.wav"] = () => Say(bunny, pitch, (1.2, 1.5), (1.3, 1), (1.1, 1.4));
        }
    }

    /// <param name="syllables">Where each begins and ends, as multiples of the pitch.</param>
    static byte[] Say(double[] overtones, double pitch, params (double From, double To)[] syllables)
    {
        var tune = new Tune(syllables.Length * (Syllable + Pause));
        foreach (var (n, (from, to)) in syllables.Index())
            tune.Add(n * (Syllable + Pause), Syllable, 1, 0, t =>
            {
                double turns = pitch * t * (from + (to - from) * t / (2 * Syllable));
                double swell = Math.Sqrt(double.SinPi(t / Syllable));
                return swell * overtones.Index().Sum(tone => tone.Item * double.SinPi(2 * turns * (tone.Index + 1)));
            });
        return tune.ToWav(0.45);
    }
}

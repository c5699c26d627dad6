/*
 * Turns a table of note strings into WAV sound effects. AddTo stores one function per row in the
 * movie's files, so no sound is computed until its function is called; Play then mixes the notes.
 */
using static Plumiver.Content.Tune;
namespace Plumiver.Content;

/// <summary>Sound effects of a few notes.</summary>
static class Jingles
{
    /// <summary>
    /// Seconds each note lasts. It exceeds the paces in the table, so successive notes overlap.
    /// </summary>
    const double Ring = 0.6;

    /// <summary>Name, instrument, seconds from note to note, and the notes; "+" joins those of a chord.</summary>
    static readonly (string Name, Func<double, Func<double, double>> Instrument, double Pace, string Notes)[] all =
    [
        ("asksfxx", Harp, 0.06, "E5 A5"),
        ("giftsfxx", Harp, 0.06, "C5 F5 A5"),
        ("quizsfxx", Bell, 0.11, "G4 G4 D5 G5+B4"),
        ("correctsfxx", Bell, 0.09, "E6 C6 G6"),
        ("wrongsfxx", Bass, 0.14, "D#4+A3 D4+G#3"),
        ("quizcompletesfxx", Bell, 0.12, "C5 E5 G5 C6 G5 C6+E5 E6+G5+C5"),
        ("giftgoodsfxx", Bell, 0.08, "G5 C6"),
        ("giftbestsfxx", Bell, 0.07, "G5 B5 D6 G6 B6+G5"),
        ("star5sfxx", Bell, 0.055, "C5 D5 E5 G5 A5 C6 E6+G6"),
        ("starsfxx", Bell, 0.06, "E5 G5 C6"),
        ("star6sfxx", Bell, 0.055, "C5 E5 G5 C6 D5 F#5 A5 D6 E5 G#5 B5 E6+G#6+B6"),
        ("giftmidsfxx", Bell, 0.07, "G5 B5 D6"),
        ("catch1sfxx", Harp, 0.04, "C6 G6"),
        ("catch2sfxx", Harp, 0.04, "D6 A6"),
        ("misssfxx", Bass, 0.09, "G3 D3"),
    ];

    public static void AddTo(Movie movie)
    {
        foreach (var (name, instrument, pace, notes) in all) movie.Files[$"Sounds/{name}.wav"] = () => Play(instrument, pace, notes.Split(' '));
    }

    static byte[] Play(Func<double, Func<double, double>> instrument, double pace, string[] chords)
    {
        // Leaves room for the last chord to fade out: "E5 A5" at 0.06 gives 0.72 s, and its second
        // note ends at 0.66.
        var tune = new Tune(chords.Length * pace + Ring);
        // Chord notes share a start time, and the factor falls to zero at Ring, so no note is cut
        // off abruptly.
        foreach (var (beat, chord) in chords.Index())
            foreach (var wave in chord.Split('+').Select(note => instrument(Pitch(note))))
                tune.Add(beat * pace, Ring, 0.4, 0, t => wave(t) * (1 - t / Ring));
        return tune.ToWav(0.5);
    }
}

using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>Masks rude words in what players write.</summary>
static class RudeWords
{
    const string Mark = "***";

    static readonly Regex words = new(string.Join('|', Read().Select(Regex.Escape)), RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    /// <summary>The text with a star for each letter of a rude word.</summary>
    public static string Mask(string text) => words.Replace(text, word => new('*', word.Length));

    /// <summary>Whether a masked text had a rude word of at least three letters, which counts against the player.</summary>
    public static bool AreIn(string masked) => masked.Contains(Mark);

    public static IEnumerable<string> Read() => DataFile.Lines("rude-words.txt").Select(line => line.Replace('_', ' '));
}

using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>Masks rude words in what players write.</summary>
static class RudeWords
{
    const string Mark = "***";

    const RegexOptions AnyCase = RegexOptions.IgnoreCase | RegexOptions.CultureInvariant;

    static readonly Regex words = new(AnyOf(Read()), AnyCase);
    static readonly Regex harmless = new(AnyOf(DataFile.Lines("harmless-words.txt")), AnyCase);

    static string AnyOf(IEnumerable<string> texts) => $"({string.Join('|', texts.Select(Regex.Escape))})";

    /// <summary>The list as scripts see it on a text entry.</summary>
    public static RegExp NewRegExp() => new(words.ToString(), "gi");

    /// <summary>The text with a star for each letter of a rude word, unless that only hides in a harmless one.</summary>
    public static string Mask(string text) => words.Replace(text, word =>
        harmless.Matches(text).Any(around => around.Index <= word.Index && word.Index + word.Length <= around.Index + around.Length)
            ? word.Value
            : new('*', word.Length));

    /// <summary>Whether a masked text had a rude word of at least three letters, which counts against the player.</summary>
    public static bool AreIn(string masked) => masked.Contains(Mark);

    public static IEnumerable<string> Read() => DataFile.Lines("rude-words.txt").Select(line => line.Replace('_', ' '));
}

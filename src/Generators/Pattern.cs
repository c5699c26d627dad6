using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.RegularExpressions;

namespace Plumiver.Generators;

/// <summary>One name, or the many that braces stand for: "slotbt{1..20}x" is twenty of them, "{buff,turn}x" two.</summary>
sealed class Pattern
{
    static readonly Regex
        shape = new(@"^\w*(\{([0-9]{1,4}\.\.[0-9]{1,4}|\w+(,\w+)+)\}\w*)*$"),
        braces = new(@"\{([^}]+)\}(\w*)");

    public readonly string Text, Stem;
    public readonly List<Choice> Choices;

    public Pattern(string text)
    {
        Text = text;
        int open = text.IndexOf('{');
        Stem = open < 0 ? text : text.Substring(0, open);
        Choices = [.. braces.Matches(text).Cast<Match>().Select(m => new Choice(m.Groups[1].Value, m.Groups[2].Value))];
    }

    /// <summary>Whether the text stands for any name; only such a text may become a pattern.</summary>
    public static bool IsValid(string text) => shape.IsMatch(text) && new Pattern(text).Count > 0;

    /// <summary>The texts of a list that blanks part.</summary>
    public static string[] Words(string list) => list.Split([' ', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries);
    public static IEnumerable<Pattern> List(string patterns) => Words(patterns).Select(text => new Pattern(text));

    public bool IsSingle => Choices.Count == 0;
    public int Count => Choices.Aggregate(1, (product, c) => product * c.Words.Count);
    public IEnumerable<string> Names =>
        Choices.Aggregate((IEnumerable<string>)[Stem], (names, c) => names.SelectMany(n => c.Words.Select(w => n + w + c.After)));

    /// <summary>The numbers of a name, computed from its place among the names of the pattern.</summary>
    public IEnumerable<string> Numbers(string index)
    {
        int below = Count;
        foreach (var choice in Choices)
        {
            bool highest = below == Count;
            below /= choice.Words.Count;
            if (!choice.IsRange) continue;
            string number = below == 1 ? index : $"({index}) / {below}";
            if (!highest) number = below == 1 ? $"({index}) % {choice.Words.Count}" : $"{number} % {choice.Words.Count}";
            yield return choice.First == 0 ? number : $"{number} + {choice.First}";
        }
    }
}

/// <summary>What may stand in one pair of braces, and the text that follows it.</summary>
sealed class Choice
{
    public readonly bool IsRange;
    public readonly int First;
    public readonly List<string> Words;
    public readonly string After;

    public Choice(string inside, string after)
    {
        After = after;
        int dots = inside.IndexOf("..", StringComparison.Ordinal);
        IsRange = dots >= 0;
        if (!IsRange)
        {
            Words = [.. inside.Split(',')];
            return;
        }
        First = Number(inside.Substring(0, dots));
        int count = Math.Max(0, Number(inside.Substring(dots + 2)) - First + 1);
        Words = [.. Enumerable.Range(First, count).Select(n => n.ToString(CultureInfo.InvariantCulture))];
    }

    static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);
}

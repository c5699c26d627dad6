/*
 * Wraps a .NET Regex for scripts and fills in replacement templates. Both test and exec search
 * through Next, which for a global expression starts at lastIndex and then moves it, so each call
 * depends on the one before and scripts may set lastIndex themselves. Expand needs only a match
 * and keeps no state.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Plumiver.Player;

/// <summary>A regular expression; a global one goes on where its last match ended.</summary>
[Script]
public partial class RegExp : AsObject
{
    [Hidden] public readonly Regex Rx;

    public readonly string source;
    public readonly bool global, ignoreCase, multiline;
    public int lastIndex;

    public RegExp(string pattern, string? flags = null)
    {
        // Letters other than g, i, m, s and x are ignored.
        flags ??= "";
        source = pattern;
        global = flags.Contains('g');
        ignoreCase = flags.Contains('i');
        multiline = flags.Contains('m');
        Rx = new Regex(pattern, RegexOptions.CultureInvariant
            | (ignoreCase ? RegexOptions.IgnoreCase : 0)
            | (multiline ? RegexOptions.Multiline : 0)
            | (flags.Contains('s') ? RegexOptions.Singleline : 0)
            | (flags.Contains('x') ? RegexOptions.IgnorePatternWhitespace : 0));
    }

    /// <summary>
    /// With a global expression this moves lastIndex just as exec does; a null text is searched as
    /// "null".
    /// </summary>
    public bool test(string? text) => Next(text ?? "null").Success;

    /// <summary>The match and its groups, with its place as <c>index</c> and the text as <c>input</c>; or null.</summary>
    public AsArray? exec(string? text)
    {
        text ??= "null";
        var match = Next(text);
        if (!match.Success) return null;

        // A group that took no part gives the default Value, which tells it from one that matched
        // an empty text.
        var groups = new AsArray([.. match.Groups.Values.Select(g => g.Success ? g.Value : default(Value))]);
        groups["index"] = match.Index;
        groups["input"] = text;
        return groups;
    }

    Match Next(string text)
    {
        if (!global) return Rx.Match(text);
        if (lastIndex < 0) throw Throw.OutOfBounds();
        // Regex.Match throws for a start beyond the text, which a shorter text than last time can
        // cause.
        var match = Rx.Match(text, Math.Min(lastIndex, text.Length));
        // A failed search resets it, so that the next one begins at the front.
        lastIndex = match.Success ? match.Index + match.Length : 0;
        return match;
    }

    /// <summary>Fills a replacement: $0 to $9 are groups, $&amp; is the match, $$ one dollar.</summary>
    public static string Expand(Match match, string template)
    {
        if (!template.Contains('$')) return template;

        var text = new StringBuilder();
        for (int i = 0; i < template.Length; i++)
        {
            char next = template[i] == '$' && i + 1 < template.Length ? template[i + 1] : '\0';
            // One digit only: "$12" is group 1 followed by a 2. A group that doesn't exist adds
            // nothing.
            if (char.IsAsciiDigit(next)) text.Append(match.Groups[next - '0'].Value);
            else if (next == '&') text.Append(match.Value);
            else if (next == '$') text.Append('$');
            else
            {
                // Ordinary characters, and a dollar that begins nothing; skipping the extra step
                // below lets the next character be read by itself.
                text.Append(template[i]);
                continue;
            }
            i++;
        }
        return text.ToString();
    }
}

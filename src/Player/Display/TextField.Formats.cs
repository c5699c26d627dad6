/*
 * Keeps the looks of a field's text as runs, stretches of characters that share a format, beside
 * the default format for new text. Script calls recolour or split the runs, while SetHtml throws
 * them away and builds text and runs together, with a stack holding the formats of the open tags.
 * The layout reads the runs front to back, so they must stay in order and cover the text. Changes
 * to text or looks end in Invalidate.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Plumiver.Player;

/// <summary>Which format each character has, and the few HTML tags that set it.</summary>
partial class TextField
{
    /// <summary>
    /// End is the place after the last character: "ab&lt;b&gt;c&lt;/b&gt;" gives 0 to 2 and 2 to 3.
    /// Empty text has one run from 0 to 0 once SetHtml has run.
    /// </summary>
    readonly record struct Run(int Start, int End, TextFormat Format);

    // in text order and without gaps
    readonly List<Run> runs = [];

    /// <summary>The format of new text. Writing takes over what is set; text that stands keeps its looks.</summary>
    [AllowNull]
    public TextFormat defaultTextFormat
    {
        // A copy, so changing the answer does nothing to the field until it is assigned back.
        get => defaultFormat.Copy();
        set
        {
            defaultFormat = defaultFormat.Copy();
            if (value != null) defaultFormat.Merge(value);
            Invalidate();
        }
    }

    /// <summary>Formats the whole text, one character when only the first index is given, or a range.</summary>
    public void setTextFormat(TextFormat format, int beginIndex = -1, int endIndex = -1)
    {
        if (endIndex < 0) endIndex = beginIndex < 0 ? chars.Length : beginIndex + 1;
        int begin = Math.Max(0, beginIndex), end = Math.Min(endIndex, chars.Length);

        // A run from 0 to 0 overlaps no range, so the splitting below would never reach it. Its
        // format still decides how high the empty line is.
        if (chars.Length == 0)
        {
            foreach (var run in runs) run.Format.Merge(format);
            Invalidate();
            return;
        }
        if (begin >= end) return;

        var old = runs.ToArray();
        runs.Clear();
        foreach (var run in old)
        {
            // The part of this run that lies in the range; where there is none, the run stays as
            // it is.
            int from = Math.Max(run.Start, begin), to = Math.Min(run.End, end);
            if (from >= to)
            {
                runs.Add(run);
                continue;
            }

            // Runs can share one format object, as the text before and after a <b> does, so
            // merging in place would change characters outside the range.
            var formatted = run.Format.Copy();
            formatted.Merge(format);
            // Up to three pieces, added in text order: a run from 0 to 10 formatted from 3 to 5
            // becomes 0 to 3, 3 to 5 and 5 to 10.
            if (run.Start < from) runs.Add(run with { End = from });
            runs.Add(new(from, to, formatted));
            if (to < run.End) runs.Add(run with { Start = to });
        }
        Invalidate();
    }

    public TextFormat getTextFormat(int beginIndex = -1, int endIndex = -1)
    {
        int index = Math.Max(0, beginIndex);
        foreach (var run in runs)
            if (run.Start <= index && index < run.End) return run.Format.Copy();
        // Reached by empty text and by an index at or past the end.
        return (runs.Count > 0 ? runs[0].Format : defaultFormat).Copy();
    }

    public uint textColor
    {
        get => (runs.Count > 0 ? runs[0].Format : defaultFormat).Rgb;
        set
        {
            // Setting the colour that is already everywhere costs no new layout.
            bool changes = defaultFormat.Rgb != value;
            foreach (var run in runs) changes |= run.Format.Rgb != value;
            if (!changes) return;

            for (int i = 0; i < runs.Count; i++)
            {
                var format = runs[i].Format.Copy();
                format.color = (double)value;
                runs[i] = runs[i] with { Format = format };
            }
            defaultFormat.color = (double)value;
            Invalidate();
        }
    }

    /// <summary>The text with its special characters escaped; tags are only read, never written.</summary>
    public string htmlText
    {
        // The ampersand goes first, or the "&lt;" made from "<" would be escaped again.
        get => chars.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");
        set => SetHtml(value ?? "", fromFile: false);
    }

    void SetHtml(string html, bool fromFile)
    {
        var text = new StringBuilder();
        // The default format at the bottom is never popped, so Peek works even after stray closing
        // tags.
        var formats = new Stack<TextFormat>([defaultFormat.Copy()]);
        bool paragraphPending = false;
        runs.Clear();

        for (int at = 0; at < html.Length;)
        {
            int open = html.IndexOf('<', at);
            AddChars(text, Unescape(open < 0 ? html[at..] : html[at..open]), formats.Peek());
            if (open < 0) break;

            int close = html.IndexOf('>', open);
            // A tag that never ends drops the rest: "a<b" leaves "a".
            if (close < 0) break;
            string tag = html[(open + 1)..close];
            at = close + 1;

            bool closing = tag.StartsWith('/');
            string name = tag.TrimStart('/').Split(' ', '/')[0].ToLowerInvariant();
            if (closing)
            {
                if (FormattingTags.Contains(name) && formats.Count > 1) formats.Pop();
                // The break waits for the next <p>, so "<p>a</p><p>b</p>" becomes "a\rb" with none
                // at the end.
                paragraphPending |= name == "p";
                continue;
            }

            if (name == "br") AddChars(text, "\r", formats.Peek());
            if (name == "p" && paragraphPending)
            {
                AddChars(text, "\r", formats.Peek());
                paragraphPending = false;
            }
            // Pushed after the break is added, which so keeps the outer format; the copy keeps the
            // tag's changes from reaching the text around it.
            if (FormattingTags.Contains(name)) formats.Push(ApplyTag(name, tag, formats.Peek().Copy()));
        }

        if (fromFile)
        {
            if (paragraphPending && manyLines) AddChars(text, "\r", formats.Peek());
            // Text set later starts out with the looks that the file gave the first character.
            if (runs.Count > 0) defaultFormat = runs[0].Format.Copy();
        }
        if (runs.Count == 0) runs.Add(new(0, 0, defaultFormat.Copy()));

        chars = text.ToString();
        KeepCaretInside();
        ScrollToStart();
        Invalidate();
    }

    /// <summary>
    /// "a" and "li" change no format, but are pushed all the same because their closing tags pop.
    /// </summary>
    static readonly string[] FormattingTags = ["a", "b", "i", "p", "u", "li", "font", "textformat"];

    void AddChars(StringBuilder text, string piece, TextFormat format)
    {
        if (piece.Length == 0) return;
        // Places are taken from the text before and after appending, so the run fits whatever
        // length Breaks returns.
        int start = text.Length;
        text.Append(Breaks(piece));
        if (runs.Count > 0 && runs[^1].Format == format) runs[^1] = runs[^1] with { End = text.Length };
        else runs.Add(new(start, text.Length, format));
    }

    static TextFormat ApplyTag(string name, string tag, TextFormat format)
    {
        switch (name)
        {
            case "b": format.bold = true; break;
            case "i": format.italic = true; break;
            case "u": format.underline = true; break;
            case "p":
                if (Attr(tag, "align") is { } align) format.align = align.ToLowerInvariant();
                break;
            case "font":
                if (Attr(tag, "face") is { } face) format.font = face;
                SetNumber(ref format.size, tag, "size");
                SetNumber(ref format.color, tag, "color");
                SetNumber(ref format.letterSpacing, tag, "letterspacing");
                break;
            case "textformat":
                SetNumber(ref format.leading, tag, "leading");
                SetNumber(ref format.leftMargin, tag, "leftmargin");
                SetNumber(ref format.rightMargin, tag, "rightmargin");
                SetNumber(ref format.indent, tag, "indent");
                break;
        }
        return format;
    }

    static void SetNumber(ref Value property, string tag, string attribute)
    {
        // A missing attribute leaves the value inherited from the outer tag; "#FF0000" is parsed
        // as "0xFF0000".
        if (Attr(tag, attribute) is { } text) property = Numbers.Parse(text.Replace("#", "0x"));
    }

    /// <summary>The quoted value of an attribute, or null.</summary>
    static string? Attr(string tag, string name)
    {
        for (int at = tag.IndexOf(name, StringComparison.OrdinalIgnoreCase); at >= 0;
            at = tag.IndexOf(name, at + 1, StringComparison.OrdinalIgnoreCase))
        {
            // Only a whole name counts: looking for "color" passes over "bgcolor", and the check
            // for "=" passes over longer names.
            if (at > 0 && tag[at - 1] != ' ') continue;
            var rest = tag.AsSpan(at + name.Length).TrimStart(' ');
            if (!rest.StartsWith("=")) continue;
            rest = rest[1..].TrimStart(' ');
            if (rest.Length == 0 || rest[0] is not ('"' or '\'')) continue;
            // The value ends at the same kind of quote that opened it, so "It's" in double quotes
            // stays whole.
            int end = rest[1..].IndexOf(rest[0]);
            if (end >= 0) return rest.Slice(1, end).ToString();
        }
        return null;
    }

    // "&amp;" comes last, or "&amp;lt;" would turn into "<"
    static string Unescape(string text) => !text.Contains('&') ? text : text
        .Replace("&lt;", "<").Replace("&gt;", ">").Replace("&quot;", "\"").Replace("&apos;", "'")
        .Replace("&nbsp;", "\u00A0").Replace("&amp;", "&");
}

namespace Plumiver.Player;

/// <summary>Scrolling, and what scripts ask about lines and characters.</summary>
partial class TextField
{
    // the first line shown, from 1; and how far a line that is too long has moved left
    int scrollLine = 1;
    float scrollX;

    public int scrollV
    {
        get => scrollLine;
        set => Change(ref scrollLine, Math.Clamp(value, 1, maxScrollV));
    }

    // only typing scrolls sideways
    public int scrollH { get => 0; set { } }
    public int maxScrollH => 0;

    /// <summary>The last line shown.</summary>
    public int bottomScrollV { get { EnsureLayout(); return bottomLine; } }

    /// <summary>The first line to show so that the last ones fill the box.</summary>
    public int maxScrollV
    {
        get
        {
            EnsureLayout();
            int fitting = 0;
            for (float sum = 0; fitting < lines.Count; fitting++)
            {
                sum += lines[^(fitting + 1)].Height;
                if (sum > fieldH - 2 * Gutter) break;
            }
            return Math.Max(1, lines.Count - fitting + 1);
        }
    }

    float ScrollOffset => scrollLine >= 2 && scrollLine <= lines.Count ? lines[scrollLine - 1].Top - Gutter : 0;

    void ScrollToStart() => (scrollLine, scrollX) = (1, 0);

    int BottomLine()
    {
        int first = scrollLine - 1;
        for (int l = first + 1; l < lines.Count; l++)
            if (!ShowsWhole(l, first)) return l;
        return lines.Count;
    }

    // a box that was made to measure may fall a hair short
    bool ShowsWhole(int line, int first) => lines[line].Height + (lines[line].Top - lines[first].Top) + 2 * Gutter <= fieldH + 0.01;

    public string getLineText(int lineIndex = 0) => LineAt(lineIndex) is { } line ? chars[line.Start..line.End] : "";
    public int getLineLength(int lineIndex = 0) => getLineText(lineIndex).Length;

    public TextLineMetrics getLineMetrics(int lineIndex = 0) =>
        LineAt(lineIndex) is { } line ? new(line.StartX, line.Width, line.Height, line.Ascent, line.Descent) : new();

    Line? LineAt(int index)
    {
        EnsureLayout();
        return (uint)index < (uint)lines.Count ? lines[index] : null;
    }

    /// <summary>The box of a character that is shown, or null.</summary>
    public Rectangle? getCharBoundaries(int charIndex = 0)
    {
        EnsureLayout();
        int glyph = 0;
        for (int l = scrollLine - 1; l < bottomLine; l++)
        {
            var line = lines[l];
            if (charIndex >= line.Start && charIndex < line.End)
            {
                var g = Glyphs[glyph + charIndex - line.Start];
                return new(g.X, g.Baseline - g.Size, g.Advance, g.Size * 1.2f);
            }
            glyph += line.End - line.Start;
        }
        return null;
    }

    /// <summary>The character at a point of the box, or -1.</summary>
    public int getCharIndexAtPoint(double x = 0, double y = 0)
    {
        EnsureLayout();
        y += ScrollOffset;
        int glyph = 0;
        for (int l = scrollLine - 1; l < bottomLine; l++)
        {
            var line = lines[l];
            int length = line.End - line.Start;
            if (y >= line.Top && y < line.Top + line.Height)
            {
                for (int i = 0; i < length; i++)
                    if (x >= Glyphs[glyph + i].X && x < Glyphs[glyph + i].X + Glyphs[glyph + i].Advance) return line.Start + i;
                return -1;
            }
            glyph += length;
        }
        return -1;
    }
}

namespace Plumiver.Player;

/// <summary>A character where it is drawn, counted from the corner of the field's box.</summary>
public readonly record struct LaidGlyph(
    char C, float X, float Baseline, float Size, float Advance, string Font, bool Bold, bool Italic, bool Underline, uint Color);

/// <summary>Breaks the text into lines and places its characters, once after each change and only when someone looks.</summary>
partial class TextField
{
    /// <param name="End">The character after the last; a "\r" belongs to no line.</param>
    /// <param name="Width">Without the spaces at a wrapped end.</param>
    /// <param name="Top">In the box, before scrolling.</param>
    readonly record struct Line(int Start, int End, float Width, float Height, float Ascent, float Descent, float Top, float StartX);

    /// <summary>The height of a capital with two accents, in ems. Fonts measure their lines without any.</summary>
    const float TallestLetter = 1.3f;

    readonly List<Line> lines = [];
    readonly List<TextStyle> styles = [];
    float[] advances = [];
    bool layoutValid;
    float laidWidth, laidHeight;
    int bottomLine = 1;

    /// <summary>The characters of the lines that are shown.</summary>
    public List<LaidGlyph> Glyphs { get; } = [];

    /// <summary>How far the accents of the first line may rise above the box.</summary>
    public float Rise { get; private set; }

    public double FieldX { get { EnsureLayout(); return fieldX; } }
    public double FieldY { get { EnsureLayout(); return fieldY; } }
    public double FieldW { get { EnsureLayout(); return fieldW; } }
    public double FieldH { get { EnsureLayout(); return fieldH; } }

    public double textWidth { get { EnsureLayout(); return laidWidth; } }
    public double textHeight { get { EnsureLayout(); return laidHeight; } }
    public int numLines { get { EnsureLayout(); return lines.Count; } }

    public void EnsureLayout()
    {
        if (!layoutValid) LayOut();
    }

    /// <summary>A field that shows the same, whatever becomes of this one.</summary>
    internal TextField StillCopy()
    {
        EnsureLayout();
        var copy = new TextField
        {
            chars = chars, layoutValid = true,
            fieldX = fieldX, fieldY = fieldY, fieldW = fieldW, fieldH = fieldH,
            hasBackground = hasBackground, backgroundRgb = backgroundRgb, hasBorder = hasBorder, borderRgb = borderRgb, Rise = Rise,
        };
        copy.Glyphs.AddRange(Glyphs);
        return copy;
    }

    void LayOut()
    {
        layoutValid = true;
        string shown = masked ? new string('*', chars.Length) : chars;
        Measure(shown);

        lines.Clear();
        laidWidth = 0;
        for (int start = 0; ;)
        {
            int end = shown.IndexOf('\r', start);
            if (end < 0) end = shown.Length;
            LayOutParagraph(shown, start, end);
            if (end == shown.Length) break;
            start = end + 1;
        }

        laidHeight = TextHeight();
        FitBox();
        scrollLine = Math.Clamp(scrollLine, 1, lines.Count);
        PlaceGlyphs(shown);
    }

    void Measure(string shown)
    {
        styles.Clear();
        foreach (var run in runs) styles.Add(run.Format.Style());
        if (runs.Count == 0) styles.Add(defaultFormat.Style());

        if (advances.Length < shown.Length) advances = new float[Math.Max(shown.Length, advances.Length * 2)];
        var platform = Platform.Current;
        for (int i = 0, run = 0; i < shown.Length; i++)
        {
            run = RunAt(i, run);
            var style = styles[run];
            advances[i] = platform.GlyphAdvance(style.Font, style.Bold, style.Italic, style.Size, shown[i]);
            if (i > 0 && char.IsSurrogatePair(shown, i - 1) && IsSkinTone(char.ConvertToUtf32(shown, i - 1))) advances[i - 1] = 0;
        }
    }

    /// <summary>It colours the hand or face before it, which is painted without: shown by itself, it would be a brown square.</summary>
    internal static bool IsSkinTone(int code) => code is >= 0x1F3FB and <= 0x1F3FF;

    /// <summary>The run of a character, sought from an earlier one; past the end, the last.</summary>
    int RunAt(int index, int from = 0)
    {
        while (from < runs.Count - 1 && index >= runs[from].End) from++;
        return from;
    }

    void LayOutParagraph(string shown, int start, int paragraphEnd)
    {
        float available = (float)fieldW - 2 * Gutter;
        bool first = true;
        do
        {
            var style = styles[RunAt(start)];
            float left = style.LeftMargin + (first ? style.Indent : 0), room = available - left - style.RightMargin;
            var (end, measured) = BreakLine(shown, start, paragraphEnd, wraps ? room : float.MaxValue);

            float width = measured;
            if (end < paragraphEnd)
                for (int i = end - 1; i >= start && shown[i] == ' '; i--) width -= advances[i];

            float startX = left + Gutter;
            if (wraps || autoSizeMode == "none")
                startX += style.Align switch
                {
                    "center" => Math.Max(0, (room - width) / 2),
                    "right" => Math.Max(0, room - width),
                    _ => 0,
                };

            var (ascent, descent, leading) = LineMetrics(start, end);
            float top = lines.Count == 0 ? Gutter : lines[^1].Top + lines[^1].Height;
            lines.Add(new(start, end, width, ascent + descent + leading, ascent, descent, top, startX));
            laidWidth = Math.Max(laidWidth, left + measured + style.RightMargin);

            start = end;
            first = false;
        }
        while (start < paragraphEnd);
    }

    /// <summary>Where a line ends, and how wide it is up to there: after the last space, hyphen or tab that fits.</summary>
    (int End, float Width) BreakLine(string shown, int start, int end, float limit)
    {
        float width = 0, widthAtBreak = 0;
        int lastBreak = -1, run = RunAt(start);
        for (int i = start; i < end; i++)
        {
            run = RunAt(i, run);
            float next = width + advances[i] + styles[run].LetterSpacing;
            if (next > limit && i > start && !char.IsLowSurrogate(shown[i]))
                return lastBreak >= 0 ? (lastBreak, widthAtBreak) : (i, width);

            width = next;
            if (shown[i] is ' ' or '-' or '\t') (lastBreak, widthAtBreak) = (i + 1, width);
        }
        return (end, width);
    }

    /// <summary>The tallest of what stands on a line; an empty one is as high as its format.</summary>
    (float Ascent, float Descent, float Leading) LineMetrics(int start, int end)
    {
        float ascent = 0, descent = 0, leading = float.MinValue;
        int last = Math.Max(start, end - 1);
        for (int run = RunAt(Math.Min(start, Math.Max(0, chars.Length - 1))); run < styles.Count; run++)
        {
            var style = styles[run];
            var (up, down) = Platform.Current.FontMetrics(style.Font, style.Bold, style.Italic, style.Size);
            ascent = Math.Max(ascent, up);
            descent = Math.Max(descent, down);
            leading = Math.Max(leading, style.Leading);
            if (run >= runs.Count || runs[run].End > last) break;
        }
        return (ascent, descent, leading);
    }

    float TextHeight()
    {
        if (chars.Length == 0 && fieldType != "input") return 0;
        var last = lines[^1];
        if (last.Start == last.End && lines.Count > 1) last = lines[^2];
        return last.Top + last.Height - Gutter;
    }

    /// <summary>With <see cref="autoSize"/>, the box follows the text.</summary>
    void FitBox()
    {
        if (autoSizeMode == "none") return;
        if (!wraps)
        {
            double width = laidWidth + 2 * Gutter;
            fieldX += autoSizeMode switch { "center" => (fieldW - width) / 2, "right" => fieldW - width, _ => 0 };
            fieldW = width;
        }
        fieldH = laidHeight + 2 * Gutter;
    }

    void PlaceGlyphs(string shown)
    {
        Glyphs.Clear();
        Rise = 0;
        bottomLine = BottomLine();
        int run = 0;
        for (int l = scrollLine - 1; l < bottomLine; l++)
        {
            var line = lines[l];
            float x = line.StartX - scrollX, baseline = line.Top + line.Ascent - ScrollOffset;
            for (int i = line.Start; i < line.End; i++)
            {
                run = RunAt(i, run);
                var style = styles[run];
                Rise = Math.Max(Rise, TallestLetter * style.Size - baseline);
                Glyphs.Add(new(shown[i], x, baseline, style.Size, advances[i],
                    style.Font, style.Bold, style.Italic, style.Underline, style.Color));
                x += advances[i] + style.LetterSpacing;
            }
        }
    }

    public override double width
    {
        get { EnsureLayout(); return fieldW * scaleX; }
        set => Resize(ref fieldW, value, scaleX);
    }

    public override double height
    {
        get { EnsureLayout(); return fieldH * scaleY; }
        set => Resize(ref fieldH, value, scaleY);
    }

    void Resize(ref double size, double value, double scale) => Change(ref size, scale == 0 ? value : value / scale);

    public override void AddBounds(Matrix m, ref Box box, bool strokes)
    {
        EnsureLayout();
        box.Add(m, fieldX, fieldY, fieldX + fieldW, fieldY + fieldH);
    }

    public override bool HitsShape(double x, double y)
    {
        EnsureLayout();
        return x >= fieldX && y >= fieldY && x <= fieldX + fieldW && y <= fieldY + fieldH;
    }

    /// <summary>The character of a laid glyph. A rare one has two halves, and the index moves on to the second.</summary>
    internal int CharacterAt(ref int index)
    {
        char first = Glyphs[index].C;
        bool paired = index + 1 < Glyphs.Count && char.IsSurrogatePair(first, Glyphs[index + 1].C);
        return paired ? char.ConvertToUtf32(first, Glyphs[++index].C) : first;
    }
}

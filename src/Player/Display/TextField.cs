using System.Diagnostics.CodeAnalysis;

namespace Plumiver.Player;

/// <summary>
/// Text that scripts write, or that the player types. Breaks between paragraphs are "\r", whatever was written.
/// </summary>
[Script]
public partial class TextField : InteractiveObject
{
    /// <summary>Free space between the box and the text, on every side.</summary>
    const int Gutter = 2;

    string chars = "";
    TextFormat defaultFormat = TextFormat.Default();
    double fieldX, fieldY, fieldW = 100, fieldH = 100;

    string? fieldType = "dynamic", autoSizeMode = "none";
    bool wraps, manyLines, masked, hasBackground, hasBorder;
    uint backgroundRgb = 0xFFFFFF, borderRgb;

    public TextField() { }

    /// <summary>A field as the content describes it.</summary>
    public TextField(RigText record)
    {
        (fieldX, fieldY, fieldW, fieldH) = (record.XMin, record.YMin, record.XMax - record.XMin, record.YMax - record.YMin);
        (wraps, manyLines, masked) = (record.WordWrap, record.Multiline, record.Password);
        hasBorder = hasBackground = record.Border;
        fieldType = record.ReadOnly ? "dynamic" : "input";
        autoSizeMode = record.AutoSize ? "left" : "none";
        selectable = !record.NoSelect;
        embedFonts = record.UseOutlines;
        maxChars = record.MaxLength;
        defaultFormat = new(record.Font, record.FontHeight, record.Color & 0xFFFFFF, record.Bold, record.Italic, false,
            align: Alignments[record.Align & 3], leftMargin: record.LeftMargin, rightMargin: record.RightMargin,
            indent: record.Indent, leading: record.Leading);

        if (record.Text.Length == 0) return;
        if (record.Html) SetHtml(record.Text, fromFile: true);
        else SetPlain(record.Text);
    }

    static readonly string[] Alignments = ["left", "right", "center", "justify"];

    /// <summary>Grows with every change of what the field shows.</summary>
    public int Version { get; private set; }

    /// <summary>"input" lets the player type.</summary>
    public string? type { get => fieldType; set => Change(ref fieldType, value); }

    /// <summary>"none", or the side that stays in place while the box follows the text.</summary>
    [AllowNull]
    public string autoSize { get => autoSizeMode!; set => Change(ref autoSizeMode, value ?? "none"); }
    public bool wordWrap { get => wraps; set => Change(ref wraps, value); }
    public bool multiline { get => manyLines; set => Change(ref manyLines, value); }
    public bool displayAsPassword { get => masked; set => Change(ref masked, value); }
    public bool background { get => hasBackground; set => Change(ref hasBackground, value); }
    public bool border { get => hasBorder; set => Change(ref hasBorder, value); }
    public uint backgroundColor { get => backgroundRgb; set => Change(ref backgroundRgb, value); }
    public uint borderColor { get => borderRgb; set => Change(ref borderRgb, value); }

    /// <summary>The characters that may be typed, as "0-9a-f"; null lets all through, a leading "^" turns it round.</summary>
    public string? restrict;

    /// <summary>How many characters may be typed; 0 for any number.</summary>
    public int maxChars;

    // scripts set these, and nothing here reads them
    public bool selectable = true, embedFonts, mouseWheelEnabled = true, condenseWhite, alwaysShowSelection, useRichTextClipboard;
    public string? antiAliasType = "normal", gridFitType = "pixel";
    public double sharpness, thickness;
    public Value styleSheet = Value.Null;

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Invalidate();
    }

    void Invalidate()
    {
        layoutValid = false;
        Version++;
        MarkDirty();
    }

    public int length => chars.Length;

    public string text
    {
        get => chars;
        set
        {
            if (value == null) throw Throw.TypeError("Error #2007: Parameter text must be non-null.");
            SetPlain(value);
        }
    }

    void SetPlain(string value)
    {
        value = Breaks(value);
        caret = selBegin = selEnd = Math.Min(caret, value.Length);

        // counters write in every step: mostly the same text, and always in the same format
        var kept = runs is [var all] && all.Format.Style() == defaultFormat.Style() ? all.Format : null;
        if (value == chars && kept != null && (scrollLine, scrollX) == (1, 0)) return;

        chars = value;
        runs.Clear();
        runs.Add(new(0, chars.Length, kept ?? defaultFormat.Copy()));
        ScrollToStart();
        Invalidate();
    }

    static string Breaks(string text) => text.Contains('\n') ? text.Replace("\r\n", "\r").Replace('\n', '\r') : text;

    public void appendText(string? newText)
    {
        chars += Breaks(newText ?? "");
        if (runs.Count == 0) runs.Add(new(0, chars.Length, defaultFormat.Copy()));
        else runs[^1] = runs[^1] with { End = chars.Length };
        Invalidate();
    }

    public void replaceText(int beginIndex = 0, int endIndex = 0, string? newText = null)
    {
        int begin = Math.Clamp(beginIndex, 0, chars.Length);
        ReplaceRange(begin, Math.Clamp(endIndex, begin, chars.Length), (newText ?? "").Replace('\n', '\r'));
    }

    public void replaceSelectedText(string? value = null) => replaceText(selBegin, selEnd, value);

    /// <summary>Puts a text in the place of others. At the border of two formats it takes the first one's.</summary>
    void ReplaceRange(int begin, int end, string inserted)
    {
        chars = string.Concat(chars.AsSpan(0, begin), inserted, chars.AsSpan(end));
        int shift = inserted.Length - (end - begin);
        for (int i = 0; i < runs.Count; i++)
        {
            var run = runs[i];
            int from = run.Start >= end ? run.Start + shift : run.Start > begin ? begin : run.Start;
            int to = run.End >= end ? run.End + shift : run.End <= begin ? run.End : begin + inserted.Length;
            runs[i] = run with { Start = from, End = to };
        }

        if (runs.Count > 1) runs.RemoveAll(r => r.Start >= r.End);
        if (runs.Count == 0) runs.Add(new(0, 0, defaultFormat.Copy()));
        runs[0] = runs[0] with { Start = 0 };
        runs[^1] = runs[^1] with { End = chars.Length };
        KeepCaretInside();
        Invalidate();
    }

    void KeepCaretInside()
    {
        caret = Math.Min(caret, chars.Length);
        selBegin = Math.Min(selBegin, chars.Length);
        selEnd = Math.Min(selEnd, chars.Length);
    }
}

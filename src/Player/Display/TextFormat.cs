/*
 * Keeps the look of text as script values, where null means not set, and turns them into the typed
 * record that layout reads. Merge lays one format over another without letting null erase
 * anything, and Style fills the gaps that remain with fixed fallbacks. TextField gives its runs
 * copies of a default format and compares formats by their Style.
 */
namespace Plumiver.Player;

/// <summary>How characters look and stand; a property that is null is left to others.</summary>
[Script]
public partial class TextFormat(
    Value font = default, Value size = default, Value color = default, Value bold = default, Value italic = default,
    Value underline = default, Value url = default, Value target = default, Value align = default,
    Value leftMargin = default, Value rightMargin = default, Value indent = default, Value leading = default) : AsObject
{
    const string PlainFont = "Times New Roman";
    const int PlainSize = 12;

    /// <summary>
    /// On the right these names are the constructor's parameters; in the methods below they are the
    /// fields, so Copy and Style see later assignments.
    /// </summary>
    public Value font = Given(font), size = Given(size), color = Given(color);
    public Value bold = Given(bold), italic = Given(italic), underline = Given(underline);
    public Value url = Given(url), target = Given(target), align = Given(align);
    public Value leftMargin = Given(leftMargin), rightMargin = Given(rightMargin), indent = Given(indent), leading = Given(leading);
    public Value letterSpacing = Value.Null, kerning = Value.Null;

    // scripts set these, and nothing here reads them
    public Value blockIndent = Value.Null, bullet = Value.Null, display = Value.Null, tabStops = Value.Null;

    /// <summary>
    /// An argument left out arrives as undefined, but Take skips only exact null, so it is turned
    /// into null here.
    /// </summary>
    static Value Given(Value value) => value.IsUndefined ? Value.Null : value;

    internal static TextFormat Default() =>
        new(PlainFont, PlainSize, 0, false, false, false, align: "left", leftMargin: 0, rightMargin: 0, indent: 0, leading: 0);

    /// <summary>
    /// A property missing from both the arguments and the initializer would be lost whenever a run
    /// gets its copy.
    /// </summary>
    public TextFormat Copy() => new(font, size, color, bold, italic, underline, url, target, align, leftMargin, rightMargin, indent, leading)
    {
        letterSpacing = letterSpacing, kerning = kerning, blockIndent = blockIndent, bullet = bullet, display = display, tabStops = tabStops,
    };

    /// <summary>Takes over what the other sets.</summary>
    public void Merge(TextFormat other)
    {
        Take(ref font, other.font);
        Take(ref size, other.size);
        Take(ref color, other.color);
        Take(ref bold, other.bold);
        Take(ref italic, other.italic);
        Take(ref underline, other.underline);
        Take(ref align, other.align);
        Take(ref leftMargin, other.leftMargin);
        Take(ref rightMargin, other.rightMargin);
        Take(ref indent, other.indent);
        Take(ref leading, other.leading);
        Take(ref letterSpacing, other.letterSpacing);
        Take(ref kerning, other.kerning);
    }

    static void Take(ref Value mine, Value other)
    {
        // False and 0 count as set: merging a format with only bold = false into a bold one of
        // size 20 clears bold and keeps 20.
        if (!other.IsExactlyNull) mine = other;
    }

    internal uint Rgb => color.IsNothing ? 0 : color.UInt;
    float Size => Fl32(size, PlainSize);
    string FontName => font.IsExactlyNull ? PlainFont : font.ToString();

    /// <summary>The format as layout reads it, with every gap filled.</summary>
    internal TextStyle Style() => new(
        FontName, bold.Truth, italic.Truth, underline.Truth, Size, Rgb, align.IsExactlyNull ? "left" : align.ToString(),
        Fl32(leftMargin, 0), Fl32(rightMargin, 0), Fl32(indent, 0), Fl32(leading, 0), Fl32(letterSpacing, 0));

    static float Fl32(Value value, float otherwise) => value.IsNothing ? otherwise : (float)value.Number;
}

/// <summary>
/// Equality goes field by field, so letter spacing null and 0 give equal styles; TextField.SetPlain
/// relies on this to keep a run's format.
/// </summary>
readonly record struct TextStyle(
    string Font, bool Bold, bool Italic, bool Underline, float Size, uint Color, string Align,
    float LeftMargin, float RightMargin, float Indent, float Leading, float LetterSpacing);

/// <summary>The measures of one line of text.</summary>
[Script]
public partial class TextLineMetrics(
    double x = 0, double width = 0, double height = 0, double ascent = 0, double descent = 0, double leading = 0) : AsObject
{
    /// <summary>
    /// getLineMetrics passes no leading, so it stays 0 there, and a line index out of range yields
    /// zeros throughout.
    /// </summary>
    public double x = x, width = width, height = height, ascent = ascent, descent = descent, leading = leading;
}

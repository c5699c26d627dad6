/*
 * Turns the colour words of sketch strokes into colours. Read takes one suffix off the end and
 * calls itself on the rest, so the suffixes work from left to right: "pink+/5" is pink, mixed 45%
 * with white, then given alpha 127. What remains is a dye or a name from the table, and an unknown
 * word throws.
 */
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The palette of all sketches.</summary>
static class SketchColours
{
    /// <summary>
    /// Names and values must alternate, since the words are simply taken in pairs. A repeated name
    /// throws when the table is built.
    /// </summary>
    static readonly Dictionary<string, SKColor> named = """
        red F0566A  rose F2698F  pink FFA9C6  blush FFD6E2  peach FFC9A8  orange FFA24C  amber F08A24  yellow FFDD66  gold F5B83D
        cream FFF3D6  white FFFFFF  lime B5E06B  green 6CC67C  pine 3E9B6B  mint A6E8CF  teal 4FC0BC  sky 9AD8FA  glass E2F6FF
        blue 5C9BF0  navy 45489A  lilac C9B2F5  purple 9468D9  plum 8A3C7C  wine B8305A  tan E3B177  brown B0743F  cocoa 74462F
        silver DFE4F0  grey B4B8CF  slate 6A6F92  ink 3A2C4E  coral FF8F7E  oak F2BB88  wood C98B62  steel 7F9BC9  mist A9AED0
        jade 7CCB9E  sand F7DFA8  coal 565070
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Chunk(2)
        .ToDictionary(pair => pair[0], pair => SKColor.Parse(pair[1]));

    public static readonly SKColor Shade = SKColor.Parse("#247A2C6E"), Darkest = SKColor.Parse("#3A1F3F");

    /// <summary>A colour as a stroke names it; "coat", "trim" and "mark" stand for the dyes.</summary>
    public static SKColor Read(string word, SKColor[] dyes) => word switch
    {
        [.. var colour, '/', var tenths] => Read(colour, dyes).WithAlpha((byte)((tenths - '0') * 255 / 10)),
        [.. var colour, '+'] => Mix(Read(colour, dyes), SKColors.White, 0.45f),
        [.. var colour, '-'] => Deepened(Read(colour, dyes), 1.5f, 0.93f),
        "coat" => dyes[0],
        "trim" => dyes[1],
        "mark" => dyes[2],
        _ => named.TryGetValue(word, out var colour) ? colour : throw new InvalidDataException($"There is no colour \"{word}\""),
    };

    /// <summary>
    /// A share of 0 gives the first colour and 1 the second, but the alpha is the first one's
    /// throughout.
    /// </summary>
    public static SKColor Mix(SKColor from, SKColor to, float share)
    {
        // The difference is an int, so it may be negative; a share from 0 to 1 keeps the result
        // within a byte.
        byte Between(byte a, byte b) => (byte)(a + (b - a) * share);
        return new(Between(from.Red, to.Red), Between(from.Green, to.Green), Between(from.Blue, to.Blue), from.Alpha);
    }

    /// <summary>Darker and richer, leaning to violet as shadows do; plain black would turn pastels muddy.</summary>
    public static SKColor Deepened(SKColor colour, float gamma, float brightness)
    {
        // The power darkens middle values and leaves 0 and 255 alone; the brightness then lowers
        // everything, green the most. With 1.5 and 0.93, a grey of 128 becomes 84, 82, 84.
        byte Channel(byte value, float lean) => (byte)(255 * MathF.Pow(value / 255f, gamma) * MathF.Pow(brightness, lean));
        return new(Channel(colour.Red, 1), Channel(colour.Green, 1.3f), Channel(colour.Blue, 0.9f), colour.Alpha);
    }
}

/*
 * Writes script values as a tag byte followed by their content, and reads them back. Put and Get
 * choose by type or tag and call themselves for the elements of arrays and objects, passing the
 * depth along. Lengths, counts, name numbers and most numbers go through PutVarint and ReadVarint.
 * Reading uses up the instance's budget of values, which is shared by all calls to Get, so each
 * code needs a new instance; writing leaves it alone.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>Script values in few bytes: a tag, then small numbers in groups of seven bits, colours in three bytes, usual names in one.</summary>
/// <param name="mostValues">How many it reads in all: a byte becomes an object, and a small code unpacks to millions of bytes.</param>
sealed partial class TaggedValues(long mostValues = long.MaxValue)
{
    /// <summary>
    /// The numbers of these tags are written into codes, so the order is fixed and a new tag can
    /// only go at the end.
    /// </summary>
    enum Tag { Null, False, True, Whole, Negative, Tenths, Double, Text, UpperColour, LowerColour, Array, Object }

    const int Deepest = 12, MostElements = 100_000, LongestVarint = 8;
    const double WholeLimit = 4_294_967_296, TenthsLimit = 100_000_000;

    /// <summary>A code holds these names by their place in the list, so the order must never change.</summary>
    static readonly string[] UsualNames = (
        "x y angle size width height flipX flipY both left right id base parts linked name r sx sy kx ky cat w h format " +
        "category index asset style colors paint follow anchors fit cx cy space nativeValue alpha order mode hue sat light ink rules").Split(' ');

    // ---- writing ----

    [Names("gpvPut")]
    public void Put(ByteArray bytes, Value value, int depth = 0)
    {
        // The same bound as in Get, so nesting that is written can also be read.
        if (depth > Deepest) throw Throw.Error("слишком глубокие настройки");

        if (value.IsNothing) Begin(bytes, Tag.Null);
        else if (value.IsBool) Begin(bytes, value.Truth ? Tag.True : Tag.False);
        else if (value.IsNumeric) PutNumber(bytes, value.Number);
        else if (value.IsText) PutText(bytes, value.ToString());
        else if (value.Is(out AsArray? list))
        {
            PutVarint(Begin(bytes, Tag.Array), list.Count);
            foreach (var element in list) Put(bytes, element, depth + 1);
        }
        else PutObject(bytes, value.Object!, depth);
    }

    static ByteArray Begin(ByteArray bytes, Tag tag)
    {
        bytes.writeByte((int)tag);
        return bytes;
    }

    void PutNumber(ByteArray bytes, double number)
    {
        // Takes the shortest form that gives the number back. 2.5 has 25 tenths, stored as 50;
        // -1.5 has -15, stored as 29, so the lowest bit carries the sign. Whole numbers from 2^32
        // up, NaN and the infinities go out as doubles. Negative zero becomes plain 0.
        double size = Math.Abs(number), tenths = Math.Floor(number * 10 + 0.5);
        if (double.IsInteger(number) && size < WholeLimit) PutVarint(Begin(bytes, number >= 0 ? Tag.Whole : Tag.Negative), size);
        else if (size < TenthsLimit && number == tenths / 10) PutVarint(Begin(bytes, Tag.Tenths), tenths >= 0 ? 2 * tenths : -1 - 2 * tenths);
        else Begin(bytes, Tag.Double).writeDouble(number);
    }

    void PutText(ByteArray bytes, string text)
    {
        // The tag keeps the case of the digits, so the same text comes back. "0x112233" has no
        // letters and counts as upper case; "0xFf8800" mixes both and stays plain text.
        if (!Colour().IsMatch(text)) PutPlainText(Begin(bytes, Tag.Text), text);
        else Begin(bytes, text.AsSpan().ContainsAnyInRange('a', 'f') ? Tag.LowerColour : Tag.UpperColour).WriteAll(Convert.FromHexString(text[2..]));
    }

    void PutObject(ByteArray bytes, AsObject members, int depth)
    {
        var names = members.MemberKeys();
        PutVarint(Begin(bytes, Tag.Object), names.Count);
        foreach (string name in names)
        {
            // a name that the list lacks has the number 0, and is written out
            int key = Array.IndexOf(UsualNames, name) + 1;
            PutVarint(bytes, key);
            if (key == 0) PutPlainText(bytes, name);
            Put(bytes, members[name], depth + 1);
        }
    }

    [Names("gpvVar")]
    public void PutVarint(ByteArray bytes, double number)
    {
        // The number must be whole and not negative. Seven bits go out at a time, lowest first,
        // and 128 marks that more follow: 300 becomes 172, 2.
        ulong rest = (ulong)number;
        for (; rest > 127; rest >>= 7) bytes.writeByte((int)(rest & 127 | 128));
        bytes.writeByte((int)rest);
    }

    [Names("gpvText")]
    public void PutPlainText(ByteArray bytes, string text)
    {
        PutVarint(bytes, Encoding.UTF8.GetByteCount(text));
        bytes.writeUTFBytes(text);
    }

    public static void WritePrint(ByteArray bytes, ulong print)
    {
        bytes.writeUnsignedInt((uint)(print >> 32));
        bytes.writeUnsignedInt((uint)print);
    }

    // ---- reading ----

    [Names("gpvGet")]
    public Value Get(ByteArray bytes, int depth = 0)
    {
        if (depth > Deepest) throw Refusal.Damaged;
        // Every value costs one, containers and their elements alike.
        return mostValues-- > 0 ? Get((Tag)bytes.readUnsignedByte(), bytes, depth) : throw Refusal.TooManySettings;
    }

    /// <summary>
    /// Tenths undo the doubling: an even 50 gives 2.5, an odd 29 gives -(29 + 1) / 2 / 10 = -1.5.
    /// </summary>
    Value Get(Tag tag, ByteArray bytes, int depth) => tag switch
    {
        Tag.Null => Value.Null,
        Tag.False => false,
        Tag.True => true,
        Tag.Whole => ReadVarint(bytes),
        Tag.Negative => -ReadVarint(bytes),
        Tag.Tenths => ReadVarint(bytes) is var zigzag && zigzag % 2 == 0 ? zigzag / 2 / 10 : -(zigzag + 1) / 2 / 10,
        Tag.Double => bytes.readDouble(),
        Tag.Text => ReadText(bytes),
        Tag.UpperColour => ReadColour(bytes, upper: true),
        Tag.LowerColour => ReadColour(bytes, upper: false),
        Tag.Array => GetArray(bytes, depth),
        Tag.Object => GetObject(bytes, depth),
        _ => throw Refusal.Damaged,
    };

    AsArray GetArray(ByteArray bytes, int depth)
    {
        var list = new AsArray();
        for (int left = Count(bytes, MostElements); left > 0; left--) list.push(Get(bytes, depth + 1));
        return list;
    }

    AsPlain GetObject(ByteArray bytes, int depth)
    {
        var members = new AsPlain();
        for (int left = Count(bytes, MostElements); left > 0; left--)
        {
            int key = Count(bytes, UsualNames.Length);
            // The name is read before the value, as the bytes have it, because C# evaluates the
            // index first.
            members[key == 0 ? ReadText(bytes) : UsualNames[key - 1]] = Get(bytes, depth + 1);
        }
        return members;
    }

    /// <summary>
    /// Compares while the count is still a double, so the cast can't overflow.
    /// </summary>
    public int Count(ByteArray bytes, int most) => ReadVarint(bytes) is var count && count <= most ? (int)count : throw Refusal.Damaged;

    [Names("gpvReadVar")]
    public double ReadVarint(ByteArray bytes)
    {
        ulong number = 0;
        for (int i = 0; i < LongestVarint; i++)
        {
            ulong next = bytes.readUnsignedByte();
            // Puts each group above the earlier ones: 172, 2 gives 44 + 2 * 128 = 300. Eight
            // groups make 56 bits at most; a number that goes on after them is refused.
            number |= (next & 127) << 7 * i;
            if (next < 128) return number;
        }
        throw Refusal.Damaged;
    }

    /// <summary>
    /// The length counts UTF-8 bytes, not characters, and is checked against what is left before
    /// anything is read.
    /// </summary>
    [Names("gpvReadText")]
    public string ReadText(ByteArray bytes) =>
        ReadVarint(bytes) is var length && length <= bytes.bytesAvailable ? bytes.readUTFBytes((uint)length) : throw Throw.Error("код обрезан");

    [Names("gpvReadColor")]
    public string ReadColour(ByteArray bytes, bool upper) =>
        "0x" + (bytes.readUnsignedByte() << 16 | bytes.readUnsignedShort()).ToString(upper ? "X6" : "x6");

    /// <summary>
    /// The left operand is evaluated first, which matches the high half that WritePrint puts in
    /// front.
    /// </summary>
    public static ulong ReadPrint(ByteArray bytes) => (ulong)bytes.readUnsignedInt() << 32 | bytes.readUnsignedInt();

    /// <summary>
    /// Ends in \z because $ would also accept a line break after the digits, which the conversion
    /// from hex would then fail on.
    /// </summary>
    [GeneratedRegex(@"^0x([0-9A-F]{6}|[0-9a-f]{6})\z")]
    private static partial Regex Colour();
}

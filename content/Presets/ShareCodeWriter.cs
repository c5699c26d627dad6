/*
 * Packs a character's attributes, settings, picture and placement into bytes, compresses them and
 * turns them into text that can be pasted. Write sets the order of the parts, and Put writes each
 * JSON value as a tag followed by its content, calling itself for arrays and objects. Nothing in
 * the stream names the parts, so a reader depends on exactly this order, on the counts in front
 * and on the tag numbers.
 */
using System.Buffers.Binary;
using System.Buffers.Text;
using System.Globalization;
using System.IO.Compression;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Plumiver.Game;
namespace Plumiver.Content;

/// <summary>Writes a "PV4-" share code of a character who wears one picture and has no pose of their own.</summary>
static class ShareCodeWriter
{
    const byte Version = 1, WithPictures = 1, Carried = 1;

    /// <summary>
    /// The numbers are part of the format: Whole is 3, Text 7, Colour 8 and Object 11. A tag put in
    /// between would shift those after it.
    /// </summary>
    enum Tag : byte { Null, False, True, Whole, Double = 6, Text, Colour, Array = 10, Object }

    public static string Write(JsonArray attributes, (int Number, JsonNode Value)[] settings, JsonObject picture, byte[] png, JsonObject placement)
    {
        var packed = new MemoryStream();
        // The block must end before packed is read: closing the writer makes the compressor write
        // its last bytes. ToArray still works on the closed stream.
        using (var body = new BinaryWriter(new ZLibStream(packed, CompressionLevel.SmallestSize)))
        {
            body.Write([Version, WithPictures]);

            // Counts take seven bits per byte, lowest first: 300 becomes AC 02.
            body.Write7BitEncodedInt(attributes.Count);
            foreach (var value in attributes) Put(body, value);

            body.Write7BitEncodedInt(settings.Length);
            foreach (var (number, value) in settings)
            {
                body.Write7BitEncodedInt(number);
                Put(body, value);
            }

            body.Write7BitEncodedInt(1);
            Put(body, picture);
            PutBigEndian(body, Fingerprint(png));
            body.Write(Carried);
            body.Write7BitEncodedInt(png.Length);
            body.Write(png);

            // A JSON node can have only one parent, so placement must not belong to another node,
            // and it stays in this array afterwards.
            Put(body, new JsonArray(placement));
            Put(body, null);    // the pose
        }
        return "PV4-" + Base64Url.EncodeToString(packed.ToArray());
    }

    /// <summary>What tells a player's game that it has this picture already.</summary>
    public static ulong Fingerprint(ReadOnlySpan<byte> bytes)
    {
        ulong a = 7, b = 13;
        foreach (byte v in bytes) (a, b) = ((a * 31 + v) % 2_147_483_647, (b * 131 + v + 7) % 4_294_967_291);
        // The first sum fills the upper half and the second the lower. A single byte 1 gives a =
        // 218 and b = 1711; with its length added, a is 8137.
        return (a + (ulong)bytes.Length * 7919) % 2_147_483_647 << 32 | b;
    }

    static void Put(BinaryWriter body, JsonNode? value)
    {
        void Begin(Tag tag) => body.Write((byte)tag);

        switch (value?.GetValueKind())
        {
            case null: Begin(Tag.Null); break;
            case JsonValueKind.False: Begin(Tag.False); break;
            case JsonValueKind.True: Begin(Tag.True); break;

            // Negative numbers, fractions and anything above 4,294,967,295 fail here and are
            // written as doubles.
            case JsonValueKind.Number when uint.TryParse(value.ToJsonString(), out uint whole):
                Begin(Tag.Whole);
                body.Write7BitEncodedInt64(whole);
                break;
            case JsonValueKind.Number:
                Begin(Tag.Double);
                PutBigEndian(body, BitConverter.DoubleToUInt64Bits(double.Parse(value.ToJsonString(), CultureInfo.InvariantCulture)));
                break;

            // "0x1A2B3C" shrinks to three bytes. With small letters it doesn't match and stays
            // text.
            case JsonValueKind.String when Regex.IsMatch((string)value!, "^0x[0-9A-F]{6}$"):
                Begin(Tag.Colour);
                body.Write(Convert.FromHexString(((string)value!)[2..]));
                break;
            case JsonValueKind.String:
                Begin(Tag.Text);
                body.Write((string)value!);
                break;

            case JsonValueKind.Array:
                Begin(Tag.Array);
                body.Write7BitEncodedInt(value.AsArray().Count);
                foreach (var element in value.AsArray()) Put(body, element);
                break;
            default:
                Begin(Tag.Object);
                body.Write7BitEncodedInt(value.AsObject().Count);
                foreach (var (name, member) in value.AsObject())
                {
                    // a name that the list lacks has the number 0, and is written out
                    int key = Array.IndexOf(FeatureTables.GPV_KEYS, name) + 1;
                    // The third name in the list is written as 3, so reordering GPV_KEYS changes
                    // what the numbers refer to.
                    body.Write7BitEncodedInt(key);
                    if (key == 0) body.Write(name);
                    Put(body, member);
                }
                break;
        }
    }

    /// <summary>
    /// BinaryWriter puts the lowest byte first, hence the reversal.
    /// </summary>
    static void PutBigEndian(BinaryWriter body, ulong bits) => body.Write(BinaryPrimitives.ReverseEndianness(bits));
}

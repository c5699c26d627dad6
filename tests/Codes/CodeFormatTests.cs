/*
 * Checks the byte formats of share codes, including what the readers must refuse and with which
 * message. HandMade builds codes of all four versions independently of the game's writers, so a
 * mistake shared by writer and reader can't hide itself. Its JSON helpers for characters,
 * pictures, placements and poses are put into Old or Third, which pack and wrap them, while Fourth
 * takes raw bytes. The tests then cover single values, finding a code in a message, a table of
 * refusals, all presets, and the size limit for pictures.
 */
using System.Buffers.Text;
using System.Text;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Codes made byte by byte, without the game's writers.</summary>
static class HandMade
{
    /// <summary>The attributes of a new character as JSON, with some of them replaced.</summary>
    public static string Native(params (string Name, string Json)[] changed) => "[" + string.Join(',', Payload.Fields.Select(attribute =>
        changed.FirstOrDefault(c => c.Name == attribute.Name).Json ?? (attribute.IsColour ? "\"0x12AB9F\"" : JSON.stringify(attribute.Start)))) + "]";

    /// <summary>
    /// Versions 1 and 2 hold the same JSON, whose own version field stays 1; only version 2
    /// compresses it. The defaults make a complete and otherwise empty code, so a test supplies
    /// just the member it wants to change or break.
    /// </summary>
    public static string Old(int version, string? native = null, string extra = "{}", string assets = "[]", string assign = "[]", string pose = "null")
    {
        byte[] json = Encoding.UTF8.GetBytes(
            $$"""{"version":1,"native":{{native ?? Native()}},"extra":{{extra}},"assets":{{assets}},"assign":{{assign}},"pose":{{pose}}}""");
        return Wrapped(version, version == 2 ? Packed(json) : json);
    }

    /// <summary>
    /// Puts a length of four bytes, high byte first, before the packed data: 300 bytes give 0, 0,
    /// 1, 44. The two upper bytes are fixed at zero, so the packed data must stay below 65,536
    /// bytes. The extra bytes go behind the counted part and serve to test for trailing data.
    /// </summary>
    public static string Third(string json, params byte[] after)
    {
        byte[] packed = Packed(Encoding.UTF8.GetBytes(json));
        return Wrapped(3, [0, 0, (byte)(packed.Length >> 8), (byte)packed.Length, .. packed, .. after]);
    }

    /// <summary>
    /// Has no checksum field in its text, unlike the other versions, and uses the URL alphabet of
    /// Base64.
    /// </summary>
    public static string Fourth(params byte[] body) => "PV4-" + Base64Url.EncodeToString(Packed(body));

    /// <summary>
    /// Computes Adler-32 over the bytes before Base64 and writes b, then a, as eight hex digits.
    /// For the bytes 1 and 2, a goes 1, 2, 4 and b goes 0, 2, 6, so version 1 gives
    /// PV1-00060004-AQI=.
    /// </summary>
    public static string Wrapped(int version, byte[] bytes)
    {
        uint a = 1, b = 0;
        foreach (byte next in bytes) b = (b + (a = (a + next) % 65521)) % 65521;
        return $"PV{version}-{b:x4}{a:x4}-{Convert.ToBase64String(bytes)}";
    }

    public static byte[] Packed(byte[] bytes)
    {
        var packed = new MemoryStream();
        // The compressor must be closed before the bytes are taken, as it writes its last block
        // and checksum only then. Closing it also closes the MemoryStream, whose ToArray still
        // works afterwards.
        using (var stream = new System.IO.Compression.ZLibStream(packed, System.IO.Compression.CompressionLevel.Fastest)) stream.Write(bytes);
        return packed.ToArray();
    }

    public static byte[] Png(int side = 8, uint colour = 0xFF008080)
    {
        using var bitmap = new SkiaSharp.SKBitmap(side, side);
        bitmap.Erase(new(colour));
        return bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>
    /// The stated width is the larger of width and side. The defaults therefore agree with the PNG,
    /// side 600 gives a width of 600, and width 9 claims one pixel more than the picture has.
    /// </summary>
    public static string Hat(int width = 8, int category = 18, int side = 8, uint colour = 0xFF008080) =>
        $$"""{"cat":{{category}},"name":"hat","w":{{Math.Max(width, side)}},"h":{{side}},"png":"{{Convert.ToBase64String(Png(side, colour))}}"}""";

    /// <summary>Only its header tells of that size.</summary>
    public static string HugeHat(int side)
    {
        byte[] png = Png();
        // In a PNG the width starts at byte 16 and the height at byte 20, after the signature and
        // the length and type of the first chunk. Both are stored high byte first.
        foreach (int at in (int[])[16, 20]) System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(png.AsSpan(at), side);
        return $$"""{"cat":18,"name":"hat","w":{{side}},"h":{{side}},"png":"{{Convert.ToBase64String(png)}}"}""";
    }

    /// <summary>
    /// Asset 0 means the first entry in the code's list of pictures. The category is a text here,
    /// while the picture's own cat is a number.
    /// </summary>
    public static string Placed(string style = "{}", string category = "18") => $$"""{"category":"{{category}}","index":0,"asset":0,"style":{{style}}}""";

    /// <summary>
    /// The more argument is inserted straight after the name, so it has to bring its own leading
    /// comma. The spaces between the closing braces are needed, since four in a row would not
    /// compile in this kind of string.
    /// </summary>
    public static string Pose(string head, string more = "") => $$"""{"base":2,"linked":true,"name":"Wave"{{more}},"parts":{"head":{{head}} } }""";
}

public class CodeFormatTests
{
    /// <summary>
    /// The cases lie where the encoding changes form. For -300 a tag is followed by 300 in groups
    /// of seven bits, low group first: AC 02. Colours in upper or lower case take three bytes after
    /// different tags, while one in mixed case is stored as text, because the spelling has to
    /// survive.
    /// </summary>
    [Theory]
    [InlineData("0.5", "050A"), InlineData("-0.5", "0509"), InlineData("7", "0307"), InlineData("-300", "04AC02")]
    [InlineData("2.25", "064002000000000000"), InlineData("4294967296", "0641F0000000000000")]
    [InlineData("\"0x00FF00\"", "0800FF00"), InlineData("\"0x00ff00\"", "0900FF00"), InlineData("\"0xAbCdEf\"", "07083078416243644566")]
    [InlineData("""{"rules":[true,null],"q":false}""", "0B022E0A02020000017101")]
    public void A_value_has_its_bytes_and_comes_back(string json, string hex)
    {
        var tagged = new TaggedValues();
        var bytes = new ByteArray();
        tagged.Put(bytes, JSON.parse(json));
        Assert.Equal(hex, Convert.ToHexString(bytes.ToBytes()));

        // Writing leaves the position at the end, so it must be set back before reading.
        bytes.position = 0;
        Assert.Equal(json, JSON.stringify(tagged.Get(bytes)));
    }

    [Fact]
    public void A_code_is_found_in_a_message_and_across_its_lines()
    {
        // Without its padding the code ends in an ordinary Base64 character, so Locate must find
        // the end from what follows it.
        string third = HandMade.Third($"[{HandMade.Native()},{{}},[],[],null]").TrimEnd('=');
        foreach (string code in new[] { third, CompactCode.Write(CodeText.Read(third, _ => null), withPictures: true) })
        {
            // Pieces of seven characters put breaks inside the code, and the result must come back
            // without them. Some messages also hold a false start such as "PV4-code", which must
            // not be taken for the real one.
            string lines = string.Join("\r\n ", code.Chunk(7).Select(line => new string(line)));
            foreach (string message in new[] { $" {code}\n", $"Смотри: {code} from Mira 2", $"look {lines}, привет", $"my PV4-code, or PV4-{code}", $"a PV3-code: {lines}" })
                Assert.Equal(code, CodeText.Locate(message));
        }
    }

    static (string Code, string Reason)[] Refused()
    {
        // These helpers keep the rest of a code valid and spoil one part, so the expected reason
        // shows which check refused it.
        string whole = HandMade.Old(1), hat = $"[{HandMade.Hat()}]", placed = HandMade.Placed();
        string With(string name, string json) => HandMade.Old(1, HandMade.Native((name, json)));
        string Third(string extra, params byte[] after) => HandMade.Third($"[{HandMade.Native()},{extra},[],[],null]", after);
        string Worn(string placements) => HandMade.Old(2, assets: hat, assign: $"[{placements}]");
        // Serves as a picture entry without image data in the compact rows below; its letter A is
        // the name that the messages quote.
        byte[] named = [11, 1, 16, 7, 1, (byte)'A', 1, 2, 3, 4, 5, 6, 7, 8];

        // The reasons are the exact texts shown to the player. Cutting nine characters off a whole
        // code makes its checksum fail, 201 pictures are refused for their count, and nine lists
        // of 65,536 values, 589,824 in all, are too many settings. In the last row four unknown
        // pictures give three names and "ещё 1", as the message lists no more than three.
        return
        [
            ("hello", "формат кода не распознан"),
            (whole[..^9], "код повреждён или скопирован не полностью"),
            (HandMade.Wrapped(3, [0, 0, 0, 9, 1, 2]), "неверная длина настроек"),
            (Third("{}", 0), "лишние данные в коде"),
            (Third("""{"01":"0x000000"}"""), "неверная подгонка"),
            (Third("""{"62":"0x000000"}"""), "неверная подгонка"),
            (Third("""{"27":5}"""), "неверная подгонка"),
            (Third("""{"27":{"both":{"x":"far"}}}"""), "неверная подгонка"),
            (HandMade.Old(1, "[1]"), "неполный персонаж"),
            (With("hat", "true"), "поле персонажа повреждено: hat"),
            (With("hat", "\"1\""), "неверный тип: hat"),
            (With("hat", "-1"), "неверное значение: hat"),
            (With("fronthair", "999"), "номер детали вне диапазона: fronthair"),
            (With("blush", "11"), "номер детали вне диапазона: blush"),
            (With("stance", "1001"), "значение вне диапазона: stance"),
            (HandMade.Old(1, pose: HandMade.Pose("""{"x":0,"y":0}""")), "неверные координаты позы"),
            (HandMade.Old(1, pose: HandMade.Pose("""{"x":0,"y":0,"r":0,"sx":3.01}""")), "недопустимая трансформация позы"),
            (HandMade.Old(1, pose: HandMade.Pose("{}", ",\"constructor\":1")), "неверная пользовательская поза"),
            (HandMade.Old(2, assets: $"[{HandMade.Hat(width: 9)}]"), "размер PNG не совпадает"),
            (HandMade.Old(2, assets: $"[{HandMade.Hat(category: 28)}]"), "неверный PNG"),
            (HandMade.Old(2, assets: $"[{string.Join(',', Enumerable.Repeat(HandMade.Hat(), 201))}]"), "неподдерживаемый состав кода"),
            (HandMade.Old(2, assets: $"[{HandMade.HugeHat(10_001)},{HandMade.HugeHat(10_000)}]"), "неверный PNG"),
            (Worn(HandMade.Placed(category: "bg")), "неверное назначение PNG"),
            (Worn(HandMade.Placed("""{"colors":[null]}""")), "неверное назначение PNG"),
            (Worn($"{placed},{placed}"), "повторное назначение PNG"),
            (HandMade.Fourth(2, 1), "код из более новой версии игры"),
            (HandMade.Fourth(1, 1, 1, 7, 9, 65), "код обрезан"),
            (HandMade.Fourth(1, 1, 2, 0), "код скопирован не полностью"),
            (HandMade.Fourth(1, 1, 0, 2, 5, 0, 5, 0, 0, 0, 0), "код повреждён"),
            (HandMade.Fourth([1, 1, 0, 0, 1, .. named, 1, 1, 9, 0, 0]), "код повреждён"),
            (HandMade.Fourth(1, 1, 0, 0, 0, 0, 0, 0), "лишние данные в коде"),
            (HandMade.Fourth([1, 1, 9, .. Enumerable.Repeat<byte[]>([10, 0x80, 0x80, 4, .. new byte[1 << 16]], 9).SelectMany(b => b)]), "слишком много настроек"),
            (HandMade.Fourth([1, 0, 0, 0, 4, .. named, 0, .. named, 0, .. named, 0, .. named, 0, 0, 0]),
                "в коде только номера картинок, а у вас таких нет: «A», «A», «A» и ещё 1. Попросите у друга код «С картинками»."),
        ];
    }

    [Fact]
    public void A_wrong_code_is_refused_with_its_reason()
    {
        using var game = TestGame.AtHome();
        var codes = MainTimeline.Current.Features!.Codes;
        // Assert.All runs through the whole table and reports all rows that fail, not just the
        // first.
        Assert.All(Refused(), row => Assert.Equal(row.Reason, Assert.Throws<AsThrow>(() => codes.Read(row.Code)).Reason()));
    }

    [Fact]
    public void Every_preset_comes_through_its_code()
    {
        using var game = TestGame.AtHome();
        var (timeline, codes) = (MainTimeline.Current, MainTimeline.Current.Features!.Codes);
        int presets = 0;
        foreach (int number in Enumerable.Range(1, 750).Where(number => Presets.Find(number) != null))
        {
            game["pickpreset"] = number;
            game.Call("presetgo");
            // Even numbers go through the compact code and odd ones through JSON, so both writers
            // are tried with several hundred presets. Reading doesn't apply the code, so slot 1
            // still holds the original for the comparison.
            var read = codes.Read(number % 2 == 0 ? codes.Export(1, withPics: true) : codes.ExportJson(1)).Character;
            Assert.Equal(CharacterRecord.All.Select(a => timeline.Slot(1)[a]), CharacterRecord.All.Select(a => read[a]));
            presets++;
        }
        // 119 presets up to number 119 and 600 from 151 to 750 make 719. The count would expose a
        // loop that skipped some of them.
        Assert.Equal(719, presets);
    }

    [Fact]
    public void The_writer_makes_no_code_that_is_too_long_for_the_readers()
    {
        // Random bytes don't shrink when packed. At 3000 bytes below the limit the picture must
        // still pass CheckSize, which would throw here, yet the compact writer has to refuse it
        // instead of making a code that can't be read back.
        byte[] noise = new byte[Payload.MostPictureBytes - 3000];
        new Random(1).NextBytes(noise);
        var payload = new Payload([], new AsPlain(), [new(18, "hat", "PNG", 1, 1, noise)], [], Value.Null);
        JsonCode.CheckSize(payload);
        Assert.Equal("картинки больше 24 МБ, уменьшите их", Assert.Throws<AsThrow>(() => CompactCode.Write(payload, withPictures: true)).Reason());
    }
}

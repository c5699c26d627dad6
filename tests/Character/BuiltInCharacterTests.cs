/*
 * Checks the character that comes with the game in both its forms: the everyday data must fill a
 * slot and draw, and the festive share code must survive being read and written again with its hat
 * picture inside.
 */
using System.Buffers.Text;
using System.IO.Compression;
using System.Text.Json.Nodes;
using Plumiver.Game;
using SkiaSharp;

namespace Plumiver.Tests;

public class BuiltInCharacterTests
{
    [Fact]
    public void Its_values_fit_a_slot_and_can_be_drawn()
    {
        var data = JsonNode.Parse(BuiltInCharacter.EverydayData)!;
        // The values carry no names; each belongs to the attribute at its place in ordinal order.
        // Zip stops silently at the shorter list, so the counts are compared first.
        var attributes = CharacterRecord.All.OrderBy(a => a.Name, StringComparer.Ordinal).ToArray();
        Assert.Equal(attributes.Length, data[0]!.AsArray().Count);
        Assert.Equal(22, data[1]!.AsObject().Count);

        using var game = TestGame.AtHome();
        foreach (var (attribute, value) in attributes.Zip(data[0]!.AsArray()))
        {
            if (attribute.Name.Contains("color")) Assert.Matches("^0x[0-9A-F]{6}$", (string)value!);
            game[attribute.Key(1)] = value!.AsValue().TryGetValue(out int number) ? number : (string)value!;
        }
        game.Call("updatechar");
        Assert.Equal("quennolt", game["namex1"].ToString());

        using var card = SKBitmap.Decode(BuiltInCharacter.CardPicture);
        Assert.Equal((184, 280), (card.Width, card.Height));
    }

    [Fact]
    public void Its_share_code_carries_the_hat_under_its_fingerprint()
    {
        // Pins the fingerprint to a known value, since codes carry it.
        Assert.Equal(0x000503c801d962acUL, CompactCode.Fingerprint("abc"u8));

        string code = CompactCode.Write(CodeText.Read(BuiltInCharacter.FestiveCode, _ => null), withPictures: true);
        Assert.Matches("^PV4-[A-Za-z0-9_-]+$", code);
        var unpacked = new MemoryStream();
        // Skips the four characters of "PV4-"; the rest is Base64Url text of zlib data.
        new ZLibStream(new MemoryStream(Base64Url.DecodeFromChars(code.AsSpan(4))), CompressionMode.Decompress).CopyTo(unpacked);
        var body = unpacked.ToArray().AsSpan();
        Assert.Equal([1, 1, 94], body[..3].ToArray());    // version, with pictures, attributes

        // Starts one byte before "PNG", at the first byte of the signature, and ends 8 after the
        // start of "IEND": four letters and a four-byte checksum.
        var png = body[(body.IndexOf("PNG\r\n"u8) - 1)..(body.LastIndexOf("IEND"u8) + 8)];
        using var hat = SKBitmap.Decode(png);
        Assert.Equal((1280, 1280), (hat.Width, hat.Height));
        Assert.True(body.IndexOf(Convert.FromHexString($"{CompactCode.Fingerprint(png):x16}")) > 0);
    }
}

using System.Buffers.Text;
using System.IO.Compression;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The largest share code there can be, made and checked. That may take twice as long as packing and base64 alone.</summary>
static class CodeBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;

        // the header of a PNG of one pixel, and noise: nothing here decodes it
        byte[] png = new byte[Payload.MostPictureBytes - 20_000];
        new Random(1).NextBytes(png);
        Convert.FromHexString("89504E470D0A1A0A0000000D494844520000000100000001").CopyTo(png, 0);
        var hat = game.Pictures.NewAsset(18, "hat", "PNG", 1, 1, new ByteArray(png));
        game.Pictures.Add(hat);
        game.Pictures.Assign(hat.Id, 18, PictureKeys.OnCharacter(1, 18), 0);

        var codes = game.Features!.Codes;
        double ours = Measure.Time("a code of 24 MB made and checked", () => codes.Read(codes.Export(1, withPics: true)));
        double plain = Measure.Time("for comparison: ZLibStream and Base64Url, there and back", () =>
        {
            var packed = new MemoryStream();
            using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal)) zlib.Write(png);
            string text = Base64Url.EncodeToString(packed.ToArray());
            new ZLibStream(new MemoryStream(Base64Url.DecodeFromChars(text)), CompressionMode.Decompress).CopyTo(new MemoryStream());
        });
        Console.WriteLine($"  {ours / plain:0.00} times");
    }
}

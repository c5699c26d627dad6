/*
 * Times recolouring, PSD reading, SVG reading and PSD export. Recolouring, PSD reading and export
 * go through Compare, which sets the median beside that of a reference; the SVG steps only print
 * their own times. Painting draws the bitmap for the first two, Pixels turns it into ARGB values,
 * and PackedPsd packs those into the RLE file to be read. Inputs are built ahead of the timed
 * actions, the random ones from a fixed seed, so that runs can be compared. Export works on the
 * figure of a running game, which Run starts halfway.
 */
using System.Buffers.Binary;
using System.Text;
using Plumiver.Game;
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Bench;

/// <summary>Reading, recolouring and exporting pictures, each beside the plainest way to touch as many pixels.</summary>
static class PictureFilesBench
{
    static void Run()
    {
        Recolour();
        ReadPsd();
        using var played = new PlayedGame();
        RefuseSvg();
        ReadCrowdedSvgs();
        Export(played);
    }

    /// <summary>
    /// Divides the two medians, ours first: 6 ms beside 4 ms prints 1.50.
    /// </summary>
    static void Compare(string name, Action ours, string reference, Action theirs)
    {
        double ratio = Measure.Time(name, ours) / Measure.Time("  for comparison: " + reference, theirs);
        Console.WriteLine($"  {"  so it costs",-60} {ratio,10:0.00} times as much");
    }

    /// <summary>Shaded discs with outlines on a clear ground, as a player might paint them.</summary>
    static SKBitmap Painting(int side)
    {
        var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = side / 200f, Color = 0xFF201018 };
        canvas.Clear();
        var random = new Random(1);
        for (int i = 0; i < 60; i++)
        {
            var centre = new SKPoint(random.Next(side), random.Next(side));
            // Discs 0, 5, 10 and so on take the blue pair, 12 of the 60, and the others the red
            // one.
            SKColor[] shades = i % 5 == 0 ? [0xFF80B0F0, 0xFF4070D0] : [0xFFF08090, 0xFFC04050];
            using var shading = SKShader.CreateRadialGradient(centre, side / 8f, shades, SKShaderTileMode.Clamp);
            using var fill = new SKPaint { IsAntialias = true, Shader = shading };
            canvas.DrawCircle(centre, side / 8f, fill);
            canvas.DrawCircle(centre, side / 8f, line);
        }
        return bitmap;
    }

    /// <summary>
    /// An SKColor casts to 0xAARRGGBB, the layout on which the shifts in PackedPsd rely.
    /// </summary>
    static DecodedImage Pixels(SKBitmap bitmap) => new(bitmap.Width, bitmap.Height, Array.ConvertAll(bitmap.Pixels, pixel => (uint)pixel));

    static void Recolour()
    {
        using var painting = Painting(2048);
        var source = Pixels(painting);
        // Anchors and tables are made once out here, so that the timing covers Apply alone.
        var recolouring = new ItemRecolouring(Anchors.Find(source), new(0x40B060, 0xF0D040, 0x003010));
        var tables = new MixTables();

        using var image = SKImage.FromBitmap(painting);
        using var matrix = SKColorFilter.CreateColorMatrix(
            [0.2f, 0.7f, 0.1f, 0, 0, 0.7f, 0.2f, 0.1f, 0, 0, 0.1f, 0.2f, 0.7f, 0, 0, 0, 0, 0, 1, 0]);
        // Src replaces the target's pixels instead of blending, so what the new bitmap held before
        // doesn't matter.
        using var paint = new SKPaint { ColorFilter = matrix, BlendMode = SKBlendMode.Src };
        Compare("2048 x 2048 pixels recoloured", () => recolouring.Apply(source, tables), "SkiaSharp's colour matrix", () =>
        {
            using var target = new SKBitmap(painting.Info);
            using var canvas = new SKCanvas(target);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
        });
    }

    static void ReadPsd()
    {
        using var painting = Painting(4000);
        byte[] psd = PackedPsd(Pixels(painting)), png = painting.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        Compare("a PSD of 4000 x 4000 pixels read, RLE", () => PsdReader.Read(psd),
            "the same as PNG by SkiaSharp", () => SKBitmap.Decode(png).Dispose());
    }

    /// <summary>
    /// Builds a PSD with nothing but its merged picture: header, a 16-bit byte count for each row,
    /// then the packed rows. All rows of one channel come before those of the next, hence 4 *
    /// Height rows.
    /// </summary>
    static byte[] PackedPsd(DecodedImage image)
    {
        const int LongestPacket = 128;
        List<byte> packed = [];
        var counts = new byte[4 * image.Height * 2];
        var row = new byte[image.Width];
        for (int i = 0; i < 4 * image.Height; i++)
        {
            int start = packed.Count;
            // The channel is i / Height: 0 to 3 give the shifts 16, 8, 0 and, from -8 & 31, 24,
            // which is red, green, blue, alpha. At a height of 4000, i = 8001 is row 1 of blue.
            PsdWriter.Plane(image.Argb.AsSpan(i % image.Height * image.Width, image.Width), (16 - i / image.Height * 8) & 31, row);
            for (ReadOnlySpan<byte> rest = row; !rest.IsEmpty;)
            {
                var next = rest[..Math.Min(LongestPacket, rest.Length)];
                // The answer is -1 when the whole slice has one value, and then all of it is the
                // run.
                int length = next.IndexOfAnyExcept(next[0]) is >= 0 and var run ? run : next.Length;
                // A run is stored as 1 - length and its value: length 3 gives the byte 254, length
                // 128 gives 129.
                if (length >= 3) packed.AddRange((byte)(1 - length), next[0]);
                else
                {
                    while (length < next.Length && !(next[length..] is [var a, var b, var c, ..] && a == b && b == c)) length++;
                    // Other bytes are stored as length - 1 and the bytes themselves, up to where
                    // three equal ones begin: 1 2 2 5 5 5 becomes 2 1 2 2, then 254 5.
                    packed.AddRange([(byte)(length - 1), .. next[..length]]);
                }
                rest = rest[length..];
            }
            // The count must fit 16 bits; 4000 pixels without any run take 4000 + 32 bytes.
            BinaryPrimitives.WriteUInt16BigEndian(counts.AsSpan(2 * i), (ushort)(packed.Count - start));
        }
        // Height comes before width. The 24 zero digits are the four-byte lengths of three empty
        // sections, and the last 0001 says that the rows are RLE.
        var header = Convert.FromHexString($"3842505300010000000000000004{image.Height:X8}{image.Width:X8}00080003{0:X24}0001");
        return [.. header, .. counts, .. packed];
    }

    static void RefuseSvg()
    {
        // Each level uses the one below ten times: id 1 stands for 10 rectangles, id 2 for 100, id
        // 23 for 10^23, in a short text.
        string levels = string.Concat(Enumerable.Range(0, 23).Select(i =>
            $"<g id='{i + 1}'>{string.Concat(Enumerable.Repeat($"<use href='#{i}'/>", 10))}</g>"));
        byte[] nested = Svg($"<defs><rect id='0' width='1' height='1'/>{levels}</defs><use href='#23'/>");
        byte[] letters = Svg($"<g transform='{new string('a', 100_000)}'/>");

        Measure.Time("an SVG with 100,000 letters in a transform", () => SvgReader.Read(letters));
        Measure.Time("an SVG that asks for 10^23 elements, until it is refused", () =>
        {
            try
            {
                SvgReader.Read(nested);
            }
            catch (AsThrow)
            {
                // that is what is measured
            }
        });

    }

    static byte[] Svg(string content, int side = 100) => Encoding.UTF8.GetBytes($"<svg width='{side}' height='{side}'>{content}</svg>");

    /// <summary>Close to the most that is accepted.</summary>
    static void ReadCrowdedSvgs()
    {
        const int Side = 1000;
        var random = new Random(1);
        byte[] scribble = Svg($"<path d='M0 0{Many(42_000, () => $"C{Place(100)} {Place(100)} {Place(100)}")}'/>", Side);
        byte[] strokes = Svg($"<g stroke='red' stroke-width='16'>{Many(99_000, () => $"<path d='M{Place(Side)}h9'/>")}</g>", Side);
        Measure.Time("an SVG with one path of 42,000 curves", () => SvgReader.Read(scribble));
        Measure.Time("an SVG of 99,000 wide strokes", () => SvgReader.Read(strokes));

        string Place(int within) => $"{random.Next(within)} {random.Next(within)}";
        static string Many(int count, Func<string> part) => string.Concat(Enumerable.Range(0, count).Select(_ => part()));
    }

    static void Export(PlayedGame played)
    {
        played.Timeline.gotoAndStop("home");
        played.Step(30);
        var features = played.Timeline.Features!;
        var figure = played.Timeline.Rig;
        // This capture gives the sizes for the label and the reference canvas, and has to come
        // before the mapping is read from Progress.
        var size = features.Capture.Capture(figure);
        var mapping = features.Capture.Progress["mapping"];
        var place = new Matrix(mapping[0].Number, 0, 0, mapping[3].Number, mapping[4].Number, mapping[5].Number);

        // Each timed run captures the figure again, so the time is that of capturing and writing
        // together.
        Compare($"a PSD of {size.Layers.Count} layers, {size.Width} x {size.Height}", () => PsdWriter.Write(features.Capture.Capture(figure)),
            "the whole figure drawn once", () => new BitmapData(size.Width, size.Height, true, 0).draw(figure, place, smoothing: true));
    }
}

/*
 * Collects the PNG and JPEG pictures embedded in a document, then puts them as bitmaps into the
 * sprites that show them. Add reads only the size from a file's header and adds it to a running
 * total, which must stay within DecodedImage.MostPixels. Decode comes after the last Add, because
 * it derives one reduction for all pictures from that total. An element drawn several times is
 * measured and decoded once, and its sprites share the pixels.
 */
using System.Buffers.Binary;

namespace Plumiver.Game;

/// <summary>The pictures that an SVG file carries. None is decoded before all are measured: together they must fit the memory.</summary>
sealed class SvgImages
{
    const double MostDecoded = 16 << 20;

    sealed record Embedded(byte[] File, List<Sprite> Holders);

    readonly Dictionary<SvgElement, Embedded> waiting = [];
    double pixels;

    /// <summary>Notes that a sprite is to show the picture of an image element.</summary>
    public void Add(Sprite holder, SvgElement element)
    {
        // FileOf also adds to the total, so it must run only for an element not met before.
        if (!waiting.TryGetValue(element, out var image)) waiting[element] = image = new(FileOf(element["href"]), []);
        image.Holders.Add(holder);
    }

    byte[] FileOf(string address)
    {
        if (!address.StartsWith("data:image/png;base64,") && !address.StartsWith("data:image/jpeg;base64,"))
            throw Throw.Error("SVG: картинки должны быть встроены (base64 PNG/JPEG)");

        var file = Base64Text.Decode(address.AsSpan(address.IndexOf(',') + 1));
        // The first bytes decide, not the type in the address: a JPEG declared as PNG is measured
        // as a JPEG.
        pixels += file switch
        {
            [137, 80, 78, 71, ..] => PngPixels(file),
            [0xFF, 0xD8, _, _, ..] => JpegPixels(file),
            _ => throw Throw.Error("SVG: разрешены только PNG/JPEG, не SWF"),
        };
        return pixels <= DecodedImage.MostPixels ? file : throw Throw.Error(Base64Text.TooLarge);
    }

    static AsThrow Damaged() => Throw.Error("Повреждённая картинка SVG");

    /// <summary>
    /// The cast comes before the product, which could overflow an int.
    /// </summary>
    static double PngPixels(byte[] file) => PngReader.Signature(file) && PngReader.Int32At(file, 12) == PngReader.IHDR && PngReader.CanHold(file)
        ? (double)PngReader.Int32At(file, 16) * PngReader.Int32At(file, 20)
        : throw Damaged();

    // segments of a marker and a length follow each other, up to the one that begins the frame
    static double JpegPixels(ReadOnlySpan<byte> file)
    {
        // Nine bytes reach just to the end of the width in a frame header: marker 2, length 2,
        // precision 1, height 2, width 2. A file that ends sooner leaves the loop and counts as
        // damaged.
        for (var rest = file[2..]; rest is [0xFF, var marker, _, _, _, _, _, _, _, ..];)
        {
            if (marker is >= 0xC0 and <= 0xC3 or 0xC9 or 0xCA) return (double)U16(rest[5..]) * U16(rest[7..]);
            // The length counts its own two bytes but not the marker, so a length of 16 moves on
            // by 18. A second 0xFF is only filling, passed one byte at a time.
            rest = rest[(marker == 0xFF ? 1 : Math.Min(rest.Length, 2 + U16(rest[2..])))..];
        }
        throw Damaged();

        static int U16(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16BigEndian(bytes);
    }

    /// <summary>Puts the pictures into their sprites, each in the middle of its box.</summary>
    public void Decode()
    {
        // together they may have more pixels than any drawing shows
        double detail = Math.Min(1, Math.Sqrt(MostDecoded / pixels));
        // The detail applies to sides, hence the root: a total of four times MostDecoded gives
        // 0.5.
        foreach (var (element, (file, holders)) in waiting)
        {
            var (copy, fullWidth, fullHeight) = Read(file, detail);
            double width = element.Number("width", fullWidth), height = element.Number("height", fullHeight);
            double x = width / fullWidth, y = height / fullHeight;
            // The smaller factor fits the whole picture in: 200 by 100 in a box of 100 by 100 gets
            // 0.5, and is moved down by 25.
            if (element["preserveAspectRatio"] != "none") x = y = Math.Min(x, y);

            // The scale counts from the reduced copy, so that it covers the same area as the full
            // picture would.
            var place = new Matrix(x * fullWidth / copy.W, 0, 0, y * fullHeight / copy.H, (width - x * fullWidth) / 2, (height - y * fullHeight) / 2);
            place.translate(element.Number("x"), element.Number("y"));
            foreach (var holder in holders) holder.addChild(new Bitmap(copy, smoothing: true)).SetMatrixFromScript(place);
        }
        waiting.Clear();
    }

    static (BitmapData Copy, int FullWidth, int FullHeight) Read(byte[] file, double detail)
    {
        try
        {
            using ImageRows rows = (ImageRows?)PngRows.Open(new MemoryStream(file)) ?? JpegRows.Open(new MemoryStream(file)) ?? throw Damaged();
            var copy = new Reduction(rows.Width, rows.Height, (int)Math.Ceiling(detail * Math.Max(rows.Width, rows.Height)));
            var row = new uint[rows.Width];
            for (int y = 0; y < rows.Height; y++)
            {
                rows.Read(row);
                copy.Add(row);
            }
            return (BitmapData.Of(copy.Copy), rows.Width, rows.Height);
        }
        catch (Exception damage) when (damage is InvalidDataException or EndOfStreamException)
        {
            // A file can pass the measuring by its header and still prove broken or cut short
            // here.
            throw Damaged();
        }
    }
}

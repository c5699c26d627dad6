using System.Buffers.Binary;

namespace Plumiver.Game;

/// <summary>The pictures that an SVG file carries. None is decoded before all are measured: together they must fit the memory.</summary>
sealed class SvgImages
{
    sealed record Embedded(byte[] File, List<Sprite> Holders);

    readonly Dictionary<SvgElement, Embedded> waiting = [];
    double pixels;

    /// <summary>Notes that a sprite is to show the picture of an image element.</summary>
    public void Add(Sprite holder, SvgElement element)
    {
        if (!waiting.TryGetValue(element, out var image)) waiting[element] = image = new(FileOf(element["href"]), []);
        image.Holders.Add(holder);
    }

    byte[] FileOf(string address)
    {
        if (!address.StartsWith("data:image/png;base64,") && !address.StartsWith("data:image/jpeg;base64,"))
            throw Throw.Error("SVG: картинки должны быть встроены (base64 PNG/JPEG)");

        var file = Base64Text.Decode(address.AsSpan(address.IndexOf(',') + 1));
        pixels += file switch
        {
            [137, 80, 78, 71, ..] => PngPixels(file),
            [0xFF, 0xD8, _, _, ..] => JpegPixels(file),
            _ => throw Throw.Error("SVG: разрешены только PNG/JPEG, не SWF"),
        };
        return pixels <= DecodedImage.MostPixels ? file : throw Throw.Error(Base64Text.TooLarge);
    }

    static AsThrow Damaged() => Throw.Error("Повреждённая картинка SVG");

    static double PngPixels(byte[] file) => PngReader.Signature(file) && PngReader.Int32At(file, 12) == PngReader.IHDR && PngReader.CanHold(file)
        ? (double)PngReader.Int32At(file, 16) * PngReader.Int32At(file, 20)
        : throw Damaged();

    // segments of a marker and a length follow each other, up to the one that begins the frame
    static double JpegPixels(ReadOnlySpan<byte> file)
    {
        for (var rest = file[2..]; rest is [0xFF, var marker, _, _, _, _, _, _, _, ..];)
        {
            if (marker is >= 0xC0 and <= 0xC3 or 0xC9 or 0xCA) return (double)U16(rest[5..]) * U16(rest[7..]);
            rest = rest[(marker == 0xFF ? 1 : Math.Min(rest.Length, 2 + U16(rest[2..])))..];
        }
        throw Damaged();

        static int U16(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16BigEndian(bytes);
    }

    /// <summary>Puts the pictures into their sprites, each in the middle of its box.</summary>
    public void Decode()
    {
        foreach (var (element, (file, holders)) in waiting)
        {
            var bitmap = BitmapData.Of(Platform.Current.DecodeImage(file) ?? throw Damaged());
            double width = element.Number("width", bitmap.W), height = element.Number("height", bitmap.H);
            double x = width / bitmap.W, y = height / bitmap.H;
            if (element["preserveAspectRatio"] != "none") x = y = Math.Min(x, y);

            var place = new Matrix(x, 0, 0, y, (width - x * bitmap.W) / 2, (height - y * bitmap.H) / 2);
            place.translate(element.Number("x"), element.Number("y"));
            foreach (var holder in holders) holder.addChild(new Bitmap(bitmap, smoothing: true)).SetMatrixFromScript(place);
        }
        waiting.Clear();
    }
}

using System.Text;

namespace Plumiver.Game;

/// <summary>
/// Turns an SVG file into a bitmap. It takes still drawings that need nothing from outside; all else is refused with a
/// script error for the player.
/// </summary>
static class SvgReader
{
    /// <summary>A drawing is enlarged, up to so many times, until its longest side has so many pixels.</summary>
    const double MostEnlargement = 4, WantedSide = 4096;

    const double PixelsPerInch = 96;

    static readonly (string Unit, double PerInch)[] Units = [("in", 1), ("cm", 2.54), ("mm", 25.4), ("pt", 72), ("pc", 6)];

    public static BitmapData Read(ReadOnlySpan<byte> file)
    {
        var rows = Open(file);
        var bitmap = new BitmapData(rows.Width, rows.Height, true, 0);
        for (int y = 0; y < rows.Height; y++) rows.Read(bitmap.Px.AsSpan(y * rows.Width, rows.Width));
        return bitmap;
    }

    public static SvgRows Open(ReadOnlySpan<byte> file)
    {
        var root = Parse(file);
        var viewBox = SvgSyntax.NumbersIn(root["viewBox"]) is [var left, var top, var wide, var high]
            ? new Rectangle(left, top, wide, high)
            : null;
        double width = Side(root["width"], viewBox?.width), height = Side(root["height"], viewBox?.height);
        if (!(width >= 1 && height >= 1 && width * height <= DecodedImage.MostPixels))
            throw Throw.Error("SVG: слишком большой размер документа");

        var document = new SvgDocument(root);
        var drawing = new Sprite();
        drawing.addChild(document.Build(root, new(), depth: 0));
        var place = viewBox == null ? new() : Fit(viewBox, width, height, root["preserveAspectRatio"]);
        document.Images.Decode();

        double scale = Math.Clamp(WantedSide / Math.Max(width, height), 1, MostEnlargement);
        int columns = (int)(width * scale + 0.5), rows = (int)(height * scale + 0.5);
        place.scale(columns / width, rows / height);
        return new(drawing, place, columns, rows);
    }

    static SvgElement Parse(ReadOnlySpan<byte> file)
    {
        string text = Encoding.UTF8.GetString(file).TrimStart('\uFEFF');
        if (text.Contains("<!DOCTYPE", StringComparison.OrdinalIgnoreCase) || text.Contains("<!ENTITY", StringComparison.OrdinalIgnoreCase))
            throw Throw.Error("DTD/ENTITY в SVG запрещены");

        // once parsed, each element takes a kilobyte, whether it is drawn or not
        if (text.AsSpan().Count('<') - text.AsSpan().Count("</") > 4 * SvgDocument.MostElements) throw SvgDocument.TooComplex();

        var root = new XML(text).Node;
        return root.LocalName == "svg" ? new(root) : throw Throw.Error("Это не SVG");
    }

    /// <summary>The document's width or height. Without a view box the drawing is measured in pixels, so the unit matters.</summary>
    static double Side(string length, double? ofViewBox)
    {
        double side = SvgSyntax.Number(length, ofViewBox ?? 0);
        if (ofViewBox == null && Array.Find(Units, known => length.TrimEnd().EndsWith(known.Unit)) is (not null, var perInch))
            side = Math.Round(side * PixelsPerInch / perInch, 6);
        return Math.Ceiling(side);
    }

    /// <summary>From the view box to the middle of the document.</summary>
    static Matrix Fit(Rectangle box, double width, double height, string aspect)
    {
        if (box.width <= 0 || box.height <= 0) throw Throw.Error("Неверный viewBox SVG");

        double x = width / box.width, y = height / box.height;
        if (aspect != "none") x = y = aspect.Contains("slice") ? Math.Max(x, y) : Math.Min(x, y);
        return new(x, 0, 0, y, (width - box.width * x) / 2 - x * box.x, (height - box.height * y) / 2 - y * box.y);
    }
}

/// <summary>The rows of a drawing, which is painted in bands: a large document must not take more memory than another picture.</summary>
/// <param name="place">From the drawing to pixels.</param>
sealed class SvgRows(Sprite drawing, Matrix place, int width, int height) : ImageRows(width, height)
{
    const int BandPixels = 16 << 20;

    DecodedImage? band;
    int top, next;

    public override void Read(Span<uint> row)
    {
        if (band == null || next == top + band.Height)
        {
            (top, band) = (next, null);
            var moved = place.clone();
            moved.translate(0, -top);
            band = ExactPainter.Draw(drawing, moved, Width, Math.Clamp(BandPixels / Width, 1, Height - top)) ?? throw SvgDocument.TooComplex();
        }
        band.Argb.AsSpan((next++ - top) * Width, Width).CopyTo(row);
    }
}

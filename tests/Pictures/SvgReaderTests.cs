/*
 * Hands small SVG texts to SvgReader.Read and checks the pixels of the bitmap, or the message of
 * the AsThrow with which a drawing is refused. The constructor gives each test a fresh world whose
 * platform decodes real pictures and paints glyphs as plain squares, so that positions in text can
 * be worked out by hand. Svg wraps the content in a root element, by default of 100 by 100 units;
 * that is read at four times the size, so a point in the drawing lies at four times its
 * coordinates in the bitmap. The later tests hold the limits on work and memory and try damaged
 * files.
 */
using System.Diagnostics;
using System.Text;
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class SvgReaderTests
{
    /// <summary>
    /// Words are alpha, red, green, blue from the top byte down; a pixel that nothing has painted
    /// is 0.
    /// </summary>
    const uint Black = 0xFF000000, Red = 0xFFFF0000, Blue = 0xFF0000FF, Clear = 0;
    const string Whole = "width='100' height='100'";

    /// <summary>Decodes as the host does. Every glyph is a square of one em.</summary>
    sealed class ReadingPlatform : PlainPlatform
    {
        public override DecodedImage? DecodeImage(byte[] file)
        {
            // Null tells the reader that the file could not be decoded, which it turns into a
            // refusal of the drawing.
            if (Shell.Decode(file) is not { } image) return null;

            var argb = new uint[image.Width * image.Height];
            // The decoder's pixels have red and blue the other way round from the words that
            // BitmapData uses. Without the swap a red picture would read back as blue.
            PixelWords.SwapRedBlue(PixelWords.Of(image.Pixels), argb);
            return new(image.Width, image.Height, argb);
        }

        /// <summary>
        /// A full em for each character: at size 20 the second letter starts at x 20 and ends at
        /// 40.
        /// </summary>
        public override float GlyphAdvance(string family, bool bold, bool italic, float size, char c) => size;

        /// <summary>
        /// The square is opaque and reaches from the baseline up by its whole size, so text at y 20
        /// with size 20 covers 0 to 20.
        /// </summary>
        public override GlyphFace.Painted? PaintGlyph(in LaidGlyph glyph, int code, int size) =>
            new([.. Enumerable.Repeat((byte)255, size * size * 4)], size, size, 0, -size);
    }

    public SvgReaderTests()
    {
        // The platform belongs to the current world, so the reset has to come first; the other way
        // round it would discard the platform.
        World.Reset();
        World.Current.Platform = new ReadingPlatform();
    }

    static string Svg(string content, string size = Whole) => $"<svg xmlns:xlink='x' {size}>{content}</svg>";
    static BitmapData Read(string text) => SvgReader.Read(Encoding.UTF8.GetBytes(text));
    /// <summary>
    /// Assert.Throws wants exactly AsThrow, so a failure of another kind inside the reader is not
    /// mistaken for a refusal.
    /// </summary>
    static string Refusal(string text) => Assert.Throws<AsThrow>(() => Read(text)).Value["message"].Text!;
    static string Image(byte[] png, string place = "") => $"<image {place} xlink:href='data:image/png;base64,{Convert.ToBase64String(png)}'/>";

    /// <summary>
    /// Enlargement is fourfold unless the longer side would pass 4096: 1500 by 10 is scaled by
    /// 4096/1500, which gives 27 for the height. A drawing already beyond that, 40000 wide, keeps
    /// its size. Without a view box units are converted, 25.4mm being 96 pixels and 36pt 48; the
    /// last row has one, and comes out as four times the bare 10 and 5.
    /// </summary>
    [Theory]
    [InlineData("width='200' height='100%'", 800, 400)]
    [InlineData("width='1500' height='10'", 4096, 27)]
    [InlineData("width='40000' height='2'", 40000, 2)]
    [InlineData("viewBox='0 0 50 25'", 200, 100)]
    [InlineData("width='25.4mm' height='36pt'", 384, 192)]
    [InlineData("width='10mm' height='5mm' viewBox='0 0 2 1'", 40, 20)]
    public void A_drawing_is_enlarged_up_to_four_times(string size, int width, int height)
    {
        // Starts with a byte order mark, which must be skipped. The rectangle is larger than any
        // size in the rows, so a single pixel that is not black shows a wrong scale.
        var bitmap = Read("\uFEFF" + Svg("<rect width='99999' height='999'/>", size));
        Assert.Equal((width, height), (bitmap.W, bitmap.H));
        Assert.DoesNotContain(bitmap.Px, pixel => pixel != Black);
    }

    [Theory]
    [InlineData("", 0, 100, 200, 200)]
    [InlineData("xMidYMid slice", 0, 0, 200, 400)]
    [InlineData("none", 0, 0, 200, 400)]
    public void The_view_box_is_centred(string aspect, double x, double y, double width, double height)
    {
        var bitmap = Read(Svg("<rect x='10' width='50' height='50'/>", $"{Whole} viewBox='10 0 100 50' preserveAspectRatio='{aspect}'"));
        // The mask keeps only the alpha, so this is the box of opaque pixels. By default the view
        // box of 100 by 50 is scaled by 4 and gets 100 empty pixels above; "slice" scales by 8 and
        // cuts 200 off at the left; "none" scales by 4 across and 8 down.
        Assert.Equal(new Rectangle(x, y, width, height).toString(), bitmap.getColorBoundsRect(Black, Black).toString());
    }

    /// <summary>Each row has a point that shows a colour, and one that stays clear.</summary>
    [Theory]
    // style, attribute, rule, parent
    [InlineData("<g fill='blue'><rect style='fill: red' fill='green' width='50' height='50'/></g>", 5, 5, Red, 55, 5)]
    [InlineData("<style><![CDATA[.a{fill:red} rect.a{fill:blue}]]></style><rect class='b a' width='50' height='50'/>", 5, 5, Red, 55, 5)]
    [InlineData("<style>#i, .a{fill:red} rect{fill:blue}</style><rect id='i' width='50' height='50'/>", 5, 5, Blue, 55, 5)]
    // winding
    [InlineData("<path d='M0 0h60v60h-60zM40 40h40v40h-40z'/>", 50, 50, Black, 70, 10)]
    [InlineData("<path fill-rule='evenodd' d='M0 0h60v60h-60zM40 40h40v40h-40z'/>", 70, 70, Black, 50, 50)]
    // joins and caps
    [InlineData("<path fill='none' stroke='red' stroke-width='20' d='M20 80V20H80'/>", 11, 11, Red, 82, 20)]
    [InlineData("<path fill='none' stroke='red' stroke-width='20' stroke-linejoin='round' d='M20 80V20H80'/>", 14, 14, Red, 12, 12)]
    [InlineData("<path stroke='red' stroke-width='20' stroke-linecap='round' d='M50 50z'/>", 58, 50, Red, 58, 58)]
    // a curve that turns back is round there; a line is cut off, unless its joins are round
    [InlineData("<path fill='none' stroke='red' stroke-width='20' d='M20 80C20 0 20 0 20 80'/>", 20, 12, Red, 12, 12)]
    [InlineData("<path fill='none' stroke='red' stroke-width='20' d='M20 80V20V80'/>", 20, 22, Red, 20, 18)]
    [InlineData("<path fill='none' stroke='red' stroke-width='20' stroke-linejoin='round' d='M80 20H20H80'/>", 12, 20, Red, 12, 12)]
    [InlineData("<rect x='20' y='20' width='60' height='60' fill='none' stroke='red' stroke-width='20'/>", 11, 11, Red, 50, 50)]
    [InlineData("<path stroke='transparent' stroke-width='20' d='M0 0h50v50z'/><path stroke='red' stroke-width='0' d='M0 20h9'/>", 49, 20, Black, 5, 20)]
    // definitions show where they are used, and a clip path cuts by its shape
    [InlineData("<clipPath id='c'><circle cx='50' cy='50' r='50' fill='none'/></clipPath><rect clip-path='url(#c)' fill='red' " + Whole + "/>", 50, 2, Red, 9, 9)]
    [InlineData("<symbol id='s'><rect width='9' height='9'/></symbol><use xlink:href='#s' x='20' transform='scale(2)' fill='red'/>", 45, 15, Red, 5, 5)]
    [InlineData("<text y='20' font-size='20' fill='red'>a<tspan>b</tspan></text>", 35, 10, Red, 50, 10)]
    [InlineData("<g opacity='0.5'><rect width='50' height='50'/><rect fill='red' width='50' height='50'/></g>", 5, 5, 0x80FF0000, 55, 5)]
    [InlineData("<g display='none'><filter/></g><rect width='50' height='50'/><rect visibility='hidden' " + Whole + "/>", 5, 5, Black, 55, 5)]
    public void Elements_show_as_they_are_meant(string content, int x, int y, uint colour, int clearX, int clearY)
    {
        // For a stroke of width 20 round the corner (20, 20), a mitred join reaches (10, 10), so
        // (11, 11) is red. A round one has radius 10: (14, 14) is 8.5 away and red, (12, 12) is
        // 11.3 away and clear. For the use element, x='20' acts inside scale(2), so its square
        // runs from 40 to 58 across.
        var bitmap = Read(Svg(content));
        Assert.Equal((colour, Clear), (bitmap.getPixel32(4 * x, 4 * y), bitmap.getPixel32(4 * clearX, 4 * clearY)));
    }

    [Fact]
    public void A_tiny_circle_is_round_at_any_enlargement()
    {
        var bitmap = Read(Svg("<circle r='0.5'/>", $"{Whole} viewBox='-0.5 -0.5 1 1'"));
        for (int i = 0; i < bitmap.Px.Length; i++)
        {
            // The centre lies between pixels 199 and 200, hence 199.5 in pixel indices; the radius
            // of half the view box is 200 pixels.
            double distance = double.Hypot(i % 400 - 199.5, i / 400 - 199.5);
            // Pixels within one of the edge are left out, as they may be partly covered. The rest
            // must be wholly black or wholly clear.
            if (Math.Abs(distance - 200) > 1) Assert.Equal(distance < 200 ? Black : Clear, bitmap.Px[i]);
        }
    }

    [Fact]
    public void A_gradient_spans_its_shape()
    {
        const string Stops = "<stop offset='10%' stop-color='red' style='stop-color:green'/><stop offset='0.9' style='stop-color:blue'/>";
        var bitmap = Read(Svg($"<defs><linearGradient id='g' x2='0' y2='1'>{Stops}</linearGradient></defs>" +
            "<rect y='50' width='9' height='50' fill=\"url('#g')\"/>"));
        // The gradient runs over the box of the shape, from y 50 to 100. Row 205 is at 51.25, or
        // 2.5%, before the first stop; row 395 is at 97.5%, after the last. So both show the plain
        // colour of a stop, and for the first the red of the attribute is expected, not the green
        // of the style.
        Assert.Equal((Red, Blue), (bitmap.getPixel32(4, 205), bitmap.getPixel32(4, 395)));
    }

    [Fact]
    public void An_embedded_picture_stands_in_the_middle_of_its_box()
    {
        var bitmap = Read(Svg(Image(PNGEncoder.encode(new BitmapData(600, 600, false, Red)).ToBytes(), "width='100' height='50'")));
        // The square picture fits the height of the 100 by 50 box, so it is 50 wide with 25 free
        // on each side: 100 pixels, then 200.
        Assert.Equal(new Rectangle(100, 0, 200, 200).toString(), bitmap.getColorBoundsRect(uint.MaxValue, Red).toString());
    }

    /// <summary>
    /// Each row trips one check, and the whole message is compared. Some rows differ only in how
    /// they fail: a path that ends where a number is due is damaged, while one with a Z there is
    /// incomplete; a paint that names no element is not found, while one that names a rectangle
    /// counts as an empty gradient. A doctype is refused even inside a comment, and an element that
    /// uses itself ends at the limit on complexity.
    /// </summary>
    [Theory]
    [InlineData("<!-- <!doctype -->", "DTD/ENTITY в SVG запрещены")]
    [InlineData("<g id='g'><use href='#g'/></g>", "Слишком сложный SVG")]
    [InlineData("<g style='filter:none'/>", "SVG с фильтром/маской: экспортируйте в PNG")]
    [InlineData("<animateMotion/>", "Активное содержимое SVG запрещено")]
    [InlineData("<use href='other.svg#g'/>", "SVG use: только встроенные объекты")]
    [InlineData("<linearGradient/>", "SVG: элемент linearGradient не поддерживается")]
    [InlineData("<g clip-path='none'/>", "SVG: clipPath не найден")]
    [InlineData("<rect fill='url(#g)'/>", "Не найден градиент SVG")]
    [InlineData("<rect id='g' stroke='url(#g)'/>", "Пустой градиент SVG")]
    [InlineData("<rect fill='currentColor'/>", "SVG: неизвестный цвет currentcolor")]
    [InlineData("<path d='M0 0 L10'/>", "Повреждённый путь SVG")]
    [InlineData("<path d='M0 0 Z 5 5'/>", "Повреждённый путь SVG")]
    [InlineData("<path d='M0 0 L10 Z'/>", "Неполный путь SVG")]
    [InlineData("<image href='hat.png'/>", "SVG: картинки должны быть встроены (base64 PNG/JPEG)")]
    [InlineData("<image href='data:image/png;base64,TWFuTWFu'/>", "SVG: разрешены только PNG/JPEG, не SWF")]
    [InlineData("<image href='data:image/png;base64,TW-u'/>", "Неверный base64 в SVG")]
    [InlineData("<image href='data:image/jpeg;base64,/9j/4AAQ'/>", "Повреждённая картинка SVG")]
    [InlineData("", "SVG: слишком большой размер документа", "")]
    [InlineData("", "Неверный viewBox SVG", Whole + " viewBox='0 0 0 1'")]
    public void What_cannot_be_shown_is_refused_with_its_reason(string content, string message, string size = Whole) =>
        Assert.Equal(message, Refusal(Svg(content, size)));

    /// <summary>Each level uses the one below it ten times.</summary>
    static string Nested(int levels, string lowest) => $"<defs><g id='0'>{lowest}</g>" +
        string.Concat(Enumerable.Range(0, levels).Select(i => $"<g id='{i + 1}'>{Times(10, $"<use href='#{i}'/>")}</g>")) +
        $"</defs><use href='#{levels}'/>";

    static string Times(int count, string text) => string.Concat(Enumerable.Repeat(text, count));

    [Fact]
    public void A_small_file_takes_neither_all_time_nor_all_memory()
    {
        var watch = Stopwatch.StartNew();
        // Neither text ever completes a transform or a rule, so a search that starts afresh at
        // each letter would need quadratic time. Both are read, not refused.
        Read(Svg($"<g transform='{Times(100_000, "a")}'/><style>{Times(100_000, "a")}</style>"));
        // A few kilobytes of text would draw 10 to the power of 23 rectangles, so what counts is
        // elements as used, not as written.
        Assert.Equal("Слишком сложный SVG", Refusal(Svg(Nested(23, "<rect width='1' height='1'/>"))));
        Assert.Equal("Слишком сложный путь SVG", Refusal(Svg($"<path d='M0 0{Times(149_999, "h1")}'/>")));

        // each would pass alone, and neither is decoded
        string large = Image(PNGEncoder.FileOf(11_000, 11_000, new byte[500_000]));
        Assert.Equal("Слишком большое изображение в SVG", Refusal(Svg(large + large)));

        // Four hundred long lines, used 10,000 times: the number of elements is modest, but each
        // line crosses a thousand units of height.
        string zigzag = $"<path d='M0 0{Times(200, "l1 1000l1 -1000")}'/>";
        Assert.Equal("Слишком сложный SVG", Refusal(Svg(Nested(4, zigzag), "width='1000' height='1000'")));

        // a fraction of a second each; the rest is for a busy machine
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 30);
    }

    [Fact]
    public void Too_many_elements_are_refused_before_they_take_memory()
    {
        string drawing = Svg($"<defs>{Times(400_000, "<stop/>")}</defs>");
        // Taken after the text is built, so that only encoding and reading are measured. The
        // encoding alone takes 2.8 of the 20 megabytes, so building a tree of all 400,000 stops
        // first would go over.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Equal("Слишком сложный SVG", Refusal(drawing));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 20 << 20);
    }

    /// <summary>Each paints next to nothing, and would take its time over it.</summary>
    [Theory]
    [InlineData("M0 0", "M0 0", 4, 100)]
    [InlineData("M0 0", "h0", 4, 100)]
    [InlineData("M0 0v99999", "h1h-1", 1, 99_999)]
    [InlineData("M0 0h1v1", "", 4, 50_000_000)]
    public void Work_that_shows_nothing_counts_too(string start, string repeated, int levels, int height)
    {
        // The path is used 10 times per level multiplied up, so 4 levels make 10,000 copies. The
        // last row repeats nothing and relies on the height of the drawing alone.
        string path = $"<path fill='none' stroke='red' d='{start}{Times(20_000, repeated)}'/>";
        Assert.Equal("Слишком сложный SVG", Refusal(Svg(Nested(levels, path), $"width='2' height='{height}'")));
    }

    [Fact]
    public void Damaged_files_are_drawn_or_refused()
    {
        // Brings together gradient, clip path, arc, text and embedded picture, so that a flip can
        // hit any of them. The exponents are there because one flipped bit turns 1e00 into 1e80.
        var whole = Encoding.UTF8.GetBytes(Svg("""
            <defs><radialGradient id='g'><stop offset='0.2'/></radialGradient><clipPath id='c'><circle r='1e01'/></clipPath></defs>
            <path d='M1 1c1 2 3 4 5e00 6a3 4 5 01 6 7z' stroke='#123' stroke-width='2e00' fill='url(#g)' clip-path='url(#c)'/>
            <text font-size='4' transform='scale(1e00) skewX(80)'>a</text>
            """ + Image(PNGEncoder.encode(new BitmapData(2, 2)).ToBytes(), "width='4e00'"), "width='9' height='9' viewBox='0 0 1e01 9'"));
        // The undamaged drawing must be readable, or the flips below would only test one early
        // refusal.
        SvgReader.Read(whole);
        for (int bit = 0; bit < 8 * whole.Length; bit++)
        {
            byte[] flipped = [.. whole];
            // Walks through the bits byte by byte: number 19, for example, is bit 3 of byte 2.
            flipped[bit / 8] ^= (byte)(1 << bit % 8);
            // A flip may leave a drawing that still reads. If it fails, it must be with AsThrow
            // itself; an index or overflow error fails the test.
            if (Record.Exception(() => SvgReader.Read(flipped)) is { } failure) Assert.IsType<AsThrow>(failure);
        }
    }
}

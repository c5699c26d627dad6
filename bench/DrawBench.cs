/*
 * Compares the software renderer with SkiaSharp on equal work: filled and stroked curves, blur and
 * glow, and PNG writing and reading. Each part prepares its input once, outside the measured code,
 * then times the two sides one after the other. The random numbers have fixed seeds, so every run
 * of the bench draws the same pictures.
 */
using System.Runtime.InteropServices;
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Bench;

/// <summary>Drawing, filtering and encoding on the processor, each beside SkiaSharp doing the same.</summary>
static class DrawBench
{
    const int Width = 850, Height = 500;

    static void Run()
    {
        Shapes("fill", line: 0);
        Shapes("line", line: 3);
        Filters();
        Encoding();
    }

    /// <summary>Two hundred petals of two curves each, all over a stage at two pixels a unit.</summary>
    static void Shapes(string name, double line)
    {
        var drawing = new Graphics();
        using var surface = SKSurface.Create(new SKImageInfo(Width * 2, Height * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        var paints = new List<(SKPath Path, SKPaint Paint)>();
        // Seeded anew in each call, so the fill and the line run get the same 200 petals. Both
        // sides take their numbers from the same x, y, size and color, so a change to one path has
        // to be made in the other too.
        var random = new Random(1);
        for (int i = 0; i < 200; i++)
        {
            double x = random.Next(Width - 100), y = random.Next(Height - 100), size = 20 + random.Next(80);
            uint color = (uint)random.Next(1 << 24);
            if (line > 0) drawing.lineStyle(line, color);
            else drawing.beginFill(color);
            drawing.moveTo(x, y);
            drawing.cubicCurveTo(x + size, y, x + size, y + size, x + size / 2, y + size);
            drawing.cubicCurveTo(x - size / 3, y + size, x, y + size / 2, x, y);

            using var path = new SKPathBuilder();
            path.MoveTo((float)x, (float)y);
            path.CubicTo((float)(x + size), (float)y, (float)(x + size), (float)(y + size), (float)(x + size / 2), (float)(y + size));
            path.CubicTo((float)(x - size / 3), (float)(y + size), (float)x, (float)(y + size / 2), (float)x, (float)y);
            // The builder is disposed at the end of each turn, but the detached path lives on in
            // the list, since the measurement draws it long after this loop.
            paints.Add((path.Detach(), new()
            {
                Color = new(color | 0xFF000000), IsAntialias = true, IsStroke = line > 0,
                StrokeWidth = (float)line, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            }));
        }

        // Scale 2 matches the canvas.Scale(2) below, so both sides fill the same number of pixels.
        // The buffer is reused because SkiaSharp also draws into one surface again and again.
        Measure.Time($"{name}: 200 curved shapes", () => drawing.Rasterize(2, out _, reuseBuffer: true));
        Measure.Time($"{name}: 200 curved shapes, SkiaSharp", () =>
        {
            var canvas = surface.Canvas;
            canvas.Clear();
            canvas.Save();
            canvas.Scale(2);
            foreach (var (path, paint) in paints) canvas.DrawPath(path, paint);
            canvas.Restore();
            surface.Flush();
        });
    }

    static void Filters()
    {
        // with the unit of room around it, the ring fills the picture
        var ring = new Graphics();
        ring.beginFill(0xC04080);
        ring.drawCircle(250, 250, 249);
        ring.drawCircle(250, 250, 120);
        var bitmap = new BitmapData(500, 500, true, 0);
        // Swaps red and blue because the bitmap's words are handed to SkiaSharp below as Bgra8888.
        // The ring is drawn for a picture of exactly 500 x 500, the size of the bitmap that
        // receives it.
        PixelWords.SwapRedBlue(PixelWords.Of(ring.Rasterize(1, out _).AsSpan()), bitmap.Px);

        var info = new SKImageInfo(500, 500, SKColorType.Bgra8888, SKAlphaType.Premul);
        // SKImage.FromPixels gets a bare address into this managed array, so the array must not
        // move until the loop is over; Free comes only after the last image is gone.
        var pixels = GCHandle.Alloc(bitmap.Px, GCHandleType.Pinned);
        using var surface = SKSurface.Create(info);
        // Each filter is paired with a SkiaSharp one of similar reach: SkiaSharp takes a sigma, so
        // 6 stands beside a blur 12 wide.
        foreach (var (name, filter, skia) in new (string, AsObject, SKImageFilter)[]
        {
            ("blur", new BlurFilter(12, 12, 3), SKImageFilter.CreateBlur(6, 6)),
            ("glow", new GlowFilter(0xFFFFFF, 1, 12, 12, 2, 3), SKImageFilter.CreateDropShadow(0, 0, 6, 6, SKColors.White)),
        })
        {
            var work = bitmap.clone();
            Measure.Time($"{name}: 500 x 500", () =>
            {
                // The filter changes the pixels in place, so each run starts from the untouched
                // ring; otherwise it would blur what is blurred already. The copy is part of the
                // measured time.
                bitmap.Px.CopyTo(work.Px, 0);
                FilterPixels.Apply(work.Px, 500, 500, filter, 1);
            });
            using var paint = new SKPaint { ImageFilter = skia };
            Measure.Time($"{name}: 500 x 500, SkiaSharp", () =>
            {
                // a new image each time, or the filtered one would come from a cache
                using var source = SKImage.FromPixels(info, pixels.AddrOfPinnedObject());
                surface.Canvas.Clear();
                surface.Canvas.DrawImage(source, 0, 0, SKSamplingOptions.Default, paint);
                surface.Flush();
            });
        }
        pixels.Free();
    }

    static void Encoding()
    {
        // an export is a large flat scene with shaded figures and soft edges
        const int W = 2550, H = 1500;
        var scene = new Graphics();
        scene.beginGradientFill("linear", [0x80C0FF, 0xFFE0F0], null, null, Box());
        scene.drawRect(0, 0, W, H);
        var random = new Random(2);
        for (int i = 0; i < 150; i++)
        {
            // Every third ellipse is half transparent, 50 of the 150, so the picture also has
            // blended colours.
            scene.beginFill((uint)random.Next(1 << 24), i % 3 == 0 ? 0.5 : 1);
            scene.lineStyle(4, 0x302020);
            scene.drawEllipse(random.Next(W - 400), random.Next(H - 400), random.Next(400), random.Next(400));
        }
        var bytes = scene.Rasterize(1, out var frame)!;
        // Sized by the frame that Rasterize reports rather than by W and H, so the array fits
        // whatever the drawing covers.
        var pixels = new uint[frame.W * frame.H];
        PixelWords.SwapRedBlue(PixelWords.Of(bytes.AsSpan()), pixels);

        using var bitmap = new SKBitmap(new SKImageInfo(frame.W, frame.H, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        bitmap.Pixels = [.. pixels.Select(p => (SKColor)p)];
        // Every run overwrites these, so the sizes printed below are those of the last run on each
        // side.
        int ours = 0, theirs = 0;
        Measure.Time("PNG: 2550 x 1500", () => ours = PNGEncoder.Encode(pixels, frame.W, frame.H).Length);
        Measure.Time("PNG: 2550 x 1500, SkiaSharp", () =>
        {
            using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            theirs = (int)data!.Size;
        });
        Console.WriteLine($"  sizes: {ours:N0} and {theirs:N0} bytes");

        // Encoded once more outside the measurements, as the one file that all three readers below
        // are given.
        var file = PNGEncoder.Encode(pixels, frame.W, frame.H);
        Measure.Time("PNG: reading it", () => PngReader.TryRead(file, out _, out _, out _));
        var row = new uint[frame.W];
        Measure.Time("PNG: reading its rows, none kept", () =>
        {
            using var rows = PngRows.Open(new MemoryStream(file))!;
            // The same row is overwritten for each line, so this reading needs no memory for the
            // whole picture.
            for (int y = 0; y < rows.Height; y++) rows.Read(row);
        });
        Measure.Time("PNG: reading it, SkiaSharp", () => SKBitmap.Decode(file, bitmap.Info)!.Dispose());

        static Matrix Box()
        {
            var box = new Matrix();
            box.createGradientBox(W, H, 1);
            return box;
        }
    }
}

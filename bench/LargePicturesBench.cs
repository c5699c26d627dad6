/*
 * Puts very large pictures into the running game and reports time, longest frame and peak memory.
 * Run makes the test files, times the decoders alone, then hands each file to Import and a few
 * tiny share codes to ReadCode. Both drive a separate game through DrivenGame, find the frame
 * times in its log and end with StartLater, which starts the game again on the same store. Each
 * case has a store of its own in one temporary folder, which is deleted at the end.
 */
using System.Diagnostics;
using System.Globalization;
using System.IO.Compression;
using System.Text.RegularExpressions;
using Plumiver.Game;
using Plumiver.Player;
using Plumiver.Tests;
using SkiaSharp;

namespace Plumiver.Bench;

/// <summary>
/// Large own pictures in the real game and a real window: from the choice of a file to the hat on the head, the longest frame meanwhile,
/// and the most memory, also at a later start.
/// </summary>
static class LargePicturesBench
{
    const int PhotoWidth = 4000, PhotoHeight = 3000, PlainSide = 14_000;

    const string StandsStill = "    the window keeps its picture, over several frames, for";

    /// <summary>
    /// Waited before a measurement, so that earlier work dies down, and after it, so that late
    /// frames still reach the log and the peak.
    /// </summary>
    static readonly TimeSpan rest = TimeSpan.FromSeconds(3);

    static void Run()
    {
        WindowBench.BuildProgram();
        string folder = Directory.CreateTempSubdirectory("plumiver-bench-").FullName;
        byte[] photo = Photo();
        (string Name, byte[] File)[] files =
        [
            ("photo.jpg", photo), ("upright photo.jpg", OnItsSide(photo)), ("photo.png", SKBitmap.Decode(photo).Encode(SKEncodedImageFormat.Png, 100).ToArray()),
            ("plain.png", PlainPng(PlainSide, PlainSide)), ("interlaced.png", PlainBits(PlainSide, interlaced: true)),
        ];

        // Index 2 is photo.png; this line and the two PNG measurements below rely on its place in
        // the list.
        Console.WriteLine($"  a photo of {photo.Length:N0} bytes; as PNG by SkiaSharp {files[2].File.Length:N0}");
        Measure.Time("SkiaSharp: decoding the photo and scaling it", () =>
        {
            using var decoded = SKBitmap.Decode(photo);
            // The same target as in Read: 4000 x 3000 with its longer side at 2048 gives 2048 x
            // 1536.
            using var scaled = decoded.Resize(new SKImageInfo(2048, 1536), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        });
        Measure.Time("the game: reading it for a hat", () => Read(JpegRows.Open(new MemoryStream(photo))!));
        Measure.Time("  and writing its PNG at the same time", () => Read(JpegRows.Open(new MemoryStream(photo))!, new MemoryStream()));
        Measure.Time("SkiaSharp: decoding the PNG", () => SKBitmap.Decode(files[2].File).Dispose());
        Measure.Time("the game: reading the PNG for a hat", () => Read(PngRows.Open(new MemoryStream(files[2].File))!));

        foreach (var (name, file) in files) Import(folder, name, file);
        // The store's folder is named after the number of pictures alone, so the interlaced case
        // below needs a number that isn't in this list.
        foreach (int pictures in (int[])[1, 30]) ReadCode(folder, pictures);
        ReadCode(folder, pictures: 4, interlaced: true);
        TempFolder.Delete(folder);
    }

    static void Read(ImageRows rows, Stream? png = null)
    {
        const int LargestPart = 2048;

        using (rows)
        {
            // Without a stream the picture is only read and scaled. With one, the writer is passed
            // along with the rows, and Finish may only follow once they have all been read.
            var writer = png == null ? null : new PngWriter(png, rows.Width, rows.Height, rows.IsOpaque);
            PictureBitmap.Read(rows, LargestPart, writer);
            writer?.Finish();
        }
    }

    /// <summary>A friend's character whose code has a few letters, and pictures that would take gigabytes.</summary>
    static void ReadCode(string folder, int pictures, bool interlaced = false)
    {
        string store = Directory.CreateDirectory(Path.Combine(folder, $"code {pictures}")).FullName, code = PlainCode(pictures, interlaced);
        using (var game = new DrivenGame(store))
        {
            game.GoHome();
            Thread.Sleep(rest);
            // Longest looks at the log from here on, so the frames of the start and of the way
            // home don't count.
            int before = game.Log.Length;
            game.Send("assign|gpzRuntime.gpvInput|" + code, "assign|gpzRuntime.gshSlot|1", "invoke|gpzRuntime|gshCheck");
            // The check goes on after the command is sent; committing has to wait until it is
            // done.
            game.WaitFor("gpzRuntime.gshLoading", "false");
            game.Send("invoke|gpzRuntime|gshCommit");
            Thread.Sleep(rest);
            Print($"a code of {code.Length} letters, {pictures} plain pictures{(interlaced ? ", interlaced" : "")}: longest frame", Longest("max", game, before), "ms");
            Print(StandsStill, Longest("held", game, before), "ms");
            Print("  most memory", game.Program.Usage.Peak >> 20, "MB");
            game.Screenshot(Path.Combine(store, "worn.png"));
            game.End();
        }
        // Comes after the using block, so the first game is disposed before a second one opens the
        // same store.
        StartLater(store);
    }

    static string PlainCode(int pictures, bool interlaced)
    {
        using var played = new PlayedGame();
        played.Timeline.gotoAndStop("home");
        played.Step(30);
        // Shares the pixel limit among the pictures and rounds the side down, so that together
        // they stay within it: four pictures get half the side of a single one.
        int side = (int)Math.Sqrt(DecodedImage.MostPixels / pictures);
        byte[] png = PlainBits(side, interlaced);
        var library = played.Timeline.Pictures;
        // One picture for each point on the figure, all with the same bytes. Take gives fewer if
        // there are fewer points than asked for.
        foreach (var point in PictureCategory.OnFigure.SelectMany(category => category.Points).Take(pictures))
        {
            var asset = library.NewAsset(point.Category, "plain.png", "PNG", side, side, new(png));
            library.Add(asset);
            library.Assign(asset.Id, point.Category, PictureKeys.OnCharacter(1, point.Category), point.Index);
        }
        return played.Timeline.Features!.Codes.Export(1, withPics: true);
    }

    /// <summary>One bit a pixel, all white.</summary>
    static byte[] PlainBits(int side, bool interlaced)
    {
        (int Left, int Top, int Across, int Down)[] passes = interlaced
            ? [(0, 0, 8, 8), (4, 0, 8, 8), (0, 4, 4, 8), (2, 0, 4, 4), (0, 2, 2, 4), (1, 0, 2, 2), (0, 1, 1, 2)] : [(0, 0, 1, 1)];
        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.SmallestSize))
            foreach (var (left, top, across, down) in passes)
            {
                // Pixels of this pass in a row, rounded up, then packed eight to a byte, plus one
                // byte for the row's filter. With side 14,000 the first interlaced pass has 14,007
                // / 8 = 1750 pixels, so 1757 / 8 = 219 bytes and 220 with the filter; without
                // interlacing it is 1751.
                var row = new byte[((side - left + across - 1) / across + 7) / 8 + 1];
                // The first byte stays 0, PNG's number for no filter; the set bits behind it are
                // white pixels.
                row.AsSpan(1).Fill(0xFF);
                for (int y = top; y < side; y += down) zlib.Write(row);
            }

        // FileOf is given only the size and the packed rows, so the form of the pixels is set
        // afterwards in the PNG header: byte 24 is the bit depth, 25 the colour type with 0 for
        // grey, 28 the interlace method.
        byte[] file = PNGEncoder.FileOf(side, side, packed.ToArray());
        (file[24], file[25], file[28]) = (1, 0, interlaced ? (byte)1 : (byte)0);
        return file;
    }

    static void Import(string folder, string name, byte[] file)
    {
        string store = Directory.CreateDirectory(Path.Combine(folder, name + " played")).FullName, path = Path.Combine(folder, name);
        File.WriteAllBytes(path, file);
        using (var game = new DrivenGame(store))
        {
            game.GoHome();
            var hats = PictureCategory.Named("hat")!.Part!;
            game.Tap($"rightbar.{hats.Tab.ToString().ToLowerInvariant()}bt");
            game.Tap($"custombox.{hats.NameInBox}bt");
            game.WaitForPictures();
            // Lets the frames from opening the tab and the box pass before the log's length and
            // the peak are noted.
            Thread.Sleep(rest);

            long peak = game.Program.Usage.Peak;
            int before = game.Log.Length;
            var clock = Stopwatch.StartNew();
            // The path goes first, because the import started by the second command picks that
            // file.
            game.Send("pick|" + path, "invoke|gpzRuntime|gpaImport");
            game.WaitFor("custombox.gpaData.assets.length", "1");
            // Taken before the rest below, which would otherwise add its three seconds.
            double ms = clock.Elapsed.TotalMilliseconds;
            Thread.Sleep(rest);
            Print(name + ": until it is on the head", ms, "ms");
            Print("  longest frame", Longest("max", game, before), "ms");
            Print(StandsStill, Longest("held", game, before), "ms");
            Print("  most memory; before the import", game.Program.Usage.Peak >> 20, $"MB; {peak >> 20}");
            game.Screenshot(Path.Combine(store, "worn.png"));
            game.End();
        }
        // Looks in all folders below the store, once the game has ended, for the file it kept of
        // the picture.
        foreach (string stored in Directory.GetFiles(store, "png1.png", SearchOption.AllDirectories))
            Print("  its stored file", new FileInfo(stored).Length / 1e6, "MB");

        StartLater(store);
    }

    static void StartLater(string store)
    {
        using (var game = new DrivenGame(store, name: "later"))
        {
            game.GoHome();
            Thread.Sleep(rest);
            // The start of the program is left out: only frames logged after this text count. It
            // has to be in the log, since -1 would make the slice in Longest throw.
            int home = game.Log.IndexOf("mapx = 5", StringComparison.Ordinal);
            Print("  a later start: longest frame from home on", Longest("max", game, home), "ms");
            Print(StandsStill, Longest("held", game, home), "ms");
            Print("  a later start: most memory", game.Program.Usage.Peak >> 20, "MB");
            game.End();
        }
    }

    /// <param name="figure">One of the bench's lines in the log.</param>
    static double Longest(string figure, DrivenGame game, int since)
    {
        game.Send();
        // Takes the largest number behind the name: "max=16" and "max=48" give 48. The name goes
        // into the pattern as it is, and Max throws if the log has no such figure after since.
        return Regex.Matches(game.Log[since..], figure + @"=(\d+)").Max(frame => double.Parse(frame.Groups[1].Value, CultureInfo.InvariantCulture));
    }

    static void Print(string name, double figure, string unit) => Console.WriteLine($"  {name,-60} {figure,10:0.#} {unit}");

    /// <summary>Soft colours all over, with the noise of a sensor.</summary>
    static byte[] Photo()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(PhotoWidth, PhotoHeight, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.SkyBlue);
        var random = new Random(1);
        for (int i = 0; i < 120; i++)
        {
            const float Radius = PhotoWidth / 6f;
            var centre = new SKPoint(random.Next(PhotoWidth), random.Next(PhotoHeight));
            // The first colour is opaque and the second has an alpha of 0, so each disc fades out
            // towards its edge.
            SKColor[] colours = [(uint)random.Next() | 0xFF000000, (uint)random.Next() & 0xFFFFFF];
            using var shading = SKShader.CreateRadialGradient(centre, Radius, colours, SKShaderTileMode.Clamp);
            using var fill = new SKPaint { IsAntialias = true, Shader = shading };
            canvas.DrawCircle(centre, Radius, fill);
        }
        // The drawing has to be finished before the noise is added to the bitmap's memory
        // directly.
        canvas.Flush();

        var noise = new byte[bitmap.ByteCount];
        random.NextBytes(noise);
        var bytes = bitmap.GetPixelSpan();
        unsafe
        {
            // Each noise byte n adds n % 8 + n / 32 - 7, from -7 to 7 and mostly near 0: 0 gives
            // -7, 100 gives 4 + 3 - 7 = 0, 255 gives 7. Every fourth byte is alpha and stays as it
            // is, and Clamp stops dark and bright colours from wrapping round.
            fixed (byte* first = bytes)
                for (int i = 0; i < noise.Length; i++)
                    if (i % 4 != 3) first[i] = (byte)Math.Clamp(first[i] + noise[i] % 8 + noise[i] / 32 - 7, 0, 255);
        }
        return bitmap.Encode(SKEncodedImageFormat.Jpeg, 90).ToArray();
    }

    /// <summary>The same as a phone writes it that was held upright.</summary>
    static byte[] OnItsSide(byte[] jpeg)
    {
        const byte TurnRight = 6;
        byte[] exif = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, TurnRight, 0, 0, 0, 0, 0, 0];
        // A JPEG's two-byte start marker must stay in front, so the block goes in right behind it.
        // The compressed picture isn't touched; only the note on how to turn it is new.
        return [.. jpeg[..2], .. exif, .. jpeg[2..]];
    }

    static byte[] PlainPng(int width, int height)
    {
        var file = new MemoryStream();
        var png = new PngWriter(file, width, height);
        var row = new uint[width];
        Array.Fill(row, 0xFFD03040);
        // Adds the same row 14,000 times, so the 196 million pixels never exist in memory as a
        // whole. Finish has to come before the bytes are taken.
        for (int y = 0; y < height; y++) png.Add(row);
        png.Finish();
        return file.ToArray();
    }
}

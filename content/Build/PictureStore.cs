using System.IO.Hashing;
using Plumiver.Player;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>A drawing that was recorded: pictures that draw the same share it.</summary>
sealed class Drawn(UInt128 hash, SKRect box, SKPicture recording)
{
    public int Id;
    public UInt128 Hash => hash;
    public SKRect Box => box;
    public SKPicture Recording => recording;
    public List<Picture> Pictures { get; } = [];
}

/// <summary>
/// Turns drawings into the picture pack, on all cores. The last pack serves as the store of the next one:
/// a list beside it tells what each of its pictures was drawn from.
/// </summary>
static class PictureStore
{
    /// <summary>Raise it when drawings turn into pixels in another way: then nothing is taken over from the last pack.</summary>
    const long Edition = 3;

    /// <summary>Without a limit, more and more would be at work at once, each with pixels of its own: that took ten gigabytes.</summary>
    static readonly ParallelOptions onAllCores = new() { MaxDegreeOfParallelism = Environment.ProcessorCount };

    /// <summary>Records all drawings and finds those that are equal. Ids are given later.</summary>
    public static IReadOnlyList<Drawn> Record(IReadOnlyList<Picture> pictures)
    {
        var all = new Drawn[pictures.Count];
        Parallel.For(0, all.Length, i => all[i] = Record(pictures[i].Drawing));

        var known = new Dictionary<UInt128, Drawn>();
        for (int i = 0; i < all.Length; i++)
        {
            if (!known.TryGetValue(all[i].Hash, out var drawn)) known[all[i].Hash] = drawn = all[i];
            else all[i].Recording.Dispose();
            drawn.Pictures.Add(pictures[i]);
        }
        return [.. known.Values];
    }

    static Drawn Record(Drawing drawing)
    {
        var box = WholePixels(drawing.Box);
        using var recorder = new SKPictureRecorder();
        drawing.Paint(recorder.BeginRecording(box));
        var recording = recorder.EndRecording();

        using var data = recording.Serialize();
        var hash = new XxHash128(Edition);
        hash.Append(data.AsSpan());
        hash.Append(System.Runtime.InteropServices.MemoryMarshal.AsBytes<float>([box.Left, box.Top, box.Right, box.Bottom]));
        return new(hash.GetCurrentHashAsUInt128(), box, recording);
    }

    // the game draws a picture from its corner at three pixels a unit, so its box ends between two pixels
    static SKRect WholePixels(SKRect box) => new(Down(box.Left), Down(box.Top), -Down(-box.Right), -Down(-box.Bottom));
    static float Down(float v) => MathF.Floor(v * PackWriter.Zoom + 0.01f) / PackWriter.Zoom;

    public static void Write(string path, IReadOnlyList<Drawn> drawn)
    {
        string list = path + ".sources", fresh = path + ".new";
        var old = Known(path, list);
        if (old.Count == drawn.Count && drawn.All(d => old.GetValueOrDefault(d.Hash) == d.Id)) return;

        // largest first, so that no core ends up alone with one
        using (var pack = new PackWriter(fresh))
        {
            using var last = old.Count > 0 ? new PackFile(path) : null;
            var progress = new Progress("Pictures", drawn.Sum(Area));
            Parallel.ForEach(drawn.OrderByDescending(Area), onAllCores, picture =>
            {
                var (width, height) = Size(picture.Box);
                if (old.TryGetValue(picture.Hash, out int id))
                {
                    var png = new byte[last!.LengthOf(id)];
                    last.Read(id, png);
                    pack.AddPng(picture.Id, width, height, png);
                }
                else
                {
                    pack.Add(picture.Id, width, height, Paint(picture, width, height));
                }
                picture.Recording.Dispose();
                progress.Add(Area(picture));
            });
            pack.Finish();
        }

        File.Delete(list);
        File.Move(fresh, path, overwrite: true);
        File.WriteAllLines(list, drawn.Select(d => $"{d.Id} {d.Hash:x32}"));
    }

    static double Area(Drawn picture) => picture.Box.Width * picture.Box.Height;

    static (int, int) Size(SKRect box) =>
        (Math.Max(1, (int)MathF.Round(box.Width * PackWriter.Zoom)), Math.Max(1, (int)MathF.Round(box.Height * PackWriter.Zoom)));

    // painted finer than it is stored: in eight bits, a soft edge would lose its colour to rounding, and such noise packs badly
    static byte[] Paint(Drawn picture, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.RgbaF16, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(PackWriter.Zoom);
        canvas.Translate(-picture.Box.Left, -picture.Box.Top);
        canvas.DrawPicture(picture.Recording);
        canvas.Flush();

        using var stored = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var painted = bitmap.PeekPixels();
        painted.ReadPixels(stored.Info, stored.GetPixels(), stored.RowBytes);
        return EdgeShades.Reduce(stored.GetPixelSpan(), width);
    }

    /// <summary>The pictures of the last pack by what they were drawn from. What was cut off, of the pack or of its list, counts as missing.</summary>
    static Dictionary<UInt128, int> Known(string path, string list)
    {
        if (!File.Exists(path) || !File.Exists(list)) return [];
        try
        {
            using var pack = new PackFile(path);
            return File.ReadLines(list).Select(line => line.Split(' ')).Where(l => l is [var id, { Length: 32 }] && pack.Has(int.Parse(id)))
                .ToDictionary(l => UInt128.Parse(l[1], System.Globalization.NumberStyles.HexNumber), l => int.Parse(l[0]));
        }
        catch (InvalidDataException)
        {
            return [];
        }
    }
}

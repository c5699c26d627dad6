using SkiaSharp;

namespace Plumiver.Content;

/// <summary>Contact sheets of the figure, for people to look at: the cast, their faces, every part, every pose.</summary>
sealed class FigureSheets
{
    readonly Figure figure = Figure.Shared;
    Clip rig => figure.Rig;

    static readonly SKColor[] grounds = [.. new[] { "#fdeee6", "#e9f3ee", "#efebfa", "#fdf3da", "#e6f0fa", "#fbe9ef" }.Select(SKColor.Parse)];
    static readonly (string, string)[] hues = [("ffd2a6", "#fff7d2"), ("#98ceff", "#ffffff"), ("#ffa6db", "#fff5af"), ("#a9d9ad", "#fff7d2"), ("#aaa3ff", "#ffd0e2"), ("#fa7d73", "#fff7d2")];

    /// <summary>Writes the sheets into a folder: all, or those whose names are given.</summary>
    /// <summary>Categories that are judged on the head alone.</summary>
    static readonly string[] faceParts = ["fronthair", "rearhair", "ahoge", "eyes", "pupil", "eyebrows", "mouth", "blush", "glasses", "accessory", "headskin"];

    public void Write(string folder, params string[] wanted)
    {
        Directory.CreateDirectory(folder);
        var sheets = new Dictionary<string, Action<string>>
        {
            ["cast"] = path => Grid(path, 6, 262, 408, 2, [.. Cast.All.Select(o => (o.Name, new Dressed(o, figure.StillNames.IndexOf(o.Stance) + 1).Draw(rig)))], 34),
            ["faces"] = path => Grid(path, 4, 196, 196, 3, [.. Cast.All.Select(o => (o.Name, new Dressed(o).DrawHead(rig)))], 38),
            ["stills"] = path => Grid(path, 12, 200, 340, 1.2f, [.. figure.StillNames.Select((name, i) => ($"{i + 1} {name}", new Dressed(Cast.All[i % 2], i + 1).Draw(rig)))], 30),
        };
        foreach (var kind in figure.Kinds) sheets[kind] = path => Parts(path, kind);
        foreach (var (name, write) in sheets)
            if (wanted.Length == 0 || wanted.Contains(name)) write(Path.Combine(folder, name + ".png"));
    }

    /// <summary>Every drawn frame of a category, worn.</summary>
    void Parts(string path, string kind)
    {
        var onHead = faceParts.Contains(kind);
        var cells = figure.Frames(kind).Select((frame, i) =>
        {
            var (main, second) = hues[i % hues.Length];
            var doll = frame > 200 ? Cast.Boy : Cast.Girl;
            if (kind is "fronthair" or "rearhair" or "ahoge") doll = doll with { Hair = hues[i % hues.Length].Item1 };
            var worn = new Dressed(doll.With($"{kind} {frame} {main} {second}"));
            return ($"{kind} {frame}", onHead ? worn.DrawHead(rig) : worn.Draw(rig));
        });
        if (onHead) Grid(path, 8, 200, 220, 1.5f, [.. cells], 50);
        else Grid(path, 10, 230, 330, 1.6f, [.. cells], 26);
    }

    /// <summary>Lays drawings out in rows, each on its own ground, standing at the bottom.</summary>
    static void Grid(string path, int columns, int width, int height, float scale, (string Name, Drawing Drawing)[] cells, int foot)
    {
        var rows = (cells.Length + columns - 1) / columns;
        columns = Math.Min(columns, cells.Length);
        using var bitmap = new SKBitmap((int)(columns * width * scale), (int)(rows * height * scale));
        Parallel.For(0, rows, row =>
        {
            using var pixmap = bitmap.PeekPixels();
            using var strip = new SKBitmap();
            var tall = (int)((row + 1) * height * scale) - (int)(row * height * scale);
            strip.InstallPixels(new SKImageInfo(bitmap.Width, tall, bitmap.ColorType, bitmap.AlphaType), pixmap.GetPixels(0, (int)(row * height * scale)), pixmap.RowBytes);
            using var canvas = new SKCanvas(strip);
            canvas.Clear(SKColor.Parse("#f9f5ef"));
            canvas.Scale(scale);
            using var paint = new SKPaint { IsAntialias = true };
            using var font = new SKFont(SKTypeface.Default, 10);
            for (var column = 0; column < columns && row * columns + column < cells.Length; column++)
            {
                var (name, drawing) = cells[row * columns + column];
                paint.Color = grounds[(row * 2 + column) % grounds.Length];
                canvas.DrawRoundRect(column * width + 4, 4, width - 8, height - 8, 14, 14, paint);
                paint.Color = SKColor.Parse("#7a5666");
                canvas.DrawText(name, column * width + width / 2, height - 10, SKTextAlign.Center, font, paint);
                canvas.Save();
                canvas.ClipRect(SKRect.Create(column * width, 0, width, height));
                canvas.Translate(column * width + width / 2 - 4, height - foot);
                drawing.Paint(canvas);
                canvas.Restore();
            }
        });
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 90);
    }
}

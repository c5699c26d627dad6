/*
 * Draws numbered backgrounds into PNG sheets: the public Write turns each wanted name into a range
 * and a grid, the private one cuts the range into sheets, and Cell draws one background with its
 * number.
 */
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Contact sheets of the backgrounds: "backgrounds" draws all in small, "backgrounds:9-20" those large enough to judge.</summary>
static class BackdropSheets
{
    public static void Write(string folder, string[] wanted)
    {
        Directory.CreateDirectory(folder);
        foreach (string name in wanted.DefaultIfEmpty("backgrounds"))
        {
            // "backgrounds:9-20" splits into three parts; names of any other form are passed over.
            if (name.Split(':', '-') is ["backgrounds", var first, var last]) Write(folder, int.Parse(first), int.Parse(last), 4, 4);
            else if (name == "backgrounds") Write(folder, 1, Backdrops.Count, 10, 10);
        }
    }

    static void Write(string folder, int first, int last, int columns, int rows)
    {
        const int Gap = 10, SheetWidth = 2000;
        // Pixels for a stage unit: with four columns 2000 / 4 / 860, about 0.58.
        float zoom = (float)SheetWidth / columns / (850 + Gap);
        // Each sheet is named after its first number, so parallel sheets write different files.
        Parallel.ForEach(Enumerable.Range(first, last - first + 1).Chunk(columns * rows), numbers =>
        {
            var sheet = Drawing.Stack(Kit.Grid(numbers.Length, columns, 0, 0, 850 + Gap, 500 + Gap, (x, y, n) => Cell(numbers[n]).At(x, y)));
            byte[] png = sheet.Png(SheetWidth, (int)(sheet.Box.Bottom * zoom), zoom);
            File.WriteAllBytes(Path.Combine(folder, $"backgrounds-{numbers[0]}.png"), png);
        });
    }

    static Drawing Cell(int number) =>
        Kit.Window(0, 0, 850, 500, BackdropLayer.Flatten(Backdrops.All[number - 1].Layers), 0)
        + Kit.Round(0, 470, 64, 30, 0, SKColors.White) + Kit.Text($"{number}", 32, 486, 24, Kit.Ink);
}

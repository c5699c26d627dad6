/*
 * Writes numbered PNG sheets that show the props side by side. Write turns each prop into a
 * captioned Card, deals the cards into sheets of 48, then renders and saves the sheets in
 * parallel.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Contact sheets of the props, three pages of the picker on each. A bar beside each prop is as high as a seat.</summary>
static class PropSheets
{
    const int Columns = 8, Rows = 6;
    const float Cell = 150, Caption = 16, Margin = 6, Seat = 58, LargestSize = 1.3f, Zoom = 1.5f;

    static readonly SKColor paper = SKColor.Parse("#EFE6F0");

    public static void Write(string folder, string[] wanted)
    {
        if (wanted.Length > 0 && !wanted.Contains("props")) return;

        Directory.CreateDirectory(folder);
        // ToArray makes the cards here, before the parallel part. Their numbers start at 1, as in
        // the order of Props.All.
        var sheets = Props.All.Select((prop, i) => Card(prop, i + 1)).Chunk(Columns * Rows).ToArray();
        Parallel.For(0, sheets.Length, n =>
        {
            // The integer division picks the row: card 9, counted from 0, goes to column 1 of row
            // 1.
            var sheet = Round(0, 0, Columns * Cell, Rows * Cell, 0, paper)
                + Drawing.Stack(sheets[n].Select((card, i) => card.At(i % Columns * Cell, i / Columns * Cell)));
            byte[] png = sheet.Png((int)(Columns * Cell * Zoom), (int)(Rows * Cell * Zoom), Zoom);
            File.WriteAllBytes(Path.Combine(folder, $"props-{n + 1:00}.png"), png);
        });
    }

    static Drawing Card(Prop prop, int number)
    {
        const float Floor = Cell - Caption;
        var drawing = Props.Draw(prop);
        var box = drawing.Box;
        // The tightest limit wins: a prop 100 wide and 200 high gets 128 / 200 = 0.64.
        float size = Math.Min(LargestSize, Math.Min((Cell - 2 * Margin) / box.Width, (Floor - Margin) / box.Height));

        // The seat bar shares the prop's scale, so the two stay comparable however much the prop
        // was shrunk.
        return Round(1, Floor - Seat * size, 2, Seat * size, 0, White)
            + drawing.At(Cell / 2 - box.MidX * size, Floor - box.Bottom * size, size)
            + Text($"{number} {prop.Name}", Cell / 2, Floor + Caption / 2, 9, Ink);
    }
}

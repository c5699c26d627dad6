using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The card of each preset: frame N shows preset N, dressed as the game would dress it, in final colours.</summary>
static class PresetCards
{
    const int Frames = 624, FirstEmpty = 120, LastEmpty = 150;

    static readonly SKColor[] grounds = [.. new[] { "#FFE3EA", "#DFF2EA", "#E7DEFA", "#FFF1CF", "#DCEBFB", "#FBDDEB" }.Select(SKColor.Parse)];

    static Clip Make()
    {
        var clip = new Clip("presettpreview_4869", Frames);
        for (int n = 1; n <= Frames; n++) clip[n] = n is >= FirstEmpty and <= LastEmpty ? [] : Card(n);
        return clip;
    }

    /// <summary>Figures are stored smaller than they are shown: six hundred of them are most of what the cards weigh.</summary>
    const float Stored = 0.57f;

    static Frame Card(int preset)
    {
        var (name, figure) = Presets.Find(preset) is { } row ? PresetFigure.Draw(row) : ($"No. {preset}", Drawing.Nothing);
        float size = Math.Min(12, 12 * 80 / Lettering.Interface.Width(name, 12));
        return
        [
            Ground(preset),
            ((Placed)Coarse(Portrait(figure)).At(0, 0, Stored)).At(0, 0, 1 / Stored),
            Text(name, 46, 128.5f, size, SKColor.Parse("#8D2465")),
        ];
    }

    /// <summary>The figure of a preset's card alone, for other lists.</summary>
    public static Placed FigureOf(int preset) => Clip[preset].ElementAt(1);

    public static Drawing Ground(int preset) => Drawing.Stack(
        Round(0, 0, 92, 140, 11, SKColor.Parse("#B67A9E")),
        Round(1.5f, 1.5f, 89, 137, 9.5f, White),
        Round(4, 4, 84, 114, 7, grounds[preset % grounds.Length]));

    /// <summary>The figure in the card's window, as large as hat and ears allow.</summary>
    public static Drawing Portrait(Drawing figure) =>
        Window(4, 4, 84, 114, figure.At(46, 113, Math.Min(0.36f, 108 / Math.Max(1, -figure.Box.Top))));

    /// <summary>In 32 steps of each colour: at this size nobody sees it, and the picture packs far better.</summary>
    static Drawing Coarse(Drawing drawing) => new(drawing.Box, canvas =>
    {
        byte[] steps = [.. Enumerable.Range(0, 256).Select(level => (byte)(level / 8 * 255 / 31))];
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateTable(steps) };
        canvas.SaveLayer(paint);
        drawing.Paint(canvas);
        canvas.Restore();
    });

    // last: it needs all of the above
    public static readonly Clip Clip = Make();
}

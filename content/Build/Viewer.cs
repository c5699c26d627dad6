using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>
/// Draws a movie's screens without the game, for people to look at. Clips show their first frame unless told otherwise;
/// what the game tints is tinted.
/// </summary>
sealed class Viewer(Movie movie)
{
    readonly Dictionary<string, Clip> classes = movie.Classes();

    /// <summary>Draws a frame of a class.</summary>
    /// <param name="frames">
    /// Which frames the named children show: "custombox=11 customx=3"; 0 hides one. Write "rightbar.customx" to tell equal names apart.
    /// </param>
    /// <param name="texts">What the named fields say.</param>
    /// <param name="instead">Drawings that show in place of named children, wherever those stand: places are those on the stage.</param>
    public void Draw(SKCanvas canvas, string @class, int frame, string frames = "", IReadOnlyDictionary<string, Drawing>? instead = null,
        IReadOnlyDictionary<string, string>? texts = null)
    {
        // a later entry replaces an earlier one
        var shown = frames.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(f => f.Split('='))
            .GroupBy(f => f[0]).ToDictionary(f => f.Key, f => int.Parse(f.Last()[1]));
        var painting = new Painting(this, canvas, shown, instead ?? new Dictionary<string, Drawing>(), texts ?? new Dictionary<string, string>());
        painting.Clip(classes[@class], frame, Matrix3x2.Identity, [], "");
    }

    /// <summary>One drawing of a screen.</summary>
    sealed record Painting(
        Viewer Viewer, SKCanvas Canvas, Dictionary<string, int> Shown,
        IReadOnlyDictionary<string, Drawing> Instead, IReadOnlyDictionary<string, string> Texts)
    {
        public void Clip(Clip clip, int frame, Matrix3x2 matrix, Tint[] tints, string parent)
        {
            int key = clip.Frames.Keys.LastOrDefault(start => start <= Math.Max(1, frame));
            if (key == 0) return;

            foreach (var placed in clip.Frames[key])
            {
                string name = placed.Name;
                int shown = Shown.TryGetValue($"{parent}.{name}", out int n) || Shown.TryGetValue(name, out n) ? n : placed.Hidden ? 0 : 1;
                if (shown == 0) continue;

                var place = placed.Matrix * matrix;
                Tint[] colours = placed.Tint == Tint.None ? tints : [placed.Tint, .. tints];
                if (clip.Class == GameClasses.Main && themed.Contains(name)) colours = [.. colours, Tint.Theme];
                else if (NameRules.Of(name).HasFlag(NameTraits.OwnColours)) colours = [.. colours.Where(c => c != Tint.Theme)];

                if (Instead.TryGetValue(parent == "" ? name : $"{parent}.{name}", out var drawing))
                {
                    Paint(Canvas, Matrix3x2.Identity, colours, (canvas, _) => drawing.Paint(canvas));
                    continue;
                }

                switch (placed.Thing)
                {
                    case Clip inner: Clip(inner, shown, place, colours, name == "" ? parent : name); break;
                    case ClassLink link when Viewer.classes.TryGetValue(link.Class, out var linked): Clip(linked, shown, place, colours, name); break;
                    case Picture picture: Paint(Canvas, place, colours, (canvas, ink) => Viewer.Show(canvas, ink, picture)); break;
                    case TextBox text:
                        Paint(Canvas, place, colours, (canvas, ink) => Write(canvas, ink, text, Texts.GetValueOrDefault(name, text.Text)));
                        break;
                }
            }
        }
    }

    // the switches of the options have no panel to take its colours from
    static readonly HashSet<string> themed = [.. InterfaceClips.Tinted, "opt1", "opt2", "opt3"];

    static void Paint(SKCanvas canvas, Matrix3x2 m, Tint[] tints, Action<SKCanvas, SKPaint> paint)
    {
        using var ink = new SKPaint { IsAntialias = true };
        foreach (var tint in tints)
            ink.ColorFilter = ink.ColorFilter == null ? tint.Filter() : SKColorFilter.CreateCompose(tint.Filter(), ink.ColorFilter);

        canvas.Save();
        canvas.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        paint(canvas, ink);
        canvas.Restore();
    }

    // each picture is drawn once, as finely as the game has it
    const float Zoom = Player.PackWriter.Zoom;
    readonly ConcurrentDictionary<Picture, Lazy<SKImage>> images = new(ReferenceEqualityComparer.Instance);

    void Show(SKCanvas canvas, SKPaint ink, Picture picture)
    {
        var drawing = picture.Drawing;
        var box = SKRectI.Ceiling(SKMatrix.CreateScale(Zoom, Zoom).MapRect(drawing.Box), outwards: true);
        if (box.IsEmpty) return;

        var image = images.GetOrAdd(picture, _ => new(() =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(box.Width, box.Height));
            surface.Canvas.Translate(-box.Left, -box.Top);
            surface.Canvas.Scale(Zoom);
            drawing.Paint(surface.Canvas);
            return surface.Snapshot();
        }));
        canvas.DrawImage(image.Value, SKRect.Create(box.Left / Zoom, box.Top / Zoom, box.Width / Zoom, box.Height / Zoom),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), ink);
    }

    static void Write(SKCanvas canvas, SKPaint ink, TextBox text, string words)
    {
        if (words == "") return;
        using var font = new SKFont(Fonts.Face(Fonts.All.First(f => f.Name == text.Font).Files[0]), text.Size);
        ink.Color = new SKColor((uint)text.Colour | 0xFF000000);
        float x = text.Align switch { Align.Left => text.Box.Left + 2, Align.Right => text.Box.Right - 2, _ => text.Box.MidX };
        var align = text.Align switch { Align.Left => SKTextAlign.Left, Align.Right => SKTextAlign.Right, _ => SKTextAlign.Center };
        canvas.DrawText(words, x, text.Box.Top + 2 - font.Metrics.Ascent, align, font, ink);
    }
}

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
    /// Which frames the named children show: "custombox=11 customx=3"; 0 hides one. A path such as "rightbar.customx" tells equal names apart.
    /// </param>
    public void Draw(SKCanvas canvas, string @class, int frame, string frames = "")
    {
        var shown = frames.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(f => f.Split('=')).ToDictionary(f => f[0], f => int.Parse(f[1]));
        DrawClip(canvas, classes[@class], frame, Matrix3x2.Identity, [], "", shown, tinted: @class != "MainTimeline");
    }

    void DrawClip(SKCanvas canvas, Clip clip, int frame, Matrix3x2 matrix, Tint[] tints, string path, Dictionary<string, int> shown, bool tinted)
    {
        var key = clip.Frames.Keys.LastOrDefault(k => k <= Math.Max(1, frame));
        if (key == 0) return;

        var things = clip.Frames[key].ToArray();
        foreach (var placed in things)
        {
            string name = placed.Name, here = path == "" ? name : $"{path}.{name}";
            int wanted = shown.TryGetValue(here, out int n) || shown.TryGetValue(name, out n) ? n : placed.Hidden ? 0 : 1;
            if (wanted == 0) continue;

            var place = placed.Matrix * matrix;
            Tint[] colours = placed.Tint == Tint.None ? tints : [placed.Tint, .. tints];
            if (path == "" && tinted == false && Themed.Contains(name)) colours = [.. colours, Tint.Theme];
            if (name != "" && OwnColours(name)) colours = [.. colours.Where(c => c != Tint.Theme)];

            switch (placed.Thing)
            {
                case Clip inner: DrawClip(canvas, inner, wanted, place, colours, name == "" ? path : here, shown, true); break;
                case ClassLink link when classes.TryGetValue(link.Class, out var linked): DrawClip(canvas, linked, wanted, place, colours, here, shown, true); break;
                case Picture picture: Paint(canvas, place, colours, (c, ink) => Show(c, ink, picture)); break;
                case TextBox text: Paint(canvas, place, colours, (c, ink) => Write(c, ink, text)); break;
            }
        }
    }

    // the clips of the main timeline that the game's theme tints, and the names inside them that it spares
    static readonly HashSet<string> Themed =
    [
        "leftbar", "rightbar", "topbar", "otherbts", "custombox", "bottombar", "faceopen", "tutorialgo", "studioban", "resetdata",
        "numshow", "myprogo", "bgscenego", "termsopen", "opt1", "opt2", "opt3",
    ];

    static readonly string[] sparedStarts = ["presetx", "colbox", "itemx", "posex", "swatch", "thumb", "charicon", "skinpreview"];

    static bool OwnColours(string name) =>
        name is "char" or "allbgs" || sparedStarts.Any(name.StartsWith) || name.Contains("color") || (name.EndsWith("show") && name != "btshow");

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
    const float Zoom = 3;
    readonly ConcurrentDictionary<Picture, Lazy<SKImage>> images = new(ReferenceEqualityComparer.Instance);

    void Show(SKCanvas canvas, SKPaint ink, Picture picture)
    {
        var drawing = picture.Drawing;
        var box = SKRectI.Ceiling(SKRect.Create(drawing.Box.Left * Zoom, drawing.Box.Top * Zoom, drawing.Box.Width * Zoom, drawing.Box.Height * Zoom), outwards: true);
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

    static void Write(SKCanvas canvas, SKPaint ink, TextBox text)
    {
        if (text.Text == "") return;
        using var font = new SKFont(Fonts.Face(Fonts.All.First(f => f.Name == text.Font).Files[0]), text.Size);
        ink.Color = new SKColor((uint)text.Colour | 0xFF000000);
        float x = text.Align switch { Align.Left => text.Box.Left + 2, Align.Right => text.Box.Right - 2, _ => text.Box.MidX };
        var align = text.Align switch { Align.Left => SKTextAlign.Left, Align.Right => SKTextAlign.Right, _ => SKTextAlign.Center };
        canvas.DrawText(text.Text, x, text.Box.Top + 2 - font.Metrics.Ascent, align, font, ink);
    }
}

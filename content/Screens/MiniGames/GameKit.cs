using SkiaSharp;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>What the list and the intro page show of a mini-game, and what stands on its frame below the bar.</summary>
/// <param name="Rules">A few lines for the intro page.</param>
/// <param name="Scene">Its background, on the intro page and below its field.</param>
/// <param name="Motif">What it is about, in some 300 × 260 round the origin.</param>
sealed record GameArt(string Name, string Rules, BackdropLayer[] Scene, Drawing Motif, Frame Field)
{
    public const float PosterWidth = 191, PosterHeight = 112;

    /// <summary>Its small picture, from the origin on.</summary>
    public Drawing Poster { get; } = Window(0, 0, PosterWidth, PosterHeight,
        BackdropLayer.Flatten(Scene).At(-1, 0, (PosterWidth + 2) / 850) + Motif.At(PosterWidth / 2, PosterHeight / 2 + 2, 0.42f));

    public IEnumerable<Placed> Background => Scene.Select(layer => layer.Whole);
}

/// <summary>What the mini-games are made of. The theme reaches none of it: all is in its final colours.</summary>
static class GameKit
{
    public static readonly SKColor
        Plum = Seen(Ink), Rose = Seen(Accent), Night = SKColor.Parse("#2B1B52"),
        Gold = SKColor.Parse("#E07A00"), Leaf = SKColor.Parse("#35B06B"), Sky = SKColor.Parse("#3F9BEA"), Red = SKColor.Parse("#E8435A");

    /// <summary>For things that come in a row.</summary>
    public static readonly SKColor[] Rainbow =
        [.. new[] { "#F2698F", "#FF9A3D", "#EDB922", "#4CC07A", "#4FA6F2", "#9F74E6" }.Select(SKColor.Parse)];

    static readonly Sketchbook sketches = new(SketchStyle.Icons, "Screens/Art/games.txt");

    /// <summary>A sketch round the origin.</summary>
    public static Drawing Sketch(string name, float size) => sketches.Icon(name, 0, 0, size);

    /// <summary>One of the backgrounds, whose pictures it shares.</summary>
    public static BackdropLayer[] Backdrop(string place, Ambience ambience = Ambience.Day) =>
        Backdrops.All[Backdrops.Number(place, ambience) - 1].Layers;

    public static IEnumerable<T> Each<T>(int count, Func<int, T> make) => Enumerable.Range(1, count).Select(make);

    /// <summary>Words round the origin with a white edge, to be read on any ground.</summary>
    public static Drawing Shout(string words, float size, SKColor colour)
    {
        const int Copies = 20;
        var edge = Text(words, 0, 0, size, White);
        float width = 1.5f + size / 14;
        return Drawing.Stack(Each(Copies, n => edge.At(width * float.CosPi(2f * n / Copies), width * float.SinPi(2f * n / Copies))))
            + Text(words, 0, 0, size, colour);
    }

    /// <summary>A line below the bar that says what to do.</summary>
    public static Drawing Hint(string words, float x = 425)
    {
        float width = Lettering.Interface.Width(words, 12) + 28;
        return Round(x - width / 2, 48, width, 22, 11, Night.WithAlpha(150)) + Text(words, x, 59, 12, White);
    }

    /// <summary>An unseen box round a point, whose bounds count in hit tests.</summary>
    public static Placed HitBox(string name, float x, float y, float width, float height) =>
        Area(name, x - width / 2, y - height / 2, width, height) with { Hidden = true };

    /// <summary>Takes the presses on all that lies below it.</summary>
    public static Placed WholeStage(string name = "") => Area(name, 0, 0, 850, 500);

    /// <summary>A ball with a quaver on it.</summary>
    public static Drawing Note(SKColor colour, float radius) =>
        Disc(0, 0, radius + 2.5f, White) + Disc(0, 0, radius, colour) + Sketch("quaver", radius * 2.3f);

    /// <summary>Beams round the origin that fade outwards.</summary>
    public static Drawing Rays(float radius, int count, SKColor colour)
    {
        using var beams = new SKPathBuilder();
        for (int n = 0; n < count; n++)
        {
            beams.MoveTo(0, 0);
            beams.ArcTo(new SKRect(-radius, -radius, radius, radius), 360f * n / count, 180f / count, forceMoveTo: false);
            beams.Close();
        }
        return Glow(2 * radius, 2 * radius, colour).Cut(beams.Detach());
    }

    /// <summary>Signs that each jump up from their label on and fade before the next begins. The clip rests empty.</summary>
    public static Clip Verdicts(string @class, int frames, float rise, params (string Label, int Frame, Drawing Sign)[] verdicts)
    {
        Placed[] signs = [.. verdicts.Select(verdict => (Placed)verdict.Sign)];
        return Animate(@class, frames, frame => [.. signs.Select((_, n) => Show(n, frame))], [.. verdicts.Select(v => (v.Label, v.Frame))]);

        Placed Show(int n, int frame)
        {
            int first = verdicts[n].Frame, last = n + 1 < verdicts.Length ? verdicts[n + 1].Frame - 1 : frames;
            return signs[n].At(0, -rise * Ease(Progress(frame, first, last)), Pop(Progress(frame, first - 2, first + 4)))
                .Faded(frame < first ? 0 : 1 - Progress(frame, last - 5, last));
        }
    }
}

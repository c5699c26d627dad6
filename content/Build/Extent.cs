/*
 * Measures by recursion: a picture gives its own box, a class link leads to its clip, and a clip
 * unites the mapped boxes of what one frame holds, with inner clips taken at frame 1.
 */
using System.Numerics;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>How much room things take.</summary>
sealed class Extent(IReadOnlyDictionary<string, Clip> classes)
{
    /// <summary>The box round all pictures of a frame. What is parked doesn't count.</summary>
    public SKRect Of(Thing thing, int frame = 1)
    {
        switch (thing)
        {
            case Picture picture: return picture.Drawing.Box;
            case ClassLink link: return Of(classes[link.Class], frame);
            // The keys ascend, so with frames 1 and 5 described, frame 3 finds 1. Before the first
            // one, 0 comes back and the box is empty.
            case Clip clip when clip.Frames.Keys.LastOrDefault(start => start <= frame) is > 0 and var key:
                return Around(clip.Frames[key].Where(p => p.Matrix.M31 > Kit.Parked / 2).Select(p => Mapped(Of(p.Thing), p.Matrix)));
            default: return SKRect.Empty;
        }
    }

    public static SKRect Around(IEnumerable<SKRect> boxes) => boxes.Where(box => !box.IsEmpty).DefaultIfEmpty().Aggregate(SKRect.Union);

    public static SKRect Mapped(SKRect box, Matrix3x2 m) =>
        box.IsEmpty ? box : new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(box);
}

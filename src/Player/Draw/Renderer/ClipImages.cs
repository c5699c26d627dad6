using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// The shapes that other objects are cut out by, each drawn once for all of them. A shape may stand anywhere: it covers
/// an object wherever the two meet on the stage.
/// </summary>
sealed class ClipImages(Offscreen offscreen) : IDisposable
{
    const float MostDetail = 3;
    const int LargestSide = 2046;

    /// <summary>From here on, images that were not drawn of late are let go.</summary>
    const int Many = 49;

    sealed class Entry : CachedTexture
    {
        public ulong Content;
        public Rectangle Bounds = new();
        public float Detail;
        public TextureMask? Mask;
    }

    readonly TextureCache<DisplayObject, Entry> entries = new(offscreen.Atlas);

    /// <summary>What cuts out an object that is drawn under a matrix.</summary>
    public TextureMask GetClip(DisplayObject o, DisplayObject shape, in Mat world, ref Gaps gaps)
    {
        var entry = entries[shape];

        ulong content = offscreen.Hasher.Of(shape);
        if (entry.Texture == null || entry.Content != content) gaps |= DrawShape(entry, shape, content);

        // from output positions back to the shape, and on to its image
        var back = Mat.Mul(world, StageRenderer.Relation(shape, o)).Inverse();
        float k = entry.Detail, w = entry.Texture!.Width, h = entry.Texture.Height;
        var u = new Vector3(back.a * k / w, back.c * k / w, (k * (back.x - (float)entry.Bounds.x) + 1) / w);
        var v = new Vector3(back.b * k / h, back.d * k / h, (k * (back.y - (float)entry.Bounds.y) + 1) / h);
        if (entry.Mask is { } known && known.Texture == entry.Texture && Same(known.U, u) && Same(known.V, v)) return known;

        return entry.Mask = new(entry.Texture, u, v);
    }

    // objects that one shape cuts differ only in the last digits of their way to it
    static bool Same(Vector3 a, Vector3 b)
    {
        const float WidestOutput = 4096, Unseen = 0.0001f;
        var apart = Vector3.Abs(a - b);
        return (apart.X + apart.Y) * WidestOutput + apart.Z < Unseen;
    }

    // one clear pixel all round, so that nothing shows beyond the edges
    Gaps DrawShape(Entry entry, DisplayObject shape, ulong content)
    {
        var bounds = shape.LocalBounds();
        float k = MathF.Min(MostDetail, LargestSide / MathF.Max(1, (float)Math.Max(bounds.width, bounds.height)));
        int width = Math.Max(2, (int)Math.Ceiling(k * bounds.width) + 2);
        int height = Math.Max(2, (int)Math.Ceiling(k * bounds.height) + 2);

        entry.Texture?.Dispose();
        entry.Texture = offscreen.DrawToTexture(shape, width, height,
            new(k, 0, 0, k, 1 - k * (float)bounds.x, 1 - k * (float)bounds.y), fromCatalog: false, out var gaps);
        (entry.Content, entry.Bounds, entry.Detail) = (gaps == Gaps.None ? content : 0, bounds, k);
        return gaps;
    }

    public void ForgetBefore(int stamp) => entries.ForgetBefore(stamp);

    public void ForgetCrowded()
    {
        if (entries.Count >= Many) entries.ForgetBefore(offscreen.Atlas.Stamp - 2);
    }

    public void Dispose() => entries.Dispose();
}

using System.Diagnostics;

namespace Plumiver.Player;

/// <summary>Objects with filters, each drawn and filtered once for as long as it looks the same.</summary>
sealed class FilterPictures(Offscreen offscreen) : IDisposable
{
    const int LargestSide = 2048;

    /// <summary>Sides are multiples of this, so that a small change needs no texture of another size.</summary>
    const int SizeStep = 32;

    /// <summary>A drawing that is only blurred is made this much smaller.</summary>
    const float BlurredDetail = 0.25f;

    sealed class Entry : KeptPicture
    {
        /// <summary>What the picture shows, with its pixels for a unit of the object and of the filters.</summary>
        public (ulong Content, float Zoom, float Scale) Key;

        /// <summary>From the picture's pixels to the object's coordinates.</summary>
        public Mat Place;
    }

    readonly KeptPictures<DisplayObject, Entry> entries = new(offscreen.Atlas);

    public void Draw(DisplayObject o, AsArray filters, in Mat world, in Tint tint, float pixelsPerUnit, bool fromCatalogue, Painter painter)
    {
        float quality = IsDrawing(o) && OnlyBlurs(filters) ? BlurredDetail : 1, scale = quality * pixelsPerUnit;

        // in steps, or the last digits of a moving parent would have it drawn anew in every frame
        float zoom = MathF.Round(scale * MathF.Sqrt(world.a * world.a + world.b * world.b) * 64) / 64;
        if (!(zoom > 0)) return;

        var entry = entries[o];

        var key = (offscreen.Hasher.Of(o), zoom, scale);
        if (entry.Key != key)
        {
            long start = Stopwatch.GetTimestamp();
            if (Make(entry, o, filters, zoom, scale, fromCatalogue)) entry.Key = key;
            offscreen.Times.Filters++;
            offscreen.Times.Filter += Stopwatch.GetElapsedTime(start);
        }
        if (entry.Texture is { } picture)
            painter.Quad(new(picture), 0, 0, picture.Width, picture.Height, 0, 0, 1, 1, Mat.Mul(world, entry.Place), tint);
    }

    // false when it has to be made again
    bool Make(Entry entry, DisplayObject o, AsArray filters, float zoom, float scale, bool fromCatalogue)
    {
        entry.Texture?.Dispose();
        entry.Texture = null;

        var bounds = o.LocalBounds();
        float width = (float)bounds.width, height = (float)bounds.height;
        if (!(width > 0 && height > 0)) return true;

        int pad = Pad(filters, scale);
        float longest = zoom * MathF.Max(width, height) + 2 * pad;
        if (longest > LargestSide)
        {
            // the filters shrink with the picture, or outlines would thicken
            float smaller = LargestSide / longest;
            (zoom, scale) = (zoom * smaller, scale * smaller);
            pad = Pad(filters, scale);
        }

        int w = RoundUp((int)MathF.Ceiling(width * zoom) + 2 * pad), h = RoundUp((int)MathF.Ceiling(height * zoom) + 2 * pad);
        float left = (float)bounds.x - pad / zoom, top = (float)bounds.y - pad / zoom;
        var plain = offscreen.DrawToTexture(o, w, h, new(zoom, 0, 0, zoom, -left * zoom, -top * zoom), fromCatalogue, out bool complete);
        entry.Texture = GpuFilters.Apply(offscreen.Gpu, plain, filters, scale);
        entry.Place = new(1 / zoom, 0, 0, 1 / zoom, left, top);
        return complete;
    }

    static int RoundUp(int length) => (length + SizeStep - 1) / SizeStep * SizeStep;

    static int Pad(AsArray filters, float scale)
    {
        int pad = 1;
        for (int i = 0; i < filters.length; i++) pad += FilterPixels.Padding(filters[i].As<AsObject>(), scale);
        return pad;
    }

    static bool IsDrawing(DisplayObject o) => o switch
    {
        Shape shape => shape.ArtId == 0 && shape.OwnGraphics != null,
        Sprite sprite => sprite.Kids.Count == 0 && sprite.OwnGraphics != null,
        _ => false,
    };

    static bool OnlyBlurs(AsArray filters)
    {
        for (int i = 0; i < filters.length; i++)
            if (filters[i].As<AsObject>() is not BlurFilter) return false;
        return true;
    }

    public void EndBuild() => entries.EndBuild();

    public void Dispose() => entries.Dispose();
}

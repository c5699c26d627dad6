using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>An object as its filters leave it.</summary>
sealed class FilterImage : CachedTexture
{
    /// <summary>What the image shows, with its pixels for a unit of the object and of the filters.</summary>
    public (ulong Content, float Zoom, float Scale) Signature;

    /// <summary>From the image's pixels to the object's coordinates.</summary>
    public Mat Place;
}

/// <summary>Objects with filters, each drawn and filtered once for as long as it looks the same.</summary>
sealed class FilterImages(Offscreen offscreen) : IDisposable
{
    const int LargestSide = 2048;

    /// <summary>Sides are multiples of this, so that a small change needs no texture of another size.</summary>
    const int SizeStep = 32;

    /// <summary>A drawing that is only blurred is made this much smaller.</summary>
    const float BlurredDetail = 0.25f;

    /// <summary>The zoom moves in steps, or the last digits of a turning parent would have the image made anew in every frame.</summary>
    const float ZoomStep = 1 / 64f;

    readonly TextureCache<DisplayObject, FilterImage> images = new(offscreen.Atlas);

    /// <summary>The filtered image of an object; none, or one without a texture, when there is nothing to see.</summary>
    /// <param name="size">How much the object is enlarged on the stage. Its filters are not.</param>
    public FilterImage? Get(DisplayObject o, AsArray filters, float size, float pixelsPerUnit, bool fromCatalog, ref Gaps gaps)
    {
        float scale = pixelsPerUnit * (OnlyDrawing(o) != null && OnlyBlurs(filters) ? BlurredDetail : 1);
        float zoom = MathF.Ceiling(scale * size / ZoomStep - 0.01f) * ZoomStep;
        if (!(zoom > 0)) return null;

        var image = images[o];
        var signature = (offscreen.Hasher.Of(o), zoom, scale);
        if (image.Signature == signature) return image;

        image.Texture?.Dispose();
        (image.Texture, image.Signature) = (null, default);

        var lacking = Make(image, o, filters, zoom, scale, fromCatalog);
        if (lacking == Gaps.None) image.Signature = signature;
        gaps |= lacking;
        return image;
    }

    Gaps Make(FilterImage image, DisplayObject o, AsArray filters, float zoom, float scale, bool fromCatalog)
    {
        long start = Stopwatch.GetTimestamp();
        var bounds = o.LocalBounds();

        // by whole pixels, or the letters would lie between them
        if (o is TextField field) bounds.top -= Math.Ceiling(field.Rise * zoom) / zoom;
        float width = (float)bounds.width, height = (float)bounds.height;
        if (!(width > 0 && height > 0)) return Gaps.None;

        // the filters shrink with the image, or outlines would thicken; rounding up must still fit
        float smaller = MathF.Min(1, (LargestSide - SizeStep) / (zoom * MathF.Max(width, height) + 2 * Padding(filters, scale)));
        (zoom, scale) = (zoom * smaller, scale * smaller);
        int pad = Padding(filters, scale);

        var gaps = Gaps.None;
        Texture plain;
        if (OnlyDrawing(o) is { OnlyPictureQuads: false } drawing && drawing.RasterSize(zoom, out var frame) &&
            Math.Max(frame.W, frame.H) + 2 * pad <= LargestSide)
        {
            image.Place = PlaceOf(frame.OriginX, frame.OriginY);
            plain = Rasterize(drawing, zoom, pad);
        }
        else
        {
            image.Place = PlaceOf((float)bounds.x, (float)bounds.y);
            plain = offscreen.DrawToTexture(
                o, SideFor(width * zoom, pad), SideFor(height * zoom, pad), image.Place.Inverse(), fromCatalog, out gaps);
        }

        image.Texture = GpuFilters.Run(offscreen.Gpu, plain, filters, scale);
        offscreen.Times.CountFiltered(image.Texture, Stopwatch.GetElapsedTime(start));
        return gaps;

        Mat PlaceOf(float left, float top) => new(1 / zoom, 0, 0, 1 / zoom, left - pad / zoom, top - pad / zoom);
    }

    // a drawing alone needs no atlas page: rasterised in the very size, it is sharper and has up to four times fewer pixels
    Texture Rasterize(Graphics drawing, float zoom, int pad)
    {
        var pixels = offscreen.Rasterize(drawing, zoom, out var frame);
        var texture = offscreen.Gpu.Rent(SideFor(frame.W, pad), SideFor(frame.H, pad));
        offscreen.Gpu.Clear(texture, Colour.Clear);
        texture.Upload(pad, pad, frame.W, frame.H, pixels);
        return texture;
    }

    static int SideFor(float pixels, int pad) => ((int)MathF.Ceiling(pixels) + 2 * pad + SizeStep - 1) / SizeStep * SizeStep;

    static int Padding(AsArray filters, float scale)
    {
        int pad = 1;
        for (int i = 0; i < filters.length; i++) pad += Math.Max(0, FilterPixels.Padding(filters[i].As<AsObject>(), scale));
        return pad;
    }

    /// <summary>The object's drawing, when it shows nothing else.</summary>
    static Graphics? OnlyDrawing(DisplayObject o) => o switch
    {
        Shape { ArtId: 0 } shape => shape.OwnGraphics,
        Sprite { Kids.Count: 0 } sprite => sprite.OwnGraphics,
        _ => null,
    };

    static bool OnlyBlurs(AsArray filters)
    {
        for (int i = 0; i < filters.length; i++)
            if (filters[i].As<AsObject>() is not BlurFilter) return false;
        return true;
    }

    public void ForgetBefore(int stamp) => images.ForgetBefore(stamp);

    public void Dispose() => images.Dispose();
}

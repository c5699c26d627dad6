using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using static Plumiver.Player.Graphics;

namespace Plumiver.Player;

/// <summary>Puts one paint on runs of pixels that are covered alike. Colours in the block are multiplied by alpha.</summary>
abstract class Brush
{
    /// <param name="x">The column of the first pixel.</param>
    /// <param name="cover">How much of each pixel is covered, up to 1.</param>
    public abstract void Paint(Span<uint> run, int x, int y, float cover);

    /// <summary>The same for pixels that are covered differently.</summary>
    public virtual void Paint(Span<uint> run, int x, int y, ReadOnlySpan<float> cover)
    {
        for (int from = 0, end; from < run.Length; from = end)
        {
            for (end = from + 1; end < run.Length && cover[end] == cover[from];) end++;
            Paint(run[from..end], x + from, y, cover[from]);
        }
    }

    public static Brush For(Paint paint, Rasteriser.View view)
    {
        if (paint.Colors.Length > 0) return new GradientBrush(paint, new(paint.Grad!, view));
        if (paint.Image != null) return new ImageBrush(paint.Image, new(paint.ImageMatrix!, view));
        return new SolidBrush(paint.Color, paint.Alpha);
    }

    /// <summary>Where the centre of a pixel lies in the space of a paint.</summary>
    internal readonly struct Place
    {
        public readonly double X, Y, StepX, StepY;
        readonly double rowX, rowY;

        public Place(Matrix matrix, Rasteriser.View view)
        {
            var back = matrix.clone();
            back.invert();
            (StepX, StepY, rowX, rowY) = (back.a / view.Zoom, back.b / view.Zoom, back.c / view.Zoom, back.d / view.Zoom);
            double x = view.OriginX + 0.5 / view.Zoom, y = view.OriginY + 0.5 / view.Zoom;
            X = back.a * x + back.c * y + back.tx;
            Y = back.b * x + back.d * y + back.ty;
        }

        public (double X, double Y) At(int x, int y) => (X + x * StepX + y * rowX, Y + x * StepY + y * rowY);
    }

    /// <summary>An alpha as it can be painted; scripts may have left it out or given any number.</summary>
    protected static float Visible(float alpha) => alpha > 0 ? Math.Min(alpha, 1) : 0;

    /// <summary>A colour as red, green, blue and 255, ready to be weighted by its alpha.</summary>
    protected static Vector128<float> Opaque(uint rgb) => Vector128.Create((float)(rgb >> 16 & 255), rgb >> 8 & 255, rgb & 255, 255);

    /// <summary>Lays a colour over a pixel with some weight.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected static uint Over(uint pixel, Vector128<float> opaque, float weight) =>
        Mix(pixel, opaque * weight + Vector128.Create(0.5f), 1 - weight);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Mix(uint pixel, Vector128<float> added, float kept) => Channels.ToPixel(Channels.Of(pixel) * kept + added);

    /// <summary>Lays one colour over a whole run.</summary>
    /// <param name="opaque">By reference: callers that pass a vector itself are not compiled ahead of time.</param>
    protected static void Over(Span<uint> run, in Vector128<float> opaque, float weight)
    {
        if (weight == 0) return;
        if (weight == 1)
        {
            run.Fill(Mix(0, opaque + Vector128.Create(0.5f), 0));
            return;
        }

        // neighbours are often alike, and then so is their mixture
        var added = opaque * weight + Vector128.Create(0.5f);
        uint old = run[0], mixed = Mix(old, added, 1 - weight);
        foreach (ref uint pixel in run)
        {
            if (pixel != old) (old, mixed) = (pixel, Mix(pixel, added, 1 - weight));
            pixel = mixed;
        }
    }
}

sealed class SolidBrush(uint rgb, float alpha) : Brush
{
    readonly Vector128<float> opaque = Opaque(rgb);
    readonly float alpha = Visible(alpha);

    public override void Paint(Span<uint> run, int x, int y, float cover) => Over(run, opaque, cover * alpha);

    public override void Paint(Span<uint> run, int x, int y, ReadOnlySpan<float> cover)
    {
        for (int i = 0; i < run.Length; i++) run[i] = Over(run[i], opaque, cover[i] * alpha);
    }
}

/// <summary>Colours along a line or out from a centre; beyond the first and last they go on.</summary>
sealed class GradientBrush(Paint paint, Brush.Place place) : Brush
{
    // a gradient fills a square of this half width before its matrix stretches it
    const double Half = 819.2;

    /// <summary>From one stop to the next: where it begins and ends, its first colour, and how fast that changes.</summary>
    readonly record struct Stretch(float Start, float End, Vector128<float> Color, Vector128<float> Change);

    readonly Stretch[] stretches = Stretches(paint);

    static Stretch[] Stretches(Paint paint)
    {
        var (colors, alphas, ratios) = (paint.Colors, paint.Alphas, paint.Ratios);
        var all = new Stretch[colors.Length];
        for (int i = 0; i < all.Length; i++)
        {
            // the last stop lasts for ever
            bool last = i == all.Length - 1;
            float start = ratios[i], end = last ? float.PositiveInfinity : ratios[i + 1];
            var color = Stop(colors[i], alphas[i]);
            var change = !last && end > start ? (Stop(colors[i + 1], alphas[i + 1]) - color) / (end - start) : default;
            all[i] = new(start, end, color, change);
        }
        return all;
    }

    // red, green, blue and alpha
    static Vector128<float> Stop(uint rgb, float alpha) => Opaque(rgb).WithElement(3, Visible(alpha));

    public override void Paint(Span<uint> run, int x, int y, float cover)
    {
        var (px, py) = place.At(x, y);

        // across its direction a line of colours doesn't change
        if (!paint.Radial && place.StepX == 0)
        {
            var color = At((px + Half) / (2 * Half));
            Over(run, color.WithElement(3, 255), cover * color.GetElement(3));
            return;
        }

        foreach (ref uint pixel in run)
        {
            var color = At(paint.Radial ? Math.Sqrt(px * px + py * py) / Half : (px + Half) / (2 * Half));
            pixel = Over(pixel, color.WithElement(3, 255), cover * color.GetElement(3));
            px += place.StepX;
            py += place.StepY;
        }
    }

    Vector128<float> At(double position)
    {
        float t = (float)Math.Clamp(position, 0, 1);
        int i = 0;
        while (i < stretches.Length - 1 && !(stretches[i].End >= t)) i++;

        ref readonly var stretch = ref stretches[i];
        return t > stretch.Start ? stretch.Color + stretch.Change * (t - stretch.Start) : stretch.Color;
    }
}

/// <summary>A bitmap that repeats in both directions, each pixel as it is.</summary>
sealed class ImageBrush(BitmapData image, Brush.Place place) : Brush
{
    readonly uint[] pixels = image.Px;
    readonly int width = image.W, height = image.H;

    public override void Paint(Span<uint> run, int x, int y, float cover)
    {
        if (pixels.Length == 0) return;

        var (px, py) = place.At(x, y);
        foreach (ref uint pixel in run)
        {
            uint color = pixels[Wrap(px, width) + Wrap(py, height) * width];
            pixel = Over(pixel, Opaque(color), cover * (color >> 24) / 255);
            px += place.StepX;
            py += place.StepY;
        }
    }

    static int Wrap(double at, int length)
    {
        int place = (int)Math.Floor(at) % length;
        return place < 0 ? place + length : place;
    }
}

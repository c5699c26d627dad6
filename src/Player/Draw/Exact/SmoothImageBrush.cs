using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>An image shown once, with colours mixed between its pixels.</summary>
/// <param name="pixels">Red first, and multiplied by alpha.</param>
/// <param name="rgb">What white becomes: a glyph's colour.</param>
sealed class SmoothImageBrush(byte[] pixels, int width, int height, uint rgb, Brush.Place place) : Brush
{
    readonly Vector128<float> tint = Opaque(rgb) / 255;

    public override void Paint(Span<uint> run, int x, int y, float cover)
    {
        var image = PixelWords.Of(pixels.AsSpan());
        var (px, py) = place.At(x, y);
        foreach (ref uint pixel in run)
        {
            // a flat matrix leaves places that are no numbers
            double u = px > 0.5 ? Math.Min(px - 0.5, width - 1) : 0, v = py > 0.5 ? Math.Min(py - 0.5, height - 1) : 0;
            int left = (int)u, right = Math.Min(left + 1, width - 1), top = (int)v * width, bottom = Math.Min((int)v + 1, height - 1) * width;
            Vector128<float> across = Vector128.Create((float)(u - left)), down = Vector128.Create((float)(v - (int)v));
            var upper = Vector128.Lerp(Channels.Of(image[top + left]), Channels.Of(image[top + right]), across);
            var lower = Vector128.Lerp(Channels.Of(image[bottom + left]), Channels.Of(image[bottom + right]), across);

            pixel = Channels.Over(Vector128.Lerp(upper, lower, down) * tint * cover, pixel);
            px += place.StepX;
            py += place.StepY;
        }
    }
}

using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>An image as decoded: straight alpha, one ARGB word a pixel, top row first.</summary>
public sealed record DecodedImage(int Width, int Height, uint[] Argb)
{
    public const long MostPixels = Engine.Shell.MostPixels;

    /// <summary>The image itself if no side is longer, else a smaller copy.</summary>
    public DecodedImage Within(int longestSide)
    {
        long longest = Math.Max(Width, Height);
        if (longest <= longestSide) return this;

        int width = Math.Max(1, (int)((long)Width * longestSide / longest)), height = Math.Max(1, (int)((long)Height * longestSide / longest));
        double across = (double)Width / width, down = (double)Height / height;
        var pixels = new uint[width * height];
        Rows.Each(height, Argb.Length, y =>
        {
            for (int x = 0; x < width; x++) pixels[y * width + x] = Mean(x * across, y * down, (x + 1) * across, (y + 1) * down);
        });
        return new(width, height, pixels);
    }

    // colours count by their alpha, or clear pixels would darken the edges
    uint Mean(double left, double top, double right, double bottom)
    {
        var sum = Vector128<float>.Zero;
        float alpha = 0;
        for (int y = (int)top; y < bottom && y < Height; y++)
        {
            double high = double.MinNative(y + 1, bottom) - double.MaxNative(y, top);
            for (int x = (int)left; x < right && x < Width; x++)
            {
                uint pixel = Argb[y * Width + x];
                float weight = (float)(high * (double.MinNative(x + 1, right) - double.MaxNative(x, left))) * (pixel >> 24);
                sum += Channels.Of(pixel) * weight;
                alpha += weight;
            }
        }
        if (alpha == 0) return 0;

        var mean = (sum / alpha).WithElement(3, alpha / (float)((right - left) * (bottom - top)));
        return Channels.ToPixel(Vector128.MinNative(mean + Vector128.Create(0.5f), Vector128.Create(255f)));
    }
}

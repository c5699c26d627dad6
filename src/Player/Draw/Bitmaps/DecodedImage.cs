namespace Plumiver.Player;

/// <summary>An image as decoded: straight alpha, one ARGB word a pixel, top row first.</summary>
public sealed record DecodedImage(int Width, int Height, uint[] Argb)
{
    public const long MostPixels = Engine.Shell.MostPixels;

    /// <summary>The image itself if no side is longer, else a smaller copy.</summary>
    public DecodedImage Within(int longestSide)
    {
        if (Math.Max(Width, Height) <= longestSide) return this;

        var copy = new Reduction(Width, Height, longestSide);
        for (int y = 0; y < Height; y++) copy.Add(Argb.AsSpan(y * Width, Width));
        return copy.Copy;
    }
}

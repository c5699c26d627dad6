namespace Plumiver.Game;

/// <summary>A colour as a point in the cube of red, green and blue, each from 0 to 255; or the way between two such points.</summary>
readonly record struct ColourPoint(double R, double G, double B)
{
    public static ColourPoint Of(uint colour) => new(colour >> 16 & 255, colour >> 8 & 255, colour & 255);

    public double Luminance => 0.2126 * R + 0.7152 * G + 0.0722 * B;

    public static ColourPoint operator -(ColourPoint a, ColourPoint b) => new(a.R - b.R, a.G - b.G, a.B - b.B);

    public double Dot(ColourPoint other) => R * other.R + G * other.G + B * other.B;

    public static double SquaredDistance(uint a, uint b)
    {
        var way = Of(a) - Of(b);
        return way.Dot(way);
    }

    /// <summary>The nearest blend of two colours: how far along it lies, from 0 to 1, and the squared distance to it.</summary>
    public (double Along, double Gap) NearestBlend(ColourPoint from, ColourPoint to)
    {
        ColourPoint way = to - from, here = this - from;
        double length = way.Dot(way), along = length > 0 ? Math.Clamp(here.Dot(way) / length, 0, 1) : 0;
        var gap = here - new ColourPoint(along * way.R, along * way.G, along * way.B);
        return (along, gap.Dot(gap));
    }
}

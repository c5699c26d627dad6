namespace Plumiver.Player;

/// <summary>The compact form of <see cref="Matrix"/>, for timelines and the renderer.</summary>
public readonly record struct Mat(float a, float b, float c, float d, float x, float y)
{
    public static readonly Mat Identity = new(1, 0, 0, 1, 0, 0);

    /// <summary>The map that applies q first and then p.</summary>
    public static Mat Mul(in Mat p, in Mat q) => new(
        p.a * q.a + p.c * q.b, p.b * q.a + p.d * q.b,
        p.a * q.c + p.c * q.d, p.b * q.c + p.d * q.d,
        p.a * q.x + p.c * q.y + p.x, p.b * q.x + p.d * q.y + p.y);

    public (float X, float Y) Apply(float px, float py) => (a * px + c * py + x, b * px + d * py + y);

    /// <summary>The map back; a flat matrix, which has none, gives the identity.</summary>
    public Mat Inverse()
    {
        float det = a * d - b * c;
        if (MathF.Abs(det) < 1e-12f) return Identity;
        float k = 1 / det;
        return new(d * k, -b * k, -c * k, a * k, (c * y - d * x) * k, (b * x - a * y) * k);
    }
}

/// <summary>The compact form of <see cref="ColorTransform"/>: a channel between 0 and 1 is multiplied, then shifted.</summary>
public readonly record struct Tint(float rm, float gm, float bm, float am, float ra, float ga, float ba, float aa)
{
    public static readonly Tint Identity = new(1, 1, 1, 1, 0, 0, 0, 0);

    /// <summary>Colours that go through c first and then p.</summary>
    public static Tint Compose(in Tint p, in Tint c) => new(
        p.rm * c.rm, p.gm * c.gm, p.bm * c.bm, p.am * c.am,
        p.rm * c.ra + p.ra, p.gm * c.ga + p.ga, p.bm * c.ba + p.ba, p.am * c.aa + p.aa);
}

namespace Plumiver.Player;

/// <summary>Blur, glow and drop shadow on the processor, for pixels as <see cref="BitmapData"/> holds them.</summary>
public static class FilterPixels
{
    /// <summary>How many pixels beyond its object a filter reaches.</summary>
    public static int Padding(AsObject? filter, double scale) => filter switch
    {
        GlowFilter f => Reach(f.blurX, f.blurY, f.quality, 0, scale),
        BlurFilter f => Reach(f.blurX, f.blurY, f.quality, 0, scale),
        DropShadowFilter f => Reach(f.blurX, f.blurY, f.quality, f.distance, scale),
        _ => 0,
    };

    public static int Reach(double blurX, double blurY, int quality, double distance, double scale) =>
        (int)Math.Ceiling((Math.Abs(distance) + Math.Max(blurX, blurY) * 0.5 * Math.Max(1, quality)) * scale) + 1;

    /// <summary>How many pixels a blur of some length averages.</summary>
    public static int Window(double blur) => Math.Max(1, (int)Math.Round(blur));

    /// <summary>Filters a picture in place; a filter that isn't computed here leaves it alone.</summary>
    /// <param name="scale">Pixels a unit of the filter's lengths.</param>
    public static void Apply(uint[] pixels, int w, int h, AsObject? filter, double scale)
    {
        if (w < 1 || h < 1) return;

        switch (filter)
        {
            case BlurFilter f:
                Blur(pixels, w, h, Window(f.blurX * scale), Window(f.blurY * scale), f.quality);
                break;
            case GlowFilter f:
                new Shine(f.color, f.alpha, f.strength, f.inner, f.knockout)
                    .Apply(pixels, w, h, f.blurX * scale, f.blurY * scale, f.quality);
                break;
            case DropShadowFilter f:
                var (sin, cos) = Math.SinCos(f.angle * Math.PI / 180);
                new Shine(f.color, f.alpha, f.strength, f.inner, f.knockout, f.hideObject,
                        (int)Math.Round(cos * f.distance * scale), (int)Math.Round(sin * f.distance * scale))
                    .Apply(pixels, w, h, f.blurX * scale, f.blurY * scale, f.quality);
                break;
        }
    }

    static void Blur(uint[] pixels, int w, int h, int nx, int ny, int quality)
    {
        // colours count by their alpha, or clear pixels would darken the edges
        using var plane = new BoxPlane(w, h, channels: 4);
        Rows.Each(h, w * h, y =>
        {
            var row = pixels.AsSpan(y * w, w);
            var samples = plane.Row(y);
            for (int x = 0; x < row.Length; x++)
            {
                uint pixel = row[x], a = pixel >> 24;
                var sample = samples.Slice(x * 4, 4);
                sample[0] = (ushort)((pixel & 255) * a);
                sample[1] = (ushort)((pixel >> 8 & 255) * a);
                sample[2] = (ushort)((pixel >> 16 & 255) * a);
                sample[3] = (ushort)a;
            }
        });

        plane.Soften(nx, ny, quality);

        Rows.Each(h, w * h, y =>
        {
            var row = pixels.AsSpan(y * w, w);
            var samples = plane.Row(y);
            for (int x = 0; x < row.Length; x++)
            {
                var sample = samples.Slice(x * 4, 4);
                uint a = sample[3];
                row[x] = a == 0 ? 0 : a << 24 | Channel(sample[2], a) << 16 | Channel(sample[1], a) << 8 | Channel(sample[0], a);
            }
        });

        static uint Channel(uint weighted, uint alpha) => Math.Min(255, weighted / alpha);
    }
}

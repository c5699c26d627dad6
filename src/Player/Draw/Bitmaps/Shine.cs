using System.Runtime.Intrinsics;

namespace Plumiver.Player;

/// <summary>A soft rim of one colour around an image, or inside its edges: glows, and shadows when it is moved away.</summary>
/// <param name="HideObject">Show the whole shine and nothing of the image.</param>
readonly record struct Shine(uint Rgb, double Alpha, double BlurX, double BlurY, double Strength, int Quality,
    bool Inner, bool Knockout, bool HideObject = false, double ShiftX = 0, double ShiftY = 0)
{
    /// <summary>What a glow or drop shadow asks for, its lengths in pixels; null for any other filter.</summary>
    public static Shine? Of(AsObject? filter, double scale) => filter switch
    {
        GlowFilter f => new(f.color, f.alpha, f.blurX * scale, f.blurY * scale, f.strength, f.quality, f.inner, f.knockout),
        DropShadowFilter f => new(f.color, f.alpha, f.blurX * scale, f.blurY * scale, f.strength, f.quality, f.inner, f.knockout,
            f.hideObject, Math.Cos(f.angle * Math.PI / 180) * f.distance * scale, Math.Sin(f.angle * Math.PI / 180) * f.distance * scale),
        _ => null,
    };

    /// <summary>On the processor, which moves a shadow by whole pixels.</summary>
    public void Apply(uint[] pixels, int w, int h)
    {
        int cell = FilterPixels.Reduction(BlurX, BlurY);
        using var plane = new BoxPlane(w / cell + 1, h / cell + 1, channels: 1);
        var shine = this;
        Rows.Each(h / cell + 1, w * h, cy => shine.Gather(pixels, w, h, cell, cy, plane.Row(cy)));
        plane.Soften(FilterPixels.Window(BlurX / cell), FilterPixels.Window(BlurY / cell), Quality);
        Rows.Each(h, w * h, y => shine.Compose(pixels.AsSpan(y * w, w), y, h, cell, plane));
    }

    /// <summary>Fills one row of cells with the alpha of their pixels, or with what that lacks.</summary>
    void Gather(uint[] pixels, int w, int h, int cell, int cy, Span<ushort> cells)
    {
        cells.Clear();
        int halvings = cell / 2;
        uint flip = Inner ? 255u : 0;
        int dx = (int)Math.Round(ShiftX), dy = (int)Math.Round(ShiftY);
        int left = Math.Max(0, dx), right = (int)Math.Min(w, w + (long)dx);
        for (int y = cy * cell; y < Math.Min(h, (cy + 1) * cell); y++)
        {
            long from = y - (long)dy;
            if (from < 0 || from >= h || left >= right) continue;

            var row = pixels.AsSpan((int)from * w - dx + left, right - left);
            for (int i = 0; i < row.Length; i++) cells[(left + i) >> halvings] += (ushort)(row[i] >> 24 ^ flip);
        }
        if (cell == 2)
            foreach (ref ushort sum in cells) sum /= 4;
    }

    void Compose(Span<uint> row, int y, int h, int cell, BoxPlane plane)
    {
        // half-size cells are mixed with the nearer of their neighbours
        int cy = y / cell, nextY = cell == 1 ? cy : y % 2 == 1 ? Math.Min(h / 2, cy + 1) : Math.Max(0, cy - 1);
        ReadOnlySpan<ushort> near = plane.Row(cy), far = plane.Row(nextY);
        var color = Channels.Of(Rgb);
        int halvings = cell / 2;
        bool behind = !Inner && !Knockout && !HideObject, whole = !Inner && HideObject;
        for (int x = 0; x < row.Length; x++)
        {
            uint pixel = row[x], alpha = pixel >> 24;
            if (behind && alpha == 255) continue;

            int light = near[x >> halvings];
            if (cell == 2)
            {
                int cx = x / 2, nextX = x % 2 == 1 ? Math.Min(row.Length / 2, cx + 1) : Math.Max(0, cx - 1);
                light = (9 * light + 3 * near[nextX] + 3 * far[cx] + far[nextX]) / 16;
            }
            if (behind && light == 0) continue;

            // how much of the object and how much of the shine remains
            float solid = alpha / 255f, glow = (float)(Math.Min(1, light / 255.0 * Strength) * Alpha);
            float shine = whole ? glow : glow * (Inner ? solid : 1 - solid);
            float thing = Knockout || HideObject && !Inner ? 0 : Inner ? solid - shine : solid;
            row[x] = Mix(pixel, thing, color, shine);
        }
    }

    static uint Mix(uint pixel, float weight, Vector128<float> color, float shine)
    {
        float alpha = weight + shine;
        if (!(alpha > 0)) return 0;

        var mixed = ((Channels.Of(pixel) * weight + color * shine) / alpha).WithElement(3, alpha * 255) + Vector128.Create(0.5f);
        return Channels.ToPixel(Vector128.ClampNative(mixed, Vector128<float>.Zero, Vector128.Create(255f)));
    }
}

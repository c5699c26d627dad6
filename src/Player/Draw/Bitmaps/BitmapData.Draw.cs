namespace Plumiver.Player;

/// <summary>Painting into a bitmap: other bitmaps, display objects, filters and colour changes.</summary>
partial class BitmapData
{
    // a colour rule reaches no further than this, squared
    const int RuleReach = 48 * 48 + 1;

    /// <summary>Paints a bitmap or a display object over the pixels.</summary>
    public void draw(AsObject? source, Matrix? matrix = null, ColorTransform? colorTransform = null, string? blendMode = null,
        Rectangle? clipRect = null, bool smoothing = false)
    {
        if (source is BitmapData bitmap) DrawBitmap(bitmap, matrix, smoothing);
        else if (source is DisplayObject thing) DrawObject(thing, matrix, colorTransform, clipRect, smoothing);
        else return;

        Changed();
    }

    public void drawWithQuality(AsObject? source, Matrix? matrix = null, ColorTransform? colorTransform = null, string? blendMode = null,
        Rectangle? clipRect = null, bool smoothing = false, string? quality = null) =>
        draw(source, matrix, colorTransform, blendMode, clipRect, smoothing);

    void DrawObject(DisplayObject source, Matrix? matrix, ColorTransform? colors, Rectangle? clip, bool smoothing)
    {
        var undo = World.Current.BeforeDraw?.Invoke(source);
        try
        {
            Platform.Current.DrawToBitmap(source, this, matrix, colors, clip, smoothing);
        }
        finally
        {
            undo?.Invoke();
        }
    }

    void DrawBitmap(BitmapData source, Matrix? matrix, bool smooth)
    {
        var back = matrix?.clone() ?? new();
        back.invert();

        var pixels = PixelsOf(source);
        int sourceW = source.W, sourceH = source.H;
        if (!smooth && back is { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 })
        {
            int width = Math.Min(W, source.W);
            Rows.Each(0, Math.Min(H, sourceH), W * H, y =>
            {
                var from = pixels.AsSpan(y * sourceW, width);
                var to = Px.AsSpan(y * W, width);
                for (int x = 0; x < to.Length; x++) to[x] = Over(from[x], to[x]);
            });
            return;
        }

        double a = back.a, b = back.b, c = back.c, d = back.d, tx = back.tx, ty = back.ty;
        Rows.Each(0, H, W * H, y =>
        {
            var to = Px.AsSpan(y * W, W);
            double startU = c * (y + 0.5) + tx, startV = d * (y + 0.5) + ty;
            for (int x = 0; x < to.Length; x++)
            {
                double u = a * (x + 0.5) + startU, v = b * (x + 0.5) + startV;
                if (!(u >= 0 && v >= 0 && u < sourceW && v < sourceH)) continue;

                uint pixel = smooth ? SampleSmooth(pixels, sourceW, sourceH, u - 0.5, v - 0.5) : pixels[(int)u + (int)v * sourceW];
                to[x] = Over(pixel, to[x]);
            }
        });
    }

    /// <summary>The colour between four pixels, weighted by their alpha so that clear ones don't darken it.</summary>
    static uint SampleSmooth(uint[] pixels, int width, int height, double x, double y)
    {
        double left = Math.Floor(x), top = Math.Floor(y), fx = x - left, fy = y - top;
        double alpha = 0, red = 0, green = 0, blue = 0;
        for (int dy = 0; dy < 2; dy++)
            for (int dx = 0; dx < 2; dx++)
            {
                uint pixel = pixels[Math.Clamp((int)left + dx, 0, width - 1) + Math.Clamp((int)top + dy, 0, height - 1) * width];
                double weight = (dx == 0 ? 1 - fx : fx) * (dy == 0 ? 1 - fy : fy) * (pixel >> 24);
                alpha += weight;
                red += weight * (pixel >> 16 & 255);
                green += weight * (pixel >> 8 & 255);
                blue += weight * (pixel & 255);
            }
        return alpha <= 0 ? 0 : Argb(Round(alpha), Round(red / alpha), Round(green / alpha), Round(blue / alpha));
    }

    static uint Argb(uint alpha, uint red, uint green, uint blue) => alpha << 24 | red << 16 | green << 8 | blue;

    /// <summary>One pixel laid over another.</summary>
    internal static uint Over(uint top, uint under)
    {
        uint a = top >> 24;
        if (a == 0) return under;
        if (a == 255) return top;

        uint b = (255 - a) * (under >> 24), alpha = a + b / 255;
        return Argb(alpha, Mix(16), Mix(8), Mix(0));

        // the sum of the alphas is rounded down, so bright channels could come out above 255 and run into their neighbours
        uint Mix(int shift) => Math.Min(255, (b * (under >> shift & 255) / 255 + (top >> shift & 255) * a) / alpha);
    }

    /// <summary>Copies pixels; only with <paramref name="mergeAlpha"/> do clear ones let the old bitmap through.</summary>
    public void copyPixels(BitmapData sourceBitmapData, Rectangle sourceRect, Point destPoint,
        BitmapData? alphaBitmapData = null, Point? alphaPoint = null, bool mergeAlpha = false)
    {
        var area = Overlap(sourceBitmapData, sourceRect, destPoint);
        var pixels = PixelsOf(sourceBitmapData);
        for (int y = 0; y < area.Height; y++)
        {
            var from = pixels.AsSpan(area.FromX + (area.FromY + y) * sourceBitmapData.W, area.Width);
            var to = Px.AsSpan(area.X + (area.Y + y) * W, area.Width);
            for (int x = 0; x < to.Length; x++) to[x] = mergeAlpha ? Over(from[x], to[x]) : from[x];
        }
        Changed();
    }

    readonly record struct Shared(int FromX, int FromY, int X, int Y, int Width, int Height);

    // a bitmap moved within itself must not read what the move has already changed
    uint[] PixelsOf(BitmapData source) => source == this ? [.. Px] : source.Px;

    /// <summary>The part of a copied rectangle that lies inside both bitmaps.</summary>
    Shared Overlap(BitmapData source, Rectangle rect, Point at)
    {
        long fromX = Numbers.ToInt(rect.x), fromY = Numbers.ToInt(rect.y), x = Numbers.ToInt(at.x), y = Numbers.ToInt(at.y);
        long left = -Math.Min(0, Math.Min(fromX, x)), top = -Math.Min(0, Math.Min(fromY, y));
        long right = Math.Min(Numbers.ToInt(rect.width), Math.Min(source.W - fromX, W - x));
        long bottom = Math.Min(Numbers.ToInt(rect.height), Math.Min(source.H - fromY, H - y));
        return right <= left || bottom <= top ? default
            : new((int)(fromX + left), (int)(fromY + top), (int)(x + left), (int)(y + top), (int)(right - left), (int)(bottom - top));
    }

    public void colorTransform(Rectangle rect, ColorTransform colorTransform)
    {
        var area = Clamp(rect);
        var alpha = Channel(colorTransform.alphaMultiplier, colorTransform.alphaOffset, 24);
        var red = Channel(colorTransform.redMultiplier, colorTransform.redOffset, 16);
        var green = Channel(colorTransform.greenMultiplier, colorTransform.greenOffset, 8);
        var blue = Channel(colorTransform.blueMultiplier, colorTransform.blueOffset, 0);

        Rows.Each(area.Top, area.Bottom, area.Width * area.Height, y =>
        {
            foreach (ref uint pixel in Row(area, y))
                pixel = alpha[pixel >> 24] | red[pixel >> 16 & 255] | green[pixel >> 8 & 255] | blue[pixel & 255];
        });
        Changed();
    }

    /// <summary>What becomes of each value of a channel, already in its place within the pixel.</summary>
    static uint[] Channel(double multiplier, double offset, int shift)
    {
        var values = new uint[256];
        for (int i = 0; i < 256; i++)
        {
            double value = i * multiplier + offset;
            values[i] = (value > 0 ? (uint)Math.Min(value, 255) : 0) << shift;
        }
        return values;
    }

    /// <summary>Takes a filtered copy of a part of another bitmap, or of this one.</summary>
    public void applyFilter(BitmapData sourceBitmapData, Rectangle sourceRect, Point destPoint, AsObject? filter)
    {
        int width = Numbers.ToInt(sourceRect.width), height = Numbers.ToInt(sourceRect.height);
        var area = Overlap(sourceBitmapData, sourceRect, destPoint);

        if (filter is ColorMatrixFilter matrix) ApplyMatrix(sourceBitmapData, area, matrix.Values());
        else if (width <= 0 || height <= 0) return;
        else ApplyPixels(sourceBitmapData, sourceRect, destPoint, filter);

        Changed();
    }

    void ApplyMatrix(BitmapData source, Shared area, double[] m)
    {
        var pixels = PixelsOf(source);
        for (int y = 0; y < area.Height; y++)
        {
            var from = pixels.AsSpan(area.FromX + (area.FromY + y) * source.W, area.Width);
            var to = Px.AsSpan(area.X + (area.Y + y) * W, area.Width);
            for (int x = 0; x < to.Length; x++)
            {
                uint pixel = from[x];
                double a = pixel >> 24, r = pixel >> 16 & 255, g = pixel >> 8 & 255, b = pixel & 255;
                to[x] = Argb(Mix(15), Mix(0), Mix(5), Mix(10));

                uint Mix(int row) => Round(m[row] * r + m[row + 1] * g + m[row + 2] * b + m[row + 3] * a + m[row + 4]);
            }
        }
    }

    static uint Round(double value) => value > 0 ? (uint)(Math.Min(value, 255) + 0.5) : 0;

    void ApplyPixels(BitmapData source, Rectangle rect, Point at, AsObject? filter)
    {
        // a filter reaches as far as the source's edge, so it sees nothing beyond that but clear pixels
        var copy = new BitmapData(Numbers.ToInt(rect.width), Numbers.ToInt(rect.height), true, 0);
        copy.copyPixels(source, rect, new());
        FilterPixels.Apply(copy.Px, copy.W, copy.H, filter, 1);

        var area = Overlap(copy, copy.rect, at);
        for (int y = 0; y < area.Height; y++)
        {
            var from = copy.Px.AsSpan(area.FromX + (area.FromY + y) * copy.W, area.Width);
            var to = Px.AsSpan(area.X + (area.Y + y) * W, area.Width);
            for (int x = 0; x < to.Length; x++) to[x] = Shown(from[x]);
        }
    }

    /// <summary>Moves colours of a source that lie near a rule's colour as far as that rule moves its own.</summary>
    /// <param name="rules">Objects with the colours "src" and "dst"; a rule that changes nothing protects what lies nearest to it.</param>
    public void mapColorRules(BitmapData? source, AsArray? rules)
    {
        if (source == null || rules == null) return;

        var table = new (uint From, uint To)[rules.length];
        for (int i = 0; i < table.Length; i++)
        {
            var rule = rules[i];
            table[i] = (rule["src"].UInt & 0xFFFFFF, rule["dst"].UInt & 0xFFFFFF);
        }

        MapColors(source.Px, Px, table);
        Changed();
    }

    /// <summary>The work of <see cref="mapColorRules"/>, for any thread. Only pixels that change are written.</summary>
    public static void MapColors(ReadOnlySpan<uint> source, Span<uint> target, (uint From, uint To)[] rules)
    {
        // neighbours often share their colour, and with it their answer
        uint seen = uint.MaxValue, mapped = 0;
        for (int i = 0; i < Math.Min(source.Length, target.Length); i++)
        {
            uint pixel = source[i], color = pixel & 0xFFFFFF;
            if (pixel >> 24 == 0) continue;
            if (color != seen) (seen, mapped) = (color, Map(color, rules));
            if (mapped != color) target[i] = pixel & 0xFF000000 | mapped;
        }
    }

    static uint Map(uint color, (uint From, uint To)[] rules)
    {
        int nearest = RuleReach;
        var best = (From: 0u, To: 0u);
        foreach (var rule in rules)
        {
            int red = Step(color, rule.From, 16), green = Step(color, rule.From, 8), blue = Step(color, rule.From, 0);
            int distance = red * red + green * green + blue * blue;
            bool beats = distance < nearest || distance == nearest && distance < RuleReach && best.From == best.To && rule.From != rule.To;
            if (beats) (nearest, best) = (distance, rule);
        }
        return Shift(16) | Shift(8) | Shift(0);

        static int Step(uint to, uint from, int shift) => (int)(to >> shift & 255) - (int)(from >> shift & 255);
        uint Shift(int shift) => (uint)Math.Clamp((int)(color >> shift & 255) + Step(best.To, best.From, shift), 0, 255) << shift;
    }
}

partial class World
{
    /// <summary>Prepares a display object for being drawn into a bitmap, and answers how to undo that.</summary>
    public Func<DisplayObject, Action?>? BeforeDraw;
}

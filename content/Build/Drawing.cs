using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Vector drawing in stage units: the box that it fills, and how to paint it.</summary>
sealed record Drawing(SKRect Box, Action<SKCanvas> Paint)
{
    public static readonly Drawing Nothing = new(SKRect.Empty, _ => { });

    /// <summary>The drawing at its own place, if this is a moved one. Placed on a timeline, moved copies share one picture.</summary>
    public Drawing Still => still ?? this;
    public SKPoint Moved { get; private init; }
    readonly Drawing? still;

    Drawing(Drawing still, SKPoint by) : this(SKRect.Create(still.Box.Left + by.X, still.Box.Top + by.Y, still.Box.Width, still.Box.Height), canvas =>
    {
        canvas.Save();
        canvas.Translate(by);
        still.Paint(canvas);
        canvas.Restore();
    }) => (this.still, Moved) = (still, by);

    /// <summary>One drawing over another.</summary>
    public static Drawing operator +(Drawing below, Drawing above) => Stack(below, above);

    /// <summary>Drawings on each other, the lowest first.</summary>
    public static Drawing Stack(params IEnumerable<Drawing> drawings)
    {
        var all = drawings.Where(d => !d.Box.IsEmpty).ToArray();
        if (all.Length < 2) return all.FirstOrDefault() ?? Nothing;

        // drawn round its own corner, so that equal stacks in different places are equal
        var box = all.Select(d => d.Box).Aggregate(SKRect.Union);
        SKPoint corner = new(Thousandth(box.Left), Thousandth(box.Top));
        all = [.. all.Select(d => d.At(-corner.X, -corner.Y))];

        return new Drawing(SKRect.Create(Thousandth(box.Width), Thousandth(box.Height)), canvas =>
        {
            foreach (var drawing in all) drawing.Paint(canvas);
        }).At(corner.X, corner.Y);
    }

    static float Thousandth(float v) => MathF.Round(v * 1000) / 1000;

    public Drawing At(float x, float y) => new(Still, new(Thousandth(Moved.X + x), Thousandth(Moved.Y + y)));

    /// <summary>Sized, then moved.</summary>
    public Drawing At(float x, float y, float size) => Through(SKMatrix.CreateScale(size, size)).At(x, y);

    public Drawing Through(SKMatrix matrix) => new(matrix.MapRect(Box), canvas =>
    {
        canvas.Save();
        canvas.Concat(matrix);
        Paint(canvas);
        canvas.Restore();
    });

    /// <summary>Turned clockwise about the origin.</summary>
    public Drawing Turned(float degrees) => Through(SKMatrix.CreateRotationDegrees(degrees));

    /// <summary>Mirrored within its own box.</summary>
    public Drawing Mirrored() => Change(d => d.Through(new SKMatrix(-1, 0, d.Box.Left + d.Box.Right, 0, 1, 0, 0, 0, 1)));

    /// <summary>Every colour multiplied and moved.</summary>
    public Drawing Coloured(Tint tint) => Change(still => new(still.Box, canvas =>
    {
        using var filter = tint.Filter();
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(still.Box, paint);
        still.Paint(canvas);
        canvas.Restore();
    }));

    /// <summary>Only what lies inside the outline.</summary>
    public Drawing Cut(SKPath outline) => new(SKRect.Intersect(Box, outline.Bounds), canvas =>
    {
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        Paint(canvas);
        canvas.Restore();
    });

    /// <summary>A PNG file of so many pixels, from the origin on.</summary>
    public byte[] Png(int width, int height, float zoom)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(zoom);
        Paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    Drawing Change(Func<Drawing, Drawing> change) => still == null ? change(this) : new(change(still), Moved);
}

/// <summary>What a placement does to colours: each channel is multiplied, then moved (by up to 255).</summary>
readonly record struct Tint(
    float Red = 1, float Green = 1, float Blue = 1, float Alpha = 1,
    float AddRed = 0, float AddGreen = 0, float AddBlue = 0, float AddAlpha = 0)
{
    public static readonly Tint None = new(1);

    /// <summary>What the game's pink theme makes of the interface.</summary>
    public static readonly Tint Theme = new(0.6f, 1.1f, 0.85f, 1, 125, -8, 33);

    public SKColor Of(SKColor colour) =>
        new(Byte(colour.Red * Red + AddRed), Byte(colour.Green * Green + AddGreen), Byte(colour.Blue * Blue + AddBlue), colour.Alpha);

    /// <summary>The colour that becomes this one, or the nearest there is.</summary>
    public SKColor Undo(SKColor colour) =>
        new(Byte((colour.Red - AddRed) / Red), Byte((colour.Green - AddGreen) / Green), Byte((colour.Blue - AddBlue) / Blue), colour.Alpha);

    static byte Byte(float v) => (byte)Math.Clamp(MathF.Round(v), 0, 255);

    public SKColorFilter Filter() => SKColorFilter.CreateColorMatrix(
    [
        Red, 0, 0, 0, AddRed / 255,
        0, Green, 0, 0, AddGreen / 255,
        0, 0, Blue, 0, AddBlue / 255,
        0, 0, 0, Alpha, AddAlpha / 255,
    ]);
}

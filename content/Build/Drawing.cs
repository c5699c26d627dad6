using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Vector drawing in stage units: the box that it fills, and how to paint it.</summary>
sealed record Drawing(SKRect Box, Action<SKCanvas> Paint)
{
    public static readonly Drawing Nothing = new(SKRect.Empty, _ => { });

    /// <summary>One drawing over another.</summary>
    public static Drawing operator +(Drawing below, Drawing above) => Stack([below, above]);

    /// <summary>Drawings on each other, the lowest first.</summary>
    public static Drawing Stack(params IEnumerable<Drawing> drawings)
    {
        var all = drawings.Where(d => !d.Box.IsEmpty).ToArray();
        if (all.Length < 2) return all.FirstOrDefault() ?? Nothing;

        return new(all.Select(d => d.Box).Aggregate(SKRect.Union), canvas =>
        {
            foreach (var drawing in all) drawing.Paint(canvas);
        });
    }

    /// <summary>Moved and sized; a negative width mirrors it.</summary>
    public Drawing At(float x, float y, float size = 1) => Through(SKMatrix.CreateScaleTranslation(size, size, x, y));

    public Drawing Through(SKMatrix matrix) => new(matrix.MapRect(Box), canvas =>
    {
        canvas.Save();
        canvas.Concat(matrix);
        Paint(canvas);
        canvas.Restore();
    });

    /// <summary>Mirrored within its own box.</summary>
    public Drawing Mirrored() => Through(new SKMatrix(-1, 0, Box.Left + Box.Right, 0, 1, 0, 0, 0, 1));

    /// <summary>Every colour multiplied and moved.</summary>
    public Drawing Coloured(Tint tint) => this with
    {
        Paint = canvas =>
        {
            using var filter = SKColorFilter.CreateColorMatrix(
            [
                tint.Red, 0, 0, 0, tint.AddRed / 255,
                0, tint.Green, 0, 0, tint.AddGreen / 255,
                0, 0, tint.Blue, 0, tint.AddBlue / 255,
                0, 0, 0, tint.Alpha, tint.AddAlpha / 255,
            ]);
            using var paint = new SKPaint { ColorFilter = filter };
            canvas.SaveLayer(paint);
            Paint(canvas);
            canvas.Restore();
        },
    };

    /// <summary>Only what lies inside the outline.</summary>
    public Drawing Cut(SKPath outline) => new(SKRect.Intersect(Box, outline.Bounds), canvas =>
    {
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        Paint(canvas);
        canvas.Restore();
    });
}

/// <summary>What a placement does to colours: each channel is multiplied, then moved (by up to 255).</summary>
readonly record struct Tint(
    float Red = 1, float Green = 1, float Blue = 1, float Alpha = 1,
    float AddRed = 0, float AddGreen = 0, float AddBlue = 0, float AddAlpha = 0)
{
    public static readonly Tint None = new(1);

    /// <summary>What the game's pink theme makes of the interface.</summary>
    public static readonly Tint Theme = new(0.6f, 1.1f, 0.85f, 1, 125, -8, 33);
}

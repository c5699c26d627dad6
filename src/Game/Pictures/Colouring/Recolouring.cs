namespace Plumiver.Game;

/// <summary>A way to give a picture other colours. It never changes, touches nothing of the game, and runs on any thread.</summary>
abstract class Recolouring
{
    /// <summary>A recoloured copy, perhaps a smaller one; the source itself when nothing would change.</summary>
    public abstract DecodedImage Apply(DecodedImage source, MixTables tables);
}

/// <summary>The player's own choice: some colours replaced, and then perhaps all painted in one. The picture keeps its size.</summary>
sealed class ManualRecolouring(ColourRule[] rules, uint? paint) : Recolouring
{
    public ColourRule[] Rules => rules;
    public uint? Paint => paint;

    public override DecodedImage Apply(DecodedImage source, MixTables tables)
    {
        var replaced = Array.Exists(rules, rule => rule.Changes) ? Array.ConvertAll(rules, rule => (rule.From, rule.To)) : null;
        if (replaced == null && paint == null) return source;

        uint[] pixels = [.. source.Argb];
        Rows.Each(source.Height, pixels.Length, y =>
        {
            var row = pixels.AsSpan(y * source.Width, source.Width);
            if (replaced != null) BitmapData.MapColors(row, row, replaced);
            if (paint is { } colour) PaintOver(row, colour);
        });
        return source with { Argb = pixels };
    }

    // white becomes the paint and black stays, so shading and outlines survive
    static void PaintOver(Span<uint> row, uint colour)
    {
        var (red, green, blue) = ColourPoint.Of(colour);
        foreach (ref uint pixel in row)
        {
            double grey = ColourPoint.Of(pixel).Dot(new(0.299 / 255, 0.587 / 255, 0.114 / 255));
            pixel = pixel & 0xFF000000 | (uint)(red * grey + 0.5) << 16 | (uint)(green * grey + 0.5) << 8 | (uint)(blue * grey + 0.5);
        }
    }
}

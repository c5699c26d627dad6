/*
 * Holds a linear change for red, green, blue and alpha as eight plain doubles, which callers may
 * also write directly. Transforms are chained with concat, copied or compared by value, and turned
 * into a Tint by ToTint. Color derives from it and works out the same fields from a brightness or
 * a tint. Both replace the red, green and blue values, so whichever was set last counts, and
 * neither touches alpha.
 */
namespace Plumiver.Player;

/// <summary>Changes colours: each channel between 0 and 255 is multiplied, then shifted.</summary>
[Script]
public partial class ColorTransform(
    double redMultiplier = 1, double greenMultiplier = 1, double blueMultiplier = 1, double alphaMultiplier = 1,
    double redOffset = 0, double greenOffset = 0, double blueOffset = 0, double alphaOffset = 0) : AsObject
{
    public double redMultiplier = redMultiplier, greenMultiplier = greenMultiplier;
    public double blueMultiplier = blueMultiplier, alphaMultiplier = alphaMultiplier;
    public double redOffset = redOffset, greenOffset = greenOffset, blueOffset = blueOffset, alphaOffset = alphaOffset;

    /// <summary>The colour that everything becomes; writing it leaves alpha alone.</summary>
    public uint color
    {
        // Offsets are packed without clamping: 255, 128 and 0 give 0xFF8000, but one outside 0 to
        // 255 would reach into its neighbours' bits.
        get => (uint)(Numbers.ToInt(redOffset) << 16 | Numbers.ToInt(greenOffset) << 8 | Numbers.ToInt(blueOffset));
        set
        {
            redMultiplier = greenMultiplier = blueMultiplier = 0;
            (redOffset, greenOffset, blueOffset) = Channels(value);
        }
    }

    /// <summary>Lets colours go through the other transform first and then through this one.</summary>
    public void concat(ColorTransform second)
    {
        // The offsets come first because they need this transform's multipliers as they were. With
        // ×0.5 +10 here and ×2 +20 in the other, the offset becomes 10 + 0.5 × 20 = 20 and the
        // multiplier 1, so 100 turns into 120.
        redOffset += redMultiplier * second.redOffset;
        greenOffset += greenMultiplier * second.greenOffset;
        blueOffset += blueMultiplier * second.blueOffset;
        alphaOffset += alphaMultiplier * second.alphaOffset;
        redMultiplier *= second.redMultiplier;
        greenMultiplier *= second.greenMultiplier;
        blueMultiplier *= second.blueMultiplier;
        alphaMultiplier *= second.alphaMultiplier;
    }

    /// <summary>A plain colour transform of the same values, whatever class this one has.</summary>
    public ColorTransform Copy() => new(redMultiplier, greenMultiplier, blueMultiplier, alphaMultiplier, redOffset, greenOffset, blueOffset, alphaOffset);

    /// <summary>Takes the other's values; true when that changed any.</summary>
    public bool Take(ColorTransform other)
    {
        if (Matches(other)) return false;
        (redMultiplier, greenMultiplier, blueMultiplier, alphaMultiplier) =
            (other.redMultiplier, other.greenMultiplier, other.blueMultiplier, other.alphaMultiplier);
        (redOffset, greenOffset, blueOffset, alphaOffset) = (other.redOffset, other.greenOffset, other.blueOffset, other.alphaOffset);
        return true;
    }

    /// <summary>
    /// Compares exactly, without tolerance, so the smallest rounding difference makes Take copy and
    /// answer true.
    /// </summary>
    public bool Matches(ColorTransform other) =>
        redMultiplier == other.redMultiplier && greenMultiplier == other.greenMultiplier
        && blueMultiplier == other.blueMultiplier && alphaMultiplier == other.alphaMultiplier
        && redOffset == other.redOffset && greenOffset == other.greenOffset
        && blueOffset == other.blueOffset && alphaOffset == other.alphaOffset;

    /// <summary>
    /// Offsets shrink from the 255 scale to fractions, 51 to 0.2; multipliers have no unit and
    /// stay.
    /// </summary>
    public Tint ToTint() => new(
        (float)redMultiplier, (float)greenMultiplier, (float)blueMultiplier, (float)alphaMultiplier,
        (float)redOffset / 255, (float)greenOffset / 255, (float)blueOffset / 255, (float)alphaOffset / 255);

    /// <summary>
    /// Bits above the lowest 24 are dropped, so an alpha byte does no harm.
    /// </summary>
    protected static (double Red, double Green, double Blue) Channels(uint color) =>
        (color >> 16 & 255, color >> 8 & 255, color & 255);
}

/// <summary>A colour transform that mixes a colour in, or makes lighter or darker.</summary>
[Script]
public partial class Color(
    double redMultiplier = 1, double greenMultiplier = 1, double blueMultiplier = 1, double alphaMultiplier = 1,
    double redOffset = 0, double greenOffset = 0, double blueOffset = 0, double alphaOffset = 0)
    : ColorTransform(redMultiplier, greenMultiplier, blueMultiplier, alphaMultiplier, redOffset, greenOffset, blueOffset, alphaOffset)
{
    /// <summary>
    /// Kept apart because the offsets can't give the colour back: at multiplier 0 they are all 0.
    /// Only setTint writes these two.
    /// </summary>
    double tint;
    uint tintRgb;

    /// <summary>
    /// Each setter passes on the other's remembered half, so they may come in either order. A
    /// colour set while the multiplier is 0 shows only once that is raised.
    /// </summary>
    public uint tintColor { get => tintRgb; set => setTint(value, tint); }
    public double tintMultiplier { get => tint; set => setTint(tintRgb, value); }

    /// <summary>From -1, black, to 1, white.</summary>
    public double brightness
    {
        // Only a lightened colour has an offset, so red's tells the sign: multiplier 0.6 means 0.4
        // with offset 102, but -0.4 with offset 0.
        get => redOffset == 0 ? redMultiplier - 1 : 1 - redMultiplier;
        set
        {
            value = value > 1 ? 1 : value < -1 ? -1 : value;
            // Moves each channel towards white or black by that share: at 0.4, 100 becomes 60 +
            // 102 = 162; at -0.4, 60.
            redMultiplier = greenMultiplier = blueMultiplier = 1 - Math.Abs(value);
            redOffset = greenOffset = blueOffset = value > 0 ? value * 255 : 0;
        }
    }

    /// <summary>
    /// Blends towards the tint: 100 with a tint of 200 at 0.25 gives 75 + 50 = 125. Without
    /// arguments it clears tint and brightness alike.
    /// </summary>
    public void setTint(uint tintColor = 0, double tintMultiplier = 0)
    {
        (tintRgb, tint) = (tintColor, tintMultiplier);
        redMultiplier = greenMultiplier = blueMultiplier = 1 - tintMultiplier;

        var (red, green, blue) = Channels(tintColor);
        // Math.Round takes halves to the even number, so 255 at 0.5 gives 128, and 1 at 0.5 gives
        // 0.
        redOffset = Math.Round(red * tintMultiplier);
        greenOffset = Math.Round(green * tintMultiplier);
        blueOffset = Math.Round(blue * tintMultiplier);
    }
}

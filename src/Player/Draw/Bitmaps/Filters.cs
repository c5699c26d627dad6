namespace Plumiver.Player;

/// <summary>Softens an image by averaging neighbours, once for each step of quality.</summary>
[Script]
public sealed partial class BlurFilter(double blurX = 4, double blurY = 4, int quality = 1) : AsObject
{
    public double blurX = blurX, blurY = blurY;
    public int quality = quality;
}

/// <summary>Surrounds an image with a soft rim of one colour, or lights it from its edges inwards.</summary>
[Script]
public sealed partial class GlowFilter(uint color = 0xFF0000, double alpha = 1, double blurX = 6, double blurY = 6,
    double strength = 2, int quality = 1, bool inner = false, bool knockout = false) : AsObject
{
    public uint color = color;
    public double alpha = alpha, blurX = blurX, blurY = blurY, strength = strength;
    public int quality = quality;
    public bool inner = inner, knockout = knockout;
}

/// <summary>A glow that is moved away from its image.</summary>
[Script]
public sealed partial class DropShadowFilter(double distance = 4, double angle = 45, uint color = 0, double alpha = 1,
    double blurX = 4, double blurY = 4, double strength = 1, int quality = 1,
    bool inner = false, bool knockout = false, bool hideObject = false) : AsObject
{
    /// <summary>The angle counts in degrees.</summary>
    public double distance = distance, angle = angle, alpha = alpha, blurX = blurX, blurY = blurY, strength = strength;
    public uint color = color;
    public int quality = quality;
    public bool inner = inner, knockout = knockout, hideObject = hideObject;
}

/// <summary>Mixes the channels of every pixel anew: four rows of five numbers, the fifth an offset.</summary>
[Script]
public sealed partial class ColorMatrixFilter(Value matrix = default) : AsObject
{
    public Value matrix = matrix;

    /// <summary>The twenty numbers; missing ones are 0.</summary>
    public double[] Values()
    {
        var values = new double[20];
        if (matrix.Is(out AsArray? array))
            for (int i = 0; i < Math.Min(20, array.length); i++) values[i] = array[i].Number;
        return values;
    }
}

using SkiaSharp;
namespace Plumiver.Content;

/// <summary>What fills a shape of a place: a colour, or a gradient from the shape's top to its bottom.</summary>
readonly record struct Wash(SKColor Top, SKColor Bottom)
{
    // shadows lean to violet, never to grey
    static readonly SKColor shadow = new(0x4A, 0x24, 0x70);

    /// <summary>0xRRGGBB.</summary>
    public static implicit operator Wash(int rgb) => new(0xFF000000 | (uint)rgb, 0xFF000000 | (uint)rgb);

    public Wash To(Wash below) => new(Top, below.Bottom);
    public Wash Alpha(float opacity) => new(Top.WithAlpha((byte)(Top.Alpha * opacity)), Bottom.WithAlpha((byte)(Bottom.Alpha * opacity)));

    public Wash Pale => Mixed(SKColors.White, 0.55f);
    public Wash Light => Mixed(SKColors.White, 0.28f);
    public Wash Shade => Mixed(shadow, 0.11f);
    public Wash Dark => Mixed(shadow, 0.27f);
    public Wash Deep => Mixed(shadow, 0.5f);

    /// <summary>Lit from above.</summary>
    public Wash Soft => Light.To(Mixed(shadow, 0.05f));

    /// <summary>Gone at the bottom.</summary>
    public Wash Fading => To(Alpha(0));

    Wash Mixed(SKColor other, float share) => new(Mix(Top, other, share), Mix(Bottom, other, share));

    static SKColor Mix(SKColor own, SKColor other, float share)
    {
        byte Channel(byte from, byte to) => (byte)float.Lerp(from, to, share);
        return new(Channel(own.Red, other.Red), Channel(own.Green, other.Green), Channel(own.Blue, other.Blue), own.Alpha);
    }
}

/*
 * Makes backgrounds as stacks of tinted layers. The white ground, the fade and the motifs are held
 * in static fields, and Patterned, Gradients and Plain give them colour through Dyed, so one white
 * layer serves many backgrounds. In each array the ground comes first and what lies over it
 * second. The sequences are lazy: the layers are dyed anew whenever one is enumerated.
 */
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Backgrounds in two colours: white motifs, tinted and laid over a plain ground. Then gradients, then plain colours.</summary>
sealed class Wallpapers : Easel
{
    /// <summary>
    /// White, so that the dye alone decides the colour. The fade is strongest at the top and lets
    /// the ground through below, which makes a gradient out of two plain dyes.
    /// </summary>
    static readonly BackdropLayer
        plain = Layer(paper => paper.Box(0, 0, 850, 500, White)),
        fade = Layer(paper => paper.Box(0, 0, 850, 500, White.Fading), BackdropLayer.Soft);

    /// <summary>
    /// The number of motifs matters to Patterned: it must share no factor with the number of
    /// colourways.
    /// </summary>
    static readonly BackdropLayer[] motifs =
    [
        Layer(paper => paper.Repeat(84, (x, y) => paper.Star(x, y, 19, White))),
        Layer(paper => paper.Repeat(100, paper.Paw)),
        Layer(paper => paper.Zigzags()),
        Layer(paper => paper.Repeat(90, (x, y) => paper.Note(x, y, 22, White))),
        Layer(paper => paper.Plaid()),
        Layer(paper => paper.Repeat(110, paper.Bow)),
        Layer(paper => paper.SpeedLines()),
        Layer(paper => paper.Repeat(104, (x, y) => paper.Crescent(x, y, 22, White))),
        Layer(paper => paper.Halftone()),
        Layer(paper => paper.Repeat(120, paper.Cat)),
        Layer(paper => paper.NestedHearts()),
        Layer(paper => paper.Repeat(96, (x, y) => paper.Fill($"M{x + 8} {y - 26}l-24 30h14l-6 24l24 -32h-14Z", White))),
        Layer(paper => paper.Diamonds()),
    ];

    static readonly (Wash Ground, Wash Motif)[] colourways =
    [
        (Pink, Blush), (Navy, Blue), (Mint, White), (Gold, Cream), (Violet, Lilac), (Coal, Rose), (Sky, White), (Red, Peach),
    ];

    static readonly (Wash Top, Wash Bottom)[] gradients =
    [
        (Pink, Butter), (Sky, Blush), (Violet, Pink), (Teal, Lime), (Navy, Rose), (Coral, Gold), (Blue, Mint), (Coal, Violet),
        (Lilac, Ice), (Wine, Orange), (Pine, Sky), (Slate, Peach), (Butter, Green), (Ice, Blue), (Rose, Violet), (Cream, Oak), (Navy, Teal),
    ];

    /// <summary>Every motif in every colourway; neighbours share neither.</summary>
    public static IEnumerable<BackdropLayer[]> Patterned => Enumerable.Range(0, motifs.Length * colourways.Length).Select(n =>
    {
        // Both indexes step together, which reaches each pair once because 13 motifs and 8
        // colourways have no common factor. The star comes with Pink at 0, with Coal at 13, and so
        // on through 104 pairs. With 14 motifs the cycle would close after 56, and half the pairs
        // would be missing.
        var (ground, motif) = colourways[n % colourways.Length];
        return new[] { Dyed(plain, ground.Top), Dyed(motifs[n % motifs.Length], motif.Top) };
    });

    /// <summary>
    /// The pair's Bottom dyes the ground and its Top dyes the fade above it; the second Top is the
    /// wash's own upper colour.
    /// </summary>
    public static IEnumerable<BackdropLayer[]> Gradients =>
        gradients.Select(colours => new[] { Dyed(plain, colours.Bottom.Top), Dyed(fade, colours.Top.Top) });

    /// <summary>Round the colour wheel in pale, bright and dark; then grey, black, and green and blue for keying.</summary>
    public static IEnumerable<BackdropLayer[]> Plain(int count)
    {
        SKColor[] last = [new(0xFFB8B8C4), SKColors.Black, SKColors.Lime, SKColors.Blue];
        (float Saturation, float Lightness)[] tones = [(90, 85), (75, 62), (50, 30)];
        // Four places go to the fixed colours, so count must be at least 4. Hues are rounded up to
        // keep the quotient below within the three tones: a count of 42 leaves 38, hence 13 hues,
        // with 13 pale, 13 bright and 12 dark. Rounded down to 12, number 36 would ask for a
        // fourth tone.
        int wheel = count - last.Length, hues = (wheel + tones.Length - 1) / tones.Length;
        return Enumerable.Range(0, wheel)
            .Select(n => Math.DivRem(n, hues))
            .Select(step => SKColor.FromHsl(360f * step.Remainder / hues, tones[step.Quotient].Saturation, tones[step.Quotient].Lightness))
            .Concat(last).Select(colour => new[] { Dyed(plain, colour) });
    }

    static BackdropLayer Layer(Action<Wallpapers> paint, float detail = BackdropLayer.Sharp) => new(Paint(paint).Land, detail);
    /// <summary>
    /// The channels become factors from 0 to 1; the dye's alpha is not passed on.
    /// </summary>
    static BackdropLayer Dyed(BackdropLayer white, SKColor dye) => white.Tinted(new(dye.Red / 255f, dye.Green / 255f, dye.Blue / 255f));

    void Repeat(float pitch, Action<float, float> motif)
    {
        // Odd rows shift by half a pitch, as bricks do: at pitch 100 the rows lie 72 apart and
        // start at x 0 and 50 in turn. Both ranges run past the frame, so motifs are cut by its
        // right and lower edges instead of stopping short.
        foreach (var (row, y) in Steps(10, 540, pitch * 0.72f).Index())
            foreach (float x in Steps(row % 2 * pitch / 2, 900, pitch)) motif(x, y);
    }

    void Paw(float x, float y)
    {
        using var paw = At(x, y, 1, Any(-30, 30));
        Fill("M0 -2C10 -2 22 18 10 18Q0 15 -10 18C-22 18 -10 -2 0 -2Z", White);
        Line("M-18 -4v-2M-7 -14v-2M7 -14v-2M18 -4v-2", White, 10);
    }

    void Bow(float x, float y)
    {
        using var bow = At(x, y, 1, Any(-20, 20));
        Fill("M0 0C-34 -32 -34 24 0 0C34 -32 34 24 0 0Z", White);
        Line("M-12 22L0 0L12 22", White, 6);
    }

    void Cat(float x, float y)
    {
        using var cat = At(x, y, 1, Any(-14, 14));
        Line("M-24 -4L-22 -26L-8 -17H8L22 -26L24 -4C28 26 -28 26 -24 -4ZM-10 -2v2M10 -2v2M-5 8q2.5 3 5 0q2.5 3 5 0", White, 3.4f);
    }

    void Zigzags()
    {
        // Each repeat is 80 wide, so 11 of them run from -15 to 865, beyond both sides.
        foreach (float y in Steps(10, 540, 64)) Line($"M-15 {y}" + string.Concat(Enumerable.Repeat("l40 -28l40 28", 11)), White, 16);
    }

    void Plaid()
    {
        // In each period of 112, a band of 44 is followed by a stripe of 4 with a gap of 32 on
        // either side.
        foreach (float at in Steps(10, 850, 112))
        {
            Fill($"M{at} 0h44V500h-44ZM{at + 76} 0h4V500h-4Z", Gleam);
            Fill($"M0 {at}v44H850v-44ZM0 {at + 76}v4H850v-4Z", Gleam);
        }
    }

    void SpeedLines()
    {
        // Wedges point at the centre and leave a radius of 170 free. They end at 520, beyond the
        // corners, which are about 493 away. The turns stop at 356 because 360 would be 0 again.
        foreach (float turn in Steps(0, 356, 4))
            using (At(425, 250, 1, turn + Any(-1, 1))) Fill($"M{Any(170, 300)} 0L520 {-Any(2, 9)}V{Any(2, 9)}Z", White);
    }

    /// <summary>
    /// Dots grow from about 1.3 at the top to 14 near the bottom, where this pitch still just keeps
    /// neighbours apart.
    /// </summary>
    void Halftone() => Repeat(34, (x, y) => Disc(x, y, 1 + y / 38, White));

    void NestedHearts()
    {
        // Dividing the line width by the size cancels the scaling, so small and large hearts have
        // the same stroke of 26.
        foreach (float size in Steps(10, 90, 13))
            using (At(425, 240, size)) Line("M0 10C-17 -2 -7 -14 0 -5C7 -14 17 -2 0 10Z", White, 26 / size);
    }

    void Diamonds() => Repeat(100, (x, y) => Fill($"M{x} {y - 36}l25 36l-25 36l-25 -36Z", White));
}

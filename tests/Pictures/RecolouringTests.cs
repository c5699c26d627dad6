/*
 * Checks how a picture takes on the colours of the item it replaces. Anchors.Find picks the main,
 * line and second colour of a drawing, ItemRecolouring exchanges them for the item's colours, and
 * ManualRecolouring applies rules and paint chosen by hand. PictureStyle reads a stored record and
 * decides which of the two recipes holds, if any. Settle ties a hand-made choice to the current
 * item colours, so Recipe is asked after it.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class RecolouringTests
{
    /// <summary>
    /// These carry no alpha; Opaque is combined with them where whole pixels are needed.
    /// </summary>
    const uint Red = 0xD03030, Ink = 0x201010, Blue = 0x2040E0, Opaque = 0xFF000000;
    static readonly Anchors Drawn = new(Red, Ink, Blue);
    /// <summary>
    /// The order is main, second, line, unlike Anchors, which takes main, line, second. Here yellow
    /// replaces the blue accent and dark green the ink.
    /// </summary>
    static readonly ItemColours Green = new(0x30C040, 0xFFFF00, 0x003300);

    /// <summary>One row of so many pixels of each colour.</summary>
    static DecodedImage Picture(params (uint Colour, int Count)[] runs)
    {
        uint[] pixels = [.. runs.SelectMany(run => Enumerable.Repeat(Opaque | run.Colour, run.Count))];
        return new(pixels.Length, 1, pixels);
    }

    /// <summary>
    /// With 800 red pixels, 100 of ink or blue are enough, while 2 of ink are too few for a line
    /// and 15 of blue too few for an accent. A missing accent falls back to the main colour.
    /// </summary>
    [Theory]
    [InlineData(100, Blue, 100, Red, Ink, Blue)]
    [InlineData(2, Blue, 100, Red, Blue, Red)]          // too little ink for an outline: the next darkest is taken
    [InlineData(100, Blue, 15, Red, Ink, Red)]          // too little for an accent
    [InlineData(100, 0xFF9090, 100, Red, Ink, Red)]     // the same hue
    public void Anchors_are_body_outline_and_accent(int inkCount, uint other, int otherCount, uint main, uint line, uint second) =>
        Assert.Equal(new(main, line, second), Anchors.Find(Picture((Ink, inkCount), (Red, 800), (other, otherCount))));

    [Fact]
    public void Plain_and_clear_pictures_have_anchors_and_rules_too()
    {
        // An alpha of 7F is too clear to be counted, so the picture has no colours of its own and
        // the defaults white and black are returned.
        var clear = new DecodedImage(1, 1, [0x7FFF0000]);
        Assert.Equal(new(0xFFFFFF, 0, 0xFFFFFF), Anchors.Find(clear));
        Assert.Equal(new(Ink, Ink, Ink), Anchors.Find(Picture((Ink, 1))));
        Assert.Equal(new(0xEEEEEE, 0, 0xEEEEEE), Anchors.Find(Picture((0xEEEEEE, 5), (0xBBBBBB, 5))));

        Assert.Equal([0xFFFFFF, 0, 0xAAAAAA], ColourRule.Defaults(CommonColour.In(clear)).Select(rule => rule.From));
        // Default rules map a colour to itself and so change nothing until edited. They come as
        // main, line and accent, even though ink and blue have only 1 and 2 pixels beside 900.
        Assert.Equal([new(Red, Red), new(Ink, Ink), new(Blue, Blue)], ColourRule.Defaults(CommonColour.In(Picture((Ink, 1), (Red, 900), (Blue, 2)))));
    }

    [Fact]
    public void Anchors_become_the_colours_of_the_item()
    {
        // Alpha passes through unchanged, as with 40 on the ink, and the fully clear last pixel
        // keeps even its hidden colour.
        var source = new DecodedImage(4, 1, [Opaque | Red, 0x40000000 | Ink, Opaque | Blue, 0x00123456]);
        Assert.Equal([0xFF30C040, 0x40003300, 0xFFFFFF00, 0x00123456], new ItemRecolouring(Drawn, Green).Apply(source, new()).Argb);

        // A null leaves that anchor's colour alone, as for a mouth that has only a line.
        var mouth = new ItemRecolouring(Drawn, new(null, null, 0x003300)).Apply(source, new());
        Assert.Equal([Opaque | Red, 0x40003300, Opaque | Blue, 0x00123456], mouth.Argb);
        // When the item's colours equal the anchors there is nothing to do, and the source itself
        // is returned instead of a copy.
        Assert.Same(source, new ItemRecolouring(Drawn, new(Red, Blue, Ink)).Apply(source, new()));
    }

    [Theory]
    [InlineData(0x30C040)]
    [InlineData(0xC04838)]
    public void Any_colour_keeps_its_mix_and_its_shading(uint main)
    {
        // The fixed seed gives the same 90300 pixels in each run. The expected values are computed
        // one pixel at a time below and must match exactly.
        var random = new Random(1);
        uint[] pixels = [.. Enumerable.Range(0, 301 * 300).Select(_ => Opaque | (uint)random.Next(1 << 24))];
        var painted = new ItemRecolouring(Drawn, new(main, Blue, 0x003300)).Apply(new(301, 300, pixels), new());

        Dictionary<uint, int> mixes = [];
        Assert.Equal(pixels.Select(OnePixel), painted.Argb);

        uint OnePixel(uint pixel)
        {
            // Colours that agree in the upper six bits of each channel share one mix, and the
            // first such pixel decides it. The pixels must therefore be visited in picture order,
            // or other mixes would be expected.
            mixes.TryAdd(pixel & 0xFCFCFC, MixTable.Solve(ColourPoint.Of(pixel), ColourPoint.Of(Red), ColourPoint.Of(Ink), ColourPoint.Of(Blue)));
            // The low nine bits hold the line's share and the bits above them the second colour's.
            // The main colour gets the rest of 256, so the shift by 8 in Mix completes the
            // average.
            int line = mixes[pixel & 0xFCFCFC] & 511, second = mixes[pixel & 0xFCFCFC] >> 9;
            int[] Mix(uint m, uint l) => Each(at => line * Byte(l, at) + second * Byte(Blue, at) + (256 - line - second) * Byte(m, at) >> 8);
            int[] was = Mix(Red, Ink), now = Mix(main, 0x003300), rest = Each(at => Byte(pixel, at) - was[at]);
            // The weights 54, 183 and 19 add up to 256 and give the brightness of what the mix
            // leaves over. That is kept in full, while its tint fades as the colour moves: a shift
            // of 28 keeps 100 of 128, and one of 128 or more keeps none.
            int light = 54 * rest[2] + 183 * rest[1] + 19 * rest[0] >> 8, kept = Math.Max(0, 128 - Each(at => Math.Abs(now[at] - was[at])).Max());
            return Opaque | (uint)Each(at => Math.Clamp(now[at] + light + (kept * (rest[at] - light) >> 7), 0, 255) << 8 * at).Sum();
        }

        static int Byte(uint colour, int at) => (int)(colour >> 8 * at & 255);
        static int[] Each(Func<int, int> channel) => [channel(0), channel(1), channel(2)];
    }

    [Fact]
    public void A_large_picture_is_repainted_smaller_and_clear_pixels_do_not_darken_it()
    {
        uint[] pixels = [.. Enumerable.Range(0, 4096 * 10).Select(i => i % 2 == 0 ? Opaque | Red : 0)];
        var painted = new ItemRecolouring(Drawn, Green).Apply(new(4096, 10, pixels), new());
        // Pairs of an opaque and a clear pixel merge into one with half the alpha, 80, but the
        // full colour 30C040. Averaging the clear black in would have halved the colour too.
        Assert.Equal((2048, 5, 0x8030C040), (painted.Width, painted.Height, painted.Argb[77]));
    }

    [Fact]
    public void Rules_come_before_paint()
    {
        var source = new DecodedImage(3, 1, [0x80FFFFFF, Opaque, Opaque | Red]);
        // The rule first turns red into white, which the paint then makes pure red. Painted first,
        // the red would no longer match the rule. Black stays black and alpha stays 80.
        Assert.Equal([0x80FF0000, Opaque, 0xFFFF0000], new ManualRecolouring([new(Red, 0xFFFFFF)], 0xFF0000).Apply(source, new()).Argb);
    }

    [Theory]
    [InlineData("""{"preserveColors":true}""", false)]
    [InlineData("""{"paint":255,"colors":[{"src":1,"dst":2}]}""", true)]
    public void Own_and_chosen_colours_hold_until_those_of_the_item_change(string stored, bool recoloured)
    {
        var record = JSON.parse(stored).Object!;
        var style = new PictureStyle(record);
        // The first Settle records the item's colours and reports a change; the second finds them
        // recorded already.
        Assert.Equal((true, false), (style.Settle(Green), style.Settle(Green)));
        // The key joins main, second and line in decimal: 0x30C040 is 3194944 and 0x003300 is
        // 13056.
        Assert.Equal("3194944|16776960|13056", style.Origin ?? style.PreserveKey);
        Assert.Equal(recoloured, style.Recipe(Green, Drawn) is ManualRecolouring);

        var other = Green with { Main = null };
        Assert.True(style.Settle(other));
        // Once the item's colours differ, the stored choice is dropped completely and the record
        // keeps only follow.
        Assert.Equal(["follow"], record.MemberKeys());
        Assert.IsType<ItemRecolouring>(style.Recipe(other, Drawn));
    }

    [Theory]
    [InlineData("""{"follow":true}""")]
    [InlineData("""{"paint":255,"colors":[{"src":1,"dst":2}]}""")]
    public void A_steady_picture_keeps_its_recipe_and_allocates_nothing(string stored)
    {
        var style = new PictureStyle(JSON.parse(stored).Object!);
        style.Settle(Green);
        var recipe = style.Recipe(Green, Drawn);
        // Passing in the last recipe lets Recipe hand the same object back while nothing has
        // changed.
        Assert.Same(recipe, style.Recipe(Green, Drawn, recipe));
        // The first calls may allocate, so they run before the count is taken; after that the same
        // calls must allocate no byte at all.
        style.Settle(Green);

        long before = GC.GetAllocatedBytesForCurrentThread();
        style.Settle(Green);
        style.Recipe(Green, Drawn, recipe);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        style.Rules = [new(1, 3)];
        // A rule and an anchor both change, and the old recipe must not be returned, whichever
        // kind the stored record led to.
        Assert.NotSame(recipe, style.Recipe(Green, Drawn with { Line = 0 }, recipe));
    }

    /// <summary>
    /// An empty rule object is sound, but a null in the list or a value of the wrong type is not.
    /// Even the unsound records load without an exception and yield no recipe.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{"follow":false,"colors":[{"src":5,"dst":5},{}]}""", true)]
    [InlineData("""{"colors":[null]}""", false)]
    [InlineData("""{"colors":7,"follow":"yes"}""", false)]
    public void Odd_records_are_told_from_sound_ones_and_change_nothing(string stored, bool sound)
    {
        var style = new PictureStyle(JSON.parse(stored).Object!);
        Assert.Equal(sound, style.IsSound);
        Assert.Null(style.Recipe(null, null));
    }
}

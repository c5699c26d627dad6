/*
 * Judges the backgrounds by how they look, from thumbnails of all frames of the clip. The first
 * test that needs them has them painted, and the others share the result. Frame finds a thumbnail
 * by place and ambience, while LookAlike and Distance compare two of them pixel by pixel.
 * Background numbers count from 1 and the array from 0, so each lookup or report shifts by one.
 */
using Plumiver.Content;
using SkiaSharp;
using Placed = Plumiver.Content.Placed;

namespace Plumiver.Tests;

public class BackdropTests
{
    /// <summary>
    /// At 850 units across, a pixel stands for 12.5 units, so 40 rows reach down 500.
    /// </summary>
    const int Width = 68, Height = 40;

    /// <summary>Every frame of the clip in small, as its placements stack and tint the pictures. Number 1 first.</summary>
    static readonly Lazy<SKColor[][]> frames = new(() =>
    {
        // Each picture is shrunk once and reused in the frames that hold it, with the scale of its
        // first placement. It has to be placed at the same scale everywhere.
        var images = Backdrops.Clip.Everything.DistinctBy(layer => layer.Thing).ToDictionary(layer => layer.Thing, Shrink);
        return [.. Backdrops.Clip.Frames.Values.Select(frame => Paint(canvas =>
        {
            foreach (var layer in frame)
                using (var tint = new SKPaint { ColorFilter = layer.Tint.Filter() }) canvas.DrawBitmap(images[layer.Thing], 0, 0, SKSamplingOptions.Default, tint);
        }).Pixels)];
    });

    static SKBitmap Shrink(Placed layer) => Paint(canvas =>
    {
        // A picture placed at scale 1 is drawn at 68 / 850 = 0.08. One factor serves both
        // directions, and the offset of the placement is not applied.
        canvas.Scale(layer.Matrix.M11 * Width / 850);
        ((Picture)layer.Thing).Drawing.Paint(canvas);
    });

    static SKBitmap Paint(Action<SKCanvas> paint)
    {
        var bitmap = new SKBitmap(Width, Height);
        using var canvas = new SKCanvas(bitmap);
        // Starts transparent, so that places which no layer covers keep an alpha of 0 and the test
        // for coverage can find them.
        canvas.Clear();
        paint(canvas);
        return bitmap;
    }

    static SKColor[] Frame(string place, Ambience ambience) => frames.Value[Backdrops.Number(place, ambience) - 1];

    /// <summary>Alike but for a twentieth of the pixels, which an eye wouldn't tell apart in the picker.</summary>
    static bool LookAlike(SKColor[] one, SKColor[] other)
    {
        int unlike = 0;
        // A thumbnail has 2720 pixels, so the loop gives up at 136 unlike ones, and 135 still
        // count as alike. Stopping early matters with 179,700 pairs to compare.
        for (int i = 0; i < one.Length && unlike < one.Length / 20; i++)
            if (Distance(one[i], other[i]) > 15) unlike++;
        return unlike < one.Length / 20;
    }

    /// <summary>
    /// The sum over three channels, from 0 to 765. Alpha is left out.
    /// </summary>
    static int Distance(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);

    [Fact]
    public void No_background_repeats_another()
    {
        var all = frames.Value;
        Assert.Equal(600, all.Length);
        Assert.Empty(
            from first in Enumerable.Range(0, all.Length)
            from second in Enumerable.Range(0, first)
            where LookAlike(all[first], all[second])
            select $"{second + 1} and {first + 1}");
    }

    /// <summary>
    /// Layers may leave a pixel slightly see-through, down to an alpha of 180.
    /// </summary>
    [Fact]
    public void Every_background_covers_the_stage() =>
        Assert.Empty(frames.Value.Index().Where(frame => frame.Item.Any(pixel => pixel.Alpha < 180)).Select(frame => frame.Index + 1));

    /// <summary>
    /// Saves hold the bare number, so moving a place in the list would change the background of old
    /// scenes.
    /// </summary>
    [Fact]
    public void Places_keep_the_numbers_that_saves_hold() => Assert.Equal(
        [1, 25, 181, 302, 420],
        [
            Backdrops.Number("home"), Backdrops.Number("canteen"), Backdrops.Number("pool", Ambience.Night),
            Backdrops.Number("forest", Ambience.Winter), Backdrops.Number("tavern", Ambience.Moonlight),
        ]);

    [Fact]
    public void Number_22_is_white_and_599_green_for_keying()
    {
        Assert.All(frames.Value[21], pixel => Assert.Equal(SKColors.White, pixel));
        Assert.All(frames.Value[598], pixel => Assert.Equal(SKColors.Lime, pixel));
    }

    [Theory]
    [InlineData("street"), InlineData("suburb"), InlineData("city"), InlineData("castle")]
    public void At_night_the_town_is_dark_and_its_windows_are_lit(string place)
    {
        // Bright and yellowish: much red and green, with blue held down, so that white doesn't
        // count.
        static bool IsLamplight(SKColor pixel) => pixel is { Red: > 220, Green: > 170, Blue: < 180 };

        var night = Frame(place, Ambience.Night);
        // Average green stands in for brightness, and night must stay below 70 percent of day.
        Assert.True(night.Average(pixel => pixel.Green) < Frame(place, Ambience.Day).Average(pixel => pixel.Green) * 0.7);
        // At least 10 lit pixels, but no more than a quarter, 680, or the town would not look
        // dark.
        Assert.InRange(night.Count(IsLamplight), 10, night.Length / 4);
    }
}

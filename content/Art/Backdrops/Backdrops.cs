using SkiaSharp;
using static Plumiver.Content.BackdropLayer;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The numbered backgrounds: places, patterns and plain colours. Saves hold their numbers, so none moves when another one comes.
/// </summary>
static class Backdrops
{
    public const int Count = 600, White = 22, OnPage = 25;

    const int FirstPattern = 421, FirstWallpaper = 436, FirstGradient = 540, FirstPlain = 557;

    /// <param name="Name">Of its place; "" where it shows none.</param>
    public sealed record Backdrop(BackdropLayer[] Layers, string Name = "", Ambience Ambience = Ambience.Day);

    /// <summary>Number 1 first.</summary>
    public static readonly IReadOnlyList<Backdrop> All = Arrange();

    static Backdrop[] Arrange()
    {
        var all = new Backdrop?[Count + 1];
        foreach (var place in Locales.All)
            foreach (var (ambience, number) in place.Backgrounds) Put(number, new([.. place.In(ambience)], place.Name, ambience));

        Put(White, new([new(Round(0, 0, 850, 500, 0, SKColors.White), Sharp)]));
        PutAll(FirstPattern, Patterns.All.Select(pattern => new BackdropLayer[] { new(pattern, Sharp) }));
        PutAll(FirstWallpaper, Wallpapers.Patterned);
        PutAll(FirstGradient, Wallpapers.Gradients);

        // a plain colour shows where no place has taken its number
        foreach (var (index, layers) in Wallpapers.Plain(Count - FirstPlain + 1).Index()) all[FirstPlain + index] ??= new(layers);

        return [.. all.Index().Skip(1).Select(one =>
            one.Item ?? throw new InvalidOperationException($"No background has the number {one.Index}"))];

        void PutAll(int first, IEnumerable<BackdropLayer[]> backdrops)
        {
            foreach (var (index, layers) in backdrops.Index()) Put(first + index, new(layers));
        }

        void Put(int number, Backdrop backdrop)
        {
            if (all[number] != null) throw new InvalidOperationException($"Two backgrounds have the number {number}");
            all[number] = backdrop;
        }
    }

    /// <summary>The frame of <see cref="Clip"/> and <see cref="Thumbnails"/> that shows a place of <see cref="Locales"/>.</summary>
    public static int Number(string place, Ambience ambience = Ambience.Day)
    {
        foreach (var (index, backdrop) in All.Index())
            if (backdrop.Name == place && backdrop.Ambience == ambience) return index + 1;
        throw new ArgumentException($"No background shows \"{place}\" in the ambience {ambience}");
    }

    public static readonly Clip Clip = Frames("skitbgs_4817", layer => layer.Whole);

    /// <summary>The same frames in 143 × 84, with round corners.</summary>
    public static readonly Clip Thumbnails = Frames("", layer => layer.Thumbnail);

    /// <summary>The pictures of a picker's page, five in a row.</summary>
    public static readonly Clip Pages = MakePages();

    static Clip Frames(string @class, Func<BackdropLayer, Placed> show)
    {
        var clip = new Clip(@class, Count);
        foreach (var (index, backdrop) in All.Index()) clip[index + 1] = [.. backdrop.Layers.Select(show)];
        return clip;
    }

    static Clip MakePages()
    {
        var pages = new Clip();
        foreach (var (index, page) in All.Chunk(OnPage).Index())
            pages[index + 1] =
            [
                .. Cells((x, y, _) => Round(x - 2, y - 2, ThumbnailWidth + 4, ThumbnailHeight + 4, 10, SKColors.White)),
                .. Cells((x, y, n) => page[n].Layers.Select(layer => layer.Thumbnail.At(x, y))).SelectMany(layers => layers),
            ];
        return pages;
    }

    static IEnumerable<T> Cells<T>(Func<float, float, int, T> place) => Grid(OnPage, 5, 56, 64, 149, 87, place);
}

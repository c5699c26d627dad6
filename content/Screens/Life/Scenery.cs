using System.Collections.Concurrent;
using Plumiver.Game;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Which of the studio's paintings stands for which place of the town.</summary>
static class Scenery
{
    static readonly Tint
        day = Tint.None,
        evening = new(0.96f, 0.76f, 0.78f, 1, 16, 12, 24),
        dusk = new(0.66f, 0.54f, 0.82f, 1, 22, 6, 46),
        frost = new(0.42f, 0.4f, 0.36f, 1, 140, 152, 172),
        heat = new(0.7f, 0.55f, 0.45f, 1, 90, 80, 40);

    /// <summary>The first row with which a place's title begins counts; the last one is for the hidden rooms.</summary>
    static readonly (string Title, string Painting, Tint Light)[] rows =
    [
        ("Hometown", "street", day),
        ("School Gate", "home", day),
        ("School Courtyard", "park", day),
        ("School Roof", "home", day),
        ("School", "classroom", day),
        ("Classroom", "classroom", day),
        ("Drama Club", "festival", day),
        ("Track", "park", day),
        ("Gym", "classroom", day),
        ("Library", "classroom", evening),
        ("Park", "park", day),
        ("West of City", "park", evening),
        ("Morlo City", "street", evening),
        ("City Streets", "street", evening),
        ("Back Alley", "street", dusk),
        ("Beach", "beach", day),
        ("Train Station", "street", day),
        ("Train Dimension", "title", day),
        ("Snowlands", "park", frost),
        ("Desert", "beach", heat),
        ("Bamboo", "festival", day),
        ("Dezororidor", "park", dusk),
        ("Ona's Den", "bedroom", day),
        ("", "title", dusk),
    ];

    static readonly ConcurrentDictionary<string, Picture> whole = [], small = [];

    static (string Title, string Painting, Tint Light) RowOf(TownPlace place) =>
        rows.First(row => place.Title.StartsWith(row.Title, StringComparison.Ordinal));

    /// <summary>Over the whole stage. Every other place is mirrored, so that a walk along a street gets somewhere.</summary>
    public static Placed Of(TownPlace place)
    {
        var (_, painting, light) = RowOf(place);
        var placed = new Placed(whole.GetOrAdd(painting, name => new(Window(0, 0, 850, 500, Scene(name), 0)))) { Tint = light };
        return place.Number % 2 == 0 ? placed.At(850, 0, -1, 1) : placed;
    }

    /// <summary>In 143 × 84, with round corners.</summary>
    public static Placed Thumbnail(TownPlace place)
    {
        var (_, painting, light) = RowOf(place);
        return new(small.GetOrAdd(painting, name => new(Window(0, 0, 143, 84, Scene(name).At(0, 0, 143 / 850f), 8)))) { Tint = light };
    }
}

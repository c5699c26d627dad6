using static Plumiver.Content.Ambience;
namespace Plumiver.Content;

/// <summary>Which of the studio's backgrounds stands for which place of the town.</summary>
static class Scenery
{
    readonly record struct View(string Name, Ambience Ambience = Day)
    {
        public static implicit operator View(string name) => new(name);
    }

    /// <summary>
    /// The first row with which a place's title begins counts; the last one is for the hidden rooms. A row's places take its views in
    /// turn, and then again mirrored, so that a walk gets somewhere. A row with a lettered sign needs a view for each of its places.
    /// </summary>
    static readonly (string Title, View[] Views)[] rows =
    [
        ("Hometown", ["suburb", "street", "playground"]),
        ("School Gate", ["school gate"]),
        ("School Courtyard", ["courtyard", "cherry avenue"]),
        ("School Roof", ["rooftop"]),
        ("School F", ["corridor"]),
        ("School", ["school hall"]),
        ("Classroom", ["classroom", "laboratory", "art room"]),
        ("Drama Club", ["stage"]),
        ("Track", ["track"]),
        ("Gym", ["gym"]),
        ("Library", ["library"]),
        ("Park", ["park", "cherry avenue", "meadow", "forest", "waterfall"]),
        ("West of City", ["farm", new("meadow", Evening), new("suburb", Evening)]),
        ("Morlo City", ["city", "cafe", "street", "boutique", "funfair"]),
        ("City Streets", [new("city", Evening)]),
        ("Back Alley", [new("alley", Night)]),
        ("Beach", ["seaside", "harbour", "pool", "beach"]),
        ("Train Station", ["station", new("station", Evening)]),
        ("Train Dimension", [new("train", Night), "title"]),
        ("Snowlands", ["snow village", new("forest", Winter), new("campsite", Winter), new("castle", Winter), "ice palace"]),
        ("Desert", ["desert", new("desert", Evening)]),
        ("Bamboo Village", [new("bamboo grove", Dawn), "tatami room", "festival"]),
        ("Bamboo Rooftop", [new("home", Evening)]),
        ("Bamboo Temple", ["shrine"]),
        ("Bamboo", ["bamboo grove"]),
        ("Dezororidor", [new("forest", Night), new("mushroom wood", Night), "graveyard", "crystal cave", "volcano"]),
        ("Ona's Den", ["den"]),
        ("Peanut's Perch", ["home"]),
        ("Mahou Shoujo", ["candy land"]),
        ("Axel's Finish Line", [new("track", Night)]),
        ("fish", ["sea floor"]),
        ("", ["dream", new("dream", Night), "moon"]),
    ];

    static int RowOf(TownPlace place) => Array.FindIndex(rows, row => place.Title.StartsWith(row.Title, StringComparison.Ordinal));

    static (int Background, bool Mirrored) Choose(TownPlace place)
    {
        int row = RowOf(place), earlier = TownPlace.All.Count(other => other.Number < place.Number && RowOf(other) == row);
        var (round, index) = Math.DivRem(earlier, rows[row].Views.Length);
        var view = rows[row].Views[index];
        return (Backdrops.Number(view.Name, view.Ambience), round % 2 == 1);
    }

    /// <summary>Over the whole stage.</summary>
    public static IEnumerable<Placed> Of(TownPlace place)
    {
        var (background, mirrored) = Choose(place);
        return Backdrops.Clip[background].Select(layer => mirrored ? layer.At(850, 0, -1, 1) : layer);
    }

    /// <summary>In 143 × 84, with round corners.</summary>
    public static Clip Thumbnail(TownPlace place) => new() { [1] = Backdrops.Thumbnails[Choose(place).Background] };
}

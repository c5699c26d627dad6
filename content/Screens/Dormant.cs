using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// Clips that no screen describes yet: games and prizes, which no player reaches, and screens that are still to come.
/// Each has its frames, its labels and, out of sight, the children that its class declares. Describing a clip elsewhere replaces it here.
/// </summary>
static class Dormant
{
    /// <summary>Class, number of frames, labels with theirs. A class that isn't listed has as many frames as it has scripts for.</summary>
    const string Table = """
        chchehehs_4964 30
        levlllreq_4967 54
        """;

    /// <summary>Panels of these screens open on their second frame.</summary>
    const int Usual = 2;

    static readonly Dictionary<string, string[]> table = Table
        .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Where(row => row[0] != '#')
        .Select(row => row.Split(' ')).ToDictionary(row => row[0]);

    /// <summary>A clip for every class of the game that the movie has none for.</summary>
    public static void AddTo(Movie movie)
    {
        // what a screen places must be described: an empty clip in its place would hide that it is not
        var described = movie.Classes().Keys.ToHashSet();
        foreach (var placed in movie.AllClips().SelectMany(found => found.Clip.Everything))
            if (placed.Thing is ClassLink link) described.Add(link.Class);

        foreach (var (name, expected) in GameClasses.All)
            if (!described.Contains(name)) movie.Add(Make(name, expected));
    }

    static Clip Make(string name, GameClasses.Expected expected)
    {
        string[] row = table.GetValueOrDefault(name, [name]);
        int frames = row.Length > 1 ? int.Parse(row[1]) : expected.Children.Count > 0 ? Usual : 1;

        var clip = new Clip(name, Math.Max(frames, expected.Frames))
        {
            [1] = [.. expected.Children.Select(child => child.IsText ? Park(Words(child.Name, 0, 0, 200, 14)) : Unused(child.Name).Single())],
        };
        foreach (string label in row.Skip(2)) clip.Labels.Add((label.Split('=')[0], int.Parse(label.Split('=')[1])));
        return clip;
    }
}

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
        # prizes
        priizies_5009 2
        morlhoplay_5013 3
        fadeoutbgg_5014 60
        giftopen_5020 49
        buttonnes_5027 60
        fadeoatherna_5028 79
        tengiftmorlo_5029 68
        ahahbts_5030 72
        xmaspresent_5022 6
        giftoop_5023 6
        notenough_5032 24

        # games
        gammeover_5216 44
        newboouns_5222 8
        reggetready_5223 55
        queltihead_5199 3
        dsisiable_5210 2
        correccet_5211 41 correct=2 wrong=19
        marker_5228 15
        quibcatch_5231 53 still=1 run=26
        quibxhaad_5239 3
        oszoduckmas_5248 45 still=1 run=30 dash=43
        tobrenhead_5257 3
        refloaod_5268 10
        pperpfc_5271 71 perfect=3 great=20 good=37 miss=54
        starrsahh_5284 2
        rwaiihte_5291 5
        hitsfaw_5295 6
        animaimtionperf_5301 54 perfect=3 good=20 miss=37
        rabbitbour_5303 66 popup=3 late=10 catch=20 miss=47
        wemmetbunnys_5304 5
        wemush_5305 4
        wems2_5306 4
        wems3_5307 4
        wems4_5308 4
        wems5_5309 4

        # placed nowhere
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

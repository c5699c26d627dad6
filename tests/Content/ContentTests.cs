using Plumiver.Content;
using Plumiver.Player;
using Placed = Plumiver.Content.Placed;

namespace Plumiver.Tests;

public class ContentTests
{
    static readonly Lazy<Movie> game = new(Plumiver.Content.Program.All);

    [Fact]
    public void The_movie_has_all_that_the_game_expects() => Assert.Empty(Check.Faults(game.Value));

    [Theory]
    [InlineData("nnames_4832", "other", "no frame has \"namex\"")]
    [InlineData("nnames_4832", "namex", "\"namex\" is no text")]
    [InlineData("aninaitmion_5190", "explain", "1 frames, the class has a script for frame 28")]
    [InlineData("shield_1924", "c1", "no frame has \"c3\"")]
    [InlineData("nowhere_1", "letters", "lacks the letters \"漢\"")]
    public void What_is_missing_is_told(string name, string child, string fault)
    {
        var movie = new Movie();
        movie.Add(new Clip("MainTimeline") { [1] = [] }, new Clip(name)
        {
            [1] = [new Placed(child == "letters" ? new TextBox { Text = "a漢" } : new Clip() { [1] = [] }, child)],
        });
        Assert.Contains(Check.Faults(movie), f => f.StartsWith(name) && f.EndsWith(fault));
    }

    [Fact]
    public void A_kept_thing_is_one_object_on_all_frames_and_others_are_new()
    {
        var button = new Clip() { [1] = [] };
        var movie = new Movie();
        movie.Add(new Clip("panel_1")
        {
            [1] = [new Placed(button, "closebt").Keep(), new Placed(button, "other")],
            [3] = [new Placed(button, "ground"), new Placed(button, "ground2"), new Placed(button, "closebt").Keep(), new Placed(button, "other")],
        });

        var panel = Build(movie).FindSymbol("VimbrelPC_fla.panel_1")!;
        RigPlacement On(int frame, int n) => panel.Table[panel.Frames[frame - 1][n]];

        Assert.Equal((On(1, 0).Depth, On(1, 0).Birth), (On(3, 2).Depth, On(3, 2).Birth));
        Assert.NotEqual(On(1, 1).Birth, On(3, 3).Birth);
        // a frame that isn't described shows the one before
        Assert.Equal(On(1, 1), On(2, 1));
    }

    [Fact]
    public void Equal_drawings_share_a_picture_wherever_they_stand()
    {
        var movie = new Movie();
        movie.Add(new Clip("panel_1")
        {
            [1] = [Kit.El("card", 10, 20, 50, 40), Kit.El("card", 300, 20.5f, 50, 40), Kit.El("card", 10, 20, 51, 40)],
        });

        var rig = Build(movie);
        var panel = rig.FindSymbol("VimbrelPC_fla.panel_1")!;
        Assert.Equal(2, rig.Art.Count(a => a.Exists));
        Assert.Equal((300f, 20.5f), (panel.Table[1].M.x, panel.Table[1].M.y));
    }

    static Rig Build(Movie movie)
    {
        string folder = Directory.CreateTempSubdirectory("plumiver-content").FullName;
        try
        {
            new Builder(movie, folder).Write();
            return Rig.Load(Path.Combine(folder, "game.rig"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}

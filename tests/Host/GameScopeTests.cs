/*
 * Checks how GameScope and RigFixes change the game's content, on tiny rigs built in memory
 * instead of the real data. The constructor starts a plain platform and lays out what the tests
 * share: a main timeline with labelled sections and one piece of art, number 85. A test adds its
 * symbols to content first and calls Apply afterwards, since Apply turns the content into a rig
 * and lets GameScope alter it. Shown then reads back what is visible in a frame.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class GameScopeTests
{
    readonly RigWriter content = new();
    readonly SymbolWriter main;

    public GameScopeTests()
    {
        PlainPlatform.Start();
        // A section runs from its label to the frame before the next: "life" covers 5 to 7, and
        // "games" 10 to 12.
        main = content.Symbol(0, "VimbrelPC_fla.MainTimeline", frames: 12).Label("home", 3).Label("life", 5).Label("studio", 8).Label("games", 10);
        content.Art(85, -10, -10, 10, 30);
    }

    Rig Apply()
    {
        var rig = content.ToRig();
        // The scope itself is not needed: its constructor changes the rig in place.
        _ = new GameScope(rig);
        return rig;
    }

    static IEnumerable<(string Name, float X, int Char)> Shown(Rig rig, string linkage, int frame = 1)
    {
        var symbol = rig.FindSymbol("VimbrelPC_fla." + linkage)!;
        // Frames are counted from 1 as on a timeline, but stored from 0.
        return symbol.Frames[frame - 1].Select(i => symbol.Table[i]).Where(p => !p.Hidden).Select(p => (rig.Strings[p.Name], p.M.x, p.Char));
    }

    [Theory]
    [InlineData(4, 4)]
    [InlineData(5, 3)]
    [InlineData(7, 3)]
    [InlineData(8, 8)]
    [InlineData(12, 3)]
    public void Jumps_into_removed_sections_lead_home(int frame, int expected)
    {
        Rig.Current = Apply();
        var root = new MovieClip();
        new Stage().Boot(() => root);
        Assert.Equal(expected, MovieClip.FrameGuard!(root, frame));
        // The guard redirects the root alone; other clips may go to any of their frames.
        Assert.Equal(frame, MovieClip.FrameGuard!(new MovieClip(), frame));
    }

    [Fact]
    public void The_bottom_bar_keeps_three_buttons_side_by_side()
    {
        var bar = content.Symbol(10, "VimbrelPC_fla.bottombar_4943");
        var tabs = content.Symbol(11, "VimbrelPC_fla.selelcted_4944");
        string[] names = ["homebt", "studiobt", "morlobt", "lifebt", "gamesbt", "chatbt"];
        for (int i = 0; i < names.Length; i++)
        {
            bar.Place(i + 1, 85, name: names[i], x: -353 + i * 141.4);
            // The tabs carry no names, unlike the buttons, yet must end up at the same places.
            tabs.Place(i + 1, 85, x: -353 + i * 141.4);
        }

        var rig = Apply();
        int[] places = [.. Shown(rig, "bottombar_4943").Select(b => (int)b.X)];
        Assert.Equal([-140, 0, 142], places);
        Assert.Equal(places, Shown(rig, "selelcted_4944").Select(t => (int)t.X));
    }

    [Fact]
    public void Studio_buttons_take_presses_and_outlive_the_panels_move()
    {
        var picture = content.Symbol(20);
        picture.Place(1, 85);
        var panel = content.Symbol(21, "VimbrelPC_fla.propsgoos_5095", frames: 3);
        panel.Place(2, 85, first: 1, last: 2);
        panel.Place(2, 85, first: 3);
        panel.Place(3, 20, first: 1, last: 2, name: "petsbt");
        panel.Place(3, 20, first: 3, name: "petsbt");
        panel.Place(4, 20, first: 1, name: "propbt7");

        var rig = Apply();
        Assert.Empty(rig.Symbols[20]!.Frames[0]);

        var table = rig.Symbols[21]!;
        RigPlacement At(int frame, int depth) => table.Table[table.PlacementAt(frame, depth)];
        // An equal birth in frames 2 and 3 means that the button stays the same instance when the
        // panel moves. The art at depth 2 has different births and is made anew.
        Assert.Equal((65000, At(2, 3).Birth), (At(3, 3).Char, At(3, 3).Birth));
        Assert.NotEqual(At(2, 2).Birth, At(3, 2).Birth);

        // the rectangle of 20 by 40 around (0, 10) fills 88 by 75 around the origin
        var button = rig.Symbols[65000]!.Table[0].M;
        // The scale is 88 / 20 = 4.4 across and 75 / 40 = 1.875 down. The top edge, 20 above the
        // centre at y = 10, lands at -20 * 1.875 = -37.5.
        Assert.Equal((-44f, 44f, -37.5f, 37.5f),
            (button.Apply(-10, -10).X, button.Apply(10, 30).X, button.Apply(-10, -10).Y, button.Apply(10, 30).Y));
    }

    [Theory]
    [InlineData("titlemusic", "titlemusic")]
    [InlineData("rockstarmusic", "titlemusic")]
    [InlineData("logo_sound", "logo_sound")]
    public void There_is_one_music(string name, string played)
    {
        Apply();
        Assert.Equal(played, new Sound(name).Asset);
    }

    [Fact]
    public void The_back_arm_is_taken_from_the_mannequin_on_two_frames_only()
    {
        var character = content.Symbol(11, "VimbrelPC_fla.character_11", frames: 60);
        var mannequin = content.Symbol(12, "VimbrelPC_fla.characterpoz_4882", frames: 60);
        character.Place(1, 85, name: "body", x: 100);
        character.Place(2, 85, name: "backhand", x: 7);
        mannequin.Place(1, 85, name: "body", matrix: new Mat(2, 0, 0, 2, 10, 0));
        mannequin.Place(2, 85, name: "backhand", matrix: new Mat(2, 0, 0, 2, 30, 0));

        var rig = content.ToRig();
        Assert.Equal(1, RigFixes.Apply(rig));
        Assert.Equal(7, Shown(rig, "character_11", 54).Last().X);
        // On the mannequin the hand lies (30 - 10) / 2 = 10 body units from the body. Added to the
        // character's body at 100 this gives 110, while frame 54 keeps its own 7.
        Assert.Equal(110, Shown(rig, "character_11", 55).Last().X);
    }

    [Fact]
    public void The_title_is_waited_for_six_seconds_at_most()
    {
        var platform = PlainPlatform.Start();
        platform.Now = 1000;
        Rig.Current = content.ToRig();
        var scope = new GameScope(Rig.Current);
        Assert.False(scope.TitleIsUp);

        var game = new MainTimeline();
        new Stage().Boot(() => game);
        // Any map but the title leaves nothing to wait for.
        Assert.True(scope.TitleIsUp);

        game.mapx = Map.Title;
        Assert.False(scope.TitleIsUp);
        var screen = new CustomiseScreen();
        screen.Features.Title.Logo = new(new MovieClip(), new()) { painted = true };
        game["gpzRuntime"] = screen;
        Assert.True(scope.TitleIsUp);
        // Without the painted logo only the time can end the waiting: 7001 - 1000 is just over
        // 6000 milliseconds.
        game["gpzRuntime"] = Value.Null;
        platform.Now = 7001;
        Assert.True(scope.TitleIsUp);
    }
}

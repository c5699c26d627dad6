/*
 * Checks how a character's settings reach the figure on screen: parts moved, turned, resized,
 * coloured or cut off at a clip shape. Dressed supplies a figure with something to paint in every
 * row, ChangeEverything fills the settings of slot 1, and the next step of the game paints them.
 * The tests then compare matrices, tints and clip shapes, or count changes to see that a painted
 * figure is left alone. Settings and Features belong to the current timeline, so they need a
 * running game.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PainterTests
{
    /// <summary>
    /// Differs from neutral in place, angle and size at once, so that a part which ignores any of
    /// them can be told apart.
    /// </summary>
    static readonly Adjustment turned = Adjustment.Neutral with { X = 7.3, Y = -4, Angle = 25, Size = 140 };

    static SlotSettings Settings => MainTimeline.Current.Settings[1];
    static Features Features => MainTimeline.Current.Features!;
    static DisplayObject Part(TestGame game, string path) => game["char.char." + path].As<DisplayObject>()!;

    /// <summary>A character that stands still and wears something in every row.</summary>
    internal static TestGame Dressed(int stance = 1)
    {
        var game = TestGame.AtHome();
        // The style goes into the variables of slot 1. They are all set before updatechar is
        // called, and the step after it lets the figure take them on.
        foreach (var row in ColourRow.All.Where(row => row.Part != null)) game[row.id + "1"] = 2;
        game["stance1"] = stance;
        game.Call("updatechar");
        game.Step();
        return game;
    }

    /// <summary>
    /// Writes to the settings only; the figure shows it after the next step. Of the three
    /// adjustments in a record one stays neutral, so the record is not the same throughout. Text
    /// keys get a colour, except the switch for hair accessories, which gets "1".
    /// </summary>
    static void ChangeEverything()
    {
        foreach (var key in SettingKey.All)
            if (key.Kind != SettingKind.Text) Settings.Set(key, new Adjustments(turned, turned, Adjustment.Neutral));
            else Settings.Set(key, key == SettingKey.HairAccessoriesOff ? "1" : "0x12AB9F");
    }

    /// <summary>
    /// Lists the object and then everything below it, in the order of the layers. The entries
    /// compare by value, so two lists are equal only if names, places, colours and clipping agree
    /// all the way down.
    /// </summary>
    static List<(string? Name, Mat Place, Tint Colour, bool Clipped)> Look(DisplayObject o) =>
    [
        (o.OwnName, o.LocalMat, o.Tint.ToTint(), o.clipShape != null),
        .. o is DisplayObjectContainer holder ? Enumerable.Range(0, holder.numChildren).SelectMany(i => Look(holder.getChildAt(i))) : [],
    ];

    [Fact]
    public void At_rest_the_painter_changes_nothing_and_needs_no_memory()
    {
        using var game = Dressed();
        ChangeEverything();
        game.Step();

        // The bytes are those of this thread alone. The second reading is taken before
        // Assert.Equal runs, so what the assertion allocates is not counted.
        long changes = Stage.Changes, bytes = GC.GetAllocatedBytesForCurrentThread();
        // Called directly and not through a step, so that no other work of the game adds to the
        // counts.
        Features.HairAccessories.Tick();
        Features.Painter.PaintAll();
        Assert.Equal((changes, bytes), (Stage.Changes, GC.GetAllocatedBytesForCurrentThread()));
    }

    [Fact]
    public void An_adjusted_character_in_a_pose_of_its_own_rests_for_seconds()
    {
        using var game = Dressed();
        ChangeEverything();
        var pose = Pose.New(1, "Leaning");
        pose.Parts = JSON.parse("""{"body":{"x":0,"y":0,"r":20}}""").Object;
        Features.Poses.Catalog.Assign(1, Features.Poses.Catalog.Add(pose));

        // the banner changes every six seconds
        game.Await(() => Features.LinkBanner.State != null);
        var slide = Features.LinkBanner.State;
        // Starts the count just after a slide has changed. The 14 steps to settle and the 120 that
        // are measured make 134, fewer than the 144 steps of six seconds at 24 a second, so no
        // further slide falls into the measurement.
        game.StepUntil(() => Features.LinkBanner.State != slide);
        game.Step(14);
        // Shows that the pose is really in force, or the rest would be no test of it.
        Assert.True(Part(game, "body").HasRotation);

        var (changes, misses) = (Stage.Changes, Misses());
        game.Step(5 * 24);
        Assert.Equal((changes, misses), (Stage.Changes, Misses()));

        // Adds up the counters whose names begin with "miss". If there is no audit it throws,
        // since a plain 0 would look like a figure at rest.
        double Misses() => game["gpzRuntime.releasePoseAudit"].Object is { } audit
            ? audit.MemberKeys().Where(name => name.StartsWith("miss")).Sum(name => audit[name].Number) : throw new InvalidOperationException();
    }

    [Fact]
    public void Settings_move_parts_cut_irises_off_at_the_white_and_colour_outlines()
    {
        using var game = Dressed();
        // The state before the change, without which the checks below could pass for a figure that
        // was moved from the start.
        Assert.Equal((false, false, null), (IsMoved("head.head.mouth"), IsMoved("scarf"), Part(game, "head.head.eyes.eye1.c1").clipShape));
        ChangeEverything();
        game.Step();

        Assert.Equal((true, true), (IsMoved("head.head.mouth"), IsMoved("scarf")));
        Assert.NotNull(Part(game, "head.head.eyes.eye1.c1").clipShape);
        Assert.Equal(0x12AB9Fu, Part(game, "cape.gchContour").transform.colorTransform.color);

        // A part counts as moved when its matrix differs from the base that the placer knows for
        // it.
        bool IsMoved(string path) => Features.Placer.BaseOf(Part(game, path)) != Part(game, path).LocalMat;
    }

    [Fact]
    public void Studio_skit_and_title_show_each_character_with_its_own_settings()
    {
        using var game = SkitGame.Open();
        Settings.Set(ColourRow.Hair.Outline, "0x12AB9F");
        // The outline belongs to slot 1. Here the second holder shows slot 1, in the studio the
        // first one does, so the expected pair turns round.
        game.SetLine(1, "char1=2 char2=1");
        game.PlayFrom(1);
        Assert.Equal((false, true), (IsOutlined("chars.char1"), IsOutlined("chars.char2")));

        game["scenechar1"] = game["scenechar2"] = Scene.OnScene;
        game.Call("gotoAndStop", "studio");
        game.Step();
        Assert.Equal((true, false), (IsOutlined("char1"), IsOutlined("char2")));

        // Slot 2 is saved as the current one, yet the title has to show the outline that was set
        // for slot 1.
        game["slot"] = 2;
        game.Call("savex");
        game.Restart();

        // the title hides its figure while its pictures are read in the background
        game.StepUntil(() => game["mapx"] == Map.Title);
        Patience.Until(() => Features.Title.IsPainted, () => game.Step());
        game.Step();
        Assert.True(IsOutlined("char"));

        bool IsOutlined(string holder) => game[holder + ".char.head.head.fronthair.c2"].As<DisplayObject>()!.Tint.color == 0x12AB9F;
    }

    [Fact]
    public void A_figure_shows_nothing_of_the_character_before()
    {
        using var game = Dressed(stance: 30);
        var plain = Look(game["char"].As<DisplayObject>()!);
        ChangeEverything();
        game.Step();
        // Guards the comparison at the end: the settings must have left a mark before clearing can
        // remove it.
        Assert.NotEqual(plain, Look(game["char"].As<DisplayObject>()!));

        Settings.Clear();
        game.Call("updatechar");
        game.Step();
        Assert.Equal(plain, Look(game["char"].As<DisplayObject>()!));
    }

    /// <summary>
    /// The part's place is worked out from the animation's matrix at each step, so x stays 20
    /// beyond it within 0.06. More than five different matrices in twenty steps prove that the tail
    /// did move.
    /// </summary>
    [Fact]
    public void An_adjusted_part_follows_its_animation()
    {
        using var game = Dressed(stance: 305);
        Settings.Set(SettingKey.Adjust("tail")!, Side.Both, Adjustment.Neutral with { X = 20 });
        HashSet<Mat?> places = [];
        for (int step = 0; step < 20; step++)
        {
            game.Step();
            var tail = Part(game, "tail");
            places.Add(tail.TimelineMat);
            Assert.Equal(tail.TimelineMat!.Value.x + 20, tail.x, 0.06);
        }
        Assert.True(places.Count > 5);
    }

    [Fact]
    public void The_layers_of_a_turned_weapon_stay_together()
    {
        using var game = Dressed();
        Settings.Set(SettingKey.Fit(24, 0)!, Side.Both, turned);
        game.Step();

        // If the setting had no effect, the layers would agree as well, all at identity.
        Assert.NotEqual(Mat.Identity, Part(game, "weapon.c1").LocalMat);
        Assert.Equal(Part(game, "weapon.c1").LocalMat, Part(game, "weapon.c3").LocalMat);
        Assert.Equal(Part(game, "weapon.c1").LocalMat, Part(game, "weapon.gchContour").LocalMat);
    }

    [Fact]
    public void One_iris_moves_with_its_shine_inside_the_white()
    {
        using var game = Dressed();
        // Measured in stage coordinates, where the iris and its shine can be compared although
        // they have different parents. The shift of 6 comes out smaller or larger there, hence the
        // loose limit of 3.
        double iris = Part(game, "head.head.eyes.eye1.c1").getBounds(game.Stage).x;
        double shine = Part(game, "head.head.eyes.highlight").getBounds(game.Stage).x;
        Settings.Set(SettingKey.Iris, Side.Left, Adjustment.Neutral with { X = 6 });
        game.Step();

        double moved = Part(game, "head.head.eyes.eye1.c1").getBounds(game.Stage).x - iris;
        Assert.True(moved > 3);
        Assert.Equal(moved, Part(game, "head.head.eyes.highlight").getBounds(game.Stage).x - shine, 0.3);
        // Only the adjusted eye is clipped; the other keeps its pupil as it was.
        Assert.NotNull(Part(game, "head.head.eyes.eye1.pupil").clipShape);
        Assert.Null(Part(game, "head.head.eyes.eye2.pupil").clipShape);
    }

    [Fact]
    public void An_odd_record_does_not_stop_the_painter()
    {
        using var game = Dressed();
        // Two records that hold no adjustment are put in beside a good one for the hat. The hat
        // must still move by -9, so the odd ones may not end the painting early.
        Stage.Root!["morloFaceAdjustV1_eyes_1"] = 5;
        Stage.Root!["morloFaceAdjustV1_mouth_1"] = new AsPlain();
        Stage.Root!["morloOtherAdjustV1_hat_1"] = JSON.parse("""{"both":{"y":-9}}""");
        double y = Part(game, "head.head.hat").y;
        game.Step();
        Assert.Equal(y - 9, Part(game, "head.head.hat").y, 0.06);
    }

    /// <summary>
    /// In ponytail 39 the layer c4 is no tie, so it keeps its alpha of 1 while c4 of the rear hair
    /// goes to 0.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(29)]    // on the floor, the hair is another clip
    public void Switched_off_ties_stay_away_but_in_the_ponytail_that_has_none(int stance)
    {
        using var game = Dressed(stance);
        game["ponytail1"] = 39;
        Features.HairAccessories.SetHidden(true);
        game.Call("updatechar");
        game.Step();
        Assert.Equal((0, 1), (Part(game, "head.head.rearhair.c4").alpha, Part(game, "backhair.backhair.ponytail.c4").alpha));
    }
}

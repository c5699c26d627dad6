/*
 * Checks the figure's drawn content: the frames of its rig, its joints, the pieces of its clothing
 * and the ready-made characters dressed in them. Many tests walk from a rig frame to a placed
 * child and on into its nested clip of styles, then compare matrices, bounds or depths; others
 * paint onto a bitmap and compare pixels. The rig and the table of classes are shared by the
 * tests, which only read them. Frames, stills and styles are looked up by numbers that start at 1,
 * while lists and arrays start at 0, so several tests add or take away one.
 */
using System.IO.Hashing;
using System.Numerics;
using Plumiver.Content;
using SkiaSharp;
using Placed = Plumiver.Content.Placed;

namespace Plumiver.Tests;

public class FigureContentTests
{
    static Clip Rig => Content.Figure.Shared.Rig;

    /// <summary>
    /// Built on first use and then kept, so that all cases of the theories draw from one movie. The
    /// keys are class names such as "cape_527".
    /// </summary>
    static readonly Lazy<Dictionary<string, Clip>> classes = new(() =>
    {
        var movie = new Movie();
        Content.Figure.Shared.AddTo(movie);
        return movie.Classes();
    });

    /// <summary>
    /// The order here is free, since the names are sorted before they are compared.
    /// </summary>
    static readonly string[] children =
    [
        "shadow", "wings", "cape", "tail", "backweapon", "backhair", "backhand", "backshoulder", "shield", "backfoot", "backthigh", "foot", "thigh",
        "body", "belt", "scarf", "head", "weapon", "handx", "shoulder", "emote", "chatx", "char",
    ];

    [Fact]
    public void All_children_stand_on_every_frame()
    {
        // The second argument of Range is a count, so the keys must run from 1 to 2841 in order
        // and without a gap.
        Assert.Equal(Enumerable.Range(1, 2841), Rig.Frames.Keys);
        // Joining the sorted names catches a missing child as well as one placed twice. The
        // frame's number is compared along with them only so that a failure tells where it
        // happened.
        foreach (var (number, frame) in Rig.Frames)
            Assert.Equal((number, string.Join(' ', children.Order())), (number, string.Join(' ', frame.Select(p => p.Name).Order())));
    }

    [Fact]
    public void A_child_stays_one_object_through_an_animation()
    {
        // A label that ends in "loop" marks a point within an animation, not its start, and would
        // split the animation in two here.
        var starts = Rig.Labels.Where(l => l.Name.StartsWith("pose") && !l.Name.EndsWith("loop")).Select(l => l.Frame).ToArray();
        Assert.Equal(120, starts.Length);
        Assert.Equal((287, 2832), (starts[0], starts[^1]));

        (string, int, Thing)[] Objects(int frame) => [.. Rig.Frames[frame].Select(p => (p.Name, p.Depth, p.Thing))];
        // Each start is paired with the next one, and the last, 2832, with 2840. The end is
        // exclusive, so the last animation is compared over frames 2833 to 2839. Names, depths and
        // things must match the start in the same order; the matrices may differ.
        foreach (var (start, end) in starts.Zip([.. starts[1..], 2840]))
            for (int frame = start + 1; frame < end; frame++) Assert.Equal(Objects(start), Objects(frame));
    }

    /// <summary>
    /// Saves count stills from 1 and the list from 0: number 120 reads StillNames[119], which has
    /// to be "sprint". A name put in or taken out further up would shift the later ones and give
    /// old saves another pose.
    /// </summary>
    [Fact]
    public void Stills_keep_the_numbers_that_saves_hold() => Assert.Equal(
        ["hello", "sprint", "sulking seated", "challenge", "blow-kiss adrift"],
        ((int[])[2, 120, 181, 202, 250]).Select(number => Content.Figure.Shared.StillNames[number - 1]));

    [Fact]
    public void A_new_drawing_leaves_the_variants_their_looks()
    {
        // The predicate says which frame has a drawing of its own. Frame 0 lies outside both
        // ranges, so drawn: 0 means that none has.
        IEnumerable<(int Frame, int Style, int Way)> Pairs(int drawn) => Wardrobe.Pairs("21-25 27-40", 5, 4, frame => frame == drawn);
        // Frame 23 drops out of the pairs once it is drawn, and the others must keep both style
        // and way. Were these dealt out by position among the remaining frames, 24 and later would
        // change.
        Assert.Equal(Pairs(drawn: 0).Where(pair => pair.Frame != 23), Pairs(drawn: 23));
    }

    [Fact]
    public void An_animation_ends_where_it_begins()
    {
        // the last frame is never seen: the game jumps back from there to the first
        static float Far(Placed a, Placed b) => Vector2.Distance(a.Matrix.Translation, b.Matrix.Translation);
        // Zip pairs the children by position, so both frames must list them in the same order.
        // Only the place of each child is compared, not its turn or scale.
        Assert.All(Rig.Frames[287].Zip(Rig.Frames[327]), pair => Assert.InRange(Far(pair.First, pair.Second), 0, 0.01f));
    }

    [Fact]
    public void Lower_limbs_overlap_upper_ones_in_every_still()
    {
        // code finds a joint where the two overlap
        (string Lower, string Upper)[] limbs = [("handx", "shoulder"), ("backhand", "backshoulder"), ("foot", "thigh"), ("backfoot", "backthigh")];
        for (int still = 1; still <= Content.Figure.Stills; still++)
        {
            // ToDictionary throws if a frame holds two children of one name.
            var places = Rig.Frames[still].ToDictionary(p => p.Name, p => p.Matrix);
            foreach (var (lower, upper) in limbs)
            {
                // The inverse brings the lower limb's origin onto the upper limb's own grid, where
                // the joint has one fixed place however the limb is turned.
                Assert.True(Matrix3x2.Invert(places[upper], out var inverse));
                var joint = Vector2.Transform(places[lower].Translation, inverse);
                // The joint must lie on the limb's axis, 38 down a thigh or 24 down a shoulder;
                // "backthigh" ends in "thigh" too. Rounding lets small errors pass: (0.4, 37.7)
                // counts as (0, 38).
                Assert.Equal((still, lower, 0, upper.EndsWith("thigh") ? 38 : 24), (still, lower, (int)MathF.Round(joint.X), (int)MathF.Round(joint.Y)));
            }
        }
    }

    [Theory]
    [InlineData("thigh/1", "foot/1", 38)]
    [InlineData("pants/2-thigh", "pants/2-foot", 38)]
    [InlineData("pants/26-thigh", "pants/26-foot", 38)]
    [InlineData("shoulder/1", "hand/1", 24)]
    [InlineData("sleeves/3-shoulder", "sleeves/3-hand", 24)]
    [InlineData("sleeves/15-shoulder", "sleeves/15-hand", 24)]
    public void An_upper_limb_ends_one_line_inside_the_round_top_of_the_lower_one(string upper, string lower, float joint)
    {
        // so a bent knee or elbow shows neither a gap nor a second line
        float end = Content.Figure.Shared.Find(upper)!.Bounds.Bottom - joint, top = -Content.Figure.Shared.Find(lower)!.Bounds.Top;
        // Both lengths are measured from the joint, which is the lower limb's origin. If an upper
        // limb ends at 44 with its joint at 38, and the lower one's top is at -7, then end is 6,
        // top is 7 and the overlap is 1, which passes.
        Assert.InRange(top - end, 0.8, 2);
    }

    [Fact]
    public void No_crease_of_trousers_runs_straight_on_past_the_knee()
    {
        // on a bent leg it would lie beside the one that goes on below
        const float Knee = 38, Cap = 1.5f;
        // Styles without a thigh of their own are passed over. In the others no contour may reach
        // below 39.5 on the thigh's grid.
        Assert.DoesNotContain(Wardrobe.Frames("pants"), frame =>
            Content.Figure.Shared.Find($"pants/{frame}-thigh") is { } part && part["gchContour"].TightBounds.Bottom > Knee + Cap);
    }

    [Fact]
    public void A_fist_looks_out_of_every_sleeve()
    {
        const float Knuckles = 31;
        // A style without a hand part passes. In the others, one layer that covers the point (0,
        // 31) is enough to fail, whatever its colour.
        Assert.DoesNotContain(Wardrobe.Frames("sleeves"), frame => Content.Figure.Shared.Find($"sleeves/{frame}-hand") is { } sleeve
            && sleeve.Layers.Any(layer => layer.Outline.Contains(0, Knuckles)));
    }

    [Theory]
    [InlineData("line")]
    [InlineData("shade")]
    [InlineData("shine")]
    [InlineData("glint")]
    public void What_is_drawn_on_a_piece_moves_with_it(string layer)
    {
        // the line's left edge is that of the ink, its right one that of the outline, which is open above
        var piece = new Piece("0,0! 20,0! 20,20! 0,20!", Ink: ["2,10,.5 8,10,.5"], Shade: ["2,2! 5,2! 5,5!"], Shine: ["2,2,.5 7,7,0"],
            Glint: ["2,2,.5 7,7,0"], Outline: Pencil.Ellipse(12, 10, 6), Open: [Pencil.Box(0, 0, 20, 8)]);
        // Lays the piece alone and measures one layer of the result. Rounding to whole units keeps
        // tiny errors of the curves out of the comparison.
        SKRectI Seen(Piece piece) => SKRectI.Round(new Pile([piece], edge: 0)[layer]!.TightBounds);

        // The layer is measured first and the result shifted, then compared with the same layer of
        // a piece that was moved before it was laid. A property that Mapped left behind would keep
        // its layer, or one edge of it, in the old place.
        var expected = Seen(piece);
        expected.Offset(100, 0);
        Assert.Equal(expected, Seen(Notions.Mapped(piece, path => Pencil.Moved(path, 100, 0))));
    }

    [Theory]
    [InlineData("pants/13-body", false)]
    [InlineData("pants/49-body", false)]
    [InlineData("pants/9-body", true)]
    public void Skirts_bend_over_the_legs_and_wide_trousers_do_not(string part, bool bends) =>
        Assert.Equal(bends, Drape.IsSkirt(Content.Figure.Shared.Find(part)!));

    /// <summary>
    /// The limb is the ending of the part's name: style 3 is looked up as "pants/3-foot" in one
    /// case and as "shoe/3" in the other.
    /// </summary>
    [Theory]
    [InlineData("pants", "-foot")]
    [InlineData("shoe", "")]
    public void Nothing_is_wider_at_the_calf_than_it_is(string category, string limb)
    {
        // the wider of the two lies on top: a sock measured too wide would hide a boot
        var foot = (Clip)Rig.Frames[1].First(p => p.Name == "foot").Thing;
        // The foot is itself a clip. Its first frame holds one child for each category, and that
        // child's frames are the styles.
        var styles = (Clip)foot[1].First(p => p.Name == category).Thing;
        // Styles without a calf mark are skipped. The mark carries its width as the horizontal
        // shift of its matrix, M31, which has to be at least 1 and at most the width of the drawn
        // part, with 0.1 to spare for rounding.
        foreach (var (number, frame) in styles.Frames)
            if (frame.FirstOrDefault(p => p.Name == FigureDetails.Calf) is { } calf)
                Assert.InRange(calf.Matrix.M31, 1, Content.Figure.Shared.Find($"{category}/{number}{limb}")!.Bounds.Width + 0.1f);
    }

    [Fact]
    public void Hands_and_blades_stay_clear_of_the_face()
    {
        // hand, fingertips and a sword's blade, on their own grids; the face on that of the head
        (string Child, int Y)[] points = [("handx", 28), ("handx", 34), ("backhand", 28), ("backhand", 34), ("weapon", -25), ("weapon", -50), ("weapon", -75)];
        // The face is an ellipse around (-7, -50) with half-axes of 50 and 51. Dividing by these
        // turns it into a unit circle: (18, -50) becomes (0.5, 0) and is on the face, while (43,
        // -50) becomes (1, 0) and just misses it.
        static bool OnFace(Vector2 p) => ((p - new Vector2(-7, -50)) / new Vector2(50, 51)).Length() < 1;

        // A child counts only where its depth is greater than the head's; behind the head it hides
        // nothing. Each point is carried from the child's grid to the head's, so a tilted head is
        // judged by its own tilt.
        var faults =
            from frame in Rig.Frames.Where(frame => frame.Key < 2840)
            let placed = frame.Value.ToDictionary(p => p.Name)
            from point in points
            where placed[point.Child].Depth > placed["head"].Depth
            where OnFace(Seen(new(0, point.Y), placed[point.Child], placed["head"]))
            select $"{Content.Figure.StanceOf(frame.Key)} {point.Child}";
        // Distinct names each stance and child once, although many frames of one animation may
        // fail.
        Assert.True(!faults.Any(), string.Join(", ", faults.Distinct()));
    }

    /// <summary>
    /// Carries a point from the grid of one child to that of another. The left matrix of the
    /// product applies first: out of "on" into the figure, then through the inverse into "from". A
    /// matrix without an inverse, such as one scaled to nothing, throws with the child's name.
    /// </summary>
    static Vector2 Seen(Vector2 point, Placed on, Placed from) =>
        Matrix3x2.Invert(from.Matrix, out var inverse) ? Vector2.Transform(point, on.Matrix * inverse) : throw new ArgumentException(from.Name);

    [Fact]
    public void Every_stance_that_players_can_choose_is_its_own_and_every_animation_moves()
    {
        // The matrices of all children, in their order, written as one string, so two frames look
        // alike only if every child is placed alike.
        static string Look(int frame) => string.Join(' ', Rig.Frames[frame].Select(p => p.Matrix));
        Assert.Distinct(Enumerable.Range(1, 264).Select(Look));

        // The range covers 287 to 2839. GroupBy keeps the frames of each stance in their order,
        // which First, ElementAt and Travel rely on.
        var animations = Enumerable.Range(287, 2840 - 287).GroupBy(Content.Figure.StanceOf).ToArray();
        // Two animations may begin alike as long as their third frames differ. ElementAt throws
        // for an animation of fewer than three frames.
        Assert.Distinct(animations.Select(frames => Look(frames.First()) + Look(frames.ElementAt(2))));

        // those of a few steps only tremble
        Vector2 Tip(int frame, string child) => Vector2.Transform(new(0, child == "head" ? -90 : 35), Rig.Frames[frame].First(p => p.Name == child).Matrix);
        // The farthest that one of the five tips gets from its place in the first frame. It is a
        // distance and not the length of the path, so a swing out and back counts by its far
        // point.
        float Travel(int[] frames) => ((string[])["head", "handx", "backhand", "foot", "backfoot"])
            .Max(child => frames.Max(frame => Vector2.Distance(Tip(frame, child), Tip(frames[0], child))));
        // Animations of eight frames or fewer are exempt; in the longer ones at least one tip has
        // to get 14 units away.
        Assert.Empty(animations.Where(frames => frames.Count() > 8 && Travel([.. frames]) < 14).Select(frames => frames.Key));
    }

    [Fact]
    public void A_cup_stays_level_in_every_still()
    {
        const int Teacup = 27;
        for (int still = 1; still <= Content.Figure.Stills; still++)
        {
            var held = Rig.Frames[still].First(p => p.Name == "weapon");
            // The cup's place within the weapon clip applies first, then that of the weapon in the
            // still, so a turn in the one can make up for a turn in the other.
            var cup = ((Clip)held.Thing).Frames[Teacup].First().Matrix * held.Matrix;
            // M11 and M12 show where the cup's horizontal axis points. With 1 and 0.1 it leans by
            // about 5.7 degrees, which still passes.
            Assert.InRange(float.RadiansToDegrees(MathF.Atan2(cup.M12, cup.M11)), -6, 6);
        }
    }

    [Fact]
    public void A_suitcase_stands_on_the_ground_beside_whoever_sits_there()
    {
        const int Suitcase = 166;
        var box = Content.Figure.Shared.Find($"weapon/{Suitcase}")!.Bounds;
        Assert.All(Enumerable.Range(1, Content.Figure.Stills), still =>
        {
            var held = Rig.Frames[still].First(p => p.Name == "weapon");
            var place = ((Clip)held.Thing).Frames[Suitcase].First().Matrix * held.Matrix;
            // Y grows downwards and the ground is at 0, so the middle of the suitcase's lower edge
            // may sink at most 5 below it. The far limit of -400 lets stills pass that hold it up
            // in the air.
            Assert.InRange(Vector2.Transform(new(box.MidX, box.Bottom), place).Y, -400, 5);
        });
    }

    [Theory]
    [InlineData(27, false)]    // a sword
    [InlineData(7, true)]      // an apron
    public void What_hangs_from_a_belt_bends_over_a_lap_if_it_is_cloth(int belt, bool bends)
    {
        // Follows the belt from the still through its clip's first frame to the nested clip of
        // styles, and returns the frame of the wanted belt there.
        Frame Worn(int still)
        {
            var waist = (Clip)Rig.Frames[still].First(p => p.Name == "belt").Thing;
            return ((Clip)waist[1].First(p => p.Name == "belt").Thing)[belt];
        }
        // Still 1 is the measure: a belt bends if at least one still holds another frame for it
        // than still 1 does.
        Assert.Equal(bends, Enumerable.Range(1, Content.Figure.Stills).Any(still => Worn(still) != Worn(1)));
    }

    [Fact]
    public void The_line_along_a_hem_has_no_gaps_where_the_cloth_folds_over_a_lap()
    {
        var lap = Drape.All.Single(drape => drape.Name == "lap");
        var lines = lap.Bend(Content.Figure.Shared.Find("shirt/16-belt")!)["gchContour"];
        // Measures the line's thickness in one column by testing 80 heights from 10 to 17.9. Each
        // hit counts 0.1, so 23 hits make 2.3; a column with fewer than ten hits would be a gap.
        double Width(int x) => 0.1 * Enumerable.Range(100, 80).Count(y => lines.Contains(x, 0.1f * y));
        Assert.All(Enumerable.Range(-25, 40), x => Assert.InRange(Width(x), 1, 9));
    }

    [Theory]
    [InlineData("belt/7", "c3")]           // the bow of an apron
    [InlineData("shirt/99-belt", "c1")]    // a striped bumblebee
    public void What_is_wide_at_the_waist_is_not_torn_there_on_a_lap(string part, string cloth)
    {
        const double Waist = -14;
        var bent = Drape.All.Single(drape => drape.Name == "lap").Bend(Content.Figure.Shared.Find(part)!)[cloth]!;
        // Cuts a strip 0.2 high out of the bent cloth, whose bounds give the left and right edges
        // at that height.
        SKRect Slice(double y) => Pencil.Meet(bent, Pencil.Box(-50, y, 100, 0.2)).TightBounds;
        // One strip lies just above the waist, at -15, the other just below, at -12. Cloth torn at
        // the fold would make an edge jump by more than the one unit allowed.
        var (above, below) = (Slice(Waist - 1), Slice(Waist + 2));
        Assert.Equal(above.Left, below.Left, 1f);
        Assert.Equal(above.Right, below.Right, 1f);
    }

    [Theory]
    [InlineData("kneel")]
    [InlineData("floor")]
    [InlineData("sit")]
    public void The_longest_hair_ends_on_the_ground(string still)
    {
        // Stances count from 1. A name that is not in the list would give 0.
        int stance = Content.Figure.Shared.StillNames.IndexOf(still) + 1;
        // Holds only what is painted below the figure: the origin lies 16 above the bitmap's top
        // edge, so the first row shows what is 16 under the ground.
        using var below = new SKBitmap(400, 100);
        using (var canvas = new SKCanvas(below))
        {
            // the shadow, and locks that lie before the figure, reach a little lower than its origin
            canvas.Translate(200, -16);
            new Dressed(Cast.Girl.With("backhair 29, ponytail 28"), stance).Draw(Rig).Paint(canvas);
        }
        // Faint pixels, up to an alpha of 60, are let through; anything more solid is hair that
        // sinks into the ground.
        Assert.DoesNotContain(below.Pixels, pixel => pixel.Alpha > 60);
    }

    [Fact]
    public void The_ties_of_ponytails_stay_on_the_head_however_the_hair_swings()
    {
        Vector2 skull = new(0, -56), tie = new(66, -96);
        // Only the distance from the skull's middle is held, not the direction, so the hair may
        // swing around the head. At rest it is the length of (66, -40), about 77.2, and it may
        // become 74.2 to 80.2.
        foreach (var frame in Rig.Frames.Where(frame => frame.Key < 2840).Select(frame => frame.Value.ToDictionary(p => p.Name)))
            Assert.InRange((Seen(tie, frame["backhair"], frame["head"]) - skull).Length() - (tie - skull).Length(), -3, 3);
    }

    [Fact]
    public void At_rest_the_figure_fits_beside_an_open_panel()
    {
        using var bitmap = new SKBitmap(400, 400);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(200, 380);
            new Dressed(Cast.Girl.With("backhair 0, ahoge 0")).Draw(Rig).Paint(canvas);
        }
        // Gives each solid pixel relative to the figure's origin, which was painted at (200, 380);
        // what is above the ground has a negative Y. If nothing was painted, Min throws.
        var seen = from x in Enumerable.Range(0, 400) from y in Enumerable.Range(0, 400) where bitmap.GetPixel(x, y).Alpha > 60 select (X: x - 200, Y: y - 380);
        // Each limit has two sides, so a figure that shrinks or moves fails just like one that
        // grows into the panel.
        Assert.InRange(seen.Min(p => p.X), -100, -50);
        Assert.InRange(seen.Max(p => p.X), 50, 80);
        Assert.InRange(seen.Min(p => p.Y), -305, -250);
    }

    /// <summary>
    /// The second value names the classes that together show one style, painted in the order given,
    /// so later ones cover earlier ones.
    /// </summary>
    [Theory]
    [InlineData("fronthair", "fronthair_3273")]
    [InlineData("rearhair", "rearhair_2678")]
    [InlineData("backhair", "backlowerhair_263")]
    [InlineData("ponytail", "ponytail_15")]
    [InlineData("ahoge", "ahoge_4409")]
    [InlineData("eyes", "eyesall_2343")]
    [InlineData("pupil", "pupils_2348")]
    [InlineData("eyebrows", "eyebrowss_4329")]
    [InlineData("mouth", "expressionmouths_2228")]
    [InlineData("glasses", "glasses_2594")]
    [InlineData("accessory", "accessory_2237")]
    [InlineData("hat", "hat_4515")]
    [InlineData("other", "otherhat_4343")]
    [InlineData("shirt", "bodyshirt_1572 shirtbelt_1845")]
    [InlineData("sleeves", "shoudlersleeves_780 sleevehand_2149")]
    [InlineData("pants", "pantspelvis_1569 thigh_1335 pantsleg_1392")]
    [InlineData("belt", "beltbelt_1719")]
    [InlineData("glove", "glovehand_2098")]
    [InlineData("shoe", "shoe_1460")]
    [InlineData("cape", "cape_527")]
    [InlineData("scarf", "scarf_1975")]
    [InlineData("wings", "wing_727")]
    [InlineData("tail", "tail_599")]
    [InlineData("weapon", "weapon_981")]
    [InlineData("shield", "shield_1924")]
    public void No_two_styles_look_the_same(string category, string limbs)
    {
        // From the hash of a picture to the first style that gave it.
        Dictionary<ulong, int> seen = [];
        using var bitmap = new SKBitmap(200, 200);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(100, 100);
        // At this scale the 200 pixels show about 285 units, with the drawing's origin in the
        // middle.
        canvas.Scale(0.7f);
        foreach (int frame in Wardrobe.Frames(category))
        {
            // One bitmap serves all styles, so the last one has to be wiped away or it would show
            // through in the next.
            canvas.Clear();
            foreach (string limb in limbs.Split(' ')) Dressed.Plain(classes.Value[limb], frame).Paint(canvas);
            Assert.True(bitmap.GetPixelSpan().ContainsAnyExcept((byte)0), $"{category} {frame} shows nothing");

            ulong look = XxHash3.HashToUInt64(bitmap.GetPixelSpan());
            // TryAdd runs before the message is put together, so seen[look] can be read there even
            // when the look is new.
            Assert.True(seen.TryAdd(look, frame), $"{category} {frame} looks like {seen[look]}");
        }
    }

    [Theory]
    [InlineData("mouth", "expressionmouths_2228", 64, 48)]
    [InlineData("pupil", "pupils_2348", 24, 30)]
    public void Small_features_can_be_told_apart_on_the_home_screen(string category, string @class, int width, int height)
    {
        const float HomeScale = 1.2f;
        const double LeastPart = 0.2;    // of what the larger of two covers
        const int Pixel = 4;

        int[] frames = [.. Wardrobe.Frames(category)];
        byte[] blank = Draw(null);
        byte[][] shown = [.. frames.Select(frame => Draw(frame))];
        // How much ink a drawing has, measured as its difference from the white card.
        double[] covered = [.. shown.Select(one => Difference(one, blank))];

        // Each pair is compared once, as b stays below a. With 1000 and 600 covered, two drawings
        // count as twins if they differ by less than 200. The parallel work only reads the arrays,
        // which are complete by then.
        var twins =
            from a in Enumerable.Range(0, frames.Length).AsParallel()
            from b in Enumerable.Range(0, a)
            where Difference(shown[a], shown[b]) < LeastPart * Math.Max(covered[a], covered[b])
            select $"{frames[a]} looks like {frames[b]}";
        Assert.Empty(twins);

        // Without a frame it returns the bare white card, which the others are measured against.
        byte[] Draw(int? frame)
        {
            using var bitmap = new SKBitmap(width, height);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(SKColors.White);
            canvas.Translate(width / 2f, height / 2f);
            canvas.Scale(HomeScale);
            if (frame != null) Dressed.Plain(classes.Value[@class], frame.Value).Paint(canvas);
            return bitmap.Bytes;
        }

        // a shift by one pixel makes no difference to the eye
        double Difference(byte[] one, byte[] other) => new[] { 0, Pixel, -Pixel, width * Pixel, -width * Pixel }.Min(shift =>
        {
            int sum = 0;
            // Leaves out the first and last row, because a shift of a whole row up or down would
            // otherwise read outside the other array.
            for (int i = width * Pixel; i < one.Length - width * Pixel; i++) sum += Math.Abs(one[i] - other[i + shift]);
            return sum;
        });
    }

    [Fact]
    public void Whoever_talks_in_the_town_has_an_open_mouth() =>
        Assert.False(Content.Figure.Shared.Find($"mouth/{FigureDetails.TalkingMouth}")!["inside"].IsEmpty);

    [Fact]
    public void Ready_made_characters_hold_nothing_behind_a_V_sign_or_a_finger_but_a_page()
    {
        int[] pages = [3, 97];
        // A record's values lie in the order of its fields, so the field's index finds the value
        // in each preset.
        int Place(string attribute) => Array.FindIndex(Presets.Record, field => field.Attribute.Name == attribute);
        var (stance, weapon) = (Place("stance"), Place("weapon"));
        Assert.DoesNotContain(Presets.Numbers, number =>
        {
            var (pose, held) = (Presets.Find(number)![stance].Int, Presets.Find(number)![weapon].Int);
            // Something is held, the pose is one of the stances, the hand does not grip and the
            // thing is no page: only all four together make a fault. The held number is turned
            // into a style first, since the pages are listed by style.
            return held > 0 && pose <= Presets.LastStance && !Content.Figure.Shared.Grips(pose)
                && !pages.Contains(Content.Figure.Shared.Style("weapon", held));
        });
    }

    [Theory]
    [InlineData("other", "1 5-8", "rearhair", 22)]      // two pairs of ears
    [InlineData("other", "1 5-8", "fronthair", 220)]
    [InlineData("pants", "4", "shoes", 7)]              // stockings in sandals
    public void Ready_made_characters_wear_nothing_that_clashes(string attribute, string styles, string otherAttribute, int otherStyle)
    {
        // Turns the preset's number for an attribute into the style that is drawn. The attribute's
        // name can differ from its category's, so CategoryOf stands between them.
        static int Style(int preset, string attribute) => Content.Figure.Shared.Style(Wardrobe.CategoryOf(attribute),
            Presets.Find(preset)![Array.FindIndex(Presets.Record, field => field.Attribute.Name == attribute)].Int);

        int[] clashing = Wardrobe.Numbers(styles);
        Assert.DoesNotContain(Presets.Numbers, preset => clashing.Contains(Style(preset, attribute)) && Style(preset, otherAttribute) == otherStyle);
    }

    [Theory]
    [InlineData("eye2color")]
    [InlineData("pupil2color")]
    public void A_card_shows_the_colours_of_both_eyes(string second)
    {
        // ToArray makes a copy, so the change below does not reach the preset that Find hands out.
        var changed = Presets.Find(2)!.ToArray();
        changed[Array.FindIndex(Presets.Record, field => field.Attribute.Name == second)] = 28;
        // Relies on preset 2 having some other colour than 28 in that field; otherwise the two
        // cards would be equal.
        Assert.NotEqual(Card(Presets.Find(2)!), Card(changed));

        static byte[] Card(Player.Value[] preset)
        {
            using var bitmap = new SKBitmap(200, 300);
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(100, 300);
            PresetFigure.Draw(preset).Figure.Paint(canvas);
            return bitmap.Bytes;
        }
    }

    [Fact]
    public void The_lines_of_a_hem_lie_above_its_cloth()
    {
        // The contour has to be placed last in each frame; cloth placed after it would cover the
        // line.
        foreach (var (number, frame) in classes.Value["shirtbelt_1845"].Frames)
            Assert.Equal((number, "gchContour"), (number, frame.Last().Name));
    }

    [Theory]
    [InlineData("handx=fisty", "No hand is fisty")]
    [InlineData("hipp", "No pose is called hipp")]
    public void A_slip_in_a_pose_is_told(string slip, string fault)
    {
        // The text is a valid pose but for the slip at its end, so the error can only come from
        // that.
        var e = Assert.Throws<FormatException>(() => new Poses($"[stills]\nrest: body 3 {slip}"));
        Assert.StartsWith(fault, e.Message);
    }

    /// <summary>
    /// The first case is a square of 100 less the quarter of 25 that the other covers. The second
    /// is a rhombus of 2 * 5 * 7 = 70 less one of 2 * 4 * 6 = 48, which leaves a thin ring of 22.
    /// </summary>
    [Theory]
    [InlineData("0,0! 10,0! 10,10! 0,10!", "5,5! 15,5! 15,15! 5,15!", 75)]
    [InlineData("0,-16! 5,-9! 0,-2! -5,-9!", "0,-15! 4,-9! 0,-3! -4,-9!", 22)]    // thin all round
    public void Shapes_with_straight_edges_are_cut_exactly(string from, string what, double area)
    {
        const float Step = 0.2f;
        var rest = Pencil.Cut(Pencil.Shape(from), Pencil.Shape(what));
        // Estimates the area by testing the middles of 200 by 200 cells that cover -20 to 20 both
        // ways. Each hit stands for 0.04, so 75 takes about 1875 hits; the tolerance of a tenth is
        // for cells on the edges.
        int inside = Enumerable.Range(0, 200 * 200).Count(i => rest.Contains(-20 + (i % 200 + 0.5f) * Step, -20 + (i / 200 + 0.5f) * Step));
        Assert.InRange(inside * Step * Step, 0.9 * area, 1.1 * area);
    }
}

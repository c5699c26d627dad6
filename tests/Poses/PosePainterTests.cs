/*
 * Checks how custom poses show on figures in a running game: which bones move, whether limbs stay
 * joined, and what is left after a stance change, at rest, in the studio and in a skit. A test
 * opens its own game and assigns a pose with Give, which also saves the catalog and steps once. It
 * then compares a clip's matrix with that of its timeline, or a Shape snapshot with an earlier
 * one, so snapshots must be taken before the state changes.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PosePainterTests
{
    [Fact]
    public void A_pose_moves_its_bones_and_what_they_carry()
    {
        using var game = TestGame.AtHome();
        const string Limbs = "backfoot backhand backshoulder backthigh backweapon", Worn = "belt body cape";
        // Values of the wrong type count as absent: 1 is not true, 'much' is no number and 7 is no
        // set of values, so nothing moves. Linked, a shoulder carries handx and weapon; unlinked,
        // it turns alone. The body carries belt and cape either way, but limbs and head only when
        // linked.
        foreach (var (parts, linked, moved) in new[]
        {
            ("{}", true, ""),
            ("{'head':{'fx':1,'r':'much','sx':null},'body':7}", true, ""),
            ("{'head':{'fx':true}}", true, "backhair head"),
            ("{'shoulder':{'r':40}}", true, "handx shoulder weapon"),
            ("{'shoulder':{'r':40}}", false, "shoulder"),
            ("{'body':{'r':20}}", false, $"{Worn} scarf tail wings"),
            ("{'body':{'x':9}}", true, $"{Limbs} backhair {Worn} foot handx head scarf shield shoulder tail thigh weapon wings"),
        })
        {
            game.Give(1, parts, linked: linked);
            // The 0.06 lies just above one twentieth, so a position that was merely rounded does
            // not count as moved.
            var found = PosedFigure.ChildrenOf(game.Figure).Where(child => Bone.Find(child.name) != null && Distance(child) > 0.06);
            Assert.Equal(moved.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), found.Select(child => child.name).Order());
        }

        // positions that a script writes are cut to twentieths
        static double Distance(DisplayObject clip)
        {
            Mat now = clip.LocalMat, own = clip.TimelineMat!.Value;
            return new[] { now.a - own.a, now.b - own.b, now.x - own.x, now.y - own.y }.Max(Math.Abs);
        }
    }

    [Fact]
    public void A_bent_limb_stays_on_the_one_above_it()
    {
        using var game = TestGame.AtHome();
        foreach (int stance in (int[])[1, 12, 55, 200])
        {
            game.Give(1, "{'handx':{'r':120},'backhand':{'r':-90},'foot':{'r':70},'backfoot':{'r':170}}", stance);
            foreach (var bone in Bone.All.Where(bone => bone.Kind == Bone.Kinds.LowerLimb))
            {
                var limb = game.Figure.Clip(bone.Key);
                // The joint is found in the limb's own coordinates and has to be made global for
                // hitTestPoint. Its last argument, true, tests the drawn shape instead of the box,
                // so a gap at the bend fails even where the boxes overlap.
                var joint = limb.localToGlobal(game.Poses.Painter.JointOf(bone, limb));
                Assert.All(new[] { limb, game.Figure.Clip(bone.Parent!.Key) }, clip =>
                    Assert.True(clip.Clip("skinc").hitTestPoint(joint.x, joint.y, true), $"{clip.name} in stance {stance}"));
            }
        }
    }

    [Fact]
    public void Another_stance_ends_the_pose_and_leaves_no_trace()
    {
        using var game = TestGame.AtHome();
        foreach (int stance in (int[])[1, 29, 185])
        {
            Stand(stance);
            var plain = game.Figure.Shape();

            game.Give(1, "{'body':{'r':30},'backshoulder':{'z':9},'head':{'sx':2,'z':-20}}", stance: 7);
            // Proves that z really reordered the children. Shape lists them from the bottom on, so
            // the comparison below covers their order as well as their matrices.
            Assert.Equal("head", game.Figure.getChildAt(1).name);
            Stand(stance);
            Assert.Equal(plain, game.Figure.Shape());
            Assert.True(game.Poses.Catalog.TakeAssignment(1).IsNothing);
        }

        void Stand(int stance)
        {
            game["stance1"] = stance;
            game.Call("updatechar");
            game.Step();
        }
    }

    [Fact]
    public void A_pose_at_rest_costs_nothing_even_under_an_adjusted_cape()
    {
        using var game = TestGame.AtHome();
        var settings = MainTimeline.Current.Settings[1];
        game["cape1"] = 1;
        game.Tap("rightbar.bodybt");    // at home, the banner and the frame rate change by themselves
        game.Give(1, "{'body':{'r':15},'handx':{'r':50,'z':-9}}");
        var unadjusted = game.Figure.Clip("cape").LocalMat;
        settings.Set(SettingKey.Adjust("cape")!, Side.Both, Adjustment.Neutral with { X = 20 });
        game.Step(60);

        // 20 along the leaning body
        Assert.Equal(unadjusted.y + 20 * Math.Sin(double.DegreesToRadians(15)), game.Figure.Clip("cape").y, 0.3);

        // At rest a step may only resume: 120 steps add exactly 120 resumes, with no stage change
        // and no counted miss.
        var (changes, misses, resumes) = (Stage.Changes, Misses(), Audit()["resumes"].Number);
        game.Step(120);
        Assert.Equal((changes, misses, resumes + 120), (Stage.Changes, Misses(), Audit()["resumes"].Number));

        // Fetched before measuring, because the Poses property does its lookup anew on every use
        // and could allocate.
        var poses = game.Poses;
        long start = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) poses.Tick();
        Assert.Equal(start, GC.GetAllocatedBytesForCurrentThread());

        // Writes into the assigned pose directly, without Assign or Save, so the next step has to
        // notice the new value itself.
        var values = game.Poses.Catalog.Assigned(1)!.Value[Bone.Find("handx")!]!.Value;
        values[BoneAxis.Rotation] = 60;
        game.Step();
        Assert.Equal(("handx", "r"), (Audit()["node"].Text, Audit()["field"].Text));

        Value Audit() => game["custombox.releasePoseAudit"];
        double Misses() => Enumerable.Range(0, 9).Sum(reason => Audit()[$"miss{reason}"].Number);
    }

    [Fact]
    public void In_the_studio_a_pose_is_picked_and_takes_the_bubble_along()
    {
        using var game = TestGame.AtHome();
        // Slot 9 is not the character checked below, so the pose found on character 3 must come
        // from the taps.
        game.Give(9, "{'head':{'x':60,'y':-30}}", stance: 5);
        game.Tap("bottombar.studiobt");
        game.StepUntil(() => game["mapx"] == Map.Studio);
        game.Step(30);
        game.Tap("botx.bt3");
        game["pagepose"] = 23;
        game.Tap("botx.poser.posebt");
        game.Tap("posesgo.posebt1");

        var figure = game["char3.char"].As<MovieClip>()!;
        Assert.Equal((5, "p1"), (figure.currentFrame, game.Poses.Catalog.Assigned(3)?.Id));
        Assert.False(figure.Clip("head").IsAsItsTimelineSays());

        var posed = figure.Shape();
        game.Call("updatescenechars");
        game.Step();
        Assert.Equal(posed, figure.Shape());
    }

    [Fact]
    public void In_a_skit_a_line_looks_the_same_before_and_after_one_without_the_pose()
    {
        using var game = SkitGame.Open();
        game.Give(2, "{'head':{'x':60,'y':30}}", stance: 5);
        foreach (var (line, stance) in new[] { (1, 5), (2, 5), (3, 8), (4, 5) }) game.SetLine(line, $"char2=2 chat2=Hi emote2=3 pose2={stance}");
        game.Edit("testbt");

        var figure = game["chars.char2.char"].As<MovieClip>()!;
        var posed = figure.Shape();
        foreach (bool own in (bool[])[true, false, true])
        {
            game.NextLine();
            Assert.Equal((own, !own), (figure.Shape().SequenceEqual(posed), figure.Clip("head").IsAsItsTimelineSays()));
        }
    }
}

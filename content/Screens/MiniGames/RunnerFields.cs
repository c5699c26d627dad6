/*
 * Builds two games in which a figure runs along the ground beneath falling things: Catching, with
 * cupcakes to collect, and Ducks, with ducks to avoid. Runner makes one clip with a standing loop,
 * a running loop and the dash pose after them, and labels mark where to jump to. Each field places
 * the tap marker, the runner, a fixed stock of falling things waiting above the stage, and last an
 * area over the whole stage that takes the taps. Moving things and testing for hits is left to
 * whoever plays the clips.
 */
using SkiaSharp;
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>The two games in which things fall on somebody who runs to where the player taps.</summary>
static class RunnerFields
{
    /// <summary>
    /// The height of the runner's feet, and the height at which falling things wait out of sight.
    /// </summary>
    const float Ground = 478, Above = -140;

    /// <summary>A figure that stands until frame <paramref name="run"/>, and runs from there on. A loop's last frame is never seen.</summary>
    static Clip Runner(string @class, Puppet puppet, int frames, int run, int lastRun, params (string, int)[] more) => Animate(@class, frames,
        frame => puppet.In(
            frame < run ? Puppet.Moment("idle", (frame - 1.0) / (run - 2) % 1)
            : frame <= lastRun ? Puppet.Moment("run", (frame - run) / (double)(lastRun - run) % 1)
            : Dash),
        [("still", 1), ("run", run), .. more]);

    static Pose Dash
    {
        get
        {
            // Starts from the first moment of the run and overwrites three values, so the other
            // joints keep the running pose.
            var pose = Puppet.Moment("run", 0);
            (pose.Angles["body"], pose.Angles["head"], pose.Angles["lift"]) = (-38, 22, 26);
            return pose;
        }
    }

    /// <summary>It plays once by itself when it is placed, so it waits out of sight for the first tap.</summary>
    static readonly Placed marker = Named("marker", MakeMarker(), Parked, Ground);

    static Clip MakeMarker()
    {
        Placed ring = Disc(0, 0, 34, White, 9) + Disc(0, 0, 34, Rose, 4);
        return Animate("marker_5228", 15, frame =>
        {
            // The ring grows from 0.4 to 1.2 of its size and is drawn a third as high as wide, so
            // it seems to lie on the ground. It has faded out by frame 15, so nothing is left when
            // the clip ends.
            float size = 0.4f + 0.8f * Ease(Progress(frame, 1, 15));
            return [ring.At(0, 0, size, size / 3).Faded(1 - Progress(frame, 8, 15))];
        });
    }

    // ---- catching ------------------------------------------------------------------------------------------

    static readonly Outfit catcher = Puppet.Of("Juno");

    /// <summary>
    /// All twelve cupcakes place this one clip. The hit box lies beside the picture's clip, not in
    /// it, so changes to the picture leave it alone.
    /// </summary>
    static readonly Clip treat = new("nuggets_5243")
    {
        [1] = [Named("nugget", new Clip("nugugeiie_5244") { [1] = [Sketch("cupcake", 54)] }), HitBox("hitbox", 0, 0, 44, 44)],
    };

    /// <summary>
    /// The runner is nested under the same name twice: the outer clip stands on the ground and
    /// carries the hit box, the inner one holds the poses. The box is therefore the same in every
    /// pose. At 84 wide it is much broader than the dodger's 36, so a near catch still counts.
    /// </summary>
    public static readonly GameArt Catching = new(
        "Cupcake Catch",
        "Tap where you want to run, and catch the cupcakes.\nThey fall faster and faster.\nEach one that you drop costs a life.",
        Backdrop("park"),
        Drawing.Stack(
            Puppet.Still(catcher, "run", 0.78f).At(-45, 140),
            Sketch("cupcake", 84).Turned(14).At(100, -10), Sketch("cupcake", 66).Turned(-20).At(140, -100)),
        [
            Named("bgb", new Clip(Named("sunx", new Clip(Rays(70, 12, SKColor.Parse("#C8FFF6C8"))), 560, 96, 3))),
            Hint("Tap to run. Catch them all!"),
            marker,
            Named("quib", new Clip(
                Named("quib", Runner("quibcatch_5231", new(catcher, 0.48f, "run", "quibxhaad_5239"), frames: 53, run: 26, lastRun: 38)),
                HitBox("hitbox", 0, -85, 84, 130)), 425, Ground),
            .. Each(12, n => Named($"nugget{n}", treat, 0, Above)),
            WholeStage("box"),
        ]);

    // ---- ducks ---------------------------------------------------------------------------------------------

    static readonly Outfit dodger = Puppet.Of("Teo");
    static readonly Clip duck = new(Named("duckx", new Clip(Gifts.Draw("Rubber Duck").At(0, 0, 0.6f))), HitBox("hitbox", 0, 0, 30, 30));

    /// <summary>
    /// The dash label must be the frame after lastRun, here 43, because Runner shows the dash pose
    /// from there on. A duck's x is 30 plus the remainder: duck 1 gets 307, duck 2 gets 584 and
    /// duck 3 gets 71. As 277 and 790 share no factor, all 18 places differ, and they stay between
    /// 30 and 819.
    /// </summary>
    public static readonly GameArt Ducks = new(
        "Duck Shower",
        "Tap where you want to run, and dodge the ducks.\nEach duck is a point, but a hit costs a life.\nTap twice to dash: nothing can hit you then.",
        Backdrop("bathroom"),
        Drawing.Stack(
            Puppet.Still(dodger.With("eyes 39, mouth 6"), "run", 0.78f).At(15, 140),
            Gifts.Draw("Rubber Duck").Turned(-24).At(-125, -60, 0.9f),
            Gifts.Draw("Rubber Duck").Turned(30).At(135, -85, 0.7f),
            Gifts.Draw("Rubber Duck").Turned(150).At(140, 50, 0.6f)),
        [
            Hint("Tap to run, tap twice to dash. Dodge the ducks!"),
            marker,
            Named("tobren", new Clip(
                Named("tobren", Runner("oszoduckmas_5248", new(dodger, 0.4f, "run", "tobrenhead_5257"),
                    frames: 45, run: 30, lastRun: 42, ("dash", 43))),
                HitBox("hitbox", 0, -70, 36, 80)), 425, Ground),

            // strewn over the stage, but the first ones spare its middle
            .. Each(18, n => Named($"duckx{n}", duck, 30 + n * 277 % 790, Above)),
            WholeStage("box"),
        ]);
}

using SkiaSharp;
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>The two games that are played by holding the stage. Their code sets places, and the boxes here must suit them.</summary>
static class HoldFields
{
    // ---- moons ---------------------------------------------------------------------------------------------

    static readonly Outfit flyer = Puppet.Of("Pip").With("wings 3 9afff6 ffffff");

    static Drawing GoodMoon(float size) => Glow(size * 1.7f, size * 1.7f, SKColor.Parse("#70FFF3B0")) + Sketch("good moon", size);

    static Clip MakeMoon()
    {
        Placed good = GoodMoon(54), bad = Sketch("bad moon", 56);
        return Animate("starrsahh_5284", 2, frame => [good.ShownIf(frame == 1), bad.ShownIf(frame == 2), HitBox("hitbox", 0, 0, 36, 36)]);
    }

    static readonly Clip moon = MakeMoon();

    static Drawing NightSky => Drawing.Stack(
        Patterns.Fall("#1B1B54", "#7A56B8"),
        Patterns.Strewn(70, 56, n => Sparkle(1.5f + n % 5, White.WithAlpha((byte)(70 + n % 120)))),
        Drawing.Stack(Each(9, n => Disc(106 * n - 105, 525 + n * 7 % 20, 74, SKColor.Parse("#A784DA")))),
        Drawing.Stack(Each(8, n => Disc(118 * n - 100, 548 + n * 5 % 14, 76, SKColor.Parse("#DDB4EE")))));

    public static readonly GameArt Moons = new(
        "Moon Flight",
        "Hold to rise, let go to sink.\nCollect the golden moons.\nKeep away from the red ones: each costs a life.",
        [new(NightSky, BackdropLayer.Sharp)],
        Drawing.Stack(
            Puppet.Still(flyer, "floating", 0.72f).At(-70, 145),
            GoodMoon(84).At(80, -55), Sketch("bad moon", 72).At(130, 65)),
        [
            Hint("Hold to rise. Collect gold, avoid red!"),

            // The flyer touches the floor at y 508 but not at 506, the ceiling at 103 but not at 105: else it could stick there.
            Named("vav", new Clip(
                Named("", new Puppet(flyer, 0.33f, "floating").Loop("float", 48, shadow: false), 0, 10),
                HitBox("hitbox", 0, -50, 40, 80)), 130, 280),
            Area("floorx", 0, 497, 850, 100),
            Area("ceiling", 0, -86, 850, 100),
            .. Each(25, n => Named($"moon{n}", moon, 940, 250)),
            WholeStage("viitouch"),
        ]);

    // ---- balls ---------------------------------------------------------------------------------------------

    const float BallRadius = 22, HeadTop = 430;

    static readonly Outfit swimmer = Puppet.Of("Wren");
    static readonly string[] colours = ["red", "orange", "yellow", "green", "blue", "purple"];

    static readonly Clip ball = new(
        Named("ballx", Switch("hitsfaw_5295", [.. colours.Select(colour => (Placed)Sketch($"{colour} ball", 56))])),
        HitBox("hitbox", 0, 0, 2 * BallRadius, 2 * BallRadius));

    static Drawing Waves(float top, string colour, float shift) =>
        Fill($"M{-shift} {top}{string.Concat(Each(12, _ => "q20 -9 40 0t40 0"))}V500H{-shift}Z", SKColor.Parse(colour));

    static readonly Drawing sea = Window(0, 0, 850, 500,
        Waves(338, "#F4D8F0", 10) + Waves(343, "#7F8FE0", 10)
            + Waves(384, "#6C9BE8", 40) + Waves(430, "#5BABEC", 20) + Waves(474, "#56BCEE", 55), 0);

    static Clip MakeSplash()
    {
        Placed drops = Drawing.Stack(Each(7, n => Round(-3.5f, -52, 7, 16, 3.5f, White).Turned(24 * n - 96)));
        return Animate("rwaiihte_5291", 5, frame => [drops.At(0, 0, 0.6f + 0.2f * frame).Faded(1 - Progress(frame, 2, 5))]);
    }

    /// <summary>Somebody up to the shoulders in a ring; the origin is the top of the head.</summary>
    static Drawing Swimmer(float size) => Drawing.Stack(
        Sketch("ring", 230).At(0, 160),
        Window(-150, -60, 300, 230, Puppet.Still(swimmer.With("tail 0"), "cheering", 1).At(0, 292), 0),
        Sketch("front of ring", 230).At(0, 160)).At(0, 0, size);

    public static readonly GameArt Balls = new(
        "Beach Bounce",
        "Hold and move to swim left and right.\nBounce the balls on your head, a point each time.\nEvery ball in the water costs a life.",
        Backdrop("beach"),
        Drawing.Stack(
            Swimmer(0.85f).At(-10, -45),
            Sketch("red ball", 76).At(95, -90), Sketch("blue ball", 62).Turned(40).At(-135, -55),
            Sketch("green ball", 56).Turned(80).At(150, 20)),
        [
            sea,
            Hint("Hold and move. Keep the balls out of the water!"),

            // A ball that has bounced is at y 405, and must be clear of the box there: else it would score in every step.
            Named("orlie", new Clip(
                Swimmer(0.37f).At(0, -8),
                Named("sploosh", MakeSplash(), 0, 10),
                HitBox("hitbox", 0, 20, 96, 40)), 425, HeadTop),
            .. Each(colours.Length, n => Named($"ballx{n}", ball, 425 + (n % 2 == 0 ? 1 : -1) * (n / 2 * 100), 108)),

            // each ends just where a ball is put that has met it
            Area("hitleft", 55 - BallRadius - 100, -100, 100, 800),
            Area("hitright", 796 + BallRadius, -100, 100, 800),
            Area("hittop", -100, 66 - BallRadius - 100, 1050, 100),
            WholeStage("orlietouch"),
        ]);
}

using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The pupils, which any open eye can take.</summary>
sealed partial class Eyes
{
    /// <summary>A pupil, its own middle at 0,0.</summary>
    void Pupil(int frame, SKPath core, bool rays = false) => Draw($"pupil/{frame}",
    [
        new("glow", Ellipse(0, 10.6, 8.6, 5), "#fffdf0", fade: Fade.Around(0, 10.6, 8.6, 5, 0.85, 0.4, 0)),
        rays ? new("rays", new[] { -38, -13, 13, 38 }.Select(a => Sized(Turned(Shape("-.8,9.6! 0,14! .8,9.6! 0,9"), -a), 0.82, 1)),
            "#ffffff", 0.45) : null,
        new("c1", core),
        Layer.Group("c2", new("rim", Rim(core, 0.8), alpha: 0.7), new("upper", core, fade: new((0, -8), (0, 6), [0.8, 0]))),
    ]);

    void Pupils()
    {
        Pupil(1, Ellipse(0, -0.4, 5, 7.6), true); // round
        Pupil(2, Ellipse(0, 0, 7, 9.8)); // large
        Pupil(3, Sized(Star(0, -0.4, 9.4, 0.42, 4), 0.86, 1), true);
        Pupil(4, Shape("0,-10.6! 3.1,-4 3.1,3 0,9.8! -3.1,3 -3.1,-4")); // slit
        Pupil(5, Sized(Heart(0, 0.2, 1), 1.3, 1.55), true);
        Pupil(6, Cut(Ellipse(0, 0, 7, 9.6), Ellipse(0, 0.2, 4, 6))); // ring
        Pupil(7, Ellipse(0, 0, 2.6, 3.4), true); // a point
        Pupil(8, Sized(Star(0, 0, 8.6, 0.5), 0.94, 1.12)); // five-pointed
        Pupil(9, Join(Ellipse(-2.6, -2.4, 3.4, 5), Ellipse(2.6, -2.4, 3.4, 5), Shape("-6,-1! 0,10! 6,-1!"))); // long heart
        Pupil(10, Sized(Shape("3,-9 -3,-6 -5,0 -3,6 3,9! -0.6,5 -1.6,0 -0.6,-5"), 1.1), true); // crescent
        Pupil(11, Join(Ellipse(0, 0, 2.2, 9.4), Ellipse(0, 0, 6.6, 2.4)), true); // cross of light
        Pupil(12, Join(new[] { 0, 72, 144, 216, 288 }.Select(a => Turned(Ellipse(0, -4.4, 2.8, 3.8), a)))); // flower
        Pupil(13, Sized(Star(0, 0, 9, 0.7, 8), 0.86, 1)); // gear
        Pupil(14, Shape("-7,0! -3,-2.6 3,-2.6 7,0! 3,2.6 -3,2.6")); // lying slit
        Pupil(15, Cut(Ellipse(0, 0, 6.6, 9), Ellipse(0, 0, 4.8, 7), Box(-1, -12, 2, 24))); // broken ring
        Pupil(16, Join(Cut(Ellipse(0, 0, 6.8, 9.4), Ellipse(0, 0, 5, 7.4)), Ellipse(0, 0, 2.4, 3.4)), true); // target
        Pupil(17, Shape("0,-9! 2.4,-4 5.6,0! 2.4,4 0,9! -2.4,4 -5.6,0! -2.4,-4")); // diamond
        // clover
        Pupil(18,
            Join(Ellipse(0, -3.4, 3.4, 4), Ellipse(-3.6, 2.4, 3.2, 3.8), Ellipse(3.6, 2.4, 3.2, 3.8), Shape("-1,2! 1,2! 2,9! -2,9!")));
        Pupil(19, Ribbon("0,0,1 2.6,-2.4,1 0,-5,1 -4,-2.4,1.1 -4,3.6,1.1 1,6.6,1.1 6,3,1"), true); // spiral
        Pupil(20, Shape("-5.4,-8! -1.8,-3 0,-7! 1.8,-3 5.4,-8! 4.6,6! 0,9 -4.6,6!")); // crown
    }
}

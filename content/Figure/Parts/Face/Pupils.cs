/*
 * Enters the pupils as pupil/1, pupil/2 and so on, the number in the call being the name, so
 * entries may be reordered and numbers skipped. Each is one path about 0,0, to which Pupil adds a
 * soft glow below, a rim, a shade over the upper half and, if asked, four pale rays. The path must
 * stay centred, because an eye gives just a place and a scale for it. Most are taller than wide,
 * about 7 by 9.6 in radius, to suit the upright irises.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The pupils, which any open eye can take.</summary>
sealed partial class Eyes
{
    /// <summary>A pupil, its own middle at 0,0.</summary>
    void Pupil(int frame, SKPath core, bool rays = false) => Add($"pupil/{frame}",
    [
        new("glow", Ellipse(0, 10.6, 8.6, 5), "#fffdf0", fade: Fade.Around(0, 10.6, 8.6, 5, 0.85, 0.4, 0)),
        rays ? new("rays", new[] { -38, -13, 13, 38 }.Select(a => Sized(Turned(Shape("-.8,9.6! 0,14! .8,9.6! 0,9"), -a), 0.82, 1)),
            "#ffffff", 0.45) : null,
        new("c1", core),
        Layer.Group("c2", new("rim", Rim(core, 0.8), alpha: 0.7), new("upper", core, fade: new((0, -8), (0, 6), [0.8, 0]))),
    ]);

    /// <summary>
    /// Shapes are mainly built by three means: Join adds, Cut takes later shapes out of the first,
    /// and Sized stretches sideways and downward by separate factors. Passing true adds the rays.
    /// </summary>
    void Pupils()
    {
        Pupil(1, Ellipse(0, -0.4, 5, 7.6), true); // round
        Pupil(2, Ellipse(0, 0, 7, 9.8)); // large
        // Four points with an inner radius of 0.42 of the outer, then narrowed to 0.86 of its
        // width.
        Pupil(3, Sized(Star(0, -0.4, 9.4, 0.42, 4), 0.86, 1), true);
        Pupil(4, Shape("0,-10.6! 3.1,-4 3.1,3 0,9.8! -3.1,3 -3.1,-4")); // slit
        Pupil(5, Sized(Heart(0, 0.2, 1), 1.3, 1.55), true);
        Pupil(6, Cut(Ellipse(0, 0, 7, 9.6), Ellipse(0, 0.2, 4, 6))); // ring
        Pupil(7, Ellipse(0, 0, 2.6, 3.4), true); // a point
        Pupil(8, Sized(Star(0, 0, 8.6, 0.5), 0.94, 1.12)); // five-pointed
        Pupil(9, Join(Ellipse(-2.6, -2.4, 3.4, 5), Ellipse(2.6, -2.4, 3.4, 5), Shape("-6,-1! 0,10! 6,-1!"))); // long heart
        Pupil(10, Sized(Shape("3,-9 -3,-6 -5,0 -3,6 3,9! -0.6,5 -1.6,0 -0.6,-5"), 1.1), true); // crescent
        // Two thin ellipses make the cross, and the middle is cut from them together, so four
        // separate beams remain.
        Pupil(11, Cut(Join(Ellipse(0, 0, 2.4, 10), Ellipse(0, 0, 7, 2.6)), Ellipse(0, 0, 2.8, 3.4)), true); // cross of light
        Pupil(12, Join(new[] { 0, 72, 144, 216, 288 }.Select(a => Turned(Ellipse(0, -4.4, 2.8, 3.8), a)))); // flower
        Pupil(13, Sized(Star(0, 0, 9, 0.7, 8), 0.86, 1)); // gear
        Pupil(14, Shape("-7,0! -3,-2.6 3,-2.6 7,0! 3,2.6 -3,2.6")); // lying slit
        // The box is 2 wide and runs from y -12 to 12, beyond the ring's 9, so it parts the ring
        // both above and below.
        Pupil(15, Cut(Ellipse(0, 0, 6.6, 9), Ellipse(0, 0, 4.8, 7), Box(-1, -12, 2, 24))); // broken ring
        Pupil(16, Join(Cut(Ellipse(0, 0, 6.8, 9.4), Ellipse(0, 0, 5, 7.4)), Ellipse(0, 0, 2.4, 3.4)), true); // target
        Pupil(17, Shape("0,-10! 7,0! 0,10! -7,0!")); // diamond
        // clover
        Pupil(18,
            Join(Ellipse(0, -3.4, 3.4, 4), Ellipse(-3.6, 2.4, 3.2, 3.8), Ellipse(3.6, 2.4, 3.2, 3.8), Shape("-1,2! 1,2! 2,9! -2,9!")));
        Pupil(19, Ribbon("0,0,1 2.6,-2.4,1 0,-5,1 -4,-2.4,1.1 -4,3.6,1.1 1,6.6,1.1 6,3,1"), true); // spiral
        Pupil(20, Shape("-5.4,-8! -1.8,-3! 0,-7! 1.8,-3! 5.4,-8! 4.6,6! 0,9 -4.6,6!")); // crown

        // bold shapes, since a pupil is hardly larger than a letter
        Pupil(21, Join(Ribbon("-5,-7.4,1.9 5,7.4,1.9"), Ribbon("5,-7.4,1.9 -5,7.4,1.9"))); // crossed out
        Pupil(22, Cut(Sized(Emblem(5, 0, 0, 7.8), 0.92, 1.1), Ellipse(-2.7, 0.4, 1.1, 2), Ellipse(2.7, 0.4, 1.1, 2))); // cat
        // One heart is set on the diagonal first; Around then repeats it in quarter turns, so the
        // leaves lie between the axes and not on them.
        Pupil(24, Sized(Join(Around(4, Turned(Heart(0, -5.9, 0.86), 45))), 0.92, 1.14)); // four leaves
        Pupil(27, Join([Ellipse(0, 0, 3, 3.8), .. Around(8, Shape("-1.7,-5.4! 1.7,-5.4! 0,-9.8!"))])); // sun
        Pupil(30, Cut(Box(-6.8, -8.6, 13.6, 17.2), Box(-3, -4.2, 6, 8.4))); // frame
        Pupil(31, Join([Shape("0,-.6 5.4,5 4,9 0,7.8 -4,9 -5.4,5"),
            .. new[] { (-6, -1.4), (-2.4, -6.4), (2.4, -6.4), (6, -1.4) }.Select(toe => Ellipse(toe.Item1, toe.Item2, 1.9, 2.7))])); // paw
        // planet
        Pupil(32, Join(Cut(Ellipse(0, 0, 4.8, 6), Ribbon("-9,4.6,2 0,.8,2 9,-4.6,2")), Ribbon("-7.6,4,.8 0,.8,1.1 7.6,-4,.8")));
        Pupil(33, Join(Box(-2.4, -9.4, 4.8, 18.8), Box(-6.6, -2.8, 13.2, 5.6))); // plus
        // skull
        Pupil(34, Cut(Join(Ellipse(0, -2, 7.2, 7.6), Box(-3.8, 3, 7.6, 6.4)), Ellipse(-2.9, -0.6, 1.9, 2.4),
            Ellipse(2.9, -0.6, 1.9, 2.4)));
        // The waist keeps 2 units of width, from -1 to 1, so the halves stay joined.
        Pupil(35, Shape("-6.6,-9! 6.6,-9! 1,0! 6.6,9! -6.6,9! -1,0!")); // hourglass
        // Both bars are longer than the box they cut, which leaves four separate panes with no
        // sliver at the edge.
        Pupil(36, Cut(Box(-6.6, -8.4, 13.2, 16.8), Box(-1, -9, 2, 18), Box(-7, -1, 14, 2))); // window
        // Each turn draws a full bar with a small chevron at either end, so three turns of 60
        // degrees make six arms out of nine ribbons.
        Pupil(37, Join(new[] { 0, 60, 120 }.SelectMany(a => new[] { Ribbon("0,-9.4,.9 0,9.4,.9"), Ribbon("-3,-8.4,.7 0,-5,.7! 3,-8.4,.7"),
            Ribbon("-3,8.4,.7 0,5,.7! 3,8.4,.7") }.Select(arm => Turned(arm, a))))); // snowflake
        // a ring of dots
        Pupil(38, Join([Ellipse(0, 0, 2.2, 3), .. Enumerable.Range(0, 6).Select(i => Turned(Ellipse(0, -7.2, 1.9, 1.9), i * 60))]));
        // A height factor of -1 turns the heart upside down, and the triangle gives it a stem.
        Pupil(40, Join(Sized(Heart(0, 0, 1.3), 1, -1), Shape("0,0! 4,9.6! -4,9.6!"))); // spade
        Pupil(42, Cut(Sized(Star(0, 0, 10, 0.72, 8), 0.86, 1), Ellipse(0, 0, 3.2, 3.8))); // cog
        Pupil(43, Shape("-7.4,-7.6! 7.4,-7.6! 0,10!"), true); // wedge
        // The box takes away all above y 0, leaving the lower half.
        Pupil(44, Cut(Ellipse(0, 0, 7, 9.6), Box(-8, -10, 16, 10)), true); // half
        Pupil(46, Join(Ellipse(-3.8, 0, 1.9, 8.6), Ellipse(3.8, 0, 1.9, 8.6))); // two slits
        // waves
        Pupil(47, Join(new[] { -4.4, 4.4 }.Select(y => Ribbon($"-6.6,{y + 1.6},1.5 -2.4,{y - 1.6},1.6 2.4,{y + 1.6},1.6 6.6,{y - 1.6},1.5"))));
        // Both stars are stretched by the same factors, so the hole keeps the shape of the outer
        // star.
        Pupil(48, Cut(Sized(Star(0, 0, 10.4, 0.5), 0.86, 1.06), Sized(Star(0, 0, 5, 0.5), 0.86, 1.06))); // a star with a star in it
        Pupil(49, Join(Cut(Ellipse(0, -4.8, 4.6), Ellipse(0, -4.8, 2)), Cut(Ellipse(0, 4.8, 4.6), Ellipse(0, 4.8, 2)))); // two rings
        // fir
        Pupil(50, Join(Shape("0,-10.4! 4.6,-3! -4.6,-3!"), Shape("0,-6! 6,2! -6,2!"), Shape("0,-1! 7,7! -7,7!"), Box(-1.4, 6, 2.8, 4)));
        Pupil(51, Join(Ellipse(0, -4, 4.6, 5), Shape("-1.8,-2! 1.8,-2! 5,9.4! -5,9.4!"))); // keyhole
        // Ring, shank, crossbar and flukes overlap slightly: the shank starts at y -5.4, inside
        // the ring, which ends at -4.8. Without that the parts would come apart.
        Pupil(52, Join(Cut(Ellipse(0, -7.4, 2.6), Ellipse(0, -7.4, 1.1)), Box(-1.1, -5.4, 2.2, 14), Box(-3.6, -3.4, 7.2, 1.9),
            Ribbon("-6.6,2,.3 -4.8,7,1.4 0,9,1.7 4.8,7,1.4 6.6,2,.3"))); // anchor
        Pupil(53, Join(new[] { -6.4, 0, 6.4 }.Select(y => Ribbon($"-5,{y},1.7 5,{y},1.7")))); // bars
        // chevrons
        Pupil(54, Join(new[] { -6, 0, 6 }.Select(y => Shape($"-6,{y - 3}! 0,{y + 0.6}! 6,{y - 3}! 6,{y - 0.2}! 0,{y + 3.4}! -6,{y - 0.2}!"))));
        Pupil(56, Join(Shape("-7,0! -5.4,-6 0,-9 5.4,-6 7,0! 0,1.4"), Shape("-2.4,0! 2.4,0! 3.2,9! -3.2,9!"))); // toadstool
        // lattice
        Pupil(57, Join(new[] { -3.2, 3.2 }.SelectMany(at => new[] { Box(at - 1.1, -9.4, 2.2, 18.8), Box(-7, at * 1.2 - 1.2, 14, 2.4) })));
        // The box removes everything left of x 0, and the dot is joined on afterwards, since it
        // would be cut away too if it came before.
        Pupil(58, Join(Cut(Ellipse(0, 0, 7, 9.6), Box(-8, -10, 8, 20)), Ellipse(-3.6, 3, 1.5, 1.9))); // half a moon and its star
        // The inner heart is less than half as large as the outer, which keeps the outline thick
        // enough to be seen at this size.
        Pupil(59, Cut(Sized(Heart(0, 0.2, 1), 1.5, 1.85), Sized(Heart(0, 0.2, 1), 0.7, 0.9))); // a heart's outline
    }
}

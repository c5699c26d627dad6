/*
 * Draws the shields the figure carries on the forearm, built up round the origin, where pieces can
 * be turned into rings of petals, rays or rivets. Describe registers the hand-drawn ones through
 * Originals, numbers the list of Bucklers into further frames and leaves one frame to Adorn. A
 * shield is a list of pieces for Cloth, the later ones lying over the earlier, so it runs from the
 * ground or rim to the emblem. Keeping to the centre matters: a turn without a given centre goes
 * about the origin.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Shields, on the forearm.</summary>
sealed partial class Shields : Category
{
    /// <summary>
    /// Frames 1 to 20 belong to Originals, 21 to Adorn and 22 to 25 to Bucklers, numbered by
    /// position in their list. A further hand-drawn shield must take a number outside these ranges.
    /// </summary>
    public override void Describe()
    {
        Originals();
        foreach (var (frame, shield) in Numbered("22-25", Bucklers.All)) Cloth($"shield/{frame}", shield, edge: 1.1);
        Adorn("shield", "21", 1.3, Adorned.Shields);
    }

    /// <summary>
    /// The order here matches the frame numbers, but they are written in the methods, so moving an
    /// entry does not renumber it.
    /// </summary>
    void Originals() => AddAll(
        StarShield, HeartShield, SpikedShield, WoodenShield, KiteShield, IceShield, TurtleShield, PawShield, MirrorShield,
        SunAndMoonShield, UmbrellaShield, RoseShield, TowerShield, ClockShield, DragonScaleShield, RecordShield, CatShield, LeafShield,
        GemShield, PotLid);

    /// <summary>
    /// The visible c3 rim is what the second disc leaves of the first, 23 - 18.4 = 4.6 wide.
    /// </summary>
    void StarShield() => Cloth("shield/1", [
        new(On: c3, Fill: Ellipse(0, 0, 23), Side: (3, 2)),
        new(Ellipse(0, 0, 18.4), Side: (3, 2.4), Shine: ["-13,-6,0 -9,-12,1.4 -2,-15,0"]),
        new(On: gold, Fill: Star(0, 0, 11, 0.48), Side: (1.6, 0.8)),
    ]);

    /// <summary>
    /// The inner outline is the outer one at about four fifths, 22 to 17.6 and 27 to 21.6, so the
    /// rim follows the heart's form. It is written out by hand, so both must be changed together.
    /// </summary>
    void HeartShield() => Cloth("shield/2", [
        new(On: c3, Fill: "0,-27! -10,-23 -21,-23! -22,0 -14,18 0,29! 14,18 22,0 21,-23! 10,-23", Side: (3, 1)),
        new("0,-21.6! -9,-18 -17,-18! -17.6,0 -11,14 0,23! 11,14 17.6,0 17,-18! 9,-18", Side: (3, 1)),
        new(On: c3, Fill: Heart(0, 0, 2.1), Side: (1.4, 0.8)),
    ]);

    /// <summary>
    /// The outline alternates eight tips about 27 from the centre with eight notches about 19 from
    /// it. The c3 disc, with a radius of 13.4, stays well inside the notches.
    /// </summary>
    void SpikedShield() => Cloth("shield/3", [
        new("0,-27! -7.6,-17.5 -19,-19! -17.5,-7.6 -27,0! -17.5,7.6 -19,19! -7.6,17.5 0,27! 7.6,17.5 19,19! 17.5,7.6 27,0! 17.5,-7.6 19,-19! 7.6,-17.5", Side: (3, 1.6)),
        new(On: c3, Fill: Ellipse(0, 0, 13.4), Side: (2.4, 2), Shine: ["-9,-4,0 -6,-8.4,1.2 -1,-10.4,0"]),
        new(On: gold, Fill: Ellipse(0, 0, 4.4), Side: (1, 1)),
    ]);

    /// <summary>Wood, bound with iron.</summary>
    void WoodenShield() => Cloth("shield/4", [
        new(Ellipse(0, 0, 24), Side: (4, 2), Ink: ["-12,-21,.6 -12,21,.6", "0,-24,.6 0,24,.6", "12,-21,.6 12,21,.6"]),
        new(Cut(Ellipse(0, 0, 24), Ellipse(0, 0, 20)), c3, Side: (2, 1)), new(Ellipse(0, 0, 7), c3, Side: (2, 1.6)),
        .. new[] { 0, 60, 120, 180, 240, 300 }
            .Select(a => new Piece(Ellipse(22 * Math.Cos(a * Math.PI / 180), 22 * Math.Sin(a * Math.PI / 180), 1.4), gold, Line: 0.4,
                Side: None, Drop: None)),
    ]);

    /// <summary>Long and pointed.</summary>
    void KiteShield() => Cloth("shield/5", [
        new("0,-30! -20,-26 -22,-8 -14,20 0,40! 14,20 22,-8 20,-26", Side: (4, 1)),
        new Piece(
            Meet(Shape("0,-30! -20,-26 -22,-8 -14,20 0,40! 14,20 22,-8 20,-26"), Join(Box(-3.4, -32, 6.8, 80), Box(-30, -12, 60, 6.8))),
            c3).Flat,
        new(Ellipse(0, -8.6, 5), gold, Side: (1, 0.8)),
    ]);

    /// <summary>
    /// Each of the six steps draws a long crystal and then a small one 30 degrees further on, so
    /// the next long crystal lies over the small one before it. The ink line gets the same turn as
    /// its crystal or it would leave its middle. The white disc covers the points that meet in the
    /// centre.
    /// </summary>
    void IceShield() => Cloth("shield/6", [
        .. new[] { 0, 60, 120, 180, 240, 300 }
            .SelectMany(a => new Piece[] { new(Turned(Shape("0,0! -7,-15! 0,-29! 7,-15!"), a), Side: (3, 1),
                Ink: [Turned(Ribbon("0,0,.4 0,-27,.4"), a)]),
                new(Turned(Shape("0,-2! -4,-13! 0,-19! 4,-13!"), a + 30), c3, Side: (2, 1)) }),
        new(Ellipse(0, 0, 5), white, Side: (1, 1)),
    ]);

    /// <summary>
    /// The outer plates are one form turned six times. It reaches 21 from the centre and the shell
    /// is 22 at its narrowest, so the plates stay inside at any angle.
    /// </summary>
    void TurtleShield() => Cloth("shield/7", [
        new(Ellipse(0, 0, 22, 25), Side: (4, 2)), new("0,-9! 8,-4.6! 8,4.6! 0,9! -8,4.6! -8,-4.6!", c3, Side: (1.6, 0.8)),
        .. new[] { 0, 60, 120, 180, 240, 300 }
            .Select(a => new Piece(Turned(Shape("-5.6,-11! 5.6,-11! 7.6,-18 0,-21 -7.6,-18"), a), c3, Side: (1.2, 0.6))),
    ]);

    /// <summary>
    /// The toes are given as mirrored pairs, the outer two lower at y = -1 and the inner two at -9,
    /// so that they arch over the pad.
    /// </summary>
    void PawShield() => Cloth("shield/8", [
        new(Ellipse(0, 0, 23), Side: (4, 2)), new(Shape("0,0 7,5 8,12 0,13 -8,12 -7,5"), c3, Side: (1.4, 0.8)),
        .. new[] { (-11, -1), (-4.6, -9), (4.6, -9), (11, -1) }
            .Select(p => new Piece(Ellipse(p.Item1, p.Item2, 3.4, 4.4), c3, Side: (1, 0.6))),
    ]);

    /// <summary>
    /// The glass is 5 smaller than the frame each way. The heart at y = -27 and the gold stone at
    /// 26 sit across the frame's edge, which lies at -25 and 25, and must move if its height
    /// changes.
    /// </summary>
    void MirrorShield() => Cloth("shield/9", [
        new(Ellipse(0, 0, 21, 25), Side: (3, 2)), new(Ellipse(0, 0, 16, 20), white, Side: (2, 2), Shine: ["-10,-8,0 -6,-15,1.6 0,-17,0"]),
        new Piece(Shape("-8,14! 10,-14! 13,-8! -3,17!"), c3).Flat, new(Heart(0, -27, 1), c3, Side: (1, 0.6)),
        new(Ellipse(0, 26, 3), gold, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// The rays start at 19 and the disc, drawn over them, has a radius of 20, so their bases are
    /// hidden and 9 units show. The crescent is a disc with a smaller one cut out to the right, and
    /// the star stands in that opening.
    /// </summary>
    void SunAndMoonShield() => Cloth("shield/10", [
        .. Enumerable.Range(0, 12).Select(i =>
            new Piece(Turned(Shape("-4,-19! 0,-29! 4,-19!"), i * 30), i % 2 == 0 ? c1 : c3, Side: (1, 0.6))),
        new(Ellipse(0, 0, 20), Side: (3, 2)), new(Cut(Ellipse(0, 0, 13), Ellipse(6, -2, 11)), c3, Side: (1.4, 1)),
        new(Star(7, -1, 5), gold, Side: (0.8, 0.6), Line: 0.6),
    ]);

    /// <summary>
    /// A panel's outer corners lie at (-10,-24) and (10,-24), about 22.6 degrees to either side, so
    /// eight panels turned by 45 just close the circle. With another count the corners would need
    /// to change as well. The gold knob covers the tips in the middle.
    /// </summary>
    void UmbrellaShield() => Cloth("shield/11", [
        .. Enumerable.Range(0, 8).Select(i =>
            new Piece(Turned(Shape("0,0! -10,-24! 0,-27 10,-24!"), i * 45), i % 2 == 0 ? c1 : c3, Side: (1.6, 0.8), Drop: (0.4, 0.4))),
        new(Ellipse(0, 0, 2.6), gold, Side: (0.6, 0.6)),
    ]);

    /// <summary>
    /// Each entry gives the number of petals, the size of the ring and its starting angle. The
    /// rings go from large to small so that inner petals lie over outer ones. For size 17 a petal's
    /// centre is 12.24 out and its edge about 21.8. The c3 colour is picked by the count of 5, so
    /// changing that count also changes the middle ring's colour.
    /// </summary>
    void RoseShield() => Cloth("shield/12", [
        .. new[] { (6, 17.0, 24), (5, 11, 10), (3, 5, 40) }
            .SelectMany(ring => Enumerable.Range(0, ring.Item1)
                .Select(i => new Piece(
                    Turned(Ellipse(0, -ring.Item2 * 0.72, ring.Item2 * 0.62, ring.Item2 * 0.56), i * 360.0 / ring.Item1 + ring.Item3),
                    ring.Item1 == 5 ? c3 : c1, Side: (1.6, 1.2), Drop: (0.8, 1)))),
        new(Ellipse(0, 0, 3), c3, Side: (0.8, 0.6)),
    ]);

    /// <summary>
    /// The rivets are placed outside the two ink lines, at y = -27 above the one at -20 and at 28
    /// below the one at 22, so they sit in the bands the lines mark off.
    /// </summary>
    void TowerShield() => Cloth("shield/13", [
        new("-18,-32! 18,-32! 20,0 18,34! -18,34! -20,0", Side: (5, 1), Ink: ["-17,-20,.6 17,-20,.6", "-17,22,.6 17,22,.6"]),
        new("0,-14! 6,-4! 13,0! 6,4! 0,14! -6,4! -13,0! -6,-4!", c3, Side: (1.6, 0.8)),
        .. new[] { (-14, -27), (14, -27), (-14, 28), (14, 28) }
            .Select(p => new Piece(Ellipse(p.Item1, p.Item2, 1.7), gold, Line: 0.4, Side: None)),
    ]);

    /// <summary>
    /// One mark at the top, from 16 to 13.4 out, is turned in steps of 30 degrees to make twelve.
    /// The cast turns the shape into the Line that the ink list takes. The hands start near the
    /// centre, and the small disc comes last to cover where they cross.
    /// </summary>
    void ClockShield() => Cloth("shield/14", [
        new(Ellipse(0, 0, 23), Side: (3, 2)),
        new(Ellipse(0, 0, 18), white, [.. Enumerable.Range(0, 12).Select(i => (Line)Turned(Ribbon("0,-16,.8 0,-13.4,.8"), i * 30))],
            (2, 2)),
        new(Ribbon("0,1,1 0,-11,.8"), dark, Line: 0.2, Side: None, Drop: None),
        new(Ribbon("-1,0,1 8,3,.8"), dark, Line: 0.2, Side: None, Drop: None),
        new(Ellipse(0, 0, 2), c3, Line: 0.5, Side: None),
    ]);

    /// <summary>
    /// The upper pair of ink lines branches at (0,-8), which the gem, reaching from y = -16 to -2,
    /// covers. The left and right lines are mirrored by hand.
    /// </summary>
    void DragonScaleShield() => Cloth("shield/15", [
        new("0,-30! -14,-18 -24,-2 -16,20 0,34! 16,20 24,-2 14,-18", Side: (5, 2),
            Ink: ["0,-28,.6 0,30,.5", "0,-8,.5 -10,-2,.5 -18,8,0", "0,-8,.5 10,-2,.5 18,8,0", "0,8,.5 -7,14,.5 -12,20,0",
                "0,8,.5 7,14,.5 12,20,0"]),
        new("0,-16! 5,-9! 0,-2! -5,-9!", c3, Side: (1.6, 0.6)),
    ]);

    /// <summary>
    /// A groove is a thin ring, a disc of r + 0.3 less one of r - 0.1, so 0.4 wide. The innermost
    /// starts at 11.9 and stays clear of the label, whose radius is 9.
    /// </summary>
    void RecordShield() => Cloth("shield/16", [
        new(Ellipse(0, 0, 24), dark, [.. new[] { 21, 18, 15, 12 }.Select(r => (Line)Cut(Ellipse(0, 0, r + 0.3), Ellipse(0, 0, r - 0.1)))],
            (2, 1),
            Shine: ["-17,-12,0 -9,-18,2 -2,-20,0"]),
        new(Ellipse(0, 0, 9), Side: (1, 1)), new(Ellipse(0, 0, 3), c3, Line: 0.6, Side: None),
    ]);

    /// <summary>
    /// The ears are part of the outline, with their c3 insides laid on top. Eyes and mouth are
    /// joined into one dark piece, so they share one colour and setting.
    /// </summary>
    void CatShield() => Cloth("shield/17", [
        new("-20,-10! -23,-29! -7,-20 7,-20 23,-29! 20,-10 22,6 12,20 0,23 -12,20 -22,6", Side: (4, 2)),
        new("-18,-16! -19,-24! -11,-19!", c3, Side: None, Line: 0.6),
        new("18,-16! 19,-24! 11,-19!", c3, Side: None, Line: 0.6),
        new(Join(Ellipse(-8, 0, 2, 3), Ellipse(8, 0, 2, 3), Ribbon("-5,9,.5 -2.4,11,.7 0,9,.5 2.4,11,.7 5,9,.5")), dark, Line: 0,
            Side: None, Drop: None),
    ]);

    /// <summary>
    /// Seven is odd, so the alternating colours do not close: the first and last leaf are
    /// neighbours and both c1. The 7.0 keeps the angle exact, about 51.4 degrees a step, and the
    /// vein gets the same turn as its leaf. The gold disc hides the stems.
    /// </summary>
    void LeafShield() => Cloth("shield/18", [
        .. Enumerable.Range(0, 7).Select(i => new Piece(Turned(Shape("0,-2! -8,-14 0,-28! 8,-14"), i * 360 / 7.0), i % 2 == 0 ? c1 : c3,
            [Turned(Ribbon("0,-4,.4 0,-25,.4"), i * 360 / 7.0)], (1.6, 0.8))),
        new(Ellipse(0, 0, 6), gold, Side: (1.2, 1)),
    ]);

    /// <summary>
    /// The rim is a ring with an opening of radius 18, not a full disc, so the space round the gem
    /// stays empty. The gem's farthest point is 17 from the centre, which keeps it from touching
    /// the rim.
    /// </summary>
    void GemShield() => Cloth("shield/19", [
        new(Cut(Ellipse(0, 0, 25), Ellipse(0, 0, 18)), Side: (3, 2)),
        new("0,-17! 12,-7! 8,12! -8,12! -12,-7!", c3,
            ["-12,-7,.5 12,-7,.5", "-5,-7,.4 0,12,.4", "5,-7,.4 0,12,.4", "0,-16,.4 -5,-7,.4", "0,-16,.4 5,-7,.4"], (3, 0),
            Shine: ["-7,-9,0 -3,-12,1 0,-14,0"]),
    ]);

    /// <summary>
    /// The c3 rim is a ring 3 wide, cut open so that it can lie over the lid without hiding its
    /// shine. The handle comes last, on top of both.
    /// </summary>
    void PotLid() => Cloth("shield/20", [
        new(Ellipse(0, 0, 25), Side: (4, 2), Shine: ["-17,-8,0 -11,-16,2 -2,-19,0"]),
        new(Cut(Ellipse(0, 0, 25), Ellipse(0, 0, 22)), c3, Side: (1.4, 1)),
        new(Ribbon("-6,0,2.6 0,-2,2.6 6,0,2.6"), dark, Side: (1, 0.8)),
    ]);
}

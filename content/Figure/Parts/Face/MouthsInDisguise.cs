using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Mouths that are hardly mouths any more: bills, buttons, a rainbow.</summary>
sealed partial class Expressions
{
    /// <summary>Faces that were made, sewn or bred.</summary>
    void MadeFaces()
    {
        // taped up
        SKPath tape = Join(Turned(Slab(-17, 25, 29, 7, 2), 28, -2.4, 28.4), Turned(Slab(-17, 25, 29, 7, 2), -28, -2.4, 28.4));
        // The strip's middle lies almost on -2.4,28.4, the point both copies are turned about, so
        // they cross there. The small loop of lines marks the crossing.
        Mouth(72, Join(Rim(tape, 0.6), Lines("-5.6,28.4 -2.4,26.6 .8,28.4 -2.4,30.2 -5.6,28.4", 0.35)), (tape, "#f0c896"));
        // a fish's
        SKPath pout = Cut(Ellipse(-2.4, 28.6, 9.4, 8.4), Ellipse(-2.4, 28.6, 4, 3.6));
        // The gullet's radius of 5 is larger than the hole in the lips, 4 by 3.6, and it is
        // painted first. The lips then cover its edge, so no skin shows between the two.
        Mouth(81, Rim(pout, 0.75), (Ellipse(-2.4, 28.6, 5), Gullet), (pout, "#ff9a8a"), (Ellipse(-6.6, 23.8, 2.4, 1, -30), "#ffdcd0"));
        // a duck's
        var bill = Even("0,21.4 9,22 19,28 10,33 0,34", LipsMiddle);
        // Even takes half an outline, x counted from the middle, and mirrors it: 19 lands at 16.6
        // and at -21.4. The nostrils are placed by hand, 3 to either side of -2.4.
        Mouth(87, Join(Rim(bill, 0.95), Lines("-20,28 -10,29.6 -2.4,28 5.2,29.6 15,28", 0.7)), (bill, "#ffa23a"),
            (Join(Ellipse(-5.4, 24.4, 1.2, 0.7), Ellipse(.6, 24.4, 1.2, 0.7)), "#a8551e"));
        // a screen
        var panel = Slab(-16, 20.6, 27, 15, 4);
        var pixels = Curve.Points("-12,24 -8.8,27.2 -5.6,30.4 -2.4,30.4 .8,30.4 4,27.2 7.2,24");
        // Taking off 1.4 centres each 2.8 box on its point. The points are 3.2 apart, so pixels in
        // the same row keep a gap of 0.4.
        Mouth(98, Rim(panel, 0.7), (panel, "#26304c"), (Join(pixels.Select(p => Box(p.X - 1.4, p.Y - 1.4, 2.8, 2.8))), "#6cf0d8"));
        // a star
        var star = Star(LipsMiddle, 29, 12, 0.5);
        Gape(108, star, null, (Ellipse(-2.4, 36, 7, 5), Tongue));
        // a flower
        var petals = Join(Enumerable.Range(0, 5).Select(i => Turned(Ellipse(LipsMiddle, 23.4, 4.8, 5.6), i * 72, LipsMiddle, 29.4)));
        // Each petal ends at y 29, which is 0.4 short of the centre they are turned about. The
        // yellow disc of radius 4 covers the gap left in the middle.
        Gape(115, petals, null, (Ellipse(LipsMiddle, 29.4, 4), "#ffd24d"));
        // lightning
        var bolt = Shape("2,17! -12,30.4! -4,30.4! -8,42! 8,26.6! -.6,26.6!");
        Mouth(133, Rim(bolt, 0.8), (bolt, "#ffd53c"));
        // a puppet's
        var jaw = Shape("-13,26! 8.2,26! 8,42.6! -2.4,45 -12.8,43.6!");
        Mouth(112, Join(Rim(jaw, 0.95), Lines("-12.6,20 -12.6,27 | 7.8,20 7.8,27", 0.6)), (jaw, "#f4bd96"));
        // a frog's
        Mouth(117, Lines("-28,21.6 -16,28.6 -2.4,31 11,28.2 21,20.4 | -7,35.6 -2.4,36.4 2.2,35.6", 1.05));
        // a hare's, with its whiskers
        SKPath pads = Join(Ellipse(-8.4, 27.6, 7.4, 6), Ellipse(3.6, 27.6, 7.4, 6));
        // The pads sit 6 to either side of the middle. The nose comes after them among the fills,
        // and has no outline of its own.
        Mouth(120, Join(Rim(pads, 0.6), Lines("-2.4,20 -2.4,28 | -14,27 -24,25 | -14,30 -23,32 | 9.2,27 19,25 | 9.2,30 18,32", 0.45)),
            (pads, "#fffaf4"), (Shape("-6,19.4! 1.2,19.4! -2.4,23.6!"), "#ff8a9a"));
        // locked
        SKPath plate = Ellipse(-2.4, 29, 7.4, 10), hole = Join(Ellipse(-2.4, 26.6, 2.8), Shape("-2.4,25! -5,35! .2,35!"));
        Mouth(140, Rim(plate, 0.8), (plate, "#f0c04c"), (hole, "#4a2430"));
        // bricked up
        var wall = Slab(-16, 20.6, 27.2, 16, 1);
        // Three courses, parted at y 26 and 31.4. Upright joints at -7 and 2.4 serve the first and
        // third, while the second has its own at -11.4, -2.4 and 6.6, so the bricks are staggered.
        // The ends must match the wall's box, x -16 to 11.2 and y 20.6 to 36.6.
        const string Joints = "-16,26 11,26 | -16,31.4 11,31.4 | -7,20.6 -7,26 | 2.4,20.6 2.4,26 | -11.4,26 -11.4,31.4 | -2.4,26 -2.4,31.4 "
            + "| 6.6,26 6.6,31.4 | -7,31.4 -7,36.6 | 2.4,31.4 2.4,36.6";
        Mouth(100, Join(Rim(wall, 0.7), Lines(Joints, 0.4)), (wall, "#e07a50"));
        // sealed like a letter
        var letter = Slab(-15, 20.6, 25.2, 16, 1.6);
        // The flap comes down to y 30, and the heart is centred at 29.6 to cover its tip like a
        // seal.
        Mouth(118, Join(Rim(letter, 0.7), Bent("-14.4,21.2 -2.4,30 9.6,21.2", 0.5)), (letter, "#fffaf4"),
            (Heart(LipsMiddle, 29.6, 0.8), "#f2405e"));
        // speechless
        var bubble = Join(Slab(-17, 20.6, 29.2, 13, 6.4), Shape("2,32! 9,31! 10,40!"));
        Mouth(144, Rim(bubble, 0.75), (bubble, "#ffffff"), (Puffs("-9.4,27,1.9 -2.4,27,1.9 4.6,27,1.9"), "#4a4468"));
        // buttoned
        var button = Ellipse(-2.4, 28.8, 8.6);
        Mouth(145, Join(Rim(button, 0.8), Lines("-5,26.2 .2,31.4 | .2,26.2 -5,31.4", 0.7)), (button, "#4fa0e6"),
            (Cut(Ellipse(-2.4, 28.8, 6.6), Ellipse(-2.4, 28.8, 5.8)), "#bfe0ff"));
        // three rings
        var rings = Join(Curve.Points("-9.4,31.4 -2.4,33 4.6,31.4").Select(p => Cut(Ellipse(p.X, p.Y, 3.4), Ellipse(p.X, p.Y, 1.8))));
        // Neighbouring rings stand about 7.2 apart and are 6.8 across, so they stay separate.
        Mouth(148, Join(Rim(rings, 0.35), Lines("-14,25 -8,28.4 -2.4,29.4 3.2,28.4 9.2,25", 0.9)), (rings, "#f2b632"));
        // a loudspeaker
        var speaker = Ellipse(-2.4, 29, 10.4);
        // A grid of 25 places loses its four corners, where x * x + y * y is 8, and keeps 21. The
        // farthest left, such as 2,1, lies 7.6 from the middle and ends at 8.7, inside the radius
        // of 10.4; a corner hole would reach 10.7.
        var holes =
            from x in Enumerable.Range(-2, 5)
            from y in Enumerable.Range(-2, 5)
            where x * x + y * y < 7
            select Ellipse(-2.4 + x * 3.4, 29 + y * 3.4, 1.1);
        Mouth(150, Rim(speaker, 0.8), (speaker, "#c4cce0"), (Join(holes), "#4a4468"));
        // with a plaster
        var plaster = Turned(Slab(1, 25, 17, 6.6, 3), -32, 9, 28);
        // The pad is turned by the same angle about the same point as the strip, which keeps it
        // square to it. Change both calls together.
        Mouth(158, Join(Lines("-12,25 -6,28.6 0,28.4 5,26", 0.9), Rim(plaster, 0.6)), (plaster, "#ffb98a"),
            (Turned(Box(6.6, 25.6, 5, 5.4), -32, 9, 28), "#ffe4cc"));
        // three kisses
        Mouth(172, Lines("-15,25 -9,32 | -9,25 -15,32 | -5.4,25 .6,32 | .6,25 -5.4,32 | 4.2,25 10.2,32 | 10.2,25 4.2,32", 0.75));
        // the moon
        var moon = Cut(Ellipse(-2.4, 24, 14, 13), Ellipse(-2.4, 19, 14.6, 12));
        // The second ellipse takes away everything above its lower edge, leaving a crescent on its
        // back, from y 31 to 37 at the middle.
        Mouth(178, Rim(moon, 0.6), (moon, "#5a1428"));
    }

    /// <summary>What somebody has eaten, drunk or breathes.</summary>
    void Treats()
    {
        // One smile shared by the milk and the chocolate, drawn as a line above their stains.
        const string Happy = "-13,24.6 -8,28.6 -2.4,29.8 3.2,28.6 8.2,24.6";
        // a strawberry
        SKPath fruit = Shape("-11,23 -2.4,21.6 6.2,23 7.6,29.6 -2.4,42! -12.4,29.6"),
            leaves = Shape("-11.4,25.4! -7.6,20 -5,20.6! -2.4,16.6! .2,20.6! 2.8,20 6.6,25.4! -2.4,24.6");
        var pips = Curve.Points("-7.4,28.6 -2.4,29.6 2.6,28.6 -5,33.4 .2,33.4 -2.4,37.4");
        Mouth(85, Join(Rim(fruit, 0.8), Rim(leaves, 0.6)), (fruit, "#f23a52"), (Join(pips.Select(pip => Ellipse(pip.X, pip.Y, 0.8, 1.1))), "#ffe08a"),
            (leaves, "#5cb454"));
        // milk
        var milk = Shape("-14.6,24 -12,20.6 -7,22 -2.4,20.4 2.2,22 7.4,20.4 10,23.6 5,26.6 -2.4,28 -9.6,27");
        Mouth(75, Join(Rim(milk, 0.4), Lines(Happy, 0.9)), (milk, "#ffffff"));
        // bubble gum
        var gum = Ellipse(-3, 31, 11.4);
        Mouth(88, Rim(gum, 0.8), (gum, "#ff8cc0"), (Ellipse(-7, 26, 3.6, 2.2, -40), "#ffe2f0"));
        // candy floss
        SKPath floss = Puffs("-11,27,6 -3,23.6,6 5.4,27,6 -7,33.6,6 2,34,6"), blue = Puffs("5.4,27,5.6 2,34,5.6");
        // The blue puffs have the centres of two pink ones but a radius of 5.6 instead of 6, so a
        // pink edge remains. Meet keeps the blue within the floss.
        Mouth(142, Join(Rim(floss, 0.7), Lines("-11,28 -8,30.6 -5,28.6 | -2,25 1,27.4 3.6,25 | -3,34 0,36 3,33.6", 0.4)),
            (floss, "#ffb0d8"), (Meet(floss, blue), "#a8d8ff"));
        // peas
        var pod = Shape("-22,22! -12,23 -2.4,25 8,23 17,20! 11,33 -2.4,37 -16,33");
        // The peas are written out twice, once for their rim and once for their fill, and both
        // strings must stay the same.
        Mouth(171, Join(Rim(pod, 0.8), Rim(Puffs("-10.6,28.6,3.4 -2.4,30.4,3.8 6,28.4,3.4"), 0.5)), (pod, "#5aa84c"),
            (Puffs("-10.6,28.6,3.4 -2.4,30.4,3.8 6,28.4,3.4"), "#b8ec7a"));
        // a segment of grapefruit
        Mouth(174, Join(Rim(Grin, 0.95), Meet(Grin, Lines("-2.4,22 -2.4,40 | -2.4,22 -12,38 | -2.4,22 7.2,38", 0.4))), (Grin, "#ffd24d"),
            (Even("0,25.4 11.6,23.4! 9,28.6 0,32.4", LipsMiddle), "#ff7a8a"));
        // a rainbow
        string[] bands = ["#f2545e", "#ffa23a", "#ffe05a", "#6cc86a", "#4fa0e6", "#8a63d2"];
        var spout = Even("0,22.6 10,22.6! 8.4,28.6 0,30", LipsMiddle);
        // Bands 2.3 wide step by 2.2, so they overlap by 0.1 and leave no seam. Their length is
        // 20, 21.6 and 23.2, then the same back down, which rounds the lower end. The gullet comes
        // last and is kept only above y 26.4, where it hides the tops of the bands, so that they
        // seem to pour out.
        Mouth(92, Rim(spout, 0.9), [.. bands.Select((band, i) => (Slab(-9 + i * 2.2, 26, 2.3, 24 - Math.Abs(i - 2.5) * 1.6, 0.8), band)),
            (Cut(spout, Box(-20, 26.4, 40, 9)), Gullet)]);
        // fire
        SKPath flame = Shape("-5,27! 2,27! 8,33 7,41 2,47! 1,42! -3,51! -7,44! -9,46! -12,38 -10,31"),
            core = Shape("-4,29! 0,29! 3,35 1,40 -3,44! -6,39 -7,33");
        // The gullet is painted after the flame and covers its root, as if the fire came from
        // behind the lips.
        Mouth(95, Join(Rim(flame, 0.5), Rim(Even("0,22 8,22.6! 5,28 0,29", LipsMiddle), 0.9)), (flame, "#ff7a2e"), (core, "#ffe05a"),
            (Even("0,22 8,22.6! 5,28 0,29", LipsMiddle), Gullet));
        // chocolate
        var smears = Shape("-16,21 -19,26 -15.6,33 -10,35 -7,39 -2,36.4 4,38.6 7,34 13,32 14.6,25 11,20.6 9,24 5,27.4 -2.4,29 -9,27.6 "
            + "-13,24.4");
        Mouth(96, Lines(Happy, 0.9), (smears, "#7a4426"), (Ellipse(-14.6, 28, 1.8, 1, -60), "#b8805a"));
        // slime
        var slime = Shape("-10,27! 5.6,27! 6,36 4,38 2.4,34 .6,42 -2,44 -4,40 -5,34 -7.4,39 -9.6,37");
        // The other way round from the fire: the slime follows the gullet and so hangs over the
        // lower lip.
        Mouth(164, Join(Rim(Even("0,22 11,21! 8,29 0,30", LipsMiddle), 0.95), Rim(slime, 0.5)),
            (Even("0,22 11,21! 8,29 0,30", LipsMiddle), Gullet), (slime, "#8fdc5a"));
    }
}

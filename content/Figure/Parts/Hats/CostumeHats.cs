/*
 * Draws the dressing-up hats, one method for each frame, through Hat, which sets the same edge and
 * line for them all. They are drawn straight on the head grid, whose middle lies near x 13, so
 * left and right numbers are not mirror images about 0. Pieces are listed from back to front:
 * things that stick out come first, the cap covers their roots, and the brim, rivets or face
 * follow. Several hats share cap, brim and capShine, and a change to those shows in each of them.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Helmets, animals, fruit and other hats for dressing up.</summary>
sealed partial class Hats
{
    /// <summary>
    /// The frame numbers are written in the methods and have gaps, so a new hat needs a number that
    /// is free among all the hats, not just the next one here.
    /// </summary>
    void CostumeHats() => AddAll(
        RabbitCap, PlumedHelmet, PartyHat, BearHood, MushroomCap, FrogCap, PropellerCap, PumpkinHat, SittingChick, JesterCap,
        IceCreamHat, HornedHelmet, StrawberryCap, SleepingCat);

    /// <summary>
    /// The inner ears are smaller copies with a thinner line and no drop, so they read as part of
    /// the ear. The right ear is bent at the corner 112,-138, and its inner part has to bend along
    /// with it.
    /// </summary>
    void RabbitCap() => Hat(9, [
        new("-36,-96! -52,-140 -40,-178 -22,-176 -10,-140 -8,-100!", Side: (3, 0)),
        new("-30,-104! -40,-140 -33,-164 -25,-162 -18,-138 -16,-104!", c3, Side: (2, 0), Drop: None, Line: 0.8),
        new("62,-96! 84,-132 112,-138! 100,-160 80,-172 56,-150 34,-100!", Side: (3, 0)),
        new("56,-104! 72,-134 90,-144! 80,-156 64,-144 44,-104!", c3, Side: (2, 0), Drop: None, Line: 0.8),
        new(cap, Side: (7, 2), Shine: [capShine]), new(brim, c3, Side: (4, 0)),
    ]);

    /// <summary>
    /// The plume starts at 14,-118, right at the top of the shell, and comes first so that the
    /// shell covers its root. The shell reaches down to y 6 on the right but only to -24 on the
    /// left, so the band's two ends are shaped differently. The rivets come last, to lie on the
    /// band.
    /// </summary>
    void PlumedHelmet() => Hat(14, [
        new(Ribbon("14,-118,6 30,-142,12 62,-148,14 96,-130,10 110,-104,0", true), c3, ["20,-124,0 46,-138,.7 80,-132,0"], (3, 2)),
        new("-74,-24! -76,-66 -52,-100 -14,-116 14,-119 44,-115 80,-98 100,-66 99,6! 78,2! 70,-30 50,-48 12,-54 -28,-48 -50,-30!",
            Side: (8, 2), Ink: ["14,-118,.6 12,-86,.6 10,-56,0"], Shine: ["-62,-64,0 -48,-88,3.4 -26,-101,0"]),
        new("-76,-36! -50,-50! -28,-64 12,-70 52,-64 74,-46! 100,-32! 99,-20! 70,-32 50,-50 12,-56 -28,-50 -52,-34! -75,-22!", c3,
            Side: (4, 0)),
        .. new[] { (-60, -38), (84, -34) }.Select(p => new Piece(Ellipse(p.Item1, p.Item2, 3), gold, Line: 0.6, Side: (0.8, 0.6))),
    ]);

    /// <summary>
    /// The cone's outline stands here twice, once as the hat and once to trim the stripes with
    /// Meet; change both, or the stripes no longer fit the cone. The ball of puffs covers the tip
    /// at 22,-156, and the seven puffs at the end cover the lower edge. The stripes name Piece in
    /// full because Flat is read from the new object, which a bare new does not allow.
    /// </summary>
    void PartyHat() => Hat(16, [
        new("-14,-82! 4,-116 22,-156! 40,-118 56,-80! 22,-72", Side: (6, 0)),
        new Piece(Meet(Shape("-14,-82! 4,-116 22,-156! 40,-118 56,-80! 22,-72"),
            Join(Ribbon("-20,-96,4 60,-112,4", true), Ribbon("-20,-120,4 60,-136,4", true))),
            c3).Flat,
        new(Cloud((22, -158, 7), (15, -162, 6), (29, -163, 6), (22, -168, 6)), c3, Side: (2, 1.6)),
        new(Cloud((-12, -80, 6), (0, -76, 6), (12, -73, 6), (24, -72, 6), (37, -74, 6), (49, -77, 6), (57, -81, 5)), c3, Side: (1.6, 1.6)),
    ]);

    /// <summary>
    /// The ears come before the hood and the face after it. The hood's outline runs up the outside
    /// and back along the opening for the face. It is split over two strings, and the space that
    /// ends the first is needed: without it two points would run together.
    /// </summary>
    void BearHood() => Hat(22, [
        new(Ellipse(-46, -104, 20), Side: (4, 3)), new(Ellipse(-46, -103, 11), c3, Side: (2, 2), Drop: None, Line: 0.8),
        new(Ellipse(74, -103, 21), Side: (4, 3)),
        new(Ellipse(74, -102, 12), c3, Side: (2, 2), Drop: None, Line: 0.8),
        new("-72,16! -80,-30 -68,-80 -36,-107 14,-116 62,-107 96,-80 106,-30 98,18! 84,20 74,8! 76,-24 58,-50 12,-60 "
            + "-32,-50 -54,-24 -54,8! -62,18",
            Side: (8, 2), Shine: [capShine]),
        new(Join(Ellipse(-10, -82, 4, 5), Ellipse(32, -82, 4, 5)), dark, Line: 0, Side: None, Drop: None),
        new(Ellipse(11, -74, 10, 7.4), c3, Side: None),
        new(Ellipse(11, -77, 3.4, 2.4), dark, Line: 0, Side: None, Drop: None),
    ]);

    /// <summary>
    /// The nine gills fan out: their lower ends go from x -48 to 72 in steps of 15, the upper ends
    /// from -30 to 54.8 in steps of 10.6. The cap follows and hides their tops. Its outline is
    /// repeated to trim the spots, since those near the edge, like the one at 88,-68, would stick
    /// out, so change both together.
    /// </summary>
    void MushroomCap() => Hat(25, [
        new(Ellipse(12, -50, 74, 14), white, [.. Enumerable.Range(0, 9).Select(i => (Line)$"{-48 + i * 15},-40,.6 {-30 + i * 10.6},-56,0")],
            None),
        new("-84,-46! -86,-84 -54,-124 12,-138 78,-124 112,-84 110,-46! 60,-62 12,-66 -36,-62", Side: (9, 3),
            Shine: ["-68,-82,0 -50,-108,4 -20,-121,0"]),
        .. new[] { (-44, -92, 13.0), (6, -112, 15), (58, -96, 14), (88, -68, 9), (20, -78, 8), (-68, -66, 7), (-14, -72, 6) }
            .Select(d => new Piece(Meet(Ellipse(d.Item1, d.Item2, d.Item3, d.Item3 * 0.86),
                Shape("-84,-46! -86,-84 -54,-124 12,-138 78,-124 112,-84 110,-46! 60,-62 12,-66 -36,-62")),
                c3, Side: (2, 1), Line: 0.7, Drop: None)),
    ]);

    /// <summary>
    /// The eyes are built up from ball to white to pupil, and the cap comes after them so that they
    /// seem to rise from behind it. Both pupils stand 3 left of their whites, at -33 and 51, so the
    /// frog looks to one side.
    /// </summary>
    void FrogCap() => Hat(26, [
        new(Ellipse(-28, -112, 20), Side: (3, 2)), new(Ellipse(56, -112, 20), Side: (4, 2)), new(Ellipse(-30, -113, 12), white, Side: None),
        new(Ellipse(54, -113, 12), white, Side: None), new(Ellipse(-33, -113, 6, 7), dark, Line: 0, Side: None, Drop: None),
        new(Ellipse(51, -113, 6, 7), dark, Line: 0, Side: None, Drop: None),
        new(cap, Side: (7, 2), Ink: ["-30,-76,0 -10,-66,.9 12,-64,.9 36,-66,.9 56,-76,0"], Shine: [capShine]),
        new(Ellipse(-40, -74, 7, 4.6), c3, Line: 0, Side: None, Drop: None),
        new(Ellipse(66, -74, 7, 4.6), c3, Line: 0, Side: None, Drop: None),
    ]);

    /// <summary>
    /// Two wedges in the second colour, both from the point 14,-118, make four panels of
    /// alternating colour with the cap showing between them. They are drawn larger than the cap and
    /// trimmed to it with Meet, so they follow along if cap changes. The visor comes last, over
    /// their lower edge.
    /// </summary>
    void PropellerCap() => Hat(32, [
        new(Ellipse(-14, -132, 22, 5.4, -8), c3, Side: (0, 2)), new(Ellipse(44, -134, 22, 5.4, 8), Side: (0, 2)),
        new(Ribbon("15,-114,2 15,-134,2"), dark, Side: None), new(Ellipse(15, -134, 3.6), gold, Side: (1, 1)),
        new(cap, Side: (7, 2), Shine: [capShine]),
        new Piece(Meet(Shape(cap), Shape("14,-118! -6,-90 -22,-50! -74,-30! -80,-70 -40,-110!")), c3).Flat,
        new Piece(Meet(Shape(cap), Shape("14,-118! 34,-90 46,-50! 14,-50 12,-90")), c3).Flat,
        new("-69,-41! -92,-26 -100,-10! -70,-20 -30,-34 12,-38 22,-56! -30,-54", Side: (3, 2)),
    ]);

    /// <summary>
    /// The ribs start in the dents of the upper edge, at -30,-114, 14,-117 and 58,-113; two start
    /// close together in the middle one. Move a dent and its rib has to move too. The stalk and
    /// leaf come first, so the pumpkin hides their lower ends.
    /// </summary>
    void PumpkinHat() => Hat(34, [
        new("8,-116! 4,-128 -6,-136! 8,-142 20,-134 22,-116!", c3, ["14,-118,0 13,-128,.6 8,-136,0"], (2, 0)),
        new("20,-122! 40,-136 54,-126! 42,-116!", c3, ["24,-122,0 36,-126,.5 46,-126,0"], (1, 1)),
        new("-72,-38! -82,-72 -60,-104 -30,-114! -8,-122 14,-117! 38,-122 58,-113! 90,-104 110,-72 98,-38! 54,-54 12,-58 -32,-54",
            Side: (8, 2), Ink: ["-30,-114,.6 -52,-88,.8 -50,-50,0", "14,-117,.4 -10,-90,.8 -12,-57,0", "16,-117,.4 38,-90,.8 38,-57,0",
                "58,-113,.6 80,-88,.8 76,-49,0"],
            Shine: ["-70,-72,0 -60,-90,3 -42,-102,0"]),
    ]);

    /// <summary>
    /// Body and head are joined into one shape so that no line runs between them. The tail lies
    /// behind it, and wing, beak and face lie on top. The white glint must follow the dark eye, or
    /// it would be hidden.
    /// </summary>
    void SittingChick() => Hat(35, [
        new("-22,-84! -40,-92 -50,-108! -34,-108 -18,-104", Side: (1, 1)),
        new(Join(Ellipse(14, -98, 36, 24), Ellipse(34, -126, 22, 21)), Side: (6, 4), Shine: ["18,-130,0 22,-140,2 30,-144,0"]),
        new("-8,-104! 10,-110 26,-100 18,-86 0,-88 -14,-96", Ink: ["-2,-95,0 8,-92,.6 16,-94,0"], Side: (2, 2)),
        new("52,-128! 70,-124! 54,-117!", c3, ["53,-123,.4 65,-124,.4"], (1, 1)),
        new(Ellipse(42, -130, 3, 4), dark, Line: 0, Side: None, Drop: None),
        new(Ellipse(43, -131.4, 1, 1.2), white, Line: 0, Side: None, Drop: None),
        new(Ellipse(37, -121, 4, 2.4), c3, Line: 0, Side: None, Drop: None),
        new(Ribbon("32,-146,1.6 28,-154,1.6 34,-158,0"), Side: None), new(Ribbon("34,-146,1.6 40,-154,1.6 46,-154,0"), Side: None),
    ]);

    /// <summary>
    /// The bells hang at the tips of the three horns, and SelectMany keeps each slit right after
    /// its bell. The six points of the collar are 28 apart and 28 wide, so they just touch, from x
    /// -72 to 96. Each drops by a fifth of its distance from x 12: the outer ones at -58 and 82 by
    /// 14, those at -2 and 26 by 2.8, which bends the collar round the brow. Their colours
    /// alternate by index.
    /// </summary>
    void JesterCap() => Hat(37, [
        new("-60,-50! -84,-70 -104,-62 -112,-36! -92,-40 -76,-30 -68,-38!", Side: (3, 2)),
        new("86,-50! 110,-70 130,-62 138,-36! 118,-40 102,-30 94,-38!", c3, Side: (4, 2)),
        new("-70,-38! -72,-74 -56,-112 -22,-140 12,-136! -2,-122 4,-110 14,-56! -30,-54", Side: (5, 2),
            Shine: ["-60,-72,0 -50,-98,2.8 -34,-114,0"]),
        new("96,-38! 98,-74 82,-112 48,-140 12,-136! 28,-122 22,-110 12,-56! 56,-54", c3, Side: (7, 2)),
        .. new[] { (-112, -32), (138, -32), (12, -138) }
            .SelectMany(b => new Piece[] { new(Ellipse(b.Item1, b.Item2, 8), gold, Side: (1.6, 1.4)),
                new(Ribbon($"{b.Item1 - 5},{b.Item2 + 2},.9 {b.Item1},{b.Item2 + 4},.9 {b.Item1 + 5},{b.Item2 + 2},.9"), dark, Line: 0,
                    Side: None, Drop: None) }),
        .. new[] { -58, -30, -2, 26, 54, 82 }
            .Select((x, i) => new Piece(Shape(
                $"{x - 14},{-60 + Math.Abs(x - 12) * 0.2}! {x + 14},{-60 + Math.Abs(x - 12) * 0.2}! {x},{-36 + Math.Abs(x - 12) * 0.2}!"),
                i % 2 == 0 ? c3 : c1, Side: (2, 0))),
    ]);

    /// <summary>An ice cream, upside down.</summary>
    void IceCreamHat() => Hat(40, [
        new("-22,-104! 12,-168! 48,-104! 12,-96", c3,
            ["-12,-104,.5 28,-140,.5", "6,-100,.5 36,-126,.5", "38,-104,.5 -2,-142,.5", "18,-100,.5 -10,-126,.5"], (4, 0)),
        new("-62,-52! -60,-84 -34,-106 12,-114 60,-106 86,-84 88,-52! 79,-46 70,-50! 62,-32 48,-36 44,-54! 30,-44 18,-48 12,-56! 2,-36 "
            + "-14,-38 -18,-54! -30,-44 -40,-46 -44,-54! -53,-47",
            Side: (8, 3), Shine: ["-50,-74,0 -38,-90,3 -18,-99,0"]),
        .. new[] { (-30, -70, 30), (-8, -88, -40), (14, -72, 10), (36, -92, 60), (52, -70, -20), (70, -80, 40) }
            .Select(d =>
                new Piece(Ellipse(d.Item1, d.Item2, 4.4, 1.7, d.Item3), d.Item3 > 20 ? c3 : white, Line: 0.5, Side: None, Drop: None)),
    ]);

    /// <summary>
    /// The horns come before the cap, which covers their roots, and the brim comes after the middle
    /// strip to cover its lower end. The rivets' heights follow the curve of the brim, from y -44
    /// at the left end up to -58 near the middle, so they need new places if brim changes.
    /// </summary>
    void HornedHelmet() => Hat(44, [
        new("-62,-72! -86,-78 -100,-100 -98,-128! -84,-112 -66,-100 -46,-96!", white,
            ["-88,-84,0 -82,-92,.6 -80,-104,0", "-76,-78,0 -70,-88,.6 -70,-99,0"], (3, 2)),
        new("88,-72! 112,-78 126,-100 124,-128! 110,-112 92,-100 72,-96!", white,
            ["114,-84,0 108,-92,.6 106,-104,0", "102,-78,0 96,-88,.6 96,-99,0"], (4, 2)),
        new(cap, Side: (8, 2), Shine: [capShine]), new("4,-118! 22,-118! 24,-52! 2,-52!", c3, Side: (2, 0)), new(brim, c3, Side: (4, 0)),
        .. new[] { (-58, -44), (-32, -53), (-4, -58), (28, -58), (56, -53), (84, -43) }
            .Select(d => new Piece(Ellipse(d.Item1, d.Item2, 3.4), gold, Line: 0.6, Side: (0.8, 0.6))),
    ]);

    /// <summary>
    /// The seeds are placed by hand, not trimmed to the cap, so they have to stay inside it. The
    /// leaves come after them and lie over the upper part of the cap, and the stalk after the
    /// leaves.
    /// </summary>
    void StrawberryCap() => Hat(46, [
        new(cap, Side: (8, 2), Shine: [capShine]),
        .. new[] { (-50, -70), (-28, -88), (-20, -66), (4, -84), (14, -64), (34, -90), (46, -68), (66, -86), (76, -62), (-4, -104) }
            .Select(d => new Piece(Ellipse(d.Item1, d.Item2, 2, 3), gold, Line: 0.4, Side: None, Drop: None)),
        new("14,-101! -8,-94 -34,-99! -22,-108! -34,-121! -13,-119! -3,-133! 14,-123! 32,-134! 41,-119! 62,-122! 51,-108! 62,-99! 36,-94",
            c3, Side: (3, 2)),
        new(Ribbon("14,-118,2.6 16,-130,2.4 24,-138,2"), c3, Side: (1, 0)),
    ]);

    /// <summary>
    /// The tail comes first, so the body covers its root; the head follows the body and the paws
    /// lie over the lower edge of the head. The closed eyes are ink on the head, thickest in the
    /// middle, 0.9 against 0.4 at the ends, and have to move along with it.
    /// </summary>
    void SleepingCat() => Hat(49, [
        new(Ribbon("56,-92,6 78,-80,6 86,-58,5.4 80,-44,4.6")),
        new(Ellipse(26, -102, 42, 21), Side: (5, 4), Ink: ["30,-122,1.6 32,-112,0", "42,-121,1.6 43,-111,0"]),
        new(Emblem(5, -14, -102, 27), Side: (3, 3), Ink: ["-30,-100,.4 -25,-96,.9 -20,-100,.4", "-10,-100,.4 -5,-96,.9 0,-100,.4"]),
        new(Heart(-15, -92, 0.55), c3, Line: 0.5, Side: None), new(Ellipse(-28, -79, 8, 5), c3), new(Ellipse(2, -80, 8, 5), c3),
    ]);
}

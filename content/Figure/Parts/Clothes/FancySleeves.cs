/*
 * Designs sleeves in two parts, one for the upper arm and one for the forearm, and hands them over
 * as cloth. A method picked from All returns a Sleeve, which is mere data: an optional colour for
 * a plain long sleeve and the pieces for each part. Sew then puts the plain sleeve beneath those
 * pieces where a colour is given, and passes each part to Cloth under a name made from the frame
 * number. Each part has its own coordinates, with y growing down the limb, and its pieces run from
 * back to front.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Sleeves
{
    /// <summary>What lies on the upper arm and on the forearm; over a plain long sleeve if that has a colour.</summary>
    sealed record Sleeve(string? Long, Piece[] Arm, Piece[]? Forearm = null);

    /// <summary>Sleeves for costumes, trades and parties.</summary>
    static class FancySleeves
    {
        /// <summary>
        /// Lists methods, not sleeves, so a design is built when its entry is called, and built
        /// afresh at each call. A new design has to be added here to be reached through the list.
        /// </summary>
        public static Func<Sleeve>[] All =>
        [
            Puffer, Petal, Slashed, Laced, Tiered, Robot, Torn, Angel, Spiked, Chevrons, Mummy, Bat, Lantern, Vine, Bones, Shaggy,
            Pagoda, Armlets, SamuraiPlates, Flames, Reflective, Pearls, Fins, Pierrot, Crystal, Cable, Capelet, SpaceSuit, Streamers,
            Scales, Rose, ColdShoulder, Patchwork, Plumed, Pads, Fringed,
        ];

        /// <summary>
        /// Makes a new path from the plain forearm's points at each read. Patchwork trims a patch
        /// with it, so that the patch follows the same outline that Sew draws beneath.
        /// </summary>
        static SKPath Forearm => Shape(plainForearm);
        static Piece Cap(string on = c1) => new(Even("0,-7 5.4,-5 7.4,2 7.4,10! 0,11.6"), on);
        /// <summary>
        /// y is the middle of the roll and r half its width. The corner radius of 4.4 is half the
        /// height of 8.8, which makes the ends fully round: a roll at y 21 reaches from 16.6 to
        /// 25.4.
        /// </summary>
        static Piece Roll(double y, double r, string on = c1) => new(Slab(-r, y - 4.4, 2 * r, 8.8, 4.4), on, Side: (2, 1), Drop: (0.4, 1));

        /// <summary>A frill that is r wide at its hem.</summary>
        static Piece Frill(double y, double length, double r, string on = c1) => new(
            Even($"0,{y - 1} 5.4,{y}! {r},{y + length - 1}! {r * 0.66},{y + length + 1} {r * 0.34},{y + length}! 0,{y + length + 2}"), on,
            Seams($"{r * 0.34},{y + length} 2,{y + 3} | {-r * 0.34},{y + length} -2,{y + 3}", 0.3), (1.8, 0), (0.4, 1.2));

        /// <summary>
        /// The rolls go from the lowest up. They are 7 apart but 8.8 high, so each overlaps the one
        /// below by 1.8 and no gap shows between them.
        /// </summary>
        static Sleeve Puffer() => new(null,
            [Roll(21, 7.6), Roll(14, 8.4), Roll(7, 8.8), new(Even("0,-8 7,-5 8.6,2! 0,4.6"), c3)],
            [Strap(4.8, 18, white, 2), Roll(13, 7.4), Roll(6.4, 8), Ball(0, 0, 7.4) with { Shine = null }]);

        /// <summary>
        /// Has no forearm and no long colour, so Sew makes a shoulder cloth and nothing for the
        /// hand. The broadest petal comes last and hides the roots of the others.
        /// </summary>
        static Sleeve Petal() => new(null,
            [Frond(0, -4, 23, 180, white, 0.3), Frond(-1, -6, 22, 204, c3, 0.3), Frond(1, -6, 22, 156, c3, 0.3),
                Frond(0, -7, 17, 180, c1, 0.4)]);

        /// <summary>
        /// The slits get shorter away from the middle to stay within the round puff: half their
        /// height is 7.4 at x 0, and 7.4 - 6 / 4 = 5.9 at x -6 and 6.
        /// </summary>
        static Sleeve Slashed() => new(c3,
            [
                new(Ellipse(0, 3, 11.4, 11)), .. Dotted("-6,3 0,3 6,3", (x, y) => Inset(Ellipse(x, y, 1.7, 7.4 - Math.Abs(x) / 4), white)),
                Strap(6.8, 13, gold),
            ],
            [Frill(15, 5, 8, white), Strap(5.6, 14.4, gold, 1)]);

        static Sleeve Laced()
        {
            // Lays crossed laces on a dark strip, with 5 units of height for each cross.
            // Lacing(-1, 4) makes a strip from y -1 to 19, and its crosses start at -1, 4, 9 and
            // 14, so the last ends right at the strip's foot. Keep the 5 the same in the strip and
            // in both sets of laces.
            static Piece[] Lacing(double y, int count) =>
            [
                Inset(Slab(-3, y, 6, count * 5, 1), dark),
                Dyed(Merged([.. Repeated($"-3,{y} 3,{y + 5}", count, 0, 5, 0.5), .. Repeated($"3,{y} -3,{y + 5}", count, 0, 5, 0.5)]),
                    white),
            ];
            return new(c1, Lacing(-1, 4), [.. Lacing(5, 2), .. Bow(0, 17, 0.5, 0, c3)]);
        }

        /// <summary>
        /// An empty upper arm still shows the plain sleeve, as a long colour is given. The frills
        /// start 5 apart but are 7 long, and the lowest is laid first, so each hem falls over the
        /// top of the next frill down. Higher frills are also narrower, 9.6 against 13 at the
        /// bottom, which lets the lower hems stick out.
        /// </summary>
        static Sleeve Tiered() => new(c1, [], [Frill(12, 7, 13, c3), Frill(7, 7, 11.4, white), Frill(2, 7, 9.6)]);

        static Sleeve Robot() => new(null,
            [
                new(Slab(-4.6, 4, 9.2, 21, 3), steel, Repeated("-5,11 5,11", 4, 0, 3.4)), new(Slab(-9, -8, 18, 16, 4)),
                Ball(0, 0, 3.6, gold),
            ],
            [Ball(0, 0, 5.4, dark), new(Even("0,3 6,3! 8.4,8! 7.4,19! 0,20")), Inset(Slab(-4, 7, 8, 7, 1)),
                Dyed(Puffs("-2.4,17,1 2.4,17,1"), berry)]);

        /// <summary>
        /// The patch follows the ragged cloth because it is sewn on top of it. The two white bands
        /// on the forearm are separate, and the skin shows between and around them.
        /// </summary>
        static Sleeve Torn() => new(null,
            [
                new("0,-7 5.4,-5 7.4,2 8.6,19! 5,14! 3,22! 0,15! -3,20! -5,13! -8.6,17! -7.4,2 -5.4,-5"),
                Inset(Turned(Box(-3.6, 0, 7, 7), 14), c3, Seams("-5,2 -2,3 | 1,7 0,10 | 1,2 4,3", 0.3)),
            ],
            [Strap(4.6, 10, white), Strap(4.4, 12.6, white)]);

        static Sleeve Angel() => new(c1, [Strap(6.6, 8, gold)],
            [
                new("-6,2! 6,2! 13,16 17,42! 6,30 -2,18 -9,17!", c3), new("0,-5.8 6,0 11,12 17,38! 8,23 0,16 -9.6,16! -6,0", Side: (2, 0)),
                Ball(17, 42, 2.2, gold),
            ]);

        /// <summary>
        /// One spike is drawn pointing up, from y -7 to -17, and set at three angles 42 degrees
        /// apart. The spikes come before the shoulder plates, so that the plates cover where they
        /// start.
        /// </summary>
        static Sleeve Spiked() => new(null,
            [
                .. new[] { 10, 52, 94 }.SelectMany(a => Set(0, 1, a, 1, Inset("-3,-7! 0,-17! 3,-7!", steel))),
                new(Even("0,4 8,4! 7.4,14! 0,16"), c3),
                new(Even("0,-8 8,-4 9.6,6! 0,9"), Shine: ["-6,1,0 -4,-3,1 0,-5,0"]),
            ],
            [.. Paired(Inset("4,9! 11,12! 4,15!", steel)), Strap(5.2, 11, c1, 4), Ball(0, 12.6, 1.8, steel)]);

        static Sleeve Chevrons() =>
            new(c1, [Inset(Even("0,1 4.8,0! 4.8,13! 0,17!")), Dyed(Merged(Repeated("-3.6,4! 0,7! 3.6,4!", 3, 0, 3.6, 0.9)), gold)],
            [Strap(5.8, 15, c3, 3), Bead(-2, 16.4, 1.1), Bead(2, 16.4, 1.1)]);

        static Sleeve Mummy()
        {
            // Winds count strips downwards from the height given. They are 4.4 apart and 5.4 high,
            // so neighbours overlap by 1, and each is turned about its own top, by 12 or -10
            // degrees in turn, to look wound by hand. With six strips, those at i 1 and 4 take c1
            // and the rest are white. Calls put the loose end first, so that the strips hide where
            // it begins.
            static IEnumerable<Piece> Wound(double from, int count, double r) => Enumerable.Range(0, count).Select(i =>
                Inset(Turned(Slab(-r, from + i * 4.4, 2 * r, 5.4, 1.6), i % 2 == 0 ? 12 : -10, 0, from + i * 4.4),
                    i % 3 == 1 ? c1 : white));
            return new(null, [Tube("4,10 10,15 9,22 13,27", 1.8, c3, flat: true), .. Wound(-5, 6, 5.8)],
                [Tube("3,12 9,18 8,26 11,32", 1.8, white, flat: true), .. Wound(-3, 5, 5.2)]);
        }

        static Sleeve Bat() => new(c1, [new("3,-5! 9,-13! 8,-2!", c3)],
            [
                new("4,0! 24,4! 19.7,10 22,19! 17,20.8 13,29! 8,23 3,20!", c3, Seams("5,2 22,19 | 5,4 13,29"), (1, 0)),
                new(Even("0,13 6,12! 6.6,19! 3,18! 0,23!")),
            ]);

        /// <summary>
        /// The two narrower ellipses have the same centre and height as the lantern, so their rims
        /// meet at its top and bottom and read as ribs on something round. The straps come last to
        /// cover those meeting points.
        /// </summary>
        static Sleeve Lantern() => new(c1, [],
            [
                new(Ellipse(0, 9.6, 11.4, 9), Ink: [Rim(Ellipse(0, 9.6, 7, 9), 0.6), Rim(Ellipse(0, 9.6, 2.6, 9), 0.6)]),
                Strap(5.6, 17.6, gold, 1.6), Strap(6.2, 1, c3),
            ]);

        static Sleeve Vine() => new(null,
            [Tube("-4,-3 4,3 -4,11 4,19", 1.3, leaf), Frond(3, 3, 11, 70), Frond(-3, 11, 10, -110), Frond(3, 18, 9, 100),
                .. Flower(0, -1, 7)],
            [Tube("-4,2 4,8 -3.4,14 3,19", 1.3, leaf), Frond(3, 8, 10, 80), Badge(Flowers, -2, 15, 4.6, c3)]);

        static Sleeve Bones() => new(c1, [Dyed(Join(Wire("0,0 0,17", 1.4), Puffs("-1.6,-1,2 1.6,-1,2 -1.6,18,2 1.6,18,2")), white)],
            [Dyed(Join(Wire("-1.8,5 -2.2,10 -1.4,15", 0.9), Wire("1.8,5 2.2,10 1.4,15", 0.9), Puffs("-1.6,5,1.5 1.6,5,1.5")), white),
                Strap(5.2, 17.6)]);

        static Sleeve Shaggy() => new(null,
            [new(Even("0,-8 7,-5 11,3! 8,3! 11.4,12! 8,11! 10.4,22! 6,20! 4,27! 0,23!"), Ink: Seams("-3,2 -2,7 | 3,9 2,14 | -3,14 -2,18"))],
            [new(Even("0,8 7,8! 10,20! 5.6,18! 3.6,23! 0,19!"), c3), new(Even("0,-6 6.6,-1 10,8! 7,7! 9,14! 4,12! 0,16!"))]);

        /// <summary>
        /// The white puffs go under the roof and show below its edge. The tassels start at 14,15,
        /// near the corner of the eaves, so a change to the roof's corner at 15,15 means moving
        /// them and the gold edging too.
        /// </summary>
        static Sleeve Pagoda() => new(c1, [Strap(6.6, 15, c3, 1)],
            [
                new(Puffs("-4,16,4.6 4,16,4.6 0,17,4.6"), white), new(Even("0,-5.8 6,0 9,8 15,15! 7,14 0,7!")),
                .. Paired(Tube("14,14.6 7,13.4 0,7", 1.2, gold)), .. Paired(new("14,15! 16.4,22! 11.6,22!", c3)),
            ]);

        /// <summary>
        /// The colours read the same from both ends, while each band is 0.2 narrower and 2.7 lower
        /// than the one before: from 5.6 at y 7 to 4.8 at y 17.8, along with the thinning arm.
        /// </summary>
        static Sleeve Armlets() => new(null, [Tube("-5,7 5,9.6", 1.5, gold), Tube("-5,11 5,13.6", 1.5, gold), Jewel(0, 10, 3.6, c1)],
            [.. new[] { c1, gold, c3, gold, c1 }.Select((on, i) => Strap(5.6 - i * 0.2, 7 + i * 2.7, on, 1.3))]);

        /// <summary>
        /// Four plates, from the lowest up, so that each hangs over the next one down. The outer
        /// edge of a plate runs from y - 1 to y + 5 and they are 5 apart, which leaves an overlap
        /// of 1. Lower plates flare: the bottom corner is 12 out at y 10 but 9 out at y -5. The
        /// gold cords come last, to run across them.
        /// </summary>
        static Sleeve SamuraiPlates() => new(c3,
            [
                .. new[] { 10, 5, 0, -5 }.Select(y => Inset(Even($"0,{y - 2} {8.6 + y * 0.2},{y - 1}! {10 + y * 0.2},{y + 5}! 0,{y + 4}"),
                    c1)),
                .. Paired(Dyed(Wire("4,-5 5.4,14", 0.7), gold)),
            ],
            [Inset(Slab(-4.4, 4, 8.8, 15), c1, Repeated("-1.5,4 -1.5,19", 2, 3, 0)), Strap(5.8, 10, gold, 0.8)]);

        static Sleeve Flames() => new(c1, [.. Blaze(3, 3, 0.6, berry)],
            [
                new("-5.6,19! -10,10 -9,1! -5,7! -3,-1! 0,6! 5,-2! 6,6! 12,0! 11,11 5.6,19! 0,20.4", berry, Side: (1, 0)),
                Dyed("-4,18! -5,11! -2,13! 0,8! 2,13! 6,9! 4,18!", gold), Strap(5.4, 18.4),
            ]);

        /// <summary>
        /// Each white strap has the same place and width as the gold one before it but is a third
        /// as thick, so gold is left above and below it. Change the pair together.
        /// </summary>
        static Sleeve Reflective() =>
            new(c1, [Strap(6.5, 11, gold, 3), Strap(6.5, 11, white, 1).Flat, Inset(Even("0,-2 3.4,-1! 3,3 0,6!"))],
            [Strap(6.1, 9, gold, 3), Strap(6.1, 9, white, 1).Flat, Strap(5.6, 17, c3, 2)]);

        static Sleeve Pearls() => new(null,
            [
                new(Even("0,-7 6,-5 8.6,2! 0,3")), .. Dotted("-7,4 -5,8 -1.8,10 1.8,10 5,8 7,4", (x, y) => Ball(x, y, 1.9, white)),
                .. Dotted("-7,10 -5.4,14 -2,16.4 2,16.4 5.4,14 7,10", (x, y) => Ball(x, y, 1.9, white)), Jewel(0, 21, 2.4),
                Jewel(0, -1, 2.4),
            ]);

        static Sleeve Fins() =>
            new(c1, [new("2,-6! 10,-11 17,-9! 14,-5 16,0! 12,1.6 12,6! 5,5!", c3, Seams("5,-2 16,-9 | 5,0 16,0", 0.3), (1, 0))],
            [new("4,17! 5,4! 12,-3 19,-3! 16,3 19,8! 14,10 15,16!", c3, Seams("5,14 18,-2 | 5,15 18,8", 0.3), (1, 0)),
                Strap(5.2, 17.6, white, 1)]);

        /// <summary>
        /// The ruffs are stars made round 0,0, flattened to 0.42 of their height and moved after
        /// that, so the move sets their final place undisturbed. The wider one, 12 in radius and
        /// then about 5 high each way, lies under the smaller white one.
        /// </summary>
        static Sleeve Pierrot() => new(c1, [Ball(0, 2, 3.2, c3), Ball(0, 13, 3.2, c3)],
            [Ball(0, 6, 3, c3), new(Moved(Sized(Star(0, 0, 12, 0.76, 11), 1, 0.42), 0, 18), c3),
                new(Moved(Sized(Star(0, 0, 10.4, 0.76, 9), 1, 0.42), 0, 15), white)]);

        static Sleeve Crystal()
        {
            // Draws one crystal upright with its foot near 0,0, and lets Set turn, size and place
            // it. At size 0.8 the tip is 14.4 from the foot instead of 18. The shade box covers
            // the right half, from x 0 to 6, which gives the crystal its two faces; it is part of
            // the piece, so it turns along.
            static Piece[] Shard(double x, double y, double degrees, double size, string on) =>
                Set(x, y, degrees, size, new Piece(Even("0,-18! 4,-12! 3,0! 0,1"), on, Shade: [Box(0, -20, 6, 22)], Side: None, Line: 0.6));
            // The cap goes under the shards at the shoulder, but at the wrist the strap comes last
            // and hides their feet.
            return new(null, [Cap(), .. Shard(3, 4, 84, 0.8, c3), .. Shard(0, 1, 8, 0.8, c3), .. Shard(1, 3, 44, 1.1, white)],
                [.. Shard(2, 15, 40, 0.9, white), .. Shard(-2, 15, -26, 0.7, c3), Strap(5.2, 15, c1, 3.4)]);
        }

        static Sleeve Cable()
        {
            // Even links sit at x -1.5 and tilt by 40, odd ones at 1.5 and tilt by -40, each 3
            // lower than the last. As a link is 4 high before it is tilted, it partly covers the
            // one before, which makes the strands seem to cross. Plait(3, 4) puts links at y 3, 6,
            // 9 and 12, and the cuff from y 14 covers the end.
            static IEnumerable<Piece> Plait(double from, int count) => Enumerable.Range(0, count)
                .Select(i => Inset(Ellipse(i % 2 * 3 - 1.5, from + i * 3, 3.6, 2, i % 2 == 0 ? 40 : -40), white));
            return new(c1, [.. Plait(-2, 8)],
                [.. Plait(3, 4), Inset(Slab(-6.6, 14, 13.2, 12, 3), c3, Repeated("-4,14 -4,26", 4, 2.7, 0, 0.3))]);
        }

        static Sleeve Capelet() =>
            new(c3, [new(Even("0,-8 7,-4 13,16! 0,19"), Ink: Seams("-5,17 -3,5 | 5,17 3,5")), Fur(-11.6, 11.6, 16, 2.8)],
            [Fur(-4.4, 4.4, 15.6, 2.6)]);

        static Sleeve SpaceSuit() => new(null,
            [Roll(22, 6.8, steel), Roll(18, 7.4, steel), new(Even("0,-8.6 8,-4 9.4,6 8,16! 0,17")), Ball(0, 4, 4.6, white),
                Dyed(Star(0, 4, 3.2), berry)],
            [
                new(Even("0,-6.6 6.8,0 8.6,9 7,17! 0,18")), Inset(Slab(-4.6, 6, 9.2, 7), dark), Dyed(Puffs("-2,9.4,1.2 2,9.4,1.2"), leaf),
                Strap(7.4, 17.4, c3, 2.2),
            ]);

        static Sleeve Streamers() => new(null,
            [new(Ribbon("3,4,1.6 10,14,2 9,26,2.2 15,38,2", true), c3), Strap(5.4, 3), .. Bow(1, 2, 0.8, 10)],
            [Tube("-4,5 4,9", 1.2, c3), Tube("4,9 -4,13", 1.2, c3), Tube("-4,13 3.6,17", 1.2, c3), .. Bow(1, 18, 0.45)]);

        static Sleeve Scales()
        {
            // The points are written round x 0, and the sideways place goes to Even apart from
            // them. A scale reaches from y - 4 to y + 5.
            static Piece Scale(double x, double y, string on) => Inset(Even($"0,{y - 4} 3.8,{y - 3}! 3.4,{y + 1.4} 0,{y + 5}!", x), on);
            // Rows run from the lowest up, as a scale is 9 high and most rows are 5 apart: the
            // pointed end of each must fall over the row below. The middle scale at y 14 therefore
            // comes before the pair at y 9.
            return new(c3,
                [
                    .. Dotted("0,14 -3.6,9 3.6,9", (x, y) => Scale(x, y, c1)), .. Dotted("-6,4 6,4 0,4", (x, y) => Scale(x, y, gold)),
                    .. Dotted("-3.6,-1 3.6,-1 0,-4", (x, y) => Scale(x, y, c1)),
                ],
                [.. Dotted("0,17 -3,12 3,12", (x, y) => Scale(x, y, c1)), Scale(0, 7, gold)]);
        }

        static Sleeve Rose() => new(null,
            [
                Frond(-2, 6, 14, -150), Frond(2, 6, 15, 140), new(Puffs("0,-4,6 5.6,0,6 3.6,6,6 -3.6,6,6 -5.6,0,6")),
                Inset(Puffs("0,-1.6,4 3,2.6,4 -3,2.6,4"), c3), Inset(Ellipse(0, 1, 3.4), c1, Seams("-2,2 0,-.6 1.6,1 0,2", 0.3)),
            ]);

        static Sleeve ColdShoulder() => new(null,
            [Tube("-3,-5 -4,6", 0.9, c3), Frill(11, 8, 10.4, white), Frill(7, 8, 10), Strap(6, 6.6, c3, 1.2), .. Bow(0, 8, 0.36, 0, c3)]);

        /// <summary>
        /// The forearm patch is cut to the arm by Meet. Its top edge slants from -8,7 to 8,11, a
        /// fall of 0.25 for each unit across, and the stitches step by 2.7 and 0.7 to keep astride
        /// it: the first, from y 6 to 10, is centred where the edge is at y 8.
        /// </summary>
        static Sleeve Patchwork() => new(c1,
            [
                Inset(Turned(Box(-5, 0, 8, 8), -10), gold, Repeated("-6,2 -3,1.6", 3, 0.4, 2.4, 0.3)),
                Inset(Turned(Box(0, 10, 7, 7), 10), c3, Seams("-3,13 0,13.6 | 1,16 .6,19", 0.3)),
            ],
            [
                Inset(Meet(Forearm, Shape("-8,7! 8,11! 8,22! -8,22!")), c3), Dyed(Merged(Repeated("-3.6,6 -4.4,10", 4, 2.7, 0.7)), white),
                Badge(1, 0, 15, 3, berry),
            ]);

        /// <summary>
        /// The lowest plume comes first, so each higher one covers the root of the one beneath.
        /// </summary>
        static Sleeve Plumed() => new(c1,
            [Frond(3, 10, 19, 140, white), Frond(3, 3, 18, 130, c3), Frond(2, -3, 15, 120, c1)],
            [Frond(2, 13, 24, 156, white, 0.2), Frond(3, 8, 25, 140, c3, 0.2), Frond(3, 3, 22, 126, white, 0.2), Frond(1, 3, 15, 150, c1)]);

        static Sleeve Pads() => new(null,
            [new(Even("0,-9 9,-6 11.4,3 9,12! 0,13")), Strap(9.6, 7, white, 1.2), Strap(9, 10.4, c3, 1.2)],
            [Strap(5, 7, dark), new(Ellipse(0, 2, 6.4, 7), c3), Ball(0, 2.6, 3.8, white), Strap(4.6, 17, c1, 2.2)]);

        /// <summary>
        /// The strands start at x 5 and slant out to x 12, each 4 lower than the last; on the upper
        /// arm they start at y 1 to 17. The yoke and the cuff follow them and cover some of their
        /// starts.
        /// </summary>
        static Sleeve Fringed() => new(c1,
            [.. Enumerable.Range(0, 5).Select(i => Tube($"5,{1 + i * 4} 12,{7 + i * 4}", 1.4, dough)),
                Inset(Even("0,-6.6 5,-5 6.4,2! 0,6!"))],
            [.. Enumerable.Range(0, 4).Select(i => Tube($"5,{2 + i * 4} 12,{8 + i * 4}", 1.4, dough)), Strap(5.6, 16, c3, 2.6),
                Bead(-1, 17.4, 1.2, steel)]);
    }

    /// <summary>
    /// Joins the plain sleeve and the design's pieces, then makes up to two cloths. The frame is
    /// part of both names, so two sleeves sewn with the same frame get the same names.
    /// </summary>
    void Sew(int frame, Sleeve sleeve)
    {
        // The plain sleeve has to be first in the array, or it would cover the trimmings. Without
        // a long colour, the design's own array is passed on as it is.
        Piece[] arm = sleeve.Long == null ? sleeve.Arm : [Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0), on: sleeve.Long), .. sleeve.Arm];
        // A missing forearm counts as empty when there is a long colour, because the plain forearm
        // must still be drawn. Without that colour it stays null.
        Piece[]? forearm = sleeve.Long == null ? sleeve.Forearm : [new(plainForearm, sleeve.Long, Line: 1.3), .. sleeve.Forearm ?? []];

        // a line round the whole would cross the elbow, and drown the small pieces
        Cloth($"sleeves/{frame}-shoulder", arm, edge: 0);
        // Null means a bare forearm, and no cloth is made under the hand's name. An empty array is
        // not the same: it would still reach Cloth.
        if (forearm != null) Cloth($"sleeves/{frame}-hand", forearm, edge: 0);
    }
}

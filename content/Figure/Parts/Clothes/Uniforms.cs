/*
 * Draws school, work and sports tops, each as a Top made of two lists of pieces. The first list
 * covers the chest, roughly from the neck down to the waist, and the second what hangs at or below
 * the waist. Details that cross the waist are therefore split, and their numbers in the two lists
 * must agree. Within a list the garment comes first and its trimmings follow, so that they lie on
 * top. All gives the methods as delegates, which build a top when called.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Shirts
{
    /// <summary>What is worn at school, at work and for sport.</summary>
    static class Uniforms
    {
        /// <summary>
        /// A new array on each read; the order of the entries is their only numbering.
        /// </summary>
        public static Func<Top>[] All =>
            [SchoolJacket, Chef, Police, Firefighter, Nurse, Barista, SafariVest, Racer, BasketballVest, Swimsuit];

        /// <summary>
        /// One row of buttons runs through both lists: four from -49 in steps of 9 end at -22, and
        /// the next two go on at -13 and -4. Changing the step in one list breaks the row at the
        /// waist.
        /// </summary>
        static Top SchoolJacket() => new(
            [
                Roomy() with { Ink = Seams("-2.6,-54 -2.6,0 | -14,-41 -7,-41") }, .. Buttons(Midline, -49, 9, 4, gold, 1.6),
                Tube("-7,-64 -.8,-61.6 5.4,-64", 1.2, white),
                StandCollar(c1), Bead(-5, -58, 1.1), Inset(Slab(-13.6, -39, 7, 3.4, 0.6)),
            ],
            [
                Untucked(9) with { Ink = Seams("-2.6,-20 -2.6,12") }, .. Buttons(Midline, -13, 9, 2, gold, 1.6),
                .. Paired(Inset(Slab(-15, -4, 8, 3, 0.6)), -0.2),
            ]);

        /// <summary>
        /// The two button rows stand at x -6 and 4 with the same heights, -45 to -21, inside the
        /// front panel that spans -52 to -14.
        /// </summary>
        static Top Chef() => new(
            [
                Roomy(), Inset("-10,-52! 8,-52! 7,-14! -9,-14!", c1), .. Buttons(-6, -45, 8, 4, c3, 1.5), .. Buttons(4, -45, 8, 4, c3, 1.5),
                StandCollar(),
                Frond(-1, -55, 9, 220, c3), Frond(-1, -55, 9, 140, c3), Bead(-1, -55, 2, c3),
            ],
            [
                Untucked(36, c3, 2) with { Ink = Seams("-8,6 -9,38 | 7,10 8,38") }, Strap(16, -18, c3, 2),
                Inset("-14,-15! -6,-14! -6,6! -15,5!", white, Seams("-15,1 -6,2")),
            ]);

        /// <summary>
        /// The thin tube starts at y -14, inside the slab whose top is -15, and is listed before it
        /// so that the slab hides its foot.
        /// </summary>
        static Top Police() => new(
            [
                Roomy(), Pocket(-10, -38), Pocket(8.4, -38), Inset(Even("1.6,-55! 2.8,-31! 0,-27!", Midline)), .. ShirtCollar(c1),
                Badge(0, -10, -44, 4, gold),
                .. Paired(Inset("-9,-61! -17,-56! -16,-53! -8,-58!"), Midline),
            ],
            [
                Untucked(-10), Strap(16.6, -11, dark, 2.8), Inset(Slab(-4, -12.6, 7, 6, 1), steel), Tube("-15,-14 -15,-21", 0.7, dark),
                Inset(Slab(-16.6, -15, 6, 11, 1)),
            ]);

        static Top Firefighter()
        {
            // A white line on a wider band, both at height y. The line dips by 1.6 in the middle:
            // y -38 and r 17.4 give "-17.4,-38 0,-36.4 17.4,-38". Strap takes its width before its
            // height, the reverse of the order here.
            Piece[] Reflector(double y, double r) => [Strap(r, y, c3, 3), Dyed(Wire($"{-r},{y} 0,{y + 1.6} {r},{y}", 1, true), white)];
            // The x is the clasp's middle but y its top: at -.8,-48 the slab runs from x -3.8 to
            // 2.2.
            Piece Clasp(double x, double y) => Inset(Slab(x - 3, y, 6, 2.4, 1), steel);
            // The front strip is drawn twice, from -56 to -12 in the first list and from -18 to 21
            // in the second. The overlap of 6 keeps it unbroken at the waist.
            return new(
                [
                    Roomy(), .. Reflector(-38, 17.4), Inset(Box(-3.4, -56, 5.2, 44), c1), .. Dotted("-.8,-48 -.8,-28", Clasp),
                    new(Even("0,-56! 8,-66! 13,-57! 0,-51!", Midline)),
                ],
                [
                    Untucked(19, flare: 3), .. Reflector(12, 19.6), Inset(Box(-3.4, -18, 5.2, 39), c1), .. Dotted("-.8,-14 -.8,0", Clasp),
                    Pocket(-11, -5, 9), Pocket(10, -5, 9),
                ]);
        }

        /// <summary>
        /// The cross is two bars, 1.4 by 5 and 5 by 1.4, both centred on -0.8,-37.1, over the
        /// badge. Joined, they become one white shape without a line where they cross.
        /// </summary>
        static Top Nurse() => new(
            [
                Fitted(), Inset(Even("9,-47! 7,-18!", Midline), white), Badge(1, Midline, -37, 5, c3),
                .. Paired(Inset("-7,-63! -13,-56 -7,-50 -.8,-55!", white), Midline),
                Dyed(Join(Box(-1.5, -39.6, 1.4, 5), Box(-3.3, -37.8, 5, 1.4)), white),
            ],
            [Skirt(21, 24, 2, dip: 0.6), Inset(Even("9,-16! 14,10 0,18", -0.4), white), Pocket(-0.4, -2, 9, c3), sash with { On = white }]);

        /// <summary>
        /// The handle is a ring, an ellipse of 1.1 cut from one of 2.2, joined to the cup so that
        /// both take the same white. The beads cover the lower ends of the wooden straps at y -44.
        /// </summary>
        static Top Barista() => new(
            [
                Roomy(on: c3), .. ShirtCollar(c3), .. Paired(Tube("-7,-56 -7.6,-44", 1, wood), Midline),
                new(Even("9,-46! 10,-30 15,-21! 15,0!", -0.4), Side: (3, 0)),
                Dyed(Join(Even("4,-38! 3,-32 0,-31", -1.4), Cut(Ellipse(3.4, -35.6, 2.2), Ellipse(3.4, -35.6, 1.1))), white),
                .. Paired(Bead(-7.4, -44, 1.1), Midline),
            ],
            [
                Untucked(30, flare: 1), Tube("-7,1 -8,-6", 0.9, gold), Inset(Slab(-11, 0, 21, 12), c1, Seams("-.4,0 -.4,12")),
                Strap(15.8, -18, wood, 1), .. Bow(-1, -16, 0.45, 0, wood),
            ]);

        /// <summary>
        /// Whole lapels are made first and then each path in them loses what lies below y -49, so
        /// just the collar part is left above the pockets.
        /// </summary>
        static Top SafariVest() => new(
            [
                Roomy(on: c3), .. JacketFronts(3), .. Dotted("-10.6,-45 9,-45 -10,-33 8.6,-33", (x, y) => Pocket(x, y, 7.6)),
                .. Lapels(c3).Select(l => Mapped(l, p => Cut(p, Below(-49)))),
            ],
            [Untucked(0, c3), .. JacketTails(7, 3), Pocket(-10.6, -7, 10), Pocket(9.6, -7, 10), Bead(-10.6, -4, 1), Bead(9.6, -4, 1)]);

        static Top Racer()
        {
            // A chequered band of nine columns and three rows. Squares with an even x + y are
            // kept, 14 of 27. They are 3.9 wide on a pitch of 4, so neighbours never touch; the
            // last column ends at -18 + 32 + 3.9, which is 17.9.
            var flag = Join(from x in Enumerable.Range(0, 9) from y in Enumerable.Range(0, 3) where (x + y) % 2 == 0 select Slab(-18 + x * 4,
                -46 + y * 4, 3.9, 3.9, 0.1));
            // The white band spans -20 to 20 and would stick out at the sides, so it and the
            // squares are both held to the snug outline.
            return new(
                [
                    Fitted(), Dyed(Box(-20, -46, 40, 12), white, Shape(snug)), Dyed(flag, dark, Shape(snug)), Badge(6, -1, -26, 5, c3),
                    StandCollar(), Bead(2, -58, 1.1, white),
                ],
                [sash, Inset(Slab(-4, -19.6, 7, 6, 1), steel)]);
        }

        /// <summary>
        /// The first half of the outline must keep its trailing blank, or its last point would run
        /// into the first of the second half. The trim repeats the outline's points at neck and
        /// armholes, so edit both.
        /// </summary>
        static Top BasketballVest() => new(
            [
                new("-11.6,-60! -12.6,-48 -17,-41! -15.8,-26 -15.4,-14 -16.4,4! 16,4! 15.4,-14 15.6,-26 16.4,-41! "
                    + "11.4,-48 10,-60! 5,-61! -.8,-48 -6.6,-61!", Side: (4, 0)),
                Tube("-6.6,-60 -.8,-48 5,-60", 1.2, c3), .. Paired(Tube("-11.6,-59 -12.6,-48 -16.6,-41", 1.1, c3), -0.6),
                Dyed(Merged(Seams("-9,-38 -6,-41! -6,-26 | -1,-38 2,-41 5,-37 -1,-26! 5.6,-26", 1.3))),
            ],
            [Untucked(11, flare: 1), Strap(18.4, 9), .. Paired(Dyed("-16,-12! -13,-12! -14.6,8! -18,8!"), -0.2)]);

        /// <summary>
        /// Strapless is called a second time just for its path, which the stripes need in order to
        /// follow the bodice. In the second list the lower tier comes before the upper one, which
        /// overlaps it.
        /// </summary>
        static Top Swimsuit() => new(
            [
                Tube("-9,-46 -4,-58", 1, c3), Tube("7.4,-46 2.4,-58", 1, c3), Strapless(), Stripes(Strapless().Fill.Path, -34, 6, 1.3, 4),
                Fur(-14, 13, -45, 2.8, c3),
            ],
            [Tier(-8, 15.6, 8, c3), Tier(-15, 13.4, 8, c1), Badge(0, -8, -13, 4, gold)]);
    }
}

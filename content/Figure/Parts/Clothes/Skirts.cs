/*
 * Draws skirts, each as a Legwear with null as its first argument and a list of pieces as its
 * second. All hands out the methods themselves, so a skirt is built only when its delegate is
 * called. Pieces are listed from back to front: fur and under-layers come before the cloth that
 * covers them, bands and bows after it. Coordinates are x,y pairs in text with y growing downward,
 * and the waist lies near y -14.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Trousers
{
    /// <summary>Skirts, on the grid of the body.</summary>
    static class Skirts
    {
        /// <summary>
        /// Each read builds a new array of delegates. A skirt is known here only by its place, so
        /// inserting one in the middle shifts those after it.
        /// </summary>
        public static Func<Legwear>[] All =>
            [Kilt, PencilSkirt, Bubble, Sarong, DenimMini, BracedSkirt, Fishtail, PeasantSkirt, CatSkirt, Handkerchief, Tulip, Swags];

        /// <summary>
        /// Fixes the waist at 13.4 and the top at -14, the same height at which several hand-drawn
        /// outlines below begin, so that the shared bands fit over either kind.
        /// </summary>
        static Piece Flared(double w, double length, int folds, string on = c1, double dip = 2) =>
            Skirt(w, length, folds, on, dip, 13.4, -14);

        static Legwear Kilt()
        {
            // Kept in a variable because Checks needs the very piece that it is to cover.
            var cloth = Flared(22, 27, 6, dip: 0.3);
            // The with expression makes a changed copy, so the shared narrowBand keeps its own
            // colour for other skirts.
            return new(null, [cloth, .. Checks(cloth, 10), narrowBand with { On = dark }, Inset(Even("5,-4! 6.4,5 0,10", -0.6), wood),
                .. Dotted("-3.6,4 -.6,5 2.4,4", (x, y) => Bead(x, y, 1.3, white))]);
        }

        /// <summary>
        /// The slit is part of the outline: the hem runs to -8,35, climbs to -6,22 and returns to
        /// -4.6,35.4, a notch about 13 high.
        /// </summary>
        static Legwear PencilSkirt() => new(null, [
            new("-12.4,-21! -17,-2 -19,14 -19.4,33! -8,35! -6,22! -4.6,35.4! 17.6,33! 18,14 16.6,-2 11.6,-21! 0,-19", Side: (4, 0),
                Shine: ["-12,-4,0 -13,6,1 -12.4,16,0"]),
            Strap(13.6, -15, c3, 1.3), Hoop(-0.6, -13.4, 2.8, 1.2),
        ]);

        /// <summary>
        /// The fur lies at y 19 and comes first, so the puffed hem, which runs between 18 and 22,
        /// hides its upper half.
        /// </summary>
        static Legwear Bubble() => new(null, [
            Fur(-17, 17, 19, 3.4, c3),
            new("-13.4,-14! -25,2 -20,18! -13,21 -7,19.6! 0,22 7,19.6! 13,21 20,18! 24.6,2 12.6,-14!", Side: (5, 2),
                Shine: ["-21,6,0 -19,-2,1.2 -15,-7,0"],
                Ink: ["-7,20,.6 -11,6,.5 -7,-9,0", "7,20,.6 10.6,6,.5 6,-9,0"]),
            narrowBand with { On = c3 },
        ]);

        /// <summary>
        /// The tube retraces the slanting hem from -18,17 to 20,54, so it must follow when the
        /// outline changes. Both fronds spring from -14,-10, and the ball comes last to cover their
        /// root.
        /// </summary>
        static Legwear Sarong() => new(null, [
            new("-14.6,-13! -18,6 -18.6,18! 0,26 21,56! 20,20 17,0 13,-14! 0,-10", Side: (4, 0),
                Ink: Seams("-11,-8 2,2 16,4 | -12,-6 0,12 17,24")),
            Tube("-18,17 0,25 20,54", 1.4, c3), .. Petals(11, 14, 5), .. Petals(13, 31, 4), Frond(-14, -10, 18, 205, c3),
            Frond(-14, -10, 14, 165, c3), Ball(-13.6, -10, 3.4, c3),
        ]);

        /// <summary>
        /// The pocket seams mirror each other about -0.3, the same middle as the cloth: -16 and
        /// 15.4 add up to -0.6, twice that middle.
        /// </summary>
        static Legwear DenimMini() => new(null, [
            Fur(-17, 17, 14, 2.2, white), new(Even("0,-12 14.4,-14! 17,-2 19,13! 0,16", -0.3),
                Ink: Seams("-.6,-9 -.6,16 | 2.4,-9 2.4,0 -.6,3 | -16,-3 -10,-4 -8,-9 | 15.4,-3 9.4,-4 7.4,-9"), Side: (4, 0)),
            Badge(1, -10, 6, 3.8, c3), waistband with { On = c3 }, Bead(-0.4, -11.2, 1.5),
        ]);

        static Legwear BracedSkirt()
        {
            // Calls Skirt directly because this one starts at -22, eight units above the top that
            // Flared fixes.
            var cloth = Skirt(26, 20, 5, waist: 12, top: -22);
            // The straps end at y -22, just where the cloth begins, and stand before it so that
            // their ends are tucked under. The front panel from -24 to -12 then covers the join.
            return new(null, [
                .. Paired(Inset(Puffs("-13,-55,3.4 -12.6,-49,3.4 -11.4,-43,3 -10,-38,2.4")), -0.6),
                .. Paired(Tube("-10,-58 -8,-40 -6.6,-22", 1.9, c1, true), -0.6), cloth, Border(cloth, 3, 1.8),
                new(Even("0,-24 12.4,-26! 13.6,-14! 0,-12", -0.5)), .. Buttons(-5.6, -21.4, 5, 2), .. Buttons(4.4, -21.4, 5, 2),
            ]);
        }

        /// <summary>
        /// Seven rows of five arcs make the scales. Odd rows move by 4, half an arc: row 0 starts
        /// at -20,0 and row 1 at -16,7. The tail fins come first so that the body's tip covers
        /// where they meet.
        /// </summary>
        static Legwear Fishtail() => new(null, [
            .. Paired(new("-1,46! -18,44! -26,58 -34,72! -16,74 0,62!", c3, Seams("-8,50 -22,70 | -4,52 -11,69"))),
            new(Even("0,-8! 14.4,-14! 19,4 20,28 18,50! 0,58!", -0.3), Side: (4, 0),
                Ink: [.. Enumerable.Range(0, 7).SelectMany(row => Repeated("0,0 4,3.6 8,0", 5, 8, 0, 0.35)
                    .Select(scale => Moved(scale.Path, row % 2 * 4 - 20, row * 7)))]),
            .. Paired(Frond(0, -7, 20, -76, c3, 0.2), -0.3), Ball(-0.3, -8, 2.8, white),
        ]);

        /// <summary>
        /// The lower tier at 40 precedes the one at 18, and the top panel follows both, so each
        /// layer overlaps the one beneath.
        /// </summary>
        static Legwear PeasantSkirt() => new(null, [
            Tier(40, 23, 24, c1), Tier(18, 19, 23, c3),
            new("-13.4,-14! -18,2 -22,20! 0,24 22,20! 17.6,2 12.6,-14!", Ink: Repeated("-9,-9 -10,2", 4, 6, 0, 0.3), Side: (4, 0)),
            Dyed(Wire("-19,16 -14,20! -9,17! -4.6,21! 0,18! 4.6,21! 9,17! 14,20! 19,16", 0.7), white), narrowBand,
            .. Bow(-0.6, -11, 0.45, 0, c3),
        ]);

        /// <summary>
        /// The white skirt is 33 long and the one over it 29, which leaves a pale rim. The dark
        /// eyes at x -16 and -12 sit evenly about the head's middle at -14.
        /// </summary>
        static Legwear CatSkirt() => new(null, [
            Flared(34, 33, 9, white), Flared(33, 29, 3, dip: 1.6), Dyed(Wire("-12,14 -4,8 -8,2 2,-2 4,-9", 0.5), gold),
            Dyed(Join(Ellipse(-13, 23, 5, 6), Emblem(5, -14, 14, 5), Wire("-10,27 -4,25 -4,18", 1.1))),
            Dyed(Puffs("-16,14.6,.7 -12,14.6,.7"), dark), waistband with { On = dark },
        ]);

        /// <summary>
        /// The under-layer's long points at x -9 and 10 hang on either side of the upper one's
        /// middle point. The seams rise from the upper layer's notches at -12,14 and 12,14 and must
        /// move with them.
        /// </summary>
        static Legwear Handkerchief() => new(null, [
            new("-13,-13! -28,34! -17,26! -9,46! 0,30! 10,46! 17,26! 28,33! 12.4,-13!", c3, Side: (4, 0)),
            new("-13.4,-14! -25,20! -12,14! 0,34! 12,14! 25,19! 12.6,-14!", Ink: Seams("-12,14 -7,-8 | 12,14 6.4,-8"), Side: (4, 0)),
            narrowBand, Jewel(-0.6, -11, 3.2, gold),
        ]);

        /// <summary>
        /// The left petal reaches x 10 at the waist and the right one starts at -11, so the second
        /// wraps over the first.
        /// </summary>
        static Legwear Tulip() => new(null, [
            Flared(17, 19, 2, c3), new("-13.4,-14! -22,6 -17,26! -2,14 10,-13!", Shine: ["-18,10,0 -17.6,1,1.2 -14,-6,0"]),
            new("12.6,-14! 21.6,6 17,26! 0,14 -11,-13!", Side: (4, 0)),
            narrowBand with { On = c3 }, Frond(-9, -11, 12, 220, c3), Frond(-9, -11, 10, 165, c3),
        ]);

        /// <summary>
        /// The drapes' seams gather at -12,14 and 12,14, and the bows at y 15 hide those meeting
        /// points.
        /// </summary>
        static Legwear Swags() => new(null, [
            Flared(34, 44, 9, c3), Flared(32, 36, 7, c3),
            new("-13.4,-14! -25,2 -31,22! -22,26 -12,15! 0,24 12,15! 22,26 31,21! 24.6,2 12.6,-14!", Side: (4, 1),
                Ink: Seams("-12,14 0,17 12,14 | -12,14 -19,19 -27,15 | 12,14 19,19 27,15 | -12,14 -7,-9 | 12,14 6.4,-9")),
            .. Bow(-12, 15, 0.45, 0, white), .. Bow(12, 15, 0.45, 0, white), narrowBand,
        ]);
    }
}

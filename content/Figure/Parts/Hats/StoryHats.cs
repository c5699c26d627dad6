/*
 * Makes ceremonial hats, helmets and masks, each from a method without arguments that returns its
 * pieces from back to front. All hands the methods out as delegates, and calling one builds that
 * hat. Most of the shaping is done by combining outlines: Cut opens a window or leaves a crescent,
 * and an outline given to Dyed as its last argument keeps stripes within the cloth. Shapes are
 * drawn round x 0 unless a last argument to Even or Paired names another middle.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Hats
{
    /// <summary>What is worn at court, in battle and on far journeys.</summary>
    static class StoryHats
    {
        /// <summary>
        /// A hat left out of this list is not offered, even if its method exists. The entries carry
        /// no numbers, so only their order tells a counting reader which hat is which.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            BridalVeil, Hennin, RoyalCrown, Pharaoh, Samurai, Centurion, RaisedVisor, IceCrown, FoxMask, Shako, Bicorne, MoonDiadem,
            Shawl, SleepMask, SpaceHelmet, DivingMask,
        ];

        /// <summary>
        /// The flowers follow the curve of the band, and the largest comes last so that it lies
        /// over its neighbours in the middle.
        /// </summary>
        static Piece[] BridalVeil() =>
        [
            .. Paired(new("0,-96! 52,-94 92,-50 106,20 116,72! 104,80 94,72! 84,80 74,68! 80,10 70,-44 40,-74 0,-82!", white,
                Seams("94,72 92,10 76,-50", 0.5), (4, 1))),
            AliceBand(c3), .. Flower(-52, -70, 13), .. Flower(52, -70, 13, 20), .. Flower(-29, -83, 15, 30), .. Flower(29, -83, 15),
            .. Flower(0, -89, 18),
        ];

        static Piece[] Hennin()
        {
            // The outline serves twice, as the hat and as the limit for its stripes. The three
            // stripes rise by 24 each and run past both edges, so without the limit they would
            // stick out into the air.
            var cone = Shape("-46,-76! 52,-172! 62,-58! 10,-76");
            // The veil comes first and hangs behind the cone. The ball at 52,-170 comes last and
            // hides the point where veil and tip meet.
            return
            [
                new("52,-170! 92,-140 104,-84 124,-30! 108,-22 98,-30! 84,-20! 80,-84 70,-130", white, Seams("98,-30 92,-86 76,-140", 0.5)),
                new(cone, Side: (9, 0)), Dyed(Merged(Repeated("-40,-108 70,-92", 3, 0, -24, 3)), gold, cone),
                Tube("-48,-74 8,-76 64,-56", 8, c3), Jewel(4, -77, 8, berry), Ball(52, -170, 5, gold),
            ];
        }

        /// <summary>
        /// The order builds the crown up: cushion, arches over it, then the gold ring across the
        /// feet of the arches. The fur goes over the ring's lower edge, and the dark spots must
        /// follow the fur or they would be covered.
        /// </summary>
        static Piece[] RoyalCrown() =>
        [
            Glossy(Even("0,-126! 34,-136 64,-116 56,-74! 0,-68")),
            .. Paired(Tube("0,-127 34,-137 65,-117 55,-76", 4.6, gold)), Tube("0,-128 0,-74", 6, gold),
            new(Even("0,-110! 13,-90! 28,-106! 40,-88! 60,-102! 56,-70! 0,-64"), gold), Ball(0, -139, 9, gold),
            Badge(15, 0, -155, 11, gold),
            Jewel(0, -86, 8), Jewel(-30, -85, 6), Jewel(30, -85, 6), Fur(-54, 54, -67, 10),
            Dyed(Puffs("-42,-65,2.4 -15,-62,2.4 15,-62,2.4 42,-65,2.4"), dark),
        ];

        static Piece[] Pharaoh()
        {
            // Nine stripes, 20 apart, are laid from -120 to 120 and held within this outline,
            // whose widest point is 112. They therefore reach the edge of the cloth at every
            // height.
            var cloth = Even("0,-116 48,-108 76,-84! 98,-30 112,22! 84,40! 82,70! 58,70! 63,8 61,-26 41,-52 0,-58");
            return
            [
                new(cloth, Side: (7, 2)), Dyed(Merged(Repeated("-120,-76 0,-104 120,-76", 9, 0, 20, 4.4)), gold, cloth),
                new(Even("0,-68 46,-60 69,-28! 60,-24! 40,-50 0,-56"), c3),
                new(Even("0,-108 10,-100 13,-86 5,-68 4,-58! 0,-58"), gold, Repeated("-7,-82 7,-82", 3, 0, 5)), .. BeadEyes(4, -97, 2),
            ];
        }

        /// <summary>
        /// The ball at 0,-78 closes the list because both horns start on the middle line, between
        /// -68 and -84, and its radius of 13 covers their seam.
        /// </summary>
        static Piece[] Samurai() =>
        [
            .. Paired(new("70,-60! 96,-40 118,6! 96,14 70,12! 66,-30", Ink: Seams("66,-28 100,-34 | 68,-8 112,-14", 0.8))),
            Glossy(Skullcap, ink: Seams("0,-117 -40,-96 -54,-52 | 0,-117 40,-96 54,-52", 0.7)),
            new(Even("0,-70 40,-66 70,-48! 36,-46 0,-42!"), c3), .. Paired(new("58,-66! 92,-78! 102,-56 92,-34! 64,-40!", c3)),
            .. Paired(Ball(82, -56, 6, gold)),
            .. Paired(new("0,-68! 34,-88 50,-124 66,-156! 44,-148! 32,-118 20,-96 0,-84!", gold)), Ball(0, -78, 13, berry),
        ];

        /// <summary>
        /// Range(-4, 9) gives -4 to 4, so nine lines fan out from -40 to 40 degrees. They turn
        /// about 0,-60, below the crest, and so spread like bristles. The crest stands before the
        /// cap in the list, and the cap hides its foot.
        /// </summary>
        static Piece[] Centurion() =>
        [
            new(Even("0,-166 46,-154 78,-122! 44,-96! 0,-108"), Side: (5, 2),
                Ink: [.. Enumerable.Range(-4, 9).Select(i => (Line)Turned(Ribbon("0,-126,0 0,-168,.8"), i * 10, 0, -60))]),
            Tube("-48,-106 0,-121 48,-106", 5, gold), .. Paired(new("84,-44! 86,-4 70,28! 60,14! 64,-8 58,-48!", steel)),
            Glossy(Skullcap, steel), new(Even("0,-90! 34,-70 86,-50! 86,-34! 44,-49 0,-53"), c3), .. Paired(Ball(76, -42, 7, gold)),
            Badge(11, 0, -69, 10, gold),
        ];

        /// <summary>
        /// Each dot is the centre of a slit 6 wide and 22 high, hence x - 3 and y - 11. The slits
        /// follow the visor in the list, and the gold balls sit over its outer ends.
        /// </summary>
        static Piece[] RaisedVisor() =>
        [
            new(Ribbon("4,-116,5 20,-148,13 60,-154,15 96,-124,11 108,-84,0"), Ink: ["8,-124,0 44,-152,.7 92,-124,0"], Side: (3, 3)),
            Glossy(Cowl, steel), CowlRim(),
            new(Even("0,-112! 44,-100 82,-58! 78,-44! 40,-60 0,-52!"), steel, Seams("0,-112 0,-52", 0.7), (5, 3)),
            .. Dotted("-46,-78 -31,-82 -16,-83 16,-83 31,-82 46,-78", (x, y) => Dyed(Slab(x - 3, y - 11, 6, 22, 3), dark)),
            .. Paired(Ball(79, -50, 8, gold)),
        ];

        static Piece[] IceCrown()
        {
            // An icicle is drawn upwards from a foot at 0,0, then placed along a curve. For 52
            // degrees the foot goes to 59.8,-55.2 and the tilt is 31.2; for -52 the square keeps
            // the height and only the side changes. The shaded box covers the right half, and its
            // height of 90 allows for the longest icicle, 78.
            static Piece[] Icicle(double degrees, double length, string on) =>
                Set(degrees * 1.15, -76 + degrees * degrees / 130, degrees * 0.6, 1,
                new Piece(Even($"0,{-length}! 10,{-length * 0.6}! 6,0! 0,0"), on, Shade: [Box(0, -90, 12, 90)], Side: None));
            // The outer icicles come first and the tall middle one last, so each overlaps the one
            // further out. The tube then covers all the feet and has to follow the curve set in
            // Icicle.
            return
            [
                .. Icicle(-52, 30, c1), .. Icicle(52, 30, c1), .. Icicle(-35, 42, white), .. Icicle(35, 42, white), .. Icicle(-18, 56, c1),
                .. Icicle(18, 56, c1), .. Icicle(0, 78, white), Tube("-66,-52 -36,-69 0,-74 36,-69 66,-52", 4.6, c3), Jewel(0, -75, 10, c1),
            ];
        }

        /// <summary>
        /// The mask is drawn upright round its own 0,0, so Paired can mirror ears and eyes before
        /// Set tilts the whole by 24 degrees. The cord and tassel stay outside Set and hang
        /// straight at x 84.
        /// </summary>
        static Piece[] FoxMask() =>
        [
            Tube("-74,-44 -30,-68 40,-76", 2.8, c3),
            .. Set(54, -70, 24, 1,
            [
                new(Even("0,-28 12,-28! 32,-54! 37,-18 36,6 18,24 0,40!"), white, Side: (4, 2)),
                .. Paired(Inset("19,-26! 30,-43! 32,-20!", c1)),
                .. Paired(Dyed(Ribbon("7,2,0 17,-5,2.6 28,-6,0"), dark)), .. Paired(Dyed(Ribbon("16,12,0 25,9,2 34,3,0"), c1)),
                Dyed(Emblem(8, 0, -14, 8), c1), Dyed(Ellipse(0, 31, 4.4, 3.4), dark),
            ]),
            Tube("80,-46 84,-22", 2.2, c3), new(Even("2,-20! 7,6! 0,8", 84), c3), Ball(84, -22, 6, gold),
        ];

        /// <summary>
        /// The lower band comes after the peak and hides its upper edge. At 59 it is also 1 wider
        /// than the crown's foot, so no crown shows beside it.
        /// </summary>
        static Piece[] Shako() =>
        [
            new(Even("0,-176! 11,-158 5,-132! 0,-132"), white, Seams("0,-168 0,-134")),
            Glossy("-62,-136! 0,-142 62,-136! 58,-58! 0,-48 -58,-58!"),
            Hatband(62, -139, 11), Tube("-59,-116 -34,-88 0,-80 34,-88 59,-116", 3, gold), Badge(11, 0, -104, 15, gold),
            new(Even("0,-60 58,-62! 70,-46 40,-35 0,-32"), dark, Shine: ["-52,-46,0 -30,-40,1.6 0,-38,0"]), Hatband(59, -70, 11),
        ];

        static Piece[] Bicorne()
        {
            // The gold trim is this outline less a copy of itself moved 9 down, which leaves a
            // strip along the upper edge only. A change to the felt changes the trim with it.
            var felt = Even("0,-140 44,-124 80,-80 124,-46! 70,-44 0,-58");
            return
            [
                Glossy(felt), Inset(Cut(felt, Moved(felt, 0, 9)), gold), Tube("26,-120 20,-58", 4, gold, flat: true),
                new(Star(24, -98, 22, 0.84, 14), c3), Ball(24, -98, 13, white), Ball(24, -98, 7, berry),
                .. Paired(new("116,-48! 122,-48! 126,-24! 112,-24!", gold)),
            ];
        }

        /// <summary>
        /// Both Dotted lists must hold the same points: the first hangs a chain from 18 above each,
        /// the second puts a badge at its lower end. The crescent is a circle of 31 less one of 26
        /// set 12 higher, which leaves it 17 thick at the bottom and open at the top.
        /// </summary>
        static Piece[] MoonDiadem() =>
        [
            .. Dotted("-58,-32 -36,-42 36,-42 58,-32", (x, y) => Dyed(Wire($"{x},{y - 18} {x},{y}", 0.9), gold)),
            .. Dotted("-58,-32 -36,-42 36,-42 58,-32", (x, y) => Badge(0, x, y, 7, c3)),
            Tube("-76,-42 -40,-60 0,-64 40,-60 76,-42", 3.4, gold),
            new(Cut(Ellipse(0, -96, 31), Ellipse(0, -108, 26)), Side: (2, 3)), Badge(15, 0, -104, 14, white), Jewel(0, -62, 7),
        ];

        /// <summary>
        /// The second Shape is cut out to leave the face free. The c3 piece then goes round the
        /// upper part of that opening and covers its edge.
        /// </summary>
        static Piece[] Shawl() =>
        [
            new("30,56! 62,52! 76,84 78,106! 60,98! 46,108! 42,80", Ink: Seams("54,60 60,98", 0.5)),
            Glossy(Cut(Shape("0,-112 58,-98 88,-50 86,14 56,56 -8,68 -62,52 -88,10 -88,-50 -58,-98"),
                    Shape("-4,-62 34,-50 47,-14 34,21 8,39 -22,44 -52,29 -64,0 -52,-46")),
                ink: Seams("74,-30 64,26 20,56 -30,58 | -78,-20 -60,-66 -4,-84 50,-72", 0.6)),
            new("-62,-28! -44,-58 -4,-70 36,-58 48,-24! 28,-44 -4,-50 -38,-44", c3), .. Set(62, -52, 0, 1, Badge(Flowers, 0, 0, 12, gold)),
        ];

        /// <summary>
        /// The strap is centred on 0, but both layers of the mask and the closed eyes take -4 as
        /// their middle. Change one of the three and the eyes no longer sit evenly.
        /// </summary>
        static Piece[] SleepMask() =>
        [
            Tube("-80,-46 -44,-66 0,-72 44,-66 80,-46", 4.6, c3),
            new(Even("0,-92 34,-97 62,-82 60,-52 30,-43 0,-53", -4), white, Side: (3, 3)),
            new(Even("0,-86 32,-91 55,-79 54,-56 30,-49 0,-59", -4), Side: (3, 3), Drop: None),
            .. Paired(Dyed(Merged(Seams("10,-73 24,-65 38,-73 | 15,-68 12,-62 | 24,-65 24,-58 | 33,-68 36,-62", 1.5)), white), -4),
        ];

        /// <summary>
        /// The window is cut from -76 to 70, and the white frame runs from -82 to 76 outside and
        /// -74 to 68 inside. It thus overlaps the cut by 2 at the sides and hides the raw edge.
        /// </summary>
        static Piece[] SpaceHelmet() =>
        [
            Tube("70,-70 92,-126", 2.6, steel), Ball(93, -129, 7, berry),
            Glossy(Cut(Ellipse(0, -28, 98, 94), Slab(-76, -70, 146, 120, 52))),
            new(Cut(Slab(-82, -76, 158, 132, 58), Slab(-74, -68, 142, 117, 50)), white),
            .. Paired(new(Slab(84, -40, 22, 50, 9), c3)), new(Slab(-42, 52, 74, 15, 7), steel), Inset(Slab(-20, -108, 40, 20, 8), gold),
            Dyed(Puffs("-18,60,3 8,60,3"), berry), Dyed(Ellipse(-5, 60, 3), leaf),
        ];

        /// <summary>
        /// Frame and glass share the middle -4. The berry tube is laid over the snorkel's upper
        /// end, and the two hoops float free above it as bubbles.
        /// </summary>
        static Piece[] DivingMask() =>
        [
            Tube("-80,-44 -44,-66 0,-72 44,-66 80,-44", 5.4, c3), Tube("66,22 84,16 90,-10 86,-80 92,-112", 5.4),
            Tube("89,-104 93,-120", 7, berry, true),
            new(Even("0,-100 42,-98 58,-78 48,-50 18,-48 0,-60", -4), Side: (3, 3)),
            new(Even("0,-92 38,-90 50,-77 43,-58 20,-56 0,-69", -4), steel, Shine: ["-42,-64,2.4 -28,-86,2.4", "-30,-64,1.2 -17,-85,1.2"],
                Drop: None),
            Hoop(106, -134, 7, 3, white), Hoop(92, -148, 5, 2.6, white),
        ];
    }
}

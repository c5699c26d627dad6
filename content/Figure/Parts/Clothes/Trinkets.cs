/*
 * Draws hair ornaments, each as an array of pieces listed from back to front. All offers the
 * methods as delegates, so nothing is drawn until one is called. Things that stand straight over
 * the hair are drawn in place, while tilted or repeated ones are drawn round their own origin and
 * then handed to Set, which takes a place, an angle and a size. Where one piece ends in another,
 * both repeat the same coordinates, so they have to be changed together.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class HeadOrnaments
{
    /// <summary>What is pinned into the hair, grows out of it or hovers near it; drawn round x 0, as hats are.</summary>
    static class Trinkets
    {
        /// <summary>
        /// The array is made anew on each read, and the place in it is the only thing that tells
        /// one trinket from another.
        /// </summary>
        public static Func<Piece[]>[] All =>
            [Hairsticks, BatWings, ElfEars, Toadstools, Cherries, LightBulb, Aerials, Snail, SpiritFlames, SkullClip, Dizzy, Barrettes];

        /// <summary>
        /// The balls sit exactly on the sticks' ends at 92,-104 and 104,-78. The fan is drawn with
        /// its pivot at 0,0, so that Set turns it by 30 degrees about that point.
        /// </summary>
        static Piece[] Hairsticks() =>
        [
            Tube("40,-56 92,-104", 2.4, wood), Tube("40,-66 104,-78", 2.4, wood), Ball(92, -104, 6, c3), Ball(104, -78, 5, gold),
            .. Dotted("68,-38 68,-27 68,-16 80,-44 80,-33", (x, y) => Badge(8, x, y, 6.4, c3)),
            .. Set(60, -52, 30, 1, new Piece("0,0! -26,-22! 0,-34 26,-22!", Ink: Seams("0,0 -13,-31 | 0,0 0,-34 | 0,0 13,-31")),
                Ball(0, -2, 5, gold)),
        ];

        /// <summary>
        /// The ribbons reuse corners of the membrane, such as 84,-94 and 120,-70. The third number
        /// of each point is a width, so the bones thin from 3.4 to 1 at the tips. Joining them
        /// gives the wing one outline instead of lines across each joint.
        /// </summary>
        static Piece[] BatWings() =>
        [
            .. Paired(new("58,-58! 84,-94! 120,-70! 106,-66 104,-50! 90,-56 80,-42! 72,-54", c3)),
            .. Paired(new(Join(Ribbon("56,-58,4 72,-72,3.4 84,-94,3.4"), Ribbon("84,-94,3 104,-86,2.6 120,-70,1"),
                Ribbon("84,-92,2 104,-50,1")))),
        ];

        /// <summary>
        /// The hoop stands outside the Paired calls, so only one ear wears it.
        /// </summary>
        static Piece[] ElfEars() =>
        [
            .. Paired(new("54,-4! 76,-14 104,-28! 90,2 70,18 54,16!", Side: (2, 2)), -6), .. Paired(Inset("62,2! 90,-16! 78,4 66,11"), -6),
            Hoop(76, 16, 6, 2.4),
        ];

        static Piece[] Toadstools()
        {
            // Drawn with its foot near 0,0 and its cap up to y -38, so that turning and scaling
            // keep the foot in place. At size 0.8 the cap's top comes to about 30 above x, y.
            static Piece[] One(double x, double y, double degrees, double size, string on) => Set(x, y, degrees, size,
                new Piece(Even("0,-20 5,-20! 7,0 0,3"), white), new(Even("0,-38 16,-31 21,-17! 0,-14"), on),
                Dyed(Puffs("-9,-26,3.4 3,-31,2.8 11,-22,2.8"), white));
            // The largest comes last and so stands in front of the two smaller ones.
            return [.. One(-34, -76, -24, 0.8, c3), .. One(46, -70, 34, 0.7, c3), .. One(24, -82, 10, 1.2, c1)];
        }

        /// <summary>
        /// Both stalks meet at 56,-80, where the bow covers the join, and their lower ends run into
        /// the fruit.
        /// </summary>
        static Piece[] Cherries() =>
        [
            Tube("40,-48 44,-66 56,-80", 1.6, leaf), Tube("64,-40 62,-62 56,-80", 1.6, leaf), Ball(40, -46, 11), Ball(64, -38, 11),
            .. Bow(56, -80, 1.1, 20, c3),
        ];

        /// <summary>
        /// Five rays turn about 0,-132, the middle of the glass, from -80 to 80 degrees in steps of
        /// 40. They start 25 from that middle while the glass reaches 19, which leaves a gap of 6.
        /// </summary>
        static Piece[] LightBulb() =>
        [
            .. new[] { -80, -40, 0, 40, 80 }.SelectMany(degrees => Set(0, -132, degrees, 1, Tube("0,-25 0,-34", 2.4, gold))),
            new(Slab(-8, -110, 16, 14, 4), c3, Seams("-8,-105 8,-105 | -8,-101 8,-101")),
            new(Even("0,-151 19,-132 10,-115 9,-109! 0,-109"), Ink: Seams("-3,-110 -5,-128! 0,-124! 5,-128! 3,-110", 0.5),
                Shine: ["-13,-132,0 -10,-141,2 -3,-145,0"]),
        ];

        /// <summary>
        /// The inner ellipse is centred 2 units further out than the steel one, so the rim looks
        /// thicker towards the face.
        /// </summary>
        static Piece[] Aerials() =>
        [
            .. Paired(new("70,-22! 80,-64! 100,-92! 94,-50! 84,-14!")), .. Paired(Dyed(Wire("82,-36 88,-62", 1.6), white)),
            .. Paired(new(Ellipse(76, -12, 13, 19), steel)), .. Paired(new(Ellipse(78, -12, 7, 11), c3)),
        ];

        /// <summary>
        /// Numbers here are relative to 10,-84. The shell's spiral is given to the ball as its Ink,
        /// so it belongs to that piece and not to a separate one.
        /// </summary>
        static Piece[] Snail() => Set(10, -84, 4, 1,
            Tube("-26,-24 -32,-38", 1.6, c3), Tube("-20,-24 -17,-39", 1.6, c3), Ball(-32, -39, 3, c3), Ball(-17, -40, 3, c3),
            new("-32,-18 -23,-28 -13,-18 -6,-8 14,-4 36,0! 0,3 -26,-2", c3), Smiley(-23, -18, 1),
            Ball(8, -20, 19) with { Ink = Seams("8,-20 12,-22 10,-28 0,-24 2,-12 16,-10 24,-22", 0.7) });

        /// <summary>
        /// Each face sits 11 or 12 units above the foot of its flame, so both calls must move
        /// together; the smallest flame has no face.
        /// </summary>
        static Piece[] SpiritFlames() =>
            [.. Blaze(-92, -30, 1.3, c1), Smiley(-92, -41, 1), .. Blaze(88, -66, 1.5, c1), Smiley(88, -78, 1.1), .. Blaze(100, -14, 0.9)];

        /// <summary>
        /// The teeth are lines from y 10 to 14, ending on the lower edge of the jaw, which starts
        /// at 4 and is 14 wide and 10 high.
        /// </summary>
        static Piece[] SkullClip() => Set(52, -58, 22, 1,
        [
            .. Bow(0, 0, 2), Inset(Join(Ellipse(0, -2, 12, 11), Slab(-7, 4, 14, 10)), white, Seams("-2.4,10 -2.4,14 | 2.4,10 2.4,14")),
            Dyed(Join(Heart(-5, -1, 0.7), Heart(5, -1, 0.7)), dark),
        ]);

        /// <summary>
        /// The ring reaches 62 to either side of x 0. The signs are placed by hand near it, and the
        /// ball at 62,-102 sits on its right end.
        /// </summary>
        static Piece[] Dizzy() =>
        [
            Hoop(0, -100, 62, 3.4, white, 15), Badge(0, -54, -106, 11), Badge(0, 20, -86, 13), Badge(0, 26, -116, 8, c3),
            Badge(0, -26, -88, 8, c3),
            Ball(62, -102, 9, gold), Inset("69,-105! 77,-102! 69,-99!", berry), Dyed(Ellipse(65, -104, 1.5), dark),
            Frond(60, -101, 15, -50, gold),
        ];

        /// <summary>
        /// The second shape is cut out of the first, so the hair shows through the hole instead of
        /// a painted patch.
        /// </summary>
        static Piece[] Barrettes() =>
        [
            Tube("-58,-56 -36,-38", 2.8, c3), Tube("-56,-38 -38,-58", 2.8, c3), Tube("34,-58 60,-66", 3.4),
            Tube("38,-47 65,-53", 3.4, white),
            new(Cut(Shape("40,-36! 66,-43 71,-36 66,-30"), Shape("52,-36! 65,-38.6! 65,-34!"))),
        ];
    }
}

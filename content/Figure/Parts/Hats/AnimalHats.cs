/*
 * Builds the animal hats, each method returning a new array of pieces listed from back to front.
 * The shapes are drawn about x 0, which lets Paired and Even make both sides from the right half;
 * Describe in Hats then moves the finished hat to HairMiddle with Set. All hands the methods over
 * uncalled, and Describe calls each one inside the drawing function it gives to Cloth.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Hats
{
    /// <summary>Hoods that make an animal of their wearer, and animals that sit on the head.</summary>
    static class AnimalHats
    {
        /// <summary>
        /// The order decides the frame numbers, since Describe joins the four hat lists and matches
        /// them with its numbers one by one. A hat put in or taken out here shifts every later one,
        /// those of SillyHats too, so the number list has to change with it.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Shark, Penguin, Sheep, Dinosaur, Nest, Unicorn, Octopus, Lion, Owl, Axolotl, Crab, Elephant, Jellyfish, Cow, Ladybird,
        ];

        /// <summary>
        /// Sets teeth along an arc over the brow, evenly spaced and centred on the middle.
        /// </summary>
        static IEnumerable<Piece> Teeth(int count, double apart) => Enumerable.Range(0, count).SelectMany(i =>
        {
            // Dividing by 2.0 keeps the half for even counts. Nine teeth 18 apart run from -72 to
            // 72 degrees with one in the middle; six teeth 20 apart run from -50 to 50 with none
            // there.
            double degrees = (i - (count - 1) / 2.0) * apart, angle = double.DegreesToRadians(degrees);
            // The arc is an ellipse about 0,-4, so the middle tooth stands at 0,-66. Each tooth is
            // turned by its own angle, which keeps its point directed inwards.
            return Set(66 * Math.Sin(angle), -4 - 62 * Math.Cos(angle), degrees, 1, Inset("-8,-1! 8,-1! 0,16!", white));
        });

        /// <summary>
        /// The teeth come before the cowl, so its edge covers their roots. The gills are ink on
        /// that one piece, which Paired cannot mirror for them, so the left set is written out with
        /// a step of -1.6 against 1.6.
        /// </summary>
        static Piece[] Shark() =>
        [
            new("-22,-112! -2,-146 30,-162! 24,-136 30,-110!"), .. Paired(new("86,-30! 112,-8 124,20! 102,16 82,8!")), .. Teeth(9, 18),
            Glossy(Cowl, ink: [.. Repeated("74,-58 80,-52 84,-44", 3, 1.6, 9, 0.7),
                .. Repeated("-74,-58 -80,-52 -84,-44", 3, -1.6, 9, 0.7)]),
            CowlRim(), .. BeadEyes(44, -87, 6),
        ];

        /// <summary>
        /// The white face is cut to the skullcap with Meet, so it cannot spill over the edge if its
        /// own half outline is made larger.
        /// </summary>
        static Piece[] Penguin() =>
        [
            .. Paired(new("78,-62! 98,-34 102,8! 82,-6 70,-40!")), Glossy(Skullcap),
            Inset(Meet(Skullcap, Even("0,-86! 26,-104 52,-86 58,-40! 0,-40")), white), .. BeadEyes(27, -82),
            new(Even("0,-80 15,-72! 0,-58!"), gold), .. Paired(Dyed(Ellipse(44, -68, 7, 4), berry)), .. Bow(48, -110, 1.2, 24, c3),
        ];

        /// <summary>
        /// Joining the fleece to the skullcap gives one outline without lines between the parts.
        /// The horns follow it and so curl over the wool.
        /// </summary>
        static Piece[] Sheep() =>
        [
            .. Paired(new(Ellipse(102, -26, 22, 11, 28), c3)),
            new(Join(Skullcap, Fleece(-30, 78, 78, 104, 13, 17), Fleece(-32, 70, 36, 76, 8, 14)), Side: (7, 5),
                Ink: Seams("-30,-92 -22,-98 -16,-90 -22,-86 | 14,-100 22,-106 28,-98 22,-94 | -4,-74 4,-80 10,-72 4,-68", 0.6)),
            .. Paired(new(Ribbon("46,-92,9 72,-104,11 94,-82,10 82,-58,8 66,-68,6 74,-80,3"), dough,
                Seams("62,-114 64,-92 | 90,-106 78,-92 | 104,-76 84,-78", 0.6), (2, 2))),
        ];

        /// <summary>
        /// The spikes stand on a parabola that follows the top of the cowl: angle 0 gives 0,-116,
        /// angle 50 gives 71,-88.8, tilted by the same 50 degrees. The teeth come before the cowl,
        /// as on the shark.
        /// </summary>
        static Piece[] Dinosaur() =>
        [
            .. new[] { -50, -25, 0, 25,
                50 }.SelectMany(a => Set(a * 1.42, -116 + a * a / 92.0, a, 1, new Piece(Even("0,-30! 11,-14 15,6! 0,6"), c3))),
            .. Teeth(6, 20), Glossy(Cowl), Dyed(Puffs("-78,-30,6 -82,-8,4 78,-34,7 82,-12,4.6 68,-60,4"), c3),
            new(Even("0,-94 34,-88 54,-66 46,-56! 0,-63"), Side: (4, 2)), Dyed(Puffs("-14,-78,3.4 14,-78,3.4"), dark),
            .. Paired(Ball(44, -96, 13, white)), .. BeadEyes(43, -95, 6),
        ];

        /// <summary>
        /// The eggs and the bird come first so that the straw hides their lower halves. The bird
        /// sits off the middle: Set moves its eyes by 22, to x 13 and 31, and the beak gets the
        /// same 22 as the second argument of Even.
        /// </summary>
        static Piece[] Nest() =>
        [
            new(Ellipse(0, -100, 54, 11), dark), new(Ellipse(-30, -110, 13, 17, -14), c3), new(Ellipse(-8, -108, 12, 16, 6), white),
            Frond(24, -138, 16, 14, c1), Ball(24, -119, 22), .. Set(22, 0, 0, 1, BeadEyes(9, -123, 3)),
            Inset(Even("0,-121 6,-117! 0,-111!", 22), gold),
            new("-58,-102! 0,-95 58,-102! 66,-108! 60,-92 44,-74 0,-68 -44,-74 -58,-88! -72,-92!", wood,
                Seams("-52,-92 -10,-84 30,-90 | -40,-80 10,-76 50,-88 | -24,-94 6,-88 | 20,-82 54,-96", 0.7), (5, 3)),
            Frond(-54, -90, 26, -56), Frond(52, -84, 22, 100),
        ];

        /// <summary>
        /// The mane is two single ribbons, long on the right and short on the left, so it must not
        /// go through Paired. The horn follows them and covers where they begin.
        /// </summary>
        static Piece[] Unicorn() =>
        [
            .. Paired(new("40,-106! 54,-130 74,-142! 80,-116 72,-86!")), .. Paired(Inset("54,-106! 70,-129! 69,-98!")), Glossy(Cowl),
            CowlRim(white),
            new(Ribbon("4,-116,8 46,-104,13 80,-66,12 92,-24,9 108,-6,0"), c3, ["20,-114,0 62,-90,.6 90,-30,0"]),
            new(Ribbon("6,-114,9 -22,-106,12 -40,-86,7 -56,-80,0"), c3),
            new(Even("0,-170! 13,-104! 0,-99"), gold, Repeated("-14,-106 14,-116", 4, 0, -13, 0.6)),
            .. Paired(Dyed(Wire("18,-85 27,-79 36,-83", 1.5), dark)),
        ];

        /// <summary>
        /// Three paired ribbons make six arms, and the head after them hides their upper ends. The
        /// spots are one piece, so their left and right places are both written out.
        /// </summary>
        static Piece[] Octopus() =>
        [
            .. Paired(new(Ribbon("40,-84,11 78,-76,10 102,-88,7 100,-106,4.6 90,-104,2.6"), Side: (2, 2))),
            .. Paired(new(Ribbon("34,-80,12 66,-54,10 76,-20,8 92,-8,5 99,-20,2.6"), Side: (2, 2))),
            .. Paired(new(Ribbon("14,-84,11 24,-58,9 40,-46,6 48,-56,2.6"), Side: (2, 2))),
            Glossy(Even("0,-152 42,-134 50,-100 34,-76 0,-70")),
            Dyed(Puffs("-62,-56,3.4 -71,-40,3.2 -75,-24,3 62,-56,3.4 71,-40,3.2 75,-24,3 -80,-76,3 80,-76,3 20,-136,6 34,-122,4"), c3),
            .. Paired(Ball(21, -102, 10, white)), .. BeadEyes(20, -101, 4.6), Hoop(0, -87, 7, 4, berry),
        ];

        /// <summary>
        /// The mane is a star of 15 points with the face and everything below y 44 cut away. Its
        /// ink lines turn about the star's own middle, 0,-24, in steps of 24 degrees, which is 360
        /// / 15, so each falls on a point. They run from -120 to 120, leaving out the four lowest
        /// points. Another number of points needs another step.
        /// </summary>
        static Piece[] Lion() =>
        [
            new(Cut(Star(0, -24, 122, 0.82, 15), Ellipse(-2, -6, 66, 64), Box(-130, 44, 260, 90), Box(-64, 0, 128, 90)), Side: (7, 4),
                Ink: [.. Enumerable.Range(-5, 11).Select(i => (Line)Turned(Ribbon("0,-108,0 0,-136,.8"), i * 24, 0, -24))]),
            .. Paired(Ball(54, -94, 19, c3)), .. Paired(Inset(Ellipse(54, -94, 10), dough)),
            new(Even("0,-102 52,-86 76,-40 72,30! 62,8 60,-26 41,-53 0,-61"), c3, Side: (4, 2)), .. BeadEyes(28, -80, 4.4),
            Inset(Puffs("-8,-68,9 8,-68,9"), white), Dyed(Even("0,-80 7,-78! 0,-70!"), dark),
        ];

        /// <summary>
        /// The pupils stand at 26 inside eyes at 28, which makes the owl look slightly inwards.
        /// </summary>
        static Piece[] Owl() =>
        [
            .. Paired(new("36,-108! 62,-126 88,-140! 84,-124! 94,-122! 76,-82!")), Glossy(Skullcap),
            .. Paired(new("70,-66! 92,-50 96,-8! 86,-14! 80,-2! 74,-14! 64,-10! 62,-40", c3)),
            .. Paired(new(Star(28, -84, 28, 0.86, 12), c3, Side: None)), .. Paired(Ball(28, -84, 18, white)), .. BeadEyes(26, -84, 9),
            new(Even("0,-80 9,-70 0,-48!"), gold),
        ];

        /// <summary>
        /// Each gill is first set in place and tilted, by 38, 66 or 96 degrees going down the side,
        /// and only then mirrored, so the left ones get the opposite tilt without numbers of their
        /// own.
        /// </summary>
        static Piece[] Axolotl() =>
        [
            .. new[] { (60, -92, 38), (78, -66, 66), (84, -38, 96) }.SelectMany(at => Set(at.Item1, at.Item2, at.Item3, 1,
                new Piece(Puffs("0,-2,8 -5,-14,8 5,-14,8 -5,-26,7 5,-26,7 0,-37,7"), c3,
                    Seams("0,0 0,-36", 0.6)))).SelectMany(gill => Paired(gill)),
            Glossy(Even("0,-114 54,-102 86,-66 86,-16! 70,-14! 48,-48 0,-58"), ink: Seams("-14,-78 0,-71 14,-78", 1)),
            .. BeadEyes(36, -82, 6),
            .. Paired(Dyed(Ellipse(54, -68, 8, 4.6), white)),
        ];

        static Piece[] Crab() =>
        [
            .. Paired(Tube("36,-84 64,-78 72,-58", 4, c3)), .. Paired(Tube("30,-78 50,-68 54,-52", 4, c3)),
            .. Paired(Tube("36,-98 62,-104 70,-120", 5)),
            .. Paired(new("68,-114 54,-132 60,-156! 70,-136! 84,-154! 88,-130")), .. Paired(Tube("15,-108 18,-128", 3.6)),
            Glossy(Ellipse(0, -93, 48, 24), ink: Seams("-10,-92 0,-86 10,-92", 1)), .. Paired(Ball(18, -131, 9, white)),
            .. BeadEyes(17, -131, 4),
            .. Paired(Dyed(Ellipse(26, -90, 6, 3.6), white)),
        ];

        /// <summary>
        /// The ears come before the skullcap and the trunk after it. The trunk's three creases step
        /// up by 11, to y -100, -111 and -122, along its upward curve.
        /// </summary>
        static Piece[] Elephant() =>
        [
            .. Paired(new("62,-92 104,-106 128,-70 116,-22 92,-12 72,-44", Side: (4, 3))),
            .. Paired(Inset("76,-82 102,-92 116,-68 108,-32 92,-26 80,-48")),
            Glossy(Skullcap), .. Paired(new(Ribbon("20,-66,6 32,-52,5 48,-50,0"), white)),
            new(Ribbon("0,-74,14 -8,-98,12 -4,-128,10 -18,-148,8 -34,-146,8"), Ink: Repeated("-18,-100 -8,-103 2,-100", 3, 1, -11, 0.6)),
            .. BeadEyes(36, -82),
        ];

        static Piece[] Jellyfish() =>
        [
            .. Paired(new(Ribbon("88,-50,5 100,-20,5 94,8,4.6 106,34,4 100,58,2"), white)),
            .. Paired(new(Ribbon("72,-54,7 80,-22,7 72,6,6 82,34,5 74,66,2"), c3)), new(Fleece(-40, 86, 14, 90, 11, 12), c3, Side: (2, 3)),
            Glossy(Even("0,-136 60,-118 92,-78 92,-50! 46,-58 0,-60")), Dyed(Puffs("34,-112,9 56,-98,6 12,-122,4.6 70,-78,4"), white),
            Smiley(-4, -84, 4.4),
        ];

        /// <summary>
        /// The patches reach past the cap, the first to x -76, so Skullcap is given as the shape
        /// that bounds them.
        /// </summary>
        static Piece[] Cow() =>
        [
            .. Paired(new(Ribbon("40,-104,9 56,-122,7 52,-144,1"), dough)), .. Paired(new("72,-84! 100,-94 122,-80! 102,-62 78,-64!")),
            .. Paired(Inset("86,-78! 100,-85 112,-79! 100,-70", dough)), Glossy(Skullcap, white),
            Dyed(Puffs("-52,-96,24 -66,-74,15 56,-84,17 68,-66,16 12,-118,13"), c1, Skullcap), new(Ellipse(0, -64, 36, 17), c3),
            Dyed(Puffs("-13,-65,4 13,-65,4"), dark), .. BeadEyes(20, -92, 4.6),
        ];

        static Piece[] Ladybird()
        {
            // Kept in a variable because it is both the drawn shell and the bounds of the spots;
            // the two have to stay the same shape.
            var shell = Even("0,-124 56,-108 86,-66 86,-38! 43,-54 0,-58");
            return
            [
                .. Paired(Tube("12,-84 24,-126 42,-142", 2.4, dark)), .. Paired(Ball(44, -144, 7, c3)),
                Glossy(shell, ink: Seams("0,-124 0,-80", 1)),
                Dyed(Puffs("-62,-66,11 -42,-98,10 62,-66,11 42,-98,10 -15,-111,6 15,-111,6"), dark, shell),
                new(Even("0,-94 28,-82 38,-53! 0,-56"), c3), .. Paired(Ball(15, -73, 9, white)), .. BeadEyes(14, -72, 4),
            ];
        }
    }
}

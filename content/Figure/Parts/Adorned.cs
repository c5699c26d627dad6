/*
 * Builds the pieces of things that carry an emblem, whether held, worn or shown on a shield. The
 * lists hold methods, not pieces: a caller picks one, calls it with an emblem number and gets a
 * new array. Each method hands that number to Badge and sets rods, beads, cords and shapes around
 * the result. Nothing is stored, so calls do not depend on one another. Held things and the shield
 * are laid out round the origin, while the others use the place where they are worn, such as x 62
 * for the earring.
 */
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

static partial class Notions
{
    /// <summary>Things that can bear any emblem. Characters wear them by number, so a list keeps its order.</summary>
    public static class Adorned
    {
        /// <summary>
        /// The entries of Level are all in this list too, so a new held thing that must stay
        /// upright goes into both. Each read builds a new array, but delegates made from the same
        /// static method compare equal, so entries of the two lists can still be matched.
        /// </summary>
        public static Func<int, Piece[]>[] Held =>
        [
            Wand, Sword, Balloon, Staff, RoundFan, Mallet, Banner, Key, Handbag, ClosedBook, Lance, Mug, DoubleAxe, IceLolly, Placard,
            Present, ElectricGuitar, Trophy, HandMirror, CharmOnRod, Potion,
        ];

        /// <summary>The held things that stay upright.</summary>
        public static Func<int, Piece[]>[] Level => [Handbag, ClosedBook, Mug, Present, Trophy, Potion];

        public static Func<int, Piece[]>[] OnFace =>
        [
            OnCheek, Earring, Eyepatch, OnBothCheeks, SweetOnStick, NosePlaster, Mask, InHoop, BetweenBrows, Headset, Glitter, Biscuit,
        ];

        /// <summary>
        /// The middle of the neck lies a little left of x 0: emblems here are centred between x -1
        /// and -0.6, apart from the two outer ones of Chain.
        /// </summary>
        public static Func<int, Piece[]>[] AtNeck => [Pendant, Brooch, CollarClasp, Choker, Kerchief, Tie, Pass, Chain];

        /// <summary>
        /// Belts gives this list the numbers 43 to 48, six numbers for six entries. A seventh entry
        /// needs a wider range there, and 49 is already taken.
        /// </summary>
        public static Func<int, Piece[]>[] AtWaist => [BeltBuckle, ShoulderBag, Charm, Pouch, ShortApron, ChestSash];

        public static Func<int, Piece[]>[] InHair => [HairClip, OnSprings, AtBothSides, Floating, OnBow, Wreath];

        /// <summary>
        /// Kept as a list though it has one entry, so it has the same type as the others and is
        /// used the same way.
        /// </summary>
        public static Func<int, Piece[]>[] Shields => [Shield];

        static Piece[] Wand(int emblem) =>
        [
            Rod(14, -40, 1.7, white), .. Bow(0, -33, 0.7, 0, c3), Badge(emblem, 0, -50, 15), Bead(0, 15, 3),
        ];

        static Piece[] Sword(int emblem) =>
        [
            new("-6,-12! -7,-70 0,-88! 7,-70 6,-12!", Side: (6, 0), Ink: ["0,-76,0 0,-44,.6 0,-18,0"]), Rod(-4, 12, 2.1),
            Bead(0, 14, 3.2, c3), new("-17,-16! -8,-12 8,-12 17,-16! 11,-5 -11,-5", c3), Badge(emblem, 0, -10, 7.4, gold),
        ];

        /// <summary>
        /// The emblem itself is the balloon, at size 28, and the cord ends at y -80, within its
        /// lower part. The with expression copies the badge and sets only its Shine.
        /// </summary>
        static Piece[] Balloon(int emblem) =>
        [
            Cord("0,8,.6 3,-20,.6 -2,-48,.6 0,-80,.6", white), .. Bow(0, -62, 0.5, 0, c3),
            Badge(emblem, 0, -94, 28) with { Shine = ["-14,-96,0 -11,-103,2 -5,-107,0"] },
        ];

        /// <summary>
        /// Cutting an ellipse of 16 out of one of 20 leaves a ring 4 wide round the emblem. The
        /// ring's lower band runs from y -56 to -52, so the rod, which ends at -54, stops inside
        /// the band and does not show in the opening.
        /// </summary>
        static Piece[] Staff(int emblem) =>
        [
            Rod(50, -54, 2.1), new(Cut(Ellipse(0, -72, 20), Ellipse(0, -72, 16)), c3), Bead(0, -50, 4.4, c3), Badge(emblem, 0, -72, 12),
            Bead(0, 50, 3, c3),
        ];

        static Piece[] RoundFan(int emblem) =>
        [
            Rod(14, -20, 2, c3), new(Ellipse(0, -38, 23, 22), Side: (3, 2)), Badge(emblem, 0, -39, 13, c3),
        ];

        static Piece[] Mallet(int emblem) =>
        [
            Rod(20, -50, 2.3, white), new("-22,-72! 22,-72! 22,-44! -22,-44!", Side: (4, 3)), new(Ellipse(-23, -58, 6, 16), c3),
            new(Ellipse(23, -58, 6, 16), c3), Badge(emblem, 0, -58, 10, c3),
        ];

        /// <summary>
        /// The cloth hangs to the right of the pole, from x 2 to 46, so the emblem is centred on x
        /// 24 and not on the pole.
        /// </summary>
        static Piece[] Banner(int emblem) =>
        [
            Rod(34, -98, 1.7), new("2,-94! 46,-94! 46,-42! 24,-52! 2,-42!", Side: (4, 1)), new(Box(1, -97, 47, 6), c3),
            Badge(emblem, 24, -73, 12, c3), Bead(0, -101, 3.6),
        ];

        /// <summary>
        /// The ring is centred on the origin, with radii 13 and 8.6. The shaft starts at y -10,
        /// between the two, so it meets the ring without entering the hole.
        /// </summary>
        static Piece[] Key(int emblem) =>
        [
            new("2,-74! 18,-74! 18,-67! 11,-67! 11,-62! 16,-62! 16,-55! 2,-55!", c3), Rod(-10, -78, 3, c1),
            new(Cut(Ellipse(0, 0, 13), Ellipse(0, 0, 8.6))), Badge(emblem, 0, -18, 10, c3),
        ];

        /// <summary>
        /// The handle crosses y 0 and the bag hangs below it, from y 10 to 34, where the rods of
        /// other held things mostly rise above the origin.
        /// </summary>
        static Piece[] Handbag(int emblem) =>
        [
            Cord("-9,12,1.1 -6,0,1.1 6,0,1.1 9,12,1.1", c3), new("-14,10! 14,10! 17,26 15,34! -15,34! -17,26", Side: (3, 1)),
            Badge(emblem, 0, 22, 7.4, c3),
        ];

        /// <summary>
        /// Pages and cover are boxes of the same size, 27 by 35, with the pages 3 further right and
        /// down. That leaves a white strip 3 wide along the right and lower edges. The last box is
        /// the spine, as tall as the cover and 5 wide.
        /// </summary>
        static Piece[] ClosedBook(int emblem) =>
        [
            new(Box(-12, -30, 27, 35), white), new(Box(-15, -33, 27, 35), Side: (3, 1)), new(Box(-15, -33, 5, 35), c3),
            Badge(emblem, 1, -16, 7.6, c3),
        ];

        static Piece[] Lance(int emblem) =>
        [
            Rod(54, -72, 1.8), .. Bow(0, -66, 0.6, 0, c3), new("0,-112! 9,-92 5,-80! -5,-80! -9,-92", Side: (7, 0)),
            Badge(emblem, 0, -78, 9, c3),
        ];

        /// <summary>
        /// The handle is a ring round x 0 that reaches x 7.4, while the body starts at x 3 and
        /// comes later in the list. The two overlap, so no gap opens between them.
        /// </summary>
        static Piece[] Mug(int emblem) =>
        [
            new(Cut(Ellipse(0, -7, 7.4), Ellipse(0, -7, 4.4))), new("3,-20! 23,-20! 23,2 20,6! 6,6! 3,2", Side: (3, 0)),
            new(Ellipse(13, -20, 10, 2.6), dark), Badge(emblem, 13, -6, 5.6, c3),
        ];

        /// <summary>
        /// The two blades are mirror images about x 0, apart from Side, so a change to one outline
        /// has to be made to the other with the signs of x turned.
        /// </summary>
        static Piece[] DoubleAxe(int emblem) =>
        [
            Rod(26, -64, 2), new("2,-66! 14,-76 27,-74! 31,-58 25,-40! 13,-41 2,-50!", Side: (3, 1)),
            new("-2,-66! -14,-76 -27,-74! -31,-58 -25,-40! -13,-41 -2,-50!"), Badge(emblem, 0, -58, 9, c3),
        ];

        static Piece[] IceLolly(int emblem) =>
        [
            Rod(14, -4, 2.4, white), new(Ribbon("0,-8,7 0,-36,8"), Side: (3, 0)), Badge(emblem, 0, -26, 5.4, c3),
        ];

        /// <summary>
        /// The white board is 4 smaller than its frame on each side: the frame starts at (-26, -74)
        /// and the board at (-22, -70). Both have their middle at y -55, where the emblem sits.
        /// </summary>
        static Piece[] Placard(int emblem) =>
        [
            Rod(20, -40, 2), new(Box(-26, -74, 52, 38), c3), new(Box(-22, -70, 44, 30), white, Drop: None), Badge(emblem, 0, -55, 11),
        ];

        /// <summary>
        /// The upright ribbon runs from the top of the lid at y -31 to the bottom of the box at y
        /// 0. The emblem is put at x 8 to clear it, as the ribbon ends at x 2.6.
        /// </summary>
        static Piece[] Present(int emblem) =>
        [
            new("-14,-26! 14,-26! 14,0! -14,0!", Side: (4, 0)), new(Box(-16, -31, 32, 8)), new(Box(-2.6, -31, 5.2, 31), c3),
            .. Bow(0, -35, 0.8, 0, c3), Badge(emblem, 8, -11, 4, white),
        ];

        /// <summary>
        /// The emblem is the body of the guitar. The bead and the string come after it in the list,
        /// since the string runs across the body from y 12 up to the head at y -74.
        /// </summary>
        static Piece[] ElectricGuitar(int emblem) =>
        [
            Rod(-14, -66, 2.3), new("-4,-66! 4,-66! 7,-82! -3,-80!", c3), Badge(emblem, 0, 4, 23), Bead(0, 2, 4.6, c3),
            Cord("0,12,.5 0,-74,.5", white),
        ];

        static Piece[] Trophy(int emblem) =>
        [
            new("-3,-4! 3,-4! 3,-14! 12,-22 12,-34! -12,-34! -12,-22 -3,-14!", Side: (4, 0)), Cord("-12,-31,1.3 -18,-27,1.3 -10,-19,1.3"),
            Cord("12,-31,1.3 18,-27,1.3 10,-19,1.3"), new("-4,-4! 4,-4! 9,7! -9,7!", c3), Badge(emblem, 0, -25, 5.6, c3),
        ];

        static Piece[] HandMirror(int emblem) =>
        [
            Rod(14, -18, 2.2, c3), new(Ellipse(0, -36, 15, 19)),
            new(Ellipse(0, -36, 11, 15), white, Drop: None, Ink: ["-6,-32,0 0,-39,.5 5,-45,0"]), Badge(emblem, 0, -57, 7, c3),
        ];

        static Piece[] CharmOnRod(int emblem) =>
        [
            Rod(20, -46, 1.3, white), Cord("0,-46,.5 14,-52,.5 26,-44,.5 28,-34,.5", white), Cord("28,-16,1.6 22,-4,2 30,6,2 24,18,0", c3),
            Badge(emblem, 28, -24, 12),
        ];

        /// <summary>
        /// The liquid is a second outline 1.6 inside the glass: 10.4 against 12 at the widest part,
        /// and 4.4 against 6 at the bottom. A change to the lower half of the bottle needs the same
        /// change here.
        /// </summary>
        static Piece[] Potion(int emblem) =>
        [
            new("-3.4,-34! 3.4,-34! 3.4,-24! 12,-14 10,2 0,6 -10,2 -12,-14 -3.4,-24!", white),
            new("-10.4,-13! 0,-15 10.4,-13! 8.4,1 0,4.4 -8.4,1", Drop: None), new(Box(-4.4, -39, 8.8, 6), c3), Badge(emblem, 0, -5, 5, c3),
        ];

        static Piece[] OnCheek(int emblem) => [Badge(emblem, 37, 24, 6.4), Bead(45, 18, 1.6, c3)];

        static Piece[] Earring(int emblem) => [Cord("62,12,.6 62.4,22,.6"), Bead(62, 12, 2, c3), Badge(emblem, 62.4, 27, 7.4)];

        /// <summary>
        /// The strap has the same points as the one in accessory/2 of Wardrobe; only the patch
        /// differs, here a plain ellipse.
        /// </summary>
        static Piece[] Eyepatch(int emblem) =>
        [
            new(Ribbon("-50,-24,1 10,-20,1.1 58,-10,1", true), Side: None, Line: 0.5), new(Ellipse(30, -1, 20.4, 21.4), Side: (3, 2)),
            Badge(emblem, 30, 0, 10, c3),
        ];

        static Piece[] OnBothCheeks(int emblem) => [Badge(emblem, -36, 25, 4.6), Badge(emblem, 32, 26, 5.2), Badge(emblem, 41, 21, 3, c3)];

        static Piece[] SweetOnStick(int emblem) => [Cord("2,29,.9 24,36,.9", white), Badge(emblem, 30, 38, 10), Bead(27, 35, 1.6, c3)];

        static Piece[] NosePlaster(int emblem) => [new(Ellipse(-3, 17, 13, 3.6), c3), Badge(emblem, -3, 17, 4.4)];

        static Piece[] Mask(int emblem) =>
        [
            Cord("38,14,.7 52,4,.7 60,-4,.7", white), new("-46,16 -30,12 -8,9 14,12 40,14 36,30 16,42 -8,47 -30,40 -43,28", Side: (4, 3)),
            Badge(emblem, -4, 28, 9, c3),
        ];

        static Piece[] InHoop(int emblem) =>
        [
            new(Cut(Ellipse(62, 22, 10), Ellipse(62, 22, 8.4)), c3, Line: 0.4), Badge(emblem, 62, 23, 5.6),
        ];

        static Piece[] BetweenBrows(int emblem) => [Badge(emblem, -2, -8, 5.4), Bead(-2, 1, 1.4, c3)];

        static Piece[] Headset(int emblem) =>
        [
            new(Ellipse(62, -2, 12, 15), Side: (2, 1)), Badge(emblem, 63, -2, 6.6, c3), Cord("58,10,1 48,28,1 30,34,1", dark),
            Bead(28, 34, 2.6, c3),
        ];

        static Piece[] Glitter(int emblem) =>
        [
            Bead(-42, 20, 1.3, c3), Bead(-36, 24, 1.6, c3), Bead(-29, 25, 1.3, c3), Bead(24, 25, 1.3, c3), Bead(30, 26, 1.6, c3),
            Badge(emblem, 39, 22, 4.6),
        ];

        /// <summary>
        /// The emblem is the biscuit, and the three beads lie on it as crumbs of the c3 colour, so
        /// they have to move with it.
        /// </summary>
        static Piece[] Biscuit(int emblem) => [Badge(emblem, 2, 35, 11), Bead(-1, 36, 1, c3), Bead(5, 33, 1, c3), Bead(4, 39, 1, c3)];

        static Piece[] Pendant(int emblem) =>
        [
            Cord("-8,-60,.6 -5,-50,.6 -.8,-44,.6 3.6,-50,.6 6.6,-60,.6", c3), Badge(emblem, -0.8, -40, 5.4),
        ];

        static Piece[] Brooch(int emblem) => [.. Bow(-0.8, -51, 1.05), Badge(emblem, -0.8, -51, 4.4, c3)];

        static Piece[] CollarClasp(int emblem) =>
        [
            new("-9,-63! -19,-56 -21,-44! -11,-41 -1,-48! 9,-41 19.6,-44! 17.8,-56 7.6,-63! -1,-55", Side: (3, 1)),
            Badge(emblem, -1, -49, 4.6, c3),
        ];

        static Piece[] Choker(int emblem) => [Strap(5.6, -61, c1, 1.7), Badge(emblem, -0.6, -55.6, 3.8, c3)];

        static Piece[] Kerchief(int emblem) =>
        [
            new("-13,-61! -13,-53 -1,-38! 11.6,-53 11,-61! -1,-56", Side: (2, 0)), Badge(emblem, -1, -48, 4.4, c3),
        ];

        static Piece[] Tie(int emblem) =>
        [
            new("-3.4,-55! 1.8,-55! 4.4,-34 -.8,-26! -6,-34", Side: (1.4, 0)), new("-4,-58! 2.4,-58! 1.8,-53! -3.4,-53!"),
            Badge(emblem, -0.8, -37, 3.4, c3),
        ];

        /// <summary>
        /// The cord comes to a point at (-0.8, -42), the middle of the card's upper edge: the card
        /// starts at x -6.4 and is 11.2 wide. It is 14 tall, so the emblem at y -35 is in its
        /// centre.
        /// </summary>
        static Piece[] Pass(int emblem) =>
        [
            Cord("-7,-60,1.2 -.8,-42,1.2! 5.6,-60,1.2", c3), new(Box(-6.4, -42, 11.2, 14), white), Badge(emblem, -0.8, -35, 4),
        ];

        static Piece[] Chain(int emblem) =>
        [
            Badge(emblem, -10, -53, 3.8, c3), Badge(emblem, 8.4, -53, 3.8, c3), Badge(emblem, -0.8, -48, 5.4),
        ];

        static Piece[] BeltBuckle(int emblem) => [new(beltLine, Side: (2.4, 0)), Badge(emblem, -0.6, -11.4, 6.4, c3)];

        static Piece[] ShoulderBag(int emblem) => [Cord("-12,-56,1 0,-34,1 11,-8,1", c3), Badge(emblem, 12, -1, 10)];

        static Piece[] Charm(int emblem) =>
        [
            Cord("-2,-10,.6 5,-2,.6 13,-9,.6", c3), Cord("-10,-10,.6 -10,-3,.6", c3), new(beltLine, Side: (2.4, 0)),
            Badge(emblem, -10, 1, 4.6, c3),
        ];

        static Piece[] Pouch(int emblem) =>
        [
            Strap(14.8, -14, c3), new("-8,-12! 8,-12! 9,-3 6,1! -6,1! -9,-3", Side: (2, 1)), Badge(emblem, 0, -5, 4, c3),
        ];

        static Piece[] ShortApron(int emblem) =>
        [
            Skirt(16, 16, 2, dip: 1.4, waist: 10, top: -15), Strap(14.8, -14, c3), Badge(emblem, 0, 5, 6.4, c3),
        ];

        static Piece[] ChestSash(int emblem) =>
        [
            new(Ribbon("12,-57,3.2 0,-34,3.2 -13,-12,3.2", true), Side: (1, 0)), Badge(emblem, -1, -33, 6, c3),
        ];

        static Piece[] HairClip(int emblem) => [new(Ribbon("40,-60,2 68,-42,2"), c3, Side: None), Badge(emblem, 62, -48, 13)];

        /// <summary>
        /// Each spring ends at y -112, with an emblem of size 12 centred 6 above that, so the tip
        /// of the spring lies within the emblem.
        /// </summary>
        static Piece[] OnSprings(int emblem) =>
        [
            Cord("-14,-84,1.2 -22,-100,1.2 -26,-112,1.2", c3), Cord("42,-85,1.2 50,-100,1.2 54,-112,1.2", c3), Badge(emblem, -27, -118, 12),
            Badge(emblem, 55, -118, 12),
        ];

        static Piece[] AtBothSides(int emblem) => [Badge(emblem, -48, -60, 13), Badge(emblem, 74, -60, 14)];

        /// <summary>
        /// Only the large emblem follows the argument. The two small ones always use number 15, so
        /// the three match only when the caller passes 15 as well.
        /// </summary>
        static Piece[] Floating(int emblem) => [Badge(emblem, 14, -118, 16), Badge(15, -14, -108, 6, c3), Badge(15, 42, -128, 7, c3)];

        static Piece[] OnBow(int emblem) => [.. Bow(-40, -66, 1.5, -36, c3), Badge(emblem, -40, -66, 8)];

        /// <summary>
        /// The colours alternate by position: the first, third and fifth emblems take c1 and the
        /// second and fourth c3. With an odd number of places both ends get the same colour.
        /// </summary>
        static Piece[] Wreath(int emblem) =>
        [
            .. new[] { (-44, -56), (-18, -72), (13, -77), (44, -71), (70, -54) }
                .Select((at, i) => Badge(emblem, at.Item1, at.Item2, 10, i % 2 == 0 ? c1 : c3)),
        ];

        /// <summary>
        /// Adds 4 to the number before it calls Badge, unlike the other methods: emblem 1 shows
        /// here what 5 shows elsewhere. The number plus 4 must therefore be one that Badge takes.
        /// The second outline lies 4 to 6 inside the first, which leaves a rim in c3.
        /// </summary>
        static Piece[] Shield(int emblem) =>
        [
            new("-21,-24! 0,-28 21,-24! 20,6 0,30! -20,6", c3, Side: (3, 1)),
            new("-16.6,-20! 0,-23 16.6,-20! 16,4 0,24! -16,4", Side: (3, 1)), Badge(emblem + 4, 0, -3, 11, c3),
        ];
    }
}

/*
 * Fills frames of several kinds of item by combining a set of small signs with a set of things
 * that can bear one. Combinations is the entry point: it runs LooseHair, then calls Adorn for each
 * kind with a list of builders that take a sign's number and return pieces. Adorn asks Pairs which
 * frame gets which thing and sign, and registers the drawing through Cloth. Inside a builder,
 * Badge turns the number into a path by way of Emblem and adds light and line to suit its size.
 * The last step gives some of the same signs to pupils.
 */
using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Small signs, and the things that bear them: every wand, pendant and earring comes with a heart, a moon, a paw and so on.</summary>
sealed partial class Wardrobe
{
    /// <summary>
    /// Emblems counts the signs in the switch below, 0 to 16, and is what Pairs is told; the last
    /// of them is the default arm, which also takes any number outside 0 to 15. A new sign
    /// therefore needs an arm of its own and a higher count. Signs are drawn about ten units in
    /// radius and scaled by r / 10 before being moved, so that x and y are not scaled too: r 15
    /// gives 1.5. In their outlines a point with ! is a corner and the others are passed in a
    /// curve, as the drop shows.
    /// </summary>
    const int Emblems = 17, Flowers = 3;

    /// <summary>A sign round x, y.</summary>
    static SKPath Emblem(int number, double x, double y, double r) => Moved(Sized(Emblem(number), r / 10), x, y);

    // ten units from its middle to its edge
    static SKPath Emblem(int number) => number switch
    {
        0 => Star(0, 0.6, 11, 0.5),
        1 => Heart(0, 0.4, 1.8),
        2 => Shape("3,-9.6! -5.4,-7.4 -9.4,0 -5,8 3,9.4 9.6,4! 2,4 -1.6,-2"), // moon
        Flowers => Join([Ellipse(0, 0, 4), .. Around(5, Ellipse(0, -5.8, 3.7, 4.3))]),
        4 => Shape("-5,-8! 5,-8! 10,-2! 0,10! -10,-2!"), // gem
        5 => Shape("-9,-2! -8.6,-10! -3,-6! 3,-6! 8.6,-10! 9,-2! 8.6,5 0,8.6 -8.6,5"), // cat
        6 => Shape("0,-10! 7,-10! 2.6,-2.6! 8,-2.6! -4,11! -1.4,2! -7,2!"), // lightning
        7 => Join([Ellipse(0, 0, 2.4), .. Around(4, Turned(Heart(0, -5, 0.95), 45))]), // clover
        8 => Shape("0,-11! 4,-4 7.4,3 0,10 -7.4,3 -4,-4"), // drop
        9 => Shape("-10,-6! -4.6,-1! 0,-9! 4.6,-1! 10,-6! 8,7.6! -8,7.6!"), // crown
        10 => Shape("0,-2! -5,-8 -10,-6 -6,1! -8,6.6 -3.6,8 0,3.6! 3.6,8 8,6.6 6,1! 10,-6 5,-8"), // butterfly
        11 => Star(0, 0, 10.6, 0.68, 10), // sun
        12 => Join(Ellipse(-3, 5.6, 5, 4, -20), Shape("-.6,5! -.6,-10! 3,-10! 9,-5! 8,-.6! 2,-5! 2,5!")), // note
        13 => Shape("-8,9! -7.4,-2 0,-8 9,-9! 8,1 1,7.6"), // leaf
        14 => Join(Ellipse(0, 3.6, 8, 6.4), Ellipse(-3.8, -4.6, 2.6, 6, -10), Ellipse(3.8, -4.6, 2.6, 6, 10)), // rabbit
        15 => Star(0, 0, 11.4, 0.4, 4), // spark
        _ => Shape("-10,0! -3,-6 5,-1.6! 10,-6! 8.6,0! 10,6! 5,1.6! -3,6"), // fish
    };

    /// <summary>
    /// Turns the same shape about the origin once for each copy, so the shape has to be drawn off
    /// centre to form a ring. A count of 5 gives 0, 72, 144, 216 and 288 degrees. Dividing by 360.0
    /// as a double keeps angles exact enough for counts that do not divide 360. Each copy starts
    /// from the unturned shape, so Turned must not alter what it is given.
    /// </summary>
    static IEnumerable<SKPath> Around(int count, SKPath shape) => Enumerable.Range(0, count).Select(i => Turned(shape, 360.0 * i / count));

    /// <summary>A sign as a piece, with the light and line that suit its size.</summary>
    static Piece Badge(int emblem, double x, double y, double r, string on = c1) =>
        new(Emblem(emblem, x, y, r), on, Side: (r * 0.16, r * 0.1), Drop: (r * 0.06, r * 0.1), Line: Math.Min(0.95, 0.3 + r * 0.06));

    /// <summary>
    /// Runs along x 0 between two heights, where negative y is up, with one width throughout.
    /// Rod(14, -40, 1.7) makes the ribbon "0,14,1.7 0,-40,1.7" and shades half its width, 0.85, at
    /// the side.
    /// </summary>
    static Piece Rod(double from, double to, double width, string on = dark) => new(Ribbon($"0,{from},{width} 0,{to},{width}"), on, Side: (width * 0.5, 0), Line: 0.6);
    /// <summary>
    /// Takes the ribbon's text as it stands, each point being x, y and width, so a cord may taper;
    /// a last width of 0 ends in a tip. Shade and drop are off because they would swamp so thin a
    /// line.
    /// </summary>
    static Piece Cord(string ribbon, string on = gold) => new(Ribbon(ribbon), on, Side: None, Drop: None, Line: 0.3);
    /// <summary>
    /// Shading grows with the radius, so beads of different sizes look alike: r 3 gives 0.9 and
    /// 0.75. The line stays at 0.5.
    /// </summary>
    static Piece Bead(double x, double y, double r, string on = gold) => new(Ellipse(x, y, r), on, Side: (r * 0.3, r * 0.25), Line: 0.5);

    /// <summary>Fills the free frames up to the last with things that bear a sign.</summary>
    void Adorn(string kind, int last, double edge, params Func<int, Piece[]>[] things)
    {
        // Pairs receives the number of builders as well as of signs, so adding a builder to a list
        // can change which thing a frame shows, not just extend the range.
        foreach (var (frame, thing, emblem) in Pairs(kind, things.Length, Emblems, last))
        {
            // The drawing is handed over as a lambda, so the builder runs when Cloth calls it and
            // not while the frames are being dealt out. The loop variables are new in each round,
            // so each lambda keeps its own thing and emblem.
            Cloth($"{kind}/{frame}", () => things[thing](emblem), edge);
            // The test is on the builder's place in the weapon list and not on the frame. Numbers
            // in uprightAdorned count from 0, so 8 is the handbag; inserting or moving a builder
            // means renumbering them.
            if (kind == "weapon" && uprightAdorned.Contains(thing)) Upright(frame);
        }
    }

    /// <summary>Handbag, book, mug, present, trophy and potion, by their places in the list of held things below.</summary>
    static readonly int[] uprightAdorned = [8, 9, 11, 15, 17, 20];

    /// <summary>
    /// For weapon, accessory, other and shield the last frame comes from Kinds, while scarf and
    /// belt stop at fixed numbers, 62 and 54. The third argument is passed on to Cloth as the edge,
    /// and it is smallest for the things worn on the face.
    /// </summary>
    void Combinations()
    {
        LooseHair();

        // Held things are drawn round 0,0, with handles crossing y 0 and the business end at
        // negative y: the wand's rod runs from 14 to -40 and its sign sits at -50. Within a
        // builder the order is back to front, so the sign usually comes late. There are 21
        // builders, and their order is tied to uprightAdorned.
        Adorn("weapon", Kinds["weapon"], 1.3,
            e => [Rod(14, -40, 1.7, white), .. Bow(0, -33, 0.7, 0, c3), Badge(e, 0, -50, 15), Bead(0, 15, 3)], // wand
            e => [new("-6,-12! -7,-70 0,-88! 7,-70 6,-12!", Side: (6, 0), Ink: ["0,-76,0 0,-44,.6 0,-18,0"]), Rod(-4, 12, 2.1), Bead(0, 14, 3.2, c3),
                new("-17,-16! -8,-12 8,-12 17,-16! 11,-5 -11,-5", c3), Badge(e, 0, -10, 7.4, gold)], // sword
            e => [Cord("0,8,.6 3,-20,.6 -2,-48,.6 0,-80,.6", white), .. Bow(0, -62, 0.5, 0, c3), Badge(e, 0, -94, 28) with { Shine = ["-14,-96,0 -11,-103,2 -5,-107,0"] }], // balloon
            e => [Rod(50, -54, 2.1), new(Cut(Ellipse(0, -72, 20), Ellipse(0, -72, 16)), c3), Bead(0, -50, 4.4, c3), Badge(e, 0, -72, 12), Bead(0, 50, 3, c3)], // staff
            e => [Rod(14, -20, 2, c3), new(Ellipse(0, -38, 23, 22), Side: (3, 2)), Badge(e, 0, -39, 13, c3)], // round fan
            e => [Rod(20, -50, 2.3, white), new("-22,-72! 22,-72! 22,-44! -22,-44!", Side: (4, 3)), new(Ellipse(-23, -58, 6, 16), c3), new(Ellipse(23, -58, 6, 16), c3),
                Badge(e, 0, -58, 10, c3)], // mallet
            e => [Rod(34, -98, 1.7), new("2,-94! 46,-94! 46,-42! 24,-52! 2,-42!", Side: (4, 1)), new(Box(1, -97, 47, 6), c3), Badge(e, 24, -73, 12, c3), Bead(0, -101, 3.6)], // banner
            e => [new("2,-74! 18,-74! 18,-67! 11,-67! 11,-62! 16,-62! 16,-55! 2,-55!", c3), Rod(-10, -78, 3, c1), new(Cut(Ellipse(0, 0, 13), Ellipse(0, 0, 8.6))),
                Badge(e, 0, -18, 10, c3)], // key
            e => [Cord("-9,12,1.1 -6,0,1.1 6,0,1.1 9,12,1.1", c3), new("-14,10! 14,10! 17,26 15,34! -15,34! -17,26", Side: (3, 1)), Badge(e, 0, 22, 7.4, c3)], // handbag
            e => [new(Box(-12, -30, 27, 35), white), new(Box(-15, -33, 27, 35), Side: (3, 1)), new(Box(-15, -33, 5, 35), c3), Badge(e, 1, -16, 7.6, c3)], // closed book
            e => [Rod(54, -72, 1.8), .. Bow(0, -66, 0.6, 0, c3), new("0,-112! 9,-92 5,-80! -5,-80! -9,-92", Side: (7, 0)), Badge(e, 0, -78, 9, c3)], // lance
            e => [new(Cut(Ellipse(0, -7, 7.4), Ellipse(0, -7, 4.4))), new("3,-20! 23,-20! 23,2 20,6! 6,6! 3,2", Side: (3, 0)), new(Ellipse(13, -20, 10, 2.6), dark), Badge(e, 13, -6, 5.6, c3)], // mug
            e => [Rod(26, -64, 2), new("2,-66! 14,-76 27,-74! 31,-58 25,-40! 13,-41 2,-50!", Side: (3, 1)), new("-2,-66! -14,-76 -27,-74! -31,-58 -25,-40! -13,-41 -2,-50!"),
                Badge(e, 0, -58, 9, c3)], // double axe
            e => [Rod(14, -4, 2.4, white), new(Ribbon("0,-8,7 0,-36,8"), Side: (3, 0)), Badge(e, 0, -26, 5.4, c3)], // ice lolly
            e => [Rod(20, -40, 2), new(Box(-26, -74, 52, 38), c3), new(Box(-22, -70, 44, 30), white, Drop: None), Badge(e, 0, -55, 11)], // placard
            e => [new("-14,-26! 14,-26! 14,0! -14,0!", Side: (4, 0)), new(Box(-16, -31, 32, 8)), new(Box(-2.6, -31, 5.2, 31), c3), .. Bow(0, -35, 0.8, 0, c3), Badge(e, 8, -11, 4, white)], // present
            e => [Rod(-14, -66, 2.3), new("-4,-66! 4,-66! 7,-82! -3,-80!", c3), Badge(e, 0, 4, 23), Bead(0, 2, 4.6, c3), Cord("0,12,.5 0,-74,.5", white)], // electric guitar
            e => [new("-3,-4! 3,-4! 3,-14! 12,-22 12,-34! -12,-34! -12,-22 -3,-14!", Side: (4, 0)), Cord("-12,-31,1.3 -18,-27,1.3 -10,-19,1.3"), Cord("12,-31,1.3 18,-27,1.3 10,-19,1.3"),
                new("-4,-4! 4,-4! 9,7! -9,7!", c3), Badge(e, 0, -25, 5.6, c3)], // trophy
            e => [Rod(14, -18, 2.2, c3), new(Ellipse(0, -36, 15, 19)), new(Ellipse(0, -36, 11, 15), white, Drop: None, Ink: ["-6,-32,0 0,-39,.5 5,-45,0"]), Badge(e, 0, -57, 7, c3)], // hand mirror
            e => [Rod(20, -46, 1.3, white), Cord("0,-46,.5 14,-52,.5 26,-44,.5 28,-34,.5", white), Cord("28,-16,1.6 22,-4,2 30,6,2 24,18,0", c3), Badge(e, 28, -24, 12)], // a charm on a rod
            e => [new("-3.4,-34! 3.4,-34! 3.4,-24! 12,-14 10,2 0,6 -10,2 -12,-14 -3.4,-24!", white), new("-10.4,-13! 0,-15 10.4,-13! 8.4,1 0,4.4 -8.4,1", Drop: None), new(Box(-4.4, -39, 8.8, 6), c3),
                Badge(e, 0, -5, 5, c3)]); // potion

        // Coordinates are those of the face, and signs must stay small to fit: radii run from 3 to
        // 11. A cord, such as the earring's from 62,12 to 62.4,22, ends under the sign that hangs
        // from it, so the two move together.
        Adorn("accessory", Kinds["accessory"], 0.8,
            e => [Badge(e, 37, 24, 6.4), Bead(45, 18, 1.6, c3)], // on the cheek
            e => [Cord("62,12,.6 62.4,22,.6"), Bead(62, 12, 2, c3), Badge(e, 62.4, 27, 7.4)], // earring
            e => [new(Ribbon("-50,-24,1 10,-20,1.1 58,-10,1", true), Side: None, Line: 0.5), new(Ellipse(30, -1, 20.4, 21.4), Side: (3, 2)), Badge(e, 30, 0, 10, c3)], // eyepatch
            e => [Badge(e, -36, 25, 4.6), Badge(e, 32, 26, 5.2), Badge(e, 41, 21, 3, c3)], // on both cheeks
            e => [Cord("2,29,.9 24,36,.9", white), Badge(e, 30, 38, 10), Bead(27, 35, 1.6, c3)], // a sweet on a stick
            e => [new(Ellipse(-3, 17, 13, 3.6), c3), Badge(e, -3, 17, 4.4)], // on a plaster across the nose
            e => [Cord("38,14,.7 52,4,.7 60,-4,.7", white), new("-46,16 -30,12 -8,9 14,12 40,14 36,30 16,42 -8,47 -30,40 -43,28", Side: (4, 3)), Badge(e, -4, 28, 9, c3)], // mask
            e => [new(Cut(Ellipse(62, 22, 10), Ellipse(62, 22, 8.4)), c3, Line: 0.4), Badge(e, 62, 23, 5.6)], // in a hoop
            e => [Badge(e, -2, -8, 5.4), Bead(-2, 1, 1.4, c3)], // between the brows
            e => [new(Ellipse(62, -2, 12, 15), Side: (2, 1)), Badge(e, 63, -2, 6.6, c3), Cord("58,10,1 48,28,1 30,34,1", dark), Bead(28, 34, 2.6, c3)], // headset
            e => [Bead(-42, 20, 1.3, c3), Bead(-36, 24, 1.6, c3), Bead(-29, 25, 1.3, c3), Bead(24, 25, 1.3, c3), Bead(30, 26, 1.6, c3), Badge(e, 39, 22, 4.6)], // glitter
            e => [Badge(e, 2, 35, 11), Bead(-1, 36, 1, c3), Bead(5, 33, 1, c3), Bead(4, 39, 1, c3)]); // a biscuit in the mouth

        // Most signs are centred near x -0.8, the middle of the neck, and cords are roughly even
        // about it. The pendant's cord turns at -44, and its sign at -40 with radius 5.4 reaches
        // up to cover that turn.
        Adorn("scarf", 62, 0.9,
            e => [Cord("-8,-60,.6 -5,-50,.6 -.8,-44,.6 3.6,-50,.6 6.6,-60,.6", c3), Badge(e, -0.8, -40, 5.4)], // pendant
            e => [.. Bow(-0.8, -51, 1.05), Badge(e, -0.8, -51, 4.4, c3)], // brooch on a bow
            e => [new("-9,-63! -19,-56 -21,-44! -11,-41 -1,-48! 9,-41 19.6,-44! 17.8,-56 7.6,-63! -1,-55", Side: (3, 1)), Badge(e, -1, -49, 4.6, c3)], // clasp on a collar
            e => [Strap(5.6, -61, c1, 1.7), Badge(e, -0.6, -55.6, 3.8, c3)], // choker
            e => [new("-13,-61! -13,-53 -1,-38! 11.6,-53 11,-61! -1,-56", Side: (2, 0)), Badge(e, -1, -48, 4.4, c3)], // kerchief
            e => [new("-3.4,-55! 1.8,-55! 4.4,-34 -.8,-26! -6,-34", Side: (1.4, 0)), new("-4,-58! 2.4,-58! 1.8,-53! -3.4,-53!"), Badge(e, -0.8, -37, 3.4, c3)], // tie
            e => [Cord("-7,-60,1.2 -.8,-42,1.2! 5.6,-60,1.2", c3), new(Box(-6.4, -42, 11.2, 14), white), Badge(e, -0.8, -35, 4)], // a pass on its ribbon
            e => [Badge(e, -10, -53, 3.8, c3), Badge(e, 8.4, -53, 3.8, c3), Badge(e, -0.8, -48, 5.4)]); // three in a chain

        // The belt itself is beltLine again, and anything hanging from it is listed before it if
        // its upper end should be hidden, as the charm's cords are. The sign comes last so that
        // nothing covers it.
        Adorn("belt", 54, 1.1,
            e => [new(beltLine, Side: (2.4, 0)), Badge(e, -0.6, -11.4, 6.4, c3)], // buckle
            e => [Cord("-12,-56,1 0,-34,1 11,-8,1", c3), Badge(e, 12, -1, 10)], // a bag on its strap
            e => [Cord("-2,-10,.6 5,-2,.6 13,-9,.6", c3), Cord("-10,-10,.6 -10,-3,.6", c3), new(beltLine, Side: (2.4, 0)), Badge(e, -10, 1, 4.6, c3)], // charm
            e => [Strap(14.8, -14, c3), new("-8,-12! 8,-12! 9,-3 6,1! -6,1! -9,-3", Side: (2, 1)), Badge(e, 0, -5, 4, c3)], // pouch
            e => [Skirt(16, 16, 2, dip: 1.4, waist: 10, top: -13), Strap(14.8, -14, c3), Badge(e, 0, 5, 6.4, c3)], // short apron
            e => [new(Ribbon("12,-57,3.2 0,-34,3.2 -13,-12,3.2", true), Side: (1, 0)), Badge(e, -1, -33, 6, c3)]); // sash across the chest

        // Cords and bows come before the signs they carry. In the one floating above, two small
        // sparks, sign 15, stay the same whichever sign is chosen. The wreath takes its colour
        // from the index, so its five signs run c1, c3, c1, c3, c1.
        Adorn("other", Kinds["other"], 1.2,
            e => [new(Ribbon("40,-60,2 68,-42,2"), c3, Side: None), Badge(e, 62, -48, 13)], // hair clip
            e => [Cord("-14,-84,1.2 -22,-100,1.2 -26,-112,1.2", c3), Cord("42,-85,1.2 50,-100,1.2 54,-112,1.2", c3), Badge(e, -27, -118, 12), Badge(e, 55, -118, 12)], // on springs
            e => [Badge(e, -48, -60, 13), Badge(e, 74, -60, 14)], // at both sides
            e => [Badge(e, 14, -118, 16), Badge(15, -14, -108, 6, c3), Badge(15, 42, -128, 7, c3)], // floating above
            e => [.. Bow(-40, -66, 1.5, -36, c3), Badge(e, -40, -66, 8)], // on a bow
            e => [.. new[] { (-44, -56), (-18, -72), (13, -77), (44, -71), (70, -54) }.Select((at, i) => Badge(e, at.Item1, at.Item2, 10, i % 2 == 0 ? c1 : c3))]); // a wreath

        // The inner outline repeats the outer one about four units further in, which leaves a c3
        // rim. The sign's number is moved on by 4, so 0 shows the gem.
        Adorn("shield", Kinds["shield"], 1.3,
            e => [new("-21,-24! 0,-28 21,-24! 20,6 0,30! -20,6", c3, Side: (3, 1)), new("-16.6,-20! 0,-23 16.6,-20! 16,4 0,24! -16,4", Side: (3, 1)), Badge(e + 4, 0, -3, 11, c3)]);

        // Pairs frames 21 to 30 with ten chosen signs in order: 21 gets 4 and 26 gets 10, since 9
        // is left out. Zip stops at the shorter side, so the count of 10 and the list must grow
        // together. The sign is made at radius 7.4 round 0,0 and then stretched by 0.92 and 1.1,
        // to about 6.8 by 8.1.
        foreach (var (frame, emblem) in Enumerable.Range(21, 10).Zip([4, 5, 6, 7, 8, 10, 11, 12, 13, 14]))
            Pupil(frame, Sized(Emblem(emblem, 0, 0, 7.4), 0.92, 1.1));
    }
}

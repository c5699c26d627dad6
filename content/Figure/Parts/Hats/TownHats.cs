/*
 * Makes everyday and working hats, each from a method that takes nothing and returns its pieces
 * from back to front. All lists the methods as delegates, so the pieces are built only when one is
 * called. A usual order is brim, crown, band and then trimming, changed where a front brim has to
 * cross the crown. Some hats are drawn round 0,0 and tilted as a whole by Set, and the shared
 * pieces from the other part of Hats are adjusted with a with expression where their parameters do
 * not reach.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Hats
{
    /// <summary>Hats for the street, for work and for the weather.</summary>
    static class TownHats
    {
        /// <summary>
        /// Each read makes a new array of delegates. A new hat has to be named here to be offered,
        /// and moving an entry changes the place by which a counting reader would find it.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Bowler, Boater, Cloche, Deerstalker, Fez, FurHat, Pillbox, FeatheredCap, Cavalier, PithHelmet, Souwester, MinerHelmet,
            FireHelmet, CycleHelmet, Earmuffs, RiceHat,
        ];

        /// <summary>
        /// The band matches the crown: both are 64 to each side, and -69 + 13 gives -56, where the
        /// crown's sides end. The two feathers share the root 44,-58, which the white ball covers.
        /// </summary>
        static Piece[] Bowler() =>
        [
            new(Even("0,-70 66,-66 90,-70! 88,-50 52,-35 0,-31"), Side: (4, 3)), Glossy(Even("0,-130 46,-114 64,-78 64,-56! 0,-44")),
            Hatband(64, -69, 13), Frond(44, -58, 44, 24, berry, 0.2), Frond(44, -58, 30, 52, gold, 0.22), Ball(44, -57, 5, white),
        ];

        /// <summary>
        /// Brim has no parameter for ink, so the line in the straw is added to a copy by with. The
        /// second band is a stripe on the first: -72 to -65 at the sides, within -80 to -58.
        /// </summary>
        static Piece[] Boater() =>
        [
            Brim(100, dough) with { Ink = [Rim(Ellipse(0, -53, 88, 14), 0.8)] },
            new("-62,-100! 62,-100! 62,-58! 0,-46 -62,-58!", dough, Seams("-62,-90 0,-79 62,-90", 0.5), (8, 0)),
            new(Ellipse(0, -100, 62, 11), dough, [Rim(Ellipse(0, -100, 42, 6), 0.8)]), Hatband(63, -80, 22, c1), Hatband(63, -72, 7),
            .. Bow(56, -62, 1.3, 8),
        ];

        /// <summary>
        /// The c3 band's lower edge runs back through nearly the same points as the brim's upper
        /// edge, from 84,-34 to -82,-46. Reshape one and the other must follow, or a gap opens.
        /// </summary>
        static Piece[] Cloche() =>
        [
            Glossy(Even("0,-122 54,-104 80,-62 84,-34! 0,-48")),
            new("-82,-46! -40,-61 10,-62 56,-50 84,-32! 100,-6! 72,-14 44,-38 0,-48 -50,-42 -94,-24!", Side: (3, 3)),
            new("-77,-66! -36,-79 12,-79 56,-67 82,-52! 84,-34! 56,-50 10,-62 -40,-61 -82,-46!", c3),
            Frond(54, -58, 40, 16, white), Frond(54, -58, 34, 54, white), .. Flower(54, -56, 18),
        ];

        static Piece[] Deerstalker()
        {
            var crown = Glossy(Skullcap);
            // The ear flaps go before the crown, which hides their upper ends. The check is four
            // wide lines and seven thin ones, the thin ones from -66 to 66 in steps of 22, and
            // both sets are held within Skullcap.
            return
            [
                .. Paired(new("70,-56! 100,-42 116,-20! 92,-22 70,-36!", Side: (2, 3))), crown,
                Dyed(Merged(Repeated("-90,-106 0,-112 90,-100", 4, 0, 17, 2.4)), c3, Skullcap),
                Dyed(Merged(Repeated("-66,-120 -66,-30", 7, 22, 0, 0.9)), white, Skullcap),
                Inset(Even("0,-112 16,-102 30,-58! 0,-60"), c3, Seams("-20,-62 -10,-96 0,-104 10,-96 20,-62")), TurnUp(c1, 8),
                .. Bow(0, -121, 1.2, 0, wood),
            ];
        }

        /// <summary>
        /// Drawn upright round 0,0 and then tilted as one by 9 degrees, so the tassel leans with
        /// the hat. The darker inset repeats the foot of the body, 43,-4 to -43,-4, and the two
        /// must be changed together.
        /// </summary>
        static Piece[] Fez() => Set(14, -72, 9, 1,
            Glossy("-32,-62! 32,-62! 43,-4! 0,5 -43,-4!"), new(Ellipse(0, -62, 32, 7)),
            Inset("-41,-16! 0,-7 41,-16! 43,-4! 0,5 -43,-4!"), Tube("0,-63 28,-63 46,-48 51,-28", 2.2, gold),
            new("47,-28! 55,-28! 61,0! 52,2 43,0!", gold, Seams("49,-22 48,0 | 53,-22 55,0")), Ball(51, -29, 5, gold));

        /// <summary>
        /// Join makes slab, fleece and puffs one outline, so no lines show between the tufts. The
        /// string of puffs is split in two, and the space that ends its first half keeps 14 and 34
        /// from running together as one number.
        /// </summary>
        static Piece[] FurHat() =>
        [
            new(Ellipse(0, -116, 56, 20), c3),
            new(Join(Slab(-76, -106, 152, 52, 20), Fleece(-92, 74, 18, 90, 11, 13),
                    Puffs("-78,-76,13 -79,-58,13 -76,-44,13 78,-76,13 79,-58,13 76,-44,13 -56,-52,14 -34,-56,14 -11,-58,14 11,-58,14 "
                        + "34,-56,14 56,-52,14")),
                Ink: [.. Repeated("-58,-92 -54,-84 -57,-76", 6, 22, 0, 0.6), .. Repeated("-46,-70 -42,-63 -45,-56", 5, 22, 0, 0.6)],
                Side: (8, 5)),
            Badge(15, -30, -82, 17, gold), Jewel(-30, -82, 6, white),
        ];

        static Piece[] Pillbox()
        {
            // The veil's edge. It starts at -8, above the hat's foot, and the mesh is listed
            // before the hat, so the join is hidden.
            var net = Shape("-44,-8! 44,-8! 56,22 40,40! -10,34 -62,34! -58,10");
            // Two sets of slanting lines, 14 apart, cross to make the mesh. They reach well beyond
            // the veil on both sides, and Dyed holds them within net, so only its outline decides
            // where the mesh ends.
            var mesh = Join(Merged(Repeated("-110,-10 -60,44", 12, 14, 0, 0.7)), Merged(Repeated("-60,-10 -110,44", 13, 14, 0, 0.7)));
            return Set(-18, -80, -12, 1,
            [
                Dyed(mesh, dark, net), Glossy("-42,-30! 42,-30! 44,-2! 0,7 -44,-2!"), new(Ellipse(0, -30, 42, 9)),
                .. Dotted("-38,-3 -26,1 -13,3 0,4 13,3 26,1", (x, y) => Ball(x, y, 4.6, white)), .. Bow(38, -12, 1.4, 14, c3),
            ]);
        }

        /// <summary>
        /// The turned-up brim comes last because it has to cover both the root of the feather at
        /// 34,-64 and the foot of the crown.
        /// </summary>
        static Piece[] FeatheredCap() =>
        [
            Glossy("-74,-50! -44,-96 4,-122 52,-138! 66,-100 84,-46! 0,-56"),
            new("34,-64! 52,-108 84,-142 116,-152! 108,-122 96,-116! 100,-108! 72,-80", berry, ["36,-66,1 70,-110,.9 110,-146,0"]),
            new("-108,-38! -50,-62 20,-76 90,-88! 92,-58 84,-36! 30,-52 -40,-48", c3, Seams("-80,-45 -20,-61 80,-77", 0.5), (4, 3)),
        ];

        /// <summary>
        /// The first ink line repeats the main points of the plume's ribbon, such as -14,-134 and
        /// -62,-126, so that the quill runs inside it. Bend the ribbon and the quill must be bent
        /// too. The hoop comes last, over the root of the plume at the band.
        /// </summary>
        static Piece[] Cavalier() =>
        [
            new("-120,-34! -84,-66 0,-80 60,-104 104,-120! 116,-88 88,-50 20,-34 -60,-32", Side: (5, 3)),
            Glossy("-60,-60! -54,-104 -14,-124 36,-118 60,-92 62,-62! 0,-48"), Hatband(61, -75, 14),
            new(Join(Ribbon("34,-68,5 26,-108,13 -14,-134,15 -62,-126,12 -90,-96,4"),
                Puffs("-30,-120,9 -48,-116,9 -64,-108,9 -78,-96,8 -10,-118,9")),
                white, ["34,-68,.9 24,-110,.9 -14,-134,.8 -62,-126,.6 -84,-104,0", .. Repeated("-56,-128 -60,-116", 4, 18, -1, 0.5)],
                (3, 4)),
            Hoop(34, -62, 10, 4.4),
        ];

        /// <summary>
        /// Hatband takes no ink, so the folds are added by with. The button is listed before the
        /// crown, whose top at -128 hides its lower half, and the buckle is centred on the strap at
        /// -41.
        /// </summary>
        static Piece[] PithHelmet() =>
        [
            new(Ellipse(0, -130, 10, 6), c3), new(Even("0,-74 66,-66 104,-30! 56,-33 0,-29"), Side: (5, 3)),
            Glossy(Even("0,-128 48,-112 68,-78 70,-60! 0,-49"), ink: Seams("0,-128 -26,-104 -34,-60 | 0,-128 26,-104 34,-60", 0.6)),
            Hatband(69, -76, 16) with { Ink = Seams("-68,-70 0,-52 | 68,-70 0,-52 | -40,-68 20,-50", 0.5) },
            Tube("-84,-38 -44,-44 0,-41 44,-44 84,-38", 3, wood), Inset(Slab(-6, -46, 12, 10), gold),
        ];

        /// <summary>
        /// The c3 flap lies behind the crown and the brim crosses in front of it. The three steel
        /// badges stand clear of the hat as drops, so reshaping the hat does not call for moving
        /// them.
        /// </summary>
        static Piece[] Souwester() =>
        [
            new("-70,-60! 70,-60! 104,-28 122,14! 96,14 74,-14 60,-44!", c3),
            Glossy(Even("0,-120 50,-106 74,-72 78,-50! 0,-56"), ink: Seams("0,-120 -34,-102 -46,-60 | 0,-120 34,-102 46,-60", 0.6)),
            new("-98,-34! -84,-66 -40,-84 16,-82 66,-62 104,-30 122,14! 92,-18 56,-46 0,-58 -56,-52", Side: (3, 3),
                Ink: Seams("-86,-48 -42,-72 16,-71 64,-53 100,-22", 0.5)),
            Badge(8, -62, -122, 9, steel), Badge(8, 76, -112, 8, steel), Badge(8, 98, -84, 6, steel),
        ];

        /// <summary>
        /// The lamp is three shapes round the same point, -4,-86, listed from large to small: 21,
        /// 14 and then the star of 10. They follow the strap, which passes behind them.
        /// </summary>
        static Piece[] MinerHelmet() =>
        [
            Glossy(Even("0,-122 52,-106 78,-70 80,-46! 0,-54")), new(Even("0,-128 13,-126! 16,-60! 0,-60")),
            Tube("-77,-64 -40,-77 0,-81 40,-77 77,-64", 5.4, c3, flat: true),
            new(Even("0,-62 48,-58 84,-50! 98,-34! 50,-43 0,-46"), Side: (3, 2)),
            Ball(-4, -86, 21, steel), Ball(-4, -86, 14, gold), Dyed(Star(-4, -86, 10, 0.35, 4), white),
        ];

        /// <summary>
        /// The gold shield takes -4 as its middle through the last argument of Even, and the flame
        /// on it is placed at the same -4.
        /// </summary>
        static Piece[] FireHelmet() =>
        [
            new("-104,-36! -70,-64 0,-72 76,-62 112,-34 124,-8! 84,-26 40,-40 -40,-42", c3, Side: (4, 3)),
            Glossy(Even("0,-124 48,-110 72,-76 74,-52! 0,-52"), ink: Seams("30,-118 48,-92 52,-54 | -30,-118 -48,-92 -52,-54", 0.7)),
            Tube("-72,-58 0,-60 72,-58", 4.6, white, flat: true), new(Even("0,-142! 12,-130 28,-126! 30,-84 22,-54! 0,-52", -4), gold),
            .. Blaze(-4, -68, 1.6, berry),
        ];

        /// <summary>
        /// Each vent is a ribbon whose width goes from 0 to 5.4 or 6 and back, which makes it
        /// pointed at both ends. They start at -68 or -70, above the turned-up edge, whose top in
        /// the middle is -53 - 9 = -62.
        /// </summary>
        static Piece[] CycleHelmet() =>
        [
            Glossy("-84,-44! -80,-84 -36,-118 30,-124 84,-106 114,-84! 96,-74! 106,-60! 90,-54! 86,-36! 43,-54 0,-58 -44,-54"),
            .. new[] { "-62,-68,0 -50,-90,5.4 -26,-106,0", "-30,-68,0 -18,-92,6 8,-112,0", "4,-70,0 18,-92,6 44,-110,0",
                "38,-68,0 52,-86,5.4 76,-98,0" }
                .Select(vent => Inset(Ribbon(vent), dark)),
            TurnUp(white, 9), new("-102,-36! -70,-58 -20,-67 24,-62! -20,-52 -60,-45", c3, Side: (2, 2)),
        ];

        /// <summary>
        /// The left muff is the right one narrowed to 0.7 of its width, from 17 to 11.9 for its
        /// inner circle, as if further away. It is sized round 0,0 before it is moved, so that the
        /// scaling does not shift its place. Both muffs cover the ends of the band.
        /// </summary>
        static Piece[] Earmuffs() =>
        [
            Tube("-78,-18 -64,-66 0,-94 62,-66 72,-14", 5, c3),
            new(Moved(Sized(Join(Ellipse(0, 0, 17), Fleece(0, 16, 16, 160, 9, 8)), 0.7, 1), -77, -2), Side: (3, 3)),
            new(Moved(Join(Ellipse(0, 0, 17), Fleece(0, 16, 16, 160, 9, 8)), 68, 2), Side: (4, 4)), Badge(15, 68, 2, 12, white),
            .. Bow(-36, -86, 1.1, -26, white),
        ];

        static Piece[] RiceHat()
        {
            // Both c1 stripes are met with this outline: the wire gives a border along the lower
            // edge, and the ellipse, which reaches down to -138 + 34 = -104, colours the tip.
            var cone = Even("0,-138! 58,-92 122,-50! 66,-38 0,-35");
            // Range(-3, 7) gives -3 to 3, so seven lines run from the tip to x -96, -64 and so on
            // up to 96. Each widens from .2 to .6 on its way down.
            return
            [
                new(cone, dough, [.. Enumerable.Range(-3, 7).Select(i => (Line)$"0,-138,.2 {i * 32},-34,.6")], (12, 2)),
                Inset(Meet(cone, Wire("-122,-58 -66,-44 0,-40 66,-44 122,-58", 7)), c1), Inset(Meet(cone, Ellipse(0, -138, 60, 34)), c1),
                Tube("-104,-46 -104,-24", 2.4, c3), new(Even("2,-26! 6,-2! 0,0", -104), c3), Ball(-104, -26, 5),
            ];
        }
    }
}

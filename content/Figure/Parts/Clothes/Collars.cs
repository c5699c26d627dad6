using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Scarves
{
    /// <summary>Collars, necklaces and what rides on a shoulder; drawn round x 0, and moved to the body's front.</summary>
    static class Collars
    {
        public static Func<Piece[]>[] All =>
        [
            Hood, Key, Padlock, Parrot, Jabot, Tartan, Dummy, DogTags, Holly, LifeJacket, Torc, BatTie, TapeMeasure, Icicles, Gorget,
            Garlic,
            Harmonica, Dreamcatcher, Sloth, Rosette, Sweets, Napkin,
        ];

        static Piece Thread(double low, string on = gold) =>
            Tube($"-7.2,-60 -4.8,{(low - 58) / 2} 0,{low}! 4.8,{(low - 58) / 2} 7.2,-60", 0.7, on);

        static Piece[] Hood() =>
        [
            .. Paired(Tube("4,-52 5,-43 4,-35", 0.9, white)), .. Paired(Ball(4, -34, 2, c3)),
            .. Paired(new("0,-50! 12,-51 21,-58 17,-67! 7,-62!", Ink: Seams("3,-53 12,-56 16,-63"))),
        ];

        static Piece[] Key() =>
        [
            Thread(-48, c3), Inset(Join(Box(-1.4, -42, 2.8, 16), Box(0, -29, 6, 2.6), Box(0, -33.4, 4.6, 2.6)), gold),
            Badge(1, 0, -44, 5.6),
        ];

        static Piece[] Padlock() =>
        [
            .. Dotted("-8,-59 -6,-55.4 8,-59 6,-55.4 -3,-52.6 3,-52.6", (x, y) => Ball(x, y, 2.4, steel)), Hoop(0, -47, 4.4, 1.8, c3),
            new(Slab(-6, -47, 12, 10), Side: (1.4, 1)), Dyed(Join(Ellipse(0, -43.4, 1.4), Box(-0.6, -43, 1.2, 4)), dark),
        ];

        static Piece[] Parrot() => Set(-24, -46, 0, 1,
            Frond(1, 2, 22, 190, c3, 0.16), Frond(0, 2, 18, 206, gold, 0.16), Tube("0,2 9,-7", 1.2, gold), Frond(-2, -14, 9, 20, c3),
            new(Join(Ellipse(0, -1, 6.4, 9), Ellipse(-2, -10, 6)), Side: (1.4, 1)), Frond(1, -5, 14, 172, c3, 0.3),
            Inset("-6,-13! -11,-10 -9.6,-5! -6,-8!", gold), Ball(-3.4, -11, 2.2, white), Dyed(Ellipse(-3.8, -11, 1), dark));

        static Piece[] Jabot() =>
        [
            .. new[] { (-41, 5.0, white), (-47, 7.4, c1), (-53, 9.6, white) }.Select(tier => Inset(
                Moved(Even($"0,-4 3,-4! {tier.Item2},6! {tier.Item2 * 0.6},8 {tier.Item2 * 0.3},7! 0,10"), 0, tier.Item1), tier.Item3)),
            Strap(6.4, -59, c1, 1.8), new(Ellipse(0, -55, 3.6, 4.4), gold, Side: None), Dyed(Ellipse(0, -55, 2, 2.8)),
        ];

        static Piece[] Tartan()
        {
            var sash = new Piece("-17,-57! -7,-60! 14,-22! 9,-14!", Side: (1, 0));
            return [new("-18,-56! -11,-56! -14,-26! -22,-27!", c3), sash, .. Checks(sash, 6), Ball(-12, -54, 5, steel),
                Jewel(-12, -54, 2.2, berry)];
        }

        static Piece[] Dummy() =>
        [
            Thread(-46, c3), Hoop(0, -36, 5, 1.9, c3), Ball(0, -47, 3, dough), Inset(Even("0,-44 5,-46 8,-42 4,-39 0,-39.6"), c1),
            Ball(0, -41, 2.2, white),
        ];

        static Piece[] DogTags() =>
        [
            Thread(-45, steel), Inset(Turned(Slab(-3.4, -46, 6.8, 12, 3), -26, 0, -45), c3),
            Inset(Turned(Slab(-3.4, -46, 6.8, 12, 3), 14, 0, -45), c1, Seams("-3,-41 1,-40 | -3.6,-38.4 .4,-37.4", 0.3)),
        ];

        static Piece[] Holly() =>
        [
            Strap(6.6, -59, c1, 2), .. Paired(Inset(Moved(Turned(Sized(Star(0, 0, 8, 0.7, 8), 1, 0.56), 16), 8, -53), leaf)),
            Inset(Even("0,-53 4,-49 6,-42! 0,-41"), gold), Ball(0, -40.6, 1.8, c3),
            .. Dotted("-2,-55 2,-55 0,-52.4", (x, y) => Ball(x, y, 2.2, berry)),
        ];

        static Piece[] LifeJacket() =>
        [
            .. Paired(new("7,-63! 14,-59 16,-42 14,-22! 1.4,-22! 1.4,-48", Side: (2, 0))), .. Paired(Inset(Box(6, -53, 7, 4.4), white)),
            Strap(15.4, -40, c3), Strap(15, -30, c3), Inset(Slab(-2.6, -41, 5.2, 5, 1), steel), Inset(Slab(-2.6, -31, 5.2, 5, 1), steel),
        ];

        static Piece[] Torc() =>
        [
            .. Paired(Tube("8,-62 11,-55 4,-50", 2.2) with { Ink = Seams("7,-60 13,-58 | 7,-56 12,-53 | 6,-54 8,-49", 0.3) }),
            .. Paired(Ball(3.8, -50, 3.4, gold)),
            .. Paired(Dyed(Ellipse(3.8, -50, 1.4))),
        ];

        static Piece[] BatTie() =>
        [
            Strap(6.4, -59, c3), .. Paired(new("1,-54! 9,-59! 18,-51! 13.9,-50.6 12,-46! 8,-48.4 4,-46!", Ink: Seams("9,-59 12,-46", 0.3),
                Side: None)),
            Badge(5, 0, -53, 5, c3), Dyed(Puffs("-1.7,-52.6,.9 1.7,-52.6,.9"), gold),
        ];

        static Piece[] TapeMeasure() =>
        [
            Tube("-7,-61 -9,-46 -7,-20", 2.6, c1, true) with { Ink = Repeated("-13,-56 -8.4,-56", 10, 0, 3.4, 0.3) },
            Tube("7,-61 5,-46 3,-32", 2.6, c1, true) with { Ink = Repeated("5.4,-56 11,-56", 7, -0.4, 3.4, 0.3) },
            Inset(Box(-9.6, -22, 5.4, 3), steel),
            Ball(3, -29, 4.6, c3), Dyed(Puffs("1.6,-29,.8 4.4,-29,.8"), white),
        ];

        static Piece[] Icicles() =>
        [
            .. Dotted("-13,10 13,10 -9,16 9,16 -4.6,21 4.6,21 0,28", (x, length) =>
                Inset($"{x - 3},-57! {x + 3},-57! {x * 1.2},{length - 57}!", length is 16 or 28 ? c1 : white)),
            Fur(-12, 12, -59, 3, c3),
        ];

        static Piece[] Gorget() =>
        [
            new(Even("0,-54 12,-59! 18,-52! 10,-42 0,-36!"), c3), new(Even("0,-56 9,-61! 14,-55! 8,-48 0,-44!")),
            new(Even("0,-62 7.6,-65! 9,-58! 0,-53!"), steel), .. Dotted("-11,-48 11,-48 0,-40.6", (x, y) => Bead(x, y, 1.3)),
        ];

        static Piece[] Garlic() =>
        [
            Tube("-8,-60 -7,-52 0,-47 7,-52 8,-60", 1.3),
            .. Dotted("-9,-47 9,-47 0,-41",
                (x, y) => Inset(Moved(Even("0,-7! 1.6,-3.4 5,1 0,5"), x, y), white, [Rim(Ellipse(x, y + 1, 2, 4.6), 0.5)])),
            Frond(-4, -49, 8, 200, c3), Frond(4, -49, 8, 160, c3),
        ];

        static Piece[] Harmonica() =>
        [
            .. Paired(Tube("7,-61 12,-52 9,-43", 0.9, c3)), new(Slab(-11, -47, 22, 9), Side: (1, 1)),
            Inset(Box(-9, -44.6, 18, 4.2), steel, Repeated("-6,-45 -6,-40", 5, 3, 0, 0.6)),
        ];

        static Piece[] Dreamcatcher() =>
        [
            Thread(-49, wood), Frond(-4, -38, 12, 196, c3), Frond(4, -38, 12, 164, c3), Frond(0, -37, 15, 180, white),
            Inset(Star(0, -43, 5.4, 0.4, 6), white), Hoop(0, -43, 7, 2.2, c1),
        ];

        static Piece[] Sloth() =>
        [
            .. Paired(Tube("6,-61 10,-52 6,-42", 2.8)), .. Paired(new(Ellipse(6, -25, 3, 5, -20))), new(Ellipse(0, -32, 7.6, 8)),
            new(Ellipse(0, -43, 8.6, 7.4)),
            Inset(Ellipse(0, -42.4, 6.4, 5), white), .. Paired(Dyed(Ellipse(3.8, -42.6, 2.6, 1.6, 24))), Smiley(0, -43, 0.7),
        ];

        static Piece[] Rosette() => Set(-7, -46, 0, 1,
        [
            .. Paired(Inset("0,0! 4,0! 8,18! 4.4,15.6! 2,19!")), new(Star(0, 0, 9, 0.8, 12), Side: (1, 1)), Ball(0, 0, 5, gold),
            Dyed(Star(0, 0, 3.4), white),
        ]);

        static Piece[] Sweets() =>
        [
            .. Curve.Points("-9,-59 9,-59 -8.6,-55 8.6,-55 -6.6,-51.4 6.6,-51.4 -3.4,-49 3.4,-49").Select((at, i) => Ball(at.X, at.Y, 2.5,
                i % 4 < 2 ? c3 : white)),
            .. Paired(Inset("3,-44! 10,-48! 10,-40!")), Ball(0, -44, 5), Dyed(Wire("-2,-47 2,-44 -1,-41", 0.8), white),
        ];

        static Piece[] Napkin()
        {
            var cloth = new Piece("0,-58! 15,-41! 0,-24! -15,-41!", white, Side: (1.4, 0));
            return [.. Paired(Inset("4,-60! 14,-64! 11,-55!", white)), cloth, .. Checks(cloth, 6, c1), Strap(6, -59, c3, 1.6)];
        }
    }
}

using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Shirts
{
    /// <summary>Armour, robes and fancy dress.</summary>
    static class Costumes
    {
        public static Func<Top>[] All =>
            [Samurai, Tabard, Toga, PirateCoat, RoyalRobe, Ribcage, Mummy, RobotChest, Harlequin, Bumblebee, ShrineRobe];

        static Top Samurai()
        {
            IEnumerable<Piece> Plates(double x, double degrees) => Enumerable.Range(0, 4).Reverse().SelectMany(i => Set(x, -13, degrees, 1,
                Inset(Slab(-6.4 - i * 0.5, i * 6.4, 12.8 + i, 8, 1), c1),
                Dyed(Merged(Repeated($"-3,{i * 6.4 + 3} -3,{i * 6.4 + 6}", 2, 6, 0, 0.7)))));
            return new(
                [
                    Roomy(deepNeck, dark), .. Paired(Tube("-10,-59 -9,-46", 2, c3, true), Midline),
                    .. Enumerable.Range(0, 4).Reverse().Select(i => Inset(Slab(-16.4, -49 + i * 7.4, 31.6, 9, 2), c1)),
                    Badge(11, Midline, -39, 6, gold),
                ],
                [.. Plates(-10, 18), .. Plates(9.4, -18), .. Plates(-0.4, 0), Strap(16, -17, white, 2.4), .. Bow(Midline, -15, 0.5, 0, c3)]);
        }

        static Top Tabard()
        {
            var (upper, lower) = (Even("0,-51 6,-60! 12,-58! 10.6,-14!", Midline), Even("10.6,-20! 12,30! 0,38!", Midline));
            Line[] Mail(double y, int rows) => Repeated(
                $"-18,{y} -16,{y + 1.4} -14,{y}! -12,{y + 1.4} -10,{y}! 10,{y}! 12,{y + 1.4} 14,{y}! 16,{y + 1.4} 18,{y}", rows, 0, 3.6, 0.25);
            return new(
                [
                    Roomy(on: steel) with { Ink = Mail(-54, 10) }, new(upper), Dyed(Box(Midline, -62, 20, 50), c3, upper),
                    Badge(9, Midline, -37, 6.4, gold),
                ],
                [
                    Untucked(14, steel, 2) with { Ink = Mail(-17, 9) }, new(lower, c3), Dyed(Box(Midline, -22, 20, 62), c1, lower),
                    Strap(16, -17, wood, 2.4), Hoop(Midline, -15.4, 3.6, 1.4),
                ]);
        }

        static Top Toga()
        {
            var skirt = Skirt(23, 40, 5, dip: 1.2);
            return new(
                [
                    Strapless(), new("-8,-62! -17,-55! -14,-34 -11.4,-18! 11,-18! 12,-28! 0,-44", c3,
                        Seams("-12,-55 -6,-36 5,-22 | -14,-52 -10,-34 -3,-20")), Ball(-12, -56, 3.4, gold),
                ],
                [
                    skirt, Border(skirt, 2, 2.4, gold),
                    new("-12.4,-20! 11.6,-20! 18,2 20,24! 2,18 -16,0", c3, Seams("-10,-12 2,4 17,10 | -13,-5 2,11 18,17")),
                    Strap(13.2, -19, gold, 1.3),
                ]);
        }

        static Top PirateCoat() => new(
            [
                Roomy(deepNeck, white), Dyed(Wire("-3,-50 2,-46! -3,-42! 2,-39", 0.45), dark), .. JacketFronts(6),
                .. Paired(Inset("-7.6,-65! -16,-60! -13,-24! -6.6,-24!", c3, Repeated("-14,-50 -8,-50", 4, 0, 7)), Midline),
                Tube("9,-56 -1,-36 -12,-19", 2, wood, true), Hoop(0, -38, 3.2, 1.3),
            ],
            [
                Strap(12, -16, berry, 4.4), Frond(-2, -13, 24, 186, berry, 0.16),
                .. Paired(new("-15.4,-20! -20,4 -30,34! -20,39 -10,34! -8,6 -6.4,-20!", Open: [Above(-18)]), -0.2),
                .. Paired(Tube("-7.4,-18 -9,6 -11,33! -20,37.6 -28.6,33", 1.2, gold), -0.2),
                .. Paired(Inset("-19,2! -11,3! -11.6,9! -16,8! -20.6,8!"), -0.2),
            ]);

        static Top RoyalRobe()
        {
            Piece Ermine(double x, double y) => Dyed(Emblem(8, x, y, 1.7), dark);
            var fur = Paired(Tube("-6.6,-46 -7.6,-19 -9,26 -11,70", 3, white), -0.2);
            return new(
                [
                    Roomy(on: c3), .. JacketFronts(6), .. fur.Select(edge => Mapped(edge, path => Cut(path, Below(0)))),
                    new(Even("0,-54! 7,-64! 18,-56 21,-42! 0,-40", -0.6), white),
                    .. Dotted("-15,-46 -9,-53 8,-53 14,-46", Ermine), Tube("-10,-46 -.8,-37 8.4,-46", 1.1, gold),
                    Jewel(Midline, -34, 3.6, berry),
                ],
                [
                    Untucked(62, c3, 4), Strap(12, -15, gold, 2),
                    .. Paired(new("-15.4,-20! -21,16 -31,68! -10,72! -6.4,-20!", Open: [Above(-18)], Ink: Seams("-16,14 -22,68")), -0.2),
                    .. fur.Select(BelowWaist),
                    .. Dotted("-8.4,-4 -9,18 -10,40 -10.6,60 8,-4 8.6,18 9.6,40 10.2,60", Ermine),
                ]);
        }

        static Top Ribcage() => new(
            [
                Roomy(), Dyed(Join(Wire("-.8,-50 -.8,-16", 1.5),
                    Merged(Seams("-12,-50 -.8,-48 10.4,-50 | -13,-41 -7,-43.6 -.8,-42! 5.4,-43.6 11.4,-41 | "
                        + "-12,-34 -7,-37 -.8,-36! 5.4,-37 10.4,-34 | -10,-27.6 -6,-30.6 -.8,-30! 4.4,-30.6 8.4,-27.6", 1.3))), white),
                Badge(1, 4, -39, 3.4, c3),
            ],
            [
                Untucked(7), Dyed(Cut(Join(Wire("-.8,-20 -.8,-4", 1.5), Ellipse(-6.4, -5, 6.4, 4.6, 30), Ellipse(4.8, -5, 6.4, 4.6, -30),
                    Ellipse(Midline, 1, 4)), Puffs("-6.4,-4.6,1.9 4.8,-4.6,1.9")), white),
            ]);

        static Top Mummy() => new(
            [
                Fitted(on: c3),
                .. Seams("-13,-22 11,-28 | -14,-34 11,-23 | -15,-35 14,-42 | -16,-48 13,-37 | -16,-49 14,-54 | -12,-58 4,-50", 3)
                    .Select(band => Inset(Meet(band.Path, Shape(snug + roundNeck)), c1)),
            ],
            [
                Inset(Ribbon("-12,-4,2.4 -20,10,2.4 -17,22,2.4 -23,32,2", true), c1), Inset(Ribbon("8,4,2.4 11,16,2.4 8,25,2", true), c1),
                Inset(Even("13,-20! 16.6,-6 17,7! 0,9", -0.3)),
                .. new[] { "-17,6 17,1", "-17,-4 17,7", "-16,-4 15,-11", "-13.6,-17 15.6,-7",
                    "-13.6,-15 12.4,-19" }.Select(band => Tube(band, 2.8, c1, true)),
            ]);

        static Top RobotChest() => new(
            [
                Fitted(on: steel) with { Ink = Repeated("-14,-28 0,-26 14,-28", 3, 0, 4) }, StandCollar(steel),
                new(Even("0,-53! 7,-59! 18,-56! 17,-38! 9,-28!", Midline), Side: (3, 1), Shine: ["-16,-50,0 -15.6,-44,1 -14,-38,0"]),
                Hoop(Midline, -42, 7.6, 2, steel), Ball(Midline, -42, 5.4, c3),
                .. Dotted("-5,-31.4 -.8,-31 3.4,-31.4", (x, y) => Bead(x, y, 1.1)),
            ],
            [
                .. Paired(new("-8,-15! -16,-16! -21,2! -11,4!"), -0.4), new(Even("9,-16! 7,0! 0,7!", -0.4), Side: (2, 0)),
                Inset(Slab(-4.4, -10, 8, 3.4, 1)),
            ]);

        static Top Harlequin()
        {
            var diamonds = Join(from x in Enumerable.Range(-2, 5) from y in Enumerable.Range(0,
                4) select Moved(Even("0,-6.4! 4.4,0! 0,6.4!"), x * 9 - 0.8, -55 + y * 13));
            int[] points = [-23, 23, -9, 9];
            return new(
                [Fitted(), Dyed(diamonds, c3, Shape(snug + roundNeck)), Fur(-11, 9.4, -57, 4)],
                [
                    .. points.Select((x, i) => Petal(x, i < 2 ? 10 : 18) with { On = i is 0 or 3 ? c1 : c3, Ink = null }),
                    .. points.Select((x, i) => Ball(x, i < 2 ? 12 : 20, 2.8, gold)), Strap(14.6, -14, dark, 2),
                ]);
        }

        static Top Bumblebee()
        {
            var belly = Even("0,-44 15,-40 25,-12 18,12 0,20", -0.4);
            return new(
                [
                    .. Paired(new(Ellipse(-26, -44, 13, 7, 24), white, Seams("-16,-40 -32,-47")), Midline), Roomy(on: c3),
                    Fur(-13, 11.4, -55, 5),
                ],
                [
                    new(belly, Side: (5, 3)), Dyed(Merged(Repeated("-28,-32 0,-27 28,-32", 3, 0, 17, 4)), c3, Cut(belly, Rim(belly, 1))),
                    Dyed(Ellipse(-16, -19, 1.6, 3, 16), white),
                ]);
        }

        static Top ShrineRobe() => new(
            [
                Roomy(deepNeck, c3), Tube("-6,-61 0,-46", 1, c1, true), Tube("4.4,-61 -1,-47 -10,-30", 1, c1, true),
                Tube("7.4,-61 1.6,-45 -7,-29", 2, c3, true),
            ],
            [
                new(Even("15,-29! 22,10 30,69! 15,72 2,70! 0,50!", -0.3),
                    Ink: Seams("-9,-22 -15,20 -21,71 | -4,-22 -7,20 -11,72 | 3.4,-22 6.4,20 10.4,72 | 8.4,-22 14.4,20 20.4,71"),
                    Side: (5, 0)),
                Strap(15.6, -28, c1, 2.6), Dyed(Merged(Repeated("-13,-28 -11,-27.8", 5, 6, 0, 0.5)), white),
                Tube("-2,-24 -5,4", 1.8, c1, true), Tube("0,-24 4,0", 1.8, c1, true), .. Bow(Midline, -23, 0.7),
            ]);
    }
}

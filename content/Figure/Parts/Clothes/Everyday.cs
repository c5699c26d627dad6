using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Shirts
{
    /// <summary>Tops and coats for any day.</summary>
    static class Everyday
    {
        public static Func<Top>[] All =>
        [
            CropTop, Flannel, PandaJumper, DenimJacket, GinghamDress, BeachShirt, BikerJacket, DuffleCoat,
            Parka, CableKnit, KnottedShirt, Anorak, TrenchCoat, Babydoll,
        ];

        static Top CropTop() => new([
            new("-7,-62! -14.6,-57 -17.4,-50.6 -16.6,-40 -15,-30! 0,-28 14,-30! 15.4,-39 16.6,-50.6 13.8,-57.4 5.4,-62!" + roundNeck,
                Side: (4, 0)),
            Strap(14.4, -31, c3, 1.8), Dyed(Cut(Ellipse(-2, -38, 8), Ellipse(-2, -38, 5.4), Below(-38))),
            Dyed(Cut(Ellipse(-2, -38, 5.4), Ellipse(-2, -38, 3), Below(-38)), gold),
            Dyed(Puffs("-9,-37.6,2.2 -6,-37.4,1.8 2,-37.4,1.8 5,-37.6,2.2"), white),
        ]);

        static Top Flannel() => new(
            [Roomy(on: white), .. JacketFronts(5).SelectMany(half => (Piece[])[half, .. Checks(half, 8)]), .. ShirtCollar(c1)],
            [Untucked(2, white), .. JacketTails(9, 5).SelectMany(half => (Piece[])[half, .. Checks(half, 8)])]);

        static Top PandaJumper() => new(
            [
                Roomy(), Tube("-8,-60 -.8,-54 6.4,-60", 1.8, c3), .. Paired(Bead(-9, -43, 3.6, dark), -1.6),
                Inset(Ellipse(-1.6, -35, 10.6, 9), white),
                .. Paired(Dyed(Ellipse(-6, -35, 2.6, 3.4, 24), dark), -1.6), Dyed(Puffs("-5.6,-35.6,.9 2.4,-35.6,.9"), white),
                Dyed(Ellipse(-1.6, -31, 1.6, 1), dark),
            ],
            [Ribbing(7), Untucked(8, flare: 1.6)]);

        static Top DenimJacket() => new(
            [
                Fitted(on: c3), Stripes(Shape(snug), -48, 6, 1.1, 8) with { On = white }, .. JacketFronts(4.6), Pocket(-11.4, -42),
                Pocket(9.6, -42),
                Bead(-11.4, -39, 0.9), Bead(9.6, -39, 0.9), .. Paired(Inset("-7,-64! -15,-57! -10,-47! -5.6,-55!", white), Midline),
            ],
            [
                .. JacketTails(-8, 4.6), Inset(Box(-16.4, -11, 11.4, 4.6), c1), Inset(Box(3.4, -11, 12.8, 4.6), c1), Bead(-7.4, -8.6, 1.1),
                Bead(6, -8.6, 1.1),
            ]);

        static Top GinghamDress()
        {
            var skirt = Skirt(27, 24, 4, dip: 1.6);
            return new(
                [
                    .. Paired(Tube("-9,-59 -9,-44", 1.4), Midline), Strapless(), .. Checks(Strapless(), 7), .. Bow(-9, -56, 0.4, 0, c3),
                    Fur(-14, 13, -46, 2),
                ],
                [Skirt(28, 28, 8, white, 2), skirt, .. Checks(skirt, 7), sash with { On = c1 }, .. Bow(Midline, -17, 0.55, 0, white)]);
        }

        static Top BeachShirt() => new(
            [
                Roomy(deepNeck) with { Ink = Seams("-.8,-46 -.8,0") }, Frond(-9, -32, 11, 200, white), .. Petals(-9, -35, 5.6),
                Frond(7, -27, 11, 20, white),
                .. Petals(7, -26, 5), .. Paired(Inset("-7,-63! -14,-55! -9,-52! -10,-48! -.8,-44!"), Midline),
            ],
            [
                Untucked(8, flare: 1) with { Ink = Seams("-.8,-20 -.8,11") }, Frond(-9, -5, 11, -10, white), .. Petals(-9, -3, 5.6),
                .. Petals(9, 0, 5.4),
            ]);

        static Top BikerJacket()
        {
            var zip = Tube("-6,-42 3,-28 4,-8", 0.8, steel);
            return new(
                [
                    Roomy(deepNeck) with { Shine = ["-15,-40,0 -13.6,-32,.9 -13,-24,0"] }, zip,
                    Tube("-12,-29 -6,-26", 0.7, steel),
                    Inset("6,-63! 14,-55! 10,-51! 13,-46! -1,-39! -1,-46!"), Inset("-7.6,-63! -16,-55! -12,-51! -16,-45! -4,-37! -1,-46!"),
                    .. Dotted("-12.6,-55 -12,-45.4 10.6,-55", (x, y) => Bead(x, y, 1, steel)),
                ],
                [Untucked(-7), BelowWaist(zip), Strap(16.8, -8, c3, 2.2), Hoop(-6, -6.6, 3.2, 1.3, steel)]);
        }

        static Top DuffleCoat()
        {
            Piece[] Toggle(double y) => [Tube($"-8,{y} 6,{y}", 0.6, white), Inset(Ellipse(-1, y, 1.5, 3.4, 14), wood)];
            return new(
                [
                    Roomy() with { Ink = Seams("-3,-50 -3,0") }, .. Toggle(-40), .. Toggle(-28),
                    new(Even("0,-54! 7,-65! 17,-58 13,-49 0,-47", Midline), c3),
                ],
                [
                    Untucked(26, flare: 5) with { Ink = Seams("-3,-20 -3,29") }, .. Toggle(-15), .. Toggle(-3), Pocket(-12.6, 7, 10, c3),
                    Pocket(11, 7, 10, c3),
                ]);
        }

        static Top Parka() => new(
            [
                new(Join(Enumerable.Range(0, 4).Select(i => Slab(-19, -57 + i * 10.4, 37, 12, 5.6))),
                    Ink: Repeated("-19,-46 0,-44 18,-46", 3, 0, 10.4), Side: (4, 0)),
                Tube("-.8,-50 -.8,-14", 0.8, steel),
                new(Puffs("-13,-59,5.4 -9,-53,5.4 -1,-51,5.4 7,-53,5.4 11.6,-59,5.4"), c3, Side: (1.6, 2)),
            ],
            [
                .. new[] { 5, -5, -15 }.Select(y => new Piece(Slab(-19.6, y, 38.4, 12, 5.6), Side: (4, 1))),
                Tube("-.8,-16 -.8,16", 0.8, steel), Fur(-18, 17, 16, 3.4, c3),
            ]);

        static Top CableKnit()
        {
            Line[] Cables(double y, int count) =>
            [
                .. Repeated($"-4,{y} -3,{y + 3} 1.4,{y + 5} 2.4,{y + 8}", count, 0, 6),
                .. Repeated($"2.4,{y + 1} 1.6,{y + 3} 0,{y + 4}", count, 0, 6),
                .. new[] { -12, -8, 6.4, 10.4 }.Select(x => (Line)Wire($"{x},{y - 6} {x},{y + count * 6 + 4}", 0.3)),
            ];
            return new(
                [
                    Roomy(deepNeck) with { Ink = Cables(-42, 5) }, Tube("-9,-60 -.8,-43! 7.4,-60", 2.8, white, true),
                    Dyed(Wire("-9,-60 -.8,-43! 7.4,-60", 1, true)),
                ],
                [Untucked(6) with { Ink = Cables(-18, 3) }, Ribbing(4, white), Dyed(Wire("-17,6.6 0,9 16.6,6.6", 0.9))]);
        }

        static Top KnottedShirt() => new([
            Frond(-1, -28, 12, 205, c1), Frond(-1, -28, 13, 150, c1),
            new("-7,-62! -14.6,-57 -17.4,-50.6 -16.4,-40 -13.6,-29! -1,-27! 12.6,-29! 15,-39 16.6,-50.6 13.8,-57.4 5.4,-62!" + deepNeck,
                Side: (4, 0),
                Ink: Seams("-.8,-46 -1,-28 | -10,-35 -3,-29 | 8,-35 1,-29")),
            Dyed(Puffs("-12,-46,1.2 -7,-41,1.2 -13,-38,1.2 5,-42,1.2 10,-46,1.2 10,-37,1.2")), Inset(Ellipse(-1, -27.6, 3), c1),
            .. Paired(Inset("-7,-63! -13,-56! -7,-48! -3,-51!"), Midline),
        ]);

        static Top Anorak() => new(
            [
                Roomy(), Dyed("-20,-64! 20,-64! 20,-42! -.8,-35! -20,-42!", c3, Shape(loose)),
                Dyed(Wire("-20,-41 -.8,-34! 20,-41", 1.4), white, Shape(loose)),
                StandCollar(c1), Tube("-.8,-61 -.8,-41", 0.8, steel), Hoop(Midline, -40, 2, 1, steel),
            ],
            [
                Untucked(5, flare: 1), Inset(Slab(-11, -15, 21, 14), c1), Inset(Slab(-12, -17, 23, 5, 1)), Strap(18, 5),
            ]);

        static Top TrenchCoat() => new(
            [
                Fitted(deepNeck) with { Ink = Seams("3,-42 4,-20") }, Inset("-16,-54! -6,-52! -6,-38! -15.6,-40!", c1),
                .. Buttons(-6, -34, 7, 2, dark),
                .. Buttons(1.6, -34, 7, 2, dark), .. Paired(Inset("-7,-66! -16,-61! -11,-54! -13,-49! -.8,-41! -4,-52"), Midline),
            ],
            [
                Skirt(25, 40, 2, dip: 0.6) with { Ink = Seams("4,-16 5,10 7,44 | -17,2 -13,-6 | 16,2 12,-6") },
                .. Buttons(-6, -6, 9, 2, dark),
                .. Buttons(1.6, -6, 9, 2, dark), sash, Tube("-7,-16 -11,-6 -11,4", 1.8, c3, true), Hoop(-5, -16.6, 3.6, 1.4),
            ]);

        static Top Babydoll() => new(
            [.. Paired(Tube("-8,-59 -10,-45", 1, c3), Midline), Strapless()],
            [Skirt(24, 7, 7, white, 2.4, 14, -34), Skirt(23, 1, 5, c1, 2.4, 14, -37), Strap(14.4, -37), .. Bow(Midline, -36, 0.6, 0, c3)]);
    }
}

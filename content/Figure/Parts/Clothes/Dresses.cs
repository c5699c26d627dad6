using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Shirts
{
    /// <summary>Dresses for feasts and for the stage.</summary>
    static class Dresses
    {
        public static Func<Top>[] All =>
            [Wedding, EveningGown, Dirndl, Hanbok, Sari, Flamenco, Flapper, Idol, Strawberry, WinterDress, IceGown];

        /// <summary>Where a dress without a sash goes on in its bodice.</summary>
        static SKPath Waistline => Box(-10.3, -22, 19.7, 4);

        static Top Wedding() => new(
            [Strapless(), Fur(-15, 14, -47, 3, c3), .. Buttons(Midline, -36, 5, 3, white, 1.1)],
            [
                Skirt(38, 70, 8, c3), Skirt(33, 50, 6, c3, 4),
                .. Paired(new("-.6,-18! -12,-20! -24,4 -35,42! -17,32 -6,8", Ink: Seams("-6,-12 -15,10 -28,34")), -0.4),
                .. Flower(-29, 40, 6), .. Flower(28, 40, 6), sash, .. Flower(Midline, -17, 6.4),
            ]);

        static Top EveningGown() => new(
            [
                new("-8,-62! -14.6,-57 -17.4,-50.6 -16.2,-40 -12.4,-28 -11.4,-20 -14.4,-8 -15,4! 15,4! 14,-8 10.6,-20 11.4,-28 15,-42! 0,-48",
                    Ink: Seams("-11,-54 -4,-40 10,-32 | -13,-48 -6,-33 9,-25"), Side: (4, 0)),
                Jewel(-11, -56, 3.4),
            ],
            [
                Skirt(32, 70, 6, c3, 2.4, 17, 32),
                new("-11.4,-20! -18,0 -20,22 -20,46! 0,42 18,34! 18.4,20 17.4,0 10.6,-20!", Open: [Waistline], Side: (4, 0),
                    Shine: ["-11,-4,0 -11.6,14,1.4 -10,32,0"]),
                .. Dotted("-3,2 5,16 -4,28", (x, y) => Dyed(Star(x, y, 3, 0.3, 4))),
            ]);

        static Top Dirndl() => new(
            [
                Fitted(" -.8,-50", white), new(Even("0,-38 8,-42! 9,-60! 13,-58! 15.6,-40 12,-28 11,-16!", -0.6), Side: (3, 0)),
                Dyed(Wire("-5,-36 4,-32! -5,-28! 4,-24! -5,-20", 0.6)), .. Buttons(-5.4, -36, 8, 3, gold, 1),
                .. Buttons(4.4, -32, 8, 2, gold, 1),
            ],
            [
                Skirt(29, 37, 8, white, 2), Skirt(28, 33, 4, dip: 1.4), Skirt(16, 26, 3, c3, 1, 9),
                .. Petals(0, 18, 4).Select(p => p.On == c3 ? p with { On = white } : p), sash, .. Bow(-9, -17, 0.6, 0, c3),
            ]);

        static Top Hanbok()
        {
            var skirt = Skirt(34, 68, 5, dip: 1, waist: 15, top: -36);
            return new(
                [Roomy(deepNeck, c3), Tube("-7,-62 -1,-47", 1.6, white, true), Tube("5.4,-62 0,-48 -7,-41", 1.6, white, true)],
                [
                    skirt, Border(skirt, 4, 3, gold), Inset("-17.6,-39! 17,-39! 17,-34! 0,-31 -17.6,-34!") with { Open = [Above(-37.6)] },
                    Tube("-4,-39 -6,-20 -5,2", 2, berry, true), Tube("-3,-39 0,-22 1,-6", 2, berry, true),
                    Inset(Ellipse(-9, -40, 6, 2.6, 10), berry), Bead(-3.6, -39, 2.2, berry),
                ]);
        }

        static Top Sari()
        {
            var skirt = new Piece(Even("11,-20! 18,2 21,34 24,70! 0,74", -0.3), Side: (4, 0), Open: [Waistline],
                Ink: Seams("-3,10 -8,74 | -1,10 -2,74 | 1,10 4,74"));
            return new(
                [
                    Fitted(" -.8,-51", c3), new("-8,-62! -17,-54! -13,-30 -11.4,-18! 11,-18! 12,-28! 0,-44",
                        Ink: Seams("-12,-55 -5,-36 4,-20")), Tube("-8,-61 0,-44 11.6,-28", 1.4, gold, true),
                ],
                [
                    skirt, Border(skirt, 1, 6), Border(skirt, 8, 1.4, gold),
                    new("-11.4,-20! 10.6,-20! 17,2 18,22! 0,16 -14,-4", Ink: Seams("-8,-14 2,2 15,10"), Open: [Waistline]),
                    Tube("-14,-6 0,16 18,22", 1.5, gold, true),
                    .. Dotted("-13,36 12,40 -14,52 13,54", (x, y) => Dyed(Emblem(8, x, y, 2.6), gold)),
                ]);
        }

        static Top Flamenco() => new(
            [
                Fitted(" -.8,-48"), Dyed(Puffs("-8,-36,1.8 2,-33,1.8 -5,-26,1.8 7,-25,1.8")), Fur(-14, 12, -50, 3.4, c3),
                .. Flower(-10, -50, 5.4),
            ],
            [
                .. Set(0, 0, -8, 1, [.. new[] { (52, 26, c1), (40, 23, c3), (28, 20, c1),
                    (17, 17, c3) }.Select(t => Tier(t.Item1, t.Item2, 14, t.Item3))]).Select(t => Mapped(t, p => Moved(p, -4, 0))),
                new("-11.4,-20! -17.6,0 -21,26! 0,23 19,16! 16.6,0 10.6,-20!", Open: [Waistline], Side: (4, 0)),
                Dyed(Puffs("-6,-10,1.8 5,-8,1.8 -11,2,1.8 0,3,1.8 10,6,1.8 -6,14,1.8")),
            ]);

        static Top Flapper()
        {
            Piece Fringe(double y, string on) => new(
                $"-18,{y}! 0,{y + 4}! 17.6,{y}! 19.6,{y + 12}! 0,{y + 17}! -20,{y + 12}!", on,
                Repeated($"-16,{y + 3} -16.6,{y + 18}", 12, 3, 0, 0.28), (3, 0));
            return new(
                [
                    Roomy(deepNeck), Dyed(Merged(Repeated("-13,-42 -.8,-31! 11.6,-42", 2, 0, 6, 0.6)), gold),
                    Tube("-6,-58 -6,-42 -.8,-36 4.4,-42 4.4,-58", 0.9, white),
                ],
                [Fringe(17, c1), Fringe(7, c3), Fringe(-4, c1), Untucked(-3), Strap(17.4, -3, c3, 2.2), Jewel(-8, -2, 3.4, gold)]);
        }

        static Top Idol()
        {
            var skirt = Skirt(28, 11, 6, c1, 1.6);
            return new(
                [
                    Fitted(on: white), .. Paired(new("-8,-62! -15,-57 -17.4,-50 -16,-39 -12.4,-27! -4,-33! -6,-48"), Midline),
                    .. Buttons(Midline, -38, 6, 3), .. Bow(Midline, -52, 0.8, 0, c3), Badge(0, Midline, -52, 3.4, gold),
                ],
                [
                    Frond(-12, -14, 48, 208, c3, 0.13), Frond(12, -14, 48, 152, c3, 0.13), Skirt(31, 17, 9, white, 2.2), skirt,
                    .. Checks(skirt, 9), sash,
                    Tube("-12,-15 -6,-8 2,-14", 0.7, gold), Badge(0, -11, -16, 4.6, gold),
                ]);
        }

        static Top Strawberry() => new(
            [Fitted(), .. new[] { 235, 125, 205, 155, 180 }.Select(a => Frond(Midline, -57, 14, a, c3, 0.3))],
            [
                Fur(-15, 15, 25, 4), new(Even("11,-20! 27,0 23,17 0,29", -0.4), Open: [Waistline], Side: (5, 2),
                    Shine: ["-22,4,0 -20,-5,1.4 -15,-11,0"]),
                .. Dotted("-16,8 -5,6 7,7 18,6 -10,17 1,18 12,16", (x, y) => Dyed(Emblem(8, x, y, 2), white)),
                .. new[] { (-9, 222), (8, 138), (-4, 196), (3, 164) }.Select(p => Frond(p.Item1, -20, 18, p.Item2, c3, 0.3)),
            ]);

        static Top WinterDress() => new(
            [
                Fitted(), Ball(Midline, -27, 2.4, c3), new(Even("0,-58 7,-63! 17,-55 21,-41! 0,-40", -0.6)), Fur(-19, 18, -41, 3, c3),
                Fur(-9, 7, -59, 3.4, c3), Frond(-1, -52, 7, 240), Frond(-1, -52, 7, 120), Ball(-1, -52, 2, berry),
            ],
            [
                Skirt(27, 20, 3, dip: 1), Fur(-26, 26, 22, 4.4, c3), sash with { On = dark }, Hoop(Midline, -16.6, 4, 1.5),
                Ball(Midline, -4, 2.4, c3), Ball(Midline, 7, 2.4, c3),
            ]);

        static Top IceGown()
        {
            Piece Shard(double x, double y, string on) => new(
                $"{x * 0.35 - 4},-17! {x * 0.35 + 4},-17! {x * 0.85 + 8},{y - 16}! {x},{y}! {x * 0.85 - 8},{y - 16}!", on, Side: None,
                Shade: [$"{x * 0.35},-17! {x},{y}! {x + 20},{y}! {x * 0.35 + 20},-17!"]);
            return new(
                [Strapless(), .. Paired(Inset("-2,-42! -19,-60! -15,-42!"), Midline), Jewel(Midline, -42, 4.4, white)],
                [
                    Skirt(33, 66, 7, white, -4), Shard(-30, 54, c1), Shard(30, 54, c1), Shard(-13, 62, c1), Shard(13, 62, c1),
                    Shard(-18, 20, c3), Shard(18, 20, c3), Shard(0, 36, c3),
                    Inset("-13,-22! -.6,-17! 12,-22! 13.4,-15! -.6,-8! -14,-15!", white),
                ]);
        }
    }
}

/*
 * Draws twenty-two things to eat and drink, offered as functions that build their pieces when
 * called. All lists the lot, and Level derives a smaller list from it by leaving some out. A
 * drawing is a stack in painting order: sticks, fillings and lower layers come first, and the
 * wrapper, bowl or tub that hides their ends comes later. Where a pattern must stay inside a
 * shape, the path is kept in a variable and used both as the body and as the limit for Dyed.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Weapons
{
    /// <summary>Things to eat and drink.</summary>
    static class Food
    {
        public static Func<Piece[]>[] All =>
        [
            Doughnut, Cupcake, CandyFloss, CandyCane, Dumplings, Pizza, Burger, Fries, Popcorn, Baguette, RiceBall, Noodles,
            Watermelon, ToffeeApple, Drumstick, Parfait, Pancakes, Crepe, Chocolate, CornCob, MilkCarton, Teapot,
        ];

        /// <summary>
        /// Fourteen of the twenty-two remain, in the order of All. Except works on freshly made
        /// delegates because two delegates to the same static method are equal. A new food lands
        /// here by itself unless it is added to the exceptions.
        /// </summary>
        public static Func<Piece[]>[] Level =>
            [.. All.Except([CandyFloss, CandyCane, Dumplings, Baguette, ToffeeApple, Drumstick, Crepe, CornCob])];

        /// <summary>
        /// The icing is built around 0,0 so that Around can turn its eight bumps, then moved up by
        /// 18. Its hole is 6.4 against 5 in the dough, which leaves a plain rim inside.
        /// </summary>
        static Piece[] Doughnut() =>
        [
            new(Cut(Ellipse(0, -17, 18), Ellipse(0, -17, 5)), dough),
            Inset(Cut(Moved(Join([Ellipse(0, 0, 12), .. Around(8, Ellipse(0, -10, 5.6))]), 0, -18), Ellipse(0, -17, 6.4)), c1),
            Dyed(Merged(Seams("-10,-24 -8,-26 | -1,-29 2,-29 | 8,-25 10,-23 | 11,-16 10,-13 | -12,-17 -11,-14 | 3,-7 5,-8 | -6,-9 -4,-8",
                0.9))),
        ];

        /// <summary>
        /// The tiers overlap from the bottom up, each covering the top of the one below.
        /// </summary>
        static Piece[] Cupcake() =>
        [
            new(Even("14,-15! 10,1!"), c3, Seams("-8,-14 -6,1 | -3,-14 -2,1 | 3,-14 2,1 | 8,-14 6,1")),
            new(Slab(-17, -23, 34, 10, 5)), new(Slab(-13, -30, 26, 9, 4.5)), new("-8,-29! -6,-35 2,-39! 4,-35 8,-29!"),
            Ball(3, -41, 4, berry),
            Dyed(Puffs("-10,-18,1 -2,-17,1 8,-18,1 -6,-26,1 5,-25,1"), white),
        ];

        /// <summary>
        /// The stick reaches up to y = -22, inside the lowest puffs, which are painted over its
        /// end.
        /// </summary>
        static Piece[] CandyFloss() =>
        [
            new(Even("4,-22! 1.4,13!"), white, Repeated("-4,-14 4,-18", 4, 0, 7)),
            new(Puffs("-10,-28,10 9,-27,10 -14,-42,10 14,-41,10 -7,-54,10 7,-54,10 0,-38,15"), Side: (3, 3)),
            Dyed(Ribbon("-19,-40,0 -4,-35,2.6 17,-44,0")), Dyed(Ribbon("-11,-52,0 0,-49,2 11,-55,0")),
            Dyed(Ribbon("-10,-26,0 2,-24,1.6 13,-30,0")),
        ];

        /// <summary>
        /// Seven stripes step up the straight part by 11 each; the three on the hook are set by
        /// hand because the cane changes direction there. The cane trims them all.
        /// </summary>
        static Piece[] CandyCane()
        {
            var cane = Wire("0,22 0,-20 0,-50 13,-66 27,-52 27,-44", 4.2);
            var stripes = Merged([.. Repeated("-6,18 6,11", 7, 0, -11, 2.3), .. Seams("4,-70 10,-58 | 22,-70 16,-58 | 20,-52 34,-56", 2.3)]);
            return [new(cane, white), Dyed(stripes, c1, cane), .. Bow(0, -32, 0.85, 0, c3)];
        }

        /// <summary>
        /// The balls are 16 apart with a radius of 9, so neighbours overlap by 2. The face belongs
        /// to the middle one, at y = -34.
        /// </summary>
        static Piece[] Dumplings() =>
            [Rod(14, -64, 1.3, wood), Ball(0, -18, 9, c3), Ball(0, -34, 9, white), Ball(0, -50, 9), Smiley(0, -34, 0.9)];

        /// <summary>
        /// The crust comes after the cheese and covers its upper edge.
        /// </summary>
        static Piece[] Pizza() =>
        [
            new("-17,-36! 17,-36! 10,-19! 10,-11 7,-10 6,-12! 0,4!", gold), Tube("-18,-37 0,-42 18,-37", 4, dough),
            .. Dotted("-6,-29 6,-26 -1,-15", (x, y) => Bead(x, y, 3.8, c1)), Frond(2, -32, 6, 60, c3), Frond(-5, -20, 6, -30, c3),
        ];

        /// <summary>
        /// The layers go from the bottom bun upwards. The top bun comes late, hiding the foot of
        /// the flag's stick and the upper half of the lettuce.
        /// </summary>
        static Piece[] Burger() =>
        [
            Tube("0,-30 0,-48", 0.8, wood), Inset("0,-48! 12,-44! 0,-39!", c1), new(Slab(-17, -7, 34, 8, 4), dough),
            new(Slab(-19, -13, 38, 7, 3.5), dark),
            Inset("-17,-14! 17,-14! 9,-11! 4,-6! -3,-11!", gold), Inset(Slab(-17, -17, 34, 4)),
            Inset(Puffs("-15,-18,3.6 -9,-17.6,3.6 -3,-18,3.6 3,-17.6,3.6 9,-18,3.6 15,-18,3.6"), leaf),
            new(Even("0,-34 13,-30 18,-19!"), dough), Dyed(Puffs("-8,-27,.9 -2,-30,.9 4,-26,.9 9,-28,.9 -3,-24,.9"), white),
        ];

        /// <summary>
        /// A fry starts at 0.6 of its top's x, so the bunch narrows downwards: the top -13,-34 has
        /// its foot at -7.8,-12. The carton then covers the feet.
        /// </summary>
        static Piece[] Fries() =>
        [
            .. Curve.Points("-13,-34 12,-36 -4,-42 6,-41 -8,-36 1,-35 8,-31").Select(p => Tube($"{p.X * 0.6},-12 {p.X},{p.Y}", 2.3, gold,
                true)),
            new(Even("0,-17 8,-19 14,-25! 10,2!")), Badge(0, 0, -8, 5.4, c3),
        ];

        /// <summary>
        /// One kernel of three puffs is drawn around 0,0 and moved to seven places. The tub follows
        /// and hides the lower edge of the heap.
        /// </summary>
        static Piece[] Popcorn()
        {
            var tub = Even("15,-27! 11,2!");
            return
            [
                .. Dotted("0,-41 -8,-37 8,-37 -12,-30 12,-30 -4,-31 5,-30",
                    (x, y) => Inset(Moved(Puffs("-2,0,3.4 2,1,3.4 0,-2.4,3.2"), x, y), white)),
                new(tub), Dyed(Merged(Seams("-9,-28 -6.6,3 | 0,-28 0,3 | 9,-28 6.6,3", 2.1)), c3, tub), Badge(11, 0, -13, 6.4, gold),
            ];
        }

        /// <summary>
        /// The cuts lie at y = -24, -37 and -50, above the paper, which starts at about -16.
        /// </summary>
        static Piece[] Baguette() =>
        [
            new(Ribbon("0,10,6 0,-24,7.6 0,-56,6"), dough),
            .. new[] { -20, -33, -46 }.Select(y => Inset(Ellipse(0, y - 4, 5.6, 1.8, -35), white)),
            new("-9,-16! 0,-11! 9,-17! 8,19! -8,19!"), .. Bow(0, -7, 0.55, 0, c3),
        ];

        static Piece[] RiceBall() =>
        [
            new(Even("0,-33 7,-29 17,-9 14,-1 0,1"), white), Inset(Slab(-7, -11, 14, 12, 1), c1), Smiley(0, -18),
            Dyed(Join(Ellipse(-8, -15, 2.2, 1.4), Ellipse(8, -15, 2.2, 1.4))),
        ];

        /// <summary>
        /// The bowl is painted after the noodles and the chopsticks, so they seem to stand in it.
        /// </summary>
        static Piece[] Noodles() =>
        [
            Tube("2,-22 22,-44", 1.2, wood), Tube("6,-21 27,-39", 1.2, wood),
            new(Ellipse(0, -20, 18, 8), gold, Seams("-4,-18 0,-25 7,-25 11,-18 | 0,-18 3,-22 7,-18")),
            Inset(Ellipse(-10, -24, 5.4, 6), white),
            Bead(-10, -24, 2.8), Frond(-1, -22, 10, 12), Frond(2, -22, 9, 40), Inset(Slab(-8, -2, 16, 4), c3), new(Even("21,-19! 16,-6 7,-1!")),
            Dyed(Wire("-16,-13 -10,-10! -5,-14! 0,-10! 5,-14! 10,-10! 16,-13", 1)),
        ];

        /// <summary>
        /// The three shapes share the tip at 0,-38 and end at y = 2, -2.4 and -5, so the rind shows
        /// as bands along the bottom.
        /// </summary>
        static Piece[] Watermelon() =>
        [
            new(Even("0,-38! 22,-6! 0,2"), leaf), Dyed(Even("0,-38! 19.6,-9.4! 0,-2.4"), c3), Inset(Even("0,-38! 18,-11.6! 0,-5"), c1),
            .. Dotted("0,-25 -6,-17 6,-17 0,-12", (x, y) => Dyed(Emblem(8, x, y, 2), dark)),
        ];

        /// <summary>
        /// The toffee goes over the apple and leaves its top bare.
        /// </summary>
        static Piece[] ToffeeApple() =>
        [
            Rod(14, -20, 1.5, white), Frond(0, -42, 13, 50), Tube("0,-40 -2,-48", 1, wood),
            new(Even("0,-41! 9,-44 16,-32 9,-17 0,-17"), Side: (3, 2), Shine: ["-12,-31,0 -11,-37,1.6 -6,-40,0"]),
            Inset("-16,-29! -9,-26 -4,-30 3,-26 9,-30 16,-28! 10,-16 0,-15 -10,-16"),
        ];

        /// <summary>
        /// The bite is cut from the meat before it is outlined, so the line follows the tooth
        /// marks.
        /// </summary>
        static Piece[] Drumstick() =>
        [
            new(Join(Wire("0,8 0,-16", 2.8), Puffs("-3,11,3.8 3,11,3.8")), white),
            new(Cut(Even("0,-50 13,-44 15,-30 5,-11!"), Puffs("15,-44,5 17,-37,5")), wood,
                Seams("-8,-34 -2,-38 | -7,-27 2,-33 | -3,-22 5,-27"), (3, 2),
                Shine: ["-11,-35,0 -9,-42,1.4 -3,-46,0"]),
            Inset(Even("7,-15! 5,-7!"), c1), .. Bow(0, -10, 0.45, 0, c3),
        ];

        /// <summary>
        /// The two layers are boxes reaching 14 to either side, wider than the glass at 12, and the
        /// glass trims them to its slope.
        /// </summary>
        static Piece[] Parfait()
        {
            var glass = Even("12,-30! 9,-14 2,-4! 2,5! 9,9! 0,10");
            return
            [
                Tube("5,-34 14,-53", 1.9, dough), Ball(-6, -33, 7), Ball(6, -33, 7, c3), new(Puffs("-3,-40,5 3,-40,5 0,-45,4"), white),
                Ball(0, -51, 3.4, berry),
                new(glass, white), Dyed(Box(-14, -27, 28, 6), c1, glass), Dyed(Box(-14, -17, 28, 9), c3, glass),
            ];
        }

        /// <summary>
        /// The pancakes lie 6 apart and are 7.4 thick, so each covers 1.4 of the one below.
        /// </summary>
        static Piece[] Pancakes() =>
        [
            new(Ellipse(0, -2, 23, 4.6), c3), .. new[] { -10, -16, -22 }.Select(y => new Piece(Slab(-17, y, 34, 7.4, 3.7), dough)),
            Inset("-14,-22! 0,-25 14,-22! 12,-17 9,-18 7,-10 3,-11 2,-17 -5,-17 -8,-13 -11,-16", c1), Inset(Slab(-5, -29, 10, 6, 1), gold),
        ];

        /// <summary>
        /// The filling comes first and the crepe hides its lower half. The sleeve is slightly wider
        /// than the crepe at y = -18, so it wraps around it.
        /// </summary>
        static Piece[] Crepe() =>
        [
            new(Puffs("-9,-32,6 0,-36,8 9,-32,6"), white), Ball(-7, -37, 4.4, berry), Ball(7, -38, 4.4, c3), Frond(0, -41, 9, 10),
            new("-16,-32! 0,-27 16,-32! 0,10!", dough, Seams("-15,-31 -2,-22 6,-8")), new("-11.6,-18! 0,-13 11.6,-18! 0,13!"),
            Badge(1, 0, -8, 3, c3),
        ];

        /// <summary>
        /// Bar, foil and wrapper follow in this order, each hiding the lower edge of the one
        /// before.
        /// </summary>
        static Piece[] Chocolate() =>
        [
            new(Cut(Slab(-11, -40, 22, 30), Puffs("11,-40,5.6 5,-42,4")), wood,
                Seams("-3.6,-40 -3.6,-14 | 3.6,-40 3.6,-14 | -11,-32 11,-32 | -11,-25 11,-25", 0.6)),
            Inset("-13,-22! -7,-19! -2,-23! 4,-18! 13,-23! 12,-12! -12,-12!", steel), new(Slab(-12, -16, 24, 22, 1)),
            Inset(Ellipse(0, -7, 8, 5)),
        ];

        static Piece[] CornCob() =>
        [
            Rod(12, -8, 2, c3), new(Ribbon("0,-14,7.6 0,-30,8.4 0,-46,6"), gold,
                [.. Repeated("-9,-46 0,-45 9,-46", 8, 0, 4.6), .. Repeated("-4,-53 -4,-8", 3, 4, 0)]),
            Frond(-1, -4, 32, -26, c1, 0.19), Frond(1, -4, 28, 28, c1, 0.2),
        ];

        /// <summary>
        /// The shade box covers the whole side panel, so it reads as the face turned away from the
        /// light.
        /// </summary>
        static Piece[] MilkCarton() =>
        [
            Tube("8,-26 10,-42 17,-45", 1.4, c3), new("6,-23! 10,-32! 15,-24! 15,1! 6,3!", Shade: [Box(0, -40, 20, 50)]),
            new(Box(-13, -23, 19, 26), white),
            new("-13,-23! -8,-32! 10,-32! 6,-23!"), Inset(Box(-8, -36, 18, 4), white), Dyed("-13,-5! -8,-7 -3,-5 6,-7! 6,3! -13,3!", c1),
            Badge(1, -3.6, -14, 5, c3),
        ];

        /// <summary>
        /// The pot stands to the right, around x = 22, so that its handle is near 0,0. The lid is
        /// therefore mirrored about 22. Handle and spout come first, and the body covers where they
        /// join.
        /// </summary>
        static Piece[] Teapot() =>
        [
            Hoop(4, -2, 8.6, 3, c3, 10), new(Ribbon("32,4,4.4 41,-1,3 44,-10,2.2 49,-13,1.8")), Inset(Slab(13, 9, 18, 5)),
            new(Ellipse(22, -1, 16, 13), Shine: ["10,-2,0 12,-7,1.2 17,-10,0"]), Inset(Even("0,-18 6,-16 9,-11!", 22)), Bead(22, -20, 2.6),
            .. Petals(22, 1, 6.4),
        ];
    }
}

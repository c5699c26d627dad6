/*
 * Draws twenty-one weapons and offers them as functions, so a weapon's pieces are made when its
 * function is called. Each method returns an array in painting order: strings, chains and shafts
 * tend to come early, and fittings that hide a joint come late. Grips lie around 0,0 and blades or
 * heads rise towards negative y. Even and Paired make symmetrical parts from one half, and Dyed
 * lays colour on a shape, held within the path given as its third argument.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Weapons
{
    /// <summary>Arms for heroes, pirates and rascals.</summary>
    static class Armoury
    {
        /// <summary>
        /// A new array is made at each access, but no drawing happens until an entry is called.
        /// </summary>
        public static Func<Piece[]>[] All =>
        [
            Cutlass, Crossbow, Mace, Flail, Halberd, Glaive, Kunai, ThrowingStar, Boomerang, Slingshot, Whip,
            JoustingLance, Club, Chakram, Nunchaku, RayGun, Flintlock, Bomb, GearSword, IceSword, Anchor,
        ];

        /// <summary>
        /// An entry here also stands in All; Level marks it out and does not add a weapon.
        /// </summary>
        public static Func<Piece[]>[] Level => [Bomb];

        /// <summary>
        /// The beads sit on both ends of the bent guard and close them off.
        /// </summary>
        static Piece[] Cutlass() =>
        [
            new("-3.4,-8! -5,-34 -2,-58 14,-80! 12,-64 14,-54! 8,-52! 4.6,-32 3.6,-8!", Side: (3, 0), Shine: ["-2,-24,0 -2,-42,1 2,-60,0"]),
            Rod(-6, 11, 2.1), Tube("-9,-8 6,-8 13,0 10,10 0,13", 2, c3), Bead(-10, -8, 2.8), Bead(0, 13, 3),
        ];

        /// <summary>
        /// The string comes first so that it passes under the stock, and the beads cover the bow's
        /// ends where it is tied.
        /// </summary>
        static Piece[] Crossbow() =>
        [
            Tube("-30,-36 0,-20! 30,-36", 0.6, white), new(Even("0,-54 3.4,-52! 3.6,-6 6,14! 0,16"), wood),
            new(Ribbon("-32,-35,1.2 -18,-46,3 0,-50,3.6 18,-46,3 32,-35,1.2"), Side: (0, 2)), Tube("0,-22 0,-62", 1.2, steel),
            Jewel(0, -66, 5), .. Paired(Inset("-1,-30! -6,-24! -6,-18! -1,-22!")), .. Paired(Bead(-32, -35, 2.6, c3)),
        ];

        /// <summary>
        /// The ball of 14.6 lies over the star of 24, so just the spikes look out around it.
        /// </summary>
        static Piece[] Mace() =>
        [
            Rod(16, -44, 2.4), new(Star(0, -56, 24, 0.55, 8), c3), Ball(0, -56, 14.6), Jewel(0, -56, 4.4),
            Inset(Slab(-4, -36, 8, 5), c1), Ball(0, 17, 3.8),
        ];

        /// <summary>
        /// One link is drawn at each of the five points. The collar and the spiked head come
        /// afterwards and cover the ends of the chain.
        /// </summary>
        static Piece[] Flail() =>
        [
            Rod(14, -40, 2.6, wood), .. Dotted("2,-48 8,-54 16,-56 24,-53 29,-46", (x, y) => Hoop(x, y, 4.8, 2, steel)),
            Inset(Slab(-4, -45, 8, 9)), new(Star(33, -27, 18, 0.55, 7), c3), Ball(33, -27, 11), Inset(Slab(-4, 10, 8, 6)),
        ];

        /// <summary>
        /// The band from y = -84 to -60 goes over the roots of blade and hook and over the top of
        /// the pole.
        /// </summary>
        static Piece[] Halberd() =>
        [
            Rod(52, -84, 2, wood), new(Even("0,-112! 5,-94 2.6,-82!")),
            new("2,-78! 12,-81 22,-92! 29,-72 22,-50! 12,-62 2,-65!", Ink: Seams("20,-85 23.6,-72 20,-57")),
            new("-2,-77! -12,-76 -22,-64! -11,-68 -2,-66!"), Inset(Slab(-3.8, -84, 7.6, 24)), Frond(-1, -58, 20, 196, c3),
        ];

        /// <summary>
        /// The gold collar at y = -59 hides the gap between the shaft's end at -56 and the blade's
        /// foot at -60.
        /// </summary>
        static Piece[] Glaive() =>
        [
            Rod(54, -56, 2, c3), new("-3,-60! -5,-84 2,-102 16,-114! 12,-96 13,-84! 8,-84! 7,-72 3,-60!",
                Shine: ["-2,-70,0 -1,-86,1 6,-102,0"]),
            Inset(Ellipse(0, -59, 7.6, 3), gold), Tube("2,-55 9,-48 11,-40", 0.7, gold), Inset("11,-42! 15,-25! 7,-25!"), Bead(11, -41, 2.4),
        ];

        /// <summary>
        /// The usual side shade is off; a box from x = 0 to 12 darkens the right half instead,
        /// giving a sharp ridge. The wrapping repeats five times in steps of 3.6.
        /// </summary>
        static Piece[] Kunai() =>
        [
            Hoop(0, 15, 6.4, 2.8, c1), new(Slab(-2.6, -11, 5.2, 21), c3, Repeated("-3,-8 3,-6", 5, 0, 3.6)),
            new(Even("0,-48! 9,-20! 2.4,-9!"), Side: None, Shade: [Box(0, -50, 12, 44)], Ink: Seams("0,-44 0,-10 | -9,-20 0,-23! 9,-20")),
        ];

        /// <summary>
        /// One blade is turned by 0, 90, 180 and 270 about 0,-22, and the hub then covers the inner
        /// ends.
        /// </summary>
        static Piece[] ThrowingStar() =>
        [
            .. Enumerable.Range(0, 4).SelectMany(i => Set(0, -22, i * 90, 1, new Piece("-6,0! -9,-14 4,-27! 3,-14 8,-4!", Side: (2, 1)))),
            Ball(0, -22, 7, c3), Bead(0, -22, 2.8, dark),
        ];

        /// <summary>
        /// The shape is kept because it serves twice, as the body and as the limit for stripes that
        /// run past its edges.
        /// </summary>
        static Piece[] Boomerang()
        {
            var whole = Ribbon("0,6,4.6 10,-14,5.6 17,-30,7 8,-44,5.6 -12,-58,4.6");
            return [new(whole, Side: (2.6, 1)), Dyed(Merged(Seams("0,-18 22,-10 | 0,-12 22,-4 | -4,-42 8,-56 | -9,-45 3,-59", 1.4)), c3,
                whole), Jewel(17, -30, 3)];
        }

        /// <summary>
        /// Handle and fork are joined into one path, so no line divides them at 0,-12. The band
        /// comes first and passes behind them.
        /// </summary>
        static Piece[] Slingshot() =>
        [
            Tube("-13,-34 -2,-22 14,-16 24,-20 13,-34", 1, c3),
            new(Join(Wire("0,12 0,-12", 3.2), Wire("-13,-38 -11,-21 0,-12 11,-21 13,-38", 3))), .. Paired(Inset(Slab(-17, -35, 8, 4, 1))),
            Ball(22, -18, 4.6, steel),
        ];

        /// <summary>
        /// The lash thins from 2.4 to 0, and the grip painted over it hides its start.
        /// </summary>
        static Piece[] Whip() =>
        [
            new(Ribbon("0,-12,2.4 2,-40,2.3 20,-58,2.2 38,-44,2 26,-26,1.9 16,-38,1.8 36,-50,1.7 52,-24,1.5 44,4,1.3 54,20,0"),
                Side: (0.8, 0.6)),
            new(Slab(-3, -16, 6, 28), c3, Repeated("-3,-12 3,-9", 6, 0, 4)), Bead(0, 13, 3.6), Inset(Slab(-4, -18, 8, 4), gold),
        ];

        /// <summary>
        /// The five stripes climb by 17 each, from -30 to -98 at their left ends. They reach 10 to
        /// either side, wider than the cone, which trims them.
        /// </summary>
        static Piece[] JoustingLance()
        {
            var cone = Even("0,-116! 8,-24!");
            return
            [
                Rod(26, -12, 2.4), new(cone), Dyed(Merged(Repeated("-10,-30 10,-42", 5, 0, -17, 3)), c3, cone),
                new(Even("0,-28 8,-28! 10,-17 16,-9! 0,-6"), steel, Shine: ["-5,-25,0 -7,-17,1.2 -11,-11,0"]), Bead(0, 27, 3.6),
            ];
        }

        /// <summary>
        /// The spikes move up by 14 and outwards as the club widens: the first tip is at -13,-32,
        /// the fourth at -17.2,-74. They come before the wood, which hides their feet.
        /// </summary>
        static Piece[] Club() =>
        [
            .. Enumerable.Range(0, 4).SelectMany(i =>
                Paired(Inset($"{-5 - i},{-26 - i * 14}! {-13 - i * 1.4},{-32 - i * 14}! {-5 - i},{-36 - i * 14}!"))),
            new(Ribbon("0,12,2.6 0,-12,3.4 0,-42,8 0,-72,10.4"), Side: (4, 0)),
            .. Dotted("0,-34 0,-48 0,-62 0,-75", (x, y) => Ball(x, y, 2.8, c3)),
            Hoop(0, 19, 5.4, 2.4),
        ];

        /// <summary>
        /// Counting from 1 to 7 gives turns from 225 to 495 and leaves out 180, the point at the
        /// bottom, where the dark grip lies.
        /// </summary>
        static Piece[] Chakram() =>
        [
            .. Enumerable.Range(1, 7).SelectMany(i => Set(0, -22, 180 + i * 45, 1, Inset("-7,-21! -2,-29 9,-34! 7,-21!"))),
            Hoop(0, -22, 25, 7, c1) with { Side = (1.6, 1), Line = 0.9 }, Tube("-8,-2 0,-.6 8,-2", 4, dark, true),
            .. Dotted("0,-43.6 -21.6,-22 21.6,-22", (x, y) => Jewel(x, y, 2.6, gold)),
        ];

        /// <summary>
        /// The stick is drawn hanging from 0,0, so Set can place it at either end of the chain and
        /// turn it about that end.
        /// </summary>
        static Piece[] Nunchaku()
        {
            Piece[] stick = [new(Slab(-3.6, 0, 7.2, 42, 3)), Inset(Slab(-4, -1, 8, 7)), Inset(Slab(-4, 34, 8, 4, 1))];
            return [.. Dotted("1,-33 6,-39 13,-41 20,-38", (x, y) => Hoop(x, y, 4.2, 1.8, steel)), .. Set(0, -29, 0, 1, stick),
                .. Set(23, -34, -24, 1, stick)];
        }

        /// <summary>
        /// Grip, fin and barrel come before the body, which covers their inner ends.
        /// </summary>
        static Piece[] RayGun() =>
        [
            new("-3,-12! 6,-12! 3,10! -6,9!", dark), new("-8,-24! -14,-35! 6,-27!", c3), Tube("14,-18 38,-18", 2.2, steel),
            new(Ellipse(4, -18, 17, 10), Shine: ["-7,-21,0 0,-25,1.2 8,-25,0"]), Inset(Ellipse(24, -18, 2.4, 8)),
            Inset(Ellipse(30, -18, 2.2, 6)),
            Ball(39, -18, 4.4, gold), Badge(6, 4, -17, 5.4, gold),
        ];

        /// <summary>
        /// The gold band spans y = -22 to -10 and so lies across both barrel and stock.
        /// </summary>
        static Piece[] Flintlock() =>
        [
            Hoop(9, -7, 5.4, 1.8), Tube("3,-19 -1,-24 -5,-24", 1.5, steel),
            new("6,-21! 34,-21 45,-26! 45,-10! 34,-15 6,-14!", c3, Side: (0, 2)),
            new("-7,9! -5,-8 4,-19 12,-17! 29,-17! 27,-11! 10,-10 4,-3 3,10!"), Inset(Ellipse(-2, 10, 6.4, 3.6), gold),
            Inset(Slab(21, -22, 3.6, 12, 1), gold),
        ];

        /// <summary>
        /// The spark sits at the fuse's end, and the ball hides the foot of the neck.
        /// </summary>
        static Piece[] Bomb() =>
        [
            Tube("6,-36 10,-45 18,-47", 1.2, wood), new(Star(21, -48, 9, 0.45, 7), gold), .. Set(5, -34, 18, 1, Inset(Slab(-5, -5, 10, 8))),
            Ball(0, -17, 17), Dyed(Join(Ellipse(1, -17, 7, 6), Slab(-3, -14, 8, 6)), c3), Dyed(Puffs("-1.8,-17,1.9 3.8,-17,1.9"), dark),
        ];

        /// <summary>
        /// The seven teeth stand 8 apart, from y = -24 upwards, with feet at x = 5, hidden by the
        /// blade whose edge is at 7. The gear is built around 0,0, since Around turns about that
        /// point, and then moved to 0,-16.
        /// </summary>
        static Piece[] GearSword() =>
        [
            .. Enumerable.Range(0, 7).Select(i => Inset($"5,{-24 - i * 8}! 13,{-31 - i * 8}! 5,{-32 - i * 8}!", steel)),
            new("-7,-14! -7,-94! 7,-80! 7,-14!", Side: (4, 0)), Inset(Slab(-2.4, -72, 4, 44)), Rod(-4, 14, 2.4),
            new(Join([Ellipse(0, -16, 9.6), .. Around(8, Box(-2.4, -13, 4.8, 6)).Select(tooth => Moved(tooth, 0, -16))]), c3),
            Ball(0, -16, 4.4, gold),
        ];

        /// <summary>
        /// As with the kunai, a box shades the right half; the pale facet at the tip is given as a
        /// shine.
        /// </summary>
        static Piece[] IceSword() =>
        [
            .. Paired(Inset("-2,-10! -14,-16! -19,-34! -7,-24!")),
            new(Even("0,-94! 9,-72! 5,-12!"), Side: None, Shade: [Box(0, -96, 12, 90)], Shine: [Shape("0,-94! -9,-72! 0,-66!")],
                Ink: Seams("0,-90 0,-14 | -9,-72 0,-66! 9,-72 | -7,-44 0,-36 | 7,-52 0,-46")),
            Rod(-6, 11, 2.1, white), Jewel(0, -11, 6.4), Jewel(0, 15, 3.6, c1),
        ];

        /// <summary>
        /// Shank and arms are joined to share one outline. The three rope turns each rise by 5 from
        /// left to right.
        /// </summary>
        static Piece[] Anchor() =>
        [
            Hoop(0, 13, 7.4, 3.2, c1), new(Join(Wire("0,6 0,-66", 3.6), Wire("-26,-46 -17,-62 0,-68 17,-62 26,-46", 4))),
            .. Paired(new("-30,-34! -33,-53! -18,-47!")), Tube("-14,-12 14,-12", 2.8), .. Paired(Ball(-15, -12, 4, c3)),
            .. new[] { -24, -35, -46 }.Select(y => Tube($"-5,{y} 5,{y - 5}", 2, c3)),
        ];
    }
}

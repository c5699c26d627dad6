/*
 * Draws girls' front hair numbered 96 to 111, with ornaments that tie or pin it. Each style hands
 * Front an ordered list, as a rule hair first and then what lies on it, since a later mass covers
 * an earlier one; CombAndBlossoms lists two clasps first for the opposite effect. Clasp and
 * Trinket take a colour that can be left out, while Pinned colours a whole list of pieces, such as
 * a bow or flowers. Only matching coordinates hold an ornament to its lock, so both have to move
 * together.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Girls' front hair that is tied, pinned or bound.</summary>
sealed partial class FrontHair
{
    void GirlsPinned() => AddAll(
        SproutFringe, Pouf, Curlers, ManyClips, ForeheadPearls, CombAndBlossoms, TempleTail, PaperBoundLocks, KerchiefAndCurl,
        ButterflyRows, IvyHair, WoundHorns, LacedLocks, LynxTufts, BroadBand, SoftSweep);

    /// <summary>The fringe tied up like a sprout.</summary>
    void SproutFringe() => Front(96, [
        .. Both("-42,-52,9 -62,-20,10 -60,8,7 -68,28,0"), Combed(Hairline, 6, -72),
        "6,-72,4 -8,-92,8 -24,-96,5 -38,-86,0", "6,-72,4 22,-94,8 38,-98,5 52,-88,0", "6,-72,4 4,-94,8 10,-112,0",
        Trinket(Ellipse(0, -72, 6), rose), Trinket(Ellipse(12, -72, 6), white),
    ]);

    /// <summary>A pouf, pinned back.</summary>
    void Pouf() => Front(97, [
        .. Both("-42,-54,11 -65,-14,11 -62,30,10 -70,66,0", "-40,-46,6 -52,-12,5 -48,24,0"), Parted(8),
        Combed("42,-70! 34,-56 22,-51 6,-50 -10,-52 -22,-58 -28,-72!", 8, -104, "-18,-94 8,-102 34,-94") with { Side = (3, 3),
            Light = false },
        Clasp("36,-84,1.6 54,-72,1.6"), Clasp("52,-86,1.6 40,-68,1.6"),
    ], 0, 66);

    /// <summary>
    /// Each tuple is x, y and angle, and gives a rose box with a roll of hair over it. The box is
    /// built round 0,0, turned there and only then moved; turned about 0,0 after the move, it would
    /// swing away from its place. The last is turned by 80 and then carried to 84,-14. SelectMany
    /// keeps each box just ahead of its own roll, so the hair lies on the curler.
    /// </summary>
    void Curlers() => Front(98, [
        Combed(Hairline, 13, -94), "-44,-44,4 -54,-14,4 -50,8,3 -58,26,0",
        .. new[] { (4, -56, 0), (-48, -52, -52), (62, -54, 44), (12, -88, 0), (84, -14, 80) }.SelectMany(at => new[]
        {
            Trinket(Moved(Turned(Box(-23, -7, 46, 14), at.Item3), at.Item1, at.Item2), rose),
            Roll(at.Item1, at.Item2, 12, 11, at.Item3),
        }),
    ]);

    /// <summary>As many clips as will fit.</summary>
    void ManyClips() => Front(99, [
        .. Both("-44,-52,11 -66,-18,11 -64,14,9 -52,38,0"),
        Combed("90,-4! 78,-14 62,-20! 38,-18 16,-20! 8,-40! 0,-20! -24,-18 -46,-18! -66,-6!", 10, -92),
        Clasp("-56,-40,2.6 -36,-34,2.6", rose), Clasp("-52,-50,2.6 -32,-44,2.6", white), Clasp("-46,-60,2.6 -26,-54,2.6", leaf),
        Trinket(Star(34, -48, 9, 0.5)), Trinket(Heart(58, -42, 1.6), rose), Trinket(Emblem(2, 54, -66, 8), white),
        Clasp("78,-10,2.4 94,-6,2.4"), Clasp("78,0,2.4 94,4,2.4", rose),
    ]);

    /// <summary>
    /// Three strings of pearls meet near 6,-62, in line with the parting at 6. The side ones sag
    /// through the same heights, -44, -38 and -42, and the emblem at 4,-47 hangs below the meeting
    /// point.
    /// </summary>
    void ForeheadPearls() => Front(100, [
        .. Both("-42,-50,10 -62,-12,10 -56,24,9 -62,54,7 -52,82,0"), Parted(6),
        Pearls("3,-62,2.6 -20,-44,2.6 -44,-38,2.6 -64,-42,2.6"), Pearls("8,-62,2.6 34,-44,2.6 62,-38,2.6 86,-42,2.6"),
        Pearls("6,-88,2.6 5,-64,2.6"), Trinket(Emblem(8, 4, -47, 9)),
    ], 10, 80);

    /// <summary>Swept up in wings, with a comb and hanging blossoms.</summary>
    void CombAndBlossoms() => Front(101, [
        Clasp("-70,-84,1.6 -30,-66,1.6"), Clasp("-78,-68,1.6 -34,-60,1.6"), Trinket(Ellipse(-70, -84, 5), rose),
        new(Ellipse(13, -90, 30, 18), Side: (3, 2), Light: false),
        Combed("84,8! 68,-6 58,-36! 36,-50 8,-48! -20,-50 -44,-36! -50,-10 -60,6!", 13, -86,
            "-79,-18 -62,-54 -26,-78 13,-83 52,-78 86,-54 102,-16"),
        Clasp("-10,-80,4 13,-85,5 36,-80,4"), Pearls("76,-48,3 77,-8,3", rose), Pearls("86,-48,3 88,4,3"),
        .. Pinned(Flower(76, -58, 15), rose),
    ]);

    /// <summary>
    /// Both strands of the tail start at 68,-60, and the two rose ellipses sit above and below that
    /// point to tie it. The tail follows the fringe in the list so that it hangs in front.
    /// </summary>
    void TempleTail() => Front(102, [
        "-42,-52,10 -62,-18,10 -58,10,7 -48,30,0", "70,-40,8 82,-10,8 76,16,0",
        Fringe("88,-6! 76,-18 56,-44! 32,-28 4,-20! 8,-28 8,-38! -14,-23 -40,-16! -38,-24 -38,-33! -65,-6!", 2, 58),
        "68,-60,5 92,-64,11 106,-40,10 104,-6,0", "68,-60,5 86,-50,8 92,-28,6 86,-8,0",
        Trinket(Ellipse(66, -66, 6), rose), Trinket(Ellipse(70, -55, 6), rose),
    ]);

    /// <summary>
    /// The lock is in two pieces, one ending at 26 and the other starting at 30. The paper, from 16
    /// to 38, hides the gap, and the cord at 27 spans -65 to -51, just the paper's 7 to each side
    /// of -58.
    /// </summary>
    void PaperBoundLocks() => Front(103, [
        .. Both("-58,30,5 -60,56,11 -56,92,0", "-44,-52,11 -63,-16,13 -58,26,5"),
        .. Pair(paper => Trinket(Ribbon(paper, true), white), "-58,16,7 -58,38,7"), .. Pair(cord => Clasp(cord, rose),
            "-65,27,1.8 -51,27,1.8"),
        Combed("88,-10! 76,-18 60,-22! 40,-21 22,-23! 12,-52! 2,-23! -22,-21 -46,-20! -65,-12!", 12, -92),
    ], 20, 92);

    /// <summary>A kerchief knotted above a curl.</summary>
    void KerchiefAndCurl() => Front(104, [
        .. Both("-48,-30,6 -58,-4,6 -52,16,0"), Combed(Hairline, 13, -94), Coil("24,-66,7 -2,-64,9", -16, -44, 15, 230, -1),
        Clasp("-62,-30,4 -44,-62,7 0,-79,8 48,-72,8 78,-46,6 86,-24,4", rose), .. Pinned(Bow(34, -80, 1.5, 14)[2..], rose),
    ]);

    /// <summary>Twisted back in rows, with butterflies.</summary>
    void ButterflyRows() => Front(105, [
        .. Both("-44,-46,10 -65,-10,10 -66,20,7 -78,40,0"), bareForehead,
        .. Pair(Rope, "-40,-40,6 -44,-56,7 -36,-72,6", "-10,-55,6 -10,-70,7 -4,-84,6"),
        Trinket(Emblem(10, -38, -72, 9), rose), Trinket(Emblem(10, -5, -84, 9), white), Trinket(Emblem(10, 31, -84, 9)),
        Trinket(Emblem(10, 64, -72, 9), leaf), "8,-60,2 -10,-44,3 -16,-16,0", "12,-60,2 14,-40,3 8,-14,0",
    ]);

    /// <summary>Ivy grown through it.</summary>
    void IvyHair() => Front(106, [
        .. Both("-42,-54,11 -66,-20,11 -58,12,10 -70,40,8 -60,68,0"),
        Fringe("90,0! 78,-14 68,-36! 56,-26 50,-12! 40,-28 36,-48! 18,-34 10,-16! 0,-30 0,-48! -22,-36 -30,-17! -40,-26 -44,-38! "
            + "-66,-4!", 2, 20),
        Clasp("-64,40,1 -58,10,1.2 -64,-24,1.2 -40,-60,1.2 10,-72,1.2 60,-60,1.2 86,-24,1", leaf),
        .. new[] { (-68, 30, 200), (-54, 4, 60), (-70, -26, -90), (-42, -66, -60), (-14, -64, 90), (18, -80, 0), (46, -58, 100),
            (76, -50, 20) }
            .Select(at => Trinket(Turned(Emblem(13, at.Item1, at.Item2, 8), at.Item3, at.Item1, at.Item2), leaf)),
    ], 0, 68);

    /// <summary>
    /// The horns come first, so that the fringe lies over their thick roots at -34,-68. They narrow
    /// from 15 to 4 and end at -112, near the tip height of -116.
    /// </summary>
    void WoundHorns() => Front(107, [
        .. Pair(Rope, "-34,-68,15 -52,-90,10 -54,-112,4"), .. Both("-42,-50,9 -60,-14,9 -56,20,6 -44,44,0"),
        Fringe("88,-2! 78,-16 64,-38! 56,-24 44,-18! 34,-34 28,-50! 18,-30 4,-20! -6,-34 -10,-50! -22,-30 -38,-18! -46,-38! -64,-4!", 2,
            10),
    ], -40, -116);

    /// <summary>
    /// The four laces make two crosses, one from 0 to 18 and one from 24 to 40. The bow at -60,52
    /// sits where the lower piece, from 56, meets the upper, which ends at 60; its partner is at 26
    /// + 60 = 86.
    /// </summary>
    void LacedLocks() => Front(108, [
        .. Both("-60,56,6 -62,72,9 -54,92,0", "-44,-52,11 -62,-14,11 -60,24,8 -60,60,6"),
        .. Pair(lace => Clasp(lace, dark), "-71,0,1.6 -52,14,1.6", "-52,2,1.6 -69,18,1.6", "-69,24,1.6 -53,38,1.6",
            "-52,24,1.6 -67,40,1.6"),
        .. Pinned([.. Bow(-60, 52, 0.75), .. Bow(86, 52, 0.75)], dark),
        Fringe("90,-6! 78,-16 66,-32! 52,-18 30,-16! 34,-28 32,-42! 10,-22 -16,-16! -10,-28 -10,-40! -28,-22 -48,-16! -48,-32! -66,-8!",
            2, 40),
    ], 20, 92);

    /// <summary>
    /// The shorn inner ear is listed after the outer one and keeps inside it, with its top at -95
    /// against -106, so that a rim of hair shows. The fringe comes last and lies over the ears'
    /// feet.
    /// </summary>
    void LynxTufts() => Front(109, [
        .. Both("-58,-46! -68,-76 -62,-106! -40,-98 -16,-82!"), .. Pair(inside => Shorn(inside),
            "-54,-58! -60,-76 -57,-95! -42,-88 -32,-76!"),
        .. Both("-48,-10,8 -58,16,9 -58,28,5 -44,40,0", "-48,-30,9 -64,0,10 -72,12,5 -86,14,0",
            "-48,-48,9 -66,-24,9 -74,-14,5 -86,-12,0"),
        Fringe("88,-6! 76,-18 64,-38! 58,-24 46,-16! 40,-30 30,-42! 22,-30 14,-26! 10,-34! 2,-12! -10,-28 -14,-42! -26,-28 -40,-17! "
            + "-46,-36! -64,-8!", 3, 10),
    ]);

    /// <summary>A broad white band, and one lock that escapes it.</summary>
    void BroadBand() => Front(110, [
        .. Both("-46,-46,12 -70,-12,12 -72,18,10 -62,38,7 -46,42,0"),
        Combed(Hairline, 13, -106, "-68,-34 -56,-74 -22,-98 14,-103 52,-97 80,-72 92,-32"),
        Clasp("-60,-26,4 -42,-56,7 10,-72,8 60,-58,7 84,-24,4", white), "26,-62,3 0,-54,7 -22,-40,6 -34,-16,0",
    ]);

    /// <summary>Softly swept, short at the cheeks.</summary>
    void SoftSweep() => Front(111, [
        .. Both("-46,-46,9 -61,-18,10 -58,4,6 -50,18,0"),
        Fringe("88,6! 78,-12 68,-34! 62,-18 50,-12! 50,-26 44,-42! 32,-24 8,-16! 14,-28 12,-42! -4,-24 -28,-15! -22,-26 -22,-38! "
            + "-36,-22 -54,-12! -50,-30! -64,-2!",
            3, 36),
    ]);
}

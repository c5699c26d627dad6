/*
 * Draws footwear on the grid of the foot, where the toe points to negative x and soles end near y
 * 52. Describe first runs Originals, which hands AddAll the methods for shoes 1 to 28, then sews
 * the ready-made pieces of Footwear.All under the numbers from 29 on. Each method gives Cloth a
 * list of pieces from the bottom up, so a sock comes before its shoe and a sole comes late enough
 * to cover the shoe's lower edge. The outline low, the line toeShine and the helpers Boot, Sole
 * and Lace are shared by several shoes.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Shoes and socks, on the grid of the foot.</summary>
sealed partial class Shoes : Category
{
    /// <summary>
    /// Outline of a low shoe, from the ankle at y 39 to the ground at 52. Four shoes are built on
    /// it, and their caps, laces and soles are placed by eye to its points, so reshaping it means
    /// checking them all.
    /// </summary>
    const string low = "-5.6,39! 0,40.4 5.4,38.4! 6.4,43 7,47 6.4,52! -12,52! -13.6,48 -11.6,43.8 -7.4,42";

    /// <summary>
    /// Each point is x, y and thickness; the stroke starts and ends at 0 and swells to .9, so it
    /// tapers both ways. It fits the toe of both low and Boot.
    /// </summary>
    const string toeShine = "-11.8,47,0 -9.8,44.8,.9 -7.4,44,0";

    /// <summary>
    /// Only the first three points depend on top, so the shaft grows while the foot stays put:
    /// Boot(31) starts -6.9,31, dips to 0,32.4 and returns to 6.9,31. The fixed points begin at y
    /// 37, so top has to stay smaller than that or the outline folds over itself.
    /// </summary>
    static string Boot(double top) =>
        $"-6.9,{top}! 0,{top + 1.4} 6.9,{top}! 6.7,38 7.4,45 6.8,52! -12.4,52! -14.2,48 -12.2,43.6 -7.6,41 -6.7,37";
    /// <summary>
    /// Spans y 49.8 to 52.6 and so covers the lower edge, at 52, of low and Boot; it has to be
    /// listed after them. The nick at x .8, where the underside rises to 51.8, parts heel from
    /// sole.
    /// </summary>
    static Piece Sole(string on) =>
        new("-14.2,49.8! 7.1,49.8! 6.9,52.6! 1.6,52.6! .8,51.8! -.4,52.6! -12.8,52.6!", on, Side: None, Drop: None);
    /// <summary>
    /// A short stroke that rises towards the heel: Lace(-1.4, 42) runs from -4.8,43 to .4,41.6. The
    /// point given is not its middle, which lies 0.8 further towards the toe.
    /// </summary>
    static Piece Lace(double x, double y) =>
        new(Ribbon($"{x - 3.4},{y + 1},.75 {x + 1.8},{y - 0.4},.75"), white, Line: 0.35, Side: None, Drop: None);

    public override void Describe()
    {
        Originals();
        // The methods above use up the numbers 1 to 28, so the range starts at 29. Another shoe in
        // Originals would need a number outside this range, or its key would be taken twice.
        foreach (var (frame, shoe) in Numbered("29-55", Footwear.All)) Cloth($"shoe/{frame}", shoe, edge: 0.9);
    }

    /// <summary>
    /// The order matches the numbers in the keys, but the numbers themselves stand in the methods.
    /// </summary>
    void Originals() => AddAll(
        CanvasShoes, StrapShoes, TallBoots, Loafers, HighCanvasShoes, CourtShoes, Sandals, BalletShoes, RubberBoots, LacedBoots,
        FurBoots, WoodenSandals, ArmouredBoots, RollerSkates, RabbitSlippers, PlatformShoes, SocksAlone, AnkleChain, CowboyBoots,
        AnkleBoots, FrilledSocks, RunningShoes, BowBoots, ElfShoes, Legwarmers, PawFeet, WingedBoots, DancingShoes);

    /// <summary>
    /// The sock goes down to y 44, well inside the shoe that covers it. The toe cap ends at 49,
    /// below the white sole's upper edge at 48.4, so the sole, listed last, hides the cap's
    /// straight lower side.
    /// </summary>
    void CanvasShoes() => Cloth("shoe/1", [
        new(On: c3, Fill: "-5,35! 0,36.4 5,35! 5,44! -5,44!", Ink: ["-5,37.6,.35 0,39,.35 5,37.6,.35"], Side: (2, 0)),
        new(low, Side: (2, 0.6)),
        new(On: c3, Fill: "-13.6,49! -13.2,45.6 -10.8,43.6 -8,44.6 -7,49!", Side: None),
        Lace(-1.4, 42), Lace(-3.6, 45),
        new(On: c3, Fill: Star(2.6, 44.6, 2.5), Line: 0, Side: None, Drop: None),
        new(On: white, Fill: "-14.2,48.4! 6.8,48.4! 7,52.4! -13,52.4!", Side: None, Drop: None),
    ]);

    /// <summary>Strap shoes with long socks.</summary>
    void StrapShoes() => Cloth("shoe/2", [
        new(On: c3, Fill: "-6.2,14! -6,22 -5,32 -4.8,48! 4.8,48! 4.8,32 5.8,22 6,14! 0,15.6", Ink: ["-6,17.6,.45 0,19.4,.45 5.8,17.6,.45"],
            Side: (2.2, 0)),
        new("-5.6,43.4! -2,47.4 2.4,47 5,42! 6.6,45 6.4,49 5.2,52! -11.4,52! -13.6,49 -12.2,45 -9,43", Side: (1.6, 0.6),
            Shine: ["-11.4,47.4,0 -9.8,45.2,.8 -7.8,44.4,0"]),
        new(On: dark, Fill: "-13.6,50! 6.2,50! 5.8,52.4! -12,52.4!", Side: None, Drop: None),
        new(Ribbon("-6,42.6,1 -.4,42.6,1 5.2,43.6,1", true), Side: None, Drop: None, Line: 0.7),
        new(On: gold, Fill: Ellipse(-3.4, 42.5, 1.3), Line: 0.4, Side: None, Drop: None),
    ]);

    /// <summary>Tall boots, turned over.</summary>
    void TallBoots() => Cloth("shoe/3", [
        new("-7.6,15! 7.6,15! 7.8,26 7.4,37 8,45 7.4,52! -12.6,52! -14.8,48 -12.8,43.4 -8,40.4 -7.5,32 -7.8,24",
            Side: (2.6, 0), Ink: ["-6.4,38.6,0 -2.6,40.4,.5 1.4,39,0", "6.6,33,0 3,34.6,.45 .4,34,0"],
            Shine: ["-12,46.6,0 -9.8,44.2,1 -7,43.4,0"]),
        new(On: dark, Fill: "-14.6,49.6! 7.4,49.6! 7.2,52.4! 1.6,52.4! .8,51.6! -.4,52.4! -13.2,52.4!", Side: None, Drop: None),
        new(On: c3, Fill: "-8.4,10.4! -8.2,19.4! 0,21.6 8.2,19.4! 8.4,10.4! 0,12.6", Side: (2.4, 0)),
        new(On: gold, Fill: Ellipse(-4, 17, 1.3), Line: 0.4, Side: None, Drop: None),
    ]);

    /// <summary>Loafers with a short sock.</summary>
    void Loafers() => Cloth("shoe/4", [
        new(On: c3, Fill: "-5,34! 0,35.6 4.9,34! 5,45! -5,45!", Ink: ["-4.8,37,.35 0,38.6,.35 4.7,37,.35"], Side: (2, 0)),
        new("-5.2,41.4! 0,43 5,41! 6.6,45 6.4,52! -12,52! -14,48.8 -12.4,44.6 -8,42.6", Side: (1.8, 0.6),
            Shine: ["-11.8,47.4,0 -9.8,45,.8 -7.6,44.2,0"]),
        new("-8,42.4! -5,45.8 -5.4,49! -2.4,48.6! -1.2,45 -3,41.8!", Side: None),
        new(On: dark, Fill: "-14,50! 6.6,50! 6.4,52.4! 1.8,52.4! 1,51.6! -.2,52.4! -12.6,52.4!", Side: None, Drop: None),
    ]);

    /// <summary>
    /// The band at the top covers the boot's own upper edge at y 30. The laces step down by 3.6 and
    /// drift towards the toe, following the instep. As on the low canvas shoe, the sole has to come
    /// after the toe cap to hide its lower edge.
    /// </summary>
    void HighCanvasShoes() => Cloth("shoe/5", [
        new("-6.2,30! 6,30! 5.8,38 6.6,44 6.6,52! -12,52! -13.6,48 -11.6,43.8 -7,41 -6,36", Side: (2, 0.6)),
        new("-6.8,28.6! 6.4,28.6! 6.4,32.4! 0,33.8 -6.6,32.4!", c3, Side: (1.6, 0)),
        Lace(-0.6, 35), Lace(-1, 38.6), Lace(-2.4, 42.2), new("-13.8,49! -13.2,45.6 -10.8,43.6 -8,44.6 -7,49!", white, Side: None),
        new(Ellipse(3, 39.6, 2.2), c3, Line: 0.5, Side: None, Drop: None),
        new("-14.2,48.6! 6.8,48.6! 7,52.4! -13,52.4!", white, Side: None, Drop: None),
    ]);

    /// <summary>
    /// The heel comes first because its top, at y 44 to 46, goes under the shoe. The shoe's
    /// underside is at 48.4 there and slopes to 52.4 at the toe, which leaves 4 units of heel in
    /// sight.
    /// </summary>
    void CourtShoes() => Cloth("shoe/6", [
        new("2.6,46! 6.6,44! 6.6,52.4! 4.4,52.4!", dark, Side: None),
        new("-4.6,44.4! -1,47.6 2.8,46.4 4.6,41.6! 7,44 6.4,48.4! 0,49.4 -5,51.6 -13,52.4! -14,50 -11,47.4 -7,45.6", Side: (1.4, 0.4),
            Shine: ["-11.4,49.6,0 -9,48,.7 -6.6,47.2,0"]),
        .. Bow(-7, 47, 0.26, 0, c3),
    ]);

    /// <summary>
    /// Only sole and straps are drawn, with nothing filled between them. The toe strap's ends lie
    /// at y 50, just inside the sole that starts at 49.6, so no gap shows; the disc at -7,46 covers
    /// the end of the strap that comes down from the ankle.
    /// </summary>
    void Sandals() => Cloth("shoe/7", [
        new("-12.4,49.6! 5.6,49.6! 5.8,52.6! -12,52.6!", dark, Side: None),
        new(Ribbon("-10,50,1.4 -7,45.6,1.4 -2.6,50,1.4"), Line: 0.5, Side: None),
        new(Ribbon("-5,42,1.3 0,43.4,1.3 5,41.6,1.3", true), Line: 0.5, Side: None),
        new(Ribbon("-3.6,43,1.2 -6.6,46.4,1.2"), Line: 0.4, Side: None),
        new(Ellipse(-7, 46, 1.5), c3, Line: 0.5, Side: None),
    ]);

    /// <summary>Ballet shoes, their ribbons crossed.</summary>
    void BalletShoes() => Cloth("shoe/8", [
        .. new[] { "-4.8,30,1 4.6,35,1", "4.8,30,1 -4.8,35,1", "-4.6,36,1 4.4,41,1", "4.4,36,1 -4.6,41,1" }
            .Select(r => new Piece(Ribbon(r, true), c3, Line: 0.4, Side: None)),
        new("-4.6,43.6! -1,47 2.8,46.4 4.8,42! 6,46 5.6,52! -11.4,52! -12.6,49 -10,46.4 -7,45", Side: (1.4, 0.6)),
        .. Bow(0, 29.6, 0.34, 0, c3),
    ]);

    /// <summary>
    /// The coloured band runs from y 18.6 to 24.8 and hides the boot's edge at 20; the sole does
    /// the same for the edge at 52. One shine follows the shaft and the other the toe.
    /// </summary>
    void RubberBoots() => Cloth("shoe/9", [
        new("-7.4,20! 7.4,20! 7.2,34 7.6,44 7.4,52! -12.8,52! -14.8,48 -12.6,43 -7.4,40.4 -7.2,30", Side: (2.6, 0),
            Shine: ["-5.6,24,0 -5.2,30,1.2 -5.4,36,0", "-12,46.6,0 -9.8,44.2,1 -7,43.4,0"]),
        new("-8,18.6! -8,23! 0,24.8 8,23! 8,18.6! 0,20.4", c3, Side: (2, 0)),
        new("-14.6,49.4! 7.6,49.4! 7.4,52.6! -13.2,52.6!", c3, Side: None, Drop: None),
    ]);

    /// <summary>
    /// Five laces climb the shaft 6 apart. The sole is two pieces, leaving x -1 to 3 open under the
    /// arch, so the heel stands apart.
    /// </summary>
    void LacedBoots() => Cloth("shoe/10", [
        new("-7,6! 7,6! 7.2,18 6.8,32 7.4,44 6.8,52! -12,52! -14,48 -12,43.4 -7.6,40.4 -6.8,30 -7.2,16", Side: (2.6, 0)),
        .. new[] { 11, 17, 23, 29, 35 }.Select(y => Lace(-0.4, y)), new("-7.6,4.4! -7.4,9! 0,10.8 7.4,9! 7.6,4.4! 0,6.2", c3, Side: (2, 0)),
        new("3,50.4! 7.2,50.4! 7,52.8! 3,52.8!", dark, Side: None), new("-13.4,50.4! -1,50.4! -1,52.6! -12.4,52.6!", dark, Side: None),
    ]);

    /// <summary>
    /// The five circles of the fur reach from x -11 to 9.8, wider than the shaft's 7.8 to either
    /// side, so they cover its straight upper edge completely. The two small balls hang below them.
    /// </summary>
    void FurBoots() => Cloth("shoe/11", [
        new("-7.8,29! 7.8,29! 7.8,42 7.4,52! -12.6,52! -15,47.6 -12.6,42.6 -8,41", Side: (2.4, 0)),
        new(Cloud((-7, 27, 4), (-3, 28.6, 4.2), (1.4, 28.8, 4.2), (5.8, 27.6, 4), (0, 26, 4.4)), c3, Side: (1.8, 1.6)),
        new(Ellipse(-6, 37.6, 2.2), c3, Side: (0.8, 0.6)), new(Ellipse(-2, 39, 2.2), c3, Side: (0.8, 0.6)),
    ]);

    /// <summary>Wooden sandals over white socks.</summary>
    void WoodenSandals() => Cloth("shoe/12", [
        new("-5,36! 0,37.4 5,36! 5.2,50! -11.6,50! -12,47 -8,44.6 -5,43", white, ["-9,49,.4 -7.6,46.4,.4"], (2, 0.4)),
        new(Ribbon("-8.6,46,1.2 -3,45.4,1.2 1,49,1.2"), Line: 0.4, Side: None),
        new("-13,48.8! 6.4,48.8! 6.4,50.8! -13,50.8!", c3, Side: None),
        new("-9,50.6! -6,50.6! -6,54! -9,54!", c3, Side: None), new("1,50.6! 4,50.6! 4,54! 1,54!", c3, Side: None),
    ]);

    /// <summary>
    /// The pieces run from shin to knee to foot: the knee plate lies over the shin guard's top, and
    /// the foot starts at y 39 over a guard that ends at 42. Those 3 units keep the ankle closed.
    /// </summary>
    void ArmouredBoots() => Cloth("shoe/13", [
        new("-6.4,4! 0,1 6.4,4! 6.8,18 6,34 5.4,42! -5.8,42! -6.6,30 -6.8,18", Side: (2.6, 0), Ink: ["0,3,.5 0,40,.4"],
            Shine: ["-4.6,10,0 -4.8,20,1 -4.2,30,0"]),
        new("0,-5.4 6.8,0 5,6.6 0,9 -5,6.6 -6.8,0", c3, Side: (1.8, 1)),
        new("-5.8,39! 6,39! 7,46 6.6,52! -12,52! -15,50 -12,45 -7.4,42", Side: (1.8, 0.4),
            Ink: ["-8.6,43,.5 -6,52,.4", "-3,41,.5 -1.4,52,.4"]),
    ]);

    /// <summary>
    /// For each of the two x values a wheel is followed by its white hub, so the hub lies on top. A
    /// wheel of radius 3.2 round y 50 reaches up to 46.8 and so overlaps the plate, which ends at
    /// 48. The inner array names its type because the bare new expressions in it need one.
    /// </summary>
    void RollerSkates() => Cloth("shoe/14", [
        new("-6.2,28! 6.2,28! 6.2,38 6.6,47! -12.4,47! -13.6,43.6 -11,41 -6.6,39.4", Side: (2.2, 0.4)), Lace(-0.8, 33), Lace(-1.6, 37),
        new("-12.6,45.4! 6.8,45.4! 6.8,48! -12.6,48!", white, Side: None),
        .. new[] { -9.4, 3.4 }.SelectMany(x =>
            new Piece[] { new(Ellipse(x, 50, 3.2), c3, Side: (0.8, 0.6)), new(Ellipse(x, 50, 1), white, Line: 0.3, Side: Piece.None) }),
    ]);

    /// <summary>
    /// The ears come first, and their roots at y 44 vanish under the slipper. Both eyes are joined
    /// into one piece, with the nose between them, and the ball at the heel is the tail.
    /// </summary>
    void RabbitSlippers() => Cloth("shoe/15", [
        new(Ribbon("-6,44,2 -3,37,2.6 -4,31,1.6"), Side: (1, 0)), new(Ribbon("-9,44,2 -9.4,37,2.6 -12,32,1.6"), Side: (1, 0)),
        new("-5.4,43! 5.4,43! 6.8,48 5.6,52.4 -12,52.4 -15,48.4 -12,44 -8,42.6", Side: (2, 1)),
        new(Join(Ellipse(-11.4, 47, 0.8, 1), Ellipse(-7, 47, 0.8, 1)), dark, Line: 0, Side: None, Drop: None),
        new(Ellipse(-9.4, 49, 1.1, 0.8), c3, Line: 0.3, Side: None, Drop: None), new(Ellipse(6, 47, 2.6), c3, Side: (0.8, 0.6)),
    ]);

    /// <summary>Thick soles.</summary>
    void PlatformShoes() => Cloth("shoe/16", [
        new("-5.6,32! 5.6,32! 5.6,40 6.4,46! -12,46! -13,42.6 -10.6,40 -6.6,38.6", Side: (2, 0.6)),
        new(Ribbon("-6,36,1.2 0,37.4,1.2 5.8,36,1.2", true), c3, Line: 0.4, Side: None),
        new(Ribbon("-9.4,41,1.2 0,41.4,1.2 6,40,1.2", true), c3, Line: 0.4, Side: None),
        new("-13.4,45! 7,45! 7.4,52.6! 2,52.6! 1,50.6! -4,50.6! -5,52.6! -13.6,52.6!", dark, Side: (1, 0)),
        new(Ellipse(-3, 36.8, 1.2), gold, Line: 0.4, Side: None),
    ]);

    /// <summary>
    /// The shape given to Stripes repeats the sock's leg but stops at y 42, which keeps the stripes
    /// off the foot. If the leg's outline changes, this copy has to follow.
    /// </summary>
    void SocksAlone() => Cloth("shoe/17", [
        new("-5.4,24! 0,25.6 5.2,24! 5,36 5.2,47 4.6,52 -8,52.4 -11.6,50.6 -10,47 -6,44.6 -5,38", Side: (2, 0.4)),
        Stripes(Shape("-5.4,24! 0,25.6 5.2,24! 5,36 4.8,42! -5.4,42! -5,38"), 29, 6, 1.2, 3, 1),
        new("-11.6,50.4 -9,47 -6,48 -5.6,52.4! -8,52.6", c3, Side: None),
    ]);

    /// <summary>Bare feet, a chain round the ankle.</summary>
    void AnkleChain() => Cloth("shoe/18", [
        new(Ribbon("-4.6,39,.9 0,41,.9 4.2,39,.9", true), Line: 0.4, Side: None), new(Ellipse(-1.4, 42.6, 1.6), c3, Line: 0.4, Side: None),
    ]);

    /// <summary>
    /// The shaft's upper edge dips from y 18 at the sides to 22 in the middle, and the stitching
    /// repeats that V twice, 6 apart. The heel goes down to 53, lower than the sole's 51.6, which
    /// tilts the boot forward.
    /// </summary>
    void CowboyBoots() => Cloth("shoe/19", [
        new("-7.4,18! 0,22 7.4,18! 7,32 7.4,42 6.6,49! -13,51! -17,48.6! -13,45 -7.4,41 -7,30", Side: (2.4, 0),
            Ink: ["-4,24,.4 0,30,.4 4,24,.4", "-4,30,.4 0,36,.4 4,30,.4"]),
        new("1.6,48! 7,48! 6.4,53! 2.4,53!", dark, Side: None), new("-16.4,49! 2,49! 2,51.4! -13,51.6!", c3, Side: None, Drop: None),
        new(Star(4.6, 42, 2.8), gold, Line: 0.4, Side: None),
    ]);

    /// <summary>
    /// The strap's 6.8 fits the shaft, which is 6.9 wide to either side at the top and 6.7 near the
    /// ankle. The bead is centred 1.4 below the strap's y so as to sit on it.
    /// </summary>
    void AnkleBoots() => Cloth("shoe/20", [new(Boot(31), Shine: [toeShine]), Strap(6.8, 36), Bead(-2.6, 37.4, 1.4), Sole(dark)]);

    /// <summary>
    /// The frill covers the sock's upper edge at y 36, and the shoe, coming later, covers its lower
    /// end at 46.
    /// </summary>
    void FrilledSocks() => Cloth("shoe/21", [
        new("-5,36! 5,36! 5,46! -5,46!", white, Side: (2, 0)),
        new(Cloud((-4.4, 35, 2.4), (0, 36, 2.6), (4.4, 35, 2.4)), white, Side: (1, 1)),
        new(low, Shine: [toeShine]), .. Bow(-5, 42.6, 0.34, -14, c3), Sole(dark),
    ]);

    /// <summary>
    /// The sole has its own outline in place of Sole because its upper edge is uneven: it lies at y
    /// 48.6 under the middle and rises to 46.6 at the heel, which makes it thickest there.
    /// </summary>
    void RunningShoes() => Cloth("shoe/22", [
        new(low), Cord("-6,47,1 -1,45,1.2 5,41.6,.6", c3), Lace(-3, 42.4),
        new("-14.4,47.6! -4,48.6 7.4,46.6! 7.2,52.6! -13,52.6!", white, Side: None, Drop: None),
    ]);

    /// <summary>
    /// The strap at y 9 sits just below the shaft's top at 8, and the bow follows it to lie over
    /// it.
    /// </summary>
    void BowBoots() => Cloth("shoe/23", [new(Boot(8), Shine: [toeShine]), Strap(7, 9, width: 2), .. Bow(-1, 11, 0.42, 0, c3), Sole(c3)]);

    /// <summary>An elf's, with curled toes.</summary>
    void ElfShoes() => Cloth("shoe/24", [
        new("-6.4,32! 6.4,32! 6.8,44 6.4,52! -9,52 -17,48 -18,40! -14,44 -7,42!"),
        new("-7,30! 7,30! 9,38! 4,35! 0,40! -4,35! -9,38!", c3, Side: (1.4, 0)),
        Bead(-18, 39.6, 2),
    ]);

    /// <summary>Legwarmers over slippers.</summary>
    void Legwarmers() => Cloth("shoe/25", [
        new("-5,44! 5,42.6! 6,46 5.6,52! -11.6,52! -13,49 -10.6,46.4", Side: (1.4, 0.6)),
        new("-7,18! -8,26 -7,34 -8.6,42! 0,44.4 8.4,42! 6.8,34 7.8,26 6.8,18! 0,20", c3,
            [.. new[] { -4.4, -1.4, 1.6, 4.6 }.Select(x => (Line)$"{x},20,.35 {x * 1.2},42,.35")], (2.4, 0)),
    ]);

    /// <summary>
    /// The two ink lines rise from the ground and fade to nothing, marking off the toes. The fur
    /// reaches x -8 to 8 and hides the straight top of the leg, which is 6.6 to either side.
    /// </summary>
    void PawFeet() => Cloth("shoe/26", [
        new("-6.6,34! 6.6,34! 8,46 6,52.4 -12,52.4 -16,47 -12,41.4 -7,40.6", Ink: ["-11,52,.5 -11.4,47,0", "-6,52,.5 -6.4,47,0"]),
        new(Cloud((-4.6, 33, 3.4), (0, 34, 3.6), (4.6, 33, 3.4)), c3, Side: (1.4, 1.2)),
    ]);

    /// <summary>
    /// The wing is listed first so that its root at x 4 disappears behind the shaft, which reaches
    /// to about 6.9; only the part beyond that shows.
    /// </summary>
    void WingedBoots() => Cloth("shoe/27", [
        new("4,38! 9,28 18,24! 16,30 13,31! 15,34! 10,38", c3, Side: (1, 0.6)), new(Boot(27), Shine: [toeShine]), Strap(6.9, 28, gold),
        Sole(c3),
    ]);

    /// <summary>
    /// The whole shoe is laid down in c3, and toe and heel are then covered in the other colour.
    /// Both patches end at y 50, just under the top of Sole at 49.8, so Sole has to stay last.
    /// </summary>
    void DancingShoes() => Cloth("shoe/28", [
        new(low, c3), new("-13.8,50! -13,45.6 -10.6,43.4 -7.6,44.6 -6,50!", Side: None),
        new("1,50! 2,43 5.6,38.6! 7,46 6.6,50!", Side: None), Lace(-2, 42.6),
        Sole(dark),
    ]);
}

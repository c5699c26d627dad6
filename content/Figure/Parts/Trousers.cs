/*
 * Draws trousers and skirts as up to three pictures per frame: body, thigh and foot, each with its
 * own origin. A thigh picture has the hip joint at 0,0 and the knee at y 38, where the foot
 * picture has its 0,0, so widths on both sides of a joint have to agree. Skirts mostly need the
 * body picture alone, while trousers start with Hips and add legs, often through Thigh. Describe
 * adds the legwear drawn here, then passes that of Skirts and Breeches to Sew. Pieces are painted
 * in list order, the later over the earlier.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Trousers and skirts, on the grids of body, thigh and foot.</summary>
sealed partial class Trousers : Category
{
    /// <summary>
    /// Shared by many trousers. Variants are made using with, which yields a changed copy and
    /// leaves this one as it is. It comes after the cloth in the lists, to cover its upper edge.
    /// </summary>
    static readonly Piece waistband = new("-14.6,-15.6! -15,-10.6! 0,-8.6 14.2,-10.6! 13.6,-15.6! 0,-13.6", Side: (2, 0));
    /// <summary>
    /// Static fields are set in the order they are written, so this line must stay below waistband,
    /// from which it takes everything but the outline.
    /// </summary>
    static readonly Piece narrowBand = waistband with { Fill = "-13.6,-15.4! -14.4,-10.4! 0,-8.4 13.2,-10.4! 12.4,-15.4! 0,-13.4" };

    /// <summary>The upper end of trousers whose legs are r wide at the hips.</summary>
    void Hips(int frame, double r, params Piece[] more) => Cloth($"pants/{frame}-body", edge: 0, pieces: [
        Upper("-14.2,-14.4! -15,-6 -15.4,2 -15.4,14! 15.2,14! 15.2,2 14.6,-6 13.4,-14.4! 0,-12.4", 2, [(-6.6, r), (6.6, r)], (3, 0),
            ["0,11,.5 -.4,4,.4 -1,-2,0", "-12.6,-1,0 -9.4,1.4,.4 -6,.6,0", "12.6,-1,0 9,1.6,.45 5.6,.8,0"]),
        .. more,
    ]);

    public override void Describe()
    {
        Originals();
        // The range leaves out 39 because KneeSkirt already draws that frame; 1 to 26 belong to
        // the other methods of Originals. The list entries are functions, so a Legwear is built
        // only when its turn comes.
        foreach (var (frame, legwear) in Numbered("27-38 40-54", [.. Skirts.All, .. Breeches.All])) Sew(frame, legwear());
    }

    void Originals() => AddAll(
        Underwear, PlainShorts, TurnedUpTrousers, PleatedSkirt, CuffedShorts, TieredSkirt, Leggings, FlaredJeans, CargoTrousers, ButtonedSkirt,
        LongSkirt, Bloomers, TornJeans, HaremTrousers, SuitTrousers, TrackTrousers, CalfTrousers, TulleSkirt, StarryShorts,
        BuckledTrousers, PatchedDungarees, PetticoatSkirt, BreechesAndStockings, SkirtAndStockings, HighLowSkirt, LongShorts,
        WidePleats, KneeSkirt);

    /// <summary>
    /// What an own picture of trousers lies on. It begins further down than all other trousers and hugs the hips, so that no shirt shows it
    /// at the waist.
    /// </summary>
    void Underwear()
    {
        // The upper edge lies at -4, where Hips starts at -14.4. The thigh picture below ends at
        // 15, well above the knee, so no foot picture is needed.
        Cloth("underwear/1-body", edge: 0, pieces: [
            Upper("-13.2,-4! -14,2 -14.2,14! 14.2,14! 14,2 12.8,-4! 0,-3", 2, [(-6.6, 8.6), (6.6, 8.6)], (3, 0), ["0,11,.5 -.4,6,.4 -.6,2,0"]),
        ]);
        Cloth("underwear/1-thigh", [new("0,-8.6 -8.6,0 -8.7,8 -8.2,13! 0,15 8.2,13! 8.7,8 8.6,0", Side: (2.6, 0))]);
    }

    void PlainShorts()
    {
        // The 9 given to Hips is also the radius of the thigh's round top, so the two pictures
        // meet without a step at the hip.
        Hips(1, 9);
        Cloth("pants/1-thigh", [new("0,-9 -9,0 -9.2,8 -8.6,13! 0,15 8.6,13! 9.2,8 9,0", Side: (2.6, 0))]);
    }

    void TurnedUpTrousers()
    {
        Hips(2, 8.6, waistband);
        // The knee is given as 7.1, just over the 7 at which the foot picture starts, so the two
        // overlap closely when the leg bends.
        Cloth("pants/2-thigh", edge: 0, pieces: [
            Upper("0,-8.6 -8.6,0 -8.8,10 -7.8,24 -7,38 -7,50! 7,50! 7,38 7.8,24 8.8,10 8.6,0", 38, [(0, 7.1)], side: (2.6, 0),
                ink: ["7.4,30,0 3.4,32,.45 .4,31.2,0"]),
        ]);
        // The leg ends at a straight edge at y 34. The turn-up spans 30 to 38.6 and is a little
        // wider, so it hides that edge.
        Cloth("pants/2-foot", [
            new("0,-7 7,0 7.2,12 6.6,24 6,34! -6,34! -6.6,24 -7.2,12 -7,0", Side: (2.4, 0),
                Ink: ["-6.4,4,0 -2.6,6.2,.45 .6,5.2,0", "-6,30,0 -3,31.4,.4 -.6,30.6,0"]),
            new(On: c3, Fill: "-6.9,30! -6.8,37! 0,38.6 6.8,37! 6.9,30! 0,31.6", Side: (2, 0)),
        ]);
    }

    void PleatedSkirt()
    {
        // Kept in a variable because the stripe is made from the same outline as the skirt and so
        // follows each point of the hem.
        var pleated = Shape("-13.2,-14! -15.8,-4 -19.6,6 -24,17! -19,20.4 -14,18.6! -10,21.8 -5,20! 0,22.6 5,20! 10,21.8 14.4,18.4! "
            + "19,20 24.4,16.4! 19.4,5 15,-4 12,-14! 0,-12.4");
        // The stripe is the skirt moved up by 3 minus the skirt moved up by 6, which leaves a band
        // 3 high that ends 3 above the hem: where the hem is at 22.6, it runs from 16.6 to 19.6.
        // The box drops whatever lies above y 6, and the last Meet keeps the band within the
        // skirt.
        Cloth("pants/3-body", [
            new(pleated,
                Side: (3.4, 0), Ink: ["-14,18.8,.6 -12.4,6,.5 -9.6,-9,0", "-5,20.2,.6 -4.8,8,.5 -3.6,-9,0", "5,20.2,.6 4.6,8,.5 2.8,-9,0",
                    "14.4,18.6,.6 12.4,6,.5 8.6,-9,0"],
                Shade: ["-14,19! -12.6,6 -9.6,-8! -9.4,6 -9.6,22!", "-5,20.4! -4.8,8 -3.6,-8! -2,8 .4,23!",
                    "5,20.4! 4.6,8 2.8,-8! 6.4,8 10,22!", "14.4,19! 12.4,6 8.6,-8! 14,6 19.4,20.4!"]),
            new Piece(On: c3, Fill: Meet(Meet(Cut(Moved(pleated, 0, -3), Moved(pleated, 0, -6)), Box(-40, 6, 80, 30)), pleated)).Flat,
            narrowBand,
        ]);
    }

    /// <summary>Cuffed shorts over long stockings.</summary>
    void CuffedShorts()
    {
        Hips(4, 9.6, waistband, new(On: gold, Fill: Ellipse(-0.4, -11.2, 1.3), Line: 0.5, Side: None));
        // The stocking begins at y 21 and the cuff ends at 17, so a strip of leg stays bare
        // between them. The cuff comes last to cover the hem of the shorts.
        Cloth("pants/4-thigh", edge: 0, line: 1.1, pieces: [
            Upper("-7.4,21! -6.6,30 -6.1,38 -6.1,50! 6.1,50! 6.1,38 6.6,30 7.6,21! 0,23", 38, [(0, 6.2)], on: c3, side: (2.2, 0),
                ink: ["-7,24.4,.4 0,26.4,.4 7,24.4,.4"]),
            new("0,-9.6 -9.6,0 -10,8 -9.8,14! 0,16 9.8,14! 10,8 9.6,0"),
            new("-10.4,9.6! -10.2,15! 0,17 10.2,15! 10.4,9.6! 0,11.4", Side: (2, 0)),
        ]);
        // The outline equals the constant stocking, written out once more; to keep all stockings
        // alike, change both.
        Cloth("pants/4-foot", [
            new(On: c3, Fill: "0,-6.1 6.1,0 6.3,8 6,16 4.7,29 4.4,46! -4.6,46! -5.3,29 -6.3,16 -6.2,8 -6.1,0", Side: (2.2, 0)),
        ]);
    }

    /// <summary>
    /// The tiers run from the lowest to the highest, so each upper tier falls over the top edge of
    /// the one below, and the band covers the top of the last.
    /// </summary>
    void TieredSkirt() => Cloth("pants/5-body", [Tier(6, 20, 9, c3), Tier(-3, 17, 10, c1), Tier(-13, 13.4, 11, c3), narrowBand]);

    void Leggings()
    {
        Hips(6, 8.2);
        Legs(6, 8, 6.2, 5.4);
    }

    /// <summary>
    /// The hip radius of the thigh, 8.4, stays just under the 8.6 of the body, and the foot starts
    /// at 6.7 under a knee of 6.8. The leg then widens to about 13 at the hem.
    /// </summary>
    void FlaredJeans()
    {
        Hips(7, 8.6, waistband, new(Ellipse(-0.4, -11.2, 1.3), gold, Line: 0.5, Side: None));
        Cloth("pants/7-thigh", edge: 0, pieces: [Thigh(8.4, 6.8)]);
        Cloth("pants/7-foot", [
            new("0,-6.7 6.7,0 6.8,12 8.4,26 12,42! 0,45 -13,42! -8.6,26 -6.9,12 -6.7,0", Ink: ["-6,4,0 -2.6,6.2,.45 .6,5.2,0"]),
            new(Ribbon("-12,39,.9 0,41.6,.9 11.4,39,.9", true), c3, Line: 0.4, Side: None),
        ]);
    }

    /// <summary>With many pockets.</summary>
    void CargoTrousers()
    {
        Hips(8, 9, waistband);
        // The flap follows the pocket and is slightly wider, so it covers the pocket's upper edge.
        Cloth("pants/8-thigh", edge: 0, pieces: [
            Thigh(9, 7.6), new("-7,17! 3.4,17.6! 3,30! -6.4,29.4!", Side: (1.6, 0.6)),
            new("-7.6,15.6! 4,16.4! 3.8,21! -7.2,20.2!", c3, Side: (1, 0.4)),
        ]);
        Cloth("pants/8-foot", [
            new("0,-7.5 7.5,0 7.8,12 7.4,24 6,37! 0,38.6 -6,37! -7.4,24 -7.8,12 -7.5,0",
                Ink: ["-6.8,4,0 -2.6,6.2,.45 .6,5.2,0", "5.8,30,0 2.4,32,.5 -.6,31,0"]),
            new(Ribbon("-6,36,1.5 0,37.6,1.5 6,36,1.5", true), c3, Line: 0.5, Side: None),
        ]);
    }

    /// <summary>Short A-line skirt, buttoned.</summary>
    void ButtonedSkirt() =>
        Cloth("pants/9-body", [Skirt(22, 15, 2, dip: 0.8, waist: 13.4, top: -14), .. Buttons(-0.6, -5, 7, 3), narrowBand]);

    /// <summary>
    /// The longer under skirt comes first; with 66 against 56, its hem shows below the upper one.
    /// </summary>
    void LongSkirt() =>
        Cloth("pants/10-body", [Skirt(30, 66, 6, c3, top: -8), Skirt(26, 56, 4, waist: 13.4, top: -14, side: 6), narrowBand]);

    void Bloomers()
    {
        Hips(11, 10.6, narrowBand);
        // The frill comes first so that the puffed leg covers its upper edge. The ink lines start
        // at the gathered hem and fade out upwards.
        Cloth("pants/11-thigh", [
            new("-6,15! -8,20.6! -3,19 0,22! 3,19 8,20.6! 6,15!", c3, Side: (1, 0)),
            new("0,-10.4 -10.4,0 -11.4,8 -6.6,16! 0,17.4 6.6,16! 11.4,8 10.4,0", Ink: ["-2.8,16.6,.5 -4.4,10,0", "2.8,16.6,.5 4.4,10,0"]),
        ]);
    }

    void TornJeans()
    {
        Hips(12, 8.4, waistband);
        Cloth("pants/12-thigh", edge: 0, pieces: [Thigh(8.2, 6.8), .. Tear(0, 22), .. Tear(1, 29)]);
        Cloth("pants/12-foot", [
            new(straightLeg, Ink: ["-6,30,0 -3,31.4,.4 -.6,30.6,0"]), .. Tear(-1, 6),
            new(Ribbon("-6,37,1 0,38.6,1 6,37,1", true), c3, Line: 0.4, Side: None),
        ]);
    }

    /// <summary>
    /// The foot picture swells from 9.9 to 12 and is drawn in to 5 at y 35. The cuff, from 33 to
    /// 39.4, hides the gathered end.
    /// </summary>
    void HaremTrousers()
    {
        Hips(13, 10.2, waistband with { On = c3 });
        Cloth("pants/13-thigh", edge: 0, pieces: [Thigh(10.4, 10)]);
        Cloth("pants/13-foot", [
            new("0,-9.9 9.9,0 12,12 11,24 5,35! 0,36 -5,35! -11,24 -12,12 -9.9,0", Ink: ["-2.4,35,.5 -4.6,26,0", "2.4,35,.5 4.6,26,0"]),
            new("-5.4,33! -5.2,38! 0,39.4 5.2,38! 5.4,33! 0,34.4", c3, Side: (1.6, 0)),
        ]);
    }

    void SuitTrousers()
    {
        Hips(14, 8.6, waistband, Bead(-0.4, -11.2, 1.3));
        // Replacing Ink removes the knee folds that Thigh would draw. The pressed crease runs
        // instead to 0,38, the knee, and goes on from 0,5 in the foot picture.
        Cloth("pants/14-thigh", edge: 0, pieces: [Thigh(8.6, 7.3) with { Ink = ["-.4,8,0 -.2,20,.45 0,38,0"] }]);
        Cloth("pants/14-foot", [new("0,-7.3 7.3,0 7.3,20 7.2,41! 0,42 -7.6,41! -7.3,20 -7.3,0", Ink: ["0,5,0 0,18,.45 -.2,41,.4"])]);
    }

    void TrackTrousers()
    {
        // The body picture has no stripe; only the contrasting band is set here, on a copy of
        // waistband.
        Hips(15, 8.8, waistband with { On = c3 });
        // along the edge, a stripe stays whole when the knee bends; the line beside it stays free
        static SKPath Stripe(SKPath leg) => Meet(Side(leg, 4, 0), Moved(leg, -0.9, 0));
        // These must be the numbers given to Thigh below, or the stripe would leave the edge of
        // the leg. The 38 and 7.4 passed to Ending likewise repeat the knee that Thigh uses, so
        // stripe and cloth end alike.
        var leg = Shape(LegShape(8.8, 7.4));
        Cloth("pants/15-thigh", open: Below(34), pieces: [
            Thigh(8.8, 7.4), new Piece(Meet(Ending(leg, 38, (0, 7.4)), Stripe(leg)), c3).Flat,
        ]);
        Cloth("pants/15-foot", [
            new(straightLeg, Ink: ["-6.4,4,0 -2.6,6.2,.45 .6,5.2,0"]), new Piece(Stripe(Shape(straightLeg)), c3).Flat,
            new(Ribbon("-6,36,1.6 0,37.6,1.6 6,36,1.6", true), Line: 0.5, Side: None),
        ]);
    }

    void CalfTrousers()
    {
        Hips(16, 8.2, narrowBand);
        Cloth("pants/16-thigh", edge: 0, pieces: [Thigh(8, 6.6)]);
        // The leg stops at 19.6, so the calf below stays free, and the bow sits on the hem at y
        // 17.
        Cloth("pants/16-foot", [
            new("0,-6.5 6.5,0 6.6,10 6.4,18! 0,19.6 -6.4,18! -6.6,10 -6.5,0", Ink: ["-6.2,15.4,.4 0,17,.4 6.2,15.4,.4"]),
            .. Bow(1.5, 17, 0.36, 8, c3),
        ]);
    }

    /// <summary>
    /// The white layer comes first and hangs lower, 17 against 8. Its top at -12 lies under the
    /// upper layer, which starts at -14.
    /// </summary>
    void TulleSkirt() =>
        Cloth("pants/17-body", [Skirt(30, 17, 6, white, 2.4, 13, -12), Skirt(26, 8, 5, c1, 2.4, 13, -14), narrowBand with { On = c3 }]);

    /// <summary>Tights under starry shorts.</summary>
    void StarryShorts()
    {
        Hips(18, 9.2, narrowBand, new(Star(8, 4, 3), c3, Line: 0.4, Side: None, Drop: None));
        // The tights begin at y 2, under shorts that reach to 13, so no bare leg shows between
        // them. Their knee of 6 fits the 6.1 at the top of stocking.
        Cloth("pants/18-thigh", edge: 0, line: 1.1, pieces: [
            Upper("-7.6,2! -7.4,16 -6.3,30 -5.9,38 -5.9,50! 5.9,50! 5.9,38 6.4,30 7.4,16 7.6,2!", 38, [(0, 6)], (2.2, 0), on: dark),
            new("0,-9.2 -9.2,0 -9.4,6 -9,11! 0,13 9,11! 9.4,6 9.2,0"), new(Star(-1, 4, 3), c3, Line: 0.4, Side: None, Drop: None),
        ]);
        Cloth("pants/18-foot", [new(stocking, dark, Side: (2.2, 0))]);
    }

    void BuckledTrousers()
    {
        Hips(19, 8.6, waistband);
        // The straps narrow from 8.6 to 8.2 along with the leg. Each bead sits 1.4 below the
        // number of its strap: 16 gives 17.4 and 23 gives 24.4. The foot picture keeps the same
        // distance, with 14 and 15.4.
        Cloth("pants/19-thigh", edge: 0, pieces: [
            Thigh(8.6, 7.2), Strap(8.6, 16), Strap(8.2, 23), Bead(-3, 17.4, 1.2), Bead(-3, 24.4, 1.2),
        ]);
        Cloth("pants/19-foot", [new(straightLeg, Ink: ["-6.4,4,0 -2.6,6.2,.45 .6,5.2,0"]), Strap(7.3, 14), Bead(-3, 15.4, 1.2)]);
    }

    void PatchedDungarees()
    {
        Hips(20, 9.4, waistband);
        Cloth("pants/20-thigh", edge: 0, pieces: [
            Thigh(9.2, 7.8), new("-5,20! 4,19! 4.6,29! -4.4,30!", c3, ["-3.4,22,.4 3,21.4,.4", "-3,27.6,.4 3.6,27,.4"], (1, 0.4)),
        ]);
        // As the leg ends straight at 34, the wider cuff from 29 to 38 is needed to finish it.
        Cloth("pants/20-foot", [
            new("0,-7.7 7.7,0 7.9,12 7.4,24 7,34! -7,34! -7.4,24 -7.9,12 -7.7,0", Ink: ["-6.4,4,0 -2.6,6.2,.45 .6,5.2,0"]),
            new("-7.8,29! -7.6,36.4! 0,38 7.6,36.4! 7.8,29! 0,30.6", c3, Side: (2, 0)),
        ]);
    }

    /// <summary>A full skirt over a petticoat.</summary>
    void PetticoatSkirt() => Cloth("pants/21-body", [
        Skirt(28, 28, 7, c3, 2.4, 13, -10), Skirt(27, 22, 4, waist: 13.4, top: -14), narrowBand, .. Bow(-8, -11, 0.55, -8, c3),
    ]);

    void BreechesAndStockings()
    {
        Hips(22, 9.4, waistband);
        Cloth("pants/22-thigh", edge: 0, pieces: [Thigh(9.4, 8)]);
        // The stocking is painted first, then the end of the breeches over it, starting at 7.9 to
        // fit the knee of 8. Strap and bead close the breeches at their hem, near y 13.
        Cloth("pants/22-foot", [
            new(stocking, c3, Side: (2.2, 0)),
            new("0,-7.9 7.9,0 8.2,7 6.4,13! 0,14.4 -6.4,13! -8.2,7 -7.9,0", Ink: ["-3,13,.5 -4,7,0", "3,13,.5 4,7,0"]),
            Strap(6.6, 13, c1), Bead(3.4, 14, 1.1),
        ]);
    }

    /// <summary>Short skirt over striped stockings.</summary>
    void SkirtAndStockings()
    {
        Cloth("pants/23-body", [Skirt(23, 12, 5, waist: 13.4, top: -14), narrowBand]);
        // The stripes are cut from the same outline as the stocking, so the two strings must stay
        // equal, or stripes would stick out or fall short at the edge.
        Cloth("pants/23-thigh", open: Below(34), pieces: [
            Upper("-7.2,20! -6.6,30 -6.1,38 -6.1,50! 6.1,50! 6.1,38 6.6,30 7.4,20! 0,22", 38, [(0, 6.2)], (2.2, 0), on: white),
            Stripes(Ending(Shape("-7.2,20! -6.6,30 -6.1,38 -6.1,50! 6.1,50! 6.1,38 6.6,30 7.4,20! 0,22"), 38, (0, 6.5)), 22.6, 8, 2, 3, 1),
        ]);
        Cloth("pants/23-foot", [new(stocking, white, Side: (2.2, 0)), Stripes(Shape(stocking), 2, 8, 2, 6, 1)]);
    }

    /// <summary>A skirt longer behind.</summary>
    void HighLowSkirt() => Cloth("pants/24-body", [
        new("-13,-12! -20,10 -27,44! -19,50 -10,46! 0,52 10,46! 19,50 27,43! 20,10 12,-12!", c3, ["-10,46,.6 -9,20,0", "10,46,.6 9,20,0"],
            (4, 0)),
        new("-13.4,-14! -17,0 -23,22! -12,14 0,4! 12,13 22.6,21! 16.6,0 12.4,-14!", Side: (3.4, 0),
            Ink: ["-10,13,.5 -8,-6,0", "10,12,.5 8,-6,0"]),
        narrowBand,
    ]);

    /// <summary>Long shorts with a stripe at the hem.</summary>
    void LongShorts()
    {
        Hips(25, 9.4, waistband);
        // The hem at 31 stays above the knee at 38, so the outline needs no joint there and no
        // foot picture follows. The strap at 26 makes the stripe.
        Cloth("pants/25-thigh", [
            new("0,-9.4 -9.4,0 -9.8,14 -9.4,29! 0,31 9.4,29! 9.8,14 9.4,0", Ink: ["9,18,0 5,20,.45 2,19,0"]), Strap(9.5, 26),
        ]);
    }

    void WidePleats()
    {
        Hips(26, 10, waistband with { On = c3 });
        // These legs are wider at the knee, 10.6, than at the hip, 10. The new Ink replaces the
        // knee folds with two pleats that reach x 3.6 at the knee, where those of the foot picture
        // begin.
        Cloth("pants/26-thigh", edge: 0, pieces: [
            Thigh(10, 10.6) with { Ink = ["-3,4,0 -3.6,20,.5 -3.6,37,0", "3,4,0 3.6,20,.5 3.6,37,0"] },
        ]);
        Cloth("pants/26-foot", [
            new("0,-10.5 10.5,0 12,20 13.4,40! 0,42.6 -13.4,40! -12,20 -10.5,0",
                Ink: ["-3.6,7,0 -4.4,20,.5 -5.4,42,.5", "3.6,7,0 4.4,20,.5 5.4,42,.5"]),
        ]);
    }

    /// <summary>A skirt to the knee, buttoned down the front.</summary>
    void KneeSkirt() => Cloth("pants/39-body", [
        Skirt(25, 34, 3, dip: 1.2, waist: 13.4, top: -14), .. Buttons(-1, -3, 8, 5, c3, 1.5), narrowBand with { On = c3 },
    ]);

    /// <summary>
    /// A lower leg that starts at 7.3, so it suits thighs whose knee is near that width.
    /// </summary>
    const string straightLeg = "0,-7.3 7.3,0 7.4,12 6.8,24 6.2,38! 0,39.6 -6.2,38! -6.8,24 -7.4,12 -7.3,0";
    /// <summary>
    /// A lower leg that starts at 6.1, for stockings and tights; the thigh above should have a knee
    /// of about 6 to 6.2.
    /// </summary>
    const string stocking = "0,-6.1 6.1,0 6.3,8 6,16 4.7,29 4.4,46! -4.6,46! -5.3,29 -6.3,16 -6.2,8 -6.1,0";

    /// <summary>
    /// Gives a symmetrical outline from half widths. With hip 8.8 and knee 7.4 it is 8.8 wide at y
    /// 0, 9 at 10, 8.1 at 24, the mean of both, and 7.4 from the knee at 38 down to 50. The stretch
    /// below 38 leaves Upper and Ending cloth from which to form the joint.
    /// </summary>
    static string LegShape(double hip, double knee) =>
        $"0,{-hip} {-hip},0 {-hip - 0.2},10 {-(hip + knee) / 2},24 {-knee},38 {-knee},50! {knee},50! {knee},38 "
        + $"{(hip + knee) / 2},24 {hip + 0.2},10 {hip},0";

    /// <summary>The upper half of a trouser leg.</summary>
    static Piece Thigh(double hip, double knee) =>
        Upper(LegShape(hip, knee), 38, [(0, knee)], (2.6, 0), [$"{knee + 0.4},30,0 3.4,32,.45 .4,31.2,0"]);

    /// <summary>Plain close-fitting legs down to the ankle.</summary>
    void Legs(int frame, double hip, double knee, double ankle)
    {
        // Draws no body picture, so the caller has to add Hips with a fitting width, as Leggings
        // does with 8.2 for a hip of 8.
        Cloth($"pants/{frame}-thigh", edge: 0, pieces: [Thigh(hip, knee)]);
        // With knee 6.2 and ankle 5.4, the right edge goes from 6.2 to 6.4 at y 8, 5.8 at 20 and
        // 4.8 at 40. The left edge puts a minus sign before the computed number, so that number
        // must not be negative: ankle has to be at least 0.6.
        Cloth($"pants/{frame}-foot", [
            new($"0,{-knee} {knee},0 {knee + 0.2},8 {knee - 0.4},20 {ankle - 0.6},40! -{ankle - 0.6},40! -{knee - 0.2},20 "
                + $"-{knee + 0.2},8 -{knee},0",
                Ink: ["-5.4,4,0 -2.6,6.2,.45 .6,5.2,0"]),
        ]);
    }

    /// <summary>A tear that shows what lies below, with loose threads.</summary>
    static Piece[] Tear(double x, double y) =>
    [
        new(Shape($"{x - 4},{y}! {x},{y - 1.8} {x + 4},{y + 0.4}! {x + 0.6},{y + 2.6}"), white,
            [$"{x - 2},{y - 1},.25 {x - 1.6},{y + 2},.25", $"{x + 1},{y - 1},.25 {x + 1.2},{y + 2},.25"], Piece.None, Piece.None,
            Line: 0.5),
    ];

    /// <summary>Trousers whose legs are so wide at the hips; a skirt has no such width.</summary>
    sealed record Legwear(double? Hip, Piece[] Waist, Piece[]? Thigh = null, Piece[]? Shin = null);

    /// <summary>
    /// With a Hip, Waist holds only what lies on top of the cloth that Hips draws; without one,
    /// Waist must be the whole body picture, as for a skirt. A null Thigh or Shin means that no
    /// such picture is made.
    /// </summary>
    void Sew(int frame, Legwear legwear)
    {
        if (legwear.Hip is { } hip) Hips(frame, hip, legwear.Waist);
        else Cloth($"pants/{frame}-body", legwear.Waist);
        if (legwear.Thigh != null) Cloth($"pants/{frame}-thigh", legwear.Thigh, open: Below(34));
        if (legwear.Shin != null) Cloth($"pants/{frame}-foot", legwear.Shin);
    }
}

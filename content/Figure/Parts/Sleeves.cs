/*
 * Draws sleeves in up to two parts, a shoulder key on the grid of the upper arm and a hand key on
 * that of the forearm. Describe runs Originals for sleeves 1 to 31, then sews those of
 * FancySleeves.All from 32 on. Long outlines for the upper arm run on to y 36, but Upper is told
 * to end them at the joint at 24, and the forearm starts with a rounded cap of about the same
 * width, so the elbow closes. Short sleeves have no hand part. Long, plainSleeve and plainForearm
 * serve the sleeves that differ only in trimmings.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Sleeves, on the grids of upper arm and forearm.</summary>
sealed partial class Sleeves : Category
{
    public override void Describe()
    {
        Originals();
        // The entries of All are functions, called one at a time here, unlike the finished pieces
        // that Shoes takes from its list. Numbers 1 to 31 belong to the methods in Originals, so
        // the range has to start after them.
        foreach (var (frame, sleeve) in Numbered("32-67", FancySleeves.All)) Sew(frame, sleeve());
    }

    /// <summary>
    /// Listed in the order of their frame numbers, which each method writes into its own keys.
    /// </summary>
    void Originals() => AddAll(
        ShortSleeve, PuffedSleeve, SoftSleeve, TailoredSleeve, BellSleeve, LooseSleeve, StripedSleeve, FrillSleeve, DetachedSleeve,
        PlatedSleeve, MuttonSleeve, RolledSleeve, GauzeSleeve, TrackSleeve, HangingSleeve, RibbonSleeve, FurCuffSleeve,
        DoublePuffSleeve, ScarfSleeve, FeatherSleeve, BandedSleeve, ShirtSleeve, RingedSleeve, FrilledPuffSleeve, FlaredSleeve,
        LayeredSleeve, EpauletteSleeve, CardiganSleeve, PatchedSleeve, BuckledSleeve, JacketSleeve);

    /// <summary>
    /// With no hand part, the forearm gets nothing from this sleeve. The ink line runs about 2.5
    /// above the hem and bends with it.
    /// </summary>
    void ShortSleeve() => Cloth("sleeves/1-shoulder", [
        new("-4.6,-5 -6.4,0 -6.6,8 -6.4,13! 0,14.8 6.4,13! 6.6,8 6.6,0 4.8,-5 0,-6.6", Ink: ["-6,10.6,.4 0,12.2,.4 6,10.6,.4"],
            Side: (2.6, 0)),
    ]);

    /// <summary>
    /// The cuff comes first and reaches y 15.4, while the puff over it ends at 12.4, so only the
    /// cuff's lower 3 units show. The folds start thick at the two gathered edges and fade to 0
    /// towards the middle.
    /// </summary>
    void PuffedSleeve() => Cloth("sleeves/2-shoulder", [
        new(On: c3, Fill: "-5.4,9.6! -5.2,14.2! 0,15.4 5.2,14.2! 5.4,9.6! 0,9"),
        new("-4.4,-5.6 -8,-.4 -8,7 -5.4,11.4! 0,12.4 5.4,11.4! 8.2,7 8.2,-.8 4.8,-5.8 0,-7",
            Ink: ["-3,11.8,.5 -4,8.4,.4 -3.6,5.6,0", ".4,12,.5 0,8.4,.4 .6,5,0", "3.4,11.6,.5 4.6,8.4,.4 4.4,6,0",
                "-1.8,-6.6,.4 -2.2,-3.6,0", "2,-6.6,.4 2.6,-4,0"]),
    ]);

    /// <summary>Long and soft, knitted cuffs.</summary>
    void SoftSleeve()
    {
        // The 6.5 given for the joint fits the outline's half width of 6.4 at y 24. Across the
        // sleeves these two numbers stay within 0.1 of each other; widening the outline there
        // means changing both.
        Cloth("sleeves/3-shoulder", edge: 0, pieces: [
            Upper("0,-6.8 -4.8,-5.2 -6.8,1 -6.9,12 -6.4,24 -6.4,36! 6.4,36! 6.4,24 7,12 7,1 5,-5.2", 24, [(0, 6.5)], side: (2.8, 0),
                ink: ["6.6,17,0 3,19,.45 .4,18.2,0"]),
        ]);
        // The knitted cuff lies under the sleeve: it reaches y 21.8 and the sleeve ends at 18, so
        // its ribs, drawn from 17 to 20.6, show mostly below the hem.
        Cloth("sleeves/3-hand", [
            new(On: c3, Fill: "-4.9,14! -4.6,20.4! 0,21.8 4.6,20.4! 4.9,14!",
                Ink: [.. new[] { -2.4, 0, 2.4 }.Select(x => Ribbon($"{x},17,.35 {x},20.6,.35"))]),
            new("0,-6.4 6.4,0 7,8 6.6,14 4.4,17.2! 0,18 -4.4,17.2! -6.8,14 -7,8 -6.4,0",
                Side: (2.6, 0), Ink: ["-3,17,.45 -3.8,13.6,0", "2.6,17,.45 3.4,13.4,0", "-6,4.6,0 -2.6,6.2,.4 0,5.4,0"]),
        ]);
    }

    /// <summary>Tailored, a turned cuff with a button.</summary>
    void TailoredSleeve()
    {
        Cloth("sleeves/4-shoulder", edge: 0, pieces: [
            Upper("0,-6.2 -4.4,-4.8 -5.8,1 -5.9,12 -5.2,24 -5.2,36! 5.2,36! 5.2,24 6,12 6,1 4.6,-4.8", 24, [(0, 5.3)], side: (2.4, 0),
                ink: ["5.4,18,0 2.4,19.8,.4 0,19,0"]),
        ]);
        // Here the cuff comes after the sleeve, as it is turned back over it, and hides the
        // sleeve's end at y 19.
        Cloth("sleeves/4-hand", [
            new("0,-5.2 5.2,0 5.6,8 5,18! 0,19 -5,18! -5.6,8 -5.2,0", Side: (2.4, 0), Ink: ["-5,4,0 -2,5.6,.4 .4,4.8,0"]),
            new(On: c3, Fill: "-5.8,13! -5.4,20! 0,21.4 5.4,20! 5.8,13! 0,14.4", Side: (1.8, 0)),
            new(On: gold, Fill: Ellipse(-3, 17.6, 1.1), Line: 0.45, Side: None),
        ]);
    }

    /// <summary>Wide: the lower half hangs like a bell.</summary>
    void BellSleeve()
    {
        Cloth("sleeves/5-shoulder", edge: 0, pieces: [
            Upper("0,-6.4 -4.6,-5 -6.2,1 -6.6,12 -6.8,24 -6.8,36! 6.8,36! 6.8,24 6.8,12 6.4,1 4.8,-5", 24, [(0, 6.9)], side: (2.6, 0)),
        ]);
        // The dark piece is the inside of the bell, seen below the hem because it hangs to y 22.4
        // while the hem's middle is at 17. The hand is cut out of it at 0.92 of its width, so the
        // dark reaches slightly under the hand's edges.
        Cloth("sleeves/5-hand", [
            // the hand lies below the sleeve, and comes out in front of its far edge
            new(On: dark, Fill: Cut(Shape("-10,17! 0,15 11,18.6! 0,22.4"), Sized(Join(Body.Wrist, Body.Hand(1)), 0.92, 1)), Side: None),
            new("0,-6.8 6.8,0 9.4,9 12.4,19! 0,17 -11.6,18! -9,9 -6.8,0", Side: (3, 0), Ink: ["4,17.2,.45 4.4,12,0"]),
            new(On: c3, Fill: "-11,14.6! -11.8,18.6! 0,17.6 12.6,19.4! 11.2,15.2! 0,13.4", Side: (2, 0), Drop: None),
        ]);
    }

    void LooseSleeve() => Cloth("sleeves/6-shoulder", [new("-4.4,-5.4 -7,0 -8.6,8 -9.4,14.6! 0,16.4 9,14! 8.4,7 7.4,0 4.8,-5.4 0,-6.8",
        Ink: ["-8.6,12,.4 0,13.8,.4 8.4,11.6,.4"])]);

    void StripedSleeve()
    {
        // the stripes leave the line free, which ends at the joint
        var sleeve = Shape(plainSleeve);
        // Rim takes a border of 1.3 off the striped area, which is what leaves the line free.
        // Ending gets the same 24 and 5.9 as Upper, so stripes and sleeve stop at the same joint.
        Cloth("sleeves/7-shoulder", edge: 0, pieces: [
            Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0)), Stripes(Cut(Ending(sleeve, 24, (0, 5.9)), Rim(sleeve, 1.3)), 2, 8, 1.9, 3, 1),
        ]);
        // The stripe numbers repeat those of the upper arm, so both parts carry the same pattern.
        Cloth("sleeves/7-hand", [new(plainForearm, Ink: ["-5.4,4,0 -2,5.6,.4 .4,4.8,0"]), Stripes(Shape(plainForearm), 2, 8, 1.9, 3, 1)]);
    }

    void FrillSleeve() => Cloth("sleeves/8-shoulder", [
        new("-4.6,-6 -9,-1 -10.6,6! -6,5 -3.4,9! 0,6.6 3.4,9.4! 6,5 10.6,6.4! 9,-1.4 5,-6 0,-7",
            Ink: ["-3.4,8.6,.5 -2.6,2,0", "3.4,9,.5 2.6,2,0"]),
    ]);

    /// <summary>Apart from the shirt: bare shoulders.</summary>
    void DetachedSleeve()
    {
        // The outline starts at y 9 rather than above the shoulder, which leaves the skin bare.
        // The band from 7.4 to 13.8 covers that open upper edge and so comes second.
        Cloth("sleeves/9-shoulder", edge: 0, pieces: [
            Upper("-6.4,9! -7,16 -6.8,24 -6.8,36! 6.8,36! 6.8,24 7,16 6.4,9! 0,10.6", 24, [(0, 6.7)], (2.6, 0)),
            new("-6.8,7.4! -6.6,12! 0,13.8 6.6,12! 6.8,7.4! 0,9", c3, Side: (1.8, 0)),
        ]);
        Cloth("sleeves/9-hand", [
            new("0,-6.6 6.6,0 8.8,9 11,18! 4,16.6 0,18.6! -4,16.6 -10.4,17.6! -8.6,9 -6.6,0", Side: (3, 0), Ink: ["0,18,.5 0,10,0"]),
            new(Ribbon("-8.6,11,1 0,12.6,1 9,11.4,1", true), c3, Line: 0.4, Side: None),
        ]);
    }

    void PlatedSleeve()
    {
        // The plates are listed from the lowest up, each over the top of the one below: the lowest
        // spans y 5 to 14, the next 0 to 9.4, and the shoulder cap ends at 4.2. Reversing them
        // would make them overlap upwards.
        Cloth("sleeves/10-shoulder", [
            new("-4.4,2! -4.8,14 -4.2,23! 4.2,23! 4.8,14 4.4,2!", c3, Side: (2, 0)),
            new("-6.4,5! -6.2,12! 0,14 6.4,11.6! 6.6,5! 0,7", Side: (2, 0)),
            new("-7.6,0! -7.2,7! 0,9.4 7.4,6.6! 7.8,0! 0,2.4", Side: (2, 0)),
            new("-5.4,-5.4 -8,-2 -8.6,1.6! 0,4.2 8.8,1.2! 8.2,-2.2 5.6,-5.6 0,-6.6", Side: (3, 1), Shine: ["-6.6,-1,0 -5,-3.2,.7 -2,-4.6,0"]),
            new(Ribbon("-8.4,1.4,.9 0,4,.9 8.6,1,.9", true), c3, Line: 0.4, Side: None),
        ]);
        Cloth("sleeves/10-hand", [
            new("-5.6,3! -6.4,10 -4.8,18.6! 0,20 4.8,18.6! 6.4,10 5.6,3! 0,1", Side: (2.6, 0), Ink: ["0,3,.5 0,18,.4"],
                Shine: ["-4.4,6,0 -4.4,10,.9 -3.4,15,0"]),
            new(Ribbon("-5.8,4,1.1 0,2.6,1.1 5.8,4,1.1", true), c3, Line: 0.5, Side: None),
        ]);
    }

    /// <summary>Full above, tight below.</summary>
    void MuttonSleeve()
    {
        // The outline is 11 wide to either side at y 0 and narrows to 5.6 at the joint, where the
        // forearm's cap of 5.5 takes over.
        Cloth("sleeves/11-shoulder", edge: 0, pieces: [
            Upper("0,-8 -7,-6.4 -11,0 -10.6,9 -6.4,17 -5.6,24 -5.6,36! 5.6,36! 5.6,24 6.4,17 10.8,9 11,0 7,-6.4", 24, [(0, 5.6)], (3.4, 0),
                ["-3.4,16,.5 -5,8,.4 -4,2,0", "3.6,16,.5 5.4,8,.4 4.4,2,0"]),
        ]);
        Cloth("sleeves/11-hand", [
            new("0,-5.5 5.5,0 5.4,8 4.4,18! 0,19.4 -4.4,18! -5.4,8 -5.5,0"),
            new("-5.6,14.6! -6.6,20! -3,18.6 0,21! 3,18.6 6.6,20! 5.6,14.6! 0,16", c3, Side: (1.4, 0)),
        ]);
    }

    /// <summary>Rolled up to the elbow.</summary>
    void RolledSleeve() => Cloth("sleeves/12-shoulder", [
        new("-4.6,-5.2 -6.4,1 -6.2,12 -5.8,21! 5.8,21! 6.2,12 6.4,1 4.8,-5.2 0,-6.6", Ink: ["6,12,0 2.6,14,.45 .4,13,0"]),
        new("-6.8,16! -6.6,22.6! 0,24.2 6.6,22.6! 6.8,16! 0,17.6", c3, ["-6.6,19.4,.4 0,21,.4 6.6,19.4,.4"]),
    ]);

    void GauzeSleeve()
    {
        // Upper arm and forearm differ only in key, body and outline. The three variables are new
        // for each round of the loop, so each function given to Add keeps its own set even if it
        // runs after the loop has ended.
        foreach (var (limb, body, shape) in new[]
        {
            ("shoulder", Physique.UpperArm, "-4.6,-5.4 -6.8,1 -7.2,12 -6.6,24! 6.6,24! 7.2,12 7,1 4.8,-5.4 0,-6.8"),
            ("hand", Physique.Forearm, "0,-6.6 6.6,0 7.6,9 7,16 4.8,18.6! 0,19.6 -4.8,18.6! -7,16 -7.6,9 -6.6,0"),
        })
            Add($"sleeves/13-{limb}", () =>
            {
                var gauze = body.Fill(Shape(shape));
                // Twelve dots in four rows of three, with whole-number division giving the row.
                // Odd rows shift by 2: for i = 4, column 1 of row 1, x is 2 times body.At(0) and y
                // is 7.
                var dots = Enumerable.Range(0, 12).Select(i => Ellipse((i % 3 * 4.4 - 4.4 + i / 3 % 2 * 2) * body.At(0), i / 3 * 6 + 1, 0.9));
                // The fabric at half strength goes down first, then the dots, each trimmed by Meet
                // so that none spills over the edge, and the contour last.
                return
                [
                    new("c1", gauze, alpha: 0.5), new("dots", dots.Select(dot => Meet(dot, gauze)), "#ffffff", 0.7),
                    new("gchContour", Rim(gauze, 1), alpha: 0.6),
                ];
            });
    }

    /// <summary>With a stripe from shoulder to cuff.</summary>
    void TrackSleeve()
    {
        // The stripe is a box 4 wide, deliberately longer than the arm, trimmed by Meet to the
        // sleeve. It is cut with the same Ending as the sleeve, so it does not run on past the
        // joint.
        Cloth("sleeves/14-shoulder", open: Below(20), pieces: [
            Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0)),
            new Piece(Meet(Ending(Shape(plainSleeve), 24, (0, 5.9)), Box(-2, -10, 4, 50)), c3).Flat,
        ]);
        Cloth("sleeves/14-hand", [
            new(plainForearm), new Piece(Meet(Shape(plainForearm), Box(-2, -10, 4, 40)), c3).Flat,
            new("-5.2,14.6! -4.8,20! 0,21.4 4.8,20! 5.2,14.6! 0,16", c3, Side: (1.6, 0)),
        ]);
    }

    void HangingSleeve()
    {
        // The outline widens to 7 at the joint, which the 7.1 follows and the forearm's cap of 7
        // picks up.
        Cloth("sleeves/15-shoulder", edge: 0, pieces: [Upper("0,-6.4 -4.6,-5 -6.2,1 -6.6,12 -7,24 -7,36! 7,36! 7,24 6.8,12 6.4,1 4.8,-5",
            24, [(0, 7.1)], (2.6, 0))]);
        // The border's lower edge repeats the five points of the sleeve's hem in reverse order,
        // from -15.6,29.6 to 17.4,30, so the two coincide. Move a hem point in both.
        Cloth("sleeves/15-hand", [
            new("0,-7 7,0 11,9 14.4,18 17.4,30! 10,27.4 1,26.4 -8,27 -15.6,29.6! -12.6,18 -10,9 -7,0", Side: (4, 0),
                Ink: ["4,26.4,.5 3.4,15,0"]),
            new("-14.6,24.6! -15.6,29.6! -8,27 1,26.4 10,27.4 17.4,30! 16.4,25! 9,22.6 1,21.8 -7,22.4", c3, Side: (3, 0), Drop: None),
        ]);
    }

    /// <summary>
    /// The bow is centred at y 13, over the gathered hem where the two folds start.
    /// </summary>
    void RibbonSleeve() => Cloth("sleeves/16-shoulder", [
        new("-4.6,-5.6 -8,0 -8.4,9 -5.4,14! 0,15 5.4,14! 8.6,9 8.2,0 4.8,-5.8 0,-7", Ink: ["-2.4,14,.5 -3.4,8,0", "2.8,14,.5 4,8,0"]),
        .. Bow(0, 13, 0.42, 0, c3),
    ]);

    void FurCuffSleeve()
    {
        Cloth("sleeves/17-shoulder", edge: 0, pieces: [Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0))]);
        // The circles of the fur reach from y 11.4 to 22.4 and thus cover the forearm's end at 19
        // on every side.
        Cloth("sleeves/17-hand", [
            new(plainForearm),
            new(Cloud((-5, 17, 3.6), (-1.6, 18.6, 3.8), (2.4, 18.4, 3.8), (5.4, 16.6, 3.4), (0, 15.4, 4)), c3, Side: (1.6, 1.4)),
        ]);
    }

    /// <summary>Two puffs, one above the other.</summary>
    void DoublePuffSleeve()
    {
        // The outline pinches to about 5.5 at y 11 between the two puffs, and the band hides that
        // nip. The second puff is still 8 wide at the joint.
        Cloth("sleeves/18-shoulder", edge: 0, pieces: [
            Upper("0,-7 -5,-5.6 -9,0 -8.6,7 -5.4,11 -8.4,16 -8,24 -8,36! 8,36! 8,24 8.6,16 5.6,11 8.8,7 9,0 5,-5.6", 24, [(0, 8)], (3, 0)),
            new("-5.8,9! -5.6,12.6! 0,14 5.6,12.6! 5.8,9! 0,10.4", c3, Side: (1.4, 0)),
        ]);
        // The lower puff goes on across the elbow: the cap starts at 7.8, close to the 8 above,
        // and closes at y 12 with a band over its end.
        Cloth("sleeves/18-hand", [
            new("0,-7.8 7.8,0 7.4,7 4.6,11! 0,12 -4.6,11! -7.4,7 -7.8,0", Ink: ["-2.4,11,.5 -3.4,6,0", "2.4,11,.5 3.4,6,0"]),
            new("-5.2,9! -5,13! 0,14.4 5,13! 5.2,9! 0,10.4", c3, Side: (1.4, 0)),
        ]);
    }

    /// <summary>Tied with a scarf round one arm.</summary>
    void ScarfSleeve() => Cloth("sleeves/19-shoulder", [
        new("7,9! 12,14 13,22! 9,20 6,13!", c3, Side: (1, 0)),
        new("-5.8,5! -5.6,11.6! 0,13 5.6,11.6! 5.8,5! 0,6.6", Ink: ["-5.4,8,.4 0,9.6,.4 5.4,8,.4"]),
        new(Ellipse(6, 9, 2.6), Side: (0.8, 0.4)),
    ]);

    /// <summary>
    /// Each x gives one feather that spreads from the shoulder and tapers to a point. The first,
    /// with x -8 and i 0, runs from -3.2,-4 through -8,6 to -10.4,16; later ones end one unit
    /// higher each. The first two are c3 and lie behind the two in c1.
    /// </summary>
    void FeatherSleeve() => Cloth("sleeves/20-shoulder", [
        .. new[] { -8, 9, -3, 4 }.Select((x, i) => new Piece(Ribbon($"{x * 0.4},-4,2.6 {x},6,3.4 {x * 1.3},{16 - i},0", true),
            i < 2 ? c3 : c1, [$"{x * 0.5},-2,.4 {x * 1.1},10,0"], (1, 0))),
    ]);

    /// <summary>Long, with a band at the wrist.</summary>
    void BandedSleeve() => Long(21, Strap(5.2, 17.4, width: 2));

    /// <summary>A shirt's, with a white cuff.</summary>
    void ShirtSleeve() =>
        Long(22, new("-5.6,13.4! -5.2,20! 0,21.4 5.2,20! 5.6,13.4! 0,14.8", white, Side: (1.6, 0)), Bead(-2.4, 17.6, 1.1, c3));

    /// <summary>Short, with a ring at the hem.</summary>
    void RingedSleeve() =>
        Cloth("sleeves/23-shoulder", [new("-4.6,-5 -6.6,0 -7,8 -7,14! 0,15.8 7,14! 7,8 6.8,0 4.8,-5 0,-6.6"), Strap(7, 13)]);

    /// <summary>
    /// The frill comes first so that the puff covers its straight upper edge at y 9 and only the
    /// points below show.
    /// </summary>
    void FrilledPuffSleeve() => Cloth("sleeves/24-shoulder", [
        new("-5.4,9! -8,16! -4,15 -2,17.6! 0,15.6 2,17.6! 4,15 8,16! 5.4,9!", c3, Side: (1.2, 0)),
        new("-4.4,-5.8 -8.6,-.4 -8.4,7 -5.4,11.4! 0,12.4 5.4,11.4! 8.6,7 8.8,-.8 4.8,-6 0,-7.2",
            Ink: ["-2.4,12,.5 -3.4,6,0", "2.4,12,.5 3.6,6,0"]),
    ]);

    /// <summary>Flared, with a broad border.</summary>
    void FlaredSleeve()
    {
        Cloth("sleeves/25-shoulder", edge: 0, pieces: [Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0))]);
        // The border reaches 0.4 below the sleeve's hem, at y 20.4 against 20 at the sides, so no
        // strip of the sleeve shows beneath it.
        Cloth("sleeves/25-hand", [
            new("0,-5.8 5.8,0 8,9 11.4,20! 0,21.6 -11,20! -7.8,9 -5.8,0", Side: (3, 0)),
            new("-9.4,14.6! -11.2,20.4! 0,22 11.6,20.4! 9.8,14.6! 0,16.2", c3, Drop: None),
        ]);
    }

    /// <summary>A short one over a long one.</summary>
    void LayeredSleeve()
    {
        // The long sleeve in c3 goes underneath and runs on over the forearm; the short one ends
        // at y 16 and, as edge is 0 here, brings its own Line.
        Cloth("sleeves/26-shoulder", edge: 0, pieces: [
            Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0), on: c3),
            new("-4.6,-5.4 -7,0 -7.8,8 -8,14! 0,16 8,14! 7.8,8 7.2,0 4.8,-5.4 0,-6.8", Line: 1.2),
        ]);
        Cloth("sleeves/26-hand", [new(plainForearm, c3)]);
    }

    void EpauletteSleeve()
    {
        // The four fringe lines end at y 5, just inside the gold piece, whose lower edge lies
        // between 4 and 5.6.
        Cloth("sleeves/27-shoulder", edge: 0, pieces: [
            Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0)),
            new("-7,-3 0,-7.6 7.4,-3 7.8,4! 0,5.6 -7.4,4!", gold,
                [.. new[] { -4.6, -1.6, 1.6, 4.6 }.Select(x => (Line)$"{x},0,.3 {x},5,.35")], (1.4, 0)),
        ]);
        Cloth("sleeves/27-hand", [new(plainForearm), Strap(5.6, 16.6, width: 2.6), Strap(5.7, 12.6, gold, 0.8)]);
    }

    /// <summary>A cardigan's, baggy at the wrist.</summary>
    void CardiganSleeve()
    {
        Cloth("sleeves/28-shoulder", edge: 0, pieces: [Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0))]);
        // The band is listed first so that the loose fabric sags over it: the sleeve is 8 wide at
        // y 15 but drawn in to 4.6 at 19, close to the band's 4.8.
        Cloth("sleeves/28-hand", [
            Strap(4.8, 20, width: 2.4), new("0,-5.8 5.8,0 8,9 8,15 4.6,19! 0,20 -4.6,19! -7.8,15 -7.8,9 -5.8,0",
                Ink: ["-2.4,19,.45 -3.6,12,0", "2.4,19,.45 3.6,12,0"]),
        ]);
    }

    /// <summary>
    /// The patch goes to Long as an extra and so lies on the forearm, from y 2.4 to 11.6, not on
    /// the upper arm.
    /// </summary>
    void PatchedSleeve() => Long(29, new Piece(Ellipse(1.4, 7, 3.2, 4.6), c3, Side: None, Line: 0.6));

    /// <summary>
    /// Each bead sits 1.4 below the y of its strap, at 9.4 for 8 and 16.4 for 15, and follows the
    /// straps so as to lie on them.
    /// </summary>
    void BuckledSleeve() => Long(30, Strap(5.9, 8), Strap(5.4, 15), Bead(-2, 9.4, 1.1), Bead(-2, 16.4, 1.1));

    /// <summary>A jacket's, with two white rings.</summary>
    void JacketSleeve()
    {
        // Both rings lie well above y 18, where the opened region at the lower end of the sleeve
        // begins.
        Cloth("sleeves/31-shoulder", open: Below(18), pieces: [
            Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0)), Strap(5.4, 7, white, 1.2).Flat, Strap(5.3, 11.6, white, 1.2).Flat,
        ]);
        Cloth("sleeves/31-hand", [new(plainForearm, Ink: ["-5.4,4,0 -2,5.6,.4 .4,4.8,0"]), Strap(5.2, 16.6, width: 2)]);
    }

    /// <summary>A plain long sleeve, and what lies on its forearm.</summary>
    void Long(int frame, params Piece[] more)
    {
        // The upper arm is the same for each sleeve made through Long; what the caller adds does
        // not reach it.
        Cloth($"sleeves/{frame}-shoulder", edge: 0, pieces: [Upper(plainSleeve, 24, [(0, 5.9)], (2.6, 0))]);
        // The extras come after the forearm, in the order given, so they lie on top of it. With
        // none given, a plain long sleeve results.
        Cloth($"sleeves/{frame}-hand", [new(plainForearm, Ink: ["-5.4,4,0 -2,5.6,.4 .4,4.8,0"]), .. more]);
    }

    /// <summary>
    /// Runs on to y 36, past the joint at 24, where it is 5.8 to either side; callers pass 5.9 for
    /// that place.
    /// </summary>
    const string plainSleeve = "0,-6.4 -4.6,-5 -6.2,1 -6.3,12 -5.8,24 -5.8,36! 5.8,36! 5.8,24 6.4,12 6.4,1 4.8,-5";
    /// <summary>
    /// The points 0,-5.8 and 5.8,0 and -5.8,0 form a cap round the grid's origin that matches the
    /// width of plainSleeve at the joint. Change one and the elbow no longer fits the other.
    /// </summary>
    const string plainForearm = "0,-5.8 5.8,0 6,8 5,18! 0,19 -5,18! -6,8 -5.8,0";
}

/*
 * Draws the costumes, each as a "-body" picture and a "-belt" picture that share one number and
 * meet at the waist near y -20. FancyDress lists the methods for Describe. Pieces are listed from
 * the undermost to the topmost, so under-layers come first and collars, bows and belts last, where
 * they hide the edges of what lies below. Only the spacesuit ends in the plain Hem; the others
 * build skirts, plates or panels of their own. Several share the static sash, so a change to it
 * reaches the dresses too.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What wizards, knights, dancers and heroes wear.</summary>
sealed partial class Shirts
{
    void FancyDress() => AddAll(
        WizardRobe, Breastplate, ParadeJacket, Tutu, Cheerleader, HeroSuit, NightWrap, PetalDress, Spacesuit, PumpkinDress);

    void WizardRobe()
    {
        // The star sits at y -41, halfway between the inner edge of the collar at -46 and its tip
        // at -36.
        Cloth("shirt/17-body", [
            new(loose, Side: (4, 0), Ink: waist),
            new("-8,-64! -16,-58 -15,-50 -6,-44 -1,-36! 5,-44 13.6,-50 14.4,-58 6.4,-64! 4,-54 -1,-46! -6,-54", c3, Side: (1.8, 0.4)),
            new(Star(-1, -41, 3.6), gold, Line: 0.5, Side: None),
        ]);
        // The border is the same skirt built again and trimmed by Meet to the box that starts at y
        // 60, so it follows the sides and the hem exactly. Width, length, folds, dip and waist
        // must stay equal in both calls, and a new length needs a new height for the box as well.
        Cloth("shirt/17-belt", open: Above(-16), pieces: [
            Skirt(27, 66, 3, dip: 1.4, waist: 14, side: 6),
            new Piece(Meet(Skirt(27, 66, 3, dip: 1.4, waist: 14).Fill.Path, Box(-40, 60, 80, 20)), c3).Flat,
            new(Star(-8, 34, 4), gold, Line: 0.5, Side: None, Drop: None), new(Star(9, 18, 3), gold, Line: 0.5, Side: None, Drop: None),
            new(Star(12, 46, 3.4), gold, Line: 0.5, Side: None, Drop: None),
            new(Ribbon("-14,-16,2 0,-13,2 13.6,-16,2", true), c3, Side: (1, 0)),
            new("-3,-13! -5,2 -6,12! -2.4,11 -1,-12!", c3, Side: (0.8, 0)),
        ]);
    }

    void Breastplate()
    {
        // The snug layer stays in sight at the neck, at the sides and below the plate, which ends
        // at y -20.6 in the middle.
        Cloth("shirt/18-body", [
            new(snug, c3, waist, (4, 0)),
            new("-13,-58! -17,-48 -15,-36 -11,-24 -.8,-20.6! 9.6,-24 13.6,-36 15.6,-48 11.6,-58! 5,-52 -.8,-50 -6.6,-52", Side: (5, 1),
                Ink: ["-.8,-49,.5 -.8,-22,.5", "-13,-38,0 -7,-31,.6 -.8,-31,.4 5.4,-31,.6 11.6,-38,0"],
                Shine: ["-12.4,-50,0 -12,-42,1.2 -9,-34,0"]),
            new("-.8,-46! 2.4,-42! -.8,-37! -4,-42!", gold, Line: 0.6, Side: (0.8, 0.4)),
            new("-8,-64! -11,-57.6! -.8,-51.6 9.4,-57.6! 6.6,-64! -.8,-58", c3, Side: (1.4, 0.4)),
        ]);
        // The order of the numbers is the order of the layers: the outer plates first, then the
        // inner ones, and the middle one on top. Each plate leans outwards and its tip rises with
        // its distance from the middle. For x 0 the tip is at y 15, for -17 at 11.6. At y 8 a
        // plate is 12.8 wide, so neighbours overlap. The belt comes later and covers the upper
        // ends at -16.
        Cloth("shirt/18-belt", edge: 0, pieces: [
            .. new[] { -17, 17, -9, 9, 0 }
                .Select((x, i) => new Piece(
                    $"{x * 0.62 - 5},-16! {x - 6.4},8! {x},{15 - Math.Abs(x) * 0.2}! {x + 6.4},8! {x * 0.62 + 5},-16!",
                    Side: (2, 0), Ink: [$"{x * 0.7 - 4},-4,.4 {x * 0.8 + 5},-4,.4"])),
            new("-14,-20! -14.8,-13! 0,-10.6 14.2,-13! 13,-20! 0,-17.6", c3, Side: (2.4, 0)),
            new(Ellipse(0, -14.6, 3), gold, Line: 0.6, Side: (0.8, 0.6)),
        ]);
    }

    void ParadeJacket()
    {
        // Every row gives a braid and then its button, so the button lies on the braid. The braids
        // get shorter by 0.8 at both ends from row to row, as the waist narrows: the first runs
        // from x -11 to 9.4, the fourth from -8.6 to 7. All keep their middle at -0.8, where they
        // sag by 1, and the button is set 1 lower to match.
        Cloth("shirt/30-body", [
            new(snug, Side: (4, 0), Ink: ["-.8,-56,.5 -.8,4,.5"]),
            .. new[] { -48, -40, -32, -24 }
                .SelectMany((y, i) => new[] { new Piece(Ribbon($"{-11 + i * 0.8},{y},1 -1,{y + 1},1 {9.4 - i * 0.8},{y},1"), gold,
                    Line: 0.4, Side: None),
                    new Piece(Ellipse(-0.8, y + 1, 1.7), gold, Line: 0.5, Side: None) }),
            new("-7.6,-66! -9.6,-58! -.8,-54 8.4,-58! 6.6,-66! -.8,-62", c3, Side: (1.4, 0)),
            new("-19.6,-55 -13,-60 -8.6,-57 -12,-52 -18.6,-50", gold, Side: (1, 1), Line: 0.7),
            new("18.4,-55 12,-60 7.6,-57 11,-52 17.4,-50", gold, Side: (1.4, 1), Line: 0.7),
        ]);
        Cloth("shirt/30-belt", edge: 0, pieces: [
            Skirt(19, 8, 2, dip: 0.8), new(Ribbon("-13.6,-17,2.2 0,-14.4,2.2 13,-17,2.2", true), c3, Side: (1.4, 0)),
            .. Buttons(0, -14.6, 1, 1, r: 2.4),
        ]);
    }

    void Tutu()
    {
        Cloth("shirt/32-body", [
            new(snug + " -.8,-52", Side: (4, 0), Ink: waist[..2]), Cord("-11,-56,1.2 -.8,-49,1.2 9.4,-56,1.2", c3),
            .. Bow(-0.8, -47, 0.45, 0, c3),
        ]);
        // The lower layer has the length 16 and the upper one 6, so 10 units of the lower one stay
        // in sight. Both start at y -18, which the sash covers, and the sash must therefore stay
        // last.
        Cloth("shirt/32-belt", edge: 0, pieces: [Skirt(36, 16, 7, c3, 2.6, top: -18), Skirt(31, 6, 6, c1, 2.6, top: -18), sash]);
    }

    void Cheerleader()
    {
        // The second stripe is the first one moved down by 6. Its ends are drawn in from -15 and
        // 13.6 to -14 and 12.4, as the body gets narrower there; nothing trims the stripes, so
        // their ends have to stay inside the outline.
        Cloth("shirt/36-body", [
            new(snug + " -.8,-52!", Side: (4, 0)),
            new(Ribbon("-15,-44,1.6 -.8,-35,1.6! 13.6,-44,1.6", true), c3, Line: 0.5, Side: None),
            new(Ribbon("-14,-38,1.6 -.8,-29,1.6! 12.4,-38,1.6", true), white, Line: 0.5, Side: None),
        ]);
        Cloth("shirt/36-belt", edge: 0, pieces: [Skirt(26, 21, 6, c3, 1), Skirt(25, 16, 6, c1, 1), sash]);
    }

    void HeroSuit()
    {
        Cloth("shirt/38-body", [
            new(snug, Side: (4, 0), Ink: waist), new("-10.4,-50! -.8,-53 9,-50! 7.4,-41 -.8,-34! -8.8,-41", c3, Side: (1.4, 0.6)),
            new(Star(-0.8, -44.6, 5), gold, Line: 0.5, Side: None, Drop: None),
            new("-7,-63! -10,-56.4! -.8,-53.4 8.6,-56.4! 5.4,-63! -.8,-59", c3, Side: (1.4, 0)),
        ]);
        // The bead serves as the buckle and comes after the strap it lies on.
        Cloth("shirt/38-belt", edge: 0, pieces: [
            Skirt(19, 7, 2, dip: 0.8, waist: 11.2), Strap(14, -14.6, gold, 2.2), Bead(-0.4, -12.6, 4, c3),
        ]);
    }

    /// <summary>Wrapped for the night, over a mesh.</summary>
    void NightWrap()
    {
        // Each i gives two lines that cross at y -53; for 0 they run between x -6 and -1, for 3
        // between 6 and 11. The mesh is wider than the neck, and the wrap drawn over it leaves
        // just the opening free. From y -40 down the wrap repeats the points of snug, so a change
        // to snug must be made here as well, or the dark layer would show at the sides.
        Cloth("shirt/39-body", [
            new(snug + " -.8,-57!", dark,
                [.. Enumerable.Range(0, 4)
                    .SelectMany(i =>
                        new Line[] { $"{-6 + i * 4},-60,.3 {-1 + i * 4},-46,.3", $"{-1 + i * 4},-60,.3 {-6 + i * 4},-46,.3" })],
                None),
            new("-8,-62! -15.4,-57 -17.4,-50 -16.2,-40 -12.4,-28 -11.4,-20 -14.4,-8 -15,4! 15,4! 14,-8 10.6,-20 11.4,-28 14.6,-39 "
                + "16.6,-50 14,-57.4 6.4,-62! 4.4,-48 -2,-32! -5.4,-44",
                Side: (4, 0), Ink: ["4.4,-48,.5 0,-36,.5 -11,-21,.3", waist[2]]),
            new(Ribbon("-9,-61,1.4 -6,-45,1.4 -1.8,-33,1.4"), c3, Line: 0.4, Side: None),
            new(Ribbon("7.4,-61,1.4 4.6,-46,1.4 -3,-31,1.4 -11.6,-21,1.2"), c3, Line: 0.4, Side: None),
        ]);
        // The two panels overlap by 1.4 at y -12, cross near -5 and stand 5 apart at 19, which
        // gives the slit in front. Their upper edges have no line, since the sash lies over them.
        Cloth("shirt/39-belt", edge: 0, pieces: [
            new("-12.6,-16! -18.6,14! -3,19! -.6,-12!", Line: 1.2, Open: [Above(-12)], Side: (1.4, 0)),
            new("12,-16! 18.4,14! 2,19! -2,-12!", Line: 1.2, Open: [Above(-12)], Side: (4, 0)),
            new("-13.2,-23! -14,-11! 0,-8.6 13.6,-11! 12.4,-23! 0,-20.6", c3, ["-13.6,-17,.4 0,-14.6,.4 13,-17,.4"], (3, 0)),
            new(Ribbon("6,-12,2 10,2,2.6 8,16,2.6", true), c3, Side: (1, 0)),
            new(Ribbon("5,-12,2 3,2,2.4 -1,12,2.4", true), c3, Side: (1, 0)),
        ]);
    }

    /// <summary>A magician's dress of petals, with a jewel.</summary>
    void PetalDress()
    {
        // Bow and jewel share the point -0.8,-46; the jewel comes later and so covers the knot.
        Cloth("shirt/40-body", [
            new(snug + " -.8,-56", Side: (4, 0), Ink: waist[..2]), new("-6,-56! -7,-36 -.8,-17! 5.4,-36 4.6,-56!", white, Side: (1.4, 0)),
            .. Bow(-0.8, -46, 0.85, 0, c3), Badge(4, -0.8, -46, 3.4, gold),
        ]);
        // The outer petals come first and the inner ones lie over them. A petal's tip rises with
        // its distance from the middle: for x -24 it is at y 13, for 10 at 16.5. The upper ends
        // are pulled in to about a third of x, so that they fit under the sash.
        Cloth("shirt/40-belt", edge: 0, pieces: [
            Skirt(31, 25, 7, white, 2.4), Skirt(29, 19, 5, c3, 2.4),
            .. new[] { -24, 23, -11, 10 }
                .Select(x => new Piece(
                    $"{x * 0.36 - 4},-18! {x * 0.8 - 8},0 {x},{19 - Math.Abs(x) * 0.25}! {x * 0.8 + 8},0 {x * 0.36 + 4},-18!",
                    Side: (2, 0))),
            sash,
        ]);
    }

    void Spacesuit()
    {
        // The three lamps are separate calls with a count of 1, because each has its own colour
        // and they stand side by side, 5 apart, while one call would give a column. The screen
        // spans y -35 to -30.4, and its zigzag stays inside.
        Cloth("shirt/41-body", [
            new(loose, Side: (4, 0), Ink: ["-15.6,-20,0 -8,-17,.5 0,-16,.5 8,-17,.5 15,-20,0", waist[2]]),
            new("-9,-67! -12.4,-57 -1,-52 11,-57 7.6,-67! -1,-62", c3, ["-11.4,-60,.4 -1,-55.4,.4 10,-60,.4"], (2, 0.6)),
            new("-9.4,-45! 8,-45! 7.6,-27! -9,-27!", white, Side: (1.4, 0.6)), .. Buttons(-5.6, -40, 0, 1, c3, 2),
            .. Buttons(-0.6, -40, 0, 1, gold, 2),
            .. Buttons(4.4, -40, 0, 1, c1, 2),
            new(Box(-7, -35, 12.6, 4.6), c3, ["-4,-33,.4 -1,-34,.4 1,-31.6,.4 4,-33.4,.4"], None, Line: 0.5),
        ]);
        Hem(41, [new("-17.4,0! -17,7! 0,9.2 16.6,7! 17,0! 0,2.2", c3, Side: (3, 0)), new(Ellipse(0, 5, 3.4), white, Side: (0.8, 0.6))]);
    }

    /// <summary>Puffed up like a pumpkin.</summary>
    void PumpkinDress()
    {
        // The points stand 5.6 apart and are 5.2 wide, which leaves 0.4 between them and centres
        // the row on x -0.8.
        Cloth("shirt/45-body", [
            new(snug + " -.8,-54", Side: (4, 0), Ink: [waist[2]]),
            .. new[] { -9.2, -3.6, 2, 7.6 }
                .Select(x => new Piece(Shape($"{x - 2.6},-57! {x + 2.6},-57! {x + 0.4},-47!"), c3, Line: 0.6, Side: None)),
        ]);
        // The skirt swells to 36 at y 6 and is drawn in to 14 at 27; the inked ribs bulge in the
        // same way, so they have to follow a change of the outline. The points fan out with it, as
        // each tip lies at 1.3 times its x: the one at 10 ends at 13. The sash comes last and
        // hides the upper edges at -19.
        Cloth("shirt/45-belt", edge: 0, pieces: [
            new("-12.4,-19! -30,-12 -36,6 -28,22 -14,27! 0,29 14,27! 28,22 35.4,6 29.4,-12 11.8,-19! 0,-17", Side: (5, 1),
                Ink: ["-14,27,.6 -22,8,.6 -10,-16,0", "-4,28,.6 -8,8,.6 -3.4,-16,0", "5,28,.6 9,8,.6 3.4,-16,0",
                    "14,27,.6 22,8,.6 10,-16,0"],
                Shine: ["-30,2,0 -27,-6,1.8 -20,-11,0"]),
            .. new[] { -10.0, -3.4, 3.4, 10 }
                .Select(x => new Piece(Shape($"{x - 3.6},-19! {x + 3.6},-19! {x * 1.3},-6!"), c3, Line: 0.6, Side: (0.8, 0))),
            new("-13,-22! -13.8,-17! 0,-14.6 13.2,-17! 12.2,-22! 0,-19.6", c3, Side: (2, 0)),
        ]);
    }
}

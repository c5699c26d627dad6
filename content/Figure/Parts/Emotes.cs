/*
 * Builds the layered drawings for the emotes, two ground shadows and a stool, and registers them
 * by key. Describe is the entry point: it passes pairs of shape and colour to Emote, which stacks
 * a white ground, the coloured pieces, their shading and an outline. The shadows and the stool
 * skip Emote and bring their own layers.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Emotes, and what lies below a figure: its shadow, and a stool.</summary>
sealed class Emotes : Category
{
    /// <summary>An emote on its white ground.</summary>
    void Emote(int frame, params (SKPath Shape, string Colour)[] pieces) => Add($"emote/{frame}",
    [
        new("back", Stroke(Join(pieces.Select(p => p.Shape)), 5), "#ffffff"),
        .. pieces.Select((p, i) => new Layer($"part{i}", p.Shape, p.Colour)),
        new("shade", pieces.Select(p => Side(p.Shape, 1.6, 1.2)), alpha: 0.16),
        new("line", pieces.Select(p => Rim(p.Shape, 1)), "#3d1030", 0.6),
    ]);

    public override void Describe()
    {
        Emote(3, (Heart(0, 0, 2.6), "#ff6f8d"));
        Emote(4, (Shape("0,-15! 7,-3 8,6 0,12 -8,6 -7,-3"), "#8fd4ff")); // a drop
        // One stroke is written once and turned about 0,0 by quarter turns, which gives four pairs
        // and so four parts, each with its own outline.
        Emote(5, [.. new[] { 0, 90, 180, 270 }.Select(a => (Turned(Ribbon("3,-13,2 4,-5,2.2 12,-4,2"), a), "#ff5b4f"))]); // anger
        Emote(6, (Ribbon("2,-14,3.8 -.6,2,2.4"), "#ffb52e"), (Ellipse(-1.6, 10, 3.2), "#ffb52e")); // !
        Emote(7, (Ribbon("-7,-8,2.4 0,-14,2.8 7,-8,2.8 1,-1,2.6 0,4,2.4"), "#5aa6ee"), (Ellipse(-0.4, 11.6, 3), "#5aa6ee")); // ?
        // a note
        Emote(8, (Join(Ellipse(-5, 9, 5.4, 4.2, -18), Ribbon("-.6,8,1.2 -.6,-13,1.2"), Ribbon("-.6,-12,2 7,-8,2.4 9,0,0")), "#9d7be8"));
        Emote(9, (Star(-2, 2, 12, 0.38), "#ffd24d"), (Star(10, -9, 6, 0.38), "#ffd24d"));
        // a flower
        Emote(10, (Join(Enumerable.Range(0, 5).Select(n => Turned(Ellipse(0, -8.4, 5.6, 7), 72 * n))), "#ff9cc7"), (Ellipse(0, 0, 4.4), "#ffd24d"));
        // a puff of steam
        Emote(11, (Cloud((-6, 2, 6), (3, -3, 7.4), (10, 3, 6), (2, 6, 6)), "#ffffff"), (Ellipse(-14, 9, 3.4), "#ffffff"));
        // an idea
        Emote(12, (Shape("0,-16 10,-11 12,-1 5,7! -5,7! -12,-1 -10,-11"), "#ffe27a"), (Shape("-5,8! 5,8! 4,15 0,17 -4,15"), "#b7a7c8"));
        // The product binds before the sum, so i = 0, 1, 2, 3 gives lower ends of 4, 12, 4 and 12.
        Emote(13, [.. new[] { -13, -4, 5, 14 }.Select((x, i) => (Ribbon($"{x},-12,1.5 {x},{4 + i % 2 * 8},1.5"), "#6d6a9e"))]); // gloom

        Add("shadow/1", [Shadow(0, 46)]);
        Add("shadow/2", [Shadow(2, 52)]);
        Add("stool/1", Stool);
    }

    /// <summary>
    /// Ellipse and fade share centre and radii, so the fade reaches 0 just at the ellipse's edge. A
    /// width of 46 spans -46 to 46.
    /// </summary>
    static Layer Shadow(double x, double width) =>
        new("shadow", Ellipse(x, 0, width, 7.4), "#6b3450", fade: Fade.Around(x, 0, width, 7.4, 0.26, 0.24, 0.16, 0));

    static Layer[] Stool()
    {
        // The crossbar runs from x -17 to 29, so both its ends lie inside the legs.
        SKPath legs = Join(Shape("-19,-50! -10,-50! -17,-1! -23,-1!"), Shape("21,-50! 30,-50! 34,-1! 28,-1!"), Box(-17, -24, 46, 4));
        SKPath cushion = Shape("-24,-62 6,-64 35,-62 38,-54 35,-46 6,-45 -24,-46 -27,-54");
        // Order matters: each wide dark stroke lies under its own fill, and the cushion, reaching
        // down to -45, covers the leg tops at -50.
        return
        [
            new("legsline", Stroke(legs, 2.6), like: "dark"), new("wood", legs),
            new("cushionline", Stroke(cushion, 2.6), like: "dark"), new("rose", cushion),
            new("shade", Cut(cushion, Moved(cushion, 0, -5))), new("shine", Ribbon("-18,-57,1.4 -4,-59,1.8 8,-59,0")),
        ];
    }
}

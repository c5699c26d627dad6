using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Shirts, jackets and dresses: what lies on the body, and what hangs from the belt over the legs.</summary>
sealed partial class Shirts : Category
{
    const string snug =
        "-7,-62! -14.6,-57 -17.4,-50.6 -16.2,-40 -12.4,-28 -11.4,-20 -14.4,-8 -15,4! 15,4! 14,-8 10.6,-20 11.4,-28 14.6,-39 "
        + "16.6,-50.6 13.8,-57.4 5.4,-62!";
    const string loose =
        "-7,-62! -15,-57.4 -18.4,-50 -18,-40 -15.8,-26 -15.4,-14 -16.4,4! 16,4! 15.4,-14 15.6,-26 17.4,-40 17.8,-50 14.2,-57.8 5.4,-62!";

    /// <summary>The folds at the waist; the last one lies below the arm.</summary>
    static readonly Line[] waist =
    [
        "-12.2,-22,0 -8.4,-19.6,.4 -5,-20.2,0", "11,-24,0 7.4,-20.6,.45 3.6,-21,0", "-15.4,-36,0 -11.6,-33.4,.4 -9,-34.4,0",
    ];

    public override void Describe()
    {
        AddAll(CasualTops, JacketsAndCoats, Frocks, FancyDress);
        foreach (var (frame, top) in Numbered("53-70 72-77 79-100",
            [.. Everyday.All, .. Uniforms.All, .. Dresses.All, .. Costumes.All])) Sew(frame, top());
    }

    /// <summary>Where a hem has no line, since it goes on in the shirt above y.</summary>
    static SKPath Seam(double y) => Box(-14.4, y - 2, 28.2, 4);

    const string poncho = "-7,-62! -17,-56 -22,-44 -25,-37! -1,-21! 24,-37! 21,-44 16,-56 5.4,-62!";

    static readonly Piece sash = new("-13,-22! -14,-16! 0,-13.6 13.4,-16! 12.2,-22! 0,-19.6", c3, Side: (2, 0));

    /// <summary>The two halves of an open jacket, each so far from the middle.</summary>
    static Piece[] JacketFronts(double gap) =>
    [
        new($"-7.4,-63! -15.4,-57.4 -18.4,-50 -17.8,-40 -15.6,-26 -15.4,-14 -16.4,4! {-gap - 0.6},4! {-gap - 0.4},-20 {-gap * 0.5 - 4},-46",
            Side: (1.4, 0), Ink: [waist[2]]),
        new($"5.8,-63! 14.4,-57.8 17.8,-50 17.2,-40 15.4,-26 15.4,-14 16,4! {gap - 0.8},4! {gap - 1},-20 {gap * 0.5 + 2.6},-46",
            Side: (4, 0)),
    ];

    /// <summary>The same halves below the waist.</summary>
    static Piece[] JacketTails(double length, double gap = 6.4) =>
    [
        new($"-15.4,-20.4! -16.2,-4 {-17 - length * 0.14},{length}! {-gap - 0.8 - length * 0.05},{length + 2}! {-gap - 0.4},-20.4!",
            Line: 1.15, Open: [Box(-14.4, -22, 12.7 - gap, 4)], Side: (1.4, 0)),
        new($"15.3,-20.4! 16,-4 {16.6 + length * 0.14},{length}! {gap - 0.6 + length * 0.05},{length + 2}! {gap - 1},-20.4!", Line: 1.15,
            Open: [Box(gap, -22, 13.9 - gap, 4)], Side: (4, 0)),
    ];

    static Piece[] ShirtCollar(string on) =>
    [
        new("-7.4,-64! -11.6,-57! -5.4,-50.6! -.8,-56.6!", on, Side: (0.8, 0.4)),
        new("5.6,-64! 10.2,-57.4! 4.2,-50.6! -.8,-56.6!", on, Side: (1, 0.4)),
    ];
    static Piece[] Lapels(string on) =>
    [
        new("-8,-64! -14,-58 -13,-48! -5,-36! -7.4,-52", on, Side: (0.8, 0)),
        new("6.2,-64! 12.4,-58 11.4,-48! 3.6,-36! 6,-52", on, Side: (1.2, 0)),
    ];

    /// <summary>What of a piece goes on in the hem.</summary>
    static Piece BelowWaist(Piece piece) =>
        piece with { Fill = Cut(piece.Fill.Path, Above(-20)), Outline = Rim(piece.Fill.Path, piece.Line ?? 1) };

    /// <summary>The lower end of a loose top, over the trousers. The top's own lines go on in it.</summary>
    void Hem(int frame, Piece[] more, Line[]? ink = null, bool plain = true) => Cloth($"shirt/{frame}-belt", edge: 0, pieces:
    [
        .. plain
            ? [new("-15.4,-20! -15.9,-12 -17.4,-2 -17.6,6! 0,8.6 17.2,6! 17.1,-2 15.7,-12 15.3,-20!", Ink: ink, Line: 1.3,
                Open: [Seam(-20)], Side: (4, 0))]
            : Array.Empty<Piece>(),
        .. more,
    ]);
}

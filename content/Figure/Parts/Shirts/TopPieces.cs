using static Plumiver.Content.Notions;

namespace Plumiver.Content;

/// <summary>What many tops share.</summary>
sealed partial class Shirts
{
    /// <summary>A shirt or dress: what lies on the body, and what hangs over the trousers.</summary>
    sealed record Top(Piece[] Body, Piece[]? Hem = null);

    void Sew(int frame, Top top)
    {
        Cloth($"shirt/{frame}-body", top.Body);
        if (top.Hem != null) Cloth($"shirt/{frame}-belt", top.Hem, edge: 1.2, open: Above(-12));
    }

    const string roundNeck = " -.8,-54", deepNeck = " -.8,-46!";

    static Piece Fitted(string neck = roundNeck, string on = c1) => new(snug + neck, on, waist[..2], (4, 0));

    static Piece Roomy(string neck = roundNeck, string on = c1) => new(loose + neck, on, Side: (4, 0));

    /// <summary>A top without shoulders.</summary>
    static Piece Strapless(string on = c1) =>
        new("-16.2,-45! -8,-48 -.8,-43! 6.6,-48 15.4,-45! 14.6,-39 11.4,-28 10.6,-20 14,-8 15,4! -15,4! -14.4,-8 -11.4,-20 -12.4,-28 -15.8,-39",
            on, Side: (4, 0));

    /// <summary>A roomy top from the waist down to y.</summary>
    static Piece Untucked(double y = 6, string on = c1, double flare = 0) => new(
        $"-15.4,-20! -15.9,-12 {-17.6 - flare},{y}! 0,{y + 2.6} {17.2 + flare},{y}! 15.7,-12 15.3,-20!", on, Line: 1.3, Open: [Seam(-20)],
        Side: (4, 0), Drop: None);

    static Piece Ribbing(double y, string on = c3, double r = 17.4) =>
        Inset($"{-r},{y}! 0,{y + 2.4} {r - 0.4},{y}! {r - 0.8},{y + 5}! 0,{y + 7.4} {0.4 - r},{y + 5}!", on,
            Repeated($"-14,{y} -14,{y + 8}", 8, 4, 0, 0.3));

    static Piece StandCollar(string on = c3) => Inset("-8,-65! -9,-57! -.8,-54 7.4,-57! 6.4,-65! -.8,-62", on);
}

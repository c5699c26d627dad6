using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

sealed partial class Wardrobe
{
    /// <summary>A shirt or dress: what lies on the body, and what hangs over the trousers.</summary>
    sealed record Top(Piece[] Body, Piece[]? Hem = null);

    /// <summary>Trousers whose legs are so wide at the hips; a skirt has no such width.</summary>
    sealed record Legwear(double? Hip, Piece[] Waist, Piece[]? Thigh = null, Piece[]? Shin = null);

    /// <summary>The drawings that lie in files by theme. Characters wear them by number, so a list keeps its order.</summary>
    void Collections()
    {
        // what would spill or dangle is kept level, however the hand leans
        Func<Piece[]>[] level = [.. Armoury.Level, .. Magic.Level, .. Food.Level, .. Pastimes.Level, .. Tools.Level, .. Keepsakes.Level];
        foreach (var (frame, thing) in Numbered("68-188",
            [.. Armoury.All, .. Magic.All, .. Food.All, .. Pastimes.All, .. Tools.All, .. Keepsakes.All]))
        {
            bool isLevel = level.Contains(thing);
            Cloth($"weapon/{frame}", isLevel ? () => ClearOfTheArm(thing()) : thing, edge: 1.1);
            if (isLevel) Upright(frame);
        }

        foreach (var (frame, tail) in Numbered("21-65", [.. FancyTails.All, .. OddTails.All])) Cloth($"tail/{frame}", tail);
        foreach (var (frame, scarf) in Numbered("21-27 29-43 45-46", Neckwear.All)) Cloth($"scarf/{frame}", scarf, edge: 0.7);
        foreach (var (frame, collar) in Numbered("55-76", Collars.All))
            Cloth($"scarf/{frame}", () => Set(Midline, 0, 0, 1, collar()), edge: 0.7);
        foreach (var (frame, belt) in Numbered("21-42 49-66", [.. Waistwear.All, .. Girdles.All])) Cloth($"belt/{frame}", belt, edge: 0.8);
        foreach (var (frame, top) in Numbered("53-70 72-77 79-100",
            [.. Everyday.All, .. Uniforms.All, .. Dresses.All, .. Costumes.All])) Sew(frame, top());
        foreach (var (frame, legwear) in Numbered("27-38 40-54", [.. Skirts.All, .. Breeches.All])) Sew(frame, legwear());
        foreach (var (frame, sleeve) in Numbered("32-67", FancySleeves.All)) Sew(frame, sleeve());
        foreach (var (frame, hat) in Numbered("53-60 63 65-117", [.. TownHats.All, .. StoryHats.All, .. AnimalHats.All, .. SillyHats.All]))
            Cloth($"hat/{frame}", () => Set(HairMiddle, 0, 0, 1, hat()), edge: 1.5, line: 1.2);
        foreach (var (frame, trinket) in Numbered("27-38", Trinkets.All)) Cloth($"other/{frame}", () => Set(HairMiddle, 0, 0, 1, trinket()));
        foreach (var (frame, shoe) in Numbered("29-55", Footwear.All)) Cloth($"shoe/{frame}", shoe, edge: 0.9);
        foreach (var (frame, glove) in Numbered("21-29 31-36", FancyGloves.All)) Glove(frame, glove);
        foreach (var (frame, cape) in Numbered("21-40", Backwear.All)) Cloth($"cape/{frame}", cape, edge: 1.1);
        foreach (var (frame, wing) in Numbered("21-31", FancyWings.All)) Cloth($"wings/{frame}", wing);
        foreach (var (frame, shield) in Numbered("22-25", Bucklers.All)) Cloth($"shield/{frame}", shield, edge: 1.1);
    }

    static IEnumerable<(int Frame, T Drawing)> Numbered<T>(string frames, T[] drawings) =>
        Numbers(frames).Length == drawings.Length
        ? Numbers(frames).Zip(drawings)
        : throw new InvalidDataException($"{drawings.Length} drawings for the frames {frames}");

    /// <summary>What stands right on its grip would hide behind a hanging arm, so the hand takes it by its side.</summary>
    static Piece[] ClearOfTheArm(Piece[] thing)
    {
        var box = Layer.Span(thing.Select(piece => piece.Fill.Path.TightBounds));
        bool stands = box.Bottom < 11 && box.MidX < 7;
        return stands ? Set(-box.Left - 4, 10, 0, 1, thing) : thing;
    }

    void Sew(int frame, Top top)
    {
        Cloth($"shirt/{frame}-body", top.Body);
        if (top.Hem != null) Cloth($"shirt/{frame}-belt", top.Hem, edge: 1.2, open: Above(-12));
    }

    void Sew(int frame, Legwear legwear)
    {
        if (legwear.Hip is { } hip) Hips(frame, hip, legwear.Waist);
        else Cloth($"pants/{frame}-body", legwear.Waist);
        if (legwear.Thigh != null) Cloth($"pants/{frame}-thigh", legwear.Thigh, open: Below(34));
        if (legwear.Shin != null) Cloth($"pants/{frame}-foot", legwear.Shin);
    }

    // ---- what many tops share

    /// <summary>The body is turned a little, so its front lies beside its middle.</summary>
    const double Midline = -0.8;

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

    static Piece Pocket(double x, double y, double width = 7, string on = c1) =>
        Inset(Even($"{width / 2},{y}! {width / 2},{y + width * 0.8}! 0,{y + width * 1.05}!", x), on,
            Seams($"{x - width},{y + 2.4} {x + width},{y + 2.4}", 0.3));

    /// <summary>Checks of fine lines over broad bands.</summary>
    static Piece[] Checks(Piece cloth, double step, string on = c3) =>
    [
        Dyed(Merged(Repeated("-40,-57 0,-55 40,-57", (int)(100 / step), 0, step, step * 0.17)), on, cloth.Fill.Path),
        Dyed(Merged(Repeated("-27,-70 -27,60", (int)(56 / step) + 1, step, 0, 0.55)), white, cloth.Fill.Path),
    ];

    /// <summary>A band along the lower edge of a piece, so far above it.</summary>
    static Piece Border(Piece cloth, double above, double width, string on = c3)
    {
        var whole = cloth.Fill.Path;
        return Dyed(Cut(Moved(whole, 0, -above), Moved(whole, 0, -above - width), Above(whole.TightBounds.Bottom - above - width - 9)), on,
            whole);
    }

    /// <summary>Fur along a line.</summary>
    static Piece Fur(double from, double to, double y, double r, string on = white)
    {
        int count = (int)((to - from) / r / 1.3);
        var tufts = Enumerable.Range(0, count + 1).Select(i => Ellipse(from + (to - from) * i / count, y + 3 * Math.Sin(Math.PI * i / count),
            r));
        return new(Join(tufts), on, Side: (1, 1.4), Line: 0.7);
    }
}

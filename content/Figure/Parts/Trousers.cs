using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Trousers and skirts, on the grids of body, thigh and foot.</summary>
sealed partial class Wardrobe
{
    static readonly Piece waistband = new("-14.6,-15.6! -15,-10.6! 0,-8.6 14.2,-10.6! 13.6,-15.6! 0,-13.6", Side: (2, 0));
    static readonly Piece narrowBand = waistband with { Fill = "-13.6,-15.4! -14.4,-10.4! 0,-8.4 13.2,-10.4! 12.4,-15.4! 0,-13.4" };

    /// <summary>The upper end of trousers whose legs are r wide at the hips.</summary>
    void Hips(int frame, double r, params Piece[] more) => Cloth($"pants/{frame}-body", edge: 0, pieces: [
        Upper("-14.2,-14.4! -15,-6 -15.4,2 -15.4,14! 15.2,14! 15.2,2 14.6,-6 13.4,-14.4! 0,-12.4", 2, [(-6.6, r), (6.6, r)], (3, 0),
            ["0,11,.5 -.4,4,.4 -1,-2,0", "-12.6,-1,0 -9.4,1.4,.4 -6,.6,0", "12.6,-1,0 9,1.6,.45 5.6,.8,0"]),
        .. more,
    ]);

    void Trousers()
    {
        // 1 plain shorts
        Hips(1, 9);
        Cloth("pants/1-thigh", [new("0,-9 -9,0 -9.2,8 -8.6,13! 0,15 8.6,13! 9.2,8 9,0", Side: (2.6, 0))]);

        // 2 pleated skirt with a stripe
        var pleated = Shape("-13.2,-14! -15.8,-4 -19.6,6 -24,17! -19,20.4 -14,18.6! -10,21.8 -5,20! 0,22.6 5,20! 10,21.8 14.4,18.4! 19,20 24.4,16.4! 19.4,5 15,-4 12,-14! 0,-12.4");
        Cloth("pants/2-body", [
            new(pleated,
                Side: (3.4, 0),
                Ink: ["-14,18.8,.6 -12.4,6,.5 -9.6,-9,0", "-5,20.2,.6 -4.8,8,.5 -3.6,-9,0", "5,20.2,.6 4.6,8,.5 2.8,-9,0", "14.4,18.6,.6 12.4,6,.5 8.6,-9,0"],
                Shade: ["-14,19! -12.6,6 -9.6,-8! -9.4,6 -9.6,22!", "-5,20.4! -4.8,8 -3.6,-8! -2,8 .4,23!", "5,20.4! 4.6,8 2.8,-8! 6.4,8 10,22!", "14.4,19! 12.4,6 8.6,-8! 14,6 19.4,20.4!"]),
            new Piece(On: c3, Fill: Meet(Meet(Cut(Moved(pleated, 0, -3), Moved(pleated, 0, -6)), Box(-40, 6, 80, 30)), pleated)).Flat,
            narrowBand,
        ]);

        // 3 trousers, turned up
        Hips(3, 8.6, waistband);
        Cloth("pants/3-thigh", edge: 0, pieces: [
            Upper("0,-8.6 -8.6,0 -8.8,10 -7.8,24 -7,38 -7,50! 7,50! 7,38 7.8,24 8.8,10 8.6,0", 38, [(0, 7.1)], side: (2.6, 0), ink: ["7.4,30,0 3.4,32,.45 .4,31.2,0"]),
        ]);
        Cloth("pants/3-foot", [
            new("0,-7 7,0 7.2,12 6.6,24 6,34! -6,34! -6.6,24 -7.2,12 -7,0", Side: (2.4, 0), Ink: ["-6.4,4,0 -2.6,6.2,.45 .6,5.2,0", "-6,30,0 -3,31.4,.4 -.6,30.6,0"]),
            new(On: c3, Fill: "-6.9,30! -6.8,37! 0,38.6 6.8,37! 6.9,30! 0,31.6", Side: (2, 0)),
        ]);
        // 4 cuffed shorts over long stockings
        Hips(4, 9.6, waistband, new(On: gold, Fill: Ellipse(-0.4, -11.2, 1.3), Line: 0.5, Side: None));
        Cloth("pants/4-thigh", edge: 0, line: 1.1, pieces: [
            Upper("-7.4,21! -6.6,30 -6.1,38 -6.1,50! 6.1,50! 6.1,38 6.6,30 7.6,21! 0,23", 38, [(0, 6.2)], on: c3, side: (2.2, 0), ink: ["-7,24.4,.4 0,26.4,.4 7,24.4,.4"]),
            new("0,-9.6 -9.6,0 -10,8 -9.8,14! 0,16 9.8,14! 10,8 9.6,0"),
            new("-10.4,9.6! -10.2,15! 0,17 10.2,15! 10.4,9.6! 0,11.4", Side: (2, 0)),
        ]);
        Cloth("pants/4-foot", [new(On: c3, Fill: "0,-6.1 6.1,0 6.3,8 6,16 4.7,29 4.4,46! -4.6,46! -5.3,29 -6.3,16 -6.2,8 -6.1,0", Side: (2.2, 0))]);
        // 5 tiered frills
        Cloth("pants/5-body", [Tier(6, 20, 9, c3), Tier(-3, 17, 10, c1), Tier(-13, 13.4, 11, c3), narrowBand]);
    }

    /// <summary>One tier of a frilled skirt, from its upper edge y down.</summary>
    static Piece Tier(double y, double w, double h, string on) => new(
        $"{-w},{y}! {-w * 1.16},{y + h * 0.5} {-w * 1.34},{y + h}! {-w * 0.98},{y + h + 3} {-w * 0.62},{y + h + 1.4}! {-w * 0.3},{y + h + 4} 0,{y + h + 2.2}! "
        + $"{w * 0.3},{y + h + 4} {w * 0.62},{y + h + 1.4}! {w * 0.98},{y + h + 3} {w * 1.34},{y + h}! {w * 1.16},{y + h * 0.5} {w},{y}! 0,{y + 1.6}",
        on, [.. new[] { -0.62, 0, 0.62 }.Select(k => Ribbon($"{w * k},{y + h + 1.8},.5 {w * k * 0.94},{y + h * 0.5},0"))], (3, 0));
}

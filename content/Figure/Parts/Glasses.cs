/*
 * Draws each pair of glasses as layers: lens colour, a soft shade, the frame, gleams and a
 * contour. The fixed pairs hand Spectacles their lens outlines, a bridge and one arm; BallMask
 * alone lays pieces of cloth instead. LensesInSettings fills further frame numbers by combining
 * shapes with settings. The face is seen a little from the side: the lens at positive x is nearer
 * and wider, and only that side has an arm, so two lenses are not plain mirror images.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Glasses: the first colour is the frame, the second the lens.</summary>
sealed class Glasses : Category
{
    /// <summary>
    /// Parsed once and shared by all glasses. Spectacles cuts every band against every lens, so the
    /// lens decides where a gleam ends.
    /// </summary>
    static readonly SKPath[] gleams =
        [.. new[] { "8,-30! 14,-30! 0,30! -6,30!", "18,-30! 20.4,-30! 6,30! 3.6,30!", "-54,-30! -49,-30! -62,30! -67,30!",
            "-45,-30! -43,-30! -56,30! -58,30!" }
            .Select(Shape)];

    /// <param name="width">of the rims</param>
    /// <param name="tint">how much of its colour the lens shows</param>
    /// <param name="rimmed">where the lenses have a rim</param>
    void Spectacles(
        int frame, SKPath[] lenses, string bridge, string arm = "48,-4,1.1 57,-7,.8 63,-6,.5", double width = 2, double tint = 0.16,
        SKPath? rimmed = null) => Add($"glasses/{frame}", () =>
    {
        // One path for rims, bridge and arm, used for the shade, the frame colour and the contour.
        // The default box reaches 80 to each side and 40 up and down, enough to keep the rims
        // whole; frame 2 passes one that ends at y 1, which leaves only the upper rims. Bridge and
        // arm are not cut by it.
        var all = Join([.. lenses.Select(l => Meet(Stroke(l, width), rimmed ?? Box(-80, -40, 160, 80))), Ribbon(bridge), Ribbon(arm)]);
        return
        [
            new("c3", lenses, "#dff1ff", tint),
            new("shade", Cut(Moved(all, 0.8, 2.4), all), alpha: 0.14),
            new("c1", all, "#8a5648"),
            new("shine", lenses.SelectMany(l => gleams.Select(g => Meet(l, g))), alpha: 0.32),
            new("gchContour", Rim(all, 0.5), alpha: 0.6),
        ];
    });

    public override void Describe() => AddAll(
        RoundGlasses, HalfRimGlasses, HeartGlasses, OvalGlasses, CatEyeGlasses, FlyerGlasses, StarGlasses, Sunglasses, Monocle,
        ReadingGlasses, ThickGlasses, DiverMask, FlowerGlasses, BallMask, CrescentGlasses, ChainedGlasses, ShiningVisor,
        SixSidedGlasses, LensOnBand, SwimmingGoggles, LargeRoundGlasses, LensesInSettings);

    /// <summary>
    /// The bridge has to end within the rims. The near lens starts at x 29.4 - 20.4 = 9 and the
    /// bridge ends at 9.4; the far lens ends at -30.6 + 17.6 = -13 and the bridge starts at -13.4.
    /// A rim 2 wide covers 1 to each side of these edges.
    /// </summary>
    void RoundGlasses() =>
        Spectacles(1, [Ellipse(29.4, 1, 20.4, 20.6), Ellipse(-30.6, 1, 17.6, 20.6)], "-13.4,-3,1.1 -2,-6.6,.9 9.4,-3,1.1");

    /// <summary>Square, rimmed above.</summary>
    void HalfRimGlasses() => Spectacles(2,
        [Shape("9,-10! 30,-12.6 50.6,-10! 50,6 45,15 30,17.6 15,15 10,6"),
            Shape("-12.6,-10! -30,-12.6 -48.6,-10! -48,6 -43.6,15 -31,17.6 -18,15 -13.4,6")],
        "-13,-7,1.1 -2,-9.4,.9 9.4,-7,1.1", "50,-8,1.2 57,-9,.9 63,-7,.5", 3.4, rimmed: Box(-80, -30, 160, 31));

    /// <summary>
    /// The last argument of Sized keeps the far heart in place while it is narrowed. Scaled about x
    /// 0 instead, its centre would slide from -30.6 to about -26.3.
    /// </summary>
    void HeartGlasses() =>
        Spectacles(3, [Heart(29.6, 1, 4.2), Sized(Heart(-30.6, 1, 4.2), 0.86, 1, -30.6)], "-14,-6,1.1 -2,-9,.9 10,-6,1.1", width: 2.6,
            tint: 0.42);

    void OvalGlasses() => Spectacles(4, [Ellipse(29.6, 3, 19, 14), Ellipse(-30.4, 3, 16.4, 14)], "-14,1,.8 -2,-2,.6 10.6,1,.8", width: 1.3);

    /// <summary>Swept up like a cat's eyes.</summary>
    void CatEyeGlasses() => Spectacles(5, [
        Shape("10,-6! 30,-10 54,-20! 52,4 42,16 26,17 13,10"), Shape("-13,-6! -30,-10 -50,-20! -48,4 -40,16 -27,17 -16,10"),
    ], "-13,-5,1.2 -2,-7.6,1 10,-5,1.2", "53,-14,1.2 59,-11,.9 63,-7,.5", 3);

    void FlyerGlasses() => Spectacles(6, [
        Shape("8,-10 30,-13 51,-11 50,4 40,19 24,20 11,8"), Shape("-11,-10 -30,-13 -49,-11 -48,4 -39,19 -25,20 -14,8"),
    ], "-12,-9,.9 -2,-11,.8 9,-9,.9", width: 1.5, tint: 0.5);

    void StarGlasses() =>
        Spectacles(7, [Star(30, 1, 25, 0.56), Sized(Star(-30.6, 1, 25, 0.56), 0.88, 1, -30.6)], "-12,-4,1.1 -2,-7,.9 8,-4,1.1", width: 2.6,
            tint: 0.38);

    /// <summary>Dark and broad.</summary>
    void Sunglasses() => Spectacles(8, [
        Shape("8,-13! 52,-15! 50,6 42,15 22,15 11,6"), Shape("-11,-13! -50,-15! -48,6 -41,15 -24,15 -14,6"),
    ], "-12,-11,1.8 -2,-12,1.6 9,-11,1.8", width: 3, tint: 0.94);

    /// <summary>
    /// There is nothing to bridge, so that argument draws the cord hanging from the rim. The arm is
    /// a stub one unit long at the rim, since leaving it out would bring the full default arm.
    /// </summary>
    void Monocle() => Spectacles(9, [Ellipse(29.6, 1, 20, 20.4)], "46,12,.6 54,26,.5 57,42,.6", "50,-2,.6 51,-1,.6", 2.6);

    /// <summary>Small ones, low on the nose.</summary>
    void ReadingGlasses() =>
        Spectacles(10, [Shape("12,8! 46,8! 44,19 30,23 15,19"), Shape("-14,8! -44,8! -42,19 -30,23 -17,19")], "-14,10,.9 -2,7,.8 12,10,.9",
            "46,9,.9 56,2,.7 63,-5,.5",
            1.5);

    void ThickGlasses() =>
        Spectacles(11, [Shape("9,-15! 51,-15! 51,16! 9,16!"), Shape("-12,-15! -49,-15! -49,16! -12,16!")], "-12,-4,1.8 -2,-6,1.6 9,-4,1.8",
            width: 4.6);

    /// <summary>
    /// A single lens spans both eyes, but a bridge is still required, so a short one is tucked into
    /// the left rim.
    /// </summary>
    void DiverMask() =>
        Spectacles(12, [Shape("-50,-14 -30,-20 0,-18 30,-20 55,-12 56,6 40,19 12,17 -2,10 -16,17 -40,19 -51,6")], "-50,-2,.5 -48,-2,.5",
            "55,-4,3 60,-4,3 64,-4,3", 5,
            0.4);

    /// <summary>
    /// The second number narrows the far flower. Petal centres lie 13.5 apart and each petal
    /// reaches 8.4, so neighbours overlap and no gap opens between them.
    /// </summary>
    void FlowerGlasses() => Spectacles(13, [
        .. new[] { (30.0, 1.0), (-30.6, 0.88) }
            .Select(p => Join([Ellipse(p.Item1, 1, 12 * p.Item2, 12),
                .. Enumerable.Range(0, 6)
                    .Select(i => Ellipse(p.Item1 + 13.5 * p.Item2 * Math.Cos(i * Math.PI / 3), 1 + 13.5 * Math.Sin(i * Math.PI / 3),
                        8.4 * p.Item2, 8.4))])),
    ], "-10,-2,1 -2,-4,.8 8,-2,1", width: 2, tint: 0.34);

    /// <summary>
    /// The eyes are holes cut from the mask, not lenses, so the second colour goes to the plumes
    /// and studs.
    /// </summary>
    void BallMask() => Cloth("glasses/14", [
        new(Cut(Shape("-54,-16! -40,-24 -16,-20 0,-12 16,-20 44,-25 61,-20! 56,4 44,21 22,20 4,8 -2,14 -8,8 -24,20 -42,20 -52,4"),
            Ellipse(30, 2, 17, 15), Ellipse(-30.6, 2, 15, 15)),
            Side: (2, 1)),
        new(Ribbon("50,-20,2 62,-36,5 78,-44,0", true), c3, Side: (1, 0)),
        new(Ribbon("50,-18,2 68,-26,4.4 84,-26,0", true), c3, Side: (1, 0)),
        new(Ellipse(0, -6, 2.4, 3), c3, Side: None), new(Ellipse(-50, -14, 2.2), c3, Side: None),
    ]);

    void CrescentGlasses() => Spectacles(15, [
        Cut(Ellipse(30, 1, 21, 20), Ellipse(37, -6, 12, 12)), Cut(Ellipse(-30.6, 1, 18, 20), Ellipse(-24.6, -6, 10.4, 12)),
    ], "-13,-1,1 -2,-4,.8 9.4,-1,1", width: 1.8, tint: 0.5);

    /// <summary>Thin, with a chain to each side.</summary>
    void ChainedGlasses() =>
        Spectacles(16, [Ellipse(29.6, 2, 19, 17), Ellipse(-30.4, 2, 16.4, 17)], "-14,0,.7 -2,-3,.7 10.6,0,.7",
            "48,2,.6 55,20,.6 60,30,.6 63,8,.6", 1.2, 0.3);

    void ShiningVisor() =>
        Spectacles(17, [Shape("-51,-9! -20,-15 10,-15 58,-10! 57,7 30,13 0,12 -30,13 -50,7")], "-50,-2,.5 -48,-2,.5",
            "57,-4,2.4 62,-4,2.2 65,-4,2", 1.6, 0.72);

    void SixSidedGlasses() => Spectacles(18, [
        Shape("30,-20! 49,-9! 49,12! 30,22! 11,12! 11,-9!"), Shape("-30.6,-20! -47,-9! -47,12! -30.6,22! -14,12! -14,-9!"),
    ], "-14,-2,1 -2,-5,.8 11,-2,1", width: 1.8);

    void LensOnBand() =>
        Spectacles(19, [Shape("10,-14! 50,-14! 52,12! 12,14!")], "-52,-10,1.6 -20,-12,1.6 12,-8,1.6", "50,-2,3 58,-3,2.6 64,-4,2.4", 2.6,
            0.6);

    void SwimmingGoggles() =>
        Spectacles(20, [Ellipse(29.6, 2, 20, 15), Ellipse(-30.4, 2, 17.4, 15)], "-14,1,2 -2,0,1.6 10,1,2", "48,-1,3 57,-4,3 64,-5,3", 4.4,
            0.5);

    void LargeRoundGlasses() =>
        Spectacles(34, [Ellipse(30, 2.6, 21.4, 21), Ellipse(-30.6, 2.6, 18.6, 21)], "-12.4,0,.7 -2,-3,.6 9,0,.7",
            "51,-1,.7 57,-5,.6 63,-6,.4", 1.2, 0.08);

    /// <summary>The free frames: every shape of the near lens, in every setting.</summary>
    void LensesInSettings()
    {
        SKPath[] shapes =
        [
            Ellipse(0, 2, 20, 17), Emblem(5, 0, 0, 22), Shape("-20,-8! 20,-10! 19,8 12,13 -12,13 -19,8"),
            Shape("-20,-6 0,-14 23,-17! 20,6 8,19 -12,16"),
            Star(0, 2, 21, 0.99, 4), Emblem(4, 0, 3, 22), Shape("-21,-12! 21,-14! 16,10 0,20 -16,10"),
            Shape("-20,-12 0,-15 20,-13 21,4 16,17 0,19 -16,17 -21,4"),
        ];
        (double Width, double Tint, SKPath? Rimmed)[] settings =
        [
            (1.5, 0.12, null), (3.6, 0.14, Box(-80, 1, 160, 40)), (2.4, 0.5, null), (2.8, 0.1, null),
        ];
        // The ranges leave out 34, which LargeRoundGlasses holds, and start after the fixed pairs
        // 1 to 20. The array lengths are passed so that shape and setting stay valid indices when
        // an entry is added.
        foreach (var (frame, shape, setting) in Free("glasses", "21-33 35-52", shapes.Length, settings.Length))
        {
            var (width, tint, rimmed) = settings[setting];
            // The shapes are drawn about x 0, so the far one can be mirrored and narrowed there
            // before it is moved; the other order would shift it. An inner edge at -20 lands at
            // 9.8 on the near side and, as 17.4 - 30.4, at -13 on the far side, where the bridge
            // meets both.
            SKPath[] lenses = [Moved(shapes[shape], 29.8, 0), Moved(Sized(shapes[shape], -0.87, 1), -30.4, 0)];
            Spectacles(frame, lenses, "-13.4,0,1 -2,-3,.9 10.4,0,1", width: width, tint: tint, rimmed: rimmed);
        }
    }
}

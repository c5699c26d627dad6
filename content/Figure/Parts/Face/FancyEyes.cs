/*
 * Enters eye styles 61 to 92, one method to a style. Three list methods hand the style methods to
 * AddAll, and each of those passes Add its own number with an eye made either by Open, from an
 * upper and a lower lid, or straight from a whole outline. Initialisers then settle iris, pupil,
 * lights and lashes, and More supplies the layers peculiar to the style. Coordinates lie about the
 * eye's middle with y growing downward, so a negative y is above it. Layers that must fit round
 * the white get the eye through a lambda; the others ignore that argument.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Eyes 61 to 92: made up, not quite human, or drawn by another hand.</summary>
sealed partial class Eyes
{
    /// <summary>Colour round an eye, thinning out from x, y.</summary>
    static Layer Powder(Eye eye, string colour, double x, double y, double rx, double ry) =>
        new("powder", Cut(Ellipse(x, y, rx, ry), Shape(eye.White!)), colour, fade: Fade.Around(x, y, rx, ry, 0.9, 0.8, 0.55, 0));

    /// <summary>
    /// Each string is one stroke of x,y,width points, and the strokes share a single layer and
    /// colour. A width of 0 brings an end to a tip: "-14,-4,0 0,-14,2.6 20,-6,1" starts as a point,
    /// swells over the lid and ends blunt.
    /// </summary>
    static Layer Painted(string colour, params string[] lines) => new("paint", Ribbons(lines), colour);

    /// <summary>Draws an eye with more that is fitted to it.</summary>
    void Add(int style, Eye eye, Func<Eye, Layer[]> more) => Add(style, eye with { More = () => more(eye) });

    /// <summary>
    /// Styles 61 to 71. The number a style is stored under is written in its own method, not taken
    /// from its place here, so the order of this list can change without renumbering anything. A
    /// new style needs both its method and an entry in a list, since nothing else here calls these
    /// methods.
    /// </summary>
    void MadeUpEyes() => AddAll(
        SmokyEyes, PharaohEyes, DollLashEyes, StageEyes, FrostedEyes, RainbowEyes, TwinLinerEyes, GildedEyes, RosyEyes, HarlequinEyes,
        ButterflyEyes);

    /// <summary>
    /// The with block is evaluated before Add sees the eye, so the lambda gets the finished
    /// outline, though not yet its own More. Powder needs that outline: the ellipse about 3,-4 with
    /// radii 24 and 21 covers x -21 to 27 and y -25 to 17, which is more than the whole width of
    /// the eye, and cutting the white out of it keeps the colour off the eyeball.
    /// </summary>
    void SmokyEyes() => Add(61, Open("-16,4 -11,-6 -1,-11 9,-10 17,-4", "14,6 7,13 -1,14.6 -10,12", 3, 3, 0, 1.2, 0) with
    {
        Iris = (0, 1, 11.4, 14.4),
        Pupil = (0, 1.6, 0.84),
    }, eye => [Powder(eye, "#4a2a52", 3, -4, 24, 21)]);

    /// <summary>A pharaoh's kohl.</summary>
    void PharaohEyes() => Add(62, Open("-18,5! -9,-5 1,-9.6 10,-7 17,0!", "10,8.6 1,11.6 -9,9.6", 2.8, 0, 0, 1, 0) with
    {
        Iris = (0, 0.6, 9.6, 12),
        Pupil = (0, 1, 0.74)
    },
        _ =>
        [
            Painted("#35b8b4", "-14,-4,0 0,-14,2.6 20,-6,1"),
            Painted(lash, "-19,6,0 -8,10.6,1.2 4,12,1.4 17,1.6,1.6 25,1,1.2", "3,12,1.2 4,20,.9 1,25,0",
                "6,12,1 13,19,1 19,18,.8 18,14,0"),
        ]);

    /// <summary>Long doll's lashes above and below.</summary>
    void DollLashEyes() => Add(63, Open("-15,0 -11,-12 0,-17 10,-13 15.6,-1", "14,9 8,16 0,18 -8,16 -13.6,9", 3.2, 0, 0, 1, 0) with
    {
        Lashes =
        [
            "-9,-14,1.6 -13,-22,0", "-2,-17,1.8 -3,-27,0", "6,-16,1.8 9,-26,0", "12,-11,1.8 19,-19,0", "15,-4,1.8 24,-8,0",
            "13,11,1.2 19,16,0", "7,17,1.2 10,24,0", "0,18,1.2 0,26,0", "-7,17,1.1 -10,23,0",
        ],
    });

    /// <summary>Red at the corners, as on the stage.</summary>
    void StageEyes() =>
        Add(64, Open("-16,6! -8,-3 3,-7 16,-6!", "12,4 4,10 -7,10", 2.2, 0, 0, 1, 0) with { Iris = (0, 1, 9.4, 12), Pupil = (0, 1.6, 0.7) },
            _ => [Painted("#e23a4c", "-4,-9,0 10,-11,2.6 24,-17,0", "2,12.6,0 13,6,2.2 24,-8,0")]);

    /// <summary>
    /// Without a lambda this goes to the Add that takes just a number and an eye, so no layers are
    /// added here. The frost comes from LashColour, a near white that takes the place of the usual
    /// dark lashes.
    /// </summary>
    void FrostedEyes() => Add(65, Open("-15.6,1 -11,-8 -1,-12 9,-10 16,-2", "14,8 8,15 0,17 -9,14.6 -14,8", 3.4, 5, 3, 1.3) with
    {
        Iris = (-0.4, 2, 12, 15),
        Pupil = (-0.4, 2.4, 0.86),
        LashColour = "#f6f4ff",
    });

    /// <summary>
    /// The three arcs are one curve shifted: each peaks 3 higher than the last (-13.4, -16.4,
    /// -19.4), while its outer end moves 2 out and 2 up (19,-3 then 21,-5 then 23,-7). A fourth
    /// band in step would peak at -22.4 and end at 25,-9. Keep the steps equal, or the bands stop
    /// running side by side.
    /// </summary>
    void RainbowEyes() => Add(66, Open("-15,4 -11,-5 -1,-10 9,-8 15.6,1", "13,10 6,16 -3,16.6 -11,12.6", 2, 1, 0, 1, 0) with
    {
        Iris = (0, 3, 11.4, 14),
        Pupil = (0, 3, 0.82),
    }, _ =>
    [
        Painted("#62c6f2", "-15,-1,0 -1,-13.4,1.7 19,-3,0"), Painted("#ffd95e", "-16,-3,0 -1,-16.4,1.7 21,-5,0"),
        Painted("#ff7a9c", "-17,-5,0 -1,-19.4,1.7 23,-7,0"),
    ]);

    /// <summary>Two wings of liner.</summary>
    void TwinLinerEyes() => Add(67, Open("-15.6,5 -11,-7 -1,-13 9,-12 16,-6", "14,5 8,13 0,15.6 -9,13.6", 2.4, 0, 0, 1, 0) with
    {
        Iris = (0, 1, 11.6, 15),
        Pupil = (0, 1, 0.88),
        Lashes = ["8,-12,2.4 17,-9,2.6 26,-17,0", "-9,-16,0 4,-20.6,.9 26,-17,.5", "9,13,0 17,4,1.2 25,0,0"],
    });

    /// <summary>
    /// The powder is centred at y -11 with a radius of 13, so it spans -24 to 2 and colours the
    /// upper lid alone; RosyEyes uses the same helper at y 13 to colour the lower one. The stars
    /// and the dot share one layer because they share a colour, and they sit clear of the white,
    /// which Powder avoids but this layer would not.
    /// </summary>
    void GildedEyes() =>
        Add(68, Open("-15,0 -10,-10 0,-14 10,-10 16,2", "13,11 6,17 -3,17.4 -11,12", 2, 2, 0, 1, 0) with { Iris = (0, 2, 12, 15.6) }, eye =>
        [
            Powder(eye, "#f7b93e", 3, -11, 20, 13),
            new("dust", [Star(18, 15, 4.6, 0.36, 4), Star(9, 23, 3, 0.36, 4), Star(20, -15, 3.4, 0.36, 4), Ellipse(15, 22, 1)], "#ffd95e"),
        ]);

    /// <summary>Rosy from weeping, with full lower lids.</summary>
    void RosyEyes() => Add(69, Open("-15,-4 -9,-14 1,-16 11,-11 16.6,3", "13,11 4,14 -6,13 -13,7", 2, 1, 3, 0.9) with
    {
        Iris = (0, 0, 13, 16),
        Lights = [(-4, -7, 4, 4.6), (0, 9.6, 7, 1.8), (7, 2, 1.6, 1.6)],
    }, eye => [Powder(eye, "#ff7f96", 4, 13, 19, 12), Painted(flush, "-9,19,0 2,21.6,.5 13,18,0")]);

    /// <summary>A harlequin's points.</summary>
    void HarlequinEyes() => Add(70, Open("-14.6,1 -10,-10 0,-14 10,-10 14.6,1", "10,11.6 0,15 -10,11.6", 2.2, 0, 0, 1, 0) with
    {
        Iris = (0, 0.6, 10, 13),
        Pupil = (0, 0.6, 0.78),
    }, _ => [new("points", [Shape("-5,-15! 0,-28! 5,-15!"), Shape("-5,16! 0,32! 5,16!")], "#5a3fa8")]);

    /// <summary>A butterfly's wing at the corner.</summary>
    void ButterflyEyes() => Add(71, Open("-15.6,4 -11,-8 -2,-13.6 7,-12 13,-4", "12,6 6,14 -2,16 -10,13", 2.2, 0, 0, 1, 4) with
    {
        Iris = (-1, 1, 11, 15),
        Pupil = (-1, 1, 0.86),
        Lashes = ["10,-10,1.4 17,-21,.9 25,-20,.9 23,-8,.9 14,-3,1", "14,-3,1 22,0,.8 21,8,.8 13,4,.6"],
    }, _ => [new("wing", [Shape("11,-9! 17,-21 25,-20 23,-8 14,-3!"), Shape("14,-3! 22,0 21,8 13,4!")], "#b48cff")]);

    /// <summary>
    /// Styles 72 to 82. Several skip Open and give the outline whole, since theirs is no plain pair
    /// of lids. The robot's seven bars stand at y = -10 + i * 3.6, from -10 to 11.6, in the very
    /// colour of its Sclera; change the two together, or the bars show against the bare screen. The
    /// rag doll's hole at 3.8,3.8 is turned into four about 0,0 and then moved down 1, which puts
    /// the centres at y -2.8 and 4.8, just where the stitches of thread begin and end.
    /// </summary>
    void CreaturesEyes() => AddAll(
        EagerPuppyEyes, DragonEyes, RobotEyes, VisitorEyes, RagDollEyes, OwlEyes, DoeEyes, JewelEyes, NightSkyEyes, BlossomEyes,
        DemonEyes);

    /// <summary>Eager, and dark enough in the middle to do without a pupil.</summary>
    void EagerPuppyEyes() =>
        Add(72, Open("-14.6,3 -12,-8 -3,-14.6 8,-13.4 14.6,-5", "14,6 9,14.6 0,17.4 -8.6,14.6 -13.4,9", 2.8, 0, 0, 1, 4) with
        {
            Iris = (-0.4, 1.4, 12, 16.4),
            Lights = [(-4.4, -5.4, 4, 4.8), (5, 8, 2.2, 2.6)],
            Lashes = ["11,-11,2.2 16,-6,1.8 20,-1,0"],
        }, _ =>
        [
            new("core", Ellipse(-0.4, 0, 7.4, 10.4), "#14102e", fade: Fade.Around(-0.4, 0, 7.4, 10.4, 0.74, 0.72, 0.62, 0)),
            new("glow", Ribbon("-7,11,0 0,14.6,1.3 7,11,0"), "#ffffff", 0.55),
            new("cheek", Ellipse(4, 24, 11, 5.4), "#ff5f63", fade: Fade.Around(4, 24, 11, 5.4, 0.36, 0.28, 0)),
        ]);

    /// <summary>A dragon's, with scales.</summary>
    void DragonEyes() => Add(73, Open("-17,9! -9,-4 3,-9 18,-8!", "13,5 4,12 -7,12", 3, 0, 0, 1, 0) with
    {
        Iris = (0, 1, 12.6, 15),
        Pupil = (0, 1.6, 0.74),
        Sclera = "#ffe9a0",
        Lashes = ["0,-9,2.4 6,-18,0", "8,-9,2.4 15,-18,0", "14,-8,2.2 24,-14,0"],
    }, _ => [Painted(flush, "2,16,0 6,19,.7 10,14,0", "10,13,0 15,15,.7 17,9,0", "8,20,0 13,22,.7 16,17,0")]);

    /// <summary>A robot's screen.</summary>
    void RobotEyes() => Add(74, new("-14,-10! -10,-14! 10,-14! 14,-10! 14,12! 10,16! -10,16! -14,12!",
        "-15,-10,1 -10,-15,1.8! 10,-15,1.8! 15,-10,1.4! 21,-10,1",
        ["-14.6,8,.7 -14.6,12,.7! -10,16.6,.7! 10,16.6,.7! 14.6,12,.7! 14.6,8,.7"])
    {
        Sclera = "#232a44", IrisShape = Box(-9, -10, 18, 22), Pupil = (0, 1, 0.7), Lights = [(-5, -6, 2.2, 2.2)],
        More = () => [new("scan", Enumerable.Range(0, 7).Select(i => Box(-13, -10 + i * 3.6, 26, 0.9)), "#232a44", 0.45)],
    });

    /// <summary>All iris.</summary>
    void VisitorEyes() => Add(75, new("-15,13! -11,-4 2,-15 19,-17! 17,0 5,13", "-16,14,0 -11.6,-4,1 2,-15.6,1.4 20,-18,.6",
        ["-15,13,.4 5,13.4,.7 17,0,.7 19,-17,.4"])
    {
        Iris = (1, -1, 24, 22), Pupil = (1, 0, 0.8), Lights = [(4, -8, 5.6, 3), (-6, 6, 1.6, 1.6)],
    });

    /// <summary>A rag doll's buttons.</summary>
    void RagDollEyes() =>
        Add(76, new("-14,1 0,-13 14,1 0,15", "-14,1,.9 0,-13,.9 14,1,.9 0,15,.9 -14,1,.9", ["11,-9,1 18,-14,.6", "14,-3,1 21,-5,.6"])
        {
            Iris = (0, 1, 18, 18), Pupil = (0, 1, 0.3), Lights = [(-7, -7, 2.6, 1.4)],
            More = () =>
            [
                new("rim", Cut(Ellipse(0, 1, 10.4), Ellipse(0, 1, 9.2)), lash, 0.6),
                new("holes", Around(4, Ellipse(3.8, 3.8, 2)).Select(hole => Moved(hole, 0, 1)), lash),
                Painted("#fff3e4", "-3.8,-2.8,.9 3.8,4.8,.9", "3.8,-2.8,.9 -3.8,4.8,.9"),
            ],
        });

    /// <summary>
    /// Iris and Pupil share the centre 0,2, which is also the middle of the outline (y -13 to 17),
    /// so the three must move together to stay concentric. Iris ends in two radii: 13 against the
    /// outline's 15 leaves an even ring of white about 2 wide. The pupil's last number is a scale,
    /// here a little over full size.
    /// </summary>
    void OwlEyes() =>
        Add(77, new("-15,2 0,-13 15,2 0,17", "-19,-3,0 -10,-11,1.8 4,-14,2.4 22,-21,0", ["-15,0,.8 -10,13,1 0,17.4,1.2 11,12.6,1.2 14,-6,1"])
        {
            Iris = (0, 2, 13, 13), Pupil = (0, 2, 1.04), Lights = [(-4, -3, 3, 3)],
            More = () => [Painted(flush, "17,4,.7 22,5,0", "15,12,.7 20,15,0", "9,18,.7 12,23,0", "0,20,.7 0,25,0")],
        });

    /// <summary>
    /// The iris nearly fills the eye: radii of 15 and 17 about 0.6,0.6 reach from y -16.4 to 17.6,
    /// beyond the lids at -14 and 15.6. The third lash breaks from the others and runs down from
    /// the inner corner as a tear line. The spots are placed by hand under the outer corner, so a
    /// lower lid drawn deeper would run into them.
    /// </summary>
    void DoeEyes() => Add(78, Open("-16,10! -12,-5 -2,-14 9,-13 16,-4", "14,7 7,14.6 -3,15.6 -10,12", 2.6, 0, 0, 1, 0) with
    {
        Iris = (0.6, 0.6, 15, 17),
        Lashes = ["9,-12,2 18,-9,1.5 26,-12,0", "13,-7,1.8 19,-2,1.2 26,-2,0",
            "-14,5,1.4 -17,13,1.2 -17,18,0"],
    }, _ => [new("spots", [Ellipse(4, 22, 1.8), Ellipse(11, 20, 2.2), Ellipse(17, 15, 1.6), Ellipse(16, 23, 1.3)], "#fffdf9")]);

    /// <summary>
    /// A point marked ! is a corner and unmarked points are rounded off; here each point of the
    /// lids and of the iris is marked, which gives the cut-stone edges. The facets keep 1 unit
    /// inside the corners of the hexagon, as 10,9 does against 11,9 and 0,17 against 0,18. Resize
    /// them with IrisShape, or they stick out of the stone.
    /// </summary>
    void JewelEyes() => Add(79, Open("-16,1! -10,-14! 6,-17! 16,-5!", "14,10! 3,19! -10,15!", 2.2, 2, 0, 1, 0) with
    {
        IrisShape = Shape("0,-17! 11,-9! 11,9! 0,18! -11,9! -11,-9!"),
        Pupil = (0, 0.6, 0.8),
        Lights = [(-5, -6, 2.4, 3.4)],
    }, _ => [new("facets", [Shape("0,7! 10,9! 0,17!"), Shape("-10,-8! -5,1! -10,8!"), Shape("10,-8! 5,1! 10,3!")], "#ffffff", 0.5)]);

    /// <summary>
    /// The iris spans y -18.6 to 20.6 in a white that runs from -20 to 21, so there is room for a
    /// whole sky. Lights is set to four specks, none above 1.2 in radius, because a usual large
    /// highlight would outshine the stars of the layer below. Stars and specks are spread by hand
    /// so as not to cover one another.
    /// </summary>
    void NightSkyEyes() => Add(80, Open("-16,3 -13,-12 -2,-20 9,-17 16,-6", "15,8 9,18 0,21 -9,18 -14.6,10", 2.6, 3, 0, 1, 0) with
    {
        Iris = (0, 1, 14.6, 19.6),
        Lights = [(7, -8, 1.2, 1.2), (-8, 7, 1, 1), (0, 15, 0.9, 0.9), (9, 2, 0.8, 0.8)],
    }, _ => [new("sky", [Emblem(2, -5, -7, 6), Star(6, 10, 4.4, 0.34, 4), Star(-5, 13, 2.6, 0.34, 4)], "#fffbe0")]);

    /// <summary>Blossoms, with petals for lashes.</summary>
    void BlossomEyes() => Add(81, Open("-15.6,2 -12,-10 -1,-16 10,-13 15.6,-2", "14,9 8,16 0,18 -9,15.6 -14,9", 1.8, 0, 0, 1, 0) with
    {
        IrisShape = Emblem(Flowers, 0, 1.6, 13.6),
        Pupil = (0, 1.6, 0.6),
        Lights = [(-4, -5, 2.8, 3.2), (5, 7, 1.6, 1.6)],
    }, _ => [new("petals", [Ellipse(8, -20, 5, 2.6, -60), Ellipse(16, -15, 5.6, 2.8, -36), Ellipse(20, -6, 5, 2.6, -8)], "#ff7fa6")]);

    /// <summary>Black where others are white.</summary>
    void DemonEyes() => Add(82, Open("-16,7! -9,-5 2,-11 17,-13!", "15,1 8,12 -2,15 -11,12", 2.4, 1, 0, 1.3) with
    {
        Iris = (0, 1, 9, 11.6),
        Pupil = (0, 1, 0.68),
        Sclera = "#2a1630",
    });

    /// <summary>
    /// Styles 83 to 92. Flat drawing is got here by taking things away: an empty Lights means no
    /// highlights, and an empty array after the upper line means no further strokes. Where a line
    /// has to close, as round the old cartoon's eye, its string repeats the first point at the end.
    /// The slice in that eye's iris is a wedge reaching x 9, beyond the ellipse's edge at 6, so the
    /// cut opens at the side instead of leaving a hole.
    /// </summary>
    void CartoonEyes() => AddAll(
        OldCartoonEyes, BeanEyes, PixelEyes, SleeplessEyes, HeroEyes, HeroineEyes, KindlyEyes, HalfMoonEyes, RascalEyes, DowncastEyes);

    /// <summary>An old cartoon's, with a slice cut out.</summary>
    void OldCartoonEyes() => Add(83, new("-11,2 -8,-14 0,-20 8,-14 11,2 8,15 0,19 -8,15",
        "-11,2,.8 -8,-14,1 0,-20,1.3 8,-14,1 11,2,.8 8,15,.7 0,19,.7 -8,15,.7 -11,2,.8", [])
    {
        IrisShape = Cut(Ellipse(-1, 5, 7, 12), Shape("-1,3! 9,-5! 9,4!")), Pupil = (-2, 8, 0.44), Lights = [],
    });

    /// <summary>
    /// The outline is barely 12 wide, while the iris, with radii of 10 and 14 about 0,2.6, is wider
    /// and reaches beyond it on all sides. The eye therefore reads as one solid bean.
    /// </summary>
    void BeanEyes() =>
        Add(84, new("-6,3 -4.6,-6 0,-9 4.6,-6 6,3 4.6,11 0,14 -4.6,11", "-6,-1,.4 -4,-7,1 0,-9.4,1.3 5,-6,1.2 10,-8,0", [],
            "-7,18,0 0,17,.6 7,18,0")
        {
            Iris = (0, 2.6, 10, 14), Pupil = (0, 3, 0.6), Lights = [(-1.6, -3, 2, 2.6)],
        });

    /// <summary>
    /// Everything is made of boxes given as x, y, width and height, so nothing is rounded. The
    /// upper line is a hair of width .1 at y -12, which falls within the first lid box (y -15 to
    /// -10); the four boxes are the lid one actually sees. Lights is empty because highlights are
    /// round, and the square ones come from the "light" layer instead. The iris box ends at y 15,
    /// level with the outline's lowest step.
    /// </summary>
    void PixelEyes() => Add(85, new("-12,-10! 12,-10! 12,10! 8,10! 8,15! -8,15! -8,10! -12,10!", "-8,-12,.1 8,-12,.1", [])
    {
        IrisShape = Box(-8, -10, 16, 25), Pupil = (0, 2, 0.6), Lights = [],
        More = () =>
        [
            new("lid", [Box(-10, -15, 22, 5), Box(-15, -10, 5, 5), Box(12, -10, 5, 9), Box(16, -15, 5, 5)], lash),
            new("light", [Box(-8, -7, 6, 6), Box(3, 8, 4, 4)], "#ffffff"),
        ],
    });

    /// <summary>
    /// Powder centred at y 11 with a radius of 12 spans -1 to 23, so the shadow falls under the eye
    /// and is cut off where the white begins. The two creases follow it at y 18 and 22, inside that
    /// reach; move them along with the powder.
    /// </summary>
    void SleeplessEyes() => Add(86, Open("-15,-3! -7,-5 5,-5 15,-3!", "13,7 6,12.6 -3,13 -11,8", 2.4, 0, 0, 1, 4) with
    {
        Iris = (0, 0, 7.6, 9.6),
        Pupil = (0, 1, 0.52),
        Lights = [(-2.6, -1, 1.2, 1.2)],
    }, eye => [Powder(eye, "#7a5a8e", 0, 11, 17, 12), Painted("#6a4470", "-11,13,0 0,18,.6 12,13,0", "-7,19,0 2,22,.5 11,18,0")]);

    /// <summary>Square, with a small iris.</summary>
    void HeroEyes() =>
        Add(87, new("-14,0! 13,-12! 16,6! 10,13! -10,13!", "-17,2,.6 -12,-1.6,2.4 13,-13,2.6! 17,5,.5", ["-9,13.4,.4 10,13.4,.9! 13,10,0"],
            Crease: "-17,-3,0 -15,-8,.7 -16,-13,0")
        {
            Iris = (-1, 3, 7, 9.6), Pupil = (-1, 3, 0.54),
        });

    /// <summary>
    /// A tall eye, from y -22 to 23, hence an iris of 12.6 by 21 and a pupil above full size. One
    /// large light sits high on the left and three small ones follow the lower edge of the iris,
    /// leaving the right side free for the spark at 5,2.
    /// </summary>
    void HeroineEyes() => Add(88, Open("-14,6 -14,-11 -5,-22 7,-21 15,-9 16,6", "11,19 1,23 -9,19", 2.8, 5, 3, 1.25, 0) with
    {
        Iris = (0.4, 1, 12.6, 21),
        Pupil = (0.4, 0, 1.1),
        Lights = [(-4.6, -11, 4.4, 5.6), (-5, 13, 1.5, 1.5), (0, 16, 1.5, 1.5),
            (5, 14, 1.5, 1.5)],
    }, _ => [new("spark", Star(5, 2, 7, 0.24, 4), "#ffffff")]);

    /// <summary>
    /// The smile is in the outline: the lower lid stays flat at about y 8 while the upper one
    /// arches. Three strokes fan out from the outer corner and a fourth runs below, each tapering
    /// to 0 so that they look like creases and not like lashes.
    /// </summary>
    void KindlyEyes() => Add(89, Open("-13,6! -7,-3 2,-5.6 10,-2 14,6!", "7,8.6 0,8 -7,8.6", 2, 0, 0, 1, 4) with
    {
        Iris = (0, 2, 8, 9.6),
        Pupil = (0, 2, 0.54)
    },
        _ => [Painted(flush, "16,3,.6 22,-1,0", "17,7,.6 23,7,0", "15,10,.6 21,14,0", "-8,13,0 1,14.6,.6 10,13,0")]);

    /// <summary>
    /// Both ends of the outline are corners at y 10 with nothing between them, so the shape closes
    /// with a straight edge below. The lower line rises slightly in the middle, to 9.6, to cover
    /// that edge; raise or lower the two together.
    /// </summary>
    void HalfMoonEyes() => Add(90, new("-14,10! -11,-6 0,-14 11,-6 14,10!", "-15,10,.6 -11.6,-6,1.6 0,-14.6,2.2 11.6,-6,1.8 15,10,.8",
        ["-16,11,.4 0,9.6,.9 17,11,.4"])
    {
        Iris = (0, 2, 10, 14), Pupil = (0, 1, 0.76),
    });

    /// <summary>Round, with a pinhead of an iris.</summary>
    void RascalEyes() => Add(91, new("-14,-3! 0,-11 15,-12! 14,5 7,14 -3,15 -11,10", "-16,-1,.4 -8,-8,1.8 3,-12,2.2 18,-13,.6",
        ["14.6,-10,.8 13,8,.8 0,15.6,.8 -11,10,.5"])
    {
        Iris = (-1, -1, 4.8, 6), Pupil = (-1, -1, 0.36), Lights = [(-2.6, -3, 1.1, 1.1)],
    });

    /// <summary>Cast down, behind long lashes.</summary>
    void DowncastEyes() => Add(92, new("-15,3! -5,5 6,4 16,0! 12,11 3,16 -8,13", "-17,1,0 -7,4.6,2 5,3.6,2.8 17,-1,1.6",
        ["14,0,2 20,2,1.2 25,0,0", "10,3,1.8 16,8,1 21,8,0", "5,4,1.6 9,9,.8 13,11,0"], "10,13.6,0 2,16.8,.5 -6,15,0",
            "-14,-3,0 0,-11,.6 15,-6,0")
    {
        Iris = (-1, 5, 10.6, 12), Pupil = (-1, 9, 0.5), Lights = [(-5, 9, 2, 1.6)],
        More = () => [new("lid", Shape("-15,2! -9,-7 2,-11 12,-8 16,-1! 4,3"), "#c8649a", 0.3)],
    });
}

/*
 * Turns lists of numbers for lids, lashes and iris into the drawn layers of the eye styles. A
 * style method hands Add an Eye, either written out in full or worked out by Open from the two lid
 * lines, and initialisers set the iris, pupil and lights where the defaults don't fit. Add
 * registers three parts for a style, one for each direction of look, and a fourth for its
 * highlight. Describe starts it all: it runs the groups of styles, then adds pupils made from
 * emblems. In these coordinates y grows downwards.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// Eyes and pupils. An eye is drawn as the second, near one, its outer corner to the right; the first is its mirror image.
/// The game cuts nothing, so the iris is cut by the lids here, and every style gives its pupil a place that fits.
/// </summary>
sealed partial class Eyes : Category
{
    /// <param name="White">the opening; closed eyes have none</param>
    /// <param name="Lid">ribbons, as lashes, the line below and the crease</param>
    /// <param name="Iris">x, y, width, height</param>
    /// <param name="Pupil">x, y, size</param>
    /// <param name="Lights">the shine, if it differs</param>
    sealed record Eye(string? White, string Lid, string[] Lashes, string? Low = null, string? Crease = null)
    {
        /// <summary>
        /// W and H are radii, since the fades run from y - h to y + h: by default from 1.2 - 17.4 =
        /// -16.2 down to 18.6. The oval may reach past the opening, because Iris cuts it.
        /// </summary>
        public (double X, double Y, double W, double H) Iris { get; init; } = (-0.4, 1.2, 13, 17.4);
        public (double X, double Y, double Size) Pupil { get; init; } = (-0.4, 0, 1);
        /// <summary>
        /// Null takes the shared shine, fitted to the pupil, while an empty array draws no light at
        /// all. Lights given here are used as they stand, without the pupil's size or height.
        /// </summary>
        public (double X, double Y, double W, double H)[]? Lights { get; init; }
        public bool Tears { get; init; }
        public string Sclera { get; init; } = "#fffdfb";
        public string LashColour { get; init; } = lash;

        /// <summary>An iris that is no oval.</summary>
        public SKPath? IrisShape { get; init; }

        /// <summary>What else is drawn, below the lashes.</summary>
        public Func<Layer[]>? More { get; init; }
    }

    const string lash = "#42182b", flush = "#9a4450";
    /// <summary>
    /// Offsets and radii for a pupil of size 1 at height 0. Add multiplies all four numbers by the
    /// pupil's size and adds its height to Y, so resizing a pupil resizes these lights too.
    /// </summary>
    static readonly (double X, double Y, double W, double H)[] shine = [(-4.8, -6.6, 4.5, 5.6), (5.4, 8, 2.5, 3), (7.2, 1.4, 1.1, 1.3)];

    /// <summary>The iris, cut by the lids. Its colour thins out below, where the white shines through; its line darkens it above.</summary>
    static Layer[] Iris(SKPath white, double x, double y, double w, double h, SKPath? shape)
    {
        var whole = Meet(shape ?? Ellipse(x, y, w, h), white);
        // The inner oval sits 0.8 lower and its vertical radius is 1.6 less, so the uncut ring is
        // 2.4 thick at the top, 0.8 at the bottom and 1.3 at the sides. Another shape gets an even
        // rim of 1.2 instead, cut by the opening afterwards.
        var ring = shape == null ? Cut(whole, Ellipse(x, y + 0.8, w - 1.3, h - 1.6)) : Meet(Rim(shape, 1.2), white);
        return
        [
            new("c1", whole, fade: new((0, y - h * 0.42), (0, y + h), [1, 0.95, 0.4])),
            Layer.Group("c2",
                new("upper", whole, fade: new((0, y - h), (0, y + h * 0.45), [0.8, 0.42, 0])),
                new("ring", ring, fade: new((0, y - h * 0.75), (0, y + h), [0.95, 0.8, 0.5]))),
        ];
    }

    /// <summary>
    /// Registers eyes/{style}-1 to -3 and eyes/{style}-highlight. The looks differ only in aside,
    /// which shifts iris and pupil by 3.6 while white, lids and lashes stay put. The pupil's place
    /// is passed beside the drawing, or null when the eye is closed.
    /// </summary>
    void Add(int style, Eye eye)
    {
        var (px, py, size) = eye.Pupil;
        // 1 ahead, 2 the first eye aside, 3 the second
        foreach (var (look, aside) in new[] { (1, 0.0), (2, -3.6), (3, 3.6) })
            Add($"eyes/{style}-{look}", () =>
            {
                // Null marks a closed eye from here on: white, iris and shade fall away, and c1
                // and c2 remain as layers without a path.
                var white = eye.White == null ? null : Shape(eye.White);
                var (x, y, w, h) = eye.Iris;
                // The oval is moved through its x below, but a ready path has to be shifted here,
                // or it would look ahead in looks 2 and 3.
                var shape = eye.IrisShape == null ? null : Moved(eye.IrisShape, aside, 0);
                var lashes = Join(Ribbons([eye.Lid, .. eye.Lashes]));
                // The list is in drawing order, and null stands for a layer this eye lacks. The
                // empty pupil group holds a place above the iris and under the shadow of the lid.
                // That shadow is the opening minus itself moved 5.4 down, which leaves a band
                // along the upper edge.
                return
                [
                    .. white == null ? [new("c1", white), new("c2", white)]
                        : (Layer[])[new("white", white, eye.Sclera), .. Iris(white, x + aside, y, w, h, shape)],
                    Layer.Group("pupil"),
                    white == null ? null : new("shade", Cut(white, Moved(white, 0, 5.4)), "#6a2a5c", 0.24),
                    .. eye.Tears ? Tears(white!) : [],
                    .. eye.More?.Invoke() ?? [],
                    eye.Low == null ? null : new("low", Ribbon(eye.Low), flush, 0.8),
                    eye.Crease == null ? null : new("crease", Ribbon(eye.Crease), flush, 0.7),
                    eye.LashColour == lash ? null : new("lashline", Stroke(lashes, 1.2), lash, 0.6),
                    new("lash", lashes, eye.LashColour),
                ];
            }, eye.White == null ? null : (px + aside, py, size));

        // the lights lie on the same side of both eyes, so they are parts of their own
        var lights = eye.Lights ?? [.. shine.Select(l => (l.X * size, py + l.Y * size, l.W * size, l.H * size))];
        // One highlight serves all three looks, so aside plays no part in it. SleepyEyes, with
        // size 0.78 and height 5, gets its first light at -4.8 * 0.78 = -3.74 and 5 - 6.6 * 0.78 =
        // -0.15. A closed eye still registers the part, with nothing in it.
        Add($"eyes/{style}-highlight", [new("shine", eye.White == null ? [] : lights.Select((l, i) =>
            Ellipse(l.X, l.Y, l.W, l.H, i > 0 ? 12 : 18)), "#ffffff")]);
    }

    static Layer[] Tears(SKPath white)
    {
        // The drops start near the lower lid and run down the cheek, so they are left uncut; the
        // water in the eye is trimmed by the opening.
        SKPath[] drops = [Shape("9,15! 14.6,22 14,29 9.4,31.4 5.6,28 6,22"), Shape("-9,16! -6,22 -7,27 -10.4,28.4 -13.4,25.6 -12.6,21")];
        return
        [
            new("tears", [Meet(Shape("-17,8 -8,11.6 0,10 8,12 17,8 17,24! -17,24!"), white), .. drops], "#d6f0ff", 0.86),
            new("tearline", drops.Select(t => Rim(t, 0.7)), "#5b93c4", 0.8),
        ];
    }

    /// <summary>An open eye, its lids drawn along the opening.</summary>
    /// <param name="upper">from the inner corner over the top to the outer corner</param>
    /// <param name="lower">from there back, without the corners</param>
    /// <param name="lid">width of the upper lid</param>
    /// <param name="outer">lashes, counted from the outer corner upwards</param>
    /// <param name="below">lashes below</param>
    static Eye Open(string upper, string lower, double lid = 2.4, int outer = 2, int below = 0, double length = 1, double crease = 5)
    {
        Knot[] top = Curve.Points(upper), bottom = Curve.Points(lower);
        var n = top.Length - 1;
        var (inner, corner) = (top[0], top[n]);
        // The sine swells the lid from 0.48 of its width at the inner corner towards the full
        // width just past the middle, and back to 0.54 at the outer one: 1.16, 2.4 and 1.29 for a
        // lid of 2.4. Corner marks are kept only between the ends, since the ribbon runs on past
        // both.
        var edge = top.Select((q, i) =>
            $"{q.X},{q.Y - 1},{lid * Math.Sin(Math.PI * (0.16 + 0.66 * i / n)):0.##}{(q.Corner && i is > 0 && i < n ? "!" : "")}");
        // The last lower point is left out because the return adds it again as the ribbon's thin
        // end. DollEyes gives 11,16.6,0.6 then 1,20.6,0.35 and -9,17.6,0.35, before the end at
        // -14.4,10.4,0.
        var low = bottom.Reverse().Skip(1).Reverse().Select((q, i) => $"{q.X},{q.Y + 0.6},{(i == 0 ? 0.6 : 0.35)}");

        // lashes leave the lid near its outer end and bend up
        string Lash(int i)
        {
            // Counts back from the outer corner in steps between the lid's points: with five
            // points n is 4, so the first lash sits at 3.9 and the second at 3.48. The result must
            // not fall below zero, which limits outer on a lid of few points.
            double t = n - 0.1 - i * 0.42;
            var (a, b) = (top[(int)t], top[Math.Min(n, (int)t + 1)]);
            // A negative angle points up. Each lash further in is steeper by 0.36 and shorter:
            // with length 1.3 the first is 11.18 long at -0.12, and the fifth 7.02 at -1.56,
            // nearly upright.
            double u = t - (int)t, x = a.X + (b.X - a.X) * u, y = a.Y + (b.Y - a.Y) * u, angle = -0.12 - i * 0.36,
                l = length * (8.6 - i * 0.8);
            return $"{x - 2},{y - 0.4},{lid * 0.75:0.##} "
                + $"{x + l * 0.55 * Math.Cos(angle + 0.2)},{y + l * 0.55 * Math.Sin(angle + 0.2)},{lid * 0.45:0.##} "
                + $"{x + l * Math.Cos(angle)},{y + l * Math.Sin(angle)},0";
        }
        string Below(int i)
        {
            // Takes the lower points in order from the outer corner, and stays at the last one
            // when below asks for more lashes than there are points.
            var q = bottom[Math.Min(i, bottom.Length - 1)];
            return $"{q.X},{q.Y},.7 {q.X + 2.2 - i * 0.8},{q.Y + 2.8},.4 {q.X + 3.6 - i * 1.6},{q.Y + 4.4},0";
        }
        // Upper and lower together go once round the opening, which is why lower must leave out
        // the corners and run back inwards. The lid ribbon starts and ends beyond the corners with
        // width 0, and a crease of 0 means no fold.
        return new($"{upper} {lower}",
            $"{inner.X - 0.8},{inner.Y + 2.2},0 {string.Join(' ', edge)} {corner.X + 1.6},{corner.Y + 3},0",
            [.. Enumerable.Range(0, outer).Select(Lash), .. Enumerable.Range(0, below).Select(Below)],
            $"{corner.X - 0.4},{corner.Y + 4},0 {string.Join(' ', low)} {bottom[^1].X},{bottom[^1].Y + 0.4},0",
            crease == 0 ? null : $"{Fold(0.2)},0 {Fold(0.55)},.5 {Fold(0.85)},0");

        string Fold(double part)
        {
            // Part must be below 1, so that a next point exists. In DeepFoldedEyes 0.55 of 4 steps
            // is 2.2, a fifth of the way from -2.4,-12.6 to 8,-11, and the fold lies 6.4 + 1.6
            // above that, at -0.32,-20.28.
            var t = part * n;
            var (a, b) = (top[(int)t], top[(int)t + 1]);
            return $"{a.X + (b.X - a.X) * (t - (int)t)},{a.Y + (b.Y - a.Y) * (t - (int)t) - crease - 1.6}";
        }
    }

    public override void Describe()
    {
        AddAll(OrdinaryEyes, Feelings, Winks, MadeUpEyes, CreaturesEyes, CartoonEyes, Pupils);
        // Each pair is a pupil's number and the emblem it is made from. The emblem is drawn round
        // 0,0, so the stretch to 0.92 by 1.1 leaves it in place.
        foreach (var (frame, emblem) in new[] { (23, 6), (25, 8), (26, 10), (28, 12), (29, 13) })
            Pupil(frame, Sized(Emblem(emblem, 0, 0, 7.4), 0.92, 1.1));
    }

    /// <summary>
    /// Listed in the order of their style numbers, 1 to 30. The number is written in each method
    /// and goes into the part names, so moving an entry here does not renumber it.
    /// </summary>
    void OrdinaryEyes() => AddAll(
        BrightEyes, GentleEyes, SharpEyes, BoyishEyes, SleepyEyes, WideEyes, DollEyes, AlmondEyes, CatEyes, MelancholyEyes, ButtonEyes,
        FriendlyEyes, LuminousEyes, SmugEyes, KeenEyes, LinedEyes, PuppyEyes, FieryEyes, FlatLiddedEyes, TallEyes, DullEyes,
        LongLashedEyes, InnocentEyes, FoxEyes, DeepFoldedEyes, GreatLightEyes, PlainEyes, BoldEyes, WingedEyes, StartledEyes);

    void BrightEyes() => Add(1, new("-15.6,1 -12.6,-10.5 -3,-17.6 7,-15.4 14.2,-6.5 15,5 10,14.6 1,18.4 -8,15.6 -13.6,9",
        "-16.4,3.4,0 -13,-9.6,1.2 -2.6,-18.6,2.5 8.6,-16.2,2.6 15.4,-6.4,2.2 16.4,2.4,0",
        ["10,-15.6,2.4 15.6,-13,1.5 21.4,-14.6,0", "14.4,-9.6,1.9 18.6,-7.4,1 22.4,-8,0"],
        "14.4,7,0 9.6,15.6,.6 1.4,19,.35 -5,18,0", "-10,-20.6,0 -1,-24.8,.5 9,-22.4,0"));

    /// <summary>The outer corner hangs.</summary>
    void GentleEyes() => Add(2, new("-15.4,-1 -12,-11.6 -3,-16.8 6.6,-14.6 14,-5 15.2,6 10.4,15 1,18 -8,15 -13.6,8",
        "-16.2,1.4,0 -12.4,-11,1.2 -2.8,-17.8,2.3 8,-15,2.4 15.6,-4.4,2.3 18.4,6.6,0",
        ["13,-8.8,2 18.6,-3.4,1.2 23.6,-2.8,0"],
        "15,8.6,0 10,16,.6 1.4,18.8,.35 -5,17.4,0", "-9,-20.8,0 1,-23.8,.5 12.4,-18,0"));

    /// <summary>The outer corner rises.</summary>
    void SharpEyes() => Add(3, new("-15.4,5 -11.6,-5.4 -3,-12.6 7,-14 15.6,-9 14.4,3 9,13.4 0,16.6 -9,14.4",
        "-17,8.4,0 -12.2,-5,1.2 -3,-13.8,2.3 8,-15.6,2.6 16.2,-9.4,2 16.6,-1,0",
        ["4,-15,2.2 13,-15,2 23.6,-21.6,0", "14.6,-10.4,1.7 18.6,-10,.9 22.8,-13,0"],
        "14,4.6,0 9,14,.65 1,17.4,.35 -5,16.6,0", "-8,-17.6,0 2,-21,.5 11,-21.2,0")
    { Iris = (-0.4, 1, 12.4, 16) });

    /// <summary>Lower, a plain strong lid.</summary>
    void BoyishEyes() => Add(4, new("-14,2 -11,-7 -2.6,-11.6 7,-10.6 13.4,-4 13.2,5.4 8.6,13.6 0.6,16.2 -7.6,13.8 -12.4,8",
        "-15,3.6,0 -11.4,-7.4,1.3 -2.6,-12.8,2 7.6,-11.8,2.1 15,-5.4,1.5 18.4,-2,0", [],
        "10,13,0 5,16.4,.55 -2,16.6,0", "-7,-17.4,0 2,-19.4,.5 11,-17,0")
    { Iris = (-0.4, 1, 11.4, 15.8), Pupil = (-0.4, 0.4, 0.92) });

    /// <summary>The lid half down.</summary>
    void SleepyEyes() => Add(5, new("-15,2! -9,-4 2,-5.6 12,-3.4 15.6,1.6! 14.4,9 9,15.6 0.6,18 -8,15.4 -13.4,9",
        "-17,3.6,0 -10,-4.4,1.5 2,-6.8,2.1 12.4,-4.2,2 18.6,3,0",
        ["12,-3.6,1.8 17.4,-1,1.2 23,-2.4,0"],
        "14.4,8.6,0 9,16.4,.6 1,18.8,.35 -5,17.6,0", "-11,-9.4,0 1,-13,.6 13.6,-9.6,0")
    {
        Iris = (-0.4, 2, 12.4, 15.4),
        Pupil = (-0.4, 5, 0.78)
    });

    /// <summary>Round, with fine lower lashes.</summary>
    void WideEyes() => Add(6, new("-15.8,1 -12.4,-11.4 -2.6,-18 7.6,-15.8 14.8,-6.4 15.4,5.6 10.2,15.4 1,19 -8.4,16.2 -14,9.4",
        "-16.6,2.6,0 -13,-11,1 -2.4,-19,1.9 8.8,-16.6,2 15.8,-6.4,1.8 16.8,2,0",
        [
            "-1,-18.6,1.6 1,-22.4,.7 .6,-25,0", "7,-16.8,1.6 11,-20.2,.8 12.4,-23.4,0", "12.6,-11.6,1.7 17.4,-13.4,.8 20.4,-16.4,0",
            "15.4,-5,1.5 19.6,-5.4,.8 22.8,-7.4,0", "10.8,14.4,.7 13.4,17.4,.4 15.4,18.4,0", "5.4,18,.7 6.4,21,.4 7.8,22.6,0",
        ],
        "15.4,6,0 10.4,16,.7 1.4,19.8,.45 -6,18.4,0")
    { Iris = (-0.4, 1.2, 13.2, 17.6) });

    void DollEyes() => Add(7, Open("-15.4,2 -13,-11 -3,-18.6 7.4,-16.6 14.6,-7 15.6,4", "11,16 1,20 -9,17 -14.4,10", 1.8, 4, 3) with
    {
        Iris = (-0.4, 1.4, 13.6, 18.4)
    });

    void AlmondEyes() => Add(8, Open("-16.6,5 -10,-5.4 0,-10 10,-8.6 17.6,0.6", "12.4,10 2,14.4 -8.4,12.6", 2.4, 1) with
    {
        Iris = (-0.2, 1, 11.4, 14),
        Pupil = (-0.2, 1, 0.84)
    });

    /// <summary>
    /// The mark on the outer corner stays in the opening, but Open leaves it off the lid ribbon. A
    /// length of 1.5 makes the one lash 12.9 long.
    /// </summary>
    void CatEyes() => Add(9, Open("-16,8 -11,-3 -2,-10.6 9,-13.6 18.4,-13.4!", "15,2 8,12.4 -1,15.6 -10,13.6", 2.8, 1, 0, 1.5) with
    {
        Iris = (-0.2, 1.4, 11.6, 15),
        Pupil = (-0.2, 1.4, 0.88)
    });

    /// <summary>A heavy lid, falling outwards.</summary>
    void MelancholyEyes() => Add(10, Open("-15.6,-4 -8,-8.4 3,-8 12,-3 16.6,6", "12,14.6 3,18 -7,15.4 -13.4,6", 3, 2, 0, 1, 3.4) with
    {
        Iris = (-0.6, 2, 12, 15.6),
        Pupil = (-0.6, 4, 0.82)
    });

    void ButtonEyes() => Add(11, Open("-10.4,2 -9,-9 -2,-15 5,-14 10,-6 10.6,4", "8,13.6 0,17.6 -7.6,13.6", 2, 1, 0, 0.8, 0) with
    {
        Iris = (0, 1.2, 10.6, 16.6),
        Pupil = (0, 0, 0.92)
    });

    /// <summary>Over rosy cheeks; the iris darkens towards its middle, so it needs no pupil.</summary>
    void FriendlyEyes() =>
        Add(12, Open("-15,2 -12,-9 -2.8,-15.2 7.4,-13.6 14.6,-5.4", "14.4,5.4 9.6,14.4 0.8,17.6 -8,15 -13.4,9", 2.6, 0) with
        {
            Iris = (-0.4, 1, 12.6, 17),
            More = () =>
            [
                new("core", Ellipse(-0.4, -0.6, 8, 11), "#14102e", fade: Fade.Around(-0.4, -0.6, 8, 11, 0.72, 0.7, 0.6, 0)),
                new("cheek", Ellipse(4, 24.4, 11, 5.4), "#ff5f63", fade: Fade.Around(4, 24.4, 11, 5.4, 0.36, 0.28, 0)),
            ],
        });

    void LuminousEyes() =>
        Add(13, Open("-15.8,1 -12.6,-11.6 -3,-18.4 7.4,-16.4 14.6,-6.6 15.4,5", "10.4,15.4 1,19.4 -8.4,16.4 -14,9.4", 2.4, 3) with
        {
            Iris = (-0.4, 1.2, 13.4, 17.8),
            Lights = [(-5, -7.4, 5, 6), (6, 7, 3.6, 4.2), (6.4, -6, 1.8, 2.1), (-5.4, 8, 1.6, 1.9),
                (-0.4, 12.6, 1.3, 1.3)],
        });

    /// <summary>The lower lid comes up.</summary>
    void SmugEyes() => Add(14, Open("-15.4,1 -12,-9.6 -2.6,-15.4 7.6,-13.6 15.6,-4", "13,5.4 2,7.6 -9,6.6", 2.5, 2) with
    {
        Iris = (-0.4, -1, 12, 15),
        Pupil = (-0.4, -2, 0.84)
    });

    void KeenEyes() => Add(15, Open("-15,4 -6,-2.6 5,-6.4 16.4,-7.4!", "14,2.6 7,9.4 -2,11.4 -10,9.4", 3, 0, 0, 1, 4) with
    {
        Iris = (-0.4, 1.4, 9.6, 12.6),
        Pupil = (-0.4, 2, 0.74)
    });

    /// <summary>
    /// Low given here replaces the line Open worked out, and is up to 1.6 wide where that one has
    /// 0.6.
    /// </summary>
    void LinedEyes() => Add(16, Open("-16,1 -12,-9.4 -2,-14.6 8,-12.8 16,-4", "14.4,6 8,13.6 0,16 -9,13.8 -14.4,8", 3, 2, 0, 1.2) with
    {
        Iris = (-0.4, 1, 12, 15.6),
        Low = "16.4,2,0 13.4,8.6,1.6 7.4,14.4,1.4 -.6,16.8,1 -9.4,14.4,.7 -14.6,8.4,0",
    });

    void PuppyEyes() => Add(17, Open("-15,-6 -9,-13.6 1,-15.4 10,-10.4 16,0 17,9", "11,17.4 2,19.4 -7,16 -13.4,7", 2.2, 1) with
    {
        Iris = (0.4, 1.8, 13, 16.8),
        Pupil = (0.4, 1.4, 1)
    });

    /// <summary>Steep and long.</summary>
    void FieryEyes() => Add(18, Open("-16.4,9! -8,-3 3,-10.4 18,-15!", "15,0 8,11.4 -2,15.6 -11,14", 2.8, 2, 0, 1.2) with
    {
        Iris = (0, 1, 10.8, 14.4),
        Pupil = (0, 1.4, 0.84)
    });

    /// <summary>Half asleep.</summary>
    void FlatLiddedEyes() =>
        Add(19, Open("-15,1! -9,0 2,-0.6 12,0.6 16,2.6!", "13.4,11 7,17 0,18.4 -8,16.4 -13,10", 2.8, 2, 0, 0.9, 6) with
        {
            Iris = (-0.4, 3, 12, 14.6),
            Pupil = (-0.4, 8, 0.62)
        });

    void TallEyes() => Add(20, Open("-11.6,6 -11.6,-10 -5.4,-20.6 5,-20.4 11,-11 12,5", "9.4,16.6 1,21 -7,18.4", 2.4, 2) with
    {
        Iris = (-0.2, 1.6, 10.6, 19),
        Pupil = (-0.2, 0.6, 0.96)
    });

    /// <summary>No light in them.</summary>
    void DullEyes() =>
        Add(21, Open("-15.4,0 -12,-9.6 -2.6,-14.4 7.6,-12.6 14.8,-4 15.4,5", "10.4,14.4 1,17.8 -8,15 -13.8,8", 2.2, 1) with
        {
            Iris = (-0.4, 1, 12, 15.8),
            Lights = []
        });

    void LongLashedEyes() =>
        Add(22, Open("-15.6,3 -12,-8.6 -2.4,-15.4 8,-14 15.4,-6.4", "14.4,4.6 9,13.6 0.6,17 -8.6,14.8 -13.8,9", 2.8, 5, 0,
            1.3) with
        { Iris = (-0.4, 0.8, 12.4, 16) });

    /// <summary>A fine line round a large eye.</summary>
    void InnocentEyes() =>
        Add(23, Open("-16,2 -13.4,-12 -3.4,-19.6 7.6,-18 15.4,-8 16.4,4", "12,16.4 1.6,20.8 -9,18 -15,10.6", 1.3, 1, 0, 0.8,
            4) with
        { Iris = (-0.2, 2, 12.6, 16.6), Pupil = (-0.2, 1.6, 0.9) });

    /// <summary>
    /// The iris is only 8 by 11, so the pupil shrinks to 0.66 and takes the shine with it: the
    /// largest light becomes 2.97 by 3.7.
    /// </summary>
    void FoxEyes() => Add(24, Open("-17,8! -8,0 3,-4.6 18,-10!", "13,2 5,7.4 -6,9.4", 2.6, 1, 0, 1.3, 4) with
    {
        Iris = (0, 0.6, 8, 11),
        Pupil = (0, 1, 0.66)
    });

    void DeepFoldedEyes() =>
        Add(25, Open("-15.6,2 -12,-7.6 -2.4,-12.6 8,-11 15.6,-2.6", "14.4,6 9,14 0.6,17 -8.6,14.8 -13.8,9", 2.2, 2, 1, 1,
            6.4) with
        { Iris = (-0.4, 1.2, 12, 15.4) });

    /// <summary>Two great lights.</summary>
    void GreatLightEyes() => Add(26, Open("-15.8,1 -12.6,-11 -3,-17.8 7.4,-15.8 14.6,-6.4 15.4,5", "10.4,15 1,19 -8.4,16 -14,9.4", 2, 3,
        2) with
    { Lights = [(-4, -6, 6.2, 6.8), (4.6, 6.6, 4.6, 5)] });

    /// <summary>One line and no fold.</summary>
    void PlainEyes() => Add(27, Open("-15.6,4 -9,-5 1,-8.4 10,-6.4 16.4,2.4", "11,10.4 2,13.6 -8,12", 1.8, 0, 0, 1, 0) with
    {
        Iris = (-0.2, 1.2, 10.6, 13),
        Pupil = (-0.2, 1.6, 0.8)
    });

    /// <summary>Thick above, corners square.</summary>
    void BoldEyes() => Add(28, Open("-15,2! -12.6,-10 -1,-13.6 12,-11.6 16,-2!", "13.4,11 4,16 -7,14.6 -13,10", 3.6, 0, 0, 1, 4.6) with
    {
        Iris = (-0.4, 1, 11.4, 15),
        Pupil = (-0.4, 1, 0.88)
    });

    /// <summary>A wing drawn out at the corner.</summary>
    void WingedEyes() => Add(29, Open("-15.6,3 -12,-8 -2.4,-14.4 8,-13 15.6,-5.4", "14.4,4.6 9,13 0.6,16.4 -8.6,14.2 -13.8,9", 2.6, 1, 0,
        1.9) with
    { Iris = (-0.4, 1, 12.2, 15.8) });

    /// <summary>
    /// The narrow iris leaves white on both sides: it spans -10 to 10 in an opening from -14.4 to
    /// 17.
    /// </summary>
    void StartledEyes() =>
        Add(30, Open("-14.4,6 -14,-8 -6,-17 5,-17.6 13.4,-12.6 17,-15!", "15.4,4 10,14.6 1,18.8 -8,16.6", 2.2, 1, 1) with
        {
            Iris = (0, 0.8, 10, 13.6),
            Pupil = (0, 0.4, 0.8)
        });
}

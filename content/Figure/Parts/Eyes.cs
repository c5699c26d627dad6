using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// Eyes and pupils. An eye is drawn as the second, near one, its outer corner to the right; the first is its mirror image.
/// The game cuts nothing, so the iris is cut by the lids here, and every style gives its pupil a place that fits.
/// </summary>
sealed partial class Wardrobe
{
    /// <param name="White">the opening; closed eyes have none</param>
    /// <param name="Lid">ribbons, as lashes, the line below and the crease</param>
    /// <param name="Iris">x, y, width, height</param>
    /// <param name="Pupil">x, y, size</param>
    /// <param name="Lights">the shine, if it differs</param>
    sealed record Eye(string? White, string Lid, string[] Lashes, string? Low = null, string? Crease = null)
    {
        public (double X, double Y, double W, double H) Iris { get; init; } = (-0.4, 1.2, 13, 17.4);
        public (double X, double Y, double Size) Pupil { get; init; } = (-0.4, 0, 1);
        public (double X, double Y, double W, double H)[]? Lights { get; init; }
        public bool Tears { get; init; }
    }

    const string lash = "#42182b", flush = "#9a4450";
    static readonly (double X, double Y, double W, double H)[] shine = [(-4.8, -6.6, 4.5, 5.6), (5.4, 8, 2.5, 3), (7.2, 1.4, 1.1, 1.3)];

    /// <summary>The iris, cut by the lids. Its colour thins out below, where the white shines through; its line darkens it above.</summary>
    static Layer[] Iris(SKPath white, double x, double y, double w, double h)
    {
        var whole = Meet(Ellipse(x, y, w, h), white);
        return
        [
            new("c1", whole, fade: new((0, y - h * 0.42), (0, y + h), [1, 0.95, 0.4])),
            Layer.Group("c2",
                new("upper", whole, fade: new((0, y - h), (0, y + h * 0.45), [0.8, 0.42, 0])),
                new("ring", Cut(whole, Ellipse(x, y + 0.8, w - 1.3, h - 1.6)), fade: new((0, y - h * 0.75), (0, y + h), [0.95, 0.8, 0.5]))),
        ];
    }

    void Draw(int style, Eye eye)
    {
        var (px, py, size) = eye.Pupil;
        // 1 ahead, 2 the first eye aside, 3 the second
        foreach (var (look, aside) in new[] { (1, 0.0), (2, -3.6), (3, 3.6) })
            Draw($"eyes/{style}-{look}", () =>
            {
                var white = eye.White == null ? null : Shape(eye.White);
                var (x, y, w, h) = eye.Iris;
                return
                [
                    .. white == null ? [new("c1", white), new("c2", white)] : (Layer[])[new("white", white, "#fffdfb"), .. Iris(white, x + aside, y, w, h)],
                    Layer.Group("pupil"),
                    white == null ? null : new("shade", Cut(white, Moved(white, 0, 5.4)), "#6a2a5c", 0.24),
                    .. eye.Tears ? Tears(white!) : [],
                    eye.Low == null ? null : new("low", Ribbon(eye.Low), flush, 0.8),
                    eye.Crease == null ? null : new("crease", Ribbon(eye.Crease), flush, 0.7),
                    new("lash", Join(Ribbons([eye.Lid, .. eye.Lashes])), lash),
                ];
            }, eye.White == null ? null : (px + aside, py, size));

        // the lights lie on the same side of both eyes, so they are parts of their own
        var lights = eye.Lights ?? [.. shine.Select(l => (l.X * size, py + l.Y * size, l.W * size, l.H * size))];
        Draw($"eyes/{style}-highlight", [new("shine", eye.White == null ? [] : lights.Select((l, i) => Ellipse(l.X, l.Y, l.W, l.H, i > 0 ? 12 : 18)), "#ffffff")]);
    }

    static Layer[] Tears(SKPath white)
    {
        SKPath[] drops = [Shape("9,15! 14.6,22 14,29 9.4,31.4 5.6,28 6,22"), Shape("-9,16! -6,22 -7,27 -10.4,28.4 -13.4,25.6 -12.6,21")];
        return
        [
            new("tears", [Meet(Shape("-17,8 -8,11.6 0,10 8,12 17,8 17,24! -17,24!"), white), .. drops], "#d6f0ff", 0.86),
            new("tearline", drops.Select(t => Rim(t, 0.7)), "#5b93c4", 0.8),
        ];
    }

    void Eyes()
    {
        // 1 bright
        Draw(1, new("-15.6,1 -12.6,-10.5 -3,-17.6 7,-15.4 14.2,-6.5 15,5 10,14.6 1,18.4 -8,15.6 -13.6,9",
            "-16.4,3.4,0 -13,-9.6,1.2 -2.6,-18.6,2.5 8.6,-16.2,2.6 15.4,-6.4,2.2 16.4,2.4,0",
            ["10,-15.6,2.4 15.6,-13,1.5 21.4,-14.6,0", "14.4,-9.6,1.9 18.6,-7.4,1 22.4,-8,0"],
            "14.4,7,0 9.6,15.6,.6 1.4,19,.35 -5,18,0", "-10,-20.6,0 -1,-24.8,.5 9,-22.4,0"));
        // 2 gentle: the outer corner hangs
        Draw(2, new("-15.4,-1 -12,-11.6 -3,-16.8 6.6,-14.6 14,-5 15.2,6 10.4,15 1,18 -8,15 -13.6,8",
            "-16.2,1.4,0 -12.4,-11,1.2 -2.8,-17.8,2.3 8,-15,2.4 15.6,-4.4,2.3 18.4,6.6,0",
            ["13,-8.8,2 18.6,-3.4,1.2 23.6,-2.8,0"],
            "15,8.6,0 10,16,.6 1.4,18.8,.35 -5,17.4,0", "-9,-20.8,0 1,-23.8,.5 12.4,-18,0"));
        // 3 sharp: the outer corner rises
        Draw(3, new("-15.4,5 -11.6,-5.4 -3,-12.6 7,-14 15.6,-9 14.4,3 9,13.4 0,16.6 -9,14.4",
            "-17,8.4,0 -12.2,-5,1.2 -3,-13.8,2.3 8,-15.6,2.6 16.2,-9.4,2 16.6,-1,0",
            ["4,-15,2.2 13,-15,2 23.6,-21.6,0", "14.6,-10.4,1.7 18.6,-10,.9 22.8,-13,0"],
            "14,4.6,0 9,14,.65 1,17.4,.35 -5,16.6,0", "-8,-17.6,0 2,-21,.5 11,-21.2,0") { Iris = (-0.4, 1, 12.4, 16) });
        // 4 boyish: lower, a plain strong lid
        Draw(4, new("-14,2 -11,-7 -2.6,-11.6 7,-10.6 13.4,-4 13.2,5.4 8.6,13.6 0.6,16.2 -7.6,13.8 -12.4,8",
            "-15,3.6,0 -11.4,-7.4,1.3 -2.6,-12.8,2 7.6,-11.8,2.1 15,-5.4,1.5 18.4,-2,0", [],
            "10,13,0 5,16.4,.55 -2,16.6,0", "-7,-17.4,0 2,-19.4,.5 11,-17,0") { Iris = (-0.4, 1, 11.4, 15.8), Pupil = (-0.4, 0.4, 0.92) });
        // 5 sleepy: the lid half down
        Draw(5, new("-15,2! -9,-4 2,-5.6 12,-3.4 15.6,1.6! 14.4,9 9,15.6 0.6,18 -8,15.4 -13.4,9",
            "-17,3.6,0 -10,-4.4,1.5 2,-6.8,2.1 12.4,-4.2,2 18.6,3,0",
            ["12,-3.6,1.8 17.4,-1,1.2 23,-2.4,0"],
            "14.4,8.6,0 9,16.4,.6 1,18.8,.35 -5,17.6,0", "-11,-9.4,0 1,-13,.6 13.6,-9.6,0") { Iris = (-0.4, 2, 12.4, 15.4), Pupil = (-0.4, 5, 0.78) });
        // 6 wide: round, with fine lower lashes
        Draw(6, new("-15.8,1 -12.4,-11.4 -2.6,-18 7.6,-15.8 14.8,-6.4 15.4,5.6 10.2,15.4 1,19 -8.4,16.2 -14,9.4",
            "-16.6,2.6,0 -13,-11,1 -2.4,-19,1.9 8.8,-16.6,2 15.8,-6.4,1.8 16.8,2,0",
            [
                "-1,-18.6,1.6 1,-22.4,.7 .6,-25,0", "7,-16.8,1.6 11,-20.2,.8 12.4,-23.4,0", "12.6,-11.6,1.7 17.4,-13.4,.8 20.4,-16.4,0",
                "15.4,-5,1.5 19.6,-5.4,.8 22.8,-7.4,0", "10.8,14.4,.7 13.4,17.4,.4 15.4,18.4,0", "5.4,18,.7 6.4,21,.4 7.8,22.6,0",
            ],
            "15.4,6,0 10.4,16,.7 1.4,19.8,.45 -6,18.4,0") { Iris = (-0.4, 1.2, 13.2, 17.6) });

        Feelings();
        Winks();
    }

    /// <summary>Styles 31 to 60 show feelings; the skit's faces are put together from them.</summary>
    void Feelings()
    {
        // laughing
        Draw(34, new(null, "-14.6,6.4,.6 -8,-3.4,1.7 0.6,-7,2 9.4,-3.4,1.8 15.4,6,.6", ["12,-.6,1.5 16.6,-.4,.9 20.6,-2.4,0", "14.4,4.4,1.2 18,4.8,.7 21,4,0"]));
        // closed
        Draw(35, new(null, "-14.6,-.6,.5 -8,7.4,1.5 0.6,10.2,1.8 9.4,7.6,1.7 15.6,-.4,.5",
            ["10.8,6.6,1.3 14.6,9.4,.8 18,10,0", "5.4,9.6,1.3 7.4,13,.7 10,14.6,0", "-.4,10.6,1.2 -.2,14,.7 .8,16.4,0"], Crease: "-9,-6.6,0 1,-4.6,.45 10,-7.4,0"));
        // angry
        Draw(37, new("-15.4,1! -4,-4.4 8,-10.6 15.8,-12.6! 15.4,2 9.4,13.6 .4,17 -8.8,14.6 -14,8",
            "-18,4.4,.4 -14.6,.6,2.2 -3,-5.8,2.6 8.6,-12,2.6 17,-14.4,1.6 22.4,-17.6,0", [],
            "14.6,5,0 9,14.6,.7 .6,18,.4 -6,16.6,0", "-16,-6.6,0 -5,-10.6,.7 6,-17,0") { Iris = (-0.4, 2.4, 10.6, 13.6), Pupil = (-0.4, 3.6, 0.72) });
        // crying
        Draw(38, new("-15.6,1 -12.6,-9.5 -3,-15.6 7,-13.4 14.2,-5 15,5 10,14.6 1,18.4 -8,15.6 -13.6,9",
            "-16.4,2.4,0 -13,-8.8,1.2 -2.8,-16.6,2.3 8,-14,2.4 15.4,-4,2.2 17.8,5.6,0", ["13,-7.6,1.9 18,-3.4,1.1 22.4,-3,0"],
            "14.4,7,0 9.6,15.6,.6 1.4,19,.35 -5,18,0", "-9,-19.4,0 1,-22,.5 11,-17.4,0") { Tears = true });
        // shocked
        Draw(39, new("-14.6,1 -10.4,-12.4 0,-17.4 10.4,-12.6 14.8,0 11,13.2 0.4,18 -10.2,13.4",
            "-15,-3.4,.3 -10.6,-13,1 0,-18,1.2 10.6,-13.2,1.1 15.2,-3.4,.3", [],
            "14.4,6,.3 10.4,14,.8 .4,18.4,.9 -9.6,14.2,.8 -14,6,.3") { Iris = (0, 0.4, 5.4, 6.8), Pupil = (0, 0.4, 0.42), Lights = [(-1.6, -2.2, 1.5, 1.7)] });
        // squeezed
        Draw(40, new(null, "14.4,-10.4,.7 4,-5,1.8 -9.4,1.4,1.9", ["-9.6,1.2,1.9 4,6,1.9 14.6,11.6,.7", "-16,-8,0 -13.6,-4.4,.8 -12.6,-1,0"]));
    }

    void Winks()
    {
        void Wink(int frame, params string[] lines) => Draw($"wink/{frame}", [new("gchContour", Join(Ribbons(lines)), lash)]);

        Wink(1, "-15,5.6,.6 -8,-4,1.7 1,-7,2 9.4,-3,1.9 15.4,6,.8", "12,-.6,1.6 17,-1,.9 21,-3.4,0", "14.6,4.6,1.3 18.6,4.6,.7 21.6,3.4,0"); // merry
        Wink(2, "14.6,-9.4,.7 4,-4.4,1.8 -9.4,1.4,1.9", "-9.6,1.2,1.9 4,5.6,1.9 14.6,10.6,.7"); // squeezed
        Wink(3, "-14.6,1.6,.5 -7,7.4,1.5 1,9.4,1.8 9,7,1.8 16.4,.4,.6", "12,5.4,1.3 16.4,7.4,.8 20,7,0", "6.4,8.6,1.2 9.4,11.6,.7 12.6,12.4,0"); // calm
    }

    void Pupils()
    {
        // their own middle at 0,0
        void Pupil(int frame, SKPath core, bool rays = false) => Draw($"pupil/{frame}",
        [
            new("glow", Ellipse(0, 10.6, 8.6, 5), "#fffdf0", fade: Fade.Around(0, 10.6, 8.6, 5, 0.85, 0.4, 0)),
            rays ? new("rays", new[] { -38, -13, 13, 38 }.Select(a => Sized(Turned(Shape("-.8,9.6! 0,14! .8,9.6! 0,9"), -a), 0.82, 1)), "#ffffff", 0.45) : null,
            new("c1", core),
            Layer.Group("c2", new("rim", Rim(core, 0.8), alpha: 0.7), new("upper", core, fade: new((0, -8), (0, 6), [0.8, 0]))),
        ]);

        Pupil(1, Ellipse(0, -0.4, 5, 7.6), true); // round
        Pupil(2, Ellipse(0, 0, 7, 9.8)); // large
        Pupil(3, Sized(Star(0, -0.4, 9.4, 0.42, 4), 0.86, 1), true);
        Pupil(4, Shape("0,-10.6! 3.1,-4 3.1,3 0,9.8! -3.1,3 -3.1,-4")); // slit
        Pupil(5, Sized(Heart(0, 0.2, 1), 1.3, 1.55), true);
        Pupil(6, Cut(Ellipse(0, 0, 7, 9.6), Ellipse(0, 0.2, 4, 6))); // ring
    }
}

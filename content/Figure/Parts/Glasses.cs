using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Glasses: the first colour is the frame, the second the lens.</summary>
sealed partial class Wardrobe
{
    static readonly SKPath[] gleams =
        [.. new[] { "8,-30! 14,-30! 0,30! -6,30!", "18,-30! 20.4,-30! 6,30! 3.6,30!", "-54,-30! -49,-30! -62,30! -67,30!", "-45,-30! -43,-30! -56,30! -58,30!" }.Select(Shape)];

    /// <param name="width">of the rims</param>
    /// <param name="tint">how much of its colour the lens shows</param>
    /// <param name="rimmed">where the lenses have a rim</param>
    void Spectacles(
        int frame, SKPath[] lenses, string bridge, string arm = "48,-4,1.1 57,-7,.8 63,-6,.5", double width = 2, double tint = 0.16, SKPath? rimmed = null) => Draw($"glasses/{frame}", () =>
    {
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

    void Glasses()
    {
        // 1 round
        Spectacles(1, [Ellipse(29.4, 1, 20.4, 20.6), Ellipse(-30.6, 1, 17.6, 20.6)], "-13.4,-3,1.1 -2,-6.6,.9 9.4,-3,1.1");
        // 2 square, rimmed above
        Spectacles(2,
            [Shape("9,-10! 30,-12.6 50.6,-10! 50,6 45,15 30,17.6 15,15 10,6"), Shape("-12.6,-10! -30,-12.6 -48.6,-10! -48,6 -43.6,15 -31,17.6 -18,15 -13.4,6")],
            "-13,-7,1.1 -2,-9.4,.9 9.4,-7,1.1", "50,-8,1.2 57,-9,.9 63,-7,.5", 3.4, rimmed: Box(-80, -30, 160, 31));
        // 3 hearts, tinted
        Spectacles(3, [Heart(29.6, 1, 4.2), Sized(Heart(-30.6, 1, 4.2), 0.86, 1, -30.6)], "-14,-6,1.1 -2,-9,.9 10,-6,1.1", width: 2.6, tint: 0.62);
    }
}

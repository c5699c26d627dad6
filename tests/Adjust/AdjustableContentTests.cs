/*
 * Walks through the styles of the figure's parts in a running game and checks the children, layers
 * and sizes that the adjusting tools build on. Styles does the walking, and the tests look at the
 * part between its steps.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>What the tools expect of every style of a part. Where one lacks it, a chip or a button does nothing, without a word.</summary>
public class AdjustableContentTests
{
    static Features Features => MainTimeline.Current.Features!;

    /// <summary>
    /// Moves the part as a side effect and yields while it stands on that frame. Use it lazily: a
    /// list made beforehand would leave the part on its last frame for each check.
    /// </summary>
    static IEnumerable<int> Styles(MovieClip part)
    {
        for (int frame = 1; frame <= part.totalFrames; frame++)
        {
            part.gotoAndStop(frame);
            yield return frame;
        }
    }

    /// <summary>
    /// Rows with a derived outline and the wings row are left out, and one wing, one wink and one
    /// pupil are added by hand. For the pupil the check is reversed: a contour there is a failure.
    /// </summary>
    [Fact]
    public void Every_style_has_a_contour_but_the_pupils_which_two_rows_would_colour()
    {
        using var game = TestGame.AtHome();
        var figure = game["char.char"].As<MovieClip>();
        string[][] paths =
        [
            .. ColourRow.All.Where(row => row.DerivedOutline == null && row.id != "wings").SelectMany(row => row.Paths),
            .. Names.Expand("wings.wing1 head.head.eyes.{wink1,eye1.pupil}").Select(path => path.Split('.')),
        ];
        foreach (string[] path in paths)
        {
            var part = (MovieClip)figure.Find(path)!;
            foreach (int style in Styles(part))
                Assert.True(part.getChildByName("gchContour") is MovieClip == (path[^1] != "pupil"), $"{string.Join('.', path)} {style}");
        }
    }

    [Fact]
    public void Every_open_eye_has_an_iris_above_a_white_that_is_its_lowest_layer()
    {
        using var game = TestGame.AtHome();
        var eyes = game["char.char.head.head.eyes"].As<MovieClip>()!;
        foreach (int style in Styles(eyes))
            foreach (var eye in FacePainter.Sides.Select(side => eyes.Clip(side.Eye)))
                foreach (int gaze in Styles(eye).Where(_ => !eye.Clip("c1").getBounds().isEmpty()))
                    Assert.True(Features.FacePainter.PartsOf(eye) == (eye.getChildAt(0), eye.Clip("c1")), $"eyes {style}, gaze {gaze}");
    }

    [Fact]
    public void Every_pair_of_eyebrows_has_a_fill_and_one_brow_on_each_side()
    {
        using var game = TestGame.AtHome();
        var brows = game["char.char.head.head.eyebrows"].As<MovieClip>()!;
        var split = Features.BrowPainter.SplitOf(brows)!;
        foreach (int style in Styles(brows))
        {
            // Measured again for each style, before the pivots are read.
            Features.BrowPainter.Measure(brows, split);
            Assert.True(Features.Colours.BrowsHaveFill() && brows.getBounds() is { width: <= 252, height: <= 124 }, $"eyebrows {style}");
            Assert.True(split.Sides[0].Pivot.X < 0 && split.Sides[1].Pivot.X > 0, $"eyebrows {style}");
        }
    }
}

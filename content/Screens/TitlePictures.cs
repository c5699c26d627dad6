/*
 * Registers the title's and banner's picture files with a movie, each as a function that draws its
 * PNG only when it is called. The drawings are properties that are put together anew on each use,
 * and several share their parts with the title screen: the painting, the logo and the start
 * button. Most are rendered at a fixed size in pixels, while Whole works the size out from the
 * drawing's own box.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The picture files that the game paints its title and its banner from.</summary>
static class TitlePictures
{
    /// <summary>
    /// Where a picture is given as width, height and zoom, the first two are pixels after zooming:
    /// 1700 by 1000 at 2 shows the stage of 850 by 500. Changing the zoom alone would cut the
    /// picture off or leave a margin.
    /// </summary>
    public static void AddTo(Movie movie)
    {
        movie.Files["galaxy_base.png"] = () => Sky.Png(1700, 1000, 2);
        movie.Files["galaxy_parts.png"] = () => SkyPieces.Atlas.Png(2043, 1257, 1);
        movie.Files["plumiver_characters.png"] = () => Friends.Png(1700, 1000, 2);
        movie.Files["plumiver_logo.png"] = () => Whole(Logo.Draw(), 4);
        movie.Files["plumiver_start.png"] = () => Whole(Title.StartPicture, 4);
        movie.Files["icon.png"] = () => WindowIcon.Png(128, 128, 1);
        movie.Files["beta_badge.png"] = () => Badge.Png(2812, 1400, 1);
        movie.Files["social_banners.png"] = () => Banners.Png(2052, 1900, 1);
    }

    /// <summary>A drawing by itself, from its own corner on.</summary>
    static byte[] Whole(Drawing drawing, float zoom) =>
        drawing.At(-drawing.Box.Left, -drawing.Box.Top).Png((int)(drawing.Box.Width * zoom), (int)(drawing.Box.Height * zoom), zoom);

    // ---- the sky -----------------------------------------------------------------------------------------

    /// <summary>The painting, with a round hole for the player's own character.</summary>
    static Drawing Sky
    {
        get
        {
            // Under the even-odd rule a point inside both the rectangle and the circle counts as
            // outside, which makes the circle a hole. With the winding rule it could be filled
            // like the rest.
            using var hole = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            hole.AddRect(SKRect.Create(850, 500));
            hole.AddCircle((float)Measures.TitleHoleX, (float)Measures.TitleHoleY, (float)Measures.TitleHoleRadius);
            return Scene("title").Cut(hole.Detach());
        }
    }

    /// <summary>Three friends on the clouds; the ring on the left stays free.</summary>
    static Drawing Friends => Drawing.Stack(
        Speakers.Of("dario hello").At(482, 402, 0.84f), Speakers.Of("wren").At(766, 402, 0.84f), Speakers.Of("vesper curtsy").At(622, 428, 0.9f));

    /// <summary>The logo's quill on a pink tile.</summary>
    static Drawing WindowIcon => Drawing.Stack(
        Round(4, 4, 120, 120, 28, SKColor.Parse("#B46BF0")),
        Round(10, 10, 108, 108, 23, SKColor.Parse("#FF9CC8")),
        Logo.Quill().At(-310, 15, 1));

    // ---- badge and banner ------------------------------------------------------------------------------------

    /// <summary>A ribbon that fills its part of the picture.</summary>
    static Drawing Badge
    {
        get
        {
            const string Outline = "M-59 -19H59L50 0L59 19H-59L-50 0Z";
            var ribbon = Fill(Outline, SKColor.Parse("#FFD36B")) + Line(Outline, SKColor.Parse("#2A1458"), 3)
                + Text("BETA", 0, 0, 21, SKColor.Parse("#5A2A72"));
            // The ribbon turns about its own middle, then moves to the middle of a field 135 wide,
            // which is enlarged to 2494 pixels. From 159 that ends at 2653, so 159 of the 2812
            // stay free on either side.
            return ribbon.Turned(-4).At(67.5f, 25.5f).At(159, 406, 2494 / 135f);
        }
    }

    /// <summary>
    /// Each banner is 276 by 76 units, enlarged nearly seven times: the first reaches from 242 down
    /// to about 772, the second from 1302 to about 1831.
    /// </summary>
    static Drawing Banners => Drawing.Stack(
        Banner("lumi shy", "Draw your own hat!", "GIMP paints for free", "#6B4FB8", "#8B68D0", "#F49AC4").At(59, 242, 1923 / 276f),
        Banner("dario hello", "Like these letters?", "Comfortaa is a free font", "#C8488E", "#E57BB0", "#FFD28A").At(70, 1302, 1922 / 276f));

    static Drawing Banner(string who, string title, string text, string ground, string hill, string front)
    {
        // The figure is placed at 140, well below the lower edge at 76, so the window shows only
        // its upper part.
        var picture = Drawing.Stack(
            Fill("M0 0H276V76H0Z", SKColor.Parse(ground)),
            Fill("M0 46Q70 20 140 46Q210 70 276 40V76H0Z", SKColor.Parse(hill)),
            Fill("M0 64Q80 44 150 62Q220 78 276 58V76H0Z", SKColor.Parse(front)),
            Speakers.Of(who).At(48, 140, 0.42f));
        // The white line is 3 thick and runs 1.5 inside the edge, so its outer side meets the
        // window's edge, and its radius of 12.5 + 1.5 matches the window's 14. It is drawn after
        // the picture to cover the cut.
        return Drawing.Stack(
            Window(0, 0, 276, 76, picture, 14),
            Round(1.5f, 1.5f, 273, 73, 12.5f, White, 3),
            Text(title, 182, 28, 15, White, room: 172),
            Text(text, 182, 50, 12, SKColor.Parse("#FFF3C4"), room: 172));
    }
}

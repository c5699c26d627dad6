/*
 * Paints places from ready-made SVG drawings and adds lamps, light and seasonal things on top.
 * Terrace, Park and Street leave out the leading sky shapes through BelowSky, while Classroom
 * keeps all its shapes and gives each a role according to its fill. The shapes are pasted first,
 * in the sequence in which they are loaded.
 */
namespace Plumiver.Content;

/// <summary>The places that come from SVG files, with their skies taken out and lamps put in, for the other hours of the day.</summary>
sealed class KitPlaces : Easel
{
    /// <summary>
    /// Fills are compared as exact text. BelowSky skips only the unbroken run of such shapes at the
    /// start, so a cloud that comes after the first other shape is still pasted.
    /// </summary>
    static readonly string[] skyFills = ["url(#sky)", "url(#sun)", "url(#white)", "url(#grey)"];

    static IEnumerable<(string Fill, Drawing Shape)> Shapes(string name) => Svg.Load($"Screens/Art/backgrounds/{name}.svg").Shapes;

    /// <summary>All from the first shape that is neither sky nor cloud, nor the fold of one.</summary>
    static IEnumerable<(string Fill, Drawing Shape)> BelowSky(string name) =>
        Shapes(name).SkipWhile(shape => skyFills.Contains(shape.Fill) || shape.Fill == "none");

    public void Terrace()
    {
        foreach (var (_, shape) in BelowSky("home")) Paste(shape);
        BothSides(() =>
        {
            PaperLantern(130, 150, 0.9f, Pink);
            FairyLights(0, 330, 425, 4);
        });
        Pool(425, 420, 380, 120);
    }

    public void Classroom()
    {
        // The fill text alone decides the role, and the match is case-sensitive: a colour changed
        // in the drawing falls through to Solid unless it is changed here too.
        static MarkRole RoleOf(string fill) => fill switch
        {
            "url(#sky)" or "#FFC4D8" or "#FF9FC0" => MarkRole.Hole,
            "url(#beam)" => MarkRole.Shaft,
            "#FFF9E2" => MarkRole.Sunlit,
            _ => MarkRole.Solid,
        };

        foreach (var (fill, shape) in Shapes("classroom"))
            using (As(RoleOf(fill))) Paste(shape);
        using (As(MarkRole.Shaft)) Fill("M0 20L140 40L520 480H0Z", White.Alpha(0.55f).Fading);
        BothSides(() => Striplight(280, 6));
        Pool(425, 380, 320, 140, 0.7f);
        InWinter(() =>
        {
            PaperFlakes(170, 230, 60, 110);
            PaperFlakes(630, 700, 60, 110);
            Evergreens(254, 74, 346, 3, 12);
            FestiveTree(620, 350, 0.8f);
        });
        InRain(() =>
        {
            Umbrella(270, 362, 0.8f, Gold);
            UmbrellaStand(600, 348, 0.8f);
            Wellies(526, 350, 0.65f, Red);
        });
    }

    public void Park()
    {
        foreach (var (_, shape) in BelowSky("park")) Paste(shape);
        Bulb(518, 230, 4);
        Pool(518, 260, 110, 70);
        StreetLamp(330, 350, 0.8f);
        StreetLamp(640, 400, 1.1f);
        Fireflies(20);
    }

    public void Street()
    {
        var lit = new Tint(0, 0, 0, 1, 255, 216, 136);
        // A window pane is pasted twice, first as it is and then as a tinted copy under Lit. The
        // copy follows at once, so shapes later in the drawing still cover both.
        foreach (var (fill, shape) in BelowSky("street"))
        {
            Paste(shape);
            if (fill == "url(#pane)")
                using (Lit()) Paste(shape.Coloured(lit));
        }
        BothSides(() => StreetLamp(262, 384, 0.85f));
        Pool(425, 176, 44, 44);
    }
}

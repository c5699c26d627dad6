namespace Plumiver.Content;

/// <summary>The places that come from SVG files, with their skies taken out and lamps put in, for the other hours of the day.</summary>
sealed class KitPlaces : Easel
{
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
        foreach (var (fill, shape) in Shapes("classroom").Where(shape => shape.Fill != "url(#beam)"))
            using (As(fill switch { "url(#sky)" => MarkRole.Hole, "#FFF9E2" => MarkRole.Sunlit, _ => MarkRole.Solid })) Paste(shape);
        BothSides(() => Striplight(280, 6));
        Pool(425, 380, 320, 140, 0.7f);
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

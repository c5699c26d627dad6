/*
 * Shows the palette's hue, saturation and value as sliders and turns a drag into a new colour. The
 * order of the sliders table also indexes Knobs, readouts and the calls to Show, so they must
 * change together. A drag goes through gchSliderMove and gchSliderApply to palette.Mix, and the
 * knob moves only when the palette calls Refresh in return. gchDragBar holds the name of the
 * dragged slider until Stop empties it.
 */
namespace Plumiver.Game;

/// <summary>The palette's page with a slider each for hue, saturation and value.</summary>
sealed class SliderPage(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    /// <summary>
    /// The sliders' sprites carry these names: gchSliderMove finds the dragged one by name, and
    /// gchSliderApply tells from it which value to replace.
    /// </summary>
    const string Hue = "hue", Saturation = "sat", Brightness = "val";
    const double Left = 148, Width = 300, Height = 26, Pitch = 42, Corner = 6;

    static readonly (string Name, string Label)[] sliders = [(Hue, "Тон"), (Saturation, "Насыщенность"), (Brightness, "Яркость")];

    readonly TextField[] readouts = new TextField[sliders.Length];
    Hsv? shown;

    public Sprite? gchSliderBox;
    public Shape? gchSatBar, gchValBar;
    [Names("gchThumb{H,S,V}")] public readonly Shape[] Knobs = new Shape[sliders.Length];
    public AsArray gcpVals => [.. readouts];

    /// <summary>The slider that is being dragged; empty for none.</summary>
    public string gchDragBar = "";

    public void Build(Sprite window)
    {
        gchSliderBox = window.Add(new Sprite());
        gchBuildSliders();
    }

    public void gchBuildSliders()
    {
        // Knobs and readouts are about to be replaced; with null here the next Refresh sets all
        // three.
        shown = null;
        var box = gchSliderBox!;
        foreach (var (i, (name, label)) in sliders.Index())
        {
            double top = 128.5 + Pitch * i;
            palette.AddText(box, label, Left, top, 130, 17, 10, ColourPalette.Note);
            readouts[i] = palette.AddText(box, "", Left + Width - 80, top, 80, 17, 10);
            readouts[i].defaultTextFormat = new(size: 10, color: ColourPalette.GCP_INK, align: "right");

            var slider = box.Add(new MovieClip { name = name }.AsButton(), Left, 144 + Pitch * i);
            On(slider, "mouseDown", gchSliderDown);
            var track = slider.Add(new Shape());
            if (name == Hue) gchDrawHueBar(track, Width, Height);
            else gchDrawGradientBar(name == Saturation ? gchSatBar = track : gchValBar = track, Rgb.Black, Rgb.White, Width, Height);
            slider.Add(new Shape()).graphics.Pen(1.5, ColourPalette.CellRim).drawRoundRect(0, 0, Width, Height, Corner);

            Knobs[i] = slider.Add(new Shape());
            Ornaments.Dot(Knobs[i].graphics, 0, 14.5, 12.5, ColourPalette.GCP_INK, 0.18);
            Ornaments.Dot(Knobs[i].graphics.Pen(2.5, ColourPalette.GCP_PINK), 0, Height / 2, 11, Rgb.White, 1);
        }
    }

    /// <summary>
    /// Seven stops from 0° to 360°, 60° apart, make the track end in the hue it starts with.
    /// </summary>
    public void gchDrawHueBar(Shape bar, double w, double h) =>
        DrawTrack(bar, w, h, [.. Enumerable.Range(0, 7).Select(sixth => new Hsv(60 * sixth, 1, 1).ToRgb())]);

    public void gchDrawGradientBar(Shape bar, uint from, uint to, double w, double h) => DrawTrack(bar, w, h, [from, to]);

    static void DrawTrack(Shape bar, double w, double h, ReadOnlySpan<uint> stops)
    {
        AsArray colours = [], alphas = [], ratios = [];
        // Ratios spread over 0 to 255 in whole numbers: of seven stops, the second lies at 1 * 255
        // / 6 = 42. There must be at least two stops, since one would divide by zero.
        for (int i = 0; i < stops.Length; i++) (colours[i], alphas[i], ratios[i]) = (stops[i], 1, i * 255 / (stops.Length - 1));

        var box = new Matrix();
        box.createGradientBox(w, h);
        var g = bar.graphics.Anew();
        g.beginGradientFill("linear", colours, alphas, ratios, box);
        g.drawRoundRect(0, 0, w, h, Corner);
        g.endFill();
    }

    public void Refresh()
    {
        // While the page is hidden, shown keeps the values last displayed, so the first Refresh
        // after it appears catches up on whatever changed meanwhile.
        if (!gchSliderBox!.visible) return;

        // each track shows what its slider would make of the sliders above it
        var now = new Hsv(palette.gchHue, palette.gchSat, palette.gchVal);
        gchSatBar!.Recolour(Rgb.White, new Hsv(now.Hue, 1, 1).ToRgb());
        gchValBar!.Recolour(Rgb.Black, (now with { Value = 1 }).ToRgb());

        if (now.Hue != shown?.Hue) Show(0, now.Hue, 360, "°");
        if (now.Saturation != shown?.Saturation) Show(1, now.Saturation * 100, 100, "%");
        if (now.Value != shown?.Value) Show(2, now.Value * 100, 100, "%");
        shown = now;
    }

    void Show(int slider, double amount, double most, string unit)
    {
        // A hue of 90 out of 360 puts the knob at 0.25 * 300 = 75.
        Knobs[slider].x = Math.Clamp(amount / most, 0, 1) * Width;
        readouts[slider].text = $"{(int)AsMath.round(amount)}{unit}";
    }

    // ---- dragging ----

    public void gchSliderDown(MouseEvent press)
    {
        gchDragBar = ((Sprite)press.currentTarget!).name;
        // Called at once so that a press without movement already picks a colour; gchDragBar must
        // be set by then.
        gchSliderMove();
        BeginDrag(gchSliderMove, gchSliderUp);
    }

    public void gchSliderMove(MouseEvent? move = null)
    {
        if (IsOpen && gchSliderBox!.getChildByName(gchDragBar) is Sprite slider) gchSliderApply(slider, slider.mouseX);
    }

    public void gchSliderApply(Sprite slider, double x)
    {
        // A pointer at 75 gives 0.25, which is 90° on the hue slider. Beyond either end it counts
        // as 0 or 1, so the drag can go on outside the track.
        double share = Math.Clamp(x / Width, 0, 1);
        // The two other values come from the palette's own fields and not from its RGB colour, so
        // the hue outlasts a drag through grey or black, which have none.
        palette.Mix(
            slider.name == Hue ? share * 360 : palette.gchHue,
            slider.name == Saturation ? share : palette.gchSat,
            slider.name == Brightness ? share : palette.gchVal);
    }

    public void gchSliderUp(MouseEvent? release = null)
    {
        // Mix has applied the colour already; this adds it to the recent ones, once per drag. It
        // has to precede Stop, which empties gchDragBar.
        if (gchDragBar != "") palette.Confirm(Rgb.Code(palette.gchCurrent));
        Stop();
    }

    /// <summary>
    /// gchPalClose calls this too, so a drag cut short by closing adds no recent colour.
    /// </summary>
    public void Stop()
    {
        gchDragBar = "";
        EndDrag(gchSliderMove, gchSliderUp);
    }
}

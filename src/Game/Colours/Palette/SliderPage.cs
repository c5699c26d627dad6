/*
 * Lets the player mix a colour by dragging one of three sliders. A press names the slider in
 * Dragged, and each move turns the pointer's place into a share that goes to palette.Mix. The
 * palette applies the colour and calls Refresh here, which moves the knobs, so dragging never
 * places a knob directly. Letting go confirms the colour, and Stop ends the drag. The sliders,
 * knobs and readouts share the order of the sliders array.
 */
namespace Plumiver.Game;

/// <summary>The palette's page with a slider each for hue, saturation and value.</summary>
sealed class SliderPage(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    const string Hue = "hue", Saturation = "sat", Brightness = "val";
    const double Left = 148, Width = 300, Height = 26, Pitch = 42, Corner = 6;

    static readonly (string Name, string Label)[] sliders = [(Hue, "Тон"), (Saturation, "Насыщенность"), (Brightness, "Яркость")];

    readonly TextField[] readouts = new TextField[sliders.Length];
    Hsv? shown;

    [Names("gchSliderBox")] public Sprite? Box;
    [Names("gchSatBar")] public Shape? SaturationBar;
    [Names("gchValBar")] public Shape? BrightnessBar;
    [Names("gchThumb{H,S,V}")] public readonly Shape[] Knobs = new Shape[sliders.Length];

    /// <summary>The slider that is being dragged; empty for none.</summary>
    [Names("gchDragBar")] public string Dragged = "";

    public void Build(Sprite window)
    {
        Box = window.Add(new Sprite());
        Build();
    }

    [Names("gchBuildSliders")]
    public void Build()
    {
        // New knobs and readouts hold nothing yet; with no noted colour, the next Refresh sets all
        // three.
        shown = null;
        var box = Box!;
        foreach (var (i, (name, label)) in sliders.Index())
        {
            double top = 128.5 + Pitch * i;
            palette.AddText(box, label, Left, top, 130, 17, 10, ColourPalette.Note);
            readouts[i] = palette.AddText(box, "", Left + Width - 80, top, 80, 17, 10);
            // Set while the field is empty, because a default format applies to text put in later.
            readouts[i].defaultTextFormat = new(size: 10, color: ColourPalette.Ink, align: "right");

            var slider = box.Add(new MovieClip { name = name }.AsButton(), Left, 144 + Pitch * i);
            On(slider, "mouseDown", PressSlider);
            var track = slider.Add(new Shape());
            // Only the hue's track has fixed colours. The other two are drawn once from black to
            // white, and Refresh recolours them instead of building a new gradient.
            if (name == Hue) DrawHueBar(track, Width, Height);
            else DrawGradientBar(name == Saturation ? SaturationBar = track : BrightnessBar = track, Rgb.Black, Rgb.White, Width, Height);
            slider.Add(new Shape()).graphics.Pen(1.5, ColourPalette.CellRim).drawRoundRect(0, 0, Width, Height, Corner);

            Knobs[i] = slider.Add(new Shape());
            Ornaments.Dot(Knobs[i].graphics, 0, 14.5, 12.5, ColourPalette.Ink, 0.18);
            // Drawn around x = 0, so the knob's x is simply the slider's value in pixels.
            Ornaments.Dot(Knobs[i].graphics.Pen(2.5, ColourPalette.Pink), 0, Height / 2, 11, Rgb.White, 1);
        }
    }

    /// <summary>
    /// Seven stops, 60 degrees apart from 0 to 360: between them only one of red, green and blue
    /// changes, so a straight blend gives the right hues. The first and last are the same hue.
    /// </summary>
    [Names("gchDrawHueBar")]
    public void DrawHueBar(Shape bar, double w, double h) =>
        DrawTrack(bar, w, h, [.. Enumerable.Range(0, 7).Select(sixth => new Hsv(60 * sixth, 1, 1).ToRgb())]);

    [Names("gchDrawGradientBar")]
    public void DrawGradientBar(Shape bar, uint from, uint to, double w, double h) => DrawTrack(bar, w, h, [from, to]);

    static void DrawTrack(Shape bar, double w, double h, ReadOnlySpan<uint> stops)
    {
        AsArray colours = [], alphas = [], ratios = [];
        // Spreads the stops evenly over 0 to 255 in whole numbers; seven give 0, 42, 85, 127, 170,
        // 212 and 255. At least two stops are needed, as one would divide by zero.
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
        if (!Box!.visible) return;

        // each track shows what its slider would make of the sliders above it
        var now = new Hsv(palette.Hue, palette.Saturation, palette.Brightness);
        SaturationBar!.Recolour(Rgb.White, new Hsv(now.Hue, 1, 1).ToRgb());
        BrightnessBar!.Recolour(Rgb.Black, (now with { Value = 1 }).ToRgb());

        if (now.Hue != shown?.Hue) Show(0, now.Hue, 360, "°");
        if (now.Saturation != shown?.Saturation) Show(1, now.Saturation * 100, 100, "%");
        if (now.Value != shown?.Value) Show(2, now.Value * 100, 100, "%");
        shown = now;
    }

    void Show(int slider, double amount, double most, string unit)
    {
        // A saturation of 0.456 comes in as 45.6 of 100, which puts the knob at 136.8 and the
        // readout at 46%.
        Knobs[slider].x = Math.Clamp(amount / most, 0, 1) * Width;
        readouts[slider].text = $"{(int)AsMath.round(amount)}{unit}";
    }

    // ---- dragging ----

    [Names("gchSliderDown")]
    public void PressSlider(MouseEvent press)
    {
        Dragged = ((Sprite)press.currentTarget!).name;
        // Moves once before the drag begins, so a press without any movement already sets the
        // colour.
        MoveSlider();
        BeginDrag(MoveSlider, ReleaseSlider);
    }

    [Names("gchSliderMove")]
    public void MoveSlider(MouseEvent? move = null)
    {
        if (IsOpen && Box!.getChildByName(Dragged) is Sprite slider) ApplySlider(slider, slider.mouseX);
    }

    [Names("gchSliderApply")]
    public void ApplySlider(Sprite slider, double x)
    {
        // The pointer may leave the track during a drag, so the share is held at its ends; x = 75
        // gives 0.25, a hue of 90 degrees.
        double share = Math.Clamp(x / Width, 0, 1);
        // The two other values come from the palette's own hue, saturation and value, not from its
        // RGB colour. Dragging the value down to black therefore keeps the hue and saturation for
        // the way back up.
        palette.Mix(
            slider.name == Hue ? share * 360 : palette.Hue,
            slider.name == Saturation ? share : palette.Saturation,
            slider.name == Brightness ? share : palette.Brightness);
    }

    [Names("gchSliderUp")]
    public void ReleaseSlider(MouseEvent? release = null)
    {
        // Mix was called without done during the drag, so the colour joins the recent ones only
        // here, once.
        if (Dragged != "") palette.Confirm(Rgb.Code(palette.Current));
        Stop();
    }

    public void Stop()
    {
        // The palette also calls this on closing, which ends a drag under way without adding a
        // recent colour.
        Dragged = "";
        EndDrag(MoveSlider, ReleaseSlider);
    }
}

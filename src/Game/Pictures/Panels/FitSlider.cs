/*
 * Draws one FitValue as a knob on a groove and turns the pointer's position back into a fit. Show
 * displays a fit, while AtPointer only returns a changed one, so its caller has to apply it and
 * show the result.
 */
namespace Plumiver.Game;

/// <summary>A slider of the background panel. It sets whole numbers, and snaps to the one that changes nothing.</summary>
sealed class FitSlider : Sprite
{
    const double Length = 170, Snap = 4;

    readonly FitValue value;
    readonly string unit;
    readonly TextField number;
    readonly Shape knob = new() { name = "knob", y = 14 };
    /// <summary>
    /// NaN equals no number, so the first Show always draws; later ones return early while the
    /// value is the same.
    /// </summary>
    double shown = double.NaN;

    /// <param name="number">Where it says its value.</param>
    public FitSlider(FitValue value, string unit, TextField number, uint accent)
    {
        this.value = value;
        this.unit = unit;
        this.number = number;
        name = value.Key + "Slider";
        buttonMode = true;

        knob.graphics.lineStyle(2, accent);
        knob.graphics.beginFill(Rgb.White);
        knob.graphics.drawCircle(0, 0, 9);
        knob.graphics.endFill();
        addChild(knob);
    }

    public void Show(Adjustment fit)
    {
        if (value.In(fit) == shown) return;
        shown = value.In(fit);
        number.text = $"{(Value)AsMath.round(shown)}{unit}";
        // A value beyond the limits leaves the knob at the end of the groove, though the text
        // still gives the number.
        knob.x = Length * Math.Clamp((shown - value.Lowest) / (value.Highest - value.Lowest), 0, 1);

        // the groove alone would be hard to hit
        graphics.clear();
        graphics.beginFill(0, alpha: 0);
        graphics.drawRect(-6, 0, Length + 12, 28);
        graphics.endFill();
        PanelParts.Plate(graphics, new(0, 11, Length, 6), 6, 0xE3B3CD);
        PanelParts.Plate(graphics, new(0, 11, knob.x, 6), 6, 0xE06DAE);
    }

    public Adjustment AtPointer(Adjustment fit)
    {
        // With a neutral value of 100, a pointer at 103 gives 100 and one at 104 gives 104.
        double chosen = double.Lerp(value.Lowest, value.Highest, Math.Clamp(mouseX / Length, 0, 1)), neutral = value.In(Adjustment.Neutral);
        return value.Put(fit, Math.Abs(chosen - neutral) < Snap ? neutral : AsMath.round(chosen));
    }
}

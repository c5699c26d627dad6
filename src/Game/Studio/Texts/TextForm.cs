namespace Plumiver.Game;

/// <summary>The controls of the text editor. Each value lives in a text field under its key; sliders and swatches only write there.</summary>
sealed class TextForm(CustomiseScreen screen, Ornaments ornaments) : Feature(screen)
{
    const int LongestLine = 80, SwatchPitch = 27;

    static readonly uint[] swatchColours = [0xFFFFFF, 0x282331, 0xE95B75, 0xF499BB, 0xF2A85C, 0xF7D468, 0x8CCF9D, 0x7FCBD3, 0x7DA6E0, 0xAE91D4];

    /// <summary>The fields and the sliders by their keys, and all swatches. Null while the editor is closed.</summary>
    public Value gstFields = Value.Null, gstSliders = Value.Null;
    public AsArray? gstSwatches;

    /// <summary>The slider that is being dragged.</summary>
    public Value gstSliderDrag = Value.Null;

    public TextField this[string key] => gstFields[key].As<TextField>() ?? throw Throw.NullAccess(key);

    public string gstInputValue(string key) => this[key].text;

    public void Begin()
    {
        gstFields = new AsPlain();
        gstSliders = new AsPlain();
        gstSwatches = [];
    }

    public void End()
    {
        gstSliderUp();
        gstFields = gstSliders = Value.Null;
        gstSwatches = null;
    }

    public TextField gstLabel(Sprite host, string? text, double x, double y, double w, double h, double size = 12) =>
        Add(host, ornaments.gchText(text, size, 0x56374F, false), x, y, w, h);

    public TextField gstField(Sprite host, string key, double x, double y, double w, double h, bool severalLines = false)
    {
        var field = new TextField
        {
            name = key, type = "input", defaultTextFormat = new(StudioTexts.SystemFont, 14, 0x44314A),
            multiline = severalLines, wordWrap = severalLines, maxChars = severalLines ? TextItem.LongestText : LongestLine,
            background = true, backgroundColor = 0xFFF9FC, border = true, borderColor = 0xAD7295,
        };
        On(field, "mouseDown", gstBlock);
        gstFields.Object?[key] = field;
        return Add(host, field, x, y, w, h);
    }

    static TextField Add(Sprite host, TextField field, double x, double y, double w, double h)
    {
        (field.x, field.y) = (x, y);
        (field.width, field.height) = (w, h);
        host.addChild(field);
        return field;
    }

    /// <summary>Keeps a press from the scene behind the editor.</summary>
    public void gstBlock(MouseEvent press) => press.stopPropagation();

    Sprite AddHandle(Sprite host, double x, double y, Delegate handler)
    {
        var handle = new MovieClip { x = x, y = y, buttonMode = true, useHandCursor = true };
        On(handle, "mouseDown", handler);
        host.addChild(handle);
        return handle;
    }

    // ---- sliders -----------------------------------------------------------------------------------------

    public void gstSlider(Sprite host, string key, double x, double y, double w, double min, double max)
    {
        var handle = AddHandle(host, x, y, gstSliderDown);
        var slider = new TextSlider(handle, gstLabel(host, "", x + w + 15, y - 9, 42, 22), key, w, min, max);
        handle["sliderData"] = slider;
        gstSliders.Object?[key] = slider;

        // nobody sees this field
        gstFields.Object?[key] = new TextField();
    }

    public void gstSliderDraw(Value slider)
    {
        if (slider.Is(out TextSlider? shown)) shown.Draw(((Value)this[shown.key].text).Number);
    }

    public void gstRefreshSliders()
    {
        foreach (Value slider in gstSliders.Object?.MemberValues() ?? []) gstSliderDraw(slider);
    }

    public void gstSliderDown(MouseEvent press)
    {
        press.stopImmediatePropagation();
        gstSliderDrag = press.currentTarget["sliderData"];
        gstSliderSet(press);
        On(game.stage, "mouseMove", gstSliderSet);
        On(game.stage, "mouseUp", gstSliderUp);
    }

    public void gstSliderSet(MouseEvent pointer)
    {
        if (!gstSliderDrag.Is(out TextSlider? slider)) return;

        this[slider.key].text = $"{slider.ValueAt(pointer.stageX, pointer.stageY)}";
        gstSliderDraw(slider);
    }

    public void gstSliderUp(MouseEvent? release = null)
    {
        gstSliderDrag = Value.Null;
        if (game.FindStage() is not { } stage) return;

        Off(stage, "mouseMove", gstSliderSet);
        Off(stage, "mouseUp", gstSliderUp);
    }

    // ---- swatches ----------------------------------------------------------------------------------------

    public void gstPalette(Sprite host, string key, double x, double y)
    {
        foreach (var (index, colour) in swatchColours.Index())
        {
            var swatch = new TextSwatch(AddHandle(host, x + SwatchPitch * index, y, gstSwatchDown), key, colour);
            swatch.sp["swatchData"] = swatch;
            gstSwatches?.push(swatch);
        }
    }

    public void gstSwatchDown(MouseEvent press)
    {
        press.stopImmediatePropagation();
        if (press.currentTarget["swatchData"].Is(out TextSwatch? swatch)) SetColour(swatch.key, swatch.color);
        gstRefreshSwatches();
    }

    public void gstRefreshSwatches(Event? changed = null)
    {
        foreach (Value entry in gstSwatches ?? [])
            if (entry.Is(out TextSwatch? swatch)) swatch.Draw(marked: Colour(swatch.key) == swatch.color);
    }

    public void SetColour(string key, uint colour) => this[key].text = "#" + Rgb.Hex(colour);

    /// <summary>Null unless the field holds six digits, with or without a "#".</summary>
    public uint? Colour(string key)
    {
        string typed = this[key].text, digits = typed.StartsWith('#') ? typed[1..] : typed;
        return digits.Length == 6 && digits.All(char.IsAsciiHexDigit) ? Convert.ToUInt32(digits, 16) : null;
    }
}

/// <summary>A slider for whole numbers, with its value beside it.</summary>
[Script]
sealed partial class TextSlider : AsObject
{
    const double Row = 3;

    public readonly Sprite sp;
    public readonly Shape track = new(), knob = new();
    public readonly TextField value;
    public readonly string key;
    public readonly double w, min, max;

    public TextSlider(Sprite handle, TextField label, string key, double width, double min, double max)
    {
        (sp, value, this.key) = (handle, label, key);
        (w, this.min, this.max) = (width, min, max);

        // a press may miss the track a little
        sp.graphics.beginFill(0xFFFFFF, 0.001);
        sp.graphics.drawRect(-9, -12, w + 18, 30);
        sp.graphics.endFill();
        sp.addChild(track);
        sp.addChild(knob);
    }

    public int ValueAt(double stageX, double stageY) => (int)Math.Floor(min + (max - min) * Math.Clamp(sp.ToLocal(stageX, stageY).X, 0, w) / w + 0.5);

    public void Draw(double number)
    {
        double place = double.IsNaN(number) ? 0 : Math.Clamp(w * (number - min) / (max - min), 0, w);
        track.graphics.clear();
        Line(0xE3C1D3, w);
        Line(0xC37D9F, place);

        var g = knob.graphics;
        g.clear();
        g.lineStyle(1.5, 0xAE7294, 1, true, "normal");
        Ornaments.Dot(g, place, Row, 8, 0xFFF8FC, 1);
        value.text = $"{(Value)number}";

        void Line(uint colour, double end)
        {
            track.graphics.lineStyle(6, colour, 1, true, "normal", "round");
            track.graphics.moveTo(0, Row);
            track.graphics.lineTo(end, Row);
        }
    }
}

/// <summary>A dot that writes its colour into the field of its key.</summary>
[Script]
sealed partial class TextSwatch(Sprite sp, string key, uint color) : AsObject
{
    public readonly Sprite sp = sp;
    public readonly string key = key;
    public readonly uint color = color;

    public void Draw(bool marked)
    {
        var g = sp.graphics;
        g.clear();
        g.lineStyle(marked ? 2.5 : 1, marked ? 0x884869u : 0xC7A7B8u, 1, true, "normal");
        Ornaments.Dot(g, 10, 10, 9, color, 1);
        if (!marked) return;

        g.lineStyle(1, 0xFFFFFF, 0.8);
        g.drawCircle(10, 10, 6.5);
    }
}

/*
 * Builds the editor's input controls on a host sprite and carries values between them and the text
 * fields they share. Begin must run before any control is added, since it creates the tables that
 * the Add methods fill; End empties them and breaks off a drag. A press on a slider or swatch
 * finds its TextSlider or TextSwatch on the pressed handle, writes text under that object's key
 * and redraws from this text. Code that sets field texts itself has to call RefreshSliders and
 * RefreshSwatches afterwards.
 */
namespace Plumiver.Game;

/// <summary>The controls of the text editor. Each value lives in a text field under its key; sliders and swatches only write there.</summary>
sealed class TextForm(CustomiseScreen screen, Ornaments ornaments) : Feature(screen)
{
    const int LongestLine = 80, SwatchPitch = 27;

    static readonly uint[] swatchColours = [0xFFFFFF, 0x282331, 0xE95B75, 0xF499BB, 0xF2A85C, 0xF7D468, 0x8CCF9D, 0x7FCBD3, 0x7DA6E0, 0xAE91D4];

    /// <summary>The fields and the sliders by their keys, and all swatches. Null while the editor is closed.</summary>
    [Names("gstFields")] public Value Fields = Value.Null;
    [Names("gstSliders")] public Value Sliders = Value.Null;
    /// <summary>
    /// One list for both palettes of the editor; each entry's key tells which field it belongs to.
    /// </summary>
    [Names("gstSwatches")] public AsArray? Swatches;

    /// <summary>The slider that is being dragged.</summary>
    [Names("gstSliderDrag")] public Value DraggedSlider = Value.Null;

    /// <summary>
    /// Raises a script error when the key has no text field, so a control must be added before its
    /// value is read or set.
    /// </summary>
    public TextField this[string key] => Fields[key].As<TextField>() ?? throw Throw.NullAccess(key);

    [Names("gstInputValue")] public string ValueOf(string key) => this[key].text;

    public void Begin()
    {
        Fields = new AsPlain();
        Sliders = new AsPlain();
        Swatches = [];
    }

    public void End()
    {
        // Comes first because the editor may close in the middle of a drag, and the stage would
        // keep the listeners.
        ReleaseSlider();
        Fields = Sliders = Value.Null;
        Swatches = null;
    }

    [Names("gstLabel")]
    public TextField AddLabel(Sprite host, string? text, double x, double y, double w, double h, double size = 12) =>
        Add(host, ornaments.Text(text, size, 0x56374F, false), x, y, w, h);

    [Names("gstField")]
    public TextField AddField(Sprite host, string key, double x, double y, double w, double h, bool severalLines = false)
    {
        var field = new TextField
        {
            name = key, type = "input", defaultTextFormat = new(StudioTexts.SystemFont, 14, 0x44314A),
            multiline = severalLines, wordWrap = severalLines, maxChars = severalLines ? TextItem.LongestText : LongestLine,
            background = true, backgroundColor = 0xFFF9FC, border = true, borderColor = 0xAD7295,
        };
        On(field, "mouseDown", Block);
        // A later field with the same key would take this one's place.
        Fields.Object?[key] = field;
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
    [Names("gstBlock")] public void Block(MouseEvent press) => press.stopPropagation();

    Sprite AddHandle(Sprite host, double x, double y, Delegate handler)
    {
        var handle = new MovieClip { x = x, y = y, buttonMode = true, useHandCursor = true };
        On(handle, "mouseDown", handler);
        host.addChild(handle);
        return handle;
    }

    // ---- sliders -----------------------------------------------------------------------------------------

    [Names("gstSlider")]
    public void AddSlider(Sprite host, string key, double x, double y, double w, double min, double max)
    {
        var handle = AddHandle(host, x, y, PressSlider);
        var slider = new TextSlider(handle, AddLabel(host, "", x + w + 15, y - 9, 42, 22), key, w, min, max);
        // PressSlider gets only the event, so the handle itself has to lead back to its slider.
        handle["sliderData"] = slider;
        Sliders.Object?[key] = slider;

        // nobody sees this field
        Fields.Object?[key] = new TextField();
    }

    [Names("gstSliderDraw")]
    public void DrawSlider(Value slider)
    {
        // Reads the number back from the field, so the field's text alone decides where the knob
        // stands.
        if (slider.Is(out TextSlider? shown)) shown.Draw(((Value)this[shown.key].text).Number);
    }

    [Names("gstRefreshSliders")]
    public void RefreshSliders()
    {
        foreach (Value slider in Sliders.Object?.MemberValues() ?? []) DrawSlider(slider);
    }

    [Names("gstSliderDown")]
    public void PressSlider(MouseEvent press)
    {
        press.stopImmediatePropagation();
        DraggedSlider = press.currentTarget["sliderData"];
        // The press already counts as a move: the knob jumps to the pointer. DraggedSlider must be
        // set by now, or MoveSlider would return at once.
        MoveSlider(press);
        // Listening on the stage lets the drag go on when the pointer leaves the narrow handle.
        On(game.stage, "mouseMove", MoveSlider);
        On(game.stage, "mouseUp", ReleaseSlider);
    }

    [Names("gstSliderSet")]
    public void MoveSlider(MouseEvent pointer)
    {
        if (!DraggedSlider.Is(out TextSlider? slider)) return;

        this[slider.key].text = $"{slider.ValueAt(pointer.stageX, pointer.stageY)}";
        DrawSlider(slider);
    }

    /// <summary>
    /// Serves as the listener for the mouse button and is also called by End, which has no event to
    /// give.
    /// </summary>
    [Names("gstSliderUp")]
    public void ReleaseSlider(MouseEvent? release = null)
    {
        DraggedSlider = Value.Null;
        if (game.FindStage() is not { } stage) return;

        Off(stage, "mouseMove", MoveSlider);
        Off(stage, "mouseUp", ReleaseSlider);
    }

    // ---- swatches ----------------------------------------------------------------------------------------

    [Names("gstPalette")]
    public void AddPalette(Sprite host, string key, double x, double y)
    {
        // The field of the key need not exist yet, since it is looked up only on a press or
        // refresh. With ten colours, the last swatch starts 9 * 27 = 243 to the right of x.
        foreach (var (index, colour) in swatchColours.Index())
        {
            var swatch = new TextSwatch(AddHandle(host, x + SwatchPitch * index, y, PressSwatch), key, colour);
            swatch.sp["swatchData"] = swatch;
            Swatches?.push(swatch);
        }
    }

    [Names("gstSwatchDown")]
    public void PressSwatch(MouseEvent press)
    {
        press.stopImmediatePropagation();
        if (press.currentTarget["swatchData"].Is(out TextSwatch? swatch)) SetColour(swatch.key, swatch.color);
        // SetColour only writes the text, so the marks have to be redrawn here.
        RefreshSwatches();
    }

    [Names("gstRefreshSwatches")]
    public void RefreshSwatches(Event? changed = null)
    {
        // Text that is no colour gives null, which equals no swatch, so that palette shows no
        // mark.
        foreach (Value entry in Swatches ?? [])
            if (entry.Is(out TextSwatch? swatch)) swatch.Draw(marked: Colour(swatch.key) == swatch.color);
    }

    public void SetColour(string key, uint colour) => this[key].text = "#" + Rgb.Hex(colour);

    /// <summary>Null unless the field holds six digits, with or without a "#".</summary>
    public uint? Colour(string key)
    {
        // Only one "#" is dropped and nothing is trimmed: "#F499BB" and "f499bb" give the same
        // colour, while "#FFF" or a trailing space gives null.
        string typed = this[key].text, digits = typed.StartsWith('#') ? typed[1..] : typed;
        return digits.Length == 6 && digits.All(char.IsAsciiHexDigit) ? Convert.ToUInt32(digits, 16) : null;
    }
}

/// <summary>A slider for whole numbers, with its value beside it.</summary>
[Script]
sealed partial class TextSlider : AsObject
{
    /// <summary>
    /// The height, in the handle's own coordinates, on which both track and knob are centred.
    /// </summary>
    const double Row = 3;

    public readonly Sprite sp;
    public readonly Shape track = new(), knob = new();
    public readonly TextField value;
    public readonly string key;
    /// <summary>
    /// Neither w nor max - min may be zero, as ValueAt divides by the one and Draw by the other.
    /// </summary>
    public readonly double w, min, max;

    public TextSlider(Sprite handle, TextField label, string key, double width, double min, double max)
    {
        (sp, value, this.key) = (handle, label, key);
        (w, this.min, this.max) = (width, min, max);

        // a press may miss the track a little
        sp.graphics.beginFill(0xFFFFFF, 0.001);
        // Reaches 9 beyond each end, so that the knob, with its radius of 8, can be pressed even
        // at the ends.
        sp.graphics.drawRect(-9, -12, w + 18, 30);
        sp.graphics.endFill();
        sp.addChild(track);
        sp.addChild(knob);
    }

    /// <summary>
    /// Takes the pointer into the handle's coordinates, holds it on the track and rounds to the
    /// nearest whole number. With w 205 and a range of 10 to 100, a pointer at 100 gives 10 + 90 *
    /// 100 / 205 = 53.9, thus 54.
    /// </summary>
    public int ValueAt(double stageX, double stageY) => (int)Math.Floor(min + (max - min) * Math.Clamp(sp.ToLocal(stageX, stageY).X, 0, w) / w + 0.5);

    public void Draw(double number)
    {
        // The reverse of ValueAt: 32 on that same slider lies at 205 * 22 / 90, about 50. NaN
        // needs its own case because Math.Clamp would pass it on.
        double place = double.IsNaN(number) ? 0 : Math.Clamp(w * (number - min) / (max - min), 0, w);
        track.graphics.clear();
        Line(0xE3C1D3, w);
        // Drawn second, to cover the pale track from its start up to the knob.
        Line(0xC37D9F, place);

        var g = knob.graphics;
        g.clear();
        g.lineStyle(1.5, 0xAE7294, 1, true, "normal");
        Ornaments.Dot(g, place, Row, 8, 0xFFF8FC, 1);
        // Shows the number unclamped: one outside the range leaves the knob at an end but is still
        // written out.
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

        // A ring inside the dot, which can't be seen on the white swatch; there only the rim tells
        // that it is marked.
        g.lineStyle(1, 0xFFFFFF, 0.8);
        g.drawCircle(10, 10, 6.5);
    }
}

namespace Plumiver.Game;

/// <summary>The colour as a code that the player can type, copy and paste.</summary>
sealed class HexEntry(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    const double Left = 16, Top = 212;

    [Names("gchHexInput")] public TextField? Field;

    string Code => "#" + Rgb.Hex(palette.Current);

    public void Build(Sprite window)
    {
        Field = window.AddInput("hex", OnPhone ? new(Left, Top, PhoneLeftWidth, PhoneRowHeight) : new(Left, Top, 116, 22), OnPhone ? 11 : 12,
            longest: 12, ColourPalette.CellRim);
        On(Field, "change", ShowHint);
        On(Field, "change", ApplyTyped);
        On(Field, "keyDown", PressKey);

        double height = OnPhone ? PhoneRowHeight : 24;
        var copy = palette.AddButton(window, "Копия", Left, 240, OnPhone ? PhoneRightWidth : 50, height, 10, Copy);
        var paste = palette.AddButton(window, "Вставить", 68, 240, OnPhone ? PhoneRightWidth : 64, height, OnPhone ? 9.5 : 10, Paste);
        copy.name = "copy";
        paste.name = "paste";
        LayOutForPhone(window, copy, paste);
    }

    /// <summary>On a phone the buttons stand at the right, and a pad that a finger can hit takes the presses for the field.</summary>
    [Names("gphPaletteLayout")]
    public void LayOutForPhone(Sprite window, Sprite copy, Sprite paste)
    {
        if (!OnPhone) return;

        copy.x = paste.x = Left + PhoneLeftWidth + 2;
        copy.y = Top - PhoneRowHeight - 4;
        paste.y = Top;

        var pad = window.Add(new Sprite { name = "gphHexPad" }, Left, Top);
        pad.graphics.Plate(0, 0, PhoneLeftWidth, PhoneRowHeight, 6, Rgb.White, alpha: 0);
        On(pad, "mouseDown", FocusField);
    }

    [Names("gphHexPadDown")] public void FocusField(MouseEvent? press = null) => Field?.requestSoftKeyboard();

    // the same text again would take the caret away
    public void Refresh()
    {
        if (Code is var code && Field!.text != code) Field.text = code;
    }

    // ---- typing ----

    uint? Typed => Rgb.Typed(Field?.text);

    [Names("gchHexChange")]
    public void ShowHint(Event? change = null) =>
        palette.SetStatus(Typed != null ? "HEX готов · Enter или «Применить»" : "Код цвета: #RRGGBB, RRGGBB, #RGB или 0xRRGGBB");

    /// <summary>Six digits count at once. Three may be the beginning of six, so they wait for Enter.</summary>
    [Names("gcpHexTyped")]
    public void ApplyTyped(Event? change = null)
    {
        if (Typed is { } colour && Rgb.Digits(Field!.text).Length == 6 && colour != palette.Current) palette.Choose(colour);
    }

    [Names("gchHexKey")]
    public void PressKey(KeyboardEvent key)
    {
        if (key.keyCode == KeyCode.Enter) ApplyEntered();
    }

    [Names("gchInputClick")]
    public void ApplyEntered(MouseEvent? press = null)
    {
        if (Typed is { } colour) palette.Choose(colour);
        else palette.SetStatus("Нужен код #RRGGBB");
    }

    // ---- the clipboard ----

    [Names("gchCopyClick")]
    public void Copy(MouseEvent? press = null)
    {
        bool copied = Clipboard.generalClipboard.setData(ClipboardFormats.TEXT_FORMAT, Code);
        palette.SetStatus((copied ? "Скопировано: " : "Код цвета: ") + Code);
    }

    [Names("gcpPaste")]
    public void Paste(MouseEvent? press = null)
    {
        if (Rgb.Typed(Clipboard.generalClipboard.getData(ClipboardFormats.TEXT_FORMAT)) is { } colour) palette.Choose(colour);
        else palette.SetStatus("В буфере нет кода цвета (#RRGGBB)");
    }
}

namespace Plumiver.Game;

/// <summary>The colour as a code that the player can type, copy and paste.</summary>
sealed class HexEntry(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    const double Left = 16, Top = 212;

    public TextField? gchHexInput;

    string Code => "#" + Rgb.Hex(palette.gchCurrent);

    public void Build(Sprite window)
    {
        gchHexInput = window.AddInput("hex", OnPhone ? new(Left, Top, GPH_LEFT_W, GPH_ROW_H) : new(Left, Top, 116, 22), OnPhone ? 11 : 12,
            longest: 12, ColourPalette.CellRim);
        On(gchHexInput, "change", gchHexChange);
        On(gchHexInput, "change", gcpHexTyped);
        On(gchHexInput, "keyDown", gchHexKey);

        double height = OnPhone ? GPH_ROW_H : 24;
        var copy = palette.AddButton(window, "Копия", Left, 240, OnPhone ? GPH_RIGHT_W : 50, height, 10, gchCopyClick);
        var paste = palette.AddButton(window, "Вставить", 68, 240, OnPhone ? GPH_RIGHT_W : 64, height, OnPhone ? 9.5 : 10, gcpPaste);
        copy.name = "copy";
        paste.name = "paste";
        gphPaletteLayout(window, copy, paste);
    }

    /// <summary>On a phone the buttons stand at the right, and a pad that a finger can hit takes the presses for the field.</summary>
    public void gphPaletteLayout(Sprite window, Sprite copy, Sprite paste)
    {
        if (!OnPhone) return;

        copy.x = paste.x = Left + GPH_LEFT_W + 2;
        copy.y = Top - GPH_ROW_H - 4;
        paste.y = Top;

        var pad = window.Add(new Sprite { name = "gphHexPad" }, Left, Top);
        pad.graphics.Plate(0, 0, GPH_LEFT_W, GPH_ROW_H, 6, Rgb.White, alpha: 0);
        On(pad, "mouseDown", gphHexPadDown);
    }

    public void gphHexPadDown(MouseEvent? press = null) => gchHexInput?.requestSoftKeyboard();

    // the same text again would take the caret away
    public void Refresh()
    {
        if (Code is var code && gchHexInput!.text != code) gchHexInput.text = code;
    }

    // ---- typing ----

    uint? Typed => Rgb.Typed(gchHexInput?.text);

    public void gchHexChange(Event? change = null) =>
        palette.gchSetStatus(Typed != null ? "HEX готов · Enter или «Применить»" : "Код цвета: #RRGGBB, RRGGBB, #RGB или 0xRRGGBB");

    /// <summary>Six digits count at once. Three may be the beginning of six, so they wait for Enter.</summary>
    public void gcpHexTyped(Event? change = null)
    {
        if (Typed is { } colour && Rgb.Digits(gchHexInput!.text).Length == 6 && colour != palette.gchCurrent) palette.Choose(colour);
    }

    public void gchHexKey(KeyboardEvent key)
    {
        if (key.keyCode == KeyCode.Enter) gchInputClick();
    }

    public void gchInputClick(MouseEvent? press = null)
    {
        if (Typed is { } colour) palette.Choose(colour);
        else palette.gchSetStatus("Нужен код #RRGGBB");
    }

    // ---- the clipboard ----

    public void gchCopyClick(MouseEvent? press = null)
    {
        bool copied = Clipboard.generalClipboard.setData(ClipboardFormats.TEXT_FORMAT, Code);
        palette.gchSetStatus((copied ? "Скопировано: " : "Код цвета: ") + Code);
    }

    public void gcpPaste(MouseEvent? press = null)
    {
        if (Rgb.Typed(Clipboard.generalClipboard.getData(ClipboardFormats.TEXT_FORMAT)) is { } colour) palette.Choose(colour);
        else palette.gchSetStatus("В буфере нет кода цвета (#RRGGBB)");
    }
}

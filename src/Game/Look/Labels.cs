namespace Plumiver.Game;

/// <summary>The texts on what the features draw: in the interface's font as far as it has the glyphs, centred and fitted.</summary>
sealed class Labels(CustomiseScreen screen) : Feature(screen)
{
    public const string FontName = "Comfortaa Bold";
    public const uint Ink = 0x39375F;
    const double Smallest = 9, Margins = 8;

    [Names("gchUIFont")] public Font? InterfaceFont;
    [Names("gchUIFontChecked")] public bool IsFontLookedUp;

    /// <summary>By text, whether the font has all its letters.</summary>
    [Names("gchFontCache")] public Value FontsByText = new AsPlain();

    /// <summary>The interface's font; null when it lacks a letter of the text.</summary>
    [Names("gchFontFor")]
    public Font? FontFor(string? text)
    {
        if (!IsFontLookedUp)
        {
            IsFontLookedUp = true;
            foreach (Value font in Font.enumerateFonts())
                if (font.As<Font>() is { fontName: FontName } found) InterfaceFont ??= found;
        }
        if (text == null || InterfaceFont == null) return InterfaceFont;

        var known = FontsByText[text];
        if (known.IsUndefined)
        {
            known = InterfaceFont.hasGlyphs(text.Replace(" ", "").Replace("\n", "").Replace("\r", ""));
            Rt.Set(FontsByText, text, known);
        }
        return known.Truth ? InterfaceFont : null;
    }

    /// <summary>A centred text as wide as asked. In the interface's font, a single line shrinks until it fits.</summary>
    [Names("gchCenterText")]
    public TextField Centred(string? value, double size, uint color, bool bold, double w)
    {
        string text = value ?? "";
        var font = FontFor(value);
        var format = new TextFormat(font == null ? "_sans" : FontName, size, color, bold && font == null, align: "center");
        var field = new TextField
        {
            defaultTextFormat = format, embedFonts = font != null, text = text, selectable = false, mouseEnabled = false, width = w,
        };
        if (font == null || text.Contains('\n') || field.textWidth <= w - Margins) return field;

        double fitting = Math.Max(Smallest, Math.Floor((w - Margins) * size / Math.Max(1, field.textWidth)));
        if (fitting < size)
        {
            format.size = fitting;
            Apply(field, format);
        }
        return field;
    }

    /// <summary>Puts a label in the middle of a box that begins at its parent's origin.</summary>
    [Names("gchCenterButtonLabel")]
    public void CentreInBox(TextField field, double w, double h)
    {
        field.wordWrap = field.multiline = false;
        field.width = w;
        var format = field.defaultTextFormat;
        format.align = "center";
        format.leftMargin = format.rightMargin = format.indent = 0;
        Apply(field, format);

        field.height = Math.Ceiling(field.textHeight) + 4;
        field.x = 0;
        field.y = (h - field.height) / 2;
    }

    /// <summary>Adds a label in ink to the middle of a box.</summary>
    [Names("gchBrowLabel")]
    public TextField AddLabel(Sprite host, string? text, double x, double y, double w, double h, double size = 13) =>
        AddCentred(host, text, x, y, w, h, size, Ink);

    public TextField AddCentred(Sprite host, string? text, double x, double y, double w, double h, double size, uint colour)
    {
        var field = Centred(text, size, colour, false, w);
        CentreIn(field, x, y, w, h);
        host.addChild(field);
        return field;
    }

    public void CentreIn(TextField field, double x, double y, double w, double h)
    {
        CentreInBox(field, w, h);
        field.x = x;
        field.y += y;
    }

    public static void Apply(TextField field, TextFormat format)
    {
        field.defaultTextFormat = format;
        field.setTextFormat(format);
    }
}

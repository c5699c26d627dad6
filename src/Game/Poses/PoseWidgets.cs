namespace Plumiver.Game;

/// <summary>
/// The texts, buttons, fields and cards that the pose editor is made of. They are drawn like those of the movie's own panels,
/// in cool colours that the theme turns pink.
/// </summary>
sealed class PoseWidgets(CustomiseScreen screen, Labels labels, Ornaments ornaments, GameButtons buttons) : Feature(screen)
{
    public const uint Ink = 0x1B2850, White = 0xFFFFFF, Line = 0x8988B5, Rim = 0xB1ADE3, WellColour = 0xDAD7F6;
    public const string NameField = "poseName";

    const double ButtonCorner = 16, CardCorner = 22;

    readonly record struct Face(uint Edge, uint Rim, uint Top, uint Bottom, uint Label);

    static readonly Face resting = new(Line, Rim, 0xF5EAFF, 0xDDD7F8, Ink), accent = new(0x72305A, 0x8A3E69, 0xC0729B, 0x99456F, White);

    /// <summary>A text that begins at the left of its box; one that is higher than two lines wraps.</summary>
    public TextField Text(Sprite parent, string text, double x, double y, double w, double h, double size, uint colour = Ink)
    {
        var label = ornaments.Text(text, size, colour, false);
        (label.x, label.y, label.width, label.height) = (x, y, w, h);
        label.wordWrap = label.multiline = h > 2.5 * size;
        parent.addChild(label);
        return label;
    }

    public TextField CentredText(Sprite parent, string text, double x, double y, double w, double h, double size, uint colour = Ink) =>
        labels.AddCentred(parent, text, x, y, w, h, size, colour);

    /// <param name="name">It answers as a member of its holder by this name, with "gpe_" before it.</param>
    public Sprite Button(Sprite parent, string name, string text, double x, double y, double w, double h, Action press)
    {
        var button = buttons.SoftButton(text, w, h, text is "−" or "+" ? 20 : 13);
        (button.x, button.y) = (x, y);
        button.name = "gpe_" + name;
        button["gpeW"] = w;
        button["gpeH"] = h;
        Highlight(button, false);
        OnPress(button, press);
        parent[button.name] = parent.addChild(button);
        return button;
    }

    [Names("gpeSetLabel")]
    public void SetLabel(Sprite button, string text)
    {
        if (button.getChildAt(0) is not TextField label || label.text == text) return;

        // made anew, since its size is fitted to the text
        button.removeChild(label);
        button.setChildIndex(CentredText(button, text, 0, 0, button["gpeW"].Number, button["gpeH"].Number, 13, label.textColor), 0);
    }

    public void Highlight(Sprite button, bool on) => DrawFace(button, on, button["gpeW"].Number, button["gpeH"].Number);

    /// <summary>Draws the face of a button: in the accent's colour when it is chosen, or the main one.</summary>
    [Names("gpeHighlight")]
    public void DrawFace(Sprite button, bool on, double w, double h)
    {
        var face = on ? accent : resting;
        var g = button.graphics;
        g.clear();
        Fill(g, 0, 0, w, h, ButtonCorner, face.Edge);
        Fill(g, 1.2, 1.2, w - 2.4, h - 2.4, ButtonCorner - 2.4, face.Rim);
        Fill(g, 2.2, 2.2, w - 4.4, h - 6, ButtonCorner - 4.4, face.Top, face.Bottom);
        if (button.numChildren > 0 && button.getChildAt(0) is TextField label) label.textColor = face.Label;
    }

    /// <summary>A field that is named after the value it holds, and takes effect on Enter or when it is left.</summary>
    [Names("gpeInput")]
    public TextField Input(Sprite parent, string key, double x, double y, double w, double h)
    {
        const double Size = 14, TextHeight = 20;
        const int LongestNumber = 8;
        Fill(parent.graphics, x, y, w, h, ButtonCorner, Line);
        Fill(parent.graphics, x + 1.2, y + 1.2, w - 2.4, h - 2.4, ButtonCorner - 2.4, 0xF5EDFF);

        double above = (h - TextHeight) / 2;
        var field = new TextField
        {
            name = key, type = "input", maxChars = key == NameField ? Pose.LongestName : LongestNumber,
            defaultTextFormat = new(Labels.FontName, Size, Ink, align: "center"), embedFonts = true,
            x = x + 3, y = y + above, width = w - 6, height = h - above,
        };
        On(field, "keyDown", screen.Features.Poses.Actions.PressKeyInField);
        On(field, "focusOut", screen.Features.Poses.Actions.CommitField);
        parent.addChild(field);
        return field;
    }

    public static void Card(Graphics g, double x, double y, double w, double h)
    {
        g.beginFill(0x7E6FA8, 0.35);
        g.drawRoundRect(x, y, w, h, CardCorner);
        g.endFill();
        Fill(g, x + 1, y + 1, w - 2, h - 3.4, CardCorner - 2, 0xF5EAFF, 0xE6E0FC);
    }

    public static void Well(Graphics g, double x, double y, double w, double h)
    {
        Fill(g, x, y, w, h, ButtonCorner, 0xB7B2E2);
        Fill(g, x + 1, y + 1.8, w - 2, h - 2.8, ButtonCorner - 2, WellColour);
    }

    /// <summary>A rounded rectangle in one colour, or in two from top to bottom.</summary>
    public static void Fill(Graphics g, double x, double y, double w, double h, double corner, uint colour, uint? below = null)
    {
        if (below is { } second) Ornaments.FillDown(g, x, y, w, h, colour, second);
        else g.beginFill(colour);
        g.drawRoundRect(x, y, w, h, corner);
        g.endFill();
    }
}

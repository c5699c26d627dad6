namespace Plumiver.Game;

/// <summary>What the picture panels are made of.</summary>
/// <param name="actions">They need the panels in their turn, so they are asked for at the first click.</param>
sealed class PanelParts(CustomiseScreen screen, Labels labels, GameButtons buttons, Func<PictureActions> actions) : Feature(screen)
{
    public const uint Ink = Labels.Ink, Rim = 0x625F91, FaintRim = 0x8983B9, Ground = 0xBFBBE9;

    /// <param name="name">Finds the button among the children of its parent.</param>
    public Sprite Button(Sprite parent, string label, double x, double y, double w, double h, string name, Action<PictureActions> act)
    {
        var button = Tile(parent, label, x, y, w, h);
        button.name = name;
        Act(button, act);
        return button;
    }

    /// <summary>A button that does nothing yet.</summary>
    public Sprite Tile(DisplayObjectContainer? parent, string label, double x, double y, double w, double h, int size = 14)
    {
        var button = buttons.SoftButton(label, w, h, size);
        button.x = x;
        button.y = y;
        if (button.numChildren > 0) (button.getChildAt(0) as TextField)?.textColor = Ink;
        parent?.addChild(button);
        return button;
    }

    /// <summary>Has a click on a sprite do something.</summary>
    public void Act(Sprite button, Action<PictureActions> act)
    {
        button.buttonMode = true;
        On(button, MouseEvent.CLICK, (MouseEvent click) =>
        {
            click.stopImmediatePropagation();
            act(actions());
        });
    }

    /// <summary>The label of a button that is switched on.</summary>
    public static string Marked(bool on, string label) => on ? "• " + label : label;

    /// <summary>One centred line, which shrinks until it fits.</summary>
    [Names("gpaLabel")]
    public TextField Label(Sprite parent, string text, double x, double y, double w, int size = 14)
    {
        var label = labels.Centred(text, size, Ink, bold: false, w);
        label.x = x;
        label.y = y;
        label.height = size * 2 + 5;
        parent.addChild(label);
        return label;
    }

    /// <summary>A text that breaks into lines.</summary>
    public TextField Paragraph(Sprite parent, string text, double x, double y, double w, double h, int size, string align = "center")
    {
        var label = Label(parent, "", x, y, w, size);
        var format = label.defaultTextFormat;
        format.align = align;
        format.leading = 1;
        label.defaultTextFormat = format;
        label.wordWrap = label.multiline = true;
        label.height = h;
        label.text = text;
        return label;
    }

    /// <param name="allowed">The characters that can be typed, as ranges.</param>
    public TextField Input(Sprite parent, string text, double x, double y, double w, double h, string allowed, int longest)
    {
        const double LineHeight = 24;

        // a field writes along its top, so it is one line in the middle of its well
        Plate(parent.graphics, new(x, y, w, h), 10, 0xF5EAFF, 1, FaintRim);
        var input = Label(parent, "", x, y + (h - LineHeight) / 2, w, 16);
        input.type = "input";
        input.selectable = input.mouseEnabled = true;
        input.restrict = allowed;
        input.maxChars = longest;
        input.height = LineHeight;
        input.text = text;
        return input;
    }

    // ---- drawing ----

    /// <summary>A rounded rectangle.</summary>
    /// <param name="fill">Null for the line alone.</param>
    /// <param name="thickness">0 for the fill alone.</param>
    public static void Plate(Graphics g, Rectangle at, double corner, uint? fill, double thickness = 0, uint line = Rim)
    {
        g.lineStyle(thickness > 0 ? thickness : Value.Undefined, line);
        if (fill is { } colour) g.beginFill(colour);
        g.drawRoundRect(at.x, at.y, at.width, at.height, corner);
        g.endFill();
    }

    public static void DrawMinus(Graphics g, double x, double y, double reach, double thickness, uint colour)
    {
        g.lineStyle(thickness, colour, 1, true, "normal", "round", "round");
        g.moveTo(x - reach, y);
        g.lineTo(x + reach, y);
    }

    public static void DrawPlus(Graphics g, double x, double y, double reach, double thickness, uint colour)
    {
        DrawMinus(g, x, y, reach, thickness, colour);
        g.moveTo(x, y - reach);
        g.lineTo(x, y + reach);
    }

    /// <summary>An arrow through a point, along one of the axes.</summary>
    public static void DrawArrow(Graphics g, double x, double y, int dx, int dy, double reach, double head)
    {
        double tipX = x + reach * dx, tipY = y + reach * dy;
        g.lineStyle(2.4, Ink, 1, true, "normal", "round", "round");
        g.moveTo(x - reach * dx, y - reach * dy);
        g.lineTo(tipX, tipY);
        g.moveTo(tipX - head * (dx + dy), tipY - head * (dy + dx));
        g.lineTo(tipX, tipY);
        g.lineTo(tipX - head * (dx - dy), tipY - head * (dy - dx));
    }

    /// <summary>The ground that shows where a picture is transparent.</summary>
    public static void DrawChecker(Graphics g, double x, double y, int columns, int rows)
    {
        const int Side = 10;

        g.beginFill(0xF1EFFB);
        g.drawRect(x, y, columns * Side, rows * Side);
        g.endFill();
        g.beginFill(0xD4D0EB);
        for (int row = 0; row < rows; row++)
            for (int column = 1 - row % 2; column < columns; column += 2) g.drawRect(x + column * Side, y + row * Side, Side, Side);
        g.endFill();
    }

    /// <summary>Shows a picture in the middle of a room, as large as that allows.</summary>
    public static Bitmap AddCentred(DisplayObjectContainer parent, BitmapData picture, Rectangle room)
    {
        double scale = Math.Min(room.width / picture.W, room.height / picture.H);
        var shown = new Bitmap(picture, "auto", smoothing: true)
        {
            scaleX = scale, scaleY = scale,
            x = room.x + (room.width - scale * picture.W) / 2, y = room.y + (room.height - scale * picture.H) / 2,
        };
        parent.addChild(shown);
        return shown;
    }
}

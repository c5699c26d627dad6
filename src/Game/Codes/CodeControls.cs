/*
 * Draws the pieces of the code dialog with vector graphics. Label, Paragraph and Field add what
 * they make to the parent they are given, while the frame, buttons, tabs and chips come back
 * unattached for the caller to place. PaintTab and PaintButton redraw an existing sprite when its
 * state changes; a chip is drawn once for its state and has to be made anew.
 */
namespace Plumiver.Game;

/// <summary>The look of the code dialog: its frame, tabs, buttons, chips and fields.</summary>
sealed class CodeControls(CustomiseScreen screen, Labels labels, Ornaments ornaments, GameButtons buttons) : Feature(screen)
{
    /// <summary>The column in which everything stands.</summary>
    public const double Left = 102, Width = 646;

    public const uint Ink = 0x6A6690;

    const uint Rim = 0x625F91, Chosen = 0xFFDDF7, Resting = 0xEEF2F7, Accent = 0xE06DAE, White = 0xFFFFFF;

    /// <summary>The empty dialog, with all behind it dimmed.</summary>
    public Sprite Frame()
    {
        var dialog = new Sprite { name = "gshDialog" };
        var g = dialog.graphics;
        // The dimming belongs to the dialog's own sprite, so a press beside the panel also lands
        // on the dialog and not on what lies behind.
        g.beginFill(0x271D37, 0.58);
        g.drawRect(0, 0, 850, 500);
        g.endFill();

        g.lineStyle(2, 0x945A81);
        // The gradient gets the same box as the rectangle drawn after it: change both together.
        // Ratio 170 of 255 puts the middle colour two thirds of the way down.
        Ornaments.FillDown(g, 80, 50, 690, 400, [0xFFF4FA, 0xF9DFED, 0xF2C8DE], [1, 1, 1], [0, 170, 255]);
        g.drawRoundRect(80, 50, 690, 400, 14);
        g.endFill();
        g.lineStyle(1, White, 0.72);
        g.drawRoundRect(84, 54, 682, 392, 11);

        ornaments.DrawHeart(g, 690, 74, 6, 0.45);
        ornaments.DrawStar(g, 707, 70, 5, 0.65);
        Label(dialog, "Обмен персонажем", Left, 62, 400, 30, 20);
        return dialog;
    }

    public TextField Label(Sprite parent, string text, double x, double y, double width, double height, double size) =>
        ornaments.AddLabel(parent, text, x, y, width, height, size);

    /// <summary>A label of several lines.</summary>
    public TextField Paragraph(Sprite parent, string text, double x, double y, double width, double height, double size)
    {
        var label = Label(parent, text, x, y, width, height, size);
        label.wordWrap = label.multiline = true;
        return label;
    }

    /// <summary>A field for a code's text.</summary>
    public TextField Field(Sprite parent, double y, double height)
    {
        // No type is set, so the field is read-only, as a TextField is by default; the tab for
        // entering makes it an input.
        var box = new TextField
        {
            defaultTextFormat = new TextFormat("_sans", 13, Labels.Ink), x = Left, y = y, width = Width, height = height,
            background = true, backgroundColor = 0xFFFAFD, border = true, borderColor = 0xA5749B, wordWrap = true, multiline = true,
        };
        parent.addChild(box);
        return box;
    }

    public Sprite CloseButton()
    {
        var button = buttons.SoftButton("", 40, 36);
        Strokes(button.graphics, 2.6, Ink, [(13, 11), (27, 25)], [(27, 11), (13, 25)]);
        return button;
    }

    /// <summary>The button on the profile tab that opens the dialog.</summary>
    public Sprite EntryButton()
    {
        var button = buttons.SoftButton("", 140, 40);

        // darker than the dialog's own ink, since the theme lightens this button
        Strokes(button.graphics, 2.2, Labels.Ink,
            [(14, 13), (34, 13)], [(29, 8), (34, 13), (29, 18)],
            [(34, 23), (14, 23)], [(19, 18), (14, 23), (19, 28)]);
        labels.AddCentred(button, "Обмен по коду", 40, 0, 96, 40, 12, Labels.Ink);
        return button;
    }

    /// <summary>A tab whose icon is a tray, with an arrow out of it or into it.</summary>
    public Sprite Tab(string label, bool outwards)
    {
        var icon = new Shape { name = "icon", x = 18, y = 9 };
        // The middle point of the arrowhead is also the end of the shaft, (11, 2) outwards and
        // (11, 14) inwards, so the two must move together.
        Strokes(icon.graphics, 2.2, Ink, [(4, 10), (4, 20), (18, 20), (18, 10)],
            outwards ? [(11, 15), (11, 2)] : [(11, 1), (11, 14)],
            outwards ? [(6, 7), (11, 2), (16, 7)] : [(6, 9), (11, 14), (16, 9)]);

        var tab = new Sprite();
        tab.addChild(icon);
        labels.AddCentred(tab, label, 44, 0, 170, 40, 15, Ink);
        return tab;
    }

    public static void PaintTab(Sprite tab, bool open)
    {
        var g = tab.graphics;
        // Drawing adds to what is there, so the old state is cleared first; icon and label are
        // children and stay.
        g.clear();
        g.lineStyle(open ? 2.4 : 1.6, Rim, open ? 1 : 0.55);
        g.beginFill(open ? Chosen : Resting);
        g.drawRoundRect(0, 0, 220, 40, 12);
        g.endFill();
        if (!open) return;

        // The underline is centred below the label: 67 to 191 has its middle at 129, as has the
        // label's box from 44 to 214.
        g.lineStyle(2.4, Accent);
        g.moveTo(67, 34);
        g.lineTo(191, 34);
    }

    [Names("gpvButton")]
    public Sprite Button(string label, double width, double height, bool primary)
    {
        var button = new Sprite();
        labels.AddCentred(button, label, 0, 0, width, height, 15, Ink);
        PaintButton(button, width, height, primary);
        return button;
    }

    /// <summary>
    /// Works only on a sprite whose first child is its text field, and needs the size that the
    /// button was made with.
    /// </summary>
    [Names("gpvPaintButton")]
    public void PaintButton(Sprite button, double width, double height, bool active)
    {
        var g = button.graphics;
        g.clear();
        g.lineStyle(2, active ? 0xB04A81u : 0xCE9C99);
        Ornaments.FillDown(g, 0, 0, width, height, active ? 0xF265AAu : 0xEAE7EAu, active ? 0xDA4E90u : 0xD8D1DEu);
        g.drawRoundRect(0, 0, width, height, 14);
        g.endFill();
        g.lineStyle(1, White, active ? 0.55 : 0.4);
        g.drawRoundRect(3, 3, width - 6, height - 6, 11);

        // white can't be read on the grey of a button that waits
        ((TextField)button.getChildAt(0)).textColor = active ? White : Ink;
    }

    /// <summary>One of several choices.</summary>
    [Names("gpvChip")]
    public Sprite Chip(string label, bool on)
    {
        // The 12 characters of «С картинками» give 170, the 21 of «Без картинок — короче» give
        // 220. The first chip, placed at 102, thus ends at 272, ten short of the second at 282.
        double width = label.Length < 15 ? 170 : 220;
        var chip = new Sprite();
        var g = chip.graphics;
        g.lineStyle(on ? 2.2 : 1.4, Rim, on ? 1 : 0.5);
        g.beginFill(on ? Chosen : Resting);
        g.drawRoundRect(0, 0, width, 32, 16);
        g.endFill();
        g.lineStyle(1.6, Rim);
        g.beginFill(on ? Accent : White);
        g.drawCircle(17, 16, 6);
        g.endFill();
        labels.AddCentred(chip, label, 28, 0, width - 30, 32, 12, Ink);
        return chip;
    }

    /// <summary>
    /// Each inner array is one unbroken stroke: a move to its first point, then lines through the
    /// rest. An array needs at least one point, or line[0] throws.
    /// </summary>
    static void Strokes(Graphics g, double thickness, uint colour, params (double X, double Y)[][] lines)
    {
        g.lineStyle(thickness, colour, caps: "round", joints: "round");
        foreach (var line in lines)
        {
            g.moveTo(line[0].X, line[0].Y);
            foreach (var (x, y) in line.Skip(1)) g.lineTo(x, y);
        }
    }
}

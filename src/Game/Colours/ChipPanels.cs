namespace Plumiver.Game;

/// <summary>What the colour tools lay on a tab: panels of chips for skin, hair, mouth and eyebrows, and the buttons that adjust a part.</summary>
sealed class ChipPanels(CustomiseScreen screen, CharacterColours colours, Outlines outlines, Labels labels, GameButtons buttons) : Feature(screen)
{
    /// <summary>The members by which a chip or an adjust button tells what it stands for.</summary>
    public const string ItemMark = "gchItem", KindMark = "gchKind";

    public const uint Column = 0xCBC9F2, ColumnRim = 0x8B88C9;

    /// <summary>From a row's clip to the top left corner of its card.</summary>
    const double RowLeft = -112, RowTop = -54;

    static readonly (string Kind, string Label)[]
        skinChips = [(ChipKind.Line, "Line"), (ChipKind.Base, "Base")],
        hairChips =
        [
            (ChipKind.Base, "Base"), (ChipKind.Alt, "Fade"), (ChipKind.Tips, "Tips"), (ChipKind.Accessory, "Acc."), (ChipKind.Line, "Line"),
        ];

    readonly List<Sprite> panels = [];
    readonly List<Chip> chips = [];

    // controls of the movie that are hidden or moved, as they were before
    readonly List<(DisplayObject Control, bool? Visible, Matrix? Place)> borrowed = [];

    // ---- the panels ----

    [Names("gchBuildBody")]
    public void BuildBody()
    {
        Hide("skincolor skincolorbt");
        var panel = AddPanel("gchBodyTwoColors", -386, -72);
        panel.graphics.Pen(1.5, 0x7773A2).Plate(0, 0, 106, 114, 14, 0xB9B6E8);
        labels.AddLabel(panel, "Skin", 0, 0, 106, 33, 20);
        foreach (var (i, (kind, label)) in skinChips.Index())
        {
            MakeExtraChip(ColourRow.Skin.id, kind, "", 45, 37 + 38 * i, 56, panel, 24);
            labels.AddLabel(panel, label, 3, 37 + 38 * i, 40, 24, 14);
        }
    }

    [Names("gchBuildHair")]
    public void BuildHair()
    {
        Hide("haircolor haircolor{alt,fade,acc} {hair,fadehair,acchair}colorbt haircoloraltbt");
        var panel = AddPanel("gchHairPanel", -562, 167);
        panel.graphics.Pen(2, 0x8988B5).Plate(1, 1, 280, 109, 14, 0xB1ADE3);
        panel.graphics.NoPen().Plate(4, 4, 274, 27, 10, 0xD7D3F7);
        labels.AddLabel(panel, "Hair Colors", 0, 0, 282, 35, 16);
        foreach (var (i, (kind, label)) in hairChips.Index()) MakeHairChip(kind, label, 8 + 54 * i, 36, panel);

        foreach (string item in SettingKey.HairItems)
            if (screen.Find(item + "x") is { } card) AddAdjustButton(card.x, card.y, item);
    }

    /// <summary>Mouth and eyebrows have no colour boxes: their controls are squeezed to make room for the outline's chip.</summary>
    [Names("gchBuildFaceLine")]
    public void BuildFaceLine(ColourRow row)
    {
        const double Squeeze = 0.82;
        if (screen.Find(row.row!) is not { x: var x, y: var y }) return;

        double left = x + RowLeft;
        foreach (string name in Names.Expand($"{row.id}{{x,bt,show,txt}} {{left,right}}{row.id}bt"))
            if (screen.Find(name) is { } control) Move(control, left + (control.x - left) * Squeeze, control.y, Squeeze, 1);

        var panel = AddPanel("gchFaceLine_" + row.id, x + 121, y + RowTop);
        panel.graphics.Pen(1.5, ColumnRim).Plate(0, 0, 52, 113, 10, Column);
        MakeExtraChip(row.id, ChipKind.Line, "Line", 7, 25, 38, panel);
        AddAdjustButton(x, y, row.id);
    }

    /// <summary>The button in a row's head that adjusts its part, with a tip that says so.</summary>
    [Names("gchBuildBrowToolbar")]
    public void AddAdjustButton(double rowX, double rowY, string item = AdjustItem.Eyebrows)
    {
        const double Width = 44;
        var toolbar = AddPanel("gchAdjustToolbar_" + item, rowX + RowLeft, rowY + RowTop);
        if (item == AdjustItem.Eyebrows) MakeExtraChip(item, ChipKind.Base, "", 5, 3, 24, toolbar);

        string advice = "Настроить: " + AdjustItem.AccusativeOf(item);
        double x = item is AdjustItem.Eyes or AdjustItem.Iris ? 171 : SettingKey.HairItems.Contains(item) ? 233 : 184;
        var button = toolbar.Add(new MovieClip { name = "gchAdjust_" + item, tabEnabled = true, focusRect = true }.AsButton(), x);
        button[ItemMark] = item;
        button.accessibilityProperties = new() { name = advice };
        button.graphics.Plate(0, -5, Width, 44, 0, Rgb.Black, alpha: 0);
        button.Add(buttons.SoftButton("", Width, 34, 12));
        buttons.DrawMoveSign(button.Add(new Shape(), 4, 2).graphics);
        On(button, "mouseDown", screen.Features.AdjustWindow.Toggle);
        On(button, "keyDown", PressKeyOnIcon);

        double width = item is AdjustItem.Eyes or AdjustItem.Iris or AdjustItem.Mouth or AdjustItem.Eyebrows ? 155 : 210;
        var tip = toolbar.Add(new Sprite { visible = false, mouseEnabled = false, mouseChildren = false }, x + Width - width, 36);
        tip.graphics.Pen(1, 0x625F91).Plate(0, 0, width, 28, 6, 0xF4F3FF);
        labels.AddLabel(tip, advice, 0, 0, width, 28, 12);
        button.Listen("rollOver", _ => tip.visible = true);
        button.Listen("rollOut", _ => tip.visible = false);
    }

    [Names("gchAdjustIconKey")]
    public void PressKeyOnIcon(KeyboardEvent key)
    {
        if (key.keyCode is not (KeyCode.Space or KeyCode.Enter) || key.currentTarget is not EventDispatcher button) return;

        button.dispatchEvent(new MouseEvent("mouseDown", bubbles: true, cancelable: false));
        key.preventDefault();
        key.stopImmediatePropagation();
    }

    Sprite AddPanel(string name, double x, double y)
    {
        panels.Add(screen.Add(new Sprite { name = name }, x, y));
        return panels[^1];
    }

    public void SetVisible(bool visible)
    {
        foreach (var panel in panels) panel.visible = visible;
    }

    // ---- the chips ----

    /// <summary>From now on, a press on the control opens the palette for that colour.</summary>
    public void TurnIntoChip(DisplayObject control, ColourRow row, string kind)
    {
        control[ItemMark] = row.id;
        control[KindMark] = kind;
        On(control, "mouseDown", screen.Features.Chips.OpenPalette);
    }

    /// <summary>A chip that looks like the colour boxes of the movie, with its origin in the middle.</summary>
    /// <param name="name">Of the swatch; it tells the theme to leave the colour alone.</param>
    public Chip Swatch(ColourRow row, string kind, string name, double scale)
    {
        var swatch = Global.getDefinitionByName(ClipNames.Linkage("colorsmol_4914")).Create().As<MovieClip>()!;
        swatch.name = name;
        swatch.scaleX = swatch.scaleY = scale;

        var chip = new Chip(row, kind, colour => outlines.PaintSolid(swatch.Find("colx"), colour)) { name = $"gch_{row.id}_{kind}" }.AsButton();
        chip.addChild(swatch);
        TurnIntoChip(chip, row, kind);
        return chip;
    }

    [Names("gchMakeHairChip")]
    public void MakeHairChip(string kind, string label, double x, double y, Sprite host)
    {
        const double Width = 50, Height = 44, SwatchWidth = 48;
        var chip = host.Add(Swatch(ColourRow.Hair, kind, "colorHairChip", Width / SwatchWidth), x + Width / 2, y + Height / 2);
        labels.AddLabel(chip, label, -Width / 2, Height / 2 + 1, Width, 24);
        chips.Add(chip);
    }

    /// <summary>A chip of any size, drawn like a swatch.</summary>
    /// <param name="height">0 for a square one.</param>
    [Names("gchMakeExtraChip")]
    public void MakeExtraChip(string item, string kind, string label, double x, double y, double width, Sprite host, double height = 0)
    {
        if (height <= 0) height = width;
        var row = ColourRow.Find(item) ?? throw Throw.ArgumentError($"{item} has no colours.");
        var body = new Shape { name = "gchChipBody" };
        var chip = host.Add(new Chip(row, kind, Draw) { name = $"gch_{item}_{kind}" }.AsButton(), x, y);
        chip.addChild(body);
        if (label != "") labels.AddLabel(chip, label, -2, height + 4, width + 4, 42, 14);
        TurnIntoChip(chip, row, kind);
        chips.Add(chip);

        void Draw(uint colour)
        {
            var g = body.graphics.Anew();
            g.Plate(0, 0, width, height, 14, 0x5F2C5E);
            g.Plate(1.2, 1.2, width - 2.4, height - 2.4, 11.6, Rgb.White);
            g.Plate(3, 3, width - 6, height - 6, 9, colour);
            g.Pen(1.5, Rgb.White, 0.65).Line((7.5, 6.8), (7.5 + width / 5, 6.8));
        }
    }

    [Names("gchRefreshExtra")]
    public void Refresh()
    {
        foreach (var chip in chips)
        {
            // eyebrows that are only a line have no other colour
            bool isLine = chip.Row == ColourRow.Eyebrows && !colours.BrowsHaveFill();
            chip.Show(colours.Of(chip.Row, isLine ? ChipKind.Line : chip.Kind));
        }
    }

    // ---- controls of the movie ----

    void Hide(string names)
    {
        foreach (var control in Names.Expand(names).Select(name => screen.Find(name)).OfType<DisplayObject>())
        {
            borrowed.Add((control, control.visible, null));
            control.visible = false;
        }
    }

    public void Move(DisplayObject control, double x, double y, double squeezeX, double squeezeY)
    {
        borrowed.Add((control, null, control.LocalMatrix()));
        control.x = x;
        control.y = y;
        control.scaleX *= squeezeX;
        control.scaleY *= squeezeY;
    }

    [Names("gchExtraTeardown")]
    public void TearDown()
    {
        foreach (var panel in panels) panel.Parent?.removeChild(panel);
        foreach (var (control, visible, place) in borrowed)
        {
            if (visible != null) control.visible = visible.Value;
            if (place == null) continue;

            // the next tab may use the same control in another place
            control.SetMatrixFromScript(place);
            control.followTimeline();
        }
        panels.Clear();
        chips.Clear();
        borrowed.Clear();
    }
}

/*
 * Shows the colours of the item as chips and decides which of them the palette edits. Build picks
 * the set of chips from the palette's row and, for hair, adds a switch that hides or shows the
 * ties. A press on a chip sets palette.Kind and loads that colour; the palette then calls Refresh,
 * which moves the highlight, writes the title and redraws the switch. KindChip and the switch each
 * remember what they last drew, so frequent refreshes during a drag only redraw what differs.
 */
namespace Plumiver.Game;

/// <summary>The chips at the top of the palette, one for each colour of the item, and the switch of the hair's ties among them.</summary>
sealed class KindChips(CustomiseScreen screen, ColourPalette palette, CharacterColours colours, HairAccessories ties)
    : PalettePart(screen, palette)
{
    const double Top = 76;

    static readonly (string Kind, string Label)[]
        ofHair =
        [
            (ChipKind.Base, "Основа"), (ChipKind.Alt, "Переход"), (ChipKind.Tips, "Кончики"), (ChipKind.Accessory, "Украшения"),
            (ChipKind.Line, "Контур"),
        ],
        ofOneColour = [(ChipKind.Base, "Основа"), (ChipKind.Line, "Контур")],
        ofLine = [(ChipKind.Line, "Контур")],
        ofTwoColours = [(ChipKind.Base, "Основной"), (ChipKind.Alt, "Второй"), (ChipKind.Line, "Контур")];

    readonly List<KindChip> chips = [];
    bool? switchShown;

    /// <summary>Null in all windows but the hair's.</summary>
    [Names("gcpSwitch")] public Sprite? TiesSwitch;

    bool IsHair => palette.Row == ColourRow.Hair;

    public void Build(Sprite window)
    {
        // The hair is tested first, then rows with a contour only, then rows whose two properties
        // are the same and so hold one colour. An item without a row falls through to the set of
        // two colours, all shown black.
        var kinds = IsHair ? ofHair : palette.Row is { lineOnly: true } ? ofLine
            : palette.Row is { } row && row.prop == row.alt ? ofOneColour : ofTwoColours;

        // Build runs at each opening. The old chips belong to the previous window, and a null
        // switchShown differs from both true and false, so the first Refresh draws the switch.
        chips.Clear();
        (TiesSwitch, switchShown) = (null, null);
        foreach (var (i, (kind, label)) in kinds.Index())
        {
            // a phone's larger switch needs room before the last chip
            double x = IsHair ? 40 + 83 * i + (OnPhone && kind == ChipKind.Line ? 18 : 0) : 100 + 95 * i;
            // In the hair's window on a phone the switch starts at 40 + 83 * 3 + 50 = 339 and is
            // 45 wide, so it reaches 384; the extra 18 moves the last chip from 372 to 390, clear
            // of it.
            var chip = window.Add(new KindChip(kind).AsButton(), x, Top);
            chip.Caption = palette.Labels.AddLabel(chip, label, -17, 29, 80, 16, 10.5);
            On(chip, "mouseDown", Choose);
            chips.Add(chip);
            if (kind == ChipKind.Accessory) TiesSwitch = window.Add(MakeSwitch(), x + 50, Top + (OnPhone ? 2 : 5));
        }

        // above the highlight of the chip that follows it
        if (TiesSwitch != null) window.addChild(TiesSwitch);
    }

    [Names("gchHeadChipClick")]
    public void Choose(MouseEvent press)
    {
        palette.Kind = ((KindChip)press.currentTarget!).Kind;
        // Loading also refreshes the tabs and through them these chips, so the highlight needs no
        // call of its own.
        palette.LoadColour();
    }

    public void Refresh()
    {
        bool tiesOff = IsHair && ties.AreHidden(Slot);
        foreach (var chip in chips)
        {
            bool chosen = chip.Kind == palette.Kind;
            // Must precede Show, which updates IsChosen: the title is written only when the choice
            // moves to this chip.
            if (chosen && !chip.IsChosen) ShowTitle(chip.Caption.text);
            chip.Show(palette.Row == null ? Rgb.Black : colours.Of(palette.Row, chip.Kind), chosen, tiesOff && chip.Kind == ChipKind.Accessory);
        }
        if (switchShown != !tiesOff) DrawSwitch(!tiesOff);
    }

    void ShowTitle(string kind) =>
        palette.Title!.text = $"{palette.Row?.label ?? palette.Item} — {kind}{(kind is "Основной" or "Второй" ? " цвет" : "")}";

    // ---- the switch of the ties ----

    [Names("gcpMakeSwitch")]
    public Sprite MakeSwitch()
    {
        var toggle = new MovieClip { name = "gcpTiesSwitch" }.AsButton();
        On(toggle, "mouseDown", ToggleTies);
        return toggle;
    }

    [Names("gcpDrawSwitch")]
    public void DrawSwitch(bool on)
    {
        switchShown = on;
        if (TiesSwitch?.graphics.Anew() is not { } g) return;

        // a finger needs more to aim at
        double scale = OnPhone ? 1.5 : 1;
        // A fill with alpha 0 still takes presses: the pad reaches from -10 to 35.5 in height,
        // while the switch itself is only 25.5 high.
        if (OnPhone) g.Plate(-2, -10, 49, 45.5, 0, Rgb.White, alpha: 0);

        uint rim = on ? ColourPalette.Rim : 0xAC9CB0;
        g.Pen(1.5, rim).Plate(0, 0, 30 * scale, 17 * scale, 17 * scale, on ? 0xE87FB0u : 0xD8D1D1);
        // The knob's centre is 8.5 from the left end when off and 30 - 21.5 = 8.5 from the right
        // end when on, before scaling.
        Ornaments.Dot(g.Pen(1, rim), (on ? 21.5 : 8.5) * scale, 8.5 * scale, 6.3 * scale, Rgb.White, 1);
    }

    [Names("gcpSwitchClick")]
    public void ToggleTies(MouseEvent? press = null)
    {
        bool wereOff = ties.AreHidden(Slot);
        ties.SetHidden(!wereOff);
        palette.RefreshColour();
        palette.SetStatus(wereOff ? "Резинки и бантики в волосах снова видны" : "Резинки и бантики в волосах скрыты");
    }

    /// <summary>Whoever picks another colour for the ties wants to see them.</summary>
    public void ShowTiesFor(uint colour)
    {
        // ApplyCurrent calls this before it stores the new colour, so colours.Of still gives the
        // old one. Applying the same colour again therefore leaves hidden ties hidden.
        bool forHiddenTies = IsHair && palette.Kind == ChipKind.Accessory && ties.AreHidden(Slot);
        if (forHiddenTies && colour != colours.Of(ColourRow.Hair, ChipKind.Accessory)) ties.SetHidden(false);
    }
}

/// <summary>One colour of the item, with its name below.</summary>
sealed class KindChip : MovieClip
{
    const double Width = 46, Height = 26, Corner = 6;

    readonly Shape swatch, rim;
    (uint Colour, bool Chosen, bool Off)? shown;

    public KindChip(string kind)
    {
        Kind = kind;
        name = "kind_" + kind;
        swatch = this.Add(new Shape());
        swatch.graphics.Plate(0, 0, Width, Height, Corner, Rgb.Black);
        rim = this.Add(new Shape());
    }

    public string Kind { get; }
    /// <summary>
    /// Build sets this right after construction. Show must not run earlier, because DrawState reads
    /// it unchecked.
    /// </summary>
    public TextField Caption { get; set; }
    public bool IsChosen => shown is { Chosen: true };

    public void Show(uint colour, bool chosen, bool off)
    {
        // The substitute goes in before the comparison, so hiding the ties counts as a change of
        // colour, and showing them again restores the real one.
        if (off) colour = 0xEDEAEB;
        if (colour != shown?.Colour) swatch.Recolour(colour, colour);
        if (chosen != shown?.Chosen || off != shown?.Off) DrawState(chosen, off);
        shown = (colour, chosen, off);
    }

    void DrawState(bool chosen, bool off)
    {
        Caption.textColor = chosen ? ColourPalette.Pink : ColourPalette.Ink;
        graphics.clear();
        // The highlight covers the wider of chip and caption: a caption 60 wide gives 70, starting
        // at (46 - 70) / 2 = -12, so it stays centred.
        double width = Math.Max(Width, Caption.textWidth) + 10;
        if (chosen) graphics.Plate((Width - width) / 2, -5, width, 52, 12, 0xF7D6EA);

        var g = rim.graphics.Anew();
        g.Pen(chosen ? 3 : 1.5, chosen ? ColourPalette.Ink : ColourPalette.CellRim).drawRoundRect(0, 0, Width, Height, Corner);
        if (off) g.Pen(2, 0xB8878E).Line((9, 21), (37, 5));
    }
}

namespace Plumiver.Game;

/// <summary>
/// Takes the colour controls of the open tab over: their presses open the palette, each row gets a chip for its outline and
/// a button that adjusts its part. When the tab is left, everything is given back as it was.
/// </summary>
sealed class ColourChips(CustomiseScreen screen, CharacterColours colours, ChipPanels panels, ColourPalette palette, AdjustWindow adjust)
    : Feature(screen)
{
    /// <summary>The column of three chips at the right of a row, measured from the row's clip.</summary>
    const double ColumnX = 147.1, FirstY = -34.5, Pitch = 38, Shrink = 0.71;

    readonly List<ChipRow> rows = [];

    /// <summary>The frame whose chips stand; 0 for none.</summary>
    [Names("gchFrameBuilt")] public int BuiltFrame;

    [Names("gchTick")]
    public void Tick(Event? step = null)
    {
        if (!screen.visible || screen.FindStage() == null) return;

        int frame = TabFrame();
        if (frame != BuiltFrame) Build(frame);
        if (frame == 0) return;

        Refresh();
        MakeWayForPickers();
        palette.FollowSlot();
        adjust.Refresh();
    }

    /// <summary>The frame of the open tab if it has colour rows, or 0.</summary>
    int TabFrame() => screen.currentLabel switch
    {
        "hairstyle" => ColourRow.HairFrame,
        "face" => ColourRow.FaceFrame,
        "clothes" => ColourRow.ClothesFrame,
        "other" => ColourRow.OtherFrame,
        "weapon" => ColourRow.WeaponFrame,
        _ => screen.currentFrame == ColourRow.BodyFrame ? ColourRow.BodyFrame : 0,
    };

    // ---- building ----

    [Names("gchBuild")]
    public void Build(int frame)
    {
        TearDown();
        foreach (var row in ColourRow.On(frame))
        {
            if (row == ColourRow.Skin) panels.BuildBody();
            else if (row == ColourRow.Hair) panels.BuildHair();
            else if (row.bt1 == null) panels.BuildFaceLine(row);
            else if (!TakeOver(row)) continue;

            // while no control is there yet, the next step tries again
            BuiltFrame = frame;
        }
    }

    bool TakeOver(ColourRow row)
    {
        if (screen.Find(row.row!) is not Sprite card || card.Find("colbox1") is not { } firstBox || card.Find("colbox2") is not { } secondBox
            || screen.Find(row.bt1!) is not { } first || screen.Find(row.bt2!) is not { } second) return false;

        panels.AddAdjustButton(card.x, card.y, AdjustItem.NameFor(row));

        var ground = new Shape();
        ground.graphics.Pen(1.5, ChipPanels.ColumnRim).Plate(121.1, -54, 52, 113, 10, ChipPanels.Column);
        card.addChildAt(ground, card.getChildIndex(firstBox));

        var chip = card.Add(panels.Swatch(row, ChipKind.Line, "colorLineChip", firstBox.scaleX * Shrink), ColumnX, FirstY + 2 * Pitch);
        rows.Add(new(row, firstBox, [(first, row.fn1!), (second, row.fn2!)], ground, chip));
        Take(firstBox, first, row.fn1!, ChipKind.Base, FirstY);
        Take(secondBox, second, row.fn2!, ChipKind.Alt, FirstY + Pitch);
        return true;

        void Take(DisplayObject box, DisplayObject button, string handler, string kind, double y)
        {
            panels.Move(box, box.x, y, Shrink, Shrink);
            panels.Move(button, card.x + ColumnX, card.y + y, Shrink, Shrink);
            button.removeEventListener(MouseEvent.MOUSE_DOWN, new AsFunc(screen, handler));
            panels.TurnIntoChip(button, row, kind);
        }
    }

    [Names("gchTeardown")]
    public void TearDown()
    {
        palette.Close();
        adjust.Close();
        panels.TearDown();
        foreach (var row in rows)
        {
            row.Ground.Parent?.removeChild(row.Ground);
            row.Outline.Parent?.removeChild(row.Outline);
            foreach (var (button, handler) in row.Buttons)
            {
                Off(button, "mouseDown", OpenPalette);
                button.addEventListener(MouseEvent.MOUSE_DOWN, new AsFunc(screen, handler));
            }
        }
        rows.Clear();
        BuiltFrame = 0;
    }

    // ---- in every step ----

    [Names("gchRefreshChips")]
    public void Refresh()
    {
        panels.Refresh();
        bool covered = IsCovered;
        foreach (var row in rows)
        {
            // the tab has hidden the colours of an item that isn't worn, earlier in this step
            row.Ground.visible = row.Outline.visible = row.FirstBox.visible && !covered;
            row.Outline.Show(game.Settings[Slot].Colour(row.Row.Outline) ?? Rgb.Black);
        }
    }

    /// <summary>The pickers of the movie lie below what is added here, so all of that makes way for them.</summary>
    [Names("gchSyncPickerVisibility")]
    public void MakeWayForPickers()
    {
        panels.SetVisible(!IsCovered);
        if (!IsCovered) return;

        adjust.Close();
        palette.Close();
    }

    bool IsCovered => IsPickerOpen()
        || screen.posesgo is { currentFrame: > Panel.Closed } || screen.setcolors is { currentFrame: > Panel.Closed };

    [Names("gchPickerIsOpen")] public bool IsPickerOpen() => screen.opencustom is { visible: true, currentFrame: > Panel.Closed };

    [Names("gchChipClick")]
    public void OpenPalette(MouseEvent press)
    {
        if (IsPickerOpen() || press.currentTarget is not { } chip) return;

        string item = chip[ChipPanels.ItemMark].ToString(), kind = chip[ChipPanels.KindMark].ToString();
        if (item == ColourRow.Eyebrows.id && !colours.BrowsHaveFill()) kind = ChipKind.Line;

        game.PlayClick();
        if (!colours.Exists(item)) return;
        if (palette.Window != null && palette.Item == item && palette.Kind == kind) palette.Close();
        else palette.Open(item, kind);
    }
}

/// <summary>A row whose two colour buttons are taken over, with the handlers that they get back.</summary>
sealed class ChipRow(ColourRow row, DisplayObject firstBox, (DisplayObject Button, string Handler)[] buttons, Shape ground, Chip outline)
    : AsObject
{
    public ColourRow Row => row;
    public DisplayObject FirstBox => firstBox;
    public (DisplayObject Button, string Handler)[] Buttons => buttons;
    public Shape Ground => ground;
    public Chip Outline => outline;
}

/// <summary>A chip that the game adds to a tab.</summary>
/// <param name="paint">Gives it a colour.</param>
sealed class Chip(ColourRow row, string kind, Action<uint> paint) : MovieClip
{
    uint? shown;

    public ColourRow Row => row;
    public string Kind => kind;

    public void Show(uint colour)
    {
        if (colour != shown) paint(colour);
        shown = colour;
    }
}

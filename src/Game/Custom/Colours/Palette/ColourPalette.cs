using static Plumiver.Game.ToolDrawing;

namespace Plumiver.Game;

/// <summary>
/// The window in which the player picks one colour of one item. Its pages, lists and fields only choose a colour;
/// all of them hand it to <see cref="gchApplyCurrent"/>, which gives it to the character.
/// </summary>
sealed class ColourPalette : Feature
{
    public const uint GCP_INK = Labels.Ink, GCP_PINK = 0xB0507A, Rim = 0x9E6084, CellRim = 0xA76D91, Note = 0x72516A;

    readonly CharacterColours colours;
    readonly Action closeAdjustWindow;

    // the character whose colour is shown
    int shownSlot;

    public ColourPalette(CustomiseScreen screen, CharacterColours colours, HairAccessories ties, Labels labels, Ornaments ornaments,
        GameButtons buttons, Action closeAdjustWindow) : base(screen)
    {
        this.colours = colours;
        this.closeAdjustWindow = closeAdjustWindow;
        Labels = labels;
        Ornaments = ornaments;
        Buttons = buttons;

        Tabs = new(screen, this);
        Kinds = new(screen, this, colours, ties);
        Preview = new(screen, this, colours);
        Hex = new(screen, this);
        Sliders = new(screen, this);
        Presets = new(screen, this);
        Wheel = new(screen, this);
        Lists = new(screen, this);
        Cells = new(screen, this);
    }

    public Labels Labels { get; }
    public Ornaments Ornaments { get; }
    public GameButtons Buttons { get; }

    [Feature] public PaletteTabs Tabs { get; }
    [Feature] public KindChips Kinds { get; }
    [Feature] public ColourPreview Preview { get; }
    [Feature] public HexEntry Hex { get; }
    [Feature] public SliderPage Sliders { get; }
    [Feature] public PresetPage Presets { get; }
    [Feature] public WheelPage Wheel { get; }
    [Feature] public ColourLists Lists { get; }
    [Feature] public ColourCells Cells { get; }

    /// <summary>The window; null while it is closed.</summary>
    public Sprite? gchPalette;
    public TextField? gchTitle, gchStatus;

    public string gchPalItem = "", gchPalKind = ChipKind.Base;

    /// <summary>The colour, and beside it the same by hue, saturation and value: neither follows from the other without loss.</summary>
    public uint gchCurrent;
    public double gchHue, gchSat, gchVal;

    /// <summary>Null for an item that has no colours; nothing is applied then.</summary>
    public ColourRow? Row { get; private set; }

    // ---- opening and closing ----

    public void gchPalOpen(string item, string kind)
    {
        closeAdjustWindow();
        gchPalClose();
        gchPalItem = item;
        gchPalKind = kind;
        Row = ColourRow.Find(item);

        var window = Window("morloColorPaletteV3");
        BuildFrame(window);
        Tabs.Build(window);
        Kinds.Build(window);
        Preview.gcpRestyle(window);
        Hex.Build(window);
        Sliders.Build(window);
        Presets.Build(window);
        Wheel.gcwBuild(window);
        Lists.Build(window);
        Cells.AddRing(window);

        screen.addChild(window);
        gchPalette = window;
        MakeRoom();
        LoadCharacter();
        gchPaletteTypography(window);
    }

    void BuildFrame(Sprite window)
    {
        var g = window.graphics;
        Ornaments.FillDown(g.Pen(2, 0xA56688), 0, 0, GroundWidth, GroundHeight, [0xFFF7FB, 0xF8DEEC], [1, 1], [0, 255]);
        g.drawRoundRect(GroundLeft, 0, GroundWidth, GroundHeight, 14);
        g.endFill();
        Ornaments.FillDown(g.NoPen(), 0, 0, GroundWidth, 68, [0xBB638C, 0xD989AC, 0xB9658D], [1, 1, 1], [0, 125, 255]);
        g.drawRoundRectComplex(GroundLeft, 0, GroundWidth, 68, 7, 7, 0, 0);
        g.endFill();
        g.Pen(1, 0xFFF7FB, 0.58).Line((8, 2.5), (452, 2.5));
        Ornaments.gthHeart(g.NoPen(), 11, 13, 3, 0.55);
        Ornaments.gthStar(g, 20, 9, 3, 0.55);
        Ornaments.gthHeart(g, 448, 13, 3, 0.55);

        gchTitle = window.Add(Labels.gchCenterText("", 14, Rgb.White, true, 386), 10, 10);
        gchTitle.height = 22;
        AddButton(window, "<", 408, 6, 42, 34, 18, gchBackClick).name = "back";
        gchStatus = AddText(window, PaletteTabs.Hint, 16, Ornaments.gchPhone() ? 410 : 404, 428, 18, 10, Note);
    }

    public void gchBackClick(MouseEvent? press = null)
    {
        game.PlayClose();
        gchPalClose();
    }

    public void gchPalClose()
    {
        if (gchPalette == null) return;

        Wheel.gcwDispose();
        Sliders.Stop();
        gchPalette.Parent?.removeChild(gchPalette);
        gchPalette = null;
        MakeRoom();
    }

    void MakeRoom()
    {
        bool onBodyTab = screen.currentFrame == ColourRow.BodyFrame && screen.visible && screen.FindStage() != null;
        if (onBodyTab) game.Layout.MakeRoomForSheet(gchPalette != null);
    }

    // ---- the colour ----

    /// <summary>Another character may have been chosen while the window is open.</summary>
    public void FollowSlot()
    {
        if (gchPalette != null && shownSlot != Slot) LoadCharacter();
    }

    void LoadCharacter()
    {
        shownSlot = Slot;
        Preview.Forget();
        gchPalLoadColor();
    }

    public void gchPalLoadColor()
    {
        gchCurrent = Row == null ? Rgb.Black : colours.Of(Row, gchPalKind);
        gchSyncHsv();
        Preview.Remember();
        Tabs.gchRefreshTabs();
    }

    public void gchSyncHsv() => (gchHue, gchSat, gchVal) = Hsv.Of(gchCurrent);

    /// <summary>A colour that was picked with one press.</summary>
    public void Choose(uint colour)
    {
        gchCurrent = colour;
        gchSyncHsv();
        gchApplyCurrent(pushRecent: true);
        gchRefreshColorUI();
    }

    /// <param name="done">False while a drag goes on, which is to leave one recent colour only.</param>
    public void Mix(double hue, double saturation, double value, bool done = false)
    {
        (gchHue, gchSat, gchVal) = (hue, saturation, value);
        gchCurrent = new Hsv(hue, saturation, value).ToRgb();
        gchApplyCurrent(done);
        gchRefreshColorUI();
    }

    public void gchApplyCurrent(bool pushRecent)
    {
        if (Row == null) return;

        Kinds.ShowTiesFor(gchCurrent);
        string code = colours.Set(Row, gchPalKind, gchCurrent);
        if (pushRecent) Confirm(code);
    }

    /// <summary>Ends a choice: the colour joins the recent ones.</summary>
    public void Confirm(string code, string advice = "")
    {
        Lists.gchPushRecent(code);
        gchSetStatus($"Применён #{Rgb.Hex(gchCurrent)}{advice}");
    }

    public void gchRefreshColorUI()
    {
        if (gchPalette == null) return;

        Kinds.Refresh();
        Preview.gcpRefresh();
        Hex.Refresh();
        Sliders.Refresh();
        Wheel.gcwUpdate();
        Cells.gcpRingTick();
    }

    public void gchSetStatus(string text)
    {
        if (gchPalette != null) gchStatus!.text = text;
    }

    // ---- what the parts of the window are made of ----

    public Sprite AddButton(Sprite host, string label, double x, double y, double w, double h, double size, Delegate handler)
    {
        var button = host.Add(Buttons.gchButton(label, w, h, size), x, y);
        On(button, "mouseDown", handler);
        return button;
    }

    public TextField AddText(Sprite host, string text, double x, double y, double w, double h, double size, uint colour = GCP_INK)
    {
        var field = host.Add(Ornaments.gchText(text, size, colour, false), x, y);
        field.width = w;
        field.height = h;
        return field;
    }

    /// <summary>Gives all labels the interface's font, also those that began empty, and shrinks each until it fits its width.</summary>
    public void gchPaletteTypography(DisplayObjectContainer? holder)
    {
        const double Smallest = 9, Margins = 5;
        for (int i = 0; i < holder?.numChildren; i++)
        {
            gchPaletteTypography(holder.getChildAt(i) as DisplayObjectContainer);
            if (holder.getChildAt(i) is not TextField { type: not "input" } label) continue;

            var format = label.defaultTextFormat;
            format.font = Labels.FontName;
            format.bold = false;
            label.embedFonts = true;
            Labels.Apply(label, format);
            while (label.textWidth > label.width - Margins && format.size > Smallest)
            {
                format.size = format.size - 0.5;
                Labels.Apply(label, format);
            }
            if (label.length > 0) label.height = Math.Max(label.height, Math.Ceiling(label.textHeight) + Margins);
        }
    }
}

/// <summary>A part of the palette window.</summary>
abstract class PalettePart(CustomiseScreen screen, ColourPalette palette) : Feature(screen)
{
    /// <summary>On a phone: the cells and their distances, then the colour's bar, and the rows and columns below it.</summary>
    protected const double GPH_CELL_W = 45, GPH_CELL_H = 48, GPH_PITCH_X = 49.5, GPH_PITCH_Y = 53,
        GPH_BAR_H = 18, GPH_ROW_H = 52, GPH_LEFT_W = 60, GPH_RIGHT_W = 54;

    protected ColourPalette palette { get; } = palette;

    protected bool IsOpen => palette.gchPalette != null;
    protected bool OnPhone => palette.Ornaments.gchPhone();

    /// <summary>Has two handlers follow the pointer until <see cref="EndDrag"/>.</summary>
    protected void BeginDrag(Delegate move, Delegate release)
    {
        if (game.FindStage() is not { } stage) return;
        OnWhileHost(stage, "mouseMove", move);
        OnWhileHost(stage, "mouseUp", release);
    }

    protected void EndDrag(Delegate move, Delegate release)
    {
        if (game.FindStage() is not { } stage) return;
        Off(stage, "mouseMove", move);
        Off(stage, "mouseUp", release);
    }
}

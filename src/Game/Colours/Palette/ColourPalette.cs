using static Plumiver.Game.ToolDrawing;

namespace Plumiver.Game;

/// <summary>
/// The window in which the player picks one colour of one item. Its pages, lists and fields only choose a colour;
/// all of them hand it to <see cref="ApplyCurrent"/>, which gives it to the character.
/// </summary>
sealed class ColourPalette : Feature
{
    public const uint Ink = Labels.Ink;
    public const uint Pink = 0xB0507A;
    public const uint Rim = 0x9E6084, CellRim = 0xA76D91, Note = 0x72516A;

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

    [Exposed] public PaletteTabs Tabs { get; }
    [Exposed] public KindChips Kinds { get; }
    [Exposed] public ColourPreview Preview { get; }
    [Exposed] public HexEntry Hex { get; }
    [Exposed] public SliderPage Sliders { get; }
    [Exposed] public PresetPage Presets { get; }
    [Exposed] public WheelPage Wheel { get; }
    [Exposed] public ColourLists Lists { get; }
    [Exposed] public ColourCells Cells { get; }

    /// <summary>The window; null while it is closed.</summary>
    [Names("gchPalette")] public Sprite? Window;
    [Names("gchTitle")] public TextField? Title;
    [Names("gchStatus")] public TextField? Status;

    [Names("gchPalItem")] public string Item = "";
    [Names("gchPalKind")] public string Kind = ChipKind.Base;

    /// <summary>The colour, and beside it the same by hue, saturation and value: neither follows from the other without loss.</summary>
    [Names("gchCurrent")] public uint Current;
    [Names("gchHue")] public double Hue;
    [Names("gchSat")] public double Saturation;
    [Names("gchVal")] public double Brightness;

    /// <summary>Null for an item that has no colours; nothing is applied then.</summary>
    public ColourRow? Row { get; private set; }

    // ---- opening and closing ----

    [Names("gchPalOpen")]
    public void Open(string item, string kind)
    {
        closeAdjustWindow();
        Close();
        Item = item;
        Kind = kind;
        Row = ColourRow.Find(item);

        var window = Window("morloColorPaletteV3");
        BuildFrame(window);
        Tabs.Build(window);
        Kinds.Build(window);
        Preview.Build(window);
        Hex.Build(window);
        Sliders.Build(window);
        Presets.Build(window);
        Wheel.Build(window);
        Lists.Build(window);
        Cells.AddRing(window);

        screen.addChild(window);
        Window = window;
        MakeRoom();
        LoadCharacter();
        SetFonts(window);
    }

    void BuildFrame(Sprite window)
    {
        var g = window.graphics;
        Ornaments.FillDown(g.Pen(2, 0xA56688), 0, 0, GroundWidth, GroundHeight, 0xFFF7FB, 0xF8DEEC);
        g.drawRoundRect(GroundLeft, 0, GroundWidth, GroundHeight, 14);
        g.endFill();
        Ornaments.FillDown(g.NoPen(), 0, 0, GroundWidth, 68, [0xBB638C, 0xD989AC, 0xB9658D], [1, 1, 1], [0, 125, 255]);
        g.drawRoundRectComplex(GroundLeft, 0, GroundWidth, 68, 7, 7, 0, 0);
        g.endFill();
        g.Pen(1, 0xFFF7FB, 0.58).Line((8, 2.5), (452, 2.5));
        Ornaments.DrawHeart(g.NoPen(), 11, 13, 3, 0.55);
        Ornaments.DrawStar(g, 20, 9, 3, 0.55);
        Ornaments.DrawHeart(g, 448, 13, 3, 0.55);

        Title = window.Add(Labels.Centred("", 14, Rgb.White, true, 386), 10, 10);
        Title.height = 22;
        AddButton(window, "<", 408, 6, 42, 34, 18, GoBack).name = "back";
        Status = AddText(window, PaletteTabs.Hint, 16, Ornaments.IsPhone() ? 410 : 404, 428, 18, 10, Note);
    }

    [Names("gchBackClick")]
    public void GoBack(MouseEvent? press = null)
    {
        game.PlayClose();
        Close();
    }

    [Names("gchPalClose")]
    public void Close()
    {
        if (Window == null) return;

        Wheel.Dispose();
        Sliders.Stop();
        Window.Parent?.removeChild(Window);
        Window = null;
        MakeRoom();
    }

    void MakeRoom()
    {
        bool onBodyTab = screen.currentFrame == ColourRow.BodyFrame && screen.visible && screen.FindStage() != null;
        if (onBodyTab) game.Layout.MakeRoomForSheet(Window != null);
    }

    // ---- the colour ----

    /// <summary>Another character may have been chosen while the window is open.</summary>
    public void FollowSlot()
    {
        if (Window != null && shownSlot != Slot) LoadCharacter();
    }

    void LoadCharacter()
    {
        shownSlot = Slot;
        Preview.Forget();
        LoadColour();
    }

    [Names("gchPalLoadColor")]
    public void LoadColour()
    {
        Current = Row == null ? Rgb.Black : colours.Of(Row, Kind);
        SyncHsv();
        Preview.Remember();
        Tabs.Refresh();
    }

    [Names("gchSyncHsv")] public void SyncHsv() => (Hue, Saturation, Brightness) = Hsv.Of(Current);

    /// <summary>A colour that was picked with one press.</summary>
    public void Choose(uint colour)
    {
        Current = colour;
        SyncHsv();
        ApplyCurrent(done: true);
        RefreshColour();
    }

    /// <param name="done">False while a drag goes on, which is to leave one recent colour only.</param>
    public void Mix(double hue, double saturation, double value, bool done = false)
    {
        (Hue, Saturation, Brightness) = (hue, saturation, value);
        Current = new Hsv(hue, saturation, value).ToRgb();
        ApplyCurrent(done);
        RefreshColour();
    }

    [Names("gchApplyCurrent")]
    public void ApplyCurrent(bool done)
    {
        if (Row == null) return;

        Kinds.ShowTiesFor(Current);
        string code = colours.Set(Row, Kind, Current);
        if (done) Confirm(code);
    }

    /// <summary>Ends a choice: the colour joins the recent ones.</summary>
    public void Confirm(string code, string advice = "")
    {
        Lists.AddRecent(code);
        SetStatus($"Применён #{Rgb.Hex(Current)}{advice}");
    }

    [Names("gchRefreshColorUI")]
    public void RefreshColour()
    {
        if (Window == null) return;

        Kinds.Refresh();
        Preview.Refresh();
        Hex.Refresh();
        Sliders.Refresh();
        Wheel.Update();
        Cells.MoveRing();
    }

    [Names("gchSetStatus")]
    public void SetStatus(string text)
    {
        if (Window != null) Status!.text = text;
    }

    // ---- what the parts of the window are made of ----

    public Sprite AddButton(Sprite host, string label, double x, double y, double w, double h, double size, Delegate handler)
    {
        var button = host.Add(Buttons.Button(label, w, h, size), x, y);
        On(button, "mouseDown", handler);
        return button;
    }

    public TextField AddText(Sprite host, string text, double x, double y, double w, double h, double size, uint colour = Ink)
    {
        var field = host.Add(Ornaments.Text(text, size, colour, false), x, y);
        field.width = w;
        field.height = h;
        return field;
    }

    /// <summary>Gives all labels the interface's font, also those that began empty, and shrinks each until it fits its width.</summary>
    [Names("gchPaletteTypography")]
    public void SetFonts(DisplayObjectContainer? holder)
    {
        const double Smallest = 9, Margins = 5;
        for (int i = 0; i < holder?.numChildren; i++)
        {
            SetFonts(holder.getChildAt(i) as DisplayObjectContainer);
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
    protected const double PhoneCellWidth = 45;
    protected const double PhoneCellHeight = 48;
    protected const double PhonePitchX = 49.5;
    protected const double PhonePitchY = 53;
    protected const double PhoneBarHeight = 18;
    protected const double PhoneRowHeight = 52;
    protected const double PhoneLeftWidth = 60;
    protected const double PhoneRightWidth = 54;

    protected ColourPalette palette { get; } = palette;

    protected bool IsOpen => palette.Window != null;
    protected bool OnPhone => palette.Ornaments.IsPhone();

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

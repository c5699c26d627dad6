/*
 * Runs the window in which codes are shared and entered. Open builds the frame, the tabs and the
 * status line, then Show builds the body of one tab; turning to the other drops the checked import
 * and builds the body anew. Close takes all of it down and empties the texts. The target slot, the
 * entered text and the status line live in the import, which both tabs use. The dialog's buttons
 * ignore presses while Work is busy.
 */
using static Plumiver.Game.CodeControls;

namespace Plumiver.Game;

/// <summary>The dialog in which characters are exchanged: one tab makes the chosen slot's code, the other takes a friend's.</summary>
sealed partial class CodeDialog(CustomiseScreen screen, CodeControls controls, ShareCodes codes, CodeImport import) : Feature(screen)
{
    const string Share = "share", Enter = "enter";

    /// <summary>
    /// RightButton plus ButtonWidth is 748, the right edge of the column (Left 102 + Width 646).
    /// </summary>
    const double ButtonWidth = 250, ButtonHeight = 44, BottomRow = 392, RightButton = 498;

    /// <summary>Null while it is closed.</summary>
    [Names("gshDialog")] public Sprite? Window;

    /// <summary>The open tab; the dialog opens on it again.</summary>
    [Names("gpvMode")] public string OpenTab = Share;

    [Names("gpvBody")] public Sprite? Body;

    readonly List<(Sprite Button, string Mode)> tabs = [];

    /// <summary>
    /// Made at first use, since it needs this dialog itself, which an initialiser can't refer to.
    /// </summary>
    public LongWork Work => field ??= new(this, import, controls);

    string CharacterName => game.Slot(import.TargetSlot).Name.ToString();

    [Names("gpvOpen gshOpen")]
    public void Open()
    {
        if (Window != null) return;

        import.TargetSlot = Slot;
        import.Entered = Code = "";
        ShowsBeginning = false;

        var dialog = Window = controls.Frame();
        On(dialog, "mouseDown", Block);
        Place(dialog, "close", controls.CloseButton(), 716, 62, Close);
        tabs.Clear();
        AddTab(dialog, Share, "Поделиться", Left);
        AddTab(dialog, Enter, "Ввести код", 332);
        import.Status = controls.Paragraph(dialog, "", Left, 342, Width, 44, 12);
        game.addChild(dialog);
        // Comes last: the tabs write to the status line as they are built, and Show needs Window.
        Show(OpenTab);
    }

    [Names("gshClose")]
    public void Close()
    {
        if (Window == null) return;

        import.Drop();
        // Must precede the removal, after which the window has no stage, and the clearing of
        // Field, which is compared here.
        if (Window.stage is { } stage && stage.focus == Field) stage.focus = null;
        Window.Parent?.removeChild(Window);
        Window = Body = ApplyButton = null;
        import.Field = import.Status = Field = null;

        // either may be tens of megabytes
        import.Entered = Code = "";
        checkedCode = null;
    }

    [Names("gshBlock")] public void Block(MouseEvent press) => press.stopPropagation();

    // ---- tabs ----

    void AddTab(Sprite parent, string mode, string label, double x)
    {
        var tab = controls.Tab(label, outwards: mode == Share);
        tabs.Add((tab, mode));
        Place(parent, "tab:" + mode, tab, x, 100, () => Turn(mode));
    }

    void Turn(string mode)
    {
        if (mode == OpenTab) return;
        import.Drop();
        Show(mode);
    }

    [Names("gpvShow")]
    public void Show(string mode)
    {
        OpenTab = mode;
        foreach (var (tab, itsMode) in tabs) PaintTab(tab, open: itsMode == mode);
        Body?.Parent?.removeChild(Body);
        Window!.addChild(Body = new());
        // Stops Tick from touching the controls of the removed body; the tab for entering sets its
        // own.
        ApplyButton = null;
        Field = null;
        PaintedReady = -1;

        if (mode == Share) ShowShareTab(Body);
        else ShowEnterTab(Body);
    }

    // ---- buttons: each answers as a member of what holds it ----

    Sprite AddButton(Sprite parent, string name, string label, double x, double y, Action press) =>
        Place(parent, name, controls.Button(label, ButtonWidth, ButtonHeight, primary: true), x, y, press);

    Sprite Place(Sprite parent, string name, Sprite button, double x, double y, Action press)
    {
        parent[name] = button;
        button.x = x;
        button.y = y;
        button.buttonMode = true;
        button.mouseChildren = false;
        On(button, "click", (Event click) =>
        {
            // Stopped before the busy test, so a press that is ignored goes no further either.
            click.stopImmediatePropagation();
            if (Work.Busy) return;

            game.PlayClick();
            press();
        });
        parent.addChild(button);
        return button;
    }
}

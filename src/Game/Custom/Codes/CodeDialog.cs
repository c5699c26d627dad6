/*
 * Builds the share-code window, switches its two tabs and routes the button clicks. Open resets
 * the shared state in import, makes the frame, tabs and status line, and lets Show fill the body
 * of the open tab. Place and Wire mark each button with an action text, and Click splits that text
 * to choose the step. Close forgets the window's controls and the entered text, while OpenTab
 * survives.
 */
using static Plumiver.Game.CodeControls;

namespace Plumiver.Game;

/// <summary>The dialog in which characters are exchanged: one tab makes the chosen slot's code, the other takes a friend's.</summary>
sealed partial class CodeDialog(CustomiseScreen screen, CodeControls controls, ShareCodes codes, CodeImport import) : Feature(screen)
{
    const string Share = "share", Enter = "enter";

    /// <summary>The member in which a tab's button carries its tab.</summary>
    const string ModeMark = "gpvMode";

    const double ButtonWidth = 250, ButtonHeight = 44, BottomRow = 392, RightButton = 498;

    /// <summary>Null while it is closed.</summary>
    [Names("gshDialog")] public Sprite? Window;

    /// <summary>The open tab; the dialog opens on it again.</summary>
    [Names("gpvMode")] public string OpenTab = Share;

    [Names("gpvTabs")] public AsArray? Tabs;
    [Names("gpvBody")] public Sprite? Body;

    public LongWork Work => field ??= new(this, import, controls);

    string CharacterName => game.Slot(import.TargetSlot).Name.ToString();

    public void gshOpen() => Open();

    [Names("gpvOpen")]
    public void Open()
    {
        // A second call leaves the open window alone, and with it the entered text and any staged
        // code.
        if (Window != null) return;

        import.TargetSlot = Slot;
        import.Entered = Code = "";
        import.LastInput = import.LastCode = null;
        ShowsBeginning = false;

        var dialog = Window = controls.Frame();
        On(dialog, "mouseDown", Block);
        Place(dialog, controls.CloseButton(), 716, 62, "close");
        Tabs = AsArray.Of(AddTab(dialog, Share, "Поделиться", Left), AddTab(dialog, Enter, "Ввести код", 332));
        import.Status = controls.Paragraph(dialog, "", Left, 342, Width, 44, 12);
        game.addChild(dialog);
        // Comes last, because Show adds the body to Window and repaints Tabs, so both must exist
        // by now.
        Show(OpenTab);
    }

    [Names("gshClose")]
    public void Close()
    {
        if (Window == null) return;

        import.Drop();
        // Focus is released before the window is removed, because a window off the display list
        // has no stage to ask.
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

    [Names("gpvTab")]
    public Sprite AddTab(Sprite parent, string mode, string label, double x)
    {
        var tab = controls.Tab(label, outwards: mode == Share);
        tab[ModeMark] = mode;
        return Place(parent, tab, x, 100, "tab:" + mode);
    }

    [Names("gpvDrawTabs")]
    public void DrawTabs()
    {
        foreach (var tab in Tabs ?? []) PaintTab(tab.As<Sprite>()!, open: tab[ModeMark] == OpenTab);
    }

    [Names("gpvShow")]
    public void Show(string mode)
    {
        OpenTab = mode;
        DrawTabs();
        Body?.Parent?.removeChild(Body);
        Window!.addChild(Body = new());
        // The old body's controls are forgotten before the new tab is built, so that no code goes
        // on using a button or field which is off the screen.
        ApplyButton = null;
        Field = null;
        PaintedReady = -1;

        if (mode == Share) ShowShareTab(Body);
        else ShowEnterTab(Body);
    }

    // ---- buttons ----

    Sprite AddButton(Sprite parent, string label, double x, double y, string action) =>
        Place(parent, controls.Button(label, ButtonWidth, ButtonHeight, primary: true), x, y, action);

    Sprite Place(Sprite parent, Sprite button, double x, double y, string action)
    {
        // The button is also kept on its parent under its action, so a second button with the same
        // action on one parent would replace the first there.
        parent[action] = button;
        button.x = x;
        button.y = y;
        Wire(button, action);
        parent.addChild(button);
        return button;
    }

    [Names("gpvWire")]
    public void Wire(Sprite button, string action)
    {
        button.buttonMode = true;
        button.mouseChildren = false;
        button["gpvAction"] = action;
        On(button, "click", Click);
    }

    [Names("gpvClick")]
    public void Click(Event click)
    {
        click.stopImmediatePropagation();
        // While work runs, clicks are swallowed, the close button's included. Close itself has no
        // such check, so a direct call still closes the window.
        if (Work.Busy) return;

        game.PlayClick();
        // "tab:enter" splits into "tab" and "enter", and "pics:1" calls ChoosePictures with true.
        // A press on the tab that is already open matches no case: the sound plays, but the staged
        // code stays.
        switch (Rt.Get((AsObject?)click.currentTarget, "gpvAction").ToString().Split(':'))
        {
            case ["close"]: Close(); break;
            case ["tab", var mode] when mode != OpenTab:
                import.Drop();
                Show(mode);
                break;
            case ["pics", var choice]: ChoosePictures(choice == "1"); break;
            case ["copy"]: Copy(); break;
            case ["paste"]: Paste(); break;
            case ["clear"]: SetInput(""); break;
            case ["check"]: Check(); break;
            case ["apply"]: Apply(); break;
        }
    }
}

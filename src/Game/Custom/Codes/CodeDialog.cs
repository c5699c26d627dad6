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
    public Sprite? gshDialog;

    /// <summary>The open tab; the dialog opens on it again.</summary>
    public string gpvMode = Share;

    public AsArray? gpvTabs;
    public Sprite? gpvBody;

    public LongWork Work => field ??= new(this, import, controls);

    string CharacterName => game.Slot(import.gshSlot).Name.ToString();

    public void gshOpen() => gpvOpen();

    public void gpvOpen()
    {
        if (gshDialog != null) return;

        import.gshSlot = Slot;
        import.gpvInput = gpvCode = "";
        import.gpvLastIn = import.gpvLastOut = null;
        gpvPreview = false;

        var dialog = gshDialog = controls.Frame();
        On(dialog, "mouseDown", gshBlock);
        Place(dialog, controls.CloseButton(), 716, 62, "close");
        gpvTabs = AsArray.Of(gpvTab(dialog, Share, "Поделиться", Left), gpvTab(dialog, Enter, "Ввести код", 332));
        import.gshStatus = controls.Paragraph(dialog, "", Left, 342, Width, 44, 12);
        game.addChild(dialog);
        gpvShow(gpvMode);
    }

    public void gshClose()
    {
        if (gshDialog == null) return;

        import.gshDrop();
        if (gshDialog.stage is { } stage && stage.focus == gpvField) stage.focus = null;
        gshDialog.Parent?.removeChild(gshDialog);
        gshDialog = gpvBody = gpvApply = null;
        import.gshText = import.gshStatus = gpvField = null;

        // either may be tens of megabytes
        import.gpvInput = gpvCode = "";
        releaseCheckedCode = null;
    }

    public void gshBlock(MouseEvent press) => press.stopPropagation();

    // ---- tabs ----

    public Sprite gpvTab(Sprite parent, string mode, string label, double x)
    {
        var tab = controls.Tab(label, outwards: mode == Share);
        tab[ModeMark] = mode;
        return Place(parent, tab, x, 100, "tab:" + mode);
    }

    public void gpvDrawTabs()
    {
        foreach (var tab in gpvTabs ?? []) PaintTab(tab.As<Sprite>()!, open: tab[ModeMark] == gpvMode);
    }

    public void gpvShow(string mode)
    {
        gpvMode = mode;
        gpvDrawTabs();
        gpvBody?.Parent?.removeChild(gpvBody);
        gshDialog!.addChild(gpvBody = new());
        gpvApply = null;
        gpvField = null;
        gpvApplyReady = -1;

        if (mode == Share) ShowShareTab(gpvBody);
        else ShowEnterTab(gpvBody);
    }

    // ---- buttons ----

    Sprite AddButton(Sprite parent, string label, double x, double y, string action) =>
        Place(parent, controls.gpvButton(label, ButtonWidth, ButtonHeight, primary: true), x, y, action);

    Sprite Place(Sprite parent, Sprite button, double x, double y, string action)
    {
        parent[action] = button;
        button.x = x;
        button.y = y;
        gpvWire(button, action);
        parent.addChild(button);
        return button;
    }

    public void gpvWire(Sprite button, string action)
    {
        button.buttonMode = true;
        button.mouseChildren = false;
        button["gpvAction"] = action;
        On(button, "click", gpvClick);
    }

    public void gpvClick(Event click)
    {
        click.stopImmediatePropagation();
        if (Work.Busy) return;

        game.PlayClick();
        switch (Rt.Get((AsObject?)click.currentTarget, "gpvAction").ToString().Split(':'))
        {
            case ["close"]: gshClose(); break;
            case ["tab", var mode] when mode != gpvMode:
                import.gshDrop();
                gpvShow(mode);
                break;
            case ["pics", var choice]: ChoosePictures(choice == "1"); break;
            case ["copy"]: Copy(); break;
            case ["paste"]: Paste(); break;
            case ["clear"]: gpvSetInput(""); break;
            case ["check"]: ReleaseCheckCode(); break;
            case ["apply"]: Apply(); break;
        }
    }
}

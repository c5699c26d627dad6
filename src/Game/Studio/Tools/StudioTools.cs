namespace Plumiver.Game;

/// <summary>Keeps the text layer and the two tools beside the scene in their places while the studio shows, and looks after its panels.</summary>
sealed class StudioTools(CustomiseScreen screen, StudioTexts texts, TextEditor editor, TextForm form, Ornaments ornaments, GameButtons buttons,
    Action export) : Feature(screen)
{
    const int NoticeMs = 6500, ToolWidth = 112, WidestNotice = 350;

    /// <summary>Null outside the studio.</summary>
    [Names("gstBar")] public Sprite? Bar;

    /// <summary>The line below the tools, and the time until which it shows.</summary>
    [Names("gstNote")] public TextField? Note;
    [Names("gstNoteUntil")] public double NoteUntil;

    /// <summary>The frame of the selected character's bar in the last step; 0 before the first.</summary>
    [Names("gspPoserFrame")] public int BarFrame;

    static double Now => Math.Floor(Platform.Current.Milliseconds);

    [Names("gstOnStudio")] public bool IsOnStudio() => game.mapx == Map.Studio;

    /// <summary>Whether one of the studio's panels is open, or one of its bars hidden.</summary>
    [Names("gstNativeModal")]
    public bool IsPanelOpen() =>
        Panel.IsOpen(game.bgscenego) || Panel.IsOpen(game.propsgo) || Panel.IsOpen(game.posesgo)
        || Panel.IsOpen(game.chatscenego) || Panel.IsOpen(game.savesgo) || Panel.IsOpen(game.editmodego)
        || game.topscene is not { visible: true } || game.botx is not { visible: true };

    [Names("gstTick")]
    public void Tick()
    {
        if (!IsOnStudio())
        {
            if (Bar != null || texts.Layer != null) Detach();
            return;
        }

        texts.Open();
        if (texts.Layer?.Parent != game)
        {
            game.addChild(texts.Layer = new() { name = "gstTextLayer", mouseEnabled = false, mouseChildren = false });
            texts.Render();
        }
        PlaceLayer();

        if (Bar?.Parent != game) game.addChild(Bar = MakeBar());
        Bar.visible = !IsPanelOpen() && editor.Window == null;
        Note?.visible = Now < NoteUntil;
        Raise();
        Raise(editor.Window);

        if (Panel.IsOpen(game.propsgo)) FitPropButtons(game.propsgo);
    }

    Sprite MakeBar()
    {
        bool phone = ornaments.IsPhone();
        var bar = new Sprite { name = "gstTools", x = 729, y = 75 };
        AddTool(bar, "Текст", 0, editor.Open);
        AddTool(bar, "Сохранить PNG", phone ? 70 : 32, export);

        Note = form.AddLabel(bar, "", ToolWidth - WidestNotice, phone ? 126 : 64, WidestNotice, 23, 11);
        Note.background = Note.border = true;
        Note.backgroundColor = 0xFFF4FA;
        Note.borderColor = 0xAD7295;
        return bar;
    }

    void AddTool(Sprite host, string label, double y, Action press)
    {
        var (height, size) = ornaments.IsPhone() ? (50, 13) : (28, 12);
        OnPress(host.Add(buttons.SoftButton(label, ToolWidth, height, size), 0, y), press);
    }

    /// <summary>Whether a box of the stage lies wholly behind the two tools.</summary>
    public bool Covers(Rectangle box) => Bar?.getChildAt(0).getBounds(game).union(Bar.getChildAt(1).getBounds(game)).containsRect(box) == true;

    /// <summary>Texts lie above characters and props, and below all controls.</summary>
    [Names("gstPutLayer")]
    public void PlaceLayer()
    {
        if (texts.Layer is not { } layer || layer.Parent != game || game.groundtouch?.Parent != game) return;

        int ground = game.getChildIndex(game.groundtouch);
        game.setChildIndex(layer, game.getChildIndex(layer) < ground ? ground - 1 : ground);
    }

    [Names("gstRaise")] public void Raise() => Raise(Bar);

    // what nobody sees may stay above: the theme keeps such a layer on top, and the two would take turns for ever
    void Raise(DisplayObject? tool)
    {
        if (tool is not { visible: true } || tool.Parent != game) return;

        int top = game.numChildren - 1;
        while (!game.getChildAt(top).visible) top--;
        game.setChildIndex(tool, top);
    }

    [Names("gstNotify")]
    public void Notify(string? message)
    {
        if (Note == null) return;

        Note.text = message ?? "";

        // as wide as its text, so that it hides no faces, and flush with the tools above it
        Note.width = Math.Min(WidestNotice, Note.textWidth + 10);
        Note.x = ToolWidth - Note.width;

        Note.visible = Note.length > 0;
        NoteUntil = Note.visible ? Now + NoticeMs : 0;
    }

    /// <summary>Also when the player has left the studio.</summary>
    [Names("gstDetach")]
    public void Detach()
    {
        editor.Close();
        texts.Layer?.Parent?.removeChild(texts.Layer);
        Bar?.Parent?.removeChild(Bar);
        texts.Layer = Bar = null;
    }

    // ---- the studio's own panels -------------------------------------------------------------------------

    /// <summary>The picker's buttons have no art: each gets an invisible area as large as its cell's lock.</summary>
    [Names("gstFixPropButtons")]
    public void FitPropButtons(MovieClip? picker)
    {
        if (picker is not PropsPicker props) return;

        for (int n = 1; n <= PropsPicker.OnPage; n++)
        {
            if (props.propbt[n] is not { width: < 1 } button || props.lockx[n] is not { } cell) continue;

            var box = cell.getBounds(button);
            button.graphics.clear();
            button.graphics.beginFill(0, 0);
            button.graphics.drawRect(box.x, box.y, box.width, box.height);
            button.graphics.endFill();
        }
    }

    /// <summary>What a script has moved on the selected character's bar goes back to its place, which may differ from frame to frame.</summary>
    [Names("gspIconTick")]
    public void PlaceIcons()
    {
        if (game.botx == null) return;

        var poser = game.Studio.Poser;
        for (int i = 0; i < poser.numChildren; i++)
            if (poser.getChildAt(i) is { Scripted: true, TimelineMat: { } place } icon) (icon.x, icon.y) = (place.x, place.y);

        bool changed = BarFrame != 0 && BarFrame != poser.currentFrame;
        BarFrame = poser.currentFrame;
        if (changed && poser.visible) game.Studio.updatescene();
    }
}

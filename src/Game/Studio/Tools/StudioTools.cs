namespace Plumiver.Game;

/// <summary>Keeps the text layer and the two tools beside the scene in their places while the studio shows, and looks after its panels.</summary>
sealed class StudioTools(CustomiseScreen screen, StudioTexts texts, TextEditor editor, TextForm form, Ornaments ornaments, GameButtons buttons)
    : Feature(screen)
{
    const int NoticeMs = 6500;

    /// <summary>Null outside the studio.</summary>
    public Sprite? gstBar;

    /// <summary>The line below the tools, and the time until which it shows.</summary>
    public TextField? gstNote;
    public int gstNoteUntil;

    /// <summary>The frame of the selected character's bar in the last step; 0 before the first.</summary>
    public int gspPoserFrame;

    static int Now => (int)Platform.Current.Milliseconds;

    public bool gstOnStudio() => game.mapx == Map.Studio;

    /// <summary>Whether one of the studio's panels is open, or one of its bars hidden.</summary>
    public bool gstNativeModal() =>
        Panel.IsOpen(game.bgscenego) || Panel.IsOpen(game.propsgo) || Panel.IsOpen(game.posesgo)
        || Panel.IsOpen(game.chatscenego) || Panel.IsOpen(game.savesgo) || Panel.IsOpen(game.editmodego)
        || game.topscene is not { visible: true } || game.botx is not { visible: true };

    public void gstTick()
    {
        if (!gstOnStudio())
        {
            if (gstBar != null || texts.gstLayer != null) gstDetach();
            return;
        }

        texts.gstInit();
        if (texts.gstLayer?.Parent != game)
        {
            game.addChild(texts.gstLayer = new() { name = "gstTextLayer", mouseEnabled = false, mouseChildren = false });
            texts.gstRender();
        }
        gstPutLayer();

        if (gstBar?.Parent != game) game.addChild(gstBar = MakeBar());
        gstBar.visible = !gstNativeModal() && editor.gstPanel == null;
        gstNote?.visible = Now < gstNoteUntil;
        gstRaise();
        Raise(editor.gstPanel);

        if (Panel.IsOpen(game.propsgo)) gstFixPropButtons(game.propsgo);
    }

    Sprite MakeBar()
    {
        bool phone = ornaments.gchPhone();
        var bar = new Sprite { name = "gstTools", x = 729, y = 75 };
        gstTool(bar, "Текст", 0, "text");
        gstTool(bar, "Сохранить PNG", phone ? 70 : 32, "png");

        gstNote = form.gstLabel(bar, "", -238, phone ? 126 : 64, 350, 23, 11);
        gstNote.background = true;
        gstNote.backgroundColor = 0xFFF4FA;
        return bar;
    }

    public void gstTool(Sprite host, string? label, double y, string? action)
    {
        var (height, size) = ornaments.gchPhone() ? (50, 13) : (28, 12);
        editor.AddButton(host, buttons.gchBrowGameButton(label, 112, height, size), 0, y, action);
    }

    /// <summary>Whether a box of the stage lies wholly behind the two tools.</summary>
    public bool Covers(Rectangle box) => gstBar?.getChildAt(0).getBounds(game).union(gstBar.getChildAt(1).getBounds(game)).containsRect(box) == true;

    /// <summary>Texts lie above characters and props, and below all controls.</summary>
    public void gstPutLayer()
    {
        if (texts.gstLayer is not { } layer || layer.Parent != game || game.groundtouch?.Parent != game) return;

        int ground = game.getChildIndex(game.groundtouch);
        game.setChildIndex(layer, game.getChildIndex(layer) < ground ? ground - 1 : ground);
    }

    public void gstRaise() => Raise(gstBar);

    // what nobody sees may stay above: the theme keeps such a layer on top, and the two would take turns for ever
    void Raise(DisplayObject? tool)
    {
        if (tool is not { visible: true } || tool.Parent != game) return;

        int top = game.numChildren - 1;
        while (!game.getChildAt(top).visible) top--;
        game.setChildIndex(tool, top);
    }

    public void gstNotify(string? message)
    {
        if (gstNote == null) return;

        gstNote.text = message ?? "";
        gstNote.visible = gstNote.length > 0;
        gstNoteUntil = gstNote.visible ? Now + NoticeMs : 0;
    }

    /// <summary>Also when the player has left the studio.</summary>
    public void gstDetach()
    {
        editor.gstClose();
        texts.gstLayer?.Parent?.removeChild(texts.gstLayer);
        gstBar?.Parent?.removeChild(gstBar);
        texts.gstLayer = gstBar = null;
    }

    // ---- the studio's own panels -------------------------------------------------------------------------

    /// <summary>The picker's buttons have no art: each gets an invisible area as large as its cell's lock.</summary>
    public void gstFixPropButtons(MovieClip? picker)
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
    public void gspIconTick()
    {
        if (game.botx?.TryClip("poser") is not { } poser) return;

        for (int i = 0; i < poser.numChildren; i++)
            if (poser.getChildAt(i) is { Scripted: true, TimelineMat: { } place } icon) (icon.x, icon.y) = (place.x, place.y);

        bool changed = gspPoserFrame != 0 && gspPoserFrame != poser.currentFrame;
        gspPoserFrame = poser.currentFrame;
        if (changed && poser.visible) game.Studio.updatescene();
    }
}

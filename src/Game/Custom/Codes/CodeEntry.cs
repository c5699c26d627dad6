namespace Plumiver.Game;

/// <summary>The button that opens the code dialog, and plain buttons by which scripts run the dialog's steps at once.</summary>
sealed class CodeEntry(CustomiseScreen screen, CodeDialog dialog, CodeControls controls, ShareCodes codes, CodeImport import, GameButtons buttons)
    : Feature(screen)
{
    public Sprite? gshEntry;

    public bool DialogOpen => dialog.gshDialog != null;

    /// <summary>Shows or hides the button, and keeps the dialog above all else while its character and its screen stay.</summary>
    /// <param name="suitable">The screen is one on which the dialog may be open.</param>
    /// <param name="alpha">How far the screen has faded in.</param>
    public void Update(bool suitable, bool offered, double alpha)
    {
        if (gshEntry == null) (gshEntry = gpvMakeEntry()).alpha = alpha;
        gshEntry.visible = offered && !DialogOpen;

        if (dialog.gshDialog is not { } open) return;
        if (!suitable || import.gshSlot != Slot) dialog.gshClose();
        else if (open.Parent == game && game.getChildAt(game.numChildren - 1) != open) game.addChild(open);
    }

    public void Remove() => gshEntry?.Parent?.removeChild(gshEntry);

    public Sprite gpvMakeEntry()
    {
        var entry = Add(game, controls.EntryButton(), 263, 6, "open");
        entry.name = "gshEntry";
        return entry;
    }

    public Sprite gshBtn(Sprite parent, string label, double x, double y, double width, string action) =>
        Add(parent, buttons.gchBrowGameButton(label, width, 34), x, y, action);

    Sprite Add(Sprite parent, Sprite button, double x, double y, string action)
    {
        button.x = x;
        button.y = y;
        button.buttonMode = true;
        button.mouseChildren = false;
        button["shareAction"] = action;
        On(button, "mouseDown", gshClick);
        parent.addChild(button);
        return button;
    }

    public void gshClick(MouseEvent press)
    {
        press.stopImmediatePropagation();
        switch (Rt.Get((AsObject?)press.currentTarget, "shareAction").Text)
        {
            case "open": dialog.gpvOpen(); break;
            case "close": dialog.gshClose(); break;
            case "check": import.gshCheck(); break;
            case "apply": import.gshCommit(); break;
            case "make": Make(); break;
            case "copy": Copy(); break;
        }
    }

    void Make()
    {
        import.gshDrop();
        try
        {
            string code = codes.gshExport(import.gshSlot);
            dialog.WriteField(code);
            import.gshSetStatus($"Код готов ({code.Length} символов). Скопируйте и отправьте другу.");
        }
        catch (AsThrow failure)
        {
            import.gshSetStatus("Не удалось создать код: " + failure.Reason());
        }
    }

    void Copy()
    {
        if (import.gshText is not { length: > 0 } box)
        {
            import.gshSetStatus("Сначала создайте код.");
            return;
        }
        box.stage?.focus = box;
        box.setSelection(0, box.length);
        import.gshSetStatus(Clipboard.generalClipboard.setData(ClipboardFormats.TEXT_FORMAT, box.text)
            ? "Код скопирован. Если не получилось — нажмите Ctrl+C."
            : "Код выделен: нажмите Ctrl+C для копирования.");
    }

    public void gshChanged(Event change)
    {
        if (dialog.gshSuppress) return;
        import.gshDrop();
        import.gshSetStatus("Проверьте код перед импортом. Текущий слот будет заменён.");
    }
}

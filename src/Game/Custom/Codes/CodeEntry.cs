namespace Plumiver.Game;

/// <summary>The button that opens the code dialog, and plain buttons by which scripts run the dialog's steps at once.</summary>
sealed class CodeEntry(CustomiseScreen screen, CodeDialog dialog, CodeControls controls, ShareCodes codes, CodeImport import, GameButtons buttons)
    : Feature(screen)
{
    /// <summary>What the button is called among the children of the main timeline.</summary>
    public const string EntryName = "gshEntry";

    [Names(EntryName)] public Sprite? Entry;

    public bool DialogOpen => dialog.Window != null;

    /// <summary>Shows or hides the button, and keeps the dialog above all else while its character and its screen stay.</summary>
    /// <param name="suitable">The screen is one on which the dialog may be open.</param>
    /// <param name="alpha">How far the screen has faded in.</param>
    public void Update(bool suitable, bool offered, double alpha)
    {
        if (Entry == null) (Entry = MakeEntry()).alpha = alpha;
        Entry.visible = offered && !DialogOpen;

        if (dialog.Window is not { } open) return;
        if (!suitable || import.TargetSlot != Slot) dialog.Close();
        else if (open.Parent == game && game.getChildAt(game.numChildren - 1) != open) game.addChild(open);
    }

    public void Remove() => Entry?.Parent?.removeChild(Entry);

    [Names("gpvMakeEntry")]
    public Sprite MakeEntry()
    {
        var entry = Add(game, controls.EntryButton(), 263, 6, "open");
        entry.name = EntryName;
        return entry;
    }

    public Sprite gshBtn(Sprite parent, string label, double x, double y, double width, string action) =>
        Add(parent, buttons.SoftButton(label, width, 34), x, y, action);

    Sprite Add(Sprite parent, Sprite button, double x, double y, string action)
    {
        button.x = x;
        button.y = y;
        button.buttonMode = true;
        button.mouseChildren = false;
        button["shareAction"] = action;
        On(button, "mouseDown", Click);
        parent.addChild(button);
        return button;
    }

    [Names("gshClick")]
    public void Click(MouseEvent press)
    {
        press.stopImmediatePropagation();
        switch (Rt.Get((AsObject?)press.currentTarget, "shareAction").Text)
        {
            case "open": dialog.Open(); break;
            case "close": dialog.Close(); break;
            case "check": import.Check(); break;
            case "apply": import.Commit(); break;
            case "make": Make(); break;
            case "copy": Copy(); break;
        }
    }

    void Make()
    {
        import.Drop();
        try
        {
            string code = codes.ExportJson(import.TargetSlot);
            dialog.WriteField(code);
            import.SetStatus($"Код готов ({code.Length} символов). Скопируйте и отправьте другу.");
        }
        catch (AsThrow failure)
        {
            import.SetStatus("Не удалось создать код: " + failure.Reason());
        }
    }

    void Copy()
    {
        if (import.Field is not { length: > 0 } box)
        {
            import.SetStatus("Сначала создайте код.");
            return;
        }
        box.stage?.focus = box;
        box.setSelection(0, box.length);
        import.SetStatus(Clipboard.generalClipboard.setData(ClipboardFormats.TEXT_FORMAT, box.text)
            ? "Код скопирован. Если не получилось — нажмите Ctrl+C."
            : "Код выделен: нажмите Ctrl+C для копирования.");
    }

    public void gshChanged(Event change)
    {
        if (dialog.IsWriting) return;
        import.Drop();
        import.SetStatus("Проверьте код перед импортом. Текущий слот будет заменён.");
    }
}

namespace Plumiver.Game;

/// <summary>The window in which a text of the scene is written, styled or deleted. It opens on the selected text, or on a new one.</summary>
sealed class TextEditor(CustomiseScreen screen, StudioTexts texts, TextForm form, Ornaments ornaments, GameButtons buttons)
    : Feature(screen)
{
    const string Words = "text", Typeface = "font", Size = "size", Colour = "color", Outline = "outline", Stroke = "stroke";
    const double SmallestSize = 10, LargestSize = 100, WidestStroke = 10;

    /// <summary>Null while it is closed.</summary>
    [Names("gstPanel")] public Sprite? Window;
    [Names("gstStatus")] public TextField? Status;

    // a save has taken the text as it stands in the form
    bool savedUnapplied;

    [Names("gstOpen")]
    public void Open()
    {
        if (Window != null) return;

        var panel = Window = new() { name = "gstEditor" };
        DrawWindow(panel.graphics);
        form.Begin();

        form.AddLabel(panel, "Текст на сцене", 125, 45, 490, 27, 20);
        form.AddLabel(panel, "Надпись", 125, 82, 200, 18);
        form.AddField(panel, Words, 125, 103, 600, 47, severalLines: true);
        form.AddLabel(panel, "Шрифт", 125, 158, 220, 18);
        form.AddField(panel, Typeface, 125, 178, 260, 27);
        form.AddLabel(panel, "Размер текста", 440, 158, 190, 18);
        form.AddSlider(panel, Size, 445, 188, 205, SmallestSize, LargestSize);
        AddColour(panel, Colour, "Цвет текста", 125);
        AddColour(panel, Outline, "Цвет обводки", 440);
        form.AddLabel(panel, "Толщина обводки", 125, 315, 220, 18);
        form.AddSlider(panel, Stroke, 315, 323, 335, 0, WidestStroke);
        Status = form.AddLabel(panel, "", 125, 354, 600, 24, 11);

        AddButton(panel, "Новый", 125, 399, 120, 34, BeginNew);
        AddButton(panel, "Применить", 253, 399, 135, 34, Apply);
        AddButton(panel, "Удалить", 396, 399, 120, 34, Delete);
        AddButton(panel, "Закрыть", 600, 399, 125, 34, Close);

        On(panel, "mouseDown", form.Block);
        game.addChild(panel);
        SetForm(texts.Selected?.Record);
        game.OpenText = new(form[Words], _ => SaveUnapplied());
    }

    void DrawWindow(Graphics g)
    {
        g.beginFill(0x281A30, 0.52);
        g.drawRect(0, 0, 850, 500);
        g.endFill();

        g.lineStyle(1.5, 0xB27B99);
        g.beginFill(0xFFF6FA);
        g.drawRoundRect(100, 32, 650, 436, 18, 18);
        g.endFill();
        g.beginFill(0xF4D8E7);
        g.drawRoundRect(101, 33, 648, 42, 16, 16);
        g.endFill();
        ornaments.DrawHeart(g, 718, 54, 5, 0.5);
    }

    void AddColour(Sprite panel, string key, string title, double x)
    {
        form.AddLabel(panel, title, x, 220, 240, 18);
        form.AddPalette(panel, key, x, 243);
        form.AddLabel(panel, "Свой цвет (HEX)", x, 274, 140, 18, 11);
        On(form.AddField(panel, key, x + 128, 271, 115, 25), "change", form.RefreshSwatches);
    }

    void AddButton(Sprite host, string label, double x, double y, double w, double h, Action press) =>
        OnPress(host.Add(buttons.SoftButton(label, w, h, 12), x, y), press);

    /// <summary>The selection stays.</summary>
    [Names("gstClose")]
    public void Close()
    {
        if (savedUnapplied) texts.Save();
        savedUnapplied = false;

        form.End();
        Window?.Parent?.removeChild(Window);
        Window = null;
        Status = null;
    }

    /// <param name="record">The text to edit; null for a new one.</param>
    [Names("gstSetForm")]
    public void SetForm(Value record)
    {
        var item = record.Object is { } known
            ? new TextItem(known)
            : new(new AsPlain()) { Text = "", Font = StudioTexts.OwnFont, Size = 32, Colour = 0xFFFFFF, Outline = 0x6F3154, Stroke = 2 };

        form[Words].text = item.Text;
        form[Typeface].text = item.Font;
        form[Size].text = $"{(Value)item.Size}";
        form[Stroke].text = $"{(Value)item.Stroke}";
        form.SetColour(Colour, item.Colour);
        form.SetColour(Outline, item.Outline);
        form.RefreshSliders();
        form.RefreshSwatches();
        Say(record.IsNothing ? "Новая надпись" : "Редактирование выбранной надписи");

        // the press that led here took the focus, and the player wants to write
        form[Words].setSelection(form[Words].length, form[Words].length);
        form[Words].requestSoftKeyboard();
    }

    void Say(string status) => Status?.text = status;

    void BeginNew()
    {
        texts.SelectedIndex = StudioTexts.None;
        SetForm(Value.Null);
    }

    void Delete()
    {
        if (texts.Selected == null)
        {
            Say("Сначала выберите текст на сцене.");
            return;
        }

        texts.Items.splice(texts.SelectedIndex, 1);
        texts.Save();
        texts.Render();
        BeginNew();
        Say("Текст удалён.");
    }

    string Font => form.ValueOf(Typeface).Trim();
    double Number(string key) => ((Value)form.ValueOf(key)).Number;

    /// <summary>Why the form can't be applied; null when it can.</summary>
    string? Objection()
    {
        if (string.IsNullOrWhiteSpace(form.ValueOf(Words))) return "Введите текст.";
        if (!texts.IsFontKnown(Font)) return "Шрифт не найден. Установите его в Windows и перезапустите игру.";

        bool inRange = Number(Size) is >= SmallestSize and <= LargestSize && Number(Stroke) is >= 0 and <= WidestStroke;
        if (!inRange || form.Colour(Colour) == null || form.Colour(Outline) == null) return "Проверьте размер 10–100, обводку 0–10 и цвета #RRGGBB.";

        return texts.Selected == null && texts.Count >= StudioTexts.MostTexts ? "На сцене может быть до 20 надписей." : null;
    }

    /// <summary>The selected text, or a new one, as the form has it.</summary>
    TextItem Written()
    {
        // each a little beside the one before
        int shift = 12 * texts.Count;
        var item = texts.Selected is { } selected ? new(game.Pictures.Copy(selected.Record).Object!) : TextItem.At(270 + shift, 150 + shift);
        item.Text = form.ValueOf(Words);
        item.Font = Font;
        item.Size = Number(Size);
        item.Colour = form.Colour(Colour)!.Value;
        item.Outline = form.Colour(Outline)!.Value;
        item.Stroke = Number(Stroke);
        return item;
    }

    /// <summary>Words that only wait for the button outlast the end of the game. The scene still waits for it.</summary>
    void SaveUnapplied()
    {
        savedUnapplied = Objection() == null;
        texts.Save(savedUnapplied ? texts.With(Written()) : texts.Items);
    }

    void Apply()
    {
        if (Objection() is { } objection)
        {
            Say(objection);
            return;
        }

        var item = Written();
        int index = texts.Selected != null ? texts.SelectedIndex : texts.Count;
        texts.Items = texts.With(item);
        texts.SelectedIndex = index;
        texts.Render();

        // a text that has shrunk may no longer reach into the scene
        texts.Move(texts.SelectedIndex, item.X, item.Y);
        texts.Save();
        Close();
    }
}

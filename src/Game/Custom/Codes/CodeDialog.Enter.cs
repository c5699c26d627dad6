using static Plumiver.Game.CodeControls;

namespace Plumiver.Game;

/// <summary>The tab that takes a friend's code.</summary>
partial class CodeDialog
{
    // a text field is slow with megabytes
    const int LongestShownInput = 2000, ShownInputStart = 400;

    const string PleasePaste = "Нажмите «Вставить из буфера», когда скопируете код друга.";
    const string PleaseCheck = "Нажмите «Проверить код» перед заменой персонажа.";

    /// <summary>The field, and what stands in it while it is empty.</summary>
    public TextField? gpvField, gpvHint;

    /// <summary>The field shows only the beginning of the input, and can't be edited.</summary>
    public bool gpvPreview;

    /// <summary>The game itself is writing into the field.</summary>
    public bool gshSuppress;

    /// <summary>The button that replaces the slot, and how it was painted last: 1 ready, 0 waiting, -1 not yet.</summary>
    public Sprite? gpvApply;
    public int gpvApplyReady = -1;

    /// <summary>Stays 0: a code is never checked by itself, only when the player asks.</summary>
    public int gpvAutoAt;

    TextField? heading, releaseCodeInputHint;

    // the last check: asking for it again changes nothing
    string? releaseCheckedCode;
    int releaseCheckedNonce = -1;

    string EnterHeading => $"Код друга заменит персонажа в слоте {import.gshSlot} («{CharacterName.Start(20)}»)";

    void ShowEnterTab(Sprite body)
    {
        heading = controls.Label(body, EnterHeading, Left, 148, Width, 22, 13);
        AddButton(body, "Вставить из буфера", Left, 178, "paste");
        Place(body, controls.gpvButton("Очистить", 120, ButtonHeight, primary: false), 364, 178, "clear").name = "clearCode";
        releaseCodeInputHint = controls.Paragraph(body, "или Ctrl+V в поле ниже", RightButton, 182, ButtonWidth, 42, 11);

        import.gshText = gpvField = controls.Field(body, 232, 100);
        gpvField.type = "input";
        On(gpvField, "change", gpvTyped);
        On(gpvField, "textInput", gpvBigPaste);
        On(gpvField, "focusIn", gpvFocus);
        gpvHint = controls.Label(body, "Здесь появится код друга", Left + 8, 272, Width - 8, 20, 13);
        gpvHint.alpha = 0.45;

        AddButton(body, "Проверить код", Left, BottomRow, "check").name = "checkCode";
        gpvApply = AddButton(body, $"Заменить слот {import.gshSlot}", RightButton, BottomRow, "apply");

        if (import.gpvInput == "") import.gshSetStatus(PleasePaste);
        else gpvSetInput(import.gpvInput);
        gpvTick();
    }

    public void gpvTick()
    {
        if (gshDialog == null || gpvField == null || gpvApply == null) return;

        gpvHint?.visible = gpvField.length == 0 && import.gpvInput == "";
        gpvAutoAt = 0;
        int ready = import.IsReady ? 1 : 0;
        if (ready == gpvApplyReady) return;

        gpvApplyReady = ready;
        controls.gpvPaintButton(gpvApply, ButtonWidth, ButtonHeight, import.IsReady);
        gpvApply.alpha = import.IsReady ? 1 : 0.75;
    }

    // ---- the input ----

    public void gpvSetInput(string? text)
    {
        import.gpvInput = text ??= "";
        import.gshDrop();
        gpvPreview = text.Length > LongestShownInput;
        WriteField(gpvPreview ? text[..ShownInputStart] + "…" : text);
        ReleaseRefreshCodeInput();
        import.gshSetStatus(text == "" ? "Вставьте код друга и нажмите «Проверить код»." : PleaseCheck);
    }

    public void WriteField(string text)
    {
        gshSuppress = true;
        import.gshText?.text = text;
        gshSuppress = false;
    }

    void ReleaseRefreshCodeInput()
    {
        if (gpvField == null) return;

        gpvField.type = gpvPreview ? "dynamic" : "input";
        gpvField.selectable = !gpvPreview;
        if (gpvPreview && gpvField.stage is { } stage && stage.focus == gpvField) stage.focus = null;
        releaseCodeInputHint?.text = gpvPreview ? "Показано начало кода. Новый код — кнопкой «Вставить»." : "или Ctrl+V в поле ниже";
    }

    public void gpvTyped(Event change)
    {
        if (gshSuppress || gpvField == null) return;

        gpvPreview = false;
        ReleaseRefreshCodeInput();
        import.gpvInput = gpvField.text;
        import.gshDrop();
        import.gshSetStatus(string.IsNullOrWhiteSpace(import.gpvInput) ? PleasePaste : PleaseCheck);
    }

    /// <summary>A long text that is pasted with the keyboard goes past the field.</summary>
    public void gpvBigPaste(TextEvent input)
    {
        if (input.text is not { Length: > LongestShownInput }) return;
        input.preventDefault();
        gpvSetInput(input.text);
    }

    /// <summary>The focus changes nothing: the placeholder stays until there is a text.</summary>
    public void gpvFocus(Event focus) { }

    void Paste()
    {
        string? text = Clipboard.generalClipboard.getData(ClipboardFormats.TEXT_FORMAT);
        if (string.IsNullOrWhiteSpace(text)) import.gshSetStatus("В буфере обмена пусто: сначала скопируйте код друга.");
        else gpvSetInput(text);
    }

    // ---- checking and applying ----

    void ReleaseCheckCode()
    {
        if (import.gshLoading || releaseCheckedCode == import.gpvInput && releaseCheckedNonce == import.gshNonce) return;

        Work.ReleaseQueueCode(() =>
        {
            import.gshCheck();
            releaseCheckedCode = import.gpvInput;
            releaseCheckedNonce = import.gshNonce;
        }, "Проверяем код персонажа…");
    }

    void Apply()
    {
        if (import.gshLoading) import.gshSetStatus("Подождите: код ещё проверяется.");
        else if (!import.IsReady) import.gshSetStatus("Сначала вставьте код друга.");
        else Work.ReleaseQueueCode(Commit, "Загружаем персонажа…");
    }

    void Commit()
    {
        import.gshCommit();
        heading?.text = EnterHeading;
    }
}

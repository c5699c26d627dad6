/*
 * Takes in a friend's code, has it checked and puts the character on the slot. import.Entered
 * holds the whole text, while the field may show only its start. Typing goes through NoteTyping;
 * the paste button, long keyboard pastes and the clear button go through SetInput; either way the
 * earlier result is dropped and a new check is needed. Check and Apply hand their work to Work,
 * Apply only once the import is ready. Tick brings the hint and the apply button into line with
 * that state.
 */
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
    [Names("gpvField")] public TextField? Field;
    [Names("gpvHint")] public TextField? Hint;

    /// <summary>The field shows only the beginning of the input, and can't be edited.</summary>
    [Names("gpvPreview")] public bool ShowsBeginning;

    /// <summary>The game itself is writing into the field.</summary>
    [Names("gshSuppress")] public bool IsWriting;

    /// <summary>The button that replaces the slot, and how it was painted last: 1 ready, 0 waiting, -1 not yet.</summary>
    [Names("gpvApply")] public Sprite? ApplyButton;
    [Names("gpvApplyReady")] public int PaintedReady = -1;

    TextField? heading;
    TextField? inputHint;

    // the last check: asking for it again changes nothing
    string? checkedCode;
    int checkedNonce = -1;

    /// <summary>
    /// Worked out at each reading, so Commit can show the slot's new name by setting the heading
    /// again.
    /// </summary>
    string EnterHeading => $"Код друга заменит персонажа в слоте {import.TargetSlot} («{CharacterName.Start(20)}»)";

    void ShowEnterTab(Sprite body)
    {
        heading = controls.Label(body, EnterHeading, Left, 148, Width, 22, 13);
        AddButton(body, "paste", "Вставить из буфера", Left, 178, Paste);
        Place(body, "clear", controls.Button("Очистить", 120, ButtonHeight, primary: false), 364, 178, () => SetInput("")).name = "clearCode";
        inputHint = controls.Paragraph(body, "или Ctrl+V в поле ниже", RightButton, 182, ButtonWidth, 42, 11);

        import.Field = Field = controls.Field(body, 232, 100);
        Field.type = "input";
        On(Field, "change", NoteTyping);
        On(Field, "textInput", PasteLong);
        Hint = controls.Label(body, "Здесь появится код друга", Left + 8, 272, Width - 8, 20, 13);
        Hint.alpha = 0.45;

        AddButton(body, "check", "Проверить код", Left, BottomRow, Check).name = "checkCode";
        ApplyButton = AddButton(body, "apply", $"Заменить слот {import.TargetSlot}", RightButton, BottomRow, Apply);

        // Turning to the other tab keeps the entered text, so it is put back here; its check
        // result was dropped and has to be made again.
        if (import.Entered == "") import.SetStatus(PleasePaste);
        else SetInput(import.Entered);
        Tick();
    }

    [Names("gpvTick")]
    public void Tick()
    {
        // Field and ApplyButton are null on the sharing tab, where there is nothing to bring up to
        // date.
        if (Window == null || Field == null || ApplyButton == null) return;

        Hint?.visible = Field.length == 0 && import.Entered == "";
        int ready = import.IsReady ? 1 : 0;
        // PaintedReady is -1 for a new button, so the first call paints it whether ready is 0 or
        // 1; later calls paint only on a change.
        if (ready == PaintedReady) return;

        PaintedReady = ready;
        controls.PaintButton(ApplyButton, ButtonWidth, ButtonHeight, import.IsReady);
        ApplyButton.alpha = import.IsReady ? 1 : 0.75;
    }

    // ---- the input ----

    [Names("gpvSetInput")]
    public void SetInput(string? text)
    {
        import.Entered = text ??= "";
        import.Drop();
        // 2,000 characters are shown whole; 2,001 show the first 400 and an ellipsis.
        ShowsBeginning = text.Length > LongestShownInput;
        WriteField(ShowsBeginning ? text[..ShownInputStart] + "…" : text);
        RefreshInput();
        import.SetStatus(text == "" ? "Вставьте код друга и нажмите «Проверить код»." : PleaseCheck);
    }

    public void WriteField(string text)
    {
        // Keeps NoteTyping from taking this write for typing, which would replace the whole code
        // in import.Entered by its shortened start.
        IsWriting = true;
        import.Field?.text = text;
        IsWriting = false;
    }

    void RefreshInput()
    {
        if (Field == null) return;

        Field.type = ShowsBeginning ? "dynamic" : "input";
        Field.selectable = !ShowsBeginning;
        if (ShowsBeginning && Field.stage is { } stage && stage.focus == Field) stage.focus = null;
        inputHint?.text = ShowsBeginning ? "Показано начало кода. Новый код — кнопкой «Вставить»." : "или Ctrl+V в поле ниже";
    }

    [Names("gpvTyped")]
    public void NoteTyping(Event change)
    {
        if (IsWriting || Field == null) return;

        ShowsBeginning = false;
        RefreshInput();
        import.Entered = Field.text;
        import.Drop();
        import.SetStatus(string.IsNullOrWhiteSpace(import.Entered) ? PleasePaste : PleaseCheck);
    }

    /// <summary>A long text that is pasted with the keyboard goes past the field.</summary>
    [Names("gpvBigPaste")]
    public void PasteLong(TextEvent input)
    {
        // Shorter pastes go on into the field and reach NoteTyping. A long one replaces the whole
        // input, wherever the caret stands.
        if (input.text is not { Length: > LongestShownInput }) return;
        input.preventDefault();
        SetInput(input.text);
    }

    void Paste()
    {
        string? text = Clipboard.generalClipboard.getData(ClipboardFormats.TEXT_FORMAT);
        if (string.IsNullOrWhiteSpace(text)) import.SetStatus("В буфере обмена пусто: сначала скопируйте код друга.");
        else SetInput(text);
    }

    // ---- checking and applying ----

    void Check()
    {
        if (import.IsLoading || checkedCode == import.Entered && checkedNonce == import.Nonce) return;

        if (!Work.Busy) import.Unpack();
        Work.Queue(() =>
        {
            import.Check();
            // Noted only after the check has returned: if it throws, the same code can be checked
            // again.
            checkedCode = import.Entered;
            checkedNonce = import.Nonce;
        }, "Проверяем код персонажа…", () => import.IsUnpacked);
    }

    void Apply()
    {
        // The button can be pressed while it waits, so each state that forbids applying answers
        // with its reason.
        if (import.IsLoading) import.SetStatus("Подождите: код ещё проверяется.");
        else if (!import.IsReady) import.SetStatus("Сначала вставьте код друга.");
        else Work.Queue(Commit, "Загружаем персонажа…");
    }

    void Commit()
    {
        import.Commit();
        heading?.text = EnterHeading;
    }
}

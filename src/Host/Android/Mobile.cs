using System.Text.Json;

namespace Plumiver.Host;

enum KeyboardState { Open, Done, Cancelled, LostFocus }

/// <summary>A phone's keyboard, open for one field.</summary>
interface IScreenKeyboard
{
    string Text { get; set; }
    KeyboardState State { get; }
    void Close();
}

/// <summary>What only a phone offers.</summary>
interface IMobileDevice
{
    IScreenKeyboard OpenKeyboard(string text, bool multiline, bool secure, int longest);

    /// <summary>Asks the player for a document. The answer comes later, on the game's thread: JSON with "path" and "error".</summary>
    void PickDocument(bool save, string suggestedName, Action<string> answer);
}

/// <summary>Keeps the on-screen keyboard and the text field in step.</summary>
sealed class FieldKeyboard(IMobileDevice device)
{
    IScreenKeyboard? keyboard;
    TextField? field;

    public void ShowKeyboard(TextField wanted)
    {
        if (wanted == field && keyboard is { State: KeyboardState.Open }) return;
        keyboard?.Close();
        field = wanted;
        keyboard = device.OpenKeyboard(field.text, field.multiline, field.displayAsPassword, field.maxChars);
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (keyboard == null || field == null) return;
        if (Stage.Current?.focus != field)
        {
            keyboard.Close();
            Forget();
            return;
        }

        if (keyboard.Text != field.text) TakeText(keyboard, field);
        if (keyboard.State == KeyboardState.Open) return;

        bool enter = keyboard.State == KeyboardState.Done && !field.multiline;
        Forget();
        if (enter) Stage.Current.KeyDown(KeyCode.Enter, KeyMap.CharacterOf(KeyCode.Enter), false, false, false);
    }

    static void TakeText(IScreenKeyboard keyboard, TextField field)
    {
        field.setSelection(0, field.text.Length);
        if (keyboard.Text.Length > 0) field.InsertTyped(keyboard.Text);
        else
        {
            field.text = "";
            field.setSelection(0, 0);
            field.Changed();
        }

        // the field may have refused some characters
        if (keyboard.Text != field.text) keyboard.Text = field.text;
    }

    void Forget() => (keyboard, field) = (null, null);
}

/// <summary>Asks a phone for one document at a time.</summary>
sealed class DocumentPicker(IMobileDevice device)
{
    public const string AlreadyOpen = "Выбор файла уже открыт.", DefaultName = "Plumiver.png";

    static readonly JsonSerializerOptions AnyCase = new(JsonSerializerDefaults.Web);

    Action<string?>? documentCompleted;

    sealed record DocumentResult(string? Path, string? Error);

    public void OpenDocument(bool save, string? defaultName, Action<string?> done)
    {
        if (documentCompleted != null)
        {
            RuntimeNotice.Show(AlreadyOpen, isError: true);
            done(null);
            return;
        }

        documentCompleted = done;
        Stage.Current?.CancelPointer();
        try
        {
            device.PickDocument(save, defaultName ?? DefaultName, OnDocument);
        }
        catch (Exception failure)
        {
            // whatever the system refuses with, the player hears it and the script gets an answer
            documentCompleted = null;
            RuntimeNotice.Show(failure.Message, isError: true);
            done(null);
        }
    }

    // the script hears of it in the next step
    void OnDocument(string json)
    {
        DocumentResult? result;
        try { result = JsonSerializer.Deserialize<DocumentResult>(json, AnyCase); }
        catch (JsonException failure) { result = new(null, failure.Message); }

        var done = documentCompleted;
        documentCompleted = null;
        if (!string.IsNullOrEmpty(result?.Error)) RuntimeNotice.Show("Не удалось открыть файл: " + result.Error, isError: true);
        if (done != null) Stage.Later(() => done(string.IsNullOrEmpty(result?.Path) ? null : result.Path));
    }
}

/*
 * Drives FieldKeyboard and DocumentPicker against a fake phone that lists each request in Asked
 * instead of showing anything. The constructor boots a stage with one focused input field, which
 * the tests share. A test plays the user by setting Text or State, or by calling Answer, and then
 * runs Update on the keyboard or Tick on the stage to carry the change through. A pick that is
 * refused answers without a Tick.
 */
using Plumiver.Host;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class MobileTests
{
    sealed class Phone : IMobileDevice, IScreenKeyboard
    {
        public string Text { get; set; } = "";
        public KeyboardState State { get; set; }
        public List<string> Asked = [];
        public bool Refuses;
        public Action<string> Answer;

        public void Close() => Asked.Add("close");

        /// <summary>
        /// The phone is its own keyboard, so Text and State set later by a test are what
        /// FieldKeyboard reads at its next Update.
        /// </summary>
        public IScreenKeyboard OpenKeyboard(string text, bool multiline, bool secure, int longest)
        {
            Text = text;
            State = KeyboardState.Open;
            Asked.Add($"keyboard {text} {multiline} {secure} {longest}");
            return this;
        }

        /// <summary>
        /// The callback is kept, not called, so the test decides when the pick ends. With Refuses
        /// set, the throw comes before Asked gets an entry.
        /// </summary>
        public void PickDocument(bool save, string suggestedName, Action<string> answer)
        {
            Answer = answer;
            if (Refuses) throw new InvalidOperationException("no picker");
            Asked.Add($"pick {save} {suggestedName}");
        }
    }

    readonly Phone phone = new();
    readonly Stage stage = new();
    readonly TextField field = new() { type = "input", text = "old", restrict = "a-z", maxChars = 9 };

    public MobileTests()
    {
        PlainPlatform.Start();
        stage.Boot(() => new MovieClip());
        ((MovieClip)Stage.Root!).addChild(field);
        stage.focus = field;
    }

    [Fact]
    public void The_keyboards_text_is_typed_into_the_field()
    {
        var keyboard = new FieldKeyboard(phone);
        keyboard.ShowKeyboard(field);
        // Asking again for the field whose keyboard is open must not open another.
        keyboard.ShowKeyboard(field);
        Assert.Equal(["keyboard old False False 9"], phone.Asked);

        // The 7 falls outside a-z, so the field takes "new", and the phone's text is set back to
        // match it.
        phone.Text = "new7";
        keyboard.Update();
        Assert.Equal(("new", "new"), (field.text, phone.Text));

        // An empty text is an edit too and must clear the field.
        phone.Text = "";
        keyboard.Update();
        Assert.Equal("", field.text);
    }

    [Fact]
    public void Done_counts_as_enter_and_a_lost_focus_closes_the_keyboard()
    {
        var keys = new List<string>();
        field.addEventListener("keyDown", new AsFunc(args =>
        {
            keys.Add($"{args[0].Object!.GetMember("keyCode")} {args[0].Object!.GetMember("charCode")}");
            return default;
        }));

        var keyboard = new FieldKeyboard(phone);
        keyboard.ShowKeyboard(field);
        phone.State = KeyboardState.Done;
        keyboard.Update();
        Assert.Equal(["13 13"], keys);

        keyboard.ShowKeyboard(field);
        stage.focus = null;
        keyboard.Update();
        Assert.Equal("close", phone.Asked[^1]);
    }

    [Fact]
    public void One_document_is_picked_at_a_time()
    {
        var picker = new DocumentPicker(phone);
        var answers = new List<string?>();
        picker.OpenDocument(save: true, null, answers.Add);
        // Turned down while the first pick is pending: null and a notice come at once, and the
        // phone isn't asked again.
        picker.OpenDocument(save: false, null, answers.Add);
        Assert.Equal(["pick True Plumiver.png"], phone.Asked);
        Assert.Equal("Выбор файла уже открыт.", RuntimeNotice.Message);
        Assert.Equal([null], answers);

        phone.Answer("""{ "path": "/tmp/a.png", "error": "half of it" }""");
        // The reply waits for the next Tick, so only the refusal's null is here yet. It may carry
        // a path and an error together: the caller gets the path, the notice the error.
        Assert.Single(answers);
        stage.Tick();
        Assert.Equal([null, "/tmp/a.png"], answers);
        Assert.Equal("Не удалось открыть файл: half of it", RuntimeNotice.Message);
    }

    [Fact]
    public void A_picker_that_cannot_open_answers_at_once()
    {
        phone.Refuses = true;
        var answers = new List<string?>();
        new DocumentPicker(phone).OpenDocument(save: false, null, answers.Add);
        Assert.Equal([null], answers);
        Assert.Equal("no picker", RuntimeNotice.Message);
    }
}

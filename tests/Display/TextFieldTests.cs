using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Every character is half as wide as its size, so 12-pixel letters stand 6 apart.</summary>
public class TextFieldTests
{
    readonly StagePlatform platform = new();

    /// <summary>
    /// xUnit creates the class anew for each test, so every test starts from a reset world. The
    /// platform is set after the reset, so that it belongs to the world the test will use.
    /// </summary>
    public TextFieldTests()
    {
        World.Reset();
        World.Current.Platform = platform;
    }

    static TextField Field(double width = 100, double height = 100, string text = "") =>
        new() { width = width, height = height, multiline = true, text = text };

    static string Lines(TextField field) => string.Join("|", Enumerable.Range(0, field.numLines).Select(field.getLineText));

    /// <summary>The runs as "text:looks".</summary>
    static string Formats(TextField field)
    {
        // A new run starts where the looks differ from those of the character before. Size and
        // colour are written without a gap: 20ff0000 is size 20 in ff0000, and 90000ff is size 9
        // in 0000ff. Black is left out. The looks contain at least the size, so the first
        // character opens a run and parts[^1] exists.
        var parts = new List<string>();
        string last = "";
        for (int i = 0; i < field.length; i++)
        {
            var f = field.getTextFormat(i);
            string looks = $"{(f.bold ? "b" : "")}{f.size}{(f.color.UInt != 0 ? f.color.UInt.ToString("x6") : "")}";
            if (looks != last) parts.Add(looks + ":");
            parts[^1] += field.text[i];
            last = looks;
        }
        return string.Join(" ", parts);
    }

    [Theory]
    [InlineData("a\r\nb\nc", "a\rb\rc")]
    [InlineData("", "")]
    public void Every_line_break_becomes_one(string written, string read) => Assert.Equal(read, Field(text: written).text);

    /// <summary>
    /// The break of the last paragraph is dropped, an attribute without quotes is not taken, and
    /// text after a bare &lt; is lost. Entities are decoded once, so &amp;amp;lt; becomes &amp;lt;
    /// and not &lt;.
    /// </summary>
    [Theory]
    [InlineData("<p>one</p><p>two</p>", "12:one\rtwo")]
    [InlineData("<b>x</b> <font color=\"#ff0000\" size='20'>y</font>", "b12:x 12:  20ff0000:y")]
    [InlineData("<font size=20>x</font>", "12:x")]
    [InlineData("a < b", "12:a ")]
    [InlineData("x<br/>&lt;y&gt; &amp;lt; &#65;", "12:x\r<y> &lt; &#65;")]
    public void Html_sets_text_and_looks(string html, string expected)
    {
        var field = Field();
        field.htmlText = html;
        Assert.Equal(expected, Formats(field));
    }

    [Fact]
    public void Content_fields_take_text_and_looks_from_their_record()
    {
        var field = new TextField(new()
        {
            XMax = 50, YMax = 20, Html = true, Multiline = true, Text = "<p><font size=\"20\">one</font></p>", Align = 2, Border = true, MaxLength = 3,
        });
        // The text has four characters although the limit is 3, so the limit doesn't cut what the
        // record brings. Size 20 comes from the HTML into the default format, and the border
        // brings a background with it.
        Assert.Equal(("one\r", "input", 20, "center", 3, true),
            (field.text, field.type, field.defaultTextFormat.size.Int, field.defaultTextFormat.align.ToString(), field.maxChars, field.background));
    }

    [Fact]
    public void Formats_go_to_the_whole_text_to_one_character_or_to_a_range()
    {
        var field = Field(text: "abcdef");
        // A single index formats one character, while a range leaves out its end: 2 to 4 covers c
        // and d. Only what the new format sets is changed, so d stays bold when it gets size 20.
        field.setTextFormat(new(bold: true), 3);
        Assert.Equal("12:abc b12:d 12:ef", Formats(field));
        field.setTextFormat(new(size: 20), 2, 4);
        Assert.Equal("12:ab 20:c b20:d 12:ef", Formats(field));

        // The new letters take the looks of the c they replace.
        field.replaceText(2, 3, "XY");
        Assert.Equal("12:ab 20:XY b20:d 12:ef", Formats(field));

        // what is put before the first character can be formatted like any other
        field.replaceText(0, 0, "_");
        field.setTextFormat(new(size: 20), 0);
        Assert.Equal("20:_ 12:ab 20:XY b20:d 12:ef", Formats(field));
        field.replaceText(0, 1, "");

        // The colour goes into the default format too, but the size set by setTextFormat doesn't.
        // Text assigned afterwards therefore has size 12 and keeps the colour.
        field.textColor = 0xFF;
        field.setTextFormat(new(size: 9));
        Assert.Equal("90000ff:abXY b90000ff:d 90000ff:ef", Formats(field));
        field.text = "new";
        Assert.Equal("120000ff:new", Formats(field));
        Assert.Equal("TypeError: Error #2007: Parameter text must be non-null.", BareStage.Message(() => field["text"] = Value.Null));
    }

    /// <summary>
    /// The margins take 4 pixels off the width. At 40, six letters fit into 36 pixels, and a longer
    /// word is cut there. At 5 not even one letter fits, but each line still takes one. A break at
    /// the end opens an empty last line.
    /// </summary>
    [Theory]
    [InlineData(60, "hello world", "hello |world")]     // nine letters fit into 56 pixels
    [InlineData(60, "co-operation", "co-|operation")]
    [InlineData(40, "unbreakable", "unbrea|kable")]
    [InlineData(5, "ab", "a|b")]
    [InlineData(100, "a\r\rb\r", "a||b|")]
    public void Lines_break_after_the_last_word_that_fits(double width, string text, string expected)
    {
        var field = Field(width, text: text);
        field.wordWrap = true;
        Assert.Equal(expected, Lines(field));
    }

    [Fact]
    public void Measures_follow_text_alignment_and_automatic_size()
    {
        var field = Field(text: "1234567890");
        Assert.Equal((60, 12, 1), (field.textWidth, field.textHeight, field.numLines));
        // The text is assigned again because the default format applies to text set after it.
        field.defaultTextFormat = new(align: "center");
        field.text = "1234567890";
        // Ten letters are 60 wide and the box has 96 inside, so 18 are left over on each side and
        // the line starts at 20. Character 1 then begins at 26, and the point at 27 meets it.
        Assert.Equal(2 + (96 - 60) / 2, field.getLineMetrics(0).x);
        Assert.Equal((26, 6), (field.getCharBoundaries(1)!.x, field.getCharBoundaries(1)!.width));
        Assert.Equal((1, -1), (field.getCharIndexAtPoint(27, 5), field.getCharIndexAtPoint(27, 50)));

        field.autoSize = "center";
        // The box shrinks to the text and its margins, 64 by 16, around its old centre: (100 - 64)
        // / 2 = 18.
        Assert.Equal((18, 64, 16), (field.FieldX, field.width, field.height));

        field.text = "";
        Assert.Equal(0, field.textHeight);
        // An empty input field still measures one line, whereas other empty fields measure 0.
        field.type = "input";
        Assert.Equal(12, field.textHeight);
        Assert.Equal(0, field.getLineMetrics(-1).height);
    }

    [Fact]
    public void Scrolling_shows_later_lines()
    {
        var field = Field(height: 28.5, text: "a\rb\rc\rd");
        // Two lines of 12 fit into the 24.5 pixels inside. Lines count from one, so with four
        // lines the last useful scroll position is 3, and 99 is cut to it.
        Assert.Equal((2, 3), (field.bottomScrollV, field.maxScrollV));
        field.scrollV = 99;
        Assert.Equal((3, 4), (field.scrollV, field.bottomScrollV));
        // Glyphs holds only the lines in sight, and its positions are counted from the scrolled
        // top.
        Assert.Equal(['c', 'd'], field.Glyphs.Select(g => g.C));
        Assert.Equal(2 + 12 * 0.8f, field.Glyphs[0].Baseline, 3);
    }

    /// <summary>
    /// The change is applied before the log starts to watch, so setting up the field leaves no
    /// entries. The field lies at 0,0 of the root, which lets tests tap it in its own coordinates.
    /// </summary>
    static (BareStage Game, TextField Field) Focused(Action<TextField>? change = null)
    {
        var game = new BareStage();
        var field = new TextField { type = "input", width = 100, height = 20 };
        change?.Invoke(field);
        game.Root.addChild(field);
        game.Stage.focus = field;
        game.Watch(field, "", Event.CHANGE);
        return (game, field);
    }

    static void Press(BareStage game, params uint[] keys)
    {
        // Letters are pressed with Ctrl, so A, X and V select everything, cut and paste. The
        // editing keys used here have codes below A and go without it.
        foreach (uint key in keys) game.Stage.KeyDown(key, ctrl: key >= KeyCode.A);
    }

    [Fact]
    public void Keys_edit_the_text()
    {
        var (game, field) = Focused();
        game.Type("hello");
        // Left and Backspace turn hello into helo, Delete at the start makes it elo, and the last
        // Backspace has nothing before it.
        Press(game, KeyCode.Left, KeyCode.Backspace, KeyCode.Home, KeyCode.Delete, KeyCode.Backspace);
        Assert.Equal(("elo", 0), (field.text, field.caretIndex));

        Press(game, KeyCode.A, KeyCode.X, KeyCode.V, KeyCode.V);
        Assert.Equal(("eloelo", "elo"), (field.text, game.Platform.Clipboard));

        // five letters, two deleted, one cut, two pasted; a key that changes nothing is silent
        Assert.Equal(10, game.Logged().Split(", ").Length);

        // what the clipboard doesn't take stays
        game.Platform.TakesText = false;
        Press(game, KeyCode.A, KeyCode.X);
        Assert.Equal("eloelo", field.text);
    }

    [Fact]
    public void Punctuation_neither_deletes_nor_moves_and_Enter_carries_its_character()
    {
        var (game, field) = Focused(f => f.text = "ab");
        field.setSelection(1, 1);
        // The characters . and ' have the codes 46 and 39, which as key codes mean Delete and
        // Right. With the caret between a and b, either mix-up would show.
        foreach (char c in ".'") game.Stage.KeyDown(KeyCode.OfPunctuation(c));
        Assert.Equal(("ab", 1), (field.text, field.caretIndex));

        uint character = 0;
        field.Listen(KeyboardEvent.KEY_DOWN, e => character = ((KeyboardEvent)e).charCode);
        game.Stage.KeyDown(KeyCode.Enter);
        Assert.Equal(13u, character);
    }

    /// <summary>
    /// A ^ at the start turns the list into what is refused. A backslash makes ^ and - plain
    /// characters instead of signs.
    /// </summary>
    [Theory]
    [InlineData("0-9a-fA-F", "0gFz", "0F")]
    [InlineData("^0-9", "a1^", "a^")]
    [InlineData("\\^\\-a", "^-ab", "^-a")]
    [InlineData("0-9\\-.", "-1.5x", "-1.5")]
    public void Only_allowed_characters_are_taken(string restrict, string typed, string taken)
    {
        var (_, field) = Focused(f => f.restrict = restrict);
        field.InsertTyped(typed);
        Assert.Equal(taken, field.text);
    }

    [Fact]
    public void The_limit_counts_what_stays_and_never_cuts_a_character_in_half()
    {
        var (game, field) = Focused(f => (f.maxChars, f.text) = (8, "12345678"));
        field.InsertTyped("x");
        Assert.Equal("", game.Logged());
        field.setSelection(0, 3);
        // The three selected characters don't count, which leaves room for three. After ab one
        // place is free, but the emoji takes two char values, so it is left out whole.
        field.InsertTyped("ab😀");
        Assert.Equal("ab45678", field.text);

        field.text = "x😀y";
        field.setSelection(1, 1);
        // Right passes the emoji in one go, then y; Left returns to between them, and Backspace
        // removes both halves of the emoji.
        Press(game, KeyCode.Right, KeyCode.Right, KeyCode.Left, KeyCode.Backspace);
        Assert.Equal("xy", field.text);
    }

    [Fact]
    public void A_listener_may_replace_what_is_still_composed()
    {
        var (_, field) = Focused(f => f.text = "12345");
        field.setSelection(0, 5);
        field.Listen("change", _ => field.text = field.text.Length == 6 ? "#" + field.text : field.text);
        // Five characters make the listener assign the same text, which doesn't end the
        // composition. The sixth makes it put a # in front, and this different text does.
        field.Compose("7d424");
        Assert.True(field.Composes);
        field.Compose("7d4242");
        Assert.False(field.Composes);
        Assert.Equal("#7d4242", field.text);

        // an input method may also end without having composed anything
        field.setSelection(0, 7);
        field.Compose("");
        Assert.Equal("#7d4242", field.text);
    }

    [Theory]
    [InlineData(true, "a\rb\rc")]
    [InlineData(false, "abc")]
    public void Pasted_line_breaks_fit_the_field(bool multiline, string expected)
    {
        var (game, field) = Focused(f => f.multiline = multiline);
        game.Platform.Clipboard = "a\r\nb\nc";
        Press(game, KeyCode.V);
        Assert.Equal(expected, field.text);
    }

    [Fact]
    public void Listeners_may_change_or_refuse_what_is_typed()
    {
        var (game, field) = Focused();
        field.Listen(TextEvent.TEXT_INPUT, e =>
        {
            if (((TextEvent)e).text == "x") e.preventDefault();
            else ((TextEvent)e).text = ((TextEvent)e).text!.ToUpperInvariant();
        });
        game.Type("axb");
        Assert.Equal("AB", field.text);
    }

    [Fact]
    public void A_press_puts_the_caret_into_its_line()
    {
        var (game, field) = Focused(f => (f.wordWrap, f.multiline, f.height, f.text) = (true, true, 60, "ab\rcde\r"));
        // Index 2 is the first break, 3 to 5 are cde, 6 is the second break and 7 the end. A press
        // right of a line lands before its break, and one below the text lands in the last line.
        foreach (var (x, y, place) in new (double, double, int)[] { (2, 5, 0), (9, 5, 1), (90, 5, 2), (2, 20, 3), (90, 20, 6), (50, 50, 7) })
        {
            game.Tap(x, y);
            Assert.Equal(place, field.caretIndex);
        }
        Assert.Same(field, game.Stage.focus);
        game.Tap(300, 300);
        Assert.Null(game.Stage.focus);
    }

    /// <summary>
    /// The text wraps after the space, so index 6 is both the end of the first line and the start
    /// of the second. The index alone can't tell them apart; the pressed line decides whether the
    /// caret's top is 2 or 14.
    /// </summary>
    [Theory]
    [InlineData(90, 5, 6, 2)]
    [InlineData(2, 20, 6, 14)]
    [InlineData(15, 20, 8, 14)]
    public void The_caret_shows_in_the_wrapped_line_that_was_pressed(double x, double y, int place, float top)
    {
        var (game, field) = Focused(f => (f.wordWrap, f.height, f.text) = (true, 60, "hello incomprehension"));
        game.Tap(x, y);
        Assert.Equal((place, top), (field.caretIndex, field.CaretPosition.Top));
    }

    [Fact]
    public void A_selection_shows_in_each_of_its_lines()
    {
        var (_, field) = Focused(f => (f.multiline, f.height, f.text) = (true, 60, "ab\r\rcde"));
        field.setSelection(1, 6);
        // The selection covers b, the two breaks, c and d. The empty second line gives no part,
        // and the third starts at 2 + 2 * 12 = 26.
        Assert.Equal([(8, 2, 6, 12), (2, 26, 12, 12)], field.SelectedParts);
        field.setSelection(6, 6);
        Assert.Empty(field.SelectedParts);
    }

    [Fact]
    public void What_is_typed_past_the_box_stays_in_sight()
    {
        var (game, field) = Focused();
        game.Type(new string('x', 40));
        Assert.InRange(field.CaretPosition.X, 90, 100);
        // The text slides inside the box while scrollH stays 0, and all letters keep their
        // distance of 6.
        Assert.Equal((0, 38 * 6.0), (field.scrollH, field.Glyphs[^2].X - field.Glyphs[0].X));
        Press(game, KeyCode.Home);
        Assert.Equal(2, field.CaretPosition.X);
        field.setSelection(0, field.length);
        Assert.InRange(field.CaretPosition.X, 90, 100);

        // a box without room for even the caret
        (game, field) = Focused(f => f.width = 3);
        // The margins alone need 4 pixels. A failure while typing would show up in the platform's
        // lines.
        game.Type("ab");
        Assert.Empty(game.Platform.Lines);

        (game, field) = Focused(f => (f.multiline, f.height) = (true, 40));
        // Nine breaks make ten lines, of which three fit into the 36 pixels inside.
        for (int i = 0; i < 9; i++) Press(game, KeyCode.Enter);
        Assert.InRange(field.CaretPosition.Top, 2, 40 - 12);

        // three lines fit, so the first is back once there are no more
        for (int i = 0; i < 7; i++) Press(game, KeyCode.Backspace);
        Assert.Equal((1, 3), (field.scrollV, field.numLines));
    }

    [Fact]
    public void A_blinking_caret_is_drawn_anew_each_half_second()
    {
        var (game, _) = Focused();
        game.Platform.Now = 1000;
        game.Stage.Update(0);
        // The drawn updates come 500 and 600 ms after the last drawing, the others only 400 and
        // 100. The flag is cleared before each update, so it tells about that one alone.
        foreach (var (now, drawn) in new[] { (1400, false), (1500, true), (1600, false), (2100, true) })
        {
            Stage.Dirty = false;
            game.Platform.Now = now;
            game.Stage.Update(0);
            Assert.Equal(drawn, Stage.Dirty);
        }
    }
}

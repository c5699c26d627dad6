namespace Plumiver.Game;

/// <summary>
/// Where the player writes what a character says, and chooses its bubble. Every choice is stored at once;
/// saving masks rude words and closes.
/// </summary>
[Script]
public abstract partial class LineEditor : Screen
{
    const int Shapes = 3, Enter = 13;

    public MovieClip typex, bubblex, bubblecol, textcol, bubblebt, bubblecolorbt, textcolorbt, deletebt, savebt;
    public SpeechColourPanel coloropen;
    public TextField typecolor;
    public TextFormat myFormat;
    public Value bubble, bubcolor, txtcolor, openbubble;

    /// <summary>What was saved last, with rude words masked.</summary>
    public Value s;

    /// <summary>What finds them, for scripts.</summary>
    public Value regex;

    // the last text that a bubble could hold
    string fitting = "";

    /// <summary>The line that is being edited, where the game keeps it.</summary>
    protected abstract Utterance Line { get; set; }

    /// <summary>Shows the stored line on the screen below.</summary>
    protected abstract void Refresh();

    TextField Field => typex.Text("typex");

    protected void Open()
    {
        typex.gotoAndStop(game.o[Counter.Font]);
        (Value text, bubble, bubcolor, txtcolor) = Line;
        Field.text = fitting = text.Text ?? "";
        Field.setSelection(Field.length, Field.length);
        Field.requestSoftKeyboard();
        game.OpenText = new(Field, words => Store(RudeWords.Mask(words)));

        myFormat = ColouredText.NewFormat();
        openbubble = SpeechColourFrame.Bubble;
        s = "";
        regex = RudeWords.NewRegExp();
        colorupdate();

        OnPress(bubblebt, nameof(bubblebtx));
        OnPress(bubblecolorbt, nameof(bubblecolorbtx));
        OnPress(textcolorbt, nameof(textcolorbtx));
        OnPress(deletebt, nameof(deletebtx));
        OnPress(savebt, nameof(savebtx));
        OnPress(Field, nameof(typebtx));
        On(Field, "keyDown", nameof(typexx));
        On(Field, "change", nameof(keepfitting));
    }

    /// <summary>Shows shape and colours, and stores them with the text as it stands.</summary>
    public virtual void colorupdate()
    {
        bubblex.gotoAndStop(bubble);
        bubblex.Clip("bubblecolor").gotoAndStop(bubcolor);
        bubblecol.gotoAndStop(bubcolor);
        textcol.gotoAndStop(txtcolor + TextColours.Count);
        ColouredText.Write(typecolor, "ABC", txtcolor, myFormat);

        Store(Field.text);
        Refresh();

        // the press that led here took the focus, and the player wants to write on
        Field.requestSoftKeyboard();
    }

    void Store(string text) => Line = new(text, bubble, bubcolor, txtcolor);

    /// <summary>The field breaks its lines as a bubble does, and takes of what is typed or pasted only what the largest one holds.</summary>
    public void keepfitting(Event change)
    {
        if (FitsBubble || Field.length < fitting.Length)
        {
            fitting = Field.text;
            return;
        }

        string text = Field.text, rest = text[Field.caretIndex..];
        int tooMany = Field.caretIndex, caretBefore = tooMany - (text.Length - fitting.Length);

        // only what came in is shortened, not the words before it
        int start = Math.Min(caretBefore, text.AsSpan().CommonPrefixLength(fitting)), kept = start;
        Write(fitting);
        // a stored text that was too long before stays as it is
        if (!FitsBubble) kept = caretBefore;
        else
        {
            while (tooMany - kept > 1)
            {
                int tried = (kept + tooMany) / 2;
                Write(text[..tried] + rest);
                if (FitsBubble) kept = tried;
                else tooMany = tried;
            }
            if (kept > 0 && char.IsHighSurrogate(text[kept - 1])) kept--;
            // what was selected goes only for something that fits
            if (kept > start) fitting = text[..kept] + rest;
            Write(fitting);
        }
        Field.setSelection(kept, kept);
    }

    bool FitsBubble => Field.numLines <= Counts.BubbleLines;
    void Write(string text) => Field.text = text;

    public void bubblebtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        bubble = bubble + 1 > Shapes ? 1 : bubble + 1;
        colorupdate();
    }

    public void bubblecolorbtx(MouseEvent press) => ChooseColour(SpeechColourFrame.Bubble);
    public void textcolorbtx(MouseEvent press) => ChooseColour(SpeechColourFrame.Text);

    void ChooseColour(int purpose)
    {
        game.PlayClick(dialog: true);
        openbubble = purpose;
        coloropen.gotoAndStop(Panel.Open);
    }

    public void deletebtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        Field.text = fitting = "";
        Field.requestSoftKeyboard();
    }

    public void typebtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        Store(Field.text);
        Field.requestSoftKeyboard();
    }

    public void typexx(KeyboardEvent key)
    {
        if (key.charCode == Enter) savebtx(null);
    }

    public void savebtx(MouseEvent? press)
    {
        game.PlayClick(dialog: true);
        string masked = RudeWords.Mask(Field.text);
        s = masked;
        Store(masked);
        Refresh();
        gotoAndStop(Panel.Closed);

        // last: a ban leaves the screen
        if (RudeWords.AreIn(masked)) game.Banning.badwordadd();
    }
}

/// <summary>The 32 colours, for the bubble or the text of the line editor that holds the panel.</summary>
[Symbol("colorsubls_5126"), Members("MovieClip closebt colors selectedx colorbt{1..32}")]
public sealed partial class SpeechColourPanel : Screen
{
    public Value colorpick;

    LineEditor Editor => (LineEditor)parent!;
    ref Value Edited => ref Editor.openbubble == SpeechColourFrame.Text ? ref Editor.txtcolor : ref Editor.bubcolor;

    public void frame1() => stop();

    public void frame2()
    {
        colorpick = Edited;
        selectedx.gotoAndStop(colorpick);
        colors.gotoAndStop(Editor.openbubble);
        OnPress(closebt, nameof(closebtx));
        for (int n = 1; n <= TextColours.Count; n++) OnPress(colorbt[n], $"colorbt{n}x");
    }

    [Names("colorbt{1..32}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        colorpick = n;
        colorupdatex();
    }

    public void colorupdatex()
    {
        Edited = colorpick;
        Editor.colorupdate();
        gotoAndStop(Panel.Closed);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

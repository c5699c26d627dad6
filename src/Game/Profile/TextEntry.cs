namespace Plumiver.Game;

/// <summary>A question with a field to type in.</summary>
[Script]
public abstract partial class TextEntry : Screen
{
    public MovieClip cancelbt, namebt, savebt;

    /// <summary>What was saved last, with rude words masked.</summary>
    public string? s;

    /// <summary>What finds them, for scripts.</summary>
    public Value regex;

    /// <summary>The clip with the field, which has the same name.</summary>
    protected abstract string Holder { get; }

    protected TextField Field => Clip(Holder).Text(Holder);

    /// <summary>Keeps the text.</summary>
    protected abstract void Keep(string text);

    /// <summary>Has the sheet below show what was kept.</summary>
    protected abstract void Refresh();

    protected void Open(string text)
    {
        s = "";
        regex = RudeWords.NewRegExp();
        ProfileTexts.ShowOwn(Clip(Holder), Holder, text, game);
        Field.setSelection(0, text.Length);
        Field.requestSoftKeyboard();
        OnPress(savebt, nameof(savebtx));
        OnPress(namebt, nameof(namebtx));
        OnPress(cancelbt, nameof(cancelbtx));
    }

    public void savebtx(MouseEvent press)
    {
        game.PlayClick();
        s = RudeWords.Mask(Field.text ?? "");
        Keep(s);
        if (RudeWords.AreIn(s)) game.Banning.badwordadd();
        game.savex();
        game.savechar();
        Refresh();
        Close();
    }

    public virtual void namebtx(MouseEvent press)
    {
        game.PlayClick();
        Field.requestSoftKeyboard();
    }

    public void cancelbtx(MouseEvent press)
    {
        game.PlayClose();
        Close();
    }

    protected virtual void Close() => gotoAndStop(Panel.Closed);
}

/// <summary>Asks for the name of a character.</summary>
[Symbol("tyyppep_4935")]
public sealed partial class NameEntry : TextEntry
{
    public MovieClip charname;

    protected override string Holder => nameof(charname);

    public void frame1() => stop();

    public void frame2()
    {
        Open(game.Chosen.Name.ToString());

        // the tools over the figure would take presses past the question
        game.otherbts.visible = false;
        Field.needsSoftKeyboard = true;

        // a press goes to the field below
        namebt.mouseEnabled = namebt.mouseChildren = false;
    }

    protected override void Close()
    {
        base.Close();
        game.otherbts.visible = true;
    }

    protected override void Keep(string text) => game.Chosen.Name = text.Length == 0 ? "Name" : text;
    protected override void Refresh() => game.custombox.Features.ProfileTab.updatex();
}

/// <summary>Asks for one of the eight answers of a profile. It always begins with an empty field.</summary>
[Symbol("TYytep_4940")]
public sealed partial class AnswerEntry : TextEntry
{
    public MovieClip answerx, question;

    protected override string Holder => nameof(answerx);

    ProfileSheet Sheet => (ProfileSheet)parent!;

    public void frame1() => stop();

    public void frame2()
    {
        Open("");
        question.gotoAndStop(Sheet.answerpick);
    }

    public override void namebtx(MouseEvent press)
    {
        base.namebtx(press);
        Field.text = "";
    }

    protected override void Keep(string text) => game.Chosen.Answer(Sheet.answerpick.Int) = text;
    protected override void Refresh() => Sheet.updatestuff();
}

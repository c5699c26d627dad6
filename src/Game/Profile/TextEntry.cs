namespace Plumiver.Game;

/// <summary>A question with a field to type in.</summary>
[Script]
public abstract partial class TextEntry : Screen
{
    public MovieClip cancelbt, namebt, savebt;

    /// <summary>What was saved last, with rude words masked.</summary>
    public string? s;

    /// <summary>The clip with the field, which has the same name.</summary>
    protected abstract string Holder { get; }

    /// <summary>The method of the parent that shows the saved text.</summary>
    protected abstract string Refresh { get; }

    protected TextField Field => Clip(Holder)[Holder].As<TextField>()!;

    /// <summary>Keeps the text.</summary>
    protected abstract void Keep(string text);

    protected void Open(string text)
    {
        s = "";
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
        if (RudeWords.AreIn(s)) game.badwordadd();
        game.savex();
        game.savechar();
        Rt.Call(parent, Refresh);
        gotoAndStop(1);
    }

    public virtual void namebtx(MouseEvent press)
    {
        game.PlayClick();
        Field.requestSoftKeyboard();
    }

    public void cancelbtx(MouseEvent press)
    {
        game.PlayClose();
        gotoAndStop(1);
    }
}

/// <summary>Asks for the name of a character.</summary>
[Symbol("tyyppep_4935")]
public sealed partial class NameEntry : TextEntry
{
    public MovieClip charname;

    protected override string Holder => nameof(charname);
    protected override string Refresh => "updatex";

    public void frame1() => stop();

    public void frame2()
    {
        Open(game.namex[game.slot].ToString());
        Field.needsSoftKeyboard = true;

        // a press goes to the field below
        namebt.mouseEnabled = namebt.mouseChildren = false;
    }

    protected override void Keep(string text) => game.namex[game.slot] = text.Length == 0 ? "Name" : text;
}

/// <summary>Asks for one of the eight answers of a profile. It always begins with an empty field.</summary>
[Symbol("TYytep_4940")]
public sealed partial class AnswerEntry : TextEntry
{
    public MovieClip answerx;

    protected override string Holder => nameof(answerx);
    protected override string Refresh => "updatestuff";

    /// <summary>Which of the eight is asked for.</summary>
    Value Number => Rt.Get(parent, "answerpick");

    public void frame1() => stop();

    public void frame2()
    {
        Open("");
        this["question"].As<MovieClip>()?.gotoAndStop(Number);
    }

    public override void namebtx(MouseEvent press)
    {
        base.namebtx(press);
        Field.text = "";
    }

    protected override void Keep(string text) => game.SetMember($"answer{Number}x{game.slot}", text);
}

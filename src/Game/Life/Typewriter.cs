namespace Plumiver.Game;

/// <summary>Types a text into a field, a letter at each tick of a timer. Scripts know its class, but none of its members.</summary>
[Symbol("p")]
public sealed partial class Typewriter : AsObject
{
    const int Idle = 0;
    const string TapSprite = "_clickSprite";

    readonly List<PageTextPiece> textPieces = [];
    TextField? textField;
    int currentIndex, typed;
    double currentInterval = Idle;
    uint charInterval = 150;

    /// <summary>Types one text in place of whatever the field showed.</summary>
    internal void Type(TextField field, string text, uint msPerLetter)
    {
        start();
        setTextField(field);
        setCharInterval(msPerLetter);
        playPiece(addTextPiece(fitLines(text)));
    }

    /// <summary>Forgets all pieces; one that is being typed shows whole.</summary>
    internal void start()
    {
        if (currentInterval != Idle) textField?.text = textPieces[currentIndex].text!;
        Stop();
        textPieces.Clear();
        currentIndex = 0;
    }

    internal void setTextField(TextField field)
    {
        if (field.Parent is not { } holder) return;

        textField = field;
        var sprite = new Sprite { name = field.name + TapSprite, x = field.x, y = field.y };
        sprite.graphics.beginFill(0, 0);
        sprite.graphics.drawRect(0, 0, field.width, field.height);
        sprite.graphics.endFill();
        holder.addChildAt(sprite, holder.getChildIndex(field));
    }

    internal void removeTextField()
    {
        if (textField?.Parent is { } holder && holder.getChildByName(textField.name + TapSprite) is Sprite sprite) holder.removeChild(sprite);
        textField = null;
    }

    internal uint setCharInterval(uint to) => charInterval = to;

    /// <summary>The text with a break wherever the field wraps it, so that no half-typed word jumps to the next line.</summary>
    internal string? fitLines(string text)
    {
        if (textField is not { } field) return null;

        string shown = field.text;
        field.text = text;
        string fitted = string.Concat(Enumerable.Range(0, field.numLines).Select(line => field.getLineText(line).Replace("\r", "") + "\n"));
        field.text = shown;
        return fitted;
    }

    /// <summary>Answers the index of the new piece.</summary>
    internal int addTextPiece(string? text, params Value[] callback)
    {
        textPieces.Add(new(text, textPieces.Count, callback));
        return textPieces.Count - 1;
    }

    internal void playPiece(int index)
    {
        if (textField == null) return;

        currentIndex = textPieces[index].index;
        Stop();
        textField.text = "";
        typed = 0;
        currentInterval = Global.setInterval(new AsFunc(_ =>
        {
            intervalHandler();
            return default;
        }), charInterval);
    }

    internal void intervalHandler()
    {
        string text = textPieces[currentIndex].text!;
        if (typed < text.Length && textField != null) textField.appendText(text[typed++].ToString());
        else Stop();
    }

    void Stop()
    {
        Global.clearInterval(currentInterval);
        currentInterval = Idle;
    }
}

/// <summary>One piece of a text that is typed out letter by letter.</summary>
[Symbol("PageTextPiece")]
public sealed partial class PageTextPiece(string? text, int index, params Value[] callback) : AsObject
{
    public string? text = text;
    public int index = index;

    // null when none is given, but undefined when that is given
    public Value cb = callback is [var given, ..] ? given : Value.Null;
}

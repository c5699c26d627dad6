namespace Plumiver.Game;

/// <summary>One piece of a text that is typed out letter by letter.</summary>
[Script]
public sealed partial class PageTextPiece(string? text, int index, Value callback) : AsObject
{
    public string? text = text;
    public int index = index;
    public Value cb = callback;
}

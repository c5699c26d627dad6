namespace Plumiver.Game;

/// <summary>The class that scripts know as the typewriter of the town's chats. An instance has no members.</summary>
[Symbol("p")]
public sealed partial class Typewriter : AsObject;

/// <summary>One piece of a text that is typed out letter by letter.</summary>
[Symbol("PageTextPiece")]
public sealed partial class PageTextPiece(string? text, int index, params Value[] callback) : AsObject
{
    public string? text = text;
    public int index = index;

    // null when none is given, but undefined when that is given
    public Value cb = callback is [var given, ..] ? given : Value.Null;
}

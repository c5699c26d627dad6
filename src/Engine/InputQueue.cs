namespace Plumiver.Engine;

public enum InputKind { Move, Press, Release, Wheel, KeyDown, KeyUp, Text }

[Flags]
public enum Modifiers { None = 0, Shift = 1, Control = 2, Alt = 4, Command = 8 }

/// <summary>One thing the player did.</summary>
/// <param name="X">Where the pointer was, in pixels of the window.</param>
/// <param name="Wheel">Notches; positive is away from the player.</param>
/// <param name="Text">Typed text: a whole character or more, never half of a surrogate pair.</param>
/// <param name="Modifiers">Keys held; those that only helped to type a character (AltGr) are left out of text.</param>
public readonly record struct InputEvent(
    InputKind Kind, float X = 0, float Y = 0, float Wheel = 0,
    Key Key = Key.None, string Text = "", Modifiers Modifiers = Modifiers.None);

/// <summary>Everything the player did since the last frame, in order: primary button or first finger, wheel, keys and text.</summary>
public sealed class InputQueue
{
    public IReadOnlyList<InputEvent> Events => throw new NotImplementedException();

    /// <summary>Where the pointer is now, in pixels of the window; it may lie outside.</summary>
    public float X { get; }
    public float Y { get; }

    /// <summary>The primary button, or a finger, is down.</summary>
    public bool Held { get; }

    /// <summary>Adds an event to the next frame, as if the player had done it.</summary>
    public void Post(InputEvent input) => throw new NotImplementedException();
}

using System.Runtime.InteropServices;
using SDL;

namespace Plumiver.Engine;

public enum InputKind { Move, Press, Release, Wheel, KeyDown, KeyUp, Text, Unfinished }

[Flags]
public enum Modifiers { None = 0, Shift = 1, Control = 2, Alt = 4, Command = 8 }

/// <summary>One thing the player did.</summary>
/// <param name="X">Where the pointer was, in pixels of the window.</param>
/// <param name="Wheel">Notches; positive scrolls up, whichever way the player has set the wheel to turn for that.</param>
/// <param name="Text">
/// Typed text: a whole character or more, never half of a surrogate pair. Unfinished is all that an input method has composed so far,
/// or nothing when it has ended.
/// </param>
/// <param name="Modifiers">Keys held; those that only helped to type a character (AltGr) are left out of text.</param>
/// <param name="Repeated">The press follows another of a double click or tap, or of a longer series.</param>
public readonly record struct InputEvent(
    InputKind Kind, float X = 0, float Y = 0, float Wheel = 0,
    Key Key = Key.None, string Text = "", Modifiers Modifiers = Modifiers.None, bool Repeated = false);

/// <summary>Everything the player did since the last frame, in order: primary button or first finger, wheel, keys and text.</summary>
public sealed class InputQueue
{
    /// <summary>Points between two taps of a finger that are meant as one. It lands less exactly than a mouse.</summary>
    const float DoubleTapReach = 64;

    List<InputEvent> current = [], coming = [];
    SDL_Keymod held;
    (float X, float Y) lastPress;

    public ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(current);

    /// <summary>Where the pointer is now, in pixels of the window; it may lie outside.</summary>
    public float X { get; private set; }
    public float Y { get; private set; }

    /// <summary>The primary button, or a finger, is down.</summary>
    public bool Held { get; private set; }

    /// <summary>Adds an event to the next frame, as if the player had done it.</summary>
    public void Post(InputEvent input) => coming.Add(input);

    internal void NextFrame()
    {
        (current, coming) = (coming, current);
        coming.Clear();

        foreach (var input in current)
        {
            if (input.Kind is InputKind.Move or InputKind.Press or InputKind.Release) (X, Y) = (input.X, input.Y);
            if (input.Kind == InputKind.Press) Held = true;
            if (input.Kind == InputKind.Release) Held = false;
        }
    }

    /// <summary>Takes over what SDL reports. A first finger reaches us as the mouse; SDL holds on to the mouse while a button is down.</summary>
    internal void Post(in SDL_Event e, float pixelsPerPoint)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Post(new InputEvent(InputKind.Move, e.motion.x * pixelsPerPoint, e.motion.y * pixelsPerPoint));
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                var kind = e.button.down ? InputKind.Press : InputKind.Release;
                Post(new InputEvent(kind, e.button.x * pixelsPerPoint, e.button.y * pixelsPerPoint, Repeated: e.button.down && Repeats(e.button)));
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL when e.wheel.y != 0:
                Post(new InputEvent(InputKind.Wheel, e.wheel.mouse_x * pixelsPerPoint, e.wheel.mouse_y * pixelsPerPoint, e.wheel.y));
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                held = e.key.mod;
                Post(new InputEvent(e.key.down ? InputKind.KeyDown : InputKind.KeyUp, Key: KeyOf(e.key), Modifiers: ModifiersOf(e.key.mod)));
                break;

            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Post(new InputEvent(InputKind.Text, Text: e.text.GetText() ?? "", Modifiers: TypingModifiers(held)));
                break;

            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Post(new InputEvent(InputKind.Unfinished, Text: e.edit.GetText() ?? ""));
                break;
        }
    }

    /// <summary>SDL sees to it that clicks of a mouse lie close together, but counts quick taps as one series wherever they land.</summary>
    bool Repeats(in SDL_MouseButtonEvent press)
    {
        var (x, y) = lastPress;
        lastPress = (press.x, press.y);
        return press.clicks > 1 && Math.Abs(press.x - x) <= DoubleTapReach && Math.Abs(press.y - y) <= DoubleTapReach;
    }

    internal static Key KeyOf(SDL_KeyboardEvent key)
    {
        const uint NoCharacter = (uint)SDL_Keycode.SDLK_SCANCODE_MASK;
        var code = (uint)key.key;
        if (code < 128) return (Key)code;
        if ((code & NoCharacter) != 0) return (Key)(256 + (code & ~NoCharacter));

        // a letter of another alphabet counts as the Latin one on the same key, or Ctrl+C would be lost
        var letter = key.scancode - SDL_Scancode.SDL_SCANCODE_A;
        return letter is >= 0 and < 26 ? Key.A + letter : (Key)(256 + (int)key.scancode);
    }

    static Modifiers ModifiersOf(SDL_Keymod held)
    {
        var modifiers = Modifiers.None;
        if ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0) modifiers |= Modifiers.Shift;
        if ((held & SDL_Keymod.SDL_KMOD_CTRL) != 0) modifiers |= Modifiers.Control;
        if ((held & SDL_Keymod.SDL_KMOD_ALT) != 0) modifiers |= Modifiers.Alt;
        if ((held & SDL_Keymod.SDL_KMOD_GUI) != 0) modifiers |= Modifiers.Command;
        return modifiers;
    }

    /// <summary>AltGr reports itself as Alt, on some systems with Control, though it only picks a character.</summary>
    internal static Modifiers TypingModifiers(SDL_Keymod held)
    {
        var modifiers = ModifiersOf(held);
        var altGr = (held & (SDL_Keymod.SDL_KMOD_RALT | SDL_Keymod.SDL_KMOD_MODE)) != 0;
        return altGr ? modifiers & ~(Modifiers.Control | Modifiers.Alt) : modifiers;
    }
}

/*
 * Translates the engine's keys into the numbers handed to the stage; the character of a key event
 * is then derived from that number, not from the key.
 */
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>The numbers by which scripts know the keys.</summary>
static class KeyMap
{
    /// <summary>
    /// The ranges count on from their first key, so Pad5 gives 97 + 4 = 101; this needs Key to list
    /// them in unbroken order. A key without an arm of its own is tried as a punctuation character
    /// if it lies below Key.Delete; failing that, it keeps its own number.
    /// </summary>
    public static uint ScriptKey(Key key) => key switch
    {
        >= Key.A and <= Key.Z => KeyCode.A + (uint)(key - Key.A),
        >= Key.F1 and <= Key.F12 => KeyCode.F1 + (uint)(key - Key.F1),
        >= Key.Pad1 and <= Key.Pad9 => 97 + (uint)(key - Key.Pad1),
        Key.Pad0 => 96,
        Key.PadMultiply => 106,
        Key.PadPlus => 107,
        Key.PadMinus => 109,
        Key.PadPoint => 110,
        Key.PadDivide => 111,
        Key.PadEnter => KeyCode.Enter,
        Key.PageUp => 33,
        Key.PageDown => 34,
        Key.End => KeyCode.End,
        Key.Home => KeyCode.Home,
        Key.Left => KeyCode.Left,
        Key.Up => KeyCode.Up,
        Key.Right => KeyCode.Right,
        Key.Down => KeyCode.Down,
        Key.Insert => 45,
        Key.Delete => KeyCode.Delete,
        Key.LeftShift or Key.RightShift => KeyCode.Shift,
        Key.LeftControl or Key.RightControl => KeyCode.Control,
        Key.LeftAlt or Key.RightAlt => KeyCode.Alt,
        _ => key < Key.Delete && KeyCode.OfPunctuation((char)key) is > 0u and var code ? code : (uint)key,
    };

    /// <summary>The character that a key event carries. Typed text comes by itself, so only Enter has one.</summary>
    public static uint CharacterOf(uint code) => code == KeyCode.Enter ? KeyCode.Enter : 0;
}

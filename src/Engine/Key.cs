namespace Plumiver.Engine;

/// <summary>Keys by what they are on a Latin keyboard, whatever layout is active. A key with an ASCII character has its code.</summary>
public enum Key
{
    None = 0,
    Backspace = 8, Tab = 9, Return = 13, Escape = 27, Space = 32,
    D0 = '0', D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A = 'a', B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127,

    // the others count from 256 in the order of the USB key table
    CapsLock = 256 + 57,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    PrintScreen, ScrollLock, Pause, Insert, Home, PageUp,
    End = 256 + 77, PageDown, Right, Left, Down, Up,
    NumLock, PadDivide, PadMultiply, PadMinus, PadPlus, PadEnter,
    Pad1, Pad2, Pad3, Pad4, Pad5, Pad6, Pad7, Pad8, Pad9, Pad0, PadPoint,
    LeftControl = 256 + 224, LeftShift, LeftAlt, LeftCommand,
    RightControl, RightShift, RightAlt, RightCommand,
}

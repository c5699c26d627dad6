namespace Plumiver.Tables;

/// <summary>The 32 colours in which characters speak. Their bubbles come in the same ones.</summary>
static class TextColours
{
    public const int Count = 32;

    /// <summary>That of a text whose number names none.</summary>
    public const int Fallback = 0x331E43;

    /// <summary>By their numbers from 1: pale, strong, dark, then greys and a few more.</summary>
    public static readonly int[] All =
    [
        0xD7FDFF, 0xD2E2FF, 0xE1D9FF, 0xFFD0F1, 0xFFD4D4, 0xFFE2C1, 0xFFF8CB, 0xD7FFDD,
        0x3FD2E0, 0x3693D4, 0x8B72DE, 0xE079B7, 0xF74545, 0xE99B6A, 0xFCEA6C, 0x36D466,
        0x103643, 0x132B4D, 0x211243, 0x3F1435, 0x381111, 0x482510, 0x352808, 0x0E381A,
        0xFAFAFA, 0xCDCDCD, 0x7E7E7E, 0x4D4D4D, 0x0E0E0E, 0x636880, 0x311B3F, 0xF56E6E,
    ];
}

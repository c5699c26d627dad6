namespace Plumiver.Game;

/// <summary>
/// "quennolt", who shows what a character can have beyond a preset's numbers, and the plain "base" that is made from the same values.
/// The files beside this one are written by the content program, and read only when they are asked for.
/// </summary>
static class BuiltInCharacter
{
    /// <summary>JSON: the 94 attributes in the order of their names, then the extra settings by their keys without a slot's number.</summary>
    public static string GZL_DATA => DataFile.Text("quennolt.json");

    /// <summary>The picture on the preset card, 184 by 280 pixels.</summary>
    public static byte[] GZL_PNG => DataFile.Bytes("quennolt.png");

    /// <summary>A share code of the same character in other clothes, with a picture for a hat.</summary>
    public static string GZP_ZELM_CODE => DataFile.Text("quennolt.code").TrimEnd();

    /// <summary>What the base character goes without.</summary>
    public static readonly string[] GZP_BASE_NONE = (
        "sleeves shoes gloves belt hat other glasses accessory scarf cape wings tail weapon backweapon shield " +
        "ponytail ahoge backhair rearhair fronthair eyebrows mouth blush").Split(' ');

    /// <summary>The base character's background.</summary>
    public const int GZP_WHITE_BG = 22;
}

namespace Plumiver.Tables;

/// <summary>
/// "quennolt", who shows what a character can have beyond a preset's numbers, and the plain "base" that is made from the same values.
/// The files beside this one are written by the content program, and read only when they are asked for.
/// </summary>
static class BuiltInCharacter
{
    /// <summary>JSON: the 94 attributes in the order of their names, then the extra settings by their keys without a slot's number.</summary>
    public static string EverydayData => DataFile.Text("quennolt.json");

    /// <summary>The picture on the preset card, 184 by 280 pixels.</summary>
    public static byte[] CardPicture => DataFile.Bytes("quennolt.png");

    /// <summary>A share code of the same character in other clothes, with a picture for a hat.</summary>
    public static string FestiveCode => DataFile.Text("quennolt.code").TrimEnd();

    /// <summary>What the base character goes without.</summary>
    public static readonly string[] NotOnBase = (
        "sleeves shoes gloves belt hat other glasses accessory scarf cape wings tail weapon backweapon shield " +
        "ponytail ahoge backhair rearhair fronthair eyebrows mouth blush").Split(' ');

    /// <summary>The base character's background.</summary>
    public const int BaseBackground = 22;
}

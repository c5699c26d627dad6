namespace Plumiver.Tables;

/// <summary>
/// How the library names a place: by a context, such as "char:3:12" for the shirt of slot 3 or "scene:prop:4", and the
/// index of an attach point. The key of a place is both together: "char:3:12:0".
/// </summary>
static class PictureKeys
{
    public const string SceneBackground = "scene:bg";
    public const int PropSlots = 10;

    const int BackgroundCategory = 27;

    public static string Key(string context, int attach) => $"{context}:{attach}";

    /// <summary>How all keys of a character begin.</summary>
    public static string SlotPrefix(int slot) => $"char:{slot}:";

    public static string OnCharacter(int slot, int category) => SlotPrefix(slot) + (category == BackgroundCategory ? "bg" : $"{category}");
    public static string OnProp(int propSlot) => $"scene:prop:{propSlot}";

    /// <summary>Whether a context or key belongs to the studio's scene.</summary>
    public static bool InScene(string context) => context.StartsWith("scene:", StringComparison.Ordinal);

    /// <summary>The number in the context of a prop; 0 for any other context.</summary>
    public static int PropSlot(string context) =>
        context.Split(':') is ["scene", "prop", var number, ..] && int.TryParse(number, out int slot) ? slot : 0;

    /// <summary>Whose part a context or key of a character names; null for anything else.</summary>
    public static (int Slot, PictureCategory Category)? Owner(string context)
    {
        if (context.Split(':') is not ["char", var who, var what, ..]) return null;
        if (!int.TryParse(who, out int slot) || slot is < 1 or > CharacterRecord.Scratch) return null;

        var category = what == "bg" ? PictureCategory.Background : int.TryParse(what, out int number) ? PictureCategory.Of(number) : null;
        return category?.Attribute == null ? null : (slot, category);
    }
}

namespace Plumiver.Game;

/// <summary>
/// What the game will ask of features that are still to come. Whoever builds one puts the real call wherever its member
/// here is used, and deletes the member; the file goes with the last. Lines marked "awaited" keep their places in the schedule.
/// </summary>
static class Awaited
{
    // what the avatar painter and the colour chips ask of own pictures and the film cache
    public static void gpaPaintImported(DisplayObject avatar, int slot) { }

    /// <summary>Opens the fit panel by itself, on the category's first attach point.</summary>
    public static void OpenFit(int category) { }
    public static void HideBlushButton() { }

    // own pictures
    public static void gpaPersist() { }
    public static DisplayObject? gpaHeader(CustomiseScreen screen) => screen["gpaHeader"].As<DisplayObject>();
    public static bool gpaPanelOpen => false;

    /// <summary>The sprites of the overlays in gpaSceneStates of the background.</summary>
    public static IEnumerable<DisplayObject> OwnBackgrounds(MovieClip skitback) => [];
}

namespace Plumiver.Game;

/// <summary>
/// What the game will ask of features that are still to come. Whoever builds one puts the real call wherever its member
/// here is used, and deletes the member; the file goes with the last. Lines marked "awaited" keep their places in the schedule.
/// </summary>
static class Awaited
{
    // colour tools
    public static Value gpcLineSnapshot(int frame) => default;
    public static void gpcRandomLines(int frame, Value before) { }

    // own poses
    public static int gpeCount() => 0;
    public static bool gpePicker(MovieClip picker, bool studio) => false;
    public static bool gpePick(MovieClip picker, bool studio) => false;
    public static void gpePickerClosed(MovieClip picker) { }
    public static bool gpePanelOpen => false;

    // own pictures
    public static void gpaPersist() { }
    public static bool gmbFiles() => true;
    public static bool gpaPanelOpen => false;

    /// <summary>The sprites of the overlays in gpaSceneStates of the background.</summary>
    public static IEnumerable<DisplayObject> OwnBackgrounds(MovieClip skitback) => [];

    // share codes and slot pages
    public static void gzlApply(int slot) { }
    public static void gzpClearExtras(int slot) { }
    public static void gzsSwapExtras(int first, int second) { }
    public static void gpcResetCharacters() { }
    public static void gshDrop() { }
    public static Value gshEntry(CustomiseScreen screen) => screen["gshEntry"];
    public static Value gshDialog(CustomiseScreen screen) => screen["gshDialog"];
    public static Value gshLoading(CustomiseScreen screen) => screen["gshLoading"];
    public static Value gshStatus(CustomiseScreen screen) => screen["gshStatus"];
}

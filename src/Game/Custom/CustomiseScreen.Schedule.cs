namespace Plumiver.Game;

partial class CustomiseScreen
{
    /// <summary>
    /// When the features run, by the names of their members. The orders matter: later rows build on what earlier ones
    /// have done. Whatever does not exist is skipped.
    /// </summary>
    internal static class Schedule
    {
        /// <summary>In every step, after all frame scripts.</summary>
        public static readonly string[] Step = Existing("""
            gspIconTick gcpHairTick gpvTick gzsTick gfiTick gblTick gzpTick
            gpaInit gchApplyOutlines gpaTick gbgTick gpzMenus gpeTick gpeRefreshImported
            gchExportTick gthTick gscHideHomeControls gtsTick gshTick gstTick guiTick gmbFixPanel g3pTick
            """);

        /// <summary>
        /// Once more before the picture is made, when another tab or screen shows. The skins come last, and twice:
        /// they find new panels first, and then cover them.
        /// </summary>
        public static readonly string[]
            Refresh = Existing("gchTick gthTick gscHideHomeControls gshTick gchExportTick"),
            Skins = Existing("g3pTick g3pTick");

        /// <summary>After two characters changed places: both show their own pictures, outlines and poses at once.</summary>
        public static readonly string[] Settle = Existing("gpaInit gchApplyOutlines gpaTick gpeTick gpeRefreshImported");

        /// <summary>When another screen takes over.</summary>
        public static readonly string[] Detach = Existing("""
            g3pDetach guiDetach gstDetach gshClose gfpDetach gtsClear gthDetach gpeDetach gpzCycleStop gpxStopHold gpaClose gpaGridClear
            """);

        /// <summary>What is taken off the stage then.</summary>
        public static readonly string[] Overlays = Existing("gshEntry gpaHeader gpaBlushButton gpxHandles gchExportPanel");

        /// <summary>What the main timeline runs; it remembers the function under a name of its own.</summary>
        public static readonly (string Memory, Listener Listener)[] OnGame =
        [
            ("gchContourWorldHandler", new("enterFrame", nameof(gchWorldTick))),
            ("gtsExitHandler", new("exitFrame", "gtsExitFrame")),
            ("gchNativeExportGuard", new("mouseDown", "gchExportNativePNGGuard", Capture: true)),
        ];

        /// <summary>What the stage runs, wherever the player presses. Skins see a press before buttons do, and these before texts.</summary>
        public static readonly Listener[] OnStage = Existing(
            new("mouseDown", "g3pDown", true, 300), new("mouseUp", "g3pUp", true, 300),
            new("mouseDown", "guiDown", true, 200), new("mouseUp", "guiUp", true, 200), new("mouseLeave", "guiLeave"),
            new("mouseDown", "gstDown", true, 100), new("mouseMove", "gstMove"), new("mouseUp", "gstEnd"));

        /// <summary>Listeners that features add when they need them, and that end with the host.</summary>
        public static readonly Listener[]
            AddedToGame = Existing(new("mouseUp", "gpaSceneMouseUp"), new("click", "gpaGridClick", true), new("mouseDown", "gpaGridClick", true),
                new("mouseUp", "gpaGridClick", true), new("mouseDown", "gpzCycleDown", true)),
            AddedToStage = Existing(new("mouseDown", "gpxDragDown", true), new("mouseMove", "gpxDragMove"), new("mouseUp", "gpxDragUp"),
                new("keyDown", "gpxKey"), new("mouseUp", "gpzCycleUp"));

        /// <summary>Saves that stay open, and who hears of their writing.</summary>
        public static readonly (string Store, string Handler)[] Stores = [("gpaStore", "gpaDiskStatus"), ("gpeStore", "gpeDisk")];

        /// <summary>By clip, what own pictures cover on characters and in scenes.</summary>
        public static readonly string[] Covered = Existing("gpaBindStates gpaSceneStates");

        public static bool Exists(string name) => memberNames[name] >= 0;

        static string[] Existing(string names) => [.. names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Where(Exists)];
        static Listener[] Existing(params Listener[] listeners) => Array.FindAll(listeners, l => Exists(l.Handler));
    }

    internal readonly record struct Listener(string Type, string Handler, bool Capture = false, int Priority = 0);
}

using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>When the features run. The orders matter: later rows build on what earlier ones have done.</summary>
static class Schedule
{
    /// <summary>The skins, and the effects that lie above the screens.</summary>
    public static readonly Tick[] Skins =
    [
        new(f => f.Skins.g3pTick()),
        new(f => f.PressEffects.gprTick()),
        new(f => f.TapBursts.g3pFxTick()),
        new(f => f.Overlays.g3pFadeOverlays()),
        new(f => f.BuiltInCards.gzlThumbTick()),
        new(f => f.Overlays.g3pRewire()),
        new(f => f.Overlays.g3pRewireProps()),
        new(f => f.Skins.ScanIfDue()),
    ];

    /// <summary>In every step, after all frame scripts.</summary>
    public static readonly Tick[] Step =
    [
        new(f => f.StudioTools.gspIconTick()),

        new(f => f.HairAccessories.gcpHairTick()),

        new(f => f.CodeDialog.gpvTick()),
        new(f => f.SlotPages.gzsTick()),

        new(f => f.Pictures.Blush.gfiTick()),
        new(f => f.Pictures.Blush.gblTick()),

        new(f => f.BuiltInLooks.gzpTick()),
        new(f => f.BuiltInCards.Tick()),

        // figures: outlines and adjustments, pictures, poses, and the pictures again on what has moved
        new(f => f.Pictures.Tick.gpaInit()),
        new(f => f.Painter.gchApplyOutlines()),
        new(f => f.Pictures.Tick.gpaTick()),
        new(f => f.Pictures.BackgroundPanel.gbgTick()),
        new(f => f.Pictures.Rows.gpzMenus()),
        new(f => f.Poses.gpeTick()),
        new(f => f.Pictures.Painter.gpeRefreshImported()),

        // the interface
        new(f => f.Export.gchExportTick()),
        new(f => f.Theme.gthTick()),
        new(f => f.HomeControls.gscHideHomeControls()),
        new(f => f.Title.gtsTick()),
        new(f => f.HomeControls.gshTick()),
        new(f => f.StudioTools.gstTick()),
        new(f => f.SoftButtons.guiTick()),
        new(f => f.Android.gmbFixPanel()),
        .. Skins,
    ];

    /// <summary>
    /// Once more before a frame is rendered, when another tab or screen shows. The skins come last, and twice:
    /// they find new panels first, and then cover them.
    /// </summary>
    public static readonly Tick[] Refresh =
    [
        new(f => f.Chips.gchTick()),
        new(f => f.Poses.ShowEntry()),
        new(f => f.Theme.gthTick()),
        new(f => f.HomeControls.gscHideHomeControls()),
        new(f => f.HomeControls.gshTick()),
        new(f => f.Export.gchExportTick()),
        new(f => f.Skins.ScanNext()),
        .. Skins,
        .. Skins,
    ];

    /// <summary>After two characters changed places: both show their own pictures, outlines and poses at once.</summary>
    public static readonly Tick[] Settle =
    [
        new(f => f.Pictures.Tick.gpaInit()),
        new(f => f.Painter.gchApplyOutlines()),
        new(f => f.Pictures.Tick.gpaTick()),
        new(f => f.Poses.gpeTick()),
        new(f => f.Pictures.Painter.gpeRefreshImported()),
    ];

    /// <summary>When another screen takes over: each feature takes off the stage what it has put there.</summary>
    public static readonly Tick[] Detach =
    [
        new(f => f.Chips.gchTeardown()),
        new(f => f.Skins.g3pDetach()),
        new(f => f.PressEffects.ReleaseClearPress()),
        new(f => f.TapBursts.Detach()),
        new(f => f.SoftButtons.guiDetach()),
        new(f => f.StudioTools.gstDetach()),

        new(f => f.CodeDialog.gshClose()),
        new(f => f.CodeEntry.Remove()),
        new(f => f.BuiltInCards.RemoveThumbnail()),
        new(f => f.FrameRate.gfpDetach()),
        new(f => f.Title.gtsClear()),
        new(f => f.Theme.gthDetach()),
        new(f => f.Poses.gpeDetach()),
        new(f => f.Pictures.Arrows.gpzCycleStop()),
        new(f => f.Pictures.Tick.Detach()),

        new(f => f.Export.Detach()),
        new(f => f.Title.Cover.Remove()),
        new(f => f.LinkBanner.Remove()),
    ];

    /// <summary>What the screen itself runs.</summary>
    public static readonly Listener[] OnScreen =
    [
        new("enterFrame", f => f.Chips.gchTick),
    ];

    /// <summary>What the main timeline runs; it remembers the function under a name of its own.</summary>
    public static readonly (string Memory, Listener Listener)[] OnGame =
    [
        ("gchContourWorldHandler", new("enterFrame", f => f.Host.gchWorldTick)),
        ("gtsExitHandler", new("exitFrame", f => f.Title.gtsExitFrame)),
        ("gchNativeExportGuard", new("mouseDown", f => f.Overlays.gchExportNativePNGGuard, Capture: true)),
    ];

    /// <summary>What the stage runs, wherever the player presses. Skins see a press before buttons do, and these before texts.</summary>
    public static readonly Listener[] OnStage =
    [
        .. OwnPoses.OnStage,
        new("mouseDown", f => f.PressEffects.g3pDown, true, 300),
        new("mouseUp", f => f.PressEffects.g3pUp, true, 300),
        new("mouseDown", f => f.SoftButtons.guiDown, true, 200),
        new("mouseUp", f => f.SoftButtons.guiUp, true, 200),
        new("mouseLeave", f => f.SoftButtons.guiLeave),
        new("mouseDown", f => f.StudioPresses.gstDown, true, 100),
        new("mouseMove", f => f.StudioPresses.gstMove),
        new("mouseUp", f => f.StudioPresses.gstEnd),
    ];
}

/// <summary>A row of the schedule. A failure in it is logged under what it calls.</summary>
readonly partial struct Tick(Action<Features> run, [CallerArgumentExpression(nameof(run))] string source = "")
{
    public readonly Action<Features> Run = run;
    public readonly string Name = Called().Match(source).Groups[1].Value;

    [GeneratedRegex(@"=> f\.([\w.]+)\(")]
    private static partial Regex Called();
}

/// <param name="HandlerOf">Names the method of a feature that takes the event.</param>
readonly record struct Listener(string Type, Func<Features, Delegate> HandlerOf, bool Capture = false, int Priority = 0);

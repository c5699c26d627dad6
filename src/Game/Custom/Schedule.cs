using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>When the features run. The orders matter: later rows build on what earlier ones have done.</summary>
static class Schedule
{
    /// <summary>The skins, and the effects that lie above the screens.</summary>
    public static readonly Tick[] Skins =
    [
        new(f => f.Skins.Tick()),
        new(f => f.PressEffects.Tick()),
        new(f => f.TapBursts.Tick()),
        new(f => f.Overlays.Fade()),
        new(f => f.BuiltInCards.FollowFirstPage()),
        new(f => f.Overlays.RepairTab()),
        new(f => f.Overlays.RepairProps()),
        new(f => f.Skins.ScanIfDue()),
    ];

    /// <summary>In every step, after all frame scripts.</summary>
    public static readonly Tick[] Step =
    [
        new(f => f.StudioTools.PlaceIcons()),

        new(f => f.HairAccessories.Tick()),

        new(f => f.CodeDialog.Tick()),
        new(f => f.SlotPages.Tick()),

        new(f => f.Pictures.Blush.Tick()),

        new(f => f.BuiltInLooks.Tick()),
        new(f => f.BuiltInCards.Tick()),

        // figures: outlines and adjustments, pictures, poses, and the pictures again on what has moved
        new(f => f.Pictures.Begin()),
        new(f => f.Painter.PaintAll()),
        new(f => f.Pictures.Tick()),
        new(f => f.Pictures.BackgroundPanel.Tick()),
        new(f => f.Pictures.Rows.Refresh()),
        new(f => f.Poses.Tick()),
        new(f => f.Pictures.Painter.Refresh()),

        // the interface
        new(f => f.Export.Tick()),
        new(f => f.Theme.Tick()),
        new(f => f.HomeControls.HideGemsAndGifts()),
        new(f => f.Title.Tick()),
        new(f => f.HomeControls.Tick()),
        new(f => f.StudioTools.Tick()),
        new(f => f.SoftButtons.Tick()),
        new(f => f.Android.FitPanel()),
        .. Skins,
    ];

    /// <summary>
    /// Once more before a frame is rendered, when another tab or screen shows. The skins come last, and twice:
    /// they find new panels first, and then cover them.
    /// </summary>
    public static readonly Tick[] Refresh =
    [
        new(f => f.Chips.Tick()),
        new(f => f.Poses.ShowEntry()),
        new(f => f.Theme.Tick()),
        new(f => f.HomeControls.HideGemsAndGifts()),
        new(f => f.HomeControls.Tick()),
        new(f => f.Export.Tick()),
        new(f => f.Skins.ScanNext()),
        .. Skins,
        .. Skins,
    ];

    /// <summary>After two characters changed places: both show their own pictures, outlines and poses at once.</summary>
    public static readonly Tick[] Settle =
    [
        new(f => f.Pictures.Begin()),
        new(f => f.Painter.PaintAll()),
        new(f => f.Pictures.Tick()),
        new(f => f.Poses.Tick()),
        new(f => f.Pictures.Painter.Refresh()),
    ];

    /// <summary>When another screen takes over: each feature takes off the stage what it has put there.</summary>
    public static readonly Tick[] Detach =
    [
        new(f => f.Chips.TearDown()),
        new(f => f.Skins.Detach()),
        new(f => f.PressEffects.Stop()),
        new(f => f.TapBursts.Detach()),
        new(f => f.SoftButtons.Detach()),
        new(f => f.StudioTools.Detach()),

        new(f => f.CodeDialog.Close()),
        new(f => f.CodeEntry.Remove()),
        new(f => f.BuiltInCards.RemoveThumbnail()),
        new(f => f.FrameRate.Detach()),
        new(f => f.Title.Clear()),
        new(f => f.Theme.Detach()),
        new(f => f.Poses.Detach()),
        new(f => f.Pictures.Detach()),

        new(f => f.Export.Detach()),
        new(f => f.Title.Cover.Remove()),
        new(f => f.LinkBanner.Remove()),
    ];

    /// <summary>What the screen itself runs.</summary>
    public static readonly Listener[] OnScreen =
    [
        new("enterFrame", f => f.Chips.Tick),
    ];

    /// <summary>What the main timeline runs; it remembers the function under a name of its own.</summary>
    public static readonly (string Memory, Listener Listener)[] OnGame =
    [
        ("gchContourWorldHandler", new("enterFrame", f => f.Host.Tick)),
        ("gtsExitHandler", new("exitFrame", f => f.Title.LeaveFrame)),
        ("gchNativeExportGuard", new("mouseDown", f => f.Overlays.HideForPhoto, Capture: true)),
    ];

    /// <summary>What the stage runs, wherever the player presses. Skins see a press before buttons do, and these before texts.</summary>
    public static readonly Listener[] OnStage =
    [
        .. OwnPoses.OnStage,
        .. OwnPictures.OnStage,
        new("mouseDown", f => f.PressEffects.HearPress, true, 300),
        new("mouseUp", f => f.PressEffects.HearRelease, true, 300),
        new("mouseDown", f => f.SoftButtons.Press, true, 200),
        new("mouseUp", f => f.SoftButtons.Release, true, 200),
        new("mouseLeave", f => f.SoftButtons.Leave),
        new("mouseDown", f => f.StudioPresses.Press, true, 100),
        new("mouseMove", f => f.StudioPresses.Move),
        new("mouseUp", f => f.StudioPresses.Release),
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

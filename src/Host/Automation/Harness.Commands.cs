/*
 * Maps each command's name to an action that gets the stage and the fields of the command, where
 * f[1] is the first argument. Some actions finish at once, such as "press" or "assign"; others
 * only leave state behind, such as sweep, burst, a pending tap release or a request to the
 * recorder. Optional fields are tested by f.Length; a required one that is missing throws from the
 * array access, and a malformed number throws from Number or Whole.
 */
using System.Globalization;

namespace Plumiver.Host;

/// <summary>The commands, by their first field. Coordinates are those of the stage, 850 by 500.</summary>
partial class Harness
{
    readonly Dictionary<string, Action<Stage, string[]>> commands;

    /// <summary>
    /// Names are compared ordinally, so they must match in case as well. The actions read fields
    /// such as game and diagnostics when they run, not when the table is built.
    /// </summary>
    Dictionary<string, Action<Stage, string[]>> CommandTable() => new(StringComparer.Ordinal)
    {
        // pointer and keys
        ["tap"] = (stage, f) => Tap(stage, Number(f[1]), Number(f[2])),
        ["press"] = (stage, f) => Press(stage, Number(f[1]), Number(f[2])),
        ["release"] = (stage, f) =>
        {
            // The pointer moves first, so the release happens at the given point even if the press
            // was elsewhere.
            var (x, y) = (Number(f[1]), Number(f[2]));
            stage.PointerMove(x, y);
            stage.PointerUp(x, y);
        },
        ["move"] = (stage, f) => stage.PointerMove(Number(f[1]), Number(f[2])),
        ["sweep"] = (_, f) => sweep = new(Number(f[1]), Number(f[2]), Number(f[3]), Number(f[4]), Whole(f[5])),
        ["clicks"] = (_, f) => burst = ReadBurst(f),
        ["type"] = (stage, f) => Type(stage, f[1]),
        ["pick"] = (_, f) => FileReference.NextPick = Path.GetFullPath(f[1]),

        // the game's state
        ["set"] = (_, f) => Stage.Root!.SetMember(f[1], Diagnostics.NumberOrText(f[2])),
        ["call"] = (_, f) => Stage.Root!.CallMember(f[1], Arguments.None),
        ["assign"] = (_, f) => diagnostics.Assign(f[1], f[2]),
        ["invoke"] = (_, f) => diagnostics.Invoke(f[1], f[2], f[3..]),
        ["rootgo"] = (_, f) => ((MovieClip)Stage.Root!).gotoAndStop(f[1]),

        // how the program runs
        ["freeze"] = (_, f) => FreezeLogic = IsOn(f[1]),
        ["step"] = (stage, _) => stage.Tick(),
        ["rebuild"] = (_, f) => recorder.ForceRebuild = IsOn(f[1]),
        ["uncap"] = (_, _) => (game.Loop.Window.VSync, game.Loop.Window.FrameLimit) = (false, 0),
        ["drawgate"] = (_, f) => Stage.DrawGate = IsOn(f[1]),
        ["modafter"] = (_, f) => Stage.ModAfterFrame = IsOn(f[1]),
        ["pagelimit"] = (_, f) => game.Atlas.PageLimit = Whole(f[1]),
        ["catalog-budget"] = (_, f) => game.Renderer.Thumbnails!.ThumbCapacity = Whole(f[1]),
        ["window"] = (_, f) =>
        {
            // The fourth field counts only as the exact word "full"; leaving it out switches full
            // screen off.
            game.Loop.Window.Resize(Whole(f[1]), Whole(f[2]));
            game.Loop.Window.FullScreen = f.Length > 3 && f[3] == "full";
        },

        // reports
        ["log"] = (_, _) => ReportState(),
        ["bench"] = (_, f) => Report($"[bench] {f[1]} {Figures.BenchLine()}"),
        ["under"] = (stage, f) => report.Append($"[under {f[1]},{f[2]}]\n{stage.DescribeAt(Number(f[1]), Number(f[2]))}"),
        ["probe"] = (_, f) => Platform.Log("[probe] " + Diagnostics.Describe(f[1])),
        ["parts"] = (_, f) => ReportParts(f[1]),
        ["tfdump"] = (stage, f) =>
        {
            // With a second argument the text is appended to that file, so several dumps can
            // gather in one; otherwise it joins the report.
            string text = $"=== {f[1]}\n{stage.DescribeText()}";
            if (f.Length > 2) File.AppendAllText(f[2], text);
            else report.Append(text);
        },
        ["music"] = (_, _) => ReportMusic(),
        ["films"] = (_, _) => ReportFilms(),
        ["thumbs"] = (_, _) => ReportThumbnails(),
        ["viewport"] = (_, _) => ReportViewport(),
        ["rigfixes"] = (_, _) => Platform.Log($"[rigfixes] applied={RigFixes}"),
        ["atlas-check"] = (_, f) => CheckAtlas(Whole(f[1])),
        ["social-state"] = (_, _) => ReportBanner(),
        ["catalog-state"] = (_, _) => ReportCatalog(),

        // screenshots and files
        ["shot"] = (_, f) => recorder.Shot(f[1], f.Length > 2 ? Whole(f[2]) : 2, rebuild: true),
        ["presented"] = (_, f) => recorder.PresentedShot = f[1],
        ["shot-next"] = (_, f) => recorder.NextShot = f[1],
        ["screen"] = (_, f) => recorder.Screen = f[1],
        ["draw"] = (_, f) => diagnostics.Draw(f[1], f[2], f.Length > 3 ? Number(f[3]) : 1),
        ["tree"] = (_, f) => diagnostics.WriteTree(f[1], f[2], f.Length > 3 ? Whole(f[3]) : 5),
        ["write"] = (_, f) => diagnostics.Write(f[1], f[2]),
        ["rec"] = (_, f) => recorder.Record(f[1], Whole(f[2])),
        ["recall"] = (_, f) => recorder.Record(f[1], Whole(f[2]), everyFrame: true),
    };

    /// <summary>
    /// The invariant culture keeps "1.5" the same number whatever the system's language.
    /// </summary>
    static double Number(string field) => double.Parse(field, NumberStyles.Float, CultureInfo.InvariantCulture);
    /// <summary>
    /// Takes whole numbers only: "3" and "-3" pass, "3.0" throws.
    /// </summary>
    static int Whole(string field) => int.Parse(field, CultureInfo.InvariantCulture);
    static bool IsOn(string field) => field == "1";

    /// <summary>
    /// Presses now and leaves the release to the countdown in tapReleaseIn, where a value above
    /// zero means that a release is still due.
    /// </summary>
    void Tap(Stage stage, double x, double y)
    {
        // A tap still held is released before its point and countdown are overwritten; otherwise
        // two presses would follow each other with no release between them.
        if (tapReleaseIn > 0) ReleaseTap(stage);
        Press(stage, x, y);
        tap = (x, y);
        tapReleaseIn = TapFrames;
    }

    static void Press(Stage stage, double x, double y)
    {
        stage.PointerMove(x, y);
        stage.PointerDown(x, y);
    }

    /// <summary>
    /// Fields 1 and 2 are the first point, 3 the count, 4 the period, and pairs from 5 on are
    /// further points. So 10, 20, 6, 1, 30, 40 gives six clicks over the points (10,20) and
    /// (30,40), with the period raised from 1 to 2.
    /// </summary>
    static Burst? ReadBurst(string[] f)
    {
        var points = new List<(double, double)> { (Number(f[1]), Number(f[2])) };
        // A last coordinate without its partner is ignored.
        for (int i = 5; i + 1 < f.Length; i += 2) points.Add((Number(f[i]), Number(f[i + 1])));
        int count = Whole(f[3]), period = Math.Max(2, Whole(f[4]));
        // A count of zero or less answers null, and as "clicks" stores the answer, that drops a
        // burst still under way.
        return count > 0 ? new(points, period) { Left = count } : null;
    }

    /// <summary>
    /// Does nothing unless a text field has the focus. Going by runes keeps a character made of two
    /// UTF-16 units, such as an emoji, in one insertion.
    /// </summary>
    static void Type(Stage stage, string text)
    {
        if (stage.focus is not TextField field) return;
        foreach (var character in text.EnumerateRunes()) field.InsertTyped(character.ToString());
    }
}

/*
 * Drives the real program from outside, through taps, commands and its log, and prints times and
 * memory. BuildProgram comes first, because it sets the variable that names the program to run.
 * Title, Home, HairPage and Everything share one game in this order, so each starts on the screen,
 * and with the memory, that the one before left. FullStudio has a new game, free of all that.
 * Frames, Resident and Turn take the measurements, and Figure reads numbers out of text.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>
/// What a player gets: the program that ./run starts, in a real window, with frame pacing and drawing.
/// PLUMIVER_PROGRAM names another build to compare with.
/// </summary>
static class WindowBench
{
    const string Program = "PLUMIVER_PROGRAM";
    const int HairPages = 14, PresetPages = 53, BackgroundPages = 25, AnimatedPose = 305;

    /// <summary>Long enough for the game to let go of what the screen before needed.</summary>
    static readonly TimeSpan rest = TimeSpan.FromSeconds(12);

    public static void Run()
    {
        BuildProgram();
        Play(game =>
        {
            Title(game);
            Home(game);
            HairPage(game);
            Everything(game);
        });
        Play(FullStudio);
    }

    /// <summary>Has real games run what ./run does, compiled ahead of time.</summary>
    public static void BuildProgram()
    {
        // A program named beforehand is kept and nothing is built. After the first call the
        // variable is set, so another call does nothing.
        if (Environment.GetEnvironmentVariable(Program) == null)
        {
            string run = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../run"));
            using (var build = Process.Start(run, "--build-only")) build.WaitForExit();
            Environment.SetEnvironmentVariable(Program, run);
        }
    }

    static void Play(Action<DrivenGame> play)
    {
        string folder = Directory.CreateTempSubdirectory("plumiver-bench-").FullName;
        // The game has to be disposed before its folder is deleted.
        using (var game = new DrivenGame(folder)) play(game);
        TempFolder.Delete(folder);
    }

    static void Title(DrivenGame game)
    {
        // Figure would throw on a log that doesn't have this line yet.
        game.WaitFor("[splash] ");
        // The lead is logged in seconds and scaled here; the longest frame below is printed as
        // logged, in milliseconds.
        Print("the film: it stands on its first frame", Figure(game.Log, @"\[splash\] lead (\S+)") * 1000, "ms");
        Print("the film: its longest frame, the title being built behind it", Figure(game.Log, @"\[splash\] .* worst (\d+)"), "ms");
        Thread.Sleep(2000);
        Frames(game, "title");
    }

    static void Home(DrivenGame game)
    {
        game.GoHome();
        Thread.Sleep(rest);
        Resident(game, "home");

        game.Send($"set|stance1|{AnimatedPose}", "call|updatechar");
        Frames(game, "home, an animated pose");
        // Back to the first pose, so that the screens after this are not measured with an
        // animation running.
        game.Send("set|stance1|1", "call|updatechar");
    }

    static void HairPage(DrivenGame game)
    {
        game.Tap("rightbar.hairbt");
        // Opens the first page; its time is dropped, and the processor time is read only
        // afterwards.
        Turn(game, "custombox.fronthairbt");

        var before = game.Program.Usage.Processor;
        double[] waits = [.. Enumerable.Range(0, HairPages).Select(_ => Turn(game, "custombox.opencustom.rightbt")).Order()];
        // The eighth of 14 sorted waits, turned into frames: 50 ms * 60 / 1000 = 3.
        Print("a new page of hair: until its pictures show", waits[HairPages / 2] * 60 / 1000, "frames of 60 Hz");
        // A mean over all pages, unlike the wait above, which is the middle one.
        Print("a new page of hair: processor time", (game.Program.Usage.Processor - before).TotalMilliseconds / HairPages, "ms");
        game.Tap("custombox.opencustom.closebt");
    }

    /// <summary>Taps a button and answers the milliseconds until all pictures of the page that it opens are there.</summary>
    static double Turn(DrivenGame game, string button)
    {
        game.Tap(button);
        // Starts when Tap has returned, so sending the tap is not counted.
        var clock = Stopwatch.StartNew();
        game.WaitForPictures();
        return clock.Elapsed.TotalMilliseconds;
    }

    static void Everything(DrivenGame game)
    {
        // Grouped by tab, so that each tab is opened once for all its parts.
        foreach (var parts in PartCategory.All.GroupBy(part => part.Tab))
        {
            game.Tap($"rightbar.{parts.Key.ToString().ToLowerInvariant()}bt");
            foreach (var part in parts)
            {
                Turn(game, $"custombox.{part.NameInBox}bt");
                // Asked after the part's box has opened, since the number of pages differs from
                // part to part.
                int pages = int.Parse(game.Probe("openmaxpages"), CultureInfo.InvariantCulture);
                Leaf(game, "custombox.opencustom.rightbtx", pages, () => game.Tap("custombox.opencustom.itemx1"));
                game.Tap("custombox.opencustom.closebt");
            }
        }
        Turn(game, "rightbar.presetbtt");
        Leaf(game, "custombox.presetrightbtx", PresetPages, () => game.Send("invoke|custombox|presetbt1x"));
        game.Tap("custombox.closebt");

        Turn(game, "otherbts.bgbt");
        Leaf(game, "bgscenego.rightbtx", BackgroundPages);
        game.Tap("bgscenego.closebt");
        for (int background = 1; background <= 25; background++)
        {
            game.Send($"set|bg1|{background}", "call|updatechar");
            game.WaitForPictures();
        }

        Print("peak, something put on from every page, and 25 backgrounds", game.Program.Usage.Peak >> 20, "MB");
        // The peak is read before this pause, the resident memory after it, when the game has had
        // time to let go.
        Thread.Sleep(rest);
        Resident(game, "at rest after that");
    }

    /// <param name="putOn">Has the character wear something of the page.</param>
    static void Leaf(DrivenGame game, string handler, int pages, Action? putOn = null)
    {
        // Splits at the last point: "custombox.opencustom.rightbtx" becomes the path
        // "custombox.opencustom" and the handler "rightbtx".
        int point = handler.LastIndexOf('.');
        // One turn fewer than there are pages: with three, putOn and turn to the second, putOn and
        // turn to the third. With one page nothing happens.
        for (int page = 1; page < pages; page++)
        {
            putOn?.Invoke();
            game.Send($"invoke|{handler[..point]}|{handler[(point + 1)..]}");
            game.WaitForPictures();
        }
    }

    static void FullStudio(DrivenGame game)
    {
        game.GoHome();
        // Poses 312 to 361, a different one for each figure.
        for (int n = 1; n <= 8; n++) game.Send($"set|scenechar{n}|2", $"set|stance{n}|{AnimatedPose + 7 * n}");
        for (int n = 1; n <= 10; n++) game.Send($"set|propon{n}|1", $"set|proppick{n}|{7 * n}");
        // Opened after all values are set, so that the studio is built with the full scene.
        game.Tap("bottombar.studiobt");
        Thread.Sleep(rest);
        Frames(game, "eight animated figures, ten props");
    }

    /// <summary>Processor time for each frame that is drawn anew, on all cores together, and the memory at the end.</summary>
    static void Frames(DrivenGame game, string scene)
    {
        // Read from left to right, so the clock starts last, after the game has answered.
        var (builds, before, clock) = (Builds(), game.Program.Usage.Processor, Stopwatch.StartNew());
        Thread.Sleep(rest);
        // Counts builds, not screen refreshes: 720 in 12 seconds are 60 a second. Without any
        // build the time for a frame prints as infinity, as the division is one of doubles.
        double frames = Builds() - builds;
        Print($"{scene}: processor time for a frame", (game.Program.Usage.Processor - before).TotalMilliseconds / frames, "ms");
        Print($"{scene}: frames a second", frames / clock.Elapsed.TotalSeconds, "");
        Resident(game, scene);

        double Builds() => Figure(game.Send("thumbs"), @"stamp (\d+)");
    }

    /// <summary>
    /// Shifting by 20 bits divides the bytes by 1,048,576.
    /// </summary>
    static void Resident(DrivenGame game, string scene) => Print($"{scene}: resident memory", game.Program.Usage.Resident >> 20, "MB");

    /// <summary>
    /// Takes the first match in the text. Without a match the group is empty and Parse throws.
    /// </summary>
    static double Figure(string log, string pattern) => double.Parse(Regex.Match(log, pattern).Groups[1].Value, CultureInfo.InvariantCulture);

    static void Print(string name, double figure, string unit) => Console.WriteLine($"  {name,-60} {figure,10:0} {unit}");
}

using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>Takes screenshots of the stage, and records redrawn frames to find those that flash up for a moment.</summary>
sealed class Recorder(RunningGame game, ReportFile report)
{
    // a flash differs by so many pixels from the frame before it, while the frame after it looks like that one again
    const int FlashPixels = 400, SamePixels = 60, Tolerance = 24;

    string folder = "";
    int left, number, previousChange;
    bool everyFrame;
    byte[]? previous, beforePrevious;

    /// <summary>The stage is built anew in every frame.</summary>
    public bool ForceRebuild;

    /// <summary>Files for screenshots taken after the next redraw: as presented, built anew, and of the whole window.</summary>
    public string? PresentedShot, NextShot, Screen;

    public void Record(string folder, int count, bool everyFrame = false)
    {
        this.folder = folder;
        left = count;
        number = 0;
        previous = beforePrevious = null;
        this.everyFrame |= everyFrame;
        Directory.CreateDirectory(folder);
    }

    public void Redrawn(bool redrawn)
    {
        if (redrawn && left > 0) RecordFrame();
        if (Take(ref PresentedShot) is { } presented) Shot(presented, 1, rebuild: false);
        if (Take(ref NextShot) is { } next) Shot(next, 1, rebuild: true);
        if (Take(ref Screen) is { } screen) Save(screen, game.Loop.Capture());
        if (ForceRebuild) Stage.Dirty = true;
    }

    // cleared first, so that a failing one isn't tried again in every frame
    static string? Take(ref string? file)
    {
        string? taken = file;
        file = null;
        return taken;
    }

    /// <summary>Saves the stage at a scale of its own.</summary>
    public void Shot(string file, int scale, bool rebuild)
    {
        // the window needs its own scale again, even when the file can't be written
        Stage.Dirty = true;
        if (rebuild) game.Build(scale);
        Save(file, game.Photograph(scale));
    }

    static void Save(string file, RgbaImage image) => File.WriteAllBytes(file, Png(image, opaque: true));

    internal static byte[] Png(RgbaImage image, bool opaque)
    {
        var argb = new uint[image.Width * image.Height];
        PixelWords.SwapRedBlue(PixelWords.Of(image.Pixels), argb);
        return PNGEncoder.Encode(argb, image.Width, image.Height, opaque);
    }

    void RecordFrame()
    {
        left--;
        var image = game.Photograph(1);
        byte[] now = image.Pixels;
        int change = PixelDiff(now, previous), changeOverTwo = PixelDiff(now, beforePrevious);

        if (beforePrevious != null && previousChange > FlashPixels && changeOverTwo < Math.Max(SamePixels, previousChange / 8))
        {
            SaveRecorded(beforePrevious, $"flash-{number - 1:000}-a.png");
            SaveRecorded(previous!, $"flash-{number - 1:000}-b.png");
            SaveRecorded(now, $"flash-{number - 1:000}-c.png");
        }
        if (everyFrame) SaveRecorded(now, $"all-{number:000}.png");
        if (left == 0) everyFrame = false;

        report.Append(Harness.Line($"[rec] i={number} tick={Stage.TickCount} t={game.Loop.Now:F3} d1={change} d2={changeOverTwo}\n"));
        (beforePrevious, previous, previousChange) = (previous, now, change);
        number++;

        void SaveRecorded(byte[] pixels, string name) =>
            File.WriteAllBytes(Path.Combine(folder, name), Png(new(image.Width, image.Height, pixels), opaque: false));
    }

    /// <summary>How many pixels differ visibly; -1 when there is nothing to compare with.</summary>
    static int PixelDiff(byte[] a, byte[]? b)
    {
        if (b == null) return -1;

        int count = 0;
        for (int i = 0; i < a.Length; i += 4)
            if (Differs(i) || Differs(i + 1) || Differs(i + 2)) count++;
        return count;

        bool Differs(int at) => Math.Abs(a[at] - b[at]) > Tolerance;
    }
}

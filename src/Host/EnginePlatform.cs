/*
 * Answers the player's platform calls by passing most of them on to the main loop's window, shell
 * and mixer, the shape atlas, the font bank and the offscreen drawing. Where a mobile device was
 * given, files and text entry go through its picker and keyboard; otherwise files go through the
 * shell's dialogs. File choices come back through a callback, with null for no path, and failures
 * are shown as a notice. Sounds are started under a handle that the later sound calls take, and
 * Update moves sounds and keyboard on.
 */
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>Gives the player what it asks for, over the engine: clock, screen, files, dialogs, pictures and sound.</summary>
sealed class EnginePlatform(
    MainLoop loop, string storage, string data, ShapeAtlas atlas, FontBank fonts, Offscreen drawing, IMobileDevice? device, Action quit) : Platform
{
    /// <summary>The window's size at the start, and again after full screen.</summary>
    public const int FirstWidth = 1020, FirstHeight = 600;

    const string OpenTitle = "Plumiver: открыть файл", SaveTitle = "Plumiver: сохранить файл";
    /// <summary>
    /// Follows the text that Ask gets as its failed parameter, hence the small first letter. Shown
    /// on Linux only.
    /// </summary>
    const string WhatToInstall = "окно выбора файла недоступно. Установите пакет zenity или xdg-desktop-portal.";

    /// <summary>
    /// Stays null without a device. The picker's null is also what sends BrowseFile and
    /// SaveFileDialog to the desktop dialogs.
    /// </summary>
    readonly FieldKeyboard? keyboard = device == null ? null : new(device);
    readonly DocumentPicker? picker = device == null ? null : new(device);
    /// <summary>
    /// The last text given to SetClipboard, never null. GetClipboard falls back on it only when
    /// reading the system's clipboard throws an IOException.
    /// </summary>
    string copied = "";

    /// <summary>
    /// The clock goes in as a function, so the sounds read the current time at each call, in the
    /// same milliseconds as the property below.
    /// </summary>
    public GameSounds Sounds { get; } = new(loop.Mixer, loop.Shell.Log, Path.Combine(data, "Sounds"), () => loop.Clock * 1000);

    /// <summary>Hit masks that took longer than half a millisecond to load, and how long they took together.</summary>
    public int HitLoads;
    public double HitLoadMs;

    public override double Milliseconds => loop.Clock * 1000;
    public override string OsName => loop.Shell.SystemName;
    public override bool IsMobile => loop.Shell.Mobile;
    public override double ScreenWidth => loop.Window.DisplaySize.Width;
    public override double ScreenHeight => loop.Window.DisplaySize.Height;
    public override string StorageDir => storage;
    public override string AppDir => data;
    public override IEnumerable<GlyphFace> EmbeddedFaces => fonts.Faces;
    public override void WriteLog(string line) => loop.Shell.Log.Info(line);
    public override void WriteWarning(string line) => loop.Shell.Log.Warning(line);
    public override void OpenUrl(string url) => loop.Shell.OpenLink(url);
    public override void Quit() => quit();

    public override bool SetClipboard(string text)
    {
        // the game's own copy still works where the system refuses
        copied = text ?? "";
        try
        {
            loop.Shell.Clipboard = copied;
            return true;
        }
        catch (IOException failure)
        {
            Log("[clipboard] set failed: " + failure.Message);
            return false;
        }
    }

    public override string GetClipboard()
    {
        try { return loop.Shell.Clipboard; }
        catch (IOException failure)
        {
            Log("[clipboard] get failed: " + failure.Message);
            return copied;
        }
    }

    public override bool? IsFullscreen => loop.Window.FullScreen;

    public override void SetFullscreen(bool on)
    {
        // Switching off has two cases: a full-screen window only has its flag cleared, while a
        // window that is already normal goes back to its first size, or to 1020 by 600 where none
        // is known.
        if (on || loop.Window.FullScreen) loop.Window.FullScreen = on;
        else
        {
            var (width, height) = loop.Window.FirstSize ?? (FirstWidth, FirstHeight);
            loop.Window.Resize(width, height);
        }
    }

    public override bool ArtHit(int art, float x, float y)
    {
        double start = Milliseconds;
        var mask = atlas.MaskOf(art);
        // Only the fetching of the mask is timed. A fetch of 0.5 ms or less leaves both figures as
        // they were.
        if (Milliseconds - start is > 0.5 and double ms)
        {
            HitLoads++;
            HitLoadMs += ms;
        }
        // Art without a mask counts as hit at every point; its bounds aren't looked at.
        if (mask == null) return true;

        // pictures are drawn at three pixels a unit
        var bounds = Rig.Current!.Art[art];
        // Mask pixels per unit, taken from the real sizes: bounds from -10 to 30 with a mask 120
        // pixels wide give 120 / 40 = 3, so x = 5 falls in column (5 + 10) * 3 = 45. Bounds
        // without any width would divide by zero and take the plain 3 instead.
        float across = bounds.XMax > bounds.XMin ? mask.PixelW / (bounds.XMax - bounds.XMin) : 3;
        float down = bounds.YMax > bounds.YMin ? mask.PixelH / (bounds.YMax - bounds.YMin) : 3;
        return mask.Hit((int)((x - bounds.XMin) * across), (int)((y - bounds.YMin) * down));
    }

    public override float GlyphAdvance(string family, bool bold, bool italic, float size, char c) => fonts.Advance(family, bold, italic, size, c);

    public override (float Ascent, float Descent) FontMetrics(string family, bool bold, bool italic, float size) =>
        fonts.LineMetrics(family, bold, italic, size);

    public override DecodedImage? DecodeImage(byte[] file)
    {
        if (Shell.Decode(file) is not { } image) return null;
        var argb = new uint[image.Width * image.Height];
        // One word holds one pixel. Red and blue change places because the decoded bytes and the
        // argb words order them differently.
        PixelWords.SwapRedBlue(PixelWords.Of(image.Pixels), argb);
        return new(image.Width, image.Height, argb);
    }

    public override DecodedImage? EmbeddedBitmap(string name)
    {
        // The order matters: .png wins over .jpg, but a .png that exists and can't be decoded
        // still lets the .jpg have its turn. Null means that neither gave a picture.
        foreach (string extension in (ReadOnlySpan<string>)[".png", ".jpg"])
        {
            string path = Path.Combine(data, "images", name + extension);
            if (File.Exists(path) && DecodeImage(File.ReadAllBytes(path)) is { } image) return image;
        }
        return null;
    }

    public override void DrawToBitmap(
        DisplayObject source, BitmapData target, Matrix? matrix, ColorTransform? color, Rectangle? clip, bool smoothing) =>
        drawing.DrawToBitmap(source, target, matrix, color, clip);

    public override bool PrepareToDraw(DisplayObject source, Matrix matrix, double budgetMs) => drawing.Prepare(source, matrix, budgetMs);

    public override GlyphFace.Painted? PaintGlyph(in LaidGlyph glyph, int code, int pixelSize) =>
        drawing.Glyphs.Paint(glyph, code, pixelSize);

    public override object? PlaySound(string name, double startMs, int loops, double volume, double pan) =>
        Sounds.Play(name, startMs, loops, volume, pan);

    public override void StopSound(object handle) => Sounds.Stop(handle);
    public override void SetSoundVolume(object handle, double volume, double pan) => Sounds.SetVolume(handle, volume, pan);
    public override double SoundPosition(object handle) => Sounds.PositionMs(handle);
    public override bool SoundIsPlaying(object handle) => Sounds.IsPlaying(handle);
    public override double SoundLength(string name) => Sounds.LengthMs(name);
    public override void SoundTick() => Sounds.Tick();

    public override void BrowseFile(string title, IReadOnlyList<string> extensions, Action<string?> done)
    {
        if (picker != null) picker.OpenDocument(save: false, null, done);
        else Ask(answer => Dialogs.ChooseFile(title == "" ? OpenTitle : title, extensions, answer), "Не удалось открыть файл: ", done);
    }

    public override void SaveFileDialog(string? defaultName, Action<string?> done)
    {
        // A missing name reaches the picker as null, while the desktop dialog is given the default
        // name here.
        if (picker != null) picker.OpenDocument(save: true, defaultName, done);
        else Ask(answer => Dialogs.ChooseTarget(SaveTitle, defaultName ?? DocumentPicker.DefaultName, answer), "Не удалось сохранить файл: ", done);
    }

    FileDialogs Dialogs => loop.Shell.Dialogs;

    /// <param name="failed">How the notice begins when there is no dialog to be had.</param>
    void Ask(Action<Action<FileChoice>> dialog, string failed, Action<string?> done)
    {
        // One dialog at a time. The second caller gets its null at once, before this returns,
        // whereas an answer from a dialog goes through Stage.Later; callers must cope with both.
        if (Dialogs.IsOpen)
        {
            RuntimeNotice.Show(DocumentPicker.AlreadyOpen, isError: true);
            done(null);
            return;
        }

        // the dialog takes the release of a button that is still held
        Stage.Current?.CancelPointer();
        dialog(choice =>
        {
            if (choice.Failure != null)
            {
                // The log gets the true reason in each case; on Linux the notice replaces it with
                // the advice on what to install.
                Log("[dialog] " + choice.Failure);
                RuntimeNotice.Show(failed + (OperatingSystem.IsLinux() ? WhatToInstall : choice.Failure), isError: true);
            }
            // Runs after a failure too, so whoever asked gets an answer either way. It is queued
            // on the stage and not called from within the dialog's callback.
            Stage.Later(() => done(choice.Path));
        });
    }

    /// <summary>
    /// A full path such as /home/a/x.sav goes on to the base class, which does the writing; a bare
    /// x.sav throws before anything is written. The IOException carries text fit for the player.
    /// </summary>
    public override void WriteFileBytes(string path, byte[] data)
    {
        // A phone's documents have an address, and for a place on a server some desktops' dialogs answer random letters.
        // As a path, either would name a file in the wrong place.
        if (!Path.IsPathFullyQualified(path)) throw new IOException("Провайдер файлов не разрешил запись.");
        base.WriteFileBytes(path, data);
    }

    /// <summary>
    /// Without a device there is no keyboard to show, and the request is dropped.
    /// </summary>
    public override void RequestKeyboard(TextField field) => keyboard?.ShowKeyboard(field);

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        Sounds.PrepareSongStep();
        keyboard?.Update();
    }
}

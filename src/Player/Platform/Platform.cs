namespace Plumiver.Player;

/// <summary>
/// What the player asks of the program around it: clock, screen, folders, clipboard, pictures, sound and dialogs.
/// The host makes one at start-up; a host that lacks a service leaves the harmless default. Main thread only.
/// </summary>
public abstract class Platform
{
    /// <summary>The platform of this game; asking before the host has made one is a mistake.</summary>
    public static Platform Current =>
        World.Current.Platform ?? throw new InvalidOperationException("The host has not made a platform yet");

    /// <summary>Writes a line to the log; before there is a platform, it is dropped.</summary>
    public static void Log(string line) => World.Current.Platform?.WriteLog(line);

    /// <summary>The same for what has gone wrong with the player's files.</summary>
    public static void Warn(string line) => World.Current.Platform?.WriteWarning(line);

    /// <summary>Milliseconds of a steady clock, with fractions.</summary>
    public abstract double Milliseconds { get; }
    public virtual string OsName => "Windows 10";

    /// <summary>A phone or a tablet, whose games always fill the screen.</summary>
    public virtual bool IsMobile => false;
    public virtual double ScreenWidth => 1920;
    public virtual double ScreenHeight => 1080;

    /// <summary>Where saves and other files of the player live.</summary>
    public abstract string StorageDir { get; }

    /// <summary>Where the game's own data lies.</summary>
    public virtual string AppDir => "";

    /// <summary>The game's own fonts.</summary>
    public virtual IEnumerable<GlyphFace> EmbeddedFaces => [];

    public abstract void WriteLog(string line);
    public virtual void WriteWarning(string line) => WriteLog(line);
    public virtual void OpenUrl(string url) { }

    /// <summary>Answers whether other programs can paste the text.</summary>
    public virtual bool SetClipboard(string text) => true;

    public virtual string GetClipboard() => "";
    public virtual void SetFullscreen(bool on) { }

    /// <summary>As the window really is, which the window manager may change too; null where there is none.</summary>
    public virtual bool? IsFullscreen => null;
    public virtual void Quit() { }

    /// <summary>Whether an art picture is opaque at a point of its own coordinates.</summary>
    public abstract bool ArtHit(int art, float x, float y);
    public abstract float GlyphAdvance(string family, bool bold, bool italic, float size, char c);
    public abstract (float Ascent, float Descent) FontMetrics(string family, bool bold, bool italic, float size);

    /// <summary>Decodes the bytes of a PNG or JPEG file; null when they are none.</summary>
    public abstract DecodedImage? DecodeImage(byte[] file);

    /// <summary>The loose picture of a bitmap symbol, or null.</summary>
    public abstract DecodedImage? EmbeddedBitmap(string name);

    /// <summary>Draws an object over a bitmap, as if it stood there alone under the given matrix and colour.</summary>
    public abstract void DrawToBitmap(DisplayObject source, BitmapData target, Matrix? matrix, ColorTransform? color, Rectangle? clip, bool smoothing);

    /// <summary>Makes images that an object will be drawn with, for about so long; true when all are there.</summary>
    public virtual bool PrepareToDraw(DisplayObject source, Matrix matrix, double budgetMs) => true;

    /// <summary>A glyph in white at so many pixels an em; null when it is blank.</summary>
    /// <param name="code">The whole character, which may take two places in the text.</param>
    public virtual GlyphFace.Painted? PaintGlyph(in LaidGlyph glyph, int code, int pixelSize) => null;

    /// <summary>Plays a sound by its name; more than one loop repeats until stopped. Null when there is no such sound.</summary>
    public abstract object? PlaySound(string name, double startMs, int loops, double volume, double pan);
    public abstract void StopSound(object handle);
    public abstract void SetSoundVolume(object handle, double volume, double pan);

    /// <summary>How far the sound has played, in milliseconds.</summary>
    public abstract double SoundPosition(object handle);
    public abstract bool SoundIsPlaying(object handle);

    /// <summary>The length of a sound in milliseconds; 0 when there is none of that name.</summary>
    public abstract double SoundLength(string name);

    /// <summary>Lets the platform look after its sounds, once in every step of the stage.</summary>
    public virtual void SoundTick() { }

    /// <summary>Asks for a file to open; <paramref name="done"/> gets its path later, or null.</summary>
    public abstract void BrowseFile(string title, IReadOnlyList<string> extensions, Action<string?> done);

    /// <summary>Asks where to save a file; <paramref name="done"/> gets the path later, or null.</summary>
    public abstract void SaveFileDialog(string? defaultName, Action<string?> done);
    public virtual void WriteFileBytes(string path, byte[] data) => WholeFile.Write(path, data);

    /// <summary>Shows the on-screen keyboard for a field, where there is one.</summary>
    public virtual void RequestKeyboard(TextField field) { }
}

partial class World
{
    /// <summary>Set once by the host, before anything asks for it.</summary>
    public Platform? Platform;
}

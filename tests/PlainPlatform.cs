/*
 * Stands in for the host with fixed answers: no sounds, pictures or chosen files, simple text
 * measures, and a log kept in memory. Start installs it in a fresh world; a subclass overrides
 * what its tests need.
 */
using System.Diagnostics;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>The least that a player needs: enough for tests that play no whole game.</summary>
class PlainPlatform : Platform
{
    readonly long start = Stopwatch.GetTimestamp();

    public readonly List<string> Lines = [];
    /// <summary>
    /// While set, the clock stands at this value; when null, real time runs from the creation of
    /// the platform.
    /// </summary>
    public double? Now;
    /// <summary>
    /// A random name keeps one instance's stored data apart from another's. Only the path is made
    /// here, not the directory.
    /// </summary>
    public string Storage = Path.Combine(Path.GetTempPath(), "plumiver-" + Guid.NewGuid().ToString("N"));

    /// <summary>Starts this thread's world anew, with a plain platform in it.</summary>
    public static PlainPlatform Start()
    {
        World.Reset();
        var platform = new PlainPlatform();
        World.Current.Platform = platform;
        return platform;
    }

    public override double Milliseconds => Now ?? Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    public override string StorageDir => Storage;
    public override void WriteLog(string line) => Lines.Add(line);
    public override bool ArtHit(int art, float x, float y) => true;
    /// <summary>
    /// Half the size for each character, so ten letters at size 20 measure 100.
    /// </summary>
    public override float GlyphAdvance(string family, bool bold, bool italic, float size, char c) => size / 2;
    public override (float Ascent, float Descent) FontMetrics(string family, bool bold, bool italic, float size) => (size * 0.8f, size * 0.2f);
    public override DecodedImage? DecodeImage(byte[] file) => null;
    public override DecodedImage? EmbeddedBitmap(string name) => null;
    public override void DrawToBitmap(DisplayObject source, BitmapData target, Matrix? matrix, ColorTransform? color, Rectangle? clip, bool smoothing) { }
    public override object? PlaySound(string name, double startMs, int loops, double volume, double pan) => null;
    public override void StopSound(object handle) { }
    public override void SetSoundVolume(object handle, double volume, double pan) { }
    public override double SoundPosition(object handle) => 0;
    public override bool SoundIsPlaying(object handle) => false;
    public override double SoundLength(string name) => 0;
    /// <summary>
    /// The callback runs before this returns, with null for no file.
    /// </summary>
    public override void BrowseFile(string title, IReadOnlyList<string> extensions, Action<string?> done) => done(null);
    public override void SaveFileDialog(string? defaultName, Action<string?> done) => done(null);
}

namespace Plumiver.Engine;

/// <summary>A painted letter: one byte of coverage a pixel, the top row first.</summary>
/// <param name="Left">From the pen to the left edge.</param>
/// <param name="Top">From the baseline up to the top edge.</param>
/// <param name="Advance">How far the pen moves on, in pixels.</param>
public sealed record Glyph(int Width, int Height, int Left, int Top, float Advance, byte[] Coverage);

/// <summary>Paints letters of the system's fonts, or of the embedded one where the system has none.</summary>
public sealed class GlyphPainter : IDisposable
{
    /// <summary>Null when no font has the character.</summary>
    public Glyph? Paint(int character, float size, bool bold = false, bool italic = false) => throw new NotImplementedException();

    /// <summary>How far the pen moves on at size 1; null when no font has the character.</summary>
    public float? Advance(int character, bool bold = false, bool italic = false) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

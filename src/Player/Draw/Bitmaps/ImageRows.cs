namespace Plumiver.Player;

/// <summary>An image that is read row after row: however large it is, no more of it needs to be in memory. For any thread.</summary>
public abstract class ImageRows(int width, int height) : IDisposable
{
    public int Width => width;
    public int Height => height;

    /// <summary>No pixel can be clear.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>Reads the next row as straight ARGB words. A damaged file raises <see cref="InvalidDataException"/>.</summary>
    public abstract void Read(Span<uint> row);

    public virtual void Dispose() { }
}

/// <summary>The rows of a bitmap.</summary>
public sealed class BitmapRows(BitmapData bitmap) : ImageRows(bitmap.W, bitmap.H)
{
    int next;

    public override void Read(Span<uint> row) => bitmap.Px.AsSpan(next++ * Width, Width).CopyTo(row);
}

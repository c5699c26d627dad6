using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>The rows of a JPEG file, the right way up.</summary>
public sealed class JpegRows : ImageRows
{
    readonly JpegFile jpeg;

    JpegRows(JpegFile jpeg) : base(jpeg.Width, jpeg.Height) => this.jpeg = jpeg;

    /// <summary>Null when the stream holds no JPEG, or one of too many pixels. One that would need too much memory raises an error that says so.</summary>
    /// <param name="file">Is closed with the rows.</param>
    public static JpegRows? Open(Stream file) => JpegFile.Open(file) is { } jpeg ? new(jpeg) : null;

    public override bool IsOpaque => true;
    public override void Read(Span<uint> row) => jpeg.Read(row);
    public override void Dispose() => jpeg.Dispose();
}

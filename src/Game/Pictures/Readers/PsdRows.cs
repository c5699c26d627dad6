using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Plumiver.Game;

/// <summary>The rows of a PSD's merged picture, put together from those of its channels.</summary>
sealed class PsdRows : ImageRows
{
    readonly Stream file;
    readonly int[] places;
    readonly bool isGrey, hasAlpha, isMixedWithWhite;
    readonly byte[] samples;
    readonly int sampleBytes;
    readonly PsdPlane[] planes;

    /// <param name="file">Stands before the picture's compression.</param>
    /// <param name="places">For the channels that are wanted, their byte within a pixel.</param>
    public PsdRows(Stream file, PsdLayout layout, int[] places, bool isGrey, bool hasAlpha) : base(layout.Width, layout.Height)
    {
        (this.file, this.places, this.isGrey, this.hasAlpha, sampleBytes) = (file, places, isGrey, hasAlpha, layout.SampleBytes);
        long start = file.Position;
        planes = PsdPlane.Open(file, layout, places.Length);
        samples = new byte[layout.RowBytes];
        if (!hasAlpha) return;

        // only all of the picture tells that
        isMixedWithWhite = LooksMixedWithWhite();
        file.Position = start;
        planes = PsdPlane.Open(file, layout, places.Length);
    }

    public override bool IsOpaque => !hasAlpha;

    public override void Read(Span<uint> row)
    {
        ReadStored(row);
        if (isMixedWithWhite) TakeWhiteOut(row);
    }

    void ReadStored(Span<uint> row)
    {
        // what a document lacks is black, and opaque
        row.Fill(hasAlpha ? 0 : 0xFF000000);
        for (int i = 0; i < planes.Length; i++)
        {
            planes[i].Read(samples);
            Put(samples, sampleBytes, MemoryMarshal.AsBytes(row)[places[i]..]);
        }
        if (isGrey) foreach (ref uint pixel in row) pixel |= (pixel & 255) * 0x010100;
    }

    // of a 16-bit sample, only the high byte
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Put(ReadOnlySpan<byte> samples, int sampleBytes, Span<byte> to)
    {
        for (int from = 0, at = 0; from < samples.Length; from += sampleBytes, at += 4) to[at] = samples[from];
    }

    /// <summary>Most programs lay the merged picture on white. Then no pixel is darker than its alpha lets it be, but for rounding.</summary>
    bool LooksMixedWithWhite()
    {
        const int Darkest = 253;

        var row = new uint[Width];
        for (int y = 0; y < Height; y++)
        {
            ReadStored(row);
            foreach (uint pixel in row)
            {
                int least = Darkest - (int)(pixel >> 24);
                if (least > 0 && ((pixel >> 16 & 255) < least || (pixel >> 8 & 255) < least || (pixel & 255) < least)) return false;
            }
        }
        return true;
    }

    static void TakeWhiteOut(Span<uint> row)
    {
        for (var rest = MemoryMarshal.AsBytes(row); !rest.IsEmpty; rest = rest[4..])
        {
            int alpha = rest[3];
            if (alpha is 0 or 255) continue;

            foreach (ref byte channel in rest[..3]) channel = (byte)((Math.Max(0, channel - (255 - alpha)) * 255 + alpha / 2) / alpha);
        }
    }

    public override void Dispose() => file.Dispose();
}

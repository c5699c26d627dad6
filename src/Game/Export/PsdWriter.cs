using System.Buffers.Binary;
using System.Text;

namespace Plumiver.Game;

/// <summary>Writes a PSD document of 8 bits a channel: a raster layer for each part, and the merged picture. Nothing is compressed.</summary>
sealed class PsdWriter
{
    const int RgbMode = 3, Depth = 8, Opaque = 255, LongestName = 250;

    /// <summary>Red, green, blue and transparency: their numbers in the file, and where they lie in a pixel.</summary>
    static readonly (short Id, int Shift)[] Channels = [(0, 16), (1, 8), (2, 0), (-1, 24)];

    readonly byte[] file;
    int length;

    // the pixels, and room to spare for the headers and the longest names
    PsdWriter(LayerBundle bundle) =>
        file = new byte[64 + 4 * bundle.Merged.Px.Length + bundle.Layers.Sum(layer => 1024 + 4 * layer.Bitmap.Px.Length)];

    public static ByteArray Write(LayerBundle bundle)
    {
        var writer = new PsdWriter(bundle);
        writer.Document(bundle);
        return new(writer.file) { length = writer.length, position = 0 };
    }

    /// <summary>One byte of each pixel.</summary>
    public static void Plane(ReadOnlySpan<uint> pixels, int shift, Span<byte> plane)
    {
        for (int i = 0; i < pixels.Length; i++) plane[i] = (byte)(pixels[i] >> shift);
    }

    void Document(LayerBundle bundle)
    {
        Bytes("8BPS"u8);
        I16(1);
        Next(6);
        I16(Channels.Length);
        I32(bundle.Height);
        I32(bundle.Width);
        I16(Depth);
        I16(RgbMode);
        I32(0);   // no palette
        I32(0);   // no resources

        Measured(() =>
        {
            Measured(() => Layers(bundle.Layers));
            I32(0);   // no mask over all layers
        });

        I16((int)PsdCompression.Raw);
        foreach (var (_, shift) in Channels) Plane(bundle.Merged, shift);
    }

    // every piece has an even length, so the whole needs no padding
    void Layers(IReadOnlyList<Layer> layers)
    {
        // below zero, the count tells readers that the merged picture's fourth channel is its transparency
        I16(-layers.Count);
        foreach (var layer in layers) Record(layer);
        foreach (var layer in layers)
            foreach (var (_, shift) in Channels)
            {
                I16((int)PsdCompression.Raw);
                Plane(layer.Bitmap, shift);
            }
    }

    void Record(Layer layer)
    {
        var (name, bitmap, left, top) = layer;
        foreach (int edge in (ReadOnlySpan<int>)[top, left, top + bitmap.H, left + bitmap.W]) I32(edge);
        I16(Channels.Length);
        foreach (var (id, _) in Channels)
        {
            I16(id);
            I32(2 + bitmap.Px.Length);
        }
        Bytes("8BIMnorm"u8);
        Bytes([Opaque, 0, 0, 0]);   // not clipped, no flags
        Measured(() => Names(name[..Math.Min(name.Length, LongestName)]));
    }

    /// <summary>A layer's name twice: in at most 255 bytes for old readers, and in Unicode.</summary>
    void Names(string name)
    {
        I32(0);   // no mask
        I32(0);   // no blending ranges

        Span<byte> brief = stackalloc byte[byte.MaxValue];
        System.Text.Unicode.Utf8.FromUtf16(name, brief, out _, out int count);
        Bytes([(byte)count, .. brief[..count]]);
        Next(-(1 + count) & 3);

        Bytes("8BIMluni"u8);
        Measured(() =>
        {
            I32(name.Length);
            Bytes(Encoding.BigEndianUnicode.GetBytes(name));
        });
    }

    /// <summary>Writes a section behind its own length.</summary>
    void Measured(Action section)
    {
        int start = length;
        I32(0);
        section();
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(start), length - start - 4);
    }

    void Plane(BitmapData bitmap, int shift) => Plane(bitmap.Px, shift, Next(bitmap.Px.Length));
    void I16(int value) => BinaryPrimitives.WriteInt16BigEndian(Next(2), (short)value);
    void I32(int value) => BinaryPrimitives.WriteInt32BigEndian(Next(4), value);
    void Bytes(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Next(bytes.Length));

    /// <summary>The next bytes of the file, which are zeros so far.</summary>
    Span<byte> Next(int count)
    {
        length += count;
        return file.AsSpan(length - count, count);
    }
}

using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Plumiver.Game;

enum PsdCompression { Raw, Rle, Zip, ZipWithPrediction }

/// <summary>
/// Unpacks the merged picture of a PSD, which stands channel after channel. Each row goes straight into the pixels,
/// so that memory depends on the size of the picture and not on its depth or its channels.
/// </summary>
/// <param name="places">For the channels that are wanted, their byte within a pixel.</param>
sealed class PsdPlanes(int width, int height, int channels, int sampleBytes, int[] places)
{
    /// <summary>The most bytes that one packed byte can stand for: a few bytes must not reserve gigabytes.</summary>
    const int RleGrowth = 64, ZipGrowth = 1032;

    const string WrongZipSize = "Неверный размер ZIP PSD", ShortRow = "Неполная строка PSD";

    readonly int rowBytes = width * sampleBytes;
    readonly long rows = (long)channels * height;

    long TotalBytes => rows * rowBytes;

    public uint[] Read(ReadOnlySpan<byte> data) => (PsdCompression)BinaryPrimitives.ReadUInt16BigEndian(data) switch
    {
        PsdCompression.Raw => ReadRaw(data[2..]),
        PsdCompression.Rle => ReadRle(new(data[2..])),
        PsdCompression.Zip => ReadZip(data[2..], predicted: false),
        PsdCompression.ZipWithPrediction => ReadZip(data[2..], predicted: true),
        _ => throw Throw.Error("Сжатие PSD не поддерживается"),
    };

    uint[] ReadRaw(ReadOnlySpan<byte> data)
    {
        if (data.Length < TotalBytes) throw Throw.Error("PSD без сведённого изображения");

        var pixels = new uint[width * height];
        for (int i = 0; i < rows; i++) Put(data.Slice(i * rowBytes, rowBytes), i, pixels);
        return pixels;
    }

    uint[] ReadRle(BigEndianReader reader)
    {
        var counts = new BigEndianReader(reader.Take((int)Math.Min(2 * rows, int.MaxValue)));

        // a file that is too short fails in one of its rows, which tells how; it needs no pixels for that
        var pixels = (long)reader.Rest.Length * RleGrowth >= TotalBytes ? new uint[width * height] : null;
        var row = new byte[Math.Min(rowBytes, (long)reader.Rest.Length * RleGrowth)];
        for (int i = 0; i < rows; i++)
        {
            int count = counts.U16();
            if (count > reader.Rest.Length) throw Throw.Error("Повреждённый RLE PSD");
            if (Unpack(ref reader, count, row) < rowBytes) throw Throw.Error(ShortRow);
            if (pixels != null) Put(row, i, pixels);
        }
        return pixels ?? throw Throw.Error(ShortRow);
    }

    /// <summary>Unpacks runs and copies, and answers how many bytes they made. A packet that has begun is read to its end.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static int Unpack(ref BigEndianReader reader, int count, Span<byte> row)
    {
        int filled = 0;
        for (int end = reader.Rest.Length - count; reader.Rest.Length > end;)
        {
            int header = (sbyte)reader.U8(), length = Math.Abs(header) + 1;
            if (header == sbyte.MinValue) continue;

            var bytes = reader.Take(header < 0 ? 1 : length);
            if (length > row.Length - filled) throw Throw.Error("Некорректная строка PSD");

            if (header < 0) row.Slice(filled, length).Fill(bytes[0]);
            else bytes.CopyTo(row[filled..]);
            filled += length;
        }
        return filled;
    }

    uint[] ReadZip(ReadOnlySpan<byte> data, bool predicted)
    {
        if ((long)data.Length * ZipGrowth < TotalBytes) throw Throw.Error(WrongZipSize);

        var pixels = new uint[width * height];
        var row = new byte[rowBytes];
        using var zip = new ZLibStream(new MemoryStream(data.ToArray()), CompressionMode.Decompress);
        try
        {
            for (long i = 0; i < rows; i++)
            {
                if (zip.ReadAtLeast(row, row.Length, throwOnEndOfStream: false) < row.Length) throw Throw.Error(WrongZipSize);
                if (predicted) AddUp(row);
                Put(row, i, pixels);
            }
            return zip.ReadByte() < 0 ? pixels : throw Throw.Error(WrongZipSize);
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException)
        {
            throw Throw.Error("Повреждённый PSD");
        }
    }

    // each sample was stored as its difference from the one before
    void AddUp(Span<byte> row)
    {
        int sum = 0;
        if (sampleBytes == 1)
        {
            foreach (ref byte sample in row) sample = (byte)(sum += sample);
            return;
        }
        for (; !row.IsEmpty; row = row[2..])
            BinaryPrimitives.WriteUInt16BigEndian(row, (ushort)(sum += BinaryPrimitives.ReadUInt16BigEndian(row)));
    }

    // of a 16-bit sample, only the high byte
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Put(ReadOnlySpan<byte> row, long index, uint[] pixels)
    {
        var (channel, y) = Math.DivRem(index, height);
        if (channel >= places.Length) return;

        var to = MemoryMarshal.AsBytes(pixels.AsSpan((int)y * width, width));
        for (int from = 0, at = places[channel], step = sampleBytes; from < row.Length; from += step, at += 4) to[at] = row[from];
    }
}

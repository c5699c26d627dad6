using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;

namespace Plumiver.Game;

enum PsdCompression { Raw, Rle, Zip, ZipWithPrediction }

/// <summary>The size of a PSD's merged picture, which stands channel after channel.</summary>
readonly record struct PsdLayout(int Width, int Height, int Channels, int SampleBytes)
{
    public int RowBytes => Width * SampleBytes;
    public long PlaneBytes => (long)Height * RowBytes;
    public long TotalBytes => Channels * PlaneBytes;
}

/// <summary>
/// Unpacks one channel of a PSD, row by row. Each has its own place in the file: so the rows of a pixel's channels come together, and no
/// channel needs to be in memory.
/// </summary>
abstract class PsdPlane
{
    /// <summary>The most bytes that one packed byte can stand for: a few bytes must not reserve gigabytes.</summary>
    const int RleGrowth = 64, ZipGrowth = 1032;

    const string WrongZipSize = "Неверный размер ZIP PSD", ShortRow = "Неполная строка PSD", Damaged = "Повреждённый RLE PSD";

    /// <param name="file">Stands before the picture's compression.</param>
    /// <param name="wanted">How many channels are, from the first on.</param>
    public static PsdPlane[] Open(Stream file, PsdLayout layout, int wanted)
    {
        Span<byte> type = stackalloc byte[2];
        file.ReadExactly(type);
        long start = file.Position, length = file.Length - start;
        var channels = Enumerable.Range(0, Math.Min(wanted, layout.Channels));
        switch ((PsdCompression)BinaryPrimitives.ReadUInt16BigEndian(type))
        {
            case PsdCompression.Raw:
                if (length < layout.TotalBytes) throw Throw.Error("PSD без сведённого изображения");
                return [.. channels.Select(channel => new Raw(new(file, start + channel * layout.PlaneBytes)))];
            case PsdCompression.Rle:
                long data = start + 2L * layout.Channels * layout.Height;
                if (data > file.Length) throw Throw.IOError("Error #2030: End of file was encountered.");
                if ((file.Length - data) * RleGrowth < layout.TotalBytes) throw Throw.Error(ShortRow);
                return Rle.Open(file, layout, start, data, channels.Count());
            case var zip and (PsdCompression.Zip or PsdCompression.ZipWithPrediction):
                if (length * ZipGrowth < layout.TotalBytes) throw Throw.Error(WrongZipSize);
                return [.. channels.Select(channel => new Zip(new(file, start), layout, channel, zip == PsdCompression.ZipWithPrediction))];
            default:
                throw Throw.Error("Сжатие PSD не поддерживается");
        }
    }

    public abstract void Read(Span<byte> row);

    sealed class Raw(FileCursor data) : PsdPlane
    {
        public override void Read(Span<byte> row) => data.ReadExactly(row);
    }

    /// <summary>Runs and copies; a table tells how many bytes each row takes.</summary>
    sealed class Rle(FileCursor counts, FileCursor data) : PsdPlane
    {
        readonly byte[] count = new byte[2];
        byte[] packed = [];

        public static PsdPlane[] Open(Stream file, PsdLayout layout, long countsAt, long dataAt, int channels)
        {
            var planes = new PsdPlane[channels];
            var skipped = new FileCursor(file, countsAt);
            Span<byte> count = stackalloc byte[2];
            for (int i = 0; i < channels; i++)
            {
                planes[i] = new Rle(new(file, countsAt + 2L * i * layout.Height), new(file, dataAt));
                for (int y = 0; y < layout.Height && i < channels - 1; y++)
                {
                    skipped.ReadExactly(count);
                    dataAt += BinaryPrimitives.ReadUInt16BigEndian(count);
                }
            }
            return planes;
        }

        public override void Read(Span<byte> row)
        {
            counts.ReadExactly(count);
            int length = BinaryPrimitives.ReadUInt16BigEndian(count);
            if (packed.Length < length) packed = new byte[length];
            if (data.ReadAtLeast(packed.AsSpan(0, length), length, throwOnEndOfStream: false) < length) throw Throw.Error(Damaged);
            if (Unpack(packed.AsSpan(0, length), row) < row.Length) throw Throw.Error(ShortRow);
        }

        /// <summary>Answers how many bytes the packets made.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        static int Unpack(ReadOnlySpan<byte> packed, Span<byte> row)
        {
            int filled = 0;
            while (!packed.IsEmpty)
            {
                int header = (sbyte)packed[0], length = Math.Abs(header) + 1;
                packed = packed[1..];
                if (header == sbyte.MinValue) continue;

                int taken = header < 0 ? 1 : length;
                if (taken > packed.Length) throw Throw.Error(Damaged);
                if (length > row.Length - filled) throw Throw.Error("Некорректная строка PSD");

                if (header < 0) row.Slice(filled, length).Fill(packed[0]);
                else packed[..length].CopyTo(row[filled..]);
                filled += length;
                packed = packed[taken..];
            }
            return filled;
        }
    }

    /// <summary>All channels are one stream, so each unpacks those before it too; such files are rare.</summary>
    sealed class Zip : PsdPlane
    {
        readonly ZLibStream data;
        readonly int sampleBytes;
        readonly bool isPredicted, isLast;
        long left;

        public Zip(FileCursor packed, PsdLayout layout, int channel, bool isPredicted)
        {
            (this.isPredicted, sampleBytes, isLast, left) = (isPredicted, layout.SampleBytes, channel == layout.Channels - 1, layout.PlaneBytes);
            data = new(packed, CompressionMode.Decompress);

            var skipped = new byte[Math.Min(layout.RowBytes, 1 << 16)];
            for (long before = channel * layout.PlaneBytes; before > 0;)
            {
                int length = (int)Math.Min(before, skipped.Length);
                if (Unpack(skipped.AsSpan(0, length)) < length) throw Throw.Error(WrongZipSize);
                before -= length;
            }
        }

        public override void Read(Span<byte> row)
        {
            left -= row.Length;
            bool isWhole = Unpack(row) == row.Length && (left > 0 || !isLast || Unpack(stackalloc byte[1]) == 0);
            if (!isWhole) throw Throw.Error(WrongZipSize);
            if (isPredicted) AddUp(row);
        }

        /// <summary>Answers how many bytes there were.</summary>
        int Unpack(Span<byte> bytes)
        {
            try
            {
                return data.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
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
    }
}

/// <summary>A place in a file, to read on from: several share the file, each with its own.</summary>
sealed class FileCursor(Stream file, long at) : ForwardStream
{
    const int LargestBuffer = 1 << 16;

    readonly byte[] buffer = new byte[Math.Clamp(file.Length - at, 0, LargestBuffer)];
    int next, filled;

    public override int Read(Span<byte> bytes)
    {
        if (next == filled)
        {
            file.Position = at;
            (next, filled) = (0, file.Read(buffer));
            at += filled;
        }
        int length = Math.Min(bytes.Length, filled - next);
        buffer.AsSpan(next, length).CopyTo(bytes);
        next += length;
        return length;
    }
}

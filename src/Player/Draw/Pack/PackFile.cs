using System.Buffers.Binary;
using Microsoft.Win32.SafeHandles;

namespace Plumiver.Player;

/// <summary>
/// The file of a picture pack ("shapes.pak"). Pictures are read by position through one shared handle,
/// so any thread may ask and none has to open anything.
/// </summary>
sealed class PackFile : IDisposable
{
    internal const int HeaderSize = 16, Version = 1;
    const int EntrySize = 24;

    internal static ReadOnlySpan<byte> Magic => "PVPK"u8;

    readonly record struct Entry(long Offset, int Length);

    readonly SafeFileHandle file;
    readonly Dictionary<int, Entry> index = [];

    public PackFile(string path)
    {
        file = Disk.OpenHandle(path, options: FileOptions.RandomAccess);
        try
        {
            Length = RandomAccess.GetLength(file);
            ReadIndex();
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public long Length { get; }

    void ReadIndex()
    {
        Span<byte> header = stackalloc byte[HeaderSize];
        if (Fill(0, header) < HeaderSize || !header.StartsWith(Magic) || BinaryPrimitives.ReadInt32LittleEndian(header[4..]) != Version)
            throw new InvalidDataException("Unknown pack file");

        long at = BinaryPrimitives.ReadInt64LittleEndian(header[8..]);
        Span<byte> number = stackalloc byte[4];
        int count = at >= HeaderSize && at <= Length - 4 && Fill(at, number) == 4 ? BinaryPrimitives.ReadInt32LittleEndian(number) : -1;
        if (count < 0 || count > (Length - at - 4) / EntrySize)
            throw new InvalidDataException($"The pack file has no index at {at}");

        var entries = new byte[count * EntrySize];
        Fill(at + 4, entries);
        for (var entry = entries.AsSpan(); entry.Length > 0; entry = entry[EntrySize..])
        {
            long offset = BinaryPrimitives.ReadInt64LittleEndian(entry[4..]);
            int length = BinaryPrimitives.ReadInt32LittleEndian(entry[12..]);
            if (offset < 0 || length < 0 || offset > Length - length) continue;   // a picture outside the file counts as missing

            index[BinaryPrimitives.ReadInt32LittleEndian(entry)] = new(offset, length);
        }
    }

    public bool Has(int art) => index.ContainsKey(art);

    public int LengthOf(int art) => index[art].Length;

    /// <summary>Reads the picture's file into a buffer of at least its length.</summary>
    public void Read(int art, Span<byte> into)
    {
        var entry = index[art];
        int read = Fill(entry.Offset, into[..entry.Length]);
        if (read < entry.Length) throw new EndOfStreamException($"Art {art}: {read} of {entry.Length} bytes");
    }

    /// <summary>Reads as much as there is, and answers how much that was.</summary>
    public int Fill(long offset, Span<byte> into)
    {
        int done = 0;
        while (done < into.Length)
        {
            int read = RandomAccess.Read(file, into[done..], offset + done);
            if (read == 0) break;
            done += read;
        }
        return done;
    }

    public void Dispose() => file.Dispose();
}

using System.Buffers.Binary;
using System.Text;

namespace Plumiver.Player;

/// <summary>
/// Reads the game's data files, little-endian. Whatever doesn't fit into the bytes that are left fails
/// with <see cref="InvalidDataException"/>, before any memory is taken for it.
/// </summary>
ref struct ContentReader(ReadOnlySpan<byte> file)
{
    ReadOnlySpan<byte> rest = file;

    public readonly int Left => rest.Length;

    public bool Bool() => Take(1)[0] != 0;
    public short I16() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));
    public ushort U16() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));
    public int I32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public float F32() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    /// <summary>A count of things that take at least so many bytes each.</summary>
    public int Count(int size) => Fits(I32(), size);

    public readonly int Fits(int count, int size) =>
        count >= 0 && count <= rest.Length / size ? count : throw Damaged($"{count} items in {rest.Length} bytes");

    public string Text()
    {
        int length = 0;
        for (int shift = 0; ; shift += 7)
        {
            if (shift > 28) throw Damaged("a text's length");
            byte part = Take(1)[0];
            length |= (part & 127) << shift;
            if (part < 128) break;
        }
        return Encoding.UTF8.GetString(Take(length));
    }

    public ReadOnlySpan<byte> Take(int count)
    {
        if ((uint)count > rest.Length) throw Damaged($"{count} bytes wanted, {rest.Length} left");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }

    public static InvalidDataException Damaged(string what) => new($"Damaged game data: {what}");
}

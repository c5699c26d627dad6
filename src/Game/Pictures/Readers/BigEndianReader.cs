using System.Buffers.Binary;

namespace Plumiver.Game;

/// <summary>Reads a file's numbers, high byte first. Past the end it raises what a byte array would.</summary>
ref struct BigEndianReader(ReadOnlySpan<byte> data)
{
    public ReadOnlySpan<byte> Rest { get; private set; } = data;

    public ushort U16() => BinaryPrimitives.ReadUInt16BigEndian(Take(2));
    public int I32() => BinaryPrimitives.ReadInt32BigEndian(Take(4));

    public ReadOnlySpan<byte> Take(int count)
    {
        if ((uint)count > Rest.Length) throw Throw.IOError("Error #2030: End of file was encountered.");

        var taken = Rest[..count];
        Rest = Rest[count..];
        return taken;
    }
}

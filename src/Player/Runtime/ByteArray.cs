using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;

namespace Plumiver.Player;

/// <summary>Bytes that grow, with a place where the next read or write happens.</summary>
[Script]
public partial class ByteArray : AsObject
{
    // bytes past the length are no content and stay zero, so that growing uncovers zeros
    byte[] d;
    int len;

    public int position;

    /// <summary>"littleEndian" turns the order of bytes round; any other text is the big order.</summary>
    public string? endian = "bigEndian";
    public uint objectEncoding = 3;

    public ByteArray() => d = new byte[32];

    /// <summary>Takes the bytes as its own, without a copy.</summary>
    public ByteArray(byte[] bytes)
    {
        d = bytes;
        len = bytes.Length;
    }

    /// <summary>The content, valid until something is written.</summary>
    [Hidden] public Span<byte> Content => d.AsSpan(0, len);
    public byte[] ToBytes() => Content.ToArray();

    public int length
    {
        get => len;
        set
        {
            if (value < 0) throw Throw.OutOfBounds();
            Reserve(value);
            if (value < len) d.AsSpan(value, len - value).Clear();
            len = value;
            position = Math.Min(position, value);
        }
    }

    public int bytesAvailable => len - position;

    public override Value GetIndex(Value key)
    {
        int i = key.Int;
        return (uint)i < (uint)len ? (int)d[i] : default(Value);
    }

    public override void SetIndex(Value key, Value value) => Room(key.Int, 1)[0] = (byte)value.Int;

    void Reserve(long size)
    {
        if (size > Array.MaxLength) throw Throw.OutOfBounds();
        if (size > d.Length) Array.Resize(ref d, (int)Math.Min(Array.MaxLength, Math.Max(size, 2L * d.Length)));
    }

    /// <summary>Makes a place for bytes at <paramref name="at"/>; the length follows.</summary>
    Span<byte> Room(int at, int count)
    {
        if (at < 0) throw Throw.OutOfBounds();
        Reserve((long)at + count);
        len = Math.Max(len, at + count);
        return d.AsSpan(at, count);
    }

    Span<byte> Put(int count)
    {
        var room = Room(position, count);
        position += count;
        return room;
    }

    ReadOnlySpan<byte> Take(int count)
    {
        if (position < 0) throw Throw.OutOfBounds();
        if (count == 0) return default;
        if (count > len - position) throw Throw.IOError("Error #2030: End of file was encountered.");
        position += count;
        return d.AsSpan(position - count, count);
    }

    bool Little => endian == "littleEndian";

    void Write<T>(T value) where T : IBinaryInteger<T>
    {
        var bytes = Put(Unsafe.SizeOf<T>());
        if (Little) value.WriteLittleEndian(bytes);
        else value.WriteBigEndian(bytes);
    }

    T Read<T>() where T : IBinaryInteger<T>, IMinMaxValue<T>
    {
        var bytes = Take(Unsafe.SizeOf<T>());
        bool unsigned = T.IsZero(T.MinValue);
        return Little ? T.ReadLittleEndian(bytes, unsigned) : T.ReadBigEndian(bytes, unsigned);
    }

    public void writeByte(int value) => Write((byte)value);
    public void writeBoolean(bool value) => Write((byte)(value ? 1 : 0));
    public void writeShort(int value) => Write((short)value);
    public void writeInt(int value) => Write(value);
    public void writeUnsignedInt(uint value) => Write(value);
    public void writeFloat(double value = 0) => Write(BitConverter.SingleToUInt32Bits((float)value));
    public void writeDouble(double value = 0) => Write(BitConverter.DoubleToUInt64Bits(value));
    public void writeUTFBytes(string? text) => WriteAll(Encoding.UTF8.GetBytes(text ?? ""));
    public void writeObject(Value value) => WriteAll(Amf3.Encode(value));
    public void WriteAll(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Put(bytes.Length));

    /// <summary>A text after its length in bytes, for which there are only two.</summary>
    public void writeUTF(string? text)
    {
        int count = Encoding.UTF8.GetByteCount(text ?? "");
        if (count > ushort.MaxValue) throw Throw.OutOfBounds();
        writeShort(count);
        writeUTFBytes(text);
    }

    /// <param name="length">0 stands for all that follow the offset.</param>
    public void writeBytes(ByteArray source, uint offset = 0, uint length = 0)
    {
        int count = source.Part(offset, length).Length;
        var room = Put(count);    // may move the bytes, when the source is this array
        source.Part(offset, (uint)count)[..count].CopyTo(room);
    }

    /// <summary>Some of the content; a length of 0 stands for all that follow the offset.</summary>
    [Hidden]
    public ReadOnlySpan<byte> Part(uint offset, uint length)
    {
        if (length == 0 && offset <= len) length = (uint)len - offset;
        return (long)offset + length <= len ? d.AsSpan((int)offset, (int)length) : throw Throw.OutOfBounds();
    }

    public int readByte() => Read<sbyte>();
    public uint readUnsignedByte() => Read<byte>();
    public bool readBoolean() => Read<byte>() != 0;
    public int readShort() => Read<short>();
    public uint readUnsignedShort() => Read<ushort>();
    public int readInt() => Read<int>();
    public uint readUnsignedInt() => Read<uint>();
    public double readFloat() => BitConverter.UInt32BitsToSingle(Read<uint>());
    public double readDouble() => BitConverter.UInt64BitsToDouble(Read<ulong>());
    public string readUTF() => readUTFBytes(readUnsignedShort());

    /// <summary>Reads what there is when fewer bytes are left.</summary>
    public string readUTFBytes(uint length) => Encoding.UTF8.GetString(Take((int)Math.Min(length, Math.Max(0, len - position))));

    /// <param name="offset">Where they go in <paramref name="target"/>.</param>
    /// <param name="length">0 stands for all that are left.</param>
    public void readBytes(ByteArray target, uint offset = 0, uint length = 0)
    {
        var bytes = Take(length == 0 ? Math.Max(0, bytesAvailable) : (int)Math.Min(length, int.MaxValue));
        if (offset > int.MaxValue) throw Throw.OutOfBounds();
        if (bytes.Length > 0) bytes.CopyTo(target.Room((int)offset, bytes.Length));
    }

    public Value readObject() => Amf3.Decode(Content, ref position);

    public void clear() => length = position = 0;

    public override string toString() => Encoding.UTF8.GetString(Content);
}

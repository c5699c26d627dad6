namespace Plumiver.Player;

/// <summary>
/// Script values as bytes, in version 3 of the Action Message Format. No class names are written:
/// every object reads back as a plain one.
/// </summary>
public static partial class Amf3
{
    enum Marker : byte { Undefined, Null, False, True, Int, Double, Text, XmlDocument, Date, Array, Object, Xml, Bytes }

    public static byte[] Encode(Value value)
    {
        var writer = new Writer();
        writer.Value(value);
        return writer.Written.ToArray();
    }

    /// <summary>A copy that shares nothing with the value. What the value holds twice, the copy does too: it never grows beyond that.</summary>
    public static Value Copy(Value value)
    {
        int position = 0;
        return Decode(Encode(value), ref position);
    }

    /// <summary>Reads one value and leaves the position behind it.</summary>
    public static Value Decode(ReadOnlySpan<byte> bytes, ref int position)
    {
        if ((uint)position > (uint)bytes.Length) throw Throw.OutOfBounds();
        var reader = new Reader(bytes) { At = position };
        var value = reader.Value();
        position = reader.At;
        return value;
    }

    static InvalidDataException TooDeep() => new("The value is nested too deeply.");
}

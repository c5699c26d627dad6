using System.Buffers.Binary;
using System.Text;

namespace Plumiver.Player;

partial class Amf3
{
    const int MaxFileSize = 64 << 20, HeaderSize = 18, SizeEnd = 6, FormSize = 4;

    static ReadOnlySpan<byte> Signature => "TCSO"u8;

    /// <summary>A whole save file: a header with the object's name, then its members.</summary>
    public static byte[] SerializeSol(string name, AsPlain data)
    {
        var writer = World.Current.SaveEncoder;
        writer.Clear();
        writer.Raw([0x00, 0xBF, 0, 0, 0, 0, .. Signature, 0x00, 0x04, 0, 0, 0, 0, 0, 0]);
        writer.Raw(Encoding.UTF8.GetBytes(name));
        BinaryPrimitives.WriteUInt16BigEndian(writer.Written[(HeaderSize - 2)..], checked((ushort)(writer.Written.Length - HeaderSize)));
        writer.Raw([0, 0, 0, 3]);

        foreach (var (member, value, taken) in data.Rows)
        {
            if (!taken || value.IsUndefined || value.Is<AsFunc>(out _)) continue;
            writer.Text(member);
            writer.Value(value);
            writer.Byte(0);
        }

        // the old file is worth more than one that can't be read again
        if (writer.Written.Length > MaxFileSize) throw new InvalidDataException("Invalid save length.");
        SetLength(writer.Written);
        return writer.Written.ToArray();
    }

    /// <summary>Has the header tell how long the file is.</summary>
    internal static void SetLength(Span<byte> file) => BinaryPrimitives.WriteInt32BigEndian(file[2..], file.Length - SizeEnd);

    /// <param name="whole">Refuses a file that reads well but isn't as it was written: cut between two members, or with a bit flipped.</param>
    public static AsPlain ReadSol(string path, bool whole = false) => ReadSol(ReadFile(path), whole);

    public static AsPlain ReadSol(ReadOnlySpan<byte> file, bool whole = false)
    {
        if (file.Length < HeaderSize + FormSize) throw new InvalidDataException("Invalid save length.");
        if (!HasHeader(file)) throw new InvalidDataException("Invalid SOL header.");
        int body = HeaderSize + BinaryPrimitives.ReadUInt16BigEndian(file[(HeaderSize - 2)..]) + FormSize;
        if (file.Length < body) throw new InvalidDataException("Truncated SOL header.");
        if (file[body - 1] != 3) throw new InvalidDataException("Only AMF3 saves are supported");

        var data = new AsPlain();
        var names = new HashSet<string>(StringComparer.Ordinal);
        var reader = new Reader(file) { At = body };
        while (reader.Left > 0)
        {
            // zeros, which a crash can leave at the end of a file, read as the first name over and over
            string name = reader.Text();
            if (!names.Add(name)) throw new InvalidDataException($"The save holds \"{name}\" twice.");
            var value = reader.Value();
            if (!value.IsUndefined) data.SetMember(name, value);
            if (reader.Left == 0 || reader.Byte() != 0) throw new InvalidDataException("Truncated SOL value.");
        }
        if (whole && !LooksLikeSol(file)) throw new ImperfectSaveException();
        return data;
    }

    static bool HasHeader(ReadOnlySpan<byte> file) => file.StartsWith((ReadOnlySpan<byte>)[0x00, 0xBF]) && file[SizeEnd..].StartsWith(Signature);

    /// <summary>Whether the bytes are a save file with nothing cut off, and, if it is sealed, with nothing changed.</summary>
    public static bool LooksLikeSol(ReadOnlySpan<byte> file) => file.Length >= HeaderSize + FormSize && HasHeader(file)
        && BinaryPrimitives.ReadInt32BigEndian(file[2..]) == file.Length - SizeEnd && SaveSeal.Holds(file);

    public static bool FileLooksLikeSol(string path)
    {
        try
        {
            return LooksLikeSol(ReadFile(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return false;
        }
    }
}

/// <summary>A save whose members read well, but which is not as long as its header says, or not what its seal was put on.</summary>
sealed class ImperfectSaveException() : Exception("The save is not as it was written.");

partial class World
{
    /// <summary>Kept between saves: its tables are large, and finding room for them costs as much as filling them.</summary>
    internal readonly Amf3.Writer SaveEncoder = new();
}

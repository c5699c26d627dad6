using System.Globalization;
using System.IO.Hashing;
using System.Text;

namespace Plumiver.Player;

/// <summary>
/// The last member of a save file. It tells whether the bytes before it are still those that were written, and which files were
/// written in the same moment.
/// </summary>
/// <remarks>
/// The name says it all, as "saved:", the generation, ":03:" and a checksum, and the value is undefined. So other readers find an
/// ordinary member that means nothing, and a program that changes the save leaves it out when it writes.
/// </remarks>
/// <param name="Generation">32 digits that all files of one write share: its number, then digits by chance.</param>
/// <param name="Files">How many these are. Only older versions of the game still count them.</param>
readonly record struct SaveSeal(string Generation, int Files)
{
    const string Mark = "saved:";
    const int GenerationDigits = 32, NumberDigits = 12, FilesDigits = 2, ChecksumDigits = 8;
    const int NameLength = 6 + GenerationDigits + 1 + FilesDigits + 1 + ChecksumDigits;

    // a short text begins with one byte for its length; behind it, the undefined value and the member's end are a zero each
    const int Size = 1 + NameLength + 2, TextHead = NameLength << 1 | 1;

    /// <summary>
    /// The generation of the next write. Numbers rise, whatever the clock does, so that the newest of several that were cut short can be
    /// told; but they follow the clock where they can, and tell when a save was written.
    /// </summary>
    public static string NewGeneration(long after)
    {
        long number = Math.Max(after + 1, DateTimeOffset.UtcNow.ToUnixTimeMilliseconds());
        return $"{number:x12}0{Guid.NewGuid().ToString("N")[(NumberDigits + 1)..]}";
    }

    /// <summary>0 for a generation without a number: older versions wrote a GUID, which always has a 4 where a 0 follows the number.</summary>
    public static long NumberOf(string? generation) =>
        generation?[NumberDigits] == '0' && long.TryParse(generation.AsSpan(0, NumberDigits), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out long number)
            ? number : 0;

    /// <summary>The save with this seal at its end.</summary>
    public byte[] Put(ReadOnlySpan<byte> save)
    {
        byte[] file = [.. save, TextHead, .. Encoding.ASCII.GetBytes($"{Mark}{Generation}:{Files:x2}:"), .. new byte[ChecksumDigits + 2]];
        Amf3.SetLength(file);
        Encoding.ASCII.GetBytes(Checksum(file)).CopyTo(file, file.Length - 2 - ChecksumDigits);
        return file;
    }

    /// <summary>The save as it was before it got its seal.</summary>
    public static byte[] TakeOff(ReadOnlySpan<byte> file)
    {
        byte[] save = [.. IsSealed(file) ? file[..^Size] : file];
        Amf3.SetLength(save);
        return save;
    }

    /// <summary>Null for a file that has none, as older saves, or that isn't as it was written.</summary>
    public static SaveSeal? Of(ReadOnlySpan<byte> file)
    {
        if (!IsSealed(file) || !Holds(file)) return null;
        string name = Encoding.ASCII.GetString(file[^(Size - 1)..^2]);
        return new(name.Substring(Mark.Length, GenerationDigits),
            int.Parse(name.AsSpan(Mark.Length + GenerationDigits + 1, FilesDigits), NumberStyles.HexNumber, CultureInfo.InvariantCulture));
    }

    /// <summary>False when a sealed file holds other bytes than were written.</summary>
    public static bool Holds(ReadOnlySpan<byte> file) =>
        !IsSealed(file) || file[^2..] is [0, 0] && Encoding.ASCII.GetString(file[^(2 + ChecksumDigits)..^2]) == Checksum(file);

    static bool IsSealed(ReadOnlySpan<byte> file) =>
        file.Length > Size && file[^Size] == TextHead && file[^(Size - 1)..].StartsWith("saved:"u8);

    static string Checksum(ReadOnlySpan<byte> file) => Crc32.HashToUInt32(file[..^(2 + ChecksumDigits)]).ToString("x8");
}

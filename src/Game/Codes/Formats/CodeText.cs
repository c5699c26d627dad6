using System.Buffers;
using System.Buffers.Text;
using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>
/// The text around a code's bytes. "PV1-" to "PV3-" go on with a checksum and "-", then come the bytes in base64 for
/// addresses. "PV4-" has no checksum of its own: its bytes are a zlib stream, which ends in one.
/// </summary>
static partial class CodeText
{
    public const int Compact = 4, LongestBody = 32 << 20;

    const int PrefixLength = 4, HeaderLength = 13, Shortest = 20, LongestOldCode = 4_000_000;

    /// <summary>Each place where a code may begin is tried, but a long text full of them must not hold the game up.</summary>
    const int MostBeginnings = 50;

    static readonly SearchValues<char> alphabet = SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/_=-");

    public static string Checksum(ReadOnlySpan<byte> bytes) => $"{Adler32.Of(bytes).Value:x8}";

    public static string Write(int version, ReadOnlySpan<byte> bytes) =>
        (version == Compact ? "PV4-" : $"PV{version}-{Checksum(bytes)}-") + Base64Url.EncodeToString(bytes);

    /// <summary>Reads the first whole code in a text, which may be a message.</summary>
    /// <param name="findPicture">The bytes of the receiver's picture with a fingerprint, or null.</param>
    public static Payload Read(string message, Func<ulong, byte[]?> findPicture)
    {
        string code = Locate(message);
        var (version, bytes) = Open(code);
        return version switch
        {
            Compact => CompactCode.Read(bytes, findPicture),
            3 => JsonCode.Read(bytes),
            _ when code.Length > LongestOldCode => throw Throw.Error("старый код слишком большой"),
            _ => JsonCode.ReadOld(bytes, compressed: version == 2),
        };
    }

    /// <summary>
    /// The code in a message, which may speak of "PV4-codes" first. It ends at the first white space, or a word after it
    /// would become part of it; only if none is whole there has a mail program broken it into lines.
    /// </summary>
    public static string Locate(string message)
    {
        if (Runs(message).FirstOrDefault() is not { } first) return "";
        if (first.Length == message.AsSpan().Trim().Length) return first;

        string joined = WhiteSpace().Replace(message, "");
        return Runs(message).Concat(Runs(joined)).FirstOrDefault(code => Unwrap(code) != null) ?? Runs(joined).First();
    }

    /// <summary>From each place where a code may begin, all that can belong to it.</summary>
    static IEnumerable<string> Runs(string text) => Prefix().Matches(text).Take(MostBeginnings).Select(start =>
    {
        int length = text.AsSpan(start.Index).IndexOfAnyExcept(alphabet);
        return length < 0 ? text[start.Index..] : text.Substring(start.Index, length);
    });

    /// <summary>The bytes of a code that is whole; those of "PV4-" are unpacked.</summary>
    public static (int Version, byte[] Bytes) Open(string code)
    {
        bool compact = code.StartsWith("PV4-", StringComparison.Ordinal);
        if (!compact && !HasHeader(code)) throw Throw.Error("формат кода не распознан");
        return (code[2] - '0', Unwrap(code) ?? throw Refusal.DamagedOrCut);
    }

    static bool HasHeader(string code) => code.Length is >= Shortest and <= HeaderLength + LongestBody && Header().IsMatch(code)
        && code.AsSpan(code.IndexOf('=') is >= 0 and var padding ? padding : code.Length) is "" or "=" or "==";

    static byte[]? Unwrap(string code)
    {
        if (code.StartsWith("PV4-", StringComparison.Ordinal))
            return Decode(code.AsSpan(PrefixLength)) is { } packed ? Zlib.Unpack(packed) : null;

        return HasHeader(code) && Decode(code.AsSpan(HeaderLength)) is { } bytes && code.AsSpan(PrefixLength).StartsWith(Checksum(bytes))
            ? bytes : null;
    }

    /// <summary>Base64 in either alphabet, with or without its padding; null for anything else.</summary>
    public static byte[]? Decode(ReadOnlySpan<char> text)
    {
        if (text.IndexOf('=') is >= 0 and var end) text = text[..end];
        if (text.ContainsAny('+', '/')) text = text.ToString().Replace('+', '-').Replace('/', '_');
        if (text.Length > LongestBody) return null;

        byte[] bytes = new byte[Base64Url.GetMaxDecodedLength(text.Length)];
        return Base64Url.DecodeFromChars(text, bytes, out _, out int written) == OperationStatus.Done && written == bytes.Length ? bytes : null;
    }

    [GeneratedRegex(@"PV[1-4]-(?=[A-Za-z0-9+/_=-])")]
    private static partial Regex Prefix();

    [GeneratedRegex("^PV[123]-[0-9a-f]{8}-[^=]")]
    private static partial Regex Header();

    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpace();
}

/// <summary>The packed parts of a code.</summary>
static class Zlib
{
    public static byte[] Pack(byte[] bytes)
    {
        var stream = new ByteArray(bytes);
        stream.compress();
        return stream.ToBytes();
    }

    /// <summary>Null when the stream is damaged, or holds more than any code does.</summary>
    public static byte[]? Unpack(byte[] packed)
    {
        var stream = new ByteArray(packed);
        try
        {
            stream.uncompress();
            return stream.ToBytes();
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }
}

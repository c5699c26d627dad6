namespace Plumiver.Player;

/// <summary>The checksum of a zlib stream: a sum of its bytes, and a sum of those sums.</summary>
public readonly record struct Adler32(uint Sum, uint Sums, long Length)
{
    const uint Prime = 65521;

    // so many bytes can be added before the sums outgrow 32 bits
    const int Stride = 5552;

    public static readonly Adler32 Empty = new(1, 0, 0);

    public uint Value => Sums << 16 | Sum;

    public static Adler32 Of(ReadOnlySpan<byte> bytes)
    {
        uint sum = 1, sums = 0;
        for (var rest = bytes; rest.Length > 0;)
        {
            var stretch = rest[..Math.Min(Stride, rest.Length)];
            foreach (byte b in stretch) sums += sum += b;
            sum %= Prime;
            sums %= Prime;
            rest = rest[stretch.Length..];
        }
        return new(sum, sums, bytes.Length);
    }

    /// <summary>The checksum of this data with other data behind it.</summary>
    public Adler32 Then(Adler32 next) => new(
        (Sum + next.Sum + Prime - 1) % Prime,
        (uint)((Sums + next.Sums + (Sum + Prime - 1) * (next.Length % Prime)) % Prime),
        Length + next.Length);
}

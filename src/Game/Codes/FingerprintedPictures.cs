namespace Plumiver.Game;

/// <summary>
/// The library's pictures as a code names them, by fingerprint. Each file is read once for that. Codes are unpacked beside the game, so
/// this is a copy of what is known, for any one thread.
/// </summary>
/// <param name="known">By picture, the fingerprints that were found so far.</param>
sealed class FingerprintedPictures(PictureLibrary library, AsPlain known)
{
    readonly (string Id, Func<Stream>? Open)[] pictures = [.. library.Assets.Select(asset => (asset.Id, library.Files.Opener(asset)))];
    readonly Dictionary<string, string> prints = known.MemberKeys().ToDictionary(id => id, id => known[id].ToString());

    public static string PrintOf(ReadOnlySpan<byte> png) => $"{CompactCode.Fingerprint(png):x16}";

    public byte[]? Find(ulong print) => Find($"{print:x16}");

    /// <summary>The PNG of the first picture with that fingerprint, or null.</summary>
    public byte[]? Find(string print)
    {
        foreach (var (id, open) in pictures)
        {
            byte[]? png = null;
            if (!prints.ContainsKey(id) && (png = ContentOf(open)) != null) prints[id] = PrintOf(png);
            if (prints.GetValueOrDefault(id) == print && (png ?? ContentOf(open)) is { } found) return found;
        }
        return null;
    }

    static byte[]? ContentOf(Func<Stream>? open)
    {
        try
        {
            using var file = open?.Invoke();
            if (file == null) return null;

            var content = new byte[file.Length];
            file.ReadExactly(content);
            return content;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Writes down what was found, for the next code.</summary>
    public void Remember()
    {
        foreach (var (id, print) in prints) known[id] = print;
    }
}

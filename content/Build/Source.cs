namespace Plumiver.Content;

/// <summary>The sources that are no code: drawings, fonts, lists. Paths begin in the folder of the project.</summary>
static class Source
{
    public static byte[] Bytes(string path)
    {
        using var stream = typeof(Source).Assembly.GetManifestResourceStream(path) ?? throw new FileNotFoundException($"No source {path}");
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public static string Text(string path) => System.Text.Encoding.UTF8.GetString(Bytes(path));

    public static IEnumerable<string> In(string folder) =>
        typeof(Source).Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);
}

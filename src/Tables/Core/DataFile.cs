namespace Plumiver.Tables;

/// <summary>The lists and tables that travel inside the program, by the names of their files.</summary>
static class DataFile
{
    public static string Text(string name)
    {
        using var reader = new StreamReader(Open(name));
        return reader.ReadToEnd();
    }

    /// <summary>The lines that are neither empty nor comments.</summary>
    public static string[] Lines(string name) => Rows(Text(name));

    public static string[] Rows(string text) =>
        [.. text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Where(line => line[0] != '#')];

    public static byte[] Bytes(string name)
    {
        using var stream = Open(name);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    static Stream Open(string name) =>
        typeof(DataFile).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException($"The game was built without {name}");
}

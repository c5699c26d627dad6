using SkiaSharp;

namespace Plumiver.Engine;

/// <summary>The fonts of the machine. On Linux the graphics library finds none by itself, so their files are looked through here.</summary>
static class SystemFonts
{
    static readonly string[] folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    public static SKTypeface? Find(string family) =>
        SKFontManager.Default.MatchFamily(family)
        ?? Files().Where(file => Path.GetFileNameWithoutExtension(file) == family.Replace(" ", "")).Select(file => SKTypeface.FromFile(file)).FirstOrDefault();

    /// <summary>The upright face of every family, each opened when it is asked for.</summary>
    public static IEnumerable<SKTypeface> All()
    {
        foreach (string family in SKFontManager.Default.FontFamilies)
            if (SKFontManager.Default.MatchFamily(family) is { } face) yield return face;

        // those without serifs go best with the embedded font
        foreach (string file in Files().OrderBy(file => !file.Contains("Sans")).ThenBy(file => file, StringComparer.Ordinal))
        {
            if (SKTypeface.FromFile(file) is not { } face) continue;
            if (face is { FontWeight: (int)SKFontStyleWeight.Normal, FontWidth: (int)SKFontStyleWidth.Normal, FontSlant: SKFontStyleSlant.Upright })
                yield return face;
            else face.Dispose();
        }
    }

    static IEnumerable<string> Files() =>
        !OperatingSystem.IsLinux() ? []
        : folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true }))
            .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc");
}

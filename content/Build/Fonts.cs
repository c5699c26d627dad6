using System.Collections.Concurrent;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The fonts of the game. A family may come in several files, a script each.</summary>
static class Fonts
{
    /// <summary>What the game writes its own texts in. The font may keep its name only unmodified: show the name nowhere.</summary>
    public const string Interface = "Comfortaa Bold";

    /// <summary>The two fonts that players choose from for what they write.</summary>
    public const string First = "Nunito Bold", Second = "Balsamiq Sans Bold";

    public static readonly (string Name, string[] Files)[] All =
    [
        (Interface, ["Fonts/Comfortaa-Bold.ttf"]),
        (First, ["Fonts/Nunito-Bold-latin.ttf", "Fonts/Nunito-Bold-latin-ext.ttf", "Fonts/Nunito-Bold-cyrillic.ttf"]),
        (Second, ["Fonts/BalsamiqSans-Bold-latin.ttf", "Fonts/BalsamiqSans-Bold-latin-ext.ttf", "Fonts/BalsamiqSans-Bold-cyrillic.ttf"]),
    ];

    static readonly ConcurrentDictionary<string, SKTypeface> faces = [];

    public static SKTypeface Face(string file) => faces.GetOrAdd(file, f =>
    {
        using var data = SKData.CreateCopy(Source.Bytes(f));
        return SKTypeface.FromData(data) ?? throw new InvalidDataException($"{f} is no font");
    });

    /// <summary>How far a line reaches above its foot, for size 1.</summary>
    public static float Ascent(string name)
    {
        using var font = new SKFont(Face(All.First(f => f.Name == name).Files[0]), 1000);
        return -font.Metrics.Ascent / 1000;
    }
}

using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The numbered colours that players choose from.</summary>
static class Palettes
{
    public static readonly SKColor[] Parts = Read("palette"), Skins = Read("skins");

    static SKColor[] Read(string name) =>
        [.. Source.Text($"Screens/Data/{name}.txt").Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(SKColor.Parse)];
}

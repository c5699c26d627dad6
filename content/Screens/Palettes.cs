using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The numbered colours that players choose from.</summary>
static class Palettes
{
    /// <summary>Without the last number, which stands for no colour.</summary>
    public static readonly SKColor[] Parts = Read(Palette.Main)[..^1];
    public static readonly SKColor[] Skins = Read(Palette.Skin);

    static SKColor[] Read(Palette palette) =>
        [.. Enumerable.Range(1, palette.Count).Select(n => SKColor.Parse(palette.Colour(n).ToString()[2..]))];
}

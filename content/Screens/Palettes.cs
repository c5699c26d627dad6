using Plumiver.Game;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>The numbered colours that players choose from.</summary>
static class Palettes
{
    public static readonly SKColor[] Parts = Read(Palette.Main), Skins = Read(Palette.Skin);

    static SKColor[] Read(Palette palette) =>
        [.. Enumerable.Range(1, palette.Count).Select(n => SKColor.Parse(palette.Colour(n).ToString()[2..]))];
}

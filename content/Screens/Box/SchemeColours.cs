/*
 * Computes a scheme's twenty colours: hues step by 29, lightness climbs from 55 to 74.
 */
using SkiaSharp;
namespace Plumiver.Content;

static class SchemeColours
{
    public static SKColor[] Of(int number) => [.. Enumerable.Range(0, 20).Select(i => SKColor.FromHsl((number * 47 + i * 29) % 360, 60, 55 + i))];
}

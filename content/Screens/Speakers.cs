using System.Collections.Concurrent;
namespace Plumiver.Content;

/// <summary>The figures that ask and explain, on their feet.</summary>
static class Speakers
{
    static readonly ConcurrentDictionary<(string, string), Drawing> drawn = [];

    /// <param name="stance">A still of the rig; the figure's own, if none is given.</param>
    public static Drawing Of(string name, string stance = "") => drawn.GetOrAdd((name, stance), _ =>
    {
        var outfit = Cast.All.First(o => o.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        int still = Figure.Shared.StillNames.IndexOf(stance == "" ? outfit.Stance : stance) + 1;
        return new Dressed(outfit, Math.Max(1, still)).Draw(Figure.Shared.Rig);
    });
}

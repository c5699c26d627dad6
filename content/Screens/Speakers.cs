using System.Collections.Concurrent;
namespace Plumiver.Content;

/// <summary>The figures that ask, explain and stand about, on their feet.</summary>
static class Speakers
{
    static readonly ConcurrentDictionary<string, Drawing> drawn = [];

    /// <param name="who">A name of the cast and, if it isn't the figure's own, a still: "wren hello".</param>
    public static Drawing Of(string who) => drawn.GetOrAdd(who, _ =>
    {
        string[] words = who.Split(' ');
        var outfit = Cast.All.First(o => o.Name.Equals(words[0], StringComparison.OrdinalIgnoreCase));
        int still = Figure.Shared.StillNames.IndexOf(words.ElementAtOrDefault(1) ?? outfit.Stance);
        return still < 0 ? throw new ArgumentException($"No still for {who}") : new Dressed(outfit, still + 1).Draw(Figure.Shared.Rig);
    });
}

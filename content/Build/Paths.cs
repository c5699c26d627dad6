using SkiaSharp;
namespace Plumiver.Content;

static class Paths
{
    /// <summary>A path from the steps that draw it.</summary>
    public static SKPath Drawn(Action<SKPathBuilder> draw)
    {
        using var path = new SKPathBuilder();
        draw(path);
        return path.Detach();
    }
}

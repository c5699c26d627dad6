namespace Plumiver.Game;

/// <summary>A part of the figure, cropped to what shows of it, and its place in the merged image.</summary>
readonly record struct Layer(string Name, BitmapData Bitmap, int Left, int Top);

/// <summary>A figure as painting programs want it: its layers, the lowest first, and all of them together.</summary>
sealed record LayerBundle(BitmapData Merged, IReadOnlyList<Layer> Layers) : IDisposable
{
    public int Width => Merged.W;
    public int Height => Merged.H;

    public void Dispose()
    {
        Merged.dispose();
        foreach (var layer in Layers) layer.Bitmap.dispose();
    }
}

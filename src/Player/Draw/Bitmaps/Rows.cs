namespace Plumiver.Player;

/// <summary>Work on the rows of an image, side by side when there is enough of it.</summary>
public static class Rows
{
    // smaller images are done before other threads have woken up
    const int ParallelPixels = 65536;

    /// <summary>Work of some microseconds: to give way takes one, which a picture with millions of short rows would feel.</summary>
    const int PixelsBetweenTurns = 1024;

    /// <summary>
    /// Lets others have the processor. Long work beside the game does so after its rows: software OpenGL waits for all of its
    /// threads, and each that finds its processor taken would have to wait for the system's next look, some milliseconds later.
    /// </summary>
    public static void GiveWay(int row, int width)
    {
        if (row % Math.Max(1, PixelsBetweenTurns / width) == 0) Thread.Yield();
    }

    public static void Each(int count, int pixels, Action<int> row) => Each(0, count, pixels, row);

    public static void Each(int from, int to, int pixels, Action<int> row)
    {
        if (pixels >= ParallelPixels) Parallel.For(from, to, row);
        else for (int y = from; y < to; y++) row(y);
    }
}

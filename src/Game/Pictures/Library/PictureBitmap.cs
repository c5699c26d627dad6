namespace Plumiver.Game;

/// <summary>
/// A picture of the library as the game draws it: no larger than it can be seen, while the player's file may have any size. Fits,
/// cells and codes go by that size.
/// </summary>
/// <param name="Painted">Where it isn't transparent; all of it when it is empty.</param>
/// <param name="Colours">The colours that it is mostly made of.</param>
sealed class PictureBitmap(DecodedImage copy, int fullWidth, int fullHeight, Rectangle painted, CommonColour[] colours) : BitmapData(copy)
{
    /// <summary>The most pixels on a side that a picker's cell or a page of the library shows.</summary>
    public const int ThumbnailSide = 256;

    /// <summary>The pixels on a side of the file.</summary>
    public int FullWidth => fullWidth;
    public int FullHeight => fullHeight;

    public Rectangle Painted => painted;
    public CommonColour[] Colours => colours;

    /// <summary>Reads a picture in one pass, whose memory doesn't depend on its size. For any thread.</summary>
    /// <param name="also">Gets the rows too.</param>
    public static PictureBitmap Read(ImageRows rows, int longestSide, PngWriter? also = null)
    {
        var copy = new Reduction(rows.Width, rows.Height, longestSide);
        var sample = new PixelSample(rows.Width, rows.Height);
        var painted = new PaintedBounds();
        var row = new uint[rows.Width];
        for (int y = 0; y < rows.Height; y++)
        {
            rows.Read(row);
            also?.Add(row);
            copy.Add(row);
            sample.Add(row);
            painted.Add(row);
            Rows.GiveWay(y, rows.Width);
        }
        var picture = new PictureBitmap(
            copy.Copy, rows.Width, rows.Height, painted.Within(rows.Width, rows.Height), CommonColour.In(sample.Pixels));
        _ = picture.Thumbnail;    // the game will ask, and need not wait
        return picture;
    }

    /// <summary>A copy that a cell shows; the picture itself when it is small.</summary>
    public PictureBitmap Thumbnail => field ??= Math.Max(W, H) <= ThumbnailSide ? this
        : new(Pixels.Within(ThumbnailSide), fullWidth, fullHeight, painted, colours);

    /// <summary>A bitmap that scripts bring, as a picture of its own size.</summary>
    public static PictureBitmap Of(BitmapData bitmap) => bitmap as PictureBitmap ?? Read(new BitmapRows(bitmap), int.MaxValue);

    /// <summary>Finds the smallest rectangle that holds every pixel that isn't clear.</summary>
    struct PaintedBounds()
    {
        const uint Faintest = 1 << 24;

        int y, top = -1, bottom, left = int.MaxValue, right;

        public void Add(ReadOnlySpan<uint> row)
        {
            int here = y++;
            if (row.IndexOfAnyInRange(Faintest, uint.MaxValue) is not (>= 0 and var first)) return;

            if (top < 0) top = here;
            bottom = y;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyInRange(Faintest, uint.MaxValue) + 1);
        }

        public readonly Rectangle Within(int width, int height) => top < 0 ? new(0, 0, width, height) : new(left, top, right - left, bottom - top);
    }
}

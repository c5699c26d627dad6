using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>Where an image lies on an atlas page: texture points of its corners, and its size in stage units.</summary>
readonly record struct AtlasRegion(AtlasPage Page, float U0, float V0, float U1, float V1, float Width, float Height)
{
    public int Pixels => (int)((U1 - U0) * Page.Width * (V1 - V0) * Page.Height);
}

/// <summary>A large texture that holds many images, so that one run of polygons can show them all.</summary>
sealed class AtlasPage : IDisposable
{
    // a little sharper than the GPU would choose
    const float Sharpness = -0.4f;

    readonly Texture texture;
    int shelfX, shelfY, shelfHeight, placedPixels;

    public AtlasPage(Gpu gpu, int width, int height)
    {
        // each image brings its margin, so the page needs no clearing
        texture = gpu.Rent(width, height, AtlasCell.Mipmaps);
        texture.AppendOnly = true;
        Surface = new(texture, Filter.Mipmap, Sharpness: Sharpness);
    }

    /// <summary>What runs that show this page are drawn with.</summary>
    public Surface Surface { get; }

    public int Width => texture.Width;
    public int Height => texture.Height;
    public long Bytes => texture.Bytes;

    /// <summary>Made for one large image, in its size.</summary>
    public bool HoldsOne { get; init; }

    /// <summary>Pixels of the images that are still drawn, as the atlas counted them last, and of all others.</summary>
    public int LivePixels { get; set; }
    public int DeadPixels => placedPixels - LivePixels;

    /// <summary>The build that used the page last, and how often it did.</summary>
    public int Stamp, Uses;

    /// <summary>The screen shows images of this page.</summary>
    public bool Presented;

    /// <summary>Up to this build, the page stays although nothing draws from it.</summary>
    public int KeptUntil;

    public void Touch(int stamp)
    {
        Uses = Stamp == stamp ? Uses + 1 : 1;
        Stamp = stamp;
    }

    /// <summary>Forgets all places; what lies there is covered piece by piece.</summary>
    public void Empty()
    {
        shelfX = shelfY = shelfHeight = placedPixels = 0;
        texture.Renew();
    }

    /// <summary>Puts an image where there is room.</summary>
    /// <param name="width">Its size in stage units.</param>
    public bool TryPut(AtlasCell cell, float width, float height, out AtlasRegion region)
    {
        region = default;
        if (!TryFit(cell.Width, cell.Height, out int x, out int y)) return false;

        cell.UploadTo(texture, x, y);
        float left = x + AtlasCell.Margin, top = y + AtlasCell.Margin;
        float right = left + cell.Extent.X, bottom = top + cell.Extent.Y;
        region = new(this, left / Width, top / Height, right / Width, bottom / Height, width, height);
        placedPixels += region.Pixels;
        return true;
    }

    // images stand side by side on shelves as high as their tallest one
    bool TryFit(int width, int height, out int x, out int y)
    {
        (x, y) = (shelfX, shelfY);
        int tallest = shelfHeight;
        if (x + width > Width) (x, y, tallest) = (0, shelfY + shelfHeight, 0);
        if (width > Width || y + height > Height) return false;

        (shelfX, shelfY, shelfHeight) = (x + width, y, Math.Max(tallest, height));
        return true;
    }

    public void Dispose() => texture.Dispose();
}

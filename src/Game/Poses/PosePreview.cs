namespace Plumiver.Game;

/// <summary>Holds the figure beside the pose editor, whole and in the size that the player has chosen there, and gives it back.</summary>
sealed class PosePreview(CustomiseScreen screen) : Feature(screen)
{
    const double SmallestZoom = 0.3, LargestZoom = 1.5;

    // The figure zooms about its middle. Its bounds would not tell where that is: they count the hidden speech bubble.
    const double CentreX = 130, CentreY = 268, HalfHeight = 145, Size = 1.1;

    [Names("gpeZoom")] public double Magnification = 1;

    /// <summary>The holder of the figure while the editor is open, and how the home screen had placed it.</summary>
    [Names("gpePreview")] public DisplayObject? Holder;
    [Names("gpePreviewX")] public double FormerX;
    [Names("gpePreviewSX")] public double FormerScaleX = 1;
    [Names("gpePreviewSY")] public double FormerScaleY = 1;
    double formerY;

    // how the editor left it; anything else means that the home screen has placed it anew
    Mat? shown;

    public void Take(DisplayObject holder)
    {
        Holder = holder;
        Magnification = 1;
        Show();
    }

    public void Zoom(double by) => Magnification = Math.Clamp(AsMath.round((Magnification + by) * 10) / 10, SmallestZoom, LargestZoom);

    public void Show()
    {
        if (Holder is not { } holder) return;
        if (holder.LocalMat != shown)
        {
            (FormerX, formerY) = (holder.x, holder.y);
            (FormerScaleX, FormerScaleY) = (holder.scaleX, holder.scaleY);
        }

        double scale = Size * Magnification;
        Place(holder, CentreX, CentreY + HalfHeight * scale, game.startscalex * scale, game.startscaley * scale);
        shown = holder.LocalMat;
    }

    /// <summary>Puts the figure where the home screen wants it, until it is shown again.</summary>
    public void Withdraw()
    {
        if (Holder is { } holder && holder.LocalMat == shown) Place(holder, FormerX, formerY, FormerScaleX, FormerScaleY);
        shown = null;
    }

    public void GiveBack()
    {
        Withdraw();
        Holder = null;
    }

    static void Place(DisplayObject holder, double x, double y, double scaleX, double scaleY)
    {
        (holder.x, holder.y) = (x, y);
        (holder.scaleX, holder.scaleY) = (scaleX, scaleY);
    }
}

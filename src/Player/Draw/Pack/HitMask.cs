namespace Plumiver.Player;

/// <summary>Where a decoded art picture is opaque, one bit for each cell: clicks through its clear parts miss.</summary>
/// <param name="PixelW">The image's width in pixels.</param>
/// <param name="Step">The side of a cell in pixels.</param>
/// <param name="Cols">Cells in a row.</param>
/// <param name="Bits">Row by row, the lowest bit first.</param>
public sealed record HitMask(int PixelW, int PixelH, int Step, int Cols, byte[] Bits)
{
    public bool Hit(int px, int py)
    {
        if ((uint)px >= (uint)PixelW || (uint)py >= (uint)PixelH) return false;
        int cell = px / Step + py / Step * Cols;
        return (Bits[cell >> 3] >> (cell & 7) & 1) != 0;
    }
}

using System.Globalization;

namespace Plumiver.Tables;

/// <summary>How a piece of the title's sky moves.</summary>
enum GalaxyMotion { Sparkle, Blink, Streak, Drift, Pulse, Cross }

/// <summary>One of the small pictures that move over the title's sky, cut from one picture file ("galaxy_parts.png").</summary>
/// <param name="AtlasX">Where it lies in the file, in pixels; so are the next three.</param>
/// <param name="X">Its place at rest, in a sky that is 1280 wide and 720 high.</param>
/// <param name="Density">Pixels of the file for each unit of the sky.</param>
/// <param name="Period">Seconds a cycle takes.</param>
/// <param name="Start">When the first cycle begins; below 0, it is under way when the title opens.</param>
/// <param name="Returns">Whether every other cycle runs backwards.</param>
/// <param name="PivotX">What it turns and grows about.</param>
/// <param name="DirectionX">Where it moves.</param>
readonly record struct GalaxyPiece(
    int AtlasX, int AtlasY, int Width, int Height, double X, double Y, double Density, GalaxyMotion Motion,
    double Period, double Start, bool Returns, double PivotX, double PivotY, double DirectionX, double DirectionY)
{
    /// <summary>All pieces, the lowest first.</summary>
    public static readonly GalaxyPiece[] All = [.. DataFile.Lines("galaxy.txt").Select(Parse)];

    /// <summary>A piece from its numbers, which follow the order of the parameters.</summary>
    static GalaxyPiece Parse(string line)
    {
        double[] v = [.. line.Split(' ').Select(n => double.Parse(n, CultureInfo.InvariantCulture))];
        return new((int)v[0], (int)v[1], (int)v[2], (int)v[3], v[4], v[5], v[6], (GalaxyMotion)v[7], v[8], v[9], v[10] == 1, v[11], v[12], v[13], v[14]);
    }
}

/*
 * Draws eight spokes once, each more opaque than the one before, then only rotates the finished
 * drawing by the clock.
 */
namespace Plumiver.Game;

/// <summary>Spokes that turn round their middle while the player waits.</summary>
sealed class Spinner : Shape
{
    const int Spokes = 8;
    const double Inner = 8, Outer = 15, DegreesPerMs = 0.24;
    const uint Colour = 0xB64E92;

    public Spinner()
    {
        for (int k = 0; k < Spokes; k++)
        {
            var (y, x) = Math.SinCos(k * 2 * Math.PI / Spokes);
            graphics.lineStyle(3, Colour, (k + 1.0) / Spokes, caps: "round");
            graphics.moveTo(x * Inner, y * Inner);
            graphics.lineTo(x * Outer, y * Outer);
        }
    }

    /// <summary>
    /// At 0.24 degrees per millisecond a full turn takes 1500 ms, however often this is called.
    /// </summary>
    public void Turn() => rotation = Platform.Current.Milliseconds * DegreesPerMs % 360;
}

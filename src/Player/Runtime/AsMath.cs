/*
 * Gives scripts their mathematical constants and functions, many of them handed straight to Math.
 * round and pow adjust the library's results, and min and max share Best, which turns each value
 * into a number first. random draws from the current World's Dice, so its sequence depends on that
 * world and on how many draws came before.
 */
namespace Plumiver.Player;

/// <summary>Mathematics by the scripts' rules, where they differ from the library's: rounding, powers, least and greatest.</summary>
public static class AsMath
{
    public const double PI = Math.PI, E = Math.E, SQRT2 = 1.4142135623730951, SQRT1_2 = 0.7071067811865476,
        LN2 = 0.6931471805599453, LN10 = 2.302585092994046;

    public static double floor(double x) => Math.Floor(x);
    public static double ceil(double x) => Math.Ceiling(x);
    public static double abs(double x) => Math.Abs(x);
    public static double sqrt(double x) => Math.Sqrt(x);
    public static double sin(double x) => Math.Sin(x);
    public static double cos(double x) => Math.Cos(x);
    public static double tan(double x) => Math.Tan(x);
    public static double asin(double x) => Math.Asin(x);
    public static double acos(double x) => Math.Acos(x);
    public static double atan(double x) => Math.Atan(x);
    public static double atan2(double y, double x) => Math.Atan2(y, x);
    public static double exp(double x) => Math.Exp(x);
    public static double log(double x) => Math.Log(x);

    /// <summary>Halves go up, also below zero: -2.5 gives -2.</summary>
    public static double round(double x) => Math.Floor(x + 0.5);

    public static double pow(double a, double b)
    {
        // Math.Pow gives 1 for NaN to the power of 0 and for -1 to an infinite power; here both
        // are NaN.
        if (double.IsNaN(a) || double.IsNaN(b) || a == -1 && double.IsInfinity(b)) return double.NaN;
        double power = Math.Pow(a, b);
        return power == 0 ? 0 : power;    // never -0
    }

    public static double random() => World.Current.Dice.NextDouble();

    /// <summary>
    /// The start value is what comes back without arguments: Infinity for min, -Infinity for max.
    /// Any finite number beats it.
    /// </summary>
    public static double min(params Value[] values) => Best(values, double.PositiveInfinity, (a, b) => a < b);
    public static double max(params Value[] values) => Best(values, double.NegativeInfinity, (a, b) => a > b);

    static double Best(Value[] values, double best, Func<double, double, bool> better)
    {
        foreach (var value in values)
        {
            double x = value.Number;
            // NaN is neither less nor greater than anything, so without this test it would be
            // passed over instead of deciding the result.
            if (double.IsNaN(x)) return x;
            if (better(x, best)) best = x;
        }
        return best;
    }
}

partial class World
{
    /// <summary>Behind all random numbers of scripts; a test gives it a seed.</summary>
    public Random Dice = new();
}

using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// Small signs, and the things that bear them: each wand, pendant and earring has its heart, moon or star.
/// </summary>
static partial class Notions
{
    public const int Emblems = 17, Flowers = 3;

    /// <summary>A sign round x, y.</summary>
    public static SKPath Emblem(int number, double x, double y, double r) => Moved(Sized(Emblem(number), r / 10), x, y);

    // ten units from its middle to its edge
    static SKPath Emblem(int number) => number switch
    {
        0 => Star(0, 0.6, 11, 0.5),
        1 => Heart(0, 0.4, 1.8),
        2 => Shape("3,-9.6! -5.4,-7.4 -9.4,0 -5,8 3,9.4 9.6,4! 2,4 -1.6,-2"), // moon
        Flowers => Join([Ellipse(0, 0, 4), .. Around(5, Ellipse(0, -5.8, 3.7, 4.3))]),
        4 => Shape("-5,-8! 5,-8! 10,-2! 0,10! -10,-2!"), // gem
        5 => Shape("-9,-2! -8.6,-10! -3,-6! 3,-6! 8.6,-10! 9,-2! 8.6,5 0,8.6 -8.6,5"), // cat
        6 => Shape("0,-10! 7,-10! 2.6,-2.6! 8,-2.6! -4,11! -1.4,2! -7,2!"), // lightning
        7 => Join([Ellipse(0, 0, 2.4), .. Around(4, Turned(Heart(0, -5, 0.95), 45))]), // clover
        8 => Shape("0,-11! 4,-4 7.4,3 0,10 -7.4,3 -4,-4"), // drop
        9 => Shape("-10,-6! -4.6,-1! 0,-9! 4.6,-1! 10,-6! 8,7.6! -8,7.6!"), // crown
        10 => Shape("0,-2! -5,-8 -10,-6 -6,1! -8,6.6 -3.6,8 0,3.6! 3.6,8 8,6.6 6,1! 10,-6 5,-8"), // butterfly
        11 => Star(0, 0, 10.6, 0.68, 10), // sun
        12 => Join(Ellipse(-3, 5.6, 5, 4, -20), Shape("-.6,5! -.6,-10! 3,-10! 9,-5! 8,-.6! 2,-5! 2,5!")), // note
        13 => Shape("-8,9! -7.4,-2 0,-8 9,-9! 8,1 1,7.6"), // leaf
        14 => Join(Ellipse(0, 3.6, 8, 6.4), Ellipse(-3.8, -4.6, 2.6, 6, -10), Ellipse(3.8, -4.6, 2.6, 6, 10)), // rabbit
        15 => Star(0, 0, 11.4, 0.4, 4), // spark
        _ => Shape("-10,0! -3,-6 5,-1.6! 10,-6! 8.6,0! 10,6! 5,1.6! -3,6"), // fish
    };

    public static IEnumerable<SKPath> Around(int count, SKPath shape) =>
        Enumerable.Range(0, count).Select(i => Turned(shape, 360.0 * i / count));

    /// <summary>A sign as a piece, with the light and line that suit its size.</summary>
    public static Piece Badge(int emblem, double x, double y, double r, string on = c1) =>
        new(Emblem(emblem, x, y, r), on, Side: (r * 0.16, r * 0.1), Drop: (r * 0.06, r * 0.1), Line: Math.Min(0.95, 0.3 + r * 0.06));

    public static Piece Rod(double from, double to, double width, string on = dark) =>
        new(Ribbon($"0,{from},{width} 0,{to},{width}"), on, Side: (width * 0.5, 0), Line: 0.6);
    public static Piece Cord(string ribbon, string on = gold) => new(Ribbon(ribbon), on, Side: None, Drop: None, Line: 0.3);
    public static Piece Bead(double x, double y, double r, string on = gold) =>
        new(Ellipse(x, y, r), on, Side: (r * 0.3, r * 0.25), Line: 0.5);
}

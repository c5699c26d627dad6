using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What hats are put together from. These are drawn round x 0, and moved to the middle of the hair when they are put on.</summary>
sealed partial class Hats
{
    static SKPath Skullcap => Even("0,-117 32,-113 66,-97 84,-68 84,-38! 43,-54 0,-58");
    static SKPath Cowl => Even("0,-119 52,-107 87,-70 94,-14 72,40! 63,8 61,-26 41,-54 0,-64");

    /// <summary>The big round piece of a hat, with its gloss.</summary>
    static Piece Glossy(Form shape, string on = c1, Line[]? ink = null)
    {
        var box = shape.Path.TightBounds;
        double w = box.Width / 2, h = Math.Min(box.Height, 70), x = box.MidX, y = box.Top;
        return new(shape, on, ink, (8, 2),
            Shine: [$"{x - w * 0.76},{y + h * 0.6},0 {x - w * 0.6},{y + h * 0.36},2.8 {x - w * 0.3},{y + h * 0.18},0"]);
    }

    static Piece Brim(double r, string on = c1, double depth = 20) => new(Ellipse(0, -52, r, depth), on, Side: (4, 3));

    /// <summary>A band round a crown that is seen from above.</summary>
    static Piece Hatband(double r, double y, double height, string on = c3) =>
        new($"{-r},{y}! 0,{y + 11} {r},{y}! {r},{y + height}! 0,{y + height + 11} {-r},{y + height}!", on, Side: (4, 0));

    /// <summary>The edge of a cap, which arches over the brow.</summary>
    static Piece TurnUp(string on = c3, double height = 13) =>
        new(Even($"0,{-53 - height} 45,{-48 - height} 86,{-32 - height}! 86,-32! 45,-48 0,-53"), on, Side: (4, 0));

    static Piece CowlRim(string on = c3) => new(Even("0,-73 46,-62 70,-29 73,8 72,41! 62,8 60,-26 41,-53 0,-63"), on, Side: (3, 1));

    static Piece AliceBand(string on = c1) => new(Wire("-76,-32 -58,-66 0,-84 58,-66 76,-32", 4.6), on, Side: (2, 1));
}

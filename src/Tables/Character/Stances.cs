namespace Plumiver.Tables;

/// <summary>What the number of a stance means: up to 300 a still frame of the figure, beyond that one of its animations.</summary>
static class Stances
{
    public const int Standing = 1, LastStill = 300;

    /// <summary>The figure's still frames, of which players choose from the first 264; the animations follow.</summary>
    public const int Stills = 286;

    /// <summary>This animation plays its beginning once and then repeats the rest, from a label of its own.</summary>
    public const int TwoPartAnimation = 48;

    /// <summary>The last frame of each animation: it is never drawn, since it leads back to the first.</summary>
    public static readonly int[] AnimationEnds =
    [
        327, 340, 353, 364, 393, 426, 453, 478, 509, 543, 577, 605, 618, 653, 687, 722, 746, 774, 798, 829, 856, 863, 888, 901,
        928, 945, 970, 999, 1012, 1033, 1054, 1063, 1089, 1112, 1133, 1155, 1188, 1206, 1239, 1263, 1280, 1295, 1322, 1352, 1361,
        1382, 1404, 1429, 1450, 1471, 1484, 1501, 1518, 1535, 1548, 1565, 1586, 1607, 1624, 1647, 1667, 1687, 1700, 1713, 1726,
        1757, 1778, 1803, 1824, 1845, 1874, 1896, 1916, 1941, 1954, 1970, 1983, 2007, 2014, 2021, 2026, 2042, 2053, 2060, 2089,
        2114, 2139, 2168, 2198, 2228, 2245, 2266, 2275, 2294, 2319, 2343, 2371, 2389, 2410, 2433, 2452, 2465, 2489, 2512, 2539,
        2564, 2596, 2623, 2652, 2668, 2701, 2721, 2736, 2748, 2776, 2791, 2808, 2824, 2831, 2839,
    ];

    /// <summary>Whether a pose has something in the hand, even for a character without a weapon.</summary>
    /// <param name="firstAnimation">The first animated stance that has; the town counts from one later than home.</param>
    public static bool HoldsSomething(double stance, int firstAnimation = 385) =>
        stance is >= 182 and <= 187 or >= 196 and <= 202 or >= 409 and <= 417 || stance >= firstAnimation && stance <= 393;
}

namespace Plumiver.Tables;

/// <summary>What a draw costs and brings.</summary>
static class PrizeRules
{
    /// <summary>The gems that one gift costs, and the gifts of the large draw.</summary>
    public const int Price = 5, Boxes = 10;

    /// <summary>By stars, the highest of the rolls from 1 to 100 that gives them.</summary>
    public static readonly int[] HighestRolls = [28, 53, 75, 90, 98, 100];
}

namespace Plumiver.Game;

/// <summary>Random whole numbers.</summary>
static class Dice
{
    /// <summary>A number from 1 to that of the sides.</summary>
    public static int Roll(int sides) => (int)(AsMath.random() * sides) + 1;

    /// <summary>A number from the lowest to the highest, both included.</summary>
    public static int Between(int lowest, int highest) => lowest - 1 + Roll(highest - lowest + 1);
}

namespace Plumiver.Game;

/// <summary>Random whole numbers.</summary>
static class Dice
{
    /// <summary>A number from 1 to that of the sides.</summary>
    public static int Roll(int sides) => (int)(AsMath.random() * sides) + 1;
}

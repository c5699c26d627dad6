namespace Plumiver.Player;

/// <summary>What texts and files from outside may ask for.</summary>
static class Limits
{
    /// <summary>Lists within lists: each level takes stack, and running out of it ends the program.</summary>
    public const int Nesting = 200;
}

namespace Plumiver.Game;

/// <summary>The frames of a panel: it is empty on the first, and sets itself up on the second.</summary>
static class Panel
{
    public const int Closed = 1, Open = 2;

    /// <summary>Whether the player sees it, on whichever page.</summary>
    public static bool IsOpen(MovieClip? panel) => panel is { visible: true, currentFrame: > Closed };
}

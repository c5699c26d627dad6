using System.Diagnostics.CodeAnalysis;

namespace Plumiver.Game;

/// <summary>The frames of a panel: it is empty on the first, and sets itself up on the second.</summary>
static class Panel
{
    public const int Closed = 1, Open = 2;

    /// <summary>On whichever page. The scene's pickers stay open behind the panel for own pictures, though that hides them.</summary>
    public static bool IsOpen([NotNullWhen(true)] MovieClip? panel) => panel is { OwnVisible: true, currentFrame: > Closed };
}

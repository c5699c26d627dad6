namespace Plumiver.Game;

/// <summary>The root of the movie and the home of all game state.</summary>
[Symbol("MainTimeline")]
public sealed partial class MainTimeline : MovieClip
{
}

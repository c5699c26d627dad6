namespace Plumiver.Game;

/// <summary>The box in which a character is dressed, and the host of the game's newer features.</summary>
[Symbol("customizations_4864")]
public sealed partial class CustomiseScreen : TableScreen;

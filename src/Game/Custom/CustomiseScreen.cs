namespace Plumiver.Game;

/// <summary>The box in which a character is dressed, and the host of the game's newer features.</summary>
[Symbol("customizations_4864")]
public sealed partial class CustomiseScreen : Screen
{
    /// <summary>The title comes before any customisation screen: it makes the first host.</summary>
    public static void gpzTitleStart(MainTimeline? timeline)
    {
        if (timeline == null || !timeline["gpzRuntime"].IsNothing) return;
        timeline["gpzRuntime"] = new CustomiseScreen();
    }
}

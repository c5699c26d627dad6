namespace Plumiver.Game;

/// <summary>What the number of a stance means: up to 300 a still frame of the figure, beyond that one of its animations.</summary>
static class Stances
{
    public const int Standing = 1, LastStill = 300;

    /// <summary>A stance with neither a still frame nor an animation stands like a new character.</summary>
    public static void Pose(MovieClip rig, Value stance)
    {
        if (stance.Number <= LastStill) rig.gotoAndStop(stance);
        else if (Place.Among(PoseFrames.Ends.Count, stance.Number - LastStill) is { } animation) rig.gotoAndPlay($"pose{animation}");
        else rig.gotoAndStop(Standing);
    }

    /// <summary>Whether a pose has something in the hand, even for a character without a weapon.</summary>
    /// <param name="firstAnimation">The first animated stance that has; the town counts from one later than home.</param>
    public static bool HoldsSomething(double stance, int firstAnimation = 385) =>
        stance is >= 182 and <= 187 or >= 196 and <= 202 or >= 409 and <= 417 || stance >= firstAnimation && stance <= 393;
}

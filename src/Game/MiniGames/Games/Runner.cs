namespace Plumiver.Game;

/// <summary>Takes a figure left or right to where the player has pressed.</summary>
/// <param name="walk">The name of the game's listener that calls <see cref="Step"/>. It listens on the main timeline.</param>
sealed class Runner(MainTimeline game, string walk) : Controller(game)
{
    // the timeline declares neither of them
    const string TargetMember = "clickPoint", StrideMember = "v";

    bool walking;

    /// <summary>Pixels in a step.</summary>
    public Value Stride { get => game[StrideMember]; set => game[StrideMember] = value; }

    Point Target => game[TargetMember].As<Point>() ?? (game[TargetMember] = new Point()).As<Point>()!;

    /// <summary>Sets off for the pointer, or turns towards it.</summary>
    public void FollowPointer()
    {
        Target.setTo(game.mouseX, game.mouseY);
        if (!walking) On(game, "enterFrame", walk);
        walking = true;
    }

    /// <summary>The same, and the marker shows where to.</summary>
    public void RunToTap()
    {
        FollowPointer();
        game.marker.gotoAndPlay(1);
        game.marker.x = game.mouseX;
    }

    /// <summary>One stride. Answers true when the figure has arrived, which is up to a stride short of its target.</summary>
    public bool Step(MovieClip figure)
    {
        double distance = Target.x - figure.x;
        figure.scaleX = distance >= 0 ? game.scaler.Number : -game.scaler;
        if (Math.Abs(distance) <= Stride)
        {
            Stop();
            return true;
        }
        figure.x += Math.Sign(distance) * Stride;
        return false;
    }

    public void Stop()
    {
        if (walking) Off(game, "enterFrame", walk);
        walking = false;
    }
}

/// <summary>What <c>charani</c> says of a runner's animation.</summary>
static class Gait
{
    public const int Standing = 1, Running = 2;
}

/// <summary>The frames of the <c>head</c> of a game's figure.</summary>
static class Mood
{
    public const int Plain = 1, Done = 2, Hurt = 3;

    /// <summary>What <c>facetimer</c> starts from.</summary>
    public const int HurtSteps = 20;

    /// <summary>One step of the face: it looks hurt while the timer runs.</summary>
    public static void Show(MainTimeline game, MovieClip figure)
    {
        bool hurt = game.facetimer > 1;
        if (hurt) game.facetimer--;
        figure.Clip("head").gotoAndStop(hurt ? Hurt : Plain);
    }
}

namespace Plumiver.Game;

/// <summary>Repeats the action of a button that the player keeps pressed.</summary>
sealed class PoseRepeat(Func<bool> isPossible)
{
    const double WaitMs = 450, EveryMs = 100;

    readonly HoldTimer timer = new();

    /// <summary>True during a repeated step, which joins the first one in the history.</summary>
    [Names("gpeRepeating")] public bool IsRepeating;

    public void Hold(Action action) => timer.After(WaitMs, () => timer.Every(EveryMs, () => Repeat(action)));

    void Repeat(Action action)
    {
        if (!isPossible())
        {
            Stop();
            return;
        }

        IsRepeating = true;
        try
        {
            action();
        }
        finally
        {
            IsRepeating = false;
        }
    }

    [Names("gpeRepeatStop")]
    public void Stop(Event? release = null) => timer.Stop();
}

namespace Plumiver.Game;

/// <summary>Repeats the action of a button that the player keeps pressed.</summary>
sealed class PoseRepeat(CustomiseScreen screen, Func<bool> isPossible) : Feature(screen)
{
    const double WaitMs = 450, EveryMs = 100;

    [Names("gpeRepeatTimer")] public Timer? Clock;
    Action? held;

    /// <summary>True during a repeated step, which joins the first one in the history.</summary>
    [Names("gpeRepeating")] public bool IsRepeating;

    public void Hold(Action action)
    {
        held = action;
        Start(new(WaitMs, 1), "timerComplete", Begin);
    }

    [Names("gpeRepeatBegin")] public void Begin(TimerEvent waited) => Start(new(EveryMs), "timer", Tick);

    [Names("gpeRepeatTick")]
    public void Tick(TimerEvent tick)
    {
        IsRepeating = true;
        try
        {
            if (isPossible()) held?.Invoke();
            else Stop();
        }
        finally
        {
            IsRepeating = false;
        }
    }

    [Names("gpeRepeatStop")]
    public void Stop(Event? release = null)
    {
        Clock?.stop();
        Clock = null;
        held = null;
    }

    void Start(Timer timer, string type, Delegate handler)
    {
        Clock?.stop();
        On(Clock = timer, type, handler);
        timer.start();
    }
}

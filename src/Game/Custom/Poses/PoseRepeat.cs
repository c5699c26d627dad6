namespace Plumiver.Game;

/// <summary>Repeats the action of a button that the player keeps pressed.</summary>
/// <param name="perform">Answers false when the action can't be performed any longer.</param>
sealed class PoseRepeat(CustomiseScreen screen, Func<string, bool> perform) : Feature(screen)
{
    const double WaitMs = 450, EveryMs = 100;

    public Timer? gpeRepeatTimer;
    public string gpeRepeatAction = "";

    /// <summary>True during a repeated step, which joins the first one in the history.</summary>
    public bool gpeRepeating;

    public void Hold(string action)
    {
        gpeRepeatAction = action;
        Start(new(WaitMs, 1), "timerComplete", gpeRepeatBegin);
    }

    public void gpeRepeatBegin(TimerEvent waited) => Start(new(EveryMs), "timer", gpeRepeatTick);

    public void gpeRepeatTick(TimerEvent tick)
    {
        gpeRepeating = true;
        try
        {
            if (!perform(gpeRepeatAction)) gpeRepeatStop();
        }
        finally
        {
            gpeRepeating = false;
        }
    }

    public void gpeRepeatStop(Event? release = null)
    {
        gpeRepeatTimer?.stop();
        gpeRepeatTimer = null;
        gpeRepeatAction = "";
    }

    void Start(Timer timer, string type, Delegate handler)
    {
        gpeRepeatTimer?.stop();
        On(gpeRepeatTimer = timer, type, handler);
        timer.start();
    }
}

namespace Plumiver.Game;

/// <summary>The clock of a button that repeats while it is held.</summary>
sealed class HoldTimer
{
    Timer? running;

    public void After(double delayMs, Action run) => Start(new(delayMs, 1), TimerEvent.TIMER_COMPLETE, run);
    public void Every(double intervalMs, Action run) => Start(new(intervalMs), TimerEvent.TIMER, run);

    void Start(Timer timer, string type, Action run)
    {
        Stop();
        timer.addEventListener(type, AsFunc.Of(run));
        timer.start();
        running = timer;
    }

    /// <summary>False when no button was held.</summary>
    public bool Stop()
    {
        if (running == null) return false;
        running.stop();
        running = null;
        return true;
    }
}

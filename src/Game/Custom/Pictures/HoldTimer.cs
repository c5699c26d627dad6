namespace Plumiver.Game;

/// <summary>The clock of a button that repeats while it is held.</summary>
sealed class HoldTimer
{
    public Timer? Running { get; private set; }

    public void After(double delayMs, Delegate handler) => Start(new(delayMs, 1), TimerEvent.TIMER_COMPLETE, handler);
    public void Every(double intervalMs, Delegate handler) => Start(new(intervalMs), TimerEvent.TIMER, handler);

    void Start(Timer timer, string type, Delegate handler)
    {
        Stop();
        timer.addEventListener(type, AsFunc.Of(handler));
        timer.start();
        Running = timer;
    }

    /// <summary>False when no button was held.</summary>
    public bool Stop()
    {
        if (Running == null) return false;
        Running.stop();
        Running = null;
        return true;
    }
}

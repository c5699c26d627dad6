namespace Plumiver.Game;

/// <summary>The clock of a button that repeats while it is held. Its handlers are members of the screen, by name.</summary>
sealed class HoldTimer(CustomiseScreen screen)
{
    public Timer? Running { get; private set; }

    public void After(double delayMs, string handler) => Start(new(delayMs, 1), TimerEvent.TIMER_COMPLETE, handler);
    public void Every(double intervalMs, string handler) => Start(new(intervalMs), TimerEvent.TIMER, handler);

    void Start(Timer timer, string type, string handler)
    {
        Stop();
        timer.addEventListener(type, new AsFunc(screen, handler));
        timer.start();
        Running = timer;
    }

    public void Stop()
    {
        Running?.stop();
        Running = null;
    }
}

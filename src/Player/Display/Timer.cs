namespace Plumiver.Player;

/// <summary>Sends "timer" at an interval, at most once in every update of the stage; missed intervals are not made up for.</summary>
[Script]
public partial class Timer(double delay, int repeatCount = 0) : EventDispatcher
{
    // never changed, only replaced: listeners start and stop timers while these are served
    static ref Timer[] Active => ref World.Current.ActiveTimers;

    double next;

    /// <summary>Milliseconds between two events.</summary>
    public double delay = delay;

    /// <summary>How often the timer fires before it stops by itself; 0 for ever.</summary>
    public int repeatCount = repeatCount;
    public int currentCount;
    public bool running;

    public void start()
    {
        if (running) return;
        running = true;
        next = Platform.Current.Milliseconds + delay;
        if (!Active.Contains(this)) Active = [.. Active, this];
    }

    public void stop()
    {
        running = false;
        Active = Array.FindAll(Active, timer => timer != this);
    }

    public void reset()
    {
        stop();
        currentCount = 0;
    }

    /// <summary>Fires every timer that is due.</summary>
    public static void TickAll(double now)
    {
        foreach (var timer in Active)
            if (timer.running && now >= timer.next) timer.Fire(now);
    }

    void Fire(double now)
    {
        currentCount++;
        next = now + Math.Max(delay, 1);
        Send(TimerEvent.TIMER);
        if (repeatCount <= 0 || currentCount < repeatCount) return;
        stop();
        Send(TimerEvent.TIMER_COMPLETE);
    }

    void Send(string type) => Stage.Send(this, new TimerEvent(type), "timer");
}

partial class World
{
    internal Timer[] ActiveTimers = [];
}

namespace Plumiver.Player;

/// <summary>Sends "timer" at an interval, at most once in every update of the stage; missed intervals are not made up for.</summary>
[Script]
public partial class Timer(double delay, int repeatCount = 0) : EventDispatcher
{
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
        var all = World.Current.RunningTimers;
        if (!all.Contains(this)) all.Add(this);
    }

    public void stop()
    {
        running = false;
        World.Current.RunningTimers.Remove(this);
    }

    public void reset()
    {
        stop();
        currentCount = 0;
    }

    /// <summary>Fires every timer that is due.</summary>
    public static void TickAll(double now)
    {
        var all = World.Current.RunningTimers;
        if (all.Count == 0) return;

        // listeners start and stop timers
        foreach (var timer in all.ToArray())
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

    void Send(string type)
    {
        try { dispatchEvent(new TimerEvent(type)); }
        catch (Exception failure) { Stage.Report(failure, "timer"); }
    }
}

partial class World
{
    internal readonly List<Timer> RunningTimers = [];
}

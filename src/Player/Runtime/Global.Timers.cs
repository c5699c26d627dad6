/*
 * Runs script functions after a delay: each timer is kept in the world's Intervals under a number
 * that the script can clear, until a timeout fires or something clears it.
 */
namespace Plumiver.Player;

partial class Global
{
    public static double setInterval(Value function, double delay, params Value[] args) => StartTimer(function, delay, args, once: false);
    public static double setTimeout(Value function, double delay, params Value[] args) => StartTimer(function, delay, args, once: true);

    static int StartTimer(Value function, double delay, Value[] args, bool once)
    {
        // Held for the handler below, which must remove from this same table even if World.Current
        // has changed since.
        var intervals = World.Current.Intervals;
        int id = ++World.Current.LastInterval;
        var timer = intervals[id] = new Timer(delay, once ? 1 : 0);
        timer.Listen(TimerEvent.TIMER, _ =>
        {
            // Removed before the call, so a throwing function leaves no entry behind.
            if (once) intervals.Remove(id);
            Rt.Invoke(function, args);
        });
        timer.start();
        return id;
    }

    public static void clearInterval(double id)
    {
        if (World.Current.Intervals.Remove(Numbers.ToInt(id), out var timer)) timer.stop();
    }

    public static void clearTimeout(double id) => clearInterval(id);
}

partial class World
{
    internal int LastInterval;

    /// <summary>What <c>setInterval</c> and <c>setTimeout</c> started and is still to come.</summary>
    internal readonly Dictionary<int, Timer> Intervals = [];
}

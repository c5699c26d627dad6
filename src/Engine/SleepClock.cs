using System.Runtime.InteropServices;

namespace Plumiver.Engine;

/// <summary>
/// Tells how long the computer has slept. Two of Linux's clocks are apart by exactly that, whoever sets or corrects the time. It stands
/// still on other systems, where no driver is known to lose anything meanwhile.
/// </summary>
static unsafe partial class SleepClock
{
    const int Awake = 1, AwakeAndAsleep = 7;

    /// <summary>Never too many: what passes between the two readings only makes them fewer.</summary>
    public static double Seconds => OperatingSystem.IsLinux() ? Read(AwakeAndAsleep) - Read(Awake) : 0;

    static double Read(int clock)
    {
        Time time = default;
        GetTime(clock, &time);
        return time.Seconds + time.Nanoseconds * 1e-9;
    }

    struct Time
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, Time* time);
}

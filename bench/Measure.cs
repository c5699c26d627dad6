using System.Diagnostics;

namespace Plumiver.Bench;

/// <summary>Times an action often enough to trust the figure: the median of its runs, which noise from other programs moves least.</summary>
static class Measure
{
    const double LeastSeconds = 1;
    const int LeastRuns = 5;

    /// <summary>Prints and answers the milliseconds of one run; the first runs, which compile the code, don't count.</summary>
    public static double Time(string name, Action action)
    {
        for (int i = 0; i < 3; i++) action();

        var times = new List<double>();
        long start = Stopwatch.GetTimestamp(), bytes = 0;
        var processor = Environment.CpuUsage.TotalTime;
        while (times.Count < LeastRuns || Stopwatch.GetElapsedTime(start).TotalSeconds < LeastSeconds)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), begin = Stopwatch.GetTimestamp();
            action();
            double ms = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            times.Add(ms);
        }
        bytes /= times.Count;
        double processorMs = (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / times.Count;

        times.Sort();
        double median = times[times.Count / 2];
        Console.WriteLine($"  {name,-60} {median,10:0.0000} ms {processorMs,10:0.0000} ms on all cores {bytes,12:N0} bytes");
        return median;
    }
}

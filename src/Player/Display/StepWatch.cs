using System.Globalization;

namespace Plumiver.Player;

/// <summary>Times one section of a step, and notes it when it took long. One that isn't running costs a test.</summary>
readonly struct StepWatch
{
    const double WorthNotingMs = 12;

    readonly double startMs;
    readonly int collections;

    StepWatch(double startMs, int collections)
    {
        this.startMs = startMs;
        this.collections = collections;
        Running = true;
    }

    public bool Running { get; }

    public static StepWatch StartIf(bool profiling) => profiling ? new(Platform.Current.Milliseconds, GC.CollectionCount(0)) : default;

    public void Note(string label)
    {
        if (Running) Stage.Note(label, startMs, collections);
    }

    internal static string? Describe(string label, double startMs, int collections)
    {
        double elapsed = Platform.Current.Milliseconds - startMs;
        if (elapsed < WorthNotingMs) return null;
        return string.Create(CultureInfo.InvariantCulture, $" {label}={elapsed:0.0}ms/{GC.CollectionCount(0) - collections}gc");
    }
}

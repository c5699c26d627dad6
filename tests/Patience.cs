using System.Diagnostics;

namespace Plumiver.Tests;

/// <summary>Waits for what happens in the background. The limit only ends a test that would hang: a busy machine may take long.</summary>
static class Patience
{
    const int LongestSeconds = 60;

    public static void Until(Func<bool> reached, Action? meanwhile = null)
    {
        for (var clock = Stopwatch.StartNew(); !reached(); Thread.Sleep(1))
        {
            if (clock.Elapsed.TotalSeconds > LongestSeconds) throw new TimeoutException($"Not reached within {LongestSeconds} seconds");
            meanwhile?.Invoke();
        }
    }
}

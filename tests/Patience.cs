using System.Diagnostics;

namespace Plumiver.Tests;

/// <summary>Waits for what happens in the background. The limit only ends a test that would hang: a busy machine may take long.</summary>
static class Patience
{
    public static readonly TimeSpan Longest = TimeSpan.FromMinutes(2);

    public static void Until(Func<bool> reached, Action? meanwhile = null)
    {
        for (var clock = Stopwatch.StartNew(); !reached(); Thread.Sleep(1))
        {
            if (clock.Elapsed > Longest) throw new TimeoutException($"Not reached within {Longest.TotalSeconds} seconds");
            meanwhile?.Invoke();
        }
    }
}

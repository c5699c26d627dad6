namespace Plumiver.Content;

/// <summary>Tells how far a long step of the build is: in one changing line on a terminal, elsewhere in a few.</summary>
sealed class Progress(string step, double whole)
{
    static readonly int interval = Console.IsOutputRedirected ? 25 : 1;

    readonly Lock turn = new();
    double done;
    int told;

    /// <summary>Tests and contact sheets draw in silence.</summary>
    public static bool Shown { get; set; }

    public void Add(double part)
    {
        lock (turn)
        {
            // the parts' sum may miss the whole by a rounding
            int percent = (int)(100 * (done += part) / whole + 1e-6) / interval * interval;
            if (!Shown || percent == told) return;

            told = percent;
            Console.Write($"{step}: {percent}%{(percent == 100 || Console.IsOutputRedirected ? '\n' : '\r')}");
        }
    }
}

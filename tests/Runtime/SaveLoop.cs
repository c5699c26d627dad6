using Plumiver.Player;
using Xunit.Runner.InProc.SystemConsole;

namespace Plumiver.Tests;

/// <summary>A process that does nothing but save, for tests to kill: it tells the number of each save that is complete.</summary>
static class SaveLoop
{
    public static readonly string Filling = string.Concat(Enumerable.Range(0, 20_000));

    /// <summary>The tests' program runs them, unless it is given a folder to save in.</summary>
    static Task<int> Main(string[] args)
    {
        if (args is not ["save", var storage]) return ConsoleRunner.Run(args);

        // its input ends with the tests, even when those are killed
        new Thread(() =>
        {
            Console.OpenStandardInput().ReadByte();
            Environment.Exit(0);
        })
        { IsBackground = true }.Start();

        PlainPlatform.Start().Storage = storage;
        var save = SharedObject.getLocal("x");
        save.data["filling"] = Filling;
        for (int n = save.data["n"].Int + 1; ; n++)
        {
            save.data["n"] = n;
            save.flush();
            SharedObject.Drain(10_000);
            Console.WriteLine(n);
        }
    }
}

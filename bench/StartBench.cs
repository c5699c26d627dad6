using System.Diagnostics;
using Plumiver.Engine;
using Plumiver.Host;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>From nothing to the first picture of the root. The first start also compiles the code, as a player's does not.</summary>
static class StartBench
{
    sealed class Nothing : IApplication;

    static readonly Settings window = new("bench", 1020, 600, Offscreen: true);

    public static void Run()
    {
        string data = SampleData.Folder, store = Directory.CreateTempSubdirectory("plumiver-").FullName;
        var log = Console.Out;
        try
        {
            foreach (string time in (string[])["first", "next", "next"])
            {
                Report($"{time}: an empty window", EmptyWindow);
                Report($"{time}: the game", () => Game(data, store));
            }
        }
        finally
        {
            Directory.Delete(store, recursive: true);
        }

        void Report(string name, Action start)
        {
            // the game's own lines don't belong between the figures
            Console.SetOut(TextWriter.Null);
            long begin = Stopwatch.GetTimestamp();
            start();
            double ms = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            Console.SetOut(log);
            Console.WriteLine($"  {name,-60} {ms,10:0} ms");
        }
    }

    static void EmptyWindow()
    {
        using var loop = new MainLoop(window, new Nothing());
        loop.Step(0.02);
        loop.Capture();
    }

    static void Game(string data, string store)
    {
        World.Reset();
        using var host = new GameHost(new Options(data, store), window);
        while (Stage.Root == null) host.Loop.Step(0.02);
        host.Redraw();
        host.Loop.Capture();
    }
}

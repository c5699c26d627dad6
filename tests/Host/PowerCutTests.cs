using System.Diagnostics;
using System.Globalization;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>The real program, killed again and again. PLUMIVER_KILLS asks for more than a few times.</summary>
public sealed class PowerCutTests : IDisposable
{
    const int KillsOfOnePlayer = 13;

    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Killed_at_any_moment_it_starts_again_with_every_finished_save()
    {
        int kills = int.Parse(Environment.GetEnvironmentVariable("PLUMIVER_KILLS") ?? "4", CultureInfo.InvariantCulture);
        string data = SampleData.Without(Path.Combine(folder, "data"), "splash.bin");

        // most of a life is waiting, so several players live theirs side by side
        int[][] players = [.. Enumerable.Range(0, kills).Chunk(KillsOfOnePlayer)];
        Parallel.For(0, players.Length, n =>
            Live(Directory.CreateDirectory(Path.Combine(folder, $"player{n}")).FullName, data, players[n].Length, new Random(n)));
    }

    static void Live(string folder, string data, int kills, Random random)
    {
        string store = Path.Combine(folder, "store", "#SharedObjects", "VimbrelPC.swf", "redararevuz10.sol");

        // each save counts one up in the gems
        int asked = 0, finished = 0;
        for (int life = 0; life <= kills; life++)
        {
            using var game = new DrivenGame(folder, data, $"life{life}");
            var end = TimeSpan.FromSeconds(random.NextDouble());

            // some lives end while the program starts
            if (life % 4 == 2 && life < kills)
            {
                Thread.Sleep(end);
                continue;
            }

            // nobody looks, and a small window is drawn faster
            game.Send("window|170|100");
            game.GoHome();
            Assert.InRange(int.Parse(game.Probe("o1"), CultureInfo.InvariantCulture), finished, asked);

            // the first life sees a save through, so that the others have something to lose
            game.Send($"set|o1|{++asked}", "call|savex");
            if (life == 0) game.Program.WaitUntil("the first save", () => OnDisk() == asked);

            for (var clock = Stopwatch.StartNew(); clock.Elapsed < end; Thread.Sleep(1))
                if (OnDisk() == asked) game.Send($"set|o1|{++asked}", "call|savex");
            finished = Math.Max(finished, OnDisk());
        }
        Assert.NotEqual(0, finished);

        int OnDisk()
        {
            try { return Amf3.ReadSol(store)["o1"].Int; }
            catch (IOException) { return 0; }    // not there yet, or just being replaced
        }
    }
}

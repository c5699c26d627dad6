using System.Diagnostics;
using System.Globalization;
using Plumiver.Engine;

namespace Plumiver.Tests;

/// <summary>What only the whole program can show: its window, its end, and a second copy of it.</summary>
public sealed class RealProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;

    string In(string name) => Path.Combine(folder, name);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void It_shows_the_game_refuses_a_second_copy_and_saves_when_told_to_end()
    {
        using (var game = new DrivenGame(folder))
        {
            game.WaitForTitle();
            game.Picture(In("title.png"));
            game.Send("assign|save1.data.test|12", "invoke|save1|flush");
            Assert.True(Colours(In("title.png")) > 500);

            using var second = new DrivenGame(folder, name: "second");
            second.WaitFor("Этот профиль уже открыт в другой копии Plumiver.");
            Assert.NotEqual(0, second.End());

            Assert.Empty(game.Faults);
            Assert.Equal(0, game.End());
        }

        using var next = new DrivenGame(folder, name: "next");
        next.WaitForTitle();
        Assert.Equal("12", next.Probe("save1.data.test"));
    }

    /// <summary>How many colours a picture has: a blank one has few.</summary>
    static int Colours(string path)
    {
        var picture = Shell.Decode(File.ReadAllBytes(path))!;
        var colours = new HashSet<int>();
        for (int i = 0; i < picture.Pixels.Length; i += 4) colours.Add(BitConverter.ToInt32(picture.Pixels, i));
        return colours.Count;
    }

    [Theory]
    [InlineData("game.rig", "Unknown game data file")]
    [InlineData("shapes.pak", "Unknown pack file")]
    public void A_failure_to_start_is_said_and_the_window_stays(string damaged, string reason)
    {
        Directory.CreateDirectory(In("data"));
        foreach (string name in (string[])["game.rig", "shapes.pak", "fonts.bin"]) File.CreateSymbolicLink(In("data/" + name), Path.Combine(SampleData.Folder, name));
        File.Delete(In("data/" + damaged));
        File.WriteAllText(In("data/" + damaged), "something else entirely");

        using var game = new DrivenGame(folder, In("data"));
        game.WaitFor(reason);
        Assert.Equal(1, game.End());
    }

    /// <summary>PLUMIVER_KILLS asks for more than these few.</summary>
    [Fact]
    public void Killed_at_any_moment_it_starts_again_with_every_finished_save()
    {
        int kills = int.Parse(Environment.GetEnvironmentVariable("PLUMIVER_KILLS") ?? "3", CultureInfo.InvariantCulture);
        int next = 1, finished = 0;
        for (int i = 0; i <= kills; i++)
        {
            using var game = new DrivenGame(folder, name: $"game{i}");
            game.WaitForTitle();
            string saved = game.Probe("save1.data.test");
            Assert.True(finished == 0 || int.Parse(saved, CultureInfo.InvariantCulture) >= finished, $"Save {finished} was finished, and {saved} came back after {i} kills");
            Assert.Empty(game.Faults);

            var life = Stopwatch.StartNew();
            double end = Random.Shared.NextDouble() * 1.5;
            while (life.Elapsed.TotalSeconds < end)
            {
                var before = SaveTime();
                game.Send($"assign|save1.data.test|{next}", "invoke|save1|flush");
                while (SaveTime() == before && life.Elapsed.TotalSeconds < end) Thread.Sleep(1);
                if (SaveTime() != before) finished = next;
                next++;
            }
            game.Kill();
        }

        DateTime SaveTime() => new DirectoryInfo(In("store")).EnumerateFiles("*.sol", SearchOption.AllDirectories)
            .Select(file => file.LastWriteTimeUtc).DefaultIfEmpty().Max();
    }
}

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
            game.WaitFor("[title]");
            game.Send("screen|" + In("title.png"));
            game.Send("assign|save1.data.test|12", "invoke|save1|flush");
            Assert.True(Colours(In("title.png")) > 500);

            using var second = new DrivenGame(folder, name: "second");
            second.WaitFor("Этот профиль уже открыт в другой копии Plumiver.");
            Assert.NotEqual(0, second.End());

            Assert.Empty(game.Faults);
            Assert.Equal(0, game.End());
        }

        using var next = new DrivenGame(folder, name: "next");
        next.WaitFor("[title]");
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
}

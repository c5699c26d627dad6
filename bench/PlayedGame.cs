using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Host;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>The real game without a window, from its title on; its saves go with it.</summary>
sealed class PlayedGame : IDisposable
{
    readonly DirectoryInfo store = Directory.CreateTempSubdirectory("plumiver-bench-");

    public readonly GameHost Host;
    public readonly MainTimeline Timeline;

    public PlayedGame()
    {
        // the game of an earlier measurement would still run its steps
        World.Reset();
        Host = new(new Options(Data: SampleData.Folder, Store: store.FullName), new Settings("bench", 850, 500, Offscreen: true));
        Host.Loop.Step(0);
        Host.Loop.Step(0);
        Timeline = MainTimeline.Current;
        while (Timeline.mapx != Map.Title || !Timeline.touchx.visible) Step();
        Timeline.TutorialSeen = true;
    }

    public string Folder => store.FullName;

    public void Step() => Host.Loop.Step(1 / Stage.Current!.frameRate);

    public void Step(int steps)
    {
        for (int i = 0; i < steps; i++) Step();
    }

    public void Dispose()
    {
        Host.Dispose();
        store.Delete(recursive: true);
    }
}

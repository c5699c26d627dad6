namespace Plumiver.Tests;

/// <summary>Walks through the screens in a real window and takes a picture of each: PLUMIVER_PICTURES names the folder that keeps them.</summary>
public sealed class TourTests
{
    /// <summary>A screen, what to tap to get there from the one before it, and what tells that it is there.</summary>
    static readonly (string Name, string[] Taps, string Path, string Value)[] Screens =
    [
        ("title", [], "mapx", "3"),
        ("terms", ["touchx"], "termsopen.currentFrame", "2"),
        ("home", ["termsopen.agreebt", "termsopen.continuebt"], "mapx", "5"),
    ];

    [Fact]
    public void Every_screen_opens_without_a_fault()
    {
        string folder = Directory.CreateTempSubdirectory("plumiver-").FullName;
        string pictures = Environment.GetEnvironmentVariable("PLUMIVER_PICTURES") ?? Path.Combine(folder, "pictures");
        Directory.CreateDirectory(pictures);

        using (var game = new DrivenGame(folder))
            foreach (var (name, taps, path, value) in Screens)
            {
                foreach (string tap in taps) game.Tap(tap);
                game.WaitFor(path, value);
                game.Picture(Path.Combine(pictures, name + ".png"));
                Assert.Empty(game.Faults);
            }
        Directory.Delete(folder, recursive: true);
    }
}

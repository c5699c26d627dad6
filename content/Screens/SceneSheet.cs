using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The picker of backgrounds. The game shows it smaller, below a header of its own: hence a sheet beyond the stage.</summary>
static class SceneSheet
{
    /// <summary>The open picker, for every screen that has one.</summary>
    public static Frame Open =>
    [
        El("sheet", -60, -70, 970, 580),
        Label("Choose a scene", 58, 35, 19),
        Named("allbgs", Backdrops.Pages),
        Words("pagex", 740, 35, 70, 14),
        .. Grid(25, 5, 56, 64, 149, 87, (x, y, n) => Area($"bgbt{n + 1}", x, y, 143, 84)),
        Button("leftbt", Back("arrow", 8, 200, 42, 150)),
        Button("rightbt", El("arrow", 800, 200, 42, 150)),
        Button("closebt", El("close", 800, 12, 42, 42)),
    ];

    public static readonly Clip Clip = new("bgshoow_4972") { [1] = [], [2] = Open };
}

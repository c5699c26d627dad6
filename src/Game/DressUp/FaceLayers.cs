namespace Plumiver.Game;

/// <summary>In the close-up of a face, a button looks at its layers in groups.</summary>
[Symbol("facebttthing_4975")]
public sealed partial class FaceLayers : Screen
{
    enum Look { Hidden, IfWorn, Shown }

    const Look H = Look.Hidden, W = Look.IfWorn, S = Look.Shown;

    // what each of the four views shows
    static readonly (string Layer, Look[] Views)[] layers =
    [
        ("hat", [W, H, H, W]), ("ahoge", [W, H, H, W]), ("other", [W, H, H, W]), ("eyebrows", [H, H, H, W]),
        ("fronthair", [W, H, H, W]), ("rearhair", [H, H, W, W]), ("glasses", [W, H, H, W]), ("eyes", [H, W, H, W]),
        ("accessory", [H, H, W, W]), ("mouth", [H, W, H, S]), ("blush", [H, H, W, W]), ("skinc", [H, H, S, S]),
    ];

    const int Views = 4;

    public MovieClip changebt;

    /// <summary>The view that comes next, from 1 on.</summary>
    public Value facex;

    public void frame1()
    {
        stop();
        facex = 1;
    }

    public void frame2() => On(changebt, "mouseUp", nameof(changebtx));

    public void changebtx(MouseEvent release)
    {
        game.ShowsFaceLayers = true;
        game.PlayClick();

        if (Place.Among(Views, facex) is not { } view) return;

        var head = game.Rig.head.Clip("head");
        foreach (var (layer, views) in layers)
        {
            Look look = views[view - 1];
            if (look != Look.IfWorn) head.Clip(layer).visible = look == Look.Shown;
            else if (IsWorn(layer)) head.Clip(layer).visible = true;
        }
        facex = view % Views + 1;
    }

    bool IsWorn(string layer) => game.Chosen[layer].Number > 0 || game.Pictures.Wears(game.slot.Int, PictureCategory.Named(layer)!);

    /// <summary>Shows all layers of a head again.</summary>
    internal static void ShowAll(MovieClip head)
    {
        foreach (var (layer, _) in layers) head.Clip(layer).visible = true;
    }
}

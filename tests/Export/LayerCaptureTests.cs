/*
 * Captures small figures built by hand and checks the names, order, places and colours of the
 * layers, and the refusals. Clip builds the trees: a clip without children is a red rectangle of
 * 10 by 20, so expected sizes can be worked out by head. The names given to the clips matter,
 * because layers are named and split by them.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class LayerCaptureTests : IDisposable
{
    readonly DrawnStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A clip with children draws nothing of its own, so that just the leaves have pixels.
    /// </summary>
    static Sprite Clip(string name, params DisplayObject[] children)
    {
        var clip = new Sprite { name = name };
        foreach (var child in children) clip.addChild(child);
        if (children.Length > 0) return clip;

        clip.graphics.beginFill(0xFF0000);
        clip.graphics.drawRect(0, 0, 10, 20);
        return clip;
    }

    [Fact]
    public void Parts_become_named_layers_and_limbs_are_split()
    {
        Sprite hidden = Clip("tail"), mask = Clip("cutter"), hat = Clip("hat", Clip("c1"));
        // Neither a clip of alpha 0 nor one that serves as a mask may become a layer: "tail" and
        // "cutter" are missing from the names below.
        hidden.alpha = 0;
        hat.mask = mask;
        var figure = Clip("char",
            Clip("DropShadow", Clip("ground"), Clip("stool")), hidden,
            Clip("thigh", Clip("c1"), Clip("skinc")),
            Clip("belt", Clip("shirt"), Clip("belt", Clip("c1"))),
            Clip("head", Clip("head", hat, mask, Clip("gchPNG_7"), Clip("gchEyebrowSplitV1"), Clip("blush", Clip("c2")))));

        // From back to front. Of the shadow only the stool is kept, and a belt within a belt is
        // not named twice.
        Assert.Equal(
            [
                "Stool", "Front Leg / Skin", "Front Leg / Pants", "Belt / Shirt", "Belt",
                "Head / Hat", "Imported PNG / gchPNG_7", "Eyebrows", "Head / blush",
            ],
            new LayerCapture().Capture(figure).Layers.Select(layer => layer.Name));
    }

    [Fact]
    public void Layers_are_cropped_placed_and_coloured_as_on_the_screen()
    {
        Sprite cape = Clip("cape"), holder = Clip("holder", Clip("char", Clip("hat"), cape));
        cape.x = 5;
        cape.y = -10;
        // The holder's scale must not reach the layers, while its colour must: it turns the red
        // parts blue.
        holder.scaleX = -7;
        holder.SetColorFromScript(new(redMultiplier: 0, blueOffset: 255));

        var bundle = new LayerCapture().Capture((Sprite)holder.getChildAt(0));
        // Together the parts cover 15 by 30, from y = -10 to 20. They are drawn three times as
        // large, 45 by 90, with a margin of 16 on each side. The cape starts at x = 5 * 3 + 16 =
        // 31.
        Assert.Equal((45 + 32, 90 + 32), (bundle.Width, bundle.Height));
        Assert.Equal([(16, 46, 30, 60), (31, 16, 30, 60)], bundle.Layers.Select(layer => (layer.Left, layer.Top, layer.Bitmap.W, layer.Bitmap.H)));
        // The first point lies left of the cape and above the hat, the second within the cape.
        Assert.Equal((0u, 0xFF0000FF), (bundle.Merged.getPixel32(20, 20), bundle.Merged.getPixel32(40, 20)));
    }

    [Fact]
    public void What_is_no_figure_is_refused()
    {
        Assert.Equal("Character unavailable", Refusal(null));
        // 161 parts are too many, though each of them could be drawn.
        Assert.Equal("Invalid character parts", Refusal(Clip("char", [.. Enumerable.Range(0, 161).Select(_ => Clip("hat"))])));
        Assert.Equal("Character is empty", Refusal(Clip("char", new Sprite())));

        static string? Refusal(Sprite? figure) => Assert.Throws<AsThrow>(() => new LayerCapture().Capture(figure)).Value["message"].Text;
    }
}

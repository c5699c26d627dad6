using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The clips that show one part by itself. Their frame chooses the kind of part; the clips on it, "itemx" and so on, have a
/// frame for every style, which lies in the middle and is as large as the room allows.
/// </summary>
static class Previews
{
    static readonly SKColor wellColour = Seen(SKColor.Parse("#DAD7F6")), cardColour = Seen(SKColor.Parse("#F0E7FE"));

    /// <summary>The size of the styles in the picker, and in a row of a tab.</summary>
    public static readonly SKSize CellRoom = new(84, 69), RowRoom = new(124, 58);

    // each of one flat colour where the styles lie
    static readonly Drawing
        cellGround = Seen(El("card", -49, -42, 98, 84)) + Round(-47, -40, 94, 78.6f, 9, cardColour),
        rowGround = Round(-66, -31, 132, 62, 6, wellColour);

    /// <summary>The picker's cell, which can be pressed.</summary>
    public static readonly Clip Cell = Make("previewbox1_4915", PartCategory.All, part => part.Number, part =>
        [cellGround, .. Styles(part, CellRoom, cardColour), Area("itembt", -49, -42, 98, 84).Keep()]);

    /// <summary>What stands in the well of a row with colours, and in that of one without.</summary>
    public static readonly Clip Row = InRows("smmalboxall_4922", colours: true), PlainRow = InRows("", colours: false);

    static Clip InRows(string @class, bool colours) =>
        Make(@class, PartCategory.All.Where(part => part.Swatches.Length > 0 == colours), part => part.PreviewFrame, part =>
            [rowGround, .. Styles(part, RowRoom, wellColour)]);

    static Clip Make(string @class, IEnumerable<PartCategory> parts, Func<PartCategory, int> frame, Func<PartCategory, Frame> show)
    {
        var clip = new Clip(@class);
        foreach (var part in parts) clip[frame(part)] = show(part);
        return clip;
    }

    /// <summary>
    /// The pieces of a part, lowest first. For "none" the game just hides them: so its sign lies below, and every style begins
    /// with a patch of the ground's colour over it.
    /// </summary>
    static IEnumerable<Placed> Styles(PartCategory part, SKSize room, SKColor ground)
    {
        var display = PartDisplay.Of(part);
        var pieces = display.Order.Select(n => (Number: n, Clip: new Clip())).ToArray();
        Placed patch = Round(-22, -24, 44, 48, 0, ground);

        foreach (int style in display.Styles)
        {
            var look = display.Style(style);
            var fit = look.Into(room);
            foreach (var (number, clip) in pieces)
                clip[style] =
                [
                    .. part.CanBeNone && clip == pieces[0].Clip ? [patch] : (Placed[])[],
                    .. look.Pieces[number - 1].Select(layer => layer with { Matrix = layer.Matrix * fit }),
                ];
        }

        if (part.CanBeNone) yield return None;
        foreach (var (number, clip) in pieces) yield return Named(part.PieceClips[number - 1], clip);
    }

    static Drawing None =>
        Seen(Round(-12, -20, 24, 24, 12, Faint, 2.4f) + Line("M-8.4 0.4L8.4 -16.4", Faint, 2.4f) + Text("None", 0, 15, 11, Faint));
}

namespace Plumiver.Game;

/// <summary>Which character or prop of the scene lies under the pointer, by its number; 0 for none.</summary>
sealed class ScenePicking(CustomiseScreen screen) : Feature(screen)
{
    const double FaintestAlpha = 0.02, LargestPart = 900;
    const uint FaintestPixel = 0x18;

    /// <summary>The last press that was asked about, and the character under it.</summary>
    [Names("gspEvent")] public MouseEvent? LastPress;
    [Names("gspChosen")] public int LastCharacter;

    bool Shows(MovieClip? holder) => holder is { visible: true } && holder.Parent == game;

    IEnumerable<int> Characters =>
        Enumerable.Range(1, SceneRecord.Characters).Where(n => Shows(game.charOf[n]) && game.scenechar[n] == Scene.OnScene);

    int Foremost(Family<MovieClip> holders, IEnumerable<int> numbers) =>
        numbers.OrderByDescending(n => game.getChildIndex(holders[n])).FirstOrDefault();

    [Names("gstPropAt")]
    public int PropAt(MouseEvent press) => Foremost(game.prop, Enumerable.Range(1, SceneRecord.Props).Where(n =>
        Shows(game.prop[n]) && game.propon[n].Int != 0 && game.prop[n].hitTestPoint(press.stageX, press.stageY, shapeFlag: true)));

    /// <summary>Thin limbs are easily missed: a press between them takes the character to whose middle it is nearest.</summary>
    [Names("gspCharAt")]
    public int FindCharacter(MouseEvent press)
    {
        int hit = Foremost(game.charOf, Characters.Where(n => Hits(game.charOf[n], press.stageX, press.stageY)));
        if (hit > 0) return hit;

        var (x, y) = game.ToLocal(press.stageX, press.stageY);
        return (from n in Characters
                let box = BoxOf(game.charOf[n])
                where box != null && box.contains(x, y)
                orderby double.Hypot(box.x + box.width / 2 - x, box.y + box.height / 2 - y)
                select n).FirstOrDefault();
    }

    /// <summary>The same, worked out once for each press.</summary>
    public int CharacterAt(MouseEvent press)
    {
        if (press != LastPress) (LastPress, LastCharacter) = (press, FindCharacter(press));
        return LastCharacter;
    }

    /// <summary>Whether something that can be seen of an object lies at a point of the stage.</summary>
    [Names("gspHits")]
    public bool Hits(DisplayObject? o, double x, double y) => o switch
    {
        not { visible: true, alpha: > FaintestAlpha } => false,
        Bitmap bitmap => o.ToLocal(x, y) is var (u, v) && bitmap.bitmapData?.getPixel32((int)Math.Floor(u), (int)Math.Floor(v)) >> 24 > FaintestPixel,
        DisplayObjectContainer holder => Parts(holder).Any(part => part.mask?.hitTestPoint(x, y, shapeFlag: true) != false && Hits(part, x, y)),
        _ => o.hitTestPoint(x, y, shapeFlag: true),
    };

    /// <summary>The box round what can be seen of an object, in the game's coordinates; null when that is nothing.</summary>
    [Names("gspBox")]
    public Rectangle? BoxOf(DisplayObject? o)
    {
        if (o is not { visible: true, alpha: > FaintestAlpha }) return null;
        if (o is not DisplayObjectContainer holder)
            return o.getBounds(game) is { width: > 0 and < LargestPart, height: > 0 and < LargestPart } own ? own : null;

        Rectangle? all = null;
        foreach (var part in Parts(holder))
        {
            var box = BoxOf(part);
            if (part.mask is { } mask) box = box?.intersection(mask.getBounds(game));
            if (box?.isEmpty() == false) all = all?.union(box) ?? box;
        }
        return all;
    }

    /// <summary>The children that are drawn, which masks are not.</summary>
    static IEnumerable<DisplayObject> Parts(DisplayObjectContainer holder) =>
        Enumerable.Range(0, holder.numChildren).Select(holder.getChildAt).Where(child => child.MaskedBy == null);
}

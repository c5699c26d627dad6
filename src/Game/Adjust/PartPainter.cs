namespace Plumiver.Game;

/// <summary>Adjusts a figure's hair and what it wears and holds.</summary>
sealed class PartPainter(CustomiseScreen screen, PartPlacer placer) : Feature(screen)
{
    sealed record Piece(SettingKey Key, AttachPoint Point);

    static readonly Piece[]
        hair = [.. SettingKey.HairItems.Select(item => new Piece(SettingKey.Adjust(item)!, PictureCategory.Named(item)!.Points[0]))],
        others = PiecesOf(category => category.Part?.Tab == Tab.Other),
        fitted = PiecesOf(SettingKey.IsFitted);

    /// <summary>The settings that each step shows.</summary>
    public static readonly UInt128 HairSettings = Bits(hair), OtherSettings = Bits(others), FitSettings = Bits(fitted);

    /// <summary>Those that move a child of the figure itself, as a pose does too.</summary>
    public static readonly UInt128 PosedSettings = Bits(others.Where(piece => piece.Point.Path.Length == 1));

    static Piece[] PiecesOf(Func<PictureCategory, bool> isMeant) =>
    [
        .. from category in PictureCategory.All.Where(isMeant)
           from point in category.Points
           select new Piece(SettingKey.Fit(point.Category, point.Index)!, point),
    ];

    static UInt128 Bits(IEnumerable<Piece> pieces) => pieces.Aggregate(UInt128.Zero, (bits, piece) => bits | piece.Key.Bit);

    /// <summary>From the figure down to a part that is adjusted as a whole.</summary>
    public static string[] PathOf(string item) => PictureCategory.Named(item)?.Points[0].Path ?? [item];

    [Names("gchPaintHairParts")]
    public void PaintHair(DisplayObject? avatar, int slot)
    {
        foreach (var piece in hair) placer.Adjust(avatar.Find(piece.Point.Path), game.Settings[slot].Adjustments(piece.Key).Both);
    }

    [Names("gchPaintOtherParts")]
    public void PaintExtras(DisplayObject? avatar, int slot)
    {
        foreach (var (key, point) in others)
        {
            if (avatar.Find(point.Path) is not { } part) continue;

            var adjustment = Shown(key, slot, point);
            if (point.Category == PictureCategory.Scarf.Number && avatar is CharacterRig figure) PaintScarf(figure, part, adjustment);
            else placer.Adjust(part, adjustment);
        }
    }

    [Names("gpxPaintNative")]
    public void PaintFits(DisplayObject? avatar, int slot)
    {
        foreach (var (key, point) in fitted) ApplyFit(avatar.Find(point.Path), point.Path, Shown(key, slot, point));
    }

    /// <summary>The fit of a built-in item; none while an own picture stands in for it.</summary>
    public Adjustment Shown(SettingKey key, int slot, AttachPoint point)
    {
        var adjustment = game.Settings[slot].Adjustments(key).Both;
        if (adjustment.IsNeutral || game.Pictures.Worn(slot, point) is not { } picture) return adjustment;
        return game.Pictures.Decoded.Image(picture.Id) == null ? adjustment : Adjustment.Neutral;
    }

    /// <summary>Poses move the figure's own children, such as thigh and weapon, so a fit moves what is inside them.</summary>
    void ApplyFit(DisplayObject? part, string[] path, in Adjustment fit)
    {
        if (path.Length > 1 || part is not DisplayObjectContainer holder)
        {
            placer.Adjust(part, fit);
            return;
        }

        // one pivot for all layers, or they would drift apart
        var change = fit.IsNeutral ? Mat.Identity : fit.Around(placer.ContentsPivot(holder));
        for (int i = 0; i < holder.numChildren; i++)
            if (PartPlacer.IsFitted(holder.getChildAt(i))) placer.Place(holder.getChildAt(i), change);
    }

    /// <summary>A scarf is adjusted on the upright body, so that it keeps its place on one that leans or lies.</summary>
    public void PaintScarf(CharacterRig avatar, DisplayObject part, in Adjustment adjustment)
    {
        if (adjustment.IsNeutral || BodyMovement(avatar) is not { } movement)
        {
            placer.Adjust(part, adjustment);
            return;
        }

        var upright = movement.Inverse();
        var (x, y) = placer.Pivot(part);
        placer.Place(part, Mat.Mul(movement, Mat.Mul(adjustment.Around(upright.Apply(x, y)), upright)));
    }

    /// <summary>How the timeline has moved the body since its first frame; null for a figure without one.</summary>
    public static Mat? BodyMovement(CharacterRig avatar)
    {
        if (avatar.body?.TimelineMat is not { } now || avatar.Sym is not { } timeline) return null;

        foreach (int i in timeline.Frames[0])
            if (Rig.Current!.Strings[timeline.Table[i].Name] == nameof(avatar.body)) return Mat.Mul(now, timeline.Table[i].M.Inverse());
        return null;
    }
}

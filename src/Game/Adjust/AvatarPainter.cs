using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>
/// Lays each character's settings over the figure that the movie has dressed, in every step: outlines, adjustments, fits and
/// own pictures. Where nothing has changed, nothing is written, so a resting figure asks for no new frame.
/// </summary>
sealed class AvatarPainter(CustomiseScreen screen, Outlines outlines, BrowPainter brows, FacePainter face, PartPainter parts,
    FilmCache films, PosePainter poses, PicturePainter pictures) : Feature(screen)
{
    /// <summary>Paints all figures; one that fails doesn't keep the others from it.</summary>
    [Names("gchApplyOutlines")]
    public void PaintAll()
    {
        foreach (var (holder, slot) in new ShownFigures(game, Slot))
        {
            try
            {
                Paint(holder, slot);
            }
            catch (Exception failure)
            {
                Stage.Report(failure, "paint a figure");
            }
        }
    }

    [Names("gchPaintAvatar")]
    public void Paint(DisplayObject? holder, int slot)
    {
        if (holder is not { visible: true } || slot is < 1 or > CharacterRecord.Slots || holder.FindStage() == null) return;
        if (films.Shows(holder)) return;

        // what the figure wore in the last step may have to come off
        var avatar = new ShownFigure(holder, slot).Avatar;
        var painted = HandedOver.PaintedSettings.GetValue(avatar, static _ => new StrongBox<UInt128>());
        UInt128 inUse = game.Settings[slot].InUse(), due = painted.Value |= inUse;

        // an own pose moves some of the same clips, and must find them adjusted
        var posed = (due & PartPainter.PosedSettings) != 0 ? avatar as MovieClip : null;
        bool suspended = posed != null && poses.Cache.Suspend(posed);
        if (posed != null && !suspended) poses.LiftFrom(posed);
        try
        {
            Paint(avatar, slot, due);
            painted.Value = inUse;
        }
        finally
        {
            if (suspended) poses.Cache.Resume(posed!);
        }
    }

    void Paint(DisplayObject avatar, int slot, UInt128 due)
    {
        foreach (var row in ColourRow.All)
            if (IsDue(row.Outline.Bit)) outlines.Paint(avatar, row, slot);

        brows.Paint(avatar, slot);
        if (IsDue(FacePainter.Settings))
        {
            // the irises start from where the eyes have just been put
            face.Paint(avatar, slot);
            face.PaintIrises(avatar, slot);
        }
        if (IsDue(PartPainter.HairSettings)) parts.PaintHair(avatar, slot);
        if (IsDue(PartPainter.OtherSettings)) parts.PaintExtras(avatar, slot);
        if (IsDue(PartPainter.FitSettings)) parts.PaintFits(avatar, slot);
        pictures.Paint(avatar, slot);

        bool IsDue(UInt128 settings) => (due & settings) != 0;
    }
}

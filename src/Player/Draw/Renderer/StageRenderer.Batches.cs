using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>What is drawn into a bitmap gets no second chance, so it is painted in as many batches as the atlas pages need.</summary>
partial class StageRenderer
{
    /// <summary>Paints the mesh; set while the walk may be cut into batches.</summary>
    Action<Mesh>? paintBatch;

    /// <summary>The batch began for the sake of what is being drawn right now: another would not help.</summary>
    bool roomWasMade;

    /// <summary>Builds an object and hands each batch to <paramref name="paint"/>; false when even so a part found no room.</summary>
    internal bool BuildInBatches(DisplayObject top, in Mat at, in Tint tint, Action<Mesh> paint)
    {
        atlas.EnterBuild(BuildOf.Bitmap);
        try
        {
            // nearly everything fits at once, and then its art is decoded side by side
            WalkUntilLoaded(top, at, tint, fromCatalog: false);
            if (gaps != Gaps.None)
            {
                painter.Begin();
                (buildTop, paintBatch, gaps) = (top, paint, Gaps.None);
                Draw(top, at, tint);
            }
            paint(Mesh);
            return gaps == Gaps.None;
        }
        finally
        {
            if (paintBatch != null) atlas.FreeIdlePages();
            (buildTop, paintBatch) = (null, null);
            atlas.LeaveBuild();
        }
    }

    /// <summary>Paints what the mesh holds and frees its pages; false where the mesh has to stay whole.</summary>
    bool NextBatch()
    {
        if (paintBatch == null) return false;

        paintBatch(Mesh);
        Mesh.Clear();
        atlas.NextBatch();
        return true;
    }

    /// <summary>Whether what just lacked something is worth a second try; if not, its gaps become those of the build.</summary>
    bool MadeRoomFor(ref Gaps lacking)
    {
        roomWasMade = lacking != Gaps.None && !roomWasMade && NextBatch();
        if (!roomWasMade) gaps |= lacking;
        lacking = Gaps.None;
        return roomWasMade;
    }

    // a walk in batches can't start over
    void LoadAtOnce(int art)
    {
        if (atlas.IsResident(art)) return;

        atlas.LoadMany([art]);
        if (!atlas.IsResident(art) && NextBatch()) atlas.LoadMany([art]);
    }
}

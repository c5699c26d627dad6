using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>Why a build had to leave images out.</summary>
[Flags]
enum Gaps
{
    None = 0,

    /// <summary>They are on their way, and worth another build.</summary>
    Waiting = 1,

    /// <summary>The atlas pages are full; building again at once would not help.</summary>
    NoRoom = 2,
}

/// <summary>
/// Turns a display tree into a mesh of textured, tinted polygons. One renderer draws the stage; <see cref="Offscreen"/>
/// has others, which draw single objects into textures.
/// </summary>
public sealed partial class StageRenderer : IDisposable
{
    /// <summary>A walk that meets art it lacks starts over when it is there; more than this is left to the next build.</summary>
    const int MostWalks = 4;

    /// <summary>Time that a build may spend on images that arrived in the background.</summary>
    internal const double DeferBudgetMs = 6;

    /// <summary>Pixels a unit for drawings on the stage, whatever their scale: they are rasterised once.</summary>
    const float StageDetail = 2;

    readonly Offscreen offscreen;
    readonly ShapeAtlas atlas;
    readonly Painter painter;
    readonly Thumbnails? thumbnails;
    readonly ClipImages clipImages;
    readonly FilterImages filterImages;

    readonly Matrix identity = new();

    /// <summary>Art that the walk lacked, with the most screen pixels a unit that it is shown with.</summary>
    readonly Dictionary<int, float> missingArt = [];
    DisplayObject? buildTop;
    int lastRound;
    Gaps gaps;

    /// <summary>The walk is below an object whose images come from the catalog.</summary>
    bool deferred;

    /// <summary>When the build breaks off, as a timestamp; the images that it has made by then stay.</summary>
    long stopAt = long.MaxValue;
    int madeBefore;

    /// <summary>The renderer of the stage.</summary>
    /// <param name="thumbnailFolder">Where thumbnails are kept between runs; null keeps none.</param>
    public StageRenderer(Offscreen offscreen, string? thumbnailFolder = null)
        : this(offscreen, new Thumbnails(offscreen, thumbnailFolder))
    {
    }

    internal StageRenderer(Offscreen offscreen, Thumbnails? thumbnails)
    {
        this.offscreen = offscreen;
        this.thumbnails = thumbnails;
        atlas = offscreen.Atlas;
        Mesh = new(offscreen.Gpu);
        painter = new(Mesh);
        clipImages = new(offscreen);
        filterImages = new(offscreen);
    }

    /// <summary>What the last build drew, in the coordinates of the stage.</summary>
    public Mesh Mesh { get; }

    /// <summary>Screen pixels a stage unit. Text, filters and thumbnails are made for it.</summary>
    public float PixelsPerUnit { get; set; } = 1;

    /// <summary>Polygons and runs of the last build.</summary>
    public int Quads => painter.Polygons;
    public int Draws => Mesh.Runs;

    /// <summary>Builds that kept the old frame, since a catalog was not ready.</summary>
    public int CatalogWaitFrames { get; private set; }

    /// <summary>The cells of pickers; only the stage's renderer has them.</summary>
    public Thumbnails? Thumbnails => thumbnails;

    RenderTimes Times => offscreen.Times;

    bool OfStage => thumbnails != null;

    /// <summary>The last build ran out of time, and the mesh isn't whole.</summary>
    public bool BrokenOff { get; private set; }

    /// <summary>Builds the mesh of the stage, which is marked as dirty again while images are on their way.</summary>
    /// <param name="budgetMs">About how long it may take to make images. Those that it has no time for are left to the next build.</param>
    public void Build(Stage stage, double budgetMs = double.PositiveInfinity)
    {
        atlas.EnterBuild(BuildOf.Stage, goesOn: BrokenOff);
        int begun = atlas.Stamp;
        try
        {
            Stage.CatalogPending = !thumbnails!.PrepareCatalog(stage, PixelsPerUnit, out bool catalogComplete);
            if (!catalogComplete) Stage.Dirty = true;
            if (Stage.CatalogPending)
            {
                // the old mesh stays
                CatalogWaitFrames++;
                return;
            }

            stopAt = After(budgetMs);
            atlas.KeepBudgets();
            atlas.PumpArt(DeferBudgetMs);

            // what arrived by itself is no progress: each arrival would break off a walk that lacks nothing
            (BrokenOff, madeBefore) = (false, Made);
            WalkUntilLoaded(stage, Mat.Identity, Tint.Identity, fromCatalog: false);
            if ((gaps & Gaps.Waiting) != 0 || atlas.Catalog.Busy || atlas.ArtBusy) Stage.Dirty = true;
            if (BrokenOff) return;

            thumbnails.Presented();
            atlas.PinPresented();
            ForgetCrowded();
            offscreen.ForgetCrowded();
            offscreen.Bitmaps.ForgetCrowded(begun);
        }
        finally
        {
            atlas.LeaveBuild();
        }
    }

    /// <summary>Builds the mesh of an object under a matrix and colour, whatever its own place, colour and visibility.</summary>
    /// <param name="fromCatalog">Draw the small versions of images that the catalog holds.</param>
    internal Gaps Build(DisplayObject top, in Mat at, in Tint tint, bool fromCatalog)
    {
        atlas.EnterBuild(BuildOf.Object);
        try
        {
            WalkUntilLoaded(top, at, tint, fromCatalog);
            return gaps;
        }
        finally
        {
            atlas.LeaveBuild();
        }
    }

    /// <summary>Makes images that the object lacks, for about so long; true when it has all.</summary>
    internal bool Prepare(DisplayObject top, in Mat at, double budgetMs)
    {
        atlas.EnterBuild(BuildOf.Bitmap);
        try
        {
            stopAt = After(budgetMs);
            (BrokenOff, madeBefore) = (false, Made);
            WalkUntilLoaded(top, at, Tint.Identity, fromCatalog: false);
            atlas.KeepForLater();
            return !BrokenOff;
        }
        finally
        {
            (stopAt, BrokenOff) = (long.MaxValue, false);
            atlas.LeaveBuild();
        }
    }

    static long After(double ms) => double.IsFinite(ms) ? Stopwatch.GetTimestamp() + (long)(ms * Stopwatch.Frequency / 1000) : long.MaxValue;

    /// <summary>Only a walk finds out which images it needs: those that it lacks are loaded, and it starts over.</summary>
    void WalkUntilLoaded(DisplayObject top, in Mat at, in Tint tint, bool fromCatalog)
    {
        buildTop = top;
        for (int walk = 1; walk <= MostWalks; walk++)
        {
            long start = Stopwatch.GetTimestamp();
            int startGeneration = atlas.Generation;
            painter.Begin();
            missingArt.Clear();
            (gaps, deferred) = (Gaps.None, fromCatalog);
            Draw(top, at, tint);
            if (OfStage) Times.Walk += Stopwatch.GetElapsedTime(start);

            if (missingArt.Count > 0)
            {
                if (stopAt == long.MaxValue) atlas.LoadMany(missingArt);
                else if (!atlas.LoadUntil(stopAt, missingArt)) BreakOff();
            }
            if (BrokenOff) break;

            if (atlas.Generation != startGeneration) gaps |= Gaps.NoRoom;
            else if (missingArt.Count == 0) break;
        }
        buildTop = null;
    }

    /// <summary>For the stage's renderer, every few seconds: frees all textures that were not drawn since the last call.</summary>
    public void FreeIdle()
    {
        int stamp = atlas.FreeIdle(since: lastRound);
        lastRound = atlas.Stamp;
        ForgetBefore(stamp);
        offscreen.ForgetBefore(stamp);
    }

    /// <summary>For the stage's renderer: lets go of everything that was drawn into textures, and has it drawn anew.</summary>
    public void ForgetDrawn()
    {
        ForgetBefore(int.MaxValue);
        offscreen.ForgetBefore(int.MaxValue);
        thumbnails!.Forget();
        Stage.Dirty = true;
    }

    /// <summary>Lets go of the textures that no build from this one on has drawn.</summary>
    internal void ForgetBefore(int stamp)
    {
        clipImages.ForgetBefore(stamp);
        filterImages.ForgetBefore(stamp);
    }

    internal void ForgetCrowded() => clipImages.ForgetCrowded();

    /// <summary>The one rule of what can be seen, with the colours that an object shows in.</summary>
    internal static bool Shows(DisplayObject o, in Tint parent, out Tint tint)
    {
        tint = parent;
        if (!o.visible || o.MaskedBy != null) return false;

        tint = Tint.Compose(parent, o.Tint.ToTint());
        return tint.am > 0.001f || tint.aa > 0;
    }

    /// <summary>
    /// The rest is left to the next build, which finds made what this one has made. One that has made nothing goes on to its end:
    /// on a machine too slow for the walk alone, no build would ever be whole.
    /// </summary>
    bool TimeIsUp
    {
        get
        {
            if (stopAt == long.MaxValue || Stopwatch.GetTimestamp() < stopAt || Made == madeBefore) return false;
            BreakOff();
            return true;
        }
    }

    void BreakOff()
    {
        BrokenOff = true;
        gaps |= Gaps.Waiting;
    }

    /// <summary>Counts the images that were made for the stage.</summary>
    int Made => atlas.Uploads + Times.Made;

    void Walk(DisplayObject o, in Mat parent, in Tint parentTint)
    {
        if (!TimeIsUp && Shows(o, parentTint, out var tint)) Draw(o, Mat.Mul(parent, o.LocalMat), tint);
    }

    void Draw(DisplayObject o, in Mat world, in Tint tint)
    {
        if (o.ThumbCache && thumbnails != null && o != buildTop)
        {
            // these keep to a budget of their own, and come one by one
            int before = Made;
            thumbnails.DrawThumb(o, world, tint, painter);
            madeBefore += Made - before;
            return;
        }

        // only the stage waits for catalogs; what is drawn once wants the images themselves
        bool fromCatalog = o.DeferArt && OfStage;
        if (fromCatalog && atlas.Catalog.Lacks(o, tint))
        {
            // it shows all of its images or none
            gaps |= Gaps.Waiting;
            return;
        }

        var outer = (deferred, painter.Mask, painter.Masks);
        deferred |= fromCatalog;
        if (o.clipShape is { } shape)
        {
            var lacking = Gaps.None;
            do painter.Mask = clipImages.GetClip(o, shape, world, ref lacking);
            while (MadeRoomFor(ref lacking));
        }
        if (o.MaskObject is { } mask) PushMask(mask, Mat.Mul(world, Relation(mask, o)));

        // the filters of the top object are left to whoever asked for its image
        if (o != buildTop && o.FilterList is { length: > 0 } filters) Filtered(o, filters, world, tint);
        else DrawContent(o, world, tint);

        (deferred, painter.Mask, painter.Masks) = outer;
    }

    void Filtered(DisplayObject o, AsArray filters, in Mat world, in Tint tint)
    {
        var lacking = Gaps.None;
        FilterImage? image;
        do image = filterImages.Get(o, filters, ScaleOf(world), PixelsPerUnit, deferred, ref lacking);
        while (MadeRoomFor(ref lacking));

        if (image?.Texture is { } texture) painter.Quad(texture, Mat.Mul(world, image.Place), tint);
    }

    void DrawContent(DisplayObject o, in Mat world, in Tint tint)
    {
        switch (o)
        {
            case DisplayObjectContainer container:
                if (o is Sprite { OwnGraphics: { } drawing }) Vector(drawing, world, tint);
                if (container.Kids.Count > 0) Kids(container.Kids, world, tint);
                break;
            case Shape shape:
                if (shape.ArtId != 0) Art(shape, shape.ArtId, world, tint);
                if (shape.OwnGraphics is { } sketch) Vector(sketch, world, tint);
                break;
            case Bitmap { bitmapData: { W: > 0, H: > 0 } data } bitmap:
                float scale = LargerScaleOf(world) * PixelsPerUnit;
                if (bitmap.HasSmoothEdges)
                {
                    var (rimmed, across, down) = offscreen.Bitmaps.RimmedImageOf(data, scale);
                    painter.Quad(rimmed, -across, -down, data.W + 2 * across, data.H + 2 * down, world, tint);
                }
                else painter.Quad(offscreen.Bitmaps.ImageOf(data, bitmap.smoothing, scale), 0, 0, data.W, data.H, world, tint);
                break;
            case StaticText text:
                Art(text, text.ArtId, world, tint);
                break;
            case TextField field:
                Text(field, world, tint);
                break;
        }
    }

    /// <summary>
    /// Draws children in order. A mask layer is not drawn itself: it cuts the siblings after it, up to the first that a
    /// script added or that lies above the layer's depth.
    /// </summary>
    void Kids(List<DisplayObject> kids, in Mat world, in Tint tint)
    {
        int masks = painter.Masks, maskedDepth = -1;
        for (int i = 0; i < kids.Count; i++)
        {
            var child = kids[i];
            if (maskedDepth >= 0 && (child.TimelineDepth < 0 || child.TimelineDepth > maskedDepth))
            {
                painter.Masks = masks;
                maskedDepth = -1;
            }

            if (child.ClipDepth < 1)
            {
                Walk(child, world, tint);
                continue;
            }
            painter.Masks = masks;
            PushMask(child, Mat.Mul(world, child.LocalMat));
            maskedDepth = child.ClipDepth;
        }
        painter.Masks = masks;
    }

    // masks cut by the bounds of the masking object
    void PushMask(DisplayObject mask, in Mat world)
    {
        DisplayObject.Box box = default;
        mask.AddBounds(identity, ref box, strokes: true);
        painter.PushMask((float)box.X0, (float)box.Y0, (float)(box.X1 - box.X0), (float)(box.Y1 - box.Y0), world);
    }

    /// <summary>How much a matrix enlarges widths.</summary>
    internal static float ScaleOf(in Mat m) => MathF.Sqrt(m.a * m.a + m.b * m.b);

    static float LargerScaleOf(in Mat m) => MathF.Sqrt(MathF.Max(m.a * m.a + m.b * m.b, m.c * m.c + m.d * m.d));

    /// <summary>From the coordinates of one object to those of another, wherever the two stand.</summary>
    internal static Mat Relation(DisplayObject from, DisplayObject to)
    {
        // what lies above both is left out: it would change the last digits whenever it moves, and with them every hash
        DisplayObject? shared = to;
        while (shared != null && !Stage.IsWithin(from, shared)) shared = shared.Parent;
        return Mat.Mul(PlaceIn(shared, to).Inverse(), PlaceIn(shared, from));
    }

    static Mat PlaceIn(DisplayObject? outer, DisplayObject o)
    {
        var place = Mat.Identity;
        for (var inner = o; inner != outer; inner = inner.Parent) place = Mat.Mul(inner!.LocalMat, place);
        return place;
    }

    void Art(DisplayObject o, int art, in Mat world, in Tint tint)
    {
        float detail = LargerScaleOf(world) * PixelsPerUnit;
        if (paintBatch != null) LoadAtOnce(art);

        if (deferred ? atlas.Catalog.TryGet(art, out var region) : atlas.TryGetLoaded(art, out region, detail))
        {
            ref var record = ref Rig.Current!.Art[art];
            painter.Quad(region, record.XMin, record.YMin, world, tint);
        }
        else if (atlas.WaitsForRoom(art)) gaps |= Gaps.NoRoom;
        else if (!atlas.HasFailed(art))
        {
            gaps |= Gaps.Waiting;
            if (!deferred) missingArt[art] = Math.Max(detail, missingArt.GetValueOrDefault(art));
            Times.CountMissing(o, deferred);
        }
    }

    void Vector(Graphics drawing, in Mat world, in Tint tint)
    {
        if (drawing.IsEmpty) return;
        if (drawing.OnlyPictureQuads)
        {
            PictureQuads(drawing, world, tint);
            return;
        }

        float detail = OfStage ? StageDetail : DetailFor(world);
        RasterFrame frame;
        while (!drawing.RasterSize(detail, out frame) || Math.Max(frame.W, frame.H) > atlas.LargestImage)
        {
            if (frame.W < 1 || frame.H < 1) return;   // nothing to see
            detail /= 2;                              // too large to keep as it is
        }

        RasterKey key = new((ulong)drawing.ContentHash, detail);
        if (!atlas.TryGetRaw(key, out var region))
        {
            if (atlas.Building == BuildOf.Bitmap && gaps.HasFlag(Gaps.NoRoom)) return;   // this walk is lost already

            var pixels = offscreen.Rasterize(drawing, detail, out frame);
            long start = Stopwatch.GetTimestamp();
            bool placed = atlas.TryAddRaw(key, pixels, frame.W, frame.H, detail, out region) ||
                NextBatch() && atlas.TryAddRaw(key, pixels, frame.W, frame.H, detail, out region);
            Times.Placing += Stopwatch.GetElapsedTime(start);
            if (!placed)
            {
                gaps |= Gaps.NoRoom;
                return;
            }
        }
        painter.Quad(region, frame.OriginX, frame.OriginY, world, tint);
    }

    /// <summary>Pixels a unit for an object drawn once: a power of two, so that small changes of scale share a raster.</summary>
    static float DetailFor(in Mat world)
    {
        float scale = LargerScaleOf(world);
        return scale > 0 ? Math.Clamp(MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) - 0.001f)), 1 / 64f, 64) : 1;
    }

    // bitmaps on four corners need no rasteriser
    void PictureQuads(Graphics drawing, in Mat world, in Tint tint)
    {
        Span<Painter.Corner> corners = stackalloc Painter.Corner[4];
        foreach (var item in drawing.Items)
        {
            var image = item.Fill.Image!;
            if (image.W < 1 || image.H < 1 || TimeIsUp) continue;

            var place = item.Fill.ImageMatrix?.ToMat() ?? Mat.Identity;
            var toImage = place.Inverse();
            float scale = LargerScaleOf(Mat.Mul(world, place)) * PixelsPerUnit;
            bool once = true;
            for (int i = 0; i < 4; i++)
            {
                var point = item.Paths[0][i];
                var (u, v) = toImage.Apply(point.X, point.Y);
                corners[i] = Painter.Corner.At(world.Apply(point.X, point.Y), u / image.W, v / image.H);
                once &= u > -0.01f && v > -0.01f && u < image.W + 0.01f && v < image.H + 0.01f;
            }

            // a bitmap shown once must not take its edges from the opposite side
            var wrap = once ? Wrap.Clamp : Wrap.Repeat;
            painter.Polygon(offscreen.Bitmaps.ImageOf(image, item.Fill.Smooth, scale) with { Wrap = wrap }, corners, tint);
        }
    }

    public void Dispose()
    {
        Mesh.Dispose();
        clipImages.Dispose();
        filterImages.Dispose();
        thumbnails?.Dispose();
    }
}

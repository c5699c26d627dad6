using System.Diagnostics;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Turns a display tree into a mesh of textured, tinted polygons. One renderer draws the stage; <see cref="Offscreen"/>
/// has others, which draw single objects into textures.
/// </summary>
public sealed partial class StageRenderer : IDisposable
{
    /// <summary>A walk that meets art it lacks starts over when it is there; more than this is left to the next build.</summary>
    const int MostWalks = 4;

    /// <summary>Time that a build may spend on pictures that arrived in the background.</summary>
    const double PumpMs = 6;

    /// <summary>Pixels a unit for drawings on the stage, whatever their scale: they are rasterised once.</summary>
    const float StageDetail = 2;

    readonly Offscreen offscreen;
    readonly ShapeAtlas atlas;
    readonly Painter painter;
    readonly Thumbnails? thumbnails;
    readonly ClipPictures clipPictures;
    readonly FilterPictures filterPictures;

    readonly HashSet<int> missingArt = [];
    DisplayObject? top;
    int generation, deferred;

    // art is still to come; art found no room on any page
    bool leftOut, crowded;

    /// <summary>The renderer of the stage.</summary>
    /// <param name="thumbnailFolder">Where thumbnails are kept between runs; null keeps none.</param>
    public StageRenderer(Offscreen offscreen, string? thumbnailFolder = null) : this(offscreen, new Thumbnails(offscreen, thumbnailFolder)) { }

    internal StageRenderer(Offscreen offscreen, Thumbnails? thumbnails)
    {
        this.offscreen = offscreen;
        this.thumbnails = thumbnails;
        atlas = offscreen.Atlas;
        Mesh = new(offscreen.Gpu);
        painter = new(Mesh);
        clipPictures = new(offscreen);
        filterPictures = new(offscreen);
    }

    /// <summary>What the last build drew, in the coordinates of the stage.</summary>
    public Mesh Mesh { get; }

    /// <summary>Screen pixels a stage unit. Text, filters and thumbnails are made for it.</summary>
    public float PixelsPerUnit { get; set; } = 1;

    /// <summary>Polygons and runs of the last build.</summary>
    public int Quads => painter.Polygons;
    public int Draws => Mesh.Runs;

    /// <summary>Builds that kept the old picture, since a catalogue was not ready.</summary>
    public int CatalogWaitFrames { get; private set; }

    /// <summary>The cells of pickers; only the stage's renderer has them.</summary>
    public Thumbnails? Thumbnails => thumbnails;

    RenderTimes Times => offscreen.Times;

    /// <summary>Builds the mesh of the stage.</summary>
    public void Build(Stage stage) => Build(stage, Mat.Identity, Tint.Identity, fromCatalogue: false);

    /// <summary>Builds the mesh of an object under a matrix and colour, whatever its own place, colour and visibility.</summary>
    /// <param name="fromCatalogue">Draw the small versions of pictures that the catalogue holds.</param>
    /// <returns>Whether nothing was left out for want of a picture.</returns>
    internal bool Build(DisplayObject top, in Mat at, in Tint tint, bool fromCatalogue)
    {
        this.top = top;
        bool catalogueComplete = true;
        atlas.EnterBuild(ofStage: thumbnails != null);
        try
        {
            if (thumbnails != null)
            {
                bool ready = thumbnails.Prepare(top, PixelsPerUnit, PumpMs, out catalogueComplete);
                Stage.CatalogPending = !ready;
                if (!ready)
                {
                    CatalogWaitFrames++;
                    Stage.Dirty = true;
                    return false;
                }
                atlas.PumpArt(PumpMs);
            }

            for (int walk = 1; ; walk++)
            {
                long start = Stopwatch.GetTimestamp();
                painter.Begin();
                missingArt.Clear();
                leftOut = crowded = false;
                deferred = fromCatalogue ? 1 : 0;
                generation = atlas.Generation;
                Draw(top, at, tint);
                if (thumbnails != null) Times.Walk += Stopwatch.GetElapsedTime(start);

                if (missingArt.Count > 0) atlas.LoadMany(missingArt);
                else if (atlas.Generation == generation) break;
                if (walk == MostWalks) break;
            }

            clipPictures.EndBuild();
            filterPictures.EndBuild();
            offscreen.Bitmaps.EndBuild();

            bool complete = missingArt.Count == 0 && !leftOut;
            if (thumbnails != null)
            {
                if (!complete || !catalogueComplete || atlas.Catalogue.Busy || atlas.ArtBusy) Stage.Dirty = true;
                thumbnails.Presented();
                atlas.PinPresented();
            }
            return complete && !crowded;
        }
        finally
        {
            atlas.LeaveBuild();
            this.top = null;
        }
    }

    /// <summary>The one rule of what can be seen, with the colours that an object shows in.</summary>
    internal static bool Shows(DisplayObject o, in Tint parent, out Tint tint)
    {
        tint = parent;
        if (!o.visible || o.MaskedBy != null) return false;

        tint = Tint.Compose(parent, o.Tint.ToTint());
        return tint.am > 0.001f || tint.aa > 0;
    }

    void Walk(DisplayObject o, in Mat parent, in Tint parentTint)
    {
        if (Shows(o, parentTint, out var tint)) Draw(o, Mat.Mul(parent, o.LocalMat), tint);
    }

    void Draw(DisplayObject o, in Mat world, in Tint tint)
    {
        if (o.ThumbCache && thumbnails != null && o != top)
        {
            thumbnails.Draw(o, world, tint, painter);
            return;
        }

        int masks = painter.Masks, outerDeferred = deferred;
        var clip = painter.Clip;

        // only the stage waits for catalogues; what is drawn once wants the pictures themselves
        bool inCatalogue = o.DeferArt && thumbnails != null;
        if (inCatalogue) deferred++;

        // a catalogue cell shows all of its pictures or none
        if (inCatalogue && atlas.Catalogue.Lacks(o, tint)) leftOut = true;
        else
        {
            if (o.clipShape is { } shape) painter.Clip = clipPictures.Get(o, shape, world);
            if (o.MaskObject is { } mask) PushMask(mask, Mat.Mul(world, Relation(mask, o)));

            if (o != top && o.FilterList is { length: > 0 } filters)
                filterPictures.Draw(o, filters, world, tint, PixelsPerUnit, deferred > 0, painter);
            else
                DrawContent(o, world, tint);
        }

        deferred = outerDeferred;
        painter.Clip = clip;
        painter.Masks = masks;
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
                var surface = offscreen.Bitmaps.SurfaceOf(data, bitmap.smoothing);
                painter.Quad(surface, 0, 0, data.W, data.H, 0, 0, 1, 1, world, tint);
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
        var bounds = mask.LocalBounds();
        painter.PushMask((float)bounds.x, (float)bounds.y, (float)bounds.width, (float)bounds.height, world);
    }

    /// <summary>From the coordinates of one object to those of another, wherever the two stand.</summary>
    internal static Mat Relation(DisplayObject from, DisplayObject to) => Mat.Mul(WorldOf(to).Inverse(), WorldOf(from));

    static Mat WorldOf(DisplayObject o)
    {
        var world = o.LocalMat;
        for (var parent = o.Parent; parent != null; parent = parent.Parent) world = Mat.Mul(parent.LocalMat, world);
        return world;
    }

    void Art(DisplayObject o, int art, in Mat world, in Tint tint)
    {
        if (deferred > 0 ? atlas.Catalogue.TryGet(art, out var region) : atlas.TryGetLoaded(art, out region))
        {
            ref var record = ref Rig.Current!.Art[art];
            painter.Quad(region, record.XMin, record.YMin, world, tint);
        }
        else if (atlas.HasFailed(art)) crowded |= atlas.WaitsForRoom(art);
        else if (deferred > 0)
        {
            leftOut = true;
            Times.DeferredArt++;
        }
        else
        {
            missingArt.Add(art);
            Times.CountWait(o);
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

        float detail = thumbnails != null ? StageDetail : DetailFor(world);
        RasterFrame frame;
        while (!drawing.RasterSize(detail, out frame) || Math.Max(frame.W, frame.H) > atlas.LargestPicture)
        {
            if (frame.W < 1 || frame.H < 1) return;   // nothing to see
            detail /= 2;                              // too large to keep as it is
        }

        RasterKey key = new((ulong)drawing.ContentHash, detail);
        if (!atlas.TryGetRaster(key, out var region))
        {
            long start = Stopwatch.GetTimestamp();
            if (drawing.Rasterize(detail, out frame, reuseBuffer: true) is not { } pixels) return;
            Times.CountVector(frame, drawing.Items.Count, Stopwatch.GetElapsedTime(start));
            if (!atlas.TryAddRaster(key, pixels.AsSpan(0, frame.W * frame.H * 4), frame.W, frame.H, detail, out region)) return;
        }
        painter.Quad(region, frame.OriginX, frame.OriginY, world, tint);
    }

    /// <summary>Pixels a unit for an object drawn once: a power of two, so that small changes of scale share a raster.</summary>
    static float DetailFor(in Mat world)
    {
        float scale = MathF.Sqrt(MathF.Max(world.a * world.a + world.b * world.b, world.c * world.c + world.d * world.d));
        return scale > 0 ? Math.Clamp(MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) - 0.001f)), 1 / 64f, 64) : 1;
    }

    // pictures on four corners need no rasteriser
    void PictureQuads(Graphics drawing, in Mat world, in Tint tint)
    {
        Span<Painter.Corner> corners = stackalloc Painter.Corner[4];
        foreach (var item in drawing.Items)
        {
            var image = item.Fill.Image!;
            if (image.W < 1 || image.H < 1) continue;

            var toImage = (item.Fill.ImageMatrix?.ToMat() ?? Mat.Identity).Inverse();
            bool once = true;
            for (int i = 0; i < 4; i++)
            {
                var point = item.Paths[0][i];
                var (x, y) = world.Apply(point.X, point.Y);
                var (u, v) = toImage.Apply(point.X, point.Y);
                corners[i] = new(x, y, u / image.W, v / image.H);
                once &= u > -0.01f && v > -0.01f && u < image.W + 0.01f && v < image.H + 0.01f;
            }

            // a picture shown once must not take its edges from the opposite side
            var wrap = once ? Wrap.Clamp : Wrap.Repeat;
            painter.Polygon(offscreen.Bitmaps.SurfaceOf(image, item.Fill.Smooth) with { Wrap = wrap }, corners, tint);
        }
    }

    public void Dispose()
    {
        Mesh.Dispose();
        clipPictures.Dispose();
        filterPictures.Dispose();
        thumbnails?.Dispose();
    }
}

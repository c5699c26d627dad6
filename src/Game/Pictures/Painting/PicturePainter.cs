namespace Plumiver.Game;

/// <summary>
/// Shows a character's pictures on a figure, in every step: each as a sprite in the clip of its part, whose own art it
/// covers. Where nothing has changed, nothing is written.
/// </summary>
sealed class PicturePainter(CustomiseScreen screen, PictureColours colours, DefaultFit defaults, PosePainter poses) : Feature(screen)
{
    // of the trousers' attach points
    const int FrontThigh = 0, Hips = 4;

    static readonly string[] wearShorts = ["body", "thigh", "backthigh"];

    /// <summary>The <see cref="PaintState"/> of each figure, and of the background and each prop.</summary>
    [Names("gpaBindStates")] public readonly Dictionary FigureStates = new();
    [Names("gpaSceneStates")] public readonly Dictionary SceneStates = new();

    // something of the figure that is being painted is still on its way
    bool isWaiting;

    /// <summary>The library's revision for which the pictures of the whole cast were ready.</summary>
    int? castReadyAt;

    PictureLibrary library => game.Pictures;

    [Names("gpaPaintImported")]
    public void Paint(DisplayObject? avatar, int slot)
    {
        if (avatar is not DisplayObjectContainer figure) return;

        var state = StateOf(FigureStates, figure);
        var face = game.Skit.Playback.Stage.FaceOf(figure);
        if (state.PaintedFrom?.StageChanges == Stage.Changes && state.PaintedFrom == Inputs(state, slot, face)) return;

        isWaiting = false;
        foreach (var category in PictureCategory.OnFigure)
        {
            // a line of a skit has chosen that part, and nothing may cover it
            if (face?.Chooses(category) == true) continue;

            bool painted = false;
            foreach (var point in category.Points) painted |= Paint(figure, category, point, slot, state);

            // one picture stands in for the whole garment, but not for the other pupil
            if (painted && category.Points.Length > 1 && category != PictureCategory.Pupils)
                HideReplaced(figure, category, state);
        }
        state.EndRound();
        state.PaintedFrom = isWaiting ? null : Inputs(state, slot, face);
    }

    /// <summary>All that a figure's pictures depend on. Comparing it takes a tenth of the time that painting the same again does.</summary>
    (long, int) Inputs(PaintState state, int slot, SkitFace? face)
    {
        int inputs = HashCode.Combine(slot, library.Revision, library.Decoded.Revision, face);
        for (int i = 0; i < state.Sprites.Count; i++)
        {
            var (placed, point) = (state.Sprites[i].Placement, state.Sprites[i].Point);
            inputs = HashCode.Combine(inputs, placed.Record.Revision, library.NativeItem(slot, PictureCategory.Of(point.Category)!),
                colours.ColoursOf(point.Category, slot, point.Index));
        }
        return (Stage.Changes, inputs);
    }

    /// <summary>Once more after the poses, which move what pictures hang on.</summary>
    [Names("gpeRefreshImported")]
    public void Refresh()
    {
        foreach (var (holder, slot) in new ShownFigures(game, Slot)) RefreshOne(holder, slot);
    }

    [Names("gpeRefreshImportedOne")]
    public void RefreshOne(DisplayObject? holder, int slot)
    {
        if (holder is not { visible: true } || slot is < 1 or > CharacterRecord.Slots || holder.Find("char") is not MovieClip avatar) return;
        if (poses.StateOf(avatar) != null && FigureStates.Lookup(avatar).As<PaintState>() is { Sprites.Count: > 0 })
            Paint(avatar, slot);
    }

    /// <summary>
    /// Has the pictures ready of all who can come into a scene or a skit: they would appear in built-in clothes until their own have been
    /// read and recoloured. One after another, and only while there is room, so that nothing that shows has to make way.
    /// </summary>
    public void PrepareCast()
    {
        if (castReadyAt == library.Revision || game.mapx.Int is not (Map.Home or Map.Studio or Map.SkitMaker or Map.Skit)) return;
        if (!library.Decoded.HasRoom) return;

        for (int slot = 1; slot <= SceneRecord.Characters; slot++)
            foreach (var category in PictureCategory.OnFigure)
                foreach (var point in category.Points)
                    if (library.At(slot, point) is { } placed && library.Decoded.CanRead(placed.Id) && !IsReady(placed, slot, point.Index)) return;
        castReadyAt = library.Revision;
    }

    /// <summary>False while the point has no picture to show.</summary>
    bool Paint(DisplayObject figure, PictureCategory category, AttachPoint point, int slot, PaintState state)
    {
        if (library.At(slot, point) is not { } placed) return false;
        if (placed.NativeValue != library.NativeItem(slot, category) && library.Decoded.Image(placed.Id) != null)
        {
            // the player has chosen a built-in item
            library.TakeOff(point.Key(slot));
            library.Save();
            return false;
        }
        placed.HiddenBy = null;    // it fits again: from now on, another item is the player's choice
        if (!IsReady(placed, slot, point.Index))
        {
            isWaiting = true;
            return false;
        }
        if (figure.Find(point.Path) is not { Parent: { } parent } node || IsLeftOut(figure, point)) return true;

        if (category == PictureCategory.Pupils)
        {
            // above the eyes, which may be a picture too
            if (figure.Find("head", "head", "eyes") is MovieClip { Parent: { } head } eyes)
            {
                bool hasOwnEyes = state.Find(PictureCategory.Eyes.Points[0]) is { IsKept: true };
                if (hasOwnEyes || parent.OwnVisible && CanShowPupils(eyes, node)) Draw(head, eyes);
            }
            Hide(node, state);
        }
        else if (category == PictureCategory.Eyebrows && parent.getChildByName(BrowPainter.SplitName) is { } halves)
        {
            // the clip itself is transparent, and two copies of it show
            Draw(parent, halves);
            Hide(halves, state);
        }
        else if (node is DisplayObjectContainer part)
        {
            // the hips would cover the upper edge of a picture that is the whole of the trousers
            bool liesOnHips = category == PictureCategory.Pants && point.Index == FrontThigh && IsOnly(point, category, slot);
            Draw(liesOnHips && figure.Find("body") is DisplayObjectContainer body ? body : part, anchor: null);
            HideLayers(part, point, state);

            // the clip of an empty part is hidden
            state.Covers.Show(part);
        }
        else
        {
            Draw(parent, node);
            Hide(node, state);
        }
        return true;

        void Draw(DisplayObjectContainer host, DisplayObject? anchor) =>
            DrawOne(host, node, anchor, placed, state, category.Number, point.Index, slot);
    }

    /// <summary>Closed eyes hold an empty pupil. So do blank ones, but a picture can be seen in them.</summary>
    bool CanShowPupils(MovieClip eyes, DisplayObject pupil) =>
        eyes.currentFrame == FigureDetails.BlankEyes || screen.Features.Placer.Bounds(pupil).Any;

    /// <summary>In the close-up of a face, the player looks at some layers of the head without the others.</summary>
    bool IsLeftOut(DisplayObject figure, AttachPoint point) =>
        game.ShowsFaceLayers && point.Path is ["head", "head", var layer, ..] && figure.Find("head", "head", layer) is { OwnVisible: false };

    bool IsOnly(AttachPoint point, PictureCategory category, int slot)
    {
        foreach (var other in category.Points)
            if (other != point && library.At(slot, other) != null) return false;
        return true;
    }

    /// <summary>Whether a picture can be drawn; asking sets it going.</summary>
    public bool IsReady(Placement placed, int slot = 0, int attach = 0) => colours.Tinted(placed, slot, attach) != null;

    static void HideReplaced(DisplayObject figure, PictureCategory category, PaintState state)
    {
        foreach (var point in category.Points)
            if (state.Find(point) is not { IsKept: true } && figure.Find(point.Path) is DisplayObjectContainer part)
                HideLayers(part, point, state);

        // a picture on one leg must not leave the figure undressed
        if (category == PictureCategory.Pants && state.Find(category.Points[Hips]) is not { IsKept: true })
            foreach (string part in wearShorts) state.Covers.Show(figure.Find(part, FigureDetails.Underwear));
    }

    static void HideLayers(DisplayObjectContainer part, AttachPoint point, PaintState state)
    {
        // the clip of a thigh holds the leg beside the trousers
        bool holdsSkin = point.Category == PictureCategory.Pants.Number && point.Path.Length == 1;
        for (int i = 0; i < part.numChildren; i++)
        {
            var layer = part.getChildAt(i);
            if (layer is not PictureSprite && !(holdsSkin && layer.OwnName is "skinc" or FigureDetails.Underwear)) state.Covers.Hide(layer);
        }
    }

    [Names("gpaHide")] public void Hide(DisplayObject? node, PaintState state) => state.Covers.Hide(node);

    /// <summary>Shows one picture where it would lie inside the target, as a child of the host.</summary>
    /// <param name="host">The target, one of its ancestors, or a clip beside it.</param>
    /// <param name="anchor">A child of the host that the picture lies above; without one it lies on top.</param>
    /// <param name="slot">Whose colours it takes; 0 for the chosen character.</param>
    [Names("gpaDraw")]
    public void DrawOne(DisplayObjectContainer host, DisplayObject target, DisplayObject? anchor, Placement placed, PaintState state,
        int cat, int attach, int slot = 0)
    {
        if (library.Decoded.Image(placed.Id) is not { } bitmap || colours.Tinted(placed, slot, attach) is not { } tint) return;
        isWaiting |= library.Tints.Of(placed).IsBusy;

        var category = PictureCategory.Of(cat)!;
        var sprite = state.Keep(category.Points[attach]);
        if (sprite.Placement != placed)
        {
            // the picture before must not count in the size of the part
            sprite.Parent?.removeChild(sprite);
            sprite.Placement = placed;
        }
        var fit = defaults.Settle(placed, category, target, bitmap);

        sprite.Space = category == PictureCategory.Background ? game : target;
        sprite.Show(tint, bitmap);
        sprite.Place(Into(host, sprite.Space, fit.With(placed.Adjustment)));

        // a photo leaves the background out
        sprite.visible = true;

        if (sprite.Parent == host && (anchor == null || host.getChildIndex(sprite) > host.getChildIndex(anchor))) return;
        int above = category == PictureCategory.Pupils ? attach + 2 : 1;
        host.addChildAt(sprite, anchor == null ? host.numChildren : Math.Min(host.numChildren, host.getChildIndex(anchor) + above));
    }

    static Mat Into(DisplayObject host, DisplayObject space, Mat m)
    {
        if (host != space && host.Parent == space.Parent) return Mat.Mul(host.LocalMat.Inverse(), Mat.Mul(space.LocalMat, m));

        for (var inner = space; inner != host && inner != null; inner = inner.Parent) m = Mat.Mul(inner.LocalMat, m);
        return m;
    }

    /// <summary>The sprite that shows a picture now, or null.</summary>
    public PictureSprite? SpriteOf(Placement placed) => SpriteIn(FigureStates, placed) ?? SpriteIn(SceneStates, placed);

    static PictureSprite? SpriteIn(Dictionary states, Placement placed)
    {
        foreach (var (_, state) in states.Entries)
        {
            var sprites = state.As<PaintState>()!.Sprites;
            for (int i = 0; i < sprites.Count; i++)
                if (sprites[i].Placement == placed) return sprites[i];
        }
        return null;
    }

    public static PaintState StateOf(Dictionary states, DisplayObject clip)
    {
        if (!states.Lookup(clip).Is(out PaintState? state)) states.Store(clip, state = new());
        return state;
    }

    [Names("gpaRestore")] public void Restore(PaintState? state) => state?.Restore();

    /// <summary>Forgets the clips that have left the stage.</summary>
    [Names("gpaSweep")]
    public void Sweep()
    {
        Sweep(FigureStates);
        Sweep(SceneStates);
    }

    void Sweep(Dictionary states)
    {
        foreach (var (clip, state) in states.Entries)
        {
            if (clip.As<DisplayObject>()!.FindStage() != null) continue;
            Restore(state.As<PaintState>());
            states.Remove(clip);
        }
    }

    public void Detach()
    {
        foreach (var state in FigureStates.ValueList().Concat(SceneStates.ValueList())) Restore(state.As<PaintState>());
    }
}

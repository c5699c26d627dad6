namespace Plumiver.Game;

/// <summary>
/// Pictures as backgrounds and as the studio's props. A picture prop rides on a built-in one: its slot shows item 1, which
/// the picture covers, so the studio moves, sizes and mirrors it like any other.
/// </summary>
sealed class ScenePictures(CustomiseScreen screen, PicturePainter painter) : Feature(screen)
{
    const int Carrier = 1;
    const double NewPropX = 425, NewPropY = 390;

    static readonly string backgroundKey = PictureKeys.Key(PictureKeys.SceneBackground, 0);

    // by prop slot, from 1 on
    static readonly string[]
        holders = [.. Names.Expand("prop{0..10}")],
        propKeys = [.. Enumerable.Range(0, PictureKeys.PropSlots + 1).Select(n => PictureKeys.Key(PictureKeys.OnProp(n), 0))];

    PictureLibrary library => game.Pictures;

    [Names("gpaPaintScene")]
    public void Paint()
    {
        PaintBackground();
        for (int n = 1; n <= PictureKeys.PropSlots; n++)
            if (game.Find(holders[n]) is DisplayObjectContainer holder && holder.Find("propx") is { } carrier) PaintProp(n, holder, carrier);
    }

    /// <summary>Has the pictures of a saved scene read while the player is still asked whether to load it.</summary>
    public void Prepare(int savedScene)
    {
        foreach (var placed in library.InSavedScene(savedScene)) painter.IsReady(placed);
    }

    // ---- backgrounds ----

    void PaintBackground()
    {
        if (game.skitback is not { Parent: { } host } background) return;

        bool isNew = !painter.SceneStates.Has(background);
        var state = PicturePainter.StateOf(painter.SceneStates, background);
        if (BackgroundPlace() is var (key, builtIn) && library.At(key) is { } placed)
        {
            if (isNew) placed.NativeValue = builtIn;
            if (Shows(key, placed, placed.NativeValue == builtIn))
            {
                painter.DrawOne(host, background, background, placed, state, PictureCategory.Background.Number, 0);
                painter.Hide(background, state);
            }
        }
        state.EndRound();
    }

    /// <summary>
    /// The background of this screen, and the built-in one beneath it. A skit has backgrounds of its own, and the options hide theirs.
    /// </summary>
    (string Key, int BuiltIn)? BackgroundPlace() => game.mapx.Int switch
    {
        Map.Studio => (backgroundKey, game.scenebg.Int),
        Map.Home => (PictureCategory.Background.Points[0].Key(Slot), game.Slot(Slot).Background.Int),
        _ => null,
    };

    /// <summary>For a built-in background that the player has chosen: it may be the very one beneath the picture.</summary>
    public void TakeOffBackground()
    {
        if (BackgroundPlace() is var (key, _) && library.TakeOff(key)) library.Save();
    }

    /// <summary>Whether a picture can be drawn. One whose built-in item the player has changed is taken off.</summary>
    bool Shows(string key, Placement placed, bool isStillWanted)
    {
        if (library.Decoded.Image(placed.Id) == null) return false;
        if (isStillWanted) return painter.IsReady(placed);

        library.TakeOff(key);
        library.Save();
        return false;
    }

    /// <summary>For a photo without background; the next step shows it again.</summary>
    public void HideBackground()
    {
        foreach (var sprite in painter.SceneStates.Lookup(game.skitback).As<PaintState>()?.Sprites ?? []) sprite.visible = false;
    }

    // ---- props ----

    void PaintProp(int n, DisplayObjectContainer holder, DisplayObject carrier)
    {
        bool isNew = !painter.SceneStates.Has(holder);
        var state = PicturePainter.StateOf(painter.SceneStates, holder);
        if (library.At(propKeys[n]) is { } placed && PictureCategory.Of(placed.Category) is { IsProp: true } category)
        {
            if (isNew && placed.NativeState is { } left) Stand(n, PropStance.Read(left));
            if (Shows(propKeys[n], placed, game.propon[n] != 0 && game.proppickOf[n] == Carrier))
            {
                NoteStance(n, placed);
                painter.DrawOne(holder, carrier, carrier, placed, state, category.Number, 0);
                painter.Hide(carrier, state);
            }
        }
        state.EndRound();
    }

    public SceneThing ThingIn(int n) => new(game.proppickOf[n].Int, library.At(propKeys[n])?.Id);

    /// <summary>Makes a slot ready to carry a new picture.</summary>
    public void Occupy(int n)
    {
        var stance = StanceOf(n) with { Size = 1, Flip = 1 };
        if (!double.IsFinite(stance.X) || (int)stance.X == 0) stance = stance with { X = NewPropX, Y = NewPropY };
        Stand(n, stance);
    }

    /// <summary>Frees a prop's place: without the picture, its carrier would show.</summary>
    public void Free(int n)
    {
        library.TakeOff(propKeys[n]);
        SceneRecord.Reset(n, game.proppickOf, game.propon, game.propflip, game.propheight);
        if (game.proppick == n) Choose(0);
        if (game.mapx == Map.Studio) game.Studio.Scene.updatescenechars();
    }

    /// <summary>The same wherever a picture is a prop, in saved scenes too.</summary>
    public void FreeAll(string id)
    {
        while (PropShowing(id) is { } shown) Free(shown);

        bool changed = false;
        for (int scene = 1; scene <= SceneRecord.Slots; scene++)
            for (int n = 1; n <= PictureKeys.PropSlots; n++)
                if (library.InSavedScene(scene, propKeys[n])?.Id == id)
                {
                    SceneRecord.FreeProp(game, scene, n);
                    changed = true;
                }
        if (changed) game.savescene();
    }

    /// <summary>A picture that finds no free slot stays in the library.</summary>
    public void TellOfFullScene()
    {
        library.Status.Say($"На сцене может быть до {PictureKeys.PropSlots} вещей.");
        OpenPicker?.TellOfFullScene();
    }

    /// <summary>Makes a prop the one that the studio edits; 0 for none.</summary>
    public void Choose(int n) => OpenPicker?.Edit(n);

    PropsPicker? OpenPicker => Panel.IsOpen(game.propsgo) ? game.propsgo : null;

    void Stand(int n, PropStance stance)
    {
        game.propxpos[n] = stance.X;
        game.propypos[n] = stance.Y;
        game.propheight[n] = stance.Size;
        game.propflip[n] = stance.Flip;
        game.proppickOf[n] = Carrier;
        game.propon[n] = n;
        if (game.mapx == Map.Studio) game.Studio.Scene.updatescenechars();
    }

    PropStance StanceOf(int n) => new(game.propxpos[n].Number, game.propypos[n].Number, game.propheight[n].Int, game.propflip[n].Int);

    [Names("gpaCaptureProp")] public AsPlain CaptureProp(int n) => StanceOf(n).ToRecord();

    void NoteStance(int n, Placement placed)
    {
        if (placed.NativeState is { } noted && PropStance.Read(noted) == StanceOf(n)) return;
        placed.NativeState = CaptureProp(n);
        library.SceneChanged = true;
    }

    /// <summary>A dragged prop is saved when it is let go.</summary>
    [Names("gpaSceneMouseUp")]
    public void EndPropDrag(MouseEvent? release)
    {
        for (int n = 1; n <= PictureKeys.PropSlots; n++)
            if (game.Find(holders[n]) != null && library.At(propKeys[n]) is { } placed) NoteStance(n, placed);
        if (!library.SceneChanged) return;

        library.SceneChanged = false;
        library.Save();
    }

    [Names("gpaPropActive")] public bool IsPropActive(int n) => n is >= 1 and <= PictureKeys.PropSlots && library.At(propKeys[n]) != null;

    /// <summary>The slot that shows a picture; null when none does.</summary>
    public int? PropShowing(string id) => Array.FindIndex(propKeys, key => library.At(key)?.Id == id) is > 0 and var n ? n : null;

    /// <summary>Picture props come without passing through the picker, which counts its own.</summary>
    [Names("gpaSyncPropCount")]
    public void SyncPropCount()
    {
        if (OpenPicker is not { } picker) return;

        int count = 0;
        for (int n = 1; n <= PictureKeys.PropSlots; n++)
            if (game.proppickOf[n] > 0) count++;
        if (game.totalprops != count) picker.proploop();
    }

    /// <summary>Where and how a prop's slot stands.</summary>
    readonly record struct PropStance(double X, double Y, int Size, int Flip)
    {
        public static PropStance Read(AsObject record) =>
            new(record["propxpos"].Number, record["propypos"].Number, record["propheight"].Int, record["propflip"].Int);

        public AsPlain ToRecord() => new() { ["propxpos"] = X, ["propypos"] = Y, ["propheight"] = Size, ["propflip"] = Flip };
    }
}

/// <summary>What stands in a slot for props.</summary>
/// <param name="Item">The built-in one; 0 for none.</param>
/// <param name="Picture">The own picture that covers it.</param>
readonly record struct SceneThing(int Item, string? Picture);

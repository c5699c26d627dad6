/*
 * Translates between the loose values of scripts and the typed adjustment code: item names become
 * a SettingKey, records come in through Adjustment.Read, and results leave through ToScript or
 * key.Write. Settings are kept by slot in game.Settings, while placing and painting go to the
 * helpers handed to the constructor. The last group of properties stores nothing: each one builds
 * its result anew from HandedOver.PartBases or from the figures shown at that moment.
 */
namespace Plumiver.Game;

/// <summary>
/// Settings and painters as scripts ask for them, in plain objects. Records are handed out as copies, and count once they
/// are saved. Code calls what stands on the right.
/// </summary>
sealed class AdjustScripts(CustomiseScreen screen, PartPlacer placer, FacePainter face, PartPainter parts) : Feature(screen)
{
    // ---- items and their keys ----

    public AsArray gchHairItems() => [.. SettingKey.HairItems];
    public AsArray gchOtherItems() => [.. SettingKey.OtherItems];
    public bool gchIsHairItem(string item) => SettingKey.HairItems.Contains(item);
    public bool gchIsOtherItem(string item) => SettingKey.OtherItems.Contains(item);
    public bool gchIsWholeItem(string item) => gchIsHairItem(item) || gchIsOtherItem(item);
    public string gpxNativeItem(int category, int attach) => SettingKey.FitItem(category, attach);

    [Names("gchHairPath gchWholePath")]
    public AsArray PathOf(string item) => [.. PartPainter.PathOf(item)];
    public DisplayObject? gchWalkPath(DisplayObject? start, AsArray path) => start.Find([.. path.Select(name => name.ToString())]);

    public string gchFaceKey(string item, int slot) => SettingKey.AdjustPrefix(item) + slot;
    public AsArray gshExtras() => [.. SettingKey.All.Select(key => key.Prefix)];
    /// <summary>
    /// A prefix without a SettingKey has no default of its own, so Find's null falls through to the
    /// plain comparison on the right.
    /// </summary>
    public bool gshDefault(string prefix, Value value) => SettingKey.Find(prefix)?.IsDefault(value) ?? value.Same("");

    // ---- records ----

    public AsPlain gchBrowDefaultData() => Adjustment.Neutral.ToScript();
    public AsPlain gchBrowCopyData(Value record) => Adjustment.Read(record).ToScript();
    /// <summary>
    /// A missing record gives false, not true, because the test for nothing comes before the
    /// reading.
    /// </summary>
    public bool gshIdent(Value record) => !record.IsNothing && Adjustment.Read(record).IsNeutral;
    public double gchBrowClamp(double value, double lowest, double highest) => Adjustment.Clamp(value, lowest, highest);
    /// <summary>
    /// Falls back to 100 when the record or the member is missing, isn't a number, or is NaN or
    /// infinite. Finite numbers pass unchanged, 0 and negative ones too.
    /// </summary>
    public double gpxPercent(AsObject? record, string name) => record?[name].Number is { } number && double.IsFinite(number) ? number : 100;

    // ---- the store ----

    public SharedObject? gchShared() => game.save1;
    public AsPlain gchFaceSettings(string item, int slot) => Saved(KeyOf(item), slot);
    public Value gchFaceData(string item, int slot, string side) => gchFaceSettings(item, slot)[side];
    public AsPlain gchBrowGroupData(int slot) => Saved(SettingKey.BrowGroup, slot);
    public AsPlain gchBrowSides(int slot) => Saved(SettingKey.BrowSides, slot);
    public void gchBrowSaveSides(int slot, Value sides) => game.Settings[slot].Set(SettingKey.BrowSides, SettingKey.BrowSides.Read(sides));

    /// <summary>
    /// Replaces one side of the item's setting. KeyOf throws before Set is called, so an item that
    /// can't be adjusted leaves the store as it was.
    /// </summary>
    public void gchFaceSave(string item, int slot, string side, Value record) =>
        game.Settings[slot].Set(KeyOf(item), Adjustments.SideNamed(side), Adjustment.Read(record));

    /// <summary>
    /// The category must be one that PictureCategory.Of knows, and attach an index into its Points;
    /// neither is checked here.
    /// </summary>
    public AsPlain gpxRenderNativeData(string item, int slot, int category, int attach) =>
        parts.Shown(KeyOf(item), slot, PictureCategory.Of(category)!.Points[attach]).ToScript();

    AsPlain Saved(SettingKey key, int slot) => key.Write(game.Settings[slot].Adjustments(key));
    static SettingKey KeyOf(string item) => SettingKey.Adjust(item) ?? throw Throw.ArgumentError($"{item} can't be adjusted.");

    // ---- placing ----

    public bool gchBrowSameMatrix(Matrix a, Matrix b) => PartPlacer.Same(a.ToMat(), b.ToMat());
    public Matrix gchBrowSideMatrix(Value record, Point pivot) => ToScript(Around(record, pivot));
    public Point gchFacePivot(DisplayObject part) => new(placer.Pivot(part).X, placer.Pivot(part).Y);
    public void gchFaceMatrix(DisplayObject part, Value record, Point pivot) => placer.Place(part, Around(record, pivot));
    public void gscPaint(MovieClip avatar, DisplayObject part, Value record) => parts.PaintScarf(avatar, part, Adjustment.Read(record));

    public AsPlain? gscReference(MovieClip avatar) =>
        PartPainter.BodyMovement(avatar) is { } movement && avatar.Find("scarf")?.TimelineMat is { } scarf
            ? new() { ["scarf"] = ToScript(scarf), ["delta"] = ToScript(movement) } : null;

    /// <summary>
    /// The pattern fails only when PartsOf gives null. Past it the eye is taken to exist, hence the
    /// exclamation mark.
    /// </summary>
    public AsPlain? girEyeParts(DisplayObjectContainer? eye) => face.PartsOf(eye) is not var (white, iris) ? null
        : new() { ["moving"] = AsArray.Of([.. FacePainter.IrisLayers(eye!)]), ["white"] = white, ["iris"] = iris };

    public void girPlace(DisplayObject part, Matrix change, DisplayObject? white, bool fromAdjusted)
    {
        // Divides the base out of the part's present matrix, which leaves the adjustment it
        // already carries, and the change is then multiplied with that. With a base scale of 2, a
        // present scale of 3 and a change of 2, this gives 1.5 and face.Place gets 3. Without
        // fromAdjusted it gets the change alone, 2.
        var adjusted = fromAdjusted ? Mat.Mul(part.LocalMat, placer.BaseOf(part).Inverse()) : Mat.Identity;
        face.Place(part, Mat.Mul(change.ToMat(), adjusted), white);
    }

    public void girRelease(DisplayObject part, bool isShine)
    {
        // The clip goes in both cases, which also takes the layer out of girTouched; a shine keeps
        // its placement, as only other parts are released by the placer.
        part.clipShape = null;
        if (!isShine) placer.Release(part);
    }

    // ---- what is adjusted now, read from the figures when somebody asks ----

    public Dictionary gchBrowMatrices => Dictionary.Of(HandedOver.PartBases.Select(entry => ((Value)entry.Key, (Value)entry.Value)));
    /// <summary>
    /// Used as a set: the scarves among the parts with a base are the keys, and the value is just
    /// true.
    /// </summary>
    public Dictionary gscMoved =>
        Dictionary.Of(from entry in HandedOver.PartBases where entry.Key.OwnName == "scarf" select ((Value)entry.Key, (Value)true));

    /// <summary>By the eyes of a figure, the layers on each side that are cut off at the white.</summary>
    public Dictionary girTouched => Dictionary.Of(
        from eyes in Avatars.Select(avatar => avatar.Find(FacePainter.EyesPath))
        let sides = FacePainter.Sides.Select(side => ClippedIn(eyes, side.Eye, side.Shine)).ToArray()
        where sides.Any(layers => layers.length > 0)
        select ((Value)eyes, (Value)new AsPlain { ["left"] = sides[0], ["right"] = sides[1] }));

    /// <summary>
    /// The shine is appended to the iris layers and may be null; the filter drops null and
    /// unclipped layers alike. If the eye itself isn't a container, the list is empty whatever the
    /// shine has.
    /// </summary>
    static AsArray ClippedIn(DisplayObject? eyes, string eye, string shine) => eyes.Find(eye) is DisplayObjectContainer layers
        ? [.. FacePainter.IrisLayers(layers).Append(eyes.Find(shine)).Where(layer => layer?.clipShape != null)] : [];

    /// <summary>By class, a figure whose timeline tells where scarves belong; and by class and frame, what it tells.</summary>
    public AsPlain gscSamples => Avatars.Aggregate(new AsPlain(), (all, avatar) => all.With(Global.getQualifiedClassName(avatar), avatar));
    /// <summary>
    /// Keys join class and frame, so a figure at frame 12 is filed under its class name followed by
    /// #12. The value is null where gscReference finds no scarf or no body movement.
    /// </summary>
    public AsPlain gscPoseBases => Avatars.Aggregate(new AsPlain(), (all, avatar) =>
        all.With($"{Global.getQualifiedClassName(avatar)}#{avatar.currentFrame}", gscReference(avatar)));

    IEnumerable<MovieClip> Avatars => new ShownFigures(game, Slot).Avatars();

    static Mat Around(Value record, Point pivot) => Adjustment.Read(record).Around(((float)pivot.x, (float)pivot.y));
    static Matrix ToScript(Mat m) => new(m.a, m.b, m.c, m.d, m.x, m.y);
}

namespace Plumiver.Game;

/// <summary>The colour rows and values as scripts ask for them. Code calls what stands on the right.</summary>
sealed class ColourScripts(CustomiseScreen screen, Outlines outlines, CharacterColours colours) : Feature(screen)
{
    public AsArray gchConfigs(int frame) => [.. ColourRow.On(frame)];
    public ColourRow? gchCfgById(string? id) => ColourRow.Find(id);
    public string? gchColorProp(ColourRow row, string kind) => row.Field(kind);
    public bool gpaRowHasCustom(string? item, int slot) => colours.HasPicture(ColourRow.Find(item), slot);

    public uint gchHexToUint(string? text, uint fallback) => Rgb.Parse(text, fallback);
    public string gchHex(uint colour) => Rgb.Hex(colour);
    public string gchNormalizeHex(string? typed) => Rgb.Typed(typed) is { } colour ? Rgb.Hex(colour) : "";
    public uint gchHsv(double hue, double saturation, double value) => new Hsv(hue, saturation, value).ToRgb();

    public AsArray gchToHsv(uint colour)
    {
        var (hue, saturation, value) = Hsv.Of(colour);
        return [hue, saturation, value];
    }

    public void gchNativeContour(DisplayObject? part, string? colour) => outlines.PaintSolid(part.Find("c2"), Rgb.Parse(colour));
    public void gchTintContourLayers(DisplayObject? part, string? colour) => outlines.TintContours(part, colour == "" ? null : Rgb.Parse(colour));

    /// <summary>By contour layer, the outline that it wears. Read from the figures: the same colour again costs nothing, so none is kept.</summary>
    public Dictionary gchContourCache => Dictionary.Of(
        from layer in new ShownFigures(game, Slot).Avatars().SelectMany(ContoursIn)
        let tint = layer.transform.colorTransform
        select ((Value)layer, (Value)(tint.redMultiplier == 0 ? Rgb.Code(tint.color) : "")));

    static IEnumerable<DisplayObject> ContoursIn(DisplayObject part) =>
        part.OwnName == Outlines.Contour ? [part]
        : part is DisplayObjectContainer holder ? PosedFigure.ChildrenOf(holder).SelectMany(ContoursIn) : [];
}

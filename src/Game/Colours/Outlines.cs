namespace Plumiver.Game;

/// <summary>The outline that the player gives an item: where it is kept, how it gets onto a figure, and which goes with a colour.</summary>
sealed class Outlines(CustomiseScreen screen) : Feature(screen)
{
    public const string Contour = "gchContour";

    static readonly ColorTransform asDrawn = new();
    readonly ColorTransform solid = new();

    /// <summary>What the tools show while none is chosen. The outlines that follow a colour are known for the figure at home only.</summary>
    public string DefaultOf(ColourRow? row, int slot) =>
        row?.DerivedOutline is { } field && slot == Slot ? game.GetMember(field).ToString() : Palette.None;

    // ---- on a figure ----

    public void Paint(DisplayObject avatar, ColourRow row, int slot)
    {
        bool hasOwnLayer = row.DerivedOutline != null;
        bool isWorn = hasOwnLayer || game.Slot(slot)[row.Part!].Int >= 1;
        uint? colour = isWorn ? game.Settings[slot].Colour(row.Outline) : null;
        foreach (string[] path in row.Paths)
        {
            var part = avatar.Find(path);
            TintContours(part, colour);

            // without a chosen colour this layer keeps the one that it was dressed in
            if (hasOwnLayer && colour != null) PaintSolid(part.Find("c2"), colour.Value);
        }
    }

    /// <summary>Paints all contour layers of a part outside its fills; null gives them back their drawn colours.</summary>
    public void TintContours(DisplayObject? part, uint? colour)
    {
        for (int i = 0; part is DisplayObjectContainer holder && i < holder.numChildren; i++)
        {
            var child = holder.getChildAt(i);
            switch (child.OwnName)
            {
                case Contour when colour != null: PaintSolid(child, colour.Value); break;
                case Contour: child.SetColorFromScript(asDrawn); break;
                case not ("c1" or "c3" or "skinc"): TintContours(child, colour); break;
            }
        }
    }

    public void PaintSolid(DisplayObject? layer, uint colour)
    {
        solid.color = colour;
        layer?.SetColorFromScript(solid);
    }

    // ---- outlines for random colours ----

    /// <summary>The first colour of each row of a tab, by the row's item.</summary>
    [Names("gpcLineSnapshot")]
    public AsPlain Snapshot(int frame)
    {
        var colours = new AsPlain();
        foreach (var row in ColourRow.On(frame)) colours[row.id] = FirstColour(row);
        return colours;
    }

    /// <summary>Gives every row whose first colour is no longer that of the snapshot an outline that goes with the new one.</summary>
    [Names("gpcRandomLines")]
    public void FollowRandomColours(int frame, AsObject? before)
    {
        var changed = Array.FindAll(ColourRow.On(frame),
            row => before?[row.id] is { IsUndefined: false } was && was.ToString() != FirstColour(row));
        foreach (var row in changed) game.Settings[Slot].Set(row.Outline, Rgb.Code(Shade(Rgb.Parse(FirstColour(row)))));
        if (changed.Length > 0) game.Settings.Flush();
    }

    string FirstColour(ColourRow row) =>
        row == ColourRow.Eyebrows ? game.Settings[Slot].Text(SettingKey.BrowFill)
        : row.lineOnly ? "" : game.Slot(Slot)[row.prop!].ToString();

    /// <summary>Darker and stronger than the colour; greys stay grey.</summary>
    [Names("gpcShade")]
    public uint Shade(uint colour)
    {
        var (hue, saturation, value) = Hsv.Of(colour);
        return new Hsv(hue, saturation < 0.04 ? saturation : saturation * 1.6 + 0.25, Math.Max(0.2, value * 0.42)).ToRgb();
    }
}

namespace Plumiver.Game;

/// <summary>A cell of the presets, the recent colours or the favourites.</summary>
/// <param name="colour">Null for an empty one.</param>
/// <param name="index">Its place in its list.</param>
sealed class ColourCell(uint? colour, int index) : MovieClip
{
    public uint? Colour => colour;
    public int Index => index;
}

/// <summary>What all cells of the palette share: their look, their larger size on a phone, and the ring around the chosen colour.</summary>
sealed class ColourCells(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    const double Width = 27, Pitch = 30;
    const uint AddRim = 0xD99FCE;

    [Names("gcpRing")] public Shape? Ring;

    /// <summary>The colour that the ring was drawn for. Whoever changes cells empties it.</summary>
    [Names("gcpRingKey")] public string RingedColour = "";

    /// <summary>Fills a box with rows of cells, three units apart.</summary>
    /// <param name="handlerOf">Who hears of a press on a cell; null for nobody.</param>
    public void Fill(Sprite box, IEnumerable<ColourCell> cells, int columns, double height, Func<ColourCell, Delegate?> handlerOf)
    {
        box.removeChildren();
        foreach (var (i, cell) in cells.Index())
        {
            box.Add(cell, i % columns * Pitch, i / columns * (height + 3));
            Paint(cell, box == palette.Lists.FavouriteBox, Width, height);
            if (handlerOf(cell) is { } handler) On(cell.AsButton(), "mouseDown", handler);
        }
        RingedColour = "";
    }

    /// <summary>On a phone a list keeps two rows of large cells.</summary>
    [Names("gphGrid")]
    public void ArrangeForPhone(Sprite? box, bool favourites)
    {
        if (box == null || !OnPhone) return;

        int columns = favourites ? 6 : 2;
        box.removeChildren(2 * columns);
        for (int i = 0; i < box.numChildren; i++) Enlarge((ColourCell)box.getChildAt(i), i, columns, favourites);
    }

    public void Enlarge(ColourCell cell, int place, int columns, bool favourite = false)
    {
        cell.x = place % columns * PhonePitchX;
        cell.y = place / columns * PhonePitchY;
        PaintLarge(cell, favourite);
    }

    [Names("gphPaintCell")] public void PaintLarge(ColourCell cell, bool favourite) => Paint(cell, favourite, PhoneCellWidth, PhoneCellHeight);

    void Paint(ColourCell cell, bool favourite, double w, double h)
    {
        bool large = w > Width;
        double x = w / 2, y = h / 2, corner = large ? 7 : 4, arm = large ? 8 : 4.5;
        var g = cell.graphics.Anew();
        if (cell.Colour is { } colour)
        {
            bool doomed = favourite && palette.Lists.IsDeleting;
            g.Pen(doomed ? 2 : 1.5, doomed ? ColourLists.Danger : ColourPalette.CellRim).Plate(0, 0, w, h, corner, colour);
        }
        else if (favourite)
        {
            g.Pen(1.2, AddRim).Plate(0, 0, w, h, corner, 0xFFF5FD);
            g.Pen(large ? 2 : 1.8, AddRim).Line((x, y - arm), (x, y + arm));
            g.Line((x - arm, y), (x + arm, y));
        }
        else
        {
            g.Pen(1.5, ColourPalette.CellRim).Plate(0, 0, w, h, corner, Rgb.White);
            g.Pen(1, 0xD0A8BD).Line((x - 4, y), (x + 4, y));
        }
    }

    /// <summary>A press on a preset or a recent colour.</summary>
    [Names("gchPresetClick")]
    public void Choose(MouseEvent press)
    {
        if (press.currentTarget is ColourCell { Colour: { } colour }) palette.Choose(colour);
    }

    // ---- the ring ----

    public void AddRing(Sprite window) => Ring = window.Add(new Shape { name = "gcpColorRing" });

    /// <summary>Rings every cell in sight that has the chosen colour.</summary>
    [Names("gcpRingTick")]
    public void MoveRing()
    {
        string key = Rgb.Hex(palette.Current);
        if (!IsOpen || key == RingedColour) return;
        RingedColour = key;

        var g = Ring!.graphics.Anew();
        foreach (var box in (ReadOnlySpan<Sprite>)[palette.Lists.RecentBox!, palette.Lists.FavouriteBox!, palette.Presets.Box!])
            for (int i = 0; box.visible && i < box.numChildren; i++)
            {
                if (box.getChildAt(i) is not ColourCell cell || cell.Colour != palette.Current || !cell.visible) continue;

                var b = cell.getBounds(palette.Window);
                g.Pen(2.5, ColourPalette.Ink).drawRoundRect(b.x - 2.5, b.y - 2.5, b.width + 5, b.height + 5, 7);
                g.Pen(1.2, Rgb.White).drawRoundRect(b.x - 0.5, b.y - 0.5, b.width + 1, b.height + 1, 5);
            }
    }

    /// <summary>After cells have come, gone or moved.</summary>
    public void RingAgain()
    {
        RingedColour = "";
        MoveRing();
    }
}

/*
 * Shows the current colour and, below it, a button with the colour the kind had when the window
 * first showed it. Two records go by kind, the visible colour in gcpOrig and the saved text in
 * savedBefore; Remember fills them together and Forget empties them together. gcpRestyle has to
 * run before gcpRefresh, which recolours the shape and redraws the button when its look changes. A
 * press on the button goes back to the palette to apply the old colour and then restores the saved
 * text.
 */
namespace Plumiver.Game;

/// <summary>The chosen colour, and below it the one from before, which a press brings back.</summary>
sealed class ColourPreview(CustomiseScreen screen, ColourPalette palette, CharacterColours colours) : PalettePart(screen, palette)
{
    const double Left = 16, Top = 134, Width = 116, Corner = 8;

    // by kind, as it was saved: "no streaks" and "as drawn" look black, and must not come back as black
    readonly Dictionary<string, string> savedBefore = [];
    (uint Colour, bool IsCurrent)? shownBefore;

    /// <summary>By kind, its colour when the window first showed it.</summary>
    public AsPlain gcpOrig = new();

    public Shape? gchPreview;
    public Sprite? gcpBefore;
    public TextField? gcpBeforeText;

    /// <summary>Builds both into the window.</summary>
    public void gcpRestyle(Sprite window)
    {
        // The new button is blank; with nothing noted as drawn, the next gcpRefresh draws it even
        // if colour and state are the same as before.
        shownBefore = null;
        gchPreview = window.Add(new Shape(), Left, Top);
        gchPreview.graphics.beginFill(Rgb.Black);
        Outline(gchPreview.graphics);
        gchPreview.graphics.endFill();
        Outline(window.Add(new Shape(), Left, Top).graphics.Pen(2, ColourPalette.Rim));

        gcpBefore = window.Add(new MovieClip { name = "gcpColorBefore" }.AsButton(), Left, OnPhone ? Top + GPH_BAR_H + 4 : 186);
        On(gcpBefore, "mouseDown", gcpBeforeClick);

        gcpBeforeText = gcpBefore.Add(palette.Labels.gchCenterText("", 10, Rgb.White, true, OnPhone ? GPH_LEFT_W : Width), 0, OnPhone ? 11 : 2);
        gcpBeforeText.multiline = OnPhone;
        gcpBeforeText.height = OnPhone ? 36 : 17;
    }

    void Outline(Graphics g)
    {
        if (OnPhone) g.drawRoundRect(0, 0, Width, GPH_BAR_H, Corner);
        else g.drawRoundRectComplex(0, 0, Width, 50, Corner, Corner, 0, 0);
    }

    public void Forget()
    {
        gcpOrig = new();
        savedBefore.Clear();
    }

    /// <summary>Notes the colour of a kind that is shown for the first time.</summary>
    public void Remember()
    {
        // TryAdd succeeds once per kind until Forget, so the reload after a press on the button
        // keeps the first colour.
        if (savedBefore.TryAdd(palette.gchPalKind, palette.Row is { } row ? colours.Saved(row, palette.gchPalKind) : ""))
            gcpOrig[palette.gchPalKind] = palette.gchCurrent;
    }

    public void gcpRefresh()
    {
        if (!IsOpen) return;

        gchPreview!.Recolour(palette.gchCurrent, palette.gchCurrent);
        uint before = gcpOrig[palette.gchPalKind].UInt;
        // The flag is compared too, because the caption and alpha change when the current colour
        // leaves the old one, although the button's colour stays.
        if (shownBefore != (before, before == palette.gchCurrent)) ShowBefore(before, before == palette.gchCurrent);
    }

    void ShowBefore(uint colour, bool isCurrent)
    {
        shownBefore = (colour, isCurrent);
        var g = gcpBefore!.graphics.Anew().Pen(2, ColourPalette.Rim);
        g.beginFill(colour);
        if (OnPhone) g.drawRoundRect(0, 0, GPH_LEFT_W, GPH_ROW_H, Corner);
        else g.drawRoundRectComplex(0, 0, Width, 20, 0, 0, Corner, Corner);
        g.endFill();

        char gap = OnPhone ? '\n' : ' ';
        gcpBeforeText!.text = isCurrent ? $"исходный{gap}цвет" : $"↺ как{gap}было";
        gcpBeforeText.textColor = Rgb.IsLight(colour) ? ColourPalette.GCP_INK : Rgb.White;
        gcpBefore.alpha = isCurrent ? 0.75 : 1;
    }

    public void gcpBeforeClick(MouseEvent? press = null)
    {
        if (palette.Row is not { } row || !savedBefore.TryGetValue(palette.gchPalKind, out string? saved)) return;

        // Choose saves the visible colour, so the saved text must be set after it, and
        // gchPalLoadColor then reads that text back. The status comes last because Choose writes
        // its own.
        palette.Choose(gcpOrig[palette.gchPalKind].UInt);
        colours.Set(row, palette.gchPalKind, saved);
        palette.gchPalLoadColor();
        palette.gchSetStatus("Вернули прежний цвет");
    }
}

/*
 * Keeps, for each kind, both the colour and the saved text that were in force when the kind was
 * first loaded for the shown character, so that one press can restore them. The palette calls
 * Forget when it loads a character and Remember whenever it loads a kind's colour. Refresh then
 * paints from palette.Current and Originals, so Remember has to have run for the kind before it.
 * BringBack writes the saved text back and has the palette load the colour anew.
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
    [Names("gcpOrig")] public AsPlain Originals = new();

    [Names("gchPreview")] public Shape? Preview;
    [Names("gcpBefore")] public Sprite? Before;
    [Names("gcpBeforeText")] public TextField? BeforeText;

    /// <summary>Builds both into the window.</summary>
    [Names("gcpRestyle")]
    public void Build(Sprite window)
    {
        // The sprites of a new window are empty, so the noted state is dropped; otherwise Refresh
        // could find nothing changed and leave the lower field undrawn.
        shownBefore = null;
        Preview = window.Add(new Shape(), Left, Top);
        Preview.graphics.beginFill(Rgb.Black);
        Outline(Preview.graphics);
        Preview.graphics.endFill();
        Outline(window.Add(new Shape(), Left, Top).graphics.Pen(2, ColourPalette.Rim));

        Before = window.Add(new MovieClip { name = "gcpColorBefore" }.AsButton(), Left, OnPhone ? Top + PhoneBarHeight + 4 : 186);
        On(Before, "mouseDown", BringBack);

        BeforeText = Before.Add(palette.Labels.Centred("", 10, Rgb.White, true, OnPhone ? PhoneLeftWidth : Width), 0, OnPhone ? 11 : 2);
        BeforeText.multiline = OnPhone;
        BeforeText.height = OnPhone ? 36 : 17;
    }

    void Outline(Graphics g)
    {
        if (OnPhone) g.drawRoundRect(0, 0, Width, PhoneBarHeight, Corner);
        else g.drawRoundRectComplex(0, 0, Width, 50, Corner, Corner, 0, 0);
    }

    public void Forget()
    {
        Originals = new();
        savedBefore.Clear();
    }

    /// <summary>Notes the colour of a kind that is shown for the first time.</summary>
    public void Remember()
    {
        // TryAdd fails for a kind that is already noted, so returning to a chip keeps the first
        // colour and not one picked since.
        if (savedBefore.TryAdd(palette.Kind, palette.Row is { } row ? colours.Saved(row, palette.Kind) : ""))
            Originals[palette.Kind] = palette.Current;
    }

    [Names("gcpRefresh")]
    public void Refresh()
    {
        if (!IsOpen) return;

        Preview!.Recolour(palette.Current, palette.Current);
        uint before = Originals[palette.Kind].UInt;
        // In a drag that starts at the old colour the pair goes from (old, true) to (old, false)
        // once and then stays, so later moves redraw nothing here.
        if (shownBefore != (before, before == palette.Current)) ShowBefore(before, before == palette.Current);
    }

    void ShowBefore(uint colour, bool isCurrent)
    {
        shownBefore = (colour, isCurrent);
        var g = Before!.graphics.Anew().Pen(2, ColourPalette.Rim);
        g.beginFill(colour);
        if (OnPhone) g.drawRoundRect(0, 0, PhoneLeftWidth, PhoneRowHeight, Corner);
        else g.drawRoundRectComplex(0, 0, Width, 20, 0, 0, Corner, Corner);
        g.endFill();

        char gap = OnPhone ? '\n' : ' ';
        BeforeText!.text = isCurrent ? $"исходный{gap}цвет" : $"↺ как{gap}было";
        BeforeText.textColor = Rgb.IsLight(colour) ? ColourPalette.Ink : Rgb.White;
        Before.alpha = isCurrent ? 0.75 : 1;
    }

    [Names("gcpBeforeClick")]
    public void BringBack(MouseEvent? press = null)
    {
        if (palette.Row is not { } row || !savedBefore.TryGetValue(palette.Kind, out string? saved)) return;

        // The order matters: Choose stores the plain colour, Set replaces that with the earlier
        // text, and LoadColour reads the result back into the palette.
        palette.Choose(Originals[palette.Kind].UInt);
        colours.Set(row, palette.Kind, saved);
        palette.LoadColour();
        palette.SetStatus("Вернули прежний цвет");
    }
}

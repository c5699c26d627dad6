namespace Plumiver.Game;

/// <summary>The strip above an open picker that leads to the picture panel's pages.</summary>
sealed class PictureHeader(CustomiseScreen screen, PanelParts parts, EditedPlace place) : Feature(screen)
{
    const double Top = 5, Bottom = 445, Height = 49;

    sealed record Entry(string Label, string Name, Action<PictureActions> Act);
    sealed record Layout(double X, Rectangle Plate, (Entry Entry, double X, double Y, double Width, double Height)[] Buttons);

    static readonly Entry
        help = new("?", "help", pictures => pictures.Show(PanelPage.Help)),
        import = new("+ Импорт", "import", pictures => pictures.Import()),
        library = new("Мои ресурсы", "library", pictures => pictures.Show(PanelPage.Library)),
        fit = new("Подгонка", "adjust", pictures => pictures.Show(PanelPage.Fit)),
        back = new("<", "pickerclose", pictures => pictures.ClosePicker());

    static readonly Layout
        besideFigure = new(266, new(0, 0, 484, Height), [(help, 139, 8, 30, 32), (import, 175, 3, 90, 42), (library, 271, 3, 120, 42), (fit, 397, 3, 81, 42)]),

        // the panel is wider than the body tab, whose edge this plate covers up to the close button
        overBodyTab = besideFigure with { Plate = new(-5, -20, 537, 74) },
        acrossScene = new(0, new(0, 0, 850, Height),
        [
            (import, 300, 3, 140, 42), (library, 450, 3, 130, 42), (fit, 590, 3, 140, 42), (help, 735, 3, 42, 42), (back, 782, 3, 62, 42),
        ]);

    /// <summary>Null until a picker has been open.</summary>
    [Names("gpaHeader")] public Sprite? Bar;

    // there while a file becomes a picture
    Spinner? spinner;

    [Names("gpaMakeHeader")]
    public void Make()
    {
        Remove();
        if (place.Category is not { } category) return;

        var layout = category.IsScene ? acrossScene : category == PictureCategory.Blush ? overBodyTab : besideFigure;
        Bar = new() { name = "gchPNGImportHeader", x = layout.X, y = Top };
        PanelParts.Plate(Bar.graphics, layout.Plate, 12, PanelParts.Ground, 1, PanelParts.FaintRim);

        // a running import shows in place of the button that can't begin another
        double progressEnd = game.Pictures.Import.IsConverting ? layout.Buttons.Single(button => button.Entry == library).X : 0;
        if (progressEnd > 0) AddProgress(progressEnd);
        else if (category.IsScene) parts.Label(Bar, category.Name + " · PNG", 12, 10, 270, 20);
        else parts.Label(Bar, category.Name, 6, 15, 130);

        foreach (var (entry, x, y, w, h) in layout.Buttons)
            if (x >= progressEnd) parts.Button(Bar, entry.Label, x, y, w, h, entry.Name, entry.Act);
        game.addChild(Bar);
    }

    void AddProgress(double end)
    {
        const double TextWidth = 220;
        double left = end - TextWidth - 8;
        Bar!.addChild(spinner = new() { x = left - 16, y = Height / 2 });
        parts.Label(Bar, PictureImport.Checking, left, 15, TextWidth);
    }

    /// <param name="atBottom">The picker lies where the strip usually does.</param>
    public void Show(bool atBottom)
    {
        if (Bar is not { OwnVisible: true } || (spinner != null) != game.Pictures.Import.IsConverting) Make();
        Bar?.y = atBottom ? Bottom : Top;
        spinner?.Turn();
    }

    public void Hide() => Bar?.visible = false;

    public void Remove()
    {
        Bar?.Parent?.removeChild(Bar);
        Bar = null;
        spinner = null;
    }
}

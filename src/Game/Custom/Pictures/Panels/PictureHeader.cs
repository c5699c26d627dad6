/*
 * Builds a bar of buttons from one of two fixed layouts, chosen by whether the edited category
 * belongs to the scene, and adds it to the game. Making begins by removing the last bar, so that
 * at most one is kept. Showing makes a new bar if there is none or it is hidden, which picks up
 * the category edited now, while a bar that is already visible is just moved.
 */
namespace Plumiver.Game;

/// <summary>The strip above an open picker that leads to the picture panel's pages.</summary>
sealed class PictureHeader(CustomiseScreen screen, PanelParts parts, EditedPlace place) : Feature(screen)
{
    const double Top = 5, Bottom = 445, Height = 49;

    sealed record Layout(double X, double Width, Button[] Buttons);
    /// <summary>
    /// X and Y count from the corner of the bar. Action has to be a key of the table in
    /// PictureActions, as a click with any other text does nothing there.
    /// </summary>
    sealed record Button(string Label, string Action, double X, double Width, double Y = 3, double Height = 42);

    static readonly Layout
        besideFigure = new(266, 484,
        [
            new("?", "help", 139, 30, Y: 8, Height: 32), new("+ Импорт", "import", 175, 90),
            new("Мои ресурсы", "library", 271, 120), new("Подгонка", "adjust", 397, 81),
        ]),
        acrossScene = new(0, 850,
        [
            new("+ Импорт", "import", 300, 140), new("Мои ресурсы", "library", 450, 130), new("Подгонка", "adjust", 590, 140),
            new("?", "help", 735, 42), new("<", "pickerclose", 782, 62),
        ]);

    /// <summary>Null until a picker has been open.</summary>
    [Names("gpaHeader")] public Sprite? Bar;

    [Names("gpaMakeHeader")]
    public void Make()
    {
        Remove();
        // By now the old bar is gone, so without a category Bar stays null, which Show and Hide
        // both accept.
        if (place.Category is not { } category) return;

        var layout = category.IsScene ? acrossScene : besideFigure;
        Bar = new() { name = "gchPNGImportHeader", x = layout.X, y = Top };
        PanelParts.Plate(Bar.graphics, new(0, 0, layout.Width, Height), 12, PanelParts.Ground, 1, PanelParts.FaintRim);
        if (category.IsScene) parts.Label(Bar, category.Name + " · PNG", 12, 10, 270, 20);
        else parts.Label(Bar, category.Name, 6, 15, 130);
        foreach (var button in layout.Buttons)
            parts.Button(Bar, button.Label, button.X, button.Y, button.Width, button.Height, button.Action);
        game.addChild(Bar);
    }

    /// <param name="atBottom">The picker lies where the strip usually does.</param>
    public void Show(bool atBottom)
    {
        if (Bar is not { OwnVisible: true }) Make();
        Bar?.y = atBottom ? Bottom : Top;
    }

    public void Hide() => Bar?.visible = false;

    public void Remove()
    {
        Bar?.Parent?.removeChild(Bar);
        Bar = null;
    }
}

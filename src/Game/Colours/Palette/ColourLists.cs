/*
 * Keeps two lists of colour codes in the shared save and shows them as cells in the palette
 * window. Build makes the controls and fills both boxes; later changes go through the Refresh
 * methods, which do nothing while the palette is closed. Each fill makes new cells from the list,
 * so code that alters a list must refresh to show it and call Save to keep it. Page and IsDeleting
 * steer what the favourites show and what a press on them does.
 */
namespace Plumiver.Game;

/// <summary>The recent colours and the favourites, which all items and characters share.</summary>
sealed class ColourLists(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    public const uint Danger = 0xC0392B;

    const string RecentKey = "morloRecentV3", FavouritesKey = "morloFavV3";
    const int MostRecent = 16, MostFavourites = 150;

    /// <summary>Colour codes: the newest first, and in the order in which they were added. Null until they are read.</summary>
    [Names("gchRecent")] public AsArray? RecentCodes;
    [Names("gchFav")] public AsArray? FavouriteCodes;

    [Names("gchRecentBox")] public Sprite? RecentBox;
    [Names("gchFavBox")] public Sprite? FavouriteBox;
    [Names("gchDelBt")] public Sprite? DeleteButton;
    [Names("gchFavPageText")] public TextField? PageText;
    [Names("gchDelText")] public TextField? DeleteText;

    /// <summary>Counted from 0.</summary>
    [Names("gchFavPage")] public int Page;

    /// <summary>A press on a favourite removes it.</summary>
    [Names("gchDelMode")] public bool IsDeleting;

    /// <summary>
    /// Loaded at first use; a missing store or entry gives an empty list. The list is a copy made
    /// by concat, so changes reach the store only through Save.
    /// </summary>
    AsArray Recent => RecentCodes ??= Load(RecentKey);
    AsArray Favourites => FavouriteCodes ??= Load(FavouritesKey);

    // ---- the store ----

    AsArray Load(string key) => game.save1?.data[key].As<AsArray>()?.concat() ?? [];

    [Names("gchSaveLists")]
    public void Save()
    {
        // Reading through the properties loads a list that is still null, so saving one list can't
        // overwrite the other with nothing.
        game.save1?.data.SetMember(RecentKey, Recent);
        game.save1?.data.SetMember(FavouritesKey, Favourites);
        game.Settings.Flush();
    }

    // ---- the controls ----

    public void Build(Sprite window)
    {
        // Set before the button is drawn and the cells are filled, since both read these fields.
        IsDeleting = false;
        Page = 0;
        palette.AddText(window, "Недавние", 16, 282, 110, 20, 12);
        palette.AddText(window, "Избранное", 148, 282, 100, 20, 12);
        RecentBox = window.Add(new Sprite(), 16, 306);
        FavouriteBox = window.Add(new Sprite(), 148, 306);

        palette.AddButton(window, "<", 252, 279, 22, 18, 12, TurnBack).name = "favLeft";
        palette.AddButton(window, ">", 322, 279, 22, 18, 12, TurnOn).name = "favRight";
        PageText = palette.Labels.AddLabel(window, "1/1", 276, 279, 44, 18, 12);

        var add = palette.AddButton(window, "+", 350, 278, 42, 20, 12, AddFavourite);
        add.name = "favAdd";
        // The cast relies on the label being the button's first child. It moves into the left 14
        // units to leave room for the star.
        palette.Labels.CentreIn((TextField)add.getChildAt(0), 3, 0, 14, 20);
        DrawStar(add.graphics, 29, 10);

        DeleteButton = window.Add(new MovieClip { name = "favDelete" }.AsButton(), 402, 278);
        DeleteText = palette.Labels.AddLabel(DeleteButton, "×", 0, 0, 26, 20);
        On(DeleteButton, "mouseDown", ToggleDeleting);
        DrawDeleteButton();

        FillRecent();
        FillFavourites();
    }

    static void DrawStar(Graphics g, double x, double y)
    {
        g.Pen(1, ColourPalette.Rim).beginFill(0xFFE08A);
        // Eleven points for ten corners: corner 10 lies at 360 degrees with radius 7, just like
        // corner 0, and closes the outline.
        g.Line([.. Enumerable.Range(0, 11).Select(Corner)]);
        g.endFill();

        (double, double) Corner(int i)
        {
            double radius = i % 2 == 0 ? 7 : 3.2, angle = double.DegreesToRadians(36 * i);
            return (x + radius * Math.Sin(angle), y - radius * Math.Cos(angle));
        }
    }

    void DrawDeleteButton() =>
        DeleteButton!.graphics.Anew().Pen(1.5, IsDeleting ? Danger : ColourPalette.Rim).Plate(0, 0, 26, 20, 7, IsDeleting ? 0xF0B8B0u : 0xF4D2E2);

    /// <summary>
    /// Past the end of the list the cells are empty, so a box is filled up to count. Each index
    /// counts through the whole list: the second page of 30 starts at 30.
    /// </summary>
    static IEnumerable<ColourCell> Cells(AsArray list, int first, int count) =>
        Enumerable.Range(first, count).Select(i => new ColourCell(i < list.length ? Rgb.Parse(list[i].ToString(), Rgb.White) : null, i));

    // ---- recent colours ----

    [Names("gchPushRecent")]
    public void AddRecent(string code)
    {
        // A repeated code moves to the front: B added to A, B, C gives B, A, C. Taking 15 others
        // keeps the total at 16.
        RecentCodes = [code, .. Recent.Where(other => !other.Same(code)).Take(MostRecent - 1)];
        RefreshRecent();
        Save();
    }

    [Names("gchRefreshRecent")]
    public void RefreshRecent()
    {
        if (!IsOpen) return;
        FillRecent();
        palette.Cells.RingAgain();
    }

    void FillRecent()
    {
        palette.Cells.Fill(RecentBox!, Cells(Recent, 0, MostRecent), 4, 20,
            cell => cell.Colour == null ? null : palette.Cells.Choose);
        // Must follow the fill, as it resizes the cells just added and drops those after the
        // fourth, leaving the newest four on a phone.
        palette.Cells.ArrangeForPhone(RecentBox, favourites: false);
    }

    // ---- favourites ----

    [Names("gchRefreshFav")]
    public void RefreshFavourites()
    {
        if (!IsOpen) return;
        FillFavourites();
        palette.Cells.RingAgain();
    }

    void FillFavourites()
    {
        // Twelve matches the two rows of six that ArrangeForPhone keeps; with more per page, some
        // favourites could not be reached. Pages round up: 31 favourites at 30 per page give 2,
        // and none still give 1.
        int perPage = OnPhone ? 12 : 30, pages = Math.Max(1, (Favourites.length + perPage - 1) / perPage);
        // Catches turns past either end, and a last page that vanishes when its only favourite is
        // deleted.
        Page = Math.Clamp(Page, 0, pages - 1);
        PageText!.text = $"{Page + 1}/{pages}";

        palette.Cells.Fill(FavouriteBox!, Cells(Favourites, Page * perPage, perPage), 10, 27,
            cell => cell.Colour == null ? AddFromCell : ChooseFavourite);
        palette.Cells.ArrangeForPhone(FavouriteBox, favourites: true);
    }

    /// <summary>An empty cell adds the chosen colour.</summary>
    [Names("gcpFavAdd")]
    public void AddFromCell(MouseEvent? press = null)
    {
        // Only empty cells are blocked while deleting; the "+" button calls AddFavourite directly.
        if (!IsDeleting) AddFavourite();
    }

    [Names("gchStarClick")]
    public void AddFavourite(MouseEvent? press = null)
    {
        string code = Rgb.Code(palette.Current);
        if (Favourites.indexOf(code) >= 0) palette.SetStatus("Уже в избранном: " + code);
        else if (Favourites.length >= MostFavourites) palette.SetStatus($"Избранное заполнено ({MostFavourites})");
        else
        {
            Favourites.push(code);
            Changed("Сохранено в избранное: " + code);
        }
    }

    [Names("gchFavCellClick")]
    public void ChooseFavourite(MouseEvent press)
    {
        if (press.currentTarget is not ColourCell { Colour: { } colour } cell) return;

        // The splice runs while the status text is built, before Changed redraws the shorter list.
        if (!IsDeleting) palette.Choose(colour);
        else if (cell.Index < Favourites.length) Changed($"Удалён из избранного: {Favourites.splice(cell.Index, 1)[0]}");
    }

    void Changed(string status)
    {
        RefreshFavourites();
        palette.SetStatus(status);
        Save();
    }

    [Names("gchDelClick")]
    public void ToggleDeleting(MouseEvent? press = null)
    {
        IsDeleting = !IsDeleting;
        DrawDeleteButton();
        // Cells take their warning rim only when painted, so a change of mode needs new ones.
        RefreshFavourites();
        palette.SetStatus(IsDeleting ? "Режим удаления: нажмите на цвет" : "Режим удаления выключен");
    }

    [Names("gchFavLeftClick")] public void TurnBack(MouseEvent? press = null) => Turn(-1);
    [Names("gchFavRightClick")] public void TurnOn(MouseEvent? press = null) => Turn(1);

    void Turn(int pages)
    {
        // May leave the valid range; FillFavourites clamps it.
        Page += pages;
        RefreshFavourites();
    }
}

/*
 * Keeps the recent and favourite colours, draws them as cells in the palette window and stores
 * them in the save. Each list is read on first use through Recent or Favourites and then lives in
 * its field. Build creates the boxes and labels that the Fill methods write to, so it has to run
 * before them. A change goes through the list first, then the refresh, which does nothing while
 * the palette is closed, and then the save.
 */
namespace Plumiver.Game;

/// <summary>The recent colours and the favourites, which all items and characters share.</summary>
sealed class ColourLists(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    public const uint Danger = 0xC0392B;

    const string RecentKey = "morloRecentV3", FavouritesKey = "morloFavV3";
    /// <summary>
    /// 150 favourites take 5 pages of 30 cells, or 13 pages of 12 on a phone.
    /// </summary>
    const int MostRecent = 16, MostFavourites = 150;

    /// <summary>Colour codes: the newest first, and in the order in which they were added. Null until they are read.</summary>
    public AsArray? gchRecent, gchFav;

    public Sprite? gchRecentBox, gchFavBox, gchDelBt;
    public TextField? gchFavPageText, gchDelText;

    /// <summary>Counted from 0.</summary>
    public int gchFavPage;

    /// <summary>A press on a favourite removes it.</summary>
    public bool gchDelMode;

    AsArray Recent => gchRecent ??= Load(RecentKey);
    AsArray Favourites => gchFav ??= Load(FavouritesKey);

    // ---- the store ----

    public void gchLoadLists() => (gchRecent, gchFav) = (Recent, Favourites);

    /// <summary>
    /// The copy made by concat keeps edits out of the stored array until gchSaveLists writes them
    /// back. Without a save or a stored list the result is an empty list.
    /// </summary>
    AsArray Load(string key) => game.save1?.data[key].As<AsArray>()?.concat() ?? [];

    /// <summary>
    /// Goes through the properties, not the fields, so a list that was not read yet is loaded and
    /// written back unchanged instead of being overwritten with null.
    /// </summary>
    public void gchSaveLists()
    {
        game.save1?.data.SetMember(RecentKey, Recent);
        game.save1?.data.SetMember(FavouritesKey, Favourites);
        game.Settings.Flush();
    }

    // ---- the controls ----

    public void Build(Sprite window)
    {
        // Both are reset before the delete button and the favourites are drawn from them below.
        gchDelMode = false;
        gchFavPage = 0;
        palette.AddText(window, "Недавние", 16, 282, 110, 20, 12);
        palette.AddText(window, "Избранное", 148, 282, 100, 20, 12);
        gchRecentBox = window.Add(new Sprite(), 16, 306);
        gchFavBox = window.Add(new Sprite(), 148, 306);

        palette.AddButton(window, "<", 252, 279, 22, 18, 12, gchFavLeftClick).name = "favLeft";
        palette.AddButton(window, ">", 322, 279, 22, 18, 12, gchFavRightClick).name = "favRight";
        gchFavPageText = palette.Labels.gchBrowLabel(window, "1/1", 276, 279, 44, 18, 12);

        var add = palette.AddButton(window, "+", 350, 278, 42, 20, 12, gchStarClick);
        add.name = "favAdd";
        // Relies on the button's label being its first child. The plus moves to the left half to
        // leave room for the star.
        palette.Labels.CentreIn((TextField)add.getChildAt(0), 3, 0, 14, 20);
        DrawStar(add.graphics, 29, 10);

        gchDelBt = window.Add(new MovieClip { name = "favDelete" }.AsButton(), 402, 278);
        gchDelText = palette.Labels.gchBrowLabel(gchDelBt, "×", 0, 0, 26, 20);
        On(gchDelBt, "mouseDown", gchDelClick);
        DrawDeleteButton();

        FillRecent();
        FillFavourites();
    }

    static void DrawStar(Graphics g, double x, double y)
    {
        g.Pen(1, ColourPalette.Rim).beginFill(0xFFE08A);
        // Eleven corners close the star: corner 10 stands at 360 degrees and falls on corner 0.
        // Even corners are the points. For the centre (29, 10), corner 0 is (29, 3) and corner 1,
        // at 36 degrees, is about (30.9, 7.4).
        g.Line([.. Enumerable.Range(0, 11).Select(Corner)]);
        g.endFill();

        (double, double) Corner(int i)
        {
            double radius = i % 2 == 0 ? 7 : 3.2, angle = double.DegreesToRadians(36 * i);
            return (x + radius * Math.Sin(angle), y - radius * Math.Cos(angle));
        }
    }

    void DrawDeleteButton() =>
        gchDelBt!.graphics.Anew().Pen(1.5, gchDelMode ? Danger : ColourPalette.Rim).Plate(0, 0, 26, 20, 7, gchDelMode ? 0xF0B8B0u : 0xF4D2E2);

    /// <summary>
    /// Gives count cells even when the list is shorter; those past its end have no colour. The
    /// index counts through the whole list, not the page, so the first cell of the second page of
    /// 30 has index 30.
    /// </summary>
    static IEnumerable<ColourCell> Cells(AsArray list, int first, int count) =>
        Enumerable.Range(first, count).Select(i => new ColourCell(i < list.length ? Rgb.Parse(list[i].ToString(), Rgb.White) : null, i));

    // ---- recent colours ----

    public void gchPushRecent(string code)
    {
        // A repeated colour moves to the front: B pushed onto A, B, C gives B, A, C. A new colour
        // pushed onto 16 drops the oldest.
        gchRecent = [code, .. Recent.Where(other => !other.Same(code)).Take(MostRecent - 1)];
        gchRefreshRecent();
        gchSaveLists();
    }

    public void gchRefreshRecent()
    {
        // The boxes belong to the open window. While it is closed only the list changes, and Build
        // draws it next time.
        if (!IsOpen) return;
        FillRecent();
        palette.Cells.RingAgain();
    }

    void FillRecent()
    {
        palette.Cells.Fill(gchRecentBox!, Cells(Recent, 0, MostRecent), 4, 20,
            cell => cell.Colour == null ? null : palette.Cells.gchPresetClick);
        palette.Cells.gphGrid(gchRecentBox, favourites: false);
    }

    // ---- favourites ----

    public void gchRefreshFav()
    {
        if (!IsOpen) return;
        FillFavourites();
        palette.Cells.RingAgain();
    }

    void FillFavourites()
    {
        // Rounds up: 31 favourites at 30 a page make (31 + 29) / 30 = 2 pages. An empty list still
        // has one, shown as 1/1.
        int perPage = OnPhone ? 12 : 30, pages = Math.Max(1, (Favourites.length + perPage - 1) / perPage);
        // Catches a page that Turn moved too far, and one that vanished: on the second page of 31
        // favourites, deleting one leads back to the first.
        gchFavPage = Math.Clamp(gchFavPage, 0, pages - 1);
        gchFavPageText!.text = $"{gchFavPage + 1}/{pages}";

        ColourCell[] cells = [.. Cells(Favourites, gchFavPage * perPage, perPage)];
        palette.Cells.Fill(gchFavBox!, cells, 10, 27, cell => cell.Colour == null ? null : gchFavCellClick);
        foreach (var cell in cells) gcpFavCell(cell, cell.Colour != null);
        palette.Cells.gphGrid(gchFavBox, favourites: true);
    }

    /// <summary>An empty cell adds the chosen colour.</summary>
    public void gcpFavCell(Sprite cell, bool filled)
    {
        if (!filled) On(cell.AsButton(), "mouseDown", gcpFavAdd);
    }

    public void gcpFavAdd(MouseEvent? press = null)
    {
        // In delete mode a press on an empty cell does nothing, so a missed press can't add a
        // colour.
        if (!gchDelMode) gchStarClick();
    }

    public void gchStarClick(MouseEvent? press = null)
    {
        string code = Rgb.Code(palette.gchCurrent);
        // Looks for the exact text, which works because colours are added here as Rgb.Code writes
        // them. A duplicate is reported as such even when the list is full.
        if (Favourites.indexOf(code) >= 0) palette.gchSetStatus("Уже в избранном: " + code);
        else if (Favourites.length >= MostFavourites) palette.gchSetStatus($"Избранное заполнено ({MostFavourites})");
        else
        {
            Favourites.push(code);
            Changed("Сохранено в избранное: " + code);
        }
    }

    public void gchFavCellClick(MouseEvent press)
    {
        if (press.currentTarget is not ColourCell { Colour: { } colour } cell) return;

        // The splice runs while the status text is being built, so Changed already redraws the
        // shorter list. The check on the index covers a cell that was drawn before the list
        // shrank.
        if (!gchDelMode) palette.Choose(colour);
        else if (cell.Index < Favourites.length) Changed($"Удалён из избранного: {Favourites.splice(cell.Index, 1)[0]}");
    }

    void Changed(string status)
    {
        gchRefreshFav();
        palette.gchSetStatus(status);
        gchSaveLists();
    }

    public void gchDelClick(MouseEvent? press = null)
    {
        // The mode stays on after a removal, so several favourites can be deleted in a row.
        gchDelMode = !gchDelMode;
        DrawDeleteButton();
        gchRefreshFav();
        palette.gchSetStatus(gchDelMode ? "Режим удаления: нажмите на цвет" : "Режим удаления выключен");
    }

    public void gchFavLeftClick(MouseEvent? press = null) => Turn(-1);
    public void gchFavRightClick(MouseEvent? press = null) => Turn(1);

    void Turn(int pages)
    {
        // May leave the range; FillFavourites brings the page back before it is shown.
        gchFavPage += pages;
        gchRefreshFav();
    }
}

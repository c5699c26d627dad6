/*
 * Pages through the presets and applies the one that is pressed. Open and Turn set game.pagepreset
 * and then call updatepreset, which shows either the cards of page 0 or twelve numbered presets.
 * Pick reads the same page, and on numbered pages also screen.addnum, so the two have to be
 * changed together with the display.
 */
namespace Plumiver.Game;

/// <summary>Ready-made characters, twelve on a page. The tab always opens on page 0, which has the built-in ones.</summary>
sealed class PresetTab(CustomiseScreen screen, BuiltInCards cards, BuiltInLooks builtIn, WholeSlots slots) : Feature(screen)
{
    const int Places = BuiltInCards.Places, Pages = 52;

    // frames of the cover over places without a preset
    const int CoversEnd = 2, CoversAll = 3, CoversStart = 4;

    public void Open()
    {
        // Set before updatepreset, which prints it in the page label.
        screen.maxpresetpage = Pages;
        game.pagepreset = screen.addnum = 0;
        updatepreset();
    }

    public void updatepreset()
    {
        int page = game.pagepreset.Int;
        if (page == 0)
        {
            ShowPageZero();
            return;
        }

        HidePageZero();
        // The number before the page's first preset: page 3 gives 24, so its places show 25 to 36.
        // Page 0 leaves the old value standing, which is why Pick checks the page before using it.
        screen.addnum = (page - 1) * Places;
        for (int n = 1; n <= Places; n++) screen.presetx[n].gotoAndStop(screen.addnum + n);

        // the presets from 120 to 150 do not exist
        screen.coverup.gotoAndStop(page switch { 10 => CoversEnd, 11 or 12 => CoversAll, 13 => CoversStart, _ => Panel.Closed });
        screen.pagex.text = $"{page}/{screen.maxpresetpage}";
    }

    [Names("gzpShowZero")]
    public void ShowPageZero()
    {
        // Old cards go first, or showing page 0 again would add a second set.
        cards.RemoveCards(screen);
        cards.MakeCards();
        ShowPresets(false);
        screen.coverup.gotoAndStop(1);
        screen.pagex.text = $"0/{screen.maxpresetpage}";
    }

    [Names("gzpHideZero")]
    public void HidePageZero()
    {
        cards.RemoveCards(screen);
        ShowPresets(true);
    }

    void ShowPresets(bool shown)
    {
        for (int n = 1; n <= Places; n++) screen.presetx[n].visible = shown;
    }

    public void presetleftbtx(MouseEvent press) => Turn(game.pagepreset - 1);
    public void presetrightbtx(MouseEvent press) => Turn(game.pagepreset + 1);

    void Turn(Value page)
    {
        game.PlayClick();
        // Wraps at both ends: left from 0 leads to 52, right from 52 to 0.
        game.pagepreset = page < 0 ? screen.maxpresetpage : page > screen.maxpresetpage ? 0 : page;
        updatepreset();
    }

    [Names("presetbt{1..12}x")]
    public void Pick(int n, MouseEvent press)
    {
        if (game.pagepreset == 0)
        {
            PickOnPageZero(n);
            return;
        }

        Value number = screen.addnum + n;
        // A number without a preset ends here, with no click and the character unchanged.
        if (Presets.Find(number) == null) return;

        game.PlayClick();
        game.pickpreset = number;
        game.Dresser.presetgo();
        // Comes after presetgo has dressed the character. Only preset 1, the first place of page
        // 1, gets a built-in look on top; the others have the slot's extras cleared.
        if (number == 1) builtIn.Apply(game.slot.Int);
        else slots.ClearExtras(game.slot.Int);
    }

    /// <summary>A press on page 0, whose places are empty from the third on.</summary>
    [Names("gzpPick")]
    public void PickOnPageZero(int place)
    {
        if (place == 1) builtIn.ApplyBase(game.slot.Int);
        if (place != 2) return;

        game.PlayClick();
        builtIn.Import(game.slot.Int);
    }
}

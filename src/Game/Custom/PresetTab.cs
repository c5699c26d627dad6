namespace Plumiver.Game;

/// <summary>Ready-made characters, twelve on a page. The tab always opens on the first page.</summary>
sealed class PresetTab(CustomiseScreen screen) : Feature(screen)
{
    const int GZP_PLACES = 12, Pages = 52;

    // frames of the cover over places without a preset
    const int CoversEnd = 2, CoversAll = 3, CoversStart = 4;

    public void Open()
    {
        screen.maxpresetpage = Pages;
        game.pagepreset = 1;
        updatepreset();
    }

    public void updatepreset()
    {
        int page = game.pagepreset.Int;
        screen.addnum = (page - 1) * GZP_PLACES;
        for (int n = 1; n <= GZP_PLACES; n++) screen.presetx[n].gotoAndStop(screen.addnum + n);

        // the presets from 120 to 150 do not exist
        screen.coverup.gotoAndStop(page switch { 10 => CoversEnd, 11 or 12 => CoversAll, 13 => CoversStart, _ => Panel.Closed });
        screen.pagex.text = $"{page}/{screen.maxpresetpage}";
    }

    public void presetleftbtx(MouseEvent press) => Turn(game.pagepreset - 1);
    public void presetrightbtx(MouseEvent press) => Turn(game.pagepreset + 1);

    void Turn(Value page)
    {
        game.PlayClick();
        game.pagepreset = Screen.Wrap(page, screen.maxpresetpage);
        updatepreset();
    }

    [Names("presetbt{1..12}x")]
    public void Pick(int n, MouseEvent press)
    {
        Value number = screen.addnum + n;
        if (Presets.Find(number) == null) return;

        game.PlayClick();
        game.pickpreset = number;
        game.Dresser.presetgo();

        // what else belongs to the old character goes, and at once: the new one must be on the disk by then
        game.savechar();
        if (number == 1) Awaited.gzlApply(game.slot.Int);
        else Awaited.gzpClearExtras(game.slot.Int);
    }
}

namespace Plumiver.Game;

/// <summary>The pages of the picture panel. Scripts and buttons know them by these texts.</summary>
static class PanelPage
{
    public const string None = "", Library = "library", Colours = "colors", Help = "help", Fit = "adjust";
}

/// <summary>The one picture panel that is open at a time. A page is never changed: it is closed and made anew.</summary>
sealed class PanelWindow(CustomiseScreen screen) : Feature(screen)
{
    /// <summary>Null while none is open.</summary>
    public Sprite? gpaPanel;

    /// <summary>Its <see cref="PanelPage"/>.</summary>
    public string gpaMode = PanelPage.None;

    /// <summary>The character for whom it was opened.</summary>
    public int gpxWindowSlot;

    Action? reopen;

    /// <summary>For the page that is open: it ends what the player still holds. All are forgotten once they have run.</summary>
    public event Action? Closing;

    public bool IsOpen => gpaPanel != null;

    /// <summary>Puts an empty panel on the stage in place of the last.</summary>
    /// <param name="again">Makes the same page once more.</param>
    public Sprite Open(string page, double x, double y, Action again)
    {
        gpaClose();
        gpxWindowSlot = Slot;
        gpaMode = page;
        reopen = again;

        gpaPanel = new() { name = "gchPNGAssetPanel", x = x, y = y };
        On(gpaPanel, MouseEvent.MOUSE_DOWN, screen.Features.Pictures.Parts.gpaStop);
        game.addChild(gpaPanel);
        return gpaPanel;
    }

    /// <summary>Has the open page show how things are now.</summary>
    public void Refresh() => reopen?.Invoke();

    public void gpaClose()
    {
        if (gpaPanel is not { } panel) return;

        var closing = Closing;
        Closing = null;
        closing?.Invoke();

        panel.Parent?.removeChild(panel);
        gpaPanel = null;
        gpaMode = PanelPage.None;
        reopen = null;
        game.Pictures.Status.gpaStatus = null;
    }
}

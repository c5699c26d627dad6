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
    [Names("gpaPanel")] public Sprite? Window;

    /// <summary>Its <see cref="PanelPage"/>.</summary>
    [Names("gpaMode")] public string Page = PanelPage.None;

    Action? reopen;

    /// <summary>For the page that is open: it ends what the player still holds. All are forgotten once they have run.</summary>
    public event Action? Closing;

    public bool IsOpen => Window != null;

    /// <summary>Puts an empty panel on the stage in place of the last.</summary>
    /// <param name="again">Makes the same page once more.</param>
    public Sprite Open(string page, double x, double y, Action again)
    {
        Close();
        Page = page;
        reopen = again;

        Window = new() { name = "gchPNGAssetPanel", x = x, y = y };
        On(Window, MouseEvent.MOUSE_DOWN, Block);
        game.addChild(Window);
        return Window;
    }

    /// <summary>A panel keeps its presses from what lies below it.</summary>
    [Names("gpaStop")] public void Block(MouseEvent press) => press.stopPropagation();

    /// <summary>In every step: shows pictures that have arrived meanwhile, and itself again after a photo.</summary>
    public void Follow()
    {
        Window?.visible = true;

        // a button that is made anew between press and release would hear no click
        var decoded = game.Pictures.Decoded;
        if (!decoded.HasNews || game.FindStage() is { IsPointerDown: true }) return;
        decoded.HasNews = false;
        if (Page is PanelPage.Library or PanelPage.Colours) Refresh();
    }

    /// <summary>Has the open page show how things are now.</summary>
    public void Refresh() => reopen?.Invoke();

    [Names("gpaClose")]
    public void Close()
    {
        if (Window is not { } panel) return;

        var closing = Closing;
        Closing = null;
        closing?.Invoke();

        panel.Parent?.removeChild(panel);
        Window = null;
        Page = PanelPage.None;
        reopen = null;
        game.Pictures.Status.Field = null;
    }
}

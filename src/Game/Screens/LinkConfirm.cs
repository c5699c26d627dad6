namespace Plumiver.Game;

/// <summary>Shows an address and opens it after a yes. The panel around it, which knows the address, learns nothing.</summary>
[Script]
public abstract partial class LinkDialog : Screen
{
    public MovieClip closebt, yesbt;
    public TextField linkx;

    /// <param name="source">The member of the panel around it that holds the address.</param>
    protected void Open(string source)
    {
        OnPress(closebt, nameof(closebtx));
        linkx.text = Rt.Get(parent, source).Text!;
        OnPress(yesbt, nameof(yesbtx));
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        Leave();
    }

    /// <summary>Opens what the player has read, whatever the panel says by now.</summary>
    public void yesbtx(MouseEvent press)
    {
        PlayYes();
        Global.navigateToURL(new URLRequest(linkx.text), "_blank");
        Leave();
    }

    protected abstract void PlayYes();
    protected virtual void Leave() => gotoAndStop(Panel.Closed);
}

/// <summary>For the credits and the list of names. At home it hides the buttons of the screen behind it.</summary>
[Symbol("socioalconfirm_5002")]
public sealed partial class CreditsLinkDialog : LinkDialog
{
    public void frame1() => stop();

    public void frame2()
    {
        Open(nameof(Credits.linkname));
        ShowButtonsBehind(false);
    }

    protected override void PlayYes() => game.PlayClick();

    protected override void Leave()
    {
        ShowButtonsBehind(true);
        base.Leave();
    }

    void ShowButtonsBehind(bool shown)
    {
        if (game.mapx != Map.Home) return;
        Rt.Set(Rt.Get(parent.parent, "closebt"), "visible", shown);
        Rt.Set(Rt.Get(parent.parent, "backbt"), "visible", shown);
    }
}

/// <summary>For the links of the gift panel.</summary>
[Symbol("confiomrme_4979")]
public sealed partial class GiftLinkDialog : LinkDialog
{
    public void frame1() => stop();
    public void frame2() => Open(nameof(GiftPanel.currentlink));

    protected override void PlayYes() => game.PlayClick(dialog: true);
}

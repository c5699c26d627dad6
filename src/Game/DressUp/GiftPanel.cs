namespace Plumiver.Game;

/// <summary>A present that is given once, and two links to the outside.</summary>
[Symbol("gifitshiyst_4977")]
public sealed partial class GiftPanel : Screen
{
    const int Gems = 20000, Claimed = 201;

    public MovieClip claimbt, closebt, confirmgo, vurnbt;
    public TextField gemsx;
    public MovieClip ratebt, soldx;

    /// <summary>What the confirmation shows and opens.</summary>
    public Value currentlink;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        ShowClaim();
        OnPress(claimbt, nameof(claimbtx));
        OnPress(vurnbt, nameof(vurnbtx));
        OnPress(ratebt, nameof(ratebtx));
    }

    void ShowClaim()
    {
        claimbt.visible = game.GiftWaits;
        soldx.visible = !game.GiftWaits;
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(1);
    }

    public void claimbtx(MouseEvent press)
    {
        if (!game.GiftWaits) return;

        game.PlayClick(dialog: true);
        game.o[Counter.Gems] += Gems;
        game.updatetop();
        game.giftsclaimed = Claimed;
        game.MarkGift();
        ShowClaim();
        game.savex();
    }

    public void vurnbtx(MouseEvent press) => Ask(Links.Friends);
    public void ratebtx(MouseEvent press) => Ask(Links.Rating);

    void Ask(string link)
    {
        game.PlayClose(dialog: true);
        currentlink = link;
        confirmgo.gotoAndStop(2);
    }
}

partial class MainTimeline
{
    /// <summary>A store that says nothing of the gift belongs to somebody who has it.</summary>
    internal bool GiftWaits => giftsclaimed <= 200;

    /// <summary>The gift's button shows whether it still waits.</summary>
    internal void MarkGift() => otherbts.Clip("giftshow").gotoAndStop(GiftWaits ? 3 : 2);
}

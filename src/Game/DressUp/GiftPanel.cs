/*
 * Pays a one-time present of 20000 gems and sends two link buttons to a confirmation. While
 * GiftWaits holds, frame2 shows the claim button, and afterwards soldx instead. Ask stores the
 * link in currentlink before it opens confirmgo.
 */
namespace Plumiver.Game;

/// <summary>A present that is given once, and two links to the outside.</summary>
[Symbol("gifitshiyst_4977")]
public sealed partial class GiftPanel : Screen
{
    const int Gems = 20000;

    /// <summary>What <c>giftsclaimed</c> holds once the present is taken.</summary>
    internal const int Claimed = 201;

    public MovieClip claimbt, closebt, vurnbt;
    public GiftLinkDialog confirmgo;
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
        gotoAndStop(Panel.Closed);
    }

    public void claimbtx(MouseEvent press)
    {
        // A press that arrives after the claim ends here, so the gems are added only once.
        if (!game.GiftWaits) return;

        game.PlayClick(dialog: true);
        game.o[Counter.Gems] += Gems;
        game.Level.updatetop();
        // Set before MarkGift and ShowClaim, because both read GiftWaits, which is giftsclaimed
        // below 201. Saving comes last, with gems and mark both in place.
        game.giftsclaimed = Claimed;
        game.Home.MarkGift();
        ShowClaim();
        game.savex();
    }

    public void vurnbtx(MouseEvent press) => Ask(Links.Friends);
    public void ratebtx(MouseEvent press) => Ask(Links.Rating);

    void Ask(string link)
    {
        game.PlayClose(dialog: true);
        currentlink = link;
        confirmgo.gotoAndStop(Panel.Open);
    }
}

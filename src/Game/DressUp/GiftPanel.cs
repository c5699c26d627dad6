namespace Plumiver.Game;

/// <summary>A present that is given once, and two links to the outside.</summary>
[Symbol("gifitshiyst_4977")]
public sealed partial class GiftPanel : Screen
{
    const int Gems = 20000, LastUnclaimed = 200, Claimed = 201;
    const string FriendsSite = "https://example.org/our-friends", RatingPage = "https://example.org/rate-characters";

    public MovieClip claimbt, closebt, confirmgo, vurnbt;
    public TextField gemsx;
    public MovieClip ratebt, soldx;

    /// <summary>What the confirmation shows and opens.</summary>
    public Value currentlink;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        claimbt.visible = CanClaim;
        soldx.visible = !CanClaim;
        OnPress(claimbt, nameof(claimbtx));
        OnPress(vurnbt, nameof(vurnbtx));
        OnPress(ratebt, nameof(ratebtx));
    }

    // a store that says nothing of the gift belongs to somebody who has it
    bool CanClaim => game.giftsclaimed <= LastUnclaimed;

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(1);
    }

    public void claimbtx(MouseEvent press)
    {
        if (!CanClaim) return;

        game.PlayClick(dialog: true);
        game.o[Counter.Gems] += Gems;
        game.updatetop();
        game.giftsclaimed = Claimed;
        game.otherbts.Clip("giftshow").gotoAndStop(2);
        claimbt.visible = false;
        soldx.visible = true;
        game.savex();
    }

    public void vurnbtx(MouseEvent press) => Ask(FriendsSite);
    public void ratebtx(MouseEvent press) => Ask(RatingPage);

    void Ask(string link)
    {
        game.PlayClose(dialog: true);
        currentlink = link;
        confirmgo.gotoAndStop(2);
    }
}

/*
 * Lets the player page through owned items and hand them to the person of the chat that holds this
 * picker. A tap on a cell goes through Pick to sendgift, which takes one item, leaves its details
 * in the chat's fields and only then calls updatechat.
 */
namespace Plumiver.Game;

/// <summary>Chooses gifts for the person of a chat. It stays open, so that several can be given.</summary>
[Symbol("prpensents_5340")]
public sealed partial class GiftPicker : GiftPage
{
    public MovieClip leftbt, starx;

    ChatWindow Chat => (ChatWindow)Parent!;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(leftbt, nameof(leftbtx));
        Open(page: 1, cell => $"giftx{cell}x");
    }

    protected override bool IsLocked(Value count) => count.Number <= 0;
    /// <summary>
    /// Pages 6 and 7 both hold six-star items, so page 7 shows star frame 6.
    /// </summary>
    protected override void MarkPage() => starx.gotoAndStop(Math.Min(cpage.Int, GiftList.MostStars));

    public void leftbtx(MouseEvent press) => Turn(cpage - 1);

    [Names("giftx{1..20}x")]
    public void Pick(int cell, MouseEvent press)
    {
        giftpick = cell;
        sendgift();
    }

    public void sendgift()
    {
        if (!(game.staminax.Number >= ChatAction.Gift.Stamina && game.c[Picked].Number >= 1)) return;

        game.PlayClick(dialog: true);
        // Giving the last one leaves 0, not NeverOwned, so GiftCollection still shows the item
        // unlocked.
        game.c[Picked] = game.c[Picked].Number - 1;

        Chat.gifting = Flag.Yes;
        Chat.giftpicked = GiftList.StarsOf(Picked.Int) == GiftList.MostStars ? ChatWindow.SixStarGift : giftpick;
        Chat.giftrarity = cpage;
        Chat.updatechat();

        updatecollection();
        game.savex();
    }

    public override void closebtx(MouseEvent press)
    {
        base.closebtx(press);
        Chat.gifting = Flag.No;
        Chat.ShowActions(true);
    }
}

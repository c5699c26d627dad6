/*
 * Shows the friends page by page and lets the player travel to a best friend. FriendList works out
 * which person each row stands for and has its FriendCards draw them. A press on a card's travel
 * button stores the person in npcpick and opens VisitQuestion, which reads that pick back from its
 * parent and travels on a yes.
 */
namespace Plumiver.Game;

/// <summary>The player's friends, ten on a page. Everybody has a fixed place, which stays empty until they are more than strangers.</summary>
[Symbol("statjusus_5363"), Members("""
    MovieClip    closebt giftsbt leftbt rightbt
    GiftCollection collectiongo
    VisitQuestion travelgo
    FriendCard   npcx{1..10}
    TextField    pagex
    Value        pagenum maxpages addnum npcpick
    """)]
public sealed partial class FriendList : Screen
{
    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OnPress(giftsbt, nameof(giftsbtx));
        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        // The handler's name carries the row, which AskToVisit gets back as its argument.
        for (int row = 1; row <= Counts.FriendsOnPage; row++) OnPress(npcx[row].gotravelbt, $"npcx{row}x");

        pagenum = npcpick = 1;
        maxpages = Counts.FriendPages;
        updatenpcs();
    }

    public void updatenpcs()
    {
        // The people before this page: on page 2 it is 10, so row 3 shows person 13. AskToVisit
        // adds the same number to find who was pressed.
        addnum = (pagenum - 1) * Counts.FriendsOnPage;
        pagex.text = $"{pagenum}/{maxpages}";
        for (int row = 1; row <= Counts.FriendsOnPage; row++) npcx[row].Show(addnum + row);
    }

    public void rightbtx(MouseEvent press) => Turn(pagenum + 1);
    public void leftbtx(MouseEvent press) => Turn(pagenum - 1);

    void Turn(Value page)
    {
        game.PlayClick(dialog: true);
        pagenum = Wrap(page, maxpages);
        updatenpcs();
    }

    [Names("npcx{1..10}x")]
    public void AskToVisit(int row, MouseEvent press)
    {
        if (!(new Friendship(game, addnum + row).Level >= FriendLevel.BestFriends)) return;

        game.PlayClick(dialog: true);
        // Must be set before the question opens, since VisitQuestion takes its picture, name and
        // destination from it.
        npcpick = addnum + row;
        travelgo.gotoAndStop(Panel.Open);
    }

    public void giftsbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        collectiongo.gotoAndStop(Panel.Open);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>One friend of the list. Best friends can be visited from here, unless the player is in their place already.</summary>
[Symbol("npcthingy_5366")]
public sealed partial class FriendCard : Screen
{
    public MovieClip @char, friendicon, xpbar;
    public TextField friendlvlx, namex;

    /// <summary>The first shows the button, the second takes its presses.</summary>
    public MovieClip travelbt, gotravelbt;

    public void frame1() => stop();

    internal void Show(Value person)
    {
        var friendship = new Friendship(game, person);
        visible = friendship.Level != FriendLevel.Strangers;
        // A stranger's card keeps its old contents while hidden; they are all written anew before
        // it is seen again.
        if (!visible) return;

        @char.gotoAndStop(person);
        namex.text = game.namenpc[person].ToString();
        // ShowOn finds friendlvlx and xpbar in this clip by name, so the card must keep both.
        friendship.ShowOn(this);
        travelbt.visible = gotravelbt.visible = friendship.Level >= FriendLevel.BestFriends && game.lifemap != game.travelnpc[person];
    }
}

/// <summary>Asks before the player travels to the friend that the list has picked.</summary>
[Symbol("travellgo_5371")]
public sealed partial class VisitQuestion : Screen
{
    // somebody stands in the middle of these places
    static readonly int[] enteredFromLeft = [18, 21, 22, 23, 24, 25, 39, 43, 59, 71, 73, 75, 103, 104, 114, 133, 135, 142, 144, 145, 151, 201];

    public MovieClip @char, closebt, nobt, yesbt;
    public TextField namex;

    /// <summary>The friend's home.</summary>
    public Value n;

    /// <summary>
    /// Read from the list at each use, so this clip has to be a direct child of a FriendList.
    /// </summary>
    Value Friend => ((FriendList)Parent!).npcpick;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OnPress(yesbt, nameof(yesbtx));
        OnPress(nobt, nameof(nobtx));
        @char.gotoAndStop(Friend);
        namex.text = game.namenpc[Friend].ToString();
        // Kept from the opening of the question, and used by yesbtx to choose the door.
        n = game.travelnpc[Friend];
    }

    public void yesbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        // A home in the list is entered at the left, any other in the middle: 18 gives Door.Left,
        // 19 gives Door.Middle.
        game.Portals.Travel(game.travelnpc[Friend], enteredFromLeft.Contains(n.Int) ? Door.Left : Door.Middle);
        game.statusgo.gotoAndStop(Panel.Closed);
    }

    /// <summary>
    /// Refusing changes nothing but this panel: npcpick stays, and the next press on a card
    /// overwrites it.
    /// </summary>
    public void nobtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(Panel.Closed);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

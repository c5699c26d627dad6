/*
 * Sells random gifts for gems. Enter prepares the page and wires its buttons; a buy button goes
 * through Buy, which checks the gems and notes the kind of draw in morlopick, and startmorlo then
 * draws one gift or ten. DrawInto does the work for each box: it rolls, takes the price, counts
 * the gift and fills the box. The top bar and the save follow once, after the last box. Two small
 * panels show the rates and the lack of gems.
 */
namespace Plumiver.Game;

/// <summary>The page on which gems buy gifts at random. A draw is paid, counted and saved before its reveal shows a frame.</summary>
sealed class PrizeDraw(MainTimeline game) : ScreenController(game)
{
    /// <summary>What <c>morlopick</c> holds.</summary>
    public const int Single = 1, Ten = 2;

    const int Track = 5, SixStarItems = 40;

    public override void Enter()
    {
        game.stop();
        game.mapx = Map.Prizes;
        game.fadex.gotoAndPlay(FadeFrame.Start);
        game.Navigation.Mark(BarButton.Prizes);
        game.Level.updatetop();

        game.musicchoice = Track;
        game.RestartsMusic = true;
        game.Audio.updatemusic();

        OnPresses(game.morloscreen, ("ratesbt", nameof(ratesbtx)), ("collectionbt", nameof(collectionbtx)),
            ("morlobt", nameof(morlobtaa)), ("tenmorlobt", nameof(tenmorlobtx)));

        game.max6stars = SixStarItems;
        game.morlopick = Single;
        game.rndrate = Dice.Roll(PrizeRules.HighestRolls[^1]);
        game.rnditem = Dice.Roll(GiftList.OnPage);
        game.enterrate = game.sfxturn = 1;
        for (int n = 1; n <= PrizeRules.Boxes; n++) game.rndrateOf[n] = game.rnditemOf[n] = game.enterrateOf[n] = 1;
    }

    public void ratesbtx(MouseEvent press) => Open(game.showrates);
    public void collectionbtx(MouseEvent press) => Open(game.collectiongo);

    void Open(MovieClip panel)
    {
        game.PlayClick();
        panel.gotoAndStop(Panel.Open);
    }

    public void morlobtaa(MouseEvent press) => Buy(Single, PrizeRules.Price);
    public void tenmorlobtx(MouseEvent press) => Buy(Ten, PrizeRules.Boxes * PrizeRules.Price);

    /// <summary>
    /// The price is checked here for the whole draw but taken box by box in DrawInto, so the two
    /// must agree: ten boxes at Price each.
    /// </summary>
    void Buy(int kind, int price)
    {
        game.PlayClick();
        if (game.o[Counter.Gems] >= price)
        {
            game.showrates.gotoAndStop(Panel.Closed);
            // The reveal may still show the last draw; going by Idle makes it enter its frame
            // afresh.
            game.morlogo.gotoAndStop(RevealFrame.Idle);
            game.morlopick = kind;
            startmorlo();
        }
        else game.notenough.gotoAndPlay(Panel.Open);
    }

    /// <summary>Makes the draw that <c>morlopick</c> names, whether or not the gems suffice.</summary>
    public void startmorlo()
    {
        if (game.morlopick == Single) DrawOne();
        else DrawTen();
        game.Level.updatetop();
        game.savex();
    }

    void DrawOne()
    {
        // Has to come before the box is fetched: prizex is a GiftBox on this frame and a
        // TenGiftBoxes on the other.
        game.morlogo.gotoAndStop(RevealFrame.OneBox);
        var box = game.morlogo.Child<GiftBox>("prizex");
        (game.rndrate, game.enterrate, game.rnditem) = DrawInto(box);
        box.ShowName(game.giftname[game.rnditem].ToString());
    }

    void DrawTen()
    {
        game.sfxturn = 1;
        game.morlogo.gotoAndStop(RevealFrame.TenBoxes);
        var boxes = game.morlogo.Child<TenGiftBoxes>("prizex");
        for (int n = 1; n <= PrizeRules.Boxes; n++)
        {
            (game.rndrateOf[n], game.enterrateOf[n], game.rnditemOf[n]) = DrawInto(boxes.BoxAt(n));
            boxes.BoxAt(n).namex.visible = false;
        }
    }

    /// <summary>Buys one gift. Its stars are stamina, too.</summary>
    (int Roll, int Stars, int Item) DrawInto(GiftBox box)
    {
        // The first entry that is not below the roll gives the rank: past the first but within the
        // second means index 1, so 2 stars. The roll can't exceed the last entry, so one is always
        // found.
        int roll = Dice.Roll(PrizeRules.HighestRolls[^1]), stars = Array.FindIndex(PrizeRules.HighestRolls, highest => roll <= highest) + 1;
        // Items are numbered rank by rank, OnPage to each: 3 stars give 2 * OnPage + 1 to 3 *
        // OnPage. The top rank draws from max6stars items instead, which works only because its
        // block comes last.
        int item = (stars - 1) * GiftList.OnPage + Dice.Roll(stars == GiftList.MostStars ? game.max6stars.Int : GiftList.OnPage);

        game.o[Counter.Gems] -= PrizeRules.Price;
        game.totalpulls += 1;
        game.staminax += stars;
        // NeverOwned is a mark, not a count, so the first copy sets 1 instead of adding to it.
        game.c[item] = game.c[item] == GiftPage.NeverOwned ? 1 : game.c[item] + 1;
        box.Fill(item, stars);
        return (roll, stars, item);
    }
}

/// <summary>Tells how likely each rank is.</summary>
[Symbol("showraretes_5031")]
public sealed partial class RatesDialog : Screen
{
    public MovieClip closebt;

    public void frame1() => stop();
    public void frame2() => OnPress(closebt, nameof(closebtx));

    public void closebtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Says for a second that the gems don't suffice.</summary>
[Symbol("notenough_5032")]
public sealed partial class NotEnoughGems : MovieClip
{
    public MovieClip notenough;

    public void frame1() => stop();
    /// <summary>
    /// Buy plays this clip instead of stopping it on a frame, so it runs to here and closes itself.
    /// </summary>
    public void frame24() => gotoAndStop(Panel.Closed);
}

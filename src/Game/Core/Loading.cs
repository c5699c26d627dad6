namespace Plumiver.Game;

/// <summary>The frame between opening and title, which nobody sees: it reads the save. A reset of the data passes here again.</summary>
sealed class Loading(MainTimeline game) : ScreenController(game)
{
    public override void Enter()
    {
        Set(1, "giftcheck checkforgifts bgpage restudio");
        game.RestartsMusic = true;
        game.mapx = Map.Loading;
        game.Skit.Document.SetStart();
        On(stage, "mouseDown", nameof(Ripple.tappinz));
        game.myChannel.stop();
        game.Saves.Open();

        // the title's script waits until this one has ended
        game.gotoAndStop("main");
        for (int n = 1; n <= GiftList.Names.Length; n++) game.giftname[n] = GiftList.Names[n - 1];
    }
}

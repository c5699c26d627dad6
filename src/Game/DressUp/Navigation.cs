namespace Plumiver.Game;

/// <summary>The buttons that lead to other screens: those of the bottom bar, and the one to the skit maker.</summary>
sealed class Navigation(MainTimeline game) : Controller(game)
{
    public void Listen()
    {
        OnPresses(game.bottombar, ("homebt", nameof(homebtx)), ("studiobt", nameof(studiobtx)), ("morlobt", nameof(morlobtx)),
            ("lifebt", nameof(lifebtx)), ("gamesbt", nameof(gamesbtx)), ("chatbt", nameof(chatbtz)));
        OnPresses(game.otherbts, ("skitmakerbtt", nameof(skitmakerbtaa)));
    }

    /// <summary>Lights the button of the screen that shows.</summary>
    public void Mark(BarButton button) => game.bottombar.Clip("btshow").gotoAndStop((int)button);

    public void homebtx(MouseEvent press) => Leave("home", Map.Home);
    public void studiobtx(MouseEvent press) => LeaveUnlessBanned("studio");
    public void morlobtx(MouseEvent press) => Leave("morlosetup", Map.Prizes);
    public void lifebtx(MouseEvent press) => Leave("life");
    public void gamesbtx(MouseEvent press) => Leave("games", Map.Games);
    public void chatbtz(MouseEvent press) => Leave("optionspage", Map.Options);
    public void skitmakerbtaa(MouseEvent press) => LeaveUnlessBanned("gotomaker");

    /// <param name="label">The screen's frame.</param>
    /// <param name="idleOn">The screen on which the button does nothing.</param>
    void Leave(string label, int? idleOn = null)
    {
        if (idleOn is { } screen && game.mapx == screen) return;

        game.PlayClick();
        GoTo(label);
    }

    void LeaveUnlessBanned(string label)
    {
        game.PlayClick();
        if (game.o[Counter.StepsBanned] > 1) game.studioban.gotoAndStop(Panel.Open);
        else GoTo(label);
    }

    void GoTo(string label)
    {
        if (game.mapx == Map.Home) game.Rig.gotoAndStop(Stances.Standing);
        game.gotoAndStop(label);
    }
}

/// <summary>The buttons of the bottom bar, by the frames that light them.</summary>
enum BarButton { Home = 1, Prizes = 2, Games = 3, GameIntro = 4, Options = 5 }

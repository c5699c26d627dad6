namespace Plumiver.Game;

/// <summary>A ripple where the player presses; playing a skit is not disturbed by it.</summary>
sealed class Ripple(MainTimeline game) : Controller(game)
{
    public void tappinz(MouseEvent press)
    {
        if (game.mapx == Map.Skit) return;

        game.gocir.gotoAndPlay(1);
        game.gocir.x = game.mouseX;
        game.gocir.y = game.mouseY;
        game.setChildIndex(game.gocir, game.numChildren - 1);
        game.gocir.mouseChildren = false;
        game.gocir.mouseEnabled = false;
    }
}

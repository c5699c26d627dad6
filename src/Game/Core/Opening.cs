namespace Plumiver.Game;

/// <summary>Frame 1: start values, sounds and the opening, which hands over to "loaddata".</summary>
sealed class Opening(MainTimeline game) : ScreenController(game)
{
    public override void Enter()
    {
        stage.quality = "medium";
        new StartValues(game).SetAll();
        game.FillObjectFields();
        game.RestartsMusic = false;
        game.mapx = Map.Opening;
        game.stop();

        On(game.opening, "click", nameof(openingx));
        On(game, "enterFrame", nameof(openna));

        game.Audio.Load();
        stage.scaleMode = "showAll";
    }

    /// <summary>A tap cuts the opening short.</summary>
    public void openingx(MouseEvent? click)
    {
        game.RestartsMusic = false;
        game.opening.gotoAndStop("end");
    }

    /// <summary>Waits for the end of the opening, whose last clip sets <c>godo</c>.</summary>
    public void openna(Event e)
    {
        if (!game.OpeningEnded) return;

        game.RestartsMusic = false;
        game.removeChild(game.logox);
        game.logox = null!;
        game.removeChild(game.opening);
        game.opening = null!;

        // loading and the title's first frame run inside this jump
        game.gotoAndStop("loaddata");
        game.OpeningEnded = false;
        Off(game, "enterFrame", nameof(openna));
    }
}

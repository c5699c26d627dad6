namespace Plumiver.Game;

/// <summary>What <c>minigethit</c> holds: whether something has touched the figure in this step, or a short while ago.</summary>
static class Contact
{
    public const int Ready = 1, Touched = 2, Recovering = 3;

    /// <param name="colour">The field of the timeline that carries this figure's tint.</param>
    public static void Tint(MovieClip figure, Color colour, uint rgb, double strength)
    {
        colour.setTint(rgb, strength);
        figure.SetColorFromScript(colour);
    }
}

/// <summary>A hit costs a life; then the figure blinks red for a while, and nothing can hurt it.</summary>
readonly struct Grace(MainTimeline game, MovieClip figure, Color colour)
{
    const int Steps = 50, BlinkSteps = 10;
    const uint Red = 0xFF0000;
    const double OnHit = 0.5, Bright = 0.6, Dim = 0.2;

    public void Reset()
    {
        game.minigethit = Contact.Ready;
        game.minigethittimer = 0;
        Redden(0);
    }

    /// <summary>Runs after all that could hit the figure has moved. Answers whether that has cost a life.</summary>
    public bool Step()
    {
        if (game.minigethit == Contact.Touched)
        {
            game.minigethit = Contact.Recovering;
            game.minigethittimer = Steps;
            game.Round.LoseLife();
            Redden(OnHit);
            return true;
        }

        if (game.minigethit != Contact.Recovering) return false;
        if (--game.minigethittimer < 1) Reset();
        else Redden((game.minigethittimer.Int - 1) / BlinkSteps % 2 == 0 ? Bright : Dim);
        return false;
    }

    void Redden(double strength) => Contact.Tint(figure, colour, Red, strength);
}

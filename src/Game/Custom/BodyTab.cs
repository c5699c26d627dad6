namespace Plumiver.Game;

/// <summary>The tools of the tabs "body" and "face" that are no steppers.</summary>
sealed class BodyTab(CustomiseScreen screen) : Feature(screen)
{
    const int Girl = 1, Boy = 2, RevealingPresses = 5;

    public void Open()
    {
        On(screen.secretx.Clip("secretbt"), "mouseDown", nameof(secretbta));
        ShowSecret();
        charupdate();
        screen.posex.Clip("char").gotoAndStop(game.stance[game.slot]);
        screen.stancetxt.text = $"Pose.{game.stance[game.slot]}";
    }

    /// <summary>The small figure: a face in the colours of the character.</summary>
    public void charupdate()
    {
        // the colours of the skin can close over another tab
        if (screen.@char is { } figure) Portrait.Show(game, figure, game.slot.Int);
    }

    public void girlbtx(MouseEvent press) => SetGender(Girl);
    public void boybtx(MouseEvent press) => SetGender(Boy);

    void SetGender(int gender)
    {
        game.PlayClick();
        game.gender[game.slot] = gender;
        charupdate();
    }

    public void colorpresetsbtx(MouseEvent press)
    {
        game.PlayClick();
        screen.setcolors.gotoAndStop(2);
    }

    /// <summary>Opens the poses, which cover the tabs.</summary>
    public void stancebtx(MouseEvent press)
    {
        game.PlayClick();
        screen.posesgo.gotoAndStop(2);
        game.openthing = 2;
        game.rightbar.visible = false;
    }

    /// <summary>Its place is taken by two other buttons.</summary>
    public void randomallbtx(MouseEvent press) => game.PlayClick();

    public void eyecambtx(MouseEvent press) => Toggle(game.eyecam);
    public void highbtx(MouseEvent press) => Toggle(game.eyehigh);

    void Toggle(Family look)
    {
        look[game.slot] = look[game.slot] == 1 ? 2 : 1;
        game.updatechar();
    }

    /// <summary>Whoever taps the title often enough finds the shapes of head and chin.</summary>
    public void secretbta(MouseEvent press)
    {
        game.PlayClick();
        game.mememode++;
        if (game.mememode > RevealingPresses) game.mememode = 1;
        ShowSecret();
    }

    void ShowSecret() => screen.secretx.gotoAndStop(game.mememode == RevealingPresses ? 2 : 1);
}

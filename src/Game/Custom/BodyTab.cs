namespace Plumiver.Game;

/// <summary>The tools of the tabs "body" and "face" that are no steppers.</summary>
sealed class BodyTab(CustomiseScreen screen) : Feature(screen)
{
    const int RevealingPresses = 5;

    public void Open()
    {
        On(screen.secretx.secretbt, "mouseDown", secretbta);
        ShowSecret();
        charupdate();
        Mannequin.In(screen.posex).gotoAndStop(game.Chosen.Stance);
        screen.stancetxt.text = $"Pose.{game.Chosen.Stance}";
    }

    /// <summary>The small figure: a face in the colours of the character.</summary>
    public void charupdate()
    {
        // the colours of the skin can close over another tab
        if (screen.@char is { } figure) Portrait.Show(game, figure, game.slot.Int);
    }

    public void girlbtx(MouseEvent press) => SetGender(Character.Girl);
    public void boybtx(MouseEvent press) => SetGender(Character.Boy);

    void SetGender(int gender)
    {
        game.PlayClick();
        game.Chosen.Gender = gender;
        charupdate();
    }

    public void colorpresetsbtx(MouseEvent press)
    {
        game.PlayClick();
        screen.setcolors.gotoAndStop(Panel.Open);
    }

    /// <summary>Opens the poses, which cover the tabs.</summary>
    public void stancebtx(MouseEvent press)
    {
        game.PlayClick();
        screen.posesgo.gotoAndStop(Panel.Open);
        game.PosesCoverTabs = true;
        game.rightbar.visible = false;
    }

    /// <summary>Its place is taken by two other buttons.</summary>
    public void randomallbtx(MouseEvent press) => game.PlayClick();

    public void eyecambtx(MouseEvent press)
    {
        game.Chosen.LooksAhead = !game.Chosen.LooksAhead;
        game.updatechar();
    }

    public void highbtx(MouseEvent press)
    {
        game.Chosen.HasHighlights = !game.Chosen.HasHighlights;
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

    void ShowSecret() => screen.secretx.gotoAndStop(game.mememode == RevealingPresses ? Panel.Open : Panel.Closed);
}

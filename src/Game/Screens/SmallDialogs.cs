namespace Plumiver.Game;

/// <summary>The switch of an option: on or off.</summary>
[Symbol("optionsbt_4995")]
public sealed partial class OptionSwitch : Screen
{
    public void frame1() => stop();
    public void frame2() => stop();
}

/// <summary>Who made the music.</summary>
[Symbol("musiuciopen_5001")]
public sealed partial class MusicPanel : Screen
{
    public MovieClip closebt;

    public void frame1() => stop();
    public void frame2() => On(closebt, "mouseUp", nameof(closebtx));

    public void closebtx(MouseEvent release)
    {
        game.PlayClose();
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Tells a player whose texts were too rude that studio and skits are closed for a while.</summary>
[Symbol("studioban_4992")]
public sealed partial class StudioBan : Screen
{
    public MovieClip yesbt;

    public void frame1() => stop();
    public void frame2() => OnPress(yesbt, nameof(yesbtx));

    public void yesbtx(MouseEvent press)
    {
        game.PlayClick();
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Level, stamina and gems; its button leads to the prize draw, where there is one.</summary>
[Symbol("lifetopbar_5323")]
public sealed partial class TopBar : Screen
{
    public MovieClip gembt, stambar, testapp;
    public TextField gemsx, lvlx, stamx;

    public void frame1() => OnPress(gembt, nameof(gembtx));

    public void gembtx(MouseEvent press)
    {
        game.PlayClick();
        if (game.mapx == Map.Home) game.Rig.gotoAndStop(Stances.Standing);
        game.backx = Request.Gems;
        game.gotoAndStop("home");
    }
}

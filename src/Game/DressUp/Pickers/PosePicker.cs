namespace Plumiver.Game;

/// <summary>Twelve poses on a page: still ones, with the player's own behind them, or animated ones.</summary>
[Symbol("posesagll_4899"), Members("""
    MovieClip    closebt shadowbt shadowx anipickbt leftbt rightbt selectedpose posebt{1..12} posex{1..12}
    TextField    pagex
    Value        addnum posepick maxpages anipick anipage maxanipages posething posecalc
    """)]
public sealed partial class PosePicker : Screen
{
    const int OnPage = 12, StillPages = 22, AnimatedPages = 10, BeforeAnimated = 300;
    const int Still = 1, Animated = 2, NoneMarked = OnPage + 1;

    public void frame1()
    {
        Awaited.gpePickerClosed(this);
        stop();
    }

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OnPress(shadowbt, nameof(shadowbtx));
        shadowx.gotoAndStop(game.shadow[game.slot]);

        addnum = posepick = 0;
        maxpages = StillPages + Math.Ceiling((double)Awaited.gpeCount() / OnPage);
        anipick = Still;
        anipage = 1;
        maxanipages = AnimatedPages;
        ShowPage();
        updateselect();

        OnPress(anipickbt, nameof(anipickbtx));
        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        for (int n = 1; n <= OnPage; n++) OnPress(posebt[n], $"posebt{n}x");
    }

    /// <summary>Shows the poses of the page, and marks the character's own.</summary>
    public void updateselect()
    {
        // the pages of the player's own poses are drawn by their editor
        if (Awaited.gpePicker(this, false)) return;

        anipickbt.gotoAndStop(anipick);
        FindFirst();
        posething = game.stance[game.slot];
        posecalc = posething - addnum;
        for (int n = 1; n <= OnPage; n++) posex[n].Clip("char").gotoAndStop(addnum + n);
        selectedpose.gotoAndStop(posecalc >= 1 && posecalc <= OnPage ? posecalc : NoneMarked);
    }

    [Names("posebt{1..12}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        posepick = n;
        updatepose();
    }

    /// <summary>The character takes the pose that was tapped last.</summary>
    public void updatepose()
    {
        if (Awaited.gpePick(this, false)) return;

        FindFirst();
        game.stance[game.slot] = addnum + posepick;
        game.updatechar();
        updateselect();
    }

    void FindFirst() => addnum = anipick == Still ? (game.pagepose - 1) * OnPage : (anipage - 1) * OnPage + BeforeAnimated;

    public void rightbtx(MouseEvent press) => Turn(1);
    public void leftbtx(MouseEvent press) => Turn(-1);

    void Turn(int by)
    {
        game.PlayClick(dialog: true);
        if (anipick == Still) game.pagepose = Wrap(game.pagepose + by, maxpages);
        else anipage = Wrap(anipage + by, maxanipages);
        ShowPage();
        updateselect();
    }

    public void anipickbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        anipick = anipick == Still ? Animated : Still;
        ShowPage();
        updateselect();
    }

    void ShowPage() => pagex.text = anipick == Still ? $"{game.pagepose}/{maxpages}" : $"{anipage}/{maxanipages}";

    public void shadowbtx(MouseEvent press)
    {
        int who = game.slot.Int;
        game.shadow[who] = game.shadow[who] == 1 ? 2 : 1;
        game.updatechar();
        shadowx.gotoAndStop(game.shadow[who]);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        var body = (MovieClip)parent!;
        Value stance = game.stance[game.slot];
        body.Clip("posex").Clip("char").gotoAndStop(stance);
        body["stancetxt"].As<TextField>()!.text = $"Pose.{stance}";

        gotoAndStop(1);
        game.rightbar.visible = true;
        game.openthing = 1;
    }
}

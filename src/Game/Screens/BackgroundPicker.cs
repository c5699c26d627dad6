namespace Plumiver.Game;

/// <summary>Chooses one of 600 backgrounds: for the scene in the studio, elsewhere for the character of the current slot.</summary>
[Symbol("bgshoow_4972")]
public sealed partial class BackgroundPicker : Screen
{
    const int OnPage = 25, Pages = 24;

    /// <summary>Shows the pictures of a whole page.</summary>
    public MovieClip allbgs;
    public MovieClip closebt, leftbt, rightbt;
    [Names("bgbt{1..25}")] public readonly MovieClip[] buttons = new MovieClip[OnPage];
    public TextField pagex;
    public Value bgpick, bgpage, addnum, maxpages;

    bool InStudio => game.mapx == Map.Studio;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(friendbtx));
        bgpick = 0;
        addnum = 0;
        maxpages = Pages;
        double current = (InStudio ? game.scenebg : game.bg[game.slot]).Number;
        bgpage = current is >= 1 and <= OnPage * Pages ? (int)Math.Ceiling(current / OnPage) : 1;

        for (int n = 1; n <= OnPage; n++) OnPress(buttons[n - 1], $"bgbt{n}x");
        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        ShowPage();
    }

    public void rightbtx(MouseEvent press) => Turn(bgpage + 1);
    public void leftbtx(MouseEvent press) => Turn(bgpage - 1);

    void Turn(Value page)
    {
        game.PlayClick(dialog: true);
        bgpage = Wrap(page, maxpages);
        ShowPage();
    }

    void ShowPage()
    {
        pagex.text = $"{bgpage}/{maxpages}";
        allbgs.gotoAndStop(bgpage);
    }

    [Names("bgbt{1..25}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        bgpick = n;
        updatebg();
    }

    /// <summary>Writes the choice, shows it, and only then closes.</summary>
    public void updatebg()
    {
        addnum = (bgpage - 1) * OnPage;
        if (InStudio)
        {
            game.scenebg = addnum + bgpick;
            if (bgpick < 1) return;
            Rt.Call(game, "updatescene");
        }
        else
        {
            game.bg[game.slot] = addnum + bgpick;
            game.updatechar();
        }
        gotoAndStop(1);
    }

    public void friendbtx(MouseEvent? press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(1);
    }
}

namespace Plumiver.Game;

/// <summary>Eight pages that explain the game. Whoever closes them for the first time gets gems.</summary>
[Symbol("tutorialx_4980")]
public sealed partial class Tutorial : Screen
{
    /// <summary>Played from the first of these frames, it fades in and stops on the second.</summary>
    internal const int Intro = 2, FirstPage = 31;

    const int Pages = 8, Gems = 200, LightRuns = 2, LightAtRest = 34;

    public MovieClip bonus1, gemsbt, leftbt, rightbt, skipbt;

    /// <summary>A light that runs over the first page once, and rests afterwards.</summary>
    public MovieClip sb;
    public Value popup, pagenum, maxpages, addnum;

    public void frame1()
    {
        stop();
        popup = Flag.No;
    }

    /// <summary>The first page; the buttons stay for all others.</summary>
    public void frame31()
    {
        stop();
        if (popup == Flag.No)
        {
            sb.gotoAndPlay(LightRuns);
            popup = Flag.Yes;
        }
        else sb.gotoAndStop(LightAtRest);

        pagenum = 1;
        maxpages = Pages;
        addnum = 0;
        OnPress(skipbt, nameof(closebtx));
        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        OnPress(gemsbt, nameof(gemsbtx));
    }

    public void rightbtx(MouseEvent press) => Turn(pagenum < Pages ? 1 : 0);
    public void leftbtx(MouseEvent press) => Turn(pagenum > 1 ? -1 : 0);

    void Turn(int by)
    {
        game.PlayClick(dialog: true);
        pagenum += by;
        gotoAndStop(FirstPage + pagenum - 1);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        Finish();
    }

    /// <summary>Acts on the last page alone.</summary>
    public void gemsbtx(MouseEvent press)
    {
        if (pagenum != Pages) return;
        game.PlayClick(dialog: true);
        Finish();
    }

    void Finish()
    {
        if (!game.TutorialSeen)
        {
            game.TutorialSeen = true;
            game.o[Counter.Gems] += Gems;
            game.Level.updatetop();
            game.savex();
        }
        gotoAndStop(Panel.Closed);
    }
}

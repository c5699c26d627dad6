namespace Plumiver.Game;

/// <summary>Twelve poses on a page, still ones or animated ones. All pickers share the page of the stills.</summary>
[Script, Members("""
    MovieClip    closebt anipickbt leftbt rightbt selectedpose posebt{1..12} posex{1..12}
    TextField    pagex
    Value        addnum posepick maxpages anipick anipage maxanipages posething posecalc
    """)]
public abstract partial class PosePicker : Screen
{
    public const int OnPage = 12, StillPages = 22, NoneMarked = OnPage + 1;
    const int AnimatedPages = 10, BeforeAnimated = 300;
    const int Still = 1, Animated = 2;

    /// <summary>The pose that is being chosen, wherever it is kept.</summary>
    protected abstract Value Stance { get; set; }

    /// <summary>Shows a new choice outside the picker.</summary>
    protected virtual void Changed() { }

    /// <summary>Begins with the stills. The close button is left to the caller.</summary>
    /// <param name="morePages">Those that follow the game's own stills.</param>
    protected void Open(int morePages = 0)
    {
        addnum = posepick = 0;
        maxpages = StillPages + morePages;
        anipick = Still;
        anipage = 1;
        maxanipages = AnimatedPages;
        ShowPage();

        OnPress(anipickbt, nameof(anipickbtx));
        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        for (int n = 1; n <= OnPage; n++) OnPress(posebt[n], $"posebt{n}x");
    }

    /// <summary>Shows the poses of the page, and marks the chosen one.</summary>
    public virtual void updateselect()
    {
        anipickbt.gotoAndStop(anipick);
        FindFirst();
        posething = Stance;
        posecalc = posething - addnum;
        for (int n = 1; n <= OnPage; n++) Mannequin.In(posex[n]).gotoAndStop(addnum + n);
        selectedpose.gotoAndStop(posecalc >= 1 && posecalc <= OnPage ? posecalc : NoneMarked);
    }

    [Names("posebt{1..12}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        posepick = n;
        updatepose();
    }

    /// <summary>Takes the pose that was tapped last.</summary>
    public virtual void updatepose()
    {
        FindFirst();
        Stance = addnum + posepick;
        ShowChoice();
    }

    internal void ShowChoice()
    {
        Changed();
        updateselect();
    }

    internal bool ShowsStills => anipick == Still;

    void FindFirst() => addnum = anipick == Still ? (game.pagepose - 1) * OnPage : (anipage - 1) * OnPage + BeforeAnimated;

    public void rightbtx(MouseEvent press) => Turn(1);
    public void leftbtx(MouseEvent press) => Turn(-1);

    void Turn(int by)
    {
        game.PlayClick(dialog: true);
        if (anipick == Still) game.pagepose = Wrap(game.pagepose + by, maxpages);
        else anipage = Wrap(anipage + by, maxanipages);
        ShowPage();
    }

    public void anipickbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        anipick = anipick == Still ? Animated : Still;
        ShowPage();
    }

    void ShowPage()
    {
        pagex.text = anipick == Still ? $"{game.pagepose}/{maxpages}" : $"{anipage}/{maxanipages}";
        updateselect();
    }
}

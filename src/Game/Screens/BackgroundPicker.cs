/*
 * Turns a page and a tile into one background number. Open finds the page and wires the buttons,
 * Pick notes the tile, and updatebg works out the number, stores it through Background and then
 * calls Chosen. A derived picker supplies those last two, so the paging knows nothing of where the
 * number is kept.
 */
namespace Plumiver.Game;

/// <summary>Chooses one of 600 backgrounds, 25 on a page. It opens on the page of the present one.</summary>
[Script, Members("""
    MovieClip    bgbt{1..25}
    MovieClip    allbgs    # shows the pictures of a whole page
    Value        bgpick bgpage addnum maxpages
    """)]
public abstract partial class BackgroundPicker : PagedPicker
{
    const int OnPage = 25, LastPage = 24;

    static readonly string[] cells = [.. Names.Expand("bgbt{1..25}")];

    /// <summary>The number that is being chosen, wherever it is kept.</summary>
    protected abstract Value Background { get; set; }

    /// <summary>Shows the new background, and closes the picker.</summary>
    protected abstract void Chosen();

    protected void Open()
    {
        OnPress(closebt, nameof(friendbtx));
        bgpick = 0;
        addnum = 0;
        maxpages = LastPage;
        // The division keeps its fraction and is rounded up: 25 gives page 1, 26 gives 1.04 and so
        // page 2, and 600 gives page 24. A number outside 1 to 600, such as 0, opens page 1.
        bgpage = Background.Number is >= 1 and <= OnPage * LastPage and var current ? (int)Math.Ceiling(current / OnPage) : 1;

        for (int n = 1; n <= OnPage; n++) OnPress(bgbt[n], $"bgbt{n}x");
        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        ShowItems();
    }

    internal override string[] Cells => cells;
    internal override ItemPages ItemPages => new(LastPage, LastPage * OnPage);
    protected override Value ItemPage { get => bgpage; set => bgpage = value; }

    protected override void ShowItems()
    {
        allbgs.gotoAndStop(bgpage);
        ShowPageNumber();
    }

    [Names("bgbt{1..25}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        bgpick = n;
        updatebg();
    }

    public void updatebg()
    {
        // Tiles count from 1 and pages too, so tile 4 on page 3 is 50 + 4 = 54.
        addnum = (bgpage - 1) * OnPage;
        Background = addnum + bgpick;
        Chosen();
    }

    public void friendbtx(MouseEvent? press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>In the studio it chooses for the scene, elsewhere for the character of the current slot.</summary>
[Symbol("bgshoow_4972")]
public sealed partial class StageBackgroundPicker : BackgroundPicker
{
    bool InStudio => game.mapx == Map.Studio;

    internal override PictureCategory? Pictures => PictureCategory.Background;

    public void frame1() => stop();
    public void frame2() => Open();

    protected override Value Background
    {
        get => InStudio ? game.scenebg : game.Chosen.Background;
        set
        {
            if (InStudio) game.scenebg = value;
            else game.Chosen.Background = value;
        }
    }

    protected override void Chosen()
    {
        // Open sets bgpick to 0, and it stays so until a tile is pressed; without a pick the
        // studio's scene isn't drawn again and the picker stays open.
        if (InStudio && bgpick < 1) return;

        game.Features?.Pictures.Scene.TakeOffBackground();
        if (InStudio) game.Studio.updatescene();
        else game.updatechar();
        gotoAndStop(Panel.Closed);
    }
}

/*
 * Shows a part's items twenty to a page and reports taps. Frame 2 connects the buttons; a tap
 * leaves its cell number in game.pickitem, and game.Items.opencustomgo puts that item on and
 * refills the page. Turning pages is inherited from PagedPicker, which calls back into ItemPage,
 * ItemPages and ShowItems.
 */
namespace Plumiver.Game;

/// <summary>Twenty items of a part on a page: a tap puts one on.</summary>
[Symbol("opendisplay_4917"), Members("""
    MovieClip    itemon
    PreviewBox   itemx{1..20}
    TextField    namex
    """)]
public sealed partial class ItemPicker : PagedPicker
{
    internal const int Boxes = 20;
    /// <summary>
    /// Frame 21 of itemon, one past the frames that mark cells 1 to 20.
    /// </summary>
    const int NoneMarked = Boxes + 1;

    static readonly string[] cells = [.. Names.Expand("itemx{1..20}")];

    public void frame1() => stop();

    public void frame2()
    {
        itemon.gotoAndStop(NoneMarked);
        OnPress(closebt, nameof(closebtx));
        OnPress(leftbt, nameof(leftbtx));
        OnPress(rightbt, nameof(rightbtx));
        for (int n = 1; n <= Boxes; n++)
        {
            // The handler name has to fit the pattern on Pick, which receives the cell number as
            // n.
            OnPress(itemx[n].itembt, $"itembt{n}x");

            // small pictures that arrive in the background: a page of hair in full size stops the game for a moment
            itemx[n].DeferArt = itemx[n].ThumbCache = true;
        }
    }

    [Names("itembt{1..20}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick();
        // Set before opencustomgo, which adds openaddnum and then clears it: cell 3 with an offset
        // of 20 is item 23.
        game.pickitem = n;
        itemon.gotoAndStop(n);
        game.Items.opencustomgo();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        gotoAndStop(Panel.Closed);
    }

    internal override string[] Cells => cells;
    internal override PictureCategory? Pictures => PartCategory.Of(game.opencustompage) is { } part ? PictureCategory.Of(part.Number) : null;

    internal override ItemPages ItemPages
    {
        get
        {
            int count = game.openmaxpages.Int;
            if (PartCategory.Of(game.opencustompage) is not { HighestForGirls: > 0 } hair) return new(count, game.maxamount.Int);

            // Boys' hair starts on a fresh page, so girls' pages count as full. With 3 girls'
            // pages and 30 boys' styles there are 90 cells, and 7 numbers are skipped: the
            // player's page 4 is number 11.
            int girlsPages = game.hairdownpage.Int, boys = hair.Highest - PartCategory.FirstBoysHair + 1;
            return new(count, girlsPages * Boxes + boys, girlsPages, ItemChooser.BeforeBoysPages - girlsPages);
        }
    }

    protected override Value ItemPage { get => game.opencustompageon; set => game.opencustompageon = value; }
    protected override bool IsDialog => false;

    protected override void ShowItems()
    {
        // The mark belongs to a tapped cell and would point at a different item after a turn. Pick
        // calls opencustomgo directly, which keeps its mark.
        itemon.gotoAndStop(NoneMarked);
        game.Items.opencustomgo();
    }
}

/// <summary>An item in the picker: a frame for each kind of part.</summary>
[Symbol("previewbox1_4915")]
public sealed partial class PreviewBox : Screen
{
    /// <summary>
    /// ItemChooser.FillBox moves the box to the frame equal to the part's number, then finds these
    /// pieces by name.
    /// </summary>
    public MovieClip itembt, itemx, itemx2, itemx3, itemx4, itemx5;

    public void frame1() => stop();

    /// <summary>Pants.</summary>
    public void frame14() => PartPreview.HideLegs(this);
}

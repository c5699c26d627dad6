namespace Plumiver.Game;

/// <summary>Twenty items of a part on a page: a tap puts one on.</summary>
[Symbol("opendisplay_4917"), Members("""
    MovieClip    closebt leftbt rightbt itemon
    PreviewBox   itemx{1..20}
    TextField    namex pagex
    """)]
public sealed partial class ItemPicker : Screen
{
    internal const int Boxes = 20;
    const int NoneMarked = Boxes + 1;

    public void frame1() => stop();

    public void frame2()
    {
        itemon.gotoAndStop(NoneMarked);
        OnPress(closebt, nameof(closebtx));
        OnPress(leftbt, nameof(leftbtx));
        OnPress(rightbt, nameof(rightbtx));
        for (int n = 1; n <= Boxes; n++)
        {
            OnPress(itemx[n].itembt, $"itembt{n}x");

            // small pictures that arrive in the background: a page of hair in full size stops the game for a moment
            itemx[n].DeferArt = itemx[n].ThumbCache = true;
        }
    }

    [Names("itembt{1..20}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick();
        game.pickitem = n;
        itemon.gotoAndStop(n);
        game.Items.opencustomgo();
    }

    public void rightbtx(MouseEvent press)
    {
        Value page = game.opencustompageon + 1, last = game.openmaxpages;
        if (IsHair)
        {
            if (page == game.hairdownpage + 1) page = ItemChooser.FirstBoysPage;
            last = game.hairuppage + ItemChooser.BeforeBoysPages;
        }
        Turn(page > last ? 1 : page);
    }

    public void leftbtx(MouseEvent press)
    {
        Value page = game.opencustompageon - 1, last = game.openmaxpages;
        if (IsHair)
        {
            if (page == ItemChooser.BeforeBoysPages) page = game.hairdownpage;
            last = game.hairuppage + ItemChooser.BeforeBoysPages;
        }
        Turn(page < 1 ? last : page);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        gotoAndStop(Panel.Closed);
    }

    bool IsHair => PartCategory.Of(game.opencustompage) is { HighestForGirls: > 0 };

    void Turn(Value page)
    {
        game.PlayClick();
        ShowPage(page);
    }

    internal void ShowPage(Value page)
    {
        game.opencustompageon = page;
        itemon.gotoAndStop(NoneMarked);
        game.Items.opencustomgo();
    }
}

/// <summary>An item in the picker: a frame for each kind of part.</summary>
[Symbol("previewbox1_4915")]
public sealed partial class PreviewBox : Screen
{
    public MovieClip itembt, itemx, itemx2, itemx3, itemx4, itemx5;

    public void frame1() => stop();

    /// <summary>Pants.</summary>
    public void frame14() => PartPreview.HideLegs(this);
}

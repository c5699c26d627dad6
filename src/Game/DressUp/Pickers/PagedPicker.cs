namespace Plumiver.Game;

/// <summary>
/// A picker whose pages go round. Its built-in items come first; where the player's own pictures can be chosen, too,
/// the <see cref="PictureGrid"/> adds pages for them.
/// </summary>
[Script, Members("""
    MovieClip    closebt leftbt rightbt
    TextField    pagex
    """)]
public abstract partial class PagedPicker : Screen
{
    // how far the player has turned beyond the built-in items
    int beyondItems;

    /// <summary>The names of its cells, from the first on.</summary>
    internal abstract string[] Cells { get; }

    /// <summary>What own pictures stand for here.</summary>
    internal virtual PictureCategory? Pictures => null;

    /// <summary>How the built-in items lie on pages.</summary>
    internal abstract ItemPages ItemPages { get; }

    /// <summary>The page of built-in items that shows, by the number that scripts know it by.</summary>
    protected abstract Value ItemPage { get; set; }

    /// <summary>Fills the cells with the items of that page.</summary>
    protected abstract void ShowItems();

    /// <summary>Whether it clicks as a dialog does.</summary>
    protected virtual bool IsDialog => true;

    /// <summary>How many pages follow the built-in items.</summary>
    internal int PicturePages
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            beyondItems = Math.Min(beyondItems, value);
            ShowPageNumber();
        }
    }

    internal int Pages => ItemPages.Count + PicturePages;

    /// <summary>The page that shows, as the player counts: from 1 on, without gaps.</summary>
    internal int Page
    {
        get
        {
            var items = ItemPages;
            int page = items.PageOf(ItemPage.Int);
            return page == items.Count ? page + beyondItems : page;
        }
    }

    public void rightbtx(MouseEvent press) => Turn(1);
    public void leftbtx(MouseEvent press) => Turn(-1);

    void Turn(int by)
    {
        game.PlayClick(IsDialog);
        TurnTo(Wrap(Page + by, Pages).Int);
    }

    /// <summary>Beyond the built-in items, the last page of them stays under the pictures.</summary>
    internal void TurnTo(int page)
    {
        // until the new page has been drawn, a press would meet what the player can't see yet
        Stage.CatalogPending = Stage.Dirty = true;
        game.FindStage()?.focus = null;

        var items = ItemPages;
        beyondItems = Math.Max(0, page - items.Count);
        ItemPage = items.NumberOf(page - beyondItems);
        ShowItems();
        game.Features?.Pictures.Grid.FollowPage(this);
    }

    internal void ShowPageNumber() => pagex?.text = $"{Page}/{Pages}";
}

/// <summary>
/// How a picker's built-in items lie on pages. Players count these from 1 on; the numbers that scripts know may leave some out.
/// </summary>
/// <param name="Count">How many pages they fill.</param>
/// <param name="Cells">How many cells there are up to the last item: what follows begins behind them.</param>
/// <param name="BeforeGap">After how many pages scripts leave numbers out.</param>
/// <param name="Skipped">How many they leave out there.</param>
readonly record struct ItemPages(int Count, int Cells, int BeforeGap = 0, int Skipped = 0)
{
    public int PageOf(int number) => number > BeforeGap + Skipped ? number - Skipped : number;
    public int NumberOf(int page) => page > BeforeGap ? page + Skipped : page;
}

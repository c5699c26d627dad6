namespace Plumiver.Game;

/// <summary>Twenty of the prize items with the numbers that the player owns: seven pages, one for each star and two for the sixth.</summary>
[Script, Members("""
    MovieClip    closebt rightbt giftx{1..20} lockx{1..20}
    Value        cpage addnum giftpick
    """)]
public abstract partial class GiftPage : Screen
{
    public const int Pages = 7;

    /// <summary>The count of an item that the player has never had.</summary>
    public const int NeverOwned = -1;

    /// <summary>The item in the cell that was tapped last.</summary>
    protected Value Picked => giftpick + addnum;

    protected abstract bool IsLocked(Value count);

    /// <summary>Shows which page this is.</summary>
    protected abstract void MarkPage();

    /// <param name="cellHandler">The name of the handler of a cell, by its number.</param>
    protected void Open(int page, Func<int, string> cellHandler)
    {
        cpage = page;
        giftpick = 1;
        OnPress(closebt, nameof(closebtx));
        OnPress(rightbt, nameof(rightbtx));
        for (int cell = 1; cell <= GiftList.OnPage; cell++) OnPress(giftx[cell].Clip("giftbt"), cellHandler(cell));
        updatecollection();
    }

    public void updatecollection()
    {
        if (Place.Among(Pages, cpage) is { } page) addnum = (page - 1) * GiftList.OnPage;
        for (int cell = 1; cell <= GiftList.OnPage; cell++)
        {
            Value item = addnum + cell, count = game.c[item];
            giftx[cell].Clip("prizex").gotoAndStop(item);
            giftx[cell].Text("amountx").text = count.Number <= 0 ? "x0" : $"x{count}";
            lockx[cell].visible = IsLocked(count);
        }
        MarkPage();
    }

    public void rightbtx(MouseEvent press) => Turn(cpage + 1);

    protected void Turn(Value page)
    {
        game.PlayClick(dialog: true);
        cpage = Wrap(page, Pages);
        updatecollection();
    }

    public virtual void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>All that the player has ever owned. The list of friends has one, and so has the prize draw.</summary>
[Symbol("collelcitonpage_5034"), Members("MovieClip backshow starbt{1..6}")]
public sealed partial class GiftCollection : GiftPage
{
    public GiftPreview previewgo;

    public void frame1() => stop();

    public void frame2()
    {
        for (int stars = 1; stars <= GiftList.MostStars; stars++) OnPress(starbt[stars], $"starbt{stars}x");
        Open(page: GiftList.MostStars, cell => $"giftxx{cell}");
    }

    protected override bool IsLocked(Value count) => count == NeverOwned;
    protected override void MarkPage() => backshow.gotoAndStop(cpage);

    [Names("starbt{1..6}x")]
    public void ShowRank(int stars, MouseEvent press) => Turn(stars);

    [Names("giftxx{1..20}")]
    public void Pick(int cell, MouseEvent press)
    {
        giftpick = cell;
        opengiftgo();
    }

    public void opengiftgo()
    {
        if (!(game.c[Picked].Number >= 0)) return;

        game.PlayClick(dialog: true);
        previewgo.Show(Picked.Int);
    }
}

/// <summary>One item, large and with its name.</summary>
[Symbol("preiviiewshow_5039")]
public sealed partial class GiftPreview : Screen
{
    public MovieClip closebt, namex;

    public void frame1()
    {
        stop();
        OnPress(closebt, nameof(closebtx));
    }

    internal void Show(int item)
    {
        namex.Text("namex").text = game.giftname[item].ToString();
        gotoAndStop(Panel.Closed + item);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}

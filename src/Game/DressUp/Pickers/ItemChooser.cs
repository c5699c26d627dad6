namespace Plumiver.Game;

/// <summary>Fills a page of the item picker, after it has put on what was picked there.</summary>
sealed class ItemChooser(MainTimeline game) : Controller(game)
{
    /// <summary>Boys' hair begins on a page of its own, however many pages the girls' hair has.</summary>
    public const int FirstBoysPage = 11, BeforeBoysPages = FirstBoysPage - 1;

    const int Boxes = ItemPicker.Boxes;

    readonly PartPreview previews = new(game);

    public void opencustomgo()
    {
        var part = PartCategory.Of(game.opencustompage);
        if (game.pickitem > 0)
        {
            // the page is still the one on which it was picked
            if (part != null) PutOn(part, game.pickitem + game.openaddnum);
            game.pickitem = 0;
            game.updatechar();
        }

        var panel = game.custombox.opencustom;
        panel.gotoAndStop(Panel.Open);
        if (part == null) return;

        int page = game.opencustompageon.Int;
        bool boysHair = part.HighestForGirls > 0 && page >= FirstBoysPage;
        bool fromNone = part.CanBeNone && !boysHair;
        game.openaddnum = Boxes * (page - 1) - (fromNone ? 1 : 0);

        for (int k = 1; k <= Boxes; k++) FillBox(panel.itemx[k], part, game.openaddnum + k);

        // "none" is an empty box
        if (part.CanBeNone)
            foreach (string piece in part.PieceClips) panel.itemx[1].Clip(piece).visible = page != 1;

        bool last = part.HighestForGirls > 0 ? CountHairPages(part, page, boysHair) : CountPages(part, page);
        panel.namex.text = part.Title;
        panel.ShowPageNumber();
        for (int k = 1; k <= Boxes; k++) panel.itemx[k].visible = !last || k <= Boxes - game.endamount.Int;
    }

    /// <summary>It may be the very item that was there, beneath own pictures or as the hidden eyes of the plain base.</summary>
    void PutOn(PartCategory part, Value item)
    {
        game.Chosen[part] = item;
        if (game.Pictures.TakeOffAll(game.slot.Int, PictureCategory.Of(part.Number)!)) game.Pictures.Save();
        if (part.Name is "eyes" or "pupil") game.Features?.BuiltInLooks.ShowEyes(game.slot.Int);
    }

    /// <summary>Hair has girls' pages from 1 on and boys' pages from 11 on. True on the last of either.</summary>
    bool CountHairPages(PartCategory part, int page, bool boysHair)
    {
        int girls = part.HighestForGirls + 1, boys = part.Highest - PartCategory.FirstBoysHair + 1;
        game.hairdownpage = PagesFor(girls);
        game.hairuppage = PagesFor(boys);
        game.openmaxpages = game.hairdownpage + game.hairuppage;

        bool last = page == (boysHair ? BeforeBoysPages + game.hairuppage : game.hairdownpage);
        if (last) game.endamount = EmptyBoxes(boysHair ? boys : girls);
        return last;
    }

    bool CountPages(PartCategory part, int page)
    {
        game.maxamount = game.GetMember(part.HighestField) + (part.CanBeNone ? 1 : 0);
        game.openmaxpages = PagesFor(game.maxamount.Int);
        game.endamount = EmptyBoxes(game.maxamount.Int);

        bool last = game.openmaxpages == page;
        if (last) Global.trace(game.endamount);
        return last;
    }

    static int PagesFor(int items) => (items + Boxes - 1) / Boxes;
    static int EmptyBoxes(int items) => PagesFor(items) * Boxes - items;

    void FillBox(MovieClip box, PartCategory part, Value item)
    {
        box.gotoAndStop(part.Number);
        foreach (string name in part.PieceClips)
        {
            var piece = box.Clip(name);
            piece.gotoAndStop(item);
            previews.PaintPiece(part, piece);
        }
        if (part.Name == "eyes") previews.ShowBothEyes(box.Clip("itemx"), game.eye1c, game.pupil1c);
    }
}

namespace Plumiver.Game;

/// <summary>Fills a page of the item picker, after it has put on what was picked there.</summary>
partial class MainTimeline
{
    /// <summary>Boys' hair begins on a page of its own, however many pages the girls' hair has.</summary>
    internal const int FirstBoysPage = 11, BeforeBoysPages = FirstBoysPage - 1;

    const int Boxes = ItemPicker.Boxes;

    public void opencustomgo()
    {
        var part = PartCategory.Of(opencustompage);
        if (pickitem > 0)
        {
            // the page is still the one on which it was picked
            if (part != null) SetMember(part.Attribute.Key(slot.Int), pickitem + openaddnum);
            pickitem = 0;
            updatechar();
        }

        var panel = custombox.Clip("opencustom");
        panel.gotoAndStop(2);
        if (part == null) return;

        int page = opencustompageon.Int;
        bool boysHair = part.HighestForGirls > 0 && page >= FirstBoysPage;
        bool fromNone = part.CanBeNone && !boysHair;
        openaddnum = Boxes * (page - 1) - (fromNone ? 1 : 0);

        for (int k = 1; k <= Boxes; k++) FillBox(panel.Clip($"itemx{k}"), part, openaddnum + k);

        // "none" is an empty box
        if (part.CanBeNone)
            foreach (string piece in part.PieceClips) panel.Clip("itemx1").Clip(piece).visible = page != 1;

        var (label, last) = part.HighestForGirls > 0 ? CountHairPages(part, page, boysHair) : CountPages(part, page);
        panel["namex"].As<TextField>()!.text = part.Title;
        panel["pagex"].As<TextField>()!.text = $"{label}/{openmaxpages}";
        for (int k = 1; k <= Boxes; k++) panel.Clip($"itemx{k}").visible = !last || k <= Boxes - endamount.Int;
    }

    /// <summary>Hair has girls' pages from 1 on and boys' pages from 11 on. Players see them counted without the gap.</summary>
    (int Label, bool Last) CountHairPages(PartCategory part, int page, bool boysHair)
    {
        int girls = part.HighestForGirls + 1, boys = part.Highest - PartCategory.FirstBoysHair + 1;
        hairdownpage = PagesFor(girls);
        hairuppage = PagesFor(boys);
        openmaxpages = hairdownpage + hairuppage;

        bool last = page == (boysHair ? BeforeBoysPages + hairuppage : hairdownpage);
        if (last) endamount = EmptyBoxes(boysHair ? boys : girls);
        return (boysHair ? page - BeforeBoysPages + hairdownpage.Int : page, last);
    }

    (int Label, bool Last) CountPages(PartCategory part, int page)
    {
        maxamount = GetMember(part.HighestField) + (part.CanBeNone ? 1 : 0);
        openmaxpages = PagesFor(maxamount.Int);
        endamount = EmptyBoxes(maxamount.Int);

        bool last = openmaxpages == page;
        if (last) Global.trace(endamount);
        return (page, last);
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
            PaintPiece(part, piece);
        }
        if (part.Name == "eyes") ShowBothEyes(box.Clip("itemx"), eye1c, pupil1c);
    }

    /// <summary>A pair of eyes as the character would have it; the second eye has the given colours.</summary>
    void ShowBothEyes(MovieClip eyes, Family<Color> secondIris, Family<Color> secondPupil)
    {
        eyes.Clip("wink1").visible = eyes.Clip("wink2").visible = false;
        eyes.Clip("highlight").visible = eyes.Clip("highlight2").visible = eyehigh[slot] == 1;

        bool alike = eyecam[slot] == 1;
        ShowEye(eyes.Clip("eye1"), alike ? 1 : 2, eye1c, pupil1c);
        ShowEye(eyes.Clip("eye2"), alike ? 1 : 3, secondIris, secondPupil);
    }

    void ShowEye(MovieClip eye, int look, Family<Color> irisColours, Family<Color> pupilColours)
    {
        eye.gotoAndStop(look);
        Paint(eye, irisColours);

        var inner = eye.Clip("pupil");
        inner.gotoAndStop(pupil[slot]);
        Paint(inner, pupilColours);
        inner.visible = pupil[slot] != 0;

        static void Paint(MovieClip clip, Family<Color> fillAndOutline)
        {
            clip.Clip("c1").SetColorFromScript(fillAndOutline[1]);
            clip.Clip("c2").SetColorFromScript(fillAndOutline[2]);
        }
    }
}

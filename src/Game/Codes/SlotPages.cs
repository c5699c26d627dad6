namespace Plumiver.Game;

/// <summary>
/// Slots 9 to 20 show one of six pages of characters; the other pages wait in the save. The first eight slots, which are
/// the studio's cast, never change. A bar above the list of slots turns the pages.
/// </summary>
sealed class SlotPages(CustomiseScreen screen, WholeSlots slots, PoseEditor poseEditor, Labels labels, GameButtons buttons)
    : Feature(screen)
{
    const int Pages = 6;
    const int FirstSlot = 9;
    const int LastSlot = 20;
    const int OnPage = LastSlot - FirstSlot + 1;

    const double BarHeight = 32, BarAbove = 37, ArrowWidth = 34, LabelLeft = 40, LabelHeight = 20, DotPitch = 9, DotY = 24.5;

    [Names("gzsBar")] public Sprite? Bar;
    [Names("gzsLabel")] public TextField? Label;
    [Names("gzsDots")] public Shape? Dots;

    /// <summary>The page that the bar was last drawn for.</summary>
    [Names("gzsShown")] public int ShownPage = -1;

    double barWidth;

    /// <summary>The page whose characters are in the slots.</summary>
    public int Live => Store()?["live"].Int is >= 1 and <= Pages and int live ? live : 1;

    /// <summary>"live", and the characters of all other "pages" that were visited; null without a save.</summary>
    [Names("gzsStore")]
    public AsObject? Store()
    {
        if (game.save1?.data is not { } data) return null;
        if (data[PictureLibrary.SlotPagesKey].Object?["pages"].Object == null)
            data[PictureLibrary.SlotPagesKey] = new AsPlain { ["live"] = 1, ["pages"] = new AsPlain() };
        return data[PictureLibrary.SlotPagesKey].Object;
    }

    /// <summary>The character of a slot as the save keeps it on a page that doesn't show; null for one that is in its slot.</summary>
    public AsObject? Waiting(int page, int slot) =>
        slot < FirstSlot ? null : Store()?["pages"].Object?[$"{page}"].As<AsArray>()?[slot - FirstSlot].Object;

    // ---- turning ----

    [Names("gzsGo")]
    public void Go(int target)
    {
        int page = Screen.Wrap(target, Pages).Int;
        if (Store() is not { } store || page == Live) return;

        // its draft's stance would be stored with the page, and its closing would change the character that came in
        poseEditor.Close();

        var pages = store["pages"].Object!;
        pages[$"{Live}"] = new AsArray([.. Enumerable.Range(FirstSlot, OnPage).Select(slots.Snapshot)]);

        if (pages[$"{page}"].Is(out AsArray? stored) && stored.Count == OnPage)
            for (int i = 0; i < OnPage; i++) slots.PutSnapshot(FirstSlot + i, stored[i]);
        else FillFresh(page);

        pages.DeleteMember($"{page}");
        store["live"] = page;
        Refresh();
    }

    /// <summary>A page that was never visited begins with the next twelve presets.</summary>
    [Names("gzsFresh")]
    public void FillFresh(int page)
    {
        Value chosen = game.slot;
        for (int i = 0; i < OnPage; i++)
        {
            // a preset leaves profile and background alone: those of whoever has just left
            slots.Put(FirstSlot + i, CharacterBundle.Bare(new()));
            game.slot = FirstSlot + i;
            game.pickpreset = page * OnPage + i + 1;
            Stage.Guard(game.Dresser.presetgo, "presetgo");
        }
        game.slot = chosen;
    }

    [Names("gzsRefresh")]
    public void Refresh()
    {
        // a swap that was begun would now take another character
        game.firstpick = 0;
        game.leftbar?.switchx.visible = false;
        slots.ShowAndSave();
    }

    [Names("gzsArrow")]
    public AsFunc Arrow(int step) => new(arguments =>
    {
        arguments.At(0).As<Event>()?.stopImmediatePropagation();
        game.PlayClick();
        Go(Live + step);
        return default;
    });

    // ---- the bar ----

    [Names("gzsTick")]
    public void Tick()
    {
        if (game.mapx != Map.Home || game.leftbar is not { visible: true, currentFrame: Panel.Open } list
            || list.charslot[FirstSlot] is not { visible: true } first || list.charslot[FirstSlot + 2] is not { } third)
        {
            Bar?.Parent?.removeChild(Bar);
            return;
        }

        if (Bar?.Parent != list)
        {
            var row = first.getBounds(list);
            if (Bar == null) Build(third.getBounds(list).right - row.x);
            Bar!.x = row.x;
            Bar.y = row.y - BarAbove;
        }
        if (list.getChildAt(list.numChildren - 1) != Bar) list.addChild(Bar);
        if (ShownPage != Live) Draw(ShownPage = Live, barWidth);
    }

    [Names("gzsBuild")]
    public void Build(double width)
    {
        barWidth = width;
        Bar = new() { name = "gzsPageBar" };
        Bar.graphics.lineStyle(1.5, 0xE3B3CD);
        Bar.graphics.beginFill(0xF8E0F2);
        Bar.graphics.drawRoundRect(0, 0, width, BarHeight, 12, 12);
        Bar.graphics.endFill();

        AddArrow("<", 3, -1);
        AddArrow(">", width - ArrowWidth - 3, 1);
        Bar.addChild(Label = labels.Centred(Title(1), 12, Labels.Ink, false, width - 2 * LabelLeft));
        Bar.addChild(Dots = new());

        void AddArrow(string sign, double x, int step)
        {
            var arrow = buttons.SoftButton(sign, ArrowWidth, 26);
            arrow.x = x;
            arrow.y = 3;
            arrow.buttonMode = true;
            arrow.mouseChildren = false;
            arrow.addEventListener(MouseEvent.MOUSE_DOWN, Arrow(step));
            Bar[step < 0 ? "previousPage" : "nextPage"] = Bar.addChild(arrow);
        }
    }

    static string Title(int page) => $"Страница {page} из {Pages}";

    [Names("gzsDraw")]
    public void Draw(int live, double width)
    {
        Label!.text = Title(live);
        labels.CentreInBox(Label, width - 2 * LabelLeft, LabelHeight);
        Label.x = LabelLeft;
        Label.y--;

        var dots = Dots!.graphics;
        dots.clear();
        for (int page = 1; page <= Pages; page++)
        {
            dots.lineStyle(1, page == live ? 0x963788u : 0xCE9C99);
            dots.beginFill(page == live ? 0xCE5187u : 0xF8E6F1);
            dots.drawCircle(width / 2 + (page - (Pages + 1) / 2.0) * DotPitch, DotY, page == live ? 3.2 : 2.4);
            dots.endFill();
        }
    }
}

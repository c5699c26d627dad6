namespace Plumiver.Game;

/// <summary>
/// The "+" buttons that lead to pictures from a tab. Blush has no picker, so the one beside its row is the way to its
/// pictures. Those for glasses and accessories are there for scripts; no tab shows them.
/// </summary>
sealed class BlushButtons(CustomiseScreen screen, PanelParts parts, EditedPlace place, Func<bool> isPaletteOpen) : Feature(screen)
{
    public const uint Pink = 0xFF9CC4;

    readonly FigureAside aside = new();

    /// <summary>The player is choosing a picture for blush.</summary>
    [Names("gpaBlushOpen")] public bool IsChoosingBlush;

    /// <summary>The button beside the row, and a wide one that stays hidden; null until they are needed.</summary>
    [Names("gblPlus")] public Sprite? BlushPlus;
    [Names("gpaBlushButton")] public Sprite? WideButton;

    /// <summary>The category whose import begins as soon as its picker is open; 0 for none.</summary>
    [Names("gfiWant")] public int WantedCategory;

    public DisplayObject? gpaBlushAvatar => aside.Figure;
    public double gpaBlushBaseX => aside.FormerX;

    public AsArray gfiPlus => field ??=
    [
        MakePlus(PictureCategory.Glasses.Number, "Свои очки: PNG, PSD, SVG"),
        MakePlus(PictureCategory.Accessory.Number, "Свой аксессуар: PNG, PSD, SVG"),
    ];

    public bool IsOnBodyTab => game.mapx == Map.Home && game.custombox is { currentFrame: ColourRow.BodyFrame };

    // ---- blush ----

    [Names("gblTick")]
    public void TickBlush()
    {
        var box = game.custombox;
        bool isFree = IsOnBodyTab && box.visible && !IsChoosingBlush && !isPaletteOpen()
            && box.Find("posesgo") is not MovieClip { visible: true, currentFrame: > Panel.Closed }
            && game.tutorialgo is not { currentFrame: > Panel.Closed };
        if (!isFree || box.Find("blushx") is not { visible: true } row)
        {
            BlushPlus?.Parent?.removeChild(BlushPlus);
            return;
        }
        if (BlushPlus?.Parent == box) return;

        var bounds = row.getBounds(box);
        BlushPlus ??= MakeBlushPlus();
        BlushPlus.x = bounds.right - 51;
        BlushPlus.y = bounds.y + 3;
        box.addChild(BlushPlus);
    }

    [Names("gblMakePlus")]
    public Sprite MakeBlushPlus()
    {
        var button = MakePlus("gblPlusBlush", "Свой румянец: PNG, PSD, SVG", 170);
        button.graphics.lineStyle();
        button.graphics.beginFill(Pink, 0.9);
        button.graphics.drawCircle(34.5, 22.5, 3.2);
        button.graphics.endFill();
        parts.Act(button, "blush");
        return button;
    }

    /// <summary>While the player chooses blush, the figure stands beside the panel.</summary>
    [Names("gpaLayoutBlushPreview")]
    public void LayOutPreview(bool onBodyTab)
    {
        if (WideButton == null)
        {
            WideButton = parts.Button(game, "Румянец PNG", 266, 8, 134, 40, "blush");
            WideButton.name = "gchPNGBlushImport";
            WideButton.visible = false;
        }

        IsChoosingBlush &= onBodyTab;
        if (IsChoosingBlush) aside.Hold(game.@char);
        else aside.Release(onBodyTab ? game.@char : null);
    }

    public void Detach() => WideButton?.Parent?.removeChild(WideButton);

    // ---- glasses and accessories ----

    /// <summary>A press opens the category's picker, and the import begins there.</summary>
    [Names("gfiMakePlus")]
    public Sprite MakePlus(int cat, string hint)
    {
        var button = MakePlus($"gfiPlus_{cat}", hint, 190);
        button.Listen(MouseEvent.MOUSE_DOWN, press =>
        {
            press.stopImmediatePropagation();
            if (game.custombox.Find($"{PictureCategory.Of(cat)?.Stem}bt") is not { } opener) return;
            WantedCategory = cat;
            opener.dispatchEvent(new MouseEvent(MouseEvent.MOUSE_DOWN));
        });
        return button;
    }

    [Names("gfiTick")]
    public void Tick()
    {
        if (game.mapx != Map.Home) WantedCategory = 0;
        if (WantedCategory == 0 || WantedCategory != place.CategoryNumber || !place.IsOpen || game.Pictures.Import.IsRunning) return;

        WantedCategory = 0;
        game.Pictures.Import.Pick();
    }

    /// <summary>With a hint that shows below it while the pointer is there.</summary>
    Sprite MakePlus(string name, string hint, double hintWidth)
    {
        const double Width = 44;

        var button = parts.Tile(null, "", 0, 0, Width, 30);
        button.name = name;
        PanelParts.DrawPlus(button.graphics, Width / 2, 15, 7, 3, PanelParts.Ink);

        var tip = new Sprite { x = Width - hintWidth, y = 33, mouseEnabled = false };
        PanelParts.Plate(tip.graphics, new(0, 0, hintWidth, 28), 6, 0xF4F3FF, 1);
        parts.Label(tip, hint, 0, 5, hintWidth, 11);

        // a child counts in the size of the button even while it is hidden
        button.Listen(MouseEvent.ROLL_OVER, _ => button.addChild(tip));
        foreach (string leaving in (string[])[MouseEvent.ROLL_OUT, MouseEvent.MOUSE_DOWN])
            button.Listen(leaving, _ => tip.Parent?.removeChild(tip));
        return button;
    }
}

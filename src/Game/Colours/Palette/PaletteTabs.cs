/*
 * Switches between the sliders, the ready colours and the wheel by showing one page's box and
 * hiding the other two. Build takes the starting page from the save, and Choose stores each new
 * choice there. Refresh paints the tabs and then has the whole palette refresh its colour, which
 * is why loading a colour also goes through here. It needs the window set and all three pages
 * built.
 */
namespace Plumiver.Game;

/// <summary>The three pages of the palette and their tabs. The window opens on the page that was used last.</summary>
sealed class PaletteTabs(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    public const string Hint = "Выберите цвет · + — в избранное · HEX — код";

    const string Sliders = "slider", Presets = "palette", Wheel = "wheel", SaveKey = "morloColorModeV18";
    const double Width = 124, Height = 24;

    static readonly (string Page, string Name, string Label)[] pages =
        [(Sliders, "tabSlider", "Ползунки"), (Presets, "tabPalette", "Палитра"), (Wheel, "tabWheel", "Круг")];

    /// <summary>In the order of the pages.</summary>
    [Names("{gchTabSl,gchTabPal,gcwTab}")] public readonly Sprite[] Tabs = new Sprite[pages.Length];
    [Names("{gchTabSl,gchTabPal,gcwTab}Text")] public readonly TextField[] Captions = new TextField[pages.Length];

    [Names("gchPalTab")] public string OpenTab = Sliders;

    /// <summary>
    /// A missing save, a missing entry or an unknown name all lead to the sliders.
    /// </summary>
    [Names("gcwPreferredMode")]
    public string PreferredTab() => game.save1?.data[SaveKey].As<string>() is (Presets or Wheel) and var page ? page : Sliders;

    public void Build(Sprite window)
    {
        OpenTab = PreferredTab();
        foreach (var (i, (_, name, label)) in pages.Index())
        {
            Tabs[i] = window.Add(new MovieClip { name = name }.AsButton(), 8 + 132 * i, 38);
            Captions[i] = palette.Labels.AddLabel(Tabs[i], label, 0, 0, Width, Height, 12);
            On(Tabs[i], "mouseDown", Choose);
        }
    }

    [Names("gchTabClick")]
    public void Choose(MouseEvent press)
    {
        palette.Wheel.StopDrag();
        // Tabs and pages share their order, so the index of the pressed sprite gives its page.
        OpenTab = pages[Array.IndexOf(Tabs, press.currentTarget)].Page;
        Refresh();
        palette.SetStatus(OpenTab == Wheel ? WheelPage.Hint : Hint);

        game.save1?.data.SetMember(SaveKey, OpenTab);
        game.Settings.Flush();
    }

    [Names("gchRefreshTabs")]
    public void Refresh()
    {
        if (!IsOpen) return;

        foreach (var (i, tab) in Tabs.Index())
        {
            bool active = pages[i].Page == OpenTab;
            var g = tab.graphics.Anew().Pen(1.5, active ? 0x833A62u : 0xA56688);
            Ornaments.FillDown(g, 0, 0, Width, Height, active ? [0xBE628C, 0x98456D] : [0xFFF7FB, 0xF4CDE1], [1, 1], [0, 255]);
            g.drawRoundRect(0, 0, Width, Height, 12);
            g.endFill();
            g.Pen(1, Rgb.White, 0.45).Line((5, 3), (Width - 5, 3));
            Captions[i].textColor = active ? Rgb.White : 0x56364F;
        }

        palette.Sliders.Box!.visible = OpenTab == Sliders;
        palette.Presets.Box!.visible = OpenTab == Presets;
        palette.Wheel.Box!.visible = OpenTab == Wheel;

        // a hidden page doesn't follow the colour
        palette.Cells.RingedColour = "";
        // Has to follow the changes of visibility above: SliderPage.Refresh returns early while
        // its box is hidden, so only now can a page just opened catch up with the colour.
        palette.RefreshColour();
    }
}

namespace Plumiver.Game;

/// <summary>A tile at the top of the home screen: how many steps the game runs in a second, and whether that is enough.</summary>
sealed class FrameRate(CustomiseScreen screen, Labels labels, GameButtons buttons, Overlays overlays, CodeEntry codeEntry) : Feature(screen)
{
    const int WindowMs = 500;
    const uint Number = 0x39375F, Unit = 0x55527A, Rim = 0x8988B5;

    /// <summary>The dot for good, fair and poor.</summary>
    static readonly uint[] colours = [0x7CCB8A, 0xF2C14E, 0xE8707E];

    public Sprite? gfpBox;
    public TextField? gfpNum;
    public Shape? gfpDot;

    /// <summary>Steps counted, and since when in milliseconds; -1 before the first.</summary>
    public int gfpFrames, gfpSince = -1;

    /// <summary>What the tile shows; -1 for nothing yet.</summary>
    public int gfpShown = -1, gfpLevel = -1;

    /// <summary>Counts a step.</summary>
    public void gfpTick(bool show)
    {
        if (gfpBox?.Parent != game) gfpMake();

        int now = (int)Global.getTimer();
        gfpFrames++;
        if (gfpSince < 0) (gfpSince, gfpFrames) = (now, 0);
        else if (now - gfpSince >= WindowMs)
        {
            gfpShow((int)Math.Floor(gfpFrames * 1000.0 / (now - gfpSince) + 0.5));
            (gfpSince, gfpFrames) = (now, 0);
        }
        gfpBox!.visible = show;

        // beside the button for codes, which has the same layer
        if (codeEntry.gshEntry is not { } entry || entry.Parent != game) return;
        int place = game.getChildIndex(entry), own = game.getChildIndex(gfpBox);
        if (Math.Abs(own - place) != 1) game.setChildIndex(gfpBox, own > place ? place + 1 : place);
    }

    public void gfpMake()
    {
        const double Width = 70, Height = 36;
        gfpBox?.Parent?.removeChild(gfpBox);
        gfpBox = new() { name = "gfpBox", x = 187, y = 4, mouseEnabled = false, mouseChildren = false };
        buttons.gchNativeTile(gfpBox.graphics, Width, Height);
        buttons.Register(gfpBox);
        gfpBox.addChild(gfpDot = new() { x = 12, y = 18 });
        gfpBox.addChild(gfpNum = Text("--", 17, Number, width: 32, height: 26, x: 15, y: 6));
        gfpBox.addChild(Text("FPS", 9, Unit, width: 26, height: 16, x: 41, y: 13));
        gfpBox.alpha = overlays.g3pFadeF;
        gfpBox.visible = false;
        game.addChild(gfpBox);

        gfpSince = gfpShown = gfpLevel = -1;
        gfpDrawDot(2);
    }

    TextField Text(string text, double size, uint colour, double width, double height, double x, double y)
    {
        var field = labels.gchCenterText(text, size, colour, false, width);
        (field.height, field.x, field.y) = (height, x, y);
        return field;
    }

    public void gfpShow(int fps)
    {
        if (fps == gfpShown) return;
        gfpShown = fps;
        gfpNum!.text = $"{fps}";

        double wanted = game.FindStage()?.frameRate ?? 24;
        int level = fps >= 0.9 * wanted ? 0 : fps >= 0.6 * wanted ? 1 : 2;
        if (level != gfpLevel) gfpDrawDot(level);
    }

    public void gfpDrawDot(int level)
    {
        gfpLevel = level;
        uint colour = colours[level is 0 or 1 ? level : 2];
        var g = gfpDot!.graphics;
        g.clear();
        Ornaments.Dot(g, 0, 0, 7, colour, 0.25);
        g.lineStyle(1, Rim, 0.6, true, "normal");
        Ornaments.Dot(g, 0, 0, 4.5, colour, 1);
        g.lineStyle();
        Ornaments.Dot(g, -1.4, -1.5, 1.4, 0xFFFFFF, 0.7);
    }

    public void gfpDetach()
    {
        gfpBox?.Parent?.removeChild(gfpBox);
        gfpBox = null;
    }
}

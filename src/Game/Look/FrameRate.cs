/*
 * Measures how many steps the game really runs by counting calls to Tick against the clock, and
 * draws the result as a number and a coloured dot. HomeControls calls Tick with the tile shown or
 * hidden, and counting goes on either way. Tick builds the tile when it is missing from the game,
 * passes each finished measurement to Show, and Show redraws the dot only when the level changes.
 */
namespace Plumiver.Game;

/// <summary>A tile at the top of the home screen: how many steps the game runs in a second, and whether that is enough.</summary>
sealed class FrameRate(CustomiseScreen screen, Labels labels, GameButtons buttons, Overlays overlays, CodeEntry codeEntry) : Feature(screen)
{
    const int WindowMs = 500;
    const uint Number = 0x39375F, Unit = 0x55527A, Rim = 0x8988B5;

    /// <summary>The dot for good, fair and poor.</summary>
    static readonly uint[] colours = [0x7CCB8A, 0xF2C14E, 0xE8707E];

    [Names("gfpBox")] public Sprite? Tile;
    [Names("gfpNum")] public TextField? NumberText;
    [Names("gfpDot")] public Shape? Dot;

    /// <summary>Steps counted, and since when in milliseconds; -1 before the first.</summary>
    [Names("gfpFrames")] public int Frames;
    [Names("gfpSince")] public double Since = -1;

    /// <summary>What the tile shows; -1 for nothing yet.</summary>
    [Names("gfpShown")] public int Shown = -1;
    [Names("gfpLevel")] public int Level = -1;

    /// <summary>Counts a step.</summary>
    [Names("gfpTick")]
    public void Tick(bool show)
    {
        if (Tile?.Parent != game) Make();

        double now = Math.Floor(Global.getTimer());
        Frames++;
        // The first step only starts the clock and isn't counted, so Frames holds the intervals
        // since then.
        if (Since < 0) (Since, Frames) = (now, 0);
        else if (now - Since >= WindowMs)
        {
            // Divides by the time that really passed, as a window ends on the first step at or
            // after 500 ms: 15 steps in 510 ms give 29.4, shown as 29.
            Show((int)Math.Floor(Frames * 1000.0 / (now - Since) + 0.5));
            (Since, Frames) = (now, 0);
        }
        Tile!.visible = show;

        // beside the button for codes, which has the same layer
        if (codeEntry.Entry is not { } entry || entry.Parent != game) return;
        int place = game.getChildIndex(entry), own = game.getChildIndex(Tile);
        // Taking the tile out from below moves the button down by one, so both cases end right
        // above it: tile 3 and button 7 become 7 and 6.
        if (Math.Abs(own - place) != 1) game.setChildIndex(Tile, own > place ? place + 1 : place);
    }

    [Names("gfpMake")]
    public void Make()
    {
        const double Width = 70, Height = 36;
        Tile?.Parent?.removeChild(Tile);
        Tile = new() { name = "gfpBox", x = 187, y = 4, mouseEnabled = false, mouseChildren = false };
        buttons.DrawTile(Tile.graphics, Width, Height);
        buttons.Register(Tile);
        Tile.addChild(Dot = new() { x = 12, y = 18 });
        Tile.addChild(NumberText = Text("--", 17, Number, width: 32, height: 26, x: 15, y: 6));
        Tile.addChild(Text("FPS", 9, Unit, width: 26, height: 16, x: 41, y: 13));
        Tile.alpha = overlays.Opacity;
        Tile.visible = false;
        game.addChild(Tile);

        // Makes Tick start a new window and lets the next number through Show, even one equal to
        // the last.
        Since = Shown = Level = -1;
        DrawDot(2);
    }

    TextField Text(string text, double size, uint colour, double width, double height, double x, double y)
    {
        var field = labels.Centred(text, size, colour, false, width);
        (field.height, field.x, field.y) = (height, x, y);
        return field;
    }

    [Names("gfpShow")]
    public void Show(int fps)
    {
        if (fps == Shown) return;
        Shown = fps;
        NumberText!.text = $"{fps}";

        double wanted = game.FindStage()?.frameRate ?? 24;
        // With 24 wanted, 22 and up is good, 15 to 21 fair, 14 and below poor.
        int level = fps >= 0.9 * wanted ? 0 : fps >= 0.6 * wanted ? 1 : 2;
        if (level != Level) DrawDot(level);
    }

    [Names("gfpDrawDot")]
    public void DrawDot(int level)
    {
        Level = level;
        uint colour = colours[level is 0 or 1 ? level : 2];
        var g = Dot!.graphics;
        g.clear();
        Ornaments.Dot(g, 0, 0, 7, colour, 0.25);
        // Set after the halo and dropped before the highlight, so that only the middle circle has
        // a rim.
        g.lineStyle(1, Rim, 0.6, true, "normal");
        Ornaments.Dot(g, 0, 0, 4.5, colour, 1);
        g.lineStyle();
        Ornaments.Dot(g, -1.4, -1.5, 1.4, 0xFFFFFF, 0.7);
    }

    [Names("gfpDetach")]
    public void Detach()
    {
        Tile?.Parent?.removeChild(Tile);
        // With no tile, the next Tick builds a new one.
        Tile = null;
    }
}

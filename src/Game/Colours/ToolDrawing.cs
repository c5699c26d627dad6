namespace Plumiver.Game;

/// <summary>What the colour tools and the adjust window are drawn with. Corners are the full width of their circle.</summary>
static class ToolDrawing
{
    /// <summary>A window's ground reaches a little beyond its 460 units, up to the edge of the stage, so that no tab peeps out.</summary>
    public const double GroundLeft = -3.5, GroundWidth = 467, GroundHeight = 430;

    /// <summary>A window of 460 by 430, stretched over all panels of the customisation screen.</summary>
    const double Wide = 580.0 / 460, High = 500.0 / 430;

    /// <summary>How much narrower than drawn a circle must be in a window, to be round.</summary>
    public const double Round = High / Wide;

    public static MovieClip Window(string name) => new() { name = name, x = -858.4, y = -136.2, scaleX = Wide, scaleY = High };

    /// <summary>A clip that takes presses as a whole.</summary>
    public static T AsButton<T>(this T clip) where T : Sprite
    {
        clip.buttonMode = true;
        clip.mouseChildren = false;
        return clip;
    }

    public static T Add<T>(this Sprite host, T child, double x = 0, double y = 0) where T : DisplayObject
    {
        child.x = x;
        child.y = y;
        host.addChild(child);
        return child;
    }

    /// <summary>Adds a field for a short code or number to the middle of a plate.</summary>
    public static TextField AddInput(this Sprite host, string name, Rectangle box, double size, int longest, uint rim, uint fill = Rgb.White)
    {
        host.Add(new Shape()).graphics.Pen(1, rim).Plate(box.x, box.y, box.width, box.height, 6, fill);
        var field = new TextField
        {
            name = name, type = "input", defaultTextFormat = new("_sans", size, Labels.Ink, true, align: "center"), maxChars = longest,
            width = box.width, height = (box.height + size) / 2 + 2,
        };
        return host.Add(field, box.x, box.bottom - field.height);
    }

    /// <summary>What a player has typed, with a point or a comma; NaN if it is no number.</summary>
    public static double NumberIn(TextField field) => Numbers.Parse(field.text.Replace(',', '.'));

    /// <summary>Shows a drawing in black and white in two other colours. Unlike a new drawing, that needs no new texture.</summary>
    public static void Recolour(this DisplayObject drawing, uint forBlack, uint forWhite)
    {
        var (black, white) = (Rgb.Channels(forBlack), Rgb.Channels(forWhite));
        drawing.SetColorFromScript(new(Factor(black.Red, white.Red), Factor(black.Green, white.Green), Factor(black.Blue, white.Blue), 1,
            black.Red, black.Green, black.Blue));

        static double Factor(double from, double to) => (to - from) / 255;
    }

    public static Graphics Anew(this Graphics g)
    {
        g.clear();
        return g;
    }

    /// <summary>Chooses the line for what is drawn next.</summary>
    public static Graphics Pen(this Graphics g, double thickness, uint colour, double alpha = 1)
    {
        g.lineStyle(thickness, colour, alpha, true, "normal");
        return g;
    }

    public static Graphics NoPen(this Graphics g)
    {
        g.lineStyle();
        return g;
    }

    public static void Plate(this Graphics g, double x, double y, double w, double h, double corner, uint fill, double alpha = 1)
    {
        g.beginFill(fill, alpha);
        g.drawRoundRect(x, y, w, h, corner);
        g.endFill();
    }

    public static void Line(this Graphics g, params ReadOnlySpan<(double X, double Y)> points)
    {
        g.moveTo(points[0].X, points[0].Y);
        foreach (var (x, y) in points[1..]) g.lineTo(x, y);
    }
}

namespace Plumiver.Game;

/// <summary>Small things that the features share: stars and hearts, the pink of panels, a plain text.</summary>
sealed class Ornaments(CustomiseScreen screen, Labels labels) : Feature(screen)
{
    /// <summary>From the light top of a panel to its bottom.</summary>
    static readonly AsArray panelColours = [0xFDE7F0, 0xF8C8DA, 0xEC9AB6, 0xE07F9E], panelStops = [0, 95, 190, 255];

    const int MostSparkles = 80;
    const double Diagonal = 1.4142135623730951;

    /// <summary>Whether the game is laid out for a phone.</summary>
    [Names("gchPhone")] public bool IsPhone() => game["tovikPhone"].Int == 1;

    /// <summary>A text that takes no presses, in the interface's font if that has all its letters.</summary>
    [Names("gchText")]
    public TextField Text(string? text, double size, uint colour, bool bold)
    {
        var font = labels.FontFor(text);
        return new()
        {
            defaultTextFormat = new(font?.fontName ?? "_sans", size, colour, bold && font == null),
            embedFonts = font != null,
            text = text ?? "",
            selectable = false,
            mouseEnabled = false,
        };
    }

    // ---- drawing ----------------------------------------------------------------------------------------------

    /// <summary>Adds such a text in the ink of the panels.</summary>
    [Names("gpeLabel")]
    public TextField AddLabel(Sprite parent, string text, double x, double y, double w, double h, double size = 12)
    {
        var label = Text(text, size, Labels.Ink, false);
        label.x = x;
        label.y = y;
        label.width = w;
        label.height = h;
        parent.addChild(label);
        return label;
    }

    [Names("gthStar")]
    public void DrawStar(Graphics g, double x, double y, double r, double alpha)
    {
        Star(g, x, y, r, 0xD56396, alpha * 0.72, waist: 0.16 * Diagonal);
        Dot(g, x + r * 1.3, y - r * 0.85, 0.7, 0xF7BBD2, alpha * 0.7);
    }

    [Names("gthHeart")]
    public void DrawHeart(Graphics g, double x, double y, double r, double alpha)
    {
        g.beginFill(0xD65D95, alpha);
        g.moveTo(x, y + 0.8 * r);
        g.curveTo(x - 1.15 * r, y + 0.05 * r, x - 0.88 * r, y - 0.48 * r);
        g.curveTo(x - 0.6 * r, y - 0.96 * r, x, y - 0.35 * r);
        g.curveTo(x + 0.6 * r, y - 0.96 * r, x + 0.88 * r, y - 0.48 * r);
        g.curveTo(x + 1.15 * r, y + 0.05 * r, x, y + 0.8 * r);
        g.endFill();
        Dot(g, x - 0.42 * r, y - 0.42 * r, Math.Max(0.45, 0.11 * r), 0xFFF5FA, alpha * 0.65);
    }

    /// <summary>White sparkles all over a rectangle, always the same for the same seed.</summary>
    [Names("g3pStars")]
    public void DrawSparkles(Graphics g, double x, double y, double w, double h, double seed, double alpha, double density)
    {
        int count = Math.Clamp((int)(w * h * density / 1000), 1, MostSparkles);
        g.lineStyle();
        for (int i = 0; i < count; i++)
        {
            double left = x + 6 + (w - 12) * Scatter(12.9898, 78.233, 43758.5453);
            double top = y + 6 + (h - 12) * Scatter(4.1414, 39.346, 24634.6345);
            double size = Scatter(7.77, 11.13, 9631.7);
            if (size > 0.7) Star(g, left, top, size * 2.6 + 2.4, 0xFFFFFF, alpha, waist: 0.18 * Diagonal);
            else Dot(g, left, top, size * 0.9 + 0.7, 0xFFFFFF, alpha * 0.85);

            // from 0 to 1, as if at random
            double Scatter(double a, double b, double c)
            {
                double value = Math.Sin(seed * a + i * b) * c;
                return value - Math.Floor(value);
            }
        }
    }

    /// <summary>A star with four points.</summary>
    /// <param name="waist">How far from the middle its sides bend towards, as a share of the radius: 0 leaves four spikes.</param>
    /// <param name="turn">In radians.</param>
    public static void Star(Graphics g, double x, double y, double r, uint colour, double alpha, double waist, double turn = 0)
    {
        g.beginFill(colour, alpha);
        g.moveTo(x + r * Math.Cos(turn), y + r * Math.Sin(turn));
        for (int point = 1; point <= 4; point++)
        {
            double tip = turn + point * Math.PI / 2, side = tip - Math.PI / 4;
            g.curveTo(x + waist * r * Math.Cos(side), y + waist * r * Math.Sin(side), x + r * Math.Cos(tip), y + r * Math.Sin(tip));
        }
        g.endFill();
    }

    public static void Dot(Graphics g, double x, double y, double r, uint colour, double alpha)
    {
        g.beginFill(colour, alpha);
        g.drawCircle(x, y, r);
        g.endFill();
    }

    /// <summary>Begins to fill with the pink of panels, light above.</summary>
    public static void FillAsPanel(Graphics g, double x, double y, double w, double h) =>
        FillDown(g, x, y, w, h, panelColours, [1, 1, 1, 1], panelStops);

    /// <summary>Begins to fill with colours that change from top to bottom.</summary>
    public static void FillDown(Graphics g, double x, double y, double w, double h, AsArray colours, AsArray alphas, AsArray stops)
    {
        var box = new Matrix();
        box.createGradientBox(w, h, Math.PI / 2, x, y);
        g.beginGradientFill("linear", colours, alphas, stops, box);
    }

    public static void FillDown(Graphics g, double x, double y, double w, double h, uint top, uint bottom) =>
        FillDown(g, x, y, w, h, [top, bottom], [1, 1], [0, 255]);
}

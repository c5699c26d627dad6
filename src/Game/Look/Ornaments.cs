namespace Plumiver.Game;

/// <summary>Small things that the newer features share: stars and hearts, texts in the interface's font, pictures beside the game.</summary>
sealed class Ornaments(CustomiseScreen screen) : Feature(screen)
{
    /// <summary>The pink of the interface: what each channel is multiplied by, and what is added then.</summary>
    public static readonly ColorTransform Pink = new(0.6, 1.1, 0.85, 1, 125, -8, 33);

    /// <summary>From the light top of a panel to its bottom.</summary>
    public static readonly uint[] PanelColours = [0xFDE7F0, 0xF8C8DA, 0xEC9AB6, 0xE07F9E];
    static readonly int[] panelStops = [0, 95, 190, 255];

    const int MostSparkles = 80;

    /// <summary>The holder's member of that name; null when there is no holder, or it can't answer.</summary>
    public Value gchChild(Value holder, string name)
    {
        if (holder.IsNothing) return Value.Null;
        try
        {
            return Rt.GetIndex(holder, name);
        }
        catch (AsThrow)
        {
            return Value.Null;
        }
    }

    /// <summary>Whether the game is laid out for a phone.</summary>
    public bool gchPhone() => game["tovikPhone"].Int == 1;

    /// <summary>A text that takes no presses, in the interface's font if that has all its letters.</summary>
    public TextField gchText(string? text, double size, uint colour, bool bold)
    {
        var font = screen.labels.gchFontFor(text);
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

    public void gthStar(Graphics g, double x, double y, double r, double alpha)
    {
        g.beginFill(0xD56396, alpha * 0.72);
        Star(g, x, y, r, waist: 0.16);
        g.endFill();
        g.beginFill(0xF7BBD2, alpha * 0.7);
        g.drawCircle(x + r * 1.3, y - r * 0.85, 0.7);
        g.endFill();
    }

    public void gthHeart(Graphics g, double x, double y, double r, double alpha)
    {
        g.beginFill(0xD65D95, alpha);
        g.moveTo(x, y + 0.8 * r);
        g.curveTo(x - 1.15 * r, y + 0.05 * r, x - 0.88 * r, y - 0.48 * r);
        g.curveTo(x - 0.6 * r, y - 0.96 * r, x, y - 0.35 * r);
        g.curveTo(x + 0.6 * r, y - 0.96 * r, x + 0.88 * r, y - 0.48 * r);
        g.curveTo(x + 1.15 * r, y + 0.05 * r, x, y + 0.8 * r);
        g.endFill();
        g.beginFill(0xFFF5FA, alpha * 0.65);
        g.drawCircle(x - 0.42 * r, y - 0.42 * r, Math.Max(0.45, 0.11 * r));
        g.endFill();
    }

    /// <summary>White sparkles all over a rectangle, always the same for the same seed.</summary>
    public void g3pStars(Graphics g, double x, double y, double w, double h, double seed, double alpha, double density)
    {
        int count = Math.Clamp((int)(w * h * density / 1000), 1, MostSparkles);
        g.lineStyle();
        for (int i = 0; i < count; i++)
        {
            double left = x + 6 + (w - 12) * Scatter(12.9898, 78.233, 43758.5453), top = y + 6 + (h - 12) * Scatter(4.1414, 39.346, 24634.6345);
            double size = Scatter(7.77, 11.13, 9631.7);
            bool isStar = size > 0.7;
            g.beginFill(0xFFFFFF, isStar ? alpha : alpha * 0.85);
            if (isStar) Star(g, left, top, size * 2.6 + 2.4, waist: 0.18);
            else g.drawCircle(left, top, size * 0.9 + 0.7);
            g.endFill();

            double Scatter(double a, double b, double c)
            {
                double value = Math.Sin(seed * a + i * b) * c;
                return value - Math.Floor(value);
            }
        }
    }

    /// <summary>The outline of a star with four points.</summary>
    /// <param name="waist">How far the curves bend in: 0 leaves four spikes.</param>
    public static void Star(Graphics g, double x, double y, double r, double waist)
    {
        double k = r * waist;
        g.moveTo(x, y - r);
        g.curveTo(x + k, y - k, x + r, y);
        g.curveTo(x + k, y + k, x, y + r);
        g.curveTo(x - k, y + k, x - r, y);
        g.curveTo(x - k, y - k, x, y - r);
    }

    /// <summary>Begins to fill with the pink of panels, light above.</summary>
    public static void FillAsPanel(Graphics g, double x, double y, double w, double h) =>
        FillDown(g, x, y, w, h, PanelColours, [1, 1, 1, 1], panelStops);

    /// <summary>Begins to fill with colours that change from top to bottom.</summary>
    public static void FillDown(Graphics g, double x, double y, double w, double h, uint[] colours, double[] alphas, int[] stops)
    {
        var box = new Matrix();
        box.createGradientBox(w, h, Math.PI / 2, x, y);
        g.beginGradientFill("linear", new([.. colours.Select(c => (Value)c)]), new([.. alphas.Select(a => (Value)a)]), new([.. stops.Select(s => (Value)s)]), box);
    }
}

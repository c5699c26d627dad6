namespace Plumiver.Game;

/// <summary>The buttons of the features: lilac tiles with a label or a chevron, which the theme turns pink.</summary>
sealed class GameButtons(CustomiseScreen screen, Labels labels, PanelSkins skins) : Feature(screen)
{
    const uint Outline = 0x8988B5, Label = 0x6A6690;

    /// <summary>The colours of a tile, at rest and when it is chosen.</summary>
    static readonly (uint Body, uint Face) resting = (0xB1ADE3, 0xD7D3F7), chosen = (0x9C98D4, 0xB9B5EA);

    [Names("gchButton")]
    public Sprite Button(string? label, double w, double h, double fontSize) => Make(label ?? "", w, h, fontSize, Labels.Ink);

    /// <summary>The same with a softer chevron.</summary>
    [Names("gchBrowGameButton")]
    public Sprite SoftButton(string? label, double w, double h, double size = 14) => Make(label ?? "", w, h, size, Label);

    Sprite Make(string label, double w, double h, double size, uint chevron)
    {
        var button = new MovieClip { mouseChildren = false, buttonMode = true, useHandCursor = true };
        Register(button);
        DrawTile(button.graphics, w, h);
        if (label is "<" or ">")
        {
            DrawChevron(button.graphics, w / 2, h / 2, Math.Min(w, h) * 0.22, label == ">", chevron);
            return button;
        }

        var text = labels.Centred(label, size, Label, false, w);
        labels.CentreInBox(text, w, h);
        button.addChild(text);
        return button;
    }

    /// <summary>From now on the button takes the theme's colours and answers a press.</summary>
    internal void Register(Sprite button)
    {
        button["g3dBtn"] = true;
        skins.Buttons[button] = true;

        // or it would show its own colours until the next look round
        skins.ScanNext();
    }

    /// <summary>A rounded tile whose rim is thicker below.</summary>
    [Names("gchNativeTile")]
    public void DrawTile(Graphics g, double w, double h, bool on = false)
    {
        double corner = Math.Min(14, Math.Min(w, h) * 0.32), inner = Math.Max(2, corner - 3);
        var (body, face) = on ? chosen : resting;
        g.lineStyle(1, Outline, 1, true, "normal");
        g.beginFill(body);
        g.drawRoundRect(0.5, 0.5, w - 1, h - 1, corner);
        g.endFill();
        g.lineStyle();
        g.beginFill(face);
        g.drawRoundRect(2.5, 2.5, w - 5, h - 5.5, inner);
        g.endFill();
    }

    static void DrawChevron(Graphics g, double x, double y, double half, bool right, uint colour)
    {
        double tip = right ? half / 2 : -half / 2;
        g.lineStyle(2.4, colour, 1, true, "normal", "round", "round");
        g.moveTo(x - tip, y - half);
        g.lineTo(x + tip, y);
        g.lineTo(x - tip, y + half);
    }

    // ---- glyphs -------------------------------------------------------------------------------------------------

    /// <summary>Four arrows from one point, 36 wide and 30 high: "move this".</summary>
    [Names("gmvArrows")]
    public void DrawMoveSign(Graphics g)
    {
        const double X = 18, Y = 15, Tip = 11.5, Foot = 5.75, Half = 4.6, Stem = 6.9;
        g.lineStyle(2.2, Labels.Ink, 1, true, "normal", "none", "miter");
        g.moveTo(X - Stem, Y);
        g.lineTo(X + Stem, Y);
        g.moveTo(X, Y - Stem);
        g.lineTo(X, Y + Stem);

        g.lineStyle();
        g.beginFill(Labels.Ink);
        foreach (var (dx, dy) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
        {
            double x = X + dx * Foot, y = Y + dy * Foot;
            g.moveTo(X + dx * Tip, Y + dy * Tip);
            g.lineTo(x - dy * Half, y - dx * Half);
            g.lineTo(x + dy * Half, y + dx * Half);
            g.lineTo(X + dx * Tip, Y + dy * Tip);
        }
        g.endFill();
    }

    const string RearHair = "M6 21 C1 5 14 5 C26 5 21 21 L17 17 C20 9 14 9 C8 9 10 17 L6 21";

    /// <summary>Icons of the hair's parts, 28 wide and high. C bends towards its first point on the way to its second.</summary>
    static readonly Dictionary<string, string> hair = new()
    {
        ["ahoge"] = "M5 15 C13 8 15 16 C17 5 23 6 C16 12 15 19",
        ["ponytail"] = "M11 7 C4 7 5 21 L10 18 C8 12 11 7 M18 7 C24 7 23 21 L18 18 C20 12 18 7",
        ["fronthair"] = "M6 20 C3 6 17 6 C17 12 23 14 C14 14 11 10 C5 15 10 22",
        ["backhair"] = "M6 6 L6 19 L10 16 L13 21 L17 17 L21 20 L21 6 L6 6",
    };

    /// <summary>Draws the icon of a part of the hair with the line that the caller has chosen.</summary>
    [Names("gchHairGlyph")]
    public void DrawHairIcon(Graphics g, string? item, double left = 0, double top = 0) =>
        DrawPath(g, hair.GetValueOrDefault(item ?? "", RearHair), left, top);

    public static void DrawPath(Graphics g, string commands, double left = 0, double top = 0)
    {
        string[] path = commands.Split(' ');
        for (int i = 0; i < path.Length;)
        {
            char kind = path[i][0];
            double x = left + int.Parse(path[i][1..]), y = top + int.Parse(path[i + 1]);
            i += 2;
            if (kind == 'M') g.moveTo(x, y);
            else if (kind == 'L') g.lineTo(x, y);
            else
            {
                g.curveTo(x, y, left + int.Parse(path[i]), top + int.Parse(path[i + 1]));
                i += 2;
            }
        }
    }
}

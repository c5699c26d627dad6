using System.Text;

namespace Plumiver.Engine;

public enum Align { Left, Centre }

/// <summary>How overlay text looks. Sizes are in pixels of the window.</summary>
/// <param name="Middle">Centres the text in the height of its area.</param>
public readonly record struct LabelStyle(float Size, Colour Colour, bool Bold = false, Align Align = Align.Left, bool Middle = false);

/// <summary>
/// Notices over the scene, drawn anew every frame, in pixels of the window. It brings its own font (Latin and
/// Cyrillic), since it must work when the game's data does not.
/// </summary>
public sealed class Overlay : IDisposable
{
    const float LineHeight = 1.3f, Ascent = 0.95f;

    readonly Gpu gpu;
    readonly Window window;
    readonly InputQueue input;
    readonly List<(int Start, int End)> lines = [];
    GlyphAtlas? glyphs;
    Texture? white;
    Area visible;

    // the last press since a button has been showing
    (float X, float Y)? press;

    // in this frame, and in the one before
    bool buttonDrawn, buttonSeen;

    internal Overlay(Gpu gpu, Window window, InputQueue input)
    {
        this.gpu = gpu;
        this.window = window;
        this.input = input;
        Mesh = new Mesh(gpu);
    }

    public int Width => window.Width;
    public int Height => window.Height;

    internal Mesh Mesh { get; }
    GlyphAtlas Font => glyphs ??= new GlyphAtlas(gpu);

    internal void Begin()
    {
        Mesh.Clear();
        glyphs?.Begin();
        (buttonSeen, buttonDrawn) = (buttonDrawn, false);
        visible = new Area(0, 0, Width, Height);
    }

    public void Fill(Area area, Colour colour) =>
        Quad(white ??= new Texture(gpu, "white", 1, 1, [255, 255, 255, 255]), area, new Area(0, 0, 1, 1), colour);

    /// <summary>Stretches the texture over the area.</summary>
    public void Draw(Texture texture, Area area, float alpha = 1) => Quad(texture, area, new Area(0, 0, 1, 1), Colour.White with { A = alpha });

    /// <summary>Scales the texture to cover the area and crops what sticks out.</summary>
    public void Cover(Texture texture, Area area)
    {
        var scale = Math.Max(area.Width / texture.Width, area.Height / texture.Height);
        float width = area.Width / (texture.Width * scale), height = area.Height / (texture.Height * scale);
        Quad(texture, area, new Area((1 - width) / 2, (1 - height) / 2, width, height), Colour.White);
    }

    /// <summary>Text wrapped to the area's width.</summary>
    public void Text(string text, Area area, LabelStyle style)
    {
        Wrap(text, area.Width, style);
        var step = style.Size * LineHeight;
        var y = area.Y + (style.Middle ? (area.Height - lines.Count * step) / 2 : 0);
        foreach (var (start, end) in lines)
        {
            if (y + step > visible.Y && y < visible.Y + visible.Height)
            {
                var line = text.AsSpan(start, end - start);
                var x = style.Align == Align.Centre ? area.X + (area.Width - Measure(line, style)) / 2 : area.X;
                DrawLine(line, x, y + style.Size * Ascent, style);
            }
            y += step;
        }
    }

    /// <summary>How high the text is when wrapped to a width.</summary>
    public float Measure(string text, float width, LabelStyle style)
    {
        Wrap(text, width, style);
        return lines.Count * style.Size * LineHeight;
    }

    /// <summary>Text that the wheel moves when it is higher than its area. Returns the new position, to be passed next time.</summary>
    public float ScrollText(string text, Area area, LabelStyle style, float scroll)
    {
        const float BarWidth = 6;
        var room = area with { Width = area.Width - BarWidth * 2 };
        var height = Measure(text, room.Width, style);
        foreach (var e in input.Events)
            if (e.Kind == InputKind.Wheel && area.Contains(e.X, e.Y)) scroll -= e.Wheel * style.Size * LineHeight * 2;
        scroll = Math.Clamp(scroll, 0, Math.Max(0, height - area.Height));

        var before = visible;
        visible = area;
        Text(text, room with { Y = area.Y - scroll }, style);
        if (height > area.Height)
        {
            var share = area.Height / height;
            Fill(new Area(area.X + area.Width - BarWidth, area.Y + scroll * share, BarWidth, area.Height * share),
                style.Colour with { A = style.Colour.A * 0.4f });
        }
        visible = before;
        return scroll;
    }

    /// <summary>
    /// True in the frame in which the player lets go of it. The tap that brought it up doesn't count, nor the rest of a double click, which
    /// would answer the next notice unread.
    /// </summary>
    public bool Button(string label, Area area, float size)
    {
        var clicked = false;
        buttonDrawn = true;
        if (!buttonSeen) press = null;
        else
            foreach (var e in input.Events)
            {
                if (e.Kind == InputKind.Press) press = e.Repeated ? null : (e.X, e.Y);
                clicked |= e.Kind == InputKind.Release && area.Contains(e.X, e.Y) && press is var (x, y) && area.Contains(x, y);
            }

        var under = area.Contains(input.X, input.Y);
        var light = under ? input.Held ? 0.12f : 0.3f : 0.2f;
        Fill(area, new Colour(1, 1, 1, light));
        Text(label, area, new LabelStyle(size, Colour.White, Align: Align.Centre, Middle: true));
        return clicked;
    }

    /// <summary>Finds the lines: at line breaks, and at spaces where the width ends. A word wider than that is cut.</summary>
    void Wrap(string text, float width, LabelStyle style)
    {
        lines.Clear();
        int start = 0, space = -1;
        var x = 0f;
        for (var i = 0; i < text.Length; i++)
        {
            var ch = text[i];
            if (ch == '\n')
            {
                lines.Add((start, i));
                (start, space, x) = (i + 1, -1, 0);
                continue;
            }

            if (ch == ' ') space = i;
            x += char.IsLowSurrogate(ch) ? 0 : Font.Advance(CharacterAt(text, i), style);
            if (x <= width || ch == ' ' || i == start) continue;

            var end = space > start ? space : i;
            lines.Add((start, end));
            start = end == space ? end + 1 : end;
            space = -1;
            x = Measure(text.AsSpan(start, i + 1 - start), style);
        }
        lines.Add((start, text.Length));
    }

    float Measure(ReadOnlySpan<char> line, LabelStyle style)
    {
        var width = 0f;
        foreach (var rune in line.EnumerateRunes()) width += Font.Advance(rune.Value, style);
        return width;
    }

    static int CharacterAt(string text, int index) => Rune.TryGetRuneAt(text, index, out var rune) ? rune.Value : text[index];

    void DrawLine(ReadOnlySpan<char> line, float x, float baseline, LabelStyle style)
    {
        baseline = MathF.Round(baseline);
        foreach (var rune in line.EnumerateRunes())
        {
            if (Font.Find(rune.Value, style) is not { } placed) continue;

            if (placed.Texture != null)
                Quad(placed.Texture, new Area(MathF.Round(x) + placed.Left, baseline - placed.Top, placed.Width, placed.Height),
                    placed.Part, style.Colour);
            x += placed.Advance;
        }
    }

    /// <summary>A rectangle with a part of a texture, cut to what is visible.</summary>
    void Quad(Texture texture, Area area, Area part, Colour colour)
    {
        float left = Math.Max(area.X, visible.X), right = Math.Min(area.X + area.Width, visible.X + visible.Width);
        float top = Math.Max(area.Y, visible.Y), bottom = Math.Min(area.Y + area.Height, visible.Y + visible.Height);
        if (left >= right || top >= bottom) return;

        var corners = Mesh.Polygon(new Surface(texture), 4);
        for (var i = 0; i < 4; i++)
        {
            float x = i is 0 or 3 ? left : right, y = i < 2 ? top : bottom;
            corners[i] = new Vertex
            {
                X = x, Y = y,
                U = part.X + (x - area.X) / area.Width * part.Width,
                V = part.Y + (y - area.Y) / area.Height * part.Height,
                MulR = colour.R, MulG = colour.G, MulB = colour.B, MulA = colour.A,
            };
        }
    }

    public void Dispose()
    {
        glyphs?.Dispose();
        white?.Dispose();
        Mesh.Dispose();
    }
}

/// <summary>Painted glyphs, side by side in a few textures.</summary>
sealed class GlyphAtlas(Gpu gpu) : IDisposable
{
    const int PageSize = 1024, MostPages = 4;

    /// <param name="Part">Of the texture, from 0 to 1; a space has no texture.</param>
    public sealed record PlacedGlyph(Texture? Texture, Area Part, int Width, int Height, int Left, int Top, float Advance);

    readonly GlyphPainter painter = new();
    readonly Dictionary<(int Character, int Size, bool Bold), PlacedGlyph?> glyphs = [];
    readonly List<Texture> pages = [];
    int x, y, rowHeight;

    /// <summary>Starts over when sizes have changed often; within a frame every glyph stays where it is.</summary>
    public void Begin()
    {
        if (pages.Count <= MostPages) return;

        foreach (var page in pages) page.Dispose();
        pages.Clear();
        glyphs.Clear();
    }

    public float Advance(int character, LabelStyle style) => Find(character, style)?.Advance ?? 0;

    /// <summary>Null when no font has the character.</summary>
    public PlacedGlyph? Find(int character, LabelStyle style)
    {
        var key = (character, Size: (int)MathF.Round(style.Size), style.Bold);
        if (!glyphs.TryGetValue(key, out var placed)) glyphs[key] = placed = Add(character, key.Size, style.Bold);
        return placed;
    }

    PlacedGlyph? Add(int character, int size, bool bold)
    {
        if (painter.Paint(character, size, bold) is not { } glyph) return null;
        if (glyph.Width == 0 || Math.Max(glyph.Width, glyph.Height) > PageSize) return new PlacedGlyph(null, default, 0, 0, 0, 0, glyph.Advance);

        if (x + glyph.Width > PageSize) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (pages.Count == 0 || y + glyph.Height > PageSize)
        {
            // uploaded: cleared by drawing, a page would not outlast a sleep with every driver
            pages.Add(new Texture(gpu, "letters", PageSize, PageSize, new byte[PageSize * PageSize * 4]));
            x = y = rowHeight = 0;
        }

        pages[^1].Upload(x, y, glyph.Width, glyph.Height, glyph.Pixels);

        const float Size = PageSize;
        var part = new Area(x / Size, y / Size, glyph.Width / Size, glyph.Height / Size);
        x += glyph.Width;
        rowHeight = Math.Max(rowHeight, glyph.Height);
        return new PlacedGlyph(pages[^1], part, glyph.Width, glyph.Height, glyph.Left, glyph.Top, glyph.Advance);
    }

    public void Dispose()
    {
        painter.Dispose();
        foreach (var page in pages) page.Dispose();
    }
}

using System.Text;

namespace Plumiver.Engine;

public enum Align { Left, Centre }

/// <summary>How overlay text looks. Sizes are in pixels of the window.</summary>
/// <param name="Middle">Centres the text in the height of its area.</param>
public readonly record struct TextStyle(float Size, Colour Colour, bool Bold = false, Align Align = Align.Left, bool Middle = false);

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
    Letters? letters;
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
    Letters Font => letters ??= new Letters(gpu);

    internal void Begin()
    {
        Mesh.Clear();
        letters?.Begin();
        (buttonSeen, buttonDrawn) = (buttonDrawn, false);
        visible = new Area(0, 0, Width, Height);
    }

    public void Fill(Area area, Colour colour) =>
        Quad(white ??= new Texture(gpu, "white", 1, 1, [255, 255, 255, 255]), area, new Area(0, 0, 1, 1), colour);

    /// <summary>Stretches the texture over the area.</summary>
    public void Draw(Texture texture, Area area, float alpha = 1) => Quad(texture, area, new Area(0, 0, 1, 1), Colour.White with { A = alpha });

    /// <summary>Scales the texture to cover the area and crops what sticks out.</summary>
    public void Cover(Texture texture, Area area, float alpha = 1)
    {
        var scale = Math.Max(area.Width / texture.Width, area.Height / texture.Height);
        float width = area.Width / (texture.Width * scale), height = area.Height / (texture.Height * scale);
        Quad(texture, area, new Area((1 - width) / 2, (1 - height) / 2, width, height), Colour.White with { A = alpha });
    }

    /// <summary>Text wrapped to the area's width.</summary>
    public void Text(string text, Area area, TextStyle style)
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
    public float Measure(string text, float width, TextStyle style)
    {
        Wrap(text, width, style);
        return lines.Count * style.Size * LineHeight;
    }

    /// <summary>Text that the wheel moves when it is higher than its area. Returns the new position, to be passed next time.</summary>
    public float ScrollText(string text, Area area, TextStyle style, float scroll)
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

    /// <summary>True in the frame in which the player lets go of it. The tap that brought it up doesn't count.</summary>
    public bool Button(string label, Area area, float size)
    {
        var clicked = false;
        buttonDrawn = true;
        if (!buttonSeen) press = null;
        else
            foreach (var e in input.Events)
            {
                if (e.Kind == InputKind.Press) press = (e.X, e.Y);
                clicked |= e.Kind == InputKind.Release && area.Contains(e.X, e.Y) && press is var (x, y) && area.Contains(x, y);
            }

        var under = area.Contains(input.X, input.Y);
        var light = under ? input.Held ? 0.12f : 0.3f : 0.2f;
        Fill(area, new Colour(1, 1, 1, light));
        Text(label, area, new TextStyle(size, Colour.White, Align: Align.Centre, Middle: true));
        return clicked;
    }

    /// <summary>Finds the lines: at line breaks, and at spaces where the width ends. A word wider than that is cut.</summary>
    void Wrap(string text, float width, TextStyle style)
    {
        lines.Clear();
        int start = 0, space = -1;
        var x = 0f;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            if (letter == '\n')
            {
                lines.Add((start, i));
                (start, space, x) = (i + 1, -1, 0);
                continue;
            }

            if (letter == ' ') space = i;
            x += char.IsLowSurrogate(letter) ? 0 : Font.Advance(CharacterAt(text, i), style);
            if (x <= width || letter == ' ' || i == start) continue;

            var end = space > start ? space : i;
            lines.Add((start, end));
            start = end == space ? end + 1 : end;
            space = -1;
            x = Measure(text.AsSpan(start, i + 1 - start), style);
        }
        lines.Add((start, text.Length));
    }

    float Measure(ReadOnlySpan<char> line, TextStyle style)
    {
        var width = 0f;
        foreach (var rune in line.EnumerateRunes()) width += Font.Advance(rune.Value, style);
        return width;
    }

    static int CharacterAt(string text, int index) => Rune.TryGetRuneAt(text, index, out var rune) ? rune.Value : text[index];

    void DrawLine(ReadOnlySpan<char> line, float x, float baseline, TextStyle style)
    {
        baseline = MathF.Round(baseline);
        foreach (var rune in line.EnumerateRunes())
        {
            if (Font.Find(rune.Value, style) is not { } letter) continue;

            if (letter.Texture != null)
                Quad(letter.Texture, new Area(MathF.Round(x) + letter.Left, baseline - letter.Top, letter.Width, letter.Height),
                    letter.Part, style.Colour);
            x += letter.Advance;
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
        letters?.Dispose();
        white?.Dispose();
        Mesh.Dispose();
    }
}

/// <summary>Painted letters, side by side in a few textures.</summary>
sealed class Letters(Gpu gpu) : IDisposable
{
    const int PageSize = 1024, MostPages = 4;

    /// <param name="Part">Of the texture, from 0 to 1; a space has no texture.</param>
    public sealed record Letter(Texture? Texture, Area Part, int Width, int Height, int Left, int Top, float Advance);

    readonly GlyphPainter painter = new();
    readonly Dictionary<(int Character, int Size, bool Bold), Letter?> letters = [];
    readonly List<Texture> pages = [];
    int x, y, rowHeight;

    /// <summary>Starts over when sizes have changed often; within a frame every letter stays where it is.</summary>
    public void Begin()
    {
        if (pages.Count <= MostPages) return;

        foreach (var page in pages) page.Dispose();
        pages.Clear();
        letters.Clear();
    }

    public float Advance(int character, TextStyle style) => Find(character, style)?.Advance ?? 0;

    /// <summary>Null when no font has the character.</summary>
    public Letter? Find(int character, TextStyle style)
    {
        var key = (character, Size: (int)MathF.Round(style.Size), style.Bold);
        if (!letters.TryGetValue(key, out var letter)) letters[key] = letter = Add(character, key.Size, style.Bold);
        return letter;
    }

    Letter? Add(int character, int size, bool bold)
    {
        if (painter.Paint(character, size, bold) is not { } glyph) return null;
        if (glyph.Width == 0 || Math.Max(glyph.Width, glyph.Height) > PageSize) return new Letter(null, default, 0, 0, 0, 0, glyph.Advance);

        if (x + glyph.Width > PageSize) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (pages.Count == 0 || y + glyph.Height > PageSize)
        {
            pages.Add(new Texture(gpu, "letters", PageSize, PageSize));
            x = y = rowHeight = 0;
        }

        var pixels = new byte[glyph.Coverage.Length * 4];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = glyph.Coverage[i / 4];
        pages[^1].Upload(x, y, glyph.Width, glyph.Height, pixels);

        const float Size = PageSize;
        var part = new Area(x / Size, y / Size, glyph.Width / Size, glyph.Height / Size);
        x += glyph.Width;
        rowHeight = Math.Max(rowHeight, glyph.Height);
        return new Letter(pages[^1], part, glyph.Width, glyph.Height, glyph.Left, glyph.Top, glyph.Advance);
    }

    public void Dispose()
    {
        painter.Dispose();
        foreach (var page in pages) page.Dispose();
    }
}

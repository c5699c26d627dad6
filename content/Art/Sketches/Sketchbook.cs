using SkiaSharp;
namespace Plumiver.Content;

/// <summary>A drawing as text: the colourings that it comes in, and its strokes, the lowest first.</summary>
/// <param name="Size">How large it is on its own; where another puts it, that one tells.</param>
sealed record Sketch(string[][] Colourings, List<string> Strokes, float Size);

/// <summary>Drawings that are written as text, by their names. The README beside this file tells how to write them.</summary>
sealed class Sketchbook
{
    const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;

    readonly Dictionary<string, Sketch> sketches = [];

    public SketchStyle Style { get; }

    public Sketchbook(SketchStyle style, params IEnumerable<string> files)
    {
        Style = style;
        List<string> strokes = [];
        float size = 1;
        foreach (string line in files.SelectMany(file => Source.Text(file).Split('\n').Prepend("* 1")))
        {
            if (line is "" or ['#', ..]) continue;
            if (line is ['*', .. var factor])
            {
                size = SketchShapes.Number(factor);
                continue;
            }
            if (line[0] == ' ')
            {
                strokes.AddRange(line.Split(';', Tidy));
                continue;
            }

            string[] heading = line.Split([':', '|'], Tidy);
            sketches.Add(heading[0], new([.. heading[1..].Select(colours => colours.Split(' '))], strokes = [], size));
        }
    }

    public Sketch this[string name] =>
        sketches.GetValueOrDefault(name) ?? throw new InvalidDataException($"There is no sketch of \"{name}\"");

    /// <param name="colouring">Which of those after its name, from 1.</param>
    public Drawing Draw(string name, int colouring = 1)
    {
        var colourings = this[name].Colourings;
        if (colouring > Math.Max(1, colourings.Length)) throw new InvalidDataException($"\"{name}\" has no colouring {colouring}");

        return new SketchPen(this).Draw(name, colourings.ElementAtOrDefault(colouring - 1) ?? []);
    }

    /// <summary>A sketch in the grid of the icons, round a point.</summary>
    public Drawing Icon(string name, float x, float y, float size)
    {
        // all have one box, with room for hats and ears that reach a little beyond the grid
        const float Grid = SketchStyle.Grid;
        var sketch = new Drawing(SKRect.Inflate(SKRect.Create(Grid, Grid), 4, 4), Draw(name).Paint);
        return sketch.At(-Grid / 2, -Grid / 2).At(x, y, size / Grid);
    }
}

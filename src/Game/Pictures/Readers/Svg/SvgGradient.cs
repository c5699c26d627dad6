/*
 * Parses a gradient element once, then sets it as the fill or line style of a Graphics as often as
 * asked. The constructor throws a script error for a missing element or one without stops, so
 * Apply can count on at least one stop. Apply lays the gradient over the bounds it is given and
 * multiplies the alpha of each stop by its own.
 */
namespace Plumiver.Game;

/// <summary>A gradient. It always spans the bounds of its shape: of its own geometry, only direction and transform count.</summary>
sealed class SvgGradient
{
    readonly record struct Stop(uint Colour, double Alpha, uint Ratio);

    readonly Stop[] stops;
    readonly string type;
    readonly double angle;
    readonly Matrix transform;

    public SvgGradient(SvgElement? element)
    {
        if (element == null) throw Throw.Error("Не найден градиент SVG");

        stops = [.. element.Children.Where(child => child.Name == "stop").Select(ReadStop)];
        if (stops.Length == 0) throw Throw.Error("Пустой градиент SVG");

        type = element.Name == "radialGradient" ? "radial" : "linear";
        // Without any of the four attributes the direction is (1, 0), so the angle is 0; x2="0"
        // y2="1" gives a quarter turn.
        angle = Math.Atan2(element.Number("y2") - element.Number("y1"), element.Number("x2", 1) - element.Number("x1"));
        transform = SvgSyntax.Transform(element["gradientTransform"]);
    }

    /// <summary>About as many characters as it takes to write the stops.</summary>
    public int Length => 20 * stops.Length;

    static Stop ReadStop(SvgElement stop)
    {
        // Both notations end on a scale from 0 to 255: "20%" and "0.2" each give 51.
        double ratio = stop.Number("offset") * (stop["offset"].Contains('%') ? 2.55 : 255);
        return new(SvgSyntax.Colour(Property("stop-color") ?? "black"), SvgSyntax.Opacity(Property("stop-opacity")), SvgSyntax.Byte(ratio));

        // on a stop, an attribute goes over the style
        string? Property(string name) => stop.Attributes.GetValueOrDefault(name) ??
            SvgSyntax.Declarations(stop["style"]).LastOrDefault(declaration => declaration.Name == name).Value;
    }

    public void Apply(Graphics graphics, double alpha, Rectangle bounds, bool stroke)
    {
        var box = new Matrix();
        // A level or upright line has bounds with no height or width, so each side is kept at 1 or
        // more.
        box.createGradientBox(Math.Max(1, bounds.width), Math.Max(1, bounds.height), angle, bounds.x, bounds.y);
        box.concat(transform);

        AsArray colours = Each(stop => stop.Colour), alphas = Each(stop => stop.Alpha * alpha), ratios = Each(stop => stop.Ratio);
        if (stroke) graphics.lineGradientStyle(type, colours, alphas, ratios, box);
        else graphics.beginGradientFill(type, colours, alphas, ratios, box);
    }

    AsArray Each(Func<Stop, Value> part) => new([.. stops.Select(part)]);
}

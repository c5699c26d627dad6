using System.Xml;

namespace Plumiver.Game;

/// <summary>An element of a document. All that is read from it is read once, however often "use" draws it.</summary>
sealed class SvgElement
{
    readonly XmlNode node;
    readonly Dictionary<string, string> attributes = [];

    public SvgElement(XmlNode node)
    {
        this.node = node;
        foreach (XmlAttribute attribute in node.Attributes!)
            if (attribute.Prefix != "xmlns") attributes[attribute.LocalName] = attribute.Value;
        Children = [.. node.ChildNodes.OfType<XmlElement>().Select(child => new SvgElement(child))];
    }

    public string Name => node.LocalName;
    public SvgElement[] Children { get; }

    /// <summary>By their names without a prefix such as "xlink:".</summary>
    public IReadOnlyDictionary<string, string> Attributes => attributes;

    /// <summary>An attribute; empty when there is none.</summary>
    public string this[string name] => attributes.GetValueOrDefault(name, "");

    public double Number(string name, double fallback = 0) => SvgSyntax.Number(this[name], fallback);

    /// <summary>All text within, as it stands.</summary>
    public string Content => node.InnerText;

    /// <summary>What a text element says, with its spans, on one line.</summary>
    public string Words => field ??= string.Join(' ', Spoken(node).Split([' ', '\t', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries));

    static string Spoken(XmlNode node) => node switch
    {
        XmlComment or XmlElement { LocalName: "title" or "desc" or "metadata" } => "",
        XmlCharacterData text => text.Data,

        // a span with a place of its own is a new word at least
        XmlElement span => (span.HasAttribute("y") ? " " : "") + string.Concat(span.ChildNodes.Cast<XmlNode>().Select(Spoken)),
        _ => "",
    };

    public Matrix Transform
    {
        get
        {
            if (field != null) return field;

            field = Name == "use" ? new(tx: Number("x"), ty: Number("y")) : new();
            field.concat(SvgSyntax.Transform(this["transform"]));
            return field;
        }
    }

    /// <summary>The outline of a shape; null for an element that is none.</summary>
    public GraphicsPath? Outline => field ??= Name switch
    {
        "path" => SvgPath.Read(this["d"]),
        "line" => Polyline([Number("x1"), Number("y1"), Number("x2"), Number("y2")], closed: false),
        "polyline" or "polygon" => Polyline(SvgSyntax.NumbersIn(this["points"]), closed: Name == "polygon"),
        "rect" => RoundedBox(
            Number("x"), Number("y"), Number("width"), Number("height"), Number("rx", Number("ry")), Number("ry", Number("rx"))),
        "circle" => Ellipse(Number("r"), Number("r")),
        "ellipse" => Ellipse(Number("rx"), Number("ry")),
        _ => null,
    };

    public Rectangle Bounds => field ??= Outline!.Bounds();

    static GraphicsPath Polyline(List<double> points, bool closed)
    {
        var path = new GraphicsPath();
        if (points.Count < 2) return path;

        path.moveTo(points[0], points[1]);
        for (int i = 2; i + 1 < points.Count; i += 2) path.lineTo(points[i], points[i + 1]);
        if (closed) path.lineTo(points[0], points[1]);
        return path;
    }

    GraphicsPath Ellipse(double rx, double ry) => RoundedBox(Number("cx") - rx, Number("cy") - ry, 2 * rx, 2 * ry, rx, ry);

    static GraphicsPath RoundedBox(double left, double top, double width, double height, double rx, double ry)
    {
        if (!(width > 0 && height > 0)) return new();

        double right = left + width, bottom = top + height;
        if (!(rx > 0 && ry > 0)) return Polyline([left, top, right, top, right, bottom, left, bottom], closed: true);

        (rx, ry) = (Math.Min(rx, width / 2), Math.Min(ry, height / 2));
        var path = new GraphicsPath();
        path.moveTo(left + rx, top);
        Corner((right - rx, top), (right, top + ry));
        Corner((right, bottom - ry), (right - rx, bottom));
        Corner((left + rx, bottom), (left, bottom - ry));
        Corner((left, top + ry), (left + rx, top));
        return path;

        void Corner((double X, double Y) from, (double X, double Y) to)
        {
            path.lineTo(from.X, from.Y);
            new SvgArc(rx, ry).Draw(path, from, to);
        }
    }
}

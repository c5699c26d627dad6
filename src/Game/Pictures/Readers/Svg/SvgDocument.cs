namespace Plumiver.Game;

/// <summary>Builds the display objects of one SVG file, a sprite for each element that is drawn.</summary>
sealed class SvgDocument
{
    /// <summary>Through "use", a few lines can ask for more elements than any memory holds. A letter counts as one too.</summary>
    public const int MostElements = 100_000;

    /// <summary>The same for characters of styles and gradients, which are read again wherever they are drawn.</summary>
    const int MostCharacters = 30_000_000;

    const int Deepest = 48;
    const double DefaultFontSize = 16;

    readonly Dictionary<string, SvgElement> byId = [];
    readonly Dictionary<string, SvgGradient> gradients = [];
    readonly SvgStyleSheet sheet = new();
    int elements;
    long characters;

    public SvgDocument(SvgElement root) => Collect(root);

    public SvgImages Images { get; } = new();

    public static AsThrow TooComplex() => Throw.Error("Слишком сложный SVG");

    void Collect(SvgElement parent)
    {
        foreach (var element in parent.Children)
        {
            if (element["id"] != "") byId[element["id"]] = element;
            if (element.Name == "style") sheet.Add(element.Content);
            Collect(element);
        }
    }

    void Count(int moreElements, int moreCharacters)
    {
        elements += moreElements;
        characters += moreCharacters;
        if (elements > MostElements || characters > MostCharacters) throw TooComplex();
    }

    /// <param name="referred">The element is drawn for a reference to it, and not where it stands.</param>
    public Sprite Build(SvgElement element, SvgStyle inherited, int depth, bool referred = false)
    {
        if (depth > Deepest) throw TooComplex();

        var sprite = new Sprite();
        var style = sheet.StyleOf(element, inherited);
        Count(1, style.Length);
        if (style.Display == "none" || style.Visibility == "hidden") return sprite;
        if (style.Filter != null || style.Mask != null) throw Throw.Error("SVG с фильтром/маской: экспортируйте в PNG");

        switch (element.Name)
        {
            case "defs" or "style" or "metadata" or "title" or "desc" or "namedview":
            case "clipPath" or "symbol" when !referred:
                return sprite;
            case "script" or "foreignObject" or "set":
            case var name when name.StartsWith("animate"):
                throw Throw.Error("Активное содержимое SVG запрещено");
            case "svg" or "g" or "a" or "clipPath" or "symbol":
                foreach (var child in element.Children) sprite.addChild(Build(child, style, depth + 1));
                break;
            case "use":
                var used = element["href"] is ['#', .. var id] ? byId.GetValueOrDefault(id) : null;
                Count(0, element["href"].Length);
                sprite.addChild(Build(used ?? throw Throw.Error("SVG use: только встроенные объекты"), style, depth + 1, referred: true));
                break;
            case "image":
                Images.Add(sprite, element);
                break;
            case "text":
                sprite.addChild(Text(element, style));
                break;
            default:
                if (element.Outline == null) throw Throw.Error($"SVG: элемент {element.Name} не поддерживается");
                DrawShape(sprite.graphics, element, style);
                break;
        }

        if (!style.Clips) sprite.alpha = SvgSyntax.Opacity(style.Opacity);
        if (style.ClipPath != null) sprite = Clipped(sprite, style.ClipPath, depth);
        sprite.SetMatrixFromScript(element.Transform);
        return sprite;
    }

    // the clip path is measured in the element's own coordinates, so the two share a parent that takes the transform
    Sprite Clipped(Sprite content, string reference, int depth)
    {
        var path = byId.GetValueOrDefault(SvgSyntax.Target(reference)) ?? throw Throw.Error("SVG: clipPath не найден");
        var both = new Sprite();
        both.addChild(content);
        content.mask = both.addChild(Build(path, new() { Clips = true }, depth + 1, referred: true));
        return both;
    }

    TextField Text(SvgElement element, SvgStyle style)
    {
        Count(element.Words.Length, element["x"].Length + element["y"].Length);
        double size = SvgSyntax.Number(style.FontSize, DefaultFontSize);
        return new()
        {
            defaultTextFormat = new(style.FontFamily ?? "Arial", size, SvgSyntax.Colour(style.Fill ?? "black"), style.FontWeight == "bold"),
            autoSize = "left",
            text = element.Words,
            x = element.Number("x"),
            y = element.Number("y") - size,
        };
    }

    void DrawShape(Graphics graphics, SvgElement shape, SvgStyle style)
    {
        if (style.Clips)
        {
            graphics.beginFill();
            graphics.DrawCurves(shape.Outline!, nonZero: style.ClipRule != "evenodd");
            return;
        }

        string fill = style.Fill ?? "black", stroke = style.Stroke ?? "none";
        double thickness = SvgSyntax.Number(style.StrokeWidth, 1), alpha = SvgSyntax.Opacity(style.StrokeOpacity);
        if (Shows(stroke) && thickness > 0)
        {
            graphics.lineStyle(thickness, SvgSyntax.IsReference(stroke) ? 0 : SvgSyntax.Colour(stroke), alpha,
                caps: style.LineCap is "round" or "square" ? style.LineCap : "none",
                joints: style.LineJoin is "round" or "bevel" ? style.LineJoin : "miter");
            if (SvgSyntax.IsReference(stroke)) Gradient(stroke).Apply(graphics, alpha, shape.Bounds, stroke: true);
        }
        if (Shows(fill) && shape.Name != "line")
        {
            alpha = SvgSyntax.Opacity(style.FillOpacity);
            if (SvgSyntax.IsReference(fill)) Gradient(fill).Apply(graphics, alpha, shape.Bounds, stroke: false);
            else graphics.beginFill(SvgSyntax.Colour(fill), alpha);
        }
        graphics.DrawCurves(shape.Outline!, nonZero: style.FillRule != "evenodd");
    }

    static bool Shows(string paint) => paint is not ("none" or "transparent");

    SvgGradient Gradient(string reference)
    {
        string id = SvgSyntax.Target(reference);
        if (!gradients.TryGetValue(id, out var gradient)) gradients[id] = gradient = new(byId.GetValueOrDefault(id));
        Count(0, gradient.Length);
        return gradient;
    }
}

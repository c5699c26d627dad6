using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>The properties that decide how an element is drawn, each as its text; null where nothing sets it.</summary>
sealed record SvgStyle
{
    // these three hold for one element; the others pass down to its children
    public string? Display, Opacity, ClipPath;

    public string? Visibility, Filter, Mask, Fill, FillOpacity, FillRule, ClipRule;
    public string? Stroke, StrokeWidth, StrokeOpacity, LineCap, LineJoin, FontFamily, FontSize, FontWeight;

    /// <summary>Within a clip path only the shapes count, not what they are painted with.</summary>
    public bool Clips;

    public SvgStyle Inherited() => this with { Display = null, Opacity = null, ClipPath = null };

    /// <summary>Sets a property; false for a name that means nothing here.</summary>
    public bool Set(string name, string value) => name switch
    {
        "display" => Display = value,
        "opacity" => Opacity = value,
        "clip-path" => ClipPath = value,
        "visibility" => Visibility = value,
        "filter" => Filter = value,
        "mask" => Mask = value,
        "fill" => Fill = value,
        "fill-opacity" => FillOpacity = value,
        "fill-rule" => FillRule = value,
        "clip-rule" => ClipRule = value,
        "stroke" => Stroke = value,
        "stroke-width" => StrokeWidth = value,
        "stroke-opacity" => StrokeOpacity = value,
        "stroke-linecap" => LineCap = value,
        "stroke-linejoin" => LineJoin = value,
        "font-family" => FontFamily = value,
        "font-size" => FontSize = value,
        "font-weight" => FontWeight = value,
        _ => null,
    } != null;

    /// <summary>How much text a shape has to read to be drawn in this style.</summary>
    public int Length => (Opacity?.Length ?? 0) + (ClipPath?.Length ?? 0) + (Fill?.Length ?? 0) + (FillOpacity?.Length ?? 0) +
        (Stroke?.Length ?? 0) + (StrokeWidth?.Length ?? 0) + (StrokeOpacity?.Length ?? 0) + (FontFamily?.Length ?? 0) + (FontSize?.Length ?? 0);
}

/// <summary>The style rules of a document. A selector is one name, "#id" or ".class"; of two rules the later wins.</summary>
sealed class SvgStyleSheet
{
    static readonly Regex Rules = new(@"[^{}]+\{[^{}]*\}", RegexOptions.NonBacktracking);

    /// <summary>By selector and property, the last value and the number of its rule.</summary>
    readonly Dictionary<string, Dictionary<string, (int Rule, string Value)>> selectors = [];
    readonly Dictionary<SvgElement, Dictionary<string, string>> resolved = [];
    readonly SvgStyle probe = new();
    int ruleCount;

    public void Add(string sheet)
    {
        foreach (Match rule in Rules.Matches(sheet))
        {
            string[] parts = rule.Value.Split('{', '}');
            var declared = Known(SvgSyntax.Declarations(parts[1]));
            ruleCount++;
            foreach (string selector in parts[0].Split(',', StringSplitOptions.TrimEntries))
            {
                selectors.TryAdd(selector, []);
                foreach (var (name, value) in declared) selectors[selector][name] = (ruleCount, value);
            }
        }
    }

    /// <summary>The last value of each property that a style has.</summary>
    Dictionary<string, string> Known(IEnumerable<(string Name, string Value)> declarations)
    {
        Dictionary<string, string> known = [];
        foreach (var (name, value) in declarations)
            if (probe.Set(name, value)) known[name] = value;
        return known;
    }

    /// <summary>Rules go over what is inherited, attributes over rules, and the style attribute over all.</summary>
    public SvgStyle StyleOf(SvgElement element, SvgStyle parent)
    {
        if (!resolved.TryGetValue(element, out var own))
            resolved[element] = own = Known(RulesFor(element)
                .Concat(element.Attributes.Select(attribute => (attribute.Key, attribute.Value)))
                .Concat(SvgSyntax.Declarations(element["style"])));

        var style = parent.Inherited();
        foreach (var (name, value) in own) style.Set(name, value);
        return style;
    }

    IEnumerable<(string, string)> RulesFor(SvgElement element) => selectors.Count == 0 ? [] :
        from selector in element["class"].Split(' ').Select(name => "." + name).Append(element.Name).Append("#" + element["id"]).Distinct()
        from declaration in selectors.GetValueOrDefault(selector) ?? []
        orderby declaration.Value.Rule
        select (declaration.Key, declaration.Value.Value);
}

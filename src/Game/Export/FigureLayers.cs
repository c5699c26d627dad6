namespace Plumiver.Game;

/// <summary>Decides which objects of a figure become layers, in which order, and under which names.</summary>
/// <param name="masks">Objects that only cut others out, and show nothing themselves.</param>
sealed class FigureLayers(Dictionary masks)
{
    const int Deepest = 12;
    const string OwnPicture = "gchPNG_";

    /// <summary>What clips are called in a painting program, and whether one is a layer as a whole or only holds others.</summary>
    internal static readonly IReadOnlyDictionary<string, (string Label, bool Whole)> Known = new Dictionary<string, (string, bool)>
    {
        ["fronthair"] = ("Front Hair", true), ["rearhair"] = ("Rear Hair", true), ["ponytail"] = ("Ponytail", true),
        ["ahoge"] = ("Hair Tip", true), ["hat"] = ("Hat", true), ["other"] = ("Other", true), ["scarf"] = ("Scarf", true),
        ["cape"] = ("Cape", true), ["wings"] = ("Wings", true), ["tail"] = ("Tail", true), ["eyes"] = ("Eyes", true),
        ["eyebrows"] = ("Eyebrows", true), ["mouth"] = ("Mouth", true), ["glasses"] = ("Glasses", true),
        ["accessory"] = ("Face Accessory", true), ["weapon"] = ("Front Weapon", true), ["backweapon"] = ("Back Weapon", true),
        ["shield"] = ("Shield", true), ["skinc"] = ("Skin", true), ["shirt"] = ("Shirt", true), ["sleeves"] = ("Sleeves", true),
        ["glove"] = ("Glove", true), ["pants"] = ("Pants", true), ["shoe"] = ("Shoe", true), ["belt"] = ("Belt", true),

        ["backhair"] = ("Back Hair", false), ["head"] = ("Head", false), ["body"] = ("Body", false),
        ["handx"] = ("Front Hand", false), ["backhand"] = ("Back Hand", false),
        ["shoulder"] = ("Front Arm", false), ["backshoulder"] = ("Back Arm", false),
        ["thigh"] = ("Front Leg", false), ["backthigh"] = ("Back Leg", false),
        ["foot"] = ("Front Foot", false), ["backfoot"] = ("Back Foot", false),
    };

    public readonly record struct Part(DisplayObject Node, string Name);

    /// <summary>"head/head/eyes" is "Head / Eyes".</summary>
    public static string Label(string path)
    {
        string[] labels = [.. path.Split('/').Select(name => Known.TryGetValue(name, out var known) ? known.Label : name)];
        return string.Join(" / ", labels.Where((label, i) => i == 0 || label != labels[i - 1]));
    }

    public static List<DisplayObject> ChildrenOf(DisplayObject node) =>
        node is DisplayObjectContainer container ? [.. Enumerable.Range(0, container.numChildren).Select(i => container.getChildAt(i))] : [];

    public static bool IsShadow(DisplayObject node) => node.name.Contains("shadow", StringComparison.OrdinalIgnoreCase);

    public void FindMasks(DisplayObject node)
    {
        if (node.mask is { } mask) masks[mask] = true;
        ChildrenOf(node).ForEach(FindMasks);
    }

    bool Shows(DisplayObject node) => node is { visible: true, alpha: > 0 } && !masks.Has(node);

    /// <summary>The layers within an object, the lowest first.</summary>
    public IEnumerable<Part> In(DisplayObject node, string path = "", int depth = 0)
    {
        if (!Shows(node) || depth > Deepest) return [];

        // a shadow is no layer, but without the stool that stands in it the figure would sit on air
        if (IsShadow(node))
            return ChildrenOf(node).Where(child => child.name == FigureDetails.Stool).Select(stool => new Part(stool, "Stool"));

        if (node.name.StartsWith(OwnPicture, StringComparison.Ordinal)) return [new(node, "Imported PNG / " + node.name)];
        if (node.name == BrowPainter.SplitName) return [new(node, "Eyebrows")];

        // the figure's own "belt" holds the belt itself and the hem of the shirt
        bool whole = Known.GetValueOrDefault(node.name).Whole && (node.name, depth) != ("belt", 1);
        var children = ChildrenOf(node);
        if (whole || children.Count == 0) return [new(node, Label(path))];
        if (children.Exists(child => child.name is "c1" or "c2")) return Limb(node, children, Label(path));

        return children.SelectMany(child => In(child, path == "" ? child.name : $"{path}/{child.name}", depth + 1));
    }

    /// <summary>A clip with colour layers of its own is one piece of art, unless a shirt or skin lies under them.</summary>
    IEnumerable<Part> Limb(DisplayObject limb, List<DisplayObject> children, string label)
    {
        if (Find("shirt") is { } shirt) return Split(shirt, label + " / Shirt bottom", label);
        if (Find("skinc") is { } skin) return Split(skin, label + " / Skin", label + " / Pants");
        return [new(limb, label)];

        DisplayObject? Find(string name) => children.Find(child => child.name == name && child.visible);

        IEnumerable<Part> Split(DisplayObject lowest, string its, string others) =>
            children.Where(child => child != lowest && Shows(child)).Select(child => new Part(child, others)).Prepend(new(lowest, its));
    }

    /// <summary>The box around what can be seen of an object, in the figure's coordinates.</summary>
    public Rectangle Bounds(DisplayObject node, DisplayObject figure)
    {
        if (!Shows(node)) return new();

        var children = ChildrenOf(node);
        var bounds = children.Count == 0 ? node.getBounds(figure) : Union(children.Select(child => Bounds(child, figure)));
        return node.mask is { } mask ? bounds.intersection(mask.getBounds(figure)) : bounds;
    }

    public static Rectangle Union(IEnumerable<Rectangle> boxes) =>
        boxes.Where(box => !box.isEmpty()).DefaultIfEmpty(new()).Aggregate((all, box) => all.union(box));
}

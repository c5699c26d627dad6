/*
 * Parses XML text into a System.Xml tree and lets scripts query it. One wrapper stands for a
 * single node and the other for a list of them; a query makes new wrappers around the same nodes,
 * so no part of the tree is copied. Scripts arrive by name through GetMember and CallMember, which
 * lead to the same typed methods that C# code can call. A query on a list runs on each item and
 * joins the results in order.
 */
using System.Xml;

namespace Plumiver.Player;

/// <summary>One node of a document, to be read: <c>xml["item"]</c> lists the elements of that name.</summary>
public sealed class XML : AsObject
{
    public readonly XmlNode Node;

    public XML(XmlNode node) => Node = node;

    /// <param name="source">The text of a document, or another node to share.</param>
    public XML(Value source) => Node = source.Is(out XML? other) ? other.Node : Parse(source.ToString());

    /// <summary>
    /// Reads the text twice, each time through a new StringReader because the first pass uses its
    /// own up. The first pass builds nothing and only measures depth, so text that is nested too
    /// deeply is refused before a tree exists. The root has depth 0, and its children, texts
    /// included, have depth 1.
    /// </summary>
    static XmlElement Parse(string text)
    {
        // entities and files from outside are never fetched
        var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };
        // The depth error is thrown inside this block too, so scripts get the same TypeError for
        // it as for malformed or empty text.
        try
        {
            using (var reader = XmlReader.Create(new StringReader(text), settings))
                while (reader.Read())
                    if (reader.Depth > Limits.Nesting) throw new XmlException("Elements are nested too deeply.");

            var document = new XmlDocument { XmlResolver = null };
            // Whitespace between elements is dropped on loading, so children() doesn't list it as
            // text.
            using (var reader = XmlReader.Create(new StringReader(text), settings)) document.Load(reader);
            return document.DocumentElement!;
        }
        catch (XmlException e)
        {
            throw Throw.TypeError("Error #1090: XML parser failure: " + e.Message);
        }
    }

    public string localName() => Node.LocalName;
    public string name() => Node.Name;
    public string nodeKind() => Node switch { XmlAttribute => "attribute", XmlText => "text", _ => "element" };

    public XMLList attributes() => Attr("*");
    /// <summary>
    /// A text node has null for Attributes, which gives an empty list.
    /// </summary>
    public XMLList Attr(string name) => new(Node.Attributes?.Cast<XmlNode>().Where(a => Named(a, name)) ?? []);
    public XMLList children() => new(Node.ChildNodes.Cast<XmlNode>().Where(n => n is XmlElement or XmlText));
    /// <summary>
    /// Undefined and null both have a null Text, so either one asks for all names.
    /// </summary>
    public XMLList elements(Value name = default) => new(Elements(Node, name.Text ?? "*"));
    public XMLList descendants(Value name = default) => new(Below(Node).Where(e => Named(e, name.Text ?? "*")));

    static IEnumerable<XmlNode> Elements(XmlNode node, string name) =>
        node.ChildNodes.OfType<XmlElement>().Where(e => Named(e, name));

    /// <summary>
    /// Each element comes before what is inside it, and the starting node is left out: below a in
    /// &lt;a&gt;&lt;b&gt;&lt;c/&gt;&lt;/b&gt;&lt;d/&gt;&lt;/a&gt; come b, c, d. The recursion goes
    /// as deep as the tree.
    /// </summary>
    static IEnumerable<XmlNode> Below(XmlNode node) => Elements(node, "*").SelectMany(e => Below(e).Prepend(e));
    /// <summary>
    /// Prefixes don't count: "item" also matches x:item.
    /// </summary>
    static bool Named(XmlNode node, string name) => name == "*" || node.LocalName == name;

    /// <summary>The text of what begins with text, the markup of what begins with an element.</summary>
    public override string toString() => Node switch
    {
        XmlAttribute or XmlText => Node.Value!,
        { FirstChild: null } => "",
        { FirstChild: XmlText } => Node.InnerText,
        _ => Node.OuterXml,
    };

    // every name is an element's, so members are lists even where there are none
    public override Value GetMember(string name) => elements(name);

    public override Value CallMember(string name, Value[] args)
    {
        switch (name)
        {
            // The parameter hides the method of the same name, hence "this".
            case "name": return this.name();
            case "localName": return localName();
            case "nodeKind": return nodeKind();
            case "toString": return toString();
            case "attributes": return attributes();
            case "children": return children();
            case "elements": return elements(args.At(0));
            case "descendants": return descendants(args.At(0));
        }
        Rt.Missing("XML." + name);
        return default;
    }
}

/// <summary>Nodes of a document in order; a list of one answers for its node.</summary>
public sealed class XMLList : AsObject
{
    public readonly List<XML> Items = [];

    public XMLList() { }
    /// <summary>
    /// The spread runs the query at once, so the list stays fixed afterwards.
    /// </summary>
    public XMLList(IEnumerable<XmlNode> nodes) => Items = [.. nodes.Select(n => new XML(n))];
    XMLList(IEnumerable<XML> items) => Items = [.. items];

    public int length() => Items.Count;
    public XMLList attributes() => new(Items.SelectMany(i => i.attributes().Items));
    public XMLList Attr(string name) => new(Items.SelectMany(i => i.Attr(name).Items));
    public XMLList children() => new(Items.SelectMany(i => i.children().Items));
    public XMLList elements(Value name = default) => new(Items.SelectMany(i => i.elements(name).Items));

    public override string toString() => string.Concat(Items);

    public override Value GetMember(string name)
    {
        // A whole number is a position, anything else an element name looked up in all items. A
        // position outside the list, such as "5" of two items or "-1", gives undefined.
        if (!int.TryParse(name, out int i)) return elements(name);
        return (uint)i < (uint)Items.Count ? Items[i] : default(Value);
    }

    /// <summary>
    /// Keys are positions as texts, the form that GetMember parses.
    /// </summary>
    public override List<Value> LoopKeys() => [.. Enumerable.Range(0, Items.Count).Select(i => Numbers.Text(i))];
    public override List<Value> LoopValues() => [.. Items];

    public override Value CallMember(string name, Value[] args)
    {
        switch (name)
        {
            case "length": return length();
            case "attributes": return attributes();
            case "children": return children();
            case "elements": return elements(args.At(0));
            case "toString": return toString();
        }
        // Only names not handled above reach the single item, so "length" is still the list's own.
        // With no item or several, "name" ends in undefined.
        if (Items.Count == 1) return Items[0].CallMember(name, args);
        Rt.Missing("XMLList." + name);
        return default;
    }
}

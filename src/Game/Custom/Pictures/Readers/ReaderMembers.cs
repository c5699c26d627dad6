/*
 * Adapts script calls to the PSD, Base64 and SVG readers: it unwraps the script values, runs the
 * reader and hands back script objects. No state is kept between calls. Pictures inside an SVG
 * take two stages, noted first and decoded once all of them have been measured.
 */
namespace Plumiver.Game;

/// <summary>The readers of picture files as scripts reach them, by name and with their own values.</summary>
sealed class ReaderMembers
{
    public BitmapData gpzPSD(ByteArray file) => PsdReader.Read(file.Content);
    public ByteArray gpzBase64(string? text) => new(Base64Text.Decode(text));

    /// <summary>
    /// Both callbacks must be functions, and one is called before this returns. A script error
    /// thrown in the try block reaches fail as its message alone; exceptions of other types pass
    /// through to the caller.
    /// </summary>
    public void gpzSVG(ByteArray file, Value complete, Value fail)
    {
        try
        {
            complete.As<AsFunc>()!.Invoke(SvgReader.Read(file.Content));
        }
        catch (AsThrow refusal)
        {
            fail.As<AsFunc>()!.Invoke(refusal.Value["message"]);
        }
    }

    public double gpzSVGNumber(string? text, double fallback = 0) => SvgSyntax.Number(text, fallback);
    public uint gpzSVGColor(string? text) => SvgSyntax.Colour(text ?? "");
    public Matrix gpzSVGMatrix(string? text) => SvgSyntax.Transform(text ?? "");
    public GraphicsPath gpzSVGPath(string? text) => SvgPath.Read(text ?? "");

    public void gpzSVGDeclarations(Value style, string? text)
    {
        foreach (var (name, value) in SvgSyntax.Declarations(text ?? "")) Rt.Set(style, name, value);
    }

    public void gpzSVGArc(
        GraphicsPath path, double x1, double y1, double rx, double ry, double angle, bool large, bool sweep, double x2, double y2) =>
        new SvgArc(rx, ry, angle, large, sweep).Draw(path, (x1, y1), (x2, y2));

    public Sprite gpzSVGNode(XML element, Value inherited, Value doc, int depth = 0)
    {
        var style = new SvgStyle();
        foreach (string name in inherited.Object?.MemberKeys() ?? []) style.Set(name, inherited[name].ToString());

        var document = new SvgDocument(new(element.Node.OwnerDocument!.DocumentElement!));
        var sprite = document.Build(new(element.Node), style, depth, referred: true);
        // Images are only noted until Decode puts bitmaps into their sprites; without this call
        // those sprites would stay empty.
        document.Images.Decode();
        return sprite;
    }

    /// <param name="doc">Its "defs" hold the gradients by their ids.</param>
    public void gpzSVGPaint(Graphics graphics, string paint, double alpha, Rectangle bounds, Value doc, bool stroke = false)
    {
        // A reference whose id is not in defs leaves gradient null, and SvgGradient is still
        // applied, with null. A plain colour only begins a fill, so with stroke set it draws
        // nothing here.
        var gradient = SvgSyntax.IsReference(paint) ? doc["defs"][SvgSyntax.Target(paint)].As<XML>() : null;
        if (SvgSyntax.IsReference(paint)) new SvgGradient(gradient == null ? null : new(gradient.Node)).Apply(graphics, alpha, bounds, stroke);
        else if (!stroke) graphics.beginFill(SvgSyntax.Colour(paint), alpha);
    }

    public void gpzSVGImage(Sprite holder, XML element, Value doc)
    {
        var images = new SvgImages();
        images.Add(holder, new(element.Node));
        images.Decode();
    }
}

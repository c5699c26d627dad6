/*
 * Turns paths and values written as text into reads, assignments and calls on the running game's
 * objects, and writes what it finds to the log or to files. ResolveDiagnostic is the way in for
 * Assign, Invoke, Write, Draw and WriteTree, and for "@" values inside DiagnosticValue. Invoke
 * alone stores an answer, so a path that begins with "result" needs a call before it. Describe
 * goes through Member instead, which treats "stage" and "result" as ordinary member names of the
 * main timeline.
 */
using System.Globalization;
using System.Text;

namespace Plumiver.Host;

/// <summary>
/// Reads, changes, draws and describes objects of the running game. A path names members from the main timeline on:
/// "custombox.hairbt". "stage" is the stage, "result" what the last call answered.
/// </summary>
sealed class Diagnostics
{
    const int LongestResult = 240, LargestImage = 2048;

    /// <summary>
    /// The default Value until the first Invoke. A call that throws leaves the earlier answer in
    /// place.
    /// </summary>
    Value result;

    public Value ResolveDiagnostic(string path)
    {
        // Only the bare word means the stage: "stage.x" looks for a member "stage" on the main
        // timeline.
        if (path == "stage") return Stage.Current;
        if (path == "result") return result;

        Value value = Stage.Root;
        // The right side is evaluated before either variable changes, so "result.a.b" starts at
        // the last answer and goes on with "a.b".
        if (path.StartsWith("result.", StringComparison.Ordinal)) (value, path) = (result, path["result.".Length..]);
        // Empty parts are dropped, so an empty path answers the main timeline itself and "a..b"
        // reads as "a.b".
        foreach (string name in path.Split('.', StringSplitOptions.RemoveEmptyEntries)) value = Rt.Get(value, name);
        return value;
    }

    /// <summary>As <see cref="ResolveDiagnostic"/>, but every part of the path is a member's name, an empty one too.</summary>
    public static Value Member(string path) => path.Split('.').Aggregate((Value)Stage.Root, Rt.Get);

    /// <summary>A value as commands write it: "@" and a path, "bytes:" and a file, "json:" and a text, a word or a number.</summary>
    public Value DiagnosticValue(string text)
    {
        // The prefixes are tried before the words and numbers. "@" alone has an empty path and so
        // gives the main timeline.
        if (text.StartsWith('@')) return ResolveDiagnostic(text[1..]);
        if (text.StartsWith("bytes:", StringComparison.Ordinal)) return new ByteArray(File.ReadAllBytes(text["bytes:".Length..]));
        if (text.StartsWith("json:", StringComparison.Ordinal)) return JSON.parse(text["json:".Length..]);
        return text switch
        {
            "true" => true,
            "false" => false,
            "null" => Value.Null,
            _ => NumberOrText(text),
        };
    }

    /// <summary>"1,2" is a text: numbers have no separators.</summary>
    public static Value NumberOrText(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number : text;

    public void Assign(string path, string value)
    {
        // Splits at the last point: "custombox.hairbt" sets hairbt on what "custombox" resolves
        // to. Without a point the index is -1, so the whole path is the name and the main timeline
        // is the target.
        int point = path.LastIndexOf('.');
        Rt.Set(point < 0 ? Stage.Root : ResolveDiagnostic(path[..point]), path[(point + 1)..], DiagnosticValue(value));
    }

    public void Invoke(string path, string method, string[] arguments)
    {
        result = Rt.Call(ResolveDiagnostic(path), method, [.. arguments.Select(DiagnosticValue)]);
        string text = result.Object is ByteArray bytes ? $"ByteArray({bytes.length})" : result.ToString();
        // Only the logged text is cut, to 240 characters and the ellipsis; the stored answer stays
        // whole for later paths.
        if (text.Length > LongestResult) text = text[..LongestResult] + "…";
        Platform.Log($"[invoke] {path}.{method} = {text}");
    }

    /// <summary>One object in a line.</summary>
    public static string Describe(string path)
    {
        var value = Member(path);
        var text = new StringBuilder($"{path} = {value}");
        // The tests from here on don't exclude each other: a value gets the details of every kind
        // it matches, and one that matches none ends after its plain text.
        if (value.Object is DisplayObject o)
            text.Append(CultureInfo.InvariantCulture, $" visible={o.visible} alpha={o.alpha:F2} x={o.x:F1} y={o.y:F1} " +
                $"bounds={o.getBounds(o)} parent={o.Parent?.name ?? "none"}");
        if (value.Object is DisplayObjectContainer container) text.Append($" kids={container.numChildren}");
        if (value.Object is MovieClip clip) text.Append($" frame={clip.currentFrame}/{clip.totalFrames}");
        if (value.Object is TextField field)
        {
            var format = field.getTextFormat();
            text.Append(CultureInfo.InvariantCulture, $" text='{field.text}' font={format.font} size={format.size} color={format.color} " +
                $"width={field.width:F1} height={field.height:F1} glyphs={field.textWidth:F1}");
        }
        return text.ToString();
    }

    public void Write(string path, string file)
    {
        var value = ResolveDiagnostic(path);
        // The value's kind decides the format, not the file's extension: raw bytes, a PNG, or JSON
        // for everything else. An existing file is replaced.
        if (value.Object is ByteArray bytes) File.WriteAllBytes(file, bytes.ToBytes());
        else if (value.Object is BitmapData bitmap) File.WriteAllBytes(file, PNGEncoder.Encode(bitmap.Px, bitmap.W, bitmap.H));
        else File.WriteAllText(file, JSON.stringify(value));
    }

    /// <summary>Draws one object alone into a PNG file.</summary>
    public void Draw(string path, string file, double scale)
    {
        var source = ResolveDiagnostic(path).As<DisplayObject>() ?? throw new ArgumentException($"{path} is no display object");
        var bounds = source.getBounds(source);
        var bitmap = new BitmapData(Side(bounds.width), Side(bounds.height), true, 0);
        try
        {
            // The shift brings the top left corner of the bounds to pixel 0,0: with x = -10 and
            // scale 2, the corner lands at -20 and is moved by +20. Without it, whatever lies at
            // negative coordinates would miss the bitmap.
            bitmap.draw(source, new Matrix(scale, 0, 0, scale, -bounds.x * scale, -bounds.y * scale), smoothing: true);
            File.WriteAllBytes(file, PNGEncoder.Encode(bitmap.Px, bitmap.W, bitmap.H));
        }
        finally
        {
            bitmap.dispose();
        }

        // Rounds up so that a part of a pixel is kept: 30.2 units at scale 2 give 61 pixels. An
        // empty object still gets one pixel. Above 2048 the side is limited but the scale is not,
        // so the rest falls outside the picture.
        int Side(double units) => (int)Math.Clamp(Math.Ceiling(units * scale), 1, LargestImage);
    }

    public void WriteTree(string path, string file, int depth)
    {
        var text = new StringBuilder();
        // Anything but a display object leaves an empty file.
        if (ResolveDiagnostic(path).Object is DisplayObject top) DescribeDiagnostic(top, text, 0, depth);
        File.WriteAllText(file, text.ToString());
    }

    static void DescribeDiagnostic(DisplayObject node, StringBuilder text, int depth, int deepest)
    {
        // The node asked for is at depth 0, so a limit of 5 writes up to six levels, each indented
        // by two more spaces.
        if (depth > deepest) return;
        text.Append(' ', depth * 2)
            .Append(CultureInfo.InvariantCulture, $"{node.name} {node.TypeName} visible={node.visible} alpha={node.alpha} " +
                $"matrix={node.transform.matrix} bounds={node.getBounds(node)} clip={node.clipShape?.name}\n");
        if (node is not DisplayObjectContainer container) return;
        for (int i = 0; i < container.numChildren; i++) DescribeDiagnostic(container.getChildAt(i), text, depth + 1, deepest);
    }
}

using System.Globalization;
using System.Text;

namespace Plumiver.Player;

/// <summary>What the automation harness reads: slow sections of steps, objects under a point, texts on the screen.</summary>
partial class Stage
{
    /// <summary>Whether slow sections of steps are noted.</summary>
    public static bool Profiling { get => State.Profiling; set => State.Profiling = value; }

    /// <summary>Closes a timed section that began at a time of the platform's clock.</summary>
    public static void Note(string label, double startMs, int startCollections) =>
        State.Profile.Append(StepWatch.Describe(label, startMs, startCollections));

    /// <summary>The notes since the last call.</summary>
    public static string TakeProfile()
    {
        string notes = State.Profile.ToString();
        State.Profile.Clear();
        return notes;
    }

    /// <summary>One line for each object whose bounds hold the point, indented by its depth in the tree.</summary>
    public string DescribeAt(double x, double y)
    {
        var text = new StringBuilder();
        if (Root != null) DescribeAt(Root, x, y, 0, text);
        return text.ToString();
    }

    void DescribeAt(DisplayObject o, double x, double y, int depth, StringBuilder text)
    {
        var bounds = o.getBounds(this);
        if (x < bounds.x || y < bounds.y || x > bounds.right || y > bounds.bottom) return;

        text.Append(' ', depth).Append(o.TypeName).Append(' ').Append(o.name);
        if (!o.visible) text.Append(" hidden");
        if (o.alpha < 1) text.Append(CultureInfo.InvariantCulture, $" alpha={o.alpha:0.00}");
        if (o is MovieClip clip) text.Append($" frame={clip.currentFrame}/{clip.totalFrames}");
        if (o is Shape shape) text.Append($" art={shape.ArtId} hit={shape.ArtId != 0 && shape.hitTestPoint(x, y, shapeFlag: true)}");
        text.Append('\n');

        if (o is not DisplayObjectContainer container) return;
        foreach (var child in container.Kids) DescribeAt(child, x, y, depth + 1, text);
    }

    /// <summary>One line for each text field that can be seen, with its font and measures.</summary>
    public string DescribeText()
    {
        var text = new StringBuilder();
        if (Root != null) DescribeText(Root, text);
        return text.ToString();
    }

    void DescribeText(DisplayObject o, StringBuilder text)
    {
        if (!o.visible) return;
        if (o is DisplayObjectContainer container)
            foreach (var child in container.Kids) DescribeText(child, text);
        if (o is not TextField field) return;

        const int Shown = 40;
        string content = field.text.Replace('\r', '/');
        var format = field.defaultTextFormat;
        var at = field.getBounds(Root);
        text.Append(content.Length > Shown ? content[..Shown] : content)
            .Append($"|{format.font}|{format.size}|lines={field.numLines}|bottom={field.bottomScrollV}")
            .Append(CultureInfo.InvariantCulture, $"|tw={field.textWidth:0.0}|th={field.textHeight:0.0}")
            .Append(CultureInfo.InvariantCulture, $"|w={field.width:0.0}|h={field.height:0.0}|at={at.x:0.0},{at.y:0.0}\n");
    }
}

partial class MovieClip
{
    /// <summary>The frame, and how far scripts have moved children from where it places them.</summary>
    public string DescribeParts()
    {
        var text = new StringBuilder($"frame {current}");
        if (Sym == null) return text.ToString();

        foreach (var child in Kids)
        {
            if (child.TimelineDepth < 0 || !child.Scripted) continue;
            text.Append(' ').Append(child.name);
            if (PlacedMatrix(child) is { } m)
                text.Append(CultureInfo.InvariantCulture, $"(off {child.x - m.x:0.0},{child.y - m.y:0.0})");
        }
        return text.ToString();
    }
}

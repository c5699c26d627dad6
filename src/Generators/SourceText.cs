using System;
using System.Text;

namespace Plumiver.Generators;

/// <summary>Lines of a source file, indented by the blocks they stand in.</summary>
sealed class SourceText
{
    readonly StringBuilder text = new();
    int depth;

    public void Line(string line = "")
    {
        if (line.Length > 0) text.Append(' ', depth * 4).Append(line);
        text.Append('\n');
    }

    /// <summary>Opens braces under a line; disposing closes them.</summary>
    public IDisposable Block(string head, string end = "}")
    {
        Line(head);
        Line(end[0] == ']' ? "[" : "{");
        depth++;
        return new End(this, end);
    }

    public override string ToString() => text.ToString();

    sealed class End(SourceText source, string end) : IDisposable
    {
        public void Dispose()
        {
            source.depth--;
            source.Line(end);
        }
    }
}

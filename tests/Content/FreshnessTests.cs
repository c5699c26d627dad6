/*
 * Checks that Freshness.WithoutTraces keeps what a compiled module does and drops what only traces
 * its source. Each case compiles Source and an edited copy in memory and compares the bytes, first
 * raw and then stripped.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;
using Plumiver.Content;

namespace Plumiver.Tests;

public class FreshnessTests
{
    const string Source = """
        static class Facts
        {
            const int Hats = 12;
            static readonly int[] Rows = [1, 2, 3, 4, 5];
            static int Twice(int hats) => 2 * hats;
        }
        """;

    static byte[] Compile(string source)
    {
        // Debug information can only be emitted for a text that has an encoding.
        var file = CSharpSyntaxTree.ParseText(SourceText.From(source, System.Text.Encoding.UTF8), path: "Facts.cs");
        var core = MetadataReference.CreateFromFile(typeof(object).Assembly.Location);
        using MemoryStream module = new(), lines = new();
        // Deterministic output makes equal sources give equal bytes, so a difference comes from
        // the edit alone.
        var result = CSharpCompilation.Create("Facts", [file], [core], new(OutputKind.DynamicallyLinkedLibrary, deterministic: true))
            .Emit(module, lines);
        Assert.True(result.Success, string.Join("\n", result.Diagnostics));
        return module.ToArray();
    }

    [Theory]
    [InlineData("static class", "// a comment\n\nstatic class", true)]
    [InlineData("12", "13", false)]
    [InlineData("4, 5", "5, 5", false)]
    [InlineData("2 * hats", "3 * hats", false)]
    public void Only_what_a_module_does_builds_the_data_anew(string old, string edited, bool same)
    {
        byte[] before = Compile(Source), after = Compile(Source.Replace(old, edited));
        // Even a comment must change the raw bytes, or the case would prove nothing about the
        // stripping.
        Assert.NotEqual(before, after);
        Assert.Equal(same, Freshness.WithoutTraces(before).AsSpan().SequenceEqual(Freshness.WithoutTraces(after)));
    }
}

/*
 * Checks which code Reach finds when it starts from one method, and so which edits change its
 * fingerprint. The sample program is compiled, loaded and fingerprinted before and after an edit;
 * the last test looks at the methods found for the real build of the content.
 */
using System.Reflection;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Plumiver.Content;
using Plumiver.Game;

namespace Plumiver.Tests;

/// <summary>An edit that the content can't show must not cost a build of it, and one that it can must never be missed.</summary>
public class ReachTests
{
    // each numbered value is met in a way of its own
    const string Code = """
        using System;
        interface IShape { int Size(); }
        class Round : IShape { public int Size() => 101; }
        struct Point { public override string ToString() => "102"; }
        class Made { public Made() => Console.WriteLine(103); }
        static class Table { public static readonly int[] Rows = [104, 5, 6]; }
        class Box<T> where T : new() { public T Value = new(); }
        static class Program
        {
            public static object Start()
            {
                IShape shape = new Round();
                Func<int> later = () => 105;
                return (shape.Size(), later(), Table.Rows, new Box<Made>(), default(Point));
            }

            static int Elsewhere() => 201;
        }
        """;

    static UInt128 Fingerprint(string code)
    {
        // The runtime lists its own assemblies in this one string, split like a search path; the
        // sample needs only those of System.
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(path => Path.GetFileName(path).StartsWith("System.")).Select(path => MetadataReference.CreateFromFile(path));
        var compilation = CSharpCompilation.Create(
            "Plumiver.Sample", [CSharpSyntaxTree.ParseText(code)], references, new(OutputKind.DynamicallyLinkedLibrary, optimizationLevel: OptimizationLevel.Release));
        var assembly = new MemoryStream();
        Assert.True(compilation.Emit(assembly).Success);
        // Loading from bytes gives each version an assembly of its own, although they share a
        // name.
        return new Reach(Assembly.Load(assembly.ToArray()).GetType("Program")!.GetMethod("Start")!).Fingerprint;
    }

    /// <summary>
    /// Start meets 101 through an interface, 102 in an override of a boxed struct, 103 in a
    /// constructor called by new T(), 104 in a static field's data and 105 in a lambda. It never
    /// calls Elsewhere, so neither 201 nor a new method beside it may show.
    /// </summary>
    [Theory]
    [InlineData("101", "9", true)]
    [InlineData("102", "9", true)]
    [InlineData("103", "9", true)]
    [InlineData("104", "9", true)]
    [InlineData("105", "9", true)]
    [InlineData("201", "9", false)]
    [InlineData("static int Elsewhere", "static string More() => \"more\"; static int Elsewhere", false)]
    public void A_change_shows_where_the_builder_could_meet_it(string before, string after, bool shows) =>
        Assert.Equal(shows, Fingerprint(Code) != Fingerprint(Code.Replace(before, after)));

    [Fact]
    public void The_content_is_built_from_the_games_tables_and_from_none_of_its_screens()
    {
        var methods = Freshness.CodeOfBuild().Methods;
        // The type initializer fills the static tables, so finding it means that an edit to them
        // is noticed.
        Assert.Contains(typeof(PartCategory).TypeInitializer!, methods);
        // Static methods of a screen may be used by the build; only its instance methods are ruled
        // out.
        Assert.DoesNotContain(methods, method => method.DeclaringType!.IsSubclassOf(typeof(Controller)) && !method.IsStatic);
        Assert.DoesNotContain(methods, method => method.DeclaringType == typeof(Plumiver.Game.MainTimeline));
    }
}

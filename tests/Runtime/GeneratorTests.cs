using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Plumiver.Generators;
using Plumiver.Player;

namespace Plumiver.Tests;

public class GeneratorTests
{
    static readonly CSharpParseOptions Options = new(LanguageVersion.Latest);
    static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(p => Path.GetFileName(p) is "System.Runtime.dll" or "System.Private.CoreLib.dll").Select(p => MetadataReference.CreateFromFile(p)),
        MetadataReference.CreateFromFile(typeof(AsObject).Assembly.Location),
    ];

    static CSharpCompilation Compile(params string[] files) =>
        CSharpCompilation.Create("Sample", files.Select(f => CSharpSyntaxTree.ParseText(f, Options)), References, new(OutputKind.DynamicallyLinkedLibrary));

    static GeneratorDriver Run(Compilation compilation) =>
        CSharpGeneratorDriver.Create([new MemberGenerator().AsSourceGenerator()], parseOptions: Options,
            driverOptions: new(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true)).RunGenerators(compilation);

    const string Door = """
        using Plumiver.Player;
        namespace Sample;

        [Symbol("door_12")]
        public partial class Door : MovieClip
        {
            public int name;
            public MovieClip knob;
            public void frame1() => stop();
            public bool open(double speed = 1.5) => true;
        }
        """;

    [Fact]
    public void A_table_reads_like_the_rest()
    {
        var output = Run(Compile(Door)).GetRunResult().GeneratedTrees.ToDictionary(t => Path.GetFileName(t.FilePath), t => t.ToString());
        Assert.Equal("""
            #nullable enable
            namespace Sample;

            using Plumiver.Player;

            partial class Door
            {
                // scripts and logs know the symbol's name, whatever the class is called here
                public override string TypeName => "door_12";

                public Door() => BindSymbol("door_12", 1);

                static readonly Names memberNames = new("name knob frame1 open", 4);

                public override Value GetMember(string name)
                {
                    int place = memberNames[name];
                    AsObject? thing;
                    switch (place)
                    {
                        case < 0: return base.GetMember(name);
                        case 0: return this.name;
                        case 1: thing = knob; break;
                        default: thing = new AsFunc(this, name); break;
                    }
                    return thing;
                }

                public override bool SetMember(string name, Value value)
                {
                    int place = memberNames[name];
                    switch (place)
                    {
                        case 0: this.name = value.Int; return true;
                        case 1: knob = value.As<MovieClip>()!; return true;
                    }
                    return base.SetMember(name, value);
                }

                public override Value CallMember(string name, Value[] args)
                {
                    int place = memberNames[name];
                    switch (place)
                    {
                        case 2: frame1(); return default;
                        case 3: return open(args.Length > 0 ? args.At(0).Number : 1.5);
                    }
                    return base.CallMember(name, args);
                }
            }

            """, output["Sample.Door.Members.g.cs"]);
        Assert.Contains("""("door_12", typeof(Door), static _ => new Door()),""", output["SymbolClasses.g.cs"]);
    }

    [Theory]
    [InlineData("PLM001", "class Odd : AsObject { }", "Odd")]
    [InlineData("PLM002", "partial class Odd : AsObject { public long big; }", "big")]
    [InlineData("PLM002", "partial class Odd : AsObject { public void call(System.Action done) { } }", "done")]
    [InlineData("PLM003", "partial class Odd : AsObject { public void call() { } public void call(int n) { } }", "call")]
    [InlineData("PLM003", "partial class Odd : AsObject { public int a2; [Names(\"a{1..3}\")] public void A(int n) { } }", "a2")]
    [InlineData("PLM004", "partial class Odd : AsObject { [Names(\"a{1-3}\")] public void A(int n) { } }", "a{1-3}")]
    [InlineData("PLM005", "partial class Odd : AsObject { [Names(\"a{1..3}\")] public void A(double n) { } }", "A")]
    [InlineData("PLM005", "partial class Odd : AsObject { [Names(\"a{1..3}\")] public int A; }", "A")]
    public void A_fault_names_the_member_and_its_line(string id, string declaration, string member)
    {
        var fault = Assert.Single(Run(Compile("using Plumiver.Player; namespace Sample;\n[Script]\n" + declaration)).GetRunResult().Diagnostics);
        Assert.Equal((id, 2), (fault.Id, fault.Location.GetLineSpan().StartLinePosition.Line));
        Assert.Contains(member, fault.GetMessage());
    }

    [Fact]
    public void An_edit_elsewhere_writes_nothing_anew()
    {
        var before = Compile(Door, "class Other { }");
        var driver = Run(before);
        var edited = before
            .ReplaceSyntaxTree(before.SyntaxTrees[0], CSharpSyntaxTree.ParseText("// a new first line\n" + Door.Replace("stop()", "play()"), Options))
            .ReplaceSyntaxTree(before.SyntaxTrees[1], CSharpSyntaxTree.ParseText("class Other { int more; }", Options));

        var steps = driver.RunGenerators(edited).GetRunResult().Results[0].TrackedOutputSteps.SelectMany(s => s.Value).SelectMany(s => s.Outputs);
        Assert.All(steps, s => Assert.Equal(IncrementalStepRunReason.Cached, s.Reason));
        Assert.NotEmpty(steps);
    }
}

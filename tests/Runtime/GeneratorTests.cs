/*
 * Runs MemberGenerator on small sources held in strings and checks the code it writes, the faults
 * it reports and what it does again after an edit. Compile turns sources into a compilation, Run
 * drives the generator over it, and Output also compiles the result and returns it by file name.
 * The two samples, Door and Wardrobe, serve several tests: Door declares ordinary members,
 * Wardrobe a catalog of fields in text form. The expected output is compared letter by letter, so
 * a change to the generator's wording or layout has to be repeated here.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Plumiver.Generators;
using Plumiver.Player;

namespace Plumiver.Tests;

public class GeneratorTests
{
    /// <summary>
    /// Used for the sources and for the driver alike, because Roslyn refuses a compilation whose
    /// syntax trees differ in language version.
    /// </summary>
    static readonly CSharpParseOptions Options = new(LanguageVersion.Preview);
    /// <summary>
    /// The runtime lists the paths of its assemblies in one string. Two of them supply the basic
    /// types, and the assembly of AsObject supplies the player's classes and attributes that the
    /// samples use.
    /// </summary>
    static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(p => Path.GetFileName(p) is "System.Runtime.dll" or "System.Private.CoreLib.dll")
            .Select(p => MetadataReference.CreateFromFile(p)),
        MetadataReference.CreateFromFile(typeof(AsObject).Assembly.Location),
    ];

    /// <summary>
    /// Built as a library, so the samples need no entry point.
    /// </summary>
    static CSharpCompilation Compile(params string[] files) => CSharpCompilation.Create(
        "Sample", files.Select(f => CSharpSyntaxTree.ParseText(f, Options)), References, new(OutputKind.DynamicallyLinkedLibrary));

    /// <summary>
    /// Step tracking has to be switched on here, or the test of edits would find no recorded steps.
    /// A driver is immutable: RunGenerators returns a new one that holds the results and the cache,
    /// and that one must be used for a later run.
    /// </summary>
    static GeneratorDriver Run(Compilation compilation) =>
        CSharpGeneratorDriver.Create([new MemberGenerator().AsSourceGenerator()], parseOptions: Options,
            driverOptions: new(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true)).RunGenerators(compilation);

    /// <summary>
    /// The member name hides an inherited one, hence new. The default of 1.5 is there to show up in
    /// the generated call.
    /// </summary>
    const string Door = """
        using Plumiver.Player;
        namespace Sample;

        [Symbol("door_12")]
        public partial class Door : MovieClip
        {
            public new int name;
            public MovieClip knob;
            public void frame1() => stop();
            public bool open(double speed = 1.5) => true;
        }
        """;

    /// <summary>
    /// The catalog makes 20 slots: slot and hat, three numbered hats, 2 × 5 scenes, buffx and turnx
    /// are 17 plain values, and char with two doors adds three MovieClips. Four quotes enclose the
    /// source because it contains a raw string with three.
    /// </summary>
    const string Wardrobe = """"
        using Plumiver.Player;
        namespace Sample;

        [Script, Members("""
            # what is worn
            Value      slot hat hat{1..3} scene{1..2}x{0..4} {buff,turn}x
            MovieClip  char door{1..2}bt
            """)]
        public partial class Wardrobe : AsObject;
        """";

    /// <summary>What the generator writes for a source, by file; it must compile.</summary>
    static Dictionary<string, string> Output(string source)
    {
        var compilation = Compile(source);
        var written = Run(compilation).GetRunResult().GeneratedTrees;
        // Warnings fail the test as well as errors, so the generated code has to compile cleanly
        // together with its source.
        Assert.DoesNotContain(compilation.AddSyntaxTrees(written).GetDiagnostics(), d => d.Severity >= DiagnosticSeverity.Warning);
        return written.ToDictionary(t => Path.GetFileName(t.FilePath), t => t.ToString());
    }

    [Fact]
    public void A_table_reads_like_the_rest()
    {
        var output = Output(Door);
        // Places follow the order of the names: fields take 0 and 1, methods 2 and 3. Reading a
        // method falls to the default case and gives an AsFunc, setting one goes on to the base
        // class, and calling a field does too. A missing argument of open is filled with the
        // default from its declaration.
        Assert.Equal("""
            #nullable enable
            namespace Sample;

            using Plumiver.Player;

            partial class Door
            {
                // scripts and logs know the symbol's name, whatever the class is called here
                public override string TypeName => "door_12";

                public Door() => BindClass("door_12", 1);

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
        // Door carries a Symbol attribute and so gets an entry that ties the linkage name to its
        // type and to a function that makes one.
        Assert.Equal("""
            #nullable enable
            namespace Sample;

            using Plumiver.Player;

            /// <summary>The classes behind the movie's symbols, by linkage name.</summary>
            static class SymbolClasses
            {
                public static readonly (string Linkage, System.Type Type, System.Func<Value[], AsObject?> Make)[] All =
                [
                    ("door_12", typeof(Door), static _ => new Door()),
                ];
            }

            """, output["SymbolClasses.g.cs"]);
    }

    /// <summary>
    /// Slots are numbered through the catalog: hat{1..3} starts at 2, the scene grid at 5 and buffx
    /// at 15, so the MovieClips fill 17 to 19 and typedSlots ends at 20, which is exclusive. The
    /// grid's five columns start from 0. Names with a word choice get a slot but no accessor, and
    /// char is escaped because it is a C# keyword.
    /// </summary>
    [Fact]
    public void A_catalog_becomes_slots_and_accessors() => Assert.Equal("""
        #nullable enable
        namespace Sample;

        using Plumiver.Player;

        partial class Wardrobe
        {
            static readonly Names memberNames = new("slot hat hat{1..3} scene{1..2}x{0..4} {buff,turn}x char door{1..2}bt", 20);

            const int SlotCount = 20;

            /// <summary>Where the fields stand that hold objects, class by class.</summary>
            static readonly (System.Type Type, int From, int To)[] typedSlots =
            [
                (typeof(MovieClip), 17, 20),
            ];

            static readonly Value[] emptySlots = EmptySlots();
            readonly Value[] slots = (Value[])emptySlots.Clone();

            // fields that hold objects start as null, all others undefined
            static Value[] EmptySlots()
            {
                var slots = new Value[SlotCount];
                foreach (var (_, from, to) in typedSlots) System.Array.Fill(slots, Value.Null, from, to - from);
                return slots;
            }

            /// <summary>Gives every field for objects of that very class one of its own.</summary>
            void FillFields<T>(System.Func<T> make) where T : AsObject
            {
                foreach (var (type, from, to) in typedSlots)
                    if (type == typeof(T))
                        for (int i = from; i < to; i++) slots[i] = make();
            }

            /// <summary>The value as that field may hold it: one for objects takes only its own class.</summary>
            static Value Fit(int place, Value value) => place switch
            {
                >= 17 and < 20 => value.As<MovieClip>(),
                _ => value,
            };

            public ref Value slot => ref slots[0];
            public ref Value hat => ref slots[1];
            public Family hatOf => field ??= new(this, slots, 2, 1, 3, "hat", "");
            public Grid scenex => field ??= new(this, slots, 5, 1, 2, 0, 5, "scene", "x");
            public MovieClip @char { get => slots[17].As<MovieClip>()!; set => slots[17] = value; }
            public Family<MovieClip> doorbt => field ??= new(this, slots, 18, 1, 2, "door", "bt");

            public override Value GetMember(string name)
            {
                int place = memberNames[name];
                if ((uint)place < SlotCount) return slots[place];
                return place < 0 ? base.GetMember(name) : new AsFunc(this, name);
            }

            public override bool SetMember(string name, Value value)
            {
                int place = memberNames[name];
                if ((uint)place < SlotCount)
                {
                    slots[place] = Fit(place, value);
                    return true;
                }
                return base.SetMember(name, value);
            }
        }

        """, Output(Wardrobe)["Sample.Wardrobe.Members.g.cs"]);

    [Fact]
    public void Each_part_of_a_class_may_declare_fields_of_its_own()
    {
        // Both parts of the class end up in one generated file, so the second catalog must add to
        // the first and not replace it.
        string written = Output(Wardrobe + """[Members("Value sock")] partial class Wardrobe;""")["Sample.Wardrobe.Members.g.cs"];
        Assert.Contains("ref Value slot ", written);
        Assert.Contains("ref Value sock ", written);
    }

    /// <summary>
    /// The rows break one rule at a time: a class that isn't partial, a type that can't be
    /// converted, a name that is taken twice, a malformed pattern, a numbered pattern on a member
    /// that can't take the number, and Names on a member that scripts can't reach. A name can also
    /// be taken by a pattern, as a{1..3} includes a2.
    /// </summary>
    [Theory]
    [InlineData("PLM001", "class Odd : AsObject { }", "Odd")]
    [InlineData("PLM002", "partial class Odd : AsObject { public long big; }", "big")]
    [InlineData("PLM002", "partial class Odd : AsObject { public void call(System.Action done) { } }", "done")]
    [InlineData("PLM003", "partial class Odd : AsObject { public void call() { } public void call(int n) { } }", "call")]
    [InlineData("PLM003", "partial class Odd : AsObject { public int a2; [Names(\"a{1..3}\")] public void A(int n) { } }", "a2")]
    [InlineData("PLM004", "partial class Odd : AsObject { [Names(\"a{1-3}\")] public void A(int n) { } }", "a{1-3}")]
    [InlineData("PLM004", "partial class Odd : AsObject { [Names(\"a{3..1}\")] public void A(int n) { } }", "a{3..1}")]
    [InlineData("PLM004", "partial class Odd : AsObject { [Names(\"a{1..n}\")] public void A(int n) { } }", "a{1..n}")]
    [InlineData("PLM005", "partial class Odd : AsObject { [Names(\"a{1..3}\")] public void A(double n) { } }", "A")]
    [InlineData("PLM005", "partial class Odd : AsObject { [Names(\"a{1..3}\")] public int A; }", "A")]
    [InlineData("PLM006", "partial class Odd : AsObject { [Names(\"a\")] public static int A; }", "A")]
    [InlineData("PLM006", "partial class Odd : AsObject { [Names(\"a\")] internal int A; }", "A")]
    [InlineData("PLM006", "partial class Odd : AsObject { [Names(\"a\"), Hidden] public int A; }", "A")]
    [InlineData("PLM006", "partial class Odd : AsObject { interface IOdd { [Names(\"a\")] void A(); } }", "A")]
    public void A_fault_names_the_member_and_its_line(string id, string declaration, string member)
    {
        var fault = Assert.Single(Run(Compile("using Plumiver.Player; namespace Sample;\n[Script]\n" + declaration)).GetRunResult().Diagnostics);
        Assert.Equal((id, 2), (fault.Id, fault.Location.GetLineSpan().StartLinePosition.Line));
        Assert.Contains(member, fault.GetMessage());
    }

    [Theory]
    [InlineData("PLM003", "slot")]
    [InlineData("PLM004", "door{2..1}")]
    public void A_fault_in_a_catalog_points_at_its_word(string id, string word)
    {
        string source = Wardrobe.Replace("char", word);
        var fault = Assert.Single(Run(Compile(source)).GetRunResult().Diagnostics);
        // Replacing char changes nothing before it, so its place in the unchanged text is also
        // where the new word starts. The fault must mark just that word inside the string, not the
        // whole attribute.
        Assert.Equal((id, new(Wardrobe.IndexOf("char"), word.Length)), (fault.Id, fault.Location.SourceSpan));
    }

    [Fact]
    public void An_edit_elsewhere_writes_nothing_anew()
    {
        var driver = Run(Compile(Door, Wardrobe, "class Other { }"));
        // Every source is changed in a way that shouldn't matter to the tables: lines move down, a
        // method body differs, a heading in the catalog is longer and an unrelated class gains a
        // field. If the generator's model held positions or bodies, the outputs would be written
        // again.
        var edited = Compile(
            "// a new first line\n" + Door.Replace("stop()", "play()"),
            Wardrobe.Replace("what is worn", "another heading"),
            "class Other { int more; }");

        var result = driver.RunGenerators(edited, TestContext.Current.CancellationToken).GetRunResult().Results[0];
        var steps = result.TrackedOutputSteps.SelectMany(s => s.Value).SelectMany(s => s.Outputs);
        Assert.All(steps, s => Assert.Equal(IncrementalStepRunReason.Cached, s.Reason));
        // Assert.All passes on an empty sequence, so this makes sure that there were steps to
        // check.
        Assert.NotEmpty(steps);
    }
}

using System.Reflection;
using System.Text.RegularExpressions;
using Plumiver.Player;
namespace Plumiver.Content;

/// <summary>What the game's classes expect of their clips: the children that they declare, and the labels that they go to.</summary>
static partial class GameClasses
{
    public const string Main = "MainTimeline";

    /// <param name="Held">The class that its field takes; null in a row of the library, which takes any clip.</param>
    public sealed record Child(string Name, Type? Held)
    {
        public bool IsText => Held == typeof(TextField);
    }

    public sealed record Expected(IReadOnlyList<Child> Children, IReadOnlyList<string> Labels, int Frames);

    /// <summary>The labels that code sends a class to. Those of library clips stand in their rows.</summary>
    static readonly Dictionary<string, string> labels = new()
    {
        [Main] = "loaddata main home optionspage games gamespage morlosetup studio gotomaker maker playmaker retrymini minigame{1..8} life",
        ["customizations_4864"] = "presets body hairstyle face clothes other weapon profile",
        ["character_11"] = "pose{1..120} pose48loop",
        ["bigfasde_5"] = "start",
    };

    // this program is compiled without the game, and only looks at what its classes declare
    static readonly Assembly game = Assembly.LoadFrom(Path.Combine(AppContext.BaseDirectory, "Plumiver.Game.dll"));

    static readonly Dictionary<string, Type> code = game.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(MovieClip)) && type.IsDefined(typeof(SymbolAttribute), inherit: false))
        .ToDictionary(type => type.GetCustomAttribute<SymbolAttribute>(inherit: false)!.Linkage);

    /// <summary>What a member list may name as the class of a child.</summary>
    static readonly Dictionary<string, Type> held =
        code.Values.Append(typeof(MovieClip)).Append(typeof(TextField)).Distinct().ToDictionary(type => type.Name);

    /// <summary>By class, without the movie's prefix. A class with code counts more than a row of the library.</summary>
    public static readonly IReadOnlyDictionary<string, Expected> All = Find();

    /// <summary>All that is known here, to compare with another version of the game.</summary>
    public static IEnumerable<string> Describe() =>
        from entry in All
        let expected = entry.Value
        let ancestry = string.Join(' ', Ancestry(code.GetValueOrDefault(entry.Key)))
        let children = string.Join(' ', expected.Children.Select(child => $"{child.Name}:{child.Held}"))
        orderby entry.Key
        select $"{entry.Key}, {expected.Frames} frames: {ancestry}; {children}; {string.Join(' ', expected.Labels)}";

    static IEnumerable<Type> Ancestry(Type? type)
    {
        for (; type != null; type = type.BaseType) yield return type;
    }

    /// <summary>The nearest class that all these clips have in common.</summary>
    public static Type ClassOf(IEnumerable<string> clips) => clips.Select(name => code.GetValueOrDefault(name, typeof(MovieClip))).Aggregate((shared, type) =>
    {
        while (!type.IsAssignableTo(shared)) shared = shared.BaseType!;
        return shared;
    });

    static Dictionary<string, Expected> Find()
    {
        var all = new Dictionary<string, Expected>();
        foreach (var row in LibraryClips.All)
            all[row.Name] = new(
                [.. row.Children.Select(c => new Child(c.Name, c.IsText ? typeof(TextField) : null))],
                [.. row.Frames.Select(f => f.Target).OfType<string>().Where(t => !char.IsDigit(t[0])), .. Labels(row.Name)],
                row.Frames.Max(f => f.Frame));

        foreach (var (linkage, type) in code) all[linkage] = new([.. Declared(type).Distinct()], Labels(linkage), Scripted(type));
        return all;
    }

    static List<string> Labels(string name) => Names.Expand(labels.GetValueOrDefault(name, ""));

    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>The children of a class and of those that it builds on: whatever holds a clip or a text under a name for scripts.</summary>
    static IEnumerable<Child> Declared(Type type) => type == typeof(MovieClip) ? [] :
        Fields(type).Concat(Catalog(type)).Concat(Declared(type.BaseType!))
            .Where(child => char.IsLower(child.Name[0]) && !OfFeature.IsMatch(child.Name));

    // an array answers under many names
    static IEnumerable<Child> Fields(Type type)
    {
        foreach (var member in type.GetMembers(Own).Where(member => !member.IsDefined(typeof(HiddenAttribute))))
        {
            var held = member switch
            {
                FieldInfo field => field.FieldType,
                PropertyInfo { CanWrite: true } property => property.PropertyType,
                _ => null,
            };
            held = held?.GetElementType() ?? held;
            if (held == null || !held.IsAssignableTo(typeof(MovieClip)) && held != typeof(TextField)) continue;

            foreach (string name in Names.Expand(member.GetCustomAttribute<NamesAttribute>()?.Pattern ?? member.Name))
                yield return new(name, held);
        }
    }

    // a type and its names on each line
    static IEnumerable<Child> Catalog(Type type) =>
        from list in type.GetCustomAttributes<MembersAttribute>(inherit: false)
        from line in list.Catalog.Split('\n')
        let words = line.Split('#')[0].Trim().Split(' ', 2)
        where words.Length == 2 && held.ContainsKey(words[0])
        from name in Names.Expand(words[1])
        select new Child(name, held[words[0]]);

    /// <summary>Features keep objects of their own under names such as "gchRoot"; no timeline places those.</summary>
    [GeneratedRegex("^(g[a-z0-9]{2}|release)[A-Z]")]
    private static partial Regex OfFeature { get; }

    static int Scripted(Type type) => type.GetMethods(Own)
        .Select(m => m.Name.StartsWith("frame") && int.TryParse(m.Name[5..], out int frame) ? frame : 1).DefaultIfEmpty(1).Max();
}

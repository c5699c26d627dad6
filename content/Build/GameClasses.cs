using System.Reflection;
using System.Text.RegularExpressions;
using Plumiver.Game;
using Plumiver.Player;
namespace Plumiver.Content;

/// <summary>What the game's classes expect of their clips: the children that they declare, and the labels that they go to.</summary>
static partial class GameClasses
{
    public sealed record Child(string Name, bool IsText);
    public sealed record Expected(IReadOnlyList<Child> Children, IReadOnlyList<string> Labels, int Frames);

    /// <summary>By class, without the movie's prefix. A class with code counts more than a row of the library.</summary>
    public static readonly IReadOnlyDictionary<string, Expected> All = Find();

    static Dictionary<string, Expected> Find()
    {
        var all = new Dictionary<string, Expected>();
        foreach (var row in LibraryClips.All)
            all[row.Name] = new(
                [.. row.Children.Select(c => new Child(c.Name, c.IsText))],
                [.. row.Frames.Select(f => f.Target).OfType<string>().Where(t => !char.IsDigit(t[0]))],
                row.Frames.Max(f => f.Frame));

        foreach (var (linkage, type, _) in SymbolClasses.All)
            if (type.IsSubclassOf(typeof(MovieClip)) && type != typeof(Plumiver.Game.MainTimeline))
                all[linkage] = new([.. Declared(type)], [], Scripted(type));
        return all;
    }

    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    // children are public fields and properties that hold a clip or a text; an array answers under many names
    static IEnumerable<Child> Declared(Type type)
    {
        foreach (var member in type.GetMembers(Own))
        {
            if (member.IsDefined(typeof(HiddenAttribute))) continue;
            var held = member switch { FieldInfo field => field.FieldType, PropertyInfo { CanWrite: true } property => property.PropertyType, _ => null };
            held = held?.GetElementType() ?? held;
            if (held == null || !(held.IsAssignableTo(typeof(MovieClip)) || held == typeof(TextField))) continue;

            var names = member.GetCustomAttribute<NamesAttribute>() is { } pattern ? Names.Expand(pattern.Pattern) : [member.Name];
            foreach (string name in names)
                if (char.IsLower(name[0]) && !OfFeature.IsMatch(name)) yield return new(name, held == typeof(TextField));
        }
    }

    /// <summary>Features keep objects of their own under names such as "gchRoot"; no timeline places those.</summary>
    [GeneratedRegex("^(g[a-z0-9]{2}|release)[A-Z]")]
    private static partial Regex OfFeature { get; }

    static int Scripted(Type type) => type.GetMethods(Own)
        .Select(m => m.Name.StartsWith("frame") && int.TryParse(m.Name[5..], out int frame) ? frame : 1).DefaultIfEmpty(1).Max();
}

using System.Reflection;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>The names that a class must answer to scripts, with their types, as saves and other features rely on them.</summary>
sealed class MemberList
{
    public sealed record Member(string Name, bool IsField, string Type, bool Reads, bool Writes, bool Calls);

    public readonly Dictionary<string, Member> Members;

    public MemberList(string resource) => Members = Lines(resource).Select(line => line.Split('\t'))
        .ToDictionary(c => c[0], c => new Member(c[0], c[1] == "field", c[2], c[3] == "y", c[4] == "y", c[5] == "y"));

    /// <summary>The names that a class's own table answers.</summary>
    public static HashSet<string> AnsweredBy(Type type) =>
        [.. ((Names)type.GetField("memberNames", BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(null)!).All];

    public static string[] Lines(string resource)
    {
        using var reader = new StreamReader(typeof(MemberList).Assembly.GetManifestResourceStream(resource)!);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }
}

using System.Reflection;

namespace Plumiver.Bench;

/// <summary>
/// Measures what has to be fast: <c>dotnet run -c Release --project bench -- [names]</c>.
/// Every class here whose name ends in "Bench" has a static Run.
/// </summary>
static class Program
{
    static int Main(string[] names)
    {
        var all = Assembly.GetExecutingAssembly().GetTypes().Where(type => type.Name.EndsWith("Bench") && type.IsClass);
        foreach (var type in all.OrderBy(type => type.Name))
        {
            string name = type.Name[..^"Bench".Length];
            if (names.Length > 0 && !names.Contains(name, StringComparer.OrdinalIgnoreCase)) continue;

            Console.WriteLine($"\n{name}");
            type.GetMethod("Run", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)!.Invoke(null, null);
        }
        return 0;
    }
}

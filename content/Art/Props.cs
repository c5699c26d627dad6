using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The things that stand in the studio's scenes, by their numbers: pets 1–160, props 161–368, special 369–544, extra 545–688.
/// Each has its origin at its foot, since y decides what stands in front; seats are 58 high. The picker sizes them by itself.
/// </summary>
static class Props
{
    const int Count = 688;

    /// <summary>Each group's last number, and the drawings that take turns in it.</summary>
    static readonly (int Last, Drawing[] Drawings)[] groups =
    [
        (160, Load("cat dog")),
        (368, Load("bench chair table lamp plant books")),
        (544, Load("cake gift balloon")),
        (Count, Load("tree")),
    ];

    static Drawing[] Load(string names) => [.. names.Split(' ').Select(name => Svg.Load($"Art/props/{name}.svg").All)];

    static Drawing Draw(int number)
    {
        var drawings = groups.First(group => number <= group.Last).Drawings;
        int before = groups.LastOrDefault(group => group.Last < number).Last;
        return drawings[(number - before - 1) % drawings.Length];
    }

    public static readonly Clip Clip = OneOf("allprops_5042", Count, number => Draw(number));
}

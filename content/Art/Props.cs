using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>One frame of the props: a sketch in one of its colourings, from 1.</summary>
readonly record struct Prop(string Name, int Colouring)
{
    /// <summary>What it shows, whatever its state: "chest" for "chest.open".</summary>
    public string Subject => Name.Split('.')[0];
}

/// <summary>
/// The things that stand in the studio's scenes. Each has its origin at its foot, since y decides what stands in front.
/// The picker sizes them by itself.
/// </summary>
static class Props
{
    static readonly Sketchbook sketches = new(SketchStyle.Scenery, Source.In("Art/props"));

    /// <summary>In the order of their numbers.</summary>
    public static readonly Prop[] All =
    [
        .. Source.Text("Art/props.txt").Split('\n').Where(line => line is not ['#', ..])
            .SelectMany(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(entry => entry.Split(':') is [var name, var colouring] ? new Prop(name, int.Parse(colouring)) : new(entry, 1)),
    ];

    public static Drawing Draw(Prop prop) => sketches.Draw(prop.Name, prop.Colouring);

    public static readonly Clip Clip = OneOf("allprops_5042", All.Length, number => Draw(All[number - 1]));
}

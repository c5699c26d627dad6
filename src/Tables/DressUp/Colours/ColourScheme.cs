namespace Plumiver.Tables;

/// <summary>One of the roles that a scheme gives a colour to.</summary>
/// <param name="Name">The field of the scheme picker that holds the number of the colour.</param>
/// <param name="Attributes">The colours of the character that take it; the first stands for all on the code sheet.</param>
sealed record SchemeRole(string Name, string[] Attributes);

/// <summary>Ready-made sets of colours that go together.</summary>
static class ColourScheme
{
    /// <summary>In the order of a scheme's numbers.</summary>
    public static readonly SchemeRole[] Roles =
    [
        new("haircolor", ["haircolor"]), new("eyecolor", ["eye1color", "eye2color"]), new("pupilcolor", ["pupil1color", "pupil2color"]),
        .. Things("color"),
        new("haircoloralt", ["haircoloralt"]),
        .. Things("coloralt"),
        new("fadecolor", ["haircolorfade"]), new("acccolor", ["haircoloracc"]),
    ];

    static readonly Lazy<int[][]> all = new(Read);

    public static int Count => all.Value.Length;

    /// <summary>The numbers of a scheme's colours in the main palette; the scheme is counted from 1.</summary>
    public static int[] Of(int number) => all.Value[number - 1];

    static SchemeRole[] Things(string ending)
    {
        return
        [
            Role("shirt", "hat", "other", "sleeves"), Role("pants"), Role("belt"), Role("gloves"), Role("shoes"),
            Role("cape", "glasses", "accessory", "scarf", "wings", "tail"), Role("weapon", "backweapon", "shield"),
        ];

        // named after its first part
        SchemeRole Role(params string[] parts) => new(parts[0] + ending, [.. parts.Select(part => part + ending)]);
    }

    static int[][] Read() => [.. DataFile.Lines("schemes.txt").Select(line => Array.ConvertAll(line.Split(' '), int.Parse))];
}

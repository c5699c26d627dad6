using System.Globalization;

namespace Plumiver.Tables;

/// <summary>One of the five ways out of a place, with the names under which the main timeline keeps what belongs to it.</summary>
/// <param name="Number">What <c>portalpick</c> and <c>lifespawn</c> hold for it.</param>
sealed record Door(int Number, string Side)
{
    public static readonly Door Left = new(1, "left"), Right = new(2, "right"), Middle = new(3, "mid"),
        MiddleLeft = new(4, "midleft"), MiddleRight = new(5, "midright");

    public static readonly Door[] All = [Left, Right, Middle, MiddleLeft, MiddleRight];

    public string Button { get; } = $"tele{Side}bt";
    public string Picture { get; } = $"{Side}portal";
    public string TargetField { get; } = $"teleport{Side}";
    public string ArrivalField { get; } = $"spawn{Side}";

    public static Door? Numbered(Value number) => Place.Among(All.Length, number) is { } n ? All[n - 1] : null;
}

/// <summary>Where a door of a place leads.</summary>
/// <param name="Arrival">The number of the door at which the player comes out.</param>
/// <param name="Level">The player's level from which it is there, if it is a secret one.</param>
readonly record struct Passage(int Target, int Arrival, int? Level)
{
    public const int Nowhere = 0;

    public bool IsOpen(Value playerLevel) => Level is not { } least || playerLevel.Number >= least;
}

/// <summary>Where somebody stands in a place.</summary>
/// <param name="Facing">Null leaves that of the place before.</param>
readonly record struct Standpoint(int X, int? Facing)
{
    public const int AsDrawn = 1;
}

/// <summary>A place of the town. Its number is its frame of the world map, and what <c>lifemap</c> holds while the player is there.</summary>
sealed record TownPlace(int Number, string Title, Standpoint[] Spots, Passage[] Passages)
{
    static readonly Lazy<Dictionary<int, TownPlace>> all = new(() => DataFile.Lines("places.txt").Select(Parse).ToDictionary(p => p.Number));

    /// <summary>The numbers of those to which the travel map leads, in the order of its buttons.</summary>
    public static readonly int[] OnTravelMap = [72, 11, 1, 81, 101, 38, 96, 111, 121, 131, 141];

    public static IEnumerable<TownPlace> All => all.Value.Values;

    /// <summary>Null for the frames that no door leads to.</summary>
    public static TownPlace? Find(int number) => all.Value.GetValueOrDefault(number);

    public Passage this[Door door] => Passages[door.Number - 1];

    // "42 420/1 600/2 41:2 0:1 0:3 0:4 201:1@100 School Roof"
    static TownPlace Parse(string row)
    {
        string[] words = row.Split(' ', 9, StringSplitOptions.RemoveEmptyEntries);
        return new(Digits(words[0]), words[8], [.. words[1..3].Select(ParseSpot)], [.. words[3..8].Select(ParsePassage)]);

        static Standpoint ParseSpot(string word)
        {
            string[] parts = word.Split('/');
            return new(Digits(parts[0]), parts[1] == "-" ? null : Digits(parts[1]));
        }

        static Passage ParsePassage(string word)
        {
            int[] parts = [.. word.Split(':', '@').Select(Digits)];
            return new(parts[0], parts[1], parts is [_, _, var level] ? level : null);
        }

        static int Digits(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }
}

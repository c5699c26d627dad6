using System.Globalization;

namespace Plumiver.Tables;

/// <summary>Somebody who lives in the town.</summary>
/// <param name="Number">What follows the names of the fields of the friendship: <c>xp12</c>.</param>
/// <param name="Favourite">A cell of the gift picker: its item is the favourite on every page from one to five stars.</param>
/// <param name="Slot">The first or the second person of their place.</param>
/// <param name="Voice">A section of voices.txt.</param>
/// <param name="OwnLine">What nobody else says.</param>
sealed record Resident(int Number, int Preset, int Favourite, int Home, int Slot, string Voice, string OwnLine)
{
    /// <summary>A place has room for so many.</summary>
    public const int Slots = 2;

    static readonly Lazy<Resident[]> all = new(() => [.. DataFile.Lines("people.txt").Select(Parse)]);
    static readonly Lazy<ILookup<int, Resident>> byHome = new(() => All.ToLookup(resident => resident.Home));

    /// <summary>In the order of their numbers.</summary>
    public static IReadOnlyList<Resident> All => all.Value;

    public static IEnumerable<Resident> Of(int place) => byHome.Value[place];

    public string Name => Presets.Find(Preset)![0].ToString();

    static Resident Parse(string row)
    {
        string[] words = row.Split(' ', 7, StringSplitOptions.RemoveEmptyEntries);
        int[] numbers = [.. words[..5].Select(word => int.Parse(word, CultureInfo.InvariantCulture))];
        return new(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], words[5], words[6]);
    }
}

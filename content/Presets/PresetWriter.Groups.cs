namespace Plumiver.Content;

/// <summary>The numbers that a group may use.</summary>
sealed partial class PresetWriter
{
    static Range[] Ranges(string text) => [.. text.Split(',').Select(r => r.Split('-')).Select(r => int.Parse(r[0])..int.Parse(r[^1]))];

    static IEnumerable<int> All(Range[] ranges) => ranges.SelectMany(r => Enumerable.Range(r.Start.Value, r.End.Value - r.Start.Value + 1));

    /// <summary>A number that the group may use and that shows the same, or the nearest.</summary>
    static int Fit(string column, int wanted, Range[] allowed, Random random)
    {
        int[] all = [.. All(allowed)];
        if (all.Contains(wanted)) return wanted;
        if (all.Length == 1) return all[0];

        if (column == "skincolor") return Pick([.. all.Intersect(usualSkin)], random);
        if (column.Contains("color"))
        {
            if (wanted is 0 or NoColour) return all.Contains(Black) ? Black : all[0];
            return Nearest(wanted, all);
        }
        if (categories.ContainsKey(column) && wanted > 0)
        {
            int[] alike = [.. all.Where(n => n > 0 && Style(column, n) == Style(column, wanted))];
            if (alike.Length > 0) return Pick(alike, random);
        }
        return all.Contains(0) || wanted == 0 && all[0] == 1 ? all[0] : Pick(all, random);
    }

    /// <summary>Attributes whose numbers are styles of a part, with the part's name in the wardrobe.</summary>
    static readonly Dictionary<string, string> categories =
        ("fronthair rearhair backhair ponytail ahoge pupil eyebrows mouth blush glasses accessory hat other shirt pants belt "
        + "gloves shoes sleeves cape scarf wings tail weapon backweapon shield").Split(' ').ToDictionary(attribute => attribute, Wardrobe.CategoryOf);

    static int Style(string column, int frame) => frame == 0 ? 0 : Figure.Shared.Style(categories[column], frame);

    static T Pick<T>(IReadOnlyList<T> all, Random random) => all[random.Next(all.Count)];
}

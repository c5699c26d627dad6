namespace Plumiver.Content;

/// <summary>Two characters of one name can be as alike or as different as their wishes say.</summary>
sealed partial class PresetWriter
{
    /// <summary>What shows least changes first: the colours of things that aren't worn. The stance comes last.</summary>
    void SetApart(Draft draft)
    {
        if (Wish(draft.Number, "apart=")?.Split(':') is not [var namesake, var wanted]) return;

        var (row, other) = (draft.Row, written[int.Parse(namesake)]);
        int Surplus() => Columns.Count(column => row[column] != other.Row[column]) - int.Parse(wanted);
        int Showing(string column) =>
            column.Contains("color") && !IsWorn(row, column) && !IsWorn(other.Row, column) ? 0
            : personal.Contains(column) || column is "trait" or "job" or "relationship" ? 1
            : column == "stance" ? 4
            : column.Contains("color") ? 3 : 2;

        foreach (var column in Columns.Except(["gender", .. Held(own[draft.Number]).Keys]).OrderBy(Showing).ToArray())
        {
            int theirs = other.Row[column];
            if (Surplus() > 0 && draft.Allowed(column).Contains(theirs)) row[column] = theirs;
            else if (Surplus() < 0 && row[column] == theirs && column.Contains("color") && Showing(column) != 1)
                row[column] = Nearest(theirs, draft.Allowed(column).Except([theirs, .. SkinTones.Swatches]));
        }
        if (Surplus() != 0) Console.WriteLine($"{draft.Number}: apart={namesake}:{int.Parse(wanted) + Surplus()}, not {wanted}");

        draft.Settled.UnionWith(Columns);
        other.Settled.UnionWith(Columns);
    }
}

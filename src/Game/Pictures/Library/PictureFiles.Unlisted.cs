using System.Globalization;
using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>
/// Pictures that the library's list doesn't name. A sync tool or a backup may put an older list back for one start, so they wait in a
/// folder of their own for a list that names them.
/// </summary>
partial class PictureFiles
{
    // in days; more than a year passes only on a clock that is wrong, or was
    const int LongestWait = 30, LongestBreak = 365;
    const string DayFormat = "yyyy-MM-dd";

    static string PathOf(string folder) => File.applicationStorageDirectory.resolvePath(folder).P;
    static string Unlisted => PathOf($"{Folder}/unlisted");

    /// <summary>Whether a picture has that number, or may come back with it.</summary>
    public bool IsTaken(string id) => FileOf(id).exists || Waiting(id).Any();

    /// <summary>Removes what was being written when the game was ended. Only at its start, when no import can run yet.</summary>
    public void RemoveUnfinished()
    {
        foreach (string file in FilesIn(PathOf(Folder)).Where(file => Unfinished().IsMatch(Path.GetFileName(file))))
            Attempt(file, () => Disk.Delete(file));
    }

    /// <summary>Gives the pictures of a list the files that have waited for it.</summary>
    public void TakeBack(IEnumerable<PictureAsset> listed)
    {
        foreach (var asset in listed)
            if (asset.InlineBytes == null && FileOf(asset.Id) is { exists: false, P: var place } && Waiting(asset.Id).Max(StringComparer.Ordinal) is { } newest)
                Attempt(newest, () => Disk.Move(newest, place));
    }

    /// <summary>Has the files of all other pictures wait, and lets go of those that have waited long enough.</summary>
    public void SetAsideAllBut(IEnumerable<PictureAsset> listed)
    {
        // the day is in their names, since a copied file may get another time
        var today = DateOnly.FromDateTime(DateTime.UtcNow);
        string day = today.ToString(DayFormat, CultureInfo.InvariantCulture);
        foreach (string file in FilesIn(Unlisted))
        {
            if (Path.GetFileName(file).Split(' ', 2) is not [var since, var name]) continue;
            if (!DateOnly.TryParseExact(since, DayFormat, CultureInfo.InvariantCulture, default, out var first)) continue;

            int days = today.DayNumber - first.DayNumber;
            if (days is < 0 or > LongestBreak) Attempt(file, () => Disk.Move(file, Path.Combine(Unlisted, $"{day} {name}")));
            else if (days > LongestWait) Attempt(file, () => Disk.Delete(file));
        }

        var kept = listed.Select(asset => FileOf(asset.Id).P).ToHashSet();
        foreach (string file in FilesIn(PathOf(Folder)).Where(file => !kept.Contains(file) && Numbered().IsMatch(Path.GetFileName(file))))
            Attempt(file, () =>
            {
                Directory.CreateDirectory(Unlisted);
                Disk.Move(file, Path.Combine(Unlisted, $"{day} {Path.GetFileName(file)}"));
            });
    }

    static IEnumerable<string> Waiting(string id) =>
        FilesIn(Unlisted).Where(file => file.EndsWith($" {Path.GetFileName(id)}.png", StringComparison.Ordinal));

    static string[] FilesIn(string folder) => Directory.Exists(folder) ? Directory.GetFiles(folder) : [];

    // what the game itself names files here; the player may have put others beside them
    [GeneratedRegex(@"^png\d+\.png$")]
    private static partial Regex Numbered();

    [GeneratedRegex(@"^(unfinished|\.plumiver-\w+)$")]
    private static partial Regex Unfinished();
}

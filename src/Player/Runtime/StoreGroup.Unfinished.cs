namespace Plumiver.Player;

/// <summary>
/// A write has a higher number than every file that it replaces. So what it has prepared is either newer than all that lies in its
/// place, and is finished when the write was cut short, or it is out of date, and goes.
/// </summary>
partial class StoreGroup
{
    /// <summary>
    /// Finishes the newest write of which all files are ready or in place, and removes what others have left. False when it can't be
    /// finished: then the files may be of two moments.
    /// </summary>
    bool FinishWrite()
    {
        string[] left = [.. stores.SelectMany(store => PreparedSave.LeftBeside(store.FilePath))];
        if (left.Length == 0) return true;

        try
        {
            var inPlace = stores.ToDictionary(store => store.FilePath, store => PreparedSave.GenerationAt(store.FilePath));

            // where all has a number, what has none is out of date, whether it can be read or not
            var sealedFiles = inPlace.Values.Where(generation => generation != null).ToArray();
            bool hasNumbers = sealedFiles.Length > 0 && sealedFiles.All(generation => SaveSeal.NumberOf(generation) > 0);
            foreach (var write in left.GroupBy(file => PreparedSave.GenerationOf(file, mayRead: !hasNumbers)).OrderByDescending(write => SaveSeal.NumberOf(write.Key)))
                if (write.Key is { } generation && Finish(generation, write, inPlace)) break;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Platform.Log($"A write can't be finished: {e.Message}");
            return false;
        }

        foreach (string file in left) PreparedSave.Remove(file);
        return true;
    }

    /// <summary>False for a write that is out of date, or was cut short before its files were ready.</summary>
    static bool Finish(string generation, IEnumerable<string> left, Dictionary<string, string?> inPlace)
    {
        string[] waiting = [.. inPlace.Keys.Where(path => inPlace[path] != generation)];
        if (waiting.Length == 0) return true;

        bool hasBegun = waiting.Length < inPlace.Count;
        if (IsOutOfDate(generation, hasBegun, left, waiting, inPlace)) return false;

        PreparedSave[] saves = [.. waiting.Select(path => PreparedSave.Find(path, left)).OfType<PreparedSave>()];
        if (saves.Length < waiting.Length)
        {
            // files were renamed only when all were ready, so one has been lost since
            if (hasBegun) throw new FileNotFoundException($"A file of {generation} is missing.");
            return false;
        }
        foreach (var save in saves) save.RotateBackups();
        foreach (var save in saves) save.Commit();
        return true;
    }

    static bool IsOutOfDate(string generation, bool hasBegun, IEnumerable<string> left, string[] waiting, Dictionary<string, string?> inPlace)
    {
        // older versions wrote no number. What they had begun to put in place was their newest; of the rest, only the clock tells
        long number = SaveSeal.NumberOf(generation);
        if (number == 0 && hasBegun) return false;
        if (number == 0 && waiting.Max(Disk.GetLastWriteTimeUtc) > left.Max(Disk.GetLastWriteTimeUtc)) return true;

        // a damaged file can't tell, but its backups can. Those of a sound one may have higher numbers, where older copies were put back since
        return waiting.SelectMany(path => inPlace[path] is { } sound ? [sound] : Amf3.Backups(path).Select(PreparedSave.GenerationAt))
            .Max(SaveSeal.NumberOf) > number;
    }
}

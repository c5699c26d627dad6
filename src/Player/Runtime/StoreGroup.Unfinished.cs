namespace Plumiver.Player;

/// <summary>
/// What a write has prepared tells which files it follows. When the write was cut short, it is finished where these still lie. Where
/// somebody else has put others, they stay, and the write is kept aside.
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

        List<PreparedSave> overtaken = [];
        try
        {
            foreach (var write in left.GroupBy(PreparedSave.GenerationOf).OrderByDescending(write => SaveSeal.NumberOf(write.Key)))
                if (write.Key is { } generation && Finish(generation, [.. write], overtaken)) break;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Platform.Warn($"A write can't be finished: {e.Message}");
            return false;
        }

        try
        {
            string[] folders = [.. overtaken.Select(save => save.StepAside()).Distinct()];
            if (folders.Length > 0) RuntimeNotice.Add(SaveNotices.KeptUnfinished(folders), false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // the disk may be full: they stay where they are, and the next start tries again
            Platform.Warn($"An interrupted write can't be kept aside: {e.Message}");
            return true;
        }

        foreach (var write in left.GroupBy(PreparedSave.GenerationOf)) PreparedSave.RemoveWrite(write);
        return true;
    }

    /// <summary>False for a write that was cut short before its files were ready, or that is to be kept aside.</summary>
    /// <param name="overtaken">Gets what waits of a write when somebody else has put a file into one of its places.</param>
    bool Finish(string generation, string[] left, List<PreparedSave> overtaken)
    {
        string[] waiting = [.. stores.Select(store => store.FilePath).Where(path => PreparedSave.GenerationAt(path) != generation)];
        bool hasBegun = waiting.Length < stores.Count;
        PreparedSave[] saves = [.. waiting.Select(path => PreparedSave.Find(path, left)).OfType<PreparedSave>()];

        // the last file is ready last and leaves last: while it waits, all were ready
        if (saves.LastOrDefault()?.Path != waiting.LastOrDefault())
        {
            // files were renamed only when all were ready, so it has been lost since
            if (hasBegun) throw new FileNotFoundException($"A file of {generation} is missing.");
            return false;
        }

        // older versions don't tell what a write follows. What they had begun to put in place was their newest; of the rest, the clock tells
        if (!hasBegun && saves.All(save => save.Follows == null) && waiting.Max(Disk.GetLastWriteTimeUtc) > left.Max(Disk.GetLastWriteTimeUtc)) return false;

        // what waits keeps together. What is missing had its place already, and somebody else has put another there
        if (saves.Length < waiting.Length || !saves.All(save => save.FollowsWhatIsThere))
        {
            overtaken.AddRange(saves);
            return false;
        }
        foreach (var save in saves) save.RotateBackups();
        foreach (var save in saves) save.Commit();
        return true;
    }
}

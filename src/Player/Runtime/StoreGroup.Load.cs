namespace Plumiver.Player;

partial class StoreGroup
{
    /// <summary>A file whose members read well.</summary>
    sealed record Copy(SharedObject Store, string File, byte[] Bytes, AsPlain Data)
    {
        public bool IsInPlace => File == Store.FilePath;

        /// <summary>Whether it is as it was written.</summary>
        public bool IsSound { get; } = Amf3.LooksLikeSol(Bytes);

        public string? Generation { get; } = SaveSeal.Of(Bytes)?.Generation;
    }

    /// <summary>Takes what the files hold. Where one is damaged, the newest backups that belong together take their place.</summary>
    public void Load()
    {
        bool isOfOneMoment = FinishWrite();
        Copy?[] found = [.. stores.Select(ReadMain)];
        SharedObject[] damaged = [.. stores.Where((store, i) => found[i] is not { IsSound: true } && !IsNew(store))];
        if ((damaged.Length > 0 || !isOfOneMoment) && !IsProtected) found = Restore(found, damaged);
        if (!isOfOneMoment) RuntimeNotice.Add(SaveNotices.Unfinished(SharedObject.Root), true);
        WasSealed = found.Any(copy => copy?.Generation != null);

        if (damaged.Length == 0 && isOfOneMoment && !IsProtected) TellOfDifferentMoments(found);

        foreach (var copy in found.OfType<Copy>())
        {
            copy.Store.data = copy.Data;
            copy.Store.IsAsRead = copy.IsInPlace && copy.IsSound;
            if (copy.Store.IsAsRead) copy.Store.HandedOver = SaveSeal.TakeOff(copy.Bytes);
        }
    }

    /// <summary>
    /// They are always written together, so another program has brought one of them, or not yet. Should the others come while the player
    /// goes on, what was in these may be in none any more. Where one has no seal, somebody has changed it on purpose.
    /// </summary>
    void TellOfDifferentMoments(Copy?[] found)
    {
        Copy[] files = [.. found.OfType<Copy>()];
        if (files.Length == 0 || files.Any(copy => copy.Generation == null) || found.Select(copy => copy?.Generation).Distinct().Count() == 1) return;

        string? copies = null;
        try
        {
            copies = KeptSaves.Copy([.. files.Select(copy => copy.File)]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Platform.Warn($"The saves can't be copied: {e.Message}");
        }
        RuntimeNotice.Add(SaveNotices.OfDifferentMoments(copies), false);
    }

    Copy?[] Restore(Copy?[] mains, SharedObject[] damaged)
    {
        Copy[][] copies = [.. stores.Select((store, i) => (Copy[])[.. OneOrNone(mains[i]), .. ReadBackups(store)])];
        Copy?[] found = [.. NewestGeneration(copies) ?? copies.Select(Newest)];
        foreach (var lost in damaged.Except(found.Select(copy => copy?.Store)))
            if (!BeginsAnew(lost!)) Protect(SaveNotices.Damaged(lost!, stores));
        if (IsProtected) return found;

        // the damaged ones last: if this is cut short, the next start still sees the damage, and does it all again
        Copy[] backups = [.. found.OfType<Copy>().Where(copy => !copy.IsInPlace).OrderBy(copy => damaged.Contains(copy.Store))];
        foreach (var store in backups.Select(copy => copy.Store).Intersect(damaged))
            RuntimeNotice.Add(SaveNotices.FromBackup(store.Name, wasMissing: !Disk.Exists(store.FilePath)), false);
        PutBack(backups);
        return found;
    }

    /// <summary>
    /// Where the player has taken a damaged save away, backups that are damaged as well must not stand in for it for ever: they are
    /// kept aside. But one that can't even be opened may be sound.
    /// </summary>
    static bool BeginsAnew(SharedObject store)
    {
        if (Disk.Exists(store.FilePath)) return false;
        try
        {
            string[] backups = [.. Amf3.Backups(store.FilePath).Where(Disk.Exists)];
            foreach (string backup in backups) Amf3.ReadFile(backup);
            foreach (string backup in backups) Amf3.SetAside(backup);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
        RuntimeNotice.Add(SaveNotices.BeginsAnew(store.Name), false);
        return true;
    }

    static bool IsNew(SharedObject store) => !Amf3.Backups(store.FilePath).Prepend(store.FilePath).Any(Disk.Exists);
    static IEnumerable<Copy> OneOrNone(Copy? copy) => copy == null ? [] : [copy];

    Copy? ReadMain(SharedObject store)
    {
        if (!Disk.Exists(store.FilePath)) return null;

        var copy = Read(store, store.FilePath, out var failure);

        if (copy != null) World.Current.Saves.Writer.Know(copy.File, copy.Bytes);

        // a file that can't even be opened may be sound, and newer than any backup
        if (failure is IOException or UnauthorizedAccessException) Protect(SaveNotices.OutOfReach(store));
        return copy;
    }

    static IEnumerable<Copy> ReadBackups(SharedObject store) =>
        Amf3.Backups(store.FilePath).Where(Disk.Exists).SelectMany(file => OneOrNone(Read(store, file, out _)));

    static Copy? Read(SharedObject store, string file, out Exception? failure)
    {
        failure = null;
        try
        {
            byte[] bytes = Amf3.ReadFile(file);
            return new(store, file, bytes, Amf3.ReadSol(bytes));
        }
        catch (Exception e)
        {
            Platform.Warn(file == store.FilePath ? $"Save {store.Name} could not be read: {e.Message}" : $"Backup {file}: {e.Message}");
            failure = e;
            return null;
        }
    }

    /// <summary>A copy of each store, all from one moment; null where there is no such moment, as in older saves.</summary>
    static Copy[]? NewestGeneration(Copy[][] copies) =>
        copies[0].Where(copy => copy is { IsSound: true, Generation: not null })
            .Select(first => copies.SelectMany(own => own.Where(copy => copy.IsSound && copy.Generation == first.Generation).Take(1)).ToArray())
            .FirstOrDefault(found => found.Length == copies.Length);

    /// <summary>What is not as it was written may lack what a backup still has, so it counts only where nothing better is left.</summary>
    static Copy? Newest(Copy[] copies) => copies.FirstOrDefault(copy => copy.IsSound) ?? copies.FirstOrDefault();

    /// <summary>Makes backups the saves again. On a full disk they stay where they are, and serve the next start too.</summary>
    static void PutBack(Copy[] backups)
    {
        List<PreparedSave> saves = [];
        try
        {
            byte[][] files = [.. backups.Select(copy => copy.IsSound ? copy.Bytes : Amf3.SerializeSol(copy.Store.Name, copy.Data))];
            foreach (var (copy, file) in backups.Zip(files)) saves.Add(PreparedSave.Write(copy.Store.FilePath, file));
            foreach (var (save, file) in saves.Zip(files))
            {
                save.CommitAside();
                World.Current.Saves.Writer.Know(save.Path, file);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Platform.Warn($"Backup {backups[0].File}: {e.Message}");
        }
        finally
        {
            foreach (var save in saves) save.Dispose();
        }
    }
}

namespace Plumiver.Player;

/// <summary>
/// Stores that refer to each other, or a single one. What they hold at one moment is a generation: only whole ones are written, and
/// a backup comes back with all that belongs to it. While one of the stores can't be read, none of them is written.
/// </summary>
sealed partial class StoreGroup
{
    readonly List<SharedObject> stores = [];

    /// <summary>What the player was told when something of it could not be read; its files stay as they are since. Null while all is well.</summary>
    public string? Protection { get; private set; }

    public bool IsProtected => Protection != null;

    /// <summary>Its files said in which moment they were written, so that none needs to be fitted to the others.</summary>
    public bool WasSealed { get; private set; }

    /// <summary>The player has been told that nothing of it is saved.</summary>
    public bool HasTold { get; set; }

    /// <summary>Something was taken out of it that no backup may bring back.</summary>
    public bool ForgetsBackups { get; set; }

    /// <summary>What it held when it was to be written last can't be put into a file.</summary>
    public bool IsUnserialisable { get; private set; }

    public void Add(SharedObject store) => stores.Add(store);

    public void Protect(string reason)
    {
        // whoever opens the store anew on the next screen finds the same
        if (reason == Protection) return;
        Protection ??= reason;
        RuntimeNotice.Add(reason, true);
    }

    /// <summary>All files as they are to be, or none when they have been handed over like that already.</summary>
    public SaveFile[] TakeChanges()
    {
        byte[]?[] files = [.. stores.Select(store => store.Serialise())];
        IsUnserialisable = files.Contains(null);
        bool isUnchanged = !ForgetsBackups && stores.Zip(files).All(pair => pair.First.HandedOver.AsSpan().SequenceEqual(pair.Second));
        if (IsUnserialisable || isUnchanged) return [];

        bool forgets = ForgetsBackups;
        ForgetsBackups = false;
        foreach (var store in stores) store.IsAsRead = false;
        return [.. stores.Zip(files, (store, file) =>
            new SaveFile(store.FilePath, store.Name, store.HandedOver = file!, OthersNeedIt: stores.Count > 1, ReplacesBackups: forgets))];
    }
}

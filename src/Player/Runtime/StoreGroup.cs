namespace Plumiver.Player;

/// <summary>
/// Stores that refer to each other, or a single one. What they hold at one moment is a generation: only whole ones are written, and
/// a backup comes back with all that belongs to it. While one of the stores can't be read, none of them is written.
/// </summary>
sealed partial class StoreGroup
{
    readonly List<SharedObject> stores = [];

    /// <summary>Something of it could not be read, so its files must stay as they are.</summary>
    public bool IsProtected { get; private set; }

    /// <summary>The player has been told that nothing of it is saved.</summary>
    public bool HasTold { get; set; }

    /// <summary>What it held when it was to be written last can't be put into a file.</summary>
    public bool IsUnserialisable { get; private set; }

    public void Add(SharedObject store) => stores.Add(store);

    public void Protect(SharedObject unreadable)
    {
        IsProtected = true;
        RuntimeNotice.Add($"Не удалось прочитать сохранение «{unreadable.Name}». Оно защищено от перезаписи. " +
            $"Закройте игру и восстановите файл из копии: {unreadable.FilePath}", true);
    }

    /// <summary>All files as they are to be, or none when they have been handed over like that already.</summary>
    public SaveFile[] TakeChanges()
    {
        byte[]?[] files = [.. stores.Select(store => store.Serialise())];
        IsUnserialisable = files.Contains(null);
        if (IsUnserialisable || stores.Zip(files).All(pair => pair.First.HandedOver.AsSpan().SequenceEqual(pair.Second))) return [];

        return [.. stores.Zip(files, (store, file) => new SaveFile(store.FilePath, store.Name, store.HandedOver = file!, OthersNeedIt: stores.Count > 1))];
    }
}

namespace Plumiver.Player;

partial class SharedObject
{
    /// <summary>Takes the newest of the save and its backups that can be read.</summary>
    void Load()
    {
        unreadable = Disk.Exists(path);
        List<string> cut = [];
        foreach (string file in Amf3.Backups(path).Prepend(path).Where(Disk.Exists))
        {
            var failure = TryLoad(file, whole: true);
            if (failure == null) return;
            if (failure is CutSaveException) cut.Add(file);

            // a file that can't even be opened may be sound, and newer than any backup
            if (file == path && failure is IOException or UnauthorizedAccessException) break;
        }

        // a cut file may lack what a backup still has, so one is taken only where no whole file is left
        if (cut.Any(file => TryLoad(file, whole: false) == null) || !unreadable) return;
        RuntimeNotice.Show($"Не удалось прочитать сохранение «{soName}». Оно защищено от перезаписи. " +
            $"Закройте игру и восстановите файл из копии: {path}", true);
    }

    /// <summary>What went wrong, or null when the file has become the save.</summary>
    Exception? TryLoad(string file, bool whole)
    {
        try
        {
            var read = Amf3.ReadSol(file, whole);
            if (file != path) Restore(file);
            data = read;
            unreadable = false;
            return null;
        }
        catch (Exception e)
        {
            Platform.Log(file == path ? $"Save {soName} could not be read: {e.Message}" : $"Backup {file}: {e.Message}");
            return e;
        }
    }

    void Restore(string backup)
    {
        if (Disk.Exists(path)) Amf3.KeepDamaged(path);
        Disk.Copy(backup, path, overwrite: true);
        RuntimeNotice.Show($"Сохранение «{soName}» восстановлено из резервной копии. Повреждённый файл сохранён рядом.", false);
    }
}

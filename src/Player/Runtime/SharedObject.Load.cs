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
            byte[] bytes = Amf3.ReadFile(file);
            data = Amf3.ReadSol(bytes, whole);
            unreadable = false;
            if (file != path) Restore(file, bytes);
            return null;
        }
        catch (Exception e)
        {
            Platform.Log(file == path ? $"Save {soName} could not be read: {e.Message}" : $"Backup {file}: {e.Message}");
            return e;
        }
    }

    /// <summary>On a full disk the backup is loaded all the same; it stays where it is, and serves the next start too.</summary>
    void Restore(string backup, byte[] bytes)
    {
        try
        {
            if (Disk.Exists(path)) Amf3.SetAside(path);
            Amf3.WriteSolBytes(path, Amf3.LooksLikeSol(bytes) ? bytes : Amf3.SerializeSol(soName, data));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Platform.Log($"Backup {backup}: {e.Message}");
        }
        RuntimeNotice.Show($"Сохранение «{soName}» восстановлено из резервной копии. Повреждённый файл сохранён рядом.", false);
    }
}

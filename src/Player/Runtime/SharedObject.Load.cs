namespace Plumiver.Player;

partial class SharedObject
{
    void Load()
    {
        unreadable = Disk.Exists(path);
        bool locked = false;
        string[] files = [path, .. Amf3.Backups(path)];

        // a cut file may lack what a backup still has, so one is taken only where no whole file is left
        if (files.Any(file => TryLoad(file, whole: true)) || files.Any(file => TryLoad(file, whole: false))) return;
        if (unreadable)
            RuntimeNotice.Show($"Не удалось прочитать сохранение «{soName}». Оно защищено от перезаписи. Закройте игру и восстановите файл из копии: {path}", true);

        bool TryLoad(string file, bool whole)
        {
            if (locked || !Disk.Exists(file)) return false;
            try
            {
                var read = Amf3.ReadSol(file, whole);
                if (file != path) Restore(file);
                data = read;
                unreadable = false;
                return true;
            }
            catch (Exception e)
            {
                // a file that can't even be opened may be sound, and newer than any backup
                locked = file == path && e is (IOException or UnauthorizedAccessException);
                Platform.Log(file == path ? $"Save {soName} could not be read: {e.Message}" : $"Backup {file}: {e.Message}");
                return false;
            }
        }
    }

    void Restore(string backup)
    {
        if (Disk.Exists(path)) Amf3.KeepDamaged(path);
        Disk.Copy(backup, path, overwrite: true);
        RuntimeNotice.Show($"Сохранение «{soName}» восстановлено из резервной копии. Повреждённый файл сохранён рядом.", false);
    }
}

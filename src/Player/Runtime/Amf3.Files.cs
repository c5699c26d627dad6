namespace Plumiver.Player;

partial class Amf3
{
    const int Attempts = 20, PauseMs = 50;

    public static void WriteSol(string path, string name, AsPlain data) => WriteSolBytes(path, SerializeSol(name, data));

    /// <summary>
    /// Replaces a save so that whatever happens, the last complete one or the one before it is there:
    /// the new file is whole before it takes the old one's place, and the old one becomes the backup.
    /// </summary>
    public static void WriteSolBytes(string path, byte[] bytes)
    {
        if (!LooksLikeSol(bytes)) throw new InvalidDataException("Refusing to write an invalid save serialization.");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        string temp = $"{path}.tmp-{Guid.NewGuid():N}", backup = Backups(path)[0];
        try
        {
            using (var file = new System.IO.FileStream(temp, FileMode.CreateNew, FileAccess.Write, FileShare.None))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            if (!Disk.ReadAllBytes(temp).AsSpan().SequenceEqual(bytes)) throw new InvalidDataException("Save verification failed after writing.");

            if (!Disk.Exists(path)) Disk.Move(temp, path);
            else if (LooksLikeSol(ReadFile(path)))
            {
                // a damaged backup must not push out the older good one
                if (FileLooksLikeSol(backup)) Disk.Copy(backup, Backups(path)[1], overwrite: true);
                Disk.Replace(temp, path, backup);
            }
            else
            {
                KeepDamaged(path);
                Disk.Move(temp, path, overwrite: true);
            }
        }
        finally
        {
            Disk.Delete(temp);
        }
    }

    /// <summary>The save before the last one, and the one before that.</summary>
    public static string[] Backups(string path) => [path + ".bak", path + ".bak2"];

    public static void KeepDamaged(string path) =>
        Disk.Copy(path, $"{path}.corrupt-{DateTime.UtcNow:yyyyMMddHHmmssfff}-{Guid.NewGuid():N}");

    /// <summary>Reads a save; one that another program holds for a moment is not a damaged one, so it is asked again.</summary>
    static byte[] ReadFile(string path)
    {
        for (int attempt = 1; ; attempt++)
            try
            {
                using var file = new System.IO.FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                if (file.Length > MaxFileSize) throw new InvalidDataException("Invalid save length.");
                byte[] bytes = new byte[file.Length];
                file.ReadExactly(bytes);
                return bytes;
            }
            catch (IOException) when (attempt < Attempts && Disk.Exists(path))
            {
                Thread.Sleep(PauseMs);
            }
    }
}

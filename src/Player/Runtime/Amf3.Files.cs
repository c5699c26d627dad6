namespace Plumiver.Player;

partial class Amf3
{
    const int Attempts = 20, RenameAttempts = 40, PauseMs = 50;

    // between two pieces that a slow program writes, and for the whole of a file
    const int LongestBreakMs = 1500, LongestWritingMs = 20_000;
    const string DamagedMark = ".corrupt-";

    public static void WriteSol(string path, string name, AsPlain data) => WriteSolBytes(path, SerializeSol(name, data));

    /// <summary>
    /// Replaces a save so that whatever happens, the last complete one or the one before it is there:
    /// the new file is whole before it takes the old one's place, and the old one becomes the backup.
    /// </summary>
    public static void WriteSolBytes(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var save = PreparedSave.Write(path, bytes);
        save.RotateBackups();
        save.Commit();
    }

    /// <summary>The save before the last one, and the one before that.</summary>
    public static string[] Backups(string path) => [path + ".bak", path + ".bak2"];

    /// <summary>Keeps a damaged file under a name of its own, for whoever wants to try and mend it.</summary>
    public static void SetAside(string path) =>
        Insist(() => Disk.Move(path, $"{path}{DamagedMark}{DateTime.UtcNow:yyyyMMddHHmmssfff}-{Guid.NewGuid():N}"));

    /// <summary>Reads a save; one that another program holds or writes at the moment is not a damaged one, so it is asked again.</summary>
    internal static byte[] ReadFile(string path)
    {
        long start = Environment.TickCount64;
        for (int attempt = 1; ; attempt++)
            try
            {
                using var file = new System.IO.FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                if (file.Length > MaxFileSize) throw new InvalidDataException("Invalid save length.");
                byte[] bytes = new byte[file.Length];
                file.ReadExactly(bytes);
                bool isBeingWritten = !LooksLikeSol(bytes)
                    && DateTime.UtcNow - Disk.GetLastWriteTimeUtc(path) is { TotalMilliseconds: >= 0 and < LongestBreakMs };
                if (!isBeingWritten || Environment.TickCount64 - start > LongestWritingMs) return bytes;
                attempt = 0;
                Thread.Sleep(PauseMs);
            }
            catch (IOException) when (attempt < Attempts && Disk.Exists(path))
            {
                Thread.Sleep(PauseMs);
            }
    }

    /// <summary>Renames a save. A scanner or a backup may prevent that for a moment, so it is tried again for two seconds.</summary>
    internal static void Insist(Action rename)
    {
        for (int attempt = 1; ; attempt++)
            try
            {
                rename();
                return;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException && attempt < RenameAttempts)
            {
                Thread.Sleep(PauseMs);
            }
    }
}

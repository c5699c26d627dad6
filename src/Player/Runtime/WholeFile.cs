namespace Plumiver.Player;

/// <summary>
/// Writes a file whole or not at all. Where the disk is full, nothing is left of the attempt, and the file that was to be
/// replaced is as it was.
/// </summary>
public static class WholeFile
{
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool overwrite = true)
    {
        // a link stays one: what it leads to is replaced
        var target = new FileInfo(path);
        if (target.LinkTarget != null) target = (FileInfo)target.ResolveLinkTarget(returnFinalTarget: true)!;

        // not the file's name with something added, which may be longer than the disk allows
        string unfinished = Path.Combine(target.DirectoryName!, $".plumiver-{Guid.NewGuid():N}");
        try
        {
            using (var file = Disk.Open(unfinished, FileMode.CreateNew, FileAccess.Write))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            Disk.Move(unfinished, target.FullName, overwrite);
        }
        finally
        {
            Disk.Delete(unfinished);
        }
    }
}

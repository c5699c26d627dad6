using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.InteropServices;
using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>
/// Thumbnails on the disk, as PNG files named by their keys; the pixels stay premultiplied. Files are read and written
/// in the background, and nothing depends on them: whatever fails is drawn anew.
/// </summary>
sealed class ThumbnailFiles
{
    const string FolderPrefix = "ThumbCache_", Stamp = "pack";

    /// <summary>No file is added above this number; at the start only the newest stay.</summary>
    const int MostFiles = 2048, KeptFiles = 1536;
    const int MostReads = 24, MostWrites = 2;

    /// <summary>Pixels as the GPU takes them.</summary>
    public sealed record Loaded(int Width, int Height, byte[] Pixels);

    readonly string? folder;
    readonly ConcurrentDictionary<ulong, bool> onDisk = [];
    readonly ConcurrentDictionary<ulong, Loaded> loaded = [];
    readonly ConcurrentDictionary<ulong, bool> loading = [];
    volatile HashSet<ulong> wanted = [];
    int writing;

    /// <param name="storage">The folder that holds the player's files; null keeps no thumbnails.</param>
    /// <param name="packStamp">Tells one picture pack from another.</param>
    public ThumbnailFiles(string? storage, string packStamp)
    {
        if (storage == null) return;

        string version = typeof(ThumbnailFiles).Assembly.GetName().Version?.ToString() ?? "0";
        string current = Path.Combine(storage, $"{FolderPrefix}{version}_v3");

        // new images make old thumbnails wrong, and so does a program that draws the same ones in another way
        string stamp = $"{packStamp} {typeof(Gpu).Module.ModuleVersionId} {typeof(ThumbnailFiles).Module.ModuleVersionId}";
        try
        {
            Directory.CreateDirectory(storage);
            foreach (string other in Directory.GetDirectories(storage, FolderPrefix + "*"))
                if (other != current) Discard(new DirectoryInfo(other));

            // unlike the others, this one has to go: its images would be shown
            if (Directory.Exists(current) && !IsStamped(current, stamp)) Directory.Delete(current, recursive: true);
            Directory.CreateDirectory(current);
            Disk.WriteAllText(Path.Combine(current, Stamp), stamp);

            var files = new DirectoryInfo(current).GetFiles("*.png");
            if (files.Length > MostFiles) files = Prune(files);
            foreach (var file in files)
                if (ulong.TryParse(Path.GetFileNameWithoutExtension(file.Name), NumberStyles.HexNumber, null, out ulong key))
                    onDisk[key] = true;
            folder = current;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Platform.Log($"[thumbs] No thumbnails on the disk: {e.Message}");
        }
    }

    static bool IsStamped(string folder, string stamp)
    {
        string file = Path.Combine(folder, Stamp);
        return Disk.Exists(file) && Disk.ReadAllText(file) == stamp;
    }

    static FileInfo[] Prune(FileInfo[] files)
    {
        Array.Sort(files, (a, b) => b.LastWriteTimeUtc.CompareTo(a.LastWriteTimeUtc));
        foreach (var file in files.AsSpan(KeptFiles)) Discard(file);
        return files[..KeptFiles];
    }

    static void Discard(FileSystemInfo old)
    {
        try
        {
            if (old is DirectoryInfo folder) folder.Delete(recursive: true);
            else old.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // it only takes room, and the next start tries again
        }
    }

    string PathOf(ulong key) => Path.Combine(folder!, key.ToString("x16", CultureInfo.InvariantCulture) + ".png");

    public bool Has(ulong key) => onDisk.ContainsKey(key);

    public bool HasRoom => folder != null && onDisk.Count < MostFiles;

    /// <summary>The next thumbnail should wait for those being written.</summary>
    public bool Busy => Volatile.Read(ref writing) >= MostWrites;

    /// <summary>What the screen wants; the rest of what was read is dropped.</summary>
    public void Want(HashSet<ulong> keys)
    {
        if (wanted.SetEquals(keys)) return;
        wanted = [.. keys];
        foreach (ulong key in loaded.Keys)
            if (!keys.Contains(key)) loaded.TryRemove(key, out _);
    }

    /// <summary>Gives a thumbnail that was read, or has it read.</summary>
    public Loaded? TryTake(ulong key)
    {
        if (loaded.TryRemove(key, out var thumbnail)) return thumbnail;
        if (Has(key) && loading.Count < MostReads && loading.TryAdd(key, true))
            ThreadPool.QueueUserWorkItem(Read, key, preferLocal: false);
        return null;
    }

    void Read(ulong key)
    {
        try
        {
            if (!wanted.Contains(key)) return;

            if (PngReader.TryRead(Disk.ReadAllBytes(PathOf(key)), out int width, out int height, out uint[]? words))
            {
                PixelWords.SwapRedBlue(words, words);
                loaded[key] = new(width, height, MemoryMarshal.AsBytes(words.AsSpan()).ToArray());
            }
            else onDisk.TryRemove(key, out _);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            onDisk.TryRemove(key, out _);
        }
        finally
        {
            loading.TryRemove(key, out _);
        }
    }

    /// <summary>Writes a thumbnail in the background. The pixels, red first, are used up.</summary>
    public void Write(ulong key, int width, int height, uint[] pixels)
    {
        Interlocked.Increment(ref writing);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                PixelWords.SwapRedBlue(pixels, pixels);
                string path = PathOf(key), unfinished = path + ".tmp";
                Disk.WriteAllBytes(unfinished, PNGEncoder.Encode(pixels, width, height));
                Disk.Move(unfinished, path, overwrite: true);
                onDisk[key] = true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // it will be drawn again
            }
            finally
            {
                Interlocked.Decrement(ref writing);
            }
        });
    }
}

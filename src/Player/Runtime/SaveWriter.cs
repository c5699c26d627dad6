namespace Plumiver.Player;

/// <summary>Writes saves on a thread of its own, the newest of each file only. It sees bytes and files, no script values.</summary>
sealed class SaveWriter
{
    readonly object work = new();
    readonly Dictionary<string, (string Name, byte[] Bytes)> pending = new(StringComparer.Ordinal);
    bool writing;

    // put here whole by the writer, and taken by the game's thread
    string? error;

    /// <summary>What the player reads when the disk refuses a save.</summary>
    public static string NotSaved(string name) =>
        $"Не удалось сохранить «{name}». Изменения пока только в памяти. Проверьте свободное место и доступ к папке.";

    public void Write(string path, string name, byte[] bytes)
    {
        lock (work)
        {
            pending[path] = (name, bytes);
            if (writing) return;
            writing = true;
            new Thread(WorkerLoop) { Name = "Save writer", IsBackground = true }.Start();
        }
    }

    void WorkerLoop()
    {
        while (Next() is var (path, name, bytes))
            try
            {
                Amf3.WriteSolBytes(path, bytes);
            }
            catch (Exception e)
            {
                // whatever went wrong, the player must hear of it, and the main thread tells
                error = $"{NotSaved(name)} {e.Message}";
            }
    }

    (string Path, string Name, byte[] Bytes)? Next()
    {
        lock (work)
        {
            foreach (var (path, (name, bytes)) in pending)
            {
                pending.Remove(path);
                return (path, name, bytes);
            }
            writing = false;
            Monitor.PulseAll(work);
            return null;
        }
    }

    /// <summary>Waits until everything is on disk, but no longer than told.</summary>
    public void Wait(int timeoutMs)
    {
        long end = Environment.TickCount64 + timeoutMs;
        lock (work)
            while (writing && Environment.TickCount64 < end) Monitor.Wait(work, (int)Math.Max(1, end - Environment.TickCount64));
    }

    /// <summary>The last failure that nobody was told of yet.</summary>
    public string? TakeError() => Interlocked.Exchange(ref error, null);
}

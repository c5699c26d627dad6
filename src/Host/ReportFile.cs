using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>The file that another program reads to see what the game does. Every line is there at once.</summary>
sealed class ReportFile(string path)
{
    readonly Lock turn = new();

    /// <summary>Empties the file and keeps errors and marked lines of the log in it. Where there can be none, the game goes on without.</summary>
    public void Follow(Log log)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            File.WriteAllText(path, "");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log.Error($"There is no log: {failure.Message}");
            return;
        }
        log.Written += (level, text, exception) =>
        {
            if (level == LogLevel.Info && !text.StartsWith('[')) return;
            Append(exception == null ? $"{text}\n" : $"{text}\n{exception.StackTrace}\n");
        };
    }

    public void Append(string text)
    {
        // any thread may log
        lock (turn)
            try
            {
                File.AppendAllText(path, text);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // dropped: a full disk must not end the game, and logging the failure would lead here again
            }
    }
}

namespace Plumiver.Engine;

public enum LogLevel { Info, Warning, Error, Exception }

/// <summary>The program's log: to the console, unless it is told to be quiet, and to whoever listens. Any thread may write.</summary>
public sealed class Log(bool quiet = false)
{
    /// <summary>Called for every line, on the thread that wrote it; the exception is there for <see cref="LogLevel.Exception"/>.</summary>
    public event Action<LogLevel, string, Exception?>? Written;

    public void Info(string text) => Write(LogLevel.Info, text);
    public void Warning(string text) => Write(LogLevel.Warning, text);
    public void Error(string text) => Write(LogLevel.Error, text);
    public void Exception(Exception exception) => Write(LogLevel.Exception, exception.Message, exception);

    void Write(LogLevel level, string text, Exception? exception = null)
    {
        try
        {
            // what scripts trace would fill a player's terminal: it is for files and other programs
            bool isHidden = quiet || (level == LogLevel.Info && !Console.IsOutputRedirected);
            if (!isHidden) (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(exception?.ToString() ?? text);
        }
        catch (IOException)
        {
            // the terminal was closed, and the last save is still to be written
            quiet = true;
        }
        Written?.Invoke(level, text, exception);
    }
}

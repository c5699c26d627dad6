namespace Plumiver.Player;

/// <summary>The one notice that the player must acknowledge; the game waits while it shows. A newer one replaces it.</summary>
public static class RuntimeNotice
{
    /// <summary>What the notice says, or null while there is none.</summary>
    public static string? Message => World.Current.Notice;
    public static bool IsError => World.Current.NoticeIsError;

    public static void Show(string message, bool isError)
    {
        World.Current.Notice = message;
        World.Current.NoticeIsError = isError;
        Platform.Log("[notice] " + message);
    }

    /// <summary>Shows it together with what the notice says already.</summary>
    public static void Add(string message, bool isError)
    {
        if (Message is not { } shown)
        {
            Show(message, isError);
            return;
        }
        World.Current.Notice = $"{shown}\n\n{message}";
        World.Current.NoticeIsError |= isError;
        Platform.Log("[notice] " + message);
    }

    public static void Dismiss() => World.Current.Notice = null;
}

partial class World
{
    internal string? Notice;
    internal bool NoticeIsError;
}

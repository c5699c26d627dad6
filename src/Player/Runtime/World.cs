namespace Plumiver.Player;

/// <summary>
/// Everything that changes while a game runs. Each game lives on one thread, so tests can play many at once;
/// other threads are handed what they need.
/// </summary>
public sealed partial class World
{
    [ThreadStatic] static World? current;

    /// <summary>The world of this thread, made on first use.</summary>
    public static World Current => current ??= new();

    /// <summary>Does work that needs display objects of its own, on another thread than the game's: in a world that ends with it.</summary>
    public static T Aside<T>(Platform platform, Func<T> work)
    {
        current = new() { Platform = platform };
        try
        {
            return work();
        }
        finally
        {
            current = null;
        }
    }

    /// <summary>Forgets this thread's world: the next game starts from nothing.</summary>
    public static void Reset() => current = null;
}

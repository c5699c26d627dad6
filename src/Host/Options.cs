namespace Plumiver.Host;

/// <summary>The command line. Each option is followed by its value.</summary>
/// <param name="Data">Folder of the game's data.</param>
/// <param name="Store">Folder of the player's saves.</param>
/// <param name="Log">File that receives errors and reports.</param>
/// <param name="Commands">File through which another program drives the game.</param>
/// <param name="Sound">Any value: sound although the game is driven.</param>
/// <param name="MobileUi">Any value: move the full-screen button away, as on a phone.</param>
sealed record Options(
    string? Data = null, string? Store = null, string? Log = null, string? Commands = null, string? Sound = null, string? MobileUi = null)
{
    public static Options Parse(string[] args)
    {
        return new(Value("--data"), Value("--store"), Value("--log"), Value("--commands"), Value("--sound"), Value("--mobile-ui"));

        string? Value(string name)
        {
            int at = Array.IndexOf(args, name);
            return at >= 0 && at + 1 < args.Length ? args[at + 1] : null;
        }
    }
}

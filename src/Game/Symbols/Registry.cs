namespace Plumiver.Game;

/// <summary>Makes every class of the movie known: timelines find them by symbol, scripts by name.</summary>
public static class Symbols
{
    /// <summary>What stands before the linkage names of clips.</summary>
    public const string Prefix = MovieClip.LinkagePrefix;

    public static void Register(Rig content)
    {
        foreach (var row in LibraryClips.All) Add(Prefix + row.Name, null, _ => new LibraryClip(row));
        foreach (string name in LibraryMedia.Sounds) Add(name, null, _ => new LibrarySound(name));
        foreach (var (name, width, height) in LibraryMedia.Pictures)
            Add(name, null, args => new LibraryPicture(name, args.Length > 0 ? args[0].Int : width, args.Length > 1 ? args[1].Int : height));

        // classes with code come last: a screen that has been built replaces its row
        foreach (var (linkage, type, make) in SymbolClasses.All)
            Add(type.IsSubclassOf(typeof(MovieClip)) && linkage != PortalFade.Name ? Prefix + linkage : linkage, type, make);

        void Add(string name, Type? type, Func<Value[], AsObject?> make) =>
            Rt.Register(name, content.SymbolOfClass.GetValueOrDefault(name), type, make);
    }
}

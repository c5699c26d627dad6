namespace Plumiver.Game;

/// <summary>Makes every class of the movie known: timelines find them by symbol, scripts by name.</summary>
public static class Registry
{
    public static void Init(Rig content)
    {
        foreach (var row in LibraryClips.All) Add(ClipNames.Linkage(row.Name), null, _ => new LibraryClip(row));
        foreach (string name in LibraryMedia.Sounds) Add(name, null, _ => new LibrarySound(name));
        foreach (var (name, width, height) in LibraryMedia.Pictures)
            Add(name, null, args => new LibraryPicture(name, Size(args, 0, width), Size(args, 1, height)));

        // classes with code come last: a screen that has been built replaces its row
        foreach (var (name, type, make) in SymbolClasses.All)
            Add(type.IsSubclassOf(typeof(MovieClip)) ? ClipNames.Linkage(name) : name, type, make);

        void Add(string name, Type? type, Func<Value[], AsObject?> make) =>
            Rt.Register(name, content.SymbolOfClass.GetValueOrDefault(name), type, make);
    }

    // an argument that is there counts even when it is undefined
    static int Size(Value[] args, int i, int usual) => i < args.Length ? args[i].Int : usual;
}

/*
 * Makes native classes known to scripts under their full names, each with a factory and, for some,
 * a function that answers static members. Register describes them, and Add wraps each in a Statics
 * for Rt to keep; the factories and static members run only when a script asks.
 */
namespace Plumiver.Player;

/// <summary>The classes of the player that scripts look up by their full name.</summary>
public static class ApiClasses
{
    public static void Register()
    {
        Add("flash.filesystem.File", typeof(File), args => new File(args.Length > 0 ? args[0].ToString() : null), name => name switch
        {
            "applicationStorageDirectory" => File.applicationStorageDirectory,
            "applicationDirectory" => File.applicationDirectory,
            "desktopDirectory" => File.desktopDirectory,
            "documentsDirectory" => File.documentsDirectory,
            "userDirectory" => File.userDirectory,
            _ => null,
        });
        Add("flash.filesystem.FileStream", typeof(FileStream), _ => new FileStream());
        Add("flash.display.PNGEncoderOptions", typeof(PNGEncoderOptions), args => new PNGEncoderOptions(args.At(0).Truth));
        // Creating one hands out Instance, as the static member does, instead of making a new
        // object.
        Add("flash.desktop.NativeApplication", typeof(NativeApplication), _ => NativeApplication.Instance,
            name => name == "nativeApplication" ? NativeApplication.Instance : null);
    }

    static void Add(string name, Type type, Func<Value[], AsObject> make, Func<string, AsObject?>? read = null) =>
        Rt.RegisterClass(new Statics(name, type, make, read));

    /// <summary>A class value that answers static members; any other name is a dynamic one.</summary>
    sealed class Statics(string name, Type type, Func<Value[], AsObject> make, Func<string, AsObject?>? read) : AsClass(name, 0, type, make)
    {
        /// <summary>
        /// Null from the function means that the name isn't a static one, and the base looks it up.
        /// A static member therefore hides a dynamic one of the same name.
        /// </summary>
        public override Value GetMember(string name) => read?.Invoke(name) is { } member ? member : base.GetMember(name);
    }
}

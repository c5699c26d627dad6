/*
 * Checks what scripts see of objects: the order of members, access to primitives and null, calls
 * through members, classes and casts, and errors. Most steps go through Rt, which takes plain
 * values and turns failures into the texts scripts expect. Caught runs an action that must throw
 * and passes the exception through Rt.Err, so its tests compare exactly what a script's catch
 * would show. Since xunit builds a new instance for each test, each one starts its own platform
 * before it runs.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class ObjectTests
{
    readonly PlainPlatform platform = PlainPlatform.Start();

    /// <summary>
    /// Joins the names in listing order, so tests that use it check the order as well as the names.
    /// </summary>
    static string Keys(Value owner) => string.Join(' ', Rt.Keys(owner));

    /// <summary>The message of what a script would catch.</summary>
    internal static string Caught(Action action) => Rt.Err(Assert.ThrowsAny<Exception>(action)).ToString();

    /// <summary>
    /// Listing order follows slots, not age. Deleting "b" frees the second slot and "d" moves in.
    /// </summary>
    [Fact]
    public void A_new_member_takes_the_place_freed_last()
    {
        var thing = new AsPlain().With("a", 1).With("b", 2).With("c", 3);
        thing.DeleteMember("b");
        thing["d"] = 4;
        Assert.Equal("a d c", Keys(thing));

        thing.DeleteMember("a");
        thing.DeleteMember("d");
        // "a" freed the first slot and then "d" the second. The last one freed is filled first, so
        // "e" goes second, "f" first, and "g" finds no gap and goes to the end.
        thing["e"] = 5;
        thing["f"] = 6;
        thing["g"] = 7;
        Assert.Equal("f e c g", Keys(thing));
        Assert.Equal("""{"f":6,"e":5,"c":3,"g":7}""", JSON.stringify(thing));
    }

    [Fact]
    public void Only_members_that_scripts_added_are_listed_or_owned()
    {
        var list = new AsArray { ["extra"] = 1 };
        Assert.Equal("extra", Keys(list));
        Assert.True(Rt.Call(list, "hasOwnProperty", "extra").Truth);
        Assert.False(Rt.Call(list, "hasOwnProperty", "length").Truth);
        // The in operator also sees built-in members, which hasOwnProperty and the listing leave
        // out.
        Assert.True(Rt.In("length", list));
    }

    [Fact]
    public void Primitives_answer_their_methods_by_name()
    {
        Assert.Equal(3, Rt.Get("abc", "length"));
        Assert.Equal("b", Rt.Invoke(Rt.Get("abc", "charAt"), 1));
        Assert.Equal("ff", Rt.Call(255, "toString", 16));
        Assert.Equal("true", Rt.Call(true, "toString"));
        // Writing to a primitive does not throw, and the assignment still yields the value
        // assigned, as an expression in a script needs.
        Assert.Equal("x", Rt.Set("abc", "length", "x"));
    }

    [Fact]
    public void Null_has_no_members()
    {
        string Error(string name) => $"TypeError: Error #1009: Cannot access a property or method of a null object reference. ({name})";
        Assert.Equal(Error("x"), Caught(() => Rt.Get(Value.Null, "x")));
        // An index is named in the message just like a member, and a default Value fails as null
        // does.
        Assert.Equal(Error("3"), Caught(() => Rt.GetIndex(default, 3)));
        Assert.Equal(Error("x"), Caught(() => Rt.Set(Value.Null, "x", 1)));
        Assert.Equal(Error("x"), Caught(() => Rt.Call(Value.Null, "x")));
        Assert.Equal(Error("x"), Caught(() => Rt.Delete(Value.Null, "x")));
        // Asking for a member or listing them is allowed on null: the answers are false and
        // nothing, not an error.
        Assert.False(Rt.In("x", Value.Null));
        Assert.Empty(Rt.Keys(Value.Null));
    }

    [Fact]
    public void A_missing_member_counts_as_not_a_number()
    {
        var thing = new AsPlain { ["n"] = 5 };
        // The postfix form returns the old 5 and stores 6; the prefix form on the next line
        // returns the new value, 5.
        Assert.Equal((5, 6), (Rt.IncMember(thing, "n", 1, post: true), thing["n"].Number));
        Assert.Equal(5, Rt.IncIndex(thing, "n", -1, post: false));
        // A missing member does not start from 0: NaN is both returned and stored, so the member
        // exists afterwards.
        Assert.True(double.IsNaN(Rt.IncMember(thing, "x", 1, post: true)) && double.IsNaN(thing["x"].Number));
    }

    [Fact]
    public void Functions_and_classes_in_members_are_called()
    {
        var thing = new AsPlain { ["count"] = new AsFunc(args => args.Length), ["List"] = new AsClass("List", 0, null, AsArray.Make), ["n"] = 1 };
        Assert.Equal(2, thing.CallMember("count", [1, 2]));
        // Calling a member that holds a class constructs an object; a single number given to the
        // array class sets its length.
        Assert.Equal(3, Rt.Get(thing.CallMember("List", [3]), "length"));
        Assert.Equal("TypeError: Error #1006: n is not a function.", Caught(() => thing.CallMember("n", [])));

        // The first argument of call and apply is the receiver and is not passed on, so the
        // function counts one argument here. apply spreads an array into arguments and treats
        // anything else, such as 5, as none.
        Assert.Equal(1, Rt.Call(thing["count"], "call", thing, 5));
        Assert.Equal(2, Rt.Call(thing["count"], "apply", thing, new AsArray([5, 6])));
        Assert.Equal(0, Rt.Call(thing["count"], "apply", thing, 5));
    }

    [Fact]
    public void A_class_is_found_by_either_spelling_of_its_name()
    {
        // Registration has to come first, as the lookup by name finds registered classes.
        ApiClasses.Register();
        var file = Global.getDefinitionByName("flash.filesystem::File");
        Assert.Equal("flash.filesystem.File", Global.getQualifiedClassName(file));
        Assert.Equal("flash.filesystem.File", Global.getQualifiedClassName(Rt.New(file, "a.txt")));
        Assert.Equal(platform.Storage, file["applicationStorageDirectory"]["nativePath"]);
        Assert.Equal("flash.display::AsPlain", Global.getQualifiedClassName(new AsPlain()));
        Assert.Equal("ReferenceError: Error #1065: Variable Nothing is not defined.", Caught(() => Global.getDefinitionByName("Nothing")));
    }

    [Fact]
    public void Calling_a_class_with_one_argument_is_a_cast()
    {
        var type = Rt.Register("List", 7, typeof(AsArray), AsArray.Make);
        // With one argument the value comes back unchanged, and no array is made. Two arguments do
        // construct one, of length 2.
        Assert.Equal("x", Rt.Invoke(type, "x"));
        Assert.Equal(2, Rt.Invoke(type, 1, 2)["length"]);
        Assert.Same(type, Rt.FindClass(7));
        // A string that spells a class name is not a class, even when that class is registered.
        Assert.Equal("TypeError: Error #1007: Instantiation attempted on a non-constructor.", Caught(() => Rt.New("List")));
        Assert.Equal("TypeError: Error #1006: value is not a function.", Caught(() => Rt.Invoke(Value.Null)));
    }

    /// <summary>
    /// A thrown script value comes out bare, known .NET exceptions become the player's numbered
    /// errors, and others keep their type name and message under a plain Error.
    /// </summary>
    public static TheoryData<Exception, string> Failures => new()
    {
        { Throw.RangeError("far"), "RangeError: far" },
        { new AsThrow(5), "5" },
        { new NullReferenceException(), "TypeError: Error #1009: Cannot access a property or method of a null object reference." },
        { new InvalidCastException(), "TypeError: Error #1034: Type Coercion failed." },
        { new IndexOutOfRangeException(), "RangeError: Error #2006: The supplied index is out of bounds." },
        { new ArgumentOutOfRangeException(), "RangeError: Error #2006: The supplied index is out of bounds." },
        { new InvalidDataException("odd"), "Error: InvalidDataException: odd" },
    };

    [Theory, MemberData(nameof(Failures))]
    public void Scripts_catch_every_failure_as_a_value(Exception failure, string text) => Assert.Equal(text, Rt.Err(failure).ToString());

    [Fact]
    public void Errors_keep_what_scripts_write()
    {
        // errorID is a typed member, so the text "12" is converted to a number, while "more" is
        // simply added.
        var error = new TypeError("x") { ["errorID"] = "12", ["more"] = 1 };
        Assert.Equal((12, 1), (error.errorID, error["more"].Int));
        Assert.Equal("TypeError: x", Rt.Invoke(error["getStackTrace"]).ToString());
        // A null message is written as empty text, not as the word null.
        error["message"] = Value.Null;
        Assert.Equal("TypeError: ", error.toString());
        Assert.Equal("Error: ", new Error().toString());
    }

    [Fact]
    public void What_is_missing_is_logged_once()
    {
        // Two calls on different numbers both yield undefined but leave a single line in the log:
        // it is kept per method, not per call.
        Assert.True(Rt.Call(1, "toLocaleString").IsUndefined && Rt.Call(2, "toLocaleString").IsUndefined);
        Assert.Equal(["[not implemented] Number.toLocaleString"], platform.Lines);
    }
}

/*
 * Carries script errors through C# code and back. A script value travels inside an AsThrow, and
 * Rt.Err turns an exception back into the value that a script's catch receives. The methods of
 * Throw only build the exception and leave the throw to their caller, so they can also stand after
 * ?? in an expression. Failures raised by .NET itself, such as a null reference, become the
 * matching script error in Rt.Err, and those it has no case for become a plain Error with the
 * exception's type and message.
 */
namespace Plumiver.Player;

/// <summary>The exception that carries a value thrown by a script.</summary>
public sealed class AsThrow(Value value) : Exception
{
    public Value Value => value;
    public override string Message => value.ToString();
}

/// <summary>An error as scripts catch it.</summary>
[Script]
public partial class Error(Value message = default, string name = nameof(Error)) : AsObject
{
    public string? message = message.Text ?? "";
    public string? name = name;
    public int errorID;

    public string getStackTrace() => toString();
    /// <summary>
    /// Reads both fields at the time of the call, so later changes to them show: new
    /// RangeError("x") gives "RangeError: x".
    /// </summary>
    public override string toString() => $"{name}: {message}";
}

/// <summary>
/// Here and below, nameof supplies the name that scripts read, so renaming a class also changes its
/// error texts.
/// </summary>
public sealed class ArgumentError(Value message = default) : Error(message, nameof(ArgumentError));
public sealed class IOError(Value message = default) : Error(message, nameof(IOError));
public sealed class IllegalOperationError(Value message = default) : Error(message, nameof(IllegalOperationError));
public sealed class RangeError(Value message = default) : Error(message, nameof(RangeError));
public sealed class ReferenceError(Value message = default) : Error(message, nameof(ReferenceError));
public sealed class SecurityError(Value message = default) : Error(message, nameof(SecurityError));
public sealed class TypeError(Value message = default) : Error(message, nameof(TypeError));

/// <summary>Makes the errors that scripts can catch: <c>throw Throw.RangeError("...")</c>.</summary>
public static class Throw
{
    /// <summary>
    /// After new, the name means the class and not this method, so nothing here calls itself.
    /// </summary>
    public static AsThrow Error(string message) => new(new Error(message));
    public static AsThrow ArgumentError(string message) => new(new ArgumentError(message));
    public static AsThrow IOError(string message) => new(new IOError(message));
    public static AsThrow RangeError(string message) => new(new RangeError(message));
    public static AsThrow ReferenceError(string message) => new(new ReferenceError(message));
    public static AsThrow TypeError(string message) => new(new TypeError(message));

    /// <summary>
    /// Rt.Err uses this too, so a .NET index failure reads the same to a script as an explicit
    /// check.
    /// </summary>
    public static AsThrow OutOfBounds() => RangeError("Error #2006: The supplied index is out of bounds.");

    /// <summary>Scripts reached for a member of nothing.</summary>
    public static AsThrow NullAccess(string name) =>
        TypeError($"Error #1009: Cannot access a property or method of a null object reference. ({name})");
}

partial class Rt
{
    /// <summary>What a script catches: the value that was thrown, or an error for a failure of the player's own.</summary>
    public static Value Err(Exception failure) => failure switch
    {
        AsThrow thrown => thrown.Value,
        NullReferenceException => new TypeError("Error #1009: Cannot access a property or method of a null object reference."),
        InvalidCastException => new TypeError("Error #1034: Type Coercion failed."),
        IndexOutOfRangeException or ArgumentOutOfRangeException => Throw.OutOfBounds().Value,
        _ => new Error($"{failure.GetType().Name}: {failure.Message}"),
    };
}

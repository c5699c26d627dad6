using System.Runtime.InteropServices;
using System.Text;

namespace Plumiver.Engine;

/// <summary>The terminal that the program was started from.</summary>
public static partial class Terminal
{
    const int Starter = -1;

    /// <summary>
    /// Makes sure that an answer reaches the terminal; false where there is none to read it. On Windows, a program with a window enters
    /// the console only for this: as long as it is there, closing the console would end the game as well.
    /// </summary>
    public static bool Enter()
    {
        if (!OperatingSystem.IsWindows()) return !Console.IsErrorRedirected;

        // what leads to a file is kept: Windows may put the console in its place
        var output = Console.Out;
        var errors = Console.Error;
        if (!AttachConsole(Starter)) return false;

        // only another encoding has .NET look again where it had found no console; this one shows the letters of every language
        Console.OutputEncoding = Encoding.Unicode;
        if (output != TextWriter.Null) Console.SetOut(output);
        if (errors != TextWriter.Null) Console.SetError(errors);
        return true;
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}

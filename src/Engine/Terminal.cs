using System.Runtime.InteropServices;

namespace Plumiver.Engine;

/// <summary>The terminal that the program was started from.</summary>
public static partial class Terminal
{
    const int Starter = -1;

    /// <summary>
    /// Makes sure that an answer reaches the terminal; false where there is none to read it. On Windows, a program with a window enters
    /// the console only for this: as long as it is there, closing the console would end the game as well.
    /// </summary>
    public static bool Enter() => OperatingSystem.IsWindows() ? AttachConsole(Starter) : !Console.IsErrorRedirected;

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}

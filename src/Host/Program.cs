/*
 * Runs the game and turns its end into an exit code: 0 for a good end or --help, 1 for a recorded
 * failure or an EngineException, 2 for a wrong command line.
 */
using Plumiver.Engine;

namespace Plumiver.Host;

static class Program
{
    static int Main(string[] args)
    {
        if (args.Contains("--help"))
        {
            Terminal.Enter();
            Console.WriteLine(Options.Help);
            return 0;
        }
        try
        {
            using var host = new GameHost(Options.Parse(args), new Settings("Plumiver", EnginePlatform.FirstWidth, EnginePlatform.FirstHeight));
            host.Loop.Run();
            // Failure is read before the host is disposed, which happens on leaving the try block.
            return host.Failure == null ? 0 : 1;
        }
        catch (ArgumentException mistake)
        {
            Terminal.Enter();
            Console.Error.WriteLine($"{mistake.Message}\n\n{Options.Help}");
            return 2;
        }
        catch (EngineException missing)
        {
            string reason = $"Plumiver needs a desktop with OpenGL 3.3.\n{missing.Message}";
            bool isRead = Terminal.Enter();
            Console.Error.WriteLine(reason);
            // Only when Terminal.Enter answered false does the reason go to Shell.Excuse as well.
            if (!isRead) Shell.Excuse("Plumiver", reason);
            return 1;
        }
    }
}

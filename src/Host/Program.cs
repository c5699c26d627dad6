using Plumiver.Engine;

namespace Plumiver.Host;

static class Program
{
    static int Main(string[] args)
    {
        using var host = new GameHost(Options.Parse(args), new Settings("Plumiver", EnginePlatform.FirstWidth, EnginePlatform.FirstHeight));
        host.Loop.Run();
        return host.Failure == null ? 0 : 1;
    }
}

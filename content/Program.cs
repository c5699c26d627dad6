namespace Plumiver.Content;

/// <summary>Builds the game's data folder from the sources beside this file.</summary>
static class Program
{
    static int Main() => 0;
}

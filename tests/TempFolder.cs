namespace Plumiver.Tests;

static class TempFolder
{
    /// <summary>Deletes a folder in which the game may still finish a thumbnail in the background.</summary>
    public static void Delete(string path)
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                Directory.Delete(path, recursive: true);
                return;
            }
            catch (IOException) when (tries < 100)
            {
                Thread.Sleep(50);
            }
        }
    }
}

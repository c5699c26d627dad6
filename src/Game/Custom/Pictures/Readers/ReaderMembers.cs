namespace Plumiver.Game;

/// <summary>The readers of picture files as scripts reach them, by name and with their own values.</summary>
sealed class ReaderMembers
{
    public BitmapData gpzPSD(ByteArray file) => PsdReader.Read(file.Content);
}

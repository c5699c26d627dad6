namespace Plumiver.Tables;

/// <summary>How many of a kind a screen has room for: its clip has a place for each, and its code counts through them.</summary>
static class Counts
{
    /// <summary>Lines of a skit that its editor shows at once, and the tunes to choose from.</summary>
    public const int SkitRows = 5, SkitTracks = 16;

    /// <summary>How two speakers can stand, and how many of those are on one tab of the picker.</summary>
    public const int Shots = 125, ShotsOnTab = 25;

    /// <summary>Lines of text in the largest speech bubble.</summary>
    public const int BubbleLines = 6;

    public const int FriendsOnPage = 10, FriendPages = 11;
}

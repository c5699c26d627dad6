namespace Plumiver.Tables;

/// <summary>The friend levels from which something changes; the highest is 20.</summary>
static class FriendLevel
{
    public const int Strangers = 1, GoodFriends = 3, BestFriends = 10;
}

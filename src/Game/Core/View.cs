namespace Plumiver.Game;

/// <summary>What the home screen shows of itself, by the numbers that <c>numopen</c> holds.</summary>
static class View
{
    public const int Home = 1, Codes = 2, Face = 4, FaceAndHair = 5, AllSlots = 6, ProfileCard = 7;
}

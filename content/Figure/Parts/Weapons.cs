namespace Plumiver.Content;

/// <summary>What the hand holds: the grip at 0,0, upright.</summary>
sealed partial class Wardrobe
{
    void Weapons()
    {
        Upright(3, 18, 20, 25, 27, 28, 30, 40, 44);
        DrawAll(ArmsAndWands, Playthings, HouseholdThings);
    }
}

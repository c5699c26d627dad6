using static Plumiver.Content.Notions;

namespace Plumiver.Content;

/// <summary>What the hand holds: the grip at 0,0, upright.</summary>
sealed partial class Weapons : Category
{
    public override void Describe()
    {
        Upright(3, 18, 20, 25, 27, 28, 30, 40, 44);
        AddAll(ArmsAndWands, Playthings, HouseholdThings);

        // what would spill or dangle is kept level, however the hand leans
        Func<Piece[]>[] level = [.. Armoury.Level, .. Magic.Level, .. Food.Level, .. Pastimes.Level, .. Tools.Level, .. Keepsakes.Level];
        foreach (var (frame, thing) in Numbered("68-188",
            [.. Armoury.All, .. Magic.All, .. Food.All, .. Pastimes.All, .. Tools.All, .. Keepsakes.All]))
        {
            bool isLevel = level.Contains(thing);
            Cloth($"weapon/{frame}", isLevel ? () => ClearOfTheArm(thing()) : thing, edge: 1.1);
            if (isLevel) Upright(frame);
        }

        Adorn("weapon", "47-67", 1.3, Adorned.Held);
    }

    /// <summary>What stands right on its grip would hide behind a hanging arm, so the hand takes it by its side.</summary>
    static Piece[] ClearOfTheArm(Piece[] thing)
    {
        var box = Layer.Span(thing.Select(piece => piece.Fill.Path.TightBounds));
        bool stands = box.Bottom < 11 && box.MidX < 7;
        return stands ? Set(-box.Left - 4, 10, 0, 1, thing) : thing;
    }
}

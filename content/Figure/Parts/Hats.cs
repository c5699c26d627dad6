using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>Hats, on the head grid: wide enough for every hair.</summary>
sealed partial class Hats : Category
{
    void Hat(int frame, params Piece[] pieces) => Cloth($"hat/{frame}", pieces, edge: 1.6, line: 1.2);

    public override void Describe()
    {
        AddAll(BrimmedHats, CapsAndHoods, CrownsAndBands, CostumeHats);
        foreach (var (frame, hat) in Numbered("53-60 63 65-117", [.. TownHats.All, .. StoryHats.All, .. AnimalHats.All, .. SillyHats.All]))
            Cloth($"hat/{frame}", () => Set(HairMiddle, 0, 0, 1, hat()), edge: 1.5, line: 1.2);
    }

    /// <summary>A close-fitting cap over all the hair, and the band round it.</summary>
    const string cap = "-71,-38! -72,-70 -50,-99 -14,-114 14,-117 44,-113 79,-96 98,-66 96,-38! 54,-54 12,-58 -32,-54";
    const string brim = "-73,-46! -34,-62 12,-67 58,-62 99,-45! 98,-28! 57,-45 12,-50 -33,-45 -72,-29!";
    const string capShine = "-58,-70,0 -46,-88,2.8 -28,-99,0";
    const string hairBand = "-66,-32! -48,-66 -16,-82 13,-85 44,-81 74,-63 90,-30! 85,-26! 68,-56 42,-72 13,-76 -14,-73 -42,-59 -61,-28!";
    const string hood =
        "-62,34! -82,-14 -76,-72 -40,-110 14,-130! 68,-110 102,-72 108,-14 84,40! 76,8 74,-26 54,-54 12,-64 -30,-54 -54,-24 -57,8";
    const string hoodRim = "-62,35! -66,4 -62,-28 -35,-62 12,-73 59,-62 83,-29 86,8 84,41! 75,8 73,-26 54,-53 12,-63 -30,-53 -53,-24 -56,8";

    /// <summary>Three feathers above an ear; the side is -1 or 1.</summary>
    static IEnumerable<Piece> HeadWing(int side) => new[] { (104, -56), (106, -78), (94, -100) }
        .Select(tip => new Piece(Ribbon(
            $"{13 + side * 68},-46,4 {13 + side * (tip.Item1 + 72) / 2},{(tip.Item2 - 42) / 2},8 {13 + side * tip.Item1},{tip.Item2},0"),
            c3));

    /// <summary>Rings of plaited straw.</summary>
    static Line[] Weave(double from, double to) => [.. Enumerable.Range(0, 5).Select(i =>
    {
        var y = from + (to - from) * i / 4;
        return (Line)$"-60,{y},0 12,{y + 11},.5 86,{y},0";
    })];

    /// <summary>The ribs of a knitted brim, along its curve.</summary>
    static Line[] Ribs(double y, double height) => [.. new[] { -58, -44, -30, -16, -2, 12, 26, 40, 54, 68, 83 }.Select(x =>
    {
        var top = y + Math.Pow((x - 12) / 86.0, 2) * 21;
        return Ribbon($"{x},{top},.5 {x},{top + height},.5");
    })];
}

using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>One part by itself, in a cell: the frame chooses the kind of part, the clips on it show the style.</summary>
static class Previews
{
    /// <summary>A clip of a part, as it lies to the others; a negative size mirrors it. Lower limbs lie below upper ones.</summary>
    readonly record struct Piece(string Class, float X = 0, float Y = 0, float Size = 1, bool Below = false);

    /// <summary>The kinds of parts in the game's order, each with its clips from "itemx" on.</summary>
    static readonly (string Name, Piece[] Pieces)[] kinds =
    [
        ("rearhair", [new("rearhair_2678")]),
        ("fronthair", [new("fronthair_3273")]),
        ("backhair", [new("backlowerhair_263")]),
        ("ponytail", [new("ponytail_15")]),
        ("ahoge", [new("ahoge_4409")]),
        ("eyes", [new("eyesall_2343")]),
        ("pupil", [new("pupils_2348")]),
        ("mouth", [new("expressionmouths_2228")]),
        ("eyebrows", [new("eyebrows_4916")]),
        ("glasses", [new("glasses_2594")]),
        ("accessory", [new("accessory_2237")]),
        ("shirt", [new("bodyshirt_1572"), new("shirtbelt_1845")]),
        ("sleeves", [new("shoudlersleeves_780"), new("sleevehand_2149", 0, 24, Below: true)]),
        ("pants",
        [
            new("thigh_1335", 6.4f, 2), new("pantsleg_1392", 6.4f, 40, Below: true), new("pantsleg_1392", -6.4f, 40, Below: true), new("thigh_1335", -6.4f, 2),
            new("pantspelvis_1569"),
        ]),
        ("belt", [new("beltbelt_1719")]),
        ("gloves", [new("glovehand_2098", 13), new("glovebackhand_854", -13, 0, -1)]),
        ("shoes", [new("shoe_1460")]),
        ("hat", [new("hat_4515")]),
        ("other", [new("otherhat_4343")]),
        ("scarf", [new("scarf_1975")]),
        ("cape", [new("cape_527")]),
        ("wings", [new("wing_727")]),
        ("tail", [new("tail_599")]),
        ("weapon", [new("weapon_981")]),
        ("backweapon", [new("weapon_981")]),
        ("shield", [new("shield_1924")]),
    ];

    /// <summary>A row shows the first eye alone.</summary>
    static readonly Placed firstEye = new Placed(Class("eyesall_2343"), "itemx").At(36, 0, 1.2f);

    static readonly string[] onlyInCells = ["rearhair", "fronthair", "backhair", "ponytail", "ahoge", "mouth", "eyebrows"];

    const float Width = 89, Height = 63, Largest = 1.9f;

    static readonly Extent figure = MakeExtent();

    static Extent MakeExtent()
    {
        var movie = new Movie();
        Figure.Shared.AddTo(movie);
        return new(movie.Classes());
    }

    /// <summary>The picker's cell, which can be pressed; and the rows of hair, mouth and eyebrows.</summary>
    public static readonly Clip Cell = Make("previewbox1_4915", kinds, true);

    /// <summary>All other rows.</summary>
    public static readonly Clip Row = Make("smmalboxall_4922", [.. kinds.Where(k => !onlyInCells.Contains(k.Name))], false);

    static Clip Make(string @class, (string Name, Piece[] Pieces)[] kinds, bool pressed)
    {
        var clip = new Clip(@class);
        for (int frame = 1; frame <= kinds.Length; frame++)
            clip[frame] =
            [
                // melts into the well of a row, and lies on a card in the picker
                Round(-45, -33, 90, 66, 7, Seen(SKColor.Parse("#DAD7F6"))),
                .. pressed || kinds[frame - 1].Name != "eyes" ? Fitted(kinds[frame - 1].Pieces) : [firstEye],
                .. pressed ? [Area("itembt", -49, -42, 98, 84).Keep()] : (Placed[])[],
            ];
        return clip;
    }

    /// <summary>Sized so that most styles fill the cell, and the largest stay on its card.</summary>
    static IEnumerable<Placed> Fitted(Piece[] pieces)
    {
        var placed = pieces.Select(piece => new Placed(Class(piece.Class)).At(piece.X, piece.Y, piece.Size, Math.Abs(piece.Size))).ToArray();
        SKRect Room(float further) => Extent.Around(pieces.Zip(placed, (piece, at) => Extent.Mapped(figure.Usual(piece.Class, further), at.Matrix)));
        static float Fit(SKRect box, float width, float height) => Math.Min(width / box.Width, height / box.Height);

        SKRect most = Room(0.25f), all = Room(0.03f);
        float size = Math.Min(Largest, Math.Min(Fit(most, Width, Height), Fit(all, 98, 84)));
        // what reaches far on one side pulls the middle there
        var box = SKRect.Create((most.MidX + all.MidX) / 2, (most.MidY + all.MidY) / 2, 0, 0);

        return placed
            .Select((thing, n) => thing.At(-box.MidX * size, -box.MidY * size, size) with { Name = n == 0 ? "itemx" : $"itemx{n + 1}" })
            .Zip(pieces).OrderByDescending(pair => pair.Second.Below).Select(pair => pair.First);
    }
}

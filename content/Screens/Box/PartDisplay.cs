using System.Numerics;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>How a part is laid out when nobody wears it: shoes side by side, a fringe on a dummy's head, a sword aslant.</summary>
/// <param name="largest">How far a small style is enlarged, at most: a stud is not to look like a medal.</param>
/// <param name="pieces">In the order in which the game counts them.</param>
sealed class PartDisplay(float largest, params PartDisplay.Piece[] pieces)
{
    /// <summary>A clip of the figure, at one place or, as a pair, at two. The two must not overlap: they share their layers.</summary>
    public sealed record Piece(string Class, params Matrix3x2[] Places)
    {
        /// <summary>Lies below the other pieces, as a lower limb does.</summary>
        public bool Below { get; init; }

        /// <summary>What of a dummy shows behind it, and before it.</summary>
        public Placed? Behind { get; init; }
        public Placed? Before { get; init; }

        /// <summary>Hair that grows only behind the head gets a crown in its own colours, or the dummy would look bald.</summary>
        public bool Crowned { get; init; }

        /// <summary>Shows behind wide, flat styles only: two ears or painted cheeks mean nothing without a head between.</summary>
        public Placed? BehindFlat { get; init; }
    }

    /// <summary>One style: the layers of each piece, and the box round all of them.</summary>
    public sealed record Look(Placed[][] Pieces, SKRect Box, float Largest)
    {
        /// <summary>What puts it in the middle of a room round the origin.</summary>
        public Matrix3x2 Into(SKSize room) => Box.IsEmpty ? Matrix3x2.Identity
            : Matrix3x2.CreateTranslation(-Box.MidX, -Box.MidY) * Matrix3x2.CreateScale(Math.Min(Largest, Fit(Box, room)));
    }

    /// <summary>The figure's own pictures bear so much enlarging.</summary>
    const float BlurredAbove = 1.5f;

    /// <summary>What is wider reaches from cheek to cheek.</summary>
    const float Wide = 60;

    static readonly Dictionary<string, Clip> figure = FigureClasses();
    static readonly Extent extent = new(figure);

    // a dummy's limbs are cut short, which leaves more room for what they wear
    static readonly Drawing
        head = Dummy(figure["headskin_2216"]),
        cheeks = Kit.Window(-64, -24, 140, 76, head, 0),
        face = Dummy(Figure.Shared.FaceBelowCrown()),
        iris = Kit.Round(-12, -14, 24, 28, 12, SKColor.Parse("#E6D0F5")),
        chest = Kit.Window(-20, -62, 40, 38, Dummy("body"), 12),
        hand = Kit.Window(-12, 12, 24, 40, Dummy("handx"), 0),
        foot = Kit.Window(-20, 34, 40, 30, Dummy("foot"), 0);

    static readonly Matrix3x2 here = Matrix3x2.Identity, mirrored = Matrix3x2.CreateScale(-1, 1);
    static readonly Matrix3x2 shoulder = Matrix3x2.CreateRotation(-0.42f) * At(12.2f, -50.5f), forearm = At(0, 24) * shoulder;

    static readonly Dictionary<string, PartDisplay> all = new()
    {
        ["rearhair"] = new(1, new Piece("rearhair_2678", here) { Crowned = true, Before = face }),
        ["fronthair"] = new(1, new Piece("fronthair_3273", here) { Behind = head }),
        ["backhair"] = new(1, new Piece("backlowerhair_263", here) { Crowned = true, Before = face }),
        ["ponytail"] = new(1, new Piece("ponytail_15", here) { Crowned = true, Before = face }),
        ["ahoge"] = Alone("ahoge_4409", 1.6f),
        ["eyes"] = Alone("eyesall_2343", 1),
        ["pupil"] = new(2.4f, new Piece("pupils_2348", here) { Behind = iris }),
        ["mouth"] = Alone("expressionmouths_2228", 2.4f),
        ["eyebrows"] = Alone("eyebrows_4916", 1.2f),
        ["glasses"] = Alone("glasses_2594", 1.2f),
        ["accessory"] = new(2.4f, new Piece("accessory_2237", At(6, 3)) { BehindFlat = cheeks }),
        ["shirt"] = new(1.6f, new("bodyshirt_1572", here), new("shirtbelt_1845", here)),
        ["sleeves"] = new(BlurredAbove,
            new("shoudlersleeves_780", shoulder, shoulder * mirrored),
            new("sleevehand_2149", forearm, forearm * mirrored) { Below = true, Behind = chest })
        { TwoToned = true },
        ["pants"] = new(2,
            new("thigh_1335", Leg(1)), new("pantsleg_1392", At(0, 38) * Leg(1)) { Below = true },
            new("pantsleg_1392", At(0, 38) * Leg(-1)) { Below = true }, new("thigh_1335", Leg(-1)), new("pantspelvis_1569", here))
        { TwoToned = true },
        ["belt"] = new(2.4f, new Piece("beltbelt_1719", here)) { TwoToned = true },
        ["gloves"] = new(2.6f,
            new("glovehand_2098", At(9, 0)) { Behind = hand.At(9, 0) },
            new("glovebackhand_854", At(9, 0) * mirrored) { Behind = hand.At(9, 0).Through(SKMatrix.CreateScale(-1, 1)) }),
        ["shoes"] = new(2.2f, new Piece("shoe_1460", At(-12, 0), At(12, 0)) { Behind = foot.At(-12, 0) + foot.At(12, 0) }),
        ["hat"] = Alone("hat_4515", 1.2f),
        ["other"] = new(1.8f, new Piece("otherhat_4343", At(4, -72)) { BehindFlat = head }),
        ["scarf"] = Alone("scarf_1975", 2.2f),
        ["cape"] = Alone("cape_527", 1.4f),
        ["wings"] = new(1.2f, new Piece("wing_727", At(4, 0), At(4, 0) * mirrored)),
        ["tail"] = Alone("tail_599", 1.6f),
        ["weapon"] = new(1.8f, new Piece("weapon_981", here)) { Leans = true },
        ["shield"] = Alone("shield_1924", 1.6f),
    };

    // rows and picker show the same new clips and pictures
    readonly Dictionary<(Piece, Frame), Placed[]> laidOut = [];

    /// <summary>Slender styles are turned, since a room is widest from corner to corner.</summary>
    bool Leans { get; init; }

    /// <summary>New characters have these in one dark colour, so light lies on the second to tell it from the first.</summary>
    bool TwoToned { get; init; }

    /// <summary>The numbers of the pieces, from 1, the lowest first.</summary>
    public IEnumerable<int> Order => Enumerable.Range(1, pieces.Length).OrderByDescending(n => pieces[n - 1].Below);

    public IEnumerable<int> Styles => figure[pieces[0].Class].Frames.Keys;

    public static PartDisplay Of(PartCategory part) => all[part.Name == "backweapon" ? "weapon" : part.Name];

    public Look Style(int style)
    {
        Placed[][] layers = [.. pieces.Select(piece => LayOut(piece, figure[piece.Class][style]))];
        var box = Around(layers);
        if (Leans && box.Height > 2 * box.Width)
        {
            var turn = Matrix3x2.CreateRotation(MathF.PI / 4);
            layers = [.. layers.Select(piece => piece.Select(layer => layer with { Matrix = layer.Matrix * turn }).ToArray())];
            box = Around(layers);
        }
        return new(layers, box, largest);
    }

    Placed[] LayOut(Piece piece, Frame frame)
    {
        if (laidOut.TryGetValue((piece, frame), out var known)) return known;

        // a thigh brings its skin along
        var layers = frame.Select(layer => layer.Name == "skinc" ? layer with { Thing = new Clip([]) } : layer);
        if (piece.Crowned) layers = layers.Select(Figure.Shared.Crowned);
        var box = Around([[.. layers]]);
        if (Math.Min(largest, Fit(box, Previews.CellRoom)) > BlurredAbove) layers = layers.Select(layer => Figure.Resampled(layer, 2));
        if (TwoToned) layers = layers.SelectMany(layer => layer.Name == "c3" ? new[] { layer, Sheen(layer) } : [layer]);
        var behind = box.Width > Math.Max(Wide, 2 * box.Height) ? piece.BehindFlat ?? piece.Behind : piece.Behind;
        Placed?[] stack = [behind, .. layers.Select(layer => Put(layer, piece.Places)), piece.Before];
        return laidOut[(piece, frame)] = [.. stack.OfType<Placed>()];
    }

    /// <summary>Light in the shape of a layer. It has no name, so the game leaves it white.</summary>
    static Placed Sheen(Placed layer) => layer with { Name = "", Tint = new(0, 0, 0, 0.3f, 255, 250, 242) };

    /// <summary>The game colours a layer by its name, so a pair needs one clip that holds both.</summary>
    static Placed Put(Placed layer, Matrix3x2[] places) => places is [var only]
        ? layer with { Matrix = layer.Matrix * only }
        : new(new Clip([.. places.Select(place => layer with { Name = "", Matrix = layer.Matrix * place })]), layer.Name);

    static SKRect Around(Placed[][] pieces) => Extent.Around(
        from layer in pieces.SelectMany(piece => piece)
        where layer.Name is not ("wink1" or "wink2")    // the game hides them
        select Extent.Mapped(extent.Of(layer.Thing), layer.Matrix));

    static float Fit(SKRect box, SKSize room) => Math.Min(room.Width / box.Width, room.Height / box.Height);
    static Matrix3x2 At(float x, float y) => Matrix3x2.CreateTranslation(x, y);

    /// <summary>Legs stand apart and are shortened: at their true length, trousers would be slivers in a cell.</summary>
    static Matrix3x2 Leg(int side) => Matrix3x2.CreateScale(1.08f, 0.66f) * Matrix3x2.CreateRotation(-0.26f * side) * At(6.4f * side, 3);

    static PartDisplay Alone(string @class, float largest) => new(largest, new Piece(@class, here));

    /// <summary>Bare skin in pale lilac, which no part is taken for.</summary>
    static Drawing Dummy(Clip skin) => Dressed.Plain(skin).Coloured(new(0.53f, 0.72f, 0.6f, 1, 109, 90, 168));

    static Drawing Dummy(string limb) => Dummy(Child(Child(Figure.Shared.Rig, limb), "skinc"));
    static Clip Child(Clip clip, string name) => (Clip)clip[1].First(child => child.Name == name).Thing;

    static Dictionary<string, Clip> FigureClasses()
    {
        var movie = new Movie();
        Figure.Shared.AddTo(movie);
        return movie.Classes();
    }
}

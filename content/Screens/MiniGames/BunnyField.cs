/*
 * Describes the bunny game as data: a clip for one hole, the ten places where it stands, the
 * scenery, and the areas that take the taps. A hole's frames are computed from a few frame
 * constants, which also serve as its labels, so a run is moved by changing its constant. Holes and
 * tap areas share the numbers 1 to 10 and take their positions from the same method, which keeps
 * them together.
 */
using SkiaSharp;
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>A meadow with ten holes, and five kinds of bunnies to come out of them.</summary>
static class BunnyField
{
    const float Size = 112, Raised = 124;

    // where the runs of a hole begin; its class ends each of them
    const int PopUp = 3, Late = 10, Catch = 20, Miss = 47, Frames = 66;

    /// <summary>
    /// The order here and in the faces below decides the frame numbers of the clips built from
    /// them.
    /// </summary>
    static readonly (string Class, string Sketch)[] kinds =
    [
        ("wemush_5305", "white bunny"), ("wems2_5306", "pink bunny"), ("wems3_5307", "brown bunny"),
        ("wems4_5308", "lilac bunny"), ("wems5_5309", "blue bunny"),
    ];

    static readonly string[] faces = ["curious", "surprised", "munching", "delighted"];

    /// <summary>It stands on the origin.</summary>
    static Drawing Bunny(string kind, string face) => (Sketch(kind, Size) + Sketch(face, Size)).At(0, -Size / 2);

    /// <summary>
    /// Two choices are nested: the outer clip picks the kind, the inner one the face, so frame 3 of
    /// a bunny is the munching one. Here n counts from 1.
    /// </summary>
    static readonly Clip bunnies = OneOf("wemmetbunnys_5304", kinds.Length, n =>
        Named("bunny", Switch(kinds[n - 1].Class, [.. faces.Select(face => (Placed)Bunny(kinds[n - 1].Sketch, face))])));

    static Drawing Oval(float width, float height, string colour) =>
        Disc(0, 0, 50, SKColor.Parse(colour)).Through(SKMatrix.CreateScale(width / 100, height / 100));

    /// <summary>
    /// The middle oval is 128 by 44, the same curve as the outer edge of the lip, so the two must
    /// change together.
    /// </summary>
    static Drawing Pit => Oval(146, 54, "#5FAE62").At(0, 3) + Oval(128, 44, "#C9905C") + Oval(104, 30, "#54303F");

    /// <summary>The near edge of a hole, which hides where its bunny ends.</summary>
    static Drawing Lip => Fill("M-64 0A64 22 0 0 0 64 0H52A52 12 0 0 1 -52 0Z", SKColor.Parse("#DDA971"));

    /// <summary>
    /// The parts are made once, before the frames, so that all 66 frames reuse the same objects.
    /// </summary>
    static Clip MakeHole()
    {
        Placed pit = Pit, lip = Lip, bunny = Named("bunny", bunnies), candy = Named("candy", new Clip(Sketch("candy", 44)));
        Placed heart = Gifts.Sign("heart", 0, 0, 34), cross = Gifts.Sign("wrong", 0, 0, 50), late = Shout("Too late!", 19, Red);
        return Animate("rabbitbour_5303", Frames, frame =>
        {
            // How far the bunny is out, from 0 to 1, slightly more while it pops up. It rises in
            // frames 3 to 9; in the late run it sinks from 0.8 at frame 10 to 0 at 14; once caught
            // it stays up until 38 and is gone at 43.
            float up = frame switch
            {
                < PopUp or >= Miss => 0,
                < Late => Pop(Progress(frame, PopUp - 1, Late - 1)),
                < Catch => 1 - Progress(frame, Late - 1, Late + 4),
                _ => 1 - Progress(frame, Catch + 18, Catch + 23),
            };
            // The list must keep its length and order in every frame, because Animate takes the
            // depth from the position. The bunny stands between pit and lip: its foot at y 15
            // falls within the lip, which covers 12 to 22 in the middle.
            return
            [
                pit,
                bunny.At(0, 15, 0.7f + 0.3f * up, Math.Max(up, 0.01f)).ShownIf(up > 0),
                lip,
                candy.At(0, -70 + 62 * Ease(Progress(frame, Catch, Catch + 6))).ShownIf(frame is >= Catch and < Catch + 17),
                heart.At(48, -50 - 40 * Progress(frame, Catch, Miss)).Faded(frame < Catch ? 0 : 1 - Progress(frame, Miss - 9, Miss - 1)),
                late.At(0, -40 - 16 * Progress(frame, Late, Catch)).ShownIf(frame is >= Late and < Catch - 1),
                cross.At(0, -16, Pop(Progress(frame, Miss - 2, Miss + 4))).Faded(frame < Miss ? 0 : 1 - Progress(frame, Frames - 6, Frames)),
            ];
        }, ("popup", PopUp), ("late", Late), ("catch", Catch), ("miss", Miss));
    }

    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below the bunnies and
    /// above the game that uses it.
    /// </summary>
    static readonly Clip hole = MakeHole();

    /// <summary>Rows of three, four and three.</summary>
    static (float X, float Y) Place(int n) => n switch
    {
        <= 3 => (425 + 196 * (n - 2), 200),
        <= 7 => (425 + 196 * (n - 5.5f), 326),
        _ => (425 + 196 * (n - 9), 452),
    };

    /// <summary>
    /// Flowers grow from a scale of about 0.36 at y 182 to 0.7 at y 497, so the lower ones look
    /// nearer; the remainder scatters them across the width.
    /// </summary>
    static Drawing Lawn => Drawing.Stack(
        Fill("M0 168Q430 136 850 168V500H0Z", SKColor.Parse("#B4E3A2")),
        Fill("M0 262Q240 226 470 254T850 246V500H0Z", SKColor.Parse("#A2DA94")),
        Fill("M0 372Q200 398 440 372T850 384V500H0Z", SKColor.Parse("#8FD188")),
        Drawing.Stack(Each(46, n => Patterns.Flower(n % 3 == 0 ? SKColor.Parse("#FFC2D8") : White)
            .At(n * 331 % 850, 175 + n * 7, 0.35f + n / 130f))));

    /// <summary>The meadow's horizon is moved up, to make room for three rows of holes.</summary>
    static BackdropLayer[] Meadow =>
    [
        .. Backdrop("meadow").Select(layer => layer with { Drawing = layer.Drawing.At(0, -Raised), Whole = layer.Whole.At(0, -Raised) }),
        new(Lawn, BackdropLayer.Sharp),
    ];

    /// <summary>
    /// Tap areas are 122 high and 140 wide, while holes lie 126 and 196 apart, so neighbours don't
    /// overlap.
    /// </summary>
    public static readonly GameArt Game = new(
        "Bunny Treats",
        "Tap each bunny to give it a sweet before it leaves.\nA bunny that waits in vain costs a life,\nand so does a tap on an empty hole.",
        Meadow,
        Drawing.Stack(
            (Pit + Bunny("pink bunny", "delighted").At(0, 15) + Lip).At(85, 30, 1.15f),
            (Pit + Bunny("white bunny", "curious").At(0, 15) + Lip).At(-65, 85, 1.6f),
            Sketch("candy", 64).Turned(-20).At(150, -85)),
        [
            Hint("Tap the bunnies, never an empty hole"),
            .. Each(10, n => Named($"bunny{n}", hole, Place(n).X, Place(n).Y)),
            .. Each(10, n => Area($"bunnybt{n}", Place(n).X - 70, Place(n).Y - 96, 140, 122)),
        ]);
}

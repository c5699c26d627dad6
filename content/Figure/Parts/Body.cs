/*
 * Draws the unclothed figure as separate frames: torso, upper arm, thigh, shin with foot, and
 * forearm with each hand shape. Describe fits each outline to its part of Physique, shapes the
 * limb ends for the next joint with Ending, and passes the result to Skin, which layers colour,
 * shade and line. Hands come from a table of shapes keyed by number. Hand and HandLines scale
 * outline and creases alike, and they are public together with HandShapes and Wrist, so other
 * classes can build on the same hands.
 */
using SkiaSharp;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The bare figure. Each piece hangs straight down from its joint at 0,0; toes and thumbs point to the left.</summary>
sealed class Body : Category
{
    /// <param name="whole">the limb before its end was made for the joint</param>
    /// <param name="open">where it has no line</param>
    /// <param name="by">breadth of the shade</param>
    void Skin(string name, SKPath fill, SKPath? whole = null, SKPath[]? open = null, SKPath[]? lines = null, SKPath? shade = null,
        double by = 1.8) =>
        Add(name, [Layer.Group("skinc",
        [
            new("c1", fill),
            new("shade", Join(Meet(Side(whole ?? fill, by, 0), fill), Meet(shade, fill)), like: "skinshade"), Overcast(name, fill, "#b0304c"),
            .. SkinLine(Join([Cut(Rim(whole ?? fill, 1.2), open ?? []), .. (lines ?? []).Select(l => Meet(l, fill))])),
        ])]);

    /// <summary>
    /// Fingers are joined to the Palm outline, while Lines stay separate as creases on top. Fingers
    /// may be empty: shapes 3 and 4 are then the palm alone.
    /// </summary>
    sealed record HandShape(string Palm, string[] Fingers, string[] Lines);

    /// <summary>
    /// Palm shared by shapes 5 and 6, so an edit changes both; shape 3 has its own.
    /// </summary>
    const string fist = "-2.9,20! 2.9,20! 4.8,24 5,28 3.4,30.8 -1,31.4 -4.2,29.6 -4.6,25.6";

    /// <summary>1 relaxed, 2 open, 3 fist, 4 holding, 5 pointing, 6 V sign.</summary>
    static readonly Dictionary<int, HandShape> hands = new()
    {
        [1] = new("-2.9,20! 2.9,20! 4.3,24.4 4,28.6 0,30 -3.4,28.4 -3.8,24",
            ["-2.2,27,1.5 -3.4,31,1.5 -3.6,33.6,1.3", "-.4,28,1.6 -1.2,33,1.5 -1.8,35.4,1.3", "1.6,28,1.6 1.2,33,1.5 .4,35,1.3",
                "3,27,1.4 3,31,1.4 2.2,33,1.2", "-2.2,22.6,1.9 -5,26,1.7 -5.6,29.4,1.4"],
            ["-2.6,34.4,.3 -2.2,30,0", "-.4,35.4,.3 0,30.6,0", "1.8,34.2,.3 2,30.2,0", "-4.2,29.4,.35 -3.4,26,0"]),
        [2] = new("-2.9,20! 2.9,20! 4.8,24.6 4.4,28.8 0,30.2 -3.8,28.6 -4.4,24",
            ["-2.8,27.4,1.6 -4.6,32,1.55 -5.4,34.8,1.4", "-.8,28,1.7 -1.3,34,1.6 -1.5,37,1.4", "1.5,28,1.7 2,33.4,1.6 2.4,36.4,1.4",
                "3.4,27,1.5 5.2,31,1.4 6.2,33.6,1.3", "-2.6,23,2 -6.6,25,1.8 -9.2,27.6,1.4"],
            ["-3.4,24.6,0 -1.6,27,.3 2,27.6,0"]),
        [3] = new("-2.9,20! 2.9,20! 5,24 5.2,28.4 3.4,31.6 -1,32.4 -4.4,30.6 -5,26", [],
            ["-4.9,26.6,.4 -2,28.8,.4 1,27.6,.35 1,25.6,0", "-1.6,32.2,.4 -1.4,29.4,0", ".9,32.2,.4 1,29.2,0", "3.2,31.4,.4 3.1,28.6,0"]),
        [4] = new("-2.9,20! 2.9,20! 4.8,23.6 5,28.6 3.2,31.4 -.6,32 -4,30.8 -5.2,27.4 -4.4,23.4", [],
            ["-5.2,25,.4 -1.4,25.6,.35 1.8,25,0", "-5.2,27.6,.4 -1,28.2,.35 2.4,27.4,0", "-4,30.2,.4 -.6,30.6,.35 2,29.6,0",
                "3.4,31,.4 2.6,28,0"]),
        [5] = new(fist, ["-2.4,27,1.7 -3,33,1.6 -3.2,38.4,1.4"],
            ["-1.1,34,.3 -1,30.4,.35 -.4,28.6,0", "1.2,31.2,.4 1.2,28.6,0", "3.2,30.6,.4 3,28,0", "-4.6,25.8,.4 -1.6,27.2,.35 .8,25.6,0"]),
        [6] = new(fist, ["-2.4,27.6,1.7 -4.4,33,1.6 -6,38,1.4", "-.2,28,1.7 .8,33,1.6 1.6,38.6,1.4"],
            ["2.1,32,.3 1.9,29.6,0", "3.5,30.4,.4 3.3,28,0", "-4.4,25.4,.4 -.4,26.6,.4 2.6,25,.35 3.2,23.4,0", "-2.8,31.6,.3 -2.4,29.4,0"]),
    };

    /// <summary>
    /// Field initialisers run from top to bottom, so this must stay above Wrist, which reads it. It
    /// ends at 23 while the palms begin at 20, and that overlap keeps hand and arm in one piece.
    /// </summary>
    static readonly SKPath forearm = Shape("0,-3.8 3.8,0 4,7 3.3,15 2.9,23! -2.9,23! -3.4,15 -4,7 -3.8,0");
    /// <summary>
    /// The box spans y 17 to 25 and reaches well past both sides of the arm, so only its top edge
    /// cuts: what remains is the forearm from 17 to its end at 23.
    /// </summary>
    public static readonly SKPath Wrist = Meet(forearm, Box(-9, 17, 18, 8));

    public static IEnumerable<int> HandShapes => hands.Keys;

    // hands speak, so they are larger than life
    static SKPath Bigger(SKPath p) => Sized(p, 1.14, 1.14, 0, 21);
    /// <summary>
    /// A number that is not in the table throws KeyNotFoundException, here and in Hand. Both go
    /// through Bigger, or the creases would slip off the fingers.
    /// </summary>
    public static Line[] HandLines(int shape) => [.. Ribbons(hands[shape].Lines).Select(Bigger)];
    public static SKPath Hand(int shape) => Bigger(Join([Shape(hands[shape].Palm), .. Ribbons(hands[shape].Fingers)]));

    public override void Describe()
    {
        // torso with neck; its joint lies in the middle of the hips
        var torso = Physique.Trunk.Fill(Shape("-5.2,-74! 3.4,-74! 3.6,-64 6,-59.6 13,-56 15.6,-50 13.6,-39 10.4,-28 9.6,-20 12.4,-8 14,2 14,14! "
            + "-14,14! -14,2 -13,-8 -10.6,-20 -11.6,-29 -15.2,-40 -16.4,-50 -13.6,-55.6 -7,-59.6 -5.2,-64"));
        // Each number is the round top of the limb that hangs below: 7.6 for the thigh, 5.3 for
        // the shin, 3.8 for the forearm. It is converted by the part it ends (trunk, thigh, upper
        // arm), because that outline went through the same part's Fill.
        double hip = Physique.Trunk.AtJoint(7.6), knee = Physique.Thigh.AtJoint(5.3), elbow = Physique.UpperArm.AtJoint(3.8);
        Skin("body/1", Ending(torso, 2, (-6.4, hip), (6.4, hip)), torso, [Above(-70), Below(2)],
            Ribbons("-5,-53.6,0 -8,-52.8,.35 -11,-53.6,0", "4,-53.6,0 7,-52.8,.35 10,-53.6,0"),
            Shape("-9,-76! 7,-76! 7,-62 -1,-58.4 -8,-63!"), 2.6);

        // Drawn on to 34 although the elbow is at 24. Skin takes the line from this longer outline
        // and leaves it open below 24, so no stroke crosses the joint.
        var arm = Physique.UpperArm.Fill(Shape("-4.3,-1 0,-5 4.5,-1 4.6,8 4,16 3.8,24 3.8,34! -3.8,34! -3.8,24 -4,16 -4.6,8"));
        Skin("shoulder/1", Ending(arm, 24, (0, elbow)), arm, [Below(24)]);
        foreach (var shape in hands.Keys)
            Skin($"hand/{shape}", Physique.Forearm.Fill(Join(forearm, Hand(shape))),
                lines: [.. HandLines(shape).Select(l => Physique.Forearm.Fill(l.Path))], by: 1.6);

        // Same scheme as the arm: the outline has half-breadth 5.3 at the knee at 38, equal to the
        // shin's round top, and runs on to 48 for the line.
        var thigh = Physique.Thigh.Fill(Shape("-7.6,0 0,-7.6 7.6,0 7.8,8 6.9,18 5.6,29 5.3,38 5.3,48! -5.3,48! -5.3,38 -5.5,29 -7,18 -7.8,8"));
        Skin("thigh/1", Ending(thigh, 38, (0, knee)), thigh, [Below(38)], by: 2.2);

        // The shin runs to 42 and the foot starts at 40, so the two overlap and join without a
        // gap. Keep that overlap when moving either.
        var shin = Shape("0,-5.3 5.3,0 5.5,8 5.3,16 4,29 3.7,42! -3.9,42! -4.6,29 -5.6,16 -5.4,8 -5.3,0");
        var foot = Shape("-3.9,40! 3.7,40! 4.8,46 4.4,50.6 0,52 -7,52 -11,50.6 -10,47.4 -6,45");
        Skin("foot/1", Physique.Shin.Fill(Join(shin, foot)), lines: Ribbons("-2.6,2.4,0 -.2,3.6,.4 2.4,2.6,0", "-8.4,51.4,.35 -8.2,49.6,0",
            "-6,51.8,.35 -5.8,49.8,0"), by: 2);
    }
}

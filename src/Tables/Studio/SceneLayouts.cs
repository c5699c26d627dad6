/*
 * Holds ready-made placements as plain data: each inner array is one composition, and each Spot in
 * it gives one figure its position, size, facing and emote. The size is a step number, not a
 * factor, so reordering ScaleStep.All would resize these figures.
 */
namespace Plumiver.Tables;

/// <summary>Six compositions for two to eight characters.</summary>
static class SceneLayouts
{
    /// <param name="Step">The number of a <see cref="ScaleStep"/>.</param>
    public readonly record struct Spot(int X, int Y, int Step, bool Mirrored, int Emote);

    /// <summary>
    /// Names for the fourth value of a Spot, so that the rows below don't show a bare true or
    /// false.
    /// </summary>
    const bool AsDrawn = false, Mirrored = true;

    /// <summary>
    /// The compositions hold 2, 3, 4, 8, 8 and 8 spots, so the count comes from the inner array's
    /// length, not from its index. Step 4 means a scale of 1.75, step 14 one of 0.9.
    /// </summary>
    public static readonly Spot[][] All =
    [
        [new(300, 510, 4, AsDrawn, 8), new(550, 511, 4, Mirrored, 9)],
        [new(250, 460, 3, AsDrawn, 8), new(425, 480, 3, AsDrawn, 9), new(600, 461, 3, Mirrored, 8)],
        [new(150, 460, 3, AsDrawn, 8), new(310, 459, 3, Mirrored, 9), new(540, 461, 3, AsDrawn, 8), new(700, 462, 3, Mirrored, 9)],
        [
            new(80, 490, 1, AsDrawn, 8), new(190, 491, 1, Mirrored, 9), new(290, 400, 14, AsDrawn, 8), new(380, 401, 14, Mirrored, 9),
            new(480, 490, 1, AsDrawn, 8), new(600, 491, 1, Mirrored, 9), new(680, 400, 14, AsDrawn, 8), new(780, 401, 14, Mirrored, 9),
        ],
        [
            new(445, 500, 4, AsDrawn, 10), new(80, 470, 2, AsDrawn, 9), new(180, 430, 1, AsDrawn, 8), new(260, 410, 1, AsDrawn, 9),
            new(340, 405, 1, AsDrawn, 8), new(575, 410, 1, Mirrored, 9), new(670, 430, 1, Mirrored, 8), new(760, 470, 2, Mirrored, 9),
        ],
        [
            new(65, 500, 2, AsDrawn, 8), new(160, 490, 2, Mirrored, 9), new(260, 499, 2, Mirrored, 8), new(400, 410, 14, AsDrawn, 9),
            new(490, 410, 14, Mirrored, 8), new(580, 460, 1, AsDrawn, 9), new(670, 460, 1, Mirrored, 8), new(790, 380, 13, AsDrawn, 13),
        ],
    ];
}

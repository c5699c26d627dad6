namespace Plumiver.Tables;

/// <summary>What the face chooser offers: the frames of eyes, eyebrows, mouth and blush, where 0 is the character's own.</summary>
static class Feelings
{
    /// <summary>The colours of the mannequin on which the editor shows faces.</summary>
    public const uint IrisColour = 0xA98BD6, LineColour = 0x5E3A78;

    public static readonly (int Eyes, int Eyebrows, int Mouth, int Blush)[] All =
    [
        (0, 0, 0, 0),   (0, 1, 53, 0),  (0, 5, 2, 0),   (0, 1, 69, 7),  (0, 4, 40, 0),
        (37, 1, 53, 0), (34, 1, 3, 0),  (35, 5, 2, 0),  (38, 1, 55, 0), (38, 5, 69, 7),
        (39, 6, 13, 0), (40, 5, 54, 0), (41, 1, 52, 0), (42, 5, 13, 0), (42, 5, 56, 0),
        (43, 1, 2, 0),  (46, 5, 57, 0), (47, 1, 55, 0), (50, 1, 51, 0), (53, 3, 12, 0),
        (55, 3, 61, 0), (56, 4, 70, 0), (57, 3, 13, 0), (59, 7, 4, 0),  (52, 2, 54, 0),
    ];
}

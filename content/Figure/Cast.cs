/*
 * Holds a fixed table of ready-made outfits, written as data, and two shortcuts into it. The table
 * is filled once, when the class is first initialised, and the shortcuts read it anew at each
 * access. They find their outfits by place, not by name, so the first two entries must keep their
 * places, while later ones can move without changing what the shortcuts return.
 */
namespace Plumiver.Content;

/// <summary>Some figures to judge parts and poses on.</summary>
static class Cast
{
    /// <summary>
    /// Each entry gives a name, four colours in hex and one text of parts, set apart by commas: a
    /// category, a number and either two colours or none, so "shirt 11 ffffff fa5959" has both and
    /// "eyes 1" has neither. The text is joined from several strings, and each piece but the last
    /// must end in a comma and a space, or two parts would run into one word. To the compiler it is
    /// plain text, so a slip in it still builds. What the braces leave out, as Vesper does with
    /// Stance, stays as Outfit sets it. Readonly guards the array itself, not its elements.
    /// </summary>
    public static readonly Outfit[] All =
    [
        new("Mira", "ffd2a6", "ffe5d4", "40bf8a", "0e795e",
            "fronthair 1, rearhair 1, backhair 5, ahoge 1, eyes 1, pupil 1, mouth 2, eyebrows 1, blush 1, shirt 11 ffffff fa5959, "
            + "sleeves 2 ffffff fa5959, pants 3 fa5959 fff7d2, shoe 2 6b0f0f ffffff")
            { Tips = "ffa8a8", Stance = "hello" },
        new("Teo", "6e483d", "d5a385", "faa24b", "772d08",
            "chin 3, fronthair 201, rearhair 201, eyes 4, pupil 1, mouth 7, eyebrows 4, shirt 6 fff7d2 40bf8a, sleeves 1 40bf8a fff7d2, "
            + "pants 2 557ba6 abc3d9, belt 1 896751 ffde72, shoe 1 fa5959 ffffff, scarf 2 fa5959 fff7d2, accessory 1 ffd2a6 fff7d2")
            { Stance = "on-hip" },
        new("Vesper", "aaa3ff", "fff0e2", "9147be", "251e5b",
            "fronthair 3, rearhair 4, backhair 5, eyes 2, pupil 3, mouth 1, eyebrows 1, blush 1, hat 1 724fc6 ffa6db, "
            + "shirt 5 724fc6 fcd0ff, sleeves 2 724fc6 fcd0ff, pants 1, shoe 2 401171 fcd0ff, weapon 2 896751 fff5af")
            { Tips = "ffa6db" },
        new("Juno", "4b313a", "9a6448", "faa24b", "772d08",
            "fronthair 5, rearhair 5, eyes 6, pupil 1, mouth 3, eyebrows 1, blush 1, shirt 3 ffde72 ffffff, sleeves 3 ffde72 ffffff, "
            + "pants 4 5478e0 ffffff, shoe 1 fa5e91 ffffff, accessory 3 ffde72 ffde72, other 3 fa5e91 a9d9ad")
            { Stance = "peace" },
        new("Kit", "d4e4ff", "ffdcc6", "30aaee", "072c78",
            "chin 3, fronthair 203, rearhair 202, eyes 4, pupil 1, mouth 8, eyebrows 3, shirt 7 2a43ab ffde72, sleeves 4 ffffff ffde72, "
            + "pants 2 4a5a77 4a5a77, belt 1 896751 ffde72, shoe 3 896751 ffe5cb, glove 3 896751 ffe5cb, cape 3 be2843 ffde72, "
            + "weapon 1 d0fffd ffde72, shield 1 2a43ab ffde72")
            { Tips = "98ceff", Stance = "guard" },
        new("Suri", "353d4f", "ffdcc6", "be2843", "6b0f0f",
            "fronthair 2, rearhair 2, backhair 4, eyes 3, pupil 2, mouth 1, eyebrows 1, blush 2, shirt 7 be4989 ffdf8e, "
            + "sleeves 5 be4989 ffdf8e, pants 1, shoe 4 4b313a ffffff, weapon 4 fa5959 fff7d2")
            { Ornament = "fa5959" },
        new("Noel", "d9a687", "fff0e2", "4c97d9", "072c78",
            "fronthair 204, rearhair 203, eyes 4, pupil 1, mouth 1, eyebrows 4, glasses 2 4b313a d0fffd, shirt 4 4c97d9 fff7d2, "
            + "sleeves 4 4c97d9 fff7d2, pants 2 f5dbc6 d9a687, shoe 4 896751 ffffff, weapon 3 faa24b fff7d2")
            { Stance = "read" },
        new("Pip", "ffa6db", "ffe5d4", "fa5e91", "6b143f",
            "fronthair 8, rearhair 1, ponytail 2, eyes 34, pupil 1, mouth 3, eyebrows 5, blush 2, shirt 1 ffffff ffffff, "
            + "sleeves 2 95ff99 ffffff, pants 5 9afff6 ffffff, belt 2 fa5e91 fff5af, shoe 1 fa5e91 ffffff, "
            + "glove 1 ffffff fa5e91, scarf 2 fa5e91 ffffff")
            { Ornament = "fff5af", Stance = "run" },
        new("Lumi", "a9d9ad", "fffbee", "9147be", "401171",
            "fronthair 1, rearhair 1, backhair 4, eyes 5, pupil 2, mouth 10, eyebrows 22, blush 3, hat 3 ffa8a8 ffffff, "
            + "scarf 3 ffffff ffa8a8, shirt 3 ffa8a8 ffffff, sleeves 3 ffa8a8 ffffff, pants 3 6c71a4 ffffff, shoe 3 896751 ffffff")
            { Tips = "fff5af", Stance = "shy" },
        new("Dario", "272727", "7a4a36", "40bf8a", "041914",
            "fronthair 205, rearhair 203, eyes 4, pupil 1, mouth 2, eyebrows 4, shirt 6 faa24b ffffff, sleeves 3 faa24b ffffff, "
            + "pants 2 4a5a77 abc3d9, shoe 1 40bf8a ffffff, hat 4 40bf8a fff7d2")
            { Stance = "there" },
        new("Wren", "fa5959", "ffdcc6", "b4e235", "394303",
            "fronthair 7, rearhair 201, eyes 3, pupil 4, mouth 4, eyebrows 1, blush 4, other 1 fa5959 ffd2d2, tail 2 fa5959 fff7d2, "
            + "shirt 3 fff7d2 faa24b, sleeves 3 fff7d2 faa24b, pants 4 426f4e fff7d2, shoe 3 896751 fff7d2")
            { Ornament = "fff7d2" },
        new("Ash", "4a5a77", "b98468", "fa5959", "6b0f0f",
            "chin 3, fronthair 202, rearhair 202, ponytail 3, eyes 4, pupil 4, mouth 2, eyebrows 3, other 2 54303f fa5959, "
            + "wings 2 4b313a fa5959, tail 3 4b313a fa5959, shirt 4 434343 fa5959, sleeves 4 434343 fa5959, pants 2 912020 912020, "
            + "shoe 3 434343 8a8a8a, glove 2 434343 fa5959")
            { Streak = "75f7c8", Ornament = "75f7c8", Stance = "jump" },
    ];

    /// <summary>
    /// Each access makes a new copy of the first outfit, Mira, with Tips cleared from "ffa8a8" to
    /// null; her parts and the stance "hello" carry over. The entry in the table keeps its tips, so
    /// the two are not equal in that value.
    /// </summary>
    public static Outfit Girl => All[0] with { Tips = null };
    /// <summary>
    /// The second outfit, Teo, just as it stands in the table: he sets no Tips there, so nothing is
    /// cleared. Putting a new entry before him would silently make another figure the answer here.
    /// </summary>
    public static Outfit Boy => All[1];
}

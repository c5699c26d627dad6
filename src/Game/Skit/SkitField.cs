namespace Plumiver.Game;

/// <summary>How much of the first line the copy dialog puts on all others. Each choice includes those before it.</summary>
enum CopyMode { Speakers = 1, Scene, Everything, Never }

/// <summary>
/// One of the 17 things that a line of a skit holds, most of them once for each speaker. The main timeline keeps them as
/// dynamic members, and the save under the same names: "skitchat2m100" is what the second speaker says on line 100.
/// </summary>
sealed class SkitField
{
    public static readonly SkitField
        //               name           blank new  copybt from mode            played as
        Shot =         new("scene",        0,  1, true,  CopyMode.Scene,      "skitscene", speakers: 1),
        Background =   new("bg",           1,  1, true,  CopyMode.Scene,      "skitbg", speakers: 1),
        Slot =         new("char",         0,  0, true,  CopyMode.Speakers,   "skitchar"),
        Text =         new("chat",        "", "", false, CopyMode.Never,      "skitchat"),
        Shape =        new("talk",         1,  1, true,  CopyMode.Everything, "talk"),
        Facing =       new("flip",         1,  1, true,  CopyMode.Scene,      "flip"),
        Pose =         new("pose",         1,  1, true,  CopyMode.Everything, "spose"),
        Eyes =         new("eyes",         0,  0, true,  CopyMode.Everything, "seyes"),
        Eyebrows =     new("eyebrows",     0,  0, true,  CopyMode.Everything, "seyebrows"),
        Blush =        new("blush",        0,  0, true,  CopyMode.Everything, "sblush"),
        Mouth =        new("mouth",        0,  0, true,  CopyMode.Everything, "smouth"),
        TextColour =   new("textcolor",   29, 29, false, CopyMode.Speakers,   "stextcolor"),
        BubbleColour = new("bubblecolor", 25, 25, false, CopyMode.Speakers,   "sbubblecolor"),
        Emote =        new("emote",        2, 25, false, CopyMode.Speakers,   "semote"),
        Wink =         new("wink",         0,  0, false, CopyMode.Never,      "swink"),
        Gaze =         new("cam",          1,  1, false, CopyMode.Never,      "scam"),
        Highlights =   new("high",         1,  1, false, CopyMode.Never,      "shigh");

    /// <summary>In the order of their keys in the save.</summary>
    public static readonly SkitField[] All =
    [
        Shot, Background, Slot, Text, Shape, Facing, Pose, Eyes, Eyebrows, Blush, Mouth,
        TextColour, BubbleColour, Emote, Wink, Gaze, Highlights,
    ];

    SkitField(string name, Value blank, Value inNewSkit, bool copiedDown, CopyMode copiedFrom, string playedAs, int speakers = 2)
    {
        (Blank, InNewSkit, CopiedDown, CopiedFrom) = (blank, inNewSkit, copiedDown, copiedFrom);
        string[] digits = speakers == 1 ? [""] : ["1", "2"];
        Played = [.. digits.Select(digit => playedAs + digit)];
        Keys = [.. digits.Select(digit => Enumerable.Range(0, SkitDocument.Lines + 1).Select(line => $"skit{name}{digit}m{line}").ToArray())];
    }

    /// <summary>Its value at the start of the game, and on a line that is inserted or left over.</summary>
    public Value Blank { get; }
    public Value InNewSkit { get; }

    /// <summary>Whether a row's copy button puts it on the next line.</summary>
    public bool CopiedDown { get; }

    /// <summary>The first choice of the copy dialog that includes it.</summary>
    public CopyMode CopiedFrom { get; }

    /// <summary>For each speaker, the member's name by the number of the line.</summary>
    public string[][] Keys { get; }

    /// <summary>For each speaker, the field that holds the value while its line is played.</summary>
    public string[] Played { get; }
}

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
        //               name           blank new  copybt from mode            played from
        Shot =         new("scene",        0,  1, true,  CopyMode.Scene),
        Background =   new("bg",           1,  1, true,  CopyMode.Scene),
        Slot =         new("char",         0,  0, true,  CopyMode.Speakers,   game => game.skitchar),
        Text =         new("chat",        "", "", false, CopyMode.Never,      game => game.skitchat),
        Shape =        new("talk",         1,  1, true,  CopyMode.Everything, game => game.talk),
        Facing =       new("flip",         1,  1, true,  CopyMode.Scene,      game => game.flip),
        Pose =         new("pose",         1,  1, true,  CopyMode.Everything, game => game.spose),
        Eyes =         new("eyes",         0,  0, true,  CopyMode.Everything, game => game.seyes),
        Eyebrows =     new("eyebrows",     0,  0, true,  CopyMode.Everything, game => game.seyebrows),
        Blush =        new("blush",        0,  0, true,  CopyMode.Everything, game => game.sblush),
        Mouth =        new("mouth",        0,  0, true,  CopyMode.Everything, game => game.smouth),
        TextColour =   new("textcolor",   29, 29, false, CopyMode.Speakers,   game => game.stextcolor),
        BubbleColour = new("bubblecolor", 25, 25, false, CopyMode.Speakers,   game => game.sbubblecolor),
        Emote =        new("emote",        2, 25, false, CopyMode.Speakers,   game => game.semote),
        Wink =         new("wink",         0,  0, false, CopyMode.Never,      game => game.swink),
        Gaze =         new("cam",          1,  1, false, CopyMode.Never,      game => game.scam),
        Highlights =   new("high",         1,  1, false, CopyMode.Never,      game => game.shigh);

    /// <summary>In the order of their keys in the save.</summary>
    public static readonly SkitField[] All =
    [
        Shot, Background, Slot, Text, Shape, Facing, Pose, Eyes, Eyebrows, Blush, Mouth,
        TextColour, BubbleColour, Emote, Wink, Gaze, Highlights,
    ];

    SkitField(string name, Value blank, Value inNewSkit, bool copiedDown, CopyMode copiedFrom, Func<MainTimeline, Family>? playedFrom = null)
    {
        (Blank, InNewSkit, CopiedDown, CopiedFrom, PlayedFrom) = (blank, inNewSkit, copiedDown, copiedFrom, playedFrom);
        string[] digits = playedFrom == null ? [""] : ["1", "2"];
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

    /// <summary>The fields that hold both speakers' values while their line is played; null for what the line has only once.</summary>
    public Func<MainTimeline, Family>? PlayedFrom { get; }
}

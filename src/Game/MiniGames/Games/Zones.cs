namespace Plumiver.Game;

/// <summary>How well a tap has met a note.</summary>
enum Zone { None, Inner, Middle, Outer }

/// <summary>A note holds three unseen zones, one within the other; their sizes are the game's leniency.</summary>
static class Zones
{
    public static readonly string[] Names = ["hit1", "hit2", "hit3"];

    /// <summary>The innermost zone of the note that lies on the target.</summary>
    public static Zone Meeting(MovieClip note, DisplayObject target)
    {
        for (int i = 0; i < Names.Length; i++)
            if (note.Clip(Names[i]).hitTestObject(target)) return Zone.Inner + i;
        return Zone.None;
    }
}

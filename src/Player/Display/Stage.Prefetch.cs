namespace Plumiver.Player;

/// <summary>Names the pictures that frames will need, so that they can be decoded ahead of a jump.</summary>
partial class Stage
{
    const int DeepestPrefetch = 8;

    /// <summary>Takes the ids of art pictures that will soon be shown; the host connects it to the picture pack.</summary>
    public static Action<List<int>>? RequestArt { get => State.RequestArt; set => State.RequestArt = value; }

    /// <param name="frames">Numbers or labels.</param>
    public static void PrefetchFrames(MovieClip clip, params ReadOnlySpan<Value> frames)
    {
        if (RequestArt is not { } request || clip.Sym is not { } symbol || Rig.Current is not { } rig) return;

        var art = new List<int>();
        var seen = new HashSet<int>();
        foreach (var frame in frames) CollectArt(rig, symbol, clip.FrameOf(frame), 0, art, seen);
        if (art.Count > 0) request(art);
    }

    static void CollectArt(Rig rig, RigSymbol symbol, int frame, int depth, List<int> art, HashSet<int> seen)
    {
        if (frame < 1 || frame > symbol.FrameCount || depth > DeepestPrefetch) return;
        foreach (int i in symbol.Frames[frame - 1])
        {
            int character = symbol.Table[i].Char;
            if (character == 0 || !seen.Add(character)) continue;
            if (rig.Art[character].Exists) art.Add(character);
            else if (rig.Symbols[character] is { } inner) CollectArt(rig, inner, 1, depth + 1, art, seen);
        }
    }
}

namespace Plumiver.Content;

/// <summary>
/// Gives the things of a clip their depths. An object that stays through several frames has the same depth on all of them,
/// whatever lies around it there; so the kept ones are put in an order that suits every frame, with room between them for the others.
/// </summary>
sealed class Depths
{
    readonly Clip clip;
    readonly Dictionary<string, int> kept = [];

    public Depths(Clip clip)
    {
        this.clip = clip;

        // how many others follow each kept thing, at most; "" stands for the bottom
        var room = new Dictionary<string, int> { [""] = 0 };
        var above = new Dictionary<string, HashSet<string>>();
        foreach (var frame in clip.Frames.Values)
        {
            string below = "";
            int others = 0;
            foreach (var thing in frame)
            {
                if (!thing.Kept)
                {
                    room[below] = Math.Max(room[below], ++others);
                    continue;
                }

                room.TryAdd(thing.Name, 0);
                above.TryAdd(thing.Name, []);
                if (below != "") above[below].Add(thing.Name);
                (below, others) = (thing.Name, 0);
            }
        }

        int depth = 1 + room[""];
        foreach (string name in Order(above))
        {
            kept[name] = depth;
            depth += 1 + room[name];
        }
    }

    // the lowest first: a thing follows once all that lie below it somewhere are placed
    IEnumerable<string> Order(Dictionary<string, HashSet<string>> above)
    {
        var waiting = above.Keys.ToList();
        while (waiting.Count > 0)
        {
            string next = waiting.Find(name => !waiting.Any(other => above[other].Contains(name)))
                ?? throw new InvalidOperationException(
                    $"{clip.Class}: kept things lie in different orders on different frames: {string.Join(", ", waiting)}");
            waiting.Remove(next);
            yield return next;
        }
    }

    /// <summary>The depths on a described frame, in its order.</summary>
    public int[] On(int frame)
    {
        int last = 0;
        return [.. clip.Frames[frame].Select(thing => last = thing.Depth > 0 ? thing.Depth : thing.Kept ? kept[thing.Name] : last + 1)];
    }
}

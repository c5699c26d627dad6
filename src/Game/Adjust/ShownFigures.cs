namespace Plumiver.Game;

/// <summary>A place where a character can stand, and the slot that it shows now.</summary>
readonly record struct ShownFigure(DisplayObject Holder, int Slot)
{
    /// <summary>The figure itself.</summary>
    public DisplayObject Avatar => Holder.GetMember("char").As<DisplayObject>() ?? Holder;
}

/// <summary>Walks the figures that are there: the one of title and home, the studio's eight, and the two of a skit.</summary>
/// <param name="homeSlot">Whom the first shows.</param>
struct ShownFigures(MainTimeline game, int homeSlot)
{
    const int InStudio = 8;

    static readonly string[] holders = [.. Names.Expand("char char{1..8} char{1..2}")];

    int place = -1;

    public ShownFigure Current { get; private set; }
    public readonly ShownFigures GetEnumerator() => this;

    public bool MoveNext()
    {
        while (++place < holders.Length)
        {
            var parent = place <= InStudio ? game : (AsObject?)game.chars;
            if (parent?.GetMember(holders[place]).As<DisplayObject>() is not { } holder) continue;

            int slot = place == 0 ? homeSlot : place <= InStudio ? place : game.skitchar[place - InStudio].Int;
            if (slot is < 1 or > CharacterRecord.Slots) continue;
            Current = new(holder, slot);
            return true;
        }
        return false;
    }
}

static class ClipPaths
{
    /// <summary>The clip at the end of a path of names; null as soon as one is missing.</summary>
    public static DisplayObject? Find(this DisplayObject? start, params ReadOnlySpan<string> path)
    {
        foreach (string name in path) start = start?.GetMember(name).As<DisplayObject>();
        return start;
    }
}

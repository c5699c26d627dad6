namespace Plumiver.Game;

/// <summary>The player's own character in the ring of the title: always the one of the first slot.</summary>
sealed class TitleCharacter(CustomiseScreen screen) : Feature(screen)
{
    const double ToRingX = -92, ToRingY = 34, Still = 0.01;

    [Names("gtsMoved")] public AsArray? Moved;
    [Names("gtsSlotState")] public ChosenSlot? Before;

    internal bool IsAtWork => Moved != null || Before != null;

    [Names("gtsMoveTitleCharacter")]
    public void Move()
    {
        Moved ??= [.. ((DisplayObject?[])[game.titlebg, game.circleb, game.@char]).OfType<DisplayObject>().Select(clip => (Value)new MovedClip(clip))];
        foreach (Value entry in Moved)
        {
            var moved = entry.As<MovedClip>()!;
            var node = moved.node;
            if (node.Parent != game) continue;

            // its timeline may have moved it meanwhile
            if (Math.Abs(node.x - moved.lastX) > Still) moved.x = node.x;
            if (Math.Abs(node.y - moved.lastY) > Still) moved.y = node.y;
            node.x = moved.x + ToRingX;
            node.y = moved.y + ToRingY;
            (moved.lastX, moved.lastY) = (node.x, node.y);
        }
    }

    [Names("gtsShowSlotOne")]
    public void ShowFirstSlot()
    {
        if (Before != null || game.IsNewGame) return;

        int slot = game.slot.Int;
        bool exists = slot is >= 1 and <= CharacterRecord.Slots;
        Before = new(exists ? slot : 1);
        if (!exists || slot == 1) return;
        game.slot = 1;
        Stage.Guard(game.updatechar, "show the first slot on the title");
    }

    /// <summary>Gives the slot back as soon as the player is on the way home.</summary>
    [Names("gtsSlotWatch")]
    public void WatchLeaving()
    {
        if (game.TitleFadedOut || game.fadeout is { currentFrame: >= FadeFrame.Start }) RestoreSlot();
    }

    /// <summary>The title goes on showing the first slot: the next screen draws its own.</summary>
    [Names("gtsRestoreSlot")]
    public void RestoreSlot()
    {
        if (Before is not { restored: false } state) return;
        state.restored = true;
        game.slot = state.prev;
    }

    internal void Leave()
    {
        bool late = Before is { restored: false };
        RestoreSlot();
        Before = null;
        if (late && game.mapx == Map.Home) Stage.Guard(game.updatechar, nameof(Leave));

        foreach (Value entry in Moved ?? [])
        {
            var moved = entry.As<MovedClip>()!;
            if (Math.Abs(moved.node.x - moved.lastX) < Still) moved.node.x = moved.x;
            if (Math.Abs(moved.node.y - moved.lastY) < Still) moved.node.y = moved.y;
        }
        Moved = null;
    }
}

/// <summary>A clip that was moved into the title's ring: where the movie has it, and where it was put.</summary>
[Script]
sealed partial class MovedClip(DisplayObject node) : AsObject
{
    public readonly DisplayObject node = node;
    public double x = node.x, y = node.y, lastX = node.x, lastY = node.y;
}

/// <summary>The slot that the player had chosen before the title showed the first.</summary>
[Script]
sealed partial class ChosenSlot(int prev) : AsObject
{
    public readonly int prev = prev;
    public bool restored;
}

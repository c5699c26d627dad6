namespace Plumiver.Game;

/// <summary>The ties and bows in a character's hair, which the player can switch off.</summary>
sealed class HairAccessories(CustomiseScreen screen) : Feature(screen)
{
    const string Hidden = "1", Ponytail = "ponytail";

    /// <summary>In this style the layer of the ties is hair.</summary>
    const int PonytailWithoutTies = 39;

    static readonly string[][] paths = [.. Names.Expand("rearhair backhair ponytail").Select(PartPainter.PathOf)];

    [Names("gcpAccOff")] public bool AreHidden(int slot) => game.Settings[slot].Text(SettingKey.HairAccessoriesOff) == Hidden;

    [Names("gcpSetAccOff")]
    public void SetHidden(bool hidden)
    {
        game.Settings[Slot].Set(SettingKey.HairAccessoriesOff, hidden ? Hidden : "");
        Tick();
        game.Settings.Flush();
    }

    /// <summary>In every step, since dressing a figure brings its ties back.</summary>
    [Names("gcpHairTick")]
    public void Tick()
    {
        foreach (var (holder, slot) in new ShownFigures(game, Slot)) FadeTies(holder, slot);
    }

    [Names("gcpTies")]
    public void FadeTies(DisplayObject? holder, int slot)
    {
        if (slot is < 1 or > CharacterRecord.Slots || holder.Find("char") is not { } avatar) return;

        double alpha = AreHidden(slot) ? 0 : 1;
        foreach (string[] path in paths)
        {
            // the second layer has their outline and shine
            var part = avatar.Find(path);
            foreach (string layer in (ReadOnlySpan<string>)["c4", "tie"])
                if (part.Find(layer) is { } ties) ties.alpha = AlphaFor(part, alpha);
        }
    }

    static double AlphaFor(DisplayObject? part, double requested) =>
        part is MovieClip { name: Ponytail, currentFrame: PonytailWithoutTies } ? 1 : requested;
}

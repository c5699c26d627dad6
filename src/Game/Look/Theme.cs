namespace Plumiver.Game;

/// <summary>
/// The colours of the interface. Its panels are drawn in one palette and shown in another: a change of colours lies over
/// each, and is taken back on the children that show pictures, swatches or characters.
/// </summary>
sealed class Theme(CustomiseScreen screen, Decoration decoration, Func<DisplayObject?>[] panelsOfFeatures) : Feature(screen)
{
    const int Deepest = 9;

    /// <summary>The pink of the interface: what each channel is multiplied by, and what is added then.</summary>
    public static readonly ColorTransform Pink = new(0.6, 1.1, 0.85, 1, 125, -8, 33);

    /// <summary>Undoes the pink.</summary>
    public static readonly ColorTransform Back = new(
        1 / Pink.redMultiplier, 1 / Pink.greenMultiplier, 1 / Pink.blueMultiplier, 1,
        -Pink.redOffset / Pink.redMultiplier, -Pink.greenOffset / Pink.greenMultiplier, -Pink.blueOffset / Pink.blueMultiplier);

    readonly ColorTransform wanted = new();

    /// <summary>The screen and the stage as the theme last left them.</summary>
    (int Map, long Changes) tinted = (-1, 0);

    /// <summary>By object, all that the theme colours now.</summary>
    [Names("gthStates")] public Dictionary States = new();

    /// <summary>Counts the steps.</summary>
    [Names("gthEpoch")] public int StepCount;

    [Names("gthTick")]
    public void Tick()
    {
        StepCount++;
        int map = game.mapx.Int;

        // all that decides on colours changes the stage, too
        if (tinted == (map, Stage.Changes)) return;

        decoration.ShowPageBackdrop(map);
        foreach (string name in InterfaceClips.Tinted) TintPanel(game[name].As<DisplayObject>());
        foreach (var find in panelsOfFeatures)
            if (find() is { } panel && panel.Parent == game) TintPanel(panel);
        TintExtraPanels();
        LetGoOfOthers();
        decoration.Decorate(map);
        tinted = (map, Stage.Changes);
    }

    /// <summary>Parts of screens that are no panels of their own.</summary>
    [Names("gthExtraPanels")]
    public void TintExtraPanels()
    {
        switch (game.mapx.Int)
        {
            case Map.Life:
                TintPanel(game.box?.Clip("namex"));
                if (game.npcchatgo is { } chat) TintPanels(chat.chatbox, chat.starsx, chat.bts, chat.closebt);
                break;
            case Map.Options:
                TintChildren(game, o => o is OptionSwitch);
                break;
            case Map.Prizes when game.morloscreen is { } page:
                TintPanels(page.Clip("collectionbt"), page.Clip("ratesbt"), page.Clip("morlobt"), page.Clip("tenmorlobt"));
                break;
            case Map.Games:
                TintChildren(game.allgames, o => o.OwnName == OwnNames.GameCard);
                break;
        }
    }

    void TintPanels(params ReadOnlySpan<DisplayObject?> panels)
    {
        foreach (var panel in panels) TintPanel(panel);
    }

    void TintChildren(DisplayObjectContainer? holder, Func<DisplayObject, bool> isPanel)
    {
        for (int i = 0; i < holder?.numChildren; i++)
            if (holder.getChildAt(i) is var child && isPanel(child)) TintPanel(child);
    }

    [Names("gthPanel")]
    public void TintPanel(DisplayObject? panel)
    {
        if (panel is not { visible: true }) return;
        Tint(panel, Pink);
        if (panel is DisplayObjectContainer holder) ProtectChildren(holder, 0);
    }

    [Names("gthProtectChildren")]
    public void ProtectChildren(DisplayObjectContainer? holder, int depth)
    {
        if (holder == null || depth > Deepest) return;
        for (int i = 0; i < holder.numChildren; i++)
        {
            var child = holder.getChildAt(i);
            if (!child.visible) continue;
            if (IsProtected(child)) Tint(child, Back);
            else if (child is DisplayObjectContainer inner) ProtectChildren(inner, depth + 1);
        }
    }

    /// <summary>Whether an object shows its own colours, by its name.</summary>
    [Names("gthProtected")] public bool IsProtected(DisplayObject? o) => NameRules.Has(o, NameTraits.OwnColours);

    /// <summary>Lays a change of colours over those that an object has by itself.</summary>
    void Tint(DisplayObject o, ColorTransform by)
    {
        var now = o.Tint;
        if (!States.Lookup(o).Is(out ThemeState? state)) States.Store(o, state = new(now));
        else if (!Same(now, state.last, ignoreAlpha: true))
        {
            state.@base.Take(now);
            state.@base.alphaMultiplier = 1;
        }

        var own = state.@base;
        wanted.redMultiplier = own.redMultiplier * by.redMultiplier;
        wanted.greenMultiplier = own.greenMultiplier * by.greenMultiplier;
        wanted.blueMultiplier = own.blueMultiplier * by.blueMultiplier;
        wanted.redOffset = own.redOffset * by.redMultiplier + by.redOffset;
        wanted.greenOffset = own.greenOffset * by.greenMultiplier + by.greenOffset;
        wanted.blueOffset = own.blueOffset * by.blueMultiplier + by.blueOffset;
        wanted.alphaOffset = own.alphaOffset;

        // others may fade it meanwhile
        wanted.alphaMultiplier = now.alphaMultiplier;
        if (!Same(now, wanted)) o.SetColorFromScript(wanted);

        state.last.Take(o.Tint);
        state.epoch = StepCount;
    }

    /// <summary>Gives back the colours of what this step didn't reach, unless somebody else has coloured it since.</summary>
    void LetGoOfOthers()
    {
        foreach (var (key, value) in States.Entries)
        {
            if (!value.Is(out ThemeState? state) || state.epoch == StepCount) continue;
            States.Remove(key);
            if (!key.Is(out DisplayObject? o) || !Same(o.Tint, state.last, ignoreAlpha: true)) continue;

            // others may be fading it
            state.@base.alphaMultiplier = o.Tint.alphaMultiplier;
            o.SetColorFromScript(state.@base);
        }
    }

    [Names("gthDetach")]
    public void Detach()
    {
        StepCount++;
        LetGoOfOthers();
        decoration.Remove();
    }

    /// <summary>Whether two changes of colours look alike.</summary>
    public static bool Same(ColorTransform a, ColorTransform b, bool ignoreAlpha = false)
    {
        return Factor(a.redMultiplier, b.redMultiplier) && Shift(a.redOffset, b.redOffset)
            && Factor(a.greenMultiplier, b.greenMultiplier) && Shift(a.greenOffset, b.greenOffset)
            && Factor(a.blueMultiplier, b.blueMultiplier) && Shift(a.blueOffset, b.blueOffset)
            && (ignoreAlpha || Factor(a.alphaMultiplier, b.alphaMultiplier)) && Shift(a.alphaOffset, b.alphaOffset);

        static bool Factor(double one, double other) => Math.Abs(one - other) < 0.001;
        static bool Shift(double one, double other) => Math.Abs(one - other) < 0.1;
    }
}

/// <summary>What the theme remembers of an object in its colours.</summary>
[Script]
sealed partial class ThemeState(ColorTransform own) : AsObject
{
    /// <summary>Its colours without the theme.</summary>
    public readonly ColorTransform @base = own.Copy();

    /// <summary>What the theme made of them: anything else means that somebody has coloured it since.</summary>
    public readonly ColorTransform last = new();

    /// <summary>The step in which the theme last reached it.</summary>
    public int epoch;
}

namespace Plumiver.Game;

/// <summary>
/// What the pose editor has on the stage: its panel with the zoom bar, the figure beside it with its joints, the question
/// that is open, and what the player holds.
/// </summary>
sealed class PoseView(CustomiseScreen screen, PosePanel panel, PosePreview preview, PoseMarkers markers, PosePrompts prompts,
    PoseDrags drags, PoseRepeat repeat) : Feature(screen)
{
    public bool IsOpen => panel.Window != null;

    public void Open()
    {
        preview.Take(game.@char);
        markers.Add();
        panel.Build();
    }

    public void Close()
    {
        LetGo();
        prompts.Close();
        panel.Remove();
        markers.Remove();
        preview.GiveBack();
    }

    /// <summary>The player is elsewhere: no drag or hold goes on.</summary>
    [Names("gpeLeave")]
    public void LetGo(Event? left = null)
    {
        drags.Drop();
        repeat.Stop();
    }

    /// <summary>In every step: it stays in front.</summary>
    public void Follow()
    {
        // the tools above the figure stay within reach, and two of them need the whole stage for a while
        bool shown = game.custombox.visible && !Panel.IsOpen(game.bgscenego);
        if (shown) preview.Show();
        else preview.Withdraw();

        // a marker that would lie on a button is under it, since the button takes the press
        ReadOnlySpan<Sprite?> layers = [markers.Layer, panel.ZoomBar, panel.Window, prompts.Dialog];
        foreach (var layer in layers) layer?.visible = shown;
        if (!shown || !IsCovered(layers)) return;
        foreach (var layer in layers)
            if (layer != null) game.setChildIndex(layer, game.numChildren - 1);
    }

    // glows and bursts take no presses, and belong above the button that they answer
    bool IsCovered(ReadOnlySpan<Sprite?> layers)
    {
        for (int i = game.getChildIndex(layers[0]!) + 1; i < game.numChildren; i++)
            if (game.getChildAt(i) is Sprite { visible: true, mouseEnabled: true } above && !layers.Contains(above)) return true;
        return false;
    }
}

namespace Plumiver.Game;

/// <summary>The button on the profile tab that opens the code dialog.</summary>
sealed class CodeEntry(CustomiseScreen screen, CodeDialog dialog, CodeControls controls, CodeImport import) : Feature(screen)
{
    /// <summary>What the button is called among the children of the main timeline.</summary>
    public const string EntryName = "gshEntry";

    [Names(EntryName)] public Sprite? Entry;

    public bool DialogOpen => dialog.Window != null;

    /// <summary>Shows or hides the button, and keeps the dialog above all else while its character and its screen stay.</summary>
    /// <param name="suitable">The screen is one on which the dialog may be open.</param>
    /// <param name="alpha">How far the screen has faded in.</param>
    public void Update(bool suitable, bool offered, double alpha)
    {
        Entry ??= MakeEntry(alpha);
        Entry.visible = offered && !DialogOpen;

        if (dialog.Window is not { } open) return;
        if (!suitable || import.TargetSlot != Slot) dialog.Close();
        else if (open.Parent == game && game.getChildAt(game.numChildren - 1) != open) game.addChild(open);
    }

    public void Remove() => Entry?.Parent?.removeChild(Entry);

    Sprite MakeEntry(double alpha)
    {
        var entry = controls.EntryButton();
        entry.name = EntryName;
        entry.x = 263;
        entry.y = 6;
        entry.alpha = alpha;
        entry.buttonMode = true;
        entry.mouseChildren = false;
        OnPress(entry, dialog.Open);
        game.addChild(entry);
        return entry;
    }
}

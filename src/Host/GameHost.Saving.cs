using Plumiver.Engine;
using Plumiver.Game;

namespace Plumiver.Host;

/// <summary>Nothing the player made may be lost, however the program ends.</summary>
partial class GameHost
{
    const int DrainMs = 10000;

    // the last save has been tried
    bool leaving;

    /// <summary>
    /// Has the screen save what it must, and waits until everything is on the disk. Serves closing, quitting, minimising and pausing.
    /// </summary>
    void Save()
    {
        if (stage != null)
        {
            stage.CancelPointer();
            foreach (var write in (Stage.Root as MainTimeline)?.Showing?.Writers ?? [])
            {
                try { write(); }
                catch (Exception failure) { Platform.Log("[pause] save failed: " + failure.Message); }
            }
        }
        SharedObject.Drain(DrainMs);
    }

    void IApplication.LoseFocus()
    {
        stage?.CancelPointer();
        if (stage != null) SharedObject.Pump(force: true);
    }

    void IApplication.Pause()
    {
        if (stage != null) Save();
    }

    /// <summary>Saves while the window can still show what went wrong. The second time, the player has seen it.</summary>
    bool IApplication.MayClose()
    {
        if (stage == null || leaving) return true;

        RuntimeNotice.Dismiss();
        Save();
        leaving = true;
        return RuntimeNotice.Message == null;
    }

    void RequestQuit()
    {
        if (((IApplication)this).MayClose()) loop.Quit();
    }

    void DismissNotice()
    {
        RuntimeNotice.Dismiss();
        if (leaving) loop.Quit();
    }
}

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
    /// Keeps the characters and waits until everything is on the disk. Serves closing, quitting, minimising and pausing.
    /// </summary>
    void Save()
    {
        if (stage != null)
        {
            stage.CancelPointer();
            foreach (string writer in Writers(RootMember("mapx").Int))
            {
                try { Rt.Call(Stage.Root, writer); }
                catch (Exception failure) { Platform.Log("[pause] save failed: " + failure.Message); }
            }
        }
        SharedObject.Drain(DrainMs);
    }

    /// <summary>
    /// What a screen has to save. Up to the title there is nothing: the records hold defaults while they load,
    /// and the title shows a character that is not theirs.
    /// </summary>
    static string[] Writers(int screen) => screen switch
    {
        Map.Home or Map.Options or Map.Studio => ["savechar", "savex"],
        Map.SkitMaker or Map.Skit => ["savex2", "savechar", "savex"],
        _ => [],
    };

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

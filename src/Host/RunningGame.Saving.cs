using Plumiver.Game;

namespace Plumiver.Host;

/// <summary>Nothing the player made may be lost, however the program ends.</summary>
partial class RunningGame
{
    const int DrainMs = 10000;

    // work is saved while it is made: when the player rests, and now and then while they don't
    const double RestSeconds = 5, LongestSeconds = 30;

    int gestures;
    double lastGesture;
    double? firstUnsaved;

    /// <summary>
    /// Has the screen put into the saves what is only in its fields yet. It comes before whatever is written, since an own picture
    /// without the character that wears it would show neither the old look nor the new one.
    /// </summary>
    static void CollectWork()
    {
        foreach (var write in (Stage.Root as MainTimeline)?.Writers ?? [])
        {
            try { write(); }
            catch (Exception failure) { Platform.Log("[pause] save failed: " + failure.Message); }
        }
    }

    static void HoldAgain(ProfileLease lease)
    {
        try { lease.Renew(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // the saves matter more than who else may start, and their own failure is told
            Platform.Log("[profile] not held: " + failure.Message);
        }
    }

    /// <summary>Once a frame.</summary>
    void SaveInPassing()
    {
        if (stage.Gestures != gestures)
        {
            gestures = stage.Gestures;
            lastGesture = loop.Now;
            firstUnsaved ??= loop.Now;
        }
        if (stage.IsPointerDown) return;    // in the middle of a drag

        bool due = firstUnsaved is { } first && (loop.Now - lastGesture >= RestSeconds || loop.Now - first >= LongestSeconds);
        if (due) firstUnsaved = null;
        SharedObject.Pump(force: due);
    }

    /// <summary>The last save: it also keeps what is being typed, and what the player would be asked about before leaving an editor.</summary>
    public void SaveForGood(int patienceMs = DrainMs)
    {
        Stage.Guard(() => stage.focus = null, "what was being typed");
        Stage.Guard(() => (Stage.Root as MainTimeline)?.Features?.Poses.Editor.KeepDraft(), "the pose that was being made");
        Save(patienceMs);
    }

    /// <summary>Saves all and waits until it is on the disk, but no longer than told. Serves closing, quitting, minimising and pausing.</summary>
    public void Save(int patienceMs = DrainMs)
    {
        stage.CancelPointer();
        SharedObject.Drain(patienceMs);
    }

    public void LoseFocus()
    {
        stage.CancelPointer();
        KeepUnfinished();
        SharedObject.Pump(force: true);
    }
}

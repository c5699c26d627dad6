using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>Keeps the game's memory near to what the present screen needs. It goes by the clock, since a still screen is never built.</summary>
sealed class Housekeeping(MainLoop loop, StageRenderer renderer)
{
    /// <summary>What was not drawn from one round to the next is let go.</summary>
    const double RoundSeconds = 5;

    /// <summary>A collection stops the game for a moment: it waits until the player pauses, and until there is much to gain.</summary>
    const double RestSeconds = 3;
    const long WorthCollecting = 48 << 20;

    /// <summary>A round waits so long for a frame that has done less than this: the game's steps leave many free.</summary>
    const double PatienceSeconds = 1, BusySeconds = 0.003;

    double nextRound = RoundSeconds, lastInput;
    long heapAfterCollection;

    /// <summary>Once a frame.</summary>
    /// <param name="mayStall">False while something plays that must run smoothly.</param>
    public void Update(bool mayStall)
    {
        if (loop.Input.Events.Length > 0) lastInput = loop.Now;
        double late = loop.Now - nextRound;
        if (late < 0 || late < PatienceSeconds && loop.Clock - loop.Now > BusySeconds) return;
        nextRound = loop.Now + RoundSeconds;

        renderer.FreeIdle();
        if (!mayStall) return;

        if (loop.Now - lastInput >= RestSeconds && Heap - heapAfterCollection >= WorthCollecting) Collect();
        else Memory.TrimNative();
    }

    static long Heap => Math.Max(GC.GetGCMemoryInfo().TotalCommittedBytes, GC.GetTotalMemory(forceFullCollection: false));

    /// <summary>The other heap has to wait for the next round, or the game would stop for longer.</summary>
    void Collect()
    {
        Memory.Collect();
        heapAfterCollection = Heap;
    }
}

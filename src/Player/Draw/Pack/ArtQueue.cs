using System.Collections.Concurrent;

namespace Plumiver.Player;

/// <summary>
/// Decodes images in the background, the newest request first. Requests and results belong to the thread of the
/// game; the workers only read and decode.
/// </summary>
/// <param name="urgent">The screen waits for them: they are decoded on nearly all cores, and give way to nobody.</param>
sealed class ArtQueue(PackFile pack, string name, Func<int, bool> wanted, Func<int>? edge = null, bool urgent = false) : IDisposable
{
    /// <summary>Decoded images that may wait for the game; more would only fill the memory. Shrunk ones take little.</summary>
    const int MostWaiting = 8, MostShrunkWaiting = 128;

    readonly record struct Request(int Art, float Units, float Detail);

    readonly record struct Result(int Art, ArtImage? Image, bool Dropped);

    readonly ConcurrentStack<Request> requests = new();
    readonly BlockingCollection<Result> results = [];
    readonly SemaphoreSlim work = new(0), room = new(edge == null ? MostWaiting : MostShrunkWaiting);
    readonly CancellationTokenSource closing = new();
    readonly HashSet<int> pending = [];
    Thread[] workers = [];

    public int Pending => pending.Count;

    /// <summary>Decoded and not yet taken.</summary>
    public int Decoded => results.Count;

    /// <summary>Asks for an image, once.</summary>
    /// <param name="units">The width of its rectangle.</param>
    /// <param name="detail">Screen pixels a stage unit that it has to be good for.</param>
    public void Ask(int art, float units, float detail)
    {
        if (!pending.Add(art)) return;

        if (workers.Length == 0) StartWorkers();
        requests.Push(new(art, units, detail));
        work.Release();
    }

    void StartWorkers()
    {
        workers = new Thread[urgent ? Math.Max(1, Environment.ProcessorCount - 1) : Math.Clamp(Environment.ProcessorCount / 2, 1, 4)];
        for (int i = 0; i < workers.Length; i++)
        {
            workers[i] = new(Work) { Name = name + i, IsBackground = true, Priority = urgent ? ThreadPriority.Normal : ThreadPriority.BelowNormal };
            workers[i].Start();
        }
    }

    void Work()
    {
        try
        {
            while (true)
            {
                work.Wait(closing.Token);
                room.Wait(closing.Token);
                if (requests.TryPop(out var request)) results.Add(Answer(request));
            }
        }
        catch (OperationCanceledException)
        {
            // the pack is closing
        }
    }

    Result Answer(Request request)
    {
        if (!wanted(request.Art)) return new(request.Art, null, Dropped: true);

        var image = ArtDecoder.Decode(pack, request.Art, request.Units, besideGame: !urgent);
        image?.ShrinkFor(request.Detail);
        if (edge != null) image?.ShrinkTo(edge());
        _ = image?.Cell;
        return new(request.Art, image, Dropped: false);
    }

    /// <summary>The next decoded image, which the caller disposes; null for one that can't be decoded.</summary>
    /// <param name="wait">How long to wait for it, if one is on its way.</param>
    public bool TryTake(out int art, out ArtImage? image, TimeSpan wait = default)
    {
        while (Pending > 0 && results.TryTake(out var result, wait))
        {
            room.Release();
            pending.Remove(result.Art);
            (art, image) = (result.Art, result.Image);
            if (!result.Dropped) return true;
        }
        (art, image) = (0, null);
        return false;
    }

    public void Dispose()
    {
        closing.Cancel();
        foreach (var worker in workers) worker.Join();
        while (TryTake(out _, out var image)) image?.Dispose();
        closing.Dispose();
        work.Dispose();
        room.Dispose();
        results.Dispose();
    }
}

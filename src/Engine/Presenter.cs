namespace Plumiver.Engine;

/// <summary>
/// Brings frames to the window with as little drawing as will do. A frame like the last is not drawn at all. Where the processor
/// does the drawing, the scene is kept in a texture, and only its changed parts are drawn anew.
/// </summary>
sealed class Presenter(Gpu gpu) : IDisposable
{
    /// <summary>When so much of the window has changed, the way through the texture costs more than it saves.</summary>
    const double MostlyChanged = 0.8;

    readonly Damage damage = new();
    Texture? kept;
    bool keptIsBehind;
    int shownOverlay;

    /// <summary>Pixels of the scene that were drawn so far.</summary>
    public long PixelsDrawn { get; private set; }

    /// <summary>Whether the overlay would look different from the one drawn last.</summary>
    public bool Differs(Mesh overlay) => overlay.Fingerprint() != shownOverlay;

    /// <summary>Draws a frame, unless it would look like the last; answers whether it did.</summary>
    /// <param name="target">Null for the window.</param>
    /// <param name="lost">The target no longer holds the last frame.</param>
    public bool Draw(Texture? target, int width, int height, Scene? scene, Mesh overlay, bool lost)
    {
        var changed = damage.Find(scene, width, height);
        if (changed.Count == 0 && !lost && !Differs(overlay)) return false;
        shownOverlay = overlay.Fingerprint();

        long pixels = 0;
        foreach (var box in changed) pixels += box.Width * box.Height;
        if (!gpu.Software || pixels >= MostlyChanged * width * height)
        {
            gpu.DrawFrame(target, scene, overlay);
            PixelsDrawn += width * height;
            keptIsBehind = true;
            return true;
        }

        if (kept?.Width != width || kept.Height != height)
        {
            kept?.Dispose();
            kept = new(gpu, "Scene", width, height);
            keptIsBehind = true;
        }
        if (keptIsBehind) Redraw(kept, scene, new(0, 0, width, height));
        else
            foreach (var box in changed) Redraw(kept, scene, box);
        keptIsBehind = false;

        gpu.DrawFrame(target, kept, overlay);
        return true;
    }

    void Redraw(Texture texture, Scene? scene, Box box)
    {
        gpu.DrawScene(texture, scene, box);
        PixelsDrawn += box.Width * box.Height;
    }

    public void Dispose() => kept?.Dispose();
}

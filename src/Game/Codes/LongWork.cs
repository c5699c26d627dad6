namespace Plumiver.Game;

/// <summary>
/// Work on large share codes, which stops the game for a while: it begins only when the player has seen a cover that says
/// so. The cover lies in the dialog that asks for the work, and stays while pictures of a checked code are being decoded.
/// </summary>
sealed class LongWork(CodeDialog owner, CodeImport import, CodeControls controls)
{
    const int PaintsBefore = 2;
    const double LeastMs = 150;
    const uint Shade = 0x33152E, Edge = 0xC885B0, Paper = 0xFFF2FA;

    Action? work;
    Func<bool>? isPrepared;
    Sprite? cover;
    Spinner? spinner;
    int paints;
    double shownAt;

    /// <summary>Work waits or runs; meanwhile no other is taken.</summary>
    public bool Busy { get; private set; }

    /// <summary>Runs the work behind a cover with that message; at once when there is no dialog to cover.</summary>
    /// <param name="prepared">Whether what the work needs is ready; the game goes on until then.</param>
    public void Queue(Action job, string message, Func<bool>? prepared = null)
    {
        if (Busy) return;
        if (owner.Window is not { } dialog)
        {
            job();
            return;
        }

        Busy = true;
        (work, isPrepared) = (job, prepared);
        paints = 0;
        shownAt = Platform.Current.Milliseconds;
        cover = MakeCover(message);
        if (dialog.stage is { } stage) stage.focus = null;
        dialog.addChild(cover);
        Platform.Log($"[code-work] shown: {message}");
    }

    /// <summary>Before each picture: turns the spinner, and runs the work once the cover has been seen.</summary>
    public void Continue()
    {
        if (!Busy) return;
        if (cover == null || cover.Parent == null || cover.Parent != owner.Window)
        {
            End();
            return;
        }

        double passed = Platform.Current.Milliseconds - shownAt;
        spinner!.Turn();
        if (work == null)
        {
            if (!import.IsLoading) End();
        }
        else if (paints++ >= PaintsBefore && passed >= LeastMs && isPrepared?.Invoke() != false) Begin(work, paints - 1);
    }

    void Begin(Action job, int painted)
    {
        work = null;
        Platform.Log($"[code-work] begin after painted frames={painted}");
        try
        {
            job();
        }
        catch (Exception failure)
        {
            import.Drop();
            Value error = Rt.Err(failure);
            string? reason = error.Is(out Error? known) ? known.message : error.ToString();
            import.SetStatus($"Не удалось обработать код: {reason}");
        }
        finally
        {
            if (!import.IsLoading) End();
        }
    }

    public void End()
    {
        cover?.Parent?.removeChild(cover);
        cover = null;
        spinner = null;
        work = null;
        Busy = false;
        Platform.Log("[code-work] finished");
    }

    Sprite MakeCover(string message)
    {
        var shade = new Sprite { name = "codeLoading", mouseChildren = false };
        var g = shade.graphics;
        g.beginFill(Shade, 0.55);
        g.drawRect(0, 0, 850, 500);
        g.endFill();
        g.lineStyle(2, Edge);
        g.beginFill(Paper);
        g.drawRoundRect(175, 175, 500, 150, 16);
        g.endFill();
        controls.Label(shade, message, 230, 205, 420, 36, 20);
        controls.Label(shade, "Большой код с картинками может занять время.", 195, 259, 460, 30, 13);
        shade.addChild(spinner = new() { x = 210, y = 224 });

        // nothing below may be pressed
        foreach (string press in (string[])["mouseDown", "click"]) shade.Listen(press, e => e.stopImmediatePropagation());
        return shade;
    }
}

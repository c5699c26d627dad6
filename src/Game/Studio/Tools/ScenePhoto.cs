namespace Plumiver.Game;

/// <summary>Saves the scene as a PNG file, three times as large as the stage, with its texts and without any control.</summary>
sealed class ScenePhoto(CustomiseScreen screen, StudioTexts texts, StudioTools tools, AndroidGlue android) : Feature(screen)
{
    const int Scale = 3, Width = 850 * Scale, Height = 500 * Scale;

    /// <summary>What is drawn at once, and how long images may be made for before that.</summary>
    const int PartWidth = 512, PartHeight = 500, PreparingMs = 15;

    const string FileName = "Plumiver_Studio.png";

    /// <summary>The file that is being painted or packed, or whose dialog or writing has not answered yet.</summary>
    [Names("gstFile")] public FileReference? Picked;

    /// <summary>The picture on its way, which takes a part in each frame of the game.</summary>
    IEnumerator<BitmapData?>? painting;
    Timer? frames;

    [Names("gstExport")]
    public void Export()
    {
        if (Picked != null)
        {
            tools.Notify("Сохранение уже выполняется.");
            return;
        }

        Attempt(() =>
        {
            if (!android.MayWriteFiles()) throw Throw.Error("разрешите доступ к файлам");

            Picked = new();
            On(Picked, "complete", Finish);
            On(Picked, "cancel", Cancel);
            On(Picked, "ioError", Fail);
            On(Picked, "securityError", Fail);
            painting = Take();
            frames = new(1);
            On(frames, "timer", PaintOn);
            frames.start();
        });
    }

    void PaintOn(TimerEvent frame) => Attempt(() =>
    {
        painting!.MoveNext();
        if (painting.Current is not { Pixels: var photo }) return;
        frames!.stop();
        painting = null;

        // to pack so many pixels would stop the game for longer than to draw them
        Stage.Current!.InBackground(
            () => PNGEncoder.Encode(photo.Argb, photo.Width, photo.Height),
            png => Attempt(() => Picked!.save(new ByteArray(png), FileName)),
            failure => End($"Ошибка PNG: {failure.Message}"));
    });

    void Attempt(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure) when (Rt.Err(failure).Is(out Error? error))
        {
            End($"Ошибка PNG: {error.message}");
        }
    }

    /// <summary>
    /// Paints the scene as it stands now, with each move as much as a frame has time for: in between, the game goes on. The last move
    /// answers the photo, all others null.
    /// </summary>
    internal IEnumerator<BitmapData?> Take()
    {
        // the ground parts the scene from the interface: bars, panels, their skins and all tools lie above it
        List<DisplayObject?> others = [texts.Layer];
        for (int i = game.getChildIndex(game.groundtouch); i < game.numChildren; i++) others.Add(game.getChildAt(i));
        var hidden = others.OfType<DisplayObject>().Where(other => other.visible).ToList();
        try
        {
            hidden.ForEach(other => other.visible = false);
            return Paint(StillTree.Copy(game), [.. Texts()]);
        }
        finally
        {
            hidden.ForEach(other => other.visible = true);
        }
    }

    static IEnumerator<BitmapData?> Paint(DisplayObject scene, List<Words> texts)
    {
        var photo = new BitmapData(Width, Height, true, 0);
        Matrix enlarged = new(Scale, 0, 0, Scale);
        while (!Platform.Current.PrepareToDraw(scene, enlarged, PreparingMs)) yield return null;

        for (int y = 0; y < Height; y += PartHeight)
            for (int x = 0; x < Width; x += PartWidth)
            {
                photo.draw(scene, enlarged, clipRect: new(x, y, PartWidth, PartHeight), smoothing: true);
                yield return null;
            }

        foreach (var text in texts)
        {
            Paint(photo, text);
            yield return null;
        }
        yield return photo;
    }

    /// <summary>A text as it stands, and how it is outlined.</summary>
    readonly record struct Words(TextField Field, double Stroke, uint Outline);

    IEnumerable<Words> Texts()
    {
        for (int i = 0; i < texts.Layer?.numChildren; i++)
            if (texts.Layer.getChildAt(i) is TextField field)
                yield return new((TextField)StillTree.Copy(field), texts[i].Stroke, texts[i].Outline);
    }

    [Names("gstExportText")]
    public void ExportWith(BitmapData photo)
    {
        foreach (var text in Texts()) Paint(photo, text);
    }

    /// <summary>The glow that outlines a text on the screen would be soft at this size: the letters are widened instead.</summary>
    static void Paint(BitmapData photo, Words text)
    {
        var field = text.Field;
        int radius = text.Stroke > 0 ? (int)Math.Ceiling(Math.Min(text.Stroke * Scale, Height)) : 0;

        // only what can show counts: a line may be many times as wide as the stage
        var (reach, box) = (photo.rect, field.BoundsIn(null));
        reach.inflate(radius, radius);
        box.top -= field.Rise;
        box = reach.intersection(new(box.x * Scale, box.y * Scale, box.width * Scale, box.height * Scale));
        if (box.isEmpty()) return;

        var corner = new Point(Math.Floor(box.x) - radius, Math.Floor(box.y) - radius);
        var at = new Matrix(Scale, 0, 0, Scale, field.x * Scale - corner.x, field.y * Scale - corner.y);

        // the renderer would enlarge its largest glyphs
        var textLayer = BitmapData.Of(ExactPainter.Draw(field, at, (int)box.width + 2 * radius + 2, (int)box.height + 2 * radius + 2)
            ?? throw Throw.Error("надпись слишком большая"));

        if (radius > 0) photo.copyPixels(Silhouette.Widened(textLayer, radius, text.Outline), textLayer.rect, corner, mergeAlpha: true);
        photo.copyPixels(textLayer, textLayer.rect, corner, mergeAlpha: true);
    }

    [Names("gstExportDone")] public void Finish(Event answer) => End("PNG сохранён.");
    [Names("gstExportCancel")] public void Cancel(Event answer) => End("");

    /// <summary>The dialog doesn't stop the game: the player may have left the studio, and its notice line with it.</summary>
    [Names("gstExportError")]
    public void Fail(Event answer)
    {
        End("Не удалось сохранить PNG.");
        FigurePhoto.TellOfFailure();
    }

    void End(string notice)
    {
        Picked = null;
        painting = null;
        frames?.stop();
        tools.Notify(notice);
    }
}

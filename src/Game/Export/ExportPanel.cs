namespace Plumiver.Game;

/// <summary>Two buttons under the photo button: they save the character in layers, as a PSD or an SVG file.</summary>
sealed class ExportPanel(CustomiseScreen screen, LayerCapture capture, Labels labels, GameButtons buttons, AndroidGlue android)
    : Feature(screen)
{
    const string PanelName = "gchLayerExportPanel";
    const double TileWidth = 66, TileHeight = 56, Gap = 6;

    /// <summary>The buttons end above the bottom bar.</summary>
    const double Floor = 421;

    const int ShownForSteps = 120;

    // the theme turns these into the colours of the other tools
    const uint Ink = 0x16284C, IconFill = 0xD986B2, FaceTop = 0xFFE9FF, FaceBottom = 0xD4D5F6;

    sealed record Format(string Name, string Description, (string Body, string Lines) Icon, Func<LayerBundle, ByteArray> Write);

    static readonly Format[] formats =
    [
        new("PSD", "Экспорт PSD: прозрачный фон, отдельные слои для ibisPaint",
            ("M10 0 L20 4 L10 8 L0 4 L10 0", "M0 8 L10 12 L20 8 M0 12 L10 16 L20 12"), PsdWriter.Write),
        new("SVG", "Экспорт SVG: прозрачный фон, PNG-детали в группах",
            ("M3 0 L12 0 L17 5 L17 16 L3 16 L3 0", "M11 0 L11 6 L17 6 M7 11 L13 11"), SvgWriter.Write),
    ];

    static readonly double height = formats.Length * (TileHeight + Gap) - Gap;

    [Names("gchExportPanel")] public Sprite? Window;
    [Names("gchExportOwner")] public MovieClip? Owner;
    [Names("gchExportStatus")] public TextField? Status;

    /// <summary>From the press until the file is written, refused or given up.</summary>
    [Names("gchExportBusy")] public bool IsBusy;
    [Names("gchExportFile")] public FileReference? Target;

    (DisplayObject? Button, Mat Place) placedUnder;

    // 0 for a status that stays
    int stepsLeft;

    [Names("gchExportTick")]
    public void Tick()
    {
        var photo = game.otherbts?.Clip("savebt");
        android.WirePhotoButton(photo);
        if (Window == null || Owner != game) Build();
        if (stepsLeft > 0 && --stepsLeft == 0) Show("");

        Window!.visible = photo is { visible: true } && photo.FindStage() != null && game.otherbts!.visible && !IsCovered;
        if (!Window.visible) return;

        // bounds cost memory, so they are asked for only when the button has moved
        var now = (photo, Mat.Mul(game.otherbts!.LocalMat, photo!.LocalMat));
        if (now == placedUnder) return;

        placedUnder = now;
        var above = photo.getBounds(game);
        Window.x = above.x;
        Window.y = Math.Min(above.bottom + Gap, Floor - height);
    }

    // the panel lies above the whole screen, so it has to leave for whatever opens over the photo button
    bool IsCovered => game.custombox is not { currentFrame: Panel.Closed } || game.CleanView ||
        Panel.IsOpen(game.tutorialgo) || Panel.IsOpen(game.bgscenego) || Panel.IsOpen(game.studioban) || Panel.IsOpen(game.claimsystem);

    void Build()
    {
        // that of an earlier host
        if (game[PanelName].Is(out DisplayObject? old)) old.Parent?.removeChild(old);

        Owner = game;
        game[PanelName] = Window = new() { name = PanelName };
        foreach (var (i, format) in formats.Index()) AddButton(format, i * (TileHeight + Gap));

        Status = labels.Centred("", 9, Labels.Ink, false, TileWidth);
        Status.y = height + 3;
        Status.height = 18;
        Window.addChild(Status);
        game.addChild(Window);
    }

    void AddButton(Format format, double y)
    {
        var button = new MovieClip
        {
            name = "gchExport" + format.Name, y = y, buttonMode = true, mouseChildren = false, tabEnabled = true, focusRect = true,
            accessibilityProperties = new() { name = format.Description },
        };
        DrawTile(button.graphics, format.Icon);

        var caption = labels.Centred("Export\n." + format.Name, 10, Ink, false, TileWidth);
        caption.multiline = true;
        caption.height = Math.Ceiling(caption.textHeight) + 4;
        caption.y = TileHeight - 2.5 - caption.height;
        button.addChild(caption);

        On(button, MouseEvent.CLICK, () => BeginExport(format));
        On(button, KeyboardEvent.KEY_DOWN, (KeyboardEvent key) =>
        {
            if (key.keyCode is not (' ' or '\r')) return;
            BeginExport(format);
            key.preventDefault();
        });
        Window![button.name] = Window.addChild(button);
    }

    /// <summary>Like the tools above it: a light face, and a picture over the caption.</summary>
    void DrawTile(Graphics g, (string Body, string Lines) icon)
    {
        const double IconLeft = 23, IconTop = 7;
        buttons.DrawTile(g, TileWidth, TileHeight);
        Ornaments.FillDown(g, 0, 0, TileWidth, TileHeight, FaceTop, FaceBottom);
        g.drawRoundRect(1.5, 1.5, TileWidth - 3, TileHeight - 5.5, 12);
        g.endFill();

        g.lineStyle(2, Ink, caps: "round", joints: "round");
        g.beginFill(IconFill);
        GameButtons.DrawPath(g, icon.Body, IconLeft, IconTop);
        g.endFill();
        GameButtons.DrawPath(g, icon.Lines, IconLeft, IconTop);
    }

    public void Detach() => Window?.Parent?.removeChild(Window);

    void BeginExport(Format format)
    {
        if (IsBusy) return;

        IsBusy = true;
        Show("Экспорт…");
        try
        {
            Export(format);
        }
        catch (Exception failure)
        {
            End("Ошибка");
            capture.Progress = new AsPlain { ["error"] = Rt.Err(failure)["message"] };
        }
    }

    void Export(Format format)
    {
        // what the player has changed since the last step
        foreach (var tick in Schedule.Settle) tick.Run(screen.Features);

        using var bundle = capture.Capture(game.TryRig);
        Rt.Set(capture.Progress, "phase", "encode");
        var bytes = format.Write(bundle);
        capture.Progress = new AsPlain
        {
            ["format"] = format.Name, ["width"] = bundle.Width, ["height"] = bundle.Height,
            ["layers"] = bundle.Layers.Count, ["bytes"] = bytes.length,
        };
        if (!android.MayWriteFiles()) throw Throw.Error("Разрешите доступ к файлам");

        Target = new();
        On(Target, Event.COMPLETE, Complete);
        On(Target, Event.CANCEL, Cancel);
        On(Target, IOErrorEvent.IO_ERROR, Fail);
        On(Target, SecurityErrorEvent.SECURITY_ERROR, Fail);
        Show("Сохранение…");
        Target.save(bytes, FileName(game.Slot(Slot).Name.Text, format.Name));
    }

    internal static string FileName(string? character, string format)
    {
        string stem = string.Concat((character ?? "").Select(c => char.IsAsciiLetterOrDigit(c) || c == '-' ? c : '_'));
        return $"{(stem is "" or "undefined" ? "character" : stem)}_layers.{format.ToLowerInvariant()}";
    }

    [Names("gchExportComplete")] public void Complete(Event? e) => End("Сохранено");
    [Names("gchExportCancelled")] public void Cancel(Event? e) => End("");

    [Names("gchExportFailed")]
    public void Fail(Event? e)
    {
        End("Ошибка записи");

        // the dialog doesn't stop the game, so the player may have left the status behind
        FigurePhoto.TellOfFailure();
    }

    void End(string status)
    {
        IsBusy = false;
        Target = null;
        Show(status);
        stepsLeft = ShownForSteps;
    }

    /// <summary>Shows a status on a plate as wide as its text, since any scene can lie behind it.</summary>
    void Show(string status)
    {
        stepsLeft = 0;
        if (Status == null) return;

        Status.text = status;
        var g = Window!.graphics;
        g.clear();
        if (status == "") return;

        // a long one grows to the left, away from the bar beside the buttons
        double width = Status.textWidth + 12, left = Math.Min((TileWidth - width) / 2, TileWidth - width);
        (Status.x, Status.width) = (left, width);
        PanelParts.Plate(g, new(left, height + 2.5, width, 15), 15, FaceTop, 1, FaceBottom);
    }
}

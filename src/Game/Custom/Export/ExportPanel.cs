/*
 * Puts two export buttons on the main timeline and turns a press into a saved file. gchExportTick
 * builds the panel when it is missing or belongs to another game, hides it when the photo button
 * is hidden or covered, and moves it along with that button. A press runs through gchExportClick
 * to Export, which settles the figure, captures and encodes it and starts the save. From there the
 * events of the FileReference lead to End, and until then gchExportBusy turns further presses
 * away.
 */
namespace Plumiver.Game;

/// <summary>Two buttons under the photo button: they save the character in layers, as a PSD or an SVG file.</summary>
sealed class ExportPanel(CustomiseScreen screen, LayerCapture capture, Labels labels, GameButtons buttons, AndroidGlue android,
    PictureHeader pictureHeader) : Feature(screen)
{
    const string Psd = "PSD", Svg = "SVG", PanelName = "gchLayerExportPanel", FormatMember = "gchFormat";
    const double TileWidth = 66, TileHeight = 56, Gap = 6, Height = 2 * TileHeight + Gap;

    /// <summary>The buttons end above the bottom bar.</summary>
    const double Floor = 421;

    // the theme turns these into the colours of the other tools
    const uint Ink = 0x16284C, IconFill = 0xD986B2, FaceTop = 0xFFE9FF, FaceBottom = 0xD4D5F6;

    static readonly (string Body, string Lines)
        LayersIcon = ("M10 0 L20 4 L10 8 L0 4 L10 0", "M0 8 L10 12 L20 8 M0 12 L10 16 L20 12"),
        PageIcon = ("M3 0 L12 0 L17 5 L17 16 L3 16 L3 0", "M11 0 L11 6 L17 6 M7 11 L13 11");

    public Sprite? gchExportPanel;
    public MovieClip? gchExportOwner;
    public TextField? gchExportStatus;

    /// <summary>From the press until the file is written, refused or given up.</summary>
    public bool gchExportBusy;
    public FileReference? gchExportFile;

    (DisplayObject? Button, Mat Place) placedUnder;

    /// <summary>The figure on the home screen.</summary>
    public DisplayObjectContainer? Figure => game.@char?["char"].As<DisplayObjectContainer>();

    public void gchExportTick()
    {
        var photo = game.otherbts?["savebt"].As<DisplayObject>();
        android.gmbWireExport(photo);
        if (gchExportPanel == null || gchExportOwner != game) Build();

        // A photo button that was found proves that otherbts exists, so this test has to come
        // first for the later uses of both to hold.
        gchExportPanel!.visible = photo is { visible: true } && photo.FindStage() != null && game.otherbts!.visible && !IsCovered;
        if (!gchExportPanel.visible) return;

        // bounds cost memory, so they are asked for only when the button has moved
        var now = (photo, Mat.Mul(game.otherbts!.LocalMat, photo!.LocalMat));
        // The matrix includes that of otherbts, so a move of the parent counts as well as one of
        // the button, and so does a new button in the same place.
        if (now == placedUnder) return;

        placedUnder = now;
        var above = photo.getBounds(game);
        gchExportPanel.x = above.x;
        // Height is 118, so the top lies at 303 at the lowest: a photo button that ends at 290
        // gives 296, one that ends at 310 gives 303.
        gchExportPanel.y = Math.Min(above.bottom + Gap, Floor - Height);
    }

    // the panel lies above the whole screen, so it has to leave for whatever opens over the photo button
    bool IsCovered => game.custombox is not { currentFrame: Panel.Closed } || game.CleanView ||
        Panel.IsOpen(game.tutorialgo) || Panel.IsOpen(game.bgscenego) || Panel.IsOpen(game.studioban) || Panel.IsOpen(game.claimsystem) ||
        pictureHeader.gpaHeader is { OwnVisible: true, Parent: not null };

    void Build()
    {
        // that of an earlier host
        if (game[PanelName].Is(out DisplayObject? old)) old.Parent?.removeChild(old);

        gchExportOwner = game;
        // Kept on the game under its name too, so that the Build of a later ExportPanel can find
        // this panel and remove it.
        game[PanelName] = gchExportPanel = new() { name = PanelName };
        AddButton(Psd, 0, "Экспорт PSD: прозрачный фон, отдельные слои для ibisPaint");
        AddButton(Svg, TileHeight + Gap, "Экспорт SVG: прозрачный фон, PNG-детали в группах");

        gchExportStatus = labels.gchCenterText("", 9, Labels.Ink, false, TileWidth);
        // The status hangs below the buttons and is not part of Height; with the panel at its
        // lowest it reaches down to 442, past Floor.
        gchExportStatus.y = Height + 3;
        gchExportStatus.height = 18;
        gchExportPanel.addChild(gchExportStatus);
        game.addChild(gchExportPanel);
    }

    /// <summary>
    /// Both buttons share one click handler, which reads the format back from the member set here.
    /// Being reachable by tab gives a button the focus that gchExportKey relies on.
    /// </summary>
    void AddButton(string format, double y, string description)
    {
        var button = new MovieClip
        {
            name = "gchExport" + format, y = y, buttonMode = true, mouseChildren = false, tabEnabled = true, focusRect = true,
            accessibilityProperties = new() { name = description },
            [FormatMember] = format,
        };
        DrawTile(button.graphics, format == Psd ? LayersIcon : PageIcon);

        var caption = labels.gchCenterText("Export\n." + format, 10, Ink, false, TileWidth);
        caption.multiline = true;
        // A text field keeps a gutter of 2 pixels on each side, hence the 4. Since the height is
        // measured, the caption ends at 53.5 however tall its two lines turn out.
        caption.height = Math.Ceiling(caption.textHeight) + 4;
        caption.y = TileHeight - 2.5 - caption.height;
        button.addChild(caption);

        On(button, "click", gchExportClick);
        On(button, "keyDown", gchExportKey);
        gchExportPanel![button.name] = gchExportPanel.addChild(button);
    }

    /// <summary>Like the tools above it: a light face, and a picture over the caption.</summary>
    void DrawTile(Graphics g, (string Body, string Lines) icon)
    {
        // The icons are drawn in a space 20 wide, so 23 on either side centres them in a tile of
        // 66.
        const double IconLeft = 23, IconTop = 7;
        buttons.gchNativeTile(g, TileWidth, TileHeight);
        Ornaments.FillDown(g, 0, 0, TileWidth, TileHeight, AsArray.Of(FaceTop, FaceBottom), AsArray.Of(1, 1), AsArray.Of(0, 255));
        g.drawRoundRect(1.5, 1.5, TileWidth - 3, TileHeight - 5.5, 12);
        g.endFill();

        g.lineStyle(2, Ink, caps: "round", joints: "round");
        g.beginFill(IconFill);
        GameButtons.DrawPath(g, icon.Body, IconLeft, IconTop);
        g.endFill();
        // Comes after endFill, so that these open strokes are not closed and filled like the body.
        GameButtons.DrawPath(g, icon.Lines, IconLeft, IconTop);
    }

    public void Detach() => gchExportPanel?.Parent?.removeChild(gchExportPanel);

    /// <summary>
    /// Space and Enter act as a press. The click made here was never dispatched and has no
    /// currentTarget, so gchExportClick takes the button that has the focus.
    /// </summary>
    public void gchExportKey(KeyboardEvent key)
    {
        if (key.keyCode is not (' ' or '\r')) return;

        gchExportClick(new("click", bubbles: true));
        key.preventDefault();
    }

    public void gchExportClick(MouseEvent? click)
    {
        if (gchExportBusy) return;

        var button = click?.currentTarget ?? game.FindStage()?.focus;
        gchExportBusy = true;
        Show("Экспорт…");
        try
        {
            // A missing button, or one without a format, counts as PSD.
            Export(button?[FormatMember] == Svg ? Svg : Psd);
        }
        catch (Exception failure)
        {
            // Without this, a failure before the save begins would leave gchExportBusy set and
            // block later exports.
            End("Ошибка");
            capture.gchExportLast = new AsPlain { ["error"] = Rt.Err(failure)["message"] };
        }
    }

    void Export(string format)
    {
        // what the player has changed since the last step
        foreach (var tick in Schedule.Settle) tick.Run(screen.Features);

        // Disposed when Export returns, which can be before the player has chosen a place; the
        // save needs only the encoded bytes.
        using var bundle = capture.Capture(Figure);
        Rt.Set(capture.gchExportLast, "phase", "encode");
        var bytes = format == Svg ? SvgWriter.Write(bundle) : PsdWriter.Write(bundle);
        capture.gchExportLast = new AsPlain
        {
            ["format"] = format, ["width"] = bundle.Width, ["height"] = bundle.Height,
            ["layers"] = bundle.Layers.Count, ["bytes"] = bytes.length,
        };
        // The throw ends in the catch of gchExportClick: the player sees the general error status,
        // while this message replaces the sizes in gchExportLast.
        if (!android.gmbFiles()) throw Throw.Error("Разрешите доступ к файлам");

        gchExportFile = new();
        // The listeners are added before save is called, so that no outcome can be missed and
        // leave the panel busy.
        On(gchExportFile, "complete", gchExportComplete);
        On(gchExportFile, "cancel", gchExportCancelled);
        On(gchExportFile, "ioError", gchExportFailed);
        On(gchExportFile, "securityError", gchExportFailed);
        Show("Сохранение…");
        gchExportFile.save(bytes, FileName(game.Slot(Slot).Name.Text, format));
    }

    /// <summary>
    /// Each char other than an ASCII letter, a digit or a hyphen becomes an underscore: "Mia 2" as
    /// PSD gives "Mia_2_layers.psd". An empty name, or the text of an undefined script value, gives
    /// "character_layers.psd".
    /// </summary>
    internal static string FileName(string? character, string format)
    {
        string stem = string.Concat((character ?? "").Select(c => char.IsAsciiLetterOrDigit(c) || c == '-' ? c : '_'));
        return $"{(stem is "" or "undefined" ? "character" : stem)}_layers.{format.ToLowerInvariant()}";
    }

    public void gchExportComplete(Event? e) => End("Сохранено");
    public void gchExportCancelled(Event? e) => End("");

    public void gchExportFailed(Event? e)
    {
        End("Ошибка записи");

        // the dialog doesn't stop the game, so the player may have left the status behind
        PictureExport.TellOfFailure();
    }

    void End(string status)
    {
        gchExportBusy = false;
        gchExportFile = null;
        Show(status);
    }

    /// <summary>
    /// Before the first Build there is no status field, and the text is dropped.
    /// </summary>
    void Show(string status) => gchExportStatus?.text = status;
}

namespace Plumiver.Game;

/// <summary>Fitting on the figure itself, while the fit page is open: an outline around the part, dragging it, and the arrow keys.</summary>
sealed class FitHandles(CustomiseScreen screen, PanelWindow window, EditedPlace place, FitTarget target, FitPage page,
    Func<DisplayObject?, bool> isInterface) : Feature(screen)
{
    /// <summary>How far beside a part a press still takes it.</summary>
    const double Reach = 8;

    /// <summary>Where the figure stands, left of the panel.</summary>
    static readonly PictureCategory.Box figureRoom = new(4, 62, 252, 434);

    readonly FigureAside aside = new();
    (double X, double Y, double Width, double Height) outlined;

    /// <summary>Holds the outline; null until there was one.</summary>
    [Names("gpxHandles")] public Sprite? Layer;
    [Names("gpxDrag")] public FitDrag? Drag;

    /// <summary>The background has a panel of its own.</summary>
    bool IsFitting => window.Page == PanelPage.Fit && place.Category != PictureCategory.Background;

    [Names("gpxTick")]
    public void Tick()
    {
        if (place.IsFromRow && place.Category!.Tab is Tab.Body or Tab.Other) aside.Hold(game.@char);
        else aside.Release();

        // a photo may have hidden it
        Layer?.visible = true;

        if (!IsFitting) Drag = null;
        Outline(IsFitting && target.Node is ({ visible: true } part, _) ? part.getBounds(game).intersection(figureRoom.ToRectangle()) : null);
    }

    void Outline(Rectangle? bounds)
    {
        var wanted = bounds == null || bounds.isEmpty() ? default : (bounds.x, bounds.y, bounds.width, bounds.height);
        if (wanted == outlined) return;
        outlined = wanted;

        Layer ??= new() { mouseEnabled = false, mouseChildren = false };
        var g = Layer.graphics;
        g.clear();
        if (outlined.Width == 0) return;

        g.lineStyle(1.3, PanelParts.Rim, 0.9);
        g.drawRoundRect(outlined.X - 1, outlined.Y - 1, outlined.Width + 2, outlined.Height + 2, 5);
        game.addChild(Layer);
    }

    public void Detach() => Layer?.Parent?.removeChild(Layer);

    // ---- dragging ----

    /// <summary>Sees a press before the screens do.</summary>
    [Names("gpxDragDown")]
    public void Press(MouseEvent press)
    {
        if (!IsFitting || isInterface(press.target as DisplayObject)) return;

        var (x, y) = game.ToLocal(press.stageX, press.stageY);
        if (!figureRoom.ToRectangle().contains(x, y) || target.Fit is not { } fit) return;
        if (target.Node is not ({ visible: true } part, var space) || !Grabs(part, press.stageX, press.stageY)) return;

        press.stopImmediatePropagation();
        game.stage.focus = null;
        Drag = new(space, press, fit);
    }

    static bool Grabs(DisplayObject part, double stageX, double stageY)
    {
        if (part.FindStage() is not { } stage) return false;

        var bounds = part.getBounds(stage);
        if (bounds.isEmpty()) return false;
        bounds.inflate(Reach, Reach);
        return bounds.contains(stageX, stageY);
    }

    [Names("gpxDragMove")]
    public void Move(MouseEvent move)
    {
        if (Drag is not { } drag || !IsFitting) return;

        var turn = target.IntoFit;
        target.Change(_ => drag.At(move, FitValue.X.Highest, turn));
        page.RefreshNumbers();
        move.updateAfterEvent();
    }

    [Names("gpxDragUp")]
    public void Release(MouseEvent? release)
    {
        page.StopHold();
        if (Drag == null) return;
        Drag = null;
        target.Save();
    }

    // ---- keys ----

    [Names("gpxKey")]
    public void PressKey(KeyboardEvent key)
    {
        if (!IsFitting || game.stage.focus is TextField) return;
        if (key.keyCode == KeyCode.Escape)
        {
            place.IsFromRow = false;
            window.Close();
            return;
        }

        var (value, direction) = key.keyCode switch
        {
            KeyCode.Left => (FitValue.X, -1),
            KeyCode.Right => (FitValue.X, 1),
            KeyCode.Up => (FitValue.Y, -1),
            KeyCode.Down => (FitValue.Y, 1),
            _ => (null, 0),
        };
        if (value == null) return;

        page.Change(value, key.shiftKey ? 5 * direction : direction);
        target.Save();
        key.preventDefault();
        key.stopPropagation();
    }
}

/// <summary>Has the figure stand left of the picture panel on a tab where it usually stands beneath it.</summary>
sealed class FigureAside
{
    const double X = 130;

    // null while it stands where its tab has put it
    DisplayObject? moved;
    double formerX;

    public void Hold(DisplayObject? figure)
    {
        if (figure == null) return;
        if (figure != moved || figure.x != X) formerX = figure.x;
        moved = figure;
        figure.x = X;
    }

    /// <summary>The figure goes back, unless the home screen has placed it anew.</summary>
    public void Release()
    {
        if (moved?.x == X) moved.x = formerX;
        moved = null;
    }
}
